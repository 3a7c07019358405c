#include "engine/qt/PicturePainter.h"

QImage PicturePainter::requestImage(const QString& name, QSize* size, const QSize& wanted) {
    *size = wanted.expandedTo({1, 1});
    const auto key = QString("%1 %2x%3").arg(name).arg(size->width()).arg(size->height());
    if (const auto* kept = kept_.object(key)) return *kept;
    const auto picture = paint(name, *size);
    kept_.insert(key, new QImage(picture), picture.sizeInBytes());
    return picture;
}

#include "engine/qt/PicturePainter.h"

#include <QPainter>

#include "engine/Log.h"
#include "engine/Resources.h"

namespace {
PictureSource source;
}

void setPictureSource(PictureSource from) { source = std::move(from); }

QImage PicturePainter::requestImage(const QString& name, QSize* size, const QSize& wanted) {
    *size = wanted.expandedTo({1, 1});
    const auto key = QString("%1 %2x%3").arg(name).arg(size->width()).arg(size->height());
    if (const auto* kept = kept_.object(key)) return *kept;
    const auto picture = paint(name, *size);
    kept_.insert(key, new QImage(picture), picture.sizeInBytes());
    return picture;
}

bool PicturePainter::paintMade(QPainter& painter, const QRectF& room, const QString& name) {
    QImage picture;
    guarded("reading a picture", [&] {
        const auto file = source ? source(name.toStdString()) : nullptr;
        if (file) picture.loadFromData(QByteArray::fromStdString(*file), "PNG");
    });
    if (picture.isNull()) return false;
    QRectF shown({}, room.size().scaled(picture.size(), Qt::KeepAspectRatio));
    shown.moveCenter(QRectF(picture.rect()).center());
    painter.drawImage(room, picture, shown);
    return true;
}

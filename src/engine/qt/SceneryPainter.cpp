#include "engine/qt/Painters.h"
#include "engine/qt/Place.h"

Layers paintScenery(const PictureOrder& order) {
    if (order.made) {
        QImage picture(order.size, QImage::Format_RGB32);
        QPainter painter(&picture);
        painter.setRenderHint(QPainter::SmoothPixmapTransform);
        if (paintMade(painter, picture.rect(), order)) return {{picture, {{}, QSizeF(order.size)}, {}}};
    }
    return paintPlace(order.size, order.name);
}

#pragma once
#include "engine/qt/PicturePainter.h"

// Draws what things stand on: "image://surface/NAME" is a panel, a plate, a card or a button, and a colour is
// the frame of a thing.
class SurfacePainter : public PicturePainter {
public:
    static void paint(QPainter& painter, const QRectF& r, const QString& name);

protected:
    QImage paint(const QString& name, const QSize& size) override;
};

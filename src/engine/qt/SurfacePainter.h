#pragma once
#include <QQuickImageProvider>

// Draws what things stand on: "image://surface/NAME" is a panel, a plate, a card or a button, drawn once for
// each size and shared by all that have it.
class SurfacePainter : public QQuickImageProvider {
public:
    SurfacePainter() : QQuickImageProvider(Image) {}
    static void paint(QPainter& painter, const QRectF& r, const QString& name);
    QImage requestImage(const QString& name, QSize* size, const QSize& wanted) override;
};

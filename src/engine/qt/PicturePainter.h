#pragma once
#include <QCache>
#include <QQuickImageProvider>

// Draws pictures by their names. Each is drawn once for a size and then kept for a while: pages come back.
class PicturePainter : public QQuickImageProvider {
public:
    PicturePainter() : QQuickImageProvider(Image) {}
    QImage requestImage(const QString& name, QSize* size, const QSize& wanted) final;

protected:
    virtual QImage paint(const QString& name, const QSize& size) = 0;
    // Fills the room with a picture that was made for the name, if there is one.
    static bool paintMade(QPainter& painter, const QRectF& room, const QString& name);

private:
    QCache<QString, QImage> kept_{48 << 20};  // bytes
};

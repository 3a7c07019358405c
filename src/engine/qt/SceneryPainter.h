#pragma once
#include <QCache>
#include <QQuickImageProvider>

// Draws the landscapes behind pages and battles: "image://scenery/NAME". The name chooses the time of day;
// any other name gets mountains and a sky of its own.
class SceneryPainter : public QQuickImageProvider {
public:
    SceneryPainter() : QQuickImageProvider(Image) {}
    QImage requestImage(const QString& name, QSize* size, const QSize& wanted) override;

private:
    QCache<QString, QImage> drawn_{8};  // pages come back, and a landscape takes longer than a frame
};

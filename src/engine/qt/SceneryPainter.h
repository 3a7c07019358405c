#pragma once
#include "engine/qt/PicturePainter.h"

// Draws the landscapes behind pages and battles: "image://scenery/NAME". The name chooses the time of day;
// any other name gets mountains and a sky of its own.
class SceneryPainter : public PicturePainter {
protected:
    QImage paint(const QString& name, const QSize& size) override;
};

#include "look/Painters.h"
#include "look/places/Place.h"

// The place behind the sheet shows faintly through its paper, the more so further down.
void paintMural(QPainter& p, const QRectF& sheet, const QString& area) {
    constexpr double kFine = .5, kStrength = .2;  // dots in a unit
    const auto place = kAreas.contains(area) ? area : "summit";
    const auto seen = paintPlace((sheet.size() * kFine).toSize(), place).front().picture;
    QImage wash(seen.size(), QImage::Format_ARGB32_Premultiplied);
    wash.fill(Qt::transparent);
    QPainter brush(&wash);
    brush.drawImage(0, 0, seen);
    QLinearGradient fade(0, 0, 0, wash.height());
    fade.setColorAt(0, QColor(0, 0, 0, static_cast<int>(90 * kStrength)));
    fade.setColorAt(1, QColor(0, 0, 0, static_cast<int>(255 * kStrength)));
    brush.setCompositionMode(QPainter::CompositionMode_DestinationIn);
    brush.fillRect(wash.rect(), fade);
    brush.end();
    p.save();
    p.setRenderHint(QPainter::SmoothPixmapTransform);
    p.drawImage(sheet, wash);
    p.restore();
}

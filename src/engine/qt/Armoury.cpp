#include "engine/qt/Armoury.h"

#include <cmath>

#include "engine/qt/LookTable.h"

namespace {
constexpr double kThin = 2.6;

QBrush steel(double left, double right) {
    QLinearGradient light(left, 0, right, 0);
    light.setColorAt(0, "#8fa9b8");
    light.setColorAt(.5, "#cfe0ea");
    light.setColorAt(1, "#ffffff");
    return light;
}
}  // namespace

Weaponry Weaponry::of(const QString& glyph) {
    static const auto table = readLookTable("weapons");
    const auto row = table.find(glyph);
    if (row == table.end()) return {glyph};
    const auto number = [&](int column) { return row->second.value(column).toDouble(); };
    return {glyph,    row->second.value(1), number(2), {number(3), number(4)}, {number(5), number(6)},
            number(7)};
}

void Weaponry::draw(Ink& ink, const QColor& metal) const {
    auto& p = ink.painter();
    p.save();
    p.rotate(use == "shoot" ? 90 : use == "guard" ? 0 : pole > 0 ? 8 : 24);
    if (pole > 0) {
        const double top = pole * -.62;
        QPainterPath shaft;
        shaft.addRoundedRect(QRectF(-3, top, 6, pole), 3, 3);
        ink.draw(shaft, QColor("#8a4a2c"), kThin);
        p.translate(0, top + 8);
        ink.draw("M -4 0 L 4 0 Q 11 14 8 24 L 3 19 L 0 27 L -4 19 L -9 23 Q -10 12 -4 0 Z", "#d4322a", 2.2);
    }
    if (!tip.isNull()) {
        const QPointF way = tip - grip;
        const double side = length / std::hypot(way.x(), way.y());
        p.rotate(-90 - std::atan2(way.y(), way.x()) * 180 / M_PI);
        p.translate(-grip * side);
        ink.emoji(glyph, side);
    } else if (pole > 0) {
        glyph == "🔱" ? drawHalberd(ink, metal) : drawGlaive(ink, metal);
    } else {
        drawSword(ink, metal);
    }
    p.restore();
}

void Weaponry::drawSword(Ink& ink, const QColor& metal) const {
    QPainterPath blade;
    blade.addPolygon({{-5.5, -12}, {-5, 10 - length}, {0, -length}, {5, 10 - length}, {5.5, -12}});
    ink.draw(blade, steel(6, -6), kThin);
    ink.draw("M -3.5 -10 L 3.5 -10 L 3.5 14 L -3.5 14 Z", "#7a2a22", kThin);
    ink.draw("M -14 -14 Q 0 -8 14 -14 L 13 -7 Q 0 -2 -13 -7 Z", metal, kThin);
    ink.draw("M -4 13 L 4 13 L 4 19 L -4 19 Z", metal, kThin);
}

// The crescent blade that only the strongest can lift.
void Weaponry::drawGlaive(Ink& ink, const QColor& metal) {
    ink.draw(
        outlined(
            "M -4 2 L 4 2 Q 26 -8 27 -36 Q 27 -62 4 -84 Q 11 -58 3 -46 Q -8 -38 -17 -46 Q -14 -20 -4 2 Z"),
        steel(-6, 27), kThin);
    ink.draw("M -7 -3 Q 0 -8 7 -3 L 6 7 Q 0 10 -6 7 Z", metal, kThin);
}

// A spear with a crescent beside its point.
void Weaponry::drawHalberd(Ink& ink, const QColor& metal) {
    ink.draw("M 0 -32 L 22 -32 L 22 -26 L 0 -26 Z M 0 -16 L 22 -16 L 22 -10 L 0 -10 Z", metal, 2.2);
    ink.draw(outlined("M 15 -54 Q 46 -22 13 12 Q 26 -20 15 -54 Z"), steel(14, 32), kThin);
    ink.draw(outlined("M -5 0 L -5 -36 Q -14 -50 0 -84 Q 14 -50 5 -36 L 5 0 Z"), steel(-9, 9), kThin);
    ink.draw("M -7 -3 Q 0 -8 7 -3 L 6 7 Q 0 10 -6 7 Z", metal, kThin);
}

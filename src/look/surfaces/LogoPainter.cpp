#include "look/Painters.h"
#include "look/things/Things.h"

namespace {
constexpr double kWidth = 1240, kHeight = 350;  // design units

}  // namespace

void paintWords(QPainter& p, const QRectF& r, const QString& text, bool golden) {
    QFont font("Noto Serif Display", -1, QFont::Black);
    font.setPixelSize(184);
    font.setLetterSpacing(QFont::AbsoluteSpacing, 4);
    QPainterPath path;
    path.addText(0, 0, font, text);
    constexpr double kAround = 17;
    const auto room = path.boundingRect().marginsAdded(QMarginsF() + kAround);
    const double scale = std::min(r.width() / room.width(), r.height() / (room.height() + 9));
    p.save();
    p.translate(r.center());
    p.scale(scale, scale);
    p.translate(-room.center());
    const auto around = [&](const QBrush& brush, double width) {
        p.strokePath(path, QPen(brush, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    };
    QLinearGradient metal(room.topLeft(), room.bottomLeft());
    const auto shine = golden ? std::array{"#fff6d2", "#ffd985", "#c8842c", "#ffe0a0"}
                              : std::array{"#f2f6fa", "#b9c6d4", "#66788c", "#c8d4e0"};
    for (std::size_t i = 0; i < shine.size(); ++i)
        metal.setColorAt(std::array{0., .42, .62, 1.}[i], shine[i]);
    p.translate(0, 9);
    around(QColor(0, 0, 0, 120), 34);
    p.translate(0, -9);
    around(QColor("#2a0b0a"), 32);
    around(QColor(golden ? "#9c2a20" : "#39465a"), 22);
    around(QColor("#2a0b0a"), 9);
    p.fillPath(path, metal);
    p.restore();
}

void paintLogo(QPainter& p, const QRectF& r) {
    p.save();
    p.scale(r.width() / kWidth, r.height() / kHeight);
    p.save();
    p.translate(kWidth / 2, kHeight * .7);
    p.scale(2.5, 2.5);
    Ink ink(p);
    Thing("crossed glaives").draw(ink);
    p.restore();
    paintWords(p, {80, 90, kWidth - 160, kHeight - 120}, "THẺ TƯỚNG", true);
    p.restore();
}

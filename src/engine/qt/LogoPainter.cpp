#include "engine/qt/Armoury.h"
#include "engine/qt/Painters.h"

namespace {
constexpr double kWidth = 1240, kHeight = 350;  // design units

// Two glaives cross behind the words.
void crossed(QPainter& p) {
    Ink ink(p, 1);
    for (const int side : {-1, 1}) {
        p.save();
        p.translate(kWidth / 2, kHeight * .68);
        p.scale(side * 2.1, 2.1);
        p.rotate(58);
        Weaponry{.glyph = "", .use = "thrust", .grip = {}, .tip = {}, .pole = 300}.draw(ink, "#d9a648");
        p.restore();
    }
}

QPainterPath words() {
    QFont font("Noto Serif Display", -1, QFont::Black);
    font.setPixelSize(184);
    font.setLetterSpacing(QFont::AbsoluteSpacing, 4);
    QPainterPath path;
    path.addText(0, 0, font, "THẺ TƯỚNG");
    const auto room = path.boundingRect();
    return path.translated(kWidth / 2 - room.center().x(), kHeight * .62 - room.center().y());
}
}  // namespace

void paintLogo(QPainter& p, const QRectF& r) {
    p.save();
    p.scale(r.width() / kWidth, r.height() / kHeight);
    crossed(p);
    const auto path = words();
    const auto around = [&](const QBrush& brush, double width) {
        p.strokePath(path, QPen(brush, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    };
    const auto room = path.boundingRect();
    QLinearGradient gold(room.topLeft(), room.bottomLeft());
    for (const auto& [at, colour] :
         {std::pair{0., "#fff6d2"}, {.42, "#ffd985"}, {.62, "#c8842c"}, {1., "#ffe0a0"}})
        gold.setColorAt(at, colour);
    p.translate(0, 9);
    around(QColor(0, 0, 0, 120), 34);
    p.translate(0, -9);
    around(QColor("#2a0b0a"), 32);
    around(QColor("#9c2a20"), 22);
    around(QColor("#2a0b0a"), 9);
    p.fillPath(path, gold);
    p.restore();
}

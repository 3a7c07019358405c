#include <cmath>

#include "engine/qt/Ink.h"
#include "engine/qt/Painters.h"

namespace {
const QColor kInk("#24120e");

QPointF around(QPointF middle, double radius, double degrees) {  // from the top, as a clock goes
    return middle + radius * QPointF(std::sin(degrees * M_PI / 180), -std::cos(degrees * M_PI / 180));
}

QPainterPath disc(QPointF middle, double radius) {
    QPainterPath path;
    path.addEllipse(middle, radius, radius);
    return path;
}

// A piece of a cake whose middle line points there.
QPainterPath slice(QPointF middle, double radius, double degrees, double wide) {
    QPainterPath path(middle);
    path.arcTo(QRectF(middle - QPointF(radius, radius), QSizeF(radius, radius) * 2), 90 - degrees + wide / 2,
               -wide);
    path.closeSubpath();
    return path;
}

// Polished, so it shines where it is turned to the light.
QConicalGradient gold(QPointF middle) {
    QConicalGradient metal(middle, 20);
    for (const double turn : {0., .5}) {
        metal.setColorAt(turn, "#f0b440");
        metal.setColorAt(turn + .12, "#fff6cc");
        metal.setColorAt(turn + .2, "#fbd468");
        metal.setColorAt(turn + .36, "#b87020");
    }
    metal.setColorAt(1, "#f0b440");
    return metal;
}

QRadialGradient from(QPointF middle, double radius, const QColor& inside, const QColor& outside) {
    QRadialGradient light(middle, radius);
    light.setColorAt(0, inside);
    light.setColorAt(1, outside);
    return light;
}

// The wheel, in parts of its radius.
constexpr double kFace = .89, kLamps = .945;

// Where polished metal catches the light.
void glint(QPainter& p, QPointF at, double size) {
    QPainterPath star;
    for (int i = 0; i < 8; ++i) {
        const auto point = around(at, i % 2 ? size * .15 : size, i * 45);
        i ? star.lineTo(point) : star.moveTo(point);
    }
    p.fillPath(disc(at, size * .7), from(at, size * .7, faint("#fff8d0", .8), faint("#fff0b0", 0)));
    p.fillPath(star, Qt::white);
}
}  // namespace

void paintHalo(QPainter& p, const QRectF& r, const QColor& tone) {
    const double radius = r.width() / 2;
    const auto warm = mixed(tone, "#ffe070", .7);
    auto light = from(r.center(), radius, "#fff8d8", faint(tone, 0));
    light.setColorAt(.3, faint(warm, .75));
    light.setColorAt(.65, faint(mixed(tone, warm, .5), .36));
    for (int i = 0; i < 16; ++i) p.fillPath(slice(r.center(), radius, i * 22.5, i % 2 ? 7 : 12), light);
    p.fillPath(disc(r.center(), radius * .62),
               from(r.center(), radius * .62, faint("#fff2b8", .9), faint(warm, 0)));
}

void paintRibbon(QPainter& p, const QRectF& r) {
    p.save();
    p.translate(r.topLeft());
    const double w = r.width(), h = r.height(), tail = h * 1.05, low = h * .2, band = h * .78;
    Ink ink(p);
    const auto silk = [&](double top, const char* light, const char* middle, const char* deep) {
        QLinearGradient colours(0, top, 0, top + band);
        colours.setColorAt(0, light);
        colours.setColorAt(.45, middle);
        colours.setColorAt(1, deep);
        return colours;
    };
    const auto shape = [](std::initializer_list<QPointF> corners) {
        QPainterPath path;
        path.addPolygon(QPolygonF(corners));
        path.closeSubpath();
        return path;
    };
    for (const bool isLeft : {true, false}) {
        p.save();
        if (!isLeft) p.setTransform(QTransform(-1, 0, 0, 1, w, 0), true);
        ink.draw(
            shape({{3, low}, {tail, low}, {tail, low + band}, {3, low + band}, {h * .3, low + band / 2}}),
            silk(low, "#c8342a", "#a02420", "#701418"), 4);
        p.fillRect(QRectF(h * .2, low + band * .12, h * .52, 4), QColor("#e8a840"));
        p.fillRect(QRectF(h * .2, low + band * .85, h * .52, 4), QColor("#e8a840"));
        ink.draw(shape({{h * .72, band + 3}, {tail, band + 3}, {tail, low + band}}), QColor("#4a0c12"), 4);
        p.restore();
    }
    const QRectF front(h * .72, 3, w - h * 1.44, band);
    ink.draw(shape({front.topLeft(), front.topRight(), front.bottomRight(), front.bottomLeft()}),
             silk(0, "#f4604a", "#d83a2e", "#a82020"), 4);
    for (const double at : {.09, .87})
        p.fillRect(QRectF(front.left() + 2, 3 + band * at, front.width() - 4, 5), QColor("#ffd468"));
    p.restore();
}

void paintWheel(QPainter& p, const QRectF& r, int sectors) {
    static constexpr const char* kSilks[]{"#e4483a", "#ffeec4", "#2fa79c", "#ffc648"};
    const auto middle = r.center();
    const double radius = r.width() / 2 - 3, face = radius * kFace, wide = 360. / sectors;
    Ink ink(p);
    auto wood = from(middle, radius, "#6a341c", "#7a3f22");
    wood.setColorAt(kFace, "#6a341c");
    wood.setColorAt(.93, "#c07a42");
    wood.setColorAt(.96, "#a8632f");
    ink.draw(disc(middle, radius), wood, 6);
    p.strokePath(disc(middle, radius - 8), QPen(gold(middle), 9));
    p.strokePath(disc(middle, radius - 13), QPen(kInk, 2));
    for (int i = 0; i < sectors; ++i) {
        const QColor silk(kSilks[i > 0 && i == sectors - 1 && i % 4 == 0 ? 1 : i % 4]);
        auto light = from(middle, face, lit(silk, .55), shaded(silk, .18));
        light.setColorAt(.72, silk);
        p.fillPath(slice(middle, face, i * wide, wide), light);
    }
    for (int i = 0; i < sectors; ++i) {
        const QLineF border(middle, around(middle, face, (i + .5) * wide));
        p.setPen(QPen(kInk, 10));
        p.drawLine(border);
        p.setPen(QPen(QColor("#ffcf5c"), 5));
        p.drawLine(border);
    }
    auto shade = from(middle, face, faint("#8a2c10", 0), faint("#8a2c10", .6));
    shade.setColorAt(.88, faint("#8a2c10", 0));
    p.fillPath(disc(middle, face), shade);
    p.strokePath(disc(middle, face), QPen(kInk, 16));
    p.strokePath(disc(middle, face), QPen(gold(middle), 10));
    for (int i = 0; i < sectors * 2; ++i) {
        const auto lamp = around(middle, radius * kLamps, i * wide / 2);
        const double size = radius * (i % 2 ? .022 : .03);
        p.fillPath(disc(lamp, size * 2.4), from(lamp, size * 2.4, faint("#ffd060", .9), faint("#ffb030", 0)));
        ink.draw(disc(lamp, size), from(lamp - QPointF(size, size) * .3, size * 1.3, "#ffffff", "#ffc84a"),
                 3);
    }
    for (const double turn : {-49., 140.}) glint(p, around(middle, radius - 12, turn), radius * .09);
}

// The light that falls on one of its sectors, whose tip is in the middle of the lower edge.
void paintSector(QPainter& p, const QRectF& r, int sectors) {
    const QPointF tip(r.center().x(), r.bottom());
    const double radius = r.height(), wide = 360. / sectors;
    const auto shape = slice(tip, radius * kFace, 0, wide);
    p.fillPath(shape, from(tip, radius * kFace, "#fffbe0", faint("#ffe660", .8)));
    for (const auto& [colour, line] : {std::pair("#ffb020", 12.), {"#fffce8", 6.}})
        p.strokePath(shape, QPen(QColor(colour), line, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    const auto lamp = around(tip, radius * kLamps, 0);
    const double glow = radius * .055;
    p.fillPath(disc(lamp, glow), from(lamp, glow, Qt::white, faint("#ffe060", 0)));
}

void paintPointer(QPainter& p, const QRectF& r) {
    p.save();
    p.translate(r.topLeft());
    p.scale(r.width() / 100, r.height() / 140);
    Ink ink(p);
    QLinearGradient metal(10, 0, 90, 0);
    for (const auto& [at, colour] :
         {std::pair{0., "#b87020"}, {.3, "#ffe488"}, {.5, "#fff8d8"}, {.52, "#f0b440"}, {1., "#a05c18"}})
        metal.setColorAt(at, colour);
    ink.draw(outlined("M 50 4 C 56 40 66 52 92 66 C 84 78 80 90 82 136 L 18 136 C 20 90 16 78 8 66 C 34 52 "
                      "44 40 50 4 Z"),
             metal, 5);
    ink.draw(outlined("M 50 52 L 70 80 L 50 112 L 30 80 Z"), QColor("#e02838"), 4);
    ink.draw(outlined("M 50 52 L 58 78 L 50 112 L 30 80 Z"), QColor("#ff6a6a"), 0);
    ink.draw(outlined("M 50 58 L 54 76 L 36 79 Z"), QColor("#ffe0dc"), 0);
    p.restore();
}

void paintHub(QPainter& p, const QRectF& r) {
    const auto middle = r.center();
    const double radius = r.width() / 2;
    p.fillPath(disc(middle, radius), from(middle, radius, "#ffe27a", faint("#ffd860", 0)));
    Ink ink(p);
    ink.draw(disc(middle, radius * .78), gold(middle), 6);
    ink.draw(disc(middle, radius * .6),
             from(middle - QPointF(0, radius * .2), radius * .8, "#e8503c", "#7a1420"), 4);
    p.save();
    p.setClipPath(disc(middle, radius * .59));
    for (int i = 0; i < 12; ++i) p.fillPath(slice(middle, radius * .6, i * 30, 14), faint("#ffd870", .45));
    p.restore();
    for (int i = 0; i < 12; ++i)
        ink.draw(disc(around(middle, radius * .69, i * 30), radius * .035), QColor("#fff6d0"), 2);
    glint(p, around(middle, radius * .69, -45), radius * .3);
}

#include <cmath>

#include "look/Ink.h"
#include "look/Painters.h"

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
constexpr double kFace = .89, kLamps = .945, kPegs = .855;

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

// The outline of a card, so much smaller.
QPainterPath cardPlate(const QRectF& r, double by) {
    const double round = r.width() * .08 - by / 2;
    QPainterPath path;
    path.addRoundedRect(r.adjusted(by, by, -by, -by), round, round);
    return path;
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

void paintDisc(QPainter& p, const QRectF& r, int sectors) {
    static constexpr const char* kSilks[]{"#e4483a", "#ffeec4", "#2fa79c", "#ffc648"};
    const auto middle = r.center();
    const double radius = r.width() / 2 - 3, face = radius * kFace, wide = 360. / sectors;
    Ink ink(p);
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
        const auto peg = around(middle, radius * kPegs, (i + .5) * wide);
        ink.draw(disc(peg, 11), from(peg - QPointF(4, 4), 14, "#fffbe0", "#d08a28"), 4);
    }
}

// Wood between two rings of gold, with a lamp in each of its sockets.
void paintRim(QPainter& p, const QRectF& r) {
    const auto middle = r.center();
    const double radius = r.width() / 2 - 3, face = radius * kFace;
    const auto ring = disc(middle, radius) - disc(middle, face);
    Ink ink(p);
    auto wood = from(middle, radius, "#6a341c", "#7a3f22");
    wood.setColorAt(kFace, "#6a341c");
    wood.setColorAt(.93, "#c07a42");
    wood.setColorAt(.96, "#a8632f");
    ink.draw(ring, wood, 6);
    p.save();
    p.setClipPath(ring);
    for (int i = 0; i < 150; ++i) {  // its grain
        const double from = i * 137.5, long_ = 9 + i * 7 % 14,
                     way = radius * (kFace + .012 + i * 31 % 97 / 1000.);
        QPainterPath grain;
        const QRectF room(middle - QPointF(way, way), QSizeF(way, way) * 2);
        grain.arcMoveTo(room, from);
        grain.arcTo(room, from, long_);
        p.strokePath(grain, QPen(faint(i % 3 ? "#4a2210" : "#e8a868", .3), 2));
    }
    p.restore();
    auto shade = from(middle, face, faint("#5a1a08", 0), faint("#5a1a08", .55));
    shade.setColorAt(.86, faint("#5a1a08", 0));
    p.fillPath(disc(middle, face), shade);
    p.strokePath(disc(middle, radius - 8), QPen(gold(middle), 9));
    p.strokePath(disc(middle, radius - 13), QPen(kInk, 2));
    p.strokePath(disc(middle, face), QPen(kInk, 16));
    p.strokePath(disc(middle, face), QPen(gold(middle), 10));
    for (int i = 0; i < 20; ++i) {
        const auto lamp = around(middle, radius * kLamps, i * 18);
        ink.draw(disc(lamp, radius * .026), from(lamp - QPointF(3, 3), radius * .03, "#c88a48", "#6a2c14"),
                 3);
    }
    for (const double turn : {-49., 140.}) glint(p, around(middle, radius - 12, turn), radius * .09);
}

void paintLamp(QPainter& p, const QRectF& r) {
    const auto middle = r.center();
    const double size = r.width() * .19;
    p.fillPath(disc(middle, r.width() / 2), from(middle, r.width() / 2, "#ffd860", faint("#ffb030", 0)));
    Ink(p).draw(disc(middle, size), from(middle - QPointF(size, size) * .3, size * 1.3, "#ffffff", "#ffd45a"),
                3);
}

// The light that falls on one of its sectors, whose tip is in the middle of the lower edge.
void paintSector(QPainter& p, const QRectF& r, int sectors) {
    const QPointF tip(r.center().x(), r.bottom());
    const double radius = r.height(), wide = 360. / sectors;
    const auto shape = slice(tip, radius * kFace, 0, wide);
    p.fillPath(shape, from(tip, radius * kFace, "#fffbe0", faint("#ffe660", .8)));
    for (const auto& [colour, line] : {std::pair("#ffb020", 12.), {"#fffce8", 6.}})
        p.strokePath(shape, QPen(QColor(colour), line, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

// It hangs from a knob, and its tip rests between two pegs.
void paintPointer(QPainter& p, const QRectF& r) {
    p.save();
    p.translate(r.topLeft());
    p.scale(r.width() / 100, r.height() / 150);
    Ink ink(p);
    QLinearGradient metal(18, 0, 82, 0);
    for (const auto& [at, colour] :
         {std::pair{0., "#b87020"}, {.3, "#ffe488"}, {.5, "#fff8d8"}, {.52, "#f0b440"}, {1., "#a05c18"}})
        metal.setColorAt(at, colour);
    ink.draw(
        outlined(
            "M 50 146 C 46 116 20 84 16 50 C 12 18 30 4 50 4 C 70 4 88 18 84 50 C 80 84 54 116 50 146 Z"),
        metal, 6);
    ink.draw(disc({50, 42}, 21), from({44, 34}, 26, "#ff9a8a", "#b01426"), 4);
    ink.draw(outlined("M 37 38 C 40 28 50 26 56 28 C 48 30 42 34 40 42 Z"), QColor("#ffe8e4"), 0);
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

// A card face down: red lacquer, on which clouds lie around the sun.
void paintCardBack(QPainter& p, const QRectF& r, const QColor& tone) {
    const double side = r.width();
    const auto plate = [&](double by) { return cardPlate(r, by); };
    Ink ink(p);
    ink.draw(plate(4), gold(r.center()), 6);
    ink.draw(plate(side * .055), from(r.center(), r.height() * .62, mixed("#c8342a", tone, .25), "#4a0c16"),
             3);
    p.strokePath(plate(side * .085), QPen(faint("#ffd468", .8), side * .008));
    p.save();
    p.setClipPath(plate(side * .085));
    for (int i = 0; i < 16; ++i)
        p.fillPath(slice(r.center(), r.height(), i * 22.5, 11), faint("#ffb060", .16));
    p.restore();
    ink.draw(disc(r.center(), side * .25), gold(r.center()), side * .014);
    ink.draw(disc(r.center(), side * .2), from(r.center(), side * .2, lit(tone, .5), shaded(tone, .45)),
             side * .01);
    const QPointF middle = r.center();
    for (int i = 0; i < 5; ++i)  // a plum blossom
        ink.draw(disc(around(middle, side * .085, i * 72), side * .062), QColor("#fff2c0"), side * .008);
    ink.draw(disc(middle, side * .035), QColor("#e8a020"), side * .008);
    for (const double across : {-1., 1.})
        for (const double down : {-1., 1.}) {
            const QPointF corner(middle.x() + across * side * .34,
                                 middle.y() + down * (r.height() / 2 - side * .16));
            for (const double size : {.075, .045, .018})
                p.strokePath(disc(corner, side * size), QPen(QColor("#ffd468"), side * .012));
        }
}

// Its other side, before which somebody stands.
void paintCardFace(QPainter& p, const QRectF& r, const QColor& tone) {
    const double side = r.width();
    const auto plate = [&](double by) { return cardPlate(r, by); };
    Ink ink(p);
    QLinearGradient rim(r.topLeft(), r.bottomRight());
    rim.setColorAt(0, lit(tone, .7));
    rim.setColorAt(.5, tone);
    rim.setColorAt(1, shaded(tone, .45));
    ink.draw(plate(4), rim, 6);
    const QPointF sun(r.center().x(), r.top() + r.height() * .42);
    ink.draw(plate(side * .055), from(sun, r.height() * .62, mixed(tone, "#fffbe8", .8), shaded(tone, .62)),
             3);
    p.save();
    p.setClipPath(plate(side * .06));
    for (int i = 0; i < 14; ++i) p.fillPath(slice(sun, r.height(), i * 360 / 14., 12), faint("#fffbe0", .2));
    QLinearGradient foot(r.bottomLeft() - QPointF(0, r.height() * .3), r.bottomLeft());
    foot.setColorAt(0, faint("#1a0a14", 0));
    foot.setColorAt(.6, faint("#1a0a14", .75));
    p.fillRect(r, foot);
    p.restore();
}

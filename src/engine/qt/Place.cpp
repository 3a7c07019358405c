#include "engine/qt/Place.h"

#include <cmath>
#include <tuple>

#include "engine/qt/Things.h"

namespace {
const QColor kInk("#4a2a26");
const QColor kShade("#3a2a5a");
const QColor kWood("#b0703e");
const QColor kDarkWood("#8a4c34");
const QColor kRed("#d8463a");
const QColor kGold("#f6c04a");
const QColor kStone("#dccdb4");
const QColor kBrick("#c8704c");
const QColor kStraw("#f2c860");
const QColor kSilk("#fdf0d0");
constexpr auto kArch = "M 0 100 C 0 -33 100 -33 100 100 Z";

// An outline in a box of 100 x 100, stretched so that it stands there.
QPainterPath standing(const char* outline, double x, double y, double size, double height) {
    return QTransform(size / 100, 0, 0, height / 100, x - size / 2, y - height).map(outlined(outline));
}

QLinearGradient between(QPointF from, QPointF to, const QColor& first, const QColor& last) {
    QLinearGradient gradient(from, to);
    gradient.setColorAt(0, first);
    gradient.setColorAt(1, last);
    return gradient;
}

QBrush sunlit(const QColor& colour) {
    auto light = between({0, 0}, {1, 0}, lit(colour, .2), shaded(colour, .12));
    light.setCoordinateMode(QGradient::ObjectMode);
    return light;
}
}  // namespace

Place::Place(QPainter& painter, const QSizeF& size, const Colours& colours)
    : right(size.width()),
      bottom(size.height()),
      painter_(painter),
      colours_(colours),
      ink_(painter, kInk, 1) {}

void Place::cover(const QBrush& brush) { painter_.fillRect(QRectF(0, -bottom, right, bottom * 2), brush); }

void Place::draw(const char* outline, double x, double y, double size, double height, const QBrush& brush,
                 double line) {
    ink_.draw(standing(outline, x, y, size, height), brush, line);
}

void Place::lines(const char* outline, double x, double y, double size, double height, const QColor& colour,
                  double line) {
    painter_.strokePath(standing(outline, x, y, size, height),
                        QPen(colour, line, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

void Place::beam(double x, double y, double size, double height, const QColor& colour, double line) {
    painter_.setPen(QPen(kInk, line, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter_.setBrush(colour);
    painter_.drawRect(QRectF(x - size / 2, y - height, size, height));
}

void Place::disc(double x, double y, double radius, const QColor& colour, double line) {
    painter_.setPen(line > 0 ? QPen(kInk, line) : Qt::NoPen);
    painter_.setBrush(colour);
    painter_.drawEllipse(QPointF(x, y), radius, radius);
}

void Place::dark(double x, double y, double size, double height, double share) {
    painter_.fillRect(QRectF(x - size / 2, y, size, height), faint(kShade, share));
}

void Place::shadow(double x, double y, double size) {
    painter_.setPen(Qt::NoPen);
    painter_.setBrush(faint(kShade, .2));
    painter_.drawEllipse(QPointF(x + size * .18, y), size * .6, size * .1);
}

void Place::glow(double x, double y, double size, const QColor& colour) {
    QRadialGradient light(x, y, size);
    light.setColorAt(0, colour);
    light.setColorAt(1, faint(colour, 0));
    painter_.fillRect(QRectF(x - size, y - size, size * 2, size * 2), light);
}

// Land and air

void Place::sky() {
    cover(between({0, 0}, {0, bottom - 560}, colours_.zenith, colours_.sky));
    glow(right * .14, 40, 700, faint(colours_.sun, .7));
}

void Place::lower() { painter_.translate(0, (bottom - 1080) * 2 / 3); }

// It is thickest above the ground.
void Place::air(double share) {
    cover(between({0, 0}, {0, 480}, faint(colours_.air, share * .15), faint(colours_.air, share)));
}

// The further from the light, the cooler.
void Place::shade(double share) {
    cover(between({right * .2, 0}, {right, 300}, faint(kShade, 0), faint(kShade, share)));
}

// Round shapes that grow into each other.
void Place::puffs(double x, double y, double size, const QColor& colour, double line) {
    static constexpr double kPuffs[][3]{
        {-.62, .1, .32}, {-.28, -.2, .38}, {.2, -.3, .4}, {.6, .02, .34}, {0, .12, .42}};
    const auto fill = [&](double wider, double shift, const QColor& brush) {
        for (const auto& [right, down, radius] : kPuffs)
            disc(x + (right + shift) * size, y + (down + shift) * size,
                 radius * size * (1 + shift * 2) + wider, brush, 0);
    };
    if (line > 0) fill(line, 0, mixed(colour, kInk, .75));
    fill(0, 0, shaded(colour, .12));
    fill(0, -.05, colour);
    fill(0, -.13, mixed(colour, Qt::white, .35));
}

void Place::cloud(double x, double y, double size) {
    const auto white = mixed(colours_.sky, Qt::white, .85);
    painter_.setPen(Qt::NoPen);
    painter_.setBrush(white);
    painter_.drawRoundedRect(QRectF(x - size * 1.2, y + size * .2, size * 2.4, size * .24), size * .12,
                             size * .12);
    puffs(x, y, size, white, 0);
}

void Place::peak(double x, double y, double size, double height) {
    auto light = between({.25, 0}, {.75, 1}, mixed(colours_.far, Qt::white, .4),
                         mixed(colours_.far, colours_.air, .8));
    light.setColorAt(.5, colours_.far);
    light.setCoordinateMode(QGradient::ObjectMode);
    draw("M 0 100 C 25 80 27 0 47 0 C 67 0 70 65 100 100 Z", x, y, size, height, light, 0);
}

void Place::ground(double y) {
    auto earth = between({0, y}, {0, bottom}, mixed(colours_.ground, colours_.air, .5), colours_.near);
    earth.setColorAt(.35, colours_.ground);
    painter_.fillRect(QRectF(0, y, right, bottom - y), earth);
}

// Trodden bare, where many stand.
void Place::square(double x, double y, double size) {
    const auto sand = mixed(colours_.ground, "#ffe6b4", .72);
    painter_.setPen(Qt::NoPen);
    for (const double part : {1., .95}) {
        painter_.setBrush(part < 1 ? sand : mixed(sand, colours_.near, .25));
        painter_.drawEllipse(QPointF(x, y), size / 2 * part, size * .12 * part);
    }
}

// Slabs that grow towards the player.
void Place::paving(double y) {
    Path joints;
    const auto joint = [&](QPointF from, QPointF to) {
        joints.moveTo(from);
        joints.lineTo(to);
    };
    for (double row = 26, at = y; (at += row) < bottom; row *= 1.5) joint({0, at}, {right, at});
    for (int i = -9; i <= 9; ++i) joint({right / 2 + i * 100, y}, {right / 2 + i * 320, bottom});
    painter_.strokePath(joints, QPen(mixed(colours_.ground, colours_.near, .7), 4));
}

void Place::water(double y, double height) {
    painter_.fillRect(QRectF(0, y, right, height), between({0, y}, {0, y + height}, "#4a9ccc", "#62bfe4"));
    dark(right / 2, y, right, 14, .3);
    painter_.setPen(QPen(faint(Qt::white, .55), 4, Qt::SolidLine, Qt::RoundCap));
    for (int i = 0; i * 170 < right; ++i) {
        const QPointF at(i * 170 + i % 3 * 40, y + height * (.4 + .18 * (i * 2 % 3)));
        painter_.drawLine(at, at + QPointF(50 + i % 2 * 40, 0));
    }
    painter_.fillRect(QRectF(0, y + height - 6, right, 12), mixed(kStone, colours_.ground, .3));
}

void Place::tree(double x, double y, double size, const QColor& leaves) {
    shadow(x, y, size * .6);
    draw("M 22 100 Q 42 57 0 0 L 92 0 Q 67 57 88 100 Z", x, y, size * .24, size * .7, sunlit(kDarkWood));
    puffs(x, y - size * .8, size * .52, leaves, 4);
    for (int i = 0; i < 18; ++i)  // blossoms, some of which fall
        disc(x + size * .44 * std::sin(i * 2.4), y - size * (.1 + .052 * i), size * .016,
             mixed(leaves, Qt::white, .65), 0);
}

// It reaches into the picture from beyond its edge.
void Place::branch(double x, double y, double size, const QColor& leaves) {
    const double along = std::abs(size);
    painter_.save();
    painter_.translate(x, y);
    painter_.scale(size / along, 1);
    draw("M 0 30 Q 45 50 100 100 Q 50 74 0 66 Z", along / 2, along * .3, along, along * .36, kDarkWood);
    for (const auto& [to, down, part] :
         {std::tuple{.04, .02, .2}, {.84, .26, .11}, {.32, .1, .17}, {.6, .16, .15}})
        puffs(to * along, down * along, part * along, leaves, 4);
    for (int i = 0; i < 14; ++i)
        disc(along * (.02 + i * .07), along * (.12 + i * .014 + .08 * std::sin(i * 2.4)), along * .014,
             mixed(leaves, Qt::white, .75), 0);
    painter_.restore();
}

void Place::bamboo(double x, double height) {
    const QColor green("#6cb848");
    for (double y = bottom + 40; y > bottom - height; y -= 118) {
        beam(x, y, 34, 118, green);
        beam(x, y + 5, 42, 10, lit(green, .5), 3);
    }
    for (int i = 0; i * 110 < height; ++i)
        draw("M 0 0 Q 70 0 100 100 Q 20 70 0 0 Z", x + (i % 2 ? 46 : -46), bottom - height + i * 110,
             i % 2 ? 92 : -92, 56, i % 3 ? green : shaded(green, .2), 3);
}

// Terraces of rice, each lower and nearer than the last.
void Place::fields(double y, double height) {
    for (int i = 0; i < 6; ++i) {
        const double size = height / 4, foot = y + height * i / 6 + size;
        const auto rice = mixed(i % 2 ? "#f2dc68" : "#90d050", colours_.near, i * .05);
        draw(i % 2 ? "M 0 22 Q 22 -20 52 14 Q 76 40 100 6 L 100 100 L 0 100 Z"
                   : "M 0 4 Q 30 44 58 12 Q 80 -14 100 26 L 100 100 L 0 100 Z",
             right / 2, foot, right + 20, size, rice);
        for (int row = 0; row < 2; ++row)
            for (double x = 30 + row * 45; x < right; x += 90)
                lines("M 0 0 L 50 100 L 50 -30 M 100 0 L 50 100", x, foot - size * (.1 + row * .24), 22, 18,
                      shaded(rice, .22), 4);
    }
}

// It winds into the distance.
void Place::path(double x, double y, double size, double height) {
    draw("M 49 0 C 76 14 88 24 60 38 C 20 56 -12 70 8 100 L 92 100 C 62 76 70 62 84 48 C 116 20 84 10 52 0 Z",
         x, y, size, height, mixed(colours_.ground, "#f0c080", .8));
}

// Buildings

void Place::roof(double x, double y, double size, const QColor& tiles) {
    const double height = size * .2 + 12;
    draw("M 0 64 Q 7 100 20 100 L 80 100 Q 93 100 100 64 Q 88 58 85 0 L 15 0 Q 12 58 0 64 Z", x, y, size,
         height, tiles);
    lines(
        "M 22 12 L 16 92 M 29 12 L 25 92 M 36 12 L 33 92 M 43 12 L 42 92 M 50 12 L 50 92 M 57 12 L 58 92 "
        "M 64 12 L 67 92 M 71 12 L 75 92 M 78 12 L 84 92",
        x, y, size, height, shaded(tiles, .3), 3);
    draw("M 0 0 Q 4 46 12 46 L 88 46 Q 96 46 100 0 L 96 100 L 4 100 Z", x, y - height + 6, size * .7 + 32, 26,
         lit(tiles, .5), 3);
}

void Place::tower(double x, double y, double size, int storeys) {
    for (; storeys > 0; --storeys, size *= .76) {
        const double body = size * .66, height = size * .18;
        beam(x, y, body, height, kSilk);
        dark(x, y - height, body, height * .45);
        for (const double at : {-.5, -.25, 0., .25, .5}) beam(x + at * (body - 12), y, 12, height, kRed, 3);
        roof(x, y - height + 12, size, tiles);
        y -= height + size * .2 - 8;
    }
}

void Place::house(double x, double y, double size) {
    beam(x, y + 8, size * .78, 14, kStone, 3);
    tower(x, y, size, 1);
}

void Place::gate(double x, double y, double size) {
    const double base = size * .42;
    draw("M 0 100 L 6 0 L 94 0 L 100 100 Z", x, y, size, base, sunlit(kStone));
    draw(kArch, x, y, size * .26, base * .71, QColor("#6a4450"));
    beam(x, y - base + 10, size * .96, 20, lit(kStone, .5));
    tower(x, y - base - 10, size, 2);
}

// Two posts and a roof over the way in, with what its people fight under.
void Place::arch(double x, double y, double size, double height, const char* sign) {
    for (const double side : {-.36, .36}) {
        shadow(x + side * size, y, size * .16);
        beam(x + side * size, y, size * .08, height - size * .1, kRed);
        beam(x + side * size, y + 8, size * .13, size * .09, kStone);
    }
    beam(x, y - height + size * .42, size * .9, size * .06, kDarkWood);
    beam(x, y - height + size * .4, size * .5, size * .22, lit(kWood, .3));
    hang(sign, x, y - height + size * .21, size * .18);
    roof(x, y - height + size * .2 + 12, size, tiles);
}

void Place::wall(double y, double height, const QColor& stone) {
    for (double x = 20; x < right; x += 60) beam(x, y - height + 4, 36, 26, stone);
    beam(right / 2, y, right + 20, height, stone);
    marks(0, y, right, height, stone);
}

// Some of them, which is enough to see what it is made of.
void Place::marks(double x, double y, double size, double height, const QColor& stone) {
    painter_.setPen(QPen(shaded(stone, .2), 4, Qt::SolidLine, Qt::RoundCap));
    for (int row = 0; row * 32 < height - 40; ++row)
        for (double at = 24 + row % 2 * 75; at < size - 50; at += 150)
            painter_.drawLine(QPointF(x + at, y - 24 - row * 32), QPointF(x + at + 42, y - 24 - row * 32));
}

void Place::palisade(double y, double height) {
    for (double x = 0; x < right + 22; x += 44)
        draw("M 0 100 L 0 20 L 50 0 L 100 20 L 100 100 Z", x, y, 44, height + 30, kWood);
    beam(right / 2, y - height * .66, right + 20, 18, kDarkWood);
}

// Over the water, towards the player.
void Place::bridge(double x, double y, double size, double length) {
    draw("M 12 0 L 88 0 L 100 100 L 0 100 Z", x, y + length, size, length, kStone);
    for (const double at : {0., .5, 1.})
        for (const int side : {-1, 1})
            beam(x + side * size * (.38 + .12 * at), y + length * at + 4, 12, 44 + at * 8, kRed, 3);
    for (const auto& [colour, line] : {std::pair{kInk, 15.}, {kRed, 9.}})
        lines("M 12 0 L 0 100 M 88 0 L 100 100", x, y + length - 35, size, length - 9, colour, line);
}

// What people put up

void Place::awning(double x, double y, double size, const QColor& cloth) {
    const double drop = size * .12 + 24, left = x - size / 2;
    const int stripes = 2 * static_cast<int>(size / 110) + 3;
    const double step = size / stripes, slant = .88;
    for (int i = 0; i < stripes; ++i) {
        const double from = left + i * step, to = from + step;
        Path stripe({x + (from - x) * slant, y});
        stripe.lineTo(x + (to - x) * slant, y);
        stripe.lineTo(to, y + drop);
        stripe.cubicTo(to, y + drop + step * .7, from, y + drop + step * .7, from, y + drop);
        stripe.closeSubpath();
        ink_.draw(stripe, i % 2 ? kSilk : cloth, 4);
    }
    dark(x, y + drop - 8, size, 8, .2);
}

void Place::stall(double x, double y, double size, const QColor& cloth,
                  std::initializer_list<const char*> goods) {
    const double counter = size * .22, top = y - size * .84,
                 step = size * .9 / static_cast<double>(goods.size());
    shadow(x, y, size);
    beam(x, y, size * .84, size * .8, mixed(cloth, kShade, .5));
    for (const double side : {-.44, .44}) beam(x + side * size, y, 14, size * .8, kWood);
    double at = x - size * .45 + step / 2;
    for (const auto* thing : goods) {
        hang(thing, at, y - counter - size * .25, size * .27);
        at += step;
    }
    beam(x, y, size * .92, counter, kWood);
    marks(x - size * .46, y, size * .92, counter, kWood);
    dark(x, y - counter + 16, size * .92, 14);
    beam(x, y - counter + 16, size, 18, lit(kWood, .3));
    awning(x, top, size * 1.1, cloth);
}

void Place::banner(double x, double y, double height, const QColor& silk, const char* sign) {
    const double size = height * .24, top = y - height, length = height * .66;
    beam(x, y, 14, height + 24, kWood);
    draw("M 0 0 L 100 0 L 100 100 L 50 89 L 0 100 Z", x, top + length, size, length, sunlit(silk));
    lines("M 8 0 L 8 96 L 50 86 L 92 96 L 92 0", x, top + length, size, length, kGold, size * .03);
    beam(x, top + 12, size * 1.15, 16, kGold);
    hang(sign, x, top + size * .11, size * .48);
}

void Place::cloth(double x, double y, double size, double length, const QColor& silk) {
    draw("M 5 0 L 95 0 Q 88 50 100 96 Q 50 104 0 96 Q 0 50 5 0 Z", x, y + length, size, length, silk);
    draw("M 26 0 L 36 0 L 32 98 L 20 98 Z M 66 0 L 78 0 L 84 97 L 68 98 Z", x, y + length, size, length,
         shaded(silk, .15), 0);
    draw("M 2 82 Q 50 87 96 82 L 97 86 Q 50 91 1 86 Z", x, y + length, size, length, kGold, 3);
}

void Place::lanterns(QPointF from, QPointF to, int count, double size) {
    Path rope(from);
    rope.quadTo((from + to) / 2 + QPointF(0, 40), to);
    painter_.strokePath(rope, QPen(kInk, 4));
    for (int i = 1; i <= count; ++i) {
        const auto at = rope.pointAtPercent(static_cast<double>(i) / (count + 1));
        hang("lantern", at.x(), at.y(), size);
    }
}

void Place::pennants(QPointF from, QPointF to, int count, double size) {
    static const QColor kSilks[]{kRed, kGold, tiles, kSilk};
    Path rope(from);
    rope.quadTo((from + to) / 2 + QPointF(0, 60), to);
    painter_.strokePath(rope, QPen(kInk, 4));
    for (int i = 0; i < count; ++i) {
        const auto at = rope.pointAtPercent((i + .5) / count);
        draw("M 0 0 L 100 0 L 50 100 Z", at.x(), at.y() + size * 1.2, size, size * 1.2, kSilks[i % 4]);
    }
}

void Place::tent(double x, double y, double size, const QColor& cloth) {
    const double height = size * .8;
    shadow(x, y, size);
    draw("M 0 0 L 100 34 L 0 70 Z", x + size * .1, y - height - size * .03, size * .17, size * .11, cloth);
    beam(x, y - height + 20, 12, size * .16 + 20, kWood, 3);
    draw("M 50 0 Q 62 0 66 6 Q 76 42 96 62 L 100 100 L 0 100 L 4 62 Q 24 42 34 6 Q 38 0 50 0 Z", x, y, size,
         height, sunlit(mixed(kSilk, kStraw, .25)));
    lines("M 43 10 Q 40 45 28 66 L 26 98 M 57 10 Q 60 45 72 66 L 74 98", x, y, size, height,
          mixed(kSilk, kWood, .5), 5);
    draw(
        "M 50 0 Q 62 0 66 6 L 72 28 Q 66 44 61 29 Q 56 46 50 30 Q 44 46 39 29 Q 34 44 28 28 L 34 6 Q 38 0 50 "
        "0 Z",
        x, y - height * .7, size, height * .3, cloth);
    draw("M 30 100 Q 47 60 50 0 Q 53 60 70 100 Z", x, y, size * .8, height * .38, QColor("#5a3440"));
    draw("M 4 0 L 96 0 L 99 60 Q 88 110 79 60 Q 69 110 60 60 Q 50 110 40 60 Q 31 110 21 60 Q 12 110 1 60 Z",
         x, y - height * .26, size, height * .12, cloth);
}

void Place::crate(double x, double y, double size) {
    beam(x, y, size, size * .84, lit(kWood, .25));
    lines("M 14 14 L 86 86 M 0 50 L 100 50", x, y, size, size * .84, kDarkWood, size * .05);
    for (const double up : {0., .68}) beam(x, y - size * up, size, size * .16, kWood, 3);
    for (const double side : {-.42, .42}) beam(x + side * size, y, size * .16, size * .84, kWood, 3);
}

// Two things on each board, from the top and again and again.
void Place::shelf(double x, double y, double size, int boards, std::initializer_list<const char*> things) {
    const double step = size * .47, top = y - step * boards;
    beam(x, y, size, step * boards, shaded(kDarkWood, .35));
    for (int i = 0; i < boards * 2; ++i) {
        const double at = top + i / 2 * step;
        if (i % 2 == 0) dark(x, at, size, 20, .3);
        hang(things.begin()[i % things.size()], x + (i % 2 - .5) * size * .48, at + step * .07, size * .42);
        if (i % 2) beam(x, at + step + 6, size, 16, kWood);
    }
    for (const double side : {-.5, .5}) beam(x + side * size, y + 10, 20, step * boards + 20, kWood);
    beam(x, top + 8, size * 1.12, 22, lit(kWood, .3));
}

// Of thin canes, rolled up below.
void Place::blind(double x, double y, double size, double length) {
    const QColor cane("#d8c870");
    beam(x, y + length, size, length, cane);
    painter_.setPen(QPen(shaded(cane, .25), 3));
    for (double at = y + 12; at < y + length; at += 12)
        painter_.drawLine(QPointF(x - size / 2 + 4, at), QPointF(x + size / 2 - 4, at));
    for (const double side : {-.3, .3}) beam(x + side * size, y + length, 12, length, kRed, 3);
    beam(x, y + length + 20, size + 16, 30, lit(cane, .2));
    for (const double side : {-.3, .3}) {
        beam(x + side * size, y + length + 34, 8, 18, kGold, 2);
        draw("M 30 0 L 70 0 L 100 100 L 0 100 Z", x + side * size, y + length + 70, 22, 38, kRed, 3);
    }
}

// Rows of people behind a wall, all in the colours of their town.
void Place::stands(double y, double height) {
    static const QColor kCoats[]{"#e05a44", "#f6c04a", "#4a8ad0", "#fdf0d0", "#3fa890"};
    beam(right / 2, y, right + 20, height, shaded(kStone, .35));
    for (int row = 0; row * 58 < height - 40; ++row)
        for (int i = 0; i * 72 < right + 72; ++i) {
            const double x = i * 72 + row % 2 * 36, up = y - height + 52 + row * 58;
            const auto& coat = kCoats[(i * 7 + row * 3) % 5];
            draw("M 0 100 Q 0 0 50 0 Q 100 0 100 100 Z", x, up + 44, 62, 50, coat, 3);
            disc(x, up - 16, 20, "#f8cfa4", 3);
            draw("M 0 100 Q -4 0 50 0 Q 104 0 100 100 Z", x, up - 18, 43, 23, kInk, 0);
        }
    beam(right / 2, y + 20, right + 20, 44, lit(kStone, .3));
}

void Place::milestone(double x, double y, double height, int number) {
    shadow(x, y, height * .5);
    draw("M 0 100 L 0 24 Q 0 0 50 0 Q 100 0 100 24 L 100 100 Z", x, y, height * .42, height, sunlit(kStone));
    for (int i = 0; i < number; ++i)
        beam(x, y - height * (.74 - i * .14), height * .24, height * .06, kRed, 3);
    beam(x, y + 8, height * .56, height * .12, shaded(kStone, .15));
}

void Place::rack(double x, double y, double height, std::initializer_list<const char*> weapons) {
    const double step = height * .24, size = step * static_cast<double>(weapons.size());
    shadow(x, y, size);
    double at = x - size / 2 + step / 2;
    for (const auto* weapon : weapons) {
        beam(at, y - 10, 12, height * .8, kWood, 3);
        hang(weapon, at, y - height, height * .42);
        at += step;
    }
    for (const double up : {.16, .44}) beam(x, y - height * up, size + 20, 24, kDarkWood);
    for (const double side : {-.5, .5}) beam(x + side * size, y, 22, height * .54, kDarkWood);
}

void Place::terrace(double x, double y, double size, double height) {
    shadow(x, y, size);
    beam(x, y, size, height, kStone);
    for (int i = 0; i < 4; ++i)
        beam(x, y + 6 + i * 2, size * (.3 + i * .03), height * (1 - i * .25), lit(kStone, .2 + i * .12), 3);
    beam(x, y - height + 12, size * 1.06, 22, lit(kStone, .5));
}

void Place::drum(double x, double y, double size) {
    const double radius = size / 2, middle = y - size * .86;
    shadow(x, y, size);
    draw("M 0 100 L 12 0 L 26 0 L 14 100 Z M 100 100 L 88 0 L 74 0 L 86 100 Z", x, y, size * 1.05, y - middle,
         kDarkWood);
    disc(x, middle, radius, kRed);
    disc(x, middle, radius * .78, kSilk);
    for (double turn = 0; turn < 2 * M_PI; turn += M_PI / 8)
        disc(x + radius * .89 * std::cos(turn), middle + radius * .89 * std::sin(turn), radius * .055, kGold,
             2);
    for (const auto& [colour, line] : {std::pair{kInk, 20.}, {kWood, 12.}})
        lines("M 20 75 L 71 32 M 80 75 L 29 32", x, middle + radius, size, size, colour, line);
    for (const double side : {-.42, .42}) disc(x + side * radius, middle - radius * .36, radius * .16, kRed);
}

void Place::strawMan(double x, double y, double height) {
    const auto up = [&](double share) { return y - height * share; };
    shadow(x, y, height * .4);
    beam(x, y, 18, height * .5, kWood);
    beam(x, up(.56), height * .54, height * .1, kStraw);
    draw("M 18 0 C 0 42 20 80 8 100 L 92 100 C 80 80 100 42 82 0 Z", x, up(.2), height * .4, height * .52,
         kStraw);
    beam(x, up(.3), height * .31, height * .04, kRed, 3);
    disc(x, up(.5), height * .1, kSilk);
    disc(x, up(.5), height * .05, kRed, 0);
    disc(x, up(.79), height * .11, kStraw);
    for (const double side : {-.04, .04}) disc(x + side * height, up(.76), height * .013, kInk, 0);
    draw("M 0 100 Q 31 55 50 0 Q 69 55 100 100 Q 50 128 0 100 Z", x, up(.82), height * .42, height * .18,
         QColor("#d89a44"));
}

void Place::hearth(double x, double y, double size) {
    const double slab = y - size * .5;
    glow(x, slab - size * .4, size * 1.6, faint("#ffc050", .7));
    draw(kArch, x, slab, size * 1.08, size * 1.14, sunlit(kBrick));
    draw(kArch, x, slab, size * .86, size * 1.03, between({0, slab - size}, {0, slab}, "#b83428", "#ff9a3a"));
    hang("fire", x, slab - size * .9, size);
    hang("yellow silk fire", x, slab - size * .62, size * .7);
    beam(x, y, size * 1.08, size * .5, kBrick);
    marks(x - size * .54, y, size * 1.08, size * .46, kBrick);
    beam(x, slab + 20, size * 1.16, 40, lit(kStone, .3));
}

void Place::sparks(double x, double y, double size) {
    for (int i = 0; i < 16; ++i) {
        const double far = size * (i + 1) / 16;
        disc(x + far, y - 34 * std::sin(i * 2.4) - far * .04, 7 - i * .28, i % 3 ? "#ffd050" : "#fff4c0", 0);
    }
}

// A board on two chains.
void Place::sign(const char* thing, double x, double y, double size) {
    lines("M 20 0 L 20 100 M 80 0 L 80 100", x, y + size * .3, size, size * .3, kInk, 5);
    beam(x, y + size * 1.2, size, size * .92, lit(kWood, .45));
    hang(thing, x, y + size * .36, size * .8);
}

// Round, with a bright day behind it.
void Place::window(double x, double y, double size) {
    Path round;
    round.addEllipse(QPointF(x, y), size / 2, size / 2);
    painter_.save();
    painter_.setClipPath(round);
    painter_.fillRect(round.boundingRect(),
                      between({0, y - size / 2}, {0, y + size / 2}, "#6cc0f0", "#e8f8f4"));
    puffs(x - size * .3, y + size * .5, size * .4, "#6ab060", 0);
    puffs(x + size * .3, y + size * .4, size * .34, "#ff9fc0", 0);
    painter_.restore();
    beam(x, y + size / 2, 12, size, kDarkWood, 3);
    beam(x, y + 6, size, 12, kDarkWood, 3);
    painter_.strokePath(round, QPen(kInk, 34));
    painter_.strokePath(round, QPen(kDarkWood, 26));
}

// Where the sky opens over somebody

void Place::rays(double x, double y, double size) {
    QRadialGradient light(x, y, size);
    light.setColorAt(0, faint(colours_.air, .6));
    light.setColorAt(.45, faint(colours_.sun, .2));
    light.setColorAt(1, faint(colours_.sun, 0));
    for (int i = 0; i < 18; ++i) {
        const double middle = (i + .5) * M_PI / 9, half = i % 2 ? .05 : .1;
        Path ray({x, y});
        for (const double turn : {middle - half, middle + half})
            ray.lineTo(x + size * std::cos(turn), y + size * std::sin(turn));
        painter_.fillPath(ray, light);
    }
}

// It grows brighter towards its middle, step by step.
void Place::pillar(double x, double y, double size) {
    glow(x, y - 420, size * 1.1, faint(colours_.sun, .75));
    for (const auto& [part, share, white] : {std::tuple{1., .4, .2}, {.76, .6, .6}, {.48, .9, 1.}})
        draw("M 16 0 L 84 0 L 100 97 Q 50 103 0 97 Z", x, y, size * part, y + bottom,
             faint(mixed(colours_.sun, colours_.air, white), share), 0);
}

// With the curls that clouds have on silk.
void Place::billow(double x, double y, double size) {
    static constexpr double kCurls[][3]{
        {-.8, .06, .3}, {-.4, -.16, .36}, {.1, -.26, .42}, {.54, -.08, .34}, {.86, .12, .24}};
    Path cloud;
    cloud.setFillRule(Qt::WindingFill);
    cloud.addRoundedRect(QRectF(x - size * 1.3, y + size * .1, size * 2.6, size * .3), size * .15,
                         size * .15);
    cloud.addRect(x - size * .8, y - size * .16, size * 1.6, size * .5);
    for (const auto& [right, down, radius] : kCurls)
        cloud.addEllipse(QPointF(x + right * size, y + down * size), radius * size, radius * size);
    auto light = between({0, y - size * .7}, {0, y + size * .4}, mixed(colours_.far, colours_.air, .55),
                         shaded(colours_.far, .25));
    light.setColorAt(.45, colours_.far);
    ink_.draw(cloud.simplified(), light, 5);
    for (const auto& [right, down, radius] : kCurls) {
        Path curl;
        for (double turn = 0; turn < 4.4 * M_PI; turn += .3) {
            const double far = radius * size * .74 * (1 - turn / 16);
            const QPointF at(x + right * size + far * std::cos(turn - 2.6),
                             y + down * size + far * std::sin(turn - 2.6));
            turn > 0 ? curl.lineTo(at) : curl.moveTo(at);
        }
        painter_.strokePath(curl,
                            QPen(faint(colours_.air, .5), 4, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    }
}

void Place::dais(double x, double y, double size) {
    const auto slab = [&](double down, double part, const QBrush& brush, const QPen& pen) {
        painter_.setPen(pen);
        painter_.setBrush(brush);
        painter_.drawEllipse(QPointF(x, y + down), size * part / 2, size * part * .13);
    };
    const QPen ink(kInk, 5);
    for (const auto& [down, part] : {std::pair{66., 1.34}, {14., 1.1}}) {
        slab(down + 40, part, shaded(kRed, .4), ink);
        slab(down + 26, part, Qt::NoBrush, QPen(kGold, 6));
        slab(down, part, mixed(kStone, colours_.sun, .07), ink);
    }
    slab(14, .98, Qt::NoBrush, QPen(kInk, 15));
    slab(14, .98, Qt::NoBrush, QPen(kGold, 8));
    QRadialGradient light(x, y + 14, size * .47);
    light.setColorAt(.3, mixed(colours_.air, Qt::white, .6));
    light.setColorAt(1, faint(colours_.sun, .3));
    slab(14, .94, light, Qt::NoPen);
}

// Things

void Place::hang(const char* thing, double x, double y, double size, double turn) {
    Ink ink(painter_, kInk, std::min(1., 140 / size));  // all lines are as thick as those of the place
    painter_.save();
    painter_.translate(x, y + size * .46);
    painter_.rotate(turn);
    painter_.scale(size / 100, size / 100);
    painter_.translate(-50, -50);
    Thing(thing).draw(ink);
    painter_.restore();
}

void Place::stand(const char* thing, double x, double y, double size) {
    shadow(x, y, size * .8);
    hang(thing, x, y - size * .92, size);
}

#include <cmath>
#include <tuple>

#include "look/places/Place.h"
#include "look/things/Things.h"

namespace {
const QColor kInk("#4a2a26");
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

// Worn by the years: a tile of light and dark spots that lies over all that
// people have built.
const QImage& wear() {
    static const QImage tile = [] {
        constexpr int kSide = 256;
        QImage spots(kSide, kSide, QImage::Format_ARGB32_Premultiplied);
        for (int y = 0; y < kSide; ++y)
            for (int x = 0; x < kSide; ++x) {
                const double thick = unevenness(x / 16., y / 8.);
                spots.setPixelColor(
                    x, y, faint(thick > 0 ? "#fff0d0" : "#2c1a4a", std::min(.11, std::abs(thick) * .16)));
            }
        return spots;
    }();
    return tile;
}
}  // namespace

void Place::draw(const QPainterPath& path, const QColor& colour, double line) {
    const double way = sun_.x() > path.boundingRect().center().x();
    QLinearGradient light(way, 0, 1 - way, .6);
    light.setCoordinateMode(QGradient::ObjectMode);
    light.setColorAt(0, bright(colour, .32));
    light.setColorAt(.4, colour);
    light.setColorAt(1, dim(colour, .32));
    fill(path, light);
    if (path.boundingRect().height() > 90) fill(path, QBrush(wear()));
    if (line > 0)
        painter_->strokePath(
            path, QPen(dim(mixed(colour, kInk, .5), .45), line, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

void Place::draw(const char* outline, double x, double y, double size, double height, const QColor& colour,
                 double line) {
    draw(standing(outline, x, y, size, height), colour, line);
}

void Place::lines(const char* outline, double x, double y, double size, double height, const QColor& colour,
                  double line) {
    painter_->strokePath(standing(outline, x, y, size, height),
                         QPen(colour, line, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

void Place::beam(double x, double y, double size, double height, const QColor& colour, double line) {
    Path box;
    box.addRect(x - size / 2, y - height, size, height);
    draw(box, colour, line);
}

void Place::disc(double x, double y, double radius, const QColor& colour, double line) {
    Path round;
    round.addEllipse(QPointF(x, y), radius, radius);
    draw(round, colour, line);
}

// Below what juts out.
void Place::dark(double x, double y, double size, double height, double share) {
    QLinearGradient shade(0, y, 0, y + height);
    shade.setColorAt(0, faint("#2c1a4a", share * 2));
    shade.setColorAt(1, faint("#2c1a4a", 0));
    painter_->fillRect(QRectF(x - size / 2, y, size, height), shade);
}

// The corners of the eaves are turned up, and each row of tiles ends in a
// bright one.
void Place::roof(double x, double y, double size, const QColor& tiles) {
    const double height = size * .2 + 12, ridge = size * .68;
    const auto whole = standing(
        "M 0 56 Q 8 84 21 92 Q 50 100 79 92 Q 92 84 100 "
        "56 Q 86 48 82 0 L 18 0 Q 14 48 0 56 Z",
        x, y, size, height);
    QLinearGradient light(0, y - height, 0, y);
    light.setColorAt(0, bright(tiles, .45));
    light.setColorAt(.45, tiles);
    light.setColorAt(1, dim(tiles, .45));
    fill(whole, light);
    const int rows = std::clamp(static_cast<int>(size / 13), 9, 26);
    Path ribs, ends;
    for (int i = 0; i <= rows; ++i) {
        const double part = 2. * i / rows - 1, foot = y - height * (.07 + .16 * std::pow(std::abs(part), 3));
        const QPointF from(x + part * ridge * .47, y - height * .96), to(x + part * size * .4, foot);
        ribs.moveTo(from);
        ribs.quadTo(QPointF(x + part * ridge * .48, y - height * .5), to);
        ends.addEllipse(to, size * .009 + 1, size * .009 + 1);
    }
    painter_->strokePath(ribs, QPen(faint(dim(tiles, .7), .6), size * .007 + .8));
    fill(ends, bright(tiles, .8));
    painter_->strokePath(whole, QPen(dim(tiles, .75), 1 + size * .004));
    draw("M 0 -10 Q 3 40 12 42 L 88 42 Q 97 40 100 -10 L 97 100 L 3 100 Z", x, y - height + 5, ridge + 16,
         size * .045 + 8, mixed(tiles, kStraw, .35), 1.6);
}

void Place::tower(double x, double y, double size, int storeys) {
    for (; storeys > 0; --storeys, size *= .78) {
        const double body = size * .64, height = size * .2;
        beam(x, y, body, height, kSilk, 1.6);
        const int doors = std::max(3, static_cast<int>(size / 44)) | 1;
        for (int i = 0; i < doors; ++i) {
            const double at = x + (i + .5 - doors / 2.) * body / doors;
            beam(at, y, body / doors * .62, height * .74, i == doors / 2 ? "#7a3a34" : "#e8a850", 1);
            lines("M 33 0 L 33 100 M 66 0 L 66 100 M 0 50 L 100 50", at, y, body / doors * .62, height * .74,
                  faint("#5a2a30", .7), 1.2);
        }
        for (int i = 0; i <= doors; ++i)
            beam(x + (i - doors / 2.) * (body - 8) / doors, y, 5 + size * .014, height, kRed, 1.2);
        beam(x, y + 3, body * 1.08, size * .022 + 4, kStone, 1.4);
        beam(x, y - height + size * .05, body * 1.1, size * .04, "#2f7a74", 1.4);
        dark(x, y - height, body * 1.1, height * .6, .28);
        roof(x, y - height + 10, size, tiles);
        y -= height + size * .2 - 8;
    }
}

void Place::house(double x, double y, double size) {
    beam(x, y + 8, size * .78, 14, kStone, 3);
    tower(x, y, size, 1);
}

void Place::gate(double x, double y, double size) {
    const double base = size * .42;
    draw("M 0 100 L 6 0 L 94 0 L 100 100 Z", x, y, size, base, (kStone));
    draw(kArch, x, y, size * .26, base * .71, "#3a2440");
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
    painter_->setPen(QPen(shaded(stone, .2), 4, Qt::SolidLine, Qt::RoundCap));
    for (int row = 0; row * 32 < height - 40; ++row)
        for (double at = 24 + row % 2 * 75; at < size - 50; at += 150)
            painter_->drawLine(QPointF(x + at, y - 24 - row * 32), QPointF(x + at + 42, y - 24 - row * 32));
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
        draw(stripe, i % 2 ? kSilk : cloth, 4);
    }
    dark(x, y + drop - 8, size, 8, .2);
}

void Place::stall(double x, double y, double size, const QColor& cloth,
                  std::initializer_list<const char*> goods) {
    const double counter = size * .22, top = y - size * .84,
                 step = size * .9 / static_cast<double>(goods.size());
    shadow(x, y, size);
    beam(x, y, size * .84, size * .8, dim(cloth, .6));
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
    shadow(x, y, size * .6);
    beam(x, y, 14, height + 24, kWood);
    const auto cloth = [&] {
        draw("M 0 0 L 100 0 L 100 100 L 50 89 L 0 100 Z", x, top + length, size, length, silk);
        lines("M 8 0 L 8 96 L 50 86 L 92 96 L 92 0", x, top + length, size, length, kGold, size * .03);
        hang(sign, x, top + size * .11, size * .48);
    };
    if (picture_.size() == size_ && height < 700)
        moving(Stir::Wave, {x, top}, {-size * .54, 0, size * 1.08, length + 6}, cloth);
    else
        cloth();
    beam(x, top + 12, size * 1.15, 16, kGold);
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
    painter_->strokePath(rope, QPen(kInk, 4));
    for (int i = 1; i <= count; ++i) {
        const auto at = rope.pointAtPercent(static_cast<double>(i) / (count + 1));
        moving(Stir::Swing, at, {-size * .6, -4, size * 1.2, size * 1.1}, [&] {
            glow(at.x(), at.y() + size / 2, size * .6, faint("#ffd070", .5));
            hang("lantern", at.x(), at.y(), size);
        });
    }
}

void Place::pennants(QPointF from, QPointF to, int count, double size) {
    const QColor silks[]{kRed, kGold, tiles, kSilk};
    Path rope(from);
    rope.quadTo((from + to) / 2 + QPointF(0, 60), to);
    painter_->strokePath(rope, QPen(kInk, 4));
    for (int i = 0; i < count; ++i) {
        const auto at = rope.pointAtPercent((i + .5) / count);
        moving(Stir::Swing, at, {-size * .54, -3, size * 1.08, size * 1.3}, [&] {
            draw("M 0 0 L 100 0 L 50 100 Z", at.x(), at.y() + size * 1.2, size, size * 1.2, silks[i % 4]);
        });
    }
}

void Place::tent(double x, double y, double size, const QColor& cloth) {
    const double height = size * .8;
    shadow(x, y, size);
    draw("M 0 0 L 100 34 L 0 70 Z", x + size * .1, y - height - size * .03, size * .17, size * .11, cloth);
    beam(x, y - height + 20, 12, size * .16 + 20, kWood, 3);
    draw(
        "M 50 0 Q 62 0 66 6 Q 76 42 96 62 L 100 100 L 0 100 L 4 62 Q 24 42 34 6 "
        "Q 38 0 50 0 Z",
        x, y, size, height, (mixed(kSilk, kStraw, .25)));
    lines("M 43 10 Q 40 45 28 66 L 26 98 M 57 10 Q 60 45 72 66 L 74 98", x, y, size, height,
          mixed(kSilk, kWood, .5), 5);
    draw(
        "M 50 0 Q 62 0 66 6 L 72 28 Q 66 44 61 29 Q 56 46 50 30 Q 44 46 39 29 Q "
        "34 44 28 28 L 34 6 Q 38 0 50 "
        "0 Z",
        x, y - height * .7, size, height * .3, cloth);
    draw("M 30 100 Q 47 60 50 0 Q 53 60 70 100 Z", x, y, size * .8, height * .38, QColor("#5a3440"));
    draw(
        "M 4 0 L 96 0 L 99 60 Q 88 110 79 60 Q 69 110 60 60 Q 50 110 40 60 Q 31 "
        "110 21 60 Q 12 110 1 60 Z",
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
    painter_->setPen(QPen(shaded(cane, .25), 3));
    for (double at = y + 12; at < y + length; at += 12)
        painter_->drawLine(QPointF(x - size / 2 + 4, at), QPointF(x + size / 2 - 4, at));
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
    draw("M 0 100 L 0 24 Q 0 0 50 0 Q 100 0 100 24 L 100 100 Z", x, y, height * .42, height, (kStone));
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
    draw(kArch, x, slab, size * 1.08, size * 1.14, (kBrick));
    draw(kArch, x, slab, size * .86, size * 1.03, "#e0582c");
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

// A wall with a round window, through which one sees what has been painted
// before.
void Place::room(double x, double y, double size, const QColor& plaster) {
    Path inside, round;
    inside.addRect(-4, top - 4, right + 8, bottom - top + 8);
    round.addEllipse(QPointF(x, y), size / 2, size / 2);
    draw(inside.subtracted(round), plaster, 0);
    painter_->strokePath(round, QPen(dim(kDarkWood, .5), 30));
    painter_->strokePath(round, QPen(kDarkWood, 24));
    painter_->strokePath(round.translated(-2, -3), QPen(faint(bright(kWood, .4), .7), 6));
}

void Place::fire(double x, double y, double size) {
    glow(x, y - size * .4, size * 1.5, faint("#ffb040", .75));
    const auto flames = [&] { hang("fire", x, y - size * .9, size); };
    if (picture_.size() == size_)
        moving(Stir::Flicker, {x, y}, {-size * .5, -size, size, size * 1.04}, flames);
    else
        flames();
}

void Place::bamboo(double x, double height) {
    const QColor green("#6cb848");
    for (double y = bottom + 40; y > bottom - height; y -= 118) {
        beam(x, y, 30, 118, green, 1.6);
        beam(x, y + 5, 36, 8, lit(green, .5), 1.4);
    }
    for (int i = 0; i * 64 < height; ++i)
        draw("M 0 0 Q 70 0 100 100 Q 20 70 0 0 Z", x + (i % 2 ? 50 : -50) * chance(.9, 1.3),
             bottom - height + i * 64, (i % 2 ? 96 : -96) * chance(.8, 1.3), 58,
             i % 3 ? green : dim(green, .25), 1.2);
}

// Shields, helmets and spears, which come out from behind each other.
void Place::company(double x, double y, double size, const QColor& silk) {
    for (int i = 0; i < 20; ++i) {
        const double at = x + (i % 10 - 4.75 + i / 10 * .5) * size * .62, foot = y + i / 10 * size * .4;
        beam(at + size * .26, foot, 5, size * (2 + i * 5 % 3 * .12), "#8a4c34", 2);
        disc(at, foot - size * .92, size * .22, "#f4c8a0", 2);
        draw("M 0 100 Q 6 34 44 24 L 50 0 L 56 24 Q 94 34 100 100 Z", at, foot - size * .94, size * .54,
             size * .44, mixed("#c4d0dc", silk, .25), 2);
        draw("M 0 0 L 100 0 L 94 70 L 50 100 L 6 70 Z", at, foot, size * .6, size * .78, silk, 2);
    }
}

// It lies in the water, which shows it once more.
void Place::ship(double x, double y, double size) {
    for (const int way : {-1, 1}) {
        painter_->save();
        painter_->translate(0, y);
        painter_->scale(1, way);
        painter_->setOpacity(way < 0 ? .3 : 1);
        painter_->setClipRect(QRectF(x - size, -size, size * 2, size));
        hang("junk", x, -size * .77, size);
        painter_->restore();
    }
    lines("M 0 50 Q 50 100 100 50", x, y + size * .05, size * .92, size * .07, faint(Qt::white, .7), 3);
}

// What moves

void Place::falling(const QColor& colour, int count) {
    for (int i = 0; i < count; ++i) {
        const double size = chance(9, 20);
        const QPointF at(chance() * right, chance(top, bottom));
        moving(Stir::Fall, at, {-size, -size, size * 2, size * 2}, [&] {
            draw("M 0 60 C 0 0 60 0 100 20 C 100 80 50 110 0 60 Z", at.x(), at.y() + size * .4, size * 1.5,
                 size, colour, 0);
        });
    }
}

void Place::birds(int count) {
    for (int i = 0; i < count; ++i) {
        const QPointF at(right * .3 + i * 64 + chance(-14, 14), top + 84 + std::abs(i - count / 2) * 22);
        moving(Stir::Fly, at, {-24, -16, 48, 32}, [&] {
            lines("M 0 10 Q 24 -10 50 60 Q 76 -10 100 10", at.x(), at.y() + 9, 38, 18,
                  faint(dim(colours_.far, .6), .9), 3.4);
        });
    }
}

void Place::smoke(double x, double y) {
    for (int i = 0; i < 3; ++i)
        moving(Stir::Rise, {x, y}, {-44, -44, 88, 88},
               [&] { glow(x, y, 44, faint(mixed(colours_.air, colours_.far, .25), .85)); });
}

void Place::glints(double y, double to, double bridge) {
    for (int i = 0; i < 7; ++i) {
        const QPointF at(right * chance(.14, .86), chance(y, to));
        if (std::abs(at.x() - bridge) < 180) continue;
        moving(Stir::Glint, at, {-16, -16, 32, 32}, [&] {
            glow(at.x(), at.y(), 14, faint(Qt::white, .6));
            draw("M 50 0 L 56 44 L 100 50 L 56 56 L 50 100 L 44 56 L 0 50 L 44 44 Z", at.x(), at.y() + 12, 30,
                 24, Qt::white, 0);
        });
    }
}

// Things

void Place::hang(const char* thing, double x, double y, double size, double turn) {
    Ink ink(*painter_, kInk, std::min(1., 140 / size));  // all lines are as thick as those of the place
    painter_->save();
    painter_->translate(x, y + size * .46);
    painter_->rotate(turn);
    painter_->scale(size / 100, size / 100);
    painter_->translate(-50, -50);
    Thing(thing).draw(ink);
    painter_->restore();
}

void Place::dangle(const char* thing, double x, double y, double size, double turn) {
    moving(Stir::Swing, {x, y}, {-size * .54, -size * .1, size * 1.08, size * 1.16},
           [&] { hang(thing, x, y, size, turn); });
}

void Place::stand(const char* thing, double x, double y, double size) {
    shadow(x, y, size * .8);
    hang(thing, x, y - size * .92, size);
}

#include <cmath>
#include <tuple>

#include "look/places/Place.h"

namespace {
const QColor kInk("#4a2a26");
const QColor kRed("#d8463a");
const QColor kGold("#f6c04a");
const QColor kStone("#dccdb4");
}  // namespace

void Place::heaven() {
    QLinearGradient light(0, top, 0, bottom - 560);
    light.setColorAt(0, colours_.zenith);
    light.setColorAt(1, colours_.sky);
    painter_->fillRect(QRectF(0, top, right + 8, bottom - top + 8), light);  // the last dots, too
    glow(right * .14, top + 40, 700, faint(colours_.sun, .7));
}

// It grows brighter towards its middle, step by step.
void Place::pillar(double x, double y, double size) {
    glow(x, y - 420, size * 1.1, faint(colours_.sun, .75));
    for (const auto& [part, share, white] : {std::tuple{1., .4, .2}, {.76, .6, .6}, {.48, .9, 1.}})
        fill(QTransform(size * part / 100, 0, 0, (y - top) / 100, x - size * part / 2, top)
                 .map(outlined("M 16 0 L 84 0 L 100 97 Q 50 103 0 97 Z")),
             faint(mixed(colours_.sun, colours_.air, white), share));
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
    QLinearGradient light(0, y - size * .7, 0, y + size * .4);
    light.setColorAt(0, mixed(colours_.far, colours_.air, .55));
    light.setColorAt(1, shaded(colours_.far, .25));
    light.setColorAt(.45, colours_.far);
    Ink(*painter_, kInk, 1).draw(cloud.simplified(), light, 5);
    for (const auto& [right, down, radius] : kCurls) {
        Path curl;
        for (double turn = 0; turn < 4.4 * M_PI; turn += .3) {
            const double far = radius * size * .74 * (1 - turn / 16);
            const QPointF at(x + right * size + far * std::cos(turn - 2.6),
                             y + down * size + far * std::sin(turn - 2.6));
            turn > 0 ? curl.lineTo(at) : curl.moveTo(at);
        }
        painter_->strokePath(curl,
                             QPen(faint(colours_.air, .5), 4, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    }
}

void Place::dais(double x, double y, double size) {
    const auto slab = [&](double down, double part, const QBrush& brush, const QPen& pen) {
        painter_->setPen(pen);
        painter_->setBrush(brush);
        painter_->drawEllipse(QPointF(x, y + down), size * part / 2, size * part * .13);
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

void Place::starlight() {
    for (int i = 0; i < 160; ++i) {
        const double x = chance() * right, y = top + chance() * chance(.3, 1) * (bottom - top),
                     size = chance(1, 4);
        if (i % 16 == 0) glow(x, y, size * 7, faint(colours_.sun, .7));
        disc(x, y, size * .7, colours_.sun, 0);
    }
}

namespace {
// A great hero stands there, in the light of his quality.
void glory(Place& at) {
    const double x = at.right * .32, y = at.bottom - 196;
    at.heaven();
    at.rays(x, y - 440, at.right * .85);
    at.nearer();
    for (const auto& [to, down, size] : {std::tuple{.66, 80., 76.}, {.9, 130., 120.}})
        at.billow(to * at.right, at.top + down, size);
    at.pillar(x, y + 30, 760);
    for (const auto& [to, up, size] : {std::tuple{.07, 190., 190.},
                                       {.57, 110., 170.},
                                       {.93, 130., 210.},
                                       {-.02, 60., 260.},
                                       {.72, 30., 230.},
                                       {1.03, 10., 240.}})
        at.billow(to * at.right, at.bottom - up, size);
    at.dais(x, y, 700);
}

// The sky before somebody comes, or many.
void omen(Place& at) {
    const double middle = at.right / 2;
    at.heaven();
    at.rays(middle, at.bottom, at.right * .8);
    at.glow(middle, at.bottom, 1100, "#58e0d0ff");
    at.nearer();
    for (const double side : {-1., 1.}) {
        at.billow(middle + side * 860, at.top + 130, 130);
        at.billow(middle + side * 500, at.bottom - 20, 230);
        at.billow(middle + side * 930, at.bottom - 70, 270);
    }
    at.billow(middle, at.bottom + 20, 240);
}

// A clear night, for those who read the stars.
void stars(Place& at) {
    at.sky(at.middle, -900, .35);
    at.starlight();
    at.crags(at.bottom - 60, 300, 420, "#3a4a90");
    at.mist(at.bottom - 60, 130, .5);
}
}  // namespace

const std::map<QString, Place::Scene> kSkies{
    {"stars", {{"#16245c", "#2c4a94", "#c8dcff", "#5a7cc4", "#3a4a90", "#3a4a80", "#1c2450"}, stars}},
    {"omen", {{"#0c0a2a", "#3a2a68", "#8a6cf0", "#d4c8ff", "#503a88", "#b88838", "#2a1820"}, omen}},
    {"glory5", {{"#0d0824", "#4c2030", "#ff8a28", "#fff0b0", "#5a2c44", "#a86038", "#2a1820"}, glory}},
    {"glory6", {{"#0f0622", "#541030", "#ff3c30", "#ffe0a0", "#641a3c", "#a84440", "#2a0c1c"}, glory}},
    {"glory7", {{"#0c0a2a", "#4a3040", "#ffb820", "#fff8c8", "#5c3c58", "#b88838", "#2a1820"}, glory}},
};

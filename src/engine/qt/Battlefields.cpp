#include <cmath>
#include <tuple>

#include "engine/qt/Place.h"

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

// Bare earth, where the armies meet.
void Place::trodden(const QColor& earth) {
    for (const auto& [down, size, share] :
         {std::tuple{1045., 1960., .35}, {1020., 1800., .7}, {990., 1600., 1.}})
        draw("M 0 52 S 6 30 21 14 40 6 58 4 78 12 94 28 100 50 95 72 80 88 60 97 42 94 20 88 5 74 Z",
             right / 2, down, size, size * .3, mixed(colours_.ground, earth, share), 0);
    for (int i = 0; i < 34; ++i) {  // pebbles
        const double y = 560 + i * 11, size = y * .028;
        for (const auto& [up, colour] : {std::pair{0., shaded(earth, .2)}, {size * .12, lit(earth, .35)}})
            draw("M 0 50 S 40 0 100 50 50 100 Z", right / 2 + 800 * std::sin(i * 2.4), y - up, size,
                 size * .4, colour, 0);
    }
}

// It is highest right before the player.
void Place::grass(double top, const QColor& leaves) {
    const auto tuft = [&](double x, double y, double size, const QColor& colour, double line) {
        draw(
            "M 8 100 Q 14 60 0 26 Q 24 46 32 74 Q 30 30 46 0 Q 54 36 54 72 Q 66 34 92 16 Q 76 50 76 78 "
            "Q 86 62 100 56 Q 90 80 88 100 Z",
            x, y, size, size * .8, colour, line);
    };
    for (int i = 0; i < 100; ++i) {
        const double y = top + i * (1080 - top) / 100, x = right / 2 * (1 + std::sin(i * 2.4));
        if (std::hypot((x - right / 2) / 930, (y - 750) / 300) > 1)
            tuft(x, y, y * .075, mixed(colours_.ground, leaves, .4 + i % 3 * .2), 0);
    }
    for (int i = 9; i >= 0; --i) {
        const double in = i / 2 * 84 - 10, size = 250 - i / 2 * 36;
        tuft(i % 2 ? right - in : in, 1100 + (bottom - 1080) / 3, size, shaded(leaves, i / 2 % 2 * .15), 4);
    }
}

void Place::sun(double x, double y, double size) {
    glow(x, y, size * 1.8, colours_.sun);
    disc(x, y, size, mixed(colours_.sun, colours_.air, .25), 0);
    disc(x, y, size * .9, colours_.sun, 0);
}

// Snow, leaves or whatever the wind carries.
void Place::flakes(const QColor& colour, double size) {
    for (int i = 0; i < 70; ++i)
        draw("M 0 100 C -10 0 60 0 100 0 C 110 100 40 100 0 100 Z", right / 2 * (1 + std::sin(i * 2.4)),
             i * 151 % 1080, size * (1 + i % 4 * .4), size * (1 + i % 3 * .3),
             i % 3 ? colour : lit(colour, .5), 0);
}

namespace {
void range(Place& at, double height, double foot = 450) {
    for (const auto& [x, part] :
         {std::pair{.0, .8}, {.13, 1.}, {.3, .66}, {.47, .78}, {.66, .64}, {.84, 1.}, {1., .75}})
        at.peak(x * at.right, foot, 540, height * part);
}

void camp(Place& at, double y) {
    for (const auto& [in, size] : {std::pair{540., 130.}, {410., 180.}, {250., 230.}, {50., 290.}}) {
        at.stand("green tent", in, y, size);
        at.stand("tent", at.right - in, y, size);
    }
}

void armies(Place& at, double y) {
    for (const double in : {70., 230., 390.}) {
        at.hang("dragon standard", in, y - 330, 160);
        at.hang("tiger standard", at.right - in, y - 330, 160);
    }
    at.company(230, y, 70, "#3f9a5a");
    at.company(at.right - 230, y, 70, "#d8463a");
}

void meadow(Place& at) {
    const double middle = at.right / 2;
    at.sky();
    at.lower();
    range(at, 400);
    at.air(.4);
    at.cloud(middle - 300, 190, 100);
    at.cloud(middle + 380, 120, 120);
    for (int i = 0; i < 17; ++i) at.tree(at.right * i / 16, 480, 190 + i * 3 % 4 * 24, "#58a860");
    at.air(.3);
    at.ground(400);
    camp(at, 436);
    at.air(.2);
    armies(at, 470);
    at.air(.2);
    at.trodden("#f0d696");
    at.grass(530, "#54a838");
}

void woods(Place& at) {
    at.sky();
    at.lower();
    range(at, 400);
    at.air(.4);
    for (int i = 0; i < 15; ++i)
        at.tree(at.right * i / 14, 376, 190 + i * 3 % 4 * 24, i % 3 ? "#f0883a" : "#f4c040");
    at.air(.35);
    at.water(356, 76);
    at.stand("junk", at.right * .56, 412, 130);
    at.ground(430);
    at.tree(350, 456, 340, "#f4b03a");
    at.tree(at.right - 350, 456, 330, "#e8582e");
    at.tree(100, 530, 500, "#e0482e");
    at.tree(at.right - 90, 530, 520, "#f49a34");
    at.trodden("#f0cc94");
    at.grass(530, "#c8782c");
    at.flakes("#e8602c", 15);
}

void fires(Place& at) {
    const double middle = at.right / 2;
    at.sky();
    at.lower();
    for (const double side : {-1., 1.}) at.billow(middle + side * 830, 270, 190);
    at.palisade(420, 90);
    at.air(.3);
    at.ground(405);
    for (const double side : {-1., 1.}) at.stand("watchtower", middle + side * 560, 440, 300);
    camp(at, 450);
    for (const auto& [in, size] : {std::pair{420., 130.}, {280., 170.}, {70., 260.}})
        for (const double to : {in, at.right - in}) {
            at.glow(to, 400, size * 1.4, "#a0ffb040");
            at.stand("fire", to, 470, size);
        }
    at.trodden("#a88098");
    for (const double side : {-1., 1.}) at.glow(middle + side * 960, 800, 480, "#80ff8a3a");
    at.grass(530, "#5a3a58");
    at.flakes("#ffc050", 7);
}

void snow(Place& at) {
    const double middle = at.right / 2;
    at.sky();
    at.lower();
    range(at, 420);
    at.air(.4);
    at.tiles = "#eaf4ff";
    at.wall(410, 130, "#a8b8d0");
    for (const double side : {-1., 1.}) at.tower(middle + side * 480, 290, 230, 2);
    at.gate(middle, 412, 290);
    at.beam(middle, 290, at.right + 20, 14, "#ffffff", 3);
    at.air(.3);
    at.ground(405);
    for (const auto& [in, size] : {std::pair{430., 220.}, {270., 300.}, {80., 400.}})
        for (const double to : {in, at.right - in}) {
            at.stand("teal wood pine", to, 400 + size * .25, size);
            at.hang("white teal pine", to, 400 - size * .7, size * .84);
        }
    at.trodden("#d8e4f4");
    at.grass(530, "#d4e8fa");
    at.flakes("#ffffff", 13);
}

void dream(Place& at) {
    const double middle = at.right / 2;
    at.sky();
    at.lower();
    at.rays(middle, 330, 850);
    at.sun(middle, 330, 130);
    for (const double side : {-1., 1.}) {
        at.stand("pagoda", middle + side * 560, 250, 230);
        at.billow(middle + side * 560, 270, 130);
    }
    at.air(.3);
    for (int i = 0; i < 13; ++i) at.cloud(at.right * i / 12, 410, 70 + std::abs(i - 6) * 12);
    at.ground(430);
    for (const double side : {-1., 1.}) {
        at.tree(middle + side * 820, 500, 400, "#f48cc4");
        at.billow(middle + side * 930, at.bottom - 10, 210);
    }
    at.trodden("#f8e4ff");
    at.flakes("#ff9cd0", 13);
}

// The game's logo stands in its sky.
void gate(Place& at) {
    const double middle = at.right / 2;
    at.sky();
    at.lower();
    at.rays(middle, 560, 900);
    range(at, 480, 620);
    at.air(.2);
    at.sun(middle, 560, 230);
    for (int i = 0; i < 12; ++i) at.house(at.right * i / 11, 630 + i % 2 * 20, 190 + i * 2 % 3 * 45);
    at.air(.4);
    at.wall(734, 130, "#e8c09c");
    for (const double side : {-1., 1.}) {
        at.tower(middle + side * 560, 618, 260, 2);
        at.cloth(middle + side * 300, 610, 70, 110, "#d8463a");
    }
    at.gate(middle, 736, 290);
    at.water(734, 66);
    at.ground(806);
    at.bridge(middle, 736, 250, 78);
    for (const double side : {-1., 1.}) at.tree(middle + side * 850, 860, 460, "#f48cb4");
    at.grass(830, "#6a9c40");
}
}  // namespace

const std::map<QString, Place::Scene> kBattlefields{
    // zenith, sky, sun, air, far, ground, near
    {"Battle1", {{"#2f88dc", "#a4daf4", "#ffffff", "#b8e0f0", "#6a9fd8", "#a8d468", "#6cac48"}, meadow}},
    {"Battle2", {{"#4aa0dc", "#ffe8c0", "#ffffff", "#ffe4c0", "#b898b8", "#dcc068", "#a8803c"}, woods}},
    {"Battle3", {{"#1c1440", "#d05848", "#e05878", "#e8784a", "#4c2c58", "#6c4c70", "#342448"}, fires}},
    {"Battle4", {{"#4a90dc", "#d8ecfa", "#ffffff", "#dcecfa", "#7ca0d8", "#f2f8ff", "#b4cdec"}, snow}},
    {"Battle5", {{"#5a48b8", "#f0b0e0", "#fff0ff", "#ffe0f8", "#a888e0", "#d8a8f0", "#8a6cd0"}, dream}},
    {"gate", {{"#6a78dc", "#ffac84", "#fff0bc", "#ffcc9c", "#b088b8", "#c8c870", "#7c9848"}, gate}},
};

#include <tuple>

#include "look/places/Place.h"

// Both armies have their side. All that moves stands on the bare earth in the middle.
namespace {
constexpr double kHorizon = 430, kField = 770;

void field(Place& at, const QColor& earth) { at.square(at.middle, kField, 1860, 520, earth); }

void armies(Place& at, double y) {
    for (const double in : {70., 230., 390.}) {
        at.banner(in, y, 300, "#3f9a5a", "dragon");
        at.banner(at.right - in, y, 300, "#d8463a", "tiger");
    }
    at.company(230, y + 20, 64, "#3f9a5a");
    at.company(at.right - 230, y + 20, 64, "#d8463a");
}

void meadow(Place& at) {
    at.sky(at.middle - 600, 130, .52);
    at.crags(kHorizon, 260, 420, "#7a9cc4", .45);
    at.mist(420, 80, .8);
    at.hills(450, 130, 600, "#88b878");
    at.woods(460, 90, 64, "#58a850");
    at.ground(450);
    for (const auto& [in, size] : {std::tuple{560., 130.}, {450., 170.}}) {
        at.tent(in, 480, size, "#3f9a5a");
        at.tent(at.right - in, 480, size, "#d8463a");
    }
    armies(at, 480);
    field(at, "#f4dca0");
    at.nearer();
    at.tufts("#54a838", "#ffffff");
}

void woods(Place& at) {
    at.sky(at.middle + 420, 150, .5);
    at.hills(420, 200, 620, "#c8906c");
    at.mist(410, 70, .8);
    at.woods(440, 90, 66, "#e88a34");
    at.woods(446, 44, 56, "#f0b840");
    at.water(440, 490);
    at.ship(at.middle + 130, 476, 110);
    at.ground(484);
    at.tree(370, 520, 330, "#f0a830");
    at.tree(at.right - 370, 520, 330, "#e8582e");
    field(at, "#f4d498");
    at.nearer();
    at.tree(100, 580, 540, "#e0482e");
    at.tree(at.right - 90, 580, 560, "#f09a2c");
    at.tufts("#c8782c", "#ffe890");
    at.falling("#e8602c", 10);
}

void fires(Place& at) {
    at.sky(at.middle, 380, .55);
    at.crags(kHorizon, 180, 420, "#8a4a70");
    at.mist(420, 70, .5);
    at.palisade(460, 80);
    for (const double side : {-1., 1.}) at.stand("watchtower", at.middle + side * 520, 470, 270);
    for (const double in : {560., 420., 250., 60.})
        for (const double x : {in, at.right - in}) at.plume(x, 420, 360, "#a05868");
    at.ground(460);
    field(at, "#e0a890");
    at.nearer();
    for (const auto& [in, size] : {std::tuple{560., 120.}, {420., 160.}, {250., 200.}, {60., 270.}})
        for (const double x : {in, at.right - in}) at.fire(x, 480, size);
    at.tufts("#7a4058", "#ffb850");
}

void snow(Place& at) {
    at.sky(at.middle - 500, 130, .5);
    at.crags(440, 330, 360, "#7a9cc8", .9);
    at.mist(430, 80, .8);
    at.tiles = "#dce8fa";
    at.wall(470, 100, "#b8c8e0");
    for (const double side : {-1., 1.}) at.tower(at.middle + side * 480, 390, 220, 2);
    at.gate(at.middle, 472, 300);
    at.ground(466);
    for (const auto& [in, size] : {std::tuple{560., 190.}, {430., 270.}, {270., 340.}})
        for (const double x : {in, at.right - in}) at.fir(x, 470 + size * .18, size, "#3f8088", .9);
    field(at, "#f8fcff");
    at.nearer();
    for (const double x : {80., at.right - 80}) at.fir(x, 590, 480, "#2f7878", 1);
    at.falling("#ffffff", 16);
}

void dream(Place& at) {
    at.sky(at.middle, 260, .6);
    at.peaks(450, 380, 300, "#a890e0");
    at.mist(430, 120, .9);
    for (const double side : {-1., 1.}) at.tower(at.middle + side * 560, 330, 190, 4);
    for (int i = 0; i < 11; ++i) at.cloud(at.right * i / 10, 420 + i % 2 * 14, 90 + i * 7 % 4 * 16);
    at.ground(440);
    field(at, "#fbecff");
    at.nearer();
    for (const double side : {90., at.right - 90}) at.tree(side, 560, 520, "#f48cd0");
    at.tufts("#9a78d8", "#ffd0f0");
    at.falling("#ff9cd0", 10);
}
}  // namespace

const std::map<QString, Place::Scene> kBattlefields{
    // zenith, sky, sun, air, far, ground, near
    {"Battle1", {{"#2f86dc", "#9cd4f4", "#fff4cc", "#e0f0f0", "#6a9fd8", "#a8d860", "#5aa044"}, meadow}},
    {"Battle2", {{"#4a98dc", "#ffe0b8", "#fff4c8", "#ffe8cc", "#b898a8", "#e8c068", "#b07c34"}, woods}},
    {"Battle3", {{"#6a3c88", "#ff9058", "#ffe088", "#ffac70", "#8a4a70", "#c08078", "#7a4860"}, fires}},
    {"Battle4", {{"#3c84d8", "#c4e4fc", "#ffffff", "#e8f4ff", "#7ca0d8", "#eef6ff", "#b0ccf0"}, snow}},
    {"Battle5", {{"#6a58c8", "#f4b8e8", "#fff4ff", "#ffe4f8", "#a888e0", "#e0b8f4", "#9a7cd8"}, dream}},
};

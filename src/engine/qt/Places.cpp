#include <tuple>

#include "engine/qt/Place.h"

namespace {
void town(Place& at) {
    const double right = at.right, middle = right / 2, gate = middle + 250;
    at.sky();
    at.lower();
    for (const auto& [x, height] :
         {std::pair{.02, 240.}, {.13, 330.}, {.26, 220.}, {.42, 270.}, {.76, 250.}, {.88, 340.}, {1., 230.}})
        at.peak(x * right, 470, 430, height);
    at.air(.5);
    at.cloud(middle - 400, 262, 80);
    at.cloud(middle + 440, 245, 80);
    for (int i = 0; i < 12; ++i) at.house(right * i / 11, 386 + i % 2 * 20, 180 + i * 2 % 3 * 45);
    at.tower(middle - 225, 420, 220, 4);
    at.air(.45);
    at.wall(480, 90, "#a8b4c8");
    at.gate(gate, 482, 340);
    at.air(.12);
    at.water(480, 62);
    at.ground(548);
    at.square(middle - 45, 750, 1640);
    at.bridge(gate, 482, 290, 72);
    at.tree(middle - 520, 572, 290, "#f48cb4");
    at.tree(middle + 440, 566, 250, "#f48cb4");
    at.shade(.12);
}

void market(Place& at) {
    const double right = at.right, middle = right / 2;
    at.sky();
    at.peak(middle - 200, 560, 500, 260);
    at.peak(middle + 220, 560, 560, 330);
    at.air(.5);
    at.cloud(middle + 230, 200, 110);
    at.house(middle - 330, 560, 300);
    at.house(middle + 330, 560, 300);
    at.gate(middle, 560, 270);
    at.air(.5);
    at.ground(560);
    at.paving(560);
    at.stall(middle - 430, 680, 330, "#3fa8a0", {"jar", "blue jar"});
    at.stall(middle + 430, 680, 330, "#f0a830", {"bundle", "red bundle"});
    at.air(.2);
    at.stall(250, 880, 520, "#d8483a", {"green jar", "jar", "blue jar"});
    at.stall(right - 250, 880, 520, "#4a80c8", {"gift", "yellow bundle", "casket"});
    at.cloth(20, 20, 100, 670, "#3f7fc8");
    at.cloth(right - 20, 20, 100, 670, "#f0a030");
    at.stand("jar", 40, at.bottom - 10, 190);
    at.stand("green jar", right - 40, at.bottom - 10, 190);
    at.lanterns({470, -14}, {right - 470, -14}, 5, 116);
    at.awning(190, -50, 660, "#e04a3a");
    at.awning(right - 190, -50, 660, "#2f9f98");
    at.shade(.12);
}

void forge(Place& at) {
    const double right = at.right, middle = right / 2;
    at.sky();
    at.window(middle + 60, 460, 340);
    at.ground(760);
    at.paving(760);
    at.beam(middle, 772, right + 20, 30, "#9a5a3a");
    at.shade(.4);
    for (int i = 0; i < 5; ++i) at.hang(i % 2 ? "sabre" : "sword", middle - 340 + i * 140, 18, 180, 180);
    at.beam(middle, 20, right + 20, 50, "#9a5a3a");
    at.beam(right - 26, 780, 52, 760, "#b0703e");
    at.rack(right - 290, 820, 750, {"halberd", "spear", "glaive"});
    at.sign("forge", right - 596, 4, 130);
    at.hearth(200, 930, 600);
    at.sparks(400, 60, 420);
    at.beam(middle - 50, 1000, 230, 110, "#b0703e");
    at.hang("anvil", middle - 60, 610, 320);
}

void yard(Place& at) {
    const double right = at.right, middle = right / 2;
    at.sky();
    at.peak(middle - 400, 500, 600, 300);
    at.peak(middle + 600, 500, 700, 240);
    at.air(.5);
    at.cloud(middle - 330, 130, 90);
    at.palisade(520, 120);
    at.air(.2);
    at.ground(520);
    at.square(middle, 800, 1500);
    at.terrace(middle, 560, 440, 200);
    at.drum(middle, 366, 260);
    at.strawMan(390, 610, 410);
    at.strawMan(630, 590, 370);
    at.rack(right - 545, 575, 495, {"spear", "halberd", "glaive"});
    at.strawMan(right - 300, 650, 560);
    at.banner(110, 1040, 1050, "#e04a3a", "tiger");
    at.banner(right - 70, 1040, 1050, "#3f7fc8", "dragon");
    at.shade(.12);
}

void camp(Place& at) {
    const double right = at.right, middle = right / 2;
    at.sky();
    at.peak(middle - 200, 300, 800, 260);
    at.peak(middle + 640, 300, 700, 230);
    at.air(.3);
    at.palisade(262, 90);
    at.ground(250);
    for (int i = 0; i < 7; ++i)
        at.tent(middle + (i - 3) * 300 - 30, 286, 300,
                i % 3 ? i % 3 == 1 ? "#e89a30" : "#3f7fc8" : "#d8483a");
    at.air(.2);
    for (const double x : {-420., 0., 420.}) at.tent(middle + x, 540, 400, x == 0 ? "#d8483a" : "#3f7fc8");
    at.air(.1);
    at.square(middle, 850, 1400);
    at.tent(190, 760, 620, "#d8483a");
    at.tent(right - 190, 760, 620, "#e89a30");
    at.glow(middle - 290, 780, 560, "#a0ffb040");
    at.stand("cauldron", middle - 290, 850, 260);
    at.crate(50, at.bottom - 200, 200);
    at.crate(30, at.bottom - 368, 170);
    at.crate(right - 50, at.bottom - 200, 210);
    at.stand("bundle", right - 40, at.bottom - 370, 170);
    at.shade(.15);
    at.stand("jar", 44, at.bottom - 6, 190);
    at.stand("red bundle", right - 50, at.bottom - 6, 190);
}

void village(Place& at) {
    const double right = at.right, middle = right / 2;
    at.sky();
    at.peak(middle - 600, 460, 700, 380);
    at.peak(middle + 460, 460, 800, 400);
    at.air(.4);
    at.cloud(middle + 450, 190, 90);
    at.fields(400, at.bottom - 400);
    at.path(middle - 290, at.bottom, 720, at.bottom - 560);
    for (const auto& [x, y, size] : {std::tuple{-560., 560., 260.}, {-10., 540., 200.}, {500., 600., 290.}})
        at.stand("hut", middle + x, y, size);
    at.air(.12);
    at.arch(middle - 110, 760, 640, 790, "tiger");
    at.banner(middle - 500, 760, 730, "#3f9a58", "sheaf");
    at.banner(middle + 280, 760, 730, "#3f9a58", "sheaf");
    at.tree(110, 640, 640, "#6cc04c");
    at.tree(right - 110, 640, 620, "#5cb050");
    at.pennants({middle + 330, 50}, {right + 20, 20}, 9, 62);
    at.pennants({-20, 20}, {middle - 550, 50}, 6, 62);
    at.shade(.1);
}

void blossoms(Place& at) {
    const double right = at.right, middle = right / 2;
    at.sky();
    at.glow(middle + 160, 110, 420, "#fff0a0");
    at.glow(middle + 160, 110, 110, "#fffbe0");
    at.peak(middle - 460, 480, 800, 300);
    at.peak(middle + 620, 480, 800, 260);
    at.air(.4);
    for (int i = 0; i < 8; ++i) at.house(right * i / 7, 470 + i % 2 * 14, 220);
    at.air(.3);
    at.water(480, 300);
    at.air(.35);
    at.glow(middle + 160, 560, 300, "#80fff0a0");
    at.ground(776);
    at.bridge(middle, 482, 330, 304);
    for (const double x : {-560., -300., 330., 600.}) at.stand("lotus", middle + x, 640 + x / 20, 110);
    at.tree(160, 850, 840, "#f880b0");
    at.tree(right - 160, 850, 840, "#f880b0");
    at.branch(-20, -30, 620, "#ff8cb8");
    at.branch(right + 20, -30, -620, "#ff8cb8");
    at.lanterns({400, -10}, {right - 400, -10}, 7, 120);
    at.hang("firecrackers", 34, 330, 250);
    at.hang("firecrackers", right - 34, 330, 250);
    at.stand("gift", 50, at.bottom - 10, 190);
    at.stand("gift", right - 50, at.bottom - 10, 190);
    at.shade(.12);
}

void ring(Place& at) {
    const double right = at.right, middle = right / 2;
    at.sky();
    at.stands(420, 390);
    at.air(.1);
    at.wall(560, 130, "#c8b8a8");
    at.ground(560);
    at.paving(560);
    at.dais(middle, 760, 1200);
    for (const double x : {-510., -170., 170., 510.})
        at.banner(middle + x, 570, 556, x * x < 40000 ? "#f0b030" : "#d8403a", "swords");
    at.banner(80, 1040, 1050, "#8a3cb0", "lion");
    at.banner(right - 80, 1040, 1050, "#2f9a78", "phoenix");
    at.shade(.12);
}

void teahouse(Place& at) {
    const double right = at.right, middle = right / 2;
    at.sky();
    at.peak(middle - 200, 600, 900, 420);
    at.peak(middle + 400, 600, 700, 300);
    at.air(.4);
    at.ground(600);
    at.water(640, 120);
    for (const double x : {-620., -380., 460., 700.}) at.bamboo(middle + x, at.bottom + 80 + x * .12);
    at.air(.35);
    for (const double x : {-520., 590.}) at.bamboo(middle + x, at.bottom + 80 + x * .12);
    at.bamboo(right - 34, at.bottom + 40);
    for (const double up : {300., 170.}) at.beam(middle, at.bottom - up, right + 20, 26, "#b0703e");
    for (int i = 0; i < 5; ++i) at.blind(right * (i + .5) / 5, 20, right / 5 - 130, 46);
    for (int i = 2; i < 5; ++i) at.hang("silk lantern", right * i / 5, 16, 130);
    at.sign("white jade wine bowl", right / 5, -12, 114);
    at.beam(middle, 26, right + 20, 46, "#8a4c34");
    at.shelf(84, at.bottom - 60, 236, 7,
             {"white jade wine bowl", "jar", "green jar", "white jade wine bowl", "blue jar"});
    at.beam(middle, at.bottom + 20, right + 20, 70, "#b8683c");
    for (const double x : {middle - 160, middle + 160, right - 50})
        at.stand("white jade wine bowl", x, at.bottom - 40, 170);
    at.shade(.12);
}

void road(Place& at) {
    const double right = at.right, middle = right / 2;
    at.sky();
    for (const auto& [x, height] : {std::pair{.04, 560.}, {.24, 500.}, {.62, 520.}, {.9, 580.}})
        at.peak(x * right, 600, 700, height);
    at.air(.5);
    at.wall(236, 90, "#d8c0a0");
    at.gate(middle - 190, 262, 244);
    at.ground(236);
    for (const auto& [x, height] :
         {std::pair{-960., 520.}, {-600., 540.}, {-420., 400.}, {420., 540.}, {640., 430.}, {960., 560.}})
        at.peak(middle + x, 620, 620, height);
    at.air(.2);
    at.ground(600);
    at.path(middle - 190, at.bottom, 600, at.bottom - 236);
    for (const auto& [x, y, size] :
         {std::tuple{-620., 640., 300.}, {-470., 670., 360.}, {420., 650., 320.}, {590., 690., 400.}})
        at.stand("pine", middle + x, y, size);
    for (const double x : {230., right - 170}) at.stand("pine", x, 720, 740);
    for (const double x : {30., right - 10}) at.stand("pine", x, 790, 600);
    at.milestone(middle + 170, 500, 100, 1);
    at.milestone(middle + 560, 930, 220, 2);
    at.milestone(50, 1040, 460, 3);
    at.shade(.12);
}

void study(Place& at) {
    const double right = at.right, middle = right / 2;
    const int boards = static_cast<int>(at.bottom / 122);
    at.sky();
    at.window(middle + 60, 420, 420);
    at.ground(800);
    at.paving(800);
    for (int i = 0; i < 6; ++i) at.hang(i % 2 ? "map" : "scroll", middle - 560 + i * 200, 16, 180);
    at.beam(middle, 24, right + 20, 44, "#8a4c34");
    at.shelf(92, at.bottom - 30, 256, boards, {"slips", "book", "scroll"});
    at.shelf(right - 92, at.bottom - 30, 256, boards, {"book", "scroll", "slips"});
    for (const double x : {-430., 430.}) at.beam(middle + x, 1010, 50, 220, "#8a4c34");
    for (const auto& [thing, x, size] : {std::tuple{"slips", -330., 190.},
                                         {"map", -60., 240.},
                                         {"seal", 170., 120.},
                                         {"water clock", 360., 220.}})
        at.stand(thing, middle + x, 806, size);
    at.beam(middle, 840, 1040, 50, "#b0703e");
    at.shade(.12);
}

// A great hero stands there, in the light of his quality.
void glory(Place& at) {
    const double x = at.right * .32, y = at.bottom - 196;
    at.sky();
    at.rays(x, y - 440, at.right * .85);
    for (const auto& [to, down, size] : {std::tuple{.66, 80., 76.}, {.9, 130., 120.}})
        at.billow(to * at.right, down, size);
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
    at.sky();
    at.rays(middle, at.bottom, at.right * .8);
    at.glow(middle, at.bottom, 1100, "#58e0d0ff");
    for (const double side : {-1., 1.}) {
        at.billow(middle + side * 860, 130, 130);
        at.billow(middle + side * 500, at.bottom - 20, 230);
        at.billow(middle + side * 930, at.bottom - 70, 270);
    }
    at.billow(middle, at.bottom + 20, 240);
}

const std::map<QString, Place::Scene> kPlaces{
    // zenith, sky, sun, air, far, ground, near
    {"town", {{"#2f88dc", "#a4daf4", "#ffffff", "#a8d8ee", "#6a9fd8", "#a4d068", "#6aac48"}, town}},
    {"market", {{"#5cb8f0", "#ffeedc", "#ffffff", "#ffeada", "#94b0e0", "#f0d8a4", "#d8a868"}, market}},
    {"forge", {{"#e8a868", "#f6d09a", "#ffe8b0", "#f0b078", "#b07060", "#c89068", "#8a5844"}, forge}},
    {"camp", {{"#3a70b8", "#ffd0a0", "#fff0c8", "#ffc898", "#7a7cb8", "#c4b868", "#8c8040"}, camp}},
    {"village", {{"#58c0e8", "#f4fae0", "#ffffff", "#e8f6d8", "#78b8a8", "#a8d860", "#5ca040"}, village}},
    {"blossoms", {{"#6a48b0", "#ffb8a8", "#ffe0c0", "#ffb0b8", "#9068b8", "#e0a890", "#a06890"}, blossoms}},
    {"ring", {{"#f08838", "#ffe8a0", "#ffffff", "#ffe4b0", "#c08888", "#e0d0c0", "#a89088"}, ring}},
    {"teahouse", {{"#a0dcb8", "#f0fae0", "#ffffff", "#dcf4d8", "#70b8a0", "#b8d890", "#70a068"}, teahouse}},
    {"road", {{"#38a8c8", "#fff0b0", "#fff8d0", "#e4f0cc", "#287a90", "#a8c068", "#708848"}, road}},
    {"study", {{"#46589a", "#6c80bc", "#a8b8f0", "#8898d0", "#404880", "#a07860", "#604858"}, study}},
    {"omen", {{"#0c0a2a", "#3a2a68", "#8a6cf0", "#d4c8ff", "#503a88", "#b88838", "#2a1820"}, omen}},
    {"glory5", {{"#0d0824", "#4c2030", "#ff8a28", "#fff0b0", "#5a2c44", "#a86038", "#2a1820"}, glory}},
    {"glory6", {{"#0f0622", "#541030", "#ff3c30", "#ffe0a0", "#641a3c", "#a84440", "#2a0c1c"}, glory}},
    {"glory7", {{"#0c0a2a", "#4a3040", "#ffb820", "#fff8c8", "#5c3c58", "#b88838", "#2a1820"}, glory}},
    {"yard", {{"#3f9fe6", "#d4f0f8", "#ffffff", "#d8eef4", "#7cb0dc", "#f4d89c", "#d0a060"}, yard}},
};
}  // namespace

bool paintPlace(QPainter& painter, const QSize& size, const QString& name) {
    const auto& places = kBattlefields.contains(name) ? kBattlefields : kPlaces;
    const auto place = places.find(name);
    if (place == places.end()) return false;
    const double scale = std::min(size.width() / 1920., size.height() / 1080.);
    painter.scale(scale, scale);
    Place at(painter, QSizeF(size) / scale, place->second.colours);
    place->second.paint(at);
    return true;
}

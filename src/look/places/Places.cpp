#include <QRegularExpression>
#include <tuple>

#include "look/places/Place.h"

namespace {
// The main menu: heroes stand before their town.
void town(Place& at) {
    const double gate = at.middle + 250;
    at.sky(at.middle - 620, 120, .52);
    at.crags(470, 300, 420, "#7a9cc4", .5);
    at.mist(470, 90, .7);
    at.peaks(520, 330, 340, "#5f98a8");
    at.mist(500, 70, .9);
    at.woods(470, 60, 46, "#78b060");
    for (int i = 0; i < 12; ++i) at.house(at.right * i / 11, 440 + i % 2 * 14, 150 + i * 2 % 3 * 45);
    at.tower(at.middle - 225, 440, 230, 5);
    at.mist(440, 60, .45);
    at.wall(500, 80, "#b8c0cc");
    at.gate(gate, 502, 320);
    at.water(502, 570);
    at.ground(566);
    at.square(at.middle, 800, 1760, 460, "#f4dca8");
    at.road({{gate, 566, 190}, {at.middle + 120, 700, 520}}, "#f4dca8");
    at.bridge(gate, 500, 220, 76);
    at.nearer();
    at.tree(at.middle - 560, 620, 330, "#f48ab0");
    at.tree(at.middle + 560, 610, 300, "#f48ab0");
    at.tufts("#5aa840", "#ffffff");
    at.glints(510, 562, gate);
}

// Shops
void market(Place& at) {
    at.sky(at.middle - 300, 160, .5);
    at.peaks(500, 330, 420, "#98b0d8");
    at.mist(480, 120, .9);
    for (const double x : {-520., -330., 330., 520.}) at.house(at.middle + x, 560, 290);
    at.gate(at.middle, 560, 300);
    at.mist(540, 60, .5);
    at.ground(560);
    at.paving(560);
    at.stall(at.middle - 430, 680, 330, "#3fa8a0", {"jar", "blue jar"});
    at.stall(at.middle + 430, 680, 330, "#f0a830", {"bundle", "red bundle"});
    at.nearer();
    at.stall(250, 880, 520, "#d8483a", {"green jar", "jar", "blue jar"});
    at.stall(at.right - 250, 880, 520, "#4a80c8", {"gift", "yellow bundle", "casket"});
    for (const double side : {20., at.right - 20})
        at.cloth(side, at.top + 20, 100, 670, side < 100 ? "#3f7fc8" : "#f0a030");
    at.stand("jar", 40, at.bottom - 10, 190);
    at.stand("green jar", at.right - 40, at.bottom - 10, 190);
    at.lanterns({470, at.top - 14}, {at.right - 470, at.top - 14}, 5, 116);
    at.awning(190, at.top - 50, 660, "#e04a3a");
    at.awning(at.right - 190, at.top - 50, 660, "#2f9f98");
}

// Where heroes are found: they drink below the peach trees.
void orchard(Place& at) {
    at.sky(at.middle - 300, 130, .5);
    at.hills(470, 260, 640, "#a8c890");
    at.mist(450, 90, .8);
    at.woods(500, 130, 80, "#f4a0bc");
    at.ground(490);
    for (const auto& [x, y, size] :
         {std::tuple{-800., 560., 330.}, {-330., 540., 280.}, {300., 540., 290.}, {780., 560., 340.}})
        at.tree(at.middle + x, y, size, "#f48cb0");
    at.house(at.middle, 540, 330);
    at.square(at.middle, 820, 2400, 500, "#f8e4c0");
    at.nearer();
    at.branch(-10, at.top + 10, 620, "#f88cb4");
    at.branch(at.right + 10, at.top + 10, -620, "#f88cb4");
    at.tufts("#7ab858", "#ff9cc0");
    at.falling("#ffb0cc", 14);
}

// Equipment
void forge(Place& at) {
    at.sky(at.middle, 300, .4);
    at.hills(520, 160, 400, "#8ab080");
    at.woods(560, 80, 60, "#f4a0b8");
    at.room(at.middle + 60, 460, 340, "#f0b878");
    at.beam(at.middle, at.bottom, at.right + 20, at.bottom - 760, "#b88060");
    at.paving(760);
    at.beam(at.middle, 772, at.right + 20, 30, "#9a5a3a");
    at.nearer();
    for (int i = 0; i < 5; ++i)
        at.dangle(i % 2 ? "sabre" : "sword", at.middle - 340 + i * 140, at.top + 18, 180, 180);
    at.beam(at.middle, at.top + 20, at.right + 20, 50, "#9a5a3a");
    at.beam(at.right - 26, 780, 52, 760 - at.top, "#b0703e");
    at.rack(at.right - 290, 820, 750, {"halberd", "spear", "glaive"});
    at.sign("forge", at.right - 596, at.top + 4, 130);
    at.hearth(200, 930, 600);
    at.sparks(400, 60, 420);
    at.beam(at.middle - 50, 1000, 230, 110, "#b0703e");
    at.hang("anvil", at.middle - 60, 610, 320);
}

// Heroes and what becomes of them
void yard(Place& at) {
    at.sky(at.middle - 400, 130, .5);
    at.crags(500, 300, 440, "#88a8c8", .4);
    at.mist(490, 90, .8);
    at.woods(510, 70, 60, "#78b468");
    at.palisade(540, 110);
    at.ground(530);
    at.square(at.middle, 820, 1700, 440, "#f8e0a8");
    at.terrace(at.middle, 580, 440, 200);
    at.drum(at.middle, 386, 260);
    at.nearer();
    at.strawMan(390, 610, 410);
    at.strawMan(630, 590, 370);
    at.rack(at.right - 545, 575, 495, {"spear", "halberd", "glaive"});
    at.strawMan(at.right - 300, 650, 560);
    at.banner(110, 1040, 1050, "#e04a3a", "tiger");
    at.banner(at.right - 70, 1040, 1050, "#3f7fc8", "dragon");
    at.birds(3);
}

// One hero, above the clouds
void summit(Place& at) {
    at.sky(at.middle - 180, 260, .5);
    at.crags(560, 330, 420, "#8aa8d0", .8);
    at.mist(540, 120, .8);
    at.peaks(660, 420, 420, "#6a9cb0");
    at.mist(630, 100, .8);
    for (int i = 0; i < 12; ++i) at.cloud(at.right * i / 11, 700 + i % 2 * 26, 120 + i * 7 % 4 * 24);
    at.ground(716);
    at.square(at.middle, 880, 2300, 300, "#f4e4c0");
    at.nearer();
    at.pine(110, 800, 760);
    at.pine(at.right - 90, 800, -700);
    at.tufts("#6aa858", "#ffffff");
    at.birds(6);
}

// What is carried along
void camp(Place& at) {
    at.sky(at.middle + 300, 130, .5);
    at.crags(330, 240, 420, "#8a88b8", .2);
    at.mist(320, 80, .8);
    at.palisade(330, 80);
    at.ground(320);
    for (int i = 0; i < 7; ++i)
        at.tent(at.middle + (i - 3) * 300 - 30, 330, 300,
                i % 3 ? i % 3 == 1 ? "#e89a30" : "#3f7fc8" : "#d8483a");
    at.mist(320, 60, .4);
    for (const double x : {-420., 0., 420.}) at.tent(at.middle + x, 540, 400, x == 0 ? "#d8483a" : "#3f7fc8");
    at.glow(at.middle - 210, 540, 170, "#a0ffb040");
    at.stand("cauldron", at.middle - 210, 590, 130);
    at.square(at.middle, 830, 1800, 420, "#f4d8a0");
    at.nearer();
    at.tent(190, 760, 620, "#d8483a");
    at.tent(at.right - 190, 760, 620, "#e89a30");
    at.crate(50, at.bottom - 200, 200);
    at.crate(30, at.bottom - 368, 170);
    at.crate(at.right - 50, at.bottom - 200, 210);
    at.stand("jar", 44, at.bottom - 6, 190);
    at.stand("red bundle", at.right - 50, at.bottom - 6, 190);
    at.smoke(at.middle - 210, 480);
    at.birds(3);
}

// The guild's own land, with room for its buildings
void terraces(Place& at) {
    at.sky(at.middle + 420, 130, .5);
    at.peaks(400, 300, 360, "#6aa8a0");
    at.mist(380, 80, .8);
    at.hills(430, 170, 620, "#88c070");
    at.terraces(400, 640, "#9cd458");
    for (const auto& [x, y, size] :
         {std::tuple{-780., 480., 120.}, {-690., 500., 140.}, {560., 470., 110.}, {820., 520., 150.}})
        at.stand("hut", at.middle + x, y, size);
    at.ground(600);
    at.road({{at.middle, 600, 260},
             {at.middle, 720, 700},
             {at.middle, 900, 1700},
             {at.middle, at.bottom + 80, 2100}},
            "#f0dca0");
    at.nearer();
    at.willow(60, 660, 420, "#88c850");
    at.tree(at.right - 60, 660, 440, "#6cc04c");
    at.tufts("#58a838", "#fff08c");
    for (const double x : {-690., 560.}) at.smoke(at.middle + x, 380);
    at.birds(3);
}

// What its people do together
void village(Place& at) {
    at.sky(at.middle + 420, 130, .5);
    at.peaks(460, 400, 420, "#78b8a8");
    at.mist(430, 90, .8);
    at.terraces(430, at.bottom, "#9cd458");
    at.road({{at.middle - 100, 560, 60}, {at.middle - 160, 760, 300}, {at.middle, at.bottom + 10, 900}},
            "#f0dca0");
    for (const auto& [x, y, size] : {std::tuple{-560., 560., 260.}, {-10., 540., 200.}, {500., 600., 290.}})
        at.stand("hut", at.middle + x, y, size);
    at.arch(at.middle - 110, 760, 640, 790, "tiger");
    at.banner(at.middle - 500, 760, 730, "#3f9a58", "sheaf");
    at.banner(at.middle + 280, 760, 730, "#3f9a58", "sheaf");
    at.nearer();
    at.tree(110, 640, 640, "#6cc04c");
    at.tree(at.right - 110, 640, 620, "#5cb050");
    at.pennants({at.middle + 330, at.top + 50}, {at.right + 20, at.top + 20}, 9, 62);
    at.pennants({-20, at.top + 20}, {at.middle - 550, at.top + 50}, 6, 62);
}

// Festivals and gifts
void blossoms(Place& at) {
    at.sky(at.middle + 160, 220, .45);
    at.peaks(480, 300, 460, "#a880c0");
    at.mist(470, 90, .8);
    for (int i = 0; i < 9; ++i) at.house(at.right * i / 8, 486 + i % 2 * 14, 210);
    at.water(490, 780);
    at.ground(770);
    at.bridge(at.middle, 482, 330, 304);
    for (const double x : {-560., -300., 330., 600.}) at.stand("lotus", at.middle + x, 650 + x / 20, 110);
    at.nearer();
    at.tree(160, 850, 840, "#f880b0");
    at.tree(at.right - 160, 850, 840, "#f880b0");
    at.branch(-20, at.top - 30, 620, "#ff8cb8");
    at.branch(at.right + 20, at.top - 30, -620, "#ff8cb8");
    at.lanterns({400, at.top - 10}, {at.right - 400, at.top - 10}, 7, 120);
    at.dangle("firecrackers", 34, 330, 250);
    at.dangle("firecrackers", at.right - 34, 330, 250);
    at.stand("gift", 50, at.bottom - 10, 190);
    at.stand("gift", at.right - 50, at.bottom - 10, 190);
}

// Where players fight each other
void ring(Place& at) {
    at.sky(at.middle, 100, .4);
    at.stands(420, 390 + std::min(-at.top, 200.));
    at.wall(560, 130, "#d8c8b0");
    at.ground(560);
    at.paving(560);
    at.dais(at.middle, 760, 1200);
    at.nearer();
    for (const double x : {-510., -170., 170., 510.})
        at.banner(at.middle + x, 570, 556, x * x < 40000 ? "#f0b030" : "#d8403a", "swords");
    at.banner(80, 1040, 1050, "#8a3cb0", "lion");
    at.banner(at.right - 80, 1040, 1050, "#2f9a78", "phoenix");
}

// Friends
void teahouse(Place& at) {
    at.sky(at.middle + 300, 150, .45);
    at.peaks(620, 430, 480, "#70b8a0");
    at.mist(600, 110, .9);
    at.woods(640, 70, 60, "#7ab868");
    at.water(640, 800);
    at.ground(790);
    for (const double x : {-620., -380., 460., 700.}) at.bamboo(at.middle + x, at.bottom + 80 + x * .12);
    at.nearer();
    for (const double x : {-520., 590.}) at.bamboo(at.middle + x, at.bottom + 80 + x * .12);
    at.bamboo(at.right - 34, at.bottom + 40);
    for (const double up : {300., 170.}) at.beam(at.middle, at.bottom - up, at.right + 20, 26, "#b0703e");
    for (int i = 0; i < 5; ++i) at.blind(at.right * (i + .5) / 5, at.top + 20, at.right / 5 - 130, 46);
    for (int i = 2; i < 5; ++i) at.dangle("silk lantern", at.right * i / 5, at.top + 16, 130);
    at.sign("white jade wine bowl", at.right / 5, at.top - 12, 114);
    at.beam(at.middle, at.top + 26, at.right + 20, 46, "#8a4c34");
    at.shelf(84, at.bottom - 60, 236, 7,
             {"white jade wine bowl", "jar", "green jar", "white jade wine bowl", "blue jar"});
    at.beam(at.middle, at.bottom + 20, at.right + 20, 70, "#b8683c");
    for (const double x : {at.middle - 160, at.middle + 160, at.right - 50})
        at.stand("white jade wine bowl", x, at.bottom - 40, 170);
}

// From pass to pass
void road(Place& at) {
    at.sky(at.middle + 300, 140, .5);
    at.crags(420, 330, 420, "#4f98a8", .3);
    at.mist(400, 100, .9);
    at.wall(420, 70, "#e0c8a8");
    at.gate(at.middle - 190, 424, 270);
    at.cliffs(560, 420, 700, "#3f8f98");
    at.ground(420);
    at.road({{at.middle - 190, 420, 90},
             {at.middle + 40, 560, 260},
             {at.middle - 120, 760, 800},
             {at.middle, 1000, 1800},
             {at.middle, at.bottom + 80, 2000}},
            "#f4dca0");
    for (const auto& [x, y, size] :
         {std::tuple{-620., 560., 260.}, {-480., 590., 300.}, {440., 560., 270.}, {600., 600., 320.}})
        at.fir(at.middle + x, y, size, "#2f9070");
    at.milestone(at.middle + 190, 560, 90, 1);
    at.nearer();
    for (const double x : {200., at.right - 180}) at.fir(x, 680, 600, "#2f8868");
    for (const double x : {40., at.right - 20}) at.fir(x, 740, 520, "#2a7a5c");
    at.milestone(70, 1040, 300, 3);
    at.tufts("#4a9048", "#ffffff");
    at.birds(4);
}

// By boat from town to town
void canal(Place& at) {
    at.sky(at.middle - 500, 130, .55);
    at.hills(366, 190, 620, "#88b890");
    at.mist(356, 70, .8);
    at.tiles = "#4a5a78";
    for (int i = 0; i < 11; ++i) at.house(at.right * i / 10, 396 + i % 2 * 10, 190 + i * 2 % 3 * 30);
    at.tower(at.middle + 380, 386, 190, 5);
    at.water(396, at.bank);
    at.ship(at.middle + 70, 472, 130);
    at.ground(at.bank - 8);
    at.bridge(at.middle - 260, 386, 180, 122);
    at.road({{at.middle - 260, 520, 170},
             {at.middle - 60, 680, 700},
             {at.middle, 860, 1900},
             {at.middle, at.bottom + 60, 2200}},
            "#f0e4c4");
    at.nearer();
    at.willow(80, 680, 540, "#98cc58");
    at.willow(at.right - 80, 680, 560, "#98cc58");
    at.tufts("#68a850", "#ffd0e0");
    at.glints(416, 490, at.middle - 260);
    at.birds(3);
}

// Tasks, plans and formations
void study(Place& at) {
    at.sky(at.middle, 260, .5);
    at.hills(560, 160, 300, "#88b878");
    at.woods(590, 80, 60, "#f0a0b8");
    at.room(at.middle + 60, 420, 420, "#8094d0");
    at.beam(at.middle, at.bottom, at.right + 20, at.bottom - 800, "#a07860");
    at.paving(800);
    at.nearer();
    for (int i = 0; i < 6; ++i)
        at.dangle(i % 2 ? "map" : "scroll", at.middle - 560 + i * 200, at.top + 16, 180);
    at.beam(at.middle, at.top + 24, at.right + 20, 44, "#8a4c34");
    const int boards = static_cast<int>((at.bottom - at.top) / 122);
    at.shelf(92, at.bottom - 30, 256, boards, {"slips", "book", "scroll"});
    at.shelf(at.right - 92, at.bottom - 30, 256, boards, {"book", "scroll", "slips"});
    for (const double x : {-430., 430.}) at.beam(at.middle + x, 1010, 50, 220, "#8a4c34");
    for (const auto& [thing, x, size] : {std::tuple{"slips", -330., 190.},
                                         {"map", -60., 240.},
                                         {"seal", 170., 120.},
                                         {"water clock", 360., 220.}})
        at.stand(thing, at.middle + x, 806, size);
    at.beam(at.middle, 840, 1040, 50, "#b0703e");
}

// A tower that reaches into the clouds
void heights(Place& at) {
    at.sky(at.middle - 500, 200, .5);
    at.peaks(700, 560, 420, "#5a88a8");
    at.mist(620, 200, .9);
    at.tower(at.middle - 30, 700, 420, 7);
    for (const double x : {-620., 640.}) at.tower(at.middle + x, 560, 230, 5);
    for (int i = 0; i < 13; ++i) at.cloud(at.right * i / 12, 640 + i % 3 * 60, 140 + i * 7 % 4 * 30);
    at.nearer();
    at.cloud(120, at.top + 210, 150);
    at.cloud(at.right - 160, at.top + 170, 170);
    for (int i = 0; i < 9; ++i) at.cloud(at.right * i / 8, at.bottom - 90 + i % 2 * 40, 220);
    at.birds(5);
}

// All chapters on one map, in azurite and malachite on golden silk
void map(Place& at) {
    at.sky(at.middle, 200, 0);
    at.crags(400, 330, 360, "#3f8aa8");
    at.mist(390, 90, .8);
    at.peaks(470, 300, 330, "#3f9a8a");
    at.mist(450, 70, .8);
    at.hills(500, 120, 420, "#6ab888");
    at.mist(490, 50, .7);
    at.ground(480);
    at.road({{at.right * .7, 484, 50},
             {at.right * .45, 540, 150},
             {at.right * .8, 640, 260},
             {at.right * .3, 800, 420},
             {at.right * .55, at.bottom + 10, 800}},
            "#a4d8e4");
    for (int i = 0; i < 12; ++i) at.pine(at.right * (i * 5 % 12 + .5) / 12, 520 + i * 3 % 7 * 10, 80);
    at.nearer();
    at.pine(70, 700, 420);
    at.pine(at.right - 70, 690, -400);
    at.tufts("#4aa070", "#f0b840");
    at.birds(5);
}

// Heroes grow below the golden leaves
void ginkgo(Place& at) {
    at.sky(at.middle - 360, 170, .5);
    at.hills(500, 240, 560, "#c8b070");
    at.mist(490, 90, .8);
    at.woods(530, 120, 80, "#f0c038");
    at.ground(520);
    at.house(at.middle + 420, 590, 460);
    at.tree(at.middle - 260, 580, 330, "#f4c430");
    at.square(at.middle, 850, 2300, 440, "#f8e4b4");
    at.nearer();
    at.tree(90, 720, 720, "#f4bc28");
    at.branch(at.right + 10, at.top + 20, -700, "#f8c838");
    at.tufts("#b8a038", "#ffffff");
    at.falling("#f8cc40", 14);
}

// The world opens
void gate(Place& at) {
    at.sky(at.middle, 480, .55);
    at.rays(at.middle, 480, 1100);
    at.crags(620, 330, 460, "#a088b8");
    at.mist(610, 90, .8);
    at.peaks(660, 280, 380, "#8a88b0");
    at.mist(640, 80, .9);
    for (int i = 0; i < 12; ++i) at.house(at.right * i / 11, 660 + i % 2 * 14, 170 + i * 2 % 3 * 45);
    at.wall(734, 110, "#e8c8ac");
    for (const double side : {-1., 1.}) {
        at.tower(at.middle + side * 560, 634, 260, 3);
        at.cloth(at.middle + side * 300, 630, 70, 100, "#d8463a");
    }
    at.gate(at.middle, 736, 340);
    at.water(734, 810);
    at.ground(802);
    at.road({{at.middle, 806, 260}, {at.middle, at.bottom + 10, 900}}, "#f8dcb0");
    at.bridge(at.middle, 736, 250, 78);
    for (const double side : {-1., 1.}) at.tree(at.middle + side * 850, 880, 560, "#f48cb4");
    at.nearer();
    at.tufts("#6a9c40", "#ffd0dc");
    at.falling("#ffb8d0", 14);
    at.glints(742, 800, at.middle);
}

// Barbarian land, where the guild's enemies camp
void steppe(Place& at) {
    at.sky(at.middle - 420, 150, .6);
    at.crags(430, 250, 460, "#9a88b0", .6);
    at.mist(420, 80, .8);
    at.hills(470, 130, 700, "#a8c078");
    at.ground(460);
    for (const auto& [x, y, size] :
         {std::tuple{-760., 520., 230.}, {-560., 500., 170.}, {540., 500., 170.}, {740., 520., 240.}})
        at.tent(at.middle + x, y, size, "#7a4aa8");
    at.square(at.middle, 820, 2400, 500, "#e8dca0");
    at.nearer();
    for (const double side : {90., at.right - 90}) at.banner(side, 660, 560, "#7a4aa8", "wolf");
    at.tufts("#88a048", "#e0c8ff");
    at.birds(4);
}

// Guild against guild
void siege(Place& at) {
    at.sky(at.middle + 420, 180, .6);
    at.crags(430, 220, 460, "#b08878");
    at.mist(420, 70, .8);
    at.wall(440, 120, "#e0c0a0");
    at.ground(440);
    for (const double x : {-520., 500.}) at.plume(at.middle + x, 480, 420, "#b08878");
    at.square(at.middle, 830, 2400, 500, "#f4d0a0");
    at.nearer();
    at.banner(90, 680, 580, "#3f7fc8", "dragon");
    at.banner(at.right - 90, 680, 580, "#d8463a", "tiger");
    at.tufts("#a87840", "#ffe0a0");
}
}  // namespace

const std::map<QString, Place::Scene> kAreas{
    // zenith, sky, sun, air, far, ground, near
    {"town", {{"#2f86dc", "#9cd4f4", "#fff0c0", "#e4f0ee", "#6aa0b8", "#a8d860", "#4f9a48"}, town}},
    {"market", {{"#5cb0ec", "#ffe8d0", "#fff8dc", "#ffeedc", "#94b0e0", "#f4dcac", "#d8a868"}, market}},
    {"orchard", {{"#58b4e4", "#d8f0f0", "#fff8d0", "#fdeef0", "#a8c890", "#b8dc80", "#7ab058"}, orchard}},
    {"forge", {{"#6cb8ec", "#fff0d0", "#ffe8b0", "#ffe8c8", "#b07060", "#c89068", "#8a5844"}, forge}},
    {"yard", {{"#3f98e4", "#c4e8f8", "#fff8d0", "#e4f0f4", "#7cb0dc", "#f4d89c", "#d0a060"}, yard}},
    {"summit", {{"#4f9ce4", "#d0ecf8", "#fff4c8", "#f4f4f0", "#8ab0d0", "#c8dc98", "#78b068"}, summit}},
    {"camp", {{"#4a84cc", "#ffdcb0", "#fff0c8", "#ffe4c4", "#8a88b8", "#dcc070", "#a08848"}, camp}},
    {"terraces", {{"#48b0e4", "#d0f0e8", "#ffffd8", "#eefae0", "#78b8a8", "#a8d860", "#5ca040"}, terraces}},
    {"village", {{"#58bce8", "#dcf4e8", "#ffffe0", "#ecfadc", "#78b8a8", "#a8d860", "#5ca040"}, village}},
    {"blossoms", {{"#7c58c0", "#ffb8b8", "#fff0c8", "#ffccd0", "#9068b8", "#e8b0a0", "#a87098"}, blossoms}},
    {"ring", {{"#f09840", "#ffe8a0", "#ffffe0", "#ffe8bc", "#c08888", "#e8d8c0", "#b89c88"}, ring}},
    {"teahouse", {{"#8cd4b8", "#e4f8dc", "#fffff0", "#e4f8e0", "#70b8a0", "#b8d890", "#70a068"}, teahouse}},
    {"road", {{"#30a0c4", "#e8f4cc", "#fffcd8", "#e8f4dc", "#3f8f98", "#a8d078", "#5a9050"}, road}},
    {"canal", {{"#68b0d8", "#e0f0e8", "#fffff0", "#eef6ec", "#88b890", "#c8dc98", "#78a868"}, canal}},
    {"study", {{"#5cb0ec", "#e0f4fc", "#ffffe0", "#f0f8f4", "#404880", "#a07860", "#604858"}, study}},
    {"heights", {{"#5878d0", "#c4c8f8", "#fff0d8", "#f0ecff", "#7a88c8", "#c8c8f0", "#8a88c8"}, heights}},
    {"map", {{"#f0d8a0", "#f8e8bc", "#fffae0", "#fbeecb", "#6a9a98", "#c4dca0", "#8ac098"}, map}},
    {"ginkgo", {{"#58ace0", "#fff0c4", "#fffad0", "#fff4d4", "#c8b070", "#ecd880", "#c0a044"}, ginkgo}},
    {"gate", {{"#6a78dc", "#ffb48c", "#fff0bc", "#ffd4a8", "#b088b8", "#c8c870", "#7c9848"}, gate}},
    {"steppe", {{"#6a80d0", "#e4d8f4", "#fff8e0", "#f0e8f4", "#9a88b0", "#c8cc78", "#889c50"}, steppe}},
    {"siege", {{"#5a80c8", "#ffd4a4", "#fff0bc", "#ffe0bc", "#b08878", "#e8bc80", "#b07c48"}, siege}},
};

Layers paintPlace(const QSize& size, const QString& name) {
    for (const auto* places : {&kAreas, &kChapters, &kBattlefields, &kSkies})
        if (const auto place = places->find(name); place != places->end()) {
            Place at(size, place->second.colours, static_cast<unsigned>(qHash(name)));
            place->second.paint(at);
            return at.layers();
        }
    // A publisher's tables may number more of them than there are.
    const auto& lands = name.startsWith("Battle") ? kBattlefields : kChapters;
    static const QRegularExpression last("\\d+$");
    const auto number = last.match(name).captured().toULongLong() + lands.size() - 1;
    return paintPlace(size,
                      std::next(lands.begin(), static_cast<std::ptrdiff_t>(number % lands.size()))->first);
}

/*
 * Paints the backgrounds of twelve chapters and lists them by name, each with its own seven
 * colours. A scene is built from back to front, since later calls cover what lies under them. The
 * sky comes first: it fills the whole picture and sets the sun, from which later calls take light
 * and shade. Water mirrors what already stands above its shore, so buildings and hills go before
 * it. Until nearer() the picture has half the final size; what follows is painted at full size and
 * looks sharper. Places count from the middle or a side, to suit windows of other shapes.
 */
#include <tuple>

#include "look/places/Place.h"

// Each chapter has its own land. Guards stand along a road through its lower half, so that is even.
namespace {
// A village in its fields, which the Yellow Turbans have burnt.
void turbans(Place& at) {
    at.sky(at.middle - 500, 150, .45);
    at.hills(470, 190, 700, "#d8b860");
    at.mist(450, 60, .6);
    at.woods(476, 60, 60, "#b8a848");
    at.terraces(470, 620, "#ecc850");
    at.ground(610);
    // The first entry names the type, and the bare braces after it are turned into the same. The
    // far huts come before the near ones, because a later hut covers an earlier one.
    for (const auto& [x, y, size] :
         {std::tuple{-420., 530., 150.}, {300., 530., 140.}, {-640., 580., 240.}, {600., 590., 260.}}) {
        // Smoke goes first, so that the hut stands before it. It rises from the upper part of the
        // hut: for the first, 530 - 150 * .8 = 410.
        at.plume(at.middle + x, y - size * .8, 360, "#8a7888");
        at.stand("hut", at.middle + x, y, size);
    }
    // Each point is x, y and the whole width. The y must grow from point to point, because the
    // road is looked up row by row between neighbours. The last point lies 60 below the picture,
    // so the road runs out of it without an end being seen.
    at.road({{at.middle + 60, 540, 30},
             {at.middle - 40, 620, 110},
             {at.middle, 800, 900},
             {at.middle, 1000, 2100},
             {at.middle, at.bottom + 60, 2400}},
            "#ecd498");
    at.nearer();
    for (const double side : {70., at.right - 70}) at.banner(side, 640, 520, "#e8b020", "sheaf");
    at.fire(at.middle - 610, 480, 150);
    at.fire(at.middle + 560, 470, 130);
    at.fire(at.middle + 640, 490, 110);
    at.tufts("#c89a30", "#fff0a0");
}

// The gate between the rocks, with one man before it.
void tigerGate(Place& at) {
    at.sky(at.middle + 420, 170, .5);
    at.crags(470, 330, 300, "#b07a60");
    at.mist(450, 90, .8);
    at.wall(500, 110, "#d8b898");
    at.gate(at.middle, 506, 400);
    // The gap of 520 leaves 260 free on both sides of the middle, so the gate stays in view
    // although the rocks are painted after it.
    at.cliffs(560, 520, 520, "#c07848");
    // Begins 60 above the foot of the cliffs and so covers their straight lower edge. The road and
    // the watchtowers stand on it and have to come later.
    at.ground(500);
    at.road({{at.middle, 500, 150},
             {at.middle, 640, 700},
             {at.middle, 860, 1900},
             {at.middle, at.bottom + 60, 2300}},
            "#f0cc98");
    // At y 540 the road is about 307 wide, 154 to each side, so towers 420 from the middle stand
    // well beside it.
    for (const double side : {-1., 1.}) at.stand("watchtower", at.middle + side * 420, 540, 240);
    at.nearer();
    for (const double side : {110., at.right - 110}) at.banner(side, 660, 560, "#d8403a", "tiger");
    at.tufts("#a87838", "#ffd890");
    at.birds(5);
}

// The river has been led around the town.
void flood(Place& at) {
    at.sky(at.middle - 260, 110, .8);
    at.hills(350, 180, 600, "#6a9a98");
    at.mist(340, 80, .8);
    at.wall(380, 84, "#b8c4c0");
    at.gate(at.middle - 60, 384, 300);
    // The 60 is the same shift as that of the gate, which keeps the towers at equal distances from
    // it: -620 and 500 about a gate at -60.
    for (const double side : {-1., 1.}) at.tower(at.middle + side * 560 - 60, 318, 210, 2);
    for (const double x : {-860., 330., 900.}) at.house(at.middle + x, 386, 160);
    at.water(380, at.bank);
    // Painted after the water, so they float on it and the water doesn't mirror them. The ship
    // further down is the larger, as it is nearer.
    for (const auto& [x, y, size] : {std::tuple{-420., 440., 130.}, {420., 470., 170.}})
        at.ship(at.middle + x, y, size);
    // Starts 8 above the end of the water, so that no strip of older picture shows between the
    // two.
    at.ground(at.bank - 8);
    at.square(at.middle, 800, 2300, 500, "#d8d0a8");
    at.nearer();
    at.willow(110, 700, 560, "#7ab870");
    at.willow(at.right - 90, 690, 520, "#7ab870");
    at.tufts("#4a9070", "#f0fff0");
    at.glints(390, 490);
}

// One night of fire decides it.
void granary(Place& at) {
    at.sky(at.middle + 300, 360, .5);
    at.hills(460, 170, 500, "#9a5a70");
    at.palisade(470, 80);
    for (const double x : {-620., 0., 620.}) at.stand("watchtower", at.middle + x, 480, 260);
    for (const double x : {-820., -420., -230., 260., 440., 850.})
        at.plume(at.middle + x, 440, 420, "#a05868");
    // Starts 4 above the feet of the watchtowers at 480 and hides them. It has to follow the smoke
    // too, as it covers whatever is below its edge.
    at.ground(476);
    at.square(at.middle, 800, 2300, 560, "#f0b888");
    at.nearer();
    // These have the same x as four of the six plumes above, so there the smoke has its flame. The
    // outermost plumes, at -820 and 850, are smoke alone.
    for (const auto& [x, size] : {std::tuple{-420., 150.}, {-230., 190.}, {260., 170.}, {440., 210.}})
        at.fire(at.middle + x, 480, size);
    // Here x counts from the left side, and right - x gives the twin on the other side, whatever
    // the width of the picture.
    for (const auto& [x, size] : {std::tuple{90., 300.}, {240., 210.}}) {
        at.tent(x, 600, size, "#e8a030");
        at.tent(at.right - x, 600, size, "#e8a030");
    }
    at.tufts("#8a4a50", "#ffc868");
    at.falling("#ffc860", 16);
}

// All the people cross with him, over one bridge.
void longBridge(Place& at) {
    at.sky(at.middle - 640, 140, .5);
    at.peaks(404, 350, 330, "#6aa898");
    at.mist(384, 110, .9);
    at.woods(404, 60, 56, "#8ac068");
    // The peaks and woods end at 404, so a shore at 400 covers their feet. Both must be there
    // already, as the water takes its mirror image from the rows above.
    at.water(400, at.bank);
    at.ground(at.bank - 8);
    at.bridge(at.middle + 120, 392, 200, 110);
    // The first point shares its x with the bridge, so that the road leads off it. Move both
    // together.
    at.road({{at.middle + 120, 496, 190},
             {at.middle + 40, 620, 760},
             {at.middle, 860, 1900},
             {at.middle, at.bottom + 60, 2300}},
            "#ead8a0");
    for (const double x : {-560., 520.}) at.willow(at.middle + x, 530, 250, "#98cc60");
    at.nearer();
    at.willow(100, 680, 600, "#88c458");
    at.willow(at.right - 110, 680, 560, "#88c458");
    at.tufts("#5aa048", "#ffffff");
    at.glints(406, 492, at.middle + 120);
    at.birds(5);
}

// The fleet burns below the red rocks.
void redCliffs(Place& at) {
    at.sky(at.middle - 120, 330, .6);
    at.crags(360, 180, 400, "#a06070");
    at.mist(350, 70, .7);
    // Unlike in the flood, ships and smoke come before the water, and so are mirrored in it. The
    // ships stand at 360, just on the shore.
    for (const auto& [x, size] : {std::tuple{-330., 130.}, {-130., 160.}, {90., 140.}, {300., 170.}}) {
        at.plume(at.middle + x, 320, 360, "#9a6068");
        at.ship(at.middle + x, 360, size);
        at.fire(at.middle + x, 342, size * .7);
    }
    // The gap of 760 reaches 380 to each side, and the outermost ships, at -330 and 300, lie
    // within it.
    at.cliffs(366, 420, 760, "#d0482c");
    at.water(360, at.bank);
    at.ground(at.bank - 8);
    at.square(at.middle, 800, 2300, 520, "#f0c090");
    at.nearer();
    at.pine(120, 690, 520);
    // A negative size turns the tree round: it is 480 high and leans the other way from its
    // partner on the left.
    at.pine(at.right - 120, 680, -480);
    at.tufts("#b86838", "#ffd880");
    at.falling("#ffb850", 14);
    at.glints(370, 490);
}

// Yellow earth, which shakes when the white riders come.
void yellowEarth(Place& at) {
    at.sky(at.middle + 560, 130, .3);
    at.crags(450, 190, 520, "#d8a070");
    at.mist(440, 90, .7);
    at.hills(500, 150, 800, "#e8bc78");
    at.wall(470, 60, "#d8b080");
    at.gate(at.middle - 330, 474, 260);
    at.tower(at.middle + 200, 410, 170, 2);
    // A second, lower range before the wall, the gate and the tower. Painted after them, it covers
    // their feet where it is high enough, so they seem to stand behind a rise.
    at.hills(560, 110, 640, "#f0c888");
    at.ground(540);
    at.square(at.middle, 820, 2300, 480, "#fae0a8");
    for (const double x : {-700., 640.}) at.tent(at.middle + x, 590, 190, "#f0f0f0");
    at.nearer();
    for (const double side : {110., at.right - 110}) at.banner(side, 660, 560, "#f4f0e4", "horse");
    at.tufts("#c8963c", "#fff4d0");
    at.falling("#f8dca0", 12);
}

// Who has this mountain has the way to Shu.
void fortMountain(Place& at) {
    at.sky(at.middle - 420, 130, .5);
    // The last number lets snow lie on about the upper quarter of the height, with an uneven lower
    // edge.
    at.crags(500, 420, 360, "#5c94a8", .25);
    at.mist(480, 100, .8);
    at.peaks(540, 300, 520, "#4f8f88");
    at.stand("mountain fort", at.middle + 190, 430, 260);
    // Reaches from 450 to 590 and so veils the foot of the peaks after the fort has been placed at
    // 430.
    at.mist(520, 70, .7);
    // Multiplication and remainder go from left to right, so the y steps through 530, 558, 544 and
    // the size through 130, 208, 182, 156. As 3 and 4 share no factor, a pair comes back only
    // after twelve firs. The ground at 520 then covers their feet.
    for (int i = 0; i < 15; ++i)
        at.fir(at.right * (i + .4) / 15, 530 + i * 5 % 3 * 14, 130 + i * 7 % 4 * 26, "#3a9070");
    at.ground(520);
    at.square(at.middle, 820, 2300, 480, "#d8dca0");
    at.nearer();
    for (const auto& [x, y, size] : {std::tuple{60., 680., 560.}, {240., 620., 360.}}) {
        at.fir(x, y, size, "#2f8868");
        at.fir(at.right - x, y, size, "#2f8868");
    }
    at.tufts("#3f9058", "#f0e8ff");
    at.birds(6);
}

// Seven hundred miles of camps in the woods.
void longCamp(Place& at) {
    at.sky(at.middle + 260, 120, .5);
    at.hills(450, 260, 620, "#58a060");
    at.mist(440, 70, .5);
    at.woods(480, 150, 80, "#4f9c48");
    at.ground(480);
    // Odd tents stand 36 lower and are 30 larger, which makes a second, nearer row. Those whose
    // number divides by three, from the first on, are golden and the others red.
    for (int i = 0; i < 13; ++i)
        at.tent(at.right * (i + .5) / 13, 520 + i % 2 * 36, 150 + i % 2 * 30, i % 3 ? "#d8403a" : "#f0b030");
    at.plume(at.middle + 640, 470, 420, "#a88878");
    at.fire(at.middle + 640, 510, 120);
    at.square(at.middle, 830, 2300, 460, "#ecd898");
    at.nearer();
    at.tree(90, 680, 560, "#4f9c3c");
    at.tree(at.right - 90, 680, 540, "#4f9c3c");
    at.tufts("#3f8838", "#ff7868");
    for (const double x : {-560., 40.}) at.smoke(at.middle + x, 420);
}

// Autumn wind over the plain, and a last camp.
void autumnPlain(Place& at) {
    at.sky(at.middle - 300, 300, .6);
    at.hills(460, 200, 560, "#c88a68");
    at.mist(450, 80, .8);
    at.woods(490, 90, 72, "#e88a34");
    // A lower wood before the higher one: its tops begin 50 above 500, those behind 90 above 490,
    // so both colours are seen.
    at.woods(500, 50, 64, "#f0b840");
    at.ground(496);
    for (const double x : {-420., -200., 240., 470.}) at.tent(at.middle + x, 560, 190, "#3f9a58");
    at.square(at.middle, 830, 2300, 460, "#f6dca0");
    at.nearer();
    at.lanterns({240, 230}, {at.right - 240, 230}, 7, 84);
    at.tree(110, 690, 600, "#e8582e");
    at.tree(at.right - 100, 690, 560, "#f09a2c");
    at.tufts("#d08a30", "#fff0b0");
    at.falling("#f07830", 14);
}

// Where there is no way, over ice.
void iceWay(Place& at) {
    at.sky(at.middle + 380, 140, .5);
    at.crags(500, 470, 330, "#7a9cc8", .9);
    at.mist(480, 110, .7);
    at.crags(560, 260, 420, "#88a4cc", .8);
    at.mist(540, 60, .7);
    // The uneven rows of the fort mountain again, here with steps of 30 in size, from 120 to 210.
    // Snow covers .9 of the width it has on the near firs.
    for (int i = 0; i < 13; ++i)
        at.fir(at.right * (i + .4) / 13, 540 + i * 5 % 3 * 14, 120 + i * 7 % 4 * 30, "#3f8088", .9);
    at.ground(530);
    at.square(at.middle, 830, 2300, 460, "#f4faff");
    at.nearer();
    for (const auto& [x, y, size] : {std::tuple{60., 690., 560.}, {240., 630., 360.}}) {
        at.fir(x, y, size, "#2f7878", 1);
        at.fir(at.right - x, y, size, "#2f7878", 1);
    }
    // No tufts grow here, unlike in the other eleven scenes, so the foot of the picture is left to
    // the firs and the snow.
    at.falling("#ffffff", 24);
}

// Ships from Shu before the last fortress.
void stoneTown(Place& at) {
    at.sky(at.middle + 120, 330, .55);
    at.peaks(360, 230, 360, "#9a88b8");
    at.mist(350, 80, .9);
    at.wall(370, 100, "#d8c0c0");
    for (const double x : {-640., -300., 300., 640.}) at.tower(at.middle + x, 290, 195, 2);
    at.gate(at.middle, 374, 300);
    at.water(370, at.bank);
    // Size follows depth: 140 at 420, 170 at 446, 190 at 462 and 210 at 478. Keep to this when a
    // ship is moved.
    for (const auto& [x, y, size] :
         {std::tuple{-640., 420., 140.}, {-300., 462., 190.}, {330., 446., 170.}, {640., 478., 210.}})
        at.ship(at.middle + x, y, size);
    at.ground(at.bank - 8);
    at.square(at.middle, 800, 2300, 500, "#f6dcc0");
    at.nearer();
    at.tree(100, 700, 540, "#f490b0");
    at.tree(at.right - 100, 700, 520, "#f490b0");
    at.tufts("#7aa050", "#ffb8d0");
    at.glints(380, 490);
    at.falling("#ffb8d0", 8);
}
}  // namespace

// The seven colours go by position, so two that are swapped still compile and merely give a wrong
// light. The map sorts its keys as text, which puts 10, 11 and 12 before 2: look chapters up by
// key and don't count on their order. It is filled before main, so static objects of other files
// can't rely on it.
const std::map<QString, Place::Scene> kChapters{
    // zenith, sky, sun, air, far, ground, near
    {"Tex_Checkpoint_1",
     {{"#4a9cd8", "#fce0a0", "#fff0b0", "#fbe8c0", "#c8a868", "#ecd078", "#c09038"}, turbans}},
    {"Tex_Checkpoint_2",
     {{"#4888d0", "#ffd8a0", "#fff0b8", "#ffe0b8", "#c08058", "#e8b878", "#b87840"}, tigerGate}},
    {"Tex_Checkpoint_3",
     {{"#4a8c9c", "#b8dcd0", "#f4fff0", "#dcece0", "#6a9a98", "#a8c890", "#5a9070"}, flood}},
    {"Tex_Checkpoint_4",
     {{"#6a3c88", "#ff9858", "#ffe088", "#ffb070", "#985070", "#d89070", "#8a5060"}, granary}},
    {"Tex_Checkpoint_5",
     {{"#48a4c8", "#c0ecd8", "#fffcd8", "#e4f6e4", "#68a898", "#b0d878", "#60a050"}, longBridge}},
    {"Tex_Checkpoint_6",
     {{"#8a4a78", "#ffa060", "#fff0a0", "#ffc890", "#a86068", "#e0a068", "#a85c40"}, redCliffs}},
    {"Tex_Checkpoint_7",
     {{"#58b0d8", "#fff0c0", "#ffffe0", "#fff0cc", "#d8a878", "#f4d088", "#d8a050"}, yellowEarth}},
    {"Tex_Checkpoint_8",
     {{"#2c78b8", "#a0dce8", "#ffffe0", "#d8f0ec", "#4f8f88", "#98cc80", "#3f8860"}, fortMountain}},
    {"Tex_Checkpoint_9",
     {{"#3890d8", "#b8e8f0", "#fffbd0", "#e4f4d8", "#58a060", "#98c858", "#4a8c3c"}, longCamp}},
    {"Tex_Checkpoint_10",
     {{"#7a6cb8", "#ffc488", "#fff0a8", "#ffdcb0", "#b88878", "#ecc070", "#c08438"}, autumnPlain}},
    {"Tex_Checkpoint_11",
     {{"#3c84d8", "#c4e4fc", "#ffffff", "#e8f4ff", "#88a4cc", "#eef6ff", "#b0ccf0"}, iceWay}},
    {"Tex_Checkpoint_12",
     {{"#7c80d0", "#ffc4b8", "#fff4c8", "#ffe0d0", "#a890b8", "#c8d088", "#88a858"}, stoneTown}},
};

#include "engine/qt/Things.h"

#include "engine/qt/Armoury.h"

namespace {
const QColor kGold("#e8b64c"), kLeather("#6b4429");

void drawChest(Ink& ink, const QColor& wood, bool isOpen) {
    ink.draw("M 12 46 L 88 46 L 85 88 L 15 88 Z", wood);
    ink.stroke("M 15 67 L 85 67", shaded(wood, .35), 2.4);
    ink.draw("M 18 50 L 30 50 L 30 88 L 20 88 Z", kGold, 2.4);
    ink.draw("M 82 50 L 70 50 L 70 88 L 80 88 Z", kGold, 2.4);
    if (isOpen) {
        ink.draw("M 11 40 Q 8 8 26 5 L 74 5 Q 92 8 89 40 Z", kGold);
        ink.draw("M 18 40 Q 16 14 30 12 L 70 12 Q 84 14 82 40 Z", shaded(wood, .55), 2.4);
        ink.draw("M 10 40 L 90 40 L 92 54 L 8 54 Z", shaded(wood, .85));
    } else {
        ink.draw("M 9 46 Q 9 16 28 14 L 72 14 Q 91 16 91 46 Z", lit(wood, .12));
        ink.stroke("M 14 31 L 86 31", shaded(wood, .35), 2.4);
        ink.draw("M 20 15 Q 17 30 17 44 L 29 44 Q 29 30 32 14 Z", kGold, 2.4);
        ink.draw("M 80 15 Q 83 30 83 44 L 71 44 Q 71 30 68 14 Z", kGold, 2.4);
    }
    if (isOpen) ink.painter().translate(0, 8);
    ink.draw("M 6 41 L 94 41 L 94 52 L 6 52 Z", kGold);
    ink.draw("M 39 36 L 61 36 L 61 58 Q 50 70 39 58 Z", lit(kGold, .35));
    ink.stroke("M 50 46 L 50 55", shaded(kLeather, .6), 6);
}

void drawArmour(Ink& ink, const QColor& plates) {
    ink.draw("M 28 14 Q 50 26 72 14 L 79 40 L 75 88 Q 50 97 25 88 L 21 40 Z", plates);
    ink.stroke("M 27 42 Q 50 51 73 42 M 26 53 Q 50 62 74 53 M 27 76 Q 50 85 73 76", kGold, 3);
    ink.draw("M 24 60 Q 50 70 76 60 L 76 70 Q 50 80 24 70 Z", kLeather, 2.4);
    ink.draw("M 42 33 Q 42 25 50 25 Q 58 25 58 33 Q 58 41 50 41 Q 42 41 42 33 Z", kGold, 2.4);
    ink.draw("M 6 38 Q 7 11 32 10 L 33 32 Q 20 44 6 38 Z", lit(plates, .15));
    ink.draw("M 94 38 Q 93 11 68 10 L 67 32 Q 80 44 94 38 Z", lit(plates, .15));
    ink.stroke("M 11 31 Q 20 32 29 25 M 89 31 Q 80 32 71 25", kGold, 3);
}

void drawHelmet(Ink& ink, const QColor& metal) {
    ink.draw("M 24 56 L 76 56 L 72 86 Q 50 92 28 86 Z", shaded(metal, .8));
    ink.draw("M 16 54 L 37 58 L 35 92 Q 20 94 10 86 Q 17 70 16 54 Z", metal);
    ink.draw("M 84 54 L 63 58 L 65 92 Q 80 94 90 86 Q 83 70 84 54 Z", metal);
    ink.stroke("M 17 68 L 34 71 M 15 79 L 33 82 M 83 68 L 66 71 M 85 79 L 67 82", kGold, 2.6);
    ink.draw("M 50 20 Q 38 2 60 4 Q 84 6 82 34 Q 72 20 50 20 Z", "#d4322a");
    ink.draw("M 14 56 Q 14 22 50 18 Q 86 22 86 56 Q 50 42 14 56 Z", lit(metal, .1));
    ink.draw("M 10 58 Q 50 38 90 58 L 88 68 Q 50 50 12 68 Z", kGold);
    ink.draw("M 50 30 L 58 44 L 50 56 L 42 44 Z", "#d4322a", 2.4);
}

void drawBelt(Ink& ink, const QColor& colour) {
    ink.draw("M 6 40 Q 50 10 94 40 L 92 54 Q 50 30 8 54 Z", shaded(colour, .55));
    ink.draw("M 6 40 Q 50 70 94 40 L 92 66 Q 50 98 8 66 Z", colour);
    ink.stroke("M 12 51 Q 50 78 88 51", kGold, 3);
    ink.draw("M 33 50 L 67 50 L 67 86 L 33 86 Z", kGold);
    ink.draw("M 50 56 L 60 68 L 50 80 L 40 68 Z", "#3fa67c", 2.4);
}

void drawIngot(Ink& ink, const QColor& metal) {
    ink.draw("M 4 24 Q 22 46 50 46 Q 78 46 96 24 Q 88 72 50 72 Q 12 72 4 24 Z", shaded(metal, .3));
    ink.draw("M 26 52 Q 26 28 50 28 Q 74 28 74 52 Q 62 64 50 64 Q 38 64 26 52 Z", lit(metal, .3));
    ink.draw("M 4 24 Q 16 62 50 62 Q 84 62 96 24 Q 98 86 50 86 Q 2 86 4 24 Z", metal);
    ink.stroke("M 36 44 Q 39 36 48 35 M 15 58 Q 20 74 38 78", lit(metal, .8), 4);
}

// With a hole, to be strung on a cord.
void drawCoin(Ink& ink, const QColor& metal) {
    ink.draw(
        "M 50 8 C 73 8 92 27 92 50 C 92 73 73 92 50 92 C 27 92 8 73 8 50 C 8 27 27 8 50 8 Z "
        "M 37 37 L 37 63 L 63 63 L 63 37 Z",
        metal);
    ink.stroke("M 50 15 C 69 15 85 31 85 50 C 85 69 69 85 50 85 C 31 85 15 69 15 50 C 15 31 31 15 50 15",
               lit(metal, .6), 2.6);
    ink.stroke(
        "M 43 22 L 57 22 M 50 18 L 50 30 M 43 78 L 57 78 M 50 70 L 50 82 M 22 43 L 30 57 M 30 43 L 22 57 "
        "M 70 50 L 80 50 M 75 43 L 75 57",
        shaded(metal, .55), 3.4);
}
}  // namespace

void drawThing(Ink& ink, const QString& name, const QColor& colour) {
    if (name == "chest" || name == "openChest") return drawChest(ink, colour, name == "openChest");
    if (name == "armour") return drawArmour(ink, colour);
    if (name == "helmet") return drawHelmet(ink, colour);
    if (name == "belt") return drawBelt(ink, colour);
    if (name == "ingot") return drawIngot(ink, colour);
    if (name == "coin") return drawCoin(ink, colour);
    auto& p = ink.painter();
    p.save();
    p.translate(58, 42);
    p.rotate(32);
    p.translate(-21, 148);  // its blade is what matters
    Weaponry::of("🔱").draw(ink, kGold);
    p.restore();
}

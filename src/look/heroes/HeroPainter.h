#pragma once
#include <QColor>
#include <QString>
#include <optional>
#include <string>

#include "engine/qt/PictureStore.h"
#include "look/ColourMatrix.h"

// What tells one hero from another at a glance.
struct HeroLook {
    QString words;   // as Appearance.h reads them
    QString weapon;  // as Armoury.h reads it
    QColor robe;
    QColor ring;      // on the ground
    int quality = 0;  // the higher, the richer the dress
};

// The parts of a hero that move by themselves, from the back to the front. The body carries the others and
// has no picture.
enum Joint : std::size_t {
    Body,
    Ground,
    Cape,
    Hair,  // what swings behind the head: also feathers and ribbons
    OffHand,
    FarLeg,
    NearLeg,
    Skirt,
    Chest,
    Head,
    Beard,  // one that hangs down
    Weapon,
    Arm,
    kJoints
};

// What a face shows.
enum Mood : std::size_t { Calm, Blink, Strike, Hurt, Joy, Dead, kMoods };
inline constexpr std::array kMoodNames{"calm", "blink", "strike", "hurt", "joy", "dead"};

// Draws a hero's joints, with that many pixels to a design unit, and after them what each mood but the first
// changes in his face.
Layers paintHero(const HeroLook& look, double pixels, const ColourMatrix& colours);

// How a hero of assets/look/heroes.tsv looks.
std::optional<HeroLook> lookOf(const QString& model);

// His portrait, in a square; false when nobody has that name.
bool paintHead(QPainter& painter, const QString& model, int side);

// How a weapon is used: "swing", "thrust", "shoot", "cast" ...
std::string weaponUse(const QString& weapon);

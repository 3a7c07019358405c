#pragma once
#include <QColor>
#include <QString>
#include <string>

#include "engine/ColourMatrix.h"
#include "engine/qt/PictureStore.h"

// What tells one hero from another at a glance.
struct HeroLook {
    QString face, weapon;  // emoji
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
    OffHand,
    FarLeg,
    NearLeg,
    Skirt,
    Chest,
    Head,
    Weapon,
    Arm,
    kJoints
};

// Draws a hero's joints, with that many pixels to a design unit.
Layers paintHero(const HeroLook& look, double pixels, const ColourMatrix& colours);

// How a weapon is used: "swing", "thrust", "shoot", "cast" ...
std::string weaponUse(const QString& weapon);

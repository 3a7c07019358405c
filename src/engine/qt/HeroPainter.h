#pragma once
#include <QColor>
#include <QImage>
#include <QString>
#include <array>
#include <string>

// What tells one hero from another at a glance.
struct HeroLook {
    QString face, weapon;  // emoji
    QColor robe;
    QColor ring;      // on the ground
    int quality = 0;  // the higher, the richer the dress

    friend bool operator==(const HeroLook&, const HeroLook&) = default;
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

struct JointPicture {
    QPointF pivot;  // where it turns, in design units from the ground between the feet
    QRectF place;   // of the picture, from the pivot
    QImage picture;
};
using HeroPictures = std::array<JointPicture, kJoints>;

// Draws a part of a hero, with that many pixels to a design unit.
JointPicture paintJoint(const HeroLook& look, std::size_t joint, double pixels);

// How a weapon is used: "swing", "thrust", "shoot", "cast" ...
std::string weaponUse(const QString& weapon);

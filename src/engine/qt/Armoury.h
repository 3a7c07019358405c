#pragma once
#include "engine/qt/Ink.h"

// How a weapon is held and looks, from assets/look/weapons.tsv. What isn't listed there is held up to cast
// with.
struct Weaponry {
    QString glyph;
    QString use = "cast";
    double length = 58;
    QPointF grip{.5, .85}, tip{.5, .1};  // in parts of the emoji's box; both 0 for a blade that is drawn
    double pole = 0;                     // how long it is, if there is one

    static Weaponry of(const QString& glyph);

    // As the hand holds it, with the hand at the origin.
    void draw(Ink& ink, const QColor& metal) const;

private:
    void drawSword(Ink& ink, const QColor& metal) const;
    static void drawGlaive(Ink& ink, const QColor& metal);
    static void drawHalberd(Ink& ink, const QColor& metal);
};

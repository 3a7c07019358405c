#pragma once
#include "look/Ink.h"

// How a weapon is held, from assets/look/weapons.tsv. What isn't listed there is held up to cast with.
struct Weaponry {
    QString thing;  // as things.txt has it
    QString use = "cast";
    double size = 84;      // of its box
    QPointF grip{50, 88};  // in there
    double turn = 24;      // from upright

    static Weaponry of(const QString& words);

    // As the hand holds it, with the hand at the origin.
    void draw(Ink& ink) const;
};

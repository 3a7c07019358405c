#pragma once
#include <array>
#include <vector>

#include "look/Drawing.h"

// A thing by a few words, such as "blue stone", in its own box of 100 x 100. assets/look/things.txt has them
// all.
class Thing {
public:
    explicit Thing(const QString& words);

    // What it takes up of that box, or beyond it. Null when it isn't there, or a part of it.
    QRectF room() const;
    void draw(Ink& ink) const;

private:
    using Colours = std::array<QColor, 2>;  // what "main" and "trim" mean
    struct Part {
        QTransform place;
        Colours colours;
        Drawing strokes;
    };
    bool add(const QString& words, const QTransform& place, const Colours& around);

    std::vector<Part> parts_;  // from the back to the front
};

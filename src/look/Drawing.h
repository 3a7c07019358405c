#pragma once
#include <vector>

#include "look/Ink.h"

// A part of a picture, as the files in assets/look/ write it down: a line for each stroke of the brush.
//   shape COLOUR OUTLINE  is lit from the upper left and has a line of ink around it
//   solid COLOUR OUTLINE  also has an edge of light, and one of shade
//   patch COLOUR OUTLINE  lies on the last shape, and ends where that does
//   line COLOUR OUTLINE   is thin at both ends
// A number before the outline is the width of the line. A colour is a name that whoever draws knows, and may
// be lighter or darker by some tenths: "skin", "skin+2", "skin-3".
class Drawing {
public:
    enum Kind { Shape, Solid, Patch, Line };
    using Palette = std::function<QColor(const QString& name)>;

    void add(const QString& line);
    void draw(Ink& ink, const Palette& palette) const;
    QRectF bounds(const QTransform& place) const;  // without the width of its lines

private:
    struct Stroke {
        Kind kind;
        QString colour;
        double tone;  // lighter, or darker below 0
        double width;
        QPainterPath path;
    };
    std::vector<Stroke> strokes_;
};

#include "look/Drawing.h"

#include <QRegularExpression>
#include <map>

namespace {
struct Brush {
    Drawing::Kind kind;
    double width;
};
const std::map<QString, Brush> kBrushes{{"shape", {Drawing::Shape, 2.8}},
                                        {"solid", {Drawing::Solid, 2.8}},
                                        {"patch", {Drawing::Patch, 0}},
                                        {"line", {Drawing::Line, 2.4}}};
}  // namespace

void Drawing::add(const QString& line) {
    auto words = line.split(' ', Qt::SkipEmptyParts);
    const auto brush = kBrushes.at(words.takeFirst());
    Stroke stroke{brush.kind, words.takeFirst(), 0, brush.width, {}};
    static const QRegularExpression sign("[+-]");
    if (const auto tone = stroke.colour.indexOf(sign); tone > 0) {
        stroke.tone = stroke.colour.mid(tone).toDouble() / 10;
        stroke.colour.truncate(tone);
    }
    if (words.first() != "M") stroke.width = words.takeFirst().toDouble();
    while (!words.isEmpty()) {  // a brush draws one line after the other
        const auto end = stroke.kind == Line ? words.indexOf("M", 1) : -1;
        stroke.path = outlined(words.mid(0, end));
        if (stroke.kind == Line) stroke.path = brushed(stroke.path, stroke.width);
        strokes_.push_back(stroke);
        words = end < 0 ? QStringList() : words.mid(end);
    }
}

QRectF Drawing::bounds(const QTransform& place) const {
    QRectF bounds;
    for (const auto& stroke : strokes_)
        if (stroke.kind != Patch) bounds |= place.map(stroke.path).boundingRect();
    return bounds;
}

void Drawing::draw(Ink& ink, const Palette& palette) const {
    const auto colourOf = [&](const Stroke& stroke) {
        const auto plain = palette(stroke.colour);
        return stroke.tone < 0   ? shaded(plain, -stroke.tone)
               : stroke.tone > 0 ? lit(plain, stroke.tone)
                                 : plain;
    };
    for (auto stroke = strokes_.begin(); stroke != strokes_.end();) {
        const auto& first = *stroke++;
        if (first.kind == Line) {
            ink.painter().fillPath(first.path, colourOf(first));
            continue;
        }
        const auto patches = stroke;
        while (stroke != strokes_.end() && stroke->kind == Patch) ++stroke;
        ink.draw(first.path, colourOf(first), first.width, [&] {
            if (first.kind == Solid) ink.model(first.path, first.width);
            for (auto patch = patches; patch != stroke; ++patch)
                ink.painter().fillPath(patch->path, colourOf(*patch));
        });
    }
}

#include <cmath>

#include "engine/qt/Painters.h"
#include "engine/qt/Place.h"

// With a wet brush: thin, so that ink can be read on it.
namespace {
using Path = QPainterPath;

void stroke(QPainter& p, const Path& way, double width, const QColor& ink) {
    p.fillPath(brushed(way, width), ink);
}

// Dark at its crest, and gone where the mist begins.
void peak(QPainter& p, const QPointF& foot, double height, double half, const QColor& ink) {
    const auto crest = [&](double part) {  // from -1 to 1
        const double rough = unevenness(foot.x() * .01 + part * 3, height * .01) * .07;
        return foot + QPointF(part * half,
                              -height * (std::pow(1 - std::pow(std::abs(part), 1.7), .9) * (1 + rough)));
    };
    Path shape(crest(-1));
    for (int i = -24; i <= 25; ++i) shape.lineTo(crest(i / 25.));
    QLinearGradient wash(0, foot.y() - height, 0, foot.y());
    wash.setColorAt(0, ink);
    wash.setColorAt(.35, faint(ink, ink.alphaF() * .6));
    wash.setColorAt(.8, faint(ink, 0));
    p.fillPath(shape, wash);
    for (const double part : {-.34, -.12, .1, .3}) {  // its folds
        const auto from = crest(part), to = from + QPointF(part * half * .5, height * (.3 - part * .3));
        Path fold(from + QPointF(0, height * .03));
        fold.quadTo((from + to) / 2 + QPointF(half * .06, 0), to);
        stroke(p, fold, half * .07, faint(ink, ink.alphaF() * .3));
    }
}

void bamboo(QPainter& p, const QPointF& root, double size, const QColor& ink) {
    for (const auto& [in, height, lean] : {std::array{.0, 1., .1}, {.13, .78, .2}, {-.1, .56, .02}}) {
        const auto at = [&](double part) {
            return root + QPointF(size * (in + lean * part * part), -size * height * part);
        };
        for (int i = 0; i < 7; ++i) {
            const QLineF joint(at(i / 7.), at((i + .9) / 7));
            p.setPen(QPen(ink, size * .022 * (1.2 - i * .07), Qt::SolidLine, Qt::FlatCap));
            p.drawLine(joint);
            if (i < 2) continue;
            const double way = i % 2 ? 1 : -1;
            for (const double turn : {.2, .75, 1.25}) {
                const QPointF tip(way * std::cos(turn) * size * .17, std::sin(turn) * size * .17);
                Path leaf(joint.p2());
                leaf.quadTo(joint.p2() + tip / 2 - QPointF(0, size * .03), joint.p2() + tip);
                stroke(p, leaf, size * .028, ink);
            }
        }
    }
}

Path bough(const QPointF& root, double size, double rise) {
    Path way(root);
    way.cubicTo(root + QPointF(size * .3, -size * .1), root + QPointF(size * .4, -size * rise),
                root + QPointF(size, -size * rise * 1.2));
    return way;
}

void blossom(QPainter& p, const QPointF& root, double size, const QColor& ink) {
    for (const auto& [length, rise] : {std::pair{1., .5}, {.7, 1.}, {.5, .16}}) {
        const auto way = bough(root, size * length, rise);
        stroke(p, way, size * .05 * length, ink);
        for (int i = 3; i < 10; ++i) {
            const auto at = way.pointAtPercent(i / 9.9) + QPointF(0, (i % 3 - 1) * size * .03);
            const double petal = size * (.02 + i % 2 * .006);
            for (int turn = 0; turn < 5; ++turn) {
                const QPointF to(std::cos(turn * 1.257 + i) * petal, std::sin(turn * 1.257 + i) * petal);
                p.setPen(Qt::NoPen);
                p.setBrush(QColor(226, 84, 110, 54));
                p.drawEllipse(at + to, petal * .8, petal * .8);
            }
        }
    }
}

void pine(QPainter& p, const QPointF& root, double size, const QColor& ink) {
    const auto at = [&](double in, double up) { return root + QPointF(size * in, -size * up); };
    Path trunk(at(.04, 0));
    trunk.cubicTo(at(.16, .3), at(-.02, .46), at(.2, .8));
    stroke(p, trunk, size * .07, ink);
    for (const auto& [up, in, high] :
         {std::array{.5, .44, .56}, {.36, .36, .3}, {.66, .02, .74}, {.78, .3, .88}}) {
        Path way(trunk.pointAtPercent(up));
        way.quadTo(at(in * .6, high - .06), at(in, high));
        stroke(p, way, size * .026, ink);
        for (int fan = -1; fan <= 1; ++fan)
            for (int needle = 0; needle < 19; ++needle) {
                const double turn = M_PI * (needle / 18. + 1);
                const auto from = at(in + fan * .1, high + .02 - std::abs(fan) * .03);
                Path blade(from);
                blade.lineTo(from + QPointF(std::cos(turn) * size * .1, std::sin(turn) * size * .065));
                stroke(p, blade, size * .009, ink);
            }
    }
}
}  // namespace

void paintMural(QPainter& p, const QRectF& sheet, const QString& area) {
    const auto place = kAreas.find(area);
    const QColor sepia("#8a6a48");
    const auto far = place == kAreas.end() ? sepia : mixed(place->second.colours.far, sepia, .2);
    const auto near = place == kAreas.end() ? sepia : mixed(place->second.colours.near, sepia, .3);
    const double size = std::min(sheet.height() * .7, 620.), foot = sheet.bottom(), right = sheet.right();
    p.save();
    p.setClipRect(sheet);
    p.setPen(Qt::NoPen);
    const QPointF sun(right - size * .12, foot - size * .8);
    QLinearGradient dawn(sun - QPointF(0, size * .09), sun + QPointF(0, size * .09));
    dawn.setColorAt(0, QColor(214, 70, 44, 76));
    dawn.setColorAt(1, QColor(214, 70, 44, 10));
    p.setBrush(dawn);
    p.drawEllipse(sun, size * .09, size * .09);
    for (const auto& [in, height, half] :
         {std::array{1.9, .34, .3}, {1.4, .5, .26}, {.86, .7, .24}, {.2, .56, .3}, {2.5, .2, .4}})
        peak(p, {right - size * in, foot - size * .06}, size * height, size * half, faint(far, .16));
    for (const auto& [in, height, half] : {std::array{1.14, .46, .22}, {.52, .84, .25}, {-.04, .6, .24}})
        peak(p, {right - size * in, foot}, size * height, size * half, faint(mixed(far, near, .4), .15));
    static const std::map<QString, void (*)(QPainter&, const QPointF&, double, const QColor&)> kPlants{
        {"teahouse", bamboo}, {"village", bamboo},   {"terraces", bamboo}, {"study", bamboo},
        {"canal", bamboo},    {"blossoms", blossom}, {"orchard", blossom}, {"gate", blossom},
        {"town", blossom},    {"market", blossom}};
    const auto plant = kPlants.find(area);
    (plant == kPlants.end() ? pine : plant->second)(p, {sheet.left() - size * .03, foot - size * .02},
                                                    size * .8, faint(near, .27));
    p.restore();
}

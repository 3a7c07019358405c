#include <cmath>

#include "look/Painters.h"
#include "look/places/Place.h"

// With a wet brush: thin, so that ink can be read on it.
namespace {
using Path = QPainterPath;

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
        p.fillPath(brushed(fold, half * .07), faint(ink, ink.alphaF() * .3));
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
    dawn.setColorAt(0, QColor(214, 70, 44, 50));
    dawn.setColorAt(1, QColor(214, 70, 44, 10));
    p.setBrush(dawn);
    p.drawEllipse(sun, size * .09, size * .09);
    for (const auto& [in, height, half] :
         {std::array{1.9, .34, .3}, {1.4, .5, .26}, {.86, .7, .24}, {.2, .56, .3}, {2.5, .2, .4}})
        peak(p, {right - size * in, foot - size * .06}, size * height, size * half, faint(far, .12));
    for (const auto& [in, height, half] : {std::array{1.14, .46, .22}, {.52, .84, .25}, {-.04, .6, .24}})
        peak(p, {right - size * in, foot}, size * height, size * half, faint(mixed(far, near, .4), .11));
    p.restore();
}

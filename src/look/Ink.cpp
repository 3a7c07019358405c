#include "look/Ink.h"

#include <cmath>

namespace {
// The light comes from the upper left.
QBrush lightOn(const QRectF& place, const QColor& colour) {
    QLinearGradient light(place.topLeft(), place.bottomRight());
    light.setColorAt(0, lit(colour, .28));
    light.setColorAt(.45, colour);
    light.setColorAt(1, shaded(colour, .42));
    return light;
}

// A curve through all points, which heads at each of them from the one before to the one after.
void softly(QPainterPath& path, const std::vector<QPointF>& points, bool round) {
    const auto count = points.size() - (round && points.front() == points.back());
    const auto heading = [&](std::size_t at) -> QPointF {
        if (!round && (at == 0 || at + 1 == count)) return {};
        const QPointF way = points[(at + 1) % count] - points[(at + count - 1) % count];
        return way / std::max(std::hypot(way.x(), way.y()), 1e-6);
    };
    for (std::size_t i = 0; i + 1 < count + round; ++i) {
        const QPointF from = points[i], to = points[(i + 1) % count];
        const double reach = .38 * std::hypot(to.x() - from.x(), to.y() - from.y());
        QPointF first = from + heading(i) * reach, second = to - heading((i + 1) % count) * reach;
        if (first == from) first = (from + second) / 2;
        if (second == to) second = (to + first) / 2;
        path.cubicTo(first, second, to);
    }
}

// Points along the whole path, about three units from each other.
std::vector<QPointF> evenly(const QPainterPath& path) {
    constexpr double kFine = 4;  // how much closer than a unit it keeps to the curves
    const auto corners = path.toSubpathPolygons(QTransform::fromScale(kFine, kFine)).value(0);
    const double length = path.length(), steps = std::clamp(std::round(length / 3), 10., 60.);
    std::vector points{path.pointAtPercent(0)};
    double walked = 0;
    for (qsizetype i = 1; i < corners.size(); ++i) {
        const QLineF side(corners[i - 1] / kFine, corners[i] / kFine);
        double next = 0;
        while ((next = length * static_cast<double>(points.size()) / steps) < walked + side.length())
            points.push_back(side.pointAt((next - walked) / side.length()));
        walked += side.length();
    }
    if (points.size() > steps) points.pop_back();  // it may have been a hair shorter than its curves
    points.push_back(path.currentPosition());
    return points;
}
}  // namespace

QColor lit(const QColor& colour, double share) { return mixed(colour, "#fff2d0", share); }
QColor shaded(const QColor& colour, double share) { return mixed(colour, "#1a0b1c", share); }

QColor faint(QColor colour, double alpha) {
    colour.setAlphaF(static_cast<float>(alpha));
    return colour;
}

void recolour(QImage& picture, const ColourMatrix& colours) {
    for (int y = 0; y < picture.height(); ++y) {
        auto* line = reinterpret_cast<QRgb*>(picture.scanLine(y));
        for (auto* dot = line; dot != line + picture.width(); ++dot) {
            const int old[]{qRed(*dot), qGreen(*dot), qBlue(*dot), qAlpha(*dot)};
            const auto part = [&](const std::array<float, 4>& row) {
                float sum = 0;
                for (std::size_t i = 0; i < 4; ++i) sum += row[i] * static_cast<float>(old[i]);
                return std::clamp(static_cast<int>(sum), 0, old[3]);
            };
            if (old[3]) *dot = qRgba(part(colours[0]), part(colours[1]), part(colours[2]), part(colours[3]));
        }
    }
}

QPainterPath outlined(const char* outline) { return outlined(QString(outline).split(' ')); }

QPainterPath outlined(const QStringList& words) {
    QPainterPath path;
    qsizetype at = 0;
    const auto point = [&] {
        at += 2;
        return QPointF(words[at - 2].toDouble(), words[at - 1].toDouble());
    };
    while (at < words.size()) {
        const auto step = words[at++];
        if (step == "M") path.moveTo(point());
        if (step == "L") path.lineTo(point());
        if (step == "Z") path.closeSubpath();
        if (step == "S") {
            std::vector points{path.currentPosition()};
            const bool isFirst =
                path.elementCount() > 0 && path.elementAt(path.elementCount() - 1).isMoveTo();
            while (at < words.size() && !words[at][0].isLetter()) points.push_back(point());
            softly(path, points, isFirst && words.value(at) == "Z");
        }
        if (step == "Q" || step == "C") {
            const auto first = point(), second = point();
            if (step == "Q")
                path.quadTo(first, second);
            else
                path.cubicTo(first, second, point());
        }
    }
    return path;
}

QPainterPath brushed(const QPainterPath& path, double width) {
    const auto way = evenly(path);
    const auto count = way.size();
    QPolygonF there, back;
    for (std::size_t i = 0; i < count; ++i) {
        const QLineF along(way[i > 0 ? i - 1 : 0], way[std::min(i + 1, count - 1)]);
        const double at = std::clamp(static_cast<double>(i) / static_cast<double>(count - 1), .02, .98);
        const double half = width / 2 * std::pow(std::sin(M_PI * at), .6) / along.length();
        const QPointF aside(along.dy() * half, -along.dx() * half);
        there << way[i] + aside;
        back.prepend(way[i] - aside);
    }
    QPainterPath stroke;
    stroke.setFillRule(Qt::WindingFill);
    stroke.addPolygon(there + back);
    return stroke;
}

void Ink::draw(const char* outline, const QColor& colour, double line) {
    const auto path = outlined(outline);
    draw(path, lightOn(path.boundingRect(), colour), line);
}

void Ink::draw(const QPainterPath& path, const QBrush& brush, double line) {
    line *= weight_;
    painter_.setPen(line > 0 ? QPen(lines_, line, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin) : Qt::NoPen);
    painter_.setBrush(brush);
    painter_.drawPath(path);
}

void Ink::draw(const QPainterPath& path, const QColor& colour, double line, const std::function<void()>& on) {
    line *= weight_;
    if (line > 0) painter_.fillPath(path.translated(line * .32, line * .4), lines_);
    painter_.fillPath(path, isFlat_ ? colour : lightOn(path.boundingRect(), colour));
    if (on) {
        painter_.save();
        painter_.setClipPath(path, Qt::IntersectClip);
        on();
        painter_.restore();
    }
    if (line > 0) painter_.strokePath(path, QPen(lines_, line, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

void Ink::model(const QPainterPath& path, double line) {
    if (isFlat_) return;
    const auto box = path.boundingRect();
    const double depth = std::min({box.width() * .12, box.height() * .12, 5.});
    const auto beyond = [&](double way) {
        QPainterPath rest;
        rest.addRect(box.adjusted(-20, -20, 20, 20));
        rest.addPath(path.translated(way, way * 1.2));
        return rest;
    };
    painter_.fillPath(beyond(-depth), faint("#1a0b1c", .3));
    painter_.fillPath(beyond(depth * .5 + line / 2), faint("#fff2d0", .4));
}

void Ink::stroke(const char* outline, const QColor& colour, double width) {
    painter_.strokePath(outlined(outline), QPen(colour, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

#include "engine/qt/Ink.h"

#include <cmath>

namespace {
const QColor kInk("#24120e");

// The light comes from the upper left.
QBrush lightOn(const QRectF& place, const QColor& colour) {
    QLinearGradient light(place.topLeft(), place.bottomRight());
    light.setColorAt(0, lit(colour, .28));
    light.setColorAt(.45, colour);
    light.setColorAt(1, shaded(colour, .42));
    return light;
}
}  // namespace

QColor mixed(const QColor& from, const QColor& to, double share) {
    const auto part = [&](int a, int b) { return a + static_cast<int>(std::lround((b - a) * share)); };
    return {part(from.red(), to.red()), part(from.green(), to.green()), part(from.blue(), to.blue())};
}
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

QPainterPath outlined(const char* outline) {
    QPainterPath path;
    const auto words = QString(outline).split(' ');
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

void Ink::draw(const char* outline, const QColor& colour, double line) {
    const auto path = outlined(outline);
    draw(path, lightOn(path.boundingRect(), colour), line);
}

void Ink::draw(const QPainterPath& path, const QBrush& brush, double line) {
    painter_.setPen(line > 0 ? QPen(kInk, line, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin) : Qt::NoPen);
    painter_.setBrush(brush);
    painter_.drawPath(path);
}

void Ink::stroke(const char* outline, const QColor& colour, double width) {
    painter_.strokePath(outlined(outline), QPen(colour, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

void Ink::emoji(const QString& glyph, double side, const QPainterPath& kept) {
    const int margin = static_cast<int>(std::ceil(kLine * pixels_)) + 1;
    const int length = static_cast<int>(std::ceil(side * pixels_));
    QImage drawn(length + 2 * margin, length + 2 * margin, QImage::Format_ARGB32_Premultiplied);
    drawn.fill(Qt::transparent);
    QPainter p(&drawn);
    p.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    p.translate(margin, margin);
    p.scale(length / kHead, length / kHead);
    QFont font("Noto Color Emoji");
    font.setPixelSize(100);
    p.setFont(font);
    p.drawText(QRectF(0, 0, kHead, kHead), Qt::AlignCenter, glyph);
    if (!kept.isEmpty()) {
        QPainterPath rest;
        rest.addRect(-1, -1, 3, 3);
        p.scale(kHead, kHead);
        p.setCompositionMode(QPainter::CompositionMode_DestinationOut);
        p.fillPath(rest - kept, Qt::black);
    }
    p.end();

    QImage silhouette = drawn, inked(drawn.size(), drawn.format());
    QPainter dark(&silhouette);
    dark.setCompositionMode(QPainter::CompositionMode_SourceIn);
    dark.fillRect(silhouette.rect(), kInk);
    dark.end();
    inked.fill(Qt::transparent);
    QPainter around(&inked);
    for (int angle = 0; angle < 360; angle += 20)
        around.drawImage(QLineF::fromPolar(kLine * .8 * pixels_, angle).p2().toPoint(), silhouette);
    around.drawImage(0, 0, drawn);
    around.end();

    painter_.save();
    painter_.scale(1 / pixels_, 1 / pixels_);
    painter_.drawImage(-margin, -margin, inked);
    painter_.restore();
}

#pragma once
#include <QImage>
#include <QPainter>
#include <QPainterPath>
#include <QStringList>
#include <functional>

#include "engine/qt/Colour.h"
#include "look/ColourMatrix.h"

// Draws as in a comic book: lit shapes, each with a line of ink around it. Outlines are written as
// "M x y L x y Q x y x y C x y x y x y Z". "S x y x y x y" goes softly through all these points, and round
// what has no corner: "M x y S x y x y Z".
class Ink {
public:
    static constexpr double kLine = 3.2;

    explicit Ink(QPainter& painter) : painter_(painter) {}
    // For what stands behind others: flat, with lines of that colour, and of less weight below 1.
    Ink(QPainter& painter, const QColor& lines, double weight)
        : painter_(painter), lines_(lines), weight_(weight), isFlat_(true) {}
    QPainter& painter() { return painter_; }

    void draw(const char* outline, const QColor& colour, double line = kLine);
    void draw(const QPainterPath& path, const QBrush& brush, double line = kLine);
    void stroke(const char* outline, const QColor& colour, double width);
    // Draws on what has just been drawn, and nowhere else; the line of ink comes over it.
    void draw(const QPainterPath& path, const QColor& colour, double line, const std::function<void()>& on);
    // An edge of light and one of shade, on what has just been drawn.
    void model(const QPainterPath& path, double line);

private:
    QPainter& painter_;
    QColor lines_{0x24, 0x12, 0x0e};
    double weight_ = 1;
    bool isFlat_ = false;
};

QPainterPath outlined(const char* outline);
QPainterPath outlined(const QStringList& words);
// What a brush leaves that goes along there: thin where it begins and ends.
QPainterPath brushed(const QPainterPath& path, double width);

QColor lit(const QColor& colour, double share);
QColor shaded(const QColor& colour, double share);
QColor faint(QColor colour, double alpha);
void recolour(QImage& picture, const ColourMatrix& colours);

#include "engine/qt/SurfacePainter.h"

#include <QPainter>
#include <QPainterPath>
#include <map>

#include "engine/qt/SceneBridge.h"

namespace {
using Stops = std::initializer_list<std::pair<double, const char*>>;

QLinearGradient down(const QRectF& r, const Stops& stops) {
    QLinearGradient gradient(r.topLeft(), r.bottomLeft());
    for (const auto& [at, colour] : stops) gradient.setColorAt(at, colour);
    return gradient;
}

QRectF inset(const QRectF& r, double by) { return r.adjusted(by, by, -by, -by); }

void plate(QPainter& p, const QRectF& r, double radius, const QBrush& brush) {
    p.setPen(Qt::NoPen);
    p.setBrush(brush);
    p.drawRoundedRect(r, radius, radius);
}

void line(QPainter& p, const QRectF& r, double radius, const QBrush& brush, double width) {
    p.setPen(QPen(brush, width));
    p.setBrush(Qt::NoBrush);
    p.drawRoundedRect(inset(r, width / 2), radius - width / 2, radius - width / 2);
}

const Stops kGold{{0, "#ffe9ae"}, {.25, "#d9a648"}, {.6, "#8f6224"}, {1, "#c99a48"}};
const QColor kInk("#1a0a08");

// Rows of overlapping scales, as on old armour and silk.
QBrush scales(int side, const QColor& colour) {
    QImage tile(side * 2, side, QImage::Format_ARGB32_Premultiplied);
    tile.fill(Qt::transparent);
    QPainter p(&tile);
    p.setRenderHint(QPainter::Antialiasing);
    p.setPen(QPen(colour, 1.5));
    for (const auto& [x, y] : {std::pair{1., 1.}, {0., .5}, {2., .5}, {0., 1.5}, {2., 1.5}})
        for (const double radius : {.96, .64, .32})
            p.drawArc(QRectF(side * (x - radius), side * (y - radius), 2 * side * radius, 2 * side * radius),
                      0, 180 * 16);
    return tile;
}

// The angular spirals that close the corners of a frame.
void corners(QPainter& p, const QRectF& r, double size) {
    QPolygonF spiral;
    for (const auto& [x, y] :
         {std::pair{0., 3.4}, {0., 0.}, {3.4, 0.}, {3.4, 1.}, {1., 1.}, {1., 2.2}, {2.2, 2.2}})
        spiral << QPointF(x * size, y * size);
    for (int turn = 0; turn < 4; ++turn) {
        p.save();
        p.translate(turn & 1 ? r.right() : r.left(), turn & 2 ? r.bottom() : r.top());
        p.scale(turn & 1 ? -1 : 1, turn & 2 ? -1 : 1);
        p.setPen(QPen(QColor("#c08f3c"), 3, Qt::SolidLine, Qt::SquareCap, Qt::MiterJoin));
        p.setBrush(Qt::NoBrush);
        p.drawPolyline(spiral);
        p.restore();
    }
}

void lacquer(QPainter& p, const QRectF& r) {
    plate(p, r, 20, kInk);
    plate(p, inset(r, 1), 19, down(r, {{0, "#4a2320"}, {.5, "#34181a"}, {1, "#220f12"}}));
    plate(p, inset(r, 8), 13, scales(36, QColor(255, 200, 120, 14)));
    line(p, inset(r, 1), 19, down(r, kGold), 5);
    line(p, inset(r, 6), 14, kInk, 2);
    line(p, inset(r, 14), 7, QColor(217, 166, 72, 90), 1.5);
    corners(p, inset(r, 14), 12);
}

// A plaque with cut-in ends.
void title(QPainter& p, const QRectF& r) {
    const auto shape = [&](double by) {
        const auto in = inset(r, by);
        const double notch = 14 - by / 2, middle = r.center().y();
        QPainterPath path(in.topLeft() + QPointF(notch, 0));
        path.lineTo(in.right() - notch, in.top());
        path.quadTo(in.right() - notch, middle - 10, in.right(), middle);
        path.quadTo(in.right() - notch, middle + 10, in.right() - notch, in.bottom());
        path.lineTo(in.left() + notch, in.bottom());
        path.quadTo(in.left() + notch, middle + 10, in.left(), middle);
        path.quadTo(in.left() + notch, middle - 10, in.left() + notch, in.top());
        return path;
    };
    p.setPen(Qt::NoPen);
    p.fillPath(shape(0), kInk);
    p.fillPath(shape(1), down(r, kGold));
    p.fillPath(shape(5), kInk);
    p.fillPath(shape(6), down(r, {{0, "#a8332a"}, {.5, "#7d2420"}, {1, "#4c1413"}}));
    p.strokePath(shape(11), QPen(QColor(255, 217, 133, 110), 1.5));
}

void card(QPainter& p, const QRectF& r) {
    plate(p, r, 14, kInk);
    plate(p, inset(r, 1), 13, down(r, {{0, "#63392f"}, {.08, "#56302a"}, {1, "#3a1f1c"}}));
    line(p, inset(r, 1), 13, down(r, {{0, "#b98b4a"}, {1, "#6f4c24"}}), 2);
}

void well(QPainter& p, const QRectF& r) {
    plate(p, r, 14, down(r, {{0, "#d0080404"}, {.3, "#b0140a0a"}, {1, "#a01c0f0e"}}));
    line(p, r, 14, down(r, {{0, "#5a3d1d"}, {1, "#9c7438"}}), 2);
}

struct ButtonLook {
    const char *lip, *top, *bottom, *rim;
};
const std::map<QString, ButtonLook> kButtons{
    {"gold", {"#6d4210", "#ffdf93", "#d8902a", "#fff0c4"}},
    {"jade", {"#0d3d2e", "#4fbd8f", "#1c6a50", "#b4f2d4"}},
    {"quiet", {"#241512", "#7a5a4a", "#4a3029", "#b89878"}},
    {"off", {"#1c1a19", "#5d5854", "#403c39", "#7d7670"}},
};

void button(QPainter& p, const QRectF& r, const ButtonLook& look, bool pressed) {
    const auto face = r.adjusted(0, pressed ? 4 : 0, 0, pressed ? -1 : -6);
    plate(p, r.adjusted(0, 6, 0, 0), 16, QColor(look.lip));
    plate(p, face, 16, down(face, {{0, look.top}, {1, look.bottom}}));
    QPainterPath gloss;
    gloss.addRoundedRect(inset(face, 5), 11, 11);
    p.setClipRect(QRectF(r.topLeft(), QSizeF(r.width(), face.center().y() - 2)));
    p.fillPath(gloss, QColor(255, 255, 255, 38));
    p.setClipping(false);
    line(p, face, 16, down(face, {{0, look.rim}, {1, look.bottom}}), 3);
}
}  // namespace

QImage SurfacePainter::requestImage(const QString& name, QSize* size, const QSize& wanted) {
    QImage picture(wanted.expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.setRenderHint(QPainter::Antialiasing);
    const double pixels = SceneBridge::instance().pixels();
    painter.scale(pixels, pixels);
    const QRectF r(QPointF(), QSizeF(picture.size()) / pixels);
    static const std::map<QString, void (*)(QPainter&, const QRectF&)> kSurfaces{
        {"lacquer", lacquer}, {"title", title}, {"card", card}, {"well", well}};
    if (const auto surface = kSurfaces.find(name); surface != kSurfaces.end())
        surface->second(painter, r);
    else if (const auto look = kButtons.find(name.section('-', 0, 0)); look != kButtons.end())
        button(painter, r, look->second, name.endsWith("-down"));
    *size = picture.size();
    return picture;
}

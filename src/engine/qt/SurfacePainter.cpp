#include <QPainterPath>
#include <cmath>
#include <map>
#include <numbers>

#include "engine/qt/Painters.h"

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
    plate(p, inset(r, 1), 19, down(r, {{0, "#f7ead0"}, {.5, "#f0deba"}, {1, "#e8d3a7"}}));
    plate(p, inset(r, 8), 13, scales(36, QColor(150, 100, 40, 22)));
    line(p, inset(r, 1), 19, down(r, kGold), 5);
    line(p, inset(r, 6), 14, kInk, 2);
    line(p, inset(r, 13), 7, QColor(217, 166, 72, 90), 1.5);
    if (r.height() > 300) corners(p, inset(r, 13), 9);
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
    plate(p, r, 14, QColor("#8a6230"));
    plate(p, inset(r, 1), 13, down(r, {{0, "#fffaec"}, {.5, "#fdf2d8"}, {1, "#f3e0b6"}}));
    line(p, inset(r, 1), 13, down(r, {{0, "#d6b06a"}, {1, "#a87a3a"}}), 2.5);
}

// What a door of the main menu stands on.
void medal(QPainter& p, const QRectF& r) {
    const double radius = r.width() * .26;
    plate(p, r, radius, kInk);
    QRadialGradient silk(r.center() - QPointF(0, r.height() * .15), r.width() * .7);
    silk.setColorAt(0, "#8a3a2c");
    silk.setColorAt(1, "#2c1213");
    plate(p, inset(r, 2), radius - 2, silk);
    line(p, inset(r, 1), radius - 1, down(r, kGold), r.width() * .045);
    line(p, inset(r, r.width() * .08), radius * .8, QColor(255, 217, 133, 70), 1.5);
}

// What a door of the main menu stands on: a coin for what there is to get, a blossom for what lasts some days
// only, and a tile for a place.
void door(QPainter& p, const QRectF& r, const QString& kind) {
    struct Look {
        const char *light, *silk, *rim;
    };
    static const std::map<QString, Look> kLooks{{"coin", {"#fffbe6", "#ffd97a", "#b9781c"}},
                                                {"blossom", {"#fff1ee", "#ff9f9a", "#b53a3c"}},
                                                {"tile", {"#f2fff6", "#8fdcc0", "#1f7a5f"}}};
    const auto look = kLooks.find(kind);
    if (look == kLooks.end()) return;
    const auto shape = [&](double by) {
        const auto in = inset(r, by);
        const double size = in.width();
        QPainterPath path;
        if (kind == "tile") path.addRoundedRect(in, size * .26, size * .26);
        if (kind == "coin") path.addEllipse(in);
        for (int petal = 0; petal < 8 && kind == "blossom"; ++petal) {
            const double turn = petal * std::numbers::pi / 4;
            const QPointF middle(std::sin(turn) * size * .33, std::cos(turn) * size * .33);
            QPainterPath leaf;
            leaf.addEllipse(in.center() + middle, size * .17, size * .17);
            path = path.united(leaf);
        }
        if (kind == "blossom") {
            QPainterPath heart;
            heart.addEllipse(in.center(), size * .36, size * .36);
            path = path.united(heart);
        }
        return path;
    };
    QRadialGradient silk(r.center() - QPointF(0, r.height() * .12), r.width() * .62);
    silk.setColorAt(0, look->second.light);
    silk.setColorAt(1, look->second.silk);
    p.fillPath(shape(0), kInk);
    p.fillPath(shape(2), QColor(look->second.rim));
    p.fillPath(shape(2 + r.width() * .045), silk);
}

void well(QPainter& p, const QRectF& r) {
    plate(p, r, 14, down(r, {{0, "#dcc492"}, {.08, "#e8d3a6"}, {1, "#ecdab2"}}));
    line(p, r, 14, down(r, {{0, "#9c7438"}, {1, "#c9a866"}}), 2);
}
void wellInUse(QPainter& p, const QRectF& r) {
    well(p, r);
    line(p, r, 14, QColor("#ffd985"), 3);
}

void pill(QPainter& p, const QRectF& r) {
    const double radius = std::min(r.height() / 2, 38.);
    plate(p, r, radius, down(r, {{0, "#fffaec"}, {1, "#efdcb2"}}));
    line(p, r, radius, down(r, {{0, "#c39347"}, {1, "#7d5a2a"}}), 3);
}
// What a bar fills.
void groove(QPainter& p, const QRectF& r) {
    const double radius = r.height() / 2;
    plate(p, r, radius, down(r, {{0, "#e8080404"}, {1, "#d0241412"}}));
    line(p, r, radius, down(r, {{0, "#7d5a2a"}, {1, "#c39347"}}), 2);
}

// What runs along the foot of the screen.
void band(QPainter& p, const QRectF& r) {
    p.fillRect(r, down(r, {{0, "#f6dcae"}, {.5, "#efd2a0"}, {1, "#e8c993"}}));
    p.setPen(QPen(QColor(140, 84, 30, 34), 2));
    for (double y = r.top() + 26, gap = 17; y < r.bottom(); y += gap, gap = 43 - gap) {  // its grain
        QPainterPath grain({r.left(), y});
        for (double x = r.left(); x < r.right(); x += 420)
            grain.cubicTo(x + 140, y - gap / 2, x + 280, y + gap / 2, x + 420, y);
        p.strokePath(grain, p.pen());
    }
    const QRectF edge(r.topLeft(), QSizeF(r.width(), 5));
    p.fillRect(edge, down(edge, kGold));
    p.fillRect(edge.translated(0, 5), QColor(60, 28, 8, 150));
    p.fillRect(QRectF(r.left(), r.top() + 14, r.width(), 1.5), QColor(217, 166, 72, 90));
}

void tab(QPainter& p, const QRectF& r, bool on) {
    const auto face = r.adjusted(0, on ? 0 : 8, 0, 0);
    QPainterPath shape({face.left(), face.bottom()});
    shape.lineTo(face.left(), face.top() + 16);
    shape.quadTo(face.topLeft(), face.topLeft() + QPointF(16, 0));
    shape.lineTo(face.right() - 16, face.top());
    shape.quadTo(face.topRight(), face.topRight() + QPointF(0, 16));
    shape.lineTo(face.bottomRight());
    p.fillPath(shape, on ? down(face, {{0, "#fffaec"}, {1, "#f7e3b4"}})
                         : down(face, {{0, "#ead4a8"}, {1, "#e6d0a2"}}));
    p.setClipPath(shape);
    p.strokePath(shape, QPen(on ? QBrush(down(face, kGold)) : QBrush(QColor("#7d5a2a")), on ? 7 : 4));
    p.setClipping(false);
}

// The frame around a thing, in the colour of its quality.
void slot(QPainter& p, const QRectF& r, const QColor& tone) {
    const double radius = r.width() * .13, rim = std::max(3., r.width() * .035);
    plate(p, r, radius, kInk);
    QRadialGradient glow(r.center(), r.width() * .7);
    glow.setColorAt(0, tone.darker(210));
    glow.setColorAt(1, tone.darker(520));
    plate(p, inset(r, 1), radius - 1, glow);
    QLinearGradient metal(r.topLeft(), r.bottomRight());
    metal.setColorAt(0, tone.lighter(150));
    metal.setColorAt(.45, tone);
    metal.setColorAt(1, tone.darker(170));
    line(p, inset(r, 1), radius - 1, metal, rim);
    line(p, inset(r, rim + 1), radius - rim, QColor(0, 0, 0, 130), 1.5);
}

// A speech balloon that points to the left.
void bubble(QPainter& p, const QRectF& r) {
    const auto body = r.adjusted(16, 0, 0, 0);
    QPainterPath shape;
    shape.addRoundedRect(body, 18, 18);
    QPainterPath tip({body.left() + 2, 26});
    tip.lineTo(r.left(), 34);
    tip.lineTo(body.left() + 2, 50);
    p.fillPath(shape.united(tip), down(r, {{0, "#f8ebc9"}, {1, "#e5cf9d"}}));
    p.strokePath(shape.united(tip), QPen(QColor("#a87f3e"), 2));
}

void ownBubble(QPainter& p, const QRectF& r) {
    p.save();
    p.translate(r.left() + r.right(), 0);
    p.scale(-1, 1);
    bubble(p, r);
    p.restore();
}

// A ring that fades along its way, to be turned.
void ring(QPainter& p, const QRectF& r) {
    QConicalGradient fade(r.center(), 0);
    fade.setColorAt(0, "#ffe9ae");
    fade.setColorAt(.8, QColor(217, 166, 72, 0));
    const double width = r.width() / 10;
    p.setPen(QPen(fade, width, Qt::SolidLine, Qt::FlatCap));
    p.drawArc(inset(r, width), 0, 290 * 16);
}

void dot(QPainter& p, const QRectF& r) {
    QRadialGradient light(r.center() - QPointF(0, r.height() * .2), r.width() * .6);
    light.setColorAt(0, "#ff7a62");
    light.setColorAt(1, "#c4180f");
    plate(p, inset(r, 1), r.width() / 2 - 1, QColor("#ffe8d8"));
    plate(p, inset(r, 4), r.width() / 2 - 4, light);
}

struct ButtonLook {
    const char *lip, *top, *bottom, *rim;
};
const std::map<QString, ButtonLook> kButtons{
    {"gold", {"#6d4210", "#ffdf93", "#d8902a", "#fff0c4"}},
    {"jade", {"#0d3d2e", "#1d7052", "#155842", "#a4e8c8"}},
    {"quiet", {"#241512", "#6c4e40", "#4a3029", "#b89878"}},
    {"off", {"#1c1a19", "#5d5854", "#4a4542", "#7d7670"}},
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

// Beside the game, for the font's pictures take their time.
void emoji(QPainter& p, const QRectF& r, const QString& text) {
    QFont font("Speech");
    font.setPixelSize(static_cast<int>(r.height() * .72));
    p.setFont(font);
    p.drawText(r, Qt::AlignCenter, text);
}
}  // namespace

void drawSurface(QPainter& painter, const QRectF& r, const QString& name) {
    static const std::map<QString, void (*)(QPainter&, const QRectF&)> kSurfaces{
        {"lacquer", lacquer}, {"title", title},           {"card", card},
        {"well", well},       {"well-on", wellInUse},     {"medal", medal},
        {"pill", pill},       {"groove", groove},         {"band", band},
        {"bubble", bubble},   {"bubble-mine", ownBubble}, {"ring", ring},
        {"dot", dot},         {"logo", paintLogo},        {"ribbon", paintRibbon},
        {"hub", paintHub},    {"pointer", paintPointer}};
    const auto kind = name.section('-', 0, 0), how = name.section('-', 1);
    if (const auto surface = kSurfaces.find(name); surface != kSurfaces.end())
        surface->second(painter, r);
    else if (const auto look = kButtons.find(kind); look != kButtons.end())
        button(painter, r, look->second, how == "down");
    else if (kind == "golden" || kind == "iron")
        paintWords(painter, r, how, kind == "golden");
    else if (kind == "halo")
        paintHalo(painter, r, how);
    else if (kind == "wheel")
        paintWheel(painter, r, how.toInt());
    else if (kind == "sector")
        paintSector(painter, r, how.toInt());
    else if (kind == "emoji")
        emoji(painter, r, how);
    else if (kind == "door")
        door(painter, r, how);
    else if (kind == "tab")
        tab(painter, r, how == "on");
    else
        slot(painter, r, QColor(name));
}

QImage paintSurface(const PictureOrder& order) {
    QImage picture(order.size, QImage::Format_ARGB32_Premultiplied);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.scale(order.pixels, order.pixels);
    drawSurface(painter, QRectF(QPointF(), QSizeF(order.size) / order.pixels), order.name);
    return picture;
}

#include <QPainterPath>
#include <cmath>
#include <map>
#include <numbers>
#include <random>

#include "look/Ink.h"
#include "look/Painters.h"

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

QBrush paper() {
    constexpr int kSide = 240;
    QImage tile(kSide, kSide, QImage::Format_ARGB32_Premultiplied);
    tile.fill(Qt::transparent);
    QPainter p(&tile);
    p.setRenderHint(QPainter::Antialiasing);
    std::mt19937 random(7);
    const auto upTo = [&](int most) { return static_cast<double>(random() % static_cast<unsigned>(most)); };
    for (int i = 0; i < 70; ++i) {
        const QPointF at(10 + upTo(kSide - 50), 10 + upTo(kSide - 30));
        QPainterPath fibre(at);
        fibre.quadTo(at + QPointF(8 + upTo(10), upTo(14) - 7), at + QPointF(16 + upTo(16), upTo(10) - 5));
        p.strokePath(fibre, QPen(i % 3 ? QColor(140, 92, 40, 16) : QColor(255, 255, 255, 70), 1.2));
    }
    return tile;
}

// Mounts of gold that hold the corners of a frame together.
void corners(QPainter& p, const QRectF& r, double size) {
    QPainterPath mount({0, 0});
    for (const auto& [x, y] : {std::pair{1., 0.}, {.86, .26}, {.42, .26}, {.26, .42}, {.26, .86}, {0., 1.}})
        mount.lineTo(x * size, y * size);
    mount.closeSubpath();
    for (int turn = 0; turn < 4; ++turn) {
        p.save();
        p.translate(turn & 1 ? r.right() : r.left(), turn & 2 ? r.bottom() : r.top());
        p.scale(turn & 1 ? -1 : 1, turn & 2 ? -1 : 1);
        p.setPen(QPen(QColor("#4a2410"), 2, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        p.setBrush(QColor(turn & 2 ? "#c8923a" : "#eebf5e"));
        p.drawPath(mount);
        p.setPen(QPen(QColor("#fff0c0"), 1.5));
        p.drawLine(QPointF(size * .14, size * .1), QPointF(size * .8, size * .1));
        p.setPen(QPen(QColor("#6a3a14"), 1.5));
        p.setBrush(QColor("#fff0c0"));
        p.drawEllipse(QPointF(size * .2, size * .2), size * .07, size * .07);
        p.restore();
    }
}

// Paper in a frame of rosewood, painted on where it is large.
void lacquer(QPainter& p, const QRectF& r, const QString& area) {
    plate(p, r, 18, kInk);
    plate(p, inset(r, 1.5), 16.5, down(r, kGold));
    plate(p, inset(r, 4), 14, down(r, {{0, "#8a4028"}, {.5, "#6e2e1e"}, {1, "#4e1e14"}}));
    plate(p, inset(r, 10), 8, kInk);
    plate(p, inset(r, 11), 7, down(r, kGold));
    const auto sheet = inset(r, 13);
    plate(p, sheet, 6, down(r, {{0, "#fbf1dc"}, {.4, "#f6e8c9"}, {1, "#efdcb4"}}));
    plate(p, sheet, 6, paper());
    if (r.height() > 480 && r.width() > 700) paintMural(p, sheet, area);
    const QRectF shade(sheet.topLeft(), QSizeF(sheet.width(), 12));
    QLinearGradient fade(shade.topLeft(), shade.bottomLeft());
    fade.setColorAt(0, QColor(90, 50, 16, 70));
    fade.setColorAt(1, QColor(90, 50, 16, 0));
    plate(p, shade, 6, fade);
    if (r.height() > 300) corners(p, inset(r, 1), 46);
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

// With a breath of a colour where its picture stands, if it has one.
void card(QPainter& p, const QRectF& r, const QString& tone) {
    plate(p, r, 14, QColor(96, 56, 20, 90));  // its shadow
    const auto face = r.adjusted(0, 0, 0, -3);
    plate(p, face, 13, QColor("#a87a3a"));
    plate(p, inset(face, 2), 11, QColor("#fffdf6"));
    plate(p, inset(face, 3.5), 10, down(face, {{0, "#fffaee"}, {.6, "#fdf3dc"}, {1, "#f7e7c4"}}));
    if (tone.isEmpty()) return;
    QRadialGradient breath(face.left() + face.height() / 2, face.center().y(), face.height() * 1.9);
    breath.setColorAt(0, faint(tone, .62));
    breath.setColorAt(.36, faint(tone, .3));
    breath.setColorAt(1, faint(tone, 0));
    plate(p, inset(face, 3.5), 10, breath);
}

// Where somebody stands in the light of a colour.
void niche(QPainter& p, const QRectF& r, const QColor& tone) {
    const double radius = 12, size = std::hypot(r.width(), r.height());
    const QPointF heart(r.center().x(), r.top() + r.height() * .5);
    plate(p, r, radius, QColor("#7a5428"));
    const auto room = inset(r, 2.5);
    QPainterPath shape;
    shape.addRoundedRect(room, radius - 2, radius - 2);
    p.save();
    p.setClipPath(shape, Qt::IntersectClip);
    QLinearGradient air(room.topLeft(), room.bottomLeft());
    air.setColorAt(0, mixed(tone, "#40306a", .42));
    air.setColorAt(.55, mixed(tone, "#fff6dc", .3));
    air.setColorAt(1, mixed(tone, "#fff6dc", .55));
    p.fillRect(room, air);
    for (int ray = 0; ray < 14; ++ray) {
        const double turn = (ray + .25) * std::numbers::pi / 7, half = .1;
        p.setPen(Qt::NoPen);
        p.setBrush(QColor(255, 255, 240, 44));
        p.drawPolygon(QPolygonF{heart,
                                heart + QPointF(std::cos(turn - half) * size, std::sin(turn - half) * size),
                                heart + QPointF(std::cos(turn + half) * size, std::sin(turn + half) * size)});
    }
    QRadialGradient light(heart, r.height() * .5);
    light.setColorAt(0, QColor(255, 252, 232, 200));
    light.setColorAt(1, QColor(255, 252, 232, 0));
    p.fillRect(room, light);
    const QRectF floor(room.left() - room.width() * .2, room.bottom() - room.height() * .24,
                       room.width() * 1.4, room.height() * .5);
    QLinearGradient earth(floor.topLeft(), room.bottomLeft());
    earth.setColorAt(0, mixed(tone, "#fff0cc", .74));
    earth.setColorAt(1, mixed(tone, "#c89a60", .6));
    p.setPen(QPen(QColor(255, 255, 246, 150), 2));
    p.setBrush(earth);
    p.drawEllipse(floor);
    p.restore();
    line(p, room, radius - 2, QColor(255, 244, 210, 170), 2);
}

// What a name stands on in light letters.
void strip(QPainter& p, const QRectF& r, const QColor& tone) {
    QPainterPath shape;
    shape.setFillRule(Qt::WindingFill);
    shape.addRoundedRect(r, 10, 10);
    shape.addRect(r.adjusted(0, r.height() / 2, 0, 0));
    QLinearGradient silk(r.topLeft(), r.topRight());
    silk.setColorAt(0, tone);
    silk.setColorAt(.5, tone.lighter(116));
    silk.setColorAt(1, tone);
    p.fillPath(shape, silk);
    p.fillRect(QRectF(r.left(), r.bottom() - 2.5, r.width(), 2.5), QColor("#e0b050"));
}

// Dark silk in a frame of gold, for a single sign.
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
    plate(p, r, 14, down(r, {{0, "#e0cba0"}, {std::min(.3, 10 / r.height()), "#ecdbb4"}, {1, "#f0e1bd"}}));
    line(p, r, 14, down(r, {{0, "#a07a40"}, {1, "#d2b276"}}), 2);
}
void wellInUse(QPainter& p, const QRectF& r) {
    plate(p, r, 14, down(r, {{0, "#fff3c8"}, {1, "#ffe6a0"}}));
    line(p, r, 14, QColor("#a8281c"), 5);
    line(p, inset(r, 5), 9, QColor("#f2c14e"), 2);
}

void pill(QPainter& p, const QRectF& r) {
    const double radius = std::min(r.height() / 2, 38.);
    plate(p, r, radius, QColor("#5e3a18"));
    plate(p, inset(r, 1.5), radius - 1.5, down(r, kGold));
    plate(p, inset(r, 4), radius - 4, down(r, {{0, "#fffbf0"}, {1, "#f3e2bb"}}));
}

// Behind a few words over a picture.
void tag(QPainter& p, const QRectF& r) {
    plate(p, r, std::min(r.height() * .34, 14.), QColor(20, 10, 8, 208));
}

// What a bar fills.
void groove(QPainter& p, const QRectF& r) {
    const double radius = r.height() / 2;
    plate(p, r, radius, down(r, {{0, "#e8080404"}, {1, "#d0241412"}}));
    line(p, r, radius, down(r, {{0, "#7d5a2a"}, {1, "#c39347"}}), 2);
}

// Where more of something is to be read: an arrow leads there, and another one points upwards.
void gain(QPainter& p, const QRectF& r) {
    const double letters = std::clamp(r.height() * .44, 28., 44.), middle = r.center().y();
    const auto arrow = [&](double x, double size, double turn, const QColor& colour) {
        p.save();
        p.translate(x, middle);
        p.rotate(turn);
        p.scale(size / 100, size / 100);
        p.fillPath(outlined("M -44 -10 L 4 -10 L 4 -31 L 44 0 L 4 31 L 4 10 L -44 10 Z"), colour);
        p.restore();
    };
    arrow(letters / 2, letters, 0, "#8a4006");
    const QRectF room(letters + 18, r.top() + 6, r.width() - letters - 18, r.height() - 12);
    plate(p, room, 10, QColor("#7cb44e"));
    plate(p, inset(room, 2), 8, down(room, {{0, "#e2f5c4"}, {1, "#cdeaa6"}}));
    arrow(room.right() - letters * .6, letters * .8, -90, "#4c9a34");
}

// What runs along the foot of the screen.
void band(QPainter& p, const QRectF& r) {
    p.fillRect(r, down(r, {{0, "#f8e4bd"}, {.5, "#f2d9ac"}, {1, "#ecd0a0"}}));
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

// One floor of a tower: its eaves, and below them a wall between pillars.
void storey(QPainter& p, const QRectF& r) {
    const double eaves = 74, side = 76;
    const auto wall = r.adjusted(side, eaves - 14, -side, 0);
    p.fillRect(wall, down(wall, {{0, "#c9a878"}, {.22, "#f6e8c8"}, {1, "#f2dfb6"}}));
    constexpr double kPane = 118;
    p.setPen(QPen(QColor(150, 96, 44, 46), 3));
    for (double x = wall.left() + 210; x + kPane < wall.right() - 30; x += kPane + 14)  // its shutters
        for (const double in : {0., 16., 32.}) {
            const QRectF pane(x, wall.top() + 30, kPane, wall.height() - 62);
            p.drawRect(inset(pane, in).intersected(pane));
        }
    const auto beam = [&](const QRectF& wood, const Stops& colours) {
        p.fillRect(wood.adjusted(-2, 0, 2, 0), kInk);
        p.fillRect(wood, down(wood, colours));
    };
    beam({wall.left(), wall.bottom() - 16, wall.width(), 16},
         {{0, "#b05a34"}, {.3, "#8a3a24"}, {1, "#5e2418"}});
    for (const double x : {wall.left() - 4, wall.right() - 26}) {
        const QRectF pillar(x, wall.top(), 30, wall.height());
        QLinearGradient round(pillar.topLeft(), pillar.topRight());
        for (const auto& [at, colour] : {std::pair{0., "#8a1f1a"}, {.35, "#e2604a"}, {1., "#6e1412"}})
            round.setColorAt(at, colour);
        p.fillRect(pillar.adjusted(-2, 0, 2, 0), kInk);
        p.fillRect(pillar, round);
    }
    const double top = r.top() + 4, low = r.top() + eaves, ridge = side + 46;
    QPainterPath roof({r.left() + ridge, top});
    roof.lineTo(r.right() - ridge, top);
    roof.quadTo(r.right() - side + 14, low - 26, r.right() - 4, top + 18);
    roof.quadTo(r.right() - 30, low - 4, r.right() - side - 40, low);
    roof.lineTo(r.left() + side + 40, low);
    roof.quadTo(r.left() + 30, low - 4, r.left() + 4, top + 18);
    roof.quadTo(r.left() + side - 14, low - 26, r.left() + ridge, top);
    p.fillPath(roof,
               down({r.left(), top, r.width(), eaves}, {{0, "#7fd0cc"}, {.4, "#2f8a96"}, {1, "#1d5a68"}}));
    p.save();
    p.setClipPath(roof);
    p.setPen(QPen(QColor(12, 56, 68, 120), 3));
    const double middle = r.center().x();
    for (double x = 14; x < r.width() / 2; x += 28)
        for (const double way : {-1., 1.})
            p.drawLine(QPointF(middle + way * x * .94, top), QPointF(middle + way * x, low));
    p.restore();
    p.strokePath(roof, QPen(kInk, 3.5, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    plate(p, {r.left() + ridge - 16, r.top(), r.width() - 2 * ridge + 32, 12}, 6, kInk);
    plate(p, {r.left() + ridge - 14, r.top() + 2, r.width() - 2 * ridge + 28, 8}, 4, down(r, kGold));
}

void tab(QPainter& p, const QRectF& r, bool on) {
    const auto face = r.adjusted(0, on ? 0 : 8, 0, -1);
    const auto sheet = [&](double by) {  // round above, nearly straight below
        QPainterPath shape;
        shape.setFillRule(Qt::WindingFill);
        shape.addRoundedRect(inset(face, by), 16 - by, 16 - by);
        shape.addRoundedRect(inset(face, by).adjusted(0, face.height() / 2, 0, 0), 4, 4);
        return shape;
    };
    p.fillPath(sheet(0), QColor(on ? "#5e3a18" : "#6e4c28"));
    p.fillPath(sheet(1.5), on ? down(face, kGold) : QBrush(QColor("#b08a50")));
    p.fillPath(sheet(on ? 5 : 3.5), on ? down(face, {{0, "#fffdf4"}, {1, "#fbeecb"}})
                                       : down(face, {{0, "#eedbb2"}, {1, "#e6d0a2"}}));
    if (on) p.fillRect(QRectF(face.left() + 16, face.bottom() - 9, face.width() - 32, 4), QColor("#a8281c"));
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

void balloon(QPainter& p, const QRectF& r, const QRectF& body, const QPolygonF& tip) {
    QPainterPath shape, pointed;
    shape.addRoundedRect(body, 18, 18);
    pointed.addPolygon(tip);
    p.fillPath(shape.united(pointed), down(r, {{0, "#f8ebc9"}, {1, "#e5cf9d"}}));
    p.strokePath(shape.united(pointed), QPen(QColor("#a87f3e"), 2));
}

// A speech balloon that points to the left.
void bubble(QPainter& p, const QRectF& r) {
    balloon(p, r, r.adjusted(16, 0, 0, 0), {{{18, 26}, {r.left(), 34}, {18, 50}}});
}

// And one whose speaker stands below.
void bubbleAbove(QPainter& p, const QRectF& r) {
    const double x = r.center().x(), foot = r.bottom() - 18;
    balloon(p, r, r.adjusted(1, 1, -1, -16), {{{x - 14, foot}, {x + 4, r.bottom() - 1}, {x + 14, foot}}});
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
    bool framed = false;  // in gold
};
const std::map<QString, ButtonLook> kButtons{
    {"gold", {"#7a4410", "#ffe49a", "#eda83c", "#fff6d2"}},
    {"jade", {"#0b3a2b", "#23795a", "#17593f", "#8fe0bb"}},
    {"war", {"#4c0d0c", "#e2553f", "#a81f1a", "#ff9d7c", true}},
    {"quiet", {"#2a1710", "#76503c", "#54362a", "#c8a684"}},
    {"off", {"#38332e", "#6f6862", "#5b544e", "#a8a098"}},
};

// A cushion on its base, into which a touch presses it.
void button(QPainter& p, const QRectF& r, const ButtonLook& look, bool pressed) {
    plate(p, r.adjusted(0, 5, 0, 0), 18, QColor(40, 16, 4, 90));
    plate(p, r.adjusted(1, 5, -1, -2), 17, QColor(look.lip));
    const auto face = r.adjusted(1, pressed ? 4 : 0, -1, pressed ? -4 : -8);
    plate(p, face, 17, QColor(look.lip));
    plate(p, inset(face, 2), 15, QColor(look.rim));
    plate(p, inset(face, 2).adjusted(0, 2.5, 0, 0), 15, down(face, {{0, look.top}, {1, look.bottom}}));
    const auto gloss = QRectF(face.left() + 9, face.top() + 7, face.width() - 18, face.height() * .36);
    plate(p, gloss, std::min(10., gloss.height() / 2), QColor(255, 255, 255, pressed ? 12 : 34));
    if (look.framed) line(p, inset(face, 8), 10, down(face, kGold), 3);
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
    using Draw = void (*)(QPainter&, const QRectF&);
    static const std::map<QString, Draw> kSurfaces{{"title", title},
                                                   {"well", well},
                                                   {"well-on", wellInUse},
                                                   {"medal", medal},
                                                   {"pill", pill},
                                                   {"tag", tag},
                                                   {"groove", groove},
                                                   {"band", band},
                                                   {"bubble", bubble},
                                                   {"bubble-mine", ownBubble},
                                                   {"bubble-above", bubbleAbove},
                                                   {"ring", ring},
                                                   {"dot", dot},
                                                   {"gain", gain},
                                                   {"logo", paintLogo},
                                                   {"ribbon", paintRibbon},
                                                   {"hub", paintHub},
                                                   {"pointer", paintPointer},
                                                   {"rim", paintRim},
                                                   {"lamp", paintLamp},
                                                   {"storey", storey}};
    const auto kind = name.section('-', 0, 0), how = name.section('-', 1);
    if (const auto surface = kSurfaces.find(name); surface != kSurfaces.end())
        surface->second(painter, r);
    else if (const auto look = kButtons.find(kind); look != kButtons.end())
        button(painter, r, look->second, how == "down");
    else if (kind == "card")
        card(painter, r, how);
    else if (kind == "niche")
        niche(painter, r, how);
    else if (kind == "strip")
        strip(painter, r, how);
    else if (kind == "lacquer")
        lacquer(painter, r, how);
    else if (kind == "golden" || kind == "iron")
        paintWords(painter, r, how, kind == "golden");
    else if (kind == "halo")
        paintHalo(painter, r, how);
    else if (kind == "back")
        paintCardBack(painter, r, how);
    else if (kind == "face")
        paintCardFace(painter, r, how);
    else if (kind == "disc")
        paintDisc(painter, r, how.toInt());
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

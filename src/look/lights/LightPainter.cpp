#include "look/lights/LightPainter.h"

#include <cmath>
#include <functional>
#include <future>
#include <map>

#include "look/Ink.h"

namespace {
QColor white(const QColor& colour) { return mixed(colour, Qt::white, 2 / 3.); }

// All are drawn around the origin, from -1 to 1.
void glow(QPainter& p, const QColor& colour) {
    QRadialGradient light({}, 1);
    light.setColorAt(0, white(colour));
    light.setColorAt(.16, faint(white(colour), .85));
    light.setColorAt(.36, faint(colour, .5));
    light.setColorAt(.66, faint(colour, .14));
    light.setColorAt(1, faint(colour, 0));
    p.setBrush(light);
    p.drawEllipse({}, 1., 1.);
}

void ring(QPainter& p, const QColor& colour) {
    QRadialGradient light({}, 1);
    light.setColorAt(.6, faint(colour, 0));
    light.setColorAt(.8, faint(colour, .35));
    light.setColorAt(.87, white(colour));
    light.setColorAt(.91, faint(colour, .8));
    light.setColorAt(1, faint(colour, 0));
    p.setBrush(light);
    p.drawEllipse({}, 1., 1.);
}

void spark(QPainter& p, const QColor& colour) {
    p.scale(1, .2);
    QRadialGradient light({.3, 0}, 1, {.5, 0});
    light.setColorAt(0, white(colour));
    light.setColorAt(.4, faint(colour, .8));
    light.setColorAt(1, faint(colour, 0));
    p.setBrush(light);
    p.drawEllipse({}, 1., 1.);
}

void star(QPainter& p, const QColor& colour) {
    QRadialGradient halo({}, .6);
    halo.setColorAt(0, faint(colour, .7));
    halo.setColorAt(1, faint(colour, 0));
    p.setBrush(halo);
    p.drawEllipse({}, .6, .6);
    QPainterPath points;
    points.moveTo(1, 0);
    for (int i = 1; i <= 8; ++i) {
        const double angle = i * M_PI / 4, reach = i % 2 ? .16 : 1;
        points.lineTo(reach * std::cos(angle), reach * std::sin(angle));
    }
    p.setBrush(white(white(colour)));
    p.drawPath(points);
}

void rays(QPainter& p, const QColor& colour) {
    QRadialGradient light({}, 1);
    light.setColorAt(0, faint(white(colour), .9));
    light.setColorAt(.3, faint(colour, .5));
    light.setColorAt(1, faint(colour, 0));
    p.setBrush(light);
    for (int i = 0; i < 12; ++i) {
        const double middle = i * M_PI / 6, half = i % 2 ? .07 : .13;
        p.drawPolygon(QPolygonF{{0, 0},
                                {std::cos(middle - half), std::sin(middle - half)},
                                {std::cos(middle + half), std::sin(middle + half)}});
    }
}

// The trail of a blade that has cut downwards.
void slash(QPainter& p, const QColor& colour) {
    QPainterPath trail({-.1, -1});
    trail.cubicTo(.5, -1, .95, -.5, .95, 0);
    trail.cubicTo(.95, .4, .7, .75, .3, .95);
    trail.cubicTo(.55, .7, .66, .35, .62, 0);
    trail.cubicTo(.56, -.5, .3, -.86, -.1, -1);
    QConicalGradient light(-.1, 0, -80);
    light.setColorAt(0, faint(white(colour), 1));
    light.setColorAt(.25, faint(colour, .8));
    light.setColorAt(.48, faint(colour, 0));
    light.setColorAt(1, faint(colour, 0));
    p.fillPath(trail, light);
}

void gleam(QPainter& p, const QColor& colour) {
    QLinearGradient light(-.5, 0, .5, 0);
    light.setColorAt(0, faint(colour, 0));
    light.setColorAt(.5, faint(white(colour), .75));
    light.setColorAt(1, faint(colour, 0));
    p.setBrush(light);
    p.drawPolygon(QPolygonF{{-.2, -1}, {.5, -1}, {.2, 1}, {-.5, 1}});
}

// Lightning that strikes the middle from above.
void bolt(QPainter& p, const QColor& colour) {
    const auto way =
        outlined("M .16 -1 L -.04 -.78 L .1 -.72 L -.16 -.46 L .04 -.42 L -.1 -.2 L .03 -.18 L 0 0");
    const auto fork = outlined("M -.16 -.46 L -.3 -.3 L -.24 -.27 L -.34 -.12");
    const auto stroke = [&](const QPainterPath& path, const QColor& light, double width) {
        p.strokePath(path, QPen(light, width, Qt::SolidLine, Qt::RoundCap, Qt::MiterJoin));
    };
    stroke(way, faint(colour, .2), .13);
    stroke(way, faint(colour, .55), .06);
    stroke(fork, faint(colour, .8), .022);
    stroke(way, white(white(white(colour))), .026);
}

void flame(QPainter& p, const QColor& colour) {
    QRadialGradient light({0, .45}, 1.1);
    light.setColorAt(0, white(colour));
    light.setColorAt(.4, faint(mixed(colour, QColor("#ffe070"), .4), .95));
    light.setColorAt(.8, faint(colour, .7));
    light.setColorAt(1, faint(colour, 0));
    p.fillPath(
        outlined("M .06 -1 C .02 -.6 .44 -.36 .46 .2 C .48 .6 .24 .9 0 .9 C -.26 .9 -.5 .62 -.44 .16 "
                 "C -.4 -.06 -.34 -.12 -.36 -.42 C -.2 -.36 -.16 -.2 -.14 -.06 C -.1 -.44 -.08 -.7 .06 -1 Z"),
        light);
}

// A crystal of ice that stands on the middle.
void shard(QPainter& p, const QColor& colour) {
    p.fillPath(outlined("M 0 -1 L .2 -.3 L .13 0 L -.13 0 L -.2 -.3 Z"), faint(colour, .85));
    p.fillPath(outlined("M 0 -1 L .03 0 L -.13 0 L -.2 -.3 Z"), faint(white(colour), .9));
}

void petal(QPainter& p, const QColor& colour) {
    p.fillPath(outlined("M -.9 .1 C -.5 -.7 .5 -.7 .9 -.2 L .7 0 L .9 .2 C .4 .7 -.5 .6 -.9 .1 Z"), colour);
    p.fillPath(outlined("M -.9 .1 C -.4 -.5 .4 -.5 .8 -.16 C .3 -.2 -.3 -.1 -.9 .1 Z"), white(colour));
}

void arrow(QPainter& p, const QColor& colour) {
    QLinearGradient trail(-1, 0, .7, 0);
    trail.setColorAt(0, faint(colour, 0));
    trail.setColorAt(1, faint(colour, .8));
    p.fillPath(outlined("M -1 0 L .6 -.08 L .6 .08 Z"), trail);
    p.fillPath(outlined("M -.5 -.025 L .7 -.025 L .7 .025 L -.5 .025 Z"), QColor("#5a3018"));
    p.fillPath(outlined("M .95 0 L .62 -.1 L .7 0 L .62 .1 Z"), white(white(colour)));
}

// Nothing is left of it at one height, and all at the other.
void fade(QPainter& p, double from, double to) {
    QLinearGradient left(0, from, 0, to);
    left.setColorAt(0, Qt::transparent);
    left.setColorAt(1, Qt::black);
    p.setCompositionMode(QPainter::CompositionMode_DestinationIn);
    p.fillRect(QRectF(-1, -1, 2, 2), left);
}

// Those that fill the battlefield are drawn as the heroes are, with a line of ink around them.
void inked(QPainter& p, const QPainterPath& shape, const QBrush& fill, const QColor& colour,
           double line = .05) {
    p.strokePath(shape, QPen(shaded(colour, .85), line, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    p.fillPath(shape, fill);
}

void blaze(QPainter& p, const QColor& colour) {
    const auto tongue = outlined(
        "M 0 .96 C -.46 .96 -.7 .66 -.62 .28 C -.57 .06 -.42 -.04 -.45 -.34 C -.3 -.24 -.24 -.1 -.22 .02 "
        "C -.18 -.36 -.06 -.6 .12 -.95 C .1 -.6 .3 -.44 .34 -.14 C .42 -.22 .45 -.34 .44 -.48 "
        "C .64 -.14 .72 .16 .66 .44 C .6 .78 .38 .96 0 .96 Z");
    inked(p, tongue, colour, colour);
    for (const auto& [size, share] : {std::pair(.72, .45), {.42, .85}}) {
        p.save();
        p.translate(0, .9 * (1 - size));
        p.scale(size, size);
        p.fillPath(tongue, mixed(colour, QColor("#fff4a0"), share));
        p.restore();
    }
    fade(p, .92, .3);  // it has no end on the ground
}

// A blade as large as the field has passed here.
void arc(QPainter& p, const QColor& colour) {
    const auto trail = outlined(
        "M -.5 -.86 C .3 -1 .96 -.5 .94 .12 C .92 .5 .7 .8 .3 .92 "
        "C .56 .66 .66 .4 .6 .06 C .52 -.42 .14 -.74 -.5 -.86 Z");
    QLinearGradient light(-.5, -.86, .5, .8);
    light.setColorAt(0, colour);
    light.setColorAt(.5, Qt::white);
    light.setColorAt(1, colour);
    inked(p, trail, light, colour, .03);
}

// Lightning that strikes the middle from above.
void fork(QPainter& p, const QColor& colour) {
    const auto way = outlined(
        "M .1 -1 L .3 -1 L .12 -.64 L .24 -.62 L .02 -.3 L .12 -.28 L 0 0 "
        "L -.02 -.22 L -.13 -.23 L .04 -.54 L -.1 -.55 Z");
    inked(p, way, colour, colour);
    p.strokePath(outlined("M .2 -.98 L .03 -.6 L .16 -.58 L -.05 -.26 L .05 -.25 L 0 -.04"),
                 QPen(Qt::white, .04, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    fade(p, -1, -.7);
}

// Soft, without a line of its own: many of them drift into one cloud, lit from above.
void puff(QPainter& p, const QColor& colour) {
    for (const auto& [x, y, radius, light] : {std::array{0., .36, .6, -.3},
                                              {-.42, .14, .56, -.1},
                                              {.42, .18, .56, -.1},
                                              {.22, -.2, .58, .2},
                                              {-.2, -.3, .56, .45}}) {
        const auto tone = light < 0 ? shaded(colour, -light) : lit(colour, light);
        QRadialGradient soft({x, y}, radius);
        soft.setColorAt(0, tone);
        soft.setColorAt(.55, faint(tone, .9));
        soft.setColorAt(1, faint(tone, 0));
        p.setBrush(soft);
        p.drawEllipse(QPointF(x, y), radius, radius);
    }
}

// What poison leaves of who breathes it.
void skull(QPainter& p, const QColor& colour) {
    const auto bone = outlined(
        "M 0 -.92 C .56 -.92 .84 -.56 .8 -.12 C .78 .12 .66 .2 .56 .32 L .52 .5 C .5 .6 .44 .62 .4 .62 "
        "L .38 .86 C .2 .94 -.2 .94 -.38 .86 L -.4 .62 C -.44 .62 -.5 .6 -.52 .5 L -.56 .32 "
        "C -.66 .2 -.78 .12 -.8 -.12 C -.84 -.56 -.56 -.92 0 -.92 Z");
    QRadialGradient light({-.2, -.5}, 1.5);
    light.setColorAt(0, lit(colour, .7));
    light.setColorAt(.5, colour);
    light.setColorAt(1, shaded(colour, .5));
    inked(p, bone, light, colour, .07);
    const QColor hollow = shaded(colour, .85);
    for (const auto* hole : {"M -.62 -.02 C -.6 -.3 -.22 -.3 -.14 -.02 C -.12 .22 -.56 .28 -.62 -.02 Z",
                             "M .62 -.02 C .6 -.3 .22 -.3 .14 -.02 C .12 .22 .56 .28 .62 -.02 Z",
                             "M 0 .18 L .12 .42 L 0 .36 L -.12 .42 Z"})
        p.fillPath(outlined(hole), hollow);
    p.strokePath(outlined("M -.2 .62 L -.2 .88 M 0 .62 L 0 .9 M .2 .62 L .2 .88"),
                 QPen(hollow, .05, Qt::SolidLine, Qt::RoundCap));
}

// Ice that has burst out of the ground.
void crag(QPainter& p, const QColor& colour) {
    for (const auto& [x, turn, size] : {std::array{-.24, -26., .74}, {.26, 24., .8}, {0., -2., 1.}}) {
        p.save();
        p.translate(x, .9);
        p.rotate(turn);
        p.scale(size, size);
        inked(p, outlined("M .02 -1.8 L .26 -1.2 L .2 0 L -.22 0 L -.28 -1.1 Z"), colour, colour);
        p.fillPath(outlined("M .02 -1.8 L -.06 -1 L -.04 0 L -.22 0 L -.28 -1.1 Z"), white(white(colour)));
        p.fillPath(outlined("M .02 -1.8 L .26 -1.2 L .12 -1.04 Z"), white(colour));
        p.restore();
    }
    fade(p, .95, .5);
}

// Light that falls from the sky onto the middle.
void beam(QPainter& p, const QColor& colour) {
    QLinearGradient light(-.22, 0, .22, 0);
    for (const auto& [at, strength] : {std::pair(0., 0.), {.25, .5}, {.5, 1.}, {.75, .5}, {1., 0.}})
        light.setColorAt(at, faint(mixed(colour, "#fffbd0", .8 * strength), strength));
    p.fillPath(outlined("M -.22 -1 L .22 -1 L .22 -.06 C .2 .02 -.2 .02 -.22 -.06 Z"), light);
    fade(p, -1, -.1);
}

// The way of a spear, thrust to the right.
void lance(QPainter& p, const QColor& colour) {
    QLinearGradient light(-1, 0, 1, 0);
    light.setColorAt(0, faint(colour, 0));
    light.setColorAt(.5, colour);
    light.setColorAt(.8, Qt::white);
    inked(p, outlined("M -.6 0 L .62 -.1 L .98 0 L .62 .1 Z"), light, colour, .03);
}

// What a comic shows behind a blow.
void pow(QPainter& p, const QColor& colour) {
    QPolygonF points;
    for (int i = 0; i < 32; ++i) {
        const double angle = i * M_PI / 16, reach = i % 2 ? .56 : .78 + .18 * ((i * 5 / 2) % 4 % 3) / 2;
        points << QPointF(reach * std::cos(angle), reach * std::sin(angle));
    }
    QPainterPath star;
    star.addPolygon(points);
    star.closeSubpath();
    QRadialGradient light({}, 1);
    light.setColorAt(0, Qt::white);
    light.setColorAt(.5, mixed(colour, QColor("#fff4a0"), .7));
    light.setColorAt(1, colour);
    inked(p, star, light, colour, .04);
}

// An arrow as large as that, with the air that it has cut.
void dart(QPainter& p, const QColor& colour) {
    QLinearGradient trail(-1, 0, .4, 0);
    trail.setColorAt(0, faint(colour, 0));
    trail.setColorAt(1, faint(white(colour), .8));
    p.fillPath(outlined("M -1 0 L .4 -.13 L .4 .13 Z"), trail);
    inked(p, outlined("M -.3 -.025 L .66 -.025 L .66 .025 L -.3 .025 Z"), QColor("#a0642c"), colour);
    for (const auto* feather :
         {"M -.36 -.03 L -.5 -.15 L -.24 -.15 L -.1 -.03 Z", "M -.36 .03 L -.5 .15 L -.24 .15 L -.1 .03 Z"})
        inked(p, outlined(feather), colour, colour, .04);
    inked(p, outlined("M .96 0 L .6 -.12 L .68 0 L .6 .12 Z"), white(white(colour)), colour, .04);
}

// All lines lead to the middle, as a comic shows what somebody is about to do.
void focus(QPainter& p, const QColor& colour) {
    for (int i = 0; i < 56; ++i) {
        const double angle = (i + .4 * std::sin(i * 5.)) * M_PI / 28, half = .012 + .014 * (i * 7 % 5) / 4;
        const double from = .14 + .16 * (i * 3 % 7) / 6;
        p.setBrush(faint(colour, i % 3 ? .5 : .9));
        p.drawPolygon(QPolygonF{{from * std::cos(angle), from * std::sin(angle)},
                                {std::cos(angle - half), std::sin(angle - half)},
                                {std::cos(angle + half), std::sin(angle + half)}});
    }
}

struct Look {
    void (*paint)(QPainter&, const QColor&);
    int size;  // in pixels; most of them are soft
};
const std::map<std::string, Look> kLooks{
    {"Glow", {glow, 96}},    {"Ring", {ring, 224}},   {"Spark", {spark, 64}},  {"Star", {star, 112}},
    {"Rays", {rays, 320}},   {"Slash", {slash, 256}}, {"Gleam", {gleam, 96}},  {"Bolt", {bolt, 320}},
    {"Flame", {flame, 96}},  {"Shard", {shard, 160}}, {"Arrow", {arrow, 128}}, {"Blaze", {blaze, 384}},
    {"Arc", {arc, 512}},     {"Fork", {fork, 512}},   {"Puff", {puff, 256}},   {"Beam", {beam, 384}},
    {"Pow", {pow, 512}},     {"Focus", {focus, 384}}, {"Crag", {crag, 384}},   {"Dart", {dart, 320}},
    {"Lance", {lance, 384}}, {"Petal", {petal, 48}},  {"Skull", {skull, 192}},
};

// All that is empty around it would cost as much to show.
Cels::Picture cropped(const QImage& picture) {
    QRect lit;
    for (int y = 0; y < picture.height(); ++y) {
        const auto* line = reinterpret_cast<const QRgb*>(picture.constScanLine(y));
        for (int x = 0; x < picture.width(); ++x)
            if (line[x]) lit |= QRect(x, y, 1, 1);
    }
    lit = lit.adjusted(-1, -1, 1, 1) & picture.rect();
    const double size = picture.width();
    return {picture.copy(lit),
            {lit.x() / size - .5, lit.y() / size - .5, lit.width() / size, lit.height() / size}};
}

Cels::Picture drawLight(const Look& look, const QColor& colour) {
    QImage picture(look.size, look.size, QImage::Format_ARGB32_Premultiplied);
    picture.fill(Qt::transparent);
    QPainter p(&picture);
    p.setRenderHint(QPainter::Antialiasing);
    p.setPen(Qt::NoPen);
    p.translate(look.size / 2., look.size / 2.);
    p.scale(look.size / 2. - 1, look.size / 2. - 1);
    look.paint(p, colour);
    p.end();
    return cropped(picture);
}

// The same lights shine again and again, so each is drawn once: beside the game, or by who needs it now.
const std::shared_future<Cels::Picture>& drawnOf(const std::string& name, const QColor& colour,
                                                 std::launch when) {
    static std::map<std::pair<std::string, QRgb>, std::shared_future<Cels::Picture>> all;
    const auto [light, isNew] = all.try_emplace({name, colour.rgba()});
    if (isNew) light->second = std::async(when, drawLight, kLooks.at(name), colour);
    return light->second;
}

// A letter of the numbers that jump out of a blow. There are few of them, and each is drawn once.
struct Letter {
    static constexpr double kPixels = 1.25, kMargin = 12, kHeight = 96;

    QImage outline, face;
    double width;

    static const Letter& of(QChar character, const QColor& light, const QColor& deep) {
        static std::map<std::pair<QChar, QRgb>, Letter> drawn;
        const auto known = drawn.find({character, light.rgba()});
        if (known != drawn.end()) return known->second;
        return drawn[{character, light.rgba()}] = Letter(character, light, deep);
    }

    Letter() = default;
    Letter(QChar character, const QColor& light, const QColor& deep) {
        QFont font("Noto Sans");
        font.setPixelSize(72);
        font.setWeight(QFont::Black);
        font.setItalic(true);
        width = QFontMetricsF(font).horizontalAdvance(character);
        QPainterPath shape;
        shape.addText(kMargin, kHeight - 22, font, character);
        const QRectF body = shape.boundingRect();
        QLinearGradient fill(0, body.top(), 0, body.bottom());
        fill.setColorAt(.1, white(light));
        fill.setColorAt(.5, light);
        fill.setColorAt(1, deep);
        outline = layer([&](QPainter& p) {
            p.strokePath(shape.translated(0, 3), line(QColor(20, 6, 4, 150), 14));
            p.strokePath(shape, line("#3a0d08", 11));
        });
        face = layer([&](QPainter& p) {
            p.strokePath(shape, line(white(white(light)), 4));
            p.fillPath(shape, fill);
        });
    }

private:
    static QPen line(const QColor& colour, double width) {
        return {colour, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin};
    }
    QImage layer(const std::function<void(QPainter&)>& paint) const {
        QImage picture((QSizeF(width + 2 * kMargin, kHeight) * kPixels).toSize(),
                       QImage::Format_ARGB32_Premultiplied);
        picture.fill(Qt::transparent);
        QPainter p(&picture);
        p.setRenderHint(QPainter::Antialiasing);
        p.scale(kPixels, kPixels);
        paint(p);
        return picture;
    }
};
}  // namespace

Cels::Picture paintLight(const std::string& name, const QColor& colour) {
    return drawnOf(name, colour, std::launch::deferred).get();
}

void prepareLight(const std::string& name, const QColor& colour) {
    drawnOf(name, colour, std::launch::async);
}

Cels::Picture paintNumber(const QString& text, const QColor& light, const QColor& deep) {
    double width = 0;
    for (const auto character : text) width += Letter::of(character, light, deep).width;
    const QSizeF room(width + 2 * Letter::kMargin, Letter::kHeight);
    QImage picture((room * Letter::kPixels).toSize(), QImage::Format_ARGB32_Premultiplied);
    picture.fill(Qt::transparent);
    QPainter p(&picture);
    for (const auto layer : {&Letter::outline, &Letter::face}) {  // no outline covers the letter beside it
        double x = 0;
        for (const auto character : text) {
            const auto& letter = Letter::of(character, light, deep);
            p.drawImage(QPointF(std::round(x * Letter::kPixels), 0), letter.*layer);
            x += letter.width;
        }
    }
    p.end();
    return {picture, {-QPointF(room.width(), room.height()) / 2, room}};
}

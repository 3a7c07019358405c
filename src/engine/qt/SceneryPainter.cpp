#include <cmath>
#include <random>

#include "engine/qt/Ink.h"
#include "engine/qt/Painters.h"
#include "engine/qt/Place.h"

namespace {
// All lengths are in parts of the picture's height.
struct Palette {
    const char* name;
    QColor zenith, sky, horizon, light, far, near, ground;
    double lightX, lightY, lightSize;
    int stars;
};
const Palette kPalettes[]{
    {"dusk", "#0f1a26", "#2c3140", "#9a5f45", "#ffdba0", "#5d4a4c", "#1c1a20", "#2a1916", .50, .30, .070, 60},
    {"day", "#2f86c9", "#93cdec", "#fdeecb", "#fffdf0", "#9cc3b4", "#4f8a5e", "#7fa850", .24, .20, .055, 0},
    {"night", "#060b18", "#12203a", "#2f4a66", "#dfeaff", "#2b405a", "#0c1420", "#131a26", .30, .19, .070,
     160},
    {"dawn", "#24405a", "#5f8397", "#e8c48d", "#fff3cf", "#7f9299", "#2a4140", "#3b3f2e", .24, .28, .060, 0},
    {"war", "#140a10", "#4a1a1c", "#d0602c", "#ffb060", "#5c2a26", "#1d0d0e", "#2c1410", .62, .30, .110, 0},
};

using Random = std::minstd_rand;
double between(Random& random, double low, double high) {
    return low +
           (high - low) * static_cast<double>(random() - Random::min()) / (Random::max() - Random::min());
}

// A line of peaks from left to right: a few waves of halving size, each with a place of its own. They leave a
// pass where the light stands.
QPainterPath ridge(Random& random, double width, double base, double height, const Palette& palette) {
    double shift[6];
    for (double& s : shift) s = between(random, 0, 100);
    QPainterPath path({0, 1});
    for (double x = 0; x <= width + .004; x += .004) {
        double peak = 0, size = 1, wave = 1.3;
        for (const double s : shift) {
            peak += size * (1 - std::abs(std::sin(x * wave * 2 + s)));
            size *= .48;
            wave *= 2.1;
        }
        const double away = (x - palette.lightX * width) / palette.lightSize,
                     top = base - height * peak / 1.5;
        const double pass = palette.lightY + palette.lightSize * (.5 - away * away * .4);
        path.lineTo(x, top < pass ? pass - (pass - top) * .15 : top);
    }
    path.lineTo(width, 1);
    return path;
}

void glow(QPainter& p, QPointF centre, double radius, const QColor& colour) {
    QRadialGradient light(centre, radius);
    light.setColorAt(0, colour);
    light.setColorAt(1, faint(colour, 0));
    p.fillRect(QRectF(centre.x() - radius, centre.y() - radius, 2 * radius, 2 * radius), light);
}

// Storeys with curved eaves, each smaller than the one below.
void pagoda(QPainter& p, double x, double y, double height) {
    const double storey = height / 5;
    double half = height * .3;
    for (int i = 0; i < 4; ++i, half *= .8, y -= storey) {
        p.drawRect(QRectF(x - half * .36, y - storey, half * .72, storey));
        const double eaves = y - storey * .8;
        QPainterPath roof({x - half, eaves});
        roof.quadTo(x, y - storey * .3, x + half, eaves);
        roof.quadTo(x + half * .55, eaves, x + half * .3, y - storey * 1.1);
        roof.lineTo(x - half * .3, y - storey * 1.1);
        roof.quadTo(x - half * .55, eaves, x - half, eaves);
        p.drawPath(roof);
    }
    p.drawRect(QRectF(x - .0015, y - storey * .8, .003, storey));
}

void pine(QPainter& p, Random& random, double x, double y, double height) {
    p.drawRect(QRectF(x - height * .02, y - height, height * .04, height));
    for (int i = 0; i < 5; ++i) {
        const double top = y - height * (1 - i * .17),
                     half = height * (.07 + i * .05) * between(random, .8, 1.2);
        QPainterPath bough({x, top - height * .04});
        bough.quadTo(x + half * .3, top + height * .1, x + half, top + height * .17);
        bough.quadTo(x, top + height * .12, x - half, top + height * .17);
        bough.quadTo(x - half * .3, top + height * .1, x, top - height * .04);
        p.drawPath(bough);
    }
}

void paintSky(QPainter& p, double width, const Palette& palette, Random& random) {
    QLinearGradient sky(0, 0, 0, .54);
    sky.setColorAt(0, palette.zenith);
    sky.setColorAt(.5, palette.sky);
    sky.setColorAt(1, palette.horizon);
    p.fillRect(QRectF(0, 0, width, 1), sky);
    for (int i = 0; i < palette.stars; ++i) {
        p.setBrush(faint(palette.light, between(random, .1, .7)));
        const double size = between(random, .0007, .002);
        p.drawEllipse(QPointF(between(random, 0, width), std::pow(between(random, 0, .7), 1.6)), size, size);
    }
    const QPointF light(palette.lightX * width, palette.lightY);
    glow(p, light, palette.lightSize * 6, faint(palette.light, .30));
    p.setBrush(mixed(palette.light, palette.horizon, .12));
    p.drawEllipse(light, palette.lightSize, palette.lightSize);
    for (int i = 0; i < 9; ++i) {  // bands of cloud
        const double length = between(random, .25, .8), thick = between(random, .006, .014);
        const double x = between(random, -.2, width), y = between(random, .08, .4);
        p.setBrush(faint(mixed(palette.horizon, palette.light, .35), between(random, .05, .14)));
        p.drawRoundedRect(QRectF(x, y, length, thick), thick / 2, thick / 2);
        p.drawRoundedRect(QRectF(x + length * .2, y - thick, length * .45, thick), thick / 2, thick / 2);
    }
}

void paintLand(QPainter& p, double width, const Palette& palette, Random& random) {
    constexpr double kEarth = .56;
    for (int i = 0; i < 3; ++i) {
        const double base = kEarth - .12 + .06 * i;
        const auto colour = mixed(palette.far, palette.near, i * .4);
        QLinearGradient mist(0, base - .22, 0, base + .08);
        mist.setColorAt(0, colour);
        mist.setColorAt(1, mixed(colour, palette.horizon, .4 - .13 * i));
        p.fillPath(ridge(random, width, base, .20 - .03 * i, palette), mist);
    }
    QLinearGradient ground(0, kEarth, 0, 1);
    ground.setColorAt(0, mixed(palette.ground, palette.horizon, .3));
    ground.setColorAt(.3, palette.ground);
    ground.setColorAt(1, mixed(palette.ground, Qt::black, .45));
    p.setBrush(mixed(palette.near, palette.horizon, .08));
    const double side = random() % 2 ? .13 : .87;
    pagoda(p, side * width, kEarth + .004, .24);
    for (int i = 0; i < 26; ++i) {
        const double edge = std::pow(between(random, 0, 1), 1.7) * .42;  // most stand at the sides
        pine(p, random, (i % 2 ? edge : 1 - edge) * width, kEarth + .01,
             between(random, .05, .15) * (1.2 - edge));
    }
    p.fillRect(QRectF(0, kEarth, width, 1 - kEarth), ground);
    p.save();
    p.translate(width / 2, (kEarth + .92) / 2);
    p.scale(1, .2);
    glow(p, {}, width * .45, faint(palette.horizon, .22));
    p.restore();
}
}  // namespace

QImage paintScenery(const PictureOrder& order) {
    const auto& [name, size, pixels, made] = order;
    QImage picture(size, QImage::Format_RGB32);
    QPainter painter(&picture);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    const auto place =
        name.startsWith("Battle") ? QString("Battle%1").arg((name.mid(6).toUInt() + 4) % 5 + 1) : name;
    if (paintMade(painter, picture.rect(), order) || paintPlace(painter, size, place)) return picture;
    const auto seed = qHash(name);
    Random random(static_cast<unsigned>(seed));
    const auto* known = std::ranges::find(kPalettes, name, &Palette::name);
    auto palette = known == std::end(kPalettes) ? kPalettes[seed % std::size(kPalettes)] : *known;
    if (known == std::end(kPalettes)) palette.lightX = between(random, .1, .9);
    painter.setPen(Qt::NoPen);
    painter.scale(size.height(), size.height());
    const double width = static_cast<double>(size.width()) / size.height();
    paintSky(painter, width, palette, random);
    paintLand(painter, width, palette, random);
    return picture;
}

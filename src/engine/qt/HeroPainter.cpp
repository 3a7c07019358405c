#include "engine/qt/HeroPainter.h"

#include <cstring>
#include <ranges>

#include "engine/qt/Armoury.h"
#include "engine/qt/HeadPainter.h"
#include "engine/qt/LookTable.h"

namespace {
const QColor kLeather("#5b3a26"), kLinen("#f6e7c1");

struct Build {
    double broad, tall;
    bool lady = false;
};
const std::map<QString, Build> kBuilds{
    {"man", {1, 1}},     {"broad", {1.14, 1.03}},  {"elder", {.98, .95}},     {"giant", {1.24, 1.08}},
    {"boy", {.86, .84}}, {"lady", {.86, 1, true}}, {"girl", {.8, .84, true}},
};

// Dresses a hero: a general in armour, a scholar in a robe, a lady in a gown. The higher his quality, the
// finer the metal, and the best have a cape. All is drawn for a man of usual size who looks to the right.
class Tailor {
public:
    Tailor(const HeroLook& look, double pixels)
        : look_(look),
          pixels_(pixels),
          robe_(look.robe),
          face_(look.head),
          build_(kBuilds.at(face_.build())),
          weapon_(Weaponry::of(look.weapon)),
          armour_(!build_.lady && weapon_.use != "cast"),
          metal_(look.quality >= 5   ? "#e8b64c"
                 : look.quality >= 3 ? "#c9cfd6"
                                     : "#b0885a") {}

    Layers all() const {
        const auto paint = [this](HeadLayer layer) {
            return cutOut(kNeck, [&](Ink& ink) { face_.draw(ink, layer); });
        };
        const auto below = paint(HeadLayer::Head), above = paint(HeadLayer::Hat);
        const auto paintHead = [&](Ink& ink, Mood mood) {
            lay(ink, below);
            face_.draw(ink, HeadLayer::Features, mood);
            lay(ink, above);
        };

        Layers layers(kJoints);
        for (const auto& part : parts())
            layers[part.joint] = cutOut(place(part.pivot), [&](Ink& ink) {
                part.joint == Head ? paintHead(ink, Calm) : draw(ink, part);
            });
        const auto calm = layers[Head];
        for (std::size_t mood = Calm + 1; mood < kMoods; ++mood) {
            const auto moved = paintOn(calm.picture.size(), calm.place.topLeft(),
                                       [&](Ink& ink) { paintHead(ink, static_cast<Mood>(mood)); });
            layers.push_back(keep(changed(calm.picture, moved), {moved, calm.place, calm.pivot}));
        }
        return layers;
    }

    // Head and shoulders, with all that he wears on his head if that isn't too much.
    void drawPortrait(QPainter& painter, double side) const {
        constexpr double kBelow = 22;
        const double size = std::clamp(face_.height() + kBelow + 4, 132., 164.), pixels = side / size;
        painter.scale(pixels, pixels);
        painter.translate(size / 2, size - kBelow - place(kNeck).y());
        Ink ink(painter, pixels);
        const auto drawn = parts();
        for (const auto joint : {Hair, OffHand, Chest, Head, Beard, Arm}) {
            const auto& part = *std::ranges::find(drawn, joint, &Part::joint);
            painter.save();
            painter.translate(place(part.pivot));
            draw(ink, part);
            painter.restore();
        }
    }

private:
    static constexpr QPointF kHand{56, -66}, kNeck{0, -110};

    struct Part {
        Joint joint;
        QPointF pivot;
        void (Tailor::*paint)(Ink&) const;
    };
    std::vector<Part> parts() const {
        return {{Ground, {0, 0}, &Tailor::ground},
                {Cape, {0, -110}, &Tailor::cape},
                {OffHand, {-34, -103}, &Tailor::offHand},
                {FarLeg, {-17, -40}, &Tailor::farLeg},
                {NearLeg, {15, -40}, &Tailor::nearLeg},
                {Skirt, {0, -66}, armour_ ? &Tailor::tassets : &Tailor::skirt},
                {Chest, {0, -62}, armour_ ? &Tailor::cuirass : &Tailor::jacket},
                {Hair, kNeck, &Tailor::hair},
                {Head, kNeck, &Tailor::head},
                {Beard, kNeck, &Tailor::beard},
                {Weapon, kHand, &Tailor::weapon},
                {Arm, {34, -103}, &Tailor::arm}};
    }
    QPointF place(QPointF pivot) const { return {pivot.x() * build_.broad, pivot.y() * build_.tall}; }

    // With the pivot as the origin.
    void draw(Ink& ink, const Part& part) const {
        if (part.joint != Hair && part.joint != Head && part.joint != Beard) {
            if (part.joint != Ground && part.joint != Weapon) ink.painter().scale(build_.broad, build_.tall);
            ink.painter().translate(-part.pivot);
        }
        (this->*part.paint)(ink);
    }

    // Paints on a large sheet, with the pivot as its origin, and keeps what has been touched.
    Layer cutOut(QPointF pivot, const std::function<void(Ink&)>& paint) const {
        constexpr QRectF kSheet(-170, -230, 340, 350);
        const auto sheet = paintOn((kSheet.size() * pixels_).toSize(), kSheet.topLeft(), paint);
        const QRect used = changed({}, sheet);
        // a clear rim keeps turned edges smooth
        return keep(used.isEmpty() ? used : used.adjusted(-1, -1, 1, 1), {sheet, kSheet, pivot});
    }

    // What has been painted already.
    static void lay(Ink& ink, const Layer& layer) {
        auto& p = ink.painter();
        p.save();
        const auto corner = p.transform().map(layer.place.topLeft()).toPoint();
        p.resetTransform();
        p.drawImage(corner, layer.picture);
        p.restore();
    }

    QImage paintOn(const QSize& size, QPointF corner, const std::function<void(Ink&)>& paint) const {
        QImage sheet(size, QImage::Format_ARGB32_Premultiplied);
        sheet.fill(Qt::transparent);
        QPainter painter(&sheet);
        painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
        painter.scale(pixels_, pixels_);
        painter.translate(-corner);
        Ink ink(painter, pixels_);
        paint(ink);
        return sheet;
    }

    Layer keep(const QRect& part, const Layer& whole) const {
        if (part.isEmpty()) return {{}, {}, whole.pivot};
        return {whole.picture.copy(part),
                {QPointF(part.topLeft()) / pixels_ + whole.place.topLeft(), QSizeF(part.size()) / pixels_},
                whole.pivot};
    }

    // Where two pictures differ, or one from an empty sheet.
    static QRect changed(const QImage& before, const QImage& now) {
        const auto width = static_cast<std::size_t>(now.width());
        const std::vector<QRgb> empty(width);
        const auto lineOf = [&](const QImage& image, int y) {
            return image.isNull() ? empty.data() : reinterpret_cast<const QRgb*>(image.constScanLine(y));
        };
        QRect found;
        for (int y = 0; y < now.height(); ++y) {
            const auto *old = lineOf(before, y), *line = lineOf(now, y);
            if (std::memcmp(old, line, width * sizeof(QRgb)) == 0) continue;
            std::size_t left = 0, right = width - 1;
            while (old[left] == line[left]) ++left;
            while (old[right] == line[right]) --right;
            found |= QRect(QPoint(static_cast<int>(left), y), QPoint(static_cast<int>(right), y));
        }
        return found;
    }

    void ground(Ink& ink) const {
        const auto light = [&](double radius, const QColor& colour,
                               std::initializer_list<std::pair<double, double>> stops) {
            QRadialGradient gradient({}, radius);
            for (const auto& [at, alpha] : stops) gradient.setColorAt(at, faint(colour, alpha));
            QPainterPath circle;
            circle.addEllipse({}, radius, radius);
            ink.draw(circle, gradient, 0);
        };
        ink.painter().scale(1, .24);
        if (look_.ring.alpha() > 0)
            light(108, look_.ring, {{.6, 0}, {.72, .28}, {.84, .86}, {.9, .24}, {1, 0}});
        light(84, Qt::black, {{0, .6}, {.6, .43}, {1, 0}});
    }

    void cape(Ink& ink) const {
        if (look_.quality < 5) return;
        const auto cloth = shaded(robe_, .25);
        ink.draw(
            "M 30 -112 L -30 -114 Q -74 -76 -86 -14 Q -66 -4 -46 -10 Q -24 0 -4 -8 Q 16 -2 34 -12 Q 46 -60 "
            "30 -112 Z",
            cloth);
        ink.stroke("M -81 -19 Q -65 -11 -46 -16 Q -24 -6 -4 -14 Q 14 -8 31 -17", metal_, 3.4);
        ink.stroke("M -42 -84 Q -58 -50 -62 -22 M -30 -84 Q -38 -50 -38 -24", shaded(cloth, .4), 2.4);
    }

    void farLeg(Ink& ink) const {
        ink.draw("M -28 -44 L -6 -44 L -7 -14 L -27 -14 Z", shaded(robe_, .5));
        ink.draw("M -29 -24 Q -17 -28 -5 -24 L -5 -10 Q 9 -8 8 2 L -29 2 Q -32 -10 -29 -24 Z", kLeather);
        ink.stroke("M -26 -21 L -8 -21", metal_, 3);
    }
    void nearLeg(Ink& ink) const {
        ink.painter().translate(32, 0);
        farLeg(ink);
    }

    // A general: plates over the cloth, a leather belt with a buckle.
    void tassets(Ink& ink) const {
        ink.draw("M -32 -68 L 32 -68 Q 44 -48 48 -28 Q 0 -14 -48 -28 Q -44 -48 -32 -68 Z", robe_);
        ink.draw("M -34 -66 L -6 -64 L -12 -24 Q -34 -22 -52 -32 Q -48 -50 -34 -66 Z", shaded(robe_, .3));
        ink.draw("M 34 -66 L 6 -64 L 12 -24 Q 34 -22 52 -32 Q 48 -50 34 -66 Z", shaded(robe_, .3));
        ink.stroke("M -42 -52 Q -24 -46 -9 -47 M -47 -42 Q -28 -36 -11 -37", metal_, 2.6);
        ink.stroke("M 42 -52 Q 24 -46 9 -47 M 47 -42 Q 28 -36 11 -37", metal_, 2.6);
    }
    void cuirass(Ink& ink) const {
        ink.draw("M -35 -112 Q 0 -124 35 -112 Q 42 -90 33 -62 Q 0 -54 -33 -62 Q -42 -90 -35 -112 Z", robe_);
        ink.draw("M -25 -113 Q 0 -119 25 -113 L 27 -70 Q 0 -62 -27 -70 Z", shaded(robe_, .32), 0);
        ink.stroke("M -27 -98 Q 0 -91 27 -98 M -28 -87 Q 0 -80 28 -87 M -27 -76 Q 0 -69 27 -76", metal_, 2.6);
        ink.draw("M -22 -115 Q 0 -120 22 -115 Q 14 -98 0 -96 Q -14 -98 -22 -115 Z", lit(robe_, .2));
        ink.draw("M -35 -72 Q 0 -63 35 -72 L 36 -59 Q 0 -50 -36 -59 Z", kLeather);
        ink.draw("M -9 -60 Q -9 -69 0 -69 Q 9 -69 9 -60 Q 9 -51 0 -51 Q -9 -51 -9 -60 Z", metal_);
        shadow(ink);
    }

    // A scholar or a lady: long cloth, and a sash that is tied in front.
    void skirt(Ink& ink) const {
        if (build_.lady) {
            ink.draw("M -26 -70 L 26 -70 Q 36 -38 62 -10 Q 0 10 -62 -10 Q -36 -38 -26 -70 Z", robe_);
            ink.draw("M -9 -66 L 9 -66 Q 14 -34 24 -3 Q 0 2 -24 -3 Q -14 -34 -9 -66 Z", lit(robe_, .7), 0);
            ink.stroke("M -56 -13 Q 0 6 56 -13", metal_, 4);
        } else {
            ink.draw("M -31 -70 L 31 -70 Q 44 -40 53 -8 Q 0 6 -53 -8 Q -44 -40 -31 -70 Z", robe_);
            ink.draw("M -4 -66 L 6 -66 Q 12 -34 15 -2 Q 0 2 -10 -1 Q -6 -34 -4 -66 Z", shaded(robe_, .35), 0);
            ink.stroke("M -48 -12 Q 0 1 48 -12", metal_, 4);
        }
    }
    void jacket(Ink& ink) const {
        const bool lady = build_.lady;
        ink.draw(lady ? "M -30 -112 Q 0 -122 30 -112 Q 36 -92 26 -62 Q 0 -56 -26 -62 Q -36 -92 -30 -112 Z"
                      : "M -35 -112 Q 0 -124 35 -112 Q 42 -90 33 -62 Q 0 -54 -33 -62 Q -42 -90 -35 -112 Z",
                 robe_);
        ink.draw("M -15 -116 L 15 -116 L 3 -84 Z", kLinen, 0);
        ink.draw("M 12 -118 L 20 -115 L -8 -64 L -19 -66 Z", lit(robe_, .55), 2.4);
        ink.draw("M -12 -118 L -20 -115 L -1 -86 L 5 -94 Z", lit(robe_, .55), 2.4);
        ink.draw(lady ? "M -27 -75 Q 0 -67 27 -75 L 28 -60 Q 0 -51 -28 -60 Z"
                      : "M -35 -72 Q 0 -63 35 -72 L 36 -59 Q 0 -50 -36 -59 Z",
                 metal_);
        ink.draw("M -6 -58 L 6 -58 Q 10 -40 14 -26 L 2 -24 L 0 -40 L -4 -24 L -14 -28 Q -8 -42 -6 -58 Z",
                 metal_, 2.4);
        shadow(ink);
    }

    // What the head casts on the chest.
    static void shadow(Ink& ink) {
        ink.draw(outlined("M -31 -112 Q 0 -86 31 -112 Q 0 -123 -31 -112 Z"), QColor(26, 11, 28, 80), 0);
    }

    void hair(Ink& ink) const { face_.draw(ink, HeadLayer::Hair); }
    void head(Ink& ink) const {
        for (const auto layer : {HeadLayer::Head, HeadLayer::Features, HeadLayer::Hat})
            face_.draw(ink, layer);
    }
    void beard(Ink& ink) const { face_.draw(ink, HeadLayer::Beard); }

    void hold(Ink& ink) const {
        ink.painter().translate(kHand);
        weapon_.draw(ink, metal_);
    }
    void weapon(Ink& ink) const {
        if (weapon_.use != "guard") hold(ink);
    }
    void arm(Ink& ink) const {
        sleeve(ink);
        if (weapon_.use == "guard") hold(ink);  // a shield covers the arm that bears it
    }
    void offHand(Ink& ink) const {
        ink.painter().scale(-1, 1);
        ink.painter().save();
        if (weapon_.use == "twin") hold(ink);
        ink.painter().restore();
        sleeve(ink);
    }
    void sleeve(Ink& ink) const {
        constexpr auto kFist = "M 46 -66 Q 46 -76 56 -76 Q 66 -76 66 -66 Q 66 -56 56 -56 Q 46 -56 46 -66 Z";
        if (armour_) {
            ink.draw("M 24 -110 Q 44 -112 52 -96 L 62 -74 L 48 -66 Q 36 -84 24 -92 Z", shaded(robe_, .15));
            ink.draw("M 46 -86 L 56 -92 L 64 -76 L 52 -69 Z", metal_);
            ink.draw(kFist, face_.skin());
            ink.draw("M 18 -104 Q 24 -122 42 -116 Q 56 -108 54 -90 Q 36 -84 20 -92 Z",
                     look_.quality >= 3 ? metal_ : kLeather);
            ink.stroke("M 23 -101 Q 40 -98 52 -100", shaded(kLeather, .6), 2);
        } else {
            ink.draw(kFist, face_.skin());
            ink.draw("M 22 -108 Q 42 -112 50 -96 L 66 -74 Q 56 -58 36 -52 Q 38 -74 24 -90 Z", robe_);
            ink.stroke("M 62 -75 Q 52 -63 40 -58", metal_, 3.4);
        }
    }

    HeroLook look_;
    double pixels_;
    QColor robe_;
    Face face_;
    Build build_;
    Weaponry weapon_;
    bool armour_;
    QColor metal_;
};
}  // namespace

Layers paintHero(const HeroLook& look, double pixels, const ColourMatrix& colours) {
    auto joints = Tailor(look, pixels).all();
    if (colours != kTrueColours)
        for (auto& layer : joints | std::views::drop(Cape)) recolour(layer.picture, colours);
    return joints;
}

bool paintHead(QPainter& painter, const QString& model, int side) {
    const auto look = lookOf(model);
    if (!look) return false;
    const double corner = side / 10.;
    QPainterPath frame;
    frame.addRoundedRect(QRectF(0, -corner, side, side + corner), corner, corner);
    painter.setClipPath(frame, Qt::IntersectClip);
    Tailor(*look, 1).drawPortrait(painter, side);
    return true;
}

std::optional<HeroLook> lookOf(const QString& model) {
    static const auto heroes = readLookTable("heroes");
    const auto row = heroes.find(model);
    if (row == heroes.end()) return {};
    return HeroLook{row->second[2], row->second[3], QColor(row->second[1]), {}, 3};
}

std::string weaponUse(const QString& weapon) { return Weaponry::of(weapon).use.toStdString(); }

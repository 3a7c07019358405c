#include "look/heroes/HeroPainter.h"

#include <cstring>
#include <ranges>

#include "look/LookTable.h"
#include "look/heroes/Appearance.h"
#include "look/heroes/Armoury.h"

namespace {
struct Build {
    double broad, tall;
};
const std::map<QString, Build> kBuilds{
    {"man", {1, 1}},     {"broad", {1.14, 1.03}}, {"elder", {.98, .95}}, {"giant", {1.24, 1.08}},
    {"boy", {.86, .84}}, {"lady", {.86, 1}},      {"girl", {.8, .84}}};

// The higher his quality, the finer the metal on him.
Appearance dressed(const HeroLook& look, const Weaponry& weapon) {
    const QColor metal(look.quality >= 5 ? "#e8b64c" : look.quality >= 3 ? "#c9cfd6" : "#b0885a");
    return {
        look.words,
        weapon.use == "cast" ? "court dress" : "battle dress",
        {{"robe", look.robe}, {"metal", metal}, {"plate", look.quality >= 3 ? metal : QColor("#5b3a26")}}};
}

// Dresses a hero, and cuts him into the joints that move. All is drawn for a man of usual size who looks to
// the right.
class Tailor {
public:
    Tailor(const HeroLook& look, double pixels)
        : look_(look),
          pixels_(pixels),
          weapon_(Weaponry::of(look.weapon)),
          he_(dressed(look, weapon_)),
          build_(kBuilds.at(he_.build())) {}

    Layers all() const {
        const auto paint = [this](Part part) {
            return cutOut(kNeck, [&](Ink& ink) { he_.draw(ink, part); });
        };
        const auto below = paint(Part::Head), above = paint(Part::Hat);
        const auto paintHead = [&](Ink& ink, Mood mood) {
            lay(ink, below);
            he_.draw(ink, Part::Features, mood);
            lay(ink, above);
        };

        Layers layers;
        for (std::size_t joint = 0; joint < kJoints; ++joint)
            layers.push_back(cutOut(place(pivotOf(joint)), [&](Ink& ink) {
                joint == Head ? paintHead(ink, Calm) : draw(ink, joint);
            }));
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
        const double size = std::clamp(he_.height() + kBelow + 4, 132., 164.), pixels = side / size;
        painter.scale(pixels, pixels);
        painter.translate(size / 2, size - kBelow - place(kNeck).y());
        Ink ink(painter);
        for (const auto joint : {Hair, OffHand, Chest, Arm, Head, Beard}) {
            painter.save();
            painter.translate(place(pivotOf(joint)));
            draw(ink, joint);
            painter.restore();
        }
    }

private:
    static constexpr QPointF kHand{56, -66}, kNeck{0, -110}, kHip{-17, -40}, kShoulder{34, -103};

    // Limbs are drawn once for both sides, around the hip of the far leg and the shoulder of the near arm.
    static QPointF pivotOf(std::size_t joint) {
        static const std::map<std::size_t, QPointF> kPivots{
            {Cape, kNeck},        {Hair, kNeck},     {OffHand, {-34, -103}}, {FarLeg, kHip},
            {NearLeg, {15, -40}}, {Skirt, {0, -66}}, {Chest, {0, -62}},      {Head, kNeck},
            {Beard, kNeck},       {Weapon, kHand},   {Arm, kShoulder}};
        const auto pivot = kPivots.find(joint);
        return pivot == kPivots.end() ? QPointF() : pivot->second;
    }
    QPointF place(QPointF pivot) const { return {pivot.x() * build_.broad, pivot.y() * build_.tall}; }

    // With its pivot as the origin.
    void draw(Ink& ink, std::size_t joint) const {
        const auto body = [&](Part part, QPointF pivot) {
            ink.painter().save();
            ink.painter().scale(build_.broad, build_.tall);
            ink.painter().translate(-pivot);
            he_.draw(ink, part);
            ink.painter().restore();
        };
        const bool hasShield = weapon_.use == "guard";
        if (joint == OffHand) ink.painter().scale(-1, 1);
        if (joint == OffHand && weapon_.use == "twin") hold(ink);
        if (joint == Ground) ground(ink);
        if (joint == Cape && look_.quality >= 5) body(Part::Cape, kNeck);
        if (joint == FarLeg || joint == NearLeg) body(Part::Leg, kHip);
        if (joint == Skirt) body(Part::Skirt, pivotOf(Skirt));
        if (joint == Chest) body(Part::Chest, pivotOf(Chest));
        if (joint == Arm || joint == OffHand) body(Part::Arm, kShoulder);
        if (joint == Hair) he_.draw(ink, Part::Hair);
        if (joint == Head)
            for (const auto part : {Part::Head, Part::Features, Part::Hat}) he_.draw(ink, part);
        if (joint == Beard) he_.draw(ink, Part::Beard);
        if (joint == Weapon && !hasShield) weapon_.draw(ink);
        if (joint == Arm && hasShield) hold(ink);  // it covers the arm that bears it
    }

    void hold(Ink& ink) const {
        ink.painter().save();
        ink.painter().translate(place(kHand - kShoulder));
        weapon_.draw(ink);
        ink.painter().restore();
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
        Ink ink(painter);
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

    HeroLook look_;
    double pixels_;
    Weaponry weapon_;
    Appearance he_;
    Build build_;
};
}  // namespace

Layers paintHero(const HeroLook& look, double pixels, const ColourMatrix& colours) {
    auto joints = Tailor(look, pixels).all();
    if (colours != ColorMatrixTools::normal)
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

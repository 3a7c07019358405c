#include "engine/qt/Appearance.h"

#include "engine/Resources.h"
#include "engine/qt/Drawing.h"

namespace {
const std::map<QString, Part> kParts{
    {"cape", Part::Cape}, {"leg", Part::Leg},    {"skirt", Part::Skirt}, {"chest", Part::Chest},
    {"arm", Part::Arm},   {"hair", Part::Hair},  {"head", Part::Head},   {"features", Part::Features},
    {"hat", Part::Hat},   {"beard", Part::Beard}};

// What assets/look/heroes.txt says.
struct Wardrobe {
    struct Piece {
        QString name;
        Part part;
        QStringList colours;  // unless a hero has others
        Drawing drawing;
    };
    std::vector<Piece> pieces;            // from the back to the front
    std::map<QString, QStringList> sets;  // names that stand for several features
    std::map<QString, QColor> colours;

    static const Wardrobe& instance() {
        static const Wardrobe wardrobe;
        return wardrobe;
    }

private:
    Wardrobe() {
        auto part = Part::Cape;
        const auto text = QString::fromStdString(readResource("look/heroes.txt").value_or(""));
        for (const auto& line : text.split('\n')) {
            const auto kind = line.section(' ', 0, 0), rest = line.section(' ', 1);
            const auto name = rest.section(": ", 0, 0), value = rest.section(": ", 1);
            if (line.startsWith("  ")) pieces.back().drawing.add(line);
            if (kind == "colour") colours[name] = QColor(value);
            if (kind == "set") sets[name] = value.split(", ");
            if (kind == "part") part = kParts.at(name);
            if (kind == "piece") pieces.push_back({name, part, value.split(' ', Qt::SkipEmptyParts), {}});
        }
    }
};

// Brows say most. They turn by so many degrees towards the nose.
void drawBrows(Ink& ink, double turn, const std::function<void()>& draw) {
    constexpr double kNose = 9, kNear = -8, kFar = 24, kHeight = -53;
    auto& p = ink.painter();
    for (const bool isNear : {true, false}) {
        p.save();
        p.setClipRect(QRectF(isNear ? kNose - 60 : kNose, -100, 60, 100), Qt::IntersectClip);
        const double middle = isNear ? kNear : kFar;
        p.translate(middle, kHeight + std::abs(turn) / 6);
        p.rotate(isNear ? turn : -turn);
        p.translate(-middle, -kHeight);
        draw();
        p.restore();
    }
}
}  // namespace

Appearance::Appearance(const QString& words, const QString& usualDress, Colours given)
    : given_(std::move(given)) {
    const auto features = words.split(", ");
    build_ = features.front();
    add(usualDress);
    const auto& sets = Wardrobe::instance().sets;
    if (const auto usual = sets.find(build_); usual != sets.end())
        for (const auto& feature : usual->second) add(feature);
    for (const auto& feature : features.mid(1)) add(feature);
}

// "white hair" gives a colour to the hair that he has.
void Appearance::add(const QString& words) {
    const auto& colours = Wardrobe::instance().colours;
    auto names = words.split(' ');
    auto& feature = features_[names.back()];
    std::vector<QColor> own;
    for (; names.size() > 1 && colours.contains(names.front()); names.removeFirst())
        own.push_back(colours.at(names.front()));
    if (!own.empty()) feature.colours = own;
    if (names.size() > 1 || feature.name.isEmpty()) feature.name = names.join(' ');
}

bool Appearance::has(const QString& name) const {
    const auto feature = features_.find(name.section(' ', -1));
    return feature != features_.end() && feature->second.name == name;
}

std::optional<QColor> Appearance::colour(const QString& feature, std::size_t index) const {
    const auto found = features_.find(feature);
    if (found == features_.end() || index >= found->second.colours.size()) return {};
    return found->second.colours[index];
}

QStringList Appearance::missing() const {
    const auto& all = Wardrobe::instance();
    QStringList names;
    if (!all.sets.contains(build_)) names.push_back(build_);
    for (const auto& [last, feature] : features_)
        if (last != "skin" &&
            std::ranges::find(all.pieces, feature.name, &Wardrobe::Piece::name) == all.pieces.end())
            names.push_back(feature.name);
    return names;
}

double Appearance::height() const {
    double top = 0;
    for (const auto& piece : Wardrobe::instance().pieces)
        if (piece.part >= Part::Hair && has(piece.name)) top = std::min(top, piece.drawing.bounds({}).top());
    return -top;
}

void Appearance::draw(Ink& ink, Part part, Mood mood) const {
    const auto& all = Wardrobe::instance();
    auto he = *this;
    if (const auto set = all.sets.find(kMoodNames[mood]); set != all.sets.end())
        for (const auto& feature : set->second) he.add(feature);
    const auto colourIn = [&](const Wardrobe::Piece& piece, const QString& name) {
        const auto feature = piece.name.section(' ', -1);
        const bool isHair = piece.colours.isEmpty();  // which has no colours of its own
        std::optional<QColor> found;
        if (name == "main" || (name == "hair" && isHair)) found = he.colour(feature, 0);
        if (name == "trim") found = he.colour(feature, 1);
        if (!found && (name == "hair" || name == "skin")) found = he.colour(name, 0);
        if (found) return *found;
        const auto meant = name == "main" ? piece.colours[0] : name == "trim" ? piece.colours[1] : name;
        if (const auto given = given_.find(meant); given != given_.end()) return given->second;
        return meant[0] == '#' ? QColor(meant) : all.colours.at(meant);
    };
    for (const auto& piece : all.pieces) {
        if (piece.part != part || !he.has(piece.name)) continue;
        const auto draw = [&] {
            piece.drawing.draw(ink, [&](const QString& name) { return colourIn(piece, name); });
        };
        if (piece.name.endsWith("brows"))
            drawBrows(ink, mood == Strike ? 15 : mood == Hurt || mood == Dead ? -15 : 0, draw);
        else
            draw();
    }
}

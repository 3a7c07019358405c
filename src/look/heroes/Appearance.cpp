#include "look/heroes/Appearance.h"

#include "engine/Resources.h"

namespace {
const std::map<QString, Part> kParts{
    {"cape", Part::Cape}, {"leg", Part::Leg},    {"skirt", Part::Skirt}, {"chest", Part::Chest},
    {"arm", Part::Arm},   {"hair", Part::Hair},  {"head", Part::Head},   {"features", Part::Features},
    {"hat", Part::Hat},   {"beard", Part::Beard}};

// What assets/look/heroes.txt says. It is read whole, and a piece understood when somebody wears it.
struct Wardrobe {
    struct Piece {
        QString name;
        Part part;
        QStringList colours, lines;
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
            if (line.startsWith("  ")) {
                pieces.back().lines.push_back(line);
                continue;
            }
            const auto kind = line.section(' ', 0, 0), rest = line.section(' ', 1);
            const auto name = rest.section(": ", 0, 0), value = rest.section(": ", 1);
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
    const auto& all = Wardrobe::instance();
    const auto setOf = [&](const QString& name) {
        const auto set = all.sets.find(name);
        return set == all.sets.end() ? QStringList() : set->second;
    };
    const auto described = words.split(", ");
    build_ = described.front();
    for (std::size_t mood = Calm; mood < kMoods; ++mood) {
        auto& features = features_[mood];
        if (mood != Calm) features = features_[Calm];
        features.add(mood == Calm ? QStringList(usualDress) + setOf(build_) + described.mid(1)
                                  : setOf(kMoodNames[mood]));
    }
    for (const auto& [name, part, colours, lines] : all.pieces) {
        if (std::ranges::none_of(features_, [&](const auto& features) { return features.has(name); }))
            continue;
        pieces_.push_back({name, part, colours, {}});
        for (const auto& line : lines) pieces_.back().drawing.add(line);
    }
}

// "white hair" gives a colour to the hair that he has.
void Appearance::Features::add(const QStringList& described) {
    const auto& colours = Wardrobe::instance().colours;
    for (const auto& words : described) {
        auto names = words.split(' ');
        auto& feature = (*this)[names.back()];
        std::vector<QColor> own;
        for (; names.size() > 1 && colours.contains(names.front()); names.removeFirst())
            own.push_back(colours.at(names.front()));
        if (!own.empty()) feature.colours = own;
        if (names.size() > 1 || feature.name.isEmpty()) feature.name = names.join(' ');
    }
}

bool Appearance::Features::has(const QString& name) const {
    const auto feature = find(name.section(' ', -1));
    return feature != end() && feature->second.name == name;
}

std::optional<QColor> Appearance::Features::colour(const QString& feature, std::size_t index) const {
    const auto found = find(feature);
    if (found == end() || index >= found->second.colours.size()) return {};
    return found->second.colours[index];
}

QStringList Appearance::missing() const {
    QStringList names;
    if (!Wardrobe::instance().sets.contains(build_)) names.push_back(build_);
    for (const auto& features : features_)
        for (const auto& [last, feature] : features)
            if (last != "skin" && std::ranges::find(pieces_, feature.name, &Piece::name) == pieces_.end())
                names.push_back(feature.name);
    return names;
}

double Appearance::height() const {
    double top = 0;
    for (const auto& piece : pieces_)
        if (piece.part >= Part::Hair) top = std::min(top, piece.drawing.bounds({}).top());
    return -top;
}

QColor Appearance::colour(const Features& features, const Piece& piece, const QString& name) const {
    const auto feature = piece.name.section(' ', -1);
    const bool isHair = piece.colours.isEmpty();  // which has no colours of its own
    std::optional<QColor> own;
    if (name == "main" || (name == "hair" && isHair)) own = features.colour(feature, 0);
    if (name == "trim") own = features.colour(feature, 1);
    if (!own && (name == "hair" || name == "skin")) own = features.colour(name, 0);
    if (own) return *own;
    const auto usual = name == "main" ? piece.colours[0] : name == "trim" ? piece.colours[1] : name;
    if (const auto given = given_.find(usual); given != given_.end()) return given->second;
    return usual[0] == '#' ? QColor(usual) : Wardrobe::instance().colours.at(usual);
}

void Appearance::draw(Ink& ink, Part part, Mood mood) const {
    const auto& features = features_[mood];
    for (const auto& piece : pieces_) {
        if (piece.part != part || !features.has(piece.name)) continue;
        const auto draw = [&] {
            piece.drawing.draw(ink, [&](const QString& name) { return colour(features, piece, name); });
        };
        if (piece.name.endsWith("brows"))
            drawBrows(ink, mood == Strike ? 15 : mood == Hurt || mood == Dead ? -15 : 0, draw);
        else
            draw();
    }
}

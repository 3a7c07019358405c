#include "engine/qt/HeadPainter.h"

#include "engine/Resources.h"
#include "engine/qt/Drawing.h"

namespace {
const std::map<QString, HeadLayer> kLayers{{"hair", HeadLayer::Hair},
                                           {"head", HeadLayer::Head},
                                           {"features", HeadLayer::Features},
                                           {"hat", HeadLayer::Hat},
                                           {"beard", HeadLayer::Beard}};

// What assets/look/heads.txt says.
struct Parts {
    struct Part {
        QString name;
        HeadLayer layer;
        QStringList colours;  // unless a hero has others
        Drawing drawing;
    };
    std::vector<Part> parts;              // from the back to the front
    std::map<QString, QStringList> sets;  // names that stand for several features
    std::map<QString, QColor> colours;

    static const Parts& instance() {
        static const Parts parts;
        return parts;
    }
    QColor colour(const QString& name) const { return name[0] == '#' ? QColor(name) : colours.at(name); }

private:
    Parts() {
        auto layer = HeadLayer::Hair;
        const auto text = QString::fromStdString(readResource("look/heads.txt").value_or(""));
        for (const auto& line : text.split('\n')) {
            const auto kind = line.section(' ', 0, 0), rest = line.section(' ', 1);
            const auto name = rest.section(": ", 0, 0), value = rest.section(": ", 1);
            if (line.startsWith("  ")) parts.back().drawing.add(line);
            if (kind == "colour") colours[name] = QColor(value);
            if (kind == "set") sets[name] = value.split(", ");
            if (kind == "layer") layer = kLayers.at(name);
            if (kind == "part") parts.push_back({name, layer, value.split(' ', Qt::SkipEmptyParts), {}});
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

Face::Face(const QString& words) {
    const auto features = words.split(", ");
    build_ = features.front();
    const auto& sets = Parts::instance().sets;
    if (const auto usual = sets.find(build_); usual != sets.end())
        for (const auto& feature : usual->second) add(feature);
    for (const auto& feature : features.mid(1)) add(feature);
}

// "white hair" gives a colour to the hair that he has.
void Face::add(const QString& words) {
    const auto& colours = Parts::instance().colours;
    auto names = words.split(' ');
    auto& feature = features_[names.back()];
    std::vector<QColor> own;
    for (; names.size() > 1 && colours.contains(names.front()); names.removeFirst())
        own.push_back(colours.at(names.front()));
    if (!own.empty()) feature.colours = own;
    if (names.size() > 1 || feature.part.isEmpty()) feature.part = names.join(' ');
}

QStringList Face::missing() const {
    const auto& all = Parts::instance();
    QStringList names;
    if (!all.sets.contains(build_)) names.push_back(build_);
    for (const auto& [name, feature] : features_)
        if (name != "skin" &&
            std::ranges::find(all.parts, feature.part, &Parts::Part::name) == all.parts.end())
            names.push_back(feature.part);
    return names;
}

bool Face::has(const QString& part) const {
    const auto feature = features_.find(part.section(' ', -1));
    return feature != features_.end() && feature->second.part == part;
}

std::optional<QColor> Face::colour(const QString& feature, std::size_t index) const {
    const auto found = features_.find(feature);
    if (found == features_.end() || index >= found->second.colours.size()) return {};
    return found->second.colours[index];
}

QColor Face::skin() const { return colour("skin", 0).value_or(Parts::instance().colour("skin")); }

double Face::height() const {
    QRectF bounds;
    for (const auto& part : Parts::instance().parts)
        if (has(part.name)) bounds |= part.drawing.bounds({});
    return -bounds.top();
}

void Face::draw(Ink& ink, HeadLayer layer, Mood mood) const {
    const auto& all = Parts::instance();
    auto face = *this;
    if (const auto set = all.sets.find(kMoodNames[mood]); set != all.sets.end())
        for (const auto& feature : set->second) face.add(feature);
    const auto colourIn = [&](const Parts::Part& part, const QString& name) {
        const auto feature = part.name.section(' ', -1);
        const bool isHair = part.colours.isEmpty();  // of a part without colours of its own
        std::optional<QColor> found;
        if (name == "main" || (name == "hair" && isHair)) found = face.colour(feature, 0);
        if (name == "trim") found = face.colour(feature, 1);
        if (!found && (name == "hair" || name == "skin")) found = face.colour(name, 0);
        if (found) return *found;
        return all.colour(name == "main" ? part.colours[0] : name == "trim" ? part.colours[1] : name);
    };
    for (const auto& part : all.parts) {
        if (part.layer != layer || !face.has(part.name)) continue;
        const auto draw = [&] {
            part.drawing.draw(ink, [&](const QString& name) { return colourIn(part, name); });
        };
        if (part.name.endsWith("brows"))
            drawBrows(ink, mood == Strike ? 15 : mood == Hurt || mood == Dead ? -15 : 0, draw);
        else
            draw();
    }
}

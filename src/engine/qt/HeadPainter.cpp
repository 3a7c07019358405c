#include "engine/qt/HeadPainter.h"

#include "engine/Resources.h"
#include "engine/qt/Drawing.h"

namespace {
const std::map<QString, Joint> kJointNames{{"Hair", Hair}, {"Head", Head}, {"Beard", Beard}};

// What assets/look/heads.txt says.
struct Parts {
    struct Part {
        QString name;
        Joint joint;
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
        auto joint = Hair;
        const auto text = QString::fromStdString(readResource("look/heads.txt").value_or(""));
        for (const auto& line : text.split('\n')) {
            const auto kind = line.section(' ', 0, 0), rest = line.section(' ', 1);
            const auto name = rest.section(": ", 0, 0), value = rest.section(": ", 1);
            if (line.startsWith("  ")) parts.back().drawing.add(line);
            if (kind == "colour") colours[name] = QColor(value);
            if (kind == "set") sets[name] = value.split(", ");
            if (kind == "joint") joint = kJointNames.at(name);
            if (kind == "part") parts.push_back({name, joint, value.split(' ', Qt::SkipEmptyParts), {}});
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

void Face::draw(Ink& ink, Joint joint, Mood mood) const {
    const auto& all = Parts::instance();
    auto changed = *this;
    if (const auto set = all.sets.find(kMoodNames[mood]); set != all.sets.end())
        for (const auto& feature : set->second) changed.add(feature);
    const auto& features = changed.features_;
    const auto own = [&](const QString& feature, qsizetype index) -> std::optional<QColor> {
        const auto found = features.find(feature);
        if (found == features.end() || index >= std::ssize(found->second.colours)) return {};
        return found->second.colours[static_cast<std::size_t>(index)];
    };
    const auto colour = [&](const Parts::Part& part, const QString& name) {
        const auto feature = part.name.section(' ', -1);
        const bool isHair = part.colours.isEmpty();  // of a part without colours of its own
        std::optional<QColor> found;
        if (name == "main" || (name == "hair" && isHair)) found = own(feature, 0);
        if (name == "trim") found = own(feature, 1);
        if (!found && (name == "hair" || name == "skin")) found = own(name, 0);
        if (found) return *found;
        return all.colour(name == "main" ? part.colours[0] : name == "trim" ? part.colours[1] : name);
    };
    for (const auto& part : all.parts) {
        const auto feature = features.find(part.name.section(' ', -1));
        if (part.joint != joint || feature == features.end() || feature->second.part != part.name) continue;
        const auto draw = [&] {
            part.drawing.draw(ink, [&](const QString& name) { return colour(part, name); });
        };
        if (feature->first == "brows")
            drawBrows(ink, mood == Strike ? 15 : mood == Hurt || mood == Dead ? -15 : 0, draw);
        else
            draw();
    }
}

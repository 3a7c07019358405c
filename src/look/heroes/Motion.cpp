#include "look/heroes/Motion.h"

#include <algorithm>
#include <cmath>
#include <sstream>

#include "engine/Resources.h"

namespace {
const std::map<std::string, Joint> kJointNames{
    {"Body", Body},   {"Cape", Cape},   {"OffHand", OffHand}, {"FarLeg", FarLeg}, {"NearLeg", NearLeg},
    {"Skirt", Skirt}, {"Chest", Chest}, {"Head", Head},       {"Weapon", Weapon}, {"Arm", Arm}};
const std::map<std::string, double JointPose::*> kParts{
    {"x", &JointPose::x}, {"y", &JointPose::y}, {"turn", &JointPose::turn}, {"stretch", &JointPose::stretch}};
}  // namespace

Pose between(const Pose& from, const Pose& to, double part) {
    Pose pose;
    pose.mood = to.mood;
    for (std::size_t i = 0; i < kJoints; ++i)
        for (const auto& [name, value] : kParts)
            pose[i].*value = std::lerp(from[i].*value, to[i].*value, part);
    return pose;
}

std::map<std::string, Motion> Motion::read() {
    std::map<std::string, Motion> motions;
    std::istringstream lines(readResource("look/motions.txt").value_or(""));
    Motion* motion = nullptr;
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        std::string name;
        if (!(words >> name) || name[0] == '#') continue;
        if (name == "Face") {
            for (double from = 0; words >> from >> name;)
                motion->looks_.push_back(
                    {from, static_cast<Mood>(std::ranges::find(kMoodNames, name) - kMoodNames.begin())});
            continue;
        }
        const auto dot = name.find('.');
        if (dot == std::string::npos) {
            motion = &motions[name];
            words >> motion->seconds_ >> motion->strikes_;
            continue;
        }
        Curve curve{kJointNames.at(name.substr(0, dot)), kParts.at(name.substr(dot + 1)), {}};
        for (Key key{}; words >> key.at >> key.value;) curve.keys.push_back(key);
        motion->curves_.push_back(std::move(curve));
    }
    return motions;
}

const Motion* Motion::find(const std::string& name) {
    static const auto motions = read();
    const auto found = motions.find(name);
    return found == motions.end() ? nullptr : &found->second;
}

void Motion::apply(Pose& pose, double at) const {
    for (const auto& curve : curves_) pose[curve.joint].*curve.part = curve.value(at);
    for (const auto& look : looks_)
        if (look.from <= at) pose.mood = look.mood;
}

// Smooth through all keys, and never beyond them: it comes to rest at each turning point.
double Motion::Curve::value(double at) const {
    const auto next = std::ranges::upper_bound(keys, at, {}, &Key::at);
    if (next == keys.begin()) return keys.front().value;
    if (next == keys.end()) return keys.back().value;
    const auto slope = [](auto key) { return (key[1].value - key[0].value) / (key[1].at - key[0].at); };
    const auto tangent = [&](auto key) {
        if (key == keys.begin() || key + 1 == keys.end()) return 0.;
        const double before = slope(key - 1), after = slope(key);
        return before * after <= 0 ? 0. : 2 * before * after / (before + after);
    };
    const auto key = next - 1;
    const double length = next->at - key->at, t = (at - key->at) / length;
    const double a = key->value, b = next->value, ta = tangent(key) * length, tb = tangent(next) * length;
    return a + t * (ta + t * (3 * (b - a) - 2 * ta - tb + t * (2 * (a - b) + ta + tb)));
}

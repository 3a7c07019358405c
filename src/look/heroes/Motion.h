#pragma once
#include <array>
#include <map>
#include <string>
#include <vector>

#include "look/heroes/HeroPainter.h"

// How far each joint is from its rest.
struct JointPose {
    double x = 0, y = 0;
    double turn = 0;     // degrees
    double stretch = 0;  // taller by that part, and narrower by half of it
};
struct Pose : std::array<JointPose, kJoints> {
    Mood mood = Calm;
};

Pose between(const Pose& from, const Pose& to, double part);

// A movement of the joints, from assets/look/motions.txt. What it doesn't move keeps its place.
class Motion {
public:
    static const Motion* find(const std::string& name);

    double seconds() const { return seconds_; }
    double strikes() const { return strikes_; }  // when a blow lands
    void apply(Pose& pose, double at) const;

private:
    struct Key {
        double at, value;
    };
    struct Curve {
        std::size_t joint;
        double JointPose::*part;
        std::vector<Key> keys;
        double value(double at) const;
    };
    struct Look {
        double from;
        Mood mood;
    };
    static std::map<std::string, Motion> read();

    double seconds_ = 0, strikes_ = 0;
    std::vector<Curve> curves_;
    std::vector<Look> looks_;
};

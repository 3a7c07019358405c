#pragma once
#include "engine/Movement.h"

// How the player looks at the battlefield.
class BattleView final : public Component {
public:
    static constexpr double kNear = 1.06,
                            kNearest = 1.12;  // with more, everybody would have to be drawn anew

    void f_MoveIn(Point at, double nearness, double seconds) const;
    void f_MoveOut() const;
    void f_Shake(double strength) const;
};

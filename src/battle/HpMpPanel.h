#pragma once
#include "battle/FightRole.h"
#include "battle/FightState.h"
#include "engine/SceneObject.h"

// The name of a fighter, his health, his anger, and what acts on him. It lies above all fighters, so that
// nobody covers it.
class HpMpPanel final : public Component {
public:
    void f_Init(const FightRole& who, std::int64_t maxHp, bool isFoe);
    void f_Show(const FightState::Role& now);
    // Rises where it would cover one of these.
    void f_Avoid(const std::vector<const HpMpPanel*>& others);

private:
    double maxHp_ = 1;
    double lift_ = 0, height_ = 0;  // where it is, and the place on the screen where it is going
};

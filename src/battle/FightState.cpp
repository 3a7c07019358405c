#include "battle/FightState.h"

#include <algorithm>

FightState::FightState(const FightRecord& fight) : start_(fight.roles) {
    for (std::size_t i = 0; i < start_.size(); ++i)
        roles_.push_back({start_[i].hp, start_[i].anger, {}, !fight.f_IsHidden(i)});
}

void FightState::f_Apply(const FightStepMsg& step) {
    const auto& start = start_[step.role];
    auto& role = roles_[step.role];
    switch (step.kind) {
        case eStep_Hurt:
        case eStep_Crit:
        case eStep_Burn:
            role.hp = std::max<std::int64_t>(role.hp - step.value, 0);
            if (role.hp == 0) role.bufs.clear();
            break;
        case eStep_Heal:
            role.hp = std::min<std::int64_t>(role.hp + step.value, start.maxHp);
            break;
        case eStep_Anger:
            role.anger = step.value;
            break;
        case eStep_Buff:
        case eStep_BuffEnd:
            std::erase(role.bufs, step.value);
            if (step.kind == eStep_Buff) role.bufs.push_back(step.value);
            break;
        case eStep_Enter:
            for (std::size_t i = 0; i < roles_.size(); ++i)
                if (start_[i].place == start.place) roles_[i].isThere = i == step.role;
            break;
        default:
            break;
    }
}

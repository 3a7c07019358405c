#include "battle/FightRecord.h"

#include <algorithm>

#include "framework/net/ReadBuf.h"

namespace {
constexpr std::size_t kMostRoles = 32, kPlaces = 12;

bool isSound(const FightRoleMsg& role) {
    return role.place < kPlaces && role.hp >= 1 && role.hp <= role.maxHp;
}

bool isSound(const FightRecord& fight) {
    if (fight.roles.empty() || fight.roles.size() > kMostRoles) return false;
    unsigned taken = 0;
    for (std::size_t i = 0; i < fight.roles.size(); ++i) {
        if (!isSound(fight.roles[i])) return false;
        if (fight.f_IsHidden(i)) continue;
        const unsigned place = 1U << fight.roles[i].place;
        if (taken & place) return false;
        taken |= place;
    }
    return std::ranges::all_of(fight.steps, [&](const FightStepMsg& step) {
        return step.kind < eStep_Count && step.role < fight.roles.size() && step.value >= 0;
    });
}
}  // namespace

FightRecord f_ReadFight(std::string_view unpacked) {
    ReadBuf buffer(unpacked);
    FightRecord fight{buffer.f_ReadObj<FightHeadMsg>(), {}, {}};
    const auto roles = buffer.f_ReadList<FightRoleMsg>();
    fight.roles.assign(roles.begin(), roles.end());
    const auto steps = buffer.f_ReadList<FightStepMsg>();
    fight.steps.assign(steps.begin(), steps.end());
    if (!buffer.f_ReadBufToEnd().empty() || !isSound(fight))
        throw std::invalid_argument("a fight is damaged");
    return fight;
}

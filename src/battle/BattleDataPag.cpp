/*
 * Turns the record of the last fight into two lists of roles with bars for damage and healing.
 * deedsIn walks the steps once and credits amounts to whoever cast last; f_Show then finds the
 * largest amount, which must be known before the cells are filled, because showBar scales by it.
 */
#include <numeric>

#include "battle/BattleDataPool.h"
#include "battle/FightRole.h"
#include "battle/PageNames.h"
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"

namespace {
struct Deeds {
    FightRole role;
    bool isFoe, hasEntered;
    std::int64_t damage = 0, healed = 0;
};

// What each role has done by his own skills. What a buff burns is nobody's.
std::vector<Deeds> deedsIn(const FightRecord& fight) {
    const std::string own = DataPool::m_UserData->m_szRoleName, rival = fight.head.szRivalName;
    std::vector<Deeds> all;
    for (std::size_t i = 0; i < fight.roles.size(); ++i) {
        const bool isFoe = fight.roles[i].place >= 6;
        all.push_back({FightRole::f_Find(fight.roles[i], isFoe ? rival : own), isFoe, !fight.f_IsHidden(i)});
    }
    Deeds* caster = nullptr;
    for (const auto& step : fight.steps) {
        // Points into the vector, which therefore must not grow or shrink during this loop.
        if (step.kind == eStep_Cast) caster = &all[step.role];
        if (step.kind == eStep_Enter) all[step.role].hasEntered = true;
        // After a cast, hurts of 120 and 80 give the caster 200. A burn then clears him, so later
        // amounts go to nobody until the next cast.
        if (step.kind == eStep_Round || step.kind == eStep_Burn) caster = nullptr;
        if (!caster) continue;
        if (step.kind == eStep_Hurt || step.kind == eStep_Crit) caster->damage += step.value;
        if (step.kind == eStep_Heal) caster->healed += step.value;
    }
    // Done last, as step.role is an index into the full list.
    std::erase_if(all, [](const Deeds& deeds) { return !deeds.hasEntered; });
    return all;
}

// Who has done how much in the last fight.
class BattleDataPag : public UIFramwork {
    void f_Show() override {
        const auto& fight = DataPool::m_BattleDataPool->m_Fight();
        auto all = fight ? deedsIn(*fight) : std::vector<Deeds>();
        // Starts at 1 so that a fight without any damage or healing doesn't divide by zero.
        most_ = 1;
        for (const auto& deeds : all) most_ = std::max({most_, deeds.damage, deeds.healed});
        // Keeps the order of the roles within each side and returns the part with the foes, whose
        // beginning is the end of the own side.
        const auto foes = std::ranges::stable_partition(all, [](const Deeds& deeds) { return !deeds.isFoe; });
        f_Fill("OwnList", std::vector(all.begin(), foes.begin()), &BattleDataPag::showRole);
        f_Fill("EnemyList", std::vector(foes.begin(), foes.end()), &BattleDataPag::showRole);
    }

    void showRole(UIPart& cell, const Deeds& deeds) {
        cell.f_SetSprite("Icon", deeds.role.look.icon);
        cell.f_Set("Icon", "quality", deeds.role.quality);
        cell.f_SetText("Name", deeds.role.name);
        showBar(cell, "Damage", deeds.damage);
        showBar(cell, "Healed", deeds.healed);
    }
    void showBar(UIPart& cell, std::string_view bar, std::int64_t amount) const {
        cell.f_Set(bar, "value", static_cast<double>(amount) / static_cast<double>(most_));
        cell.f_SetText(bar, amount);
    }

    std::int64_t most_ = 1;
};

const PageOf<BattleDataPag> page(UIPageName::BattleDataPag, UIPlace::Battle);
}  // namespace

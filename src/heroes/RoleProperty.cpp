/*
 * Adds up strengths and weighs them into one battle power. Both operators go through
 * f_AddProperty, which skips unknown ids.
 */
#include "heroes/RoleProperty.h"

#include <algorithm>

#include "core/util/GameTools.h"

void RoleProperty::f_AddProperty(int id, std::int64_t value) {
    if (id <= 0 || id >= End) return;
    _aData[id] += value;
    // Cut at each step, so the order counts: 100, then -150, then +80 gives 80, not 30.
    if (id == Hp) _aData[id] = std::max<std::int64_t>(_aData[id], 0);
}

RoleProperty& RoleProperty::operator+=(const RoleProperty& other) {
    for (int id = 1; id < End; ++id) f_AddProperty(id, other._aData[id]);
    return *this;
}

RoleProperty& RoleProperty::operator+=(std::span<const PropertyBonus> bonuses) {
    for (const auto& [id, value] : bonuses) f_AddProperty(id, value);
    return *this;
}

int RoleProperty::f_GetBattlePower() const {
    constexpr int kAll = 10000;
    const auto raised = [this](int id, int rate) {
        return GameTools::f_GetPercentValueTenThousand(_aData[id], _aData[rate]);
    };
    i64 rates{kAll};
    // With CritR 500, HitR 300 and the others 0, this makes 10800, a factor of 1.08.
    for (const int id : {CritR, AntiknockR, HitR, DodgeR, DamageR, InjurySR}) rates += _aData[id];
    const double sum = raised(Hp, AddHp) * 0.25 + raised(Atk, AddAtk) * 3 +
                       (raised(Def, AddDef) + raised(MDef, AddMDef)) * 5;
    return f_Nearest<int>(sum * rates / kAll);
}

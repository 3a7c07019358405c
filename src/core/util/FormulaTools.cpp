/*
 * Fight rewards are level times cost times a rate from the game parameters; money is a fifth or
 * half of that, then goes through money().
 */
#include "core/util/FormulaTools.h"

#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "tables/GeneralTables.h"

namespace {
enum Param { ExpOfEnergy = 3, ExpOfVigor, MoneyOfEnergy, MoneyOfVigor };

i32 reward(int lv, int cost, Param param) {
    return i32{lv} * cost * GameTools::f_GetGameParam(param).iParam1;
}

// Adds 360 and rounds up to a full ten: 100 gives 460, 101 gives 470.
i32 money(i32 reward) {
    constexpr int kLeast = 360;
    return {(reward + kLeast + 9) / 10 * 10};
}
}  // namespace

i32 FormulaTools::f_EnergyCost2Exp(int lv, int energyCost) { return reward(lv, energyCost, ExpOfEnergy); }
i32 FormulaTools::f_VigorCost2Exp(int lv, int vigorCost) { return reward(lv, vigorCost, ExpOfVigor); }

i32 FormulaTools::f_EnergyCost2Money(int lv, int energyCost) {
    return money({reward(lv, energyCost, MoneyOfEnergy) / 5});
}
i32 FormulaTools::f_VigorCost2Money(int lv, int vigorCost) {
    return money({reward(lv, vigorCost, MoneyOfVigor) / 2});
}

i32 FormulaTools::f_Exp2AddExp(int exp) {
    return f_Nearest<int>(exp * DataPool::m_UserData->m_ExpRate / 10'000);
}

// The bonus is rounded for one fight and then multiplied: at a rate of 1000, 14 experience ten
// times adds 10, not 14.
std::string FormulaTools::f_GetExpText(int exp, int times) {
    constexpr int kOfGuild = 2186;
    const int all = i32{exp} * times, more = f_Exp2AddExp(exp) * times;
    return more > 0 ? fmt::format("{} [good]+{}{}", dotted(all), dotted(more), tr(kOfGuild)) : dotted(all);
}

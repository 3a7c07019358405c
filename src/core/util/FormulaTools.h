#pragma once
#include <string>

#include "framework/net/SockBaseDT.h"

// What the client reckons by itself, so that the player sees it before the server has said anything.
class FormulaTools {
public:
    // Won in a fight, for the energy or vigor that it costs.
    static i32 f_EnergyCost2Exp(int lv, int energyCost);
    static i32 f_VigorCost2Exp(int lv, int vigorCost);
    static i32 f_EnergyCost2Money(int lv, int energyCost);
    static i32 f_VigorCost2Money(int lv, int vigorCost);
    // What the guild adds to that experience.
    static i32 f_Exp2AddExp(int exp);
    static std::string f_GetExpText(int exp, int times = 1);  // "120 +12 (kỹ năng Quân Đoàn)"

    // Sycee for one more try, or for several, after those that were bought already. Each costs a `step` more.
    static constexpr i32 f_RMEliteBuyTimesCost(int curTimes) { return 150 + 50 * i32{curTimes}; }
    static constexpr i32 f_BattleBuyTimesCost(int step, int curTimes, int buyTimes) {
        return buyTimes < 1 ? i32() : step * (buyTimes * i32{curTimes} + buyTimes * (buyTimes + 1) / 2);
    }
};

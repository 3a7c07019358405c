#pragma once
#include <string>

// What the client reckons by itself, so that the player sees it before the server has said anything.
class FormulaTools {
public:
    // Won in a fight, for the energy or vigor that it costs.
    static int f_EnergyCost2Exp(int lv, int energyCost);
    static int f_VigorCost2Exp(int lv, int vigorCost);
    static int f_EnergyCost2Money(int lv, int energyCost);
    static int f_VigorCost2Money(int lv, int vigorCost);
    // What the guild adds to that experience.
    static int f_Exp2AddExp(int exp);
    static std::string f_GetExpText(int exp);  // "120 +12 (kỹ năng Quân Đoàn)"

    // Sycee for one more try, or for several, after those that were bought already. Each costs a `step` more.
    static constexpr int f_RMEliteBuyTimesCost(int curTimes) { return 150 + 50 * curTimes; }
    static constexpr int f_BattleBuyTimesCost(int step, int curTimes, int buyTimes) {
        return buyTimes < 1 ? 0 : step * (buyTimes * curTimes + buyTimes * (buyTimes + 1) / 2);
    }
};

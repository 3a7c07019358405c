/*
 * Asks how many fights to do at once, and shows afterwards what they have brought. The first page
 * gets its limits and prices from the parameter it was opened with, so it knows nothing of the
 * kind of fight; on confirmation it hands the number and the toggle to the caller's callback. The
 * second page multiplies the fixed gains of one fight by the number of fights and merges the other
 * awards into one list.
 */
#include "core/data/AwardTexts.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/FormulaTools.h"
#include "core/util/GameTools.h"
#include "pvp/ArenaPool.h"
#include "pvp/HandilyChallengePageParam.h"
#include "toolkit/EnoughMoney.h"

namespace {
constexpr int kMostAtOnce = 99;
constexpr int kCost = 2180;

class HandilyChallengePage : public PageWith<HandilyChallengePageParam> {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnConfirm", &HandilyChallengePage::confirm);
        // Both inputs lead to f_Show, since the toggle changes how many fights he can pay and the
        // number changes the price.
        for (const auto* widget : {"InputBuyCountBg", "ToggleAutoCost"})
            f_RegInputEvent(widget, InputEvent::Change, &HandilyChallengePage::f_Show);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void f_RegEvent() override { f_Set("InputBuyCountBg", "value", std::min(1, most())); }
    void f_Show() override {
        // The lower bound falls to 0 when he can't pay a single fight: most() of 7 gives 1 to 7,
        // most() of 0 gives 0 to 0.
        f_Set("InputBuyCountBg", "minimum", std::min(1, most()));
        f_Set("InputBuyCountBg", "maximum", most());
        f_SetText("ToggleAutoCost", f_Param().mCheckDesc);
        f_SetText("LabelCostEnergy",
                  tr(kCost, ResourceCommonDT(EM_ResourceType::Money, f_Param().mCostType, 1).mName));
        f_SetSprite("LabelPrice", f_GetMoneySpriteName(f_Param().mCostType));
        f_SetText("LabelPrice", count() * f_Param().mCostCountPerTime);
    }
    int most() const { return f_Param().mCalcCanChallengeTimes(kMostAtOnce, isAutoCost()); }
    int count() const { return static_cast<int>(f_GetObject("InputBuyCountBg")->number("value")); }
    bool isAutoCost() const { return f_GetObject("ToggleAutoCost")->isOn("checked"); }

    void confirm() {
        // A count of 0 means that he can't pay even one fight, so he is led to more of the
        // currency and the page stays open.
        if (count() < 1) return f_GetMoreMoney(f_Param().mCostType);
        const auto begin = f_Param().mHandilyChallengeCallback;
        const int times = count();
        f_Close();
        begin(times, isAutoCost());
    }
};

// What the fights have brought, all together.
class HandilyChallengeResultPage : public PageWith<HandilyChallengeResultParam> {
    // f_Show reads this by position: coins, exp, prestige. The order and the length of at least
    // three must hold.
    void f_RegEvent() override { each_ = f_GetArenaAwardByResult(true); }
    void f_Show() override {
        const auto& [pills, times, awards] = f_Param();
        f_SetText("Label_SweetCount", times);
        f_SetText("Label_EnergyCount", pills);
        // Widened before multiplying: 30000000 coins times 99 fights is 2970000000, too much for a
        // 32-bit int.
        f_SetText("Label_CoinCount", f_CountToChineseStr(std::int64_t{each_[0].mResourceNum} * times));
        f_SetText("Label_ExpCount", FormulaTools::f_GetExpText(each_[1].mResourceNum, times));
        f_SetText("Label_PrestigeCount", each_[2].mResourceNum * times);
        AwardList sum;
        for (const auto& award : awards) f_MergeAward(sum, award);
        f_SetResources("Grid", sum);
    }

    AwardList each_;  // what one fight brings besides, at the level with which he began
};

const PageOf<HandilyChallengePage> page(HandilyChallengePageParam::page);
const PageOf<HandilyChallengeResultPage> resultPage(HandilyChallengeResultParam::page);
}  // namespace

/*
 * Shows one tollgate with its strength, awards, stars and tries left, and starts a fight, a sweep
 * or the purchase of more tries from there. f_Ask has the chapter's records loaded and f_Show then
 * draws everything from the pool. The buttons' handlers check again what may have changed since
 * the page was drawn, then hand over to the pool.
 */
#include "battle/PageToFight.h"
#include "core/data/GameConst.h"
#include "core/data/ModelLook.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/LocalDataTools.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "heroes/TeamPool.h"
#include "tables/DungeonTables.h"
#include "toolkit/EnoughMoney.h"

namespace {
// Who waits at a tollgate, what a victory brings, and the way into the fight.
class DungeonChallengePage : public PageToFight<DungeonChallengeParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnSweep", &DungeonChallengePage::sweep},
                         {"BtnMore", &DungeonChallengePage::askForMore},
                         {"BtnFight", &DungeonChallengePage::fight}});
        f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
        f_ShowOn(UIMessageDef::UI_THENEXTDAY_UIPROCESS);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }

    void f_Ask() override {
        // Records come by chapter, so the whole chapter is asked for even though one tollgate is
        // shown.
        auto& pool = *DataPool::m_DungeonPool;
        pool.f_ExecuteAfterInitDungeon(pool.f_Get(f_Param().tollgate->iDungeonChapter),
                                       f_Told(&DungeonChallengePage::f_Show));
        pool.f_DungeonLegend();
    }
    void f_Show() override {
        const auto& row = *f_Param().tollgate;
        const auto& pool = *DataPool::m_DungeonPool;
        // Until the records have arrived this is an empty record with the right id, so the page
        // shows no stars and no tries used.
        const auto tollgate = pool.f_GetDungeonTollgateForID(row.iId);
        const int left = pool.f_GetTimesLeft(row);
        const int power = DataPool::m_TeamPool->f_GetTotalBattlePower();
        f_SetText("Name", row.szTollgateName);
        f_SetRole("Model", f_GetLookByModelId(row.iModeId));
        f_SetText("Words", row.szModeDialog);
        f_Set("Stars", "value", int{tollgate.mStarNum});
        f_SetText("Desc", row.szTollgateDesc);
        f_SetText("NeedPower", row.iFightValue);
        f_SetText("OwnPower",
                  fmt::format("[{}]{}[-]", power < row.iFightValue ? "bad" : "good", dotted(power)));
        f_SetText("Times", fmt::format("{}/{}", left, row.iCountLimit));
        f_SetText("Energy", row.iEnergyCost);
        // The prize for the first victory is shown only while there are no stars and the row
        // grants one.
        f_SetActive("FirstWin", row.iFirstWinSycee > 0 && tollgate.mStarNum == 0);
        f_SetText("FirstWinSycee", row.iFirstWinSycee);
        // With too little energy the count is 0, and the label says 1 instead.
        f_SetText("BtnSweep", fmt::format("Quét {} Lần", std::max(1, pool.f_GetSweepTimes(row))));
        // A sweep needs a try left and an earlier victory, which the stars prove.
        f_SetActive("BtnSweep", left > 0 && tollgate.mStarNum > 0);
        f_SetSweep(*this, "BtnSweep", row);
        // There is no price once the player's privilege allows no further purchase; the button
        // then stays hidden even with no tries left.
        const auto price = pool.f_GetResetPrice(row);
        f_SetActive("BtnMore", left < 1 && price);
        f_SetWhyNot("BtnMore", "", f_IsEnoughMoney(eUserAttr_Sycee, price.value_or(0), false));
        f_SetWhyNot("BtnFight", left < 1 ? "Hôm nay đã hết lượt tại ải này" : "",
                    f_IsEnoughMoney(eUserAttr_Energy, row.iEnergyCost, false));
        f_SetResources("Awards", pool.f_GetAwards(row));
    }

    void fight() {
        const auto& row = *f_Param().tollgate;
        if (!f_IsEnoughMoney(eUserAttr_Energy, row.iEnergyCost, true)) return;
        // The chapter map reads this to scroll back to where he fought.
        LocalDataTools::f_SetLocalData(EM_LocalDataType::LastChapter, row.iDungeonChapter);
        DataPool::m_DungeonPool->f_DungeonChallenge(row, f_Fight());
    }
    void sweep() { f_Sweep({f_Param().tollgate, GameConst::TollgateSweepMaxNum}); }

    void askForMore() {
        // The price is worked out anew, since a purchase raises it. The same number goes into the
        // text and on to buyMore, so he is checked against what he was told.
        const auto price = DataPool::m_DungeonPool->f_GetResetPrice(*f_Param().tollgate);
        if (!price) return;
        f_AskToPay({.mTitle = "Mua Thêm Lượt",
                    .mContent = fmt::format("Dùng {} KNB để được đánh tiếp hôm nay?", dotted(*price)),
                    .mBtn1Label = "Mua",
                    .mBtn1ClickHandle = f_Later<>(&DungeonChallengePage::buyMore, *price),
                    .mBtn2Label = "Để Sau"},
                   f_Later<>(&DungeonChallengePage::askForMore));
    }
    void buyMore(int price) {
        if (!f_IsEnoughMoney(eUserAttr_Sycee, price, true)) return;
        // The request carries the tollgate alone, without the price.
        DataPool::m_DungeonPool->f_DungeonReset(*f_Param().tollgate, f_Answer(&DungeonChallengePage::f_Show));
    }
};

const PageOf<DungeonChallengePage> page(DungeonChallengeParam::page);
}  // namespace

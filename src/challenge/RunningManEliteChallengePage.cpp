/*
 * Shows one famous general with his awards, sells further tries for the day, starts the fight and
 * presents its outcome. The numbers on the page are worked out from the pool and the player's VIP
 * level at each drawing, so a purchase needs no more than a new f_Show. As with the ordinary
 * tollgates, the result travels through a field of the pool, which is cleared before the fight and
 * looked at after it.
 */
#include "battle/PageToFight.h"
#include "challenge/RunningManParams.h"
#include "challenge/RunningManPool.h"
#include "core/data/AwardTexts.h"
#include "core/data/ModelLook.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/FormulaTools.h"
#include "shop/RechargePool.h"
#include "tables/ChallengeTables.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/FinishPage.h"

namespace {
constexpr int kNoResult = 2137;

// A famous general, what beating him brings, and the tries that are left today.
class RunningManEliteChallengePage : public PageToFight<RunningManEliteChallengeParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnBuyTimes", &RunningManEliteChallengePage::askToBuy},
                         {"BtnChallenge", &RunningManEliteChallengePage::challenge}});
    }
    // The tries and purchases on show belong to the old day, so the page closes rather than
    // redraws.
    void f_RegEvent() override {
        f_OnNextDay(EM_LazyInitPool::RunningManPool, &RunningManEliteChallengePage::f_Close);
    }

    void f_Show() override {
        const auto& row = *f_Param().tollgate;
        f_SetText("TollgateName", fmt::format("{}. {}", row.iId, row.szName));
        f_SetRole("Guard", f_GetLookByModelId(row.iShowMonster));
        f_SetText("FirstAwardLabel", row.iAwardFirst);
        // Generals are beaten in the order of their ids, so with eliteFirstProg at 4 the tip shows
        // for generals 1 to 4.
        f_SetActive("PassedTip", pool_.m_Info().eliteFirstProg >= row.iId);
        f_SetText("EliteTimesLabel", fmt::format("Lượt hôm nay: {}", pool_.m_iEliteTimesLeft()));
        f_SetResources("PassAwardGrid", f_GetAwardByString(row.szAward));
        // An empty reason means that nothing is in the way; any other text is what keeps the
        // button from working.
        f_SetWhyNot("BtnChallenge", pool_.m_iEliteTimesLeft() < 1 ? "Đã hết lượt khiêu chiến hôm nay！" : "");
        f_SetWhyNot("BtnBuyTimes", forSale() < 1 ? "Đã đạt giới hạn số lần mua hôm nay！" : "",
                    f_IsEnoughMoney(eUserAttr_Sycee, price(), false));
    }
    void challenge() { pool_.f_RunningManElite(*f_Param().tollgate, f_Fight()); }

    // What the VIP level allows, less what was bought today: 5 allowed and 2 bought leave 3. The
    // button tests for less than 1, which also covers a result below zero.
    int forSale() const {
        return DataPool::m_RechargePool->f_GetCurLvVipPriValue(eVip_RunningManEliteBuyTimes) -
               pool_.m_Info().eliteBuyTimes;
    }
    // The price follows from how many were bought today, so it has to be worked out again after
    // each purchase and must not be kept.
    int price() const { return FormulaTools::f_RMEliteBuyTimesCost(pool_.m_Info().eliteBuyTimes); }
    void askToBuy() {
        if (!f_CanPay(eUserAttr_Sycee, price(), "Không đủ KNB！")) return;
        // askToBuy itself goes along as the last argument, so that the question can be put again
        // with price and count worked out anew.
        f_AskToPay(
            {.mTitle = "Nhắc nhở",
             .mContent = fmt::format("Xác nhận dùng {} KNB để mua lượt khiêu chiến?\nHôm nay còn {} lần mua",
                                     price(), forSale()),
             .mBtn1Label = "Xác nhận",
             .mBtn1ClickHandle = f_Later<>(&RunningManEliteChallengePage::buy),
             .mBtn2Label = "Huỷ"},
            f_Later<>(&RunningManEliteChallengePage::askToBuy));
    }
    void buy() { pool_.f_RunningManEliteTimes(f_Answer(&RunningManEliteChallengePage::f_Show)); }

    RunningManPool& pool_ = *DataPool::m_RunningManPool;
};

// What beating a famous general has brought.
class RunningManEliteFinishPage : public FinishPage {
    void f_Show() override {
        const auto& result = DataPool::m_RunningManPool->m_EliteChallengeFinishRet.value();
        f_ShowResult(result.isWin, 0, DefeatMusic::None);
        // The result has been shown by now, so a defeat or an unknown general merely ends without
        // awards.
        const auto row = tables::m_RunningManEliteSC.f_GetSC(result.uTollgate);
        if (!result.isWin || !row) return;
        auto awards = f_GetAwardByString(row->szAward);
        // The prestige for the first victory stands in a column of its own and not in szAward, so
        // it has to be added to the local list to be seen.
        if (result.isFirst)
            f_MergeAward(awards, {EM_ResourceType::Money, eUserAttr_Prestige, row->iAwardFirst});
        f_SetText("WinDesc", result.isFirst ? "Lần đầu vượt ải" : "");
        f_SetResources("AwardGrid", awards);
    }
};

const PageOf<RunningManEliteChallengePage> page(RunningManEliteChallengeParam::page);
const PageOf<RunningManEliteFinishPage> finishPage("RunningManEliteFinishPage", UIPlace::Battle);
const BattleFinish finish({eFight_RunningManElite}, kNoResult, [] {
    return DataPool::m_RunningManPool->m_EliteChallengeFinishRet ? PageCall("RunningManEliteFinishPage")
                                                                 : PageCall();
});
}  // namespace

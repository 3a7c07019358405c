/*
 * What both sides of the climb have in common: the tabs, the money bar, the star counts and the
 * owned bonuses. A page first waits for the pool's data, then draws itself and hands over to the
 * f_Arrive of the derived page. Derived pages that override a method here call this version first
 * or after their own preparation, since the buttons, the change of day and the shared labels hang
 * on it.
 */
#include "challenge/RunningManFrame.h"

#include "challenge/PageNames.h"
#include "challenge/RunningManPool.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/StatSteps.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "heroes/PageNames.h"
#include "shop/ShopMutiParam.h"

namespace {
constexpr int kNewDay = 806, kEliteClosed = 816, kHelp = 18;
}

void RunningManFrame::f_CustomAwake() {
    f_RegClickEvent({{"Btn_Help", CommonHelpParam{kHelp}},
                     {"BtnClothArray", UIPageName::ClothArrayPage},
                     {"Label_MoreAttr", UIPageName::RunningManAttrPlusPage},
                     {"BtnRMShop", &RunningManFrame::f_OpenOver, ShopMutiParam{eShopMuti_RunningMan}},
                     {"BtnNorChallenge", &RunningManFrame::turnTo, UIPageName::RunningManPage},
                     {"BtnEliteChallenge", &RunningManFrame::turnTo, UIPageName::RunningManElitePage}});
    f_RegReddot("BtnEliteChallenge", {EM_ReddotMsgType::RunningManEliteLeftTimes});
    f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
}

void RunningManFrame::f_RegEvent() {
    f_OnNextDay(EM_LazyInitPool::RunningManPool, &RunningManFrame::onNextDay);
}

// Drawing waits until the pool has its data. f_Arrive comes after f_Show, so whatever it opens
// lies over a page that is already filled.
void RunningManFrame::f_Ask() { pool_.f_ExecuteAfterRunningManInit(f_Told(&RunningManFrame::arrive)); }
void RunningManFrame::arrive() {
    f_Show();
    f_Arrive();
}

// The pool sends this word once its data for the new day is in, so redrawing is enough.
void RunningManFrame::onNextDay() {
    Ui_Trip(tr(kNewDay));
    f_Show();
}

void RunningManFrame::turnTo(std::string_view page) {
    if (page == m_strMonoName()) return;
    // Without a chapter ever passed not even the first general could be fought, so the whole side
    // stays shut.
    if (page == UIPageName::RunningManElitePage && pool_.m_Info().historyChapter < 1) {
        f_Show();  // the tab goes back
        return Ui_Trip(tr(kEliteClosed));
    }
    f_GoOn(page);
}

void RunningManFrame::f_Show() {
    const bool isElite = m_strMonoName() == UIPageName::RunningManElitePage;
    // The tab is set from the page's own name and not from the last tap, which is how a refused
    // change of tabs is undone.
    f_GetObject(isElite ? "BtnEliteChallenge" : "BtnNorChallenge")->setChecked(true);
    const auto& info = pool_.m_Info();
    f_SetText("PrestigeLabel", DataPool::m_UserData->f_GetProperty(eUserAttr_Prestige));
    f_SetText("HistoryStarLabel", info.historyStarNum);
    f_SetText("CurStarLabel", info.curStarNum);
    f_SetText("LeftStarLabel", pool_.m_iLeftStarNum());
    f_SetText("ResetTimesLabel", pool_.m_iResetTimesLimit() - info.resetTimes);
    f_Fill("ItemGrid", pool_.m_BuffPropertyList(), f_ShowBonus);
}

/*
 * Keeps the strip that the pages of the guild's dungeon share up to date. f_Ask has the pool fetch
 * the guild's progress and then the guards of the current chapter, and draws when the answer is
 * there. Apart from that f_Show runs every second, because two of its texts count down, and it
 * reads everything afresh from the pool without keeping a state of its own.
 */
#include "guild/LegionDungeonPanel.h"

#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "guild/BuyTimesParam.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionPlayerPool.h"
#include "guild/LegionTimes.h"
#include "guild/PageNames.h"
#include "toolkit/EnoughMoney.h"

namespace {
constexpr int kNewDay = 643, kResets = 645, kOneMore = 646, kTimes = 647, kNoneForSale = 648, kRanking = 649;

// Counts down to the next even hour: 3599 at 13:00:00 and 0 at 13:59:59. That agrees with the
// pool's count of fights only because the opening hour, 10, is itself a multiple of the pause of
// two hours.
int secondsToOneMore() {
    constexpr int kPause = LegionConst::LEGION_DUNGEON_TIMES_RECOVER_TIME * 3600;
    return kPause - 1 -
           BaseTools::f_GetSecondOfDayByTime(GameSocket::GetInstance().f_GetServerTime()) % kPause;
}
}  // namespace

void f_ShowHp(UIPart& part, std::string_view bar, std::optional<std::int64_t> hp, std::int64_t most) {
    // Without a known value the bar is empty and has no text, while a known 0 still shows its
    // numbers. The test of most prevents a division by zero.
    part.f_Set(bar, "value", hp && most ? static_cast<double>(*hp) / static_cast<double>(most) : 0);
    part.f_SetText(bar, hp ? fmt::format("{}/{}", f_CountToChineseStr(*hp), f_CountToChineseStr(most)) : "");
}

void LegionDungeonPanel::f_Init() {
    f_RegClickEvent({{"AddTimesBtn", BuyTimesParam{}},
                     {"Btn_Reset", UIPageName::LegionChapterResetPage},
                     {"Btn_PassAward", UIPageName::LegionChapterAwardPage},
                     {"Btn_DamageRank", [](UIPart&, SceneObject&) { Ui_Trip(tr(kRanking)); }}});
    f_RegReddot("Btn_PassAward", {EM_ReddotMsgType::LegionChapetAward});
}

void LegionDungeonPanel::f_RegEvent() {
    f_OnNextDay(EM_LazyInitPool::LegionDungeonPool, &LegionDungeonPanel::onNextDay);
    f_Every(1, &LegionDungeonPanel::f_Show);
}
void LegionDungeonPanel::f_Ask() {
    DataPool::m_LegionDungeonPool->f_ExecuteAfterInitFiniChapterAndInitCurChapter(
        f_Told(&LegionDungeonPanel::f_Show));
}

void LegionDungeonPanel::onNextDay() {
    if (f_GetPage().f_IsOpen()) Ui_Trip(tr(kNewDay));
}

void LegionDungeonPanel::f_Show() {
    const auto& pool = *DataPool::m_LegionDungeonPool;
    const int resetTo = pool.f_GetResetChapterId(pool.m_ResetFlag());
    f_SetText("ChapterResetTip", f_GetTimeText(kResets, f_GetLeftOfToday(), resetTo));
    const int wait = secondsToOneMore();
    f_SetText("RecoverTipLabel",
              LegionDungeonPool::f_IsInOpenTime()
                  ? tr(kOneMore, LegionConst::LEGION_DUNGEON_BEGIN_TIME, LegionConst::LEGION_DUNGEON_END_TIME,
                       wait / 3600, wait / 60 % 60, wait % 60)
                  : "");
    f_SetText("ChallengeTimesLabel", tr(kTimes, pool.m_iDungeonLeftTimes()));
    f_SetWhyNot("AddTimesBtn", pool.m_iDungeonBuyLeftTimes() < 1 ? tr(kNoneForSale) : "",
                f_IsEnoughMoney(eUserAttr_Sycee, pool.f_GetBuyCost(1), false));
    f_SetWhyNot("Btn_Reset", DataPool::m_LegionPlayerPool->f_WhyNotPermitted(
                                 EM_LegionOperateType::SetResetDungeonChapter));
    // resetTo is 0 until the guild's progress has arrived. Where no chapter has that id, the bar
    // stays as it was.
    if (const auto* chapter = pool.f_GetForId(resetTo))
        f_ShowHp(*this, "ResetHpSlider", pool.f_GetHp(resetTo), chapter->mTotalHpMax());
}

/*
 * Turns the outcome of a fight into entries of the celebration pool. f_AwaitFirstWin keeps a
 * tollgate's id in local data before the outcome is known, and f_TellFirstWin later compares it
 * with the pool and queues story, awards or a tip. f_ShowSpoilsOfFight does that first, then takes
 * the stored results and, after a victory, passes the awards to f_ShowSpoils.
 */
#include "dungeon/Spoils.h"

#include "battle/BattleDataPool.h"
#include "challenge/PageNames.h"
#include "challenge/RebelArmyPool.h"
#include "core/data/AwardPool.h"
#include "core/data/AwardTexts.h"
#include "core/data/CelebrationPool.h"
#include "core/data/GameConst.h"
#include "core/data/GloConfig.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DialogParam.h"
#include "dungeon/DialogPool.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "framework/ui/zqUIManage.h"
#include "tables/DungeonTables.h"

namespace {
// The last tollgate of a chapter also brings what the whole chapter does.
AwardList firstAwards(const DungeonTollgateDT& tollgate, const DungeonPoolDT& chapter) {
    AwardList awards;
    if (tollgate.iFirstWinSycee > 0)
        awards.emplace_back(EM_ResourceType::Money, eUserAttr_Sycee, tollgate.iFirstWinSycee);
    // With tollgates 101, 102, 103 only 103 adds the chapter's awards. The test for an empty list
    // has to come before back().
    if (const auto tollgates = chapter.mTollgateList();
        !tollgates.empty() && tollgates.back() == tollgate.iId)
        for (const auto& award : f_GetAwardByString(chapter.mChapterTemplate()->szFirstAward))
            f_MergeAward(awards, award);
    return awards;
}

constexpr auto kFirstWin = EM_LocalDataType::FirstWin;
}  // namespace

void f_AwaitFirstWin(int tollgate) { LocalDataTools::f_SetLocalData(kFirstWin, tollgate); }

bool f_IsDreamAwaited() {
    const auto dream = tables::m_DungeonTollgateSC.f_GetSC(GameConst::PLOT_TOLLGATEID);
    const auto chapter = dream ? tables::m_DungeonChapterSC.f_GetSC(dream->iDungeonChapter) : nullptr;
    // A missing dream row leaves chapter null as well, so the test of chapter also guards the uses
    // of dream.
    return GloConfig::glo_StarGuidance && chapter && LocalDataTools::f_HasLocalData(kFirstWin) &&
           LocalDataTools::f_GetLocalData(kFirstWin) == dream->iId &&
           !DialogPool::f_HasSeen(static_cast<FightType>(chapter->iChapterType), dream->iId);
}

void f_TellFirstWin() {
    // During a fight nothing is told and the mark stays, so a later call can still tell it.
    if (DataPool::m_BattleDataPool->m_Fight() || !LocalDataTools::f_HasLocalData(kFirstWin)) return;
    const int id = LocalDataTools::f_GetLocalData(kFirstWin);
    const auto& pool = *DataPool::m_DungeonPool;
    const auto tollgate = tables::m_DungeonTollgateSC.f_GetSC(id);
    const auto* chapter = tollgate ? pool.f_GetForId(tollgate->iDungeonChapter) : nullptr;
    // The mark also stays while the pool doesn't show the tollgate as passed, which may be because
    // the answer hasn't come yet.
    if (!chapter || !pool.f_IsPassed(id)) return;
    auto& celebrations = *DataPool::m_CelebrationPool;
    const auto type = static_cast<FightType>(chapter->mChapterType());
    if (auto lines = DialogPool::f_GetUnheard(type, id); !lines.empty())
        celebrations.f_Add(DialogParam{std::move(lines)}, Callback<>([=] { DialogPool::f_Heard(type, id); }));
    // The mark is cleared in this callback and not when the celebration is queued. If the game is
    // closed before it runs, the victory is still awaited at the next start.
    const Callback<> told([=] {
        f_AwaitFirstWin(0);
        DialogPool::f_Heard(type, id);
    });
    const std::string name(tollgate->szTollgateName);
    // Awards get their own page. Without awards a tip names the tollgate, unless its story has
    // been seen already; then nothing is queued and the mark is cleared at once.
    if (auto awards = firstAwards(*tollgate, *chapter); !awards.empty())
        celebrations.f_Add(DungeonFirstWinParam{name, std::move(awards)}, told);
    else if (!DialogPool::f_HasSeen(type, id))
        celebrations.f_Add(LabelTipParam{fmt::format("Đã thắng ải {}", name)}, told);
    else
        told();
}

void f_ShowSpoilsOfFight() {
    f_TellFirstWin();
    // Both results are taken out before either is tested, so a second call finds them empty and
    // doesn't show the same fight twice.
    const auto fight = std::exchange(DataPool::m_DungeonPool->m_ChallengeFinishRet, {});
    const auto daily = std::exchange(DataPool::m_DailyPveInfoPool->m_FightRet, {});
    // A result with 0 stars counts as no victory.
    if (!(fight && fight->starNum) && !(daily && daily->isWin)) return;
    f_ShowSpoils(DataPool::m_AwardPool->f_GetAwardPoolDTByType(eAward_Dungeon));
}

void f_ShowSpoils(const AwardList& awards) {
    auto& celebrations = *DataPool::m_CelebrationPool;
    // The pieces are added up over all entries, so 2 and 3 give one celebration of 5.
    int fragments = 0;
    for (const auto& award : awards)
        if (award.mResourceType == EM_ResourceType::Good && award.mResourceId == eBattleFormFragment)
            fragments += award.mResourceNum;
    if (fragments)
        celebrations.f_Add(BattleFormFragmentParam{{EM_ResourceType::Good, eBattleFormFragment, fragments}});
    // A reference, so that the 0 below clears the pool's own id and the rebel is celebrated once.
    // While his page isn't built the id is left as it is.
    auto& rebel = DataPool::m_RebelArmyPool->tRebelInfo.iId;
    if (rebel != 0 && zqUIManage::GetInstance().f_IsBuilt(UIPageName::RebelAymyTriggen)) {
        celebrations.f_Add(UIPageName::RebelAymyTriggen);
        rebel = 0;
    }
}

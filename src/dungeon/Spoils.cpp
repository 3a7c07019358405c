#include "dungeon/Spoils.h"

#include "challenge/PageNames.h"
#include "challenge/RebelArmyPool.h"
#include "core/data/AwardPool.h"
#include "core/data/AwardTexts.h"
#include "core/data/CelebrationPool.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "framework/ui/zqUIManage.h"
#include "tables/DungeonTables.h"

namespace {
// The last tollgate of a chapter also brings what the whole chapter does.
void celebrateFirstWin(const DungeonTollgateDT& tollgate) {
    AwardList awards;
    if (tollgate.iFirstWinSycee > 0)
        awards.emplace_back(EM_ResourceType::Money, eUserAttr_Sycee, tollgate.iFirstWinSycee);
    const auto& chapter = DataPool::m_DungeonPool->f_Get(tollgate.iDungeonChapter);
    if (const auto tollgates = chapter.mTollgateList();
        !tollgates.empty() && tollgates.back() == tollgate.iId)
        for (const auto& award : f_GetAwardByString(chapter.mChapterTemplate()->szFirstAward))
            f_MergeAward(awards, award);
    if (!awards.empty())
        DataPool::m_CelebrationPool->f_Add(
            DungeonFirstWinParam{std::string(tollgate.szTollgateName), awards});
}
}  // namespace

void f_ShowSpoilsOfFight() {
    const auto fight = std::exchange(DataPool::m_DungeonPool->m_ChallengeFinishRet, {});
    const auto daily = std::exchange(DataPool::m_DailyPveInfoPool->m_FightRet, {});
    if (!(fight && fight->starNum) && !(daily && daily->isWin)) return;
    if (fight && fight->isFirstWin)
        if (const auto tollgate = tables().m_DungeonTollgateSC.f_GetSC(fight->tollgateId))
            celebrateFirstWin(*tollgate);
    f_ShowSpoils(DataPool::m_AwardPool->f_GetAwardPoolDTByType(eAward_Dungeon));
}

void f_ShowSpoils(const AwardList& awards) {
    auto& celebrations = *DataPool::m_CelebrationPool;
    int fragments = 0;
    for (const auto& award : awards)
        if (award.mResourceType == EM_ResourceType::Good && award.mResourceId == GameConst::FormFragment)
            fragments += award.mResourceNum;
    if (fragments)
        celebrations.f_Add(
            BattleFormFragmentParam{{EM_ResourceType::Good, GameConst::FormFragment, fragments}});
    auto& rebel = DataPool::m_RebelArmyPool->tRebelInfo.iId;
    if (rebel != 0 && zqUIManage::GetInstance().f_IsBuilt(UIPageName::RebelAymyTriggen)) {
        celebrations.f_Add(UIPageName::RebelAymyTriggen);
        rebel = 0;
    }
}

#include "dungeon/Spoils.h"

#include "challenge/PageNames.h"
#include "challenge/RebelArmyPool.h"
#include "core/data/AwardPool.h"
#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "engine/MainLoop.h"
#include "framework/ui/zqUIManage.h"
#include "tables/DungeonTables.h"

namespace {

Routine showAll(std::vector<PageCall> pages) {
    for (const auto& page : pages) {
        f_OpenPage(page);
        co_yield [&] { return !zqUIManage::GetInstance().f_CheckUIIsOpen(page.name); };
    }
}

// The last tollgate of a chapter also brings what the whole chapter does.
PageCall firstWin(const DungeonTollgateDT& tollgate) {
    AwardList awards;
    if (tollgate.iFirstWinSycee > 0)
        awards.emplace_back(EM_ResourceType::Money, eUserAttr_Sycee, tollgate.iFirstWinSycee);
    const auto& chapter = *DataPool::m_DungeonPool->f_GetForId(tollgate.iDungeonChapter);
    if (chapter.mTollgateList().back() == tollgate.iId)
        for (const auto& award : f_GetAwardByString(chapter.mChapterTemplate()->szFirstAward))
            f_MergeAward(awards, award);
    if (awards.empty()) return {};
    return DungeonFirstWinParam{std::string(tollgate.szTollgateName), awards};
}
}  // namespace

void f_ShowSpoilsOfFight() {
    const auto fight = std::exchange(DataPool::m_DungeonPool->m_ChallengeFinishRet, {});
    const auto daily = std::exchange(DataPool::m_DailyPveInfoPool->m_FightRet, {});
    if (!(fight && fight->starNum) && !(daily && daily->isWin)) return;
    PageCall first;
    if (fight && fight->isFirstWin)
        if (const auto* tollgate = tables().m_DungeonTollgateSC.f_GetSC(fight->tollgateId))
            first = firstWin(*tollgate);
    f_ShowSpoils(DataPool::m_AwardPool->f_GetAwardPoolDTByType(eAward_Dungeon), first);
}

void f_ShowSpoils(const AwardList& awards, PageCall first) {
    std::vector<PageCall> pages;
    if (first) pages.push_back(std::move(first));
    int fragments = 0;
    for (const auto& award : awards)
        if (award.mResourceType == EM_ResourceType::Good && award.mResourceId == GameConst::FormFragment)
            fragments += award.mResourceNum;
    if (fragments)
        pages.push_back(BattleFormFragmentParam{{EM_ResourceType::Good, GameConst::FormFragment, fragments}});
    auto& rebel = DataPool::m_RebelArmyPool->tRebelInfo.iId;
    if (rebel != 0 && zqUIManage::GetInstance().f_IsBuilt(UIPageName::RebelAymyTriggen)) {
        pages.push_back(UIPageName::RebelAymyTriggen);
        rebel = 0;
    }
    if (!pages.empty()) MainLoop::instance().start("what a victory has brought", showAll(std::move(pages)));
}

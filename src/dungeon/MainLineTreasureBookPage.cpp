/*
 * Lists the fragments that lie in tollgates of chapters the dungeon pool knows, with those whose
 * first place is passed on top. Each cell offers a sweep or a walk to that first place. Both go
 * through f_ExecuteAfterInitDungeon with the place's chapter, and the next page opens from the
 * callback.
 */
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "dungeon/PageNames.h"
#include "tables/DungeonTables.h"
#include "tables/HeroTables.h"

namespace {
// Drops the tollgates whose chapter the pool doesn't have, so the result can be empty. The callers
// that take front() rely on f_Show having left out such fragments.
std::vector<RowRef<DungeonTollgateDT>> placesOf(const CardFragmentDT& fragment) {
    auto places = tables::m_DungeonTollgateSC.f_GetListed(fragment.szStage);
    std::erase_if(places, [](const auto tollgate) {
        return !DataPool::m_DungeonPool->f_GetForId(tollgate->iDungeonChapter);
    });
    return places;
}

// Where the pieces of each hero lie along the main line, and the way there.
class MainLineTreasureBookPage : public UIFramwork {
    void f_CustomAwake() override {
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Energy});
        f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
    }
    void f_RegEvent() override { f_GetObject("Fragments")->scrollTo(0); }

    // First what he can fetch.
    void f_Show() override {
        std::vector<RowRef<CardFragmentDT>> fragments;
        for (const auto& fragment : tables::m_CardFragmentSC.f_GetAll())
            if (!placesOf(fragment).empty()) fragments.push_back(&fragment);
        // Stable, so both groups keep the order of the table: with A not reached, B and C reached,
        // the list reads B, C, A.
        std::ranges::stable_partition(fragments, [](const auto fragment) { return isReached(*fragment); });
        f_Fill("Fragments", fragments, &MainLineTreasureBookPage::showFragment);
    }
    // The first place alone decides, as it is also the one that sweep() and go() use. A fragment
    // whose second place is passed but not its first counts as not reached.
    static bool isReached(const CardFragmentDT& fragment) {
        return DataPool::m_DungeonPool->f_IsPassed(placesOf(fragment).front()->iId);
    }
    void showFragment(UIPart& cell, const CardFragmentDT& fragment) {
        const ResourceCommonDT resource(EM_ResourceType::CardFragment, fragment.iId, 0);
        cell.f_SetResource("Icon", resource);
        cell.f_SetText("Has", fmt::format("{}/{} mảnh", f_GetGoodNum(resource.mResourceType, fragment.iId),
                                          fragment.iNeedNum));
        std::string places;
        for (const auto tollgate : placesOf(fragment))
            places += fmt::format("{}{}", places.empty() ? "" : ", ", tollgate->szTollgateName);
        cell.f_SetText("Places", places);
        cell.f_SetWhyNot("BtnSweep", isReached(fragment) ? "" : "Hãy vượt ải này trước");
        cell.f_RegClickEvent("BtnSweep", &MainLineTreasureBookPage::sweep, &fragment);
        cell.f_RegClickEvent("BtnGo", &MainLineTreasureBookPage::go, &fragment);
    }
    // The chapter says how the player has fought there.
    void sweep(RowRef<CardFragmentDT> fragment) {
        const auto tollgate = placesOf(*fragment).front();
        DataPool::m_DungeonPool->f_ExecuteAfterInitDungeon(
            DataPool::m_DungeonPool->f_Get(tollgate->iDungeonChapter),
            f_Told(&MainLineTreasureBookPage::ask,
                   OneKeySweepParam{{EM_ResourceType::CardFragment, fragment->iId, 0}, tollgate}));
    }
    void ask(const OneKeySweepParam& sweep) { f_OpenPage(sweep); }
    void go(RowRef<CardFragmentDT> fragment) {
        const auto tollgate = placesOf(*fragment).front();
        const auto& chapter = DataPool::m_DungeonPool->f_Get(tollgate->iDungeonChapter);
        // A locked chapter ends the way here with a tip that names it.
        if (DataPool::m_DungeonPool->f_CheckChapterLockState(chapter))
            return Ui_Trip(fmt::format("Chưa tới chương {}", chapter.mChapterTemplate()->szChapterName));
        const auto tollgates = chapter.mTollgateList();
        // The page wants the position in the chapter, not the id: in a list of 101, 102, 103 the
        // tollgate 102 gives 1. The tollgate has to be in its chapter's list, or the position
        // would be the list's size.
        const auto place = std::ranges::find(tollgates, tollgate->iId) - tollgates.begin();
        // The callback carries the chapter's address, so the chapter has to outlive this function.
        DataPool::m_DungeonPool->f_ExecuteAfterInitDungeon(
            chapter, f_Told(&MainLineTreasureBookPage::f_OpenOver,
                            PageCall(DungeonTollgatePageParam{&chapter, static_cast<int>(place)})));
    }
};

const PageOf<MainLineTreasureBookPage> page(UIPageName::MainLineTreasureBookPage);
}  // namespace

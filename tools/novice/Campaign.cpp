/*
 * Turns the results of fights into the choice of the next one. watch hands each result once to
 * note, which keeps the power needed to come back to a tab and, after a defeat on the main line,
 * sets mustGrow_. goOn picks a tab by that, and enter fights at the next place, sweeps those
 * before it or scrolls on. False from goOn means that he finds nothing to do here and may leave
 * the page; while mustGrow_ is set, that lasts until setOut.
 */
#include "tools/novice/Campaign.h"

#include <algorithm>

#include "core/data/UserData.h"
#include "core/ui/SystemOpen.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "framework/ui/zqUIManage.h"
#include "framework/util/BaseTools.h"
#include "heroes/TeamPool.h"
#include "tables/DungeonTables.h"
#include "tables/TaskTables.h"
#include "tools/novice/Novice.h"
#include "tools/novice/Sense.h"

namespace {
constexpr std::pair<std::string_view, std::string_view> kMaps[]{
    {DungeonChapterParam::page, "Chapters"}, {DungeonTollgatePageParam::page, "Tollgates"}};
// After a defeat: before he grows by what they bring, and before he fights there again at the latest.
constexpr int kSweeps = 4, kMostSweeps = 60;

// Cells are named by their number, and sorting by it puts 9 before 10, which text order would not.
int numberOf(const Ref<SceneObject>& cell) { return BaseTools::atoi(cell->name()); }
bool isNext(const Ref<SceneObject>& cell) {
    return cell->isOn("current") || cell->find("Place")->isOn("current");
}
}  // namespace

bool Campaign::f_HasEnergy() {
    constexpr int kFight = 10;  // at most
    return f_GetOwn(eUserAttr_Energy) >= kFight;
}

bool Campaign::isTooWeakFor(const std::string& tab) const {
    const auto needed = needed_.find(tab);
    return needed != needed_.end() && DataPool::m_TeamPool->f_GetTotalBattlePower() < needed->second;
}

// Where the main task wants him to fight, and where he finds easier foes.
std::string Campaign::chooseTab() {
    const auto task = f_GetOpenTask();
    const auto isAskedFor = [task](auto deed) { return task && task->iCondition == deed; };
    // A dot on the legends' tab draws him there even if he is too weak; the task alone does so
    // only when he is strong enough.
    if (!he_.tried("TabLegend") &&
        (hasLegends_ || (isAskedFor(EM_DailyTaskCondition::LegendTollgate) && !isTooWeakFor("TabLegend"))))
        return "TabLegend";
    const bool canElite = f_GetIsOpensystem(EM_SysOpenLevel::DungeonEliteLevel) &&
                          !isTooWeakFor("TabElite") && !he_.tried("TabElite");
    return canElite && (isAskedFor(EM_DailyTaskCondition::EliteTollgate) || isTooWeakFor("TabMain"))
               ? "TabElite"
               : "TabMain";
}

bool Campaign::goOn(const SceneObject& page) {
    const auto map = std::ranges::find(kMaps, page.name(), [](const auto& each) { return each.first; });
    if (map == std::end(kMaps)) return false;
    if (const auto legends = page.find("TabLegend")) hasLegends_ = f_HasDot(*legends);
    const auto best = chooseTab();
    if (const auto tab = page.find(best)) {
        tab_ = best;
        if (!tab->isOn("checked") && he_.touch(tab)) return true;
    }
    // tab_ changes only where the tab is in sight. If the choice has changed on a page without it,
    // he has to go back first.
    if (tab_ != best || mustGrow_) return false;
    return (f_HasEnergy() && enter(page, map->second)) || he_.touch("DungeonTollgatePageNew/BtnNext");
}

// From the map of all chapters down to the fight at the place where he stands.
bool Campaign::enter(const SceneObject& page, std::string_view map) {
    const bool isChapters = page.name() == DungeonChapterParam::page;
    auto cells = page.find(map)->children();  // those in sight
    std::erase_if(cells, [](const auto& cell) { return !cell->shown() || !cell->find("Place"); });
    if (cells.empty()) {  // they are about to come
        he_.wait(.2);
        return true;
    }
    std::ranges::sort(cells, {}, numberOf);
    const auto here = std::ranges::find_if(cells, isNext);
    const bool isAtEnd = DataPool::m_DungeonPool->f_GetFightChapter(eFight_DungeonMain)->f_IsPassed();
    // Too weak, he sweeps instead of fighting, but after kMostSweeps he tries the fight all the
    // same.
    if (isAtEnd || (isTooWeakFor(tab_) && sweeps_ < kMostSweeps)) {
        if (!isChapters)
            return tab_ == "TabLegend" ? sweepLegends({cells.begin(), here}) : sweep({cells.begin(), here});
        // The chapter before the next one holds beaten places. With no next one in sight, or none
        // before it, here[-1] would be no such cell.
        if (here != cells.begin() && here != cells.end()) return he_.touch(here[-1]->find("Place"));
    }
    if (here != cells.end()) {
        if (he_.touchUnlessInVain((*here)->find("Place"), Novice::kLessons)) return true;
        ++he_.tried(tab_);  // nobody fights there any more today
    } else if (!isChapters) {
        return false;
    }
    // Counted for each map by itself, so that a list that never shows the place cannot keep him
    // scrolling.
    if (++he_.tried(fmt::format("{} further on", map)) > Novice::kPatience) return false;
    page.find(map)->scrollTo(here == cells.end() ? DataPool::m_DungeonPool->f_GetPassNum(eFight_DungeonMain)
                                                 : numberOf(*here));
    he_.wait(.5);
    return true;
}

// Who has won nothing in this chapter goes back to those before it.
bool Campaign::sweep(const Places& won) {
    if (won.empty()) return false;
    // With three places won, sweeps 0 and 1 go to the last, 2 and 3 to the one before, 6 and 7 to
    // the last again.
    const auto back =
        static_cast<std::size_t>(sweeps_) / 2 % won.size();  // each has ten fights, five a sweep
    if (++sweeps_ % kSweeps == 0) mustGrow_ = true;
    if (he_.touch(won.rbegin()[back]->find("Place")) && !he_.touch("DungeonChallengePage/BtnSweep", 2))
        he_.touch("DungeonChallengePage/BtnClose");
    return true;
}

// Whom he has beaten on another day he may meet again, once a day.
bool Campaign::sweepLegends(const Places& won) {
    for (auto place = won.rbegin(); place != won.rend(); ++place)
        if (he_.touchUnlessInVain((*place)->find("Place"), 1))
            return he_.touch("DungeonChallengePage/BtnSweep", 2) ||
                   he_.touch("DungeonChallengePage/BtnClose");
    ++he_.tried(tab_);
    return false;
}

void Campaign::watch() {
    const auto& result = DataPool::m_DungeonPool->m_ChallengeFinishRet;
    // The page stays open over several calls, so isNoted_ lets a result count once. It is set only
    // when there is a result, so one that comes late is still seen.
    if (!zqUIManage::GetInstance().f_CheckUIIsOpen("BattleFinishPage"))
        isNoted_ = false;
    else if (result && !std::exchange(isNoted_, true))
        if (const auto foe = tables::m_DungeonTollgateSC.f_GetSC(result->tollgateId))
            note(*foe, result->starNum > 0);
}

void Campaign::note(const DungeonTollgateDT& foe, bool isWon) {
    const std::string tab = foe.iDungeonChapter > 2000   ? "TabLegend"
                            : foe.iDungeonChapter > 1000 ? "TabElite"
                                                         : "TabMain";
    // Winning again at an earlier place says nothing about the furthest foe, and must not erase
    // the power needed there.
    if (foe.iId < foes_[tab]) return;
    foes_[tab] = foe.iId;
    if (isWon) {
        needed_.erase(tab);
        he_.tryAgain("BtnFight");
    } else {
        // Lost with 10000 against a foe of value 9000, he comes back with 10500; against one of
        // 12000, with 12000.
        constexpr double kStronger = 1.05;
        needed_[tab] =
            std::max<double>(kStronger * DataPool::m_TeamPool->f_GetTotalBattlePower(), foe.iFightValue);
    }
    if (tab != "TabMain") return;
    ++story_.fights;
    if (isWon) {
        story_.lostInRow = 0;
        return;
    }
    ++story_.lost;
    mustGrow_ = true;
    sweeps_ = 0;
    he_.tryAgain();
    if (++story_.lostInRow <= story_.worst) return;
    story_.worst = story_.lostInRow;
    story_.worstFoe = fmt::format("{} {}", foe.iId, foe.szTollgateName);
}

/*
 * Leads from the end of a fight to its result page, or back to the main scene. Other code
 * registers an Entry for its types of fight, and f_BattleFinish starts a routine that looks up the
 * entry and waits for its result.
 */
#include "battle/BattleFinish.h"

#include <algorithm>

#include "core/Messages.h"
#include "core/data/GameConst.h"
#include "core/data/RuntimeValues.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "engine/MainLoop.h"
#include "framework/ui/zqUIManage.h"

namespace {
constexpr double kPatience = 2;  // seconds for a result that is still on its way

// A local static exists from its first use, so entries can be registered during static
// initialization in any order.
std::vector<BattleFinish::Entry>& entries() {
    static std::vector<BattleFinish::Entry> all;
    return all;
}

Routine showResult(FightType fight) {
    const auto entry = std::ranges::find_if(
        entries(), [=](const auto& known) { return std::ranges::count(known.fights, fight) > 0; });
    if (entry != entries().end()) {
        const double giveUpAt = MainLoop::instance().realTime() + kPatience;
        // Real time limits the wait, so a result that doesn't come can't hold him here.
        co_yield [&] { return entry->hasResult() || MainLoop::instance().realTime() >= giveUpAt; };
        if (RuntimeValues::m_curScene != EM_Scene::BattleMain) co_return;  // he has been logged out
        // A late result, or a page that isn't built, falls through to the main scene.
        if (!entry->hasResult())
            Ui_Trip(tr(entry->lateText));
        else if (zqUIManage::GetInstance().f_IsBuilt(entry->page))
            co_return f_OpenPage(entry->page, entry->param ? entry->param() : Value());
    }
    f_OpenPage(UIPageName::LoadingPage, EM_Scene::GameMain);
}
}  // namespace

BattleFinish::BattleFinish(Entry entry) { entries().push_back(std::move(entry)); }

void f_BattleFinish() {
    f_ClosePage(UIPageName::BattleMain);
    uiMessages().f_Broadcast(UIMessageDef::FIGHTPAUSE);
    const auto& fight = RuntimeValues::m_CurBattleConfig;
    const bool isStory = fight.m_iTollgateId == GameConst::PLOT_TOLLGATEID;  // which has no result
    if (isStory) RuntimeValues::m_Battle2MenuProcessParam = {};
    MainLoop::instance().start("the end of a fight",
                               showResult(isStory ? eFight_Invalid : fight.m_eBattleType));
}

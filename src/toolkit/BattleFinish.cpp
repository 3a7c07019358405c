/*
 * Leads from a finished fight to the page with its result, or back to the main scene. Each
 * BattleFinish enters its fights and a result function in one shared list; f_BattleFinish closes
 * the battle page and starts a routine that looks the fight up there and waits a little if the
 * result is late.
 */
#include "toolkit/BattleFinish.h"

#include <algorithm>

#include "battle/PageNames.h"
#include "core/Messages.h"
#include "core/data/GameConst.h"
#include "core/data/RuntimeValues.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "engine/MainLoop.h"
#include "framework/ui/zqUIManage.h"

namespace {
constexpr double kPatience = 2;  // seconds for a result that is still on its way

struct Finish {
    std::vector<FightType> fights;
    int lateText;
    BattleFinish::Result result;
};
std::vector<Finish>& finishes() {
    // Made on first use, so a BattleFinish that is a global can register itself whatever the order
    // in which globals are built.
    static std::vector<Finish> all;
    return all;
}

Routine showResult(FightType fight) {
    const auto finish = std::ranges::find_if(
        finishes(), [=](const Finish& known) { return std::ranges::count(known.fights, fight) > 0; });
    if (finish != finishes().end()) {
        const double giveUpAt = MainLoop::instance().realTime() + kPatience;
        PageCall page = finish->result();
        if (!page) {
            f_OpenOrCloseWaitTip(true);
            // Asks again each time until there is a page or the time is up. The iterator is kept
            // through the wait, so no BattleFinish may be added meanwhile.
            co_yield [&] {
                page = finish->result();
                return page || MainLoop::instance().realTime() >= giveUpAt;
            };
            f_OpenOrCloseWaitTip(false);
        }
        if (RuntimeValues::m_curScene != EM_Scene::BattleMain) co_return;  // he has been logged out
        page ? f_OpenPage(page) : Ui_Trip(tr(finish->lateText));
        // An open page leads on by itself. Without one, the main scene is loaded below, as for a
        // fight that nobody registered.
        if (zqUIManage::GetInstance().f_CheckUIIsOpen(page.name)) co_return;
    }
    f_OpenPage(LoadingParam{EM_Scene::GameMain});
}
}  // namespace

BattleFinish::BattleFinish(std::vector<FightType> fights, int lateText, Result result) {
    finishes().push_back({std::move(fights), lateText, std::move(result)});
}

void f_BattleFinish() {
    f_ClosePage(UIPageName::BattleMain);
    uiMessages().f_Broadcast(UIMessageDef::FIGHTPAUSE);
    const auto& fight = RuntimeValues::m_CurBattleConfig;
    const bool isStory = fight.m_iTollgateId == GameConst::PLOT_TOLLGATEID;  // which has no result
    if (isStory) RuntimeValues::m_Battle2MenuProcessParam = {};
    MainLoop::instance().start("the end of a fight",
                               showResult(isStory ? eFight_Invalid : fight.m_eBattleType));
}

/*
 * Shows a scrolling list of doors to the game modes, driven by the table in modes(). Clicks,
 * hints, reasons for a closed door and the way back from a fight all go by its rows, so a new mode
 * mostly needs a row there. On opening, the page scrolls to the door that matters, and goOn then
 * opens the mode of the fight that the player comes from, if there was one. Both ways of entering
 * respect whyNot: a click through f_SetWhyNot, goOn by asking itself.
 */
#include "challenge/PageNames.h"
#include "challenge/PatrolParams.h"
#include "challenge/PatrolPool.h"
#include "challenge/RebelArmyPool.h"
#include "challenge/RunningManPool.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "dungeon/GuidancePool.h"
#include "equipment/TreasureFragmentPool.h"
#include "pvp/GrabTreasureParams.h"
#include "pvp/PageNames.h"
#include "tables/GeneralTables.h"
#include "toolkit/GotoPage.h"

namespace {
using Fight = EM_Battle2MenuType;
using enum EM_SysOpenLevel;

constexpr int kNotOpen = 912;

// One door: its widget, the page behind it, the row that holds its level, and the fight that leads
// back to it.
struct Mode {
    std::string_view door;
    std::string_view page;
    EM_SysOpenLevel system;
    std::string_view closed;  // what a player reads who comes too early
    Fight fight;
};
// Built at the first call, as the texts need the language table, and never changed afterwards: the
// click events keep pointers to the rows. The order matters too, since showLedTo takes the first
// door with a dot.
const std::vector<Mode>& modes() {
    static const auto text = [](int id) { return GameTools::f_GetTransLanguage(id); };
    static const std::vector<Mode> all{
        {"Btn_Arena", UIPageName::ArenaPageNew, ArenaLevel, text(736), Fight::Arena},
        {"Btn_GrabTreasure", GrabTreasureParam::page, GrabTreasureLevel, text(738), Fight::GrabTreasure},
        {"Btn_RunningMan", UIPageName::RunningManPage, RunningManLvel, text(740), Fight::RunningMan},
        {"Btn_Patrol", PatrolPageParam::page, PatrolLevel, text(739), Fight::Patrol},
        {"Btn_RebelArmy", UIPageName::RebelArmy, RebelArmyLevel, text(742), Fight::CrusadeRebel},
        {"Btn_CrossServerBattle", UIPageName::CrossServerBattlePage, CrossServerBattle, text(1011),
         Fight::CrossServerBattle},
        {"Btn_CardBattle", UIPageName::CardBattlePage, CardBattle, "Cấp {0} mở Hội Võ", Fight::CardBattle},
        {"Btn_TrialTower", UIPageName::TrialTowerPage, TritalTowerOpenLV, "Cấp {0} mở Tháp Thí Luyện",
         Fight::TrialTower},
        {"Btn_ChaosBattle", UIPageName::ChaosBattlePage, ChaosBattle, text(1011), Fight::ChaosBattle},
    };
    return all;
}
int levelOf(const Mode& mode) {
    const auto& opens = GameTools::f_GetGameParam(mode.system);
    // CardBattle has its level in the third parameter, all others in the first.
    return mode.system == CardBattle ? opens.iParam3 : opens.iParam1;
}
bool isOpen(const Mode& mode) {
    return DataPool::m_UserData->f_GetProperty(eUserAttr_Level) >= levelOf(mode);
}
bool isBuilt(const Mode& mode) { return zqUIManage::GetInstance().f_IsBuilt(mode.page); }
std::string whyNot(const Mode& mode) {
    // A page that isn't built comes first, so that nobody is told to reach a level for a door that
    // would stay closed. Otherwise the level fills the {0}: at level 30 "Cấp {0} mở Hội Võ" reads
    // "Cấp 30 mở Hội Võ". Empty means that he may enter.
    if (!isBuilt(mode)) return tr(kNotOpen);
    return isOpen(mode) ? "" : GameTools::f_Fill(mode.closed, {std::to_string(levelOf(mode))});
}

// The way to all modes beside the main line. Who comes from a fight goes on to where he has fought.
struct ChallengeMenuParam {
    static constexpr auto page = UIPageName::ChallengeMenuPage;
    Battle2MenuProcessParam fight;

    // Opened without a fight, it gets an empty one, and goOn stays here if no row matches that.
    static ChallengeMenuParam f_From(const Value& given) {
        return {given.valueOr(Battle2MenuProcessParam{})};
    }
};

class ChallengeMenuPage : public PageWith<ChallengeMenuParam> {
    void f_CustomAwake() override {
        for (const auto& mode : modes()) f_RegClickEvent(mode.door, &ChallengeMenuPage::enter, &mode);
        f_RegReddot("Btn_RunningMan", {EM_ReddotMsgType::RunningManEliteLeftTimes});
        f_RegReddot("Btn_GrabTreasure", {EM_ReddotMsgType::TreasureCanFix});
        f_RegReddot("Btn_Patrol", {EM_ReddotMsgType::PatrolGetAward});
        f_RegReddot("Btn_RebelArmy", {EM_ReddotMsgType::RebelArmy, EM_ReddotMsgType::RebelArmyAward});
    }
    void f_RegEvent() override {
        f_PlayMusic(EM_MusicType::UI_Challenge);
        // Used up by this opening, so that a later one doesn't lead to the same fight again.
        RuntimeValues::m_Battle2MenuProcessParam = {};
        // Put off, so that the next page isn't opened while this one is still opening.
        f_After(0, &ChallengeMenuPage::goOn);
        showLedTo();
    }
    void f_Show() override {
        for (const auto& mode : modes()) {
            f_SetWhyNot(mode.door, whyNot(mode));
            f_Set(mode.door, "hint",
                  !isBuilt(mode) ? tr(kNotOpen)
                  : isOpen(mode) ? ""
                                 : fmt::format("Cấp {} mở", levelOf(mode)));
        }
    }
    // Some doors lie beyond the edge of the screen. He sees the one that he is led to, by a hand or by a dot.
    void showLedTo() {
        constexpr int kFarDoors = 2027;  // a GuidanceDT
        const auto& guidance = *DataPool::m_GuidancePool;
        const auto list = f_GetObject("MenuScrollView");
        // How far the list can scroll: a content of 1600 in a view of 1000 hides 600. A guidance
        // from 2027 on then scrolls to 240, an earlier one to 0.
        const double hidden = list->number("contentWidth") - list->size().x;
        if (guidance.IsEnter)
            return list->set("contentX", guidance.iGuidanceID >= kFarDoors ? .4 * hidden : 0);
        const auto dotted = std::ranges::find_if(modes(), [this](const Mode& mode) {
            return isOpen(mode) && f_GetObject(mode.door)->isOn("dot");
        });
        const auto door = dotted == std::end(modes()) ? nullptr : f_GetObject(dotted->door);
        const double end = door ? door->number("x") + door->number("width") : 0;
        // Scrolls just far enough for the right edge of the door to show. In a view of 1000 with
        // 600 hidden, a door that ends at 1400 gives 400, and one that ends at 900 gives -100 and
        // so 0, as does no door at all. The inner max keeps the upper bound from falling below the
        // lower one when everything fits, which std::clamp doesn't allow.
        list->set("contentX", std::clamp(end - list->size().x, 0., std::max(0., hidden)));
    }

    void enter(const Mode* mode) { f_GotoPage(*this, mode->page); }
    void goOn() {
        const auto& fight = f_Param().fight;
        // The elite fight has no row in modes(), so it is led to its own page before the search.
        if (fight.m_emType == Fight::RunningManElite)
            return void(f_OpenOver(UIPageName::RunningManElitePage));
        const auto mode = std::ranges::find(modes(), fight.m_emType, &Mode::fight);
        if (mode == modes().end()) return;
        if (const auto why = whyNot(*mode); !why.empty()) return Ui_Trip(why);
        // The arena page is given a plain true, the others the whole fight.
        f_OpenOver(
            PageCall::f_ByName(mode->page, fight.m_emType == Fight::Arena ? Value(true) : Value(fight)));
    }
};

const PageOf<ChallengeMenuPage> page(UIPageName::ChallengeMenuPage);
}  // namespace

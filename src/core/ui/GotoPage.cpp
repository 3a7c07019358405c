/*
 * Leads the player to a page known by its name, if his level allows it. f_GotoPage tries the
 * gates, puts in the usual parameter where none was given, and then uses the way registered for
 * the page or, without one, opens it over the caller. The daily tasks and achievements look up
 * their page in a table and take the same path. WayOnAnswer registers a way that asks the server
 * first and opens the page when the answer comes. f_IsOpenPage consults the same gates, but shows
 * the player nothing.
 */
#include "core/ui/GotoPage.h"

#include <algorithm>
#include <map>

#include "core/data/RuntimeValues.h"
#include "core/ui/Scenes.h"
#include "core/ui/ShopMutiType.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "framework/ui/zqUIManage.h"
#include "tables/TaskTables.h"

namespace {
constexpr int kTrainHere = 1931;

using Page = UIPageName;
using enum EM_SysOpenLevel;
// Lets a gate match whatever parameter is asked for.
constexpr int kAny = -1;

// What has to be open for a page, or for what the parameter asks it to show.
struct Gate {
    std::string_view page;
    int param;
    EM_SysOpenLevel system;
    // Number of the text shown on refusal; f_CheckIsOpensystem passes it the level needed.
    int closedText;

    // Without a number in the parameter, 0 is compared, so such a call meets the kAny rows and
    // those for 0.
    bool standsBefore(std::string_view asked, const Value& with) const {
        return page == asked && (param == kAny || param == with.valueOr(0));
    }
};
// A call has to pass each row that matches it, and one that matches none needs no level.
// ShopMutiCommonPage with 5 (eShopMuti_RunningMan) needs RunningManLvel, while 4
// (eShopMuti_Legion) has no row and passes. The first closed row decides which text the player
// sees.
constexpr Gate kGates[]{
    {Page::ArenaPageNew, kAny, ArenaLevel, 1929},
    {Page::BattleFormPage, kAny, BattleFormLevel, 1940},
    {Page::ChaosBattlePage, kAny, ChaosBattle, 1011},
    {Page::CrossServerBattlePage, kAny, CrossServerBattle, 1011},
    {Page::GrabTreasurePage, kAny, GrabTreasureLevel, 1937},
    {Page::LegionBattlePage, kAny, LegionLevel, 16},
    {Page::LegionChapterPage, kAny, LegionLevel, 16},
    {Page::LegionCreatePage, kAny, LegionLevel, 16},
    {Page::LegionListPage, kAny, LegionLevel, 16},
    {Page::LegionMenuPage, kAny, LegionLevel, 16},
    {Page::PatrolPage, kAny, PatrolLevel, 1939},
    {Page::RebelArmy, kAny, RebelArmyLevel, 1936},
    {Page::RunningManPage, kAny, RunningManLvel, 1938},
    {Page::TreasureBagPage, kAny, OpenTreasureLevel, 273},
    {Page::TreasureManage, kAny, OpenTreasureLevel, 273},

    {Page::DungeonChapterPageNew, eFight_DungeonElite, DungeonEliteLevel, 1934},
    {Page::DungeonChapterPageNew, eFight_Legend, LegendLevel, 1935},
    {Page::DungeonChapterPageNew, eFight_DailyPve, DailyPveLevel, 1049},
    {Page::DungeonChapterPageNew, eFight_Rebel, RebelArmyLevel, 1936},
    {Page::DungeonChapterPageNew, eFight_Arena, ArenaLevel, 1929},
    {Page::DungeonChapterPageNew, eFight_CrusadeRebel, RebelArmyLevel, 1936},
    {Page::DungeonChapterPageNew, eFight_GrabTreasure, GrabTreasureLevel, 1937},
    {Page::DungeonChapterPageNew, eFight_GrabTreasureSweep, GrabTreasureLevel, 1937},
    {Page::DungeonChapterPageNew, eFight_RunningMan, RunningManLvel, 1938},
    {Page::DungeonChapterPageNew, eFight_RunningManElite, RunningManLvel, 1938},

    {Page::ShopMutiCommonPage, eShopMuti_Reputation, ArenaLevel, 1942},
    {Page::ShopMutiCommonPage, eShopMuti_RunningMan, RunningManLvel, 1943},
    {Page::ShopMutiCommonPage, eShopMuti_BattleFeatShop, RebelArmyLevel, 1941},
};

// What these pages show first when nobody says what.
struct Usual {
    std::string_view page;
    int param;
};
constexpr Usual kUsual[]{{Page::DungeonChapterPageNew, eFight_DungeonMain},
                         {Page::ShopCommonPage, 1},
                         {Page::ShopMutiCommonPage, eShopMuti_BattleFeatShop},
                         {Page::ShopPage, 1}};

// A number counts as said only above 0, and any other value when it converts to true. ShopPage
// with 0 therefore becomes 1, and with 3 stays 3. A page that has no row in kUsual gets its
// parameter back unchanged, even a 0.
Value orUsual(std::string_view page, const Value& param) {
    const auto* number = param.get<int>();
    const bool isSaid = number ? *number > 0 : static_cast<bool>(param);
    const auto usual = std::ranges::find(kUsual, page, &Usual::page);
    return isSaid || usual == std::end(kUsual) ? param : Value(usual->param);
}

// A static inside the function exists as soon as somebody registers, whatever the order in which
// the global objects of different files are built. std::less<> allows a search by string_view
// without making a string.
std::map<std::string, Way, std::less<>>& ways() {
    static std::map<std::string, Way, std::less<>> all;
    return all;
}

template <class Condition>
struct Task {
    Condition condition;
    std::string_view page;
    // The 0 counts as nothing said, so orUsual may replace it.
    int param = 0;
};
// False means either that the condition has no row or that the page didn't open. Of two rows with
// the same condition, only the first would be used.
template <class Condition, std::size_t count>
bool gotoTask(UIFramwork& from, const Task<Condition> (&tasks)[count], Condition condition) {
    const auto task = std::ranges::find(tasks, condition, &Task<Condition>::condition);
    return task != std::end(tasks) && f_GotoPage(from, task->page, task->param);
}
}  // namespace

bool f_GotoPage(UIFramwork& uiThis, std::string_view pageName, const Value& param) {
    // The match is tested first, because f_CheckIsOpensystem shows a tip when the system is closed
    // and must not do so for a gate that doesn't concern this call.
    for (const auto& gate : kGates)
        if (gate.standsBefore(pageName, param) && !f_CheckIsOpensystem(gate.system, gate.closedText))
            return false;
    const auto way = ways().find(pageName);
    const auto shown = orUsual(pageName, param);
    // A registered way replaces the plain opening altogether and has to open the page itself; its
    // result is passed on as it is.
    return way == ways().end() ? uiThis.f_OpenOver(PageCall::f_ByName(pageName, shown))
                               : way->second(uiThis, shown);
}

// Uses f_GetIsOpensystem rather than f_CheckIsOpensystem, so asking causes no tip. The page must
// also be built.
bool f_IsOpenPage(std::string_view pageName, const Value& param) {
    const auto isOpen = [&](const Gate& gate) {
        return !gate.standsBefore(pageName, param) || f_GetIsOpensystem(gate.system);
    };
    return zqUIManage::GetInstance().f_IsBuilt(pageName) && std::ranges::all_of(kGates, isOpen);
}

// A second way for the same page replaces the first.
void f_RegWay(std::string_view pageName, Way way) { ways()[std::string(pageName)] = std::move(way); }

WayOnAnswer::WayOnAnswer(std::string_view pageName, bool (*isOpen)(),
                         void (*ask)(SocketCallbackDT callbacks)) {
    // The way outlives this constructor and copies only the view, not the characters, so pageName
    // has to refer to text that lasts as long as the way, such as a constant.
    f_RegWay(pageName, [=](UIFramwork& uiThis, const Value& param) {
        constexpr int kFailed = 15, kNotOpen = 2251;
        if (!isOpen()) return Ui_Trip(tr(kNotOpen)), false;
        // The answer may come after the asking page is gone, hence the Ref that is tested before
        // use. The PageCall is made now, because param is only a reference and may not last until
        // then.
        const auto open = [from = Ref(&uiThis), page = PageCall::f_ByName(pageName, param)] {
            f_OpenOrCloseWaitTip(false);
            if (from) from->f_OpenOver(page);
        };
        // Both callbacks take the wait tip away, so `ask` has to call one of them in the end, or
        // the tip stays.
        const auto refused = [](int result) {
            f_OpenOrCloseWaitTip(false);
            const auto failed = tr(kFailed), why = f_GetError(result);  // which begins so for an unknown one
            // A known reason is put behind text 15; one that already starts with that text is
            // shown alone, so it doesn't appear twice.
            Ui_Trip(why.starts_with(failed) ? why : failed + why);
        };
        // Shown before asking, so that even an answer given within `ask` finds the tip there to
        // close.
        f_OpenOrCloseWaitTip(true);
        ask({Callback<>(open), Callback<int>(refused)});
        // Says only that the question was asked; the page may still be refused.
        return true;
    });
}

// EliteTollgate, for example, leads to DungeonChapterPageNew with eFight_DungeonElite. There the
// gate for DungeonEliteLevel applies, and a player below that level gets text 1934 and false.
bool f_DailyGoto(UIFramwork& thisBase, EM_DailyTaskCondition condition) {
    using enum EM_DailyTaskCondition;
    static constexpr Task<EM_DailyTaskCondition> kTasks[]{
        {MainTollgate, Page::DungeonChapterPageNew, eFight_DungeonMain},
        {LegendTollgate, Page::DungeonChapterPageNew, eFight_Legend},
        {RunningMan, Page::RunningManPage, 1},
        {Arena, Page::ArenaPageNew},
        {TreasureSynthesis, Page::GrabTreasurePage},
        {EquipIntensify, Page::EquipBagPage},
        {TreasureIntensify, Page::TreasureBagPage},
        {EquipRefine, Page::EquipBagPage},
        {SendVigor2Friend, Page::FriendPage},
        {ShopBattleGeneral, Page::ShopPage, 1},
        {ShopGodGeneral, Page::ShopPage, 2},
        {CrusadeRebel, Page::RebelArmy},
        {ShareCrusadeRebel, Page::RebelArmy},
        {ShopVigorPill, Page::ShopPage, 3},
        {ShopEnergyPill, Page::ShopPage, 3},
        {HelpAgainstRiot, Page::PatrolPage, 1},
        {Patrol, Page::PatrolPage},
        {EliteTollgate, Page::DungeonChapterPageNew, eFight_DungeonElite},
        {DailyTollgate, Page::DungeonChapterPageNew, eFight_DailyPve},
        {CardLevelUp, Page::CardBagPage},
        {CardEnvolveUp, Page::CardBagPage},
        {EquipRefine2, Page::EquipBagPage},
        {TreasureRefine, Page::LineUpPage},
        {CardSky, Page::CardBagPage},
        {CardAwake, Page::CardBagPage},
        {CardUpStar, Page::LineUpPage},
        {BattleForm, Page::BattleFormPage},
        {Reinforce, Page::LineUpPage, 7},
        {MainCardLvUp, Page::LineUpPage},
    };
    // Train has no row above, so after this tip gotoTask finds nothing and the result is false.
    if (condition == Train) Ui_Trip(tr(kTrainHere));
    return gotoTask(thisBase, kTasks, condition);
}

// A type without a row opens nothing and returns false without a tip.
bool f_AchievementGoto(UIFramwork& thisBase, EM_AchvType condition) {
    static constexpr Task<EM_AchvType> kTasks[]{
        {eAchv_Level, Page::DungeonChapterPageNew, eFight_DungeonMain},
        {eAchv_MainTollgateStars, Page::DungeonChapterPageNew, eFight_DungeonMain},
        {eAchv_Power, Page::LineUpPage},
        {eAchv_Formation6CardLv, Page::LineUpPage},
        {eAchv_Formation6CardEvolve, Page::LineUpPage},
        {eAchv_RunningManStars, Page::RunningManPage},
        {eAchv_VipLv, Page::ShowVip, 2},
        {eAchv_HelpAgainstRiot, Page::PatrolPage, 1},
        {eAchv_Patrol, Page::PatrolPage},
        {eAchv_CrusadeRebel, Page::RebelArmy},
        {eAchv_EliteTollgateStars, Page::DungeonChapterPageNew, eFight_DungeonElite},
        {eAchv_Formation6CardAwaken, Page::LineUpPage},
        {eAchv_EliteChapters, Page::DungeonChapterPageNew, eFight_DungeonElite},
        {eAchv_4EquipFormationCards, Page::LineUpPage},
        {eAchv_2TreasureFormationCards, Page::LineUpPage},
    };
    return gotoTask(thisBase, kTasks, condition);
}

void f_ProcessBattleLose(EM_BattleLoseProcess processType) {
    // Stored before the loading page opens, so that it is in place whenever the main scene looks
    // for it.
    RuntimeValues::m_Battle2MenuProcessParam = {EM_Battle2MenuType::BattleLose, {processType}};
    f_OpenPage(LoadingParam{EM_Scene::GameMain});
}

/*
 * Leads the player to a page by its name, from links, daily tasks, achievements and lost fights.
 * f_GotoPage tests the gates, fills in what the page usually shows, and then either runs a way
 * that a feature has registered or opens the page itself. The level queries read the same table of
 * gates, so what is listed as closed and what is refused rest on the same rows. Pages that need
 * data first go through f_OpenOnAnswer, which opens them when the answer has come.
 */
#include "toolkit/GotoPage.h"

#include <algorithm>
#include <map>

#include "challenge/PageNames.h"
#include "challenge/PatrolParams.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/ui/Scenes.h"
#include "core/ui/ShopMutiType.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "dungeon/DungeonParams.h"
#include "equipment/PageNames.h"
#include "equipment/TreasureBagParam.h"
#include "equipment/TreasureManageParam.h"
#include "framework/ui/zqUIManage.h"
#include "guild/LegionBattleParams.h"
#include "guild/PageNames.h"
#include "heroes/LineUpParams.h"
#include "heroes/PageNames.h"
#include "pvp/GrabTreasureParams.h"
#include "pvp/PageNames.h"
#include "shop/ShopCommonParam.h"
#include "shop/ShopMutiParam.h"
#include "shop/ShopPageParam.h"
#include "shop/ShowVipParam.h"
#include "social/PageNames.h"
#include "tables/TaskTables.h"

namespace {
using enum EM_SysOpenLevel;
constexpr int kAny = -1;

// What has to be open for a page, or for what the parameter asks it to show.
struct Gate {
    std::string_view page;
    int param;
    EM_SysOpenLevel system;
    // The number of the text that goes to f_CheckIsOpensystem along with the system.
    int closedText;

    // A parameter without a number counts as 0, so a row for one mode doesn't hold back a call
    // that names none, unless that mode is 0 itself.
    bool standsBefore(std::string_view asked, const Value& with) const {
        return page == asked && (param == kAny || param == with.valueOr(0));
    }
};
// A page may match several rows, and then all of them have to be open. A row with kAny closes the
// whole page, while one with a parameter closes that mode and leaves the others reachable. A page
// without a row has no level to reach.
constexpr Gate kGates[]{
    {UIPageName::ArenaPageNew, kAny, ArenaLevel, 1929},
    {UIPageName::BattleFormPage, kAny, BattleFormLevel, 1940},
    {UIPageName::ChaosBattlePage, kAny, ChaosBattle, 1011},
    {UIPageName::CrossServerBattlePage, kAny, CrossServerBattle, 1011},
    {GrabTreasureParam::page, kAny, GrabTreasureLevel, 1937},
    {LegionBattleParam::page, kAny, LegionLevel, 16},
    {UIPageName::LegionChapterPage, kAny, LegionLevel, 16},
    {UIPageName::LegionCreatePage, kAny, LegionLevel, 16},
    {UIPageName::LegionListPage, kAny, LegionLevel, 16},
    {UIPageName::LegionMenuPage, kAny, LegionLevel, 16},
    {PatrolPageParam::page, kAny, PatrolLevel, 1939},
    {UIPageName::RebelArmy, kAny, RebelArmyLevel, 1936},
    {UIPageName::RunningManPage, kAny, RunningManLvel, 1938},
    {UIPageName::TariningPage, kAny, TariningLevel, 8},
    {UIPageName::TrialTowerPage, kAny, TritalTowerOpenLV, 8},
    {UIPageName::TransmigrationTreasurePage, kAny, TransmigrationTreasure, 8},
    {TreasureBagParam::page, kAny, OpenTreasureLevel, 273},
    {TreasureManageParam::page, kAny, OpenTreasureLevel, 273},

    {DungeonChapterParam::page, eFight_DungeonElite, DungeonEliteLevel, 1934},
    {DungeonChapterParam::page, eFight_Legend, LegendLevel, 1935},
    {DungeonChapterParam::page, eFight_DailyPve, DailyPveLevel, 1049},
    {DungeonChapterParam::page, eFight_Rebel, RebelArmyLevel, 1936},
    {DungeonChapterParam::page, eFight_Arena, ArenaLevel, 1929},
    {DungeonChapterParam::page, eFight_CrusadeRebel, RebelArmyLevel, 1936},
    {DungeonChapterParam::page, eFight_GrabTreasure, GrabTreasureLevel, 1937},
    {DungeonChapterParam::page, eFight_GrabTreasureSweep, GrabTreasureLevel, 1937},
    {DungeonChapterParam::page, eFight_RunningMan, RunningManLvel, 1938},
    {DungeonChapterParam::page, eFight_RunningManElite, RunningManLvel, 1938},

    {ShopCommonParam::page, eShopCommon_Awaken, AwakeShopLevel, 1210},
    {ShopMutiParam::page, eShopMuti_Reputation, ArenaLevel, 1942},
    {ShopMutiParam::page, eShopMuti_Legion, LegionLevel, 1215},
    {ShopMutiParam::page, eShopMuti_RunningMan, RunningManLvel, 1943},
    {ShopMutiParam::page, eShopMuti_BattleFeatShop, RebelArmyLevel, 1941},
    {ShopMutiParam::page, eShopMuti_CrossServerBattle, CrossServerBattle, 1011},
    {ShopMutiParam::page, eShopMuti_ChaosBattle, ChaosBattle, 1011},
};

// What these pages show first when nobody says what.
struct Usual {
    std::string_view page;
    int param;
};
constexpr Usual kUsual[]{{DungeonChapterParam::page, eFight_DungeonMain},
                         {ShopCommonParam::page, 1},
                         {ShopMutiParam::page, eShopMuti_BattleFeatShop},
                         {ShopPageParam::page, 1}};

// A number counts as said only above 0, and any other value when it isn't empty. For ShopPageParam
// a 0 becomes 1, and a 3 stays 3. A page without a row in kUsual gets its parameter back
// unchanged, even a 0.
Value orUsual(std::string_view page, const Value& param) {
    const auto* number = param.get<int>();
    const bool isSaid = number ? *number > 0 : static_cast<bool>(param);
    const auto usual = std::ranges::find(kUsual, page, &Usual::page);
    return isSaid || usual == std::end(kUsual) ? param : Value(usual->param);
}

// Built on first use, so ways can be registered while globals are still being set up. The
// transparent std::less<> lets a string_view be looked up without making a string of it.
std::map<std::string, Way, std::less<>>& ways() {
    static std::map<std::string, Way, std::less<>> all;
    return all;
}

template <class Condition>
struct Task {
    Condition condition;
    std::string_view page;
    // 0 says nothing in particular, so orUsual may put the usual one in its place.
    int param = 0;
};
// Takes the first row for the condition. False means either that there is no row, in which case
// nothing is shown, or that f_GotoPage has refused.
template <class Condition, std::size_t count>
bool gotoTask(UIFramwork& from, const Task<Condition> (&tasks)[count], Condition condition) {
    const auto task = std::ranges::find(tasks, condition, &Task<Condition>::condition);
    return task != std::end(tasks) && f_GotoPage(from, task->page, task->param);
}
}  // namespace

bool f_GotoPage(UIFramwork& uiThis, std::string_view pageName, const Value& param) {
    // The gates come before the registered ways, so a feature that registers its own way needn't
    // test them again. The first closed gate ends the call.
    for (const auto& gate : kGates)
        if (gate.standsBefore(pageName, param) && !f_CheckIsOpensystem(gate.system, gate.closedText))
            return false;
    const auto way = ways().find(pageName);
    const auto shown = orUsual(pageName, param);
    // A registered way takes the place of the plain opening, and its result is handed on. Both get
    // the parameter with the usual one filled in.
    return way == ways().end() ? uiThis.f_OpenOver(PageCall::f_ByName(pageName, shown))
                               : way->second(uiThis, shown);
}

// The highest level among the matching gates, since all have to be open: gates at 20 and 35 give
// 35. Without a gate it is 0.
int f_GetPageLevel(std::string_view pageName, const Value& param) {
    int level = 0;
    for (const auto& gate : kGates)
        if (gate.standsBefore(pageName, param)) level = std::max(level, f_GetSysOpenLevel(gate.system));
    return level;
}

// Asks without telling the player anything, unlike f_GotoPage, whose check is given a text. A page
// that isn't built counts as closed whatever his level.
bool f_IsOpenPage(std::string_view pageName, const Value& param) {
    return zqUIManage::GetInstance().f_IsBuilt(pageName) &&
           DataPool::m_UserData->f_GetProperty(eUserAttr_Level) >= f_GetPageLevel(pageName, param);
}

// A second registration for the same page replaces the first.
void f_RegWay(std::string_view pageName, Way way) { ways()[std::string(pageName)] = std::move(way); }

// Keeps the wait tip up while the request is out, and takes it down in both callbacks. Success
// opens the page, and failure shows a message, except for a lost connection, after which the
// request may be made once more.
void f_OpenOnAnswer(UIFramwork& uiThis, PageCall page, void (*ask)(SocketCallbackDT callbacks),
                    bool asksAgain) {
    // The page that asked may be gone when the answer comes, hence the Ref and its test: the tip
    // still goes down, but nothing opens. The call is captured by value, since this function has
    // long returned by then.
    const auto open = [from = Ref(&uiThis), page] {
        f_OpenOrCloseWaitTip(false);
        if (from) from->f_OpenOver(page);
    };
    const auto refused = [=, from = Ref(&uiThis)](int result) {
        constexpr int kFailed = 15;
        f_OpenOrCloseWaitTip(false);
        // One of the two sockets being offline is enough.
        const bool isCut = GameSocket::GetInstance().f_GetSocketStatic() != EM_SocketStatic::OnLine ||
                           ChatSocket::GetInstance().f_GetSocketStatic() != EM_SocketStatic::OnLine;
        // The retry passes false for asksAgain, so a second cut falls through to the message and
        // the two can't go on calling each other. The tip was taken down just above, and the new
        // call puts it up again.
        if (from && asksAgain && isCut && result == OR_Error_Disconnect)
            return f_OpenOnAnswer(*from, page, ask, false);
        Ui_Trip(f_GetFailure(result, tr(kFailed)));
    };
    // The tip has to be up before ask runs. If the answer came within that call, a tip raised
    // afterwards would never be taken down.
    f_OpenOrCloseWaitTip(true);
    ask({Callback<>(open), Callback<int>(refused)});
}

// Building such an object registers a way that asks the server before it opens the page. The
// lambda keeps pageName as a view, so the text behind it has to live as long as the registered
// way, as a constant does.
WayOnAnswer::WayOnAnswer(std::string_view pageName, bool (*isOpen)(),
                         void (*ask)(SocketCallbackDT callbacks)) {
    f_RegWay(pageName, [=](UIFramwork& uiThis, const Value& param) {
        constexpr int kNotOpen = 2251;
        // isOpen is called at each visit and not at registration, so the answer follows the state
        // of the moment. The comma shows the text and then returns false, before anything is asked
        // of the server.
        if (!isOpen()) return Ui_Trip(tr(kNotOpen)), false;
        f_OpenOnAnswer(uiThis, PageCall::f_ByName(pageName, param), ask);
        return true;
    });
}

// Several conditions may share a page, and then the parameter, if there is one, picks what it
// shows: ShopBattleGeneral, ShopGodGeneral and ShopVigorPill all open the shop page, with 1, 2 and
// 3. A condition that isn't listed gives false and opens nothing. A row still passes the gates, so
// a task for a closed system is refused there.
bool f_DailyGoto(UIFramwork& thisBase, EM_DailyTaskCondition condition) {
    using enum EM_DailyTaskCondition;
    static constexpr Task<EM_DailyTaskCondition> kTasks[]{
        {MainTollgate, DungeonChapterParam::page, eFight_DungeonMain},
        {LegendTollgate, DungeonChapterParam::page, eFight_Legend},
        {RunningMan, UIPageName::RunningManPage, 1},
        {Arena, UIPageName::ArenaPageNew},
        {TreasureSynthesis, GrabTreasureParam::page},
        {EquipIntensify, UIPageName::EquipBagPage},
        {TreasureIntensify, TreasureBagParam::page},
        {Train, UIPageName::TariningPage},
        {EquipRefine, UIPageName::EquipBagPage},
        {SendVigor2Friend, UIPageName::FriendPage},
        {ShopBattleGeneral, ShopPageParam::page, 1},
        {ShopGodGeneral, ShopPageParam::page, 2},
        {CrusadeRebel, UIPageName::RebelArmy},
        {ShareCrusadeRebel, UIPageName::RebelArmy},
        {ShopVigorPill, ShopPageParam::page, 3},
        {ShopEnergyPill, ShopPageParam::page, 3},
        {HelpAgainstRiot, PatrolPageParam::page, 1},
        {Patrol, PatrolPageParam::page},
        {EliteTollgate, DungeonChapterParam::page, eFight_DungeonElite},
        {DailyTollgate, DungeonChapterParam::page, eFight_DailyPve},
        {CardLevelUp, UIPageName::CardBagPage},
        {CardEnvolveUp, UIPageName::CardBagPage},
        {EquipRefine2, UIPageName::EquipBagPage},
        {TreasureRefine, LineUpPageParam::page},
        {CardSky, UIPageName::CardBagPage},
        {CardAwake, UIPageName::CardBagPage},
        {CardUpStar, LineUpPageParam::page},
        {BattleForm, UIPageName::BattleFormPage},
        {Reinforce, LineUpPageParam::page, 7},
        {MainCardLvUp, LineUpPageParam::page},
    };
    return gotoTask(thisBase, kTasks, condition);
}

// Works like f_DailyGoto with a table of its own, because the conditions are of another enum. Rows
// without a parameter hand over 0, so eAchv_Patrol and eAchv_HelpAgainstRiot reach the same page
// with 0 and 1.
bool f_AchievementGoto(UIFramwork& thisBase, EM_AchvType condition) {
    static constexpr Task<EM_AchvType> kTasks[]{
        {eAchv_Level, DungeonChapterParam::page, eFight_DungeonMain},
        {eAchv_MainTollgateStars, DungeonChapterParam::page, eFight_DungeonMain},
        {eAchv_Power, LineUpPageParam::page},
        {eAchv_Formation6CardLv, LineUpPageParam::page},
        {eAchv_Formation6CardEvolve, LineUpPageParam::page},
        {eAchv_RunningManStars, UIPageName::RunningManPage},
        {eAchv_VipLv, ShowVipParam::page, 2},
        {eAchv_HelpAgainstRiot, PatrolPageParam::page, 1},
        {eAchv_Patrol, PatrolPageParam::page},
        {eAchv_CrusadeRebel, UIPageName::RebelArmy},
        {eAchv_EliteTollgateStars, DungeonChapterParam::page, eFight_DungeonElite},
        {eAchv_Formation6CardAwaken, LineUpPageParam::page},
        {eAchv_EliteChapters, DungeonChapterParam::page, eFight_DungeonElite},
        {eAchv_4EquipFormationCards, LineUpPageParam::page},
        {eAchv_2TreasureFormationCards, LineUpPageParam::page},
    };
    return gotoTask(thisBase, kTasks, condition);
}

void f_ProcessBattleLose(EM_BattleLoseProcess processType) {
    // The way is left in RuntimeValues before the scene changes, because the result page has
    // closed itself by then and can't hand it over. It has to be set before the loading page
    // opens.
    RuntimeValues::m_Battle2MenuProcessParam = {EM_Battle2MenuType::BattleLose, {processType}};
    f_OpenPage(LoadingParam{EM_Scene::GameMain});
}

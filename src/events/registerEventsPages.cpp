/*
 * Registers a function that builds the menu's event doors: a fixed list first, then one for each
 * row of the event table. Each time the list is built, findNews decides which events are new, and
 * the doors' functions look in that set later, when the menu asks. Entering an event's door takes
 * it out of the set. Nothing is registered until registerEventsPages is called.
 */
#include "events/registerEventsPages.h"

#include <map>
#include <set>

#include "core/data/DataPool.h"
#include "core/net/GameSocket.h"
#include "core/ui/MenuEntry.h"
#include "core/util/GameTools.h"
#include "core/util/LocalDataTools.h"
#include "events/EventTimePool.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"

namespace {
using enum EM_ReddotMsgType;

// An event is new to the player on the first visit of a day, until he has looked at it.
std::set<int> news;

// Fills news on the first build of a day and leaves it empty on later ones. If the stored time is
// yesterday's, every event goes in and the time is set to now; the next build today clears the
// set, finds the same day and returns.
void findNews() {
    const int now = GameSocket::GetInstance().f_GetServerTime();
    // Without a stored time this gives 0, which is another day than now, so a new player finds
    // every event new.
    const int last =
        LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::EventTimeReddotReset, 0);
    // Clearing stands before the test of the day, so what was left unseen at an earlier build
    // doesn't carry over.
    news.clear();
    if (GameTools::f_CheckSameDay(last, now)) return;
    for (const EventTimeDT& event : tables().m_EventTimeSC.f_GetAll()) news.insert(event.iId);
    LocalDataTools::f_SetLocalData(EM_LocalDataType::EventTimeReddotReset, now);
}

std::string_view nameOf(const EventTimeDT& event) {
    static const std::map<std::string_view, std::string_view> kNames{
        {UIPageName::BattlePassPage, "Chiến Lệnh"},  {UIPageName::LevelGiftPage, "Quà Cấp"},
        {UIPageName::OnlineVoteAppPage, "Đánh Giá"}, {UIPageName::RankingPowerPage, "Đua Lực"},
        {UIPageName::TripleMoneyPage, "Nhân Ba"},
    };
    // Looked up by the page's name; an event whose page isn't listed still gets a general text.
    const auto name = kNames.find(event.szNameConst);
    return name == kNames.end() ? "Sự Kiện" : name->second;
}

// The functions keep a reference to event, so it must be a row of the table and not a local copy.
// Positions 1 and 2 have grids of their own, and every other value falls into Events2. The level
// gift has its red dot whether it is in news or not, so entering it doesn't put the dot out.
MenuEntry entryOf(const EventTimeDT& event) {
    return {
        .widget = std::to_string(event.iId),
        .grid = event.iPosition == 1   ? MenuGrid::Top
                : event.iPosition == 2 ? MenuGrid::Events
                                       : MenuGrid::Events2,
        .text = nameOf(event),
        .page = event.szNameConst,
        .sprite = event.szIcon,
        .param = event,
        .isDialog = event.iHold < 1,
        .isShown = [&event] { return DataPool::m_EventTimePool->f_IsOpen(event); },
        // TODO(events): and while a task or an award of the battle pass waits
        .hasReddot =
            [&event] { return event.szNameConst == UIPageName::LevelGiftPage || news.contains(event.iId); },
        .entered = [&event] { news.erase(event.iId); }};
}

// Both ends of the period stand in one parameter row, iParam1 for the start and iParam2 for the
// end.
bool isValentinesDay() {
    const auto& days = GameTools::f_GetGameParam(49);
    return GameTools::f_CheckTime(days.iParam1, days.iParam2);
}

MenuEntries entries() {
    // Two doors share this level: the festival as shownFrom, the roses as openFrom with a
    // closedText.
    const int festivalLevel = GameTools::f_GetGameParam(52).iParam1;
    // TODO(events): most of these only while they run
    MenuEntries entries{
        {.widget = "BtnNewYear",
         .grid = MenuGrid::Top,
         .text = "Lễ Hội",
         .page = UIPageName::NewYearActPage,
         .shownFrom = festivalLevel,
         .isShown = [] { return GameTools::f_GetGameParam(91).iParam1 != 0; },
         .reddots = {SingleRecharge, MutiRecharge, RedPacketTask, RecruitGift, RedPacketExchange, TotalConst,
                     NewYearSelling, MammonSendGifts, NewYearSign}},
        {.widget = "ValentinesDay",
         .grid = MenuGrid::Top,
         .text = "Tình Nhân",
         .page = UIPageName::ValentinesDayPage,
         .isShown = isValentinesDay,
         .openFrom = festivalLevel,
         .closedText = 4},
        {.widget = "BtnRankGift",
         .grid = MenuGrid::Top,
         .text = "Quà Mới",
         .page = UIPageName::RankGiftPage,
         .isDialog = true,
         .reddots = {RankGiftBuy}},
        {.widget = "LimitGodBtn",
         .grid = MenuGrid::Events,
         .text = "Thần Trang",
         .page = UIPageName::LimitGodEquipActPage},
        {.widget = "TurntableBtn",
         .grid = MenuGrid::Events,
         .text = "Vòng Quay",
         .page = UIPageName::TurntablePage,
         .isDialog = true,
         .shownFrom = GameTools::f_GetGameParam(81).iParam1,
         .isShown = [] { return GameTools::f_GetGameParam(79).iParam4 == 0; }},
        {.widget = "SevenStar",
         .grid = MenuGrid::Events,
         .text = "Thất Tinh",
         .page = UIPageName::SevenStarPage,
         .isDialog = true,
         .openFrom = f_GetSysOpenLevel(EM_SysOpenLevel::SevenStarOpenLv)},
        {.widget = "BtnTimeDiscount",
         .grid = MenuGrid::Events,
         .text = "Giảm Giá",
         .page = UIPageName::TimeDiscountPage,
         .isDialog = true},
    };
    // Called once for a build, before the rows are added, as it sets the day for all of them
    // together. Calling it for each row would clear the set again from the second row on.
    findNews();
    // Bound by reference, because entryOf keeps the address of the row beyond this loop.
    for (const EventTimeDT& event : tables().m_EventTimeSC.f_GetAll()) entries.push_back(entryOf(event));
    return entries;
}
}  // namespace

// Passes the function itself, so levels and tables are read when the menu builds its list and not
// at this call.
void registerEventsPages() { f_RegMenuEntries(&entries); }

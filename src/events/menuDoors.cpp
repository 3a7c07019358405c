/*
 * Builds the menu's doors to the events: a fixed list, followed by one door for each row of the
 * event table. The entries carry functions instead of results, so whether a door is shown or has a
 * red dot is worked out whenever the menu asks, from the pools and tables as they are then. The
 * refresh functions send the requests that fill those pools. The table's events share the set
 * news, which isNew fills once a day and which entering a door empties bit by bit.
 */
#include <map>
#include <set>

#include "challenge/TrialTowerPool.h"
#include "core/data/RuntimeValues.h"
#include "core/net/GameSocket.h"
#include "core/ui/MenuEntry.h"
#include "core/util/GameTools.h"
#include "core/util/LocalDataTools.h"
#include "events/EventTimePool.h"
#include "events/GodDressPool.h"
#include "events/LevelGiftFlags.h"
#include "events/NewYearActivityPool.h"
#include "events/NewYearSellingPool.h"
#include "events/NewYearSignPool.h"
#include "events/PageNames.h"
#include "events/RankGiftPool.h"
#include "events/RedPacketExchangePool.h"
#include "events/RedPacketTaskPool.h"
#include "events/TimeDiscountPool.h"
#include "events/TotalConsumptionPool.h"
#include "events/TurntablePool.h"
#include "events/ValentinesDayPool.h"
#include "framework/util/BaseTools.h"
#include "shop/PageNames.h"
#include "shop/RechargeAwardPools.h"
#include "tables/GeneralTables.h"

namespace {
using namespace EM_ReddotMsgType;
// The festival's door stays hidden while iParam1 of this row is 0.
constexpr int kFestivalDoor = 91;  // GameParamDT

// Each day an event is new to the player until he has looked at it.
std::set<int> news;

bool isNew(const EventTimeDT& event) {
    constexpr auto& kFound = EM_LocalDataType::EventTimeReddotReset;
    const i32 now = GameSocket::GetInstance().f_GetServerTime();
    // The day is checked on every question, so a new day is noticed while the game runs. A time
    // that was never stored reads as 0, which is another day than now.
    if (!GameTools::f_CheckSameDay(LocalDataTools::f_GetLocalDataIfNotExitSetData(kFound, 0), now)) {
        // All events go in, not just the one asked about, because they share one stored time. Once
        // it is set, the next event finds the same day and looks in the set alone; had it not been
        // added here, it would never count as new.
        for (const EventTimeDT& each : tables::m_EventTimeSC.f_GetAll()) news.insert(each.iId);
        LocalDataTools::f_SetLocalData(kFound, now);
    }
    return news.contains(event.iId);
}

std::string_view nameOf(const EventTimeDT& event) {
    static const std::map<std::string_view, std::string_view> kNames{
        {UIPageName::BattlePassPage, "Chiến Lệnh"},  {UIPageName::LevelGiftPage, "Quà Cấp"},
        {UIPageName::OnlineVoteAppPage, "Đánh Giá"}, {UIPageName::RankingPowerPage, "Đua Lực"},
        {UIPageName::TripleMoneyPage, "Nhân Ba"},
    };
    // Looked up by the name of the page. An event whose page isn't listed gets the general text.
    const auto name = kNames.find(event.szNameConst);
    return name == kNames.end() ? "Sự Kiện" : name->second;
}

// The page shows the one that the player hasn't seen yet.
bool offersLevelGift() {
    const auto flags = f_GetLevelGiftFlags();
    // In these flags true marks a gift not yet seen, and the first such one is taken.
    const auto unseen = std::ranges::find(flags, true, &std::pair<const int, bool>::second);
    if (unseen == flags.end()) return false;
    // Asking has an effect: the page reads from here which gift to show. If nothing is unseen, the
    // old value stays.
    RuntimeValues::OpenPopupLevelGiftId = unseen->first;
    return true;
}

// The functions in the entry keep a reference to event, so it must be a row of the table that
// outlives the menu and never a local copy. In hasReddot isNew stands first, so the check for a
// new day runs each time and doesn't depend on the pool. In opensItself the page is compared
// first, because offersLevelGift writes the gift to open and must not do so for other events.
MenuEntry entryOf(const EventTimeDT& event) {
    return {.widget = std::to_string(event.iId),
            .grid = event.iPosition == 1   ? MenuGrid::Top
                    : event.iPosition == 2 ? MenuGrid::Events
                                           : MenuGrid::Events2,
            .text = nameOf(event),
            .page = PageCall::f_ByName(event.szNameConst, event),
            .sprite = std::string(event.szIcon),
            .isDialog = event.iHold < 1,
            .isShown = [&event] { return DataPool::m_EventTimePool->f_IsOpen(event); },
            .hasReddot = [&event] { return isNew(event) || DataPool::m_EventTimePool->f_HasReddot(event); },
            .entered = [&event] { news.erase(event.iId); },
            .opensItself =
                [&event] { return event.szNameConst == UIPageName::LevelGiftPage && offersLevelGift(); }};
}

// Works for a pool that has kBoxes and an f_GetBoxInfo counting from 0, and stops at the first box
// that can be taken. Here it serves the roses, the divine dress and the wheel, each with its own
// number of boxes.
template <class Pool>
bool hasBox(const Pool& pool) {
    for (int box = 0; box < Pool::kBoxes; ++box)
        if (pool.f_GetBoxInfo(box).mBoxState == EM_AwardGetState::CanGet) return true;
    return false;
}

// And for a day more.
bool isSevenStarSeason() {
    // The end itself is excluded: at exactly mNowEndTime plus kDay the door is gone.
    return GameSocket::GetInstance().f_GetServerTime() <
           DataPool::m_TrialTowerPool->mNowEndTime() + BaseTools::kDay;
}

// One door stands for many activities, each with its own state, so its red dots are right only
// after all of these have been asked. Nothing here waits for the answers. An activity that gets a
// red dot on this door needs its request in this list.
void askForFestival() {
    DataPool::m_SingleRechargePool->f_QueryInfo();
    DataPool::m_MutiRechargePool->f_QueryInfo();
    DataPool::m_RedPacketTaskPool->f_QueryInfo();
    DataPool::m_RedPacketExchangePool->f_QueryInfo();
    DataPool::m_TotalConsumptionPool->f_TotalConsumpInfo();
    DataPool::m_NewYearSellingPool->f_NewYearSellingInfo();
    DataPool::m_NewYearSignPool->f_RequestSignInfo();
    DataPool::m_NewYearActivityPool->f_MammonSendGiftNewInfo();
    // The exchange keeps its own state within the pool, so it takes a request of its own besides
    // the one above.
    DataPool::m_NewYearActivityPool->m_FestivalExchange.f_FestivalExchangeInfo();
}

MenuEntries entries() {
    constexpr int kFestivalClosed = 4;
    // Read once for two doors that use it differently: the festival takes it as shownFrom, the
    // roses as openFrom together with a text for those below it.
    const int festivalLevel = GameTools::f_GetGameParam(eParam_FestivalLevel).iParam1;
    MenuEntries entries{
        {.widget = "BtnNewYear",
         .grid = MenuGrid::Top,
         .text = "Lễ Hội",
         .page = NewYearActParam::page,
         .shownFrom = festivalLevel,
         .isShown =
             [] { return GameTools::f_GetGameParam(kFestivalDoor).iParam1 != 0 && f_IsOpenNewYearAct(); },
         .reddots = {SingleRecharge, MutiRecharge, RedPacketTask, RecruitGift, RedPacketExchange, TotalConst,
                     NewYearSelling, MammonSendGifts, NewYearSign},
         .refresh = askForFestival},
        {.widget = "ValentinesDay",
         .grid = MenuGrid::Top,
         .text = "Tình Nhân",
         .page = UIPageName::ValentinesDayPage,
         .isShown = &ValentinesDayPool::f_IsOpen,
         .openFrom = festivalLevel,
         .closedText = kFestivalClosed,
         .hasReddot = [] { return hasBox(*DataPool::m_ValentinesDayPool); },
         .refresh = [] { DataPool::m_ValentinesDayPool->f_ValentinesInfo(); }},
        {.widget = "BtnRankGift",
         .grid = MenuGrid::Top,
         .text = "Quà Mới",
         .page = UIPageName::RankGiftPage,
         .isShown = [] { return DataPool::m_RankGiftPool->f_CheckGiftIsOpen(); },
         .reddots = {RankGiftBuy},
         .refresh = [] { DataPool::m_RankGiftPool->f_RequestRankGiftInfo(); }},
        {.widget = "LimitGodBtn",
         .grid = MenuGrid::Events,
         .text = "Thần Trang",
         .page = UIPageName::LimitGodEquipActPage,
         .isShown = [] { return DataPool::m_GodDressPool->f_GetCur() != nullptr; },
         .hasReddot = [] { return hasBox(*DataPool::m_GodDressPool); },
         .refresh = [] { DataPool::m_GodDressPool->f_QueryGodDressInfo({}); }},
        {.widget = "TurntableBtn",
         .grid = MenuGrid::Events,
         .text = "Vòng Quay",
         .page = UIPageName::TurntablePage,
         .shownFrom = GameTools::f_GetGameParam(eParam_TurntableLevel).iParam1,
         .isShown =
             [] {
                 // Both must hold: iParam4 is 0, and a row of the wheel's time table is open now.
                 return GameTools::f_GetGameParam(eParam_Turntable).iParam4 == 0 &&
                        DataPool::m_TurntablePool->f_GetOpenTime();
             },
         .hasReddot = [] { return hasBox(*DataPool::m_TurntablePool); },
         .refresh = [] { DataPool::m_TurntablePool->f_QueryTurntableBoxInfo({}); }},
        {.widget = "SevenStar",
         .grid = MenuGrid::Events,
         .text = "Thất Tinh",
         .page = UIPageName::SevenStarPage,
         .isShown = isSevenStarSeason,
         .openFrom = f_GetSysOpenLevel(EM_SysOpenLevel::SevenStarOpenLv)},
        {.widget = "BtnTimeDiscount",
         .grid = MenuGrid::Events,
         .text = "Giảm Giá",
         .page = UIPageName::TimeDiscountPage,
         .isShown = &TimeDiscountPool::f_CheckOpenTimeLimitActTime,
         .reddots = {DiscountAllServ},
         .hasReddot = [] { return DataPool::m_TimeDiscountPool->f_CanCollect(); },
         .refresh =
             [] {
                 // The two parts of the discounts are loaded separately, so both are asked.
                 DataPool::m_TimeDiscountPool->f_ChargeInfo({});
                 DataPool::m_TimeDiscountPool->m_listOpenServ.f_OpenServInfo({});
             }},
    };
    // The loop has to bind by reference, since entryOf keeps the address of the row; a copy would
    // be gone after each turn. These doors come after the fixed ones, in table order.
    for (const EventTimeDT& event : tables::m_EventTimeSC.f_GetAll()) entries.push_back(entryOf(event));
    return entries;
}

// The function is handed over, not its result, so tables and levels are read when the list is
// built and not while the program starts.
const MenuDoors doors(MenuDoors::Events, entries);
}  // namespace

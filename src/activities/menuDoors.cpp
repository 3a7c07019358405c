/*
 * Describes the main menu's buttons for activities: where they stand, when they are shown, which
 * page they open and which red dots they carry. The refresh functions send the requests whose
 * answers feed those dots and the conditions. Those answers arrive later, so the conditions and
 * the timer text read the pools anew whenever they are called.
 */
#include "activities/ActivityCommonData.h"
#include "activities/ActivityTab.h"
#include "activities/LoginGiftPool.h"
#include "activities/NewServGiftPool.h"
#include "activities/OnlineAwardPool.h"
#include "activities/OnlineVipAwardPool.h"
#include "activities/OpenServFundPool.h"
#include "activities/PageNames.h"
#include "activities/SevenActivityTaskPool.h"
#include "activities/SignPool.h"
#include "activities/SkyFortunePool.h"
#include "activities/TaskAchvPool.h"
#include "activities/TaskDailyPool.h"
#include "activities/TenSyceePool.h"
#include "activities/WeekFundPool.h"
#include "core/net/GameSocket.h"
#include "core/ui/MenuEntry.h"
#include "core/util/GameTools.h"
#include "shop/VipGiftPool.h"
#include "tables/ActivityTables.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kReady = 795;

using namespace EM_ReddotMsgType;

// One button gathers the dots of many activities, so its refresh asks for them all together. An
// activity that gets a dot in the first entry below needs its request here, unless another place
// asks for it.
void askForGifts() {
    auto& gifts = *DataPool::m_ActivityCommonData;
    gifts.f_GetPowerInfo();
    gifts.f_QueryLuckySymbolInfo();
    gifts.f_QueryWealthManInfo();
    gifts.m_LoginGift.f_QueryLoginGift();
    gifts.m_LoginGiftNewServ.f_QueryLoginGiftNewServ();
    gifts.f_QueryMonthCard();
    DataPool::m_SignPool->f_RequestIsSignToday();
    DataPool::m_OpenServFundPool->f_QueryOpenServFundInfo();
    DataPool::m_OpenServFundPool->f_QueryBuyInfo();
    DataPool::m_OnlineAwardPool->f_QueryInfo();
    DataPool::m_SkyFortunePool->f_QueryInfo();
    DataPool::m_TenSyceePool->f_RequestSyceeInfo();
    DataPool::m_WeekFundPool->f_QueryWeekFundInfo();
    DataPool::m_VipGiftPool->f_RequestInfo();
}

// The parameter can switch the carnival off altogether; otherwise it lasts as long as awards can
// be collected, the last second included.
bool isCarnival() {
    return GameTools::f_GetGameParam(eParam_Offers).iParam3 != 0 &&
           GameSocket::GetInstance().f_GetServerTime() <= SevenActivityTaskPool::f_GetAwardEnd();
}

// The opening time comes first, and the tasks are requested from its callback. isCarnival is
// tested there and not before, so that it judges by the time just received.
void askForCarnival() {
    auto& carnival = *DataPool::m_SevenActivityTaskPool;
    const auto askForTasks = [&carnival] {
        if (!isCarnival()) return;
        carnival.f_GetTaskInfo();
        carnival._LoadDate();
    };
    carnival.f_GetOpenTime({{&carnival, askForTasks}, {}});
}

void askForTasks() {
    DataPool::m_TaskDailyPool->f_TaskDailyInit();
    DataPool::m_TaskAchvPool->f_TaskAchievementInit();
}

// Hides the button once CheckGetAward holds for every row. An empty table hides it too, since
// all_of is true for no elements.
bool hasOnlineAward() {
    const auto& awards = *DataPool::m_OnlineVipAwardPool;
    return awards.f_IsOpen() &&
           !std::ranges::all_of(tables::m_OnlineVipAwardSC.f_GetAll(),
                                [&](const auto& award) { return awards.CheckGetAward(award.iId); });
}

// When the next award is due, and what it is.
std::string nextOnlineAward() {
    // Takes the first row that is not done, so the table's order decides which award counts as
    // next.
    for (const OnlineVipAwardDT& award : tables::m_OnlineVipAwardSC.f_GetAll()) {
        if (DataPool::m_OnlineVipAwardPool->CheckGetAward(award.iId)) continue;
        // Minutes less seconds: an award at 30 minutes after 1500 seconds online leaves 300. From
        // 1800 on, the ready text stands in place of a countdown. The seconds come from
        // m_OnlineAwardPool, not from the pool that knows the awards, so they are as fresh as that
        // one.
        const int left = award.iTime * 60 - DataPool::m_OnlineAwardPool->m_timeSecondToday();
        return fmt::format("{}\n{}", left > 0 ? GameTools::f_GetStringBySecond(left) : tr(kReady),
                           award.szDescribe);
    }
    return {};
}

// Designated initializers must keep the order in which MenuEntry declares its members, so a new
// one can't go just anywhere.
MenuEntries entries() {
    return {
        {.widget = "BtnActivity",
         .grid = MenuGrid::Top,
         .text = "Phúc Lợi",
         .page = ActivityPageParam::page,
         .reddots = {UserSign, EM_ReddotMsgType::GrandSign, BanQuet, LuckySymbolFree, WealthMan, LoginGift,
                     LoginGiftNewServ, MonthCardGet, ActOpenServFund, ActOpenWelfare, OnlineAward, SkyFortune,
                     TenSycee, VipGift, WeekFund},
         .refresh = askForGifts},
        {.widget = "Seven",
         .grid = MenuGrid::Top,
         .text = "Bảy Ngày",
         .page = UIPageName::SevenDayActivityPage,
         .isDialog = true,
         .isShown = isCarnival,
         .reddots = {SevenDayTask},
         .refresh = askForCarnival,
         .countsDeeds = true},
        {.widget = "BtnTask",
         .grid = MenuGrid::Top,
         .text = "Nhiệm Vụ",
         .page = UIPageName::TaskPage,
         .shownFrom = 10,
         .reddots = {TaskPage_Daily, TaskPage_Achievement},
         .refresh = askForTasks},
        {.widget = "Icon_OnlineVipAward",
         .grid = MenuGrid::Events2,
         .page = UIPageName::OnlineVipPage,
         .sprite = "Icon_OnlineVipAward",
         .timer = nextOnlineAward,
         .isDialog = true,
         .isShown = hasOnlineAward,
         .hasReddot = [] { return DataPool::m_OnlineVipAwardPool->f_GetDue() != nullptr; },
         .refresh = [] { DataPool::m_OnlineVipAwardPool->f_QueryInfo(); }},
    };
}

// Built during static initialization, so no call elsewhere is needed to register the entries.
const MenuDoors doors(MenuDoors::Activities, entries);
}  // namespace

/*
 * Tells where a wanted thing can be had among the activities, and why not at the moment. Each
 * function gets a prepared way, may set its whyNot, and returns it; an empty list means that the
 * place doesn't have the thing, while a way with a reason is still listed. The table at the end
 * ties the functions to their pages and to the requests that bring their data.
 */
#include "activities/ActivityCommonData.h"
#include "activities/ActivityTab.h"
#include "activities/OnlineAwardPool.h"
#include "activities/PageNames.h"
#include "activities/SevenActivityTaskPool.h"
#include "activities/SignPool.h"
#include "activities/TaskDailyPool.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/ui/UITexts.h"
#include "framework/util/BaseTools.h"
#include "shop/EveryDayHotSalePool.h"
#include "shop/PageNames.h"
#include "shop/RechargePool.h"
#include "tables/ActivityTables.h"
#include "toolkit/GetPlace.h"

namespace {
// inTaskBoxes also compares a reason with kOver, so these two texts must stay different.
constexpr std::string_view kNoneLeft = "Hết lượt", kOver = "Đã hết";

// Each day brings the next award of its period.
WaysToGet bySigningIn(WayToGet way, const Wanted& thing) {
    const auto& pool = *DataPool::m_SignPool;
    const auto& signs = pool.f_GetSign(DaySign);
    const auto days = pool.f_GetSignData(DaySign);
    const auto isIt = [&](const auto& day) { return thing.f_IsIn(day->award); };
    if (std::ranges::none_of(days, isIt)) return {};
    // A count beyond the end of the list would carry the iterator past it, hence the minimum.
    const auto next = days.begin() + std::min<std::ptrdiff_t>(signs.signedCount, std::ssize(days));
    const auto found = std::find_if(next, days.end(), isIt);
    // The next award can be had today unless he has signed already, which adds a day. With 4
    // awards signed and the thing at index 6, he waits 2 days, or 3 if he has signed today.
    const auto wait = found - next + signs.isSignToday;
    way.whyNot = found == days.end() ? kOver : wait ? fmt::format("{} ngày nữa", wait) : "";
    return {way};
}

WaysToGet atBanquet(WayToGet way, const Wanted&) {
    if (!DataPool::m_ActivityCommonData->f_CanEat()) way.whyNot = "12h và 18h";
    return {way};
}

WaysToGet withSymbols(WayToGet way, const Wanted&) {
    const int most = DataPool::m_RechargePool->f_GetCurLvVipPriValue(eVip_CallValuablesTimes);
    if (DataPool::m_ActivityCommonData->ActLuckySymbolBuyTimes >= most) way.whyNot = kNoneLeft;
    return {way};
}

WaysToGet fromWealthMan(WayToGet way, const Wanted&) {
    const auto& visits = *DataPool::m_ActivityCommonData;
    // Both are needed: with the visits used up, a bowl that waits for him is still a reason to go.
    if (visits.WealthDayTimes() >= visits.maxWealthTimes && !visits.WealthBoxCanGet()) way.whyNot = kNoneLeft;
    return {way};
}

// Each weekday has its own awards.
WaysToGet byStayingOnline(WayToGet way, const Wanted& thing) {
    // The remainder turns a weekday 7 into 0, and a day with several fitting awards is noted once.
    std::vector<int> days;
    for (const auto& award : tables::m_OnlineAwardSC.f_GetAll())
        if (const int day = award.iWeek % 7; thing.f_IsIn(award.szAward) && !std::ranges::count(days, day))
            days.push_back(day);
    auto ways = f_FindOffer(std::move(way), thing, *DataPool::m_OnlineAwardPool, &OnlineAwardDT::szAward);
    const int today = BaseTools::f_GetDayOfWeekByTime(GameSocket::GetInstance().f_GetServerTime());
    // An offer of another weekday is no use today, so the list of its days replaces whatever
    // reason f_FindOffer gave.
    if (!ways.empty() && !std::ranges::count(days, today)) ways[0].whyNot = f_GetWeekdays(days);
    return ways;
}

// The chests of a day hold other things as he grows.
WaysToGet inTaskBoxes(WayToGet way, const Wanted& thing) {
    // Looks for a box that he can still open, else for the most useful reason. A current box not
    // yet taken ends the search.
    const auto& tasks = *DataPool::m_TaskDailyPool;
    const int level = DataPool::m_UserData->f_GetProperty(eUserAttr_Level);
    const auto now = tasks.mCurTaskBoxDT();
    WaysToGet found;
    for (const auto& boxes : tables::m_TaskBoxSC.f_GetAll())
        for (int box = 0; box < GameConst::TaskBoxMaxNum; ++box) {
            if (!thing.f_IsIn(boxes.aBox.at(static_cast<std::size_t>(box)).iAwardId)) continue;
            // Rows are compared by address, so the loop must go over references; a copy would not
            // be equal to the current row.
            const bool isNow = now == &boxes;
            way.whyNot = isNow && tasks.f_GetBoxInfo(box).mBoxState == EM_AwardGetState::AlreadyGet
                             ? kNoneLeft
                         : isNow                  ? ""
                         : boxes.iOpenLv <= level ? kOver
                                                  : fmt::format("Cấp {}", boxes.iOpenLv);
            if (way.whyNot.empty()) return {way};
            // A past row gives way to a later find, but any other reason stays. At level 30, with
            // the thing in rows that open at 10, 40 and 50, in that order and none of them
            // current, kOver is replaced by level 40, and 50 changes nothing.
            if (found.empty() || found[0].whyNot == kOver) found = {way};
        }
    return found;
}

// Right to what is on sale there.
WaysToGet inCarnival(WayToGet way, const Wanted& thing) {
    // Must come before the next line, which moves the way out.
    way.page = UIPageName::EveryDayHotSalePage;
    return f_FindOffer(std::move(way), thing, *DataPool::m_EveryDayHotSalePool, &EveryDayHotSaleDT::goods);
}

constexpr int activity(EM_ActivityType type) { return static_cast<int>(type); }
// The last member of an entry requests data for a pool that its function reads; until the answer
// is there, the function judges by what the pool holds.
const GetPlaces places{
    {ActivityPageParam::page, activity(EM_ActivityType::DaySignIn), bySigningIn,
     [] { DataPool::m_SignPool->f_RequestIsSignToday(); }},
    {ActivityPageParam::page, activity(EM_ActivityType::Banquet), atBanquet,
     [] { DataPool::m_ActivityCommonData->f_GetPowerInfo(); }},
    {ActivityPageParam::page, activity(EM_ActivityType::LuckySymbol), withSymbols,
     [] { DataPool::m_ActivityCommonData->f_QueryLuckySymbolInfo(); }},
    {ActivityPageParam::page, activity(EM_ActivityType::WealthMan), fromWealthMan,
     [] { DataPool::m_ActivityCommonData->f_QueryWealthManInfo(); }},
    {ActivityPageParam::page, activity(EM_ActivityType::OnlineAward), byStayingOnline,
     [] { DataPool::m_OnlineAwardPool->f_QueryInfo(); }},
    {UIPageName::TaskPage, GetPlace::kAny, inTaskBoxes, [] { DataPool::m_TaskDailyPool->f_TaskDailyInit(); }},
    {UIPageName::SevenDayActivityPage, GetPlace::kAny, inCarnival,
     [] { DataPool::m_EveryDayHotSalePool->f_EveryDayInfo({}); }}};
}  // namespace

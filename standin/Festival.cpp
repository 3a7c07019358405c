/*
 * Serves the pages of a festival: exchanges, goods for sale, tasks, awards for paying and
 * spending, signing in, a daily gift and a walk. A request finds its table row, is checked against
 * time and limits, notes the taking, then pays and gives. Task progress comes from no request:
 * countTasks derives it whenever time passes, and isDone reads what that leaves in kProgress and
 * kBefore. The four Awards share one way of taking, and what is left in them, like an unused sign,
 * reaches the award centre through Untaken. Since a refusal leaves the player all that he had,
 * records may change before payment is certain.
 */
#include <numeric>

#include "events/NewYearActivityPool.h"
#include "events/NewYearSellingPool.h"
#include "events/NewYearSignPool.h"
#include "events/RedPacketExchangePool.h"
#include "events/RedPacketTaskPool.h"
#include "events/TotalConsumptionPool.h"
#include "framework/util/BaseTools.h"
#include "shop/RechargeAwardPools.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/GuildTables.h"
#include "tables/TaskTables.h"

// What the festival gives: for tasks, for what is paid and spent, for things that only it has.
namespace {
// An activity begins and ends on a date, or else on a day since the server opened.
constexpr int kFirstDate = 2020'01'01;
// Day 1 is the opening itself, so 8 gives seven days after serverOpened(), while 20240210 is read
// as a date.
int timeOf(Player& player, int day) {
    return day < kFirstDate ? player.serverOpened() + (day - 1) * BaseTools::kDay
                            : static_cast<int>(BaseTools::f_Data2Int(day));
}
struct Time {
    int begin, end;
};
// The tables name this column differently, and a row without one of these names doesn't compile
// into a begin.
template <class Row>
int beginOf(const Row& row) {
    if constexpr (requires { row.iTimeBeg; }) return row.iTimeBeg;
    if constexpr (requires { row.iTimeBegin; }) return row.iTimeBegin;
    if constexpr (requires { row.iBeginTime; }) return row.iBeginTime;
    if constexpr (requires { row.iStarTime; }) return row.iStarTime;
}
// Begin and end are converted separately, so each may be a day or a date.
template <class Row>
Time timeOf(Player& player, const Row& row) {
    int end;
    if constexpr (requires { row.iTimeEnd; }) end = row.iTimeEnd;
    if constexpr (requires { row.iEndTime; }) end = row.iEndTime;
    return {timeOf(player, beginOf(row)), timeOf(player, end)};
}

// The day of the end is no longer part of it: a row from day 1 to day 8 is open on days 1 to 7.
// Whole days are compared, so the hour of the opening makes no difference.
template <class Row>
bool isOver(Player& player, const Row& row) {
    return player.realm.today() >= BaseTools::f_GetTotalDaysByTime(timeOf(player, row).end);
}

// What a table offers at this time.
template <class Row>
const Row& findOpen(Player& player, const Table<Row>& table, int id) {
    const auto row = table.f_GetSC(id);
    if (!row) refuse(eOR_NotDT);
    if (player.realm.today() < BaseTools::f_GetTotalDaysByTime(timeOf(player, *row).begin) ||
        isOver(player, *row))
        refuse(eOR_OutOfTimeRange);
    return *row;
}

// Offers that he can have several times.
struct Times {
    i32 iId;
    i32 times;
};
// Comes before paying, so that what follows can rely on the count. Subtracting from the limit
// keeps a huge request from overflowing a sum: with a limit of 5 and 3 had, asking for 3 exceeds
// the 2 left. Zero and negative counts are refused too.
void takeTimes(Player& player, const KeptList<Times>& list, int id, int times, int limit) {
    auto& known = player[list].findOrAdd(id);
    if (times < 1 || times > limit - known.times) refuse(eOR_TimesLimit);
    known.times = known.times + times;
}

// There is no message here, unlike in kProgress, so takePrize has to call tellPrizes after a
// change.
const KeptList<Times> kPrizes{"redPacketPrizes", 0, 0, Kept::ForTheRound};
void tellPrizes(Player& player) { player.tell(SC_RedPacketExchangeInfo, listOf(player[kPrizes])); }
void takePrize(Player& player, int id) {
    const auto& prize = findOpen(player, tables::m_RedPacketExChangeSC, id);
    takeTimes(player, kPrizes, id, 1, prize.iExchangeTimes);
    player.pay(thingsIn(prize.szConsumeRes));
    player.give(prize.goods);
    tellPrizes(player);
}

const KeptList<Times> kTrades{"festivalTrades", 0, 0, Kept::ForTheRound};
void tellTrades(Player& player) { player.tell(SC_FestivalExchange, listOf(player[kTrades])); }
void trade(Player& player, int id) {
    const auto& offer = findOpen(player, tables::m_FestivalExchangeSC, id);
    takeTimes(player, kTrades, id, 1, offer.iCount);
    player.pay(thingsIn(offer.szResNeed));
    player.give(thingsIn(offer.szResAward));
    tellTrades(player);
}

const KeptList<Times> kBought{"festivalGoods", 0, 0, Kept::ForTheRound};
void tellBought(Player& player) {
    struct Bought {
        i32 id;
        i16 times;
    };
    // The message has 16 bits for a count where Times keeps 32, so the records are rebuilt one by
    // one.
    std::vector<Bought> told;
    for (const auto& [id, times] : player[kBought]) told.push_back({id, {static_cast<std::int16_t>(times)}});
    player.tell(SC_NewYearSellingInfo, listOf(told));
}
// The count comes from the client. takeTimes must check it before the two products, or a negative
// one would turn the price around. Three of an offer with iCount 10 and iDiscountPrice 20 cost 60
// and bring 30.
void buy(Player& player, int id, i16 count) {
    const auto& goods = findOpen(player, tables::m_NewYearSelling, id);
    if (player.level() < goods.iRankDownLimit) refuse(eOR_LevelLimit);
    takeTimes(player, kBought, id, count, goods.iBuyTime);
    player.pay(eUserAttr_Sycee, count * goods.iDiscountPrice);
    player.give(static_cast<EM_ResourceType>(goods.iRescId), goods.iSellId, count * goods.iCount);
    tellBought(player);
}

// Tasks. Those of a type count the same thing.
struct TaskProgress {
    u8 iId;  // the type
    i32 progress;
};
// Kept by type, so tasks that ask for 5 and for 20 of the same thing read one number. What has
// been taken is kept by task, in kDone.
const KeptList<TaskProgress> kProgress{"festivalTasks", SC_RedPacketTaskInfo};
struct TaskState {
    i16 iId;
    u8 times;
};
const KeptList<TaskState> kDone{"festivalTasksDone", SC_RedPacketTaskState};

// Spending is kept by date, so a day counts whole or not at all, by the moment at which it begins.
int syceeSpent(Player& player, Time time) {
    int sum = 0;
    for (const auto& day : player[kSyceeSpent])
        if (const auto begin = BaseTools::f_Data2Int(day.iId); time.begin <= begin && begin <= time.end)
            sum += day.m_iConst;
    return sum;
}

// What has a date comes again in each round, after the opening days of the player's server.
template <class Row>
bool comesAgain(const Row& row) {
    return beginOf(row) >= kFirstDate;
}
// Rows that count from the opening are for everybody. Dated ones wait until his server's day
// reaches eParam_OpeningDays: if that is 8, day 7 still has none of them.
template <class Row>
bool isFor(Player& player, const Row& row) {
    return !comesAgain(row) || dayOf(player) >= player.param(eParam_OpeningDays);
}

// What he had done before these tasks began doesn't count for them.
struct Before {
    // The begin tells which run of the tasks the number belongs to; another begin makes it stale.
    u8 iId;  // the type
    i32 begin;
    i32 times;
};
const KeptList<Before> kBefore{"festivalTasksBefore"};

// Takes lifetime totals and subtracts what kBefore holds, so nothing has to be counted at the
// moment of the deed. Running it again changes nothing unless a total or the current row has
// changed.
void countTasks(Player& player) {
    // These are the values of iTaskType in the table, so their order has to stay.
    enum { DaysHere = 1, Tollgates, Arena, Energy, Rebels, RunningMan, Sycee };
    using Deed = EM_DailyTaskCondition;
    const std::map<int, int> progress{
        {DaysHere, player.loginDays()},
        {Tollgates, player.timesDone(Deed::MainTollgate)},
        {Arena, player.timesDone(Deed::Arena)},
        {Energy, player.spent(eUserAttr_Energy)},
        {Rebels, player.timesDone(Deed::CrusadeRebel)},
        {RunningMan, player.timesDone(Deed::RunningMan)},
        {Sycee, syceeSpent(player, {0, player.realm.now()})},
        {RedPacketTaskPool::mRecruitGiftTaskID, player.timesDone(Deed::ShopGodGeneral)},
    };
    const auto tasks = tables::m_RedPacketTaskSC.f_GetAll();
    for (const auto& [type, times] : progress) {
        const auto open = std::ranges::find_if(tasks, [&](const RedPacketTaskDT& task) {
            return task.iTaskType == type && isFor(player, task) && !isOver(player, task);
        });
        // Without a current row the old progress and its baseline stay, and takeLeft can still
        // judge a task that has just ended.
        if (open == tasks.end()) continue;
        auto& before = player[kBefore].findOrAdd(type);
        const int begin = timeOf(player, *open).begin, today = type == DaysHere;
        // A new begin sets the baseline once. For a dated task that is the total so far, except
        // that today's login still counts: with 12 login days the baseline is 11 and progress
        // starts at 1, while 40 tollgates give 40 and 0. Tasks of the opening days count
        // everything from the start.
        if (std::exchange(before.begin, i32{begin}) != begin)
            before.times = comesAgain(*open) ? times - today : 0;
        player[kProgress].findOrAdd(type).progress = times - before.times;
    }
}

// Progress is shared by the type, so it counts for this task only while the baseline was taken for
// the same begin. Otherwise numbers from another run would earn it.
bool isDone(Player& player, const RedPacketTaskDT& task) {
    const auto* before = player[kBefore].find(task.iTaskType);
    const bool isCounted = before && before->begin == timeOf(player, task).begin;
    return isCounted && player[kProgress].findOrAdd(task.iTaskType).progress >= task.iConditonParam;
}

// Awards for what he pays and spends.
struct RechargeAward {
    i16 iId;
    u8 type;
};
// Both lists go out under one message; the type in the record, 1 or 2, keeps them apart.
const KeptList<RechargeAward> kForOne{"singleRecharge", SC_NewYearRechargeAwardInfo};
const KeptList<RechargeAward> kForAll{"multiRecharge", SC_NewYearRechargeAwardInfo};
const KeptList<Taken> kForSpending{"syceeConsume", SC_NewYearSyceeConsumeInfo};

// Keeps the payments separate, because one award looks at single payments and the other at their
// sum. A payment in the very second of the end is out.
template <class Row>
std::vector<int> paidFor(Player& player, const Row& award) {
    std::vector<int> paid;
    const auto [begin, end] = timeOf(player, award);
    for (const auto& payment : player[kPayments])
        if (begin <= payment.time && payment.time < end) paid.push_back(payment.worth);
    return paid;
}
// One payment has to be worth exactly the condition: 300 doesn't earn the award for 60, and
// neither do two of 30. In hasPaidInAll those two would do.
bool hasPaidOnce(Player& player, const NewYearSingleRechargeAwardDT& award) {
    return std::ranges::count(paidFor(player, award), award.iCondition) > 0;
}
bool hasPaidInAll(Player& player, const NewYearMultiRechargeAwardDT& award) {
    const auto paid = paidFor(player, award);
    return std::accumulate(paid.begin(), paid.end(), 0) >= award.iCondition;
}
bool hasSpent(Player& player, const NewYearSyceeConsumeDT& award) {
    return syceeSpent(player, timeOf(player, award)) >= award.iCondition;
}

// What a table gives once to who has earned it.
template <class Row, class Record>
struct Awards {
    const Table<Row>* table;
    const KeptList<Record>& taken;
    std::uint8_t mark;  // in such a record
    bool (*isEarned)(Player& player, const Row& row);

    // The award is noted before it is given, so a second request finds the record and is refused.
    void take(Player& player, int id) const {
        const Row& row = findOpen(player, *table, id);
        if (!isFor(player, row) || !isEarned(player, row)) refuse(eOR_NotAllowBuyCond);
        if (player[taken].find(id)) refuse(eOR_TimesLimit);
        player.give(note(player, row));
    }
    // Before the last call it gathers rows whose time is over. In the last call it gathers dated
    // rows even if they still run, since their records go; rows of the opening days are left
    // alone.
    void takeLeft(Player& player, bool isLast, Things& left) const {
        for (const Row& row : table->f_GetAll()) {
            const bool hasEnded = isLast ? comesAgain(row) : isOver(player, row);
            if (hasEnded && isFor(player, row) && !player[taken].find(row.iId) && isEarned(player, row))
                add(left, note(player, row));
            // Has to follow the check above: removed first, an award already taken would be added
            // again. Records of the opening days stay, so those can't be had twice, which is why
            // the whole list isn't simply kept for the round.
            if (isLast && comesAgain(row))
                player[taken].removeIf([&](const Record& each) { return each.iId == row.iId; });
        }
    }

private:
    // Marks the row as taken and returns its things without giving them, so take can hand them out
    // and takeLeft can post them. The record and the award column differ by table, hence the tests
    // at compile time.
    Things note(Player& player, const Row& row) const {
        auto& record = player[taken].findOrAdd(row.iId);
        if constexpr (requires { record.type; }) record.type = mark;
        if constexpr (requires { record.times; }) record.times = mark;
        if constexpr (requires { thingsIn(row.szAward); }) {
            return thingsIn(row.szAward);
        } else {
            Things things;
            for (const auto award : row.szAward) add(things, thingsIn(award));
            return things;
        }
    }
};
const Awards kForTasks{&tables::m_RedPacketTaskSC, kDone, 1, isDone};
const Awards kForOnePayment{&tables::m_NewYearSingleRechargeAwardSC, kForOne, 1, hasPaidOnce};
const Awards kForPayments{&tables::m_NewYearMultiRechargeAwardSC, kForAll, 2, hasPaidInAll};
const Awards kForSycee{&tables::m_NewYearSyceeConsumeSC, kForSpending, 0, hasSpent};
// A Feature rule has to be a plain function whose parameters tell what to read, so each table gets
// one of its own.
template <const auto& awards>
void take(Player& player, int id) {
    awards.take(player, id);
}
void takeLeft(Player& player, bool isLast, Things& left) {
    kForTasks.takeLeft(player, isLast, left);
    kForOnePayment.takeLeft(player, isLast, left);
    kForPayments.takeLeft(player, isLast, left);
    kForSycee.takeLeft(player, isLast, left);
}
// Registered for both endings, because the records are kept for good while the dated rows among
// them start anew with the round.
const Untaken earned(takeLeft), earnedThisRound(takeLeft, Kept::ForTheRound);

// Signing in. Each period begins with the first day.
struct Signs {
    i32 period;
    u8 days;
    i32 latest;
};
const KeptRecord<Signs> kSigns{"festivalSigns", 0, Kept::ForTheRound};

const GameParamDT& signDays() { return *tables::m_GameParamSC.f_GetSC(eParam_FestivalSignDays); }
int dayOfDate(int date) { return BaseTools::f_GetTotalDaysByTime(BaseTools::f_Data2Int(date)); }
// Starts the record afresh when the period has changed, so callers go through here and not to
// kSigns. With periods of 7 days, the 16th day after the first date is in period 2, and a record
// of period 1 loses its days. A length of 0 in the table counts as 1, which avoids dividing by
// zero.
Signs& signsOf(Player& player) {
    const auto& days = signDays();
    const int since = player.realm.today() - dayOfDate(days.iParam1);
    auto& signs = player[kSigns];
    if (const int period = since / std::max(days.iParam3, 1); signs.period != period)
        signs = {.period = {period}};
    return signs;
}
void tellSigns(Player& player) {
    const auto& signs = signsOf(player);
    player.tell(SC_NewYearSignInfo, signs.days, signs.latest);
}
// Notes the sign and returns its award, for sign to give or for the award centre to post. The row
// follows from the days signed, not from the calendar: after two signs and a missed day he gets
// row 3. When the rows run out he is refused until the next period.
Things signNext(Player& player) {
    const int today = player.realm.today();
    if (today < dayOfDate(signDays().iParam1) || today >= dayOfDate(signDays().iParam2))
        refuse(eOR_OutOfTimeRange);
    auto& signs = signsOf(player);
    const auto day = tables::m_NewYearSignSC.f_GetSC(signs.days + 1);
    if (!day || BaseTools::f_GetTotalDaysByTime(signs.latest) == today) refuse(eOR_TimesLimit);
    // The payment has to be of today; earlier ones don't help.
    if (player.paidOn(today) < day->iRechargeNum) refuse(eOR_NotAllowBuyCond);
    signs.days = static_cast<std::uint8_t>(signs.days + 1);
    // Multiplied by the length of a day so that f_GetTotalDaysByTime gives the same day back in
    // the check above.
    signs.latest = i32{today} * BaseTools::kDay;  // at some time of it
    Things things;
    add(things, day->aGrandAward);
    return things;
}
void sign(Player& player) {
    player.give(signNext(player));
    tellSigns(player);
}
// Only the last call of the day posts, since until then he can sign by himself. If signNext
// refuses, addEarned adds nothing.
const Untaken signedFor(
    [](Player& player, bool isLast, Things& left) {
        if (isLast) addEarned(left, [&] { return signNext(player); });
    },
    Kept::ForTheDay);

// The god of wealth. The gifts of a season take turns, up to the date of the last one.
constexpr int kMammonLevel = 25;
const KeptList<Taken> kMammon{"mammonGift", 0, 0, Kept::ForTheDay};
// The first gift dated today or later decides the season; null after the last. This needs the
// table sorted by iStarTime. The season has at least that gift, so the remainder is defined: with
// 3 gifts, day number 20000 leaves 2 and picks the third.
RowRef<MammonSendGiftDT> mammonGift(Player& player) {
    const auto gifts = tables::m_MammonSendGiftSC.f_GetAll();
    const int today = BaseTools::f_GetDate(player.realm.now());
    const auto next = std::ranges::lower_bound(gifts, today, {}, &MammonSendGiftDT::iStarTime);
    if (next == gifts.end()) return nullptr;
    std::vector<RowRef<MammonSendGiftDT>> ofSeason;
    for (const auto& gift : gifts)
        if (gift.iActivityType == next->iActivityType) ofSeason.push_back(&gift);
    return ofSeason[static_cast<std::size_t>(player.realm.today()) % ofSeason.size()];
}
void tellMammon(Player& player) {
    const auto gift = mammonGift(player);
    player.tell(SC_MammonGiftInfo, gift ? gift->iId : 0, u8{player[kMammon].size() > 0});
}
void takeMammon(Player& player) {
    const auto gift = mammonGift(player);
    if (!gift) refuse(eOR_OutOfTimeRange);
    if (player.level() < kMammonLevel) refuse(eOR_LevelLimit);
    // The key is 1 whichever gift it is, so there is one record a day, and it goes with the day.
    player.takeOnce(kMammon, 1);
    player.give(thingsIn(gift->szAwardId));
    tellMammon(player);
}

// The walk. Energy that he spends brings the points for it.
const KeptRecord<i32> kSteps{"walkSteps"};
// Points are derived and not stored: if a step cost 50, 500 energy spent and 3 steps would leave
// 350. Both totals have to live equally long, or forgetting the steps would bring the points back.
int walkPoints(Player& player) {
    return player.spent(eUserAttr_Energy) - NewYearActivityPool::kStepCost * player[kSteps];
}
void tellWalk(Player& player) { player.tell(SC_NewYearStepInfo, walkPoints(player), player[kSteps]); }
void walk(Player& player) {
    if (walkPoints(player) < NewYearActivityPool::kStepCost) refuse(eOR_NotAllowBuyCond);
    constexpr int kFirstHouse = 501, kHouses = 10;  // rows of AwardDT
    // The houses go round: steps 0 to 9 use rows 501 to 510, and the eleventh walk is at 501
    // again. The count must rise after the roll, or the first house would be skipped.
    player.give(player.roll(kFirstHouse + player[kSteps] % kHouses));
    player[kSteps] = player[kSteps] + 1;
}

// He has been at it for a while.
void beginRich(Player& player) {
    player[kMoneySpent].findOrAdd(eUserAttr_Energy).amount = 500;
    player[kSyceeSpent].add({{BaseTools::f_GetDate(player.realm.now())}, {600}});
}

// The lists behind these requests name their own messages. The rule is still needed, because
// Feature::follow gives false for a command without one.
void know(Player&) {}  // he has been told

// TimePasses also comes after each request, so what a request has changed is in the task progress
// before the next one.
const Feature festival{{CS_RedPacketExchangeInfo, tellPrizes},
                       {CS_RedPacketExchange, takePrize},
                       {CS_FestivalExchangeInfo, tellTrades},
                       {CS_FestivalExchange, trade},
                       {CS_NewYearSellingInfo, tellBought},
                       {CS_NewYearSellingBuy, buy},
                       {CS_RedPacketTaskInfo, know},
                       {CS_RedPacketTask, take<kForTasks>},
                       {CS_NewYearRechargeAwardInfo, know},
                       {CS_NewYearSingleRechargeAward, take<kForOnePayment>},
                       {CS_NewYearMultiRechargeAward, take<kForPayments>},
                       {CS_NewYearSyceeConsumeInfo, know},
                       {CS_NewYearSyceeConsume, take<kForSycee>},
                       {CS_NewYearSignInfo, tellSigns},
                       {CS_NewYearSign, sign},
                       {CS_MammonGiftInfo, tellMammon},
                       {CS_MammonGiftAward, takeMammon},
                       {CS_NewYearStepInfo, tellWalk},
                       {CS_NewYearStep, walk},
                       {TimePasses, countTasks},
                       {SampleMade, beginRich}};
}  // namespace

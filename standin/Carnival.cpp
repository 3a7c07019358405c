/*
 * Follows the tasks of the first days of a server, pays their awards and sells goods of which each
 * player may buy only so many. A task is first marked as finished, by the client's request or by
 * finishReached, and only then can take pay it. Tasks can be finished up to day 7, while awards
 * and goods stay until day 10. What was finished but not taken by then is collected by the rule in
 * earned.
 */
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "tables/ShopTables.h"
#include "tables/TaskTables.h"

// The carnival of a new server: its tasks, and the goods at half the price.
namespace {
constexpr int kDays = 7, kAwardDays = 10;

struct CarnivalTask {
    i16 iId;
    u8 isFinsh;
    u8 isGain;
};
const KeptList<CarnivalTask> kTasks{"carnivalTasks", SC_SevenDayTaskAward};

// Refuses a task that does not exist or whose day has not yet come, so callers can use the row
// without a check.
const SevenActivityTaskDT& rowOf(Player& player, int id) {
    const auto row = tables::m_SevenActivityTaskSC.f_GetSC(id);
    if (!row || row->iDayNum > dayOf(player)) refuse(eOR_ParamErr);
    return *row;
}

void tellOpenTime(Player& player, int /*always1*/) { player.tell(SC_OpenServTime, player.serverOpened()); }

struct CarnivalProgress {
    u8 type;
    i32 value;
};
void tellTasks(Player& player, int /*always1*/) {
    // Progress is counted once for each type, from the first row that has it, as tasks of one type
    // share one value for the client.
    std::map<int, int> progress;
    for (const auto& task : tables::m_SevenActivityTaskSC.f_GetAll())
        if (!progress.contains(task.itype)) progress[task.itype] = Progress::of(player, task);
    std::vector<CarnivalProgress> told;
    for (const auto& [type, value] : progress) told.push_back({{static_cast<std::uint8_t>(type)}, {value}});
    player.tell(SC_SevenDayTaskInfo, listOf(told));
}

// What he has reached counts, also when his game is closed before it has reported that.
void finishReached(Player& player) {
    // From day 8 on nothing more is marked, but what was marked before can still be taken.
    const int today = dayOf(player);
    if (today > kDays) return;
    for (const auto& task : tables::m_SevenActivityTaskSC.f_GetAll())
        if (task.iDayNum <= today && SevenActivityTaskPool::f_IsReached(task, Progress::of(player, task)))
            player[kTasks].findOrAdd(task.iId).isFinsh = 1;
}

// The client only asks: whether the task is reached is counted here again. Finishing it twice
// changes nothing.
void finish(Player& player, int id) {
    const auto& row = rowOf(player, id);
    if (dayOf(player) > kDays || !SevenActivityTaskPool::f_IsReached(row, Progress::of(player, row)))
        refuse(eOR_NotAllowBuyCond);
    player[kTasks].findOrAdd(id).isFinsh = 1;
}

void take(Player& player, int id) {
    const auto& row = rowOf(player, id);
    auto& task = player[kTasks].findOrAdd(id);
    // On day 9 a finished task still pays though none can be finished any more. On day 11 it is
    // refused, and from then on the rule below pays.
    if (!task.isFinsh || dayOf(player) > kAwardDays) refuse(eOR_NotAllowBuyCond);
    if (task.isGain) refuse(eOR_TimesLimit);
    task.isGain = 1;
    player.give(row.aAward);
}

const Untaken earned([](Player& player, bool, Things& left) {
    if (dayOf(player) <= kAwardDays) return;
    for (auto& task : player[kTasks])
        if (task.isFinsh && !std::exchange(task.isGain, u8{1}))
            add(left, tables::m_SevenActivityTaskSC.f_GetSC(task.iId)->aAward);
});

struct Bought {
    u8 iId;  // a HalfDiscountDT, one for each day
    i16 times;
};
const KeptList<Bought> kBought{"halfPriceGoods"};

void tellBought(Player& player, int /*always1*/) {
    player.tell(SC_SevenDayTaskHalfDiscountInfo, listOf(player[kBought]));
}

void buy(Player& player, u8 id) {
    const auto goods = tables::m_HalfDiscountSC.f_GetSC(id);
    // The id is also the first day of sale: goods 3 can be bought from day 3 up to day 10.
    if (!goods || id > dayOf(player) || dayOf(player) > kAwardDays) refuse(eOR_ParamErr);
    auto& bought = player[kBought].findOrAdd(id);
    // Bought times are never set back here, so iBuyNum is the limit for the whole carnival and not
    // for a day.
    if (bought.times >= goods->iBuyNum) refuse(eOR_TimesLimit);
    bought.times = static_cast<std::int16_t>(bought.times + 1);
    player.pay(eUserAttr_Sycee, HalfDiscountPool::f_GetPrice(*goods));
    player.give(goods->goods);
    tellBought(player, 1);
}

const Feature carnival{{CS_OpenServTime, tellOpenTime},
                       {CS_SevenDayTaskInfo, tellTasks},
                       {CS_SevenDayAchieve, finish},
                       {CS_SevenDayTaskAward, take},
                       {CS_SevenDayTaskHalfDiscountInfo, tellBought},
                       {CS_SevenDayTaskHalfDiscount, buy},
                       {HasPaid, finishReached},
                       {DayEnds, finishReached}};
}  // namespace

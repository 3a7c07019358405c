/*
 * Works out how far the player is in the opening week's tasks and reports the reached ones to the
 * server. Progress comes from measure(), which reads other pools, or from m_taskInfo, which holds
 * the server's counts by type. When either may have changed, f_Report queues the reached tasks in
 * reports_, and f_ReportNext sends them one at a time. The day numbers and both deadlines are
 * derived from GameTools::OpenSeverTime, so little works before SC_OpenServTime has arrived.
 */
#include "activities/SevenActivityTaskPool.h"

#include "core/data/AwardPool.h"
#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "dungeon/DungeonPool.h"
#include "framework/util/BaseTools.h"
#include "shop/RechargePool.h"
#include "tables/TaskTables.h"

struct SevenDayTaskInfoMsg {
    u8 taskEnum;
    i32 value;
};
// One byte and four with no gap make 5. With usual alignment the struct would take 8, so this
// fails if the packing is lost.
static_assert(sizeof(SevenDayTaskInfoMsg) == 5);

struct SevenDayTaskAwardMsg {
    i16 taskID;
    u8 isFinsh;
    u8 isGain;
};
static_assert(sizeof(SevenDayTaskAwardMsg) == 4);

namespace {
constexpr int kDays = 7, kAwardDays = 10;

// Some tasks count what is paid on their own day of the calendar.
std::int64_t dayOf(const SevenActivityTaskDT& task) {
    // Day 1 gives the opening time itself, day 3 adds two days. The cast widens before the
    // multiplication, so the sum is done in 64 bits.
    return GameTools::OpenSeverTime + std::int64_t{task.iDayNum - 1} * BaseTools::kDay;
}

// What the client has to measure by itself; nothing for all that the server counts.
std::optional<int> measure(const SevenActivityTaskDT& task) {
    const auto& paid = *DataPool::m_RechargePool;
    switch (task.itype) {
        case eSevenDay_Login:
            // The condition serves as its own progress: with iCondition2 at 0 the target is the
            // same number, so the task is reached as soon as it is open.
            return task.iCondition1;
        case eSevenDay_Days_Recharge_X:
            return paid.f_GetAllRechageMoney_ZorFunc();
        case eSevenDay_Lv_X:
            return DataPool::m_UserData->f_GetProperty(eUserAttr_Level);
        case eSevenDay_FightPower_X:
            return DataPool::m_TeamPool->f_GetTotalBattlePower();
        case eSevenDay_MainPve_X:
            return DataPool::m_DungeonPool->f_GetPassNum(eFight_DungeonMain);
        case eSevenDay_Recharge_X:
            return paid.f_GetDayRechageMoneyMax_ZorFunc(BaseTools::time_t2DateTime(dayOf(task)));
        case eSevenDay_MonthCard:
            return paid.f_GetMonthCard(task.iId == SevenActivityTaskPool::kLifelongCard ? 2 : 1);
        default:
            // A type that the lineup doesn't answer either comes back empty, and the member
            // f_GetProgress then falls back on the server's count.
            return f_GetProgress(task, DataPool::m_TeamPool->f_GetCount());
    }
}
}  // namespace

std::optional<int> f_GetProgress(const SevenActivityTaskDT& task, const TeamCount& team) {
    const int least = task.iCondition1;  // for tasks that ask how many are of that level or quality
    switch (task.itype) {
        case eSevenDay_Battle_X_Card:
            return static_cast<int>(team.heroes.size());
        case eSevenDay_Battle_X_Card_Q_X:
            return team.f_GetTeamImporent(least);
        case eSevenDay_Battle_X_CardWear_Q_X:
            return team.f_GetTeamEquipImporentNum(least);
        case eSevenDay_Battle_X_WearEquip_X:
            return team.f_GetTeamIntenNum(EM_MasterType::EquipIntensify, least);
        case eSevenDay_Battle_X_WearRefine_X:
            return team.f_GetTeamIntenNum(EM_MasterType::EquipRefine, least);
        case eSevenDay_Battle_X_MagicStren_X:
            return team.f_GetTeamIntenNum(EM_MasterType::TreasureIntensify, least);
        case eSevenDay_Battle_X_MagicRefine_X:
            return team.f_GetTeamIntenNum(EM_MasterType::TreasureRefine, least);
        case eSevenDay_WearEquip_Refine_X:
            return team.f_GetTeamMaxLevel(EM_MasterType::EquipRefine);
        case eSevenDay_LifStar_X:
            return team.f_GetTeamCardTypeLv(least);
        case eSevenDay_LifStar_Max:
            return team.f_GetTeamCardMax();
        case eSevenDay_Magic_Refine_Max:
            return team.f_GetTeamMaxLevel(EM_MasterType::TreasureRefine);
        default:
            return std::nullopt;
    }
}

SevenActivityTaskPool::SevenActivityTaskPool() : OfferPool(tables::m_SevenActivityTaskSC.f_GetAll()) {
    // With 0 here CreateDayNum gives a number far above kDays, so f_Report sends nothing until the
    // real opening time is known.
    GameTools::OpenSeverTime = 0;  // of this server
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_OpenServTime, this, [this](int time) {
        // This has to come first, as _LoadDate reads the day number from it.
        GameTools::OpenSeverTime = time;
        PoolPlace::f_TellAll();  // what is open counts its days from then
        _LoadDate();
    });
    server.f_AddListener(SC_SevenDayTaskInfo, this, [this](std::span<const SevenDayTaskInfoMsg> told) {
        for (const auto& [type, value] : told) {
            // Stored before reporting, because f_Report compares the new value with the target.
            m_taskInfo[type] = value;
            f_Report([&](const SevenActivityTaskDT& task) { return task.itype == type; });
        }
    });
    server.f_AddListener(SC_SevenDayTaskAward, this,
                         [this](int /*change*/, std::span<const SevenDayTaskAwardMsg> told) {
                             for (const auto& [id, isFinsh, isGain] : told) {
                                 // The server has the last word: any value but 1 also removes a
                                 // task that f_ReportNext had noted as finished. The casts to void
                                 // give both branches one type, since insert and erase return
                                 // different ones.
                                 isFinsh == 1 ? void(finished_.insert(id)) : void(finished_.erase(id));
                                 f_SetTimes(id, isGain == 1);
                             }
                         });
    DataPool::m_ReddotMessagePool->f_Follow(this, &SevenActivityTaskPool::f_FollowClock);
}

// Each day has tasks that are done as soon as it begins.
void SevenActivityTaskPool::f_FollowClock() {
    // The exchange stores the new day and yields the old one, so the tasks are loaded once per
    // change of day. Since day_ starts at 0, the first call on day 1 or later loads them too.
    if (const int today = CreateDayNum(); std::exchange(day_, today) != today) _LoadDate();
}

void SevenActivityTaskPool::f_GetTaskInfo(SocketCallbackDT callbacks) {
    f_Request(CS_SevenDayTaskInfo, CreateSocketBuf(1), std::move(callbacks));
}

void SevenActivityTaskPool::f_GetSevenAward(const SevenActivityTaskDT& task, SocketCallbackDT callbacks) {
    f_Request(CS_SevenDayTaskAward, CreateSocketBuf(task.iId), std::move(callbacks));
}

int SevenActivityTaskPool::CreateDayNum() {
    // The division drops the remainder: from the opening until one second before a full day it
    // gives 0 + 1 = 1, and at exactly one day 2.
    return (GameSocket::GetInstance().f_GetServerTime() - GameTools::OpenSeverTime) / BaseTools::kDay + 1;
}
// At this moment CreateDayNum turns from 7 to 8, so f_Report and f_StillCounts stop together.
i32 SevenActivityTaskPool::f_GetEnd() { return GameTools::OpenSeverTime + kDays * BaseTools::kDay; }
i32 SevenActivityTaskPool::f_GetAwardEnd() { return GameTools::OpenSeverTime + kAwardDays * BaseTools::kDay; }

SevenActivityTaskPool::Progress SevenActivityTaskPool::f_GetProgress(const SevenActivityTaskDT& task) const {
    const auto counted = m_taskInfo.find(task.itype);
    // What the client measures goes before what the server counted; with neither, the progress is
    // 0.
    return {measure(task).value_or(counted == m_taskInfo.end() ? 0 : counted->second), f_GetTarget(task)};
}

bool SevenActivityTaskPool::f_IsRank(const SevenActivityTaskDT& task) {
    return task.itype == eSevenDay_Arena_Rank_X || task.itype == eSevenDay_Through_Rank_X;
}

bool SevenActivityTaskPool::f_IsReached(const SevenActivityTaskDT& task, int current) {
    // For a target of 100, rank 40 is reached and rank 150 is not. Rank 0 never is, though it is
    // the smallest number. Other tasks need at least the target.
    return f_IsRank(task) ? current && current <= f_GetTarget(task) : current >= f_GetTarget(task);
}

bool SevenActivityTaskPool::f_StillCounts(const SevenActivityTaskDT& task) {
    const i32 now = GameSocket::GetInstance().f_GetServerTime();
    // A payment task also needs today to be its own day, while the others count until the week
    // ends.
    return now < f_GetEnd() &&
           (task.itype != eSevenDay_Recharge_X ||
            BaseTools::f_GetTotalDaysByTime(now) == BaseTools::f_GetTotalDaysByTime(dayOf(task)));
}

void SevenActivityTaskPool::_LoadDate() {
    f_Report([](const SevenActivityTaskDT& task) { return measure(task).has_value(); });
}

// Queues the tasks accepted by the predicate that are open, still locked and reached. A task
// already waiting is skipped, since this can run again before its answer comes. Only the push that
// brings the size to 1 starts sending: with tasks 11 and 12, 11 is sent at once and 12 waits until
// f_ReportNext gets to it. Starting a second request here would break the match between answers
// and the front of the queue.
template <class F>
void SevenActivityTaskPool::f_Report(F which) {
    if (CreateDayNum() > kDays) return;
    for (const auto* task : f_GetOpen()) {
        if (f_GetState(*task) != EM_AwardGetState::Lock || !which(*task->row) ||
            !f_IsReached(*task->row, f_GetProgress(*task->row).current) ||
            std::ranges::count(reports_, task->iId))
            continue;
        reports_.push_back(task->iId);
        if (reports_.size() == 1) f_ReportNext();
    }
}

// The task under way stays at the front until it is answered, for both callbacks find it there.
// After a failure it is dropped and the next one goes out; as it is still locked, a later f_Report
// can queue it again.
void SevenActivityTaskPool::f_ReportNext() {
    if (reports_.empty()) return;
    const auto goOn = [this] {
        reports_.pop_front();
        f_ReportNext();
    };
    // goOn is captured by copy, since the answer may come when this call's locals are gone. The id
    // is noted first, because goOn removes it from the queue.
    const auto onFinished = [=, this] {
        finished_.insert(reports_.front());
        goOn();
    };
    f_Request(CS_SevenDayAchieve, CreateSocketBuf(reports_.front()),
              {{this, onFinished}, {this, [=](int) { goOn(); }}});
}

void SevenActivityTaskPool::f_CheckRedPoint() const {
    int days = 0;
    for (int day = 1; day <= kDays; ++day) {
        const int waiting =
            f_CountCanGet([=](const SevenActivityTaskDT& task) { return task.iDayNum == day; });
        f_SetReddot(EM_ReddotMsgType::SevenDayNumPage.at(day - 1), waiting);
        // The total counts days, not tasks: three awards waiting on day 1 and two on day 4 make 2.
        days += waiting > 0;
    }
    f_SetReddot(EM_ReddotMsgType::SevenDayTask, days);
}

const PoolOf sevenActivityTaskPool(DataPool::m_SevenActivityTaskPool);

#include "standin/Feature.h"
#include "tables/TaskTables.h"

// The chain of main tasks.
namespace {
constexpr int kMainTask = 2;

struct MainTask {
    i32 id;
    i32 value;  // how often he has done what it asks for
    i32 awardTimes;
};
const KeptRecord<MainTask> kMain{"mainTask", SC_TaskMainInit};

const TaskDailyDT& rowOf(Player& player, int id) {
    const auto* row = player.tables.m_TaskDailySC.f_GetSC(id);
    if (!row || row->iTaskType != kMainTask) refuse(eOR_NotDT);
    return *row;
}

// The client asks for the task that follows, as soon as his level allows it.
void start(Player& player, int id) {
    auto& task = player[kMain];
    if (task.id == id) return player.tell(SC_TaskMainInit, task);
    if (task.id && !task.awardTimes) refuse(eOR_ParamErr);
    if (id <= task.id || player.level() < rowOf(player, id).iOpenLv) refuse(eOR_LevelLimit);
    task = {{id}, {player.timesDone(rowOf(player, id).iCondition)}, {0}};
}

void takeAward(Player& player) {
    auto& task = player[kMain];
    const auto& row = rowOf(player, task.id);
    if (task.awardTimes || task.value < row.iConditionParam) refuse(eOR_NotAllowBuyCond);
    task.awardTimes = 1;
    player.give(EM_ResourceType::Money, eUserAttr_Money, row.iAwardMoney);
}

void count(Player& player) {
    if (auto& task = player[kMain]; task.id) task.value = player.timesDone(rowOf(player, task.id).iCondition);
}

const Feature tasks{{CS_TaskMainInit, start}, {CS_TaskMainAward, takeAward}, {TimePasses, count}};
}  // namespace

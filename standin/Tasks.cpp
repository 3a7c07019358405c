/*
 * Keeps three kinds of tasks in a player's records and hands out their awards. Each handler checks
 * its conditions first and leaves through refuse when one fails, then marks the award as taken and
 * gives it. Daily tasks add to a score that opens boxes, main tasks follow one another by rising
 * id, and achievements are claimed goal by goal. Progress is measured from what the player has
 * done, and count brings the stored values up to date when time passes.
 */
#include "activities/TaskAchvPool.h"
#include "activities/TaskDailyPool.h"
#include "core/data/GameConst.h"
#include "core/data/Quality.h"
#include "core/util/BitTools.h"
#include "standin/Dungeon.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "tables/TaskTables.h"

// The tasks of the day, the chain of main tasks, and the achievements.
namespace {
// The values are compared with iTaskType of the table rows, so they have to stay as the tables
// have them.
enum TaskType { Daily = 1, Main };

// Checking the type as well keeps a main task from being claimed as a daily one, and the other way
// round, since both are rows of one table.
const TaskDailyDT& rowOf(int id, TaskType type) {
    const auto row = tables::m_TaskDailySC.f_GetSC(id);
    if (!row || row->iTaskType != type) refuse(eOR_NotDT);
    return *row;
}

const KeptList<Taken> kDone{"dailyTasks", SC_TaskDailyAwarded, 0, Kept::ForTheDay};
struct Boxes {
    i32 score;
    i32 taken;  // a digit for each, the first one in front
};
const KeptRecord<Boxes> kBoxes{"taskBoxes", SC_TaskBox, Kept::ForTheDay};

void tellToday(Player& player) {
    player.tell(kDeedsToday);
    player.tell(kDone);
    player.tell(SC_TaskBox, player[kBoxes]);
}
void ask(Player&) {}  // achievements were told when the game started, and whatever has changed since

// Gives nothing itself but returns the award, so that takeDaily() and the collection of untaken
// awards share the same conditions.
Things finish(Player& player, const TaskDailyDT& row) {
    if (player.level() < row.iOpenLv || player.level() > row.iCloseLv) refuse(eOR_LevelLimit);
    if (player.timesDone(row.iCondition, kDeedsToday) < row.iConditionParam) refuse(eOR_NotAllowBuyCond);
    // Nothing else here stops a second claim, so this goes before the score is raised.
    player.takeOnce(kDone, row.iId);
    // One band for every ten levels, the last one for all above: with 8 bands, level 42 uses index
    // 4 and level 95 uses index 7.
    const auto band = std::min(static_cast<std::size_t>(player.level()) / 10, row.iScore.size() - 1);
    auto& boxes = player[kBoxes];
    boxes.score = boxes.score + row.iScore[band];
    return player.roll(row.iAwardId[band]);
}
void takeDaily(Player& player, int id) { player.give(finish(player, rowOf(id, Daily))); }

Things open(Player& player, const TaskBoxDT& row, int number) {
    // The upper level is excluded here but included for tasks: with iCloseLv 30, a player at level
    // 30 can finish the task but not open the box.
    if (player.level() < row.iOpenLv || player.level() >= row.iCloseLv) refuse(eOR_ParamErr);
    auto& boxes = player[kBoxes];
    const auto& box = row.aBox.at(static_cast<std::size_t>(number - 1));
    // A box without an award counts as absent, even when the score would be enough.
    if (!box.iAwardId || boxes.score < box.iScore) refuse(eOR_NotAllowBuyCond);
    if (BitTools::Digit(boxes.taken, number, GameConst::TaskBoxMaxNum)) refuse(eOR_TimesLimit);
    BitTools::CountDigit(boxes.taken, number, GameConst::TaskBoxMaxNum);
    return player.roll(box.iAwardId);
}
void takeBox(Player& player, int id, u8 number) {
    const auto row = tables::m_TaskBoxSC.f_GetSC(id);
    if (!row || number < 1 || number > GameConst::TaskBoxMaxNum) refuse(eOR_ParamErr);
    player.give(open(player, *row, number));
}

const Untaken ofToday(
    [](Player& player, bool isLast, Things& left) {
        // Tasks go before boxes because each finished task raises the score, which may be what a
        // box still needs.
        if (!isLast) return;
        for (const auto& row : tables::m_TaskDailySC.f_GetAll())
            if (row.iTaskType == Daily) addEarned(left, [&] { return finish(player, row); });
        for (const auto& row : tables::m_TaskBoxSC.f_GetAll())
            for (int number = 1; number <= GameConst::TaskBoxMaxNum; ++number)
                addEarned(left, [&] { return open(player, row, number); });
    },
    Kept::ForTheDay);

struct MainTask {
    i32 id;
    i32 value;  // how often he has done what it asks for
    i32 awardTimes;
};
const KeptRecord<MainTask> kMain{"mainTask", SC_TaskMainInit};

// Fights against the same foe count only once here, and heroes as long as they fight for him.
int howFar(Player& player, int id) {
    const auto deed = rowOf(id, Main).iCondition;
    if (deed == EM_DailyTaskCondition::MainTollgate) return tollgatesPassed(player);
    if (deed == EM_DailyTaskCondition::MainCardLvUp)
        return Progress::of(player, SevenActivityTaskDT{.itype = eSevenDay_Battle_X_Card_Q_X,
                                                        .iCondition1 = EM_Important::Oragen});
    return player.timesDone(deed);
}

// The client asks for the task that follows, as soon as his level allows it.
void start(Player& player, int id) {
    auto& task = player[kMain];
    if (task.id == id) return player.tell(SC_TaskMainInit, task);
    // The award of the current task has to be taken before the next begins. Ids only rise: after
    // task 5, task 4 is refused. Deeds from before the start count, as howFar() measures them all.
    if (task.id && !task.awardTimes) refuse(eOR_ParamErr);
    if (id <= task.id || player.level() < rowOf(id, Main).iOpenLv) refuse(eOR_LevelLimit);
    task = {{id}, {howFar(player, id)}, {0}};
}

void takeMain(Player& player) {
    auto& task = player[kMain];
    const auto& row = rowOf(task.id, Main);
    // The value is the one stored by start() or the latest count(); it isn't measured again here.
    if (task.awardTimes || task.value < row.iConditionParam) refuse(eOR_NotAllowBuyCond);
    task.awardTimes = 1;
    player.give(EM_ResourceType::Money, eUserAttr_Money, row.iAwardMoney);
}

const KeptList<TaskAchvPoolDT> kAchievements{"achievements", SC_TaskAchievement};

void takeAchievement(Player& player, u8 type) {
    auto& achievement = player[kAchievements].findOrAdd(type);
    for (const auto& goal : tables::m_TaskAchievementSC.f_GetAll()) {
        // Takes the first goal of this type beyond the last one claimed, one for each request:
        // with goal 1 claimed, only goal 2 is looked at. This needs the rows of a type in rising
        // order of id, or lower ones would be skipped for good.
        if (goal.iCondition != type || goal.iId <= achievement.mLastFinishTaskId) continue;
        if (Progress::of(player, static_cast<EM_AchvType>(int{type})) < goal.iConditionParam)
            refuse(eOR_NotAllowBuyCond);
        achievement.mLastFinishTaskId = goal.iId;
        return player.give(player.roll(goal.iAwardId));
    }
    refuse(eOR_TimesLimit);
}

void count(Player& player) {
    // An id of 0 means that no main task has begun, and there is nothing to measure.
    if (auto& task = player[kMain]; task.id) task.value = howFar(player, task.id);
    // The client measures the others.
    for (const auto type : {eAchv_HelpAgainstRiot, eAchv_Patrol, eAchv_CrusadeRebel})
        if (const int times = Progress::of(player, type); times > 0)
            player[kAchievements].findOrAdd(type).mProgress = times;
}

const Feature tasks{{CS_TaskDaily, tellToday},
                    {CS_TaskDailyAward, takeDaily},
                    {CS_TaskBox, takeBox},
                    {CS_TaskMainInit, start},
                    {CS_TaskMainAward, takeMain},
                    {CS_TaskAchievement, ask},
                    {CS_TaskAchievementAward, takeAchievement},
                    {TimePasses, count}};
}  // namespace

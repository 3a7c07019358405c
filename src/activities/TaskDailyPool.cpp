/*
 * Keeps the daily tasks, the score chests and the main task as the server tells them, and sends
 * the requests for their awards. The listeners store task progress by condition, the score in
 * UserData, the taken chests as digits of one flag, and the main task in public fields. The
 * player's level selects which tasks are open, which award column applies and which set of chests
 * he has. From these the pool works out the states of tasks and chests, which the red dot counts.
 */
#include "activities/TaskDailyPool.h"

#include <ranges>

#include "core/Messages.h"
#include "core/data/GameConst.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/BitTools.h"
#include "tables/TaskTables.h"

struct TaskDailyMsg {
    u8 eType;
    i32 uValue;
};
// One byte and four, without padding, since the message is read as a row of these.
static_assert(sizeof(TaskDailyMsg) == 5);

namespace {
constexpr auto kDaily = [](const TaskDailyDT& task) { return task.iTaskType == 1; };

i32 level() { return DataPool::m_UserData->f_GetProperty(eUserAttr_Level); }
}  // namespace

TaskDailyPool::TaskDailyPool() : OfferPool(tables::m_TaskDailySC.f_GetAll() | std::views::filter(kDaily)) {
    f_HearTaken<int>(SC_TaskDailyAwarded);
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_TaskDaily, this, [this](int /*change*/, std::span<const TaskDailyMsg> told) {
        // Changes just the conditions named in the message and leaves the others. Tasks with the
        // same condition share one progress.
        for (const auto& [type, value] : told) progress_[EM_DailyTaskCondition{type}] = int{value};
    });
    server.f_AddListener(SC_TaskBox, this, [this](int uScore, int uFlag) {
        DataPool::m_UserData->m_TaskScore = i32{uScore};
        mBoxFlag = uFlag;
    });
    server.f_AddListener(SC_TaskMainInit, this, [this](int uTaskId, int uValue, int uAwardTimes) {
        mMainTaskId = uTaskId;
        mMainTaskValue = uValue;
        mMainTaskAwardTimes = uAwardTimes;
        // Sent after all three fields are set, as the listeners may read them at once.
        uiMessages().f_Broadcast(UIMessageDef::UI_TASKMAINUPDATE);
    });
    gameMessages().f_AddListener(MessageDef::TheNextDay,
                                 {this, [this](const Value&) { f_UpdateDataByNextDay(); }});
}

void TaskDailyPool::f_TaskDailyAwarded(const TaskDailyDT& task, SocketCallbackDT callbacks) {
    f_Request(CS_TaskDailyAward, CreateSocketBuf(task.iId), std::move(callbacks));
}

bool TaskDailyPool::f_IsOpen(const TaskDailyDT& task) const {
    // Both ends count: a task for levels 10 to 20 is open at 20 and closed at 21.
    return task.iOpenLv <= level() && level() <= task.iCloseLv;
}

int TaskDailyPool::f_GetProgress(const TaskDailyDT& task) const {
    const auto told = progress_.find(task.iCondition);
    // A condition the server has not mentioned has progress 0.
    return told == progress_.end() ? 0 : *told->second;
}

// The tables have a column for every ten levels.
std::size_t TaskDailyPool::band() {
    // Level 37 gives column 3. Levels beyond the table stay in the last column, whose index comes
    // from the size of the row's own array.
    return std::min(static_cast<std::size_t>(level()) / 10, TaskDailyDT{}.iScore.size() - 1);
}

// Who has grown beyond the last ones keeps them.
RowRef<TaskBoxDT> TaskDailyPool::mCurTaskBoxDT() const {
    RowRef<TaskBoxDT> current = nullptr;
    // A set opens at iOpenLv and ends before iCloseLv. With sets 1 to 30 and 30 to 60, level 30
    // finds the first one closed and takes the second. At level 75 both have closed, and the later
    // one in the table stays. Below the first iOpenLv the result is null.
    for (const TaskBoxDT& boxes : tables::m_TaskBoxSC.f_GetAll())
        if (boxes.iOpenLv <= level() &&
            (!current || current->iCloseLv <= level() || level() < boxes.iCloseLv))
            current = &boxes;
    return current;
}

BoxInfo TaskDailyPool::f_GetBoxInfo(int idx) const {
    const auto boxes = mCurTaskBoxDT();
    // A default BoxInfo stands for a chest that does not exist: no set for his level, an index out
    // of range or, below, a chest without an award.
    if (!boxes || idx < 0 || idx >= GameConst::TaskBoxMaxNum) return {};
    const auto& box = boxes->aBox[static_cast<std::size_t>(idx)];
    if (!box.iAwardId) return {};
    using enum EM_AwardGetState;
    // Digits count from 1 while idx counts from 0, so chest 0 is digit 1. The request in
    // f_TaskBoxAwarded shifts the number in the same way.
    const bool taken = BitTools::Digit(*mBoxFlag, idx + 1, GameConst::TaskBoxMaxNum);
    // The score is tested first, so a chest above the current score is Lock even if its digit is
    // set.
    return {*DataPool::m_UserData->m_TaskScore < box.iScore ? Lock
            : taken                                         ? AlreadyGet
                                                            : CanGet,
            box.iScore, box.iAwardId};
}

void TaskDailyPool::f_TaskBoxAwarded(int idx, SocketCallbackDT callbacks) {
    const auto boxes = mCurTaskBoxDT();
    // Without a set for his level, id 0 is sent, and the callbacks still go with the request.
    f_Request(CS_TaskBox, CreateSocketBuf(boxes ? boxes->iId : 0, static_cast<std::uint8_t>(idx + 1)),
              std::move(callbacks));
}

void TaskDailyPool::f_TaskMainInit(int iTaskId, SocketCallbackDT callbacks) {
    f_Request(CS_TaskMainInit, CreateSocketBuf(iTaskId), std::move(callbacks));
}

void TaskDailyPool::f_TaskTaskMainAward(SocketCallbackDT callbacks) {
    f_Request(CS_TaskMainAward, {}, std::move(callbacks));
}

void TaskDailyPool::f_CheckRedPoint() const {
    int waiting = f_CountCanGet();
    for (int idx = 0; idx < GameConst::TaskBoxMaxNum; ++idx)
        waiting += f_GetBoxInfo(idx).mBoxState == EM_AwardGetState::CanGet;
    f_SetReddot(EM_ReddotMsgType::TaskPage_Daily, waiting);
}

void TaskDailyPool::f_UpdateDataByNextDay() {
    // The counts are reset before the broadcast, so that a page that redraws on it reads those of
    // the new day.
    f_ResetTimes();
    uiMessages().f_Broadcast(UIMessageDef::UI_THENEXTDAY_UIPROCESS, EM_LazyInitPool::TaskDailyPool);
}

const PoolOf taskDailyPool(DataPool::m_TaskDailyPool);

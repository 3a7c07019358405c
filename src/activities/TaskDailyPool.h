#pragma once
#include <map>

#include "core/data/DailyQuery.h"
#include "core/data/OfToday.h"
#include "core/data/OfferPool.h"
#include "core/data/Reddot.h"
#include "tables/RowRef.h"
#include "tables/TaskTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot TaskPage_Daily = "TaskPage_Daily";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_TaskDaily = 10900,
    CS_TaskDailyAward = 10901,
    CS_TaskBox = 10902,
    CS_TaskMainInit = 10910,
    CS_TaskMainAward = 10911,
    SC_TaskDaily = 30900,
    SC_TaskDailyAwarded = 30901,
    SC_TaskBox = 30902,
    SC_TaskMainInit = 30910,
};

// The tasks of each day. They bring awards and a score, which opens five chests. Beside them goes the main
// task, one after another, which leads the player through the game.
class TaskDailyPool : public OfferPool<TaskDailyDT> {
public:
    TaskDailyPool();

    DailyQuery f_TaskDailyInit{CS_TaskDaily};
    void f_TaskDailyAwarded(const TaskDailyDT& task, SocketCallbackDT callbacks);
    bool f_IsOpen(const TaskDailyDT& task) const override;
    int f_GetProgress(const TaskDailyDT& task) const;
    // What a task brings at the player's level.
    int mCurScore(const TaskDailyDT& task) const { return task.iScore[band()]; }
    int mCurAwardId(const TaskDailyDT& task) const { return task.iAwardId[band()]; }

    // The score is the player's eUserAttr_TaskScore.
    RowRef<TaskBoxDT> mCurTaskBoxDT() const;  // the chests for his level
    BoxInfo f_GetBoxInfo(int idx) const;      // from 0
    void f_TaskBoxAwarded(int idx, SocketCallbackDT callbacks);

    int mMainTaskId = 0;  // a TaskDailyDT; 0 before the first one
    int mMainTaskValue = 0;
    int mMainTaskAwardTimes = 0;                                   // how often he has taken its award
    void f_TaskMainInit(int iTaskId, SocketCallbackDT callbacks);  // begins with that one
    void f_TaskTaskMainAward(SocketCallbackDT callbacks);

private:
    void f_CheckRedPoint() const override;
    bool f_IsEarned(const TaskDailyDT& task) const override {
        return f_GetProgress(task) >= task.iConditionParam;
    }
    static std::size_t band();
    void f_UpdateDataByNextDay();

    std::map<EM_DailyTaskCondition, OfToday<int>> progress_;
    OfToday<int> mBoxFlag;  // a digit for each chest that he has taken
};

namespace DataPool {
inline PoolRef<TaskDailyPool> m_TaskDailyPool;
}

#pragma once
#include "core/data/AwardState.h"
#include "core/data/BaseDataPool.h"
#include "core/data/DailyQuery.h"
#include "core/data/MessageDef.h"
#include "core/data/Reddot.h"
#include "tables/RowRef.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot TaskPage_Achievement = "TaskPage_Achievement";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_TaskAchievement = 10903,
    CS_TaskAchievementAward = 10904,
    SC_TaskAchievement = 30903,
};

struct TaskAchievementDT;

// One kind of achievement. There is always a further goal after the one whose award was taken, up to the
// last.
struct TaskAchvPoolDT {
    u8 iId;                 // an EM_AchvType
    i32 mProgress;          // what has been reached
    i32 mLastFinishTaskId;  // the goal whose award was taken last, or 0

    RowRef<TaskAchievementDT> mTemplate() const;  // the goal now; null after the last
    EM_AwardGetState f_GetState() const;
};
static_assert(sizeof(TaskAchvPoolDT) == 9);

// The player's achievements.
class TaskAchvPool : public BaseDataPool<TaskAchvPoolDT> {
public:
    TaskAchvPool();

    DailyQuery f_TaskAchievementInit{CS_TaskAchievement};
    void f_GetAchievementAward(EM_AchvType type, SocketCallbackDT callbacks);

    // Those that are open at his level, sorted by their state.
    List CurTaskPoolList() const;

private:
    void f_Update(const TaskProgress& progress);
    void f_CheckRedPoint() const;
};

namespace DataPool {
inline PoolRef<TaskAchvPool> m_TaskAchvPool;
}

#pragma once
#include <map>

#include "core/data/DailyQuery.h"
#include "core/data/Reddot.h"
#include "events/FestivalPool.h"
#include "tables/GuildTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot RedPacketTask = "RedPacketTask";
inline constexpr Reddot RecruitGift = "RecruitGift";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_RedPacketTask = 15102,
    CS_RedPacketTaskInfo = 15103,
    SC_RedPacketTaskInfo = 35102,
    SC_RedPacketTaskState = 35103,
};

// Tasks of the festival. Those of a type go one after the other and count the same thing. The ones for
// recruiting heroes are an activity of their own.
class RedPacketTaskPool : public FestivalPool<RedPacketTaskDT> {
public:
    static constexpr int mRecruitGiftTaskID = 12;  // their type

    RedPacketTaskPool();

    DailyQuery f_QueryInfo{CS_RedPacketTaskInfo};
    void f_GetAward(const RedPacketTaskDT& task, SocketCallbackDT callbacks);

    static bool f_IsRecruitGift(const RedPacketTaskDT& task) { return task.iTaskType == mRecruitGiftTaskID; }

    bool f_IsOpen(const RedPacketTaskDT& task) const override;
    // Whether the player is at that one of its type: the first that isn't rewarded, or the last of all.
    bool f_IsCurrent(const RedPacketTaskDT& task) const;
    int f_GetProgress(const RedPacketTaskDT& task) const;

private:
    void f_CheckRedPoint() const override;
    bool f_IsEarned(const RedPacketTaskDT& task) const override {
        return f_GetProgress(task) >= task.iConditonParam;
    }

    std::map<int, int> progress_;  // by type
};

namespace DataPool {
inline PoolRef<RedPacketTaskPool> m_RedPacketTaskPool;
}

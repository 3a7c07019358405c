/*
 * Keeps how far the player is in the red packet tasks and whether each can be rewarded. The server
 * tells progress by task type, and tasks of a type share that one number. Counts for the red dots
 * come from the base pool, which calls back into the overrides here.
 */
#include "events/RedPacketTaskPool.h"

#include "tables/GuildTables.h"

struct RedPacketTaskInfoMsg {
    u8 iTaskType;
    i32 iProgress;
};
static_assert(sizeof(RedPacketTaskInfoMsg) == 5);

RedPacketTaskPool::RedPacketTaskPool() : FestivalPool(tables::m_RedPacketTaskSC.f_GetAll()) {
    f_HearTimes<i16, u8, int>(SC_RedPacketTaskState);
    GameSocket::GetInstance().f_AddListener(
        SC_RedPacketTaskInfo, this, [this](int /*change*/, std::span<const RedPacketTaskInfoMsg> told) {
            // Only the types in the message are overwritten; the others keep their last progress.
            for (const auto& [type, progress] : told) progress_[type] = progress;
        });
}

void RedPacketTaskPool::f_GetAward(const RedPacketTaskDT& task, SocketCallbackDT callbacks) {
    f_Request(CS_RedPacketTask, CreateSocketBuf(task.iId), std::move(callbacks));
}

bool RedPacketTaskPool::f_IsOpen(const RedPacketTaskDT& task) const {
    return GameTools::f_CheckActIsOpenForOpenSeverTime_ZorFunc(task.iTimeBegin, task.iTimeEnd);
}

bool RedPacketTaskPool::f_IsCurrent(const RedPacketTaskDT& task) const {
    RowRef<RedPacketTaskDT> current = nullptr;
    for (const auto* other : f_GetOpen()) {
        // Rewarded tasks are passed over until the first with no times: with times 1, 0, 0 the
        // second is current, with 1, 1, 1 the third. The result is compared by address, so the
        // task must be the table's own row and not a copy.
        if (other->row->iTaskType != task.iTaskType) continue;
        current = other->row;
        if (!other->times) break;
    }
    return current == &task;
}

int RedPacketTaskPool::f_GetProgress(const RedPacketTaskDT& task) const {
    const auto told = progress_.find(task.iTaskType);
    return told == progress_.end() ? 0 : told->second;
}

void RedPacketTaskPool::f_CheckRedPoint() const {
    if (!f_IsFestivalLevel()) return;
    f_SetReddot(EM_ReddotMsgType::RecruitGift, f_CountCanGet(f_IsRecruitGift));
    f_SetReddot(EM_ReddotMsgType::RedPacketTask, f_CountCanGet(std::not_fn(f_IsRecruitGift)));
}

const PoolOf redPacketTaskPool(DataPool::m_RedPacketTaskPool);

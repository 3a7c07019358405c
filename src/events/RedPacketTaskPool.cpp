#include "events/RedPacketTaskPool.h"

#include "tables/SCPool.h"

struct RedPacketTaskInfoMsg {
    u8 iTaskType;
    i32 iProgress;
};
static_assert(sizeof(RedPacketTaskInfoMsg) == 5);

RedPacketTaskPool::RedPacketTaskPool() : FestivalPool(tables().m_RedPacketTaskSC.f_GetAll()) {
    f_HearTimes<i16, u8, int>(SC_RedPacketTaskState);
    GameSocket::GetInstance().f_AddListener(
        SC_RedPacketTaskInfo, this, [this](int /*change*/, std::span<const RedPacketTaskInfoMsg> told) {
            for (const auto& [type, progress] : told) progress_[type] = progress;
            f_CheckRedPoint();
        });
}

void RedPacketTaskPool::f_GetAward(int id, SocketCallbackDT callbacks) {
    f_Request(CS_RedPacketTask, CreateSocketBuf(id), std::move(callbacks));
}

bool RedPacketTaskPool::f_IsOpen(const RedPacketTaskDT& task) const {
    return GameTools::f_CheckActIsOpenForOpenSeverTime_ZorFunc(task.iTimeBegin, task.iTimeEnd);
}

int RedPacketTaskPool::f_GetProgress(const RedPacketTaskDT& task) const {
    const auto told = progress_.find(task.iTaskType);
    return told == progress_.end() ? 0 : told->second;
}

void RedPacketTaskPool::f_CheckRedPoint() const {
    constexpr auto kRecruits = [](const RedPacketTaskDT& task) {
        return task.iTaskType == mRecruitGiftTaskID;
    };
    if (!f_IsFestivalLevel()) return;
    f_SetReddot(EM_ReddotMsgType::RecruitGift, f_CountCanGet(kRecruits));
    f_SetReddot(EM_ReddotMsgType::RedPacketTask, f_CountCanGet(std::not_fn(kRecruits)));
}

const PoolOf pool(DataPool::m_RedPacketTaskPool);

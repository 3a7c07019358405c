/*
 * Keeps the notices that come over the chat socket and hands them out by turns. The callback
 * stores them by uMsgId, and f_TakeDue measures them against the game server's time and stamps the
 * one it gives out.
 */
#include "ui/BroadcastNoticePool.h"

#include <algorithm>

#include "core/data/PoolOf.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"

BroadcastNoticePool::BroadcastNoticePool() {
    ChatSocket::GetInstance().f_AddListener(BS_HourseLight, this,
                                            &BroadcastNoticePool::OnServerNoticeCardCallback);
}

void BroadcastNoticePool::OnServerNoticeCardCallback(const BroadcastNoticePoolDT& told) {
    const auto known =
        std::ranges::find(notices_, told.uMsgId, [](const Notice& notice) { return notice.told.uMsgId; });
    // A notice sent again keeps its lastShowTime, so new words don't cut its pause short.
    known == notices_.end() ? notices_.push_back({told}) : void(known->told = told);
}

std::string BroadcastNoticePool::f_TakeDue() {
    const i32 now = GameSocket::GetInstance().f_GetServerTime();
    Notice* next = nullptr;
    for (auto& notice : notices_) {
        const auto& told = notice.told;
        // Shown at 1000 with a pause of 60, a notice is due again from 1060, if uOverTime hasn't
        // passed.
        const bool isDue = told.uStartTime <= now && now <= told.uOverTime &&
                           now - notice.lastShowTime >= told.uShowDeleTime;
        if (isDue && (!next || notice.lastShowTime < next->lastShowTime)) next = &notice;
    }
    if (!next) return {};
    next->lastShowTime = now;
    return std::string(next->told.szContext);
}

const PoolOf broadcastNoticePool(DataPool::m_BroadcastNoticePool);

/*
 * Holds the state of the fortune wheel: draws made, the server's day, the last result and the list
 * of winners. The listeners set up in the constructor fill it from the server, and the getters
 * combine it with the tables and the player's VIP level. A draw starts in f_Fortune and ends in
 * the SC_DescendFortune listener, which stores the result before it finishes the request.
 */
#include "activities/SkyFortunePool.h"

#include "core/data/PoolOf.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "tables/ActivityTables.h"

SkyFortunePool::SkyFortunePool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_DescendFortuneInfo, this, [this](u8 num, int openServerDay) {
        mTimes = num;
        mOpenSevDay = openServerDay;
    });
    server.f_AddListener(SC_DescendFortune, this, [this](i16 times) {
        mTimes += 1;
        m_GetSyceeTime = times;
        // The player's own win goes in front of the others at once, without asking for the records
        // again.
        records_.insert(records_.begin(), {DataPool::m_UserData->m_szRoleName, times});
        // f_Fortune marked the request as answered later, so it is finished here. This comes last,
        // so that its callbacks find the new count and result.
        GameSocket::GetInstance().f_Finish(CS_DescendFortune);
    });
    server.f_AddListener(SC_DescendForuneRecord, this,
                         [this](std::span<const DescendForuneRecordMsg> records) {
                             records_.assign(records.begin(), records.end());
                         });
    DataPool::m_ReddotMessagePool->f_Follow(this, &SkyFortunePool::CheckRedPoint);
}

void SkyFortunePool::f_QueryRecord(SocketCallbackDT callbacks) {
    f_Request(CS_DescendForuneRecord, {}, std::move(callbacks));
}

void SkyFortunePool::f_Fortune(SocketCallbackDT callbacks) {
    // Cleared before sending, so that an earlier result can't be taken for this one if the draw
    // fails.
    m_GetSyceeTime = 0;
    callbacks.m_bAnsweredLater = true;
    f_Request(CS_DescendFortune, {}, std::move(callbacks));
}

RowRef<OpenSkyFortuneTimeDT> SkyFortunePool::f_GetOpenTime() const {
    const auto windows = tables::m_OpenSkyFortuneTimeSC.f_GetAll();
    const auto open = std::ranges::find_if(windows, [](const auto& window) {
        return GameTools::f_CheckTime(window.iOpenTime, window.iEndTime);
    });
    // Before the server has told its day, no window counts as open, whatever the clock says.
    return mOpenSevDay >= 0 && open != windows.end() ? &*open : nullptr;
}

RowRef<DescendFortuneDT> SkyFortunePool::f_GetNext() const {
    const auto draws = tables::m_DescendFortuneSC.f_GetAll();
    // The number of draws made is the index of the next row: after 2 draws it is draws[2], the
    // third.
    const auto next = static_cast<std::size_t>(mTimes);
    return next < draws.size() ? &draws[next] : nullptr;
}

int SkyFortunePool::f_GetTimesLeft() const {
    const int vip = DataPool::m_UserData->f_GetVipLv();
    // Each row is one draw with the VIP level it needs. If 5 rows are within his level and he has
    // made 3 draws, 2 are left; the result can be negative.
    const auto allowed = std::ranges::count_if(tables::m_DescendFortuneSC.f_GetAll(),
                                               [=](const auto& draw) { return draw.iVip <= vip; });
    return static_cast<int>(allowed) - mTimes;
}

// Reminds the player on a few days only, as it costs him something.
void SkyFortunePool::CheckRedPoint() const {
    constexpr std::array kDays{2, 8, 15, 30, 45, 60};
    const bool reminds = std::ranges::count(kDays, mOpenSevDay) && f_GetOpenTime() && f_GetTimesLeft() > 0;
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::SkyFortune, reminds);
}

const PoolOf skyFortunePool(DataPool::m_SkyFortunePool);

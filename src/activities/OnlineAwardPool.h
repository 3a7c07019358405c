#pragma once
#include "core/data/OfferPool.h"
#include "core/data/Reddot.h"
#include "tables/ActivityTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot OnlineAward = "OnlineAward";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_OpenServOnlineAwardInfo = 11806,
    CS_OpenServOnlineAward = 11807,
    SC_OpenServOnlineAwardInfo = 31806,
};

struct OnlineAwardInfoMsg {
    i16 Id;
    u8 state;  // 0: taken
};
static_assert(sizeof(OnlineAwardInfoMsg) == 3);

// Awards for staying online. Each day of the week has its own.
class OnlineAwardPool : public OfferPool<OnlineAwardDT> {
public:
    OnlineAwardPool();

    void f_QueryInfo(SocketCallbackDT callbacks = {});
    void f_GetAward(const OnlineAwardDT& award, SocketCallbackDT callbacks);

    // How long the player has been online today, by now.
    i32 m_timeSecondToday() const;

    bool f_IsOpen(const OnlineAwardDT& award) const override { return award.iWeek % 7 == week_; }

private:
    bool f_IsEarned(const OnlineAwardDT& award) const override {
        return m_timeSecondToday() >= award.iTime * 60;
    }
    void Callback_OnlineInfo(int week, int seconds, std::span<const OnlineAwardInfoMsg> awards);

    int week_ = -1;
    i32 onlineSince_;  // in Unix seconds, as if he had never been away
};

namespace DataPool {
inline PoolRef<OnlineAwardPool> m_OnlineAwardPool;
}

#pragma once
#include <array>

#include "core/data/PoolRef.h"
#include "core/net/GameSocket.h"
#include "tables/RowRef.h"

enum : int {
    CS_EventOnlineVipInfo = 16126,
    CS_GetEventOnlineVipAward = 16127,
    SC_EventOnlineVipInfo = 36210,
};

struct OnlineVipAwardDT;

struct EventOnlineVipInfoMsg {
    i32 itype;
    std::array<i32, 4> idata;  // above 0: that award is taken
    i32 ievent;                // at least 1: the event is running
};
static_assert(sizeof(EventOnlineVipInfoMsg) == 24);

// An event that rewards staying online with four awards, one after the other. The pages hear
// UI_ONLINE_VIP_AWARD when there is news.
class OnlineVipAwardPool : public Pool {
public:
    OnlineVipAwardPool();

    void f_QueryInfo(SocketCallbackDT callbacks = {});
    void f_GetAward(int id, SocketCallbackDT callbacks);  // an OnlineVipAwardDT, 1 to 4

    bool f_IsOpen() const { return info_.ievent >= 1; }
    bool CheckGetAward(int id) const {
        const auto place = static_cast<std::size_t>(id - 1);
        return place >= info_.idata.size() || info_.idata[place] > 0;
    }
    RowRef<OnlineVipAwardDT> f_GetDue() const;  // which he can take now, or null

private:
    EventOnlineVipInfoMsg info_;
};

namespace DataPool {
inline PoolRef<OnlineVipAwardPool> m_OnlineVipAwardPool;
}

#pragma once
#include "core/data/PoolRef.h"
#include "core/net/GameSocket.h"

enum : int {
    CS_AFKTimeInfo = 16104,
    CS_AFKGetAward = 16105,
    SC_AFKInfo = 36119,
    SC_AFKGetAward = 37000,
};

struct AFKConfigDT;

struct AFKAwardMsg {
    i32 exp;
    i32 money;
};
static_assert(sizeof(AFKAwardMsg) == 8);

// What so many seconds without a fight are worth. Only whole minutes count.
AFKAwardMsg f_GetAFKAward(const AFKConfigDT& level, int seconds, int bonusPercent);

// What the player's heroes earn while he leaves them alone, whether he is online or not.
class AFKPool : public Pool {
public:
    AFKPool();

    void f_QueryAFKTimeInfo(SocketCallbackDT callbacks);
    void f_GetAward(SocketCallbackDT callbacks);
    // What the last f_GetAward has brought.
    const AFKAwardMsg& m_Award() const { return award_; }

    // Seconds since he collected it last, by now, and no more than count.
    int afkTime() const;
    int f_GetMostTime() const;
    AFKAwardMsg f_GetRate() const;    // for an hour
    AFKAwardMsg f_GetEarned() const;  // by now

private:
    static AFKAwardMsg f_GetAwardFor(int seconds);

    int since_ = 0;  // in Unix seconds
    AFKAwardMsg award_{};
};

namespace DataPool {
inline PoolRef<AFKPool> m_AFKPool;
}

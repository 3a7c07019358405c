#pragma once
#include "core/data/PoolRef.h"
#include "core/net/BaseSocket.h"
#include "events/EventRanking.h"

enum : int {
    CS_RankingPowerList = 16130,
    SC_RankingPowerList = 32706,
    SC_RankingPowerMyRank = 32707,
};

// The strongest players of a new server.
class RankingPowerAwardPool : public Pool {
public:
    RankingPowerAwardPool();

    void f_RankList(SocketCallbackDT callbacks);  // asks for more of them, from the first on
    void ClearListRank() { ranking_ = {}; }
    const EventRanking& f_GetRanking() const { return ranking_; }
    int f_GetMyRank() const { return myRank; }  // 0: none

private:
    EventRanking ranking_;
    int myRank = 0;
};

namespace DataPool {
inline PoolRef<RankingPowerAwardPool> m_RankingPowerAwardPool;
}

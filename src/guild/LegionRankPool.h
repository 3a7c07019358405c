#pragma once
#include <vector>

#include "core/data/PoolRef.h"
#include "core/data/Written.h"
#include "core/net/GameSocket.h"

enum : int {
    CS_LegionLvRankList = 13080,
    CS_LegionPveRankList = 13081,
    RC_LegionLvRankList = 44000,
    RC_LegionPveRankList = 44001,
};

struct LegionLvRankPoolDT {
    i64 iId;  // a guild; LegionInfor knows more of it
    i16 Rank;
    Written<28> m_szLeaderName;
};
static_assert(sizeof(LegionLvRankPoolDT) == 38);

struct LegionPveRankPoolDT {
    i64 iId;
    i16 Rank;
    i16 progress;  // the LegionTollgateDT that it has reached
    Written<28> m_szLeaderName;
};
static_assert(sizeof(LegionPveRankPoolDT) == 40);

// The guilds by their level, and by their progress in the guild's dungeon.
class LegionRankPool : public Pool {
public:
    LegionRankPool();

    void f_GetLvRank(SocketCallbackDT callbacks);
    void f_GetPveRank(SocketCallbackDT callbacks);
    const std::vector<LegionLvRankPoolDT>& listLevelRankLegion() const { return levels_; }
    const std::vector<LegionPveRankPoolDT>& listDungeonRankLegion() const { return progress_; }

private:
    std::vector<LegionLvRankPoolDT> levels_;
    std::vector<LegionPveRankPoolDT> progress_;
};

namespace DataPool {
inline PoolRef<LegionRankPool> m_LegionRankPool;
}

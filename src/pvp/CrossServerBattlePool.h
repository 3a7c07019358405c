/*
 * Holds the commands and message layouts of one battle between servers, and its pool. The structs
 * are laid out as the messages are, so the order and width of their fields must not change on one
 * side alone.
 */
#pragma once
#include "core/data/Written.h"
#include "pvp/CrossBattlePool.h"

enum : int {
    CS_CrossBattleInfor = 16000,
    CS_CrossBattle = 16010,
    CS_CrossBattleBuyTims = 16020,
    CS_CrossRank = 16100,
    CS_CrossRankSelf = 16101,
    SC_CrossBattleInfor = 36000,
    SC_CrossBattlePlayer = 36010,
    SC_CrossBattleResult = 36020,
    SC_CrossRank = 36100,
    SC_CrossRankSelf = 36101,
};

struct CrossBattlePlayerMsg {
    i64 userId;
    i32 iServerId;
    i32 iCrossSvId;
    CrossPlayerMsg player;
};
// 8 + 4 + 4 + 40 bytes.
static_assert(sizeof(CrossBattlePlayerMsg) == 56);

struct CrossRankMsg {
    i16 uRankIdx;
    i16 uRankTitle;
    i16 uServerId;
    i64 uPower;
    Written<28> szRoleName;

    // m_ChaosScore is not given and stays at 0.
    operator CrossRankPoolDT() const {
        return {uRankIdx, uRankTitle, uServerId, uPower, std::string(szRoleName)};
    }
};
// 2 + 2 + 2 + 8 + 28 bytes, which holds only if no padding comes before uPower.
static_assert(sizeof(CrossRankMsg) == 42);

// The battle between the servers.
class CrossServerBattlePool : public CrossBattlePool {
public:
    CrossServerBattlePool();
};

namespace DataPool {
inline PoolRef<CrossServerBattlePool> m_CrossServerBattlePool;
}

#pragma once
#include "pvp/CrossBattlePool.h"

struct CrossBattlePlayerMsg {
    i64 userId;
    i32 iServerId;
    i32 iCrossSvId;
    CrossPlayerMsg player;
};
static_assert(sizeof(CrossBattlePlayerMsg) == 56);

struct CrossRankMsg {
    i16 uRankIdx;
    i16 uRankTitle;
    i16 uServerId;
    i64 uPower;
    Text<28> szRoleName;

    operator CrossRankPoolDT() const {
        return {uRankIdx, uRankTitle, uServerId, uPower, std::string(szRoleName)};
    }
};
static_assert(sizeof(CrossRankMsg) == 42);

// The battle between the servers.
class CrossServerBattlePool : public CrossBattlePool {
public:
    CrossServerBattlePool();
};

#pragma once
#include "pvp/CrossBattlePool.h"

// The battle between the servers.
class CrossServerBattlePool : public CrossBattlePool {
public:
    CrossServerBattlePool();
};

#pragma once
#include <optional>

#include "battle/FightRecord.h"
#include "core/data/PoolRef.h"

enum : int {
    SC_FightRet = 30050,
};

// The fight that the server has sent last. It stays until the main scene begins, for its statistics.
class BattleDataPool : public Pool {
public:
    BattleDataPool();

    // The next one takes its place whenever it comes, so a replay has a copy of its own.
    const std::optional<FightRecord>& m_Fight() const { return fight_; }
    bool m_IsBroken() const { return isBroken_; }  // it came, but nobody can read it
    // Before another one. Where the player knows his rival by a name that the server doesn't, he is called
    // so.
    void f_Clear(std::string_view rivalName = {});
    void f_Hear(int length, std::string_view packed);  // as the server packs it

private:
    std::optional<FightRecord> fight_;
    std::string rivalName_;
    bool isBroken_ = false;
};

namespace DataPool {
inline PoolRef<BattleDataPool> m_BattleDataPool;
}

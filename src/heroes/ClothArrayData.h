#pragma once
#include "core/data/PoolRef.h"
#include "core/net/GameSocket.h"

enum : int {
    CS_FightPos = 10403,
    SC_FightPos = 30403,
};

// Which place of the lineup stands where on the battlefield.
class ClothArrayData : public Pool {
public:
    ClothArrayData();

    // An EM_FormationPos for each of the six positions.
    using Order = std::array<u8, 6>;
    const Order& m_aClothArrayTeamPoolID() const { return order_; }

    // The server answers with the new order. One that was lost on the way is sent again.
    void CommitData(const Order& order);

    // Where the order isn't each place once, it becomes the plain one.
    void CheckAndCommitClothArray();

private:
    Order order_{u8{0}, u8{1}, u8{2}, u8{3}, u8{4}, u8{5}}, wanted_{};
};

namespace DataPool {
inline PoolRef<ClothArrayData> m_ClosethArrayData;
}

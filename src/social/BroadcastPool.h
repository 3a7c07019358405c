#pragma once
#include <deque>
#include <string>

#include "core/data/PoolRef.h"
#include "core/data/Written.h"
#include "framework/net/SockBaseDT.h"

enum : int {
    RC_OrangeCard = 45000,
};

// Somebody on this server has got one of the best heroes.
struct BroadcastCardPoolDT {
    Written<28> szName;
    i32 cardTempId;
    i32 opType;  // the request that brought him
};
static_assert(sizeof(BroadcastCardPoolDT) == 36);

// The latest of this news, until it has run through the main menu.
class BroadcastPool : public Pool {
public:
    BroadcastPool();

    // The oldest as the player reads it, which is forgotten then. Empty when there is none.
    std::string f_TakeNext();

private:
    std::deque<BroadcastCardPoolDT> news_;
};

namespace DataPool {
inline PoolRef<BroadcastPool> m_BroadcastPool;
}

#pragma once
#include "standin/Player.h"

// What players are to each other.
struct Acquaintance {
    i64 iId;
};
inline const KeptList<Acquaintance> kFriends{"friends"};
inline const KeptList<Acquaintance> kBlacklist{"blacklist"};

// The one with that id, who is refused when it is nobody, or the player himself.
Player& findOther(Player& player, std::int64_t id);

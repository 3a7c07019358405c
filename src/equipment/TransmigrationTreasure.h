#pragma once
#include <span>
#include <vector>

#include "core/data/Reddot.h"
#include "core/net/GameSocket.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot TransmigrationTreasure = "TransmigrationTreasure";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_TreasureTransmigration = 10710,
};

struct TransmigrationTreasureDT;
struct TreasurePoolDT;

// The furnace, where the player gives up copies of one treasure for a fragment of a better one.

// One of each kind that he has enough of, in the order of his bag.
std::vector<const TreasurePoolDT*> f_GetCanTransmigrationList(const TransmigrationTreasureDT& offer);
void f_GetTransTreasureRequest(int offerId, std::span<const i64> copies, SocketCallbackDT callbacks);
// Whether he has enough for any offer.
void f_CheckTransTreasureRedPoint();

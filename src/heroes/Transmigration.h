#pragma once
#include <span>
#include <vector>

#include "core/net/GameSocket.h"
#include "tables/RowRef.h"

enum : int {
    CS_CardTransmigration = 10111,
};

struct CardDT;
struct TransmigrationCardDT;

// The player gives up copies of one hero to get another.

// Those whom he may choose from, by camp.
std::vector<RowRef<CardDT>> f_GetTransmigrationCampArr(const TransmigrationCardDT& given, int camp);
void f_GetChangeCard(int targetId, std::span<const i64> copies, SocketCallbackDT callbacks);

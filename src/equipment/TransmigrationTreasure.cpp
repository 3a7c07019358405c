/*
 * Finds which treasures can be traded in for an offer, sends the trade, and keeps the red point in
 * step with it. The page and the red point both rest on f_GetCanTransmigrationList, so they agree
 * on what counts as enough.
 */
#include "equipment/TransmigrationTreasure.h"

#include "core/data/ReddotMessagePool.h"
#include "equipment/TreasurePool.h"
#include "tables/EquipTables.h"

std::vector<const TreasurePoolDT*> f_GetCanTransmigrationList(const TransmigrationTreasureDT& offer) {
    constexpr int kQuality = 5;
    constexpr int kFood = 5002;  // only good for feeding
    auto& pool = *DataPool::m_TreasurePool;
    pool.f_SortList();
    std::vector<const TreasurePoolDT*> candidates;
    for (const auto* own : pool.f_GetAll()) {
        if (own->m_iImportant() != kQuality || own->m_iTempleteId == kFood) continue;
        const auto spare = pool.f_GetSpare(own->m_iTempleteId);
        // Each copy in the bag passes here, but only the first spare one stands for its kind. With
        // a cost of 3 and spare copies A, B and C, A is listed and the others are not.
        if (!spare.empty() && spare.front() == own && std::ssize(spare) >= offer.iCost)
            candidates.push_back(own);
    }
    return candidates;
}

void f_GetTransTreasureRequest(int offerId, std::span<const i64> copies, SocketCallbackDT callbacks) {
    // The count goes ahead of the ids of the copies.
    CreateSocketBuf body(offerId, static_cast<int>(copies.size()));
    for (const auto& copy : copies) body.f_Add(copy);
    f_Request(CS_TreasureTransmigration, body, std::move(callbacks));
}

void f_CheckTransTreasureRedPoint() {
    const bool canTrade = std::ranges::any_of(
        tables::m_TransmigrationTreasureSC.f_GetAll(),
        [](const TransmigrationTreasureDT& offer) { return !f_GetCanTransmigrationList(offer).empty(); });
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::TransmigrationTreasure, canTrade);
}

#include "equipment/TransmigrationTreasure.h"

#include "core/data/ReddotMessagePool.h"
#include "equipment/TreasurePool.h"

std::vector<const TreasurePoolDT*> f_GetCanTransmigrationList(const TransmigrationTreasureDT& offer) {
    constexpr int kQuality = 5;
    constexpr int kFood = 5002;  // only good for feeding
    std::vector<const TreasurePoolDT*> candidates;
    for (const auto& treasure : tables().m_TreasureSC.f_GetAll()) {
        if (treasure.iImportant != kQuality || treasure.iId == kFood) continue;
        const auto spare = DataPool::m_TreasurePool->f_GetSpare(treasure.iId);
        if (!spare.empty() && std::ssize(spare) >= offer.iCost) candidates.push_back(spare.front());
    }
    return candidates;
}

void f_GetTransTreasureRequest(int offerId, std::span<const i64> copies, SocketCallbackDT callbacks) {
    CreateSocketBuf body(offerId, static_cast<int>(copies.size()));
    for (const auto& copy : copies) body.f_Add(copy);
    f_Request(CS_TreasureTransmigration, body, std::move(callbacks));
}

void f_CheckTransTreasureRedPoint() {
    const bool canTrade = std::ranges::any_of(
        tables().m_TransmigrationTreasureSC.f_GetAll(),
        [](const TransmigrationTreasureDT& offer) { return !f_GetCanTransmigrationList(offer).empty(); });
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::TransmigrationTreasure, canTrade);
}

/*
 * Sends the player's requests to improve equipment and passes two kinds of reply on to whoever
 * asked. Strengthening and the cost history each have one callback slot, called by a listener from
 * the constructor; a new request fills the slot before its message goes out. Refining and stars
 * have no slot, so their callers learn the outcome through the socket callbacks.
 */
#include "equipment/EquipPool.h"

EquipPool::EquipPool() {
    f_HearList(SC_EquipInfo, SC_EquipRemove);
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_EquipIntensify, this,
                         [this](const EquipIntensifyMsg& gain) { intensified_(gain); });
    server.f_AddListener(SC_EquipCostHistory, this,
                         [this](const EquipCostHistoryMsg& history) { costHistory_(history); });
}

void EquipPool::f_SortList() {
    f_Sort([](const EquipPoolDT* piece) {
        // Tuples compare from left to right and false comes before true, so a worn piece beats a
        // better one that lies unused. The minus signs put high values first: refine level 5
        // becomes -5 and precedes -3.
        return std::tuple(!isWorn(piece), -piece->m_iColour(), -piece->m_lvRefine, -piece->m_lvIntensify);
    });
}

void EquipPool::f_LevelUp(std::int64_t iId, int dstLv, Callback<const EquipIntensifyMsg&> result,
                          SocketCallbackDT callbacks) {
    intensified_ = std::move(result);
    f_Request(CS_EquipIntensifyOneKey, CreateSocketBuf(iId, static_cast<std::int16_t>(dstLv)),
              std::move(callbacks));
}

void EquipPool::f_Refine(std::int64_t iId, const Stones& stones, SocketCallbackDT callbacks) {
    f_Request(CS_EquipRefine, CreateSocketBuf(iId, stones), std::move(callbacks));
}

void EquipPool::f_EquipOneKeyRefine(std::int64_t iId, std::span<const Stones> stones,
                                    SocketCallbackDT callbacks) {
    // The number of kinds goes ahead of the stones themselves.
    CreateSocketBuf body(iId, static_cast<int>(stones.size()));
    for (const auto& kind : stones) body.f_Add(kind);
    f_Request(CS_EquipRefineOnekey, body, std::move(callbacks));
}

void EquipPool::f_EquipUpStar(std::int64_t iId, StarCost cost, SocketCallbackDT callbacks) {
    f_Request(CS_EquipStarsup, CreateSocketBuf(iId, cost), std::move(callbacks));
}

void EquipPool::f_GetEquipCostHistory(std::int64_t iId, Callback<const EquipCostHistoryMsg&> history,
                                      SocketCallbackDT callbacks) {
    costHistory_ = std::move(history);
    f_Request(CS_EquipCostHistory, CreateSocketBuf(iId), std::move(callbacks));
}

const PoolOf equipPool(DataPool::m_EquipPool);

#include "guild/LegionRankPool.h"

#include "core/data/PoolOf.h"
#include "core/net/ChatSocket.h"

LegionRankPool::LegionRankPool() {
    auto& relation = ChatSocket::GetInstance();
    relation.f_AddListener(RC_LegionLvRankList, this,
                           [this](int, int, std::span<const LegionLvRankPoolDT> legions) {
                               levels_.assign(legions.begin(), legions.end());
                           });
    relation.f_AddListener(RC_LegionPveRankList, this,
                           [this](int, int, std::span<const LegionPveRankPoolDT> legions) {
                               progress_.assign(legions.begin(), legions.end());
                           });
}

void LegionRankPool::f_GetLvRank(SocketCallbackDT callbacks) {
    f_Request(CS_LegionLvRankList, {}, std::move(callbacks));
}
void LegionRankPool::f_GetPveRank(SocketCallbackDT callbacks) {
    f_Request(CS_LegionPveRankList, {}, std::move(callbacks));
}

const PassedOn passedOn{CS_LegionLvRankList, CS_LegionPveRankList};
const PoolOf legionRankPool(DataPool::m_LegionRankPool);

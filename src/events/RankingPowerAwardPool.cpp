#include "events/RankingPowerAwardPool.h"

#include "core/Messages.h"
#include "core/data/PoolOf.h"
#include "core/net/GameSocket.h"
#include "core/ui/UIMessageDef.h"

RankingPowerAwardPool::RankingPowerAwardPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_RankingPowerList, this, [this](std::span<const EventRankingMsg> rows) {
        ranking_.f_Add(rows);
        uiMessages().f_Broadcast(UIMessageDef::UI_RANKING_POWER_LIST);
    });
    server.f_AddListener(SC_RankingPowerMyRank, this, [this](u8 rank) { myRank = rank; });
}

void RankingPowerAwardPool::f_RankList() {
    if (const auto after = ranking_.f_Next())
        GameSocket::GetInstance().f_SendBuf(CS_RankingPowerList, CreateSocketBuf(*after));
    else
        uiMessages().f_Broadcast(UIMessageDef::UI_RANKING_POWER_LIST);
}

const PoolOf rankingPowerAwardPool(DataPool::m_RankingPowerAwardPool);

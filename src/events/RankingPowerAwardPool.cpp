/*
 * Collects the power ranking of the players piece by piece, along with the player's own rank. Each
 * request asks for what follows the rows already held, and the listener adds the rows before it
 * finishes the request.
 */
#include "events/RankingPowerAwardPool.h"

#include "core/data/PoolOf.h"
#include "core/net/GameSocket.h"

RankingPowerAwardPool::RankingPowerAwardPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_RankingPowerList, this, [this](std::span<const EventRankingMsg> rows) {
        ranking_.f_Add(rows);
        GameSocket::GetInstance().f_Finish(CS_RankingPowerList);  // it may have no other answer
    });
    server.f_AddListener(SC_RankingPowerMyRank, this, [this](u8 rank) { myRank = rank; });
}

void RankingPowerAwardPool::f_RankList(SocketCallbackDT callbacks) {
    const auto after = ranking_.f_Next();
    // With nothing more to ask for, success is reported at once, so the caller does not wait for a
    // message.
    if (!after) return void(callbacks.m_zqCallbackSuc());
    f_Request(CS_RankingPowerList, CreateSocketBuf(*after), std::move(callbacks));
}

const PoolOf rankingPowerAwardPool(DataPool::m_RankingPowerAwardPool);

/*
 * Sets up the common cross-battle pool for this mode by handing its tables, message numbers and
 * events to the base constructor. Then it listens for what has a form of its own here: the rank
 * rows, the enemy and the history of fights.
 */
#include "pvp/ChaosBattlePool.h"

#include "core/data/PoolOf.h"
#include "core/ui/UIMessageDef.h"
#include "framework/util/BaseTools.h"
#include "tables/GeneralTables.h"
#include "tables/PvpTables.h"

ChaosBattlePool::ChaosBattlePool()
    : CrossBattlePool({.fight = eFight_ChaosBattle,
                       .gameParam = 99,
                       .buyTimes = eVip_ChaosBattleBuyTimes,
                       .zones = tables::m_ChaosBattleZoneSC,
                       .titles = tables::m_ChaosBattleTitleSC,
                       .awards = tables::m_ChaosBattleAwardSC,
                       .serverName = &ServerInforDT::szChannel,
                       .timesUpdate = UIMessageDef::UI_ChaosBattle_TimesUpdate,
                       .isOldRank = [](int, int, bool first) { return first; },
                       .CS_Infor = CS_ChaosBattleInfor,
                       .CS_Battle = CS_ChaosBattle,
                       .CS_BuyTims = CS_ChaosBattleBuyTims,
                       .CS_Rank = CS_ChaosRank,
                       .CS_RankSelf = CS_ChaosRankSelf,
                       .SC_Infor = SC_ChaosBattleInfor,
                       .SC_Result = SC_ChaosBattleResult}) {
    // The rows arrive as ChaosRankMsg, whose conversion operator makes them the CrossRankPoolDT
    // that the pages read.
    f_HearRank<ChaosRankMsg>(SC_ChaosRank, SC_ChaosRankSelf);
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_ChaosBattlePlayer, this, [this](const ChaosBattlePlayerMsg& enemy) {
        f_Meet(enemy.userId, enemy.iServerId, enemy.player);
    });
    server.f_AddListener(SC_ChaosHistory, this, [this](std::span<const BattleRecordPoolDT> fights) {
        // Each answer replaces the history, so asking again does not double it.
        history_.assign(fights.begin(), fights.end());
    });
}

void ChaosBattlePool::f_ChaosHistory(SocketCallbackDT callbacks) {
    f_Request(CS_ChaosHistory, {}, std::move(callbacks));
}

bool ChaosBattlePool::f_IsHour() const {
    const auto hours = tables::m_GameParamSC.f_GetSC(eParam_ChaosBattleHours);
    const int now = BaseTools::time_t2DateTime(GameSocket::GetInstance().f_GetServerTime()).hour;
    // Without a row any hour will do. Both hours count in full: 10 and 21 allow 10:00 to 21:59.
    // The first must not be greater than the second, since a span across midnight matches no hour.
    return !hours || (now >= hours->iParam1 && now <= hours->iParam2);
}

const PoolOf chaosBattlePool(DataPool::m_ChaosBattlePool);

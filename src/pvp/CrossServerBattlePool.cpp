/*
 * Sets up the pool of one battle between servers by giving the shared pool its commands, tables
 * and messages. After that it listens for the ranking and for the opponent, and hands both to the
 * base, which stores them.
 */
#include "pvp/CrossServerBattlePool.h"

#include "core/data/PoolOf.h"
#include "core/ui/UIMessageDef.h"
#include "framework/util/BaseTools.h"
#include "tables/PvpTables.h"

namespace {
// Compares the numbers of the days and not the hours between: what was told just before the day
// changes is old just after it. First and later pages are treated alike.
bool isOfOtherDay(int told, int now, bool /*first*/) {
    return BaseTools::f_GetTotalDaysByTime(told) != BaseTools::f_GetTotalDaysByTime(now);
}
}  // namespace

// The named values must stand in the order in which Rules declares them, as the language demands.
CrossServerBattlePool::CrossServerBattlePool()
    : CrossBattlePool({.fight = eFight_CrossServerBattle,
                       .gameParam = 60,
                       .buyTimes = eVip_CrossServerBattleBuyTimes,
                       .zones = tables::m_CrossServerBattleZoneSC,
                       .titles = tables::m_CrossServerBattleTitleSC,
                       .awards = tables::m_CrossServerBattleAwardSC,
                       .serverName = &ServerInforDT::szName,
                       .timesUpdate = UIMessageDef::UI_CrossServerBattle_TimesUpdate,
                       .isOldRank = isOfOtherDay,
                       .CS_Infor = CS_CrossBattleInfor,
                       .CS_Battle = CS_CrossBattle,
                       .CS_BuyTims = CS_CrossBattleBuyTims,
                       .CS_Rank = CS_CrossRank,
                       .CS_RankSelf = CS_CrossRankSelf,
                       .SC_Infor = SC_CrossBattleInfor,
                       .SC_Result = SC_CrossBattleResult}) {
    f_HearRank<CrossRankMsg>(SC_CrossRank, SC_CrossRankSelf);
    // The opponent's server is taken from iCrossSvId; iServerId is not passed on.
    GameSocket::GetInstance().f_AddListener(
        SC_CrossBattlePlayer, this,
        [this](const CrossBattlePlayerMsg& enemy) { f_Meet(enemy.userId, enemy.iCrossSvId, enemy.player); });
}

const PoolOf crossServerBattlePool(DataPool::m_CrossServerBattlePool);

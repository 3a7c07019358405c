#include "pvp/CrossServerBattlePool.h"

#include "core/data/PoolOf.h"
#include "core/ui/UIMessageDef.h"
#include "framework/util/BaseTools.h"

namespace {
struct CrossBattlePlayerMsg {
    i64 userId;
    i32 iServerId;
    i32 iCrossSvId;
    i32 iTempId;
    u8 uFrameId;
    u8 uVipLv;
    i16 lv;
    i32 power;
    Text<28> szRoleName;
};
static_assert(sizeof(CrossBattlePlayerMsg) == 56);

struct CrossRankMsg {
    i16 uRankIdx;
    i16 uRankTitle;
    i16 uServerId;
    i64 uPower;
    Text<28> szRoleName;

    operator CrossRankPoolDT() const {
        return {uRankIdx, uRankTitle, uServerId, uPower, std::string(szRoleName)};
    }
};
static_assert(sizeof(CrossRankMsg) == 42);

bool isOfOtherDay(int told, int now, bool /*first*/) {
    return BaseTools::f_GetTotalDaysByTime(told) != BaseTools::f_GetTotalDaysByTime(now);
}
}  // namespace

CrossServerBattlePool::CrossServerBattlePool()
    : CrossBattlePool({.fight = eFight_CrossServerBattle,
                       .gameParam = 60,
                       .buyTimes = eVip_CrossServerBattleBuyTimes,
                       .zones = tables().m_CrossServerBattleZoneSC,
                       .titles = tables().m_CrossServerBattleTitleSC,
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
    GameSocket::GetInstance().f_AddListener(SC_CrossBattlePlayer, this,
                                            [this](const CrossBattlePlayerMsg& enemy) {
                                                EnemyInfo = {enemy.userId,
                                                             enemy.iCrossSvId,
                                                             enemy.iTempId,
                                                             enemy.uFrameId,
                                                             enemy.power,
                                                             enemy.lv,
                                                             std::string(enemy.szRoleName)};
                                            });
}

const PoolOf pool(DataPool::m_CrossServerBattlePool);

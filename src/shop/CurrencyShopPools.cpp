/*
 * Sets up five currency shops on top of CurrencyShopPool. Each constructor names the table and the
 * query command, and f_HearTimes() the message that brings the purchases made. Each f_Buy() packs
 * the id, and mostly the number, in the widths its command uses.
 */
#include "shop/CurrencyShopPools.h"

#include "pvp/CrossScores.h"
#include "tables/ChallengeTables.h"
#include "tables/PvpTables.h"
#include "tables/ShopTables.h"

namespace {
// Serves both the cross-server and the chaos shop.
int place(const Offer<CrossServerBattleShopDT>* goods) { return goods->row->iShowIdx; }
}  // namespace

ShopReputationPool::ShopReputationPool()
    : CurrencyShopPool(tables::m_ReputationShopSC.f_GetAll(), CS_QueryReputation) {
    // The types describe the fields of the message, so they must change together with it.
    f_HearTimes<i16, i32>(SC_QueryReputation);
}
// This command carries no number, so iNum has no effect.
void ShopReputationPool::f_Buy(int iId, int /*iNum*/, SocketCallbackDT callbacks) {
    f_Request(CS_Reputation, CreateSocketBuf(static_cast<std::int16_t>(iId)), std::move(callbacks));
}

RunningManShopPool::RunningManShopPool()
    : CurrencyShopPool(tables::m_RunningManShopSC.f_GetAll(), CS_RunningManShopInit) {
    f_HearTimes<u16, u16>(SC_RunningManShopInit);
}
// Both values are cut to 16 bits, so they must not exceed 65535.
void RunningManShopPool::f_Buy(int iId, int iNum, SocketCallbackDT callbacks) {
    f_Request(CS_RunningManShopBuy,
              CreateSocketBuf(static_cast<std::uint16_t>(iId), static_cast<std::uint16_t>(iNum)),
              std::move(callbacks));
}

// Has no query command, 0, and listens for no purchases.
BattleFeatShopPool::BattleFeatShopPool() : CurrencyShopPool(tables::m_BattleFeatShopSC.f_GetAll(), 0) {}
void BattleFeatShopPool::f_Buy(int iId, int iNum, SocketCallbackDT callbacks) {
    f_Request(CS_BattleFeatBuy, CreateSocketBuf(iId, iNum), std::move(callbacks));
}

// Its rows name only a price, so the currency is given here and f_GetGoods() passes it on.
CrossServerBattleShopPool::CrossServerBattleShopPool()
    : CurrencyShopPool(tables::m_CrossServerBattleShopSC.f_GetAll(), CS_ShopCrossServInfo,
                       eUserAttr_CrossServerScore) {
    f_HearTimes<i32, i32, int>(SC_ShopCrossServInfo);
    f_ResetDaily();
    f_Sort(place);
}
void CrossServerBattleShopPool::f_Buy(int iId, int iNum, SocketCallbackDT callbacks) {
    f_Request(CS_ShopCrossServBuy, CreateSocketBuf(iId, iNum), std::move(callbacks));
}

// Set up like the cross-server shop, but paid in eUserAttr_ChaosScore and with commands of its
// own.
ChaosBattleShopPool::ChaosBattleShopPool()
    : CurrencyShopPool(tables::m_ChaosBattleShopSC.f_GetAll(), CS_ShopChaosInfo, eUserAttr_ChaosScore) {
    f_HearTimes<i32, i32, int>(SC_ShopChaosInfo);
    f_ResetDaily();
    f_Sort(place);
}
void ChaosBattleShopPool::f_Buy(int iId, int iNum, SocketCallbackDT callbacks) {
    f_Request(CS_ShopChaosBuy, CreateSocketBuf(iId, iNum), std::move(callbacks));
}

const PoolOf shopReputationPool(DataPool::m_shopReputationPool);
const PoolOf runningManShopPool(DataPool::m_RunningManShopPool);
const PoolOf battleFeatShopPool(DataPool::m_BattleFeatShopPool);
const PoolOf crossServerBattleShopPool(DataPool::m_CrossServerBattleShopPool);
const PoolOf chaosBattleShopPool(DataPool::m_ChaosBattleShopPool);

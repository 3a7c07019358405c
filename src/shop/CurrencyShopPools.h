#pragma once
#include "shop/CurrencyShopPool.h"
#include "tables/ChallengeTables.h"
#include "tables/PvpTables.h"
#include "tables/ShopTables.h"

enum : int {
    CS_Reputation = 10313,
    CS_QueryReputation = 10314,
    CS_ShopCrossServInfo = 10315,
    CS_ShopCrossServBuy = 10316,
    CS_ShopChaosBuy = 10318,
    CS_ShopChaosInfo = 10319,
    CS_BattleFeatBuy = 12910,
    CS_RunningManShopInit = 13120,
    CS_RunningManShopBuy = 13121,
    SC_QueryReputation = 30311,
    SC_ShopCrossServInfo = 30315,
    SC_ShopChaosInfo = 30319,
    SC_RunningManShopInit = 33120,
};

// For fame, which is won in the arena.
class ShopReputationPool : public CurrencyShopPool<ReputationShopDT> {
public:
    ShopReputationPool();
    void f_Buy(int iId, int iNum, SocketCallbackDT callbacks) override;  // always one
};

// For prestige, which is won by those who climb.
class RunningManShopPool : public CurrencyShopPool<RunningManShopDT> {
public:
    RunningManShopPool();
    void f_Buy(int iId, int iNum, SocketCallbackDT callbacks) override;
};

// For feats in battle against rebels. The server doesn't count what the player buys.
class BattleFeatShopPool : public CurrencyShopPool<BattleFeatShopDT> {
public:
    BattleFeatShopPool();
    void f_ShopInit(SocketCallbackDT callbacks = {}) override { callbacks.m_zqCallbackSuc(); }
    void f_Buy(int iId, int iNum, SocketCallbackDT callbacks) override;
};

// For the scores of the battles with other servers.
class CrossServerBattleShopPool : public CurrencyShopPool<CrossServerBattleShopDT> {
public:
    CrossServerBattleShopPool();
    void f_Buy(int iId, int iNum, SocketCallbackDT callbacks) override;
};
class ChaosBattleShopPool : public CurrencyShopPool<CrossServerBattleShopDT> {
public:
    ChaosBattleShopPool();
    void f_Buy(int iId, int iNum, SocketCallbackDT callbacks) override;
};

namespace DataPool {
inline PoolRef<ShopReputationPool> m_shopReputationPool;
inline PoolRef<RunningManShopPool> m_RunningManShopPool;
inline PoolRef<BattleFeatShopPool> m_BattleFeatShopPool;
inline PoolRef<CrossServerBattleShopPool> m_CrossServerBattleShopPool;
inline PoolRef<ChaosBattleShopPool> m_ChaosBattleShopPool;
}  // namespace DataPool

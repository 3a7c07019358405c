#pragma once
#include "shop/CurrencyShopPool.h"
#include "tables/ChallengeTables.h"
#include "tables/PvpTables.h"
#include "tables/ShopTables.h"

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

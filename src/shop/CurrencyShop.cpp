#include "shop/CurrencyShop.h"

#include "core/data/DataPool.h"
#include "guild/LegionShopPools.h"
#include "shop/CurrencyShopPools.h"

CurrencyShop& f_GetCurrencyShop(EM_ShopMutiType type) {
    switch (type) {
        case eShopMuti_Reputation:
            return *DataPool::m_shopReputationPool;
        case eShopMuti_Legion:
            return *DataPool::m_ShopLegionPool;
        case eShopMuti_RunningMan:
            return *DataPool::m_RunningManShopPool;
        case eShopMuti_BattleFeatShop:
            return *DataPool::m_BattleFeatShopPool;
        case eShopMuti_CrossServerBattle:
            return *DataPool::m_CrossServerBattleShopPool;
        case eShopMuti_ChaosBattle:
            return *DataPool::m_ChaosBattleShopPool;
    }
    throw std::out_of_range("there is no such shop");
}

#include "shop/CurrencyShop.h"

#include "core/data/DataPool.h"
#include "shop/CurrencyShopPools.h"

CurrencyShop& f_GetCurrencyShop(EM_ShopMutiType type) {
    switch (type) {
        case eShopMuti_Reputation:
            return *DataPool::m_shopReputationPool;
        case eShopMuti_Legion:
            break;  // TODO(guild): m_ShopLegionPool of LegionManage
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

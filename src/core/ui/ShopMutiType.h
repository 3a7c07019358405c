#pragma once

// The shops of "ShopMutiCommonPage", which is opened with one of them.
enum EM_ShopMutiType {
    eShopMuti_Reputation = 3,
    eShopMuti_Legion,
    eShopMuti_RunningMan,
    eShopMuti_BattleFeatShop,
    eShopMuti_CrossServerBattle,
    eShopMuti_ChaosBattle,
};

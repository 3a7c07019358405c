#include "core/ui/UIHoldings.h"

#include <algorithm>
#include <limits>

#include "core/data/DataPool.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "equipment/AwakenEquipPool.h"
#include "equipment/EquipFragmentPool.h"
#include "equipment/EquipPool.h"
#include "equipment/TreasureFragmentPool.h"
#include "equipment/TreasurePool.h"
#include "framework/core/zqTimeEvent.h"
#include "framework/util/MessageBox.h"
#include "heroes/CardFragmentPool.h"
#include "heroes/CardPool.h"
#include "items/BaseGoodsPool.h"
#include "items/GetWayPageParam.h"

int f_GetGoodNum(EM_ResourceType resourceType, int resourceID) {
    using enum EM_ResourceType;
    const auto own = [=](const auto& pool) { return pool->f_GetHaveNumByTemplate(resourceID); };
    switch (resourceType) {
        case Money:
            return DataPool::m_UserData->f_GetProperty(resourceID);
        case Good:
            return own(DataPool::m_BaseGoodsPool);
        case Card:
            return own(DataPool::m_CardPool);
        case CardFragment:
            return own(DataPool::m_CardFragmentPool);
        case Equip:
            return own(DataPool::m_EquipPool);
        case EquipFragment:
            return own(DataPool::m_EquipFragmentPool);
        case Treasure:
            return own(DataPool::m_TreasurePool);
        case TreasureFragment:
            return own(DataPool::m_TreasureFragmentPool);
        case AwakenEquip:
            return own(DataPool::m_AwakenEquipPool);
        default:
            MessageBox::ASSERT("Loại tài nguyên không xác định: {}", static_cast<int>(resourceType));
            return 0;
    }
}

int f_GetMoneyNum(int moneyType) {
    constexpr int kFirstGoods = 100;
    return f_GetGoodNum(moneyType < kFirstGoods ? EM_ResourceType::Money : EM_ResourceType::Good, moneyType);
}

std::vector<int> f_GetGoodsForEffect(int EffectType) {
    std::vector<int> ids;
    for (const auto& goods : tables().m_BaseGoodsSC.f_GetAll())
        if (goods.iEffect == EffectType) ids.push_back(goods.iId);
    std::ranges::sort(ids);
    return ids;
}

int f_GetRoomFor(int goods) {
    struct Restorer {
        int goods, attribute, most;
    };
    constexpr Restorer kRestorers[]{{GameConst::EnergyGoodId, eUserAttr_Energy, GameConst::EnergyMax},
                                    {GameConst::VigorGoodId, eUserAttr_Vigor, GameConst::VigorMax}};
    const auto restorer = std::ranges::find(kRestorers, goods, &Restorer::goods);
    const auto* row = tables().m_BaseGoodsSC.f_GetSC(goods);
    if (restorer == std::end(kRestorers) || !row || row->iEffectData <= 0)
        return std::numeric_limits<int>::max();
    const int room = restorer->most - DataPool::m_UserData->f_GetProperty(restorer->attribute);
    return std::max(0, room / row->iEffectData);
}

bool f_CheckEnoughWaste(const AwardList& costs, UIFramwork& shopUiBase) {
    constexpr float kReadingTime = 0.6F;
    const auto lacking = std::ranges::find_if(costs, [](const ResourceCommonDT& cost) {
        return f_GetGoodNum(cost.mResourceType, cost.mResourceId) < cost.mResourceNum;
    });
    if (lacking == costs.end()) return true;
    Ui_Trip(lacking->mName + " không đủ！");
    const GetWayPageParam ways{lacking->mResourceType, lacking->mResourceId, &shopUiBase};
    zqTimeEvent::GetInstance().f_RegEvent(
        kReadingTime, false, {},
        {&shopUiBase, [ways](const Value&) { f_OpenPage(UIPageName::GetWayPage, ways); }});
    return false;
}

#include "core/data/AwardPool.h"

#include "core/data/DataPool.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"

namespace {
// Where the player finds a new thing.
struct Bag {
    EM_ResourceType type;
    EM_ReddotMsgType reddot;
};
constexpr std::array kBags{
    Bag{EM_ResourceType::Good, EM_ReddotMsgType::GoodsBagNewGoods},
    Bag{EM_ResourceType::AwakenEquip, EM_ReddotMsgType::AwakenBagNewGoods},
    Bag{EM_ResourceType::Card, EM_ReddotMsgType::CardBagNewGoods},
    Bag{EM_ResourceType::CardFragment, EM_ReddotMsgType::CardFragmentBagNewGoods},
    Bag{EM_ResourceType::Equip, EM_ReddotMsgType::EquipBagNewGoods},
    Bag{EM_ResourceType::EquipFragment, EM_ReddotMsgType::EquipFragmentBagNewGoods},
    Bag{EM_ResourceType::Treasure, EM_ReddotMsgType::TreasureBagNewGoods},
    Bag{EM_ResourceType::TreasureFragment, EM_ReddotMsgType::TreasureFragmentBagNewGoods},
};

bool isOpen(EM_ResourceType type) {
    constexpr int kTreasures = 32;
    if (type != EM_ResourceType::Treasure && type != EM_ResourceType::TreasureFragment) return true;
    const auto* opens = tables().m_GameParamSC.f_GetSC(kTreasures);
    return !opens || DataPool::m_UserData->f_GetProperty(eUserAttr_Level) >= opens->iParam1;
}
}  // namespace

AwardPool::AwardPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_AwardCenter, this, [this](const AwardPoolDT& award) { f_Save(award); });
    server.f_AddListener(SC_AwardCenterRemove, this, [this](i64 iId) { f_Delete(iId); });
}

const AwardCentreDT* AwardPoolDT::m_AwardCenterDT() const {
    return tables().m_AwardCentreSC.f_GetSC(m_CenterAwardType);
}

void AwardPool::f_Gain(EM_ResourceType type, int tempId, int num) {
    auto& gains = DataPool::m_AwardPool->m_GetLoginAward;
    const auto known = std::ranges::find_if(gains, [&](const ResourceCommonDT& gain) {
        return gain.mResourceType == type && gain.mResourceId == tempId;
    });
    if (known != gains.end())
        known->mResourceNum += num;
    else
        gains.emplace_back(type, tempId, num);

    const auto bag = std::ranges::find(kBags, type, &Bag::type);
    if (bag != kBags.end() && isOpen(type)) DataPool::m_ReddotMessagePool->f_MsgAdd(bag->reddot);
}

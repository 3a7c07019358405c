#include "heroes/ClothArrayData.h"

#include <algorithm>

#include "core/Messages.h"
#include "core/data/PoolOf.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/GuidancePool.h"

ClothArrayData::ClothArrayData() {
    GameSocket::GetInstance().f_AddListener(SC_FightPos, this, [this](const Order& order) {
        order_ = order;
        DataPool::m_GuidancePool->m_OtherSave = true;
        uiMessages().f_Broadcast(UIMessageDef::UI_ClothArrayChanged);
    });
}

void ClothArrayData::CheckAndCommitClothArray() {
    constexpr Order kPlain{u8{0}, u8{1}, u8{2}, u8{3}, u8{4}, u8{5}};
    if (!std::ranges::is_permutation(order_, kPlain)) CommitData(kPlain);
}

const PoolOf pool(DataPool::m_ClosethArrayData);

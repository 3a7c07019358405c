#include "heroes/ClothArrayData.h"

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

const PoolOf pool(DataPool::m_ClosethArrayData);

#include "heroes/ClothArrayData.h"

#include "core/Messages.h"
#include "core/data/PoolOf.h"
#include "core/ui/UIMessageDef.h"

ClothArrayData::ClothArrayData() {
    GameSocket::GetInstance().f_AddListener(SC_FightPos, this, [this](const Order& order) {
        order_ = order;
        // TODO(dungeon): the guidance may go on.
        uiMessages().f_Broadcast(UIMessageDef::UI_ClothArrayChanged);
    });
}

const PoolOf pool(DataPool::m_ClosethArrayData);

#include "items/BaseGoodsPool.h"

#include "core/Messages.h"
#include "core/data/DataPool.h"
#include "core/ui/UIMessageDef.h"
#include "heroes/BattleFormPool.h"

namespace {
// The money bar and the player's page show how many there are of these.
bool isShownAsMoney(int goods) {
    switch (goods) {
        case 100:  // refine stones
        case 105:  // treasure pills
        case 106:  // awakening stones
        case 108:  // destiny pills
        case 109:  // formation fragments
        case 110:  // essence of red equipment
        case 111:  // red battle tokens
        case 203:  // refresh tokens
        case 206:  // recruiting tokens
        case 207:
            return true;
    }
    return false;
}
}  // namespace

void BaseGoodsPool::f_Use(std::int64_t iId, int iNum, int choice, SocketCallbackDT callbacks) {
    DataPool::m_AwardPool->m_GetLoginAward.clear();
    f_Request(CS_UseItem, CreateSocketBuf(iId, iNum, choice), std::move(callbacks));
}

void BaseGoodsPool::f_Changed(const BaseGoodsPoolDT* was, const BaseGoodsPoolDT* is) {
    ResourcePool::f_Changed(was, is);
    DataPool::m_BattleFormPool->CheckRedPoint();  // goods light it
    if (isShownAsMoney((is ? is : was)->m_iTempleteId))
        uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_USERINFOR);
}

const PoolOf pool(DataPool::m_BaseGoodsPool);

#include "items/BaseGoodsPool.h"

#include "core/Messages.h"
#include "core/ui/UIMessageDef.h"

void BaseGoodsPool::f_Use(std::int64_t iId, int iNum, int choice, SocketCallbackDT callbacks) {
    DataPool::m_AwardPool->f_BeginDeed();
    f_Request(CS_UseItem, CreateSocketBuf(iId, iNum, choice), std::move(callbacks));
}

void BaseGoodsPool::f_Changed(const BaseGoodsPoolDT* was, const BaseGoodsPoolDT* is) {
    ResourcePool::f_Changed(was, is);
    uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_USERINFOR);  // some are shown as money, or as a price
}

const PoolOf baseGoodsPool(DataPool::m_BaseGoodsPool);

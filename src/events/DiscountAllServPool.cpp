#include "events/DiscountAllServPool.h"

#include "tables/ShopTables.h"

struct DiscountAllServInfoMsg {
    i32 id;
    i32 num;
};
static_assert(sizeof(DiscountAllServInfoMsg) == 8);

DiscountAllServPool::DiscountAllServPool()
    : OfferPool(tables::m_DiscountAllServSC.f_GetAll(), EM_ReddotMsgType::DiscountAllServ) {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_DiscountAllServInfo, this,
                         [this](int count, std::span<const DiscountAllServInfoMsg> taken) {
                             m_BuyCount = count;
                             for (const auto& [id, num] : taken) f_SetTimes(id, num);
                         });
    server.f_AddListener(SC_DiscountAllServ, this, [this](int id) {
        if (const auto* gift = f_GetForId(id)) f_SetTimes(id, gift->times + 1);
    });
}

void DiscountAllServPool::f_OpenServInfo(SocketCallbackDT callbacks) {
    f_Request(CS_DiscountAllServInfo, {}, std::move(callbacks));
}

void DiscountAllServPool::f_OpenServGet(int id, SocketCallbackDT callbacks) {
    f_Request(CS_DiscountAllServ, CreateSocketBuf(id), std::move(callbacks));
}

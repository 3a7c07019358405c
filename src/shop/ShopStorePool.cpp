/*
 * Keeps the state of the shops drawn by lot and sends the requests to load one, buy from it or
 * draw again. A new state comes in through the listener, which saves it.
 */
#include "shop/ShopStorePool.h"

#include "core/util/BitTools.h"
#include "tables/ShopTables.h"

RowRef<ShopRandDT> f_GetShopRand(int type) {
    const auto shops = tables::m_ShopRandSC.f_GetAll();
    const auto shop = std::ranges::find(shops, type, &ShopRandDT::iType);
    return shop == shops.end() ? nullptr : &*shop;
}

RowRef<ShopRandGoodsDT> ShopStorePoolDT::f_GetGoods(int slot) const {
    // Slots run from 0 to 5. Others throw, and so does a negative one, as the cast makes it huge.
    return tables::m_ShopRandGoodsSC.f_GetSC(goodsId.at(static_cast<std::size_t>(slot)));
}

bool ShopStorePoolDT::CheckHasBuy(int slot) const {
    // Digit is asked with places from 1, so slot 0 becomes 1.
    return BitTools::Digit(buyMask, slot + 1, static_cast<int>(goodsId.size())) == 1;
}

ShopStorePool::ShopStorePool() {
    GameSocket::GetInstance().f_AddListener(SC_ShopRandInfo, this,
                                            [this](const ShopStorePoolDT& shop) { f_Save(shop); });
}

void ShopStorePool::f_GetShopRandInfo(EM_ShopCommonType type, SocketCallbackDT callbacks) {
    f_Request(CS_ShopRandInfo, CreateSocketBuf(type), std::move(callbacks));
}

void ShopStorePool::f_ShopRandBuy(EM_ShopCommonType type, int slot, SocketCallbackDT callbacks) {
    f_Request(CS_ShopRandBuy, CreateSocketBuf(type, static_cast<std::uint8_t>(slot)), std::move(callbacks));
}

void ShopStorePool::f_ShopRandRefresh(EM_ShopCommonType type, SocketCallbackDT callbacks) {
    f_Request(CS_ShopRandRefresh, CreateSocketBuf(type), std::move(callbacks));
}

const PoolOf shopStorePool(DataPool::m_ShopStorePool);

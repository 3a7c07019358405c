/*
 * Keeps the goods for sycee with the number of purchases, and reads prices and limits from the
 * lists in their rows. The server's message sets the counts; f_GetPrices cuts the price list by
 * them, and f_GetTotal adds up what several purchases cost.
 */
#include "shop/ShopResourcePool.h"

#include <numeric>

#include "core/data/UserData.h"
#include "framework/util/BaseTools.h"
#include "tables/ShopTables.h"

ShopResourcePool::ShopResourcePool() : OfferPool(tables::m_ShopResourceSC.f_GetAll()) {
    f_HearTimes<i32, u16, int>(SC_ShopResourceInfo);
    f_ResetDaily();
}

void ShopResourcePool::f_Buy(int iId, int iBuyNum, SocketCallbackDT callbacks) {
    f_Request(CS_ShopResourceBuy, CreateSocketBuf(iId, iBuyNum), std::move(callbacks));
}

const Offer<ShopResourceDT>* ShopResourcePool::f_GetShopPoolDtByTypeAndId(EM_ResourceType type,
                                                                          int tempId) const {
    const auto found = std::ranges::find_if(f_GetAll(), [=](const auto* goods) {
        return goods->row->iType == static_cast<int>(type) && goods->row->iTempId == tempId;
    });
    return found == f_GetAll().end() ? nullptr : *found;
}

std::vector<int> ShopResourcePool::f_GetPrices(const Offer<ShopResourceDT>& goods) {
    auto prices = BaseTools::f_String2ArrayInt(goods.row->szNewNum);
    // Drops the prices already paid but keeps the last one: of 10, 20, 30, one purchase leaves 20,
    // 30, and five leave 30.
    prices.erase(prices.begin(),
                 prices.begin() + std::min<std::ptrdiff_t>(goods.times, std::ssize(prices) - 1));
    return prices;
}

std::int64_t ShopResourcePool::f_GetTotal(const std::vector<int>& prices, int count) {
    const auto listed = std::min<std::ptrdiff_t>(count, std::ssize(prices));
    // Four at 20, 30 cost 50 from the list and twice the last price, 110 together.
    return std::accumulate(prices.begin(), prices.begin() + listed, std::int64_t{0}) +
           std::int64_t{prices.back()} * (count - listed);
}

int ShopResourcePool::f_GetLimit(const ShopResourceDT& goods) const {
    return f_GetLimit(goods, DataPool::m_UserData->f_GetVipLv());
}

int ShopResourcePool::f_GetLimit(const ShopResourceDT& goods, int vipLevel) {
    const auto limits = BaseTools::f_String2ArrayInt(goods.szVipLimitTimes);
    // VIP levels past the end of the list get its last entry. An entry of 0 means no limit.
    const int limit = limits[std::min(static_cast<std::size_t>(vipLevel), limits.size() - 1)];
    return limit ? limit : kNoLimit;
}

const PoolOf shopResourcePool(DataPool::m_ShopResourcePool);

#include "shop/EveryDayHotSalePool.h"

#include "activities/SevenActivityTaskPool.h"
#include "core/data/UserData.h"
#include "tables/ShopTables.h"

EveryDayHotSalePool::EveryDayHotSalePool() : OfferPool(tables::m_EveryDayHotSaleSC.f_GetAll()) {
    f_HearTimes<i32, i16, int>(SC_EveryDayHotSaleBuy);
}

void EveryDayHotSalePool::f_EveryDayInfo(SocketCallbackDT callbacks) {
    f_Request(CS_EveryDayHotSaleInfo, CreateSocketBuf(1), std::move(callbacks));
}

void EveryDayHotSalePool::f_EveryDayBuy(const EveryDayHotSaleDT& goods, SocketCallbackDT callbacks) {
    f_Request(CS_EveryDayHotSaleBuy, CreateSocketBuf(static_cast<std::int16_t>(goods.iId)),
              std::move(callbacks));
}

bool EveryDayHotSalePool::f_IsOpen(const EveryDayHotSaleDT& goods) const {
    return goods.iDayNum == SevenActivityTaskPool::CreateDayNum();
}

std::string EveryDayHotSalePool::f_GetTime(const EveryDayHotSaleDT& goods) const {
    const bool isOver = goods.iDayNum < SevenActivityTaskPool::CreateDayNum();
    return isOver ? "Đã hết" : fmt::format("Ngày {}", goods.iDayNum);
}

bool EveryDayHotSalePool::f_IsEarned(const EveryDayHotSaleDT& goods) const {
    return DataPool::m_UserData->f_GetProperty(goods.iConsumeType) >= goods.iConsumeNum;
}

const PoolOf everyDayHotSalePool(DataPool::m_EveryDayHotSalePool);

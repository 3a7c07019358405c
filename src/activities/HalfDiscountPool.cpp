/*
 * Loads the discounted goods from their table, hears from the server how often each was bought,
 * and sends the requests to query and to buy.
 */
#include "activities/HalfDiscountPool.h"

#include "core/data/AwardPool.h"
#include "core/data/UserData.h"
#include "tables/ShopTables.h"

HalfDiscountPool::HalfDiscountPool() : OfferPool(tables::m_HalfDiscountSC.f_GetAll()) {
    f_HearTimes<u8, i16>(SC_SevenDayTaskHalfDiscountInfo);
}

void HalfDiscountPool::f_HalfInfo(SocketCallbackDT callbacks) {
    f_Request(CS_SevenDayTaskHalfDiscountInfo, CreateSocketBuf(1), std::move(callbacks));
}

void HalfDiscountPool::f_GetHalfInfo(const HalfDiscountDT& goods, SocketCallbackDT callbacks) {
    // The id travels as a single byte, so ids in the table must stay within 0 to 255.
    f_Request(CS_SevenDayTaskHalfDiscount, CreateSocketBuf(static_cast<std::uint8_t>(goods.iId)),
              std::move(callbacks));
}

// Here earned means affordable: exactly the price is enough.
bool HalfDiscountPool::f_IsEarned(const HalfDiscountDT& goods) const {
    return DataPool::m_UserData->f_GetProperty(eUserAttr_Sycee) >= f_GetPrice(goods);
}

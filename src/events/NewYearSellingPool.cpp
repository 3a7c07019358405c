/*
 * Holds the rules of the discounted festival goods: when a row is on sale, when the player can
 * afford it and how a purchase is sent. The base class gets the table rows and the red dot, and
 * the times bought come in by message.
 */
#include "events/NewYearSellingPool.h"

#include "core/data/UserData.h"
#include "tables/EventTables.h"

NewYearSellingPool::NewYearSellingPool()
    : FestivalPool(tables::m_NewYearSelling.f_GetAll(), EM_ReddotMsgType::NewYearSelling) {
    f_HearTimes<i32, i16>(SC_NewYearSellingInfo);
}

void NewYearSellingPool::f_NewYearSellingBuy(int goodId, int count, SocketCallbackDT callbacks) {
    // The count travels as 16 bits, so it must not exceed 32767. The shop tab offers 99 at most.
    f_Request(CS_NewYearSellingBuy, CreateSocketBuf(goodId, static_cast<std::int16_t>(count)),
              std::move(callbacks));
}

bool NewYearSellingPool::f_IsOpen(const NewYearSellingDT& goods) const {
    return GameTools::f_CheckTime(goods.iStarTime, goods.iEndTime) && f_IsOfLevel(goods);
}

bool NewYearSellingPool::f_IsEarned(const NewYearSellingDT& goods) const {
    // Compares with the price of a single purchase, so one affordable piece is enough.
    return DataPool::m_UserData->f_GetProperty(eUserAttr_Sycee) >= goods.iDiscountPrice;
}

const PoolOf newYearSellingPool(DataPool::m_NewYearSellingPool);

/*
 * Decides which awards for spending are open and earned, and claims them. The server only tells
 * which were taken; the amount spent comes from the spending history.
 */
#include "events/TotalConsumptionPool.h"

#include "shop/HistoryConstPool.h"
#include "tables/EventTables.h"

TotalConsumptionPool::TotalConsumptionPool()
    : FestivalPool(tables::m_NewYearSyceeConsumeSC.f_GetAll(), EM_ReddotMsgType::TotalConst) {
    f_HearTaken<int>(SC_NewYearSyceeConsumeInfo);
}

void TotalConsumptionPool::f_GetAward(const NewYearSyceeConsumeDT& award, SocketCallbackDT callbacks) {
    f_Request(CS_NewYearSyceeConsume, CreateSocketBuf(award.iId), std::move(callbacks));
}

bool TotalConsumptionPool::f_IsOpen(const NewYearSyceeConsumeDT& award) const {
    return GameTools::f_CheckActIsOpenForOpenSeverTime_ZorFunc(award.iTimeBegin, award.iTimeEnd);
}

// The times in the table are converted to actual times first, for the history is asked for a range
// of those. f_IsEarned compares the sum with the award's condition.
int TotalConsumptionPool::f_GetSpent(const NewYearSyceeConsumeDT& award) {
    return DataPool::m_HistoryConstPool->f_GetAppointTimeRanges(
        GameTools::f_GetActTimeForOpenSeverTime_Zor(award.iTimeBegin),
        GameTools::f_GetActTimeForOpenSeverTime_Zor(award.iTimeEnd));
}

const PoolOf totalConsumptionPool(DataPool::m_TotalConsumptionPool);

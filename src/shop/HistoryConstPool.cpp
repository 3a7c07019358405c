#include "shop/HistoryConstPool.h"

#include "framework/util/BaseTools.h"

HistoryConstPool::HistoryConstPool() {
    GameSocket::GetInstance().f_AddListener(SC_CostRecord, this,
                                            [this](int /*change*/, std::span<const CostRecordMsg> days) {
                                                for (const auto& day : days) f_Save(day);
                                            });
}

int HistoryConstPool::f_GetAppointTimeRanges(std::int64_t StarTime, std::int64_t EndTime) const {
    int sum = 0;
    for (const auto* day : f_GetAll()) {
        const auto begin = BaseTools::f_Data2Int(day->iId);
        if (StarTime <= begin && begin <= EndTime) sum += day->m_iConst;
    }
    return sum;
}

const PoolOf historyConstPool(DataPool::m_HistoryConstPool);

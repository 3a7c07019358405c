#pragma once
#include "core/data/BaseDataPool.h"

enum : int {
    SC_CostRecord = 31106,
};

struct CostRecordMsg {
    i32 iId;  // a date, yyyyMMdd
    i32 m_iConst;
};
static_assert(sizeof(CostRecordMsg) == 8);

// How much sycee the player has spent, day by day.
class HistoryConstPool : public BaseDataPool<CostRecordMsg> {
public:
    HistoryConstPool();

    // In all days that begin between the two, or with them.
    int f_GetAppointTimeRanges(std::int64_t StarTime, std::int64_t EndTime) const;
};

namespace DataPool {
inline PoolRef<HistoryConstPool> m_HistoryConstPool;
}

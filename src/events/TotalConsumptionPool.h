#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/Reddot.h"
#include "events/FestivalPool.h"
#include "tables/EventTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot TotalConst = "TotalConst";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_NewYearSyceeConsumeInfo = 15011,
    CS_NewYearSyceeConsume = 15012,
    SC_NewYearSyceeConsumeInfo = 35011,
};

// Awards for all the sycee that the player spends during the festival.
class TotalConsumptionPool : public FestivalPool<NewYearSyceeConsumeDT> {
public:
    TotalConsumptionPool();

    DailyQuery f_TotalConsumpInfo{CS_NewYearSyceeConsumeInfo};
    void f_GetAward(const NewYearSyceeConsumeDT& award, SocketCallbackDT callbacks);

    bool f_IsOpen(const NewYearSyceeConsumeDT& award) const override;
    // What he has spent in the time that counts for an award.
    static int f_GetSpent(const NewYearSyceeConsumeDT& award);

private:
    bool f_IsEarned(const NewYearSyceeConsumeDT& award) const override {
        return f_GetSpent(award) >= award.iCondition;
    }
};

namespace DataPool {
inline PoolRef<TotalConsumptionPool> m_TotalConsumptionPool;
}

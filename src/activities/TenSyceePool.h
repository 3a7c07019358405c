#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/OfferPool.h"
#include "core/data/Reddot.h"
#include "tables/ActivityTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot TenSycee = "TenSycee";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_SyceeAwardInfo = 15030,
    CS_SyceeAward = 15031,
    SC_SyceeAwardInfo = 35030,
};

// Sycee for having come back on so many days.
class TenSyceePool : public OfferPool<SyceeAwardDT> {
public:
    TenSyceePool();

    DailyQuery f_RequestSyceeInfo{CS_SyceeAwardInfo};
    void f_GetSyceeAward(const SyceeAwardDT& award, SocketCallbackDT callbacks);

    // Until he has had all of them.
    bool f_CheckOpen() const;

private:
    bool f_IsEarned(const SyceeAwardDT& award) const override;
};

namespace DataPool {
inline PoolRef<TenSyceePool> m_TenSyceePool;
}

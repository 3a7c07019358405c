#pragma once
#include "core/data/BaseDataPool.h"
#include "events/DiscountAllServPool.h"
#include "tables/RowRef.h"

enum : int {
    CS_DiscountPropInfo = 13090,
    CS_DiscountProp = 13091,
    CS_DiscountRechargeInfo = 13092,
    CS_DsicountRecharge = 13093,
    SC_DiscountPropInfo = 33090,
    SC_DiscountProp = 33091,
    SC_DiscountRechargeInfo = 33092,
};

struct DiscountRechargeDT;

// Something that the player can buy once at a discount.
struct DiscountPropPoolDT {
    i32 iId;
    i32 m_BuyTimes;

    RowRef<DiscountPropDT> m_DiscountPropDT() const;
};
static_assert(sizeof(DiscountPropPoolDT) == 8);

// Six things at a discount. Who buys enough of them gets back part of what he pays next.
class TimeDiscountPool : public BaseDataPool<DiscountPropPoolDT> {
public:
    TimeDiscountPool();

    void f_RequestInfo(SocketCallbackDT callbacks);
    void f_Buy(int giftId, SocketCallbackDT callbacks);
    i32 m_proc;  // in per cent
    static constexpr int kFull = 100;
    bool f_HasBoughtEnough() const { return m_proc >= kFull; }

    void f_ChargeInfo(SocketCallbackDT callbacks);  // asks how much he has bought, too
    void f_ChargeGet(SocketCallbackDT callbacks);
    RowRef<DiscountRechargeDT> m_DiscountRechargeDT() const;  // what he gets back; null for nothing
    i32 m_StartTime;                                          // since when, in Unix seconds
    bool m_GetState = false;                                  // he has paid for it
    bool f_CanCollect() const { return f_HasBoughtEnough() && m_GetState; }

    DiscountAllServPool m_listOpenServ;

    static std::int64_t f_GetEndTime();  // of what is offered at his level; 0 when nothing is
    static bool f_CheckOpenTimeLimitActTime() { return f_GetEndTime() > 0; }

private:
    int rebate_ = 0;
};

namespace DataPool {
inline PoolRef<TimeDiscountPool> m_TimeDiscountPool;
}

#pragma once
#include "core/data/AwardState.h"
#include "core/data/DailyQuery.h"
#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot NewYearSign = "NewYearSign";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_NewYearSignInfo = 15013,
    CS_NewYearSign = 15014,
    SC_NewYearSignInfo = 35013,
};

// Signing in during the festival, on days on which the player has paid enough.
class NewYearSignPool : public Pool {
public:
    NewYearSignPool();

    void f_RequestSignInfo(SocketCallbackDT callbacks = {});
    void f_GetSign(SocketCallbackDT callbacks);  // the next day

    EM_AwardGetState f_GetState(int day) const;  // from 1: a NewYearSignDT
    bool f_IsToday(int day) const;               // whether he can sign it today, once he has paid enough
    static bool f_IsOpen();
    static std::int64_t f_GetPeriodEnd();  // in Unix seconds. Each period begins with the first day

    void f_SeeSign();  // the player has looked at it, and needs no hint any more

private:
    void CheckRedPoint() const;

    i32 signedCount;
    i32 lastSignTime;  // in Unix seconds
    bool isSeeGrandSignPage = false;
};

namespace DataPool {
inline PoolRef<NewYearSignPool> m_NewYearSignPool;
}

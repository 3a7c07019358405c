#pragma once
#include <array>

#include "core/data/DailyQuery.h"
#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"
#include "tables/RowRef.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot UserSign = "UserSign";
inline constexpr Reddot GrandSign = "GrandSign";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_UserSigned = 11000,
    CS_IsUserSigned = 11001,
    SC_UserSigned = 31000,
    SC_IsUserSigned = 31001,
};

struct SignedDT;

struct IsUserSignedMsg {
    u8 iType;  // the period: the SignedDT rows of that type
    u8 Signed;
    u8 GrandSigned;
    u8 SignedDayCount;
    u8 GrandSignedDayCount;
    i16 RechargeCount;
    i32 GrandSignResetTimeStamp;  // a date, yyyyMMdd
};
static_assert(sizeof(IsUserSignedMsg) == 11);

// The grand one is for those who have paid something on that day.
enum EM_SignType { DaySign, GrandSign };
struct SignPoolDT {
    int signSubType = 1;  // the period
    int signedCount = 0;  // days in it so far
    bool isSignToday = false;
};

// Signing in, day after day.
class SignPool : public Pool {
public:
    SignPool();

    DailyQuery f_RequestIsSignToday{CS_IsUserSigned};
    void f_Sign(EM_SignType signType, SocketCallbackDT callbacks);

    const SignPoolDT& f_GetSign(EM_SignType signType) const { return signs_[signType]; }
    std::vector<RowRef<SignedDT>> f_GetSignData(EM_SignType signType) const;  // the days of its period
    bool f_CanSign(EM_SignType signType) const;
    int GrandSignResetTimeStamp = 0;  // a date, yyyyMMdd

    void f_SeeGrandSign();  // the player has looked at it, and needs no hint any more

private:
    void CheckRedPoint();

    std::array<SignPoolDT, 2> signs_;
    bool isSeeGrandSignPage = false;
};

namespace DataPool {
inline PoolRef<SignPool> m_SignPool;
}

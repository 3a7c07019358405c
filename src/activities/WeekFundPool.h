#pragma once
#include "core/data/AwardState.h"
#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"
#include "core/net/GameSocket.h"
#include "tables/RowRef.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot WeekFund = "WeekFund";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_WeekFundInfo = 15050,
    CS_WeekFundSign = 15051,
    SC_WeekFundInfo = 35050,
    SC_WeekFundSign = 35051,
};

struct WeekFundDT;

struct WeekFundInfoMsg {
    u8 iId;
    u8 bFinish;  // 1: bought
    i32 awardFlag;
};
static_assert(sizeof(WeekFundInfoMsg) == 6);

// A fund that the player buys once, and that then pays on each of seven days.
class WeekFundPool : public Pool {
public:
    WeekFundPool();

    void f_QueryWeekFundInfo(SocketCallbackDT callbacks = {});
    void f_GetWeekFundAward(int day, SocketCallbackDT callbacks);  // from 1

    RowRef<WeekFundDT> f_GetCurWeekFund() const;  // null for none
    bool m_IsBought() const { return info_.bFinish == 1; }
    // Which day of the fund it is, from 0; -1 when none is running.
    int f_GetCurDay() const;
    EM_AwardGetState f_GetState(int day) const;  // Invalid: it is too late
    // When it is too late to buy it, or to collect from it, in Unix seconds.
    std::int64_t f_GetBuyEnd() const;
    std::int64_t f_GetAwardEnd() const;

private:
    std::int64_t f_GetBegin() const;
    void f_CheckWeekFundRedPoint() const;

    WeekFundInfoMsg info_;
};

namespace DataPool {
inline PoolRef<WeekFundPool> m_WeekFundPool;
}

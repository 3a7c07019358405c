#pragma once
#include <array>

#include "core/data/AwardState.h"
#include "core/data/BaseDataPool.h"
#include "core/data/Reddot.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot FirstRecharge = "FirstRecharge";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_FirstRecharge = 11102,
    CS_FirstRechargeInfo = 11103,
    SC_FirstRechargeInfo = 31102,
};

struct FirstRechargeDT;

// A stage of what the player has paid. It brings an award on each of three days.
struct FirstRechargePoolDT {
    u8 iId;   // a FirstRechargeDT
    i64 day;  // when the first of the days begins, in Unix seconds; 0: not yet
    std::array<i32, 3> received;
    i64 timeAllReceived;  // of all stages; 0: not yet

    // Its days are numbered from 0.
    bool f_HasCome(int place) const;
    bool f_IsTaken(int place) const { return received.at(static_cast<std::size_t>(place)) != 0; }
};
static_assert(sizeof(FirstRechargePoolDT) == 29);

// Awards for those who pay for the first time.
class FirstRechargePool : public BaseDataPool<FirstRechargePoolDT> {
public:
    FirstRechargePool();

    void f_QueryInfo(SocketCallbackDT callbacks = {});
    void f_GetAward(int stage, SocketCallbackDT callbacks);
    void f_GetAward(int stage, int day, SocketCallbackDT callbacks);  // from 0

    // Until a day after the last award was taken.
    bool f_CheckIsOpen() const;
    EM_AwardGetState f_GetState(const FirstRechargeDT& stage, int day) const;

private:
    void f_CheckRedPoint() const;
};

namespace DataPool {
inline PoolRef<FirstRechargePool> m_FirstRechargePool;
}

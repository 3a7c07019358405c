/*
 * Offers festival awards for recharging, in two kinds that share their query, their time check and
 * the way an award is requested. The base template does that work. Each derived pool brings its
 * table, red dot, message type and award command, and its own rule for when an award is earned.
 */
#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/Reddot.h"
#include "events/FestivalPool.h"
#include "tables/EventTables.h"
#include "tables/Table.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot SingleRecharge = "SingleRecharge";
inline constexpr Reddot MutiRecharge = "MutiRecharge";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_NewYearRechargeAwardInfo = 15015,
    CS_NewYearSingleRechargeAward = 15016,
    CS_NewYearMultiRechargeAward = 15017,
    SC_NewYearRechargeAwardInfo = 35015,
};

// Awards for what the player pays during the festival. The server tells of both kinds at once.
template <class Row>
class RechargeAwardPool : public FestivalPool<Row> {
public:
    DailyQuery f_QueryInfo{CS_NewYearRechargeAwardInfo};
    void f_GetAward(const Row& award, SocketCallbackDT callbacks) {
        f_Request(command_, CreateSocketBuf(award.iId), std::move(callbacks));
    }

    bool f_IsOpen(const Row& award) const override {
        return GameTools::f_CheckActIsOpenForOpenSeverTime_ZorFunc(award.iTimeBeg, award.iTimeEnd);
    }

protected:
    // type picks this pool's entries out of the shared message, and iAwardCommand is what
    // f_GetAward sends.
    RechargeAwardPool(const Table<Row>& table, Reddot reddot, int type, int iAwardCommand);

private:
    int command_;
};

// For paying a certain sum at once.
class SingleRechargePool : public RechargeAwardPool<NewYearSingleRechargeAwardDT> {
public:
    SingleRechargePool();

private:
    // One payment must match iCondition exactly: for 500, neither 600 nor 200 and 300 together
    // will do.
    bool f_IsEarned(const NewYearSingleRechargeAwardDT& award) const override;
};

// For paying so much in all.
class MutiRechargePool : public RechargeAwardPool<NewYearMultiRechargeAwardDT> {
public:
    MutiRechargePool();
    static int f_GetPaid(const NewYearMultiRechargeAwardDT& award);

private:
    bool f_IsEarned(const NewYearMultiRechargeAwardDT& award) const override {
        // Here payments add up: 200 and 300 reach an iCondition of 500, and a higher sum does too.
        return f_GetPaid(award) >= award.iCondition;
    }
};

namespace DataPool {
inline PoolRef<SingleRechargePool> m_SingleRechargePool;
inline PoolRef<MutiRechargePool> m_MutiRechargePool;
}  // namespace DataPool

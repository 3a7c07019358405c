/*
 * Finds out which festival recharge awards the player has taken and which he has earned. What is
 * taken comes in one server message holding both kinds, from which each pool keeps its own type.
 * What is earned is worked out here, from the payment records in RechargePool within the award's
 * own time window.
 */
#include "shop/RechargeAwardPools.h"

#include "shop/RechargePool.h"
#include "tables/EventTables.h"

struct NewYearRechargeAwardInfoMsg {
    i16 id;
    u8 type;  // 1 for a single payment, 2 for all
};
// Entries lie three bytes apart in the message, so padding to four would misread those after the
// first.
static_assert(sizeof(NewYearRechargeAwardInfoMsg) == 3);

namespace {
template <class Row>
std::pair<std::int64_t, std::int64_t> timeOf(const Row& award) {
    return {GameTools::f_GetActTimeForOpenSeverTime_Zor(award.iTimeBeg),
            GameTools::f_GetActTimeForOpenSeverTime_Zor(award.iTimeEnd)};
}
}  // namespace

template <class Row>
RechargeAwardPool<Row>::RechargeAwardPool(const Table<Row>& table, Reddot reddot, int type, int iAwardCommand)
    : FestivalPool<Row>(table.f_GetAll(), reddot), command_(iAwardCommand) {
    GameSocket::GetInstance().f_AddListener(
        SC_NewYearRechargeAwardInfo, this,
        [this, type](int /*change*/, std::span<const NewYearRechargeAwardInfoMsg> taken) {
            // The count is set to 1, not raised, so hearing the same list again changes nothing.
            for (const auto& award : taken)
                if (award.type == type) this->f_SetTimes(award.id, 1);
        });
}

SingleRechargePool::SingleRechargePool()
    : RechargeAwardPool(tables::m_NewYearSingleRechargeAwardSC, EM_ReddotMsgType::SingleRecharge, 1,
                        CS_NewYearSingleRechargeAward) {}

bool SingleRechargePool::f_IsEarned(const NewYearSingleRechargeAwardDT& award) const {
    const auto [begin, end] = timeOf(award);
    return DataPool::m_RechargePool->f_GetIsSingleRecharge_ZorFunc(award.iCondition, begin, end);
}

MutiRechargePool::MutiRechargePool()
    : RechargeAwardPool(tables::m_NewYearMultiRechargeAwardSC, EM_ReddotMsgType::MutiRecharge, 2,
                        CS_NewYearMultiRechargeAward) {}

int MutiRechargePool::f_GetPaid(const NewYearMultiRechargeAwardDT& award) {
    const auto [begin, end] = timeOf(award);
    // RechargePool may move begin past a server's first days, and then earlier payments drop out.
    return DataPool::m_RechargePool->f_GetAllRechageMoney_ZorFunc(begin, end);
}

const PoolOf singleRechargePool(DataPool::m_SingleRechargePool);
const PoolOf mutiRechargePool(DataPool::m_MutiRechargePool);

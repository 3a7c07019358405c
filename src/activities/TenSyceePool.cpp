/*
 * Offers sycee for login days, with one award for each row of the table. The server tells which
 * were taken as bits of one number, and the login days in UserData decide which are earned.
 */
#include "activities/TenSyceePool.h"

#include <bitset>

#include "core/data/UserData.h"
#include "tables/ActivityTables.h"

TenSyceePool::TenSyceePool() : OfferPool(tables::m_SyceeAwardSC.f_GetAll(), EM_ReddotMsgType::TenSycee) {
    GameSocket::GetInstance().f_AddListener(SC_SyceeAwardInfo, this, [this](int /*type*/, i64 awardFlag) {
        const std::bitset<64> taken(static_cast<std::uint64_t>(awardFlag));
        // Award 1 is bit 0, so a flag of 5, binary 101, marks awards 1 and 3 as taken. Ids must
        // lie from 1 to 64, as test() throws beyond that.
        for (const auto* award : f_GetAll())
            f_SetTimes(award->iId, taken.test(static_cast<std::size_t>(award->iId - 1)));
    });
}

void TenSyceePool::f_GetSyceeAward(const SyceeAwardDT& award, SocketCallbackDT callbacks) {
    f_Request(CS_SyceeAward, CreateSocketBuf(static_cast<std::int16_t>(award.iId)), std::move(callbacks));
}

bool TenSyceePool::f_CheckOpen() const {
    // Counts awards he has not earned yet too, so it stays true until the last one is taken.
    return std::ranges::any_of(f_GetAll(), [](const auto* award) { return !award->times; });
}

bool TenSyceePool::f_IsEarned(const SyceeAwardDT& award) const {
    return DataPool::m_UserData->m_LoginDays >= award.iCondition;
}

const PoolOf tenSyceePool(DataPool::m_TenSyceePool);

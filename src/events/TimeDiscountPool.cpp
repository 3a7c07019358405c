/*
 * Keeps the player's discounted goods, his progress towards the rebate and the rebate itself. The
 * listeners fill the members and the request methods only send. Progress and rebate are told by
 * separate messages, so f_ChargeInfo asks for the one before the other.
 */
#include "events/TimeDiscountPool.h"

#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "tables/ShopTables.h"

RowRef<DiscountPropDT> DiscountPropPoolDT::m_DiscountPropDT() const {
    return tables::m_DiscountPropSC.f_GetSC(iId);
}

TimeDiscountPool::TimeDiscountPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_DiscountPropInfo, this,
                         [this](int iProc, const std::array<DiscountPropPoolDT, 6>& goods) {
                             // The message replaces all offers. It has six places at all times,
                             // and those whose ID has no row in the table are left out.
                             f_Clear();
                             m_proc = iProc;
                             for (const auto& each : goods)
                                 if (each.m_DiscountPropDT()) f_Save(each);
                         });
    server.f_AddListener(SC_DiscountProp, this, [this](int id, int iProc) {
        m_proc = iProc;
        // Saves the offer again with its count raised by one. For an unknown ID only the progress
        // changes.
        if (const auto* bought = f_GetForId(id)) f_Save({bought->iId, {bought->m_BuyTimes + 1}});
    });
    server.f_AddListener(SC_DiscountRechargeInfo, this, [this](int id, int timeBeg, int state) {
        rebate_ = id;
        m_StartTime = timeBeg;
        // Only state 0 means that the rebate can be taken; any other number clears the flag.
        m_GetState = state == 0;
    });
}

void TimeDiscountPool::f_RequestInfo(SocketCallbackDT callbacks) {
    f_Request(CS_DiscountPropInfo, {}, std::move(callbacks));
}

void TimeDiscountPool::f_Buy(int giftId, SocketCallbackDT callbacks) {
    f_Request(CS_DiscountProp, CreateSocketBuf(giftId), std::move(callbacks));
}

void TimeDiscountPool::f_ChargeInfo(SocketCallbackDT callbacks) {
    // Runs when the goods have been answered, as m_proc isn't up to date before. Below kFull there
    // is no rebate to ask for, and the caller is told of success at once. The callbacks are
    // captured by value because the function has long returned by then.
    const auto ask = [this, callbacks] {
        if (f_HasBoughtEnough())
            f_Request(CS_DiscountRechargeInfo, {}, callbacks);
        else
            callbacks.m_zqCallbackSuc();
    };
    // If the first request fails, the second is never sent and the caller's own failure callback
    // runs.
    f_RequestInfo({{this, ask}, callbacks.m_zqCallbackFail});
}

// Then he can begin anew.
void TimeDiscountPool::f_ChargeGet(SocketCallbackDT callbacks) {
    // The reset hangs on the answer, not on the sending, so the progress stays as it is while the
    // request is under way.
    f_Request(CS_DsicountRecharge, {}, callbacks.f_After({this, [this] {
                                                              m_proc = 0;
                                                              m_GetState = false;
                                                          }}));
}

RowRef<DiscountRechargeDT> TimeDiscountPool::m_DiscountRechargeDT() const {
    return tables::m_DiscountRechargeSC.f_GetSC(rebate_);
}

std::int64_t TimeDiscountPool::f_GetEndTime() {
    const int level = DataPool::m_UserData->f_GetProperty(eUserAttr_Level);
    for (const auto& each : tables::m_DiscountPropSC.f_GetAll()) {
        const int end = BaseTools::atoi(each.szEndTime);
        // Both limits belong to the range: with 30 and 50, a player of level 50 still fits. The
        // first row that suits his level and the present time decides.
        if (each.iRankDownLimit <= level && level <= each.iRankUpLimit &&
            GameTools::f_CheckTime(BaseTools::atoi(each.szBeginTime), end))
            return BaseTools::f_Data2Int(end);
    }
    return 0;
}

const PoolOf timeDiscountPool(DataPool::m_TimeDiscountPool);

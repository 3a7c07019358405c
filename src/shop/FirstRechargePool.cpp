#include "shop/FirstRechargePool.h"

#include "core/data/ReddotMessagePool.h"
#include "framework/util/BaseTools.h"
#include "shop/RechargePool.h"
#include "tables/ShopTables.h"

FirstRechargePool::FirstRechargePool() {
    GameSocket::GetInstance().f_AddListener(
        SC_FirstRechargeInfo, this, [this](int /*change*/, std::span<const FirstRechargePoolDT> stages) {
            for (const auto& stage : stages) f_Save(stage);
        });
    DataPool::m_ReddotMessagePool->f_Follow(this, &FirstRechargePool::f_CheckRedPoint);
}

void FirstRechargePool::f_QueryInfo(SocketCallbackDT callbacks) {
    f_Request(CS_FirstRechargeInfo, {}, std::move(callbacks));
}

void FirstRechargePool::f_GetAward(int stage, SocketCallbackDT callbacks) {
    f_Request(CS_FirstRecharge, CreateSocketBuf(stage), std::move(callbacks));
}

void FirstRechargePool::f_GetAward(int stage, int day, SocketCallbackDT callbacks) {
    f_Request(CS_FirstRecharge, CreateSocketBuf(stage, day), std::move(callbacks));
}

bool FirstRechargePool::f_CheckIsOpen() const {
    const auto last = f_GetAll().empty() ? i64() : f_GetAll().back()->timeAllReceived;
    return !last || GameSocket::GetInstance().f_GetServerTime() - last < BaseTools::kDay;
}

EM_AwardGetState FirstRechargePool::f_GetState(const FirstRechargeDT& stage, int day) const {
    using enum EM_AwardGetState;
    const auto* known = f_GetForId(stage.iId);
    if (known && known->f_IsTaken(day)) return AlreadyGet;
    const bool hasPaid = DataPool::m_RechargePool->f_GetAllRechageMoney_ZorFunc() >= stage.iCondition;
    return hasPaid && (!known || known->f_HasCome(day)) ? CanGet : Lock;
}

bool FirstRechargePoolDT::f_HasCome(int place) const {
    const int today = BaseTools::f_GetTotalDaysByTime(GameSocket::GetInstance().f_GetServerTime());
    return today >= BaseTools::f_GetTotalDaysByTime(day) + place;
}

// The days of a stage begin when the player has paid for it, so the server needs no check of that.
void FirstRechargePool::f_CheckRedPoint() const {
    int waiting = 0;
    for (const auto* stage : f_GetAll())
        for (int day = 0; stage->day && day < 3; ++day)
            waiting += stage->f_HasCome(day) && !stage->f_IsTaken(day);
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::FirstRecharge, f_CheckIsOpen() ? waiting : 0);
}

const PoolOf firstRechargePool(DataPool::m_FirstRechargePool);

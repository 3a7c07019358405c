#include "heroes/TariningAndTacticalPool.h"

#include "core/data/DataPool.h"
#include "core/data/ReddotMessagePool.h"
#include "framework/util/Saturated.h"
#include "items/BaseGoodsPool.h"
#include "tables/HeroTables.h"

TariningAndTacticalPool::TariningAndTacticalPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_TacticalTransInfo, this, [this](const TacticalTransInfoMsg& info) {
        training_ = info;
        CheckRedPoint();
    });
    server.f_AddListener(SC_TacticalFormat, this, [this](int learned) {
        learned_ = learned;
        CheckRedPoint();
    });
}

void TariningAndTacticalPool::f_TrainingSendInfo(SocketCallbackDT callbacks) {
    if (!training_) return f_Request(CS_TacticalTransInfo, {}, std::move(callbacks));
    CheckRedPoint();
    callbacks.m_zqCallbackSuc();
}

void TariningAndTacticalPool::f_TacticalSendInfo(SocketCallbackDT callbacks) {
    if (!learned_) return f_Request(CS_TacticalFormat, {}, std::move(callbacks));
    CheckRedPoint();
    callbacks.m_zqCallbackSuc();
}

void TariningAndTacticalPool::CheckRedPoint() const {
    constexpr int kTacticsBook = 132;
    auto& reddots = *DataPool::m_ReddotMessagePool;
    const int now = GameSocket::GetInstance().f_GetServerTime();
    const auto isReady = [=](const TariningInfoMsg& award) {
        return award.awardType && award.TimeStamp <= now;
    };
    reddots.f_MsgSet(EM_ReddotMsgType::TariningGetAward,
                     training_ && std::ranges::any_of(training_->m_TariningInfo, isReady));

    const auto* next = learned_ ? tables().m_TacticalSC.f_GetSC(f_Sum(*learned_, 1)) : nullptr;
    const int books = DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(kTacticsBook);
    reddots.f_MsgSet(EM_ReddotMsgType::TacticalStdySkill, next && books >= next->iNeedConsume);
}

const PoolOf pool(DataPool::m_TariningAndTacticalPool);

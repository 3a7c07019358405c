/*
 * Keeps what the server last told about the training places and the learned tactics, and sends the
 * player's wishes. The requests change nothing here by themselves: training_ and learned_ are set
 * only by the two listeners, and pages read them through the getters. CheckRedPoint derives both
 * red dots from them.
 */
#include "heroes/TariningAndTacticalPool.h"

#include "core/Messages.h"
#include "core/data/GameConst.h"
#include "core/data/ReddotMessagePool.h"
#include "core/ui/UIMessageDef.h"
#include "heroes/FightPowerNews.h"
#include "items/BaseGoodsPool.h"
#include "tables/HeroTables.h"

TariningAndTacticalPool::TariningAndTacticalPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_TacticalTransInfo, this,
                         [this](const TacticalTransInfoMsg& info) { training_ = info; });
    server.f_AddListener(SC_TacticalFormat, this, [this](int learned) {
        // Must be read before learned_ is set, or it would always be true and f_TellPower could
        // not tell the first news from a later one.
        const bool wasKnown = f_IsTacticKnown();
        learned_ = learned;
        f_TellPower(wasKnown);
        uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_USERINFOR);
    });
    DataPool::m_ReddotMessagePool->f_Follow(this, &TariningAndTacticalPool::CheckRedPoint);
}

void TariningAndTacticalPool::f_TacticalTrans(SocketCallbackDT callbacks) {
    f_Request(CS_TacticalTrans, {}, std::move(callbacks));
}
void TariningAndTacticalPool::f_TacticalTransSycee(SocketCallbackDT callbacks) {
    f_Request(CS_TacticalTransSycee, {}, std::move(callbacks));
}
void TariningAndTacticalPool::f_TacticalTransOnekey(SocketCallbackDT callbacks) {
    f_Request(CS_TacticalTransOnekey, {}, std::move(callbacks));
}
// The place is the index in m_TariningInfo, 0 to 19, sent as one byte.
void TariningAndTacticalPool::f_TacticalPickup(int place, SocketCallbackDT callbacks) {
    f_Request(CS_TacticalPickup, CreateSocketBuf(static_cast<std::uint8_t>(place)), std::move(callbacks));
}
void TariningAndTacticalPool::f_TacticalPickupOneKey(SocketCallbackDT callbacks) {
    f_Request(CS_TacticalPickupOneKey, {}, std::move(callbacks));
}
void TariningAndTacticalPool::f_TacticalStudy(SocketCallbackDT callbacks) {
    f_Request(CS_TacticalStudy, {}, std::move(callbacks));
}
void TariningAndTacticalPool::f_TacticalUse(std::int64_t heroId, int kind, SocketCallbackDT callbacks) {
    f_Request(CS_TacticalUse, CreateSocketBuf(heroId, kind), std::move(callbacks));
}

void TariningAndTacticalPool::CheckRedPoint() const {
    auto& reddots = *DataPool::m_ReddotMessagePool;
    const i32 now = GameSocket::GetInstance().f_GetServerTime();
    // A free place has awardType 0 and must not count, whatever its TimeStamp. An award is ready
    // from the very second of its TimeStamp.
    const auto isReady = [=](const TariningInfoMsg& award) {
        return award.awardType && award.TimeStamp <= now;
    };
    reddots.f_MsgSet(EM_ReddotMsgType::TariningGetAward,
                     training_ && std::ranges::any_of(training_->m_TariningInfo, isReady));

    // Nothing is marked before the server has told, though 0 learned is a valid answer and makes
    // tactic 1 the next. If that needs 40 books, 40 light the dot and 39 do not.
    const auto next = learned_ ? tables::m_TacticalSC.f_GetSC(*learned_ + 1) : nullptr;
    const int books = DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(GameConst::TacticsBook);
    reddots.f_MsgSet(EM_ReddotMsgType::TacticalStdySkill, next && books >= next->iNeedConsume);
}

const PoolOf tariningAndTacticalPool(DataPool::m_TariningAndTacticalPool);

/*
 * Keeps whether the player has bought the fund and how many have done so, and decides from that
 * which gifts are earned. Two kinds of gift share one list, and iActType picks the request, the
 * condition and the red dot for each. The answer about buying arrives through the listener set in
 * the constructor.
 */
#include "activities/OpenServFundPool.h"

#include "core/data/UserData.h"
#include "tables/ActivityTables.h"

OpenServFundPool::OpenServFundPool() : OfferPool(tables::m_OpenServFundSC.f_GetAll()) {
    f_HearTaken(SC_OpenServFund);
    f_HearTaken(SC_AllServFund);
    f_Sort([](const Offer<OpenServFundDT>* gift) { return gift->row->iCondiction; });
    GameSocket::GetInstance().f_AddListener(SC_BuyOpenServFund, this, [this](u8 isBuy, int count) {
        m_HasBuyOpenServFund = isBuy == 1;
        m_buyFundCount = count;
    });
}

void OpenServFundPool::f_QueryBuyInfo(SocketCallbackDT callbacks) {
    f_Request(CS_QBuyOpenServFund, {}, std::move(callbacks));
}

void OpenServFundPool::f_BuyServFund(SocketCallbackDT callbacks) {
    f_Request(CS_BuyOpenServFund, {}, std::move(callbacks));
}

void OpenServFundPool::f_Get(const OpenServFundDT& gift, SocketCallbackDT callbacks) {
    f_Request(gift.iActType == OpenWelfare ? CS_GetAllServFund : CS_GetOpenServFund,
              CreateSocketBuf(gift.iId), std::move(callbacks));
}

bool OpenServFundPool::f_IsEarned(const OpenServFundDT& gift) const {
    // For welfare, iCondiction is a number of buyers: 50 is met at a count of 50, even if this
    // player bought nothing. For the rest it is a level, and the player must have bought the fund
    // as well.
    if (gift.iActType == OpenWelfare) return m_buyFundCount >= gift.iCondiction;
    return m_HasBuyOpenServFund && DataPool::m_UserData->f_GetProperty(eUserAttr_Level) >= gift.iCondiction;
}

void OpenServFundPool::f_CheckRedPoint() const {
    using namespace EM_ReddotMsgType;
    f_SetReddot(ActOpenServFund,
                f_CountCanGet([](const auto& gift) { return gift.iActType != OpenWelfare; }));
    f_SetReddot(ActOpenWelfare, f_CountCanGet([](const auto& gift) { return gift.iActType == OpenWelfare; }));
}

const PoolOf openServFundPool(DataPool::m_OpenServFundPool);

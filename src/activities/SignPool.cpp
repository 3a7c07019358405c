/*
 * Keeps, for both kinds of signing, the period, the days signed so far and whether today is done.
 * One message replaces both entries, the other updates just the kind that was signed. The hints
 * are worked out anew from this state whenever CheckRedPoint runs.
 */
#include "activities/SignPool.h"

#include "core/data/PoolOf.h"
#include "core/data/ReddotMessagePool.h"
#include "shop/RechargePool.h"
#include "tables/ActivityTables.h"

SignPool::SignPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_IsUserSigned, this, [this](const IsUserSignedMsg& info) {
        signs_ = {{{info.iType, info.SignedDayCount, info.Signed == 1},
                   {info.iType, info.GrandSignedDayCount, info.GrandSigned == 1}}};
        GrandSignResetTimeStamp = info.GrandSignResetTimeStamp;
        f_RequestIsSignToday.f_Answered();
    });
    server.f_AddListener(SC_UserSigned, this, [this](u8 iType, u8 eSignedCount, u8 signType) {
        // signType comes from the message and is used as an index; at() throws for anything but 0
        // and 1.
        signs_.at(signType) = {iType, eSignedCount, true};
    });
    DataPool::m_ReddotMessagePool->f_Follow(this, &SignPool::CheckRedPoint);
}

void SignPool::f_Sign(EM_SignType signType, SocketCallbackDT callbacks) {
    f_Request(CS_UserSigned, CreateSocketBuf(int{signType}), std::move(callbacks));
}

std::vector<RowRef<SignedDT>> SignPool::f_GetSignData(EM_SignType signType) const {
    std::vector<RowRef<SignedDT>> days;
    for (const SignedDT& day : tables::m_SignedSC.f_GetAll())
        if (day.iType == signs_[signType].signSubType) days.push_back(&day);
    return days;
}

bool SignPool::f_CanSign(EM_SignType signType) const {
    constexpr int kPaid = 5;
    const auto& signs = signs_[signType];
    // There must be a row left to sign for: with 30 rows a count of 29 passes and 30 doesn't. The
    // grand kind also needs more than kPaid today, so 5 is too little and 6 will do.
    return !signs.isSignToday && signs.signedCount < std::ssize(f_GetSignData(signType)) &&
           (signType == DaySign || DataPool::m_RechargePool->f_GetAllRechageMoneyToday() > kPaid);
}

void SignPool::f_SeeGrandSign() {
    isSeeGrandSignPage = true;
    // Run at once, so the hint doesn't wait for the next regular check. It stays lit if the player
    // can sign.
    CheckRedPoint();
}

void SignPool::CheckRedPoint() {
    // Until the page has been looked at, the grand hint shows even for a player who hasn't paid,
    // unless that sign is done.
    const bool isNew = !isSeeGrandSignPage && !signs_[GrandSign].isSignToday;
    auto& reddots = *DataPool::m_ReddotMessagePool;
    reddots.f_MsgSet(EM_ReddotMsgType::UserSign, f_CanSign(DaySign));
    reddots.f_MsgSet(EM_ReddotMsgType::GrandSign, isNew || f_CanSign(GrandSign));
}

const PoolOf signPool(DataPool::m_SignPool);

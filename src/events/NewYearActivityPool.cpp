/*
 * Keeps what the server last told about the new-year activities and sends the player's requests
 * for them. The constructor registers the listeners that fill the fields, while the request
 * methods change none of them, so new values are there once the matching message has come. The red
 * dot follows from the activity's opening time and the flag for today's gift.
 */
#include "events/NewYearActivityPool.h"

#include "core/data/ReddotMessagePool.h"
#include "events/NewYearAct.h"
#include "tables/EventTables.h"

NewYearActivityPool::NewYearActivityPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_MammonGiftInfo, this, [this](int gift, u8 state) {
        gift_ = gift;
        // Without a gift the flag is false whatever the state says; with gift 3 it is true for
        // state 1 alone.
        m_bMammonSendGiftIsGet = gift && state == 1;
    });
    server.f_AddListener(SC_NewYearGiftInfo, this, [this](int todayTimes) {
        m_MammonSendGiftTimes = todayTimes;
        // f_MammonSendGiftInfo marks its request as answered later, so this message has to finish
        // it. The count is stored first, so that whoever waited for it reads the new one.
        GameSocket::GetInstance().f_Finish(CS_NewYearGiftInfo);
    });
    server.f_AddListener(SC_NewYearGiftRet, this, [this](std::span<const ResourceAwardMsg> awards) {
        m_MammonSendGiftAward.assign(awards.begin(), awards.end());
    });
    server.f_AddListener(SC_NewYearStepRet, this, [](ReadBuf) {});  // the others say what came of a step
    server.f_AddListener(SC_NewYearStepInfo, this, [this](int uScore, int uStep) {
        m_DogNewYearResidueIntegral = uScore;
        m_DogNewYearStepNum = uStep;
    });
    DataPool::m_ReddotMessagePool->f_Follow(this, &NewYearActivityPool::f_CheckRedPoint);
}

void NewYearActivityPool::f_MammonSendGiftGet2(SocketCallbackDT callbacks) {
    f_Request(CS_MammonGiftAward, {}, std::move(callbacks));
}

void NewYearActivityPool::f_MammonSendGiftInfo(SocketCallbackDT callbacks) {
    callbacks.m_bAnsweredLater = true;
    f_Request(CS_NewYearGiftInfo, {}, std::move(callbacks));
}

void NewYearActivityPool::f_MammonSendGiftGet(SocketCallbackDT callbacks) {
    f_Request(CS_NewYearGiftRecv, {}, std::move(callbacks));
}

RowRef<MammonSendGiftDT> NewYearActivityPool::f_GetMammonGift() const {
    return tables::m_MammonSendGiftSC.f_GetSC(gift_);
}

void NewYearActivityPool::f_CheckRedPoint() const {
    DataPool::m_ReddotMessagePool->f_MsgSet(
        EM_ReddotMsgType::MammonSendGifts,
        _CheckOpenTime(EM_NewYearActType::MammonSendGiftsNew) && !m_bMammonSendGiftIsGet);
}

void NewYearActivityPool::f_SendDogNewYearInfo(SocketCallbackDT callbacks) {
    f_Request(CS_NewYearStepInfo, {}, std::move(callbacks));
}

void NewYearActivityPool::f_SendDogNewYearStep(SocketCallbackDT callbacks) {
    // Where he stands then, the server only tells who asks. Whatever becomes of that, he has made the step.
    callbacks.m_zqCallbackSuc = {this, [this, made = std::move(callbacks.m_zqCallbackSuc)] {
                                     // The caller's success callback is moved into made before
                                     // this one takes its place. It runs once the information
                                     // request has ended either way, and the error code of that
                                     // request is dropped. A step that fails keeps the caller's
                                     // own failure callback and asks for nothing more.
                                     f_SendDogNewYearInfo({made, {this, [made](int) { made(); }}});
                                 }};
    f_Request(CS_NewYearStep, {}, std::move(callbacks));
}

const PoolOf newYearActivityPool(DataPool::m_NewYearActivityPool);

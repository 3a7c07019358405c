/*
 * Takes in what the server tells about the player and passes the changes on. The listeners set up
 * in the constructor receive one message with all attributes at login and smaller ones later.
 * f_UpdateProperty compares each new value with the old one before storing it, and from the
 * difference come awards, regained stamina and the news of a changed VIP. Level, experience and
 * task score lie outside _aData, so f_GetProperty fetches them from their own fields.
 */
#include "core/data/UserData.h"

#include "core/Messages.h"
#include "core/data/AwardPool.h"
#include "core/data/Currency.h"
#include "core/data/GameConst.h"
#include "core/data/MessageDef.h"
#include "core/data/Written.h"
#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "engine/SceneObject.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "tables/ShopTables.h"

UserData::UserData() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_UserAttrInit, this, &UserData::f_ServerData2GameData);
    server.f_AddListener(SC_UserAttr, this, &UserData::f_ChangePlayerData);
    server.f_AddListener(SC_CrusadeTokenTime, this, [this](int time) {
        // A start that is already known stays, because f_LetTokensGrow moves it on by itself.
        m_lastCrusadeRestoreTime = time;
        if (!tokensGrowFrom_) tokensGrowFrom_ = time;
    });
    server.f_AddListener(SC_EnergyTime, this, [this](int time) { m_lastEnergyRestoreTime = time; });
    server.f_AddListener(SC_VigorTime, this, [this](int time) { m_lastVigorRestoreTime = time; });
    server.f_AddListener(SC_ReturnRandRoleName, this,
                         [this](const Text<28>& szRoleName) { randNameCallback(std::string(szRoleName)); });
    // Who plays past midnight is there on another day.
    gameMessages().f_AddListener(
        MessageDef::TheNextDay,
        {this, [this](const Value&) { m_LoginDays = m_LoginDays + (*knowsDay_ ? 0 : 1); }});
}

void UserData::InitDataDefault() {
    // One known time is enough to leave both alone, so what the server has told is not
    // overwritten.
    if (m_lastEnergyRestoreTime || m_lastVigorRestoreTime) return;
    m_lastEnergyRestoreTime = m_lastVigorRestoreTime = GameSocket::GetInstance().f_GetServerTime();
}

i32 UserData::f_GetProperty(int iIndex) const {
    if (iIndex == eUserAttr_Level) return m_Level;
    if (iIndex == eUserAttr_Exp) return m_Exp;
    if (iIndex == eUserAttr_TaskScore) return *m_TaskScore;
    return iIndex >= 0 && iIndex < eUserAttr_End ? _aData[iIndex] : i32();
}

// The level is the number of thresholds that the points have reached: with thresholds of 10, 50
// and 100, 60 points give level 2.
int UserData::f_GetVipLv() const {
    const auto thresholds = tables::m_VipPrivilegeSC.f_GetSC(1);
    if (!thresholds) return 0;
    const int points = _aData[eUserAttr_Vip];
    const auto reached = std::ranges::count_if(thresholds->iLv, [=](int level) { return level <= points; });
    return std::min(static_cast<int>(reached), GameConst::VipLvMaxNuM);
}

float UserData::mExpPercent() const {
    const auto next = tables::m_CarLvUpSC.f_GetSC(f_GetProperty(eUserAttr_Level) + 1);
    // iCardType serves here as the experience that the next level takes: 30 of 120 gives 0.25.
    // Without a next level the bar is full, and a value below 1 is never divided by.
    if (!next || next->iCardType < 1) return 1;
    return std::clamp(static_cast<float>(f_GetProperty(eUserAttr_Exp)) / next->iCardType, 0.F, 1.F);
}

void UserData::f_SendReport(std::string_view message) {
    GameSocket::GetInstance().f_SendBuf(CS_UserReport, CreateSocketBuf(Text<256>(message)));
}

void UserData::f_ChangeName(std::string_view name, SocketCallbackDT socketCallbackDT) {
    f_Request(CS_ChangeName, CreateSocketBuf(Written<28>(name)), std::move(socketCallbackDT));
}

void UserData::f_RequestNewName(int iSex, Callback<const std::string&> callback) {
    randNameCallback = std::move(callback);
    GameSocket::GetInstance().f_SendBuf(CS_QueryRandRoleName, CreateSocketBuf(iSex));
}

void UserData::f_ServerData2GameData(const UserAttrInitMsg& data) {
    // This must come before the copy below, which would wipe out the differences. At the first
    // login it is skipped, or all that the player owns would count as a gain. The 22 values have
    // the indices 0 to 21, so higher attributes keep what they had.
    if (m_CreateTime)  // after a lost connection: what has come meanwhile is a gain like any other
        for (int attribute = 0; const i32 value : data.attr) f_UpdateProperty(attribute++, value);
    m_CreateTime = data.createTime;
    m_LoginDays = data.loginDays;
    knowsDay_ = true;
    m_szRoleName = f_GetPlainText(data.szRoleName);
    std::ranges::copy(data.attr, _aData.begin());
    f_TellVip();
}

void UserData::f_ChangePlayerData(std::span<const UserAttrMsg> attributes) {
    for (const auto& [attribute, value] : attributes) f_UpdateProperty(attribute, value);
    // Sent once after the whole batch, so that listeners find all of its values in place.
    uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_USERINFOR);
}

void UserData::f_UpdateProperty(int iIndex, int iData) {
    // Only the upper end needs a check: the index is a u8 from a message or counts up from 0.
    if (iIndex >= eUserAttr_End) return logWarning("the server tells an unknown attribute {}", iIndex);
    const bool isGiven = f_GetCurrency(iIndex) && iIndex != eUserAttr_Vip && iIndex != eUserAttr_Vigor &&
                         iIndex != eUserAttr_Energy;
    // Must run while _aData still has the old count. Tokens that came back by themselves are no
    // award: if 3 become 6 and 1 of them has grown, the award is 2.
    const int grown = iIndex == eUserAttr_CrusadeToken ? f_LetTokensGrow(iData) : 0;
    if (isGiven) AwardPool::f_AddAward(EM_ResourceType::Money, iIndex, iData - f_GetProperty(iIndex) - grown);
    const int gain = std::max<int>(0, i32{iData} - _aData[iIndex]);
    if (iIndex == eUserAttr_Energy) m_Gain.iEnergy += gain;
    if (iIndex == eUserAttr_Vigor) m_Gain.iVigor += gain;
    const bool isDear = iIndex == eUserAttr_Sycee || iIndex == eUserAttr_Coin;
    if (isDear && iData < _aData[iIndex]) SceneObject::noteEffect(true);
    _aData[iIndex] = iData;
    if (iIndex == eUserAttr_Vip) f_TellVip();
}

// Up to their limit, crusade tokens come back by themselves, one in so many minutes: from when he has spent
// one. Gives how many of the new ones have. The server may tell their time before or after them.
int UserData::f_LetTokensGrow(int now) {
    const int before = _aData[eUserAttr_CrusadeToken], most = GameConst::CrusadeTokenEcoverLimit;
    const int wait = GameTools::f_GetGameParam(eParam_CrusadeTokenMinutes).iParam1 * 60;
    const i32 time = GameSocket::GetInstance().f_GetServerTime();
    // Nothing grows at the limit, so the wait begins only now, when the first token may have been
    // spent.
    if (before >= most) tokensGrowFrom_ = time;
    // f_GetServerTime is kOnTheWay seconds behind the estimate. Adding that twice puts this as far
    // ahead of it, so a token that is just due counts as grown.
    const i32 since = time + 2 * BaseSocket::kOnTheWay - tokensGrowFrom_;
    const int grown =
        tokensGrowFrom_ && wait > 0 ? std::clamp(since / wait, 0, std::max(0, most - before)) : 0;
    // The start moves by whole waits, not to the present, so that the time begun for the next
    // token isn't lost. With a wait of 1800 and 4000 seconds gone, 2 have grown and 400 seconds
    // remain.
    tokensGrowFrom_ = now < most && tokensGrowFrom_ ? tokensGrowFrom_ + grown * wait : i32();
    // No more than the count has really risen: from 2 to 5 with 2 grown gives 2, and a fall gives
    // 0.
    return std::clamp(now - before, 0, grown);
}

// Call this after _aData has the new points, since the level is worked out from them. It also
// tells a level that is the same as before.
void UserData::f_TellVip() const {
    const int level = f_GetVipLv();
    gameMessages().f_Broadcast(MessageDef::TaskAchvUpdateProgress, TaskProgress{eAchv_VipLv, level});
    gameMessages().f_Broadcast(MessageDef::PlayerVipUpdate, level);
}

const PoolOf userData(DataPool::m_UserData);

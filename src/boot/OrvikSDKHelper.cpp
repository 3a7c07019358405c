/*
 * Turns calls of the game into named requests with lists of texts, and the JSON callbacks of the
 * bridge into messages for the game. Requests go out through f_Request, and callbacks come in
 * through onCallback, which picks a handler by name. In between, m_ChannelRoleInfo keeps who is
 * signed in, and inGame_ whether his role has entered the game. A change of account replaces the
 * first and clears the second, which stops payments until the next role has entered.
 */
#include "boot/OrvikSDKHelper.h"

#include <algorithm>
#include <nlohmann/json.hpp>
#include <stdexcept>

#include "boot/OrvikAndroidBridge.h"
#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/net/LoginMessages.h"
#include "core/sdk/PayResultDT.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"
#include "guild/LegionInfor.h"
#include "guild/LegionPlayerPool.h"
#include "heroes/CardPool.h"
#include "heroes/TeamPool.h"

namespace {
constexpr double kLongestPause = 60;

using Texts = std::vector<std::string>;
template <class... Parts>
Texts texts(const Parts&... parts) {
    return {fmt::format("{}", parts)...};
}
Texts operator+(Texts first, const Texts& more) {
    first.insert(first.end(), more.begin(), more.end());
    return first;
}

OrvikAndroidBridge& bridge() {
    if (!OrvikAndroidBridge::instance) throw std::invalid_argument("m_OrvikSDK is Null.");
    return *OrvikAndroidBridge::instance;
}

// The player, as orders and reports name him after his server.
Texts describePlayer() {
    // The lists carry no names, so a text gets its meaning from its place. These seven go into the
    // role report and, through describePayer, into both payment requests: a change here changes
    // all three.
    const auto& user = *DataPool::m_UserData;
    return texts(user.m_szRoleName, user.m_iUserId, user.f_GetProperty(eUserAttr_Sycee), user.f_GetVipLv(),
                 user.f_GetProperty(eUserAttr_Level), DataPool::m_LegionInfor->m_szLegionName(),
                 user.m_CreateTime);
}
Texts describePayer() {
    const auto& user = *DataPool::m_UserData;
    return texts(user.m_strServerName, user.m_iServerId) + describePlayer();
}

// Names a purchase. No player makes two in the same hundredth of a second, and the clock is the server's.
std::string f_CreateCPOrderId() {
    static std::int64_t time = 0;
    // A second purchase in the same second takes the next number: at server time 1000 the first
    // gets 100000 and the next 100001. The number also keeps rising if the clock steps back. User
    // 42 on server 7 then sends 4200007100000.
    time = std::max(time + 1, std::int64_t{GameSocket::GetInstance().f_GetServerTime()} * 100);
    const auto& user = *DataPool::m_UserData;
    return fmt::format("{}{:05}{}", user.m_iUserId, user.m_iServerId, time);
}

// What the login request has no room for is cut off.
std::string fitted(std::string_view what, std::string text, std::size_t most) {
    if (text.size() > most) MessageBox::ASSERT("{} len({}) is over max len({}).", what, text.size(), most);
    return text.substr(0, most);
}
}  // namespace

OrvikSDKHelper::OrvikSDKHelper() : bridge_(bridge()) {
    bridge_.setListener({this, &OrvikSDKHelper::onCallback});
}

void OrvikSDKHelper::f_InitSDK(std::string_view m_SDKHelperTypeName) {
    if (m_SDKHelperTypeName == "OrvikSDKHelper")
        SDKComponent::f_Init(std::make_unique<OrvikSDKHelper>());
    else if (m_SDKHelperTypeName == "NoChannelSDKHelper")
        SDKComponent::f_Init(nullptr);
    else
        throw std::invalid_argument(fmt::format("SDKHelper type Can't find. {}", m_SDKHelperTypeName));
}

void OrvikSDKHelper::f_Request(const std::string& what, const std::vector<std::string>& arguments) {
    MessageBox::DEBUG("OrvikSDK {} {}", what, fmt::join(arguments, "; "));
    bridge_.call("request" + what, arguments);
}

std::string OrvikSDKHelper::f_GetSdkChannelType() { return bridge_.call("getChannelType", {}); }

void OrvikSDKHelper::f_Login() {
    // Drops a sign-in that is still planned, or one asked for by hand would be followed by
    // another.
    MainLoop::instance().cancel(retry_);
    f_Request("Login", {});
}

void OrvikSDKHelper::f_SetRoleInfo(EM_SetRoleInfoType setType) {
    // Only EnterGame sets this. Reports of a new role or a new level leave it alone, and both
    // payment requests throw while it is false.
    if (setType == EM_SetRoleInfoType::EnterGame) inGame_ = true;
    const auto& user = *DataPool::m_UserData;
    const auto flag = [&](EM_SetRoleInfoType type) { return setType == type ? "True" : "False"; };
    const auto& guild = DataPool::m_LegionInfor->m_Self();
    f_Request(
        "UpdateRoleInfo",
        texts(user.m_iServerId, user.m_strServerName) + describePlayer() +
            texts(user.m_szSexDesc(), DataPool::m_TeamPool->f_GetTotalBattlePower(),
                  std::int64_t{guild.legionId}, user.f_GetProperty(eUserAttr_MainCard),
                  DataPool::m_CardPool->f_GetRoleJob(), int{guild.pos}, f_GetPosDesc(guild.pos), "Không",
                  flag(EM_SetRoleInfoType::CreateRole), "-", flag(EM_SetRoleInfoType::LvUpRole)));
}

void OrvikSDKHelper::f_Pccaccy(const OrderInfo& order) {
    if (!inGame_) throw std::logic_error("m_CurRoleInfo is null,can't pay");
    const auto& user = *DataPool::m_UserData;
    // The empty text keeps its place in the list. An amount of 1999 is sent as 19.99. The text
    // with server, goods and player, such as 7#12#42, is what onPaySuccess takes apart again from
    // extraParam.
    f_Request("Pay",
              texts(order.goodsID, order.goodsName, order.goodsDesc, order.quantifier, f_CreateCPOrderId(),
                    "", fmt::format("{}#{}#{}", user.m_iServerId, order.extrasParams, user.m_iUserId),
                    order.price, order.amount / 100.0, order.count) +
                  describePayer());
}

void OrvikSDKHelper::f_ShowSDKPay() {
    if (!inGame_) throw std::logic_error("m_CurRoleInfo is null");
    f_Request("ShowSDKPay", describePayer());
}

// What isn't in the answer, or isn't an answer at all, is an empty text.
void OrvikSDKHelper::onCallback(const std::string& name, const std::string& json) {
    static const std::map<std::string_view, void (OrvikSDKHelper::*)(Answer&)> kHandlers{
        {"onLoginSuccess", &OrvikSDKHelper::onLoginSuccess},
        {"onLoginFailed", &OrvikSDKHelper::onLoginFailed},
        {"onSwitchAccountSuccess", &OrvikSDKHelper::onSwitchAccountSuccess},
        {"onLogoutSuccess", &OrvikSDKHelper::onLogoutSuccess},
        {"onPaySuccess", &OrvikSDKHelper::onPaySuccess},
        {"onExitSuccess", &OrvikSDKHelper::onExitSuccess},
    };
    Answer answer;
    // With exceptions turned off, a text that isn't JSON gives a value that is no object, and
    // answer stays empty. Values other than strings keep their JSON text. Reading a missing key
    // with [] adds an empty text, so the handlers need a map that isn't const.
    if (const auto object = nlohmann::json::parse(json, nullptr, false); object.is_object())
        for (const auto& [key, value] : object.items())
            answer[key] = value.is_string() ? value.get<std::string>() : value.dump();
    // All but the token.
    MessageBox::DEBUG("Orvik {} {} {} {} {} {} {}", name, answer["msg"], answer["userId"], answer["userName"],
                      answer["orderId"], answer["cpOrderId"], answer["extraParam"]);
    if (const auto handler = kHandlers.find(name); handler != kHandlers.end())
        (this->*handler->second)(answer);
}

SDKChannelRoleInfo OrvikSDKHelper::signedIn(Answer& answer) {
    // A success ends the retries, also when it came from a switch of account. The account is
    // returned and not stored, so that onLoginSuccess can still compare it with the former one.
    pause_ = 0;
    MainLoop::instance().cancel(retry_);
    return {fitted("Channel userId", answer["userId"], sizeof UserLoginChannelMsg::m_ChannelUserId),
            fitted("Channel flag", f_GetSdkChannelType(), sizeof UserLoginChannelMsg::m_ChannelFlag),
            fitted("Token", answer["userToken"], sizeof UserLoginChannelMsg::m_Token)};
}

// He may have been asked twice, and the second answer names somebody else when he plays already.
void OrvikSDKHelper::onLoginSuccess(Answer& answer) {
    auto account = signedIn(answer);
    // The same user again goes on below and gets his new token stored. Both ids were cut to the
    // same length by fitted, so they can be compared.
    if (!f_NeedsLogin() && account.ChannelUserId != m_ChannelRoleInfo.ChannelUserId)
        return changeAccount(std::move(account));
    m_ChannelRoleInfo = std::move(account);
    gameMessages().f_Broadcast(MessageDef::SDK_LOGIN_RESULT);
}

void OrvikSDKHelper::onLoginFailed(Answer&) {
    if (!f_NeedsLogin()) return;
    // The pauses run 1, 2, 4, 8, 16, 32 and then 60 seconds: doubling 0 is lifted to 1, and 64 is
    // over the limit.
    pause_ = std::clamp(pause_ * 2, 1.0, kLongestPause);
    MainLoop::instance().cancel(retry_);
    retry_ = MainLoop::instance().once("the next sign-in", pause_, {this, &OrvikSDKHelper::f_Login});
}

void OrvikSDKHelper::onSwitchAccountSuccess(Answer& answer) { changeAccount(signedIn(answer)); }

void OrvikSDKHelper::changeAccount(SDKChannelRoleInfo account) {
    m_ChannelRoleInfo = std::move(account);
    // Account and flag are settled before the message, so its listeners find the new account, or
    // an empty one after a logout.
    inGame_ = false;
    gameMessages().f_Broadcast(MessageDef::SDK_CHANGE_ACCOUNT);
}

// Somebody else may play by now. The server remembers a payment, and tells who made it at his next login.
void OrvikSDKHelper::onPaySuccess(Answer& answer) {
    const auto extras = BaseTools::f_String2ArrayString(answer["extraParam"], "#");
    // In 7#12#42 the player is user 42 on server 7, and 12 is what he bought. With fewer than
    // three parts the player can't be compared, so the result goes on. Goods that can't be read
    // are reported and passed on as 0.
    if (extras.size() > 2 && !isPlaying(extras.front(), extras.back())) return;
    const auto goods = extras.size() > 1 ? BaseTools::f_ToNumber<int>(extras[1]) : std::nullopt;
    if (!goods) MessageBox::ASSERT("Orvik pay success extraParam error");
    gameMessages().f_Broadcast(MessageDef::SDK_PAY_RESULT,
                               PayResultDT{EM_PayResult::Success, goods.value_or(0), answer["orderId"]});
}

bool OrvikSDKHelper::isPlaying(std::string_view serverId, std::string_view userId) const {
    if (!inGame_) return false;
    const auto& user = *DataPool::m_UserData;
    return serverId == std::to_string(user.m_iServerId) && userId == std::to_string(user.m_iUserId);
}

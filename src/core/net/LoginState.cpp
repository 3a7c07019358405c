/*
 * Logs the player in at the chosen game server, by publisher account or by name and password.
 * SendLogin builds the message, and onLogin sorts the answer: a place in the queue, a refusal, or
 * success, which leads to the game loop or to the choice of a role. Queue news travels as
 * OnLoginQueueEvent, which OpenLoginQueue turns into a page or a notice. The login callback is
 * kept over waits and refusals until a login succeeds.
 */
#include "core/net/LoginState.h"

#include <algorithm>
#include <random>

#include "core/Messages.h"
#include "core/data/GloConfig.h"
#include "core/data/LocalGameSet.h"
#include "core/data/MessageDef.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/util/LocalDataTools.h"
#include "framework/ui/zqUIManage.h"
#include "framework/util/MessageBox.h"

namespace {
// Asking again would bring the same answer.
constexpr std::array kFinal{OR_Error_NoAccount, OR_Error_Password, OR_Error_VersionNotMatch, eOR_IP_Forbidden,
                            eOR_Account_Forbidden};

// Tells this device from others, and nothing more about it.
std::string f_GetDeviceId() {
    std::random_device random;
    // Four 32-bit numbers of 8 hex digits each make 32 characters, which fit the 64 of szDeviceId.
    return LocalDataTools::f_GetLocalDataIfNotExitSetData(
        EM_LocalDataType::String_DeviceId,
        fmt::format("{:08x}{:08x}{:08x}{:08x}", random(), random(), random(), random()));
}

// The player reads it now, and whenever he has to wait.
void tellWhyOut(const std::string& why, std::string_view wayIn = "Chạm vào màn hình để thử ngay.") {
    Ui_Trip(why);
    RuntimeValues::m_WhyOut = fmt::format("{}\n{}", why, wayIn);
}

void tellQueue(int iPlace) { gameMessages().f_Broadcast(MessageDef::OnLoginQueueEvent, iPlace); }
}  // namespace

LoginState::LoginState(GameSocket& socket) : SocketLoginState(socket), _GameSocket(socket) {
    socket.f_AddListener(SC_UserLogin, this, &LoginState::onLogin);
    gameMessages().f_AddListener(MessageDef::OnLoginQueueEvent, {this, &LoginState::OpenLoginQueue});
}

void LoginState::f_Enter(const Value& Obj) {
    // A filled Obj is a login that was asked for, with its callback. With an empty one the
    // callback, the reason and the place from before stay.
    _LoginCallbackFunc = Obj.valueOr(_LoginCallbackFunc);
    if (Obj) {  // what was told to another attempt doesn't count
        RuntimeValues::m_WhyOut.clear();
        place_ = 0;
    }
    SocketLoginState::f_Enter(Obj);
}

SocketAddress LoginState::f_GetAddress() const { return {GloConfig::glo_strSvrIP, GloConfig::glo_iSvrPort}; }

void LoginState::SendLogin() {
    // The fields must keep the order and widths of the message structs. Both begin with these
    // three numbers, 12 bytes; the channel texts of 64, 32, 64 and 512 bring that message to 684.
    CreateSocketBuf body(int{_bReLogin}, DataPool::m_UserData->m_iServerId, GloConfig::glo_iVer);
    const auto& sdk = SDKComponent::GetInstance();
    if (sdk.IsChannel()) {
        const auto& [userId, flag, token] = sdk.ChannelRoleInfo();
        body.f_Add(userId, sizeof UserLoginChannelMsg::m_ChannelUserId);
        body.f_Add(flag, sizeof UserLoginChannelMsg::m_ChannelFlag);
        body.f_Add(f_GetDeviceId(), sizeof UserLoginChannelMsg::szDeviceId);
        body.f_Add(token, sizeof UserLoginChannelMsg::m_Token);
        return _GameSocket.f_SendBuf2Force(CS_UserLoginChannel, body);
    }
    // These 8 bytes lie between version and name; without them both texts would come too early. 12
    // + 8 + 28 + 28 = 76.
    body.f_Add(UserLoginMsg{}.reserved);
    body.f_Add(RuntimeValues::m_LoginName, sizeof UserLoginMsg::szName);
    body.f_Add(RuntimeValues::m_LoginPwd, sizeof UserLoginMsg::szPassword);
    _GameSocket.f_SendBuf2Force(CS_UserLogin, body);
}

void LoginState::onLogin(const UserLoginRet& ret) {
    if (_GameSocket.f_GetSocketStatic() != EM_SocketStatic::Logining) return;
    const int result = ret.m_result;
    MessageBox::DEBUG("Phản hồi： {}", result);
    if (result == eOR_LoginInDeque) {
        _LoginCallbackFunc(result);
        place_ = std::max<int>(ret.m_iServerId, 1);  // 0 would be no place
        tellQueue(place_);
        return f_Wait();
    }
    if (result != OR_Succeed && result != eOR_CreateAndLogin) return f_Refused(result);

    _bReLogin = true;
    place_ = 0;
    RuntimeValues::m_WhyOut.clear();
    _GameSocket.UpdateServerTime(ret.m_iServerTime);
    DataPool::m_UserData->m_iUserId = ret.m_PlayerId;
    LocalGameSet::f_SaveAccountInfor();
    tellQueue(LoginQueueType_Close);
    f_Accepted(result == OR_Succeed ? kLoop : kCreateRole);
    // Taken out before the call, so a later login that the connection makes by itself doesn't tell
    // the page again.
    std::exchange(_LoginCallbackFunc, nullptr)(result);
}

void LoginState::f_Refused(int iResult) {
    const bool final = std::ranges::count(kFinal, iResult);
    // This comes before the callback: if the page started a new login from there, an f_Logout
    // after it would end that login.
    final ? _GameSocket.f_Logout() : SocketLoginState::f_Refused(iResult);
    // A timeout isn't told to the callback; OpenLoginQueue shows it as a queue or as a lost
    // connection.
    if (iResult == OR_Error_LoginTimeOut) return tellQueue(LoginQueueType_FakeQueue);
    if (_LoginCallbackFunc(iResult)) return;  // the page tells him
    final ? _GameSocket.f_KickoutByServer(iResult) : tellWhyOut(f_GetLoginFailure(iResult));
}

// A queue hides that the server can't be reached, with the place that was told last, if any. A player who has
// left it once, or is in the game, reads the truth, and the game goes on behind it.
void LoginState::OpenLoginQueue(const Value& oData) {
    const int place = oData.valueOr<int>(LoginQueueType_Close);
    const bool isAtLogin = RuntimeValues::m_curScene == EM_Scene::Login;
    const auto status = _GameSocket.f_GetSocketStatic();
    const bool isTrying = status != EM_SocketStatic::OnLine && status != EM_SocketStatic::OffLine;
    // Places from onLogin are at least 1. They are shown even after the player has cancelled a
    // queue; m_IsCancelQueue counts only for the timeout below.
    if (place > LoginQueueType_FakeQueue) {
        if (isAtLogin)
            f_OpenPage(LoginQueueParam{place});
        else
            tellWhyOut(fmt::format("Máy chủ đang đông. Thứ tự chờ của bạn: {}", place),
                       "Bạn sẽ vào lại ngay khi đến lượt.");
    }
    if (place == LoginQueueType_FakeQueue && isTrying) {
        // Where the page isn't opened, tellWhyOut fills m_WhyOut, so of several timeouts in a row
        // only the first is told, until that text is cleared.
        if (isAtLogin && !RuntimeValues::m_IsCancelQueue)
            f_OpenPage(LoginQueueParam{place_});
        else if (RuntimeValues::m_WhyOut.empty())  // or the server has said more than that
            tellWhyOut("Mất kết nối đến máy chủ, đang kết nối lại...");
    }
    // Each accepted login sends this, queue or no queue, so the page may not be open.
    if (place == LoginQueueType_Close && zqUIManage::GetInstance().f_CheckUIIsOpen(LoginQueueParam::page))
        f_ClosePage(LoginQueueParam::page);
}

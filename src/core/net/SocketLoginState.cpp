/*
 * Drives one login over a connection: gets the connection first if need be, sends the login, then
 * counts down left_ for the answer. Derived classes supply the address and the request, and
 * f_Accepted or f_Refused ends the wait. After a refusal the same countdown serves as the pause
 * before the next attempt.
 */
#include "core/net/SocketLoginState.h"

#include <algorithm>

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/net/SocketCommand.h"
#include "engine/MainLoop.h"
#include "framework/util/MessageBox.h"

namespace {
constexpr double kPause = 10;
}  // namespace

SocketLoginState::SocketLoginState(BaseSocket& socket) : SocketStateBase(kLogin, socket) {
    const auto retry = [this](const Value&) {
        // During Logining a zero would pass for a timeout and refuse a login that is still under
        // way.
        if (_BaseSocket.f_GetSocketStatic() == EM_SocketStatic::LoginEro) left_ = 0;
    };
    gameMessages().f_AddListener(MessageDef::RETRYCONNECT, {this, retry});
}

void SocketLoginState::f_Enter(const Value& Obj) {
    const bool isWish{Obj};  // a page wants to hear the answer
    if (_BaseSocket.f_GetSocketStatic() != EM_SocketStatic::ConnectSuc)
        return f_Connect(f_GetAddress(), isWish);
    SendLogin();
    _BaseSocket.f_SetSocketStatic(EM_SocketStatic::Logining);
    f_Wait();
}

void SocketLoginState::f_Wait(double seconds) {
    left_ = seconds;
    seen_ = MainLoop::instance().realTime();
}

// The time in which the phone slept doesn't count, so that the player keeps his place in the queue.
void SocketLoginState::f_Execute() {
    const auto status = _BaseSocket.f_GetSocketStatic();
    const double now = MainLoop::instance().realTime();
    // A step 0.02 s after the last takes 0.02 off; the first one after 300 s of sleep takes 1.
    left_ -= std::min(now - std::exchange(seen_, now), 1.0);
    const bool late = left_ <= 0;
    if (status == EM_SocketStatic::Logining && (late || !_BaseSocket.f_TestSocket()))
        f_Refused(OR_Error_LoginTimeOut);
    else if (status == EM_SocketStatic::OffLine || (status == EM_SocketStatic::LoginEro && late))
        f_Connect(f_GetAddress(), false);
}

void SocketLoginState::f_Accepted(int iNextState) {
    _BaseSocket.f_SetSocketStatic(EM_SocketStatic::OnLine);
    _BaseSocket.f_SendBuf2Force(PING);
    f_SetComplete(iNextState);
}

void SocketLoginState::f_Refused(int iResult) {
    MessageBox::DEBUG("Đăng nhập thất bại。 {}", iResult);
    _BaseSocket.f_Close();
    // Set after the close so that f_Execute waits out kPause; with OffLine it would reconnect at
    // once.
    _BaseSocket.f_SetSocketStatic(EM_SocketStatic::LoginEro);
    f_Wait(kPause);
}

/*
 * Makes the connection for whichever state asked and hands control back to it once the line
 * stands. Entering starts an attempt or a pause; an attempt looks up the host, connects and ends
 * in onConnected, which completes or pauses again. f_Execute goes by retryAt_, which is kNever
 * while an attempt runs and otherwise the time of the next one.
 */
#include "core/net/SocketConnectState.h"

#include <limits>

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/ui/UIFeedback.h"
#include "engine/Http.h"
#include "engine/Log.h"
#include "engine/MainLoop.h"

namespace {
constexpr int kPatience = 2000;  // milliseconds
constexpr double kPause = 6;
constexpr double kNever = std::numeric_limits<double>::infinity();
}  // namespace

void SocketStateBase::f_Connect(const SocketAddress& stIp, bool isWish) {
    f_SetComplete(kConnect, SocketConnectState::Goal{stIp, iId(), isWish});
}

SocketConnectState::SocketConnectState(BaseSocket& socket) : SocketStateBase(kConnect, socket) {
    const auto retry = [this](const Value&) {
        // While an attempt runs kNever has to stay, or the next f_Execute would start a second one
        // over it.
        if (retryAt_ != kNever) retryAt_ = 0;
    };
    gameMessages().f_AddListener(MessageDef::RETRYCONNECT, {this, retry});
}

// A connection that is lost again and again is made anew twice in a pause at most.
void SocketConnectState::f_Enter(const Value& Obj) {
    goal_ = Obj.valueOr(goal_);
    // triedBefore_ is the start of the attempt before the last. With attempts at 100 and 101, an
    // entry at 102 waits until 106; with attempts at 90 and 101 it connects at once.
    const double next = triedBefore_ + kPause;
    const bool isTooEarly = !goal_.isWish && MainLoop::instance().realTime() < next;
    isTooEarly ? f_Wait(next) : InitSocket();
}

void SocketConnectState::f_Wait(double until) {
    _BaseSocket.f_SetSocketStatic(EM_SocketStatic::Connecting);
    gameMessages().f_Broadcast(MessageDef::OnLoginQueueEvent, int{LoginQueueType_FakeQueue});
    retryAt_ = until;
}

void SocketConnectState::InitSocket() {
    retryAt_ = kNever;
    triedBefore_ = std::exchange(triedAt_, MainLoop::instance().realTime());
    _BaseSocket.f_Close();
    _BaseSocket.f_SetSocketStatic(EM_SocketStatic::Connecting);
    logInfo("Khởi tạo kết nối....{}:{}", goal_.stIp.m_szIp, goal_.stIp.m_iPort);
    findHost(goal_.stIp.m_szIp,
             {this, [this, attempt = ++attempt_](const std::string& address) {
                  // f_Exit and a newer attempt both raise the count, so the late answer of an old
                  // lookup is dropped.
                  if (attempt != attempt_) return;
                  if (address.empty()) logError("there is no host {}", goal_.stIp.m_szIp);
                  if (!_BaseSocket.Connect({address, goal_.stIp.m_iPort},
                                           {this, &SocketConnectState::onConnected}, kPatience))
                      onConnected(false);
              }});
}

void SocketConnectState::onConnected(bool ok) {
    if (!ok) return f_Wait(MainLoop::instance().realTime() + kPause);
    gameMessages().f_Broadcast(MessageDef::OnLoginQueueEvent, int{LoginQueueType_Close});
    logInfo("Kết nối thành công");
    // Has to come before f_SetComplete: SocketLoginState::f_Enter asks for a connection again
    // unless it finds ConnectSuc.
    _BaseSocket.f_SetSocketStatic(EM_SocketStatic::ConnectSuc);
    f_SetComplete(goal_.iNextState);
}

void SocketConnectState::f_Execute() {
    if (_BaseSocket.f_GetSocketStatic() == EM_SocketStatic::OffLine) return InitSocket();
    if (MainLoop::instance().realTime() < retryAt_) return;
    f_CheckNetwork();
    InitSocket();
}

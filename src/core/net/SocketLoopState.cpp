#include "core/net/SocketLoopState.h"

#include <algorithm>

#include "core/data/GloConfig.h"
#include "core/net/SocketCommand.h"
#include "engine/MainLoop.h"

namespace {
constexpr double kPatience = 6;
constexpr int kMostPings = 4;
constexpr double kLasts = 60, kLongestPause = 60;
}  // namespace

SocketLoopState::SocketLoopState(BaseSocket& socket, int tiId) : SocketStateBase(tiId, socket) {
    socket.f_AddListener(PING_Reps, this, &SocketLoopState::onPing);
}

void SocketLoopState::f_Enter(const Value&) {
    onPing(0);
    usedFrom_ = MainLoop::instance().realTime();
    backAt_.reset();
}

void SocketLoopState::onPing(int) {
    unanswered_ = 0;
    pingAt_ = MainLoop::instance().realTime() + GloConfig::glo_iPingTime;
}

void SocketLoopState::f_Execute() {
    if (_BaseSocket.f_GetSocketStatic() != EM_SocketStatic::OnLine) return f_Lost();
    if (!_BaseSocket.f_TestSocket() || !f_CheckPing()) return _BaseSocket.f_Close();
    if (!unanswered_) _BaseSocket.f_DispSendCatchBuf();
}

void SocketLoopState::f_Lost() {
    const double now = MainLoop::instance().realTime();
    if (!backAt_) {
        if (now - usedFrom_ >= kLasts) pause_ = 0;
        backAt_ = now + pause_;
        pause_ = std::clamp(pause_ * 2, 1.0, kLongestPause);
    }
    if (now >= *backAt_) f_SetComplete(kLogin);
}

// Gives false once the server has been silent for too long.
bool SocketLoopState::f_CheckPing() {
    const double now = MainLoop::instance().realTime();
    if (now < pingAt_) return true;
    if (unanswered_ == kMostPings) return false;
    ++unanswered_;
    pingAt_ = now + kPatience;
    _BaseSocket.f_SendBuf2Force(PING);
    return true;
}

#include "core/net/SocketLoopState.h"

#include <algorithm>

#include "core/data/GloConfig.h"
#include "core/net/SocketCommand.h"
#include "engine/MainLoop.h"

namespace {
constexpr double kPatience = 6;
constexpr int kMostPings = 4;
constexpr double kDoubt = 2, kDead = 8;  // of silence, while somebody waits
}  // namespace

SocketLoopState::SocketLoopState(BaseSocket& socket, int tiId) : SocketStateBase(tiId, socket) {
    socket.f_AddListener(PING_Reps, this, &SocketLoopState::onPing);
}

void SocketLoopState::f_Enter(const Value&) {
    silence_ = 0;  // that was another line
    seen_ = MainLoop::instance().realTime();
    onPing(0);
}

void SocketLoopState::onPing(int) {
    unanswered_ = 0;
    pingAt_ = MainLoop::instance().realTime() + GloConfig::glo_iPingTime;
}

void SocketLoopState::f_Execute() {
    if (_BaseSocket.f_GetSocketStatic() != EM_SocketStatic::OnLine) return f_SetComplete(kLogin);
    if (!_BaseSocket.f_TestSocket() || !f_CheckPing()) return _BaseSocket.f_Close();
    if (!unanswered_) _BaseSocket.f_DispSendCatchBuf();
}

// Gives false once the server has been silent for too long. Nothing tells of a line that died while the phone
// slept, so a request that waits for its answer brings a ping earlier. A server that only takes long still
// answers that.
bool SocketLoopState::f_CheckPing() {
    const double now = MainLoop::instance().realTime();
    silence_ += std::min(now - std::exchange(seen_, now), 1.0);
    if (_BaseSocket.f_HasHeard() || !_BaseSocket.f_IsAwaited()) silence_ = 0;
    if (silence_ >= kDead) return false;
    if (now < pingAt_ && (unanswered_ || silence_ < kDoubt)) return true;
    if (unanswered_ == kMostPings) return false;
    ++unanswered_;
    pingAt_ = now + kPatience;
    _BaseSocket.f_SendBuf2Force(PING);
    return true;
}

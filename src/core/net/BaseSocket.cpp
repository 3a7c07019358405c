#include "core/net/BaseSocket.h"

#include <algorithm>
#include <limits>
#include <ranges>

#include "core/data/PoolRef.h"
#include "core/net/SocketCommand.h"
#include "core/net/SocketConnectState.h"
#include "core/net/SocketLoopState.h"
#include "engine/MainLoop.h"
#include "framework/util/MessageBox.h"

namespace {
constexpr int kByVar = 8;
constexpr double kPatience = 30;     // for the server, and then for its answer
constexpr double kMostBehind = 0.3;  // even if the server never falls silent
constexpr double kForEver = std::numeric_limits<double>::infinity();
}  // namespace

BaseSocket::BaseSocket(std::string strName)
    : m_strTTTT(std::move(strName)), _SocketMachineManger(std::make_shared<SocketLoopState>(*this)) {
    f_RegState(std::make_shared<SocketConnectState>(*this));
    f_RegState(std::make_shared<SocketStateBase>(SocketStateBase::kIdle, *this));
    f_AddListener(CONTROL_CTG_OperateResult, this, &BaseSocket::On_CMsg_GameCommandReturn);
    f_AddListener(PING_Reps, this, &BaseSocket::UpdateServerTime);
}

void BaseSocket::f_Request(int iCommand, const CreateSocketBuf& bBodyBuf, SocketCallbackDT tSocketCallbackDT,
                           BaseSocket& answering) {
    const bool isAwaited = tSocketCallbackDT.m_zqCallbackSuc || tSocketCallbackDT.m_zqCallbackFail;
    const double until = isAwaited ? MainLoop::instance().realTime() + kPatience : kForEver;
    auto bytes = m_Socket.f_CreateSocketPack(iCommand, bBodyBuf.f_GetBuf(), MSG_CGameMsg, kByVar);
    const auto same = std::ranges::find_if(
        requests_, [&](const Request& request) { return request.isGivenUp && request.bytes == bytes; });
    if (same == requests_.end()) {
        requests_.push_back(
            {iCommand, std::move(bytes), std::move(tSocketCallbackDT), this, &answering, until});
    } else {
        same->tSocketCallbackDT = std::move(tSocketCallbackDT);
        same->until = until;
        same->isGivenUp = false;
    }
}

void BaseSocket::f_SendBuf2Force(int iCommand, const CreateSocketBuf& bBodyBuf) {
    m_Socket.f_SendBuf(iCommand, bBodyBuf.f_GetBuf(), MSG_CGameMsg, kByVar);
}

// One that the socket doesn't take stays the first, for the next connection.
void BaseSocket::f_DispSendCatchBuf() {
    const auto next = std::ranges::find_if(requests_, [this](const Request& request) {
        return request.stage == Request::Waits && request.asked == this && request.f_CanBeAnswered();
    });
    if (next == requests_.end()) return;
    const int sent = m_Socket.f_Send(next->bytes);
    MessageBox::DEBUG("{} Gửi: {} - Loại: {}", m_strTTTT, sent, next->iCommand);
    if (sent == zqSocketCode::SOCKET_ERROR) return f_Close();
    next->stage = Request::IsSent;
    next->until = MainLoop::instance().realTime() + kPatience;
}

bool BaseSocket::Request::f_CanBeAnswered() const {
    const auto online = [](const Ref<BaseSocket>& socket) {
        return socket && socket->_EM_SocketStatic == EM_SocketStatic::OnLine;
    };
    return online(asked) && online(answering);
}

void BaseSocket::f_RefuseLost() {
    const double now = MainLoop::instance().realTime();
    const auto isLost = [=](const Request& request) {
        if (now >= request.until) return true;
        return request.stage == Request::Waits ? !request.asked : !request.f_CanBeAnswered();
    };
    for (auto lost = requests_.begin(); (lost = std::ranges::find_if(requests_, isLost)) != requests_.end();)
        f_End(lost, OR_Error_Disconnect);
}

// What was sent stays, so that its answer isn't taken for that to a later one.
void BaseSocket::f_GiveUp() {
    std::vector<SocketCallbackDT> awaited;
    for (auto& request : requests_) {
        auto& [suc, fail, later] = request.tSocketCallbackDT;
        request.isGivenUp |= suc || fail;
        awaited.push_back({std::exchange(suc, nullptr), std::exchange(fail, nullptr)});
    }
    std::erase_if(requests_, [](const Request& request) {
        return request.stage == Request::Waits && request.until != kForEver;
    });
    for (const auto& each : awaited)
        guarded("what the player gives up", [&] { each.m_zqCallbackFail.tell(OR_Error_Disconnect); });
}

// A server answers requests of one kind in their order. One that it has accepted has its own answer, and only
// waits for what comes of it.
std::vector<BaseSocket::Request>::iterator BaseSocket::f_FindSent(int iCommand, bool isAccepted) {
    auto alike = requests_ | std::views::filter([&](const Request& request) {
                     return request.stage != Request::Waits && request.iCommand == iCommand &&
                            request.answering == this;
                 });
    return std::ranges::min_element(
               alike, {},
               [=](const Request& request) { return (request.stage == Request::IsAccepted) != isAccepted; })
        .base();
}

void BaseSocket::On_CMsg_GameCommandReturn(int iCommand, int iResult) {
    const auto own = f_FindSent(iCommand, false);
    if (own == requests_.end()) return;
    if (iResult == OR_Succeed && own->tSocketCallbackDT.m_bAnsweredLater)
        own->stage = Request::IsAccepted;
    else
        f_End(own, iResult);
}

void BaseSocket::f_Answer(int iCommand, int iResult) {
    const auto own = f_FindSent(iCommand, true);
    if (own != requests_.end()) f_End(own, iResult);
}

void BaseSocket::f_End(std::vector<Request>::iterator ended, int iResult) {
    Request request = std::move(*ended);
    requests_.erase(ended);
    const Answer answer{request.iCommand, iResult, std::move(request.tSocketCallbackDT),
                        MainLoop::instance().realTime() + kMostBehind};
    request.answering ? request.answering->answers_.push_back(answer) : answer.f_Tell();
}

void BaseSocket::Answer::f_Tell() const {
    guarded(fmt::format("the answer to {}", iCommand), [&] {
        iResult == OR_Succeed ? callbacks.m_zqCallbackSuc.tell() : callbacks.m_zqCallbackFail.tell(iResult);
    });
}

// What an answer brings may come right behind it. So whoever asked is told once nothing more comes.
void BaseSocket::f_TellAnswers() {
    const bool comesMore = std::exchange(hasHeard_, false);
    if (answers_.empty() || (comesMore && MainLoop::instance().realTime() < answers_.front().until)) return;
    for (const auto& answer : std::exchange(answers_, {})) answer.f_Tell();
}

void BaseSocket::f_Update() {
    const auto self = shared_from_this();  // a handler may forget this connection for good
    m_Socket.f_Update();
    f_RefuseLost();
    f_TellAnswers();
    _SocketMachineManger.f_Update();
}

bool BaseSocket::Connect(const SocketAddress& stIp, Callback<bool> tccCallback, int iTime) {
    return m_Socket.Connect(stIp.m_szIp, stIp.m_iPort, {this, &BaseSocket::f_Router}, std::move(tccCallback),
                            iTime);
}

void BaseSocket::f_Started() {
    ++starts_;
    PoolPlace::f_TellAll();
}

void BaseSocket::f_Close() {
    if (_EM_SocketStatic == EM_SocketStatic::OffLine) return;
    logInfo("================={}   Đóng kết nối=================", m_strTTTT);
    _EM_SocketStatic = EM_SocketStatic::OffLine;
    m_Socket.Close();
}

void BaseSocket::f_Router(int iResult, const SockHead& stHead, std::string_view bytes) {
    hasHeard_ = true;
    if (iResult < 0) return logWarning("{} Lỗi dữ liệu {}", m_strTTTT, iResult);
    MessageBox::DEBUG("{} Nhận - Loại: {} Độ dài: {}", m_strTTTT, stHead.iPackType, stHead.iBodyLen);
    if (!m_GMSocketMessagePool.f_Router(stHead, bytes))
        logError("{} không tìm thấy cách xử lý tương ứng {}", m_strTTTT, stHead.iPackType);
}

void BaseSocket::UpdateServerTime(int iTime) {
    serverAhead_ = std::chrono::sys_seconds(std::chrono::seconds(iTime)) - MainLoop::instance().now();
    f_Answer(PING, OR_Succeed);
}

i32 BaseSocket::f_GetServerTime() const {
    const auto time = MainLoop::instance().now() + serverAhead_ - std::chrono::seconds(kOnTheWay);
    return f_Nearest<int>(std::chrono::floor<std::chrono::seconds>(time.time_since_epoch()).count());
}

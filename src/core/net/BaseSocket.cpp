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
constexpr double kPatience = 30;     // for a connection, and then for the answer
constexpr double kMostBehind = 0.3;  // what an answer brings, even if the server never falls silent
constexpr double kForEver = std::numeric_limits<double>::infinity();
}  // namespace

SocketCallbackDT SocketCallbackDT::f_After(Callback<> done, Callback<int> refused) const {
    SocketCallbackDT after = *this;
    after.m_zqCallbackSuc = Callback<>([done = std::move(done), told = m_zqCallbackSuc] {
        done.tell();
        told.tell();
    });
    after.m_zqCallbackFail =
        Callback<int>([refused = std::move(refused), told = m_zqCallbackFail](int result) {
            refused.tell(result);
            told.tell(result);
        });
    return after;
}

BaseSocket::BaseSocket(std::string strName)
    : m_strTTTT(std::move(strName)), _SocketMachineManger(std::make_shared<SocketLoopState>(*this)) {
    f_RegState(std::make_shared<SocketConnectState>(*this));
    f_RegState(std::make_shared<SocketStateBase>(SocketStateBase::kIdle, *this));
    f_AddListener(CONTROL_CTG_OperateResult, this, &BaseSocket::On_CMsg_GameCommandReturn);
    f_AddListener(PING_Reps, this, &BaseSocket::On_Ping);
}

// A request that the player has given up may be done, and then the next one costs more than he has read. So
// as long as that isn't known, a second request with the same bytes takes the place of the first, and any
// other one of that command is refused.
void BaseSocket::f_Request(int iCommand, const CreateSocketBuf& bBodyBuf, SocketCallbackDT tSocketCallbackDT,
                           BaseSocket& answering) {
    const double now = MainLoop::instance().realTime();
    const auto refuse = [&](int iResult) {
        answering.answers_.push_back({iCommand, iResult, std::move(tSocketCallbackDT), now + kMostBehind});
    };
    if (tSocketCallbackDT.m_bIsUnseen) return refuse(OR_Error_Unseen);
    auto bytes = m_Socket.f_CreateSocketPack(iCommand, bBodyBuf.f_GetBuf(), MSG_CGameMsg, kByVar);
    const auto before = std::ranges::find_if(requests_, [&](const Request& request) {
        const auto& decided = request.tSocketCallbackDT;
        return tSocketCallbackDT.m_bIsDeed && decided.m_bIsDeed && !decided.f_IsAwaited() &&
               request.iCommand == iCommand;
    });
    if (before == requests_.end()) {
        const double until = tSocketCallbackDT.f_IsAwaited() ? now + kPatience : kForEver;
        requests_.push_back(
            {iCommand, std::move(bytes), std::move(tSocketCallbackDT), this, &answering, until});
    } else if (before->bytes == bytes && before->until > now) {
        before->tSocketCallbackDT = std::move(tSocketCallbackDT);
    } else {
        refuse(OR_Error_Disconnect);
    }
}

void BaseSocket::f_SendBuf2Force(int iCommand, const CreateSocketBuf& bBodyBuf) {
    pings_ += iCommand == PING;
    m_Socket.f_SendBuf(iCommand, bBodyBuf.f_GetBuf(), MSG_CGameMsg, kByVar);
}

// A request that the socket doesn't take stays the first, for the next connection. None is sent while the
// late answer to an earlier one of its command could be taken for its own.
void BaseSocket::f_DispSendCatchBuf() {
    const auto next = std::ranges::find_if(requests_, [this](const Request& request) {
        return request.stage == Request::Waits && request.asked == this && request.f_CanBeAnswered() &&
               !(told_ == Old && request.f_IsDeedThatWaitsFor(*this)) &&
               std::ranges::none_of(requests_, [&](const Request& other) {
                   return other.lostAfter != Request::kNotLost && other.iCommand == request.iCommand;
               });
    });
    if (next == requests_.end()) return;
    const int sent = m_Socket.f_Send(next->bytes);
    MessageBox::DEBUG("{} Gửi: {} - Loại: {}", m_strTTTT, sent, next->iCommand);
    if (sent == zqSocketCode::SOCKET_ERROR) return f_Close();
    pings_ += next->iCommand == PING;
    next->stage = Request::IsSent;
    next->until = MainLoop::instance().realTime() + kPatience;
}

bool BaseSocket::Request::f_CanBeAnswered() const {
    const auto online = [](const Ref<BaseSocket>& socket) {
        return socket && socket->_EM_SocketStatic == EM_SocketStatic::OnLine;
    };
    return online(asked) && online(answering);
}

bool BaseSocket::Request::f_IsDeedThatWaitsFor(const BaseSocket& socket) const {
    return stage == Waits && asked == &socket && tSocketCallbackDT.m_bIsDeed;
}

// Refuses the requests whose time is over by then. One that was sent keeps its place, so that its answer
// isn't taken for the answer to a later one.
void BaseSocket::f_Refuse(double until) {
    const double now = MainLoop::instance().realTime();
    const auto isGone = [](const Request& request) { return !request.asked || !request.answering; };
    std::vector<Answer> refused;
    for (auto& request : requests_) {
        auto& callbacks = request.tSocketCallbackDT;
        if (!callbacks.f_IsAwaited() || (request.until > until && !isGone(request))) continue;
        const bool isQuestion = request.stage != Request::Waits && !callbacks.m_bIsDeed;
        if (isQuestion && request.f_CanBeAnswered()) {  // the next one of its command waits for that pong
            request.until = std::min(request.until, now);
            request.lostAfter = request.answering->pings_;
            request.answering->f_SendBuf2Force(PING);
        }
        refused.push_back({request.iCommand,
                           request.stage == Request::Waits ? OR_Error_ConnectTimeOut : OR_Error_Disconnect,
                           {std::exchange(callbacks.m_zqCallbackSuc, nullptr),
                            std::exchange(callbacks.m_zqCallbackFail, nullptr)}});
    }
    std::erase_if(requests_, [=](const Request& request) {
        return isGone(request) || (request.stage == Request::Waits && request.until <= until);
    });
    for (const auto& answer : refused) answer.f_Tell();
}

// Requests that need no answer still go out.
void BaseSocket::f_GiveUp() { f_Refuse(std::numeric_limits<double>::max()); }

void BaseSocket::f_DropRequests() {
    for (auto& request : requests_)
        if (request.asked == this && request.stage == Request::Waits) request.until = 0;
}

bool BaseSocket::f_HasSent(const Request& request) const {
    return request.stage != Request::Waits && (request.asked == this || request.answering == this);
}

bool BaseSocket::f_IsAwaited() const {
    return std::ranges::any_of(requests_, [this](const Request& request) {
        return request.tSocketCallbackDT.f_IsAwaited() &&
               (request.asked == this || request.answering == this);
    });
}

// Requests that were sent over a lost line have no answer any more, but for those that the game server had
// passed on to the relation server. Their answers come before that server answers the next ping.
void BaseSocket::f_SetSocketStatic(EM_SocketStatic tEM_SocketStatic) {
    _EM_SocketStatic = tEM_SocketStatic;
    if (tEM_SocketStatic == EM_SocketStatic::OnLine) ++logins_;
    if (tEM_SocketStatic != EM_SocketStatic::OffLine) return;
    if (told_ == All) told_ = Old;
    pings_ = pongs_ = 0;
    Ref<BaseSocket> other;
    for (auto& request : requests_) {
        if (!f_HasSent(request)) continue;
        request.until = 0;
        request.lostAfter = request.answering ? request.answering->pings_ : 0;
        if (request.answering != this) other = request.answering;
    }
    if (other && other->_EM_SocketStatic == EM_SocketStatic::OnLine) other->f_SendBuf2Force(PING);
}

// Forgets sent requests that nobody waits for any more, once their answer can't come either.
void BaseSocket::f_Settle(const std::function<bool(const Request&)>& isOver) {
    std::erase_if(requests_, [&, now = MainLoop::instance().realTime()](const Request& request) {
        return request.answering == this && request.stage != Request::Waits && request.until <= now &&
               !request.tSocketCallbackDT.f_IsAwaited() && isOver(request);
    });
}

// A server answers requests of one command in their order. So an answer is for the first that has none yet,
// and what has come of one is for the first that the server has accepted.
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

// A server that has answered a request will answer none that is much older. A pong doesn't say that of a
// purchase: it may come from the gate, while the game behind it hangs.
void BaseSocket::On_CMsg_GameCommandReturn(int iCommand, int iResult) {
    const auto own = f_FindSent(iCommand, false);
    if (own == requests_.end()) return;
    const double sent = own->until;
    if (iResult == OR_Succeed && own->tSocketCallbackDT.m_bAnsweredLater)
        own->stage = Request::IsAccepted;
    else
        f_End(own, iResult);
    f_Settle(
        [=](const Request& older) { return older.lostAfter == Request::kNotLost && older.until < sent; });
}

void BaseSocket::f_Finish(int iCommand, int iResult) {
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

// What an answer brings may come right behind it. So the callbacks are called once the server falls silent.
void BaseSocket::f_TellAnswers() {
    if (answers_.empty() || (hasHeard_ && MainLoop::instance().realTime() < answers_.front().until)) return;
    for (const auto& answer : std::exchange(answers_, {})) answer.f_Tell();
}

void BaseSocket::f_Update() {
    const auto self = shared_from_this();  // a handler may destroy this connection
    hasHeard_ = false;
    m_Socket.f_Update();
    f_Refuse(MainLoop::instance().realTime());
    f_TellAnswers();
    _SocketMachineManger.f_Update();
}

bool BaseSocket::Connect(const SocketAddress& stIp, Callback<bool> tccCallback, int iTime) {
    return m_Socket.Connect(stIp.m_szIp, stIp.m_iPort, {this, &BaseSocket::f_Router}, std::move(tccCallback),
                            iTime);
}

void BaseSocket::f_AskAnew() {
    ++starts_;
    PoolPlace::f_TellAll();
}

void BaseSocket::f_Started() {
    const auto findDeed = [this] {
        return std::ranges::find_if(
            requests_, [this](const Request& request) { return request.f_IsDeedThatWaitsFor(*this); });
    };
    if (std::exchange(told_, All) == Old)
        for (auto deed = findDeed(); deed != requests_.end(); deed = findDeed()) f_End(deed, OR_Error_Unseen);
    f_AskAnew();
}

void BaseSocket::f_Close() {
    if (_EM_SocketStatic == EM_SocketStatic::OffLine) return;
    logInfo("================={}   Đóng kết nối=================", m_strTTTT);
    f_SetSocketStatic(EM_SocketStatic::OffLine);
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
}

void BaseSocket::On_Ping(int iTime) {
    UpdateServerTime(iTime);
    ++pongs_;
    f_Refuse(MainLoop::instance().realTime());  // or a lost request would be settled while it is awaited
    f_Settle([this](const Request& lost) { return lost.lostAfter < pongs_; });
    f_Finish(PING);
}

i32 BaseSocket::f_GetServerTime() const {
    const auto time = MainLoop::instance().now() + serverAhead_ - std::chrono::seconds(kOnTheWay);
    return f_Nearest<int>(std::chrono::floor<std::chrono::seconds>(time.time_since_epoch()).count());
}

/*
 * Opens, uses and closes a TCP connection from the main thread. Connect begins without blocking,
 * and SettleConnect decides how it ended: called by f_Update in each step when there is an answer
 * to give, otherwise by Connect itself after waiting. From then on the receiver's thread reads the
 * socket while f_Send writes to it, and f_Update tells what was collected.
 */
#include "framework/net/zqSoket.h"

#include <arpa/inet.h>
#include <fcntl.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <utility>

#include "engine/Log.h"
#include "engine/MainLoop.h"

namespace {
constexpr int kSendPatience = 1000;  // milliseconds

// There is no peer while connecting is under way, nor after a refusal, so the two look alike here.
bool reachedPeer(int socket) {
    sockaddr peer;
    socklen_t size = sizeof peer;
    return getpeername(socket, &peer, &size) == 0;
}
}  // namespace

bool zqSoket::Connect(const std::string& strSvrIP, int iPort, SocketRecvCallback func,
                      Callback<bool> tccCallback, int iTime, bool bDelay, bool bCloseThread) {
    const auto port = static_cast<std::uint16_t>(iPort);
    sockaddr_in server{};
    server.sin_family = AF_INET;
    server.sin_port = htons(port);
    // A port that doesn't fit 16 bits was changed by the cast and is turned down: 70000 became
    // 4464.
    if (!func || socket_ >= 0 || port != iPort || inet_pton(AF_INET, strSvrIP.c_str(), &server.sin_addr) != 1)
        return false;

    socket_ = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    const int noDelay = bDelay;
    setsockopt(socket_, IPPROTO_TCP, TCP_NODELAY, &noDelay, sizeof noDelay);
    // Limits how long a single send can block the main thread, here to one second.
    const timeval patience{.tv_sec = kSendPatience / 1000, .tv_usec = 0};
    setsockopt(socket_, SOL_SOCKET, SO_SNDTIMEO, &patience, sizeof patience);
    if (connect(socket_, reinterpret_cast<const sockaddr*>(&server), sizeof server) != 0 &&
        errno != EINPROGRESS) {
        Close();
        return false;
    }
    // On a non-blocking socket the receiver's recv would fail at once when nothing is there, and
    // RecvLoop would take that for a loss.
    fcntl(socket_, F_SETFL, 0);  // only the connecting must not block

    listener_ = std::move(func);
    answer_ = std::move(tccCallback);
    connecting_ = true;
    withoutThread_ = bCloseThread;
    connectUntil_ = MainLoop::instance().realTime() + iTime / 1000.0;
    if (answer_) return true;

    pollfd done{.fd = socket_, .events = POLLOUT, .revents = 0};
    poll(&done, 1, iTime);
    // With its deadline gone, SettleConnect can't put off the decision.
    connectUntil_ = 0;
    SettleConnect();
    if (!connected_) logError("no connection to {}:{}", strSvrIP, iPort);
    return connected_;
}

// The connection or the time-out, whichever comes first. An attempt that the server refused waits for its
// time-out.
void zqSoket::SettleConnect() {
    const bool connected = reachedPeer(socket_);
    if (!connected && MainLoop::instance().realTime() < connectUntil_) return;

    // Taken out first, because Close clears answer_ and the handler may itself connect again.
    const auto result = std::exchange(answer_, nullptr);
    const auto report = [&](bool worked) {
        return guarded("the answer to a connection", [&] { result(worked); });
    };
    const Ref<zqSoket> self = this;
    if (connected) {
        connecting_ = false;
        connected_ = true;
        if (!withoutThread_) receiver_.start(socket_, blockLength_);
    } else {
        Close();
    }
    // If the answer to a success fails, the connection is given up and the same handler hears
    // false. A failure is told once.
    if (!report(connected) && connected && self) {
        Close();
        report(false);
    }
}

// The order matters: the shutdown wakes the thread from recv, stop joins it, and only then is the
// descriptor given back. Closed earlier, its number could be reused while the thread still reads
// from it. An answer still awaited is dropped untold.
void zqSoket::Close() {
    if (socket_ < 0) return;
    shutdown(socket_, SHUT_RDWR);
    receiver_.stop();
    close(std::exchange(socket_, -1));
    connecting_ = connected_ = false;
    answer_ = nullptr;
}

void zqSoket::f_Update() {
    const Ref<zqSoket> self = this;
    if (connecting_) SettleConnect();
    // The answer may have destroyed this.
    if (self) receiver_.tell(listener_);
}

std::string zqSoket::f_CreateSocketPack(int wAssistantCmd, std::string_view bBodyBuf, int iServerType,
                                        int byVar) const {
    NetMsgHead head;
    head.byVar = byVar;
    head.byHostCmd = iServerType;
    // Keeps the lower 16 bits: 0x12345 is sent as 0x2345.
    head.wAssistantCmd = forWebPlayer_ ? wAssistantCmd : wAssistantCmd & 0xFFFF;
    return SocketPackTools::PackBody(head, bBodyBuf);
}

int zqSoket::f_SendBuf(int wAssistantCmd, std::string_view bBodyBuf, int iServerType, int byVar) {
    return f_Send(f_CreateSocketPack(wAssistantCmd, bBodyBuf, iServerType, byVar));
}

int zqSoket::f_Send(std::string_view bytes) {
    pollfd ready{.fd = socket_, .events = POLLOUT | POLLRDHUP, .revents = 0};
    // f_TestSocket comes first, since poll ignores a descriptor of -1 and would sleep the whole
    // second. Any flag beside POLLOUT means that the peer has hung up or the socket failed;
    // nothing has been sent by then.
    if (!f_TestSocket() || poll(&ready, 1, kSendPatience) <= 0 || ready.revents != POLLOUT)
        return zqSocketCode::SOCKET_ERROR;
    for (auto rest = bytes; !rest.empty();) {
        // It may take only part of the bytes, hence the loop. Without MSG_NOSIGNAL a closed peer
        // would raise SIGPIPE, which by default ends the process.
        const auto sent = TEMP_FAILURE_RETRY(send(socket_, rest.data(), rest.size(), MSG_NOSIGNAL));
        if (sent < 0) {
            logWarning("sending failed: {}", std::strerror(errno));
            // Further sends are refused, but socket_ stays open, so Close must come before the
            // next Connect.
            connected_ = false;  // half a packet may be out
            return zqSocketCode::SOCKET_SEND_FAIL;
        }
        rest.remove_prefix(sent);
    }
    return static_cast<int>(bytes.size());
}

bool zqBufSoket::Connect(const std::string& strSvrIP, int iPort, SocketRecvCallback func,
                         Callback<bool> tccCallback, int iRecvBufLen, int iTime) {
    if (iRecvBufLen <= 0 || iRecvBufLen > SocketPackTools::kLongestReceived) return false;
    // Set before connecting, as SettleConnect passes it to the receiver, possibly within the call
    // below.
    blockLength_ = iRecvBufLen;
    return zqSoket::Connect(strSvrIP, iPort, std::move(func), std::move(tccCallback), iTime);
}

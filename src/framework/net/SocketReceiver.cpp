/*
 * Turns the byte stream of a socket into packets and tells them on the main thread. RecvLoop, on
 * its own thread, reads into buffer_ and lets cut append the whole packets to arrived_; tell takes
 * that batch under the lock and calls the listener without it. While the thread runs, buffer_ and
 * held_ are its own. The socket must be shut down before stop, or the join waits for the peer.
 */
#include "framework/net/SocketReceiver.h"

#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <utility>

#include "engine/Log.h"
#include "framework/net/ReadBuf.h"

namespace {
void tellPacket(const SocketRecvCallback& func, std::string_view packet) {
    const auto& head = ReadBuf(packet).f_ReadObj<NetMsgHead>();
    // wLen also counts the 16 bytes of head behind wTemp: 20 means a body of 4 bytes, and anything
    // below 16 an empty one.
    const SockHead stHead{.iBodyLen = std::max<int>(0, head.wLen - SocketPackTools::HEADLEN),
                          .iPackType = head.wAssistantCmd};
    try {
        func.callHeld(head.wTemp, stHead, packet.substr(sizeof head, stHead.iBodyLen));
    } catch (...) {  // only then it needs a name, which takes as long as telling it
        guarded(fmt::format("the packet {}", stHead.iPackType), [] { throw; });
    }
}
}  // namespace

void SocketReceiver::start(int socket, int blockLength) {
    // Set before the thread exists, which uses both without the lock.
    held_ = 0;
    blockLength_ = blockLength;
    thread_ = std::thread([this, socket] { RecvLoop(socket); });
}

void SocketReceiver::stop() {
    if (thread_.joinable()) thread_.join();
    arrived_.result = 0;
    // This also shows tell that a handler has closed the connection meanwhile.
    lost_ = false;
}

void SocketReceiver::RecvLoop(int socket) {
    int result = 0;
    while (result >= 0) {
        const auto received = TEMP_FAILURE_RETRY(recv(socket, room().data(), room().size(), 0));
        if (received > 0)
            result = cut(received);
        else
            result = held_ < sizeof(NetMsgHead::wTemp) || blockLength_ ? zqSocketCode::kLost
                                                                       : zqSocketCode::kLostInside;
    }
    shutdown(socket, SHUT_RDWR);
    const std::scoped_lock guard(lock_);
    arrived_.result = result;
}

int SocketReceiver::cut(std::size_t received) {
    const std::string_view stream(buffer_.data(), held_ + received);
    std::size_t whole = 0;
    int next;
    // Ends at a packet that isn't whole, at a length that can't be told yet (0), or at a negative
    // code. Of 50 bytes with two packets of 20, whole becomes 40 and held_ 10.
    while ((next = SocketPackTools::packetLength(stream.substr(whole), blockLength_)) > 0 &&
           whole + next <= stream.size())
        whole += next;
    // Packets before a malformed one are still handed over.
    if (whole > 0) {
        const std::scoped_lock guard(lock_);
        arrived_.packets += stream.substr(0, whole);
    }
    held_ = stream.size() - whole;
    std::copy(stream.begin() + whole, stream.end(), buffer_.begin());
    return next;
}

SocketReceiver::Arrived SocketReceiver::take() {
    spare_.clear();
    const std::scoped_lock guard(lock_);
    // The result goes back to 0, so a loss is taken once.
    return std::exchange(arrived_, {std::move(spare_), 0});
}

// Whoever hears a packet may close the connection, open the next one, or destroy this.
void SocketReceiver::tell(const SocketRecvCallback& listener) {
    const Ref<SocketReceiver> self = this;
    const auto func = listener;
    // Copied like the listener, since a handler may start the next connection with another length.
    const int blockLength = blockLength_;
    auto arrived = take();
    if (arrived.result < 0) lost_ = true;
    for (std::string_view rest = arrived.packets; !rest.empty();) {
        const auto packet = rest.substr(0, SocketPackTools::packetLength(rest, blockLength));
        rest.remove_prefix(packet.size());
        if (blockLength)
            guarded("a block of bytes", [&] { func(0, {}, packet); });
        else
            tellPacket(func, packet);
    }
    if (!self) return;
    spare_ = std::move(arrived.packets);
    if (arrived.result < 0 && lost_)  // and nobody has closed it meanwhile
        guarded("the handler of a lost connection", [&] { func(arrived.result, {}, {}); });
}

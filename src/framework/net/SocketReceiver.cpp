#include "framework/net/SocketReceiver.h"

#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <string_view>
#include <utility>

#include "framework/net/SocketPackTools.h"

void SocketReceiver::f_Start(int socket, int iRecvBufLen) {
    held_ = 0;
    iRecvBufLen_ = iRecvBufLen;
    thread_ = std::thread([this, socket] { RecvLoop(socket); });
}

void SocketReceiver::f_Stop() {
    if (thread_.joinable()) thread_.join();
    arrived_.iResult = 0;
}

SocketReceiver::Arrived SocketReceiver::f_Take(std::string spare) {
    spare.clear();
    const std::scoped_lock guard(lock_);
    return std::exchange(arrived_, {std::move(spare), 0});
}

void SocketReceiver::RecvLoop(int socket) {
    int result = 0;
    while (result >= 0) {
        const auto room = f_Room();
        const auto received = TEMP_FAILURE_RETRY(recv(socket, room.data(), room.size(), 0));
        if (received > 0)
            result = f_Cut(received);
        else
            result = held_ < sizeof(NetMsgHead::wTemp) || iRecvBufLen_ ? zqSocketCode::kLost
                                                                       : zqSocketCode::kLostInside;
    }
    shutdown(socket, SHUT_RDWR);
    const std::scoped_lock guard(lock_);
    arrived_.iResult = result;
}

int SocketReceiver::f_Cut(std::size_t received) {
    const std::string_view stream(aRecvBuf_.data(), held_ + received);
    std::size_t whole = 0;
    int next;
    while ((next = SocketPackTools::f_GetPackLen(stream.substr(whole), iRecvBufLen_)) > 0 &&
           whole + next <= stream.size())
        whole += next;
    if (whole > 0) {
        const std::scoped_lock guard(lock_);
        arrived_.packets += stream.substr(0, whole);
    }
    held_ = stream.size() - whole;
    std::copy(stream.begin() + whole, stream.end(), aRecvBuf_.begin());
    return next;
}

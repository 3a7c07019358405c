#pragma once
#include <array>
#include <mutex>
#include <span>
#include <string>
#include <string_view>
#include <thread>

#include "engine/Callback.h"
#include "framework/net/SocketPackTools.h"

// Hears each packet: how long it is, what it is, and its body, which is gone after the call. When no more
// will follow it hears the reason, a zqSocketCode, in place of a length.
using SocketRecvCallback = Callback<int, const SockHead&, std::string_view>;

// The receiving side of a connection. A thread of its own cuts what arrives into packets and hands the whole
// ones over under one lock; the main thread tells them.
class SocketReceiver : public Target {
public:
    ~SocketReceiver() override { stop(); }

    // With a block length the stream consists of blocks of that many bytes, without heads.
    void start(int socket, int blockLength = 0);
    // Waits for the thread, which ends as soon as its socket is shut down. What it handed over is still told.
    void stop();
    void tell(const SocketRecvCallback& func);
    // Whether the connection was lost, as was told.
    bool lost() const { return lost_; }

    // What the thread does with each piece of the stream: it lays it into the room, and cuts off the packets
    // that are whole now. Gives a negative code when nothing more can be read.
    std::span<char> room() { return std::span(buffer_).subspan(held_); }
    int cut(std::size_t received);

private:
    struct Arrived {
        std::string packets;  // one behind the other
        int result = 0;       // why no more will follow
    };
    void RecvLoop(int socket);
    Arrived take();

    std::array<char, 65536> buffer_;
    std::size_t held_ = 0;  // bytes of a packet that isn't whole yet
    int blockLength_ = 0;
    bool lost_ = false;
    std::thread thread_;

    std::mutex lock_;  // guards arrived_ alone
    Arrived arrived_;
    std::string spare_;  // memory for what arrives next
};

#pragma once
#include <array>
#include <mutex>
#include <span>
#include <string>
#include <thread>

// The receiving side of a connection. A thread of its own cuts what arrives into packets and hands the whole
// ones over under one lock; it runs no code of the game.
class SocketReceiver {
public:
    ~SocketReceiver() { f_Stop(); }

    // With a block length the stream consists of blocks of that many bytes, without heads.
    void f_Start(int socket, int iRecvBufLen = 0);
    // Waits for the thread, which ends as soon as its socket is shut down. The packets it handed over stay.
    void f_Stop();

    struct Arrived {
        std::string packets;  // one behind the other, as they came
        int iResult = 0;      // why no more will follow
    };
    // Takes all that was handed over, in exchange for a string whose memory can be filled next.
    Arrived f_Take(std::string spare);

    // What the thread does with each piece of the stream: it lays it into f_Room, and hands over the packets
    // that it makes whole. Gives a negative code when nothing more can be read.
    std::span<char> f_Room() { return std::span(aRecvBuf_).subspan(held_); }
    int f_Cut(std::size_t received);

private:
    void RecvLoop(int socket);

    std::array<char, 65536> aRecvBuf_;
    std::size_t held_ = 0;  // bytes of a packet that isn't whole yet
    int iRecvBufLen_ = 0;
    std::thread thread_;

    std::mutex lock_;  // guards arrived_ alone
    Arrived arrived_;
};

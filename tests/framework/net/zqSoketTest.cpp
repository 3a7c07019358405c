/*
 * Runs the client connection against a real server socket on the loopback address. Peer plays the
 * server with blocking calls, while the client makes progress only when f_Update is called, so the
 * tests alternate between the two. Packets, errors and the outcome of connecting are written to
 * one string, which hears waits for, compares and empties. Timeouts follow the main loop's clock,
 * which the tests move by hand.
 */
#include <arpa/inet.h>
#include <fcntl.h>
#include <gtest/gtest.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

#include "engine/MainLoop.h"
#include "framework/net/Hex.h"
#include "framework/net/zqSoket.h"
#include "standin/Patience.h"

namespace {
// A server of plain sockets on this machine.
class Peer {
public:
    explicit Peer(int backlog = 8) {
        // Port 0 lets the system pick a free one, and getsockname then tells which it was, so test
        // runs don't collide over a fixed number.
        sockaddr_in place{
            .sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
        socklen_t size = sizeof place;
        bind(listener_, reinterpret_cast<sockaddr*>(&place), size);
        listen(listener_, backlog);
        getsockname(listener_, reinterpret_cast<sockaddr*>(&place), &size);
        port = ntohs(place.sin_port);
    }
    ~Peer() {
        hangUp();
        close(listener_);
    }
    void accept() {
        // Blocks until a client is there. The system completes connections on its own once the
        // socket listens, so accept may come after Connect in the same thread.
        client_ = ::accept(listener_, nullptr, nullptr);
        const int on = 1;
        // Without this, small writes could be held back and merged, and the tests that split
        // packets would lose their splits.
        setsockopt(client_, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
    }
    // If the client has already closed, the flag turns the signal that would end the process into
    // an ordinary error.
    void send(std::string_view bytes) { ::send(client_, bytes.data(), bytes.size(), MSG_NOSIGNAL); }
    // Empty when the client hung up.
    std::string receive(std::size_t size) {
        std::string bytes(size, '\0');
        // MSG_WAITALL waits for the full size unless the connection ends first. An error gives -1,
        // which is raised to 0 so that it also reads as empty.
        bytes.resize(std::max<ssize_t>(0, recv(client_, bytes.data(), size, MSG_WAITALL)));
        return bytes;
    }
    void hangUp() {
        // Setting -1 makes a second call harmless, which matters because the destructor calls it
        // again.
        if (client_ >= 0) close(std::exchange(client_, -1));
    }

    int port = 0;

private:
    int listener_ = socket(AF_INET, SOCK_STREAM, 0);
    int client_ = -1;
};

// The first two bytes count what follows them: 16 for the rest of the head, plus the body. So
// kEmpty says 0x10 and has 18 bytes, while kAbc says 0x13 and has 21. The last head field is the
// command, 10000 and 30100.
const std::string kEmpty = hex("10 00  08 00 00 00  10 00 00 00  06 00 00 00  10 27 00 00");
const std::string kAbc = hex("13 00  08 00 00 00  13 00 00 00  06 00 00 00  94 75 00 00  61 62 63");

struct zqSoketTest : testing::Test, Target {
    Peer peer;
    zqSoket client;
    std::string heard;

    SocketRecvCallback listener() {
        return {this, [this](int result, const SockHead& head, std::string_view body) {
                    heard += fmt::format("{} {} {};", result, head.iPackType, body);
                }};
    }
    Callback<bool> answer() {
        return {this, [this](bool worked) { heard += worked ? "connected;" : "failed;"; }};
    }
    void connect() {
        ASSERT_TRUE(client.Connect("127.0.0.1", peer.port, listener(), answer(), 2000));
        peer.accept();
        EXPECT_TRUE(hears("connected;"));
    }
    // Waits for the length rather than for equal text, so a wrong message of the same size ends
    // the wait and shows up in the comparison. The string is emptied either way.
    bool hears(const std::string& expected) {
        comesTrue([&] {
            client.f_Update();
            return heard.size() >= expected.size();
        });
        EXPECT_EQ(heard, expected);
        return std::exchange(heard, {}) == expected;
    }
};

TEST_F(zqSoketTest, CutsPacketsWhereverTheStreamIsSplit) {
    connect();
    const auto stream = kAbc + kEmpty + kAbc;
    // The stream has 60 bytes, and each position is tried, inside the length, the head and the
    // body as well as between packets. At 60 the second part is empty.
    for (std::size_t split = 1; split <= stream.size(); ++split) {
        peer.send(stream.substr(0, split));
        letOthersFinish();
        peer.send(stream.substr(split));
        ASSERT_TRUE(hears("19 30100 abc;16 10000 ;19 30100 abc;")) << split;
    }
    for (const char byte : stream) peer.send({&byte, 1});
    EXPECT_TRUE(hears("19 30100 abc;16 10000 ;19 30100 abc;"));
}

TEST_F(zqSoketTest, ReportsWhyNoMorePacketsFollow) {
    // Builds a head of 18 bytes from the two lengths it contains: the one in front that cuts the
    // stream, and the one inside that the body is measured by.
    const auto head = [](const std::string& wTemp, const std::string& wLen) {
        return hex(wTemp + " 08 00 00 00 " + wLen + " 06 00 00 00 94 75 00 00");
    };
    // An end between packets or after a single byte of the next length gives -99, an end within a
    // packet -98. The largest length accepted is 20480, a body of 20464; 20481 gives -98 from the
    // two bytes alone. A length of 15 is less than the head needs and gives -96. With an inner
    // length of 17 the body is 17 - 16 = 1 byte.
    const struct {
        std::string bytes;
        bool hangsUp;
        std::string expected;
    } cases[] = {
        {kAbc, true, "19 30100 abc;-99 0 ;"},
        {kAbc + hex("10"), true, "19 30100 abc;-99 0 ;"},
        {kAbc.substr(0, 20), true, "-98 0 ;"},
        {head("00 50", "00 50 00 00") + std::string(20464, 'x'), true,
         fmt::format("20480 30100 {:x<20464};-99 0 ;", "")},
        {hex("01 50"), false, "-98 0 ;"},
        {kAbc + hex("0F 00"), false, "19 30100 abc;-96 0 ;"},
        // Heads that disagree with the length before them.
        {head("12 00", "11 00 00 00") + "ab", true, "18 30100 a;-99 0 ;"},
        {head("12 00", "13 00 00 00") + "ab", false, "-96 0 ;"},
        {head("12 00", "00 00 00 00") + "ab", true, "18 30100 ;-99 0 ;"},
    };
    for (const auto& [bytes, hangsUp, expected] : cases) {
        connect();
        peer.send(bytes);
        if (hangsUp) peer.hangUp();
        EXPECT_TRUE(hears(expected));
        EXPECT_FALSE(client.f_TestSocket());
        // After any of these endings the client counts as unconnected, and the server reads
        // nothing more from it. Close must still be called before the next round can connect.
        EXPECT_EQ(client.f_Send(kEmpty), -1);
        EXPECT_EQ(peer.receive(1), "");
        client.Close();
        peer.hangUp();
    }
}

TEST_F(zqSoketTest, SendsPacketsWithTheirHead) {
    EXPECT_EQ(client.f_Send(kEmpty), -1);
    connect();
    EXPECT_TRUE(client.f_TestSocket());
    // The result is the size of the whole packet, 16 + 2 bytes without a body.
    EXPECT_EQ(client.f_SendBuf(10000, "", 6, 8), 18);
    EXPECT_EQ(client.f_SendBuf(30100, "abc", 6, 8), 21);
    EXPECT_EQ(peer.receive(39), kEmpty + kAbc);

    // The command follows the 2-byte length and three fields of 4 bytes, so it starts at 14.
    const auto command = [](const std::string& packet) { return packet.substr(14, 4); };
    // 70000 is 0x11170. By default only the lower 16 bits are sent, leaving 0x1170; a connection
    // created with true sends the full number.
    EXPECT_EQ(command(client.f_CreateSocketPack(70000, "", 6, 8)), hex("70 11 00 00"));
    EXPECT_EQ(command(zqSoket(true).f_CreateSocketPack(70000, "", 6, 8)), hex("70 11 01 00"));
    // 65519 + 16 = 65535 is the most that the 2-byte length can express. One byte more must throw
    // rather than wrap to 0.
    EXPECT_EQ(client.f_CreateSocketPack(1, std::string(65519, 'x'), 6, 8).substr(0, 2), hex("FF FF"));
    EXPECT_THROW(client.f_CreateSocketPack(1, std::string(65520, 'x'), 6, 8), std::length_error);
}

TEST_F(zqSoketTest, RefusesToConnectWithoutAddressListenerOrClose) {
    // The address has to be numeric; names are not looked up.
    EXPECT_FALSE(client.Connect("localhost", peer.port, listener(), answer(), 2000));
    EXPECT_FALSE(client.Connect("127.0.0.1", peer.port, {}, answer(), 2000));
    connect();
    // An open connection isn't replaced; it takes Close to connect anew.
    EXPECT_FALSE(client.Connect("127.0.0.1", peer.port, listener(), answer(), 2000));
    client.Close();
    connect();
}

TEST_F(zqSoketTest, AnAttemptIsSettledOnceOrWithdrawn) {
    Peer busy(0);  // the second and all later ones wait in vain
    // These fill the server's queue, so that the client's attempt stays open. They are not
    // updated, so they write nothing to the string.
    zqSoket others[3];
    for (auto& other : others) other.Connect("127.0.0.1", busy.port, listener(), answer(), 1000000);
    ASSERT_TRUE(client.Connect("127.0.0.1", busy.port, listener(), answer(), 2000));
    // The limit is 2000 milliseconds: nothing at 1.9 seconds, the failure at 2.1. The second
    // update after that must not report it again.
    MainLoop::instance().advance(1.9);
    client.f_Update();
    EXPECT_EQ(heard, "");
    MainLoop::instance().advance(0.2);
    client.f_Update();
    client.f_Update();
    EXPECT_EQ(heard, "failed;");

    ASSERT_TRUE(client.Connect("127.0.0.1", busy.port, listener(), answer(), 2000));
    // Close withdraws the attempt without an answer, so the string still holds only the first
    // failure.
    client.Close();
    MainLoop::instance().advance(3);
    client.f_Update();
    EXPECT_EQ(heard, "failed;");
}

TEST_F(zqSoketTest, AHandlerThatFailsOnSuccessIsToldOfAFailure) {
    client.Connect("127.0.0.1", peer.port, listener(),
                   {this,
                    [this](bool worked) {
                        heard += worked ? "connected;" : "failed;";
                        if (worked) throw std::runtime_error("no page");
                    }},
                   2000);
    // The exception undoes the success: the handler is called again with false, and the connection
    // is given up.
    EXPECT_TRUE(hears("connected;failed;"));
    EXPECT_FALSE(client.f_TestSocket());
}

TEST_F(zqSoketTest, WaitsForTheConnectionWithoutAHandler) {
    EXPECT_TRUE(client.Connect("127.0.0.1", peer.port, listener(), {}, 2000));
    peer.accept();
    // The packet may be there before the client has noticed that it is connected. It must be kept
    // although there is no handler to tell.
    peer.send(kAbc);
    EXPECT_TRUE(hears("19 30100 abc;"));
}

// The server's last words, such as why it ends the connection, come through.
TEST_F(zqSoketTest, TellsWhatArrivedBeforeItWasClosed) {
    connect();
    peer.send(kAbc);
    // The packet hasn't been read yet at this point; the updates that follow still hand it over.
    client.Close();
    EXPECT_TRUE(hears("19 30100 abc;"));
}

TEST_F(zqSoketTest, AListenerMayDestroyItsConnection) {
    auto doomed = std::make_unique<zqSoket>();
    doomed->Connect("127.0.0.1", peer.port,
                    {this,
                     [&](int, const SockHead&, std::string_view body) {
                         // The connection is gone before the body is used, so the bytes in view
                         // must outlive it, and f_Update may not touch its object after the call.
                         doomed.reset();
                         heard += body;
                     }},
                    {}, 2000);
    peer.accept();
    peer.send(kAbc);
    while (doomed) doomed->f_Update();
    EXPECT_EQ(heard, "abc");
}

TEST_F(zqSoketTest, ABlockConnectionHearsBlocks) {
    // Cuts the stream into blocks of the given size, here 8 bytes, without looking for heads. The
    // listener therefore gets result 0 and a head whose type is 0.
    zqBufSoket blocks;
    ASSERT_TRUE(blocks.Connect("127.0.0.1", peer.port, listener(), answer(), 8, 2000));
    peer.accept();
    peer.send("12345678abcdefgh");
    const std::string expected = "connected;0 0 12345678;0 0 abcdefgh;";
    while (heard.size() < expected.size()) blocks.f_Update();
    EXPECT_EQ(heard, expected);
}
}  // namespace

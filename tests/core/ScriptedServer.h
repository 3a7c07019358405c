#pragma once
#include <gtest/gtest.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <functional>
#include <map>
#include <string>
#include <thread>
#include <vector>

#include "core/data/DataPool.h"
#include "core/data/GloConfig.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"
#include "core/net/LoginMessages.h"
#include "engine/MainLoop.h"

// A server that says what the test tells it to, and remembers what it hears:
//
//     GameServer server;
//     server.logIn();
//     DataPool::m_BaseGoodsPool->f_Use(kPotion, 3, callbacks);
//     server.expect(CS_UseItem, kPotion, 3);
//     server.say(SC_ItemRemove, kPotion);
//     server.answer(CS_UseItem);
//
// The client has heard what it was told when the call returns. Time passes only by MainLoop::advance.
class ScriptedServer : public Target {
public:
    explicit ScriptedServer(std::function<BaseSocket&()> client) : client_(std::move(client)) {
        comeBack();
        MainLoop::instance().everyFrame("a scripted server", {this, &ScriptedServer::serve});
    }
    ~ScriptedServer() override {
        close(line_);
        close(door_);
    }

    template <class... Fields>
    void say(int command, const Fields&... fields) {
        constexpr int kEnd = 1;  // tells when the client has come so far
        const int ended = ended_;
        client_().f_AddListener(
            kEnd, this, [this](ReadBuf) { ++ended_; }, false);
        const auto pack = [](int id, const std::string& body) {
            NetMsgHead head{{}, {8}, {}, {6}, {id}};
            return SocketPackTools::PackBody(head, body);
        };
        const auto packets = pack(command, CreateSocketBuf(fields...).f_GetBuf()) + pack(kEnd, "");
        send(line_, packets.data(), packets.size(), MSG_NOSIGNAL);
        EXPECT_TRUE(until([&] {
            client_().f_Update();
            return ended_ > ended;
        })) << "the client doesn't hear "
            << command;
    }
    // The answer to a request.
    void answer(int command, int result = OR_Succeed) { say(CONTROL_CTG_OperateResult, command, result); }
    // What it does by itself when it hears a command.
    std::map<int, std::function<void()>> answers{{PING, [this] { say(PING_Reps, serverTime); }}};
    int serverTime = 1'700'000'000;

    // Waits for the next message of that kind, past all others, and gives its body.
    std::string hear(int command) {
        const auto comes = [&] {
            MainLoop::instance().frame(0);
            while (next_ < heard_.size() && heard_[next_].command != command) ++next_;
            return next_ < heard_.size();
        };
        if (until(comes)) return heard_[next_++].body;
        ADD_FAILURE() << "the client doesn't say " << command;
        return {};
    }
    // Waits for it, too; it must have exactly these fields.
    template <class... Fields>
    void expect(int command, const Fields&... fields) {
        EXPECT_EQ(hear(command), CreateSocketBuf(fields...).f_GetBuf()) << command;
    }
    auto timesHeard(int command) const { return std::ranges::count(heard_, command, &Message::command); }

    void hangUp() {
        close(std::exchange(line_, -1));
        EXPECT_TRUE(until([&] {
            client_().f_Update();
            return !client_().f_TestSocket();
        }));
    }
    void goAway() {
        close(std::exchange(door_, -1));
        hangUp();
    }
    void comeBack() {
        door_ = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK, 0);
        const int on = 1;
        setsockopt(door_, SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);
        sockaddr_in place{.sin_family = AF_INET,
                          .sin_port = htons(port_),
                          .sin_addr = {htonl(INADDR_LOOPBACK)},
                          .sin_zero = {}};
        socklen_t size = sizeof place;
        EXPECT_EQ(bind(door_, reinterpret_cast<sockaddr*>(&place), size), 0);
        listen(door_, 8);
        getsockname(door_, reinterpret_cast<sockaddr*>(&place), &size);
        port_ = ntohs(place.sin_port);
    }
    std::uint16_t port() const { return port_; }

private:
    struct Message {
        int command;
        std::string body;
    };

    // Real traffic, so real time passes, but no more than it takes.
    template <class F>
    static bool until(F done) {
        const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(10);
        while (!done()) {
            if (std::chrono::steady_clock::now() > end) return false;
            std::this_thread::yield();
        }
        return true;
    }

    void serve() {
        client_().f_Update();
        if (const int line = accept4(door_, nullptr, nullptr, SOCK_NONBLOCK); line >= 0) {
            close(std::exchange(line_, line));
            stream_.clear();
        }
        const int on = 1;  // the client holds its next message back until this one is acknowledged
        setsockopt(line_, IPPROTO_TCP, TCP_QUICKACK, &on, sizeof on);
        std::array<char, 4096> bytes;
        for (ssize_t size; (size = recv(line_, bytes.data(), bytes.size(), 0)) > 0;)
            stream_.append(bytes.data(), size);
        while (stream_.size() >= sizeof(NetMsgHead)) {
            ReadBuf packet(stream_);
            const auto head = packet.f_ReadObj<NetMsgHead>();
            const auto body = packet.f_ReadBuf(head.wTemp - SocketPackTools::HEADLEN);
            if (!body) break;
            const int command = head.wAssistantCmd;
            heard_.push_back({command, std::string(*body)});
            stream_.erase(0, sizeof head + body->size());
            if (const auto answer = answers.find(command); answer != answers.end()) answer->second();
        }
    }

    std::function<BaseSocket&()> client_;
    std::uint16_t port_ = 0;
    int door_ = -1, line_ = -1;
    std::string stream_;
    std::vector<Message> heard_;
    std::size_t next_ = 0;
    int ended_ = 0;
};

// The game server. It lets everybody in, and everything that the client knew is forgotten.
struct GameServer : ScriptedServer {
    GameServer() : ScriptedServer(GameSocket::GetInstance) {
        DataPool::f_InitPool();
        GloConfig::glo_strSvrIP = "127.0.0.1";
        GloConfig::glo_iSvrPort = port();
        login.m_PlayerId = 7;
        login.m_iServerTime = serverTime;
        answers[CS_UserLogin] = [this] { say(SC_UserLogin, login); };
    }
    ~GameServer() override {
        GameSocket::Destroy();
        ChatSocket::Destroy();  // with what waited for its connection
    }

    void logIn(Callback<int> callback = nullptr) {
        GameSocket::GetInstance().f_Login(std::move(callback));
        hear(CS_UserLogin);
    }
    void tellOf(const ScriptedServer& relation, std::uint64_t ticket = 1) {
        say(SC_RelationServer, htonl(INADDR_LOOPBACK), relation.port(), ticket);
    }
    UserLoginRet login{};
};

// The relation server. It lets everybody in whom the game server has told of it.
struct RelationServer : ScriptedServer {
    RelationServer() : ScriptedServer(ChatSocket::GetInstance) {
        answers[CR_Login] = [this] { say(RC_Login, int{OR_Succeed}); };
    }
    ~RelationServer() override { ChatSocket::Destroy(); }
};

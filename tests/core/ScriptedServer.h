#pragma once
#include <gtest/gtest.h>
#include <netinet/in.h>

#include <algorithm>
#include <functional>
#include <iterator>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "core/Messages.h"
#include "core/data/DataPool.h"
#include "core/data/GloConfig.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"
#include "core/net/LoginMessages.h"
#include "core/net/SocketCommand.h"
#include "engine/MainLoop.h"
#include "standin/Patience.h"
#include "standin/PuppetServer.h"

// A server that says what the test tells it to, and remembers what it hears:
//
//     GameServer server;
//     server.logIn();
//     DataPool::m_BaseGoodsPool->f_Use(kPotion, 3, callbacks);
//     server.expect(CS_UseItem, kPotion, 3);
//     server.say(SC_ItemRemove, kPotion);
//     server.answer(CS_UseItem);
//
// The client has heard what it was told when the call returns, and so have its pages. Time passes only by
// MainLoop::advance.
class ScriptedServer : public Target {
public:
    explicit ScriptedServer(std::function<BaseSocket&()> client)
        : client_(client), server_(std::move(client)) {
        MainLoop::instance().everyFrame("a scripted server", {this, &ScriptedServer::serve});
    }

    template <class... Fields>
    void say(int command, const Fields&... fields) {
        EXPECT_TRUE(server_.say(command, CreateSocketBuf(fields...)))
            << "the client doesn't hear " << command;
        tellAll();
    }
    // The same for several things that come at once.
    template <class... Fields>
    void begin(int command, const Fields&... fields) {
        server_.begin(command, CreateSocketBuf(fields...));
    }
    void finish() {
        EXPECT_TRUE(server_.finish()) << "the client doesn't hear that";
        tellAll();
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
        if (comesTrue(comes)) return heard_[next_++].body;
        ADD_FAILURE() << "the client doesn't say " << command;
        return {};
    }
    // The next one that the test has to answer; nothing when the client has said no more.
    std::optional<PuppetServer::Message> hearNext() {
        for (int frame = 0; frame < 3; ++frame) MainLoop::instance().frame(0);
        while (next_ < heard_.size() && answers.contains(heard_[next_].command)) ++next_;
        return next_ < heard_.size() ? std::optional(heard_[next_++]) : std::nullopt;
    }
    // Waits for it, too; it must have exactly these fields.
    template <class... Fields>
    void expect(int command, const Fields&... fields) {
        EXPECT_EQ(hear(command), CreateSocketBuf(fields...).f_GetBuf()) << command;
    }
    auto timesHeard(int command) const {
        return std::ranges::count(heard_, command, &PuppetServer::Message::command);
    }

    void hangUp() { EXPECT_TRUE(server_.hangUp()); }
    void goAway() { EXPECT_TRUE(server_.goAway()); }
    void comeBack() { server_.comeBack(); }
    std::uint16_t port() const { return static_cast<std::uint16_t>(server_.port()); }

private:
    // What follows for the rest of the client, as in each step of the game.
    static void tellAll() {
        gameMessages().f_Update();
        uiMessages().f_Update();
    }
    void serve() {
        const double now = MainLoop::instance().realTime();  // its clock goes on
        second_ += now - std::exchange(seen_, now);
        serverTime += static_cast<int>(second_);
        second_ -= static_cast<int>(second_);
        client_().f_Update();
        tellAll();
        std::ranges::move(server_.hear(), std::back_inserter(heard_));
        while (answered_ < heard_.size()) {
            const auto answer = answers.find(heard_[answered_++].command);
            if (answer != answers.end()) answer->second();
        }
    }

    std::function<BaseSocket&()> client_;
    PuppetServer server_;
    std::vector<PuppetServer::Message> heard_;
    std::size_t next_ = 0, answered_ = 0;
    double seen_ = MainLoop::instance().realTime(), second_ = 0;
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

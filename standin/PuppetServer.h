#pragma once
#include <functional>
#include <string>
#include <vector>

#include "core/net/BaseSocket.h"
#include "standin/Network.h"

// A server on the thread of its only client. It says what it is told to, and hears when it is asked to.
class PuppetServer {
public:
    explicit PuppetServer(std::function<BaseSocket&()> client);

    int port() const { return network_.port(0); }
    bool isCalled();  // the client is on the line

    // The client has heard it when this returns, or else it hears nothing any more, and this gives false.
    bool say(int command, const CreateSocketBuf& body = {});
    // The same for several things that come at once.
    void begin(int command, const CreateSocketBuf& body);
    bool finish();
    struct Message {
        int command;
        std::string body;
    };
    std::vector<Message> hear();  // what the client has said since

    // These return when the client knows.
    bool hangUp();
    bool goAway();
    void comeBack() { network_.setDown(0, false); }

private:
    std::function<BaseSocket&()> client_;
    Network network_;
    std::vector<Message> heard_;
};

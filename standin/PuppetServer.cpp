/*
 * Plays a server for a client on the same thread, so nothing moves unless the loops here serve the
 * network and update the client in turn. What the client says gathers in heard_ until hear() takes
 * it out.
 */
#include "standin/PuppetServer.h"

#include <memory>
#include <utility>

#include "standin/Patience.h"

PuppetServer::PuppetServer(std::function<BaseSocket&()> client) : client_(std::move(client)) {
    network_.listen(0, [this](Line& line) {
        line.hear([this](int command, ReadBuf body) {
            heard_.push_back({command, std::string(body.f_ReadBufToEnd())});
        });
    });
}

bool PuppetServer::isCalled() {
    bool isCalled = false;
    network_.serve();
    network_.forEach(0, [&](const Line&) { isCalled = true; });
    return isCalled;
}

bool PuppetServer::say(int command, const CreateSocketBuf& body) {
    begin(command, body);
    return finish();
}

void PuppetServer::begin(int command, const CreateSocketBuf& body) {
    network_.forEach(0, [&](Line& line) { line.tell(command, body); });
}

// The end mark goes out behind all that was begun, so once the client hears it, it has heard the
// rest too.
bool PuppetServer::finish() {
    constexpr int kEnd = 1;  // tells when the client has come so far
    // Shared with the listener, which may still be there after this has given up waiting.
    const auto isHeard = std::make_shared<bool>();
    client_().f_AddListener(
        kEnd, &client_(), [=](ReadBuf) { *isHeard = true; }, false);
    begin(kEnd, {});
    return comesTrue([&, isOver = false]() mutable {
        network_.serve();
        client_().f_Update();
        return std::exchange(isOver, *isHeard);  // an answer is told once nothing more comes
    });
}

std::vector<PuppetServer::Message> PuppetServer::hear() {
    network_.serve();
    return std::exchange(heard_, {});
}

bool PuppetServer::hangUp() {
    network_.drop(0);
    const bool isKnown = comesTrue([this] {
        network_.serve();
        client_().f_Update();
        return !client_().f_TestSocket();
    });
    heard_.clear();  // what was still on the way is lost
    return isKnown;
}

bool PuppetServer::goAway() {
    // Down before hanging up, so that the client can't get back on the line meanwhile.
    network_.setDown(0, true);
    return hangUp();
}

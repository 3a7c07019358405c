#pragma once
#include <arpa/inet.h>
#include <fmt/format.h>
#include <unistd.h>

#include <functional>
#include <latch>
#include <map>
#include <string>
#include <thread>
#include <vector>

// A web server of plain sockets on this machine. It sends for each path what the test laid down, word for
// word, and leaves the rest of the world waiting.
class WebServer {
public:
    WebServer() {
        sockaddr_in address{
            .sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
        socklen_t size = sizeof address;
        bind(listener_, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener_, 16);
        getsockname(listener_, reinterpret_cast<sockaddr*>(&address), &size);
        port = ntohs(address.sin_port);
        visitors_.emplace_back([this] { accept(); });
    }
    ~WebServer() {
        shutdown(listener_, SHUT_RDWR);
        visitors_.front().join();
        for (const int visitor : sockets_) shutdown(visitor, SHUT_RDWR);
        for (auto visitor = visitors_.begin() + 1; visitor != visitors_.end(); ++visitor) visitor->join();
        for (const int visitor : sockets_) close(visitor);
        close(listener_);
    }
    std::string url(const std::string& path) const {
        return fmt::format("http://127.0.0.1:{}/{}", port, path);
    }

    std::map<std::string, std::string> answers;
    std::latch* visitors = nullptr;  // nobody is answered before all of them are here
    std::function<void(int)> greet;  // talks to a visitor in another way
    int port = 0;

private:
    void accept() {
        for (int visitor; (visitor = ::accept(listener_, nullptr, nullptr)) >= 0;) {
            sockets_.push_back(visitor);
            visitors_.emplace_back([this, visitor] { greet ? greet(visitor) : serve(visitor); });
        }
    }
    void serve(int visitor) const {
        std::string request(4096, '\0');
        const auto size = recv(visitor, request.data(), request.size(), 0);
        if (size < 5) return;
        if (visitors) visitors->arrive_and_wait();
        const auto answer = answers.find(request.substr(5, request.find(' ', 5) - 5));
        if (answer == answers.end()) return;
        send(visitor, answer->second.data(), answer->second.size(), MSG_NOSIGNAL);
        shutdown(visitor, SHUT_WR);
    }

    int listener_ = socket(AF_INET, SOCK_STREAM, 0);
    std::vector<int> sockets_;
    std::vector<std::thread> visitors_;
};

#include <arpa/inet.h>
#include <openssl/ssl.h>
#include <unistd.h>

#include <latch>
#include <map>
#include <thread>

#include "TestApp.h"
#include "engine/Http.h"
#include "engine/MainLoop.h"

namespace {
// A web server of plain sockets on this machine. It sends for each path what the test laid down, word for
// word, and leaves the rest of the world waiting.
class WebServer {
public:
    explicit WebServer(SSL_CTX* tls = nullptr) : tls_(tls) {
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
    int port = 0;

private:
    void accept() {
        for (int visitor; (visitor = ::accept(listener_, nullptr, nullptr)) >= 0;) {
            sockets_.push_back(visitor);
            visitors_.emplace_back([this, visitor] { tls_ ? greet(visitor) : serve(visitor); });
        }
    }
    void greet(int visitor) const {
        SSL* session = SSL_new(tls_);
        SSL_set_fd(session, visitor);
        SSL_accept(session);
        SSL_free(session);
        shutdown(visitor, SHUT_RDWR);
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

    SSL_CTX* tls_;
    int listener_ = socket(AF_INET, SOCK_STREAM, 0);
    std::vector<int> sockets_;
    std::vector<std::thread> visitors_;
};

void wait(const HttpGet& get) {
    while (!get.finished()) TestApp::instance().advance(0);
}

TEST(Http, SaysWhatCameOrWhatWasWrong) {
    WebServer server;
    const std::string bytes("\0\r\n\xff", 4);
    server.answers = {
        {"file", "HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\n" + bytes},
        {"moved", "HTTP/1.1 302 Found\r\nLocation: /file\r\nContent-Length: 0\r\n\r\n"},
        {"missing", "HTTP/1.1 404 Not Found\r\nContent-Length: 2\r\n\r\nno"},
        {"cut", "HTTP/1.1 200 OK\r\nContent-Length: 400\r\n\r\nhalf"},
        {"trap", "HTTP/1.1 302 Found\r\nLocation: file:///etc/passwd\r\nContent-Length: 0\r\n\r\n"},
        {"large", "HTTP/1.1 200 OK\r\nContent-Length: 9000000\r\n\r\nhalf"},
        {"endless", "HTTP/1.1 200 OK\r\n\r\n" + std::string(2000, 'x')},
        {"nonsense", "good morning"},
    };
    struct Case {
        std::string url;
        int status;
        std::string body, error;
    };
    for (const auto& [url, status, body, error] : {
             Case{server.url("file"), 200, bytes, ""},
             Case{server.url("moved"), 200, bytes, ""},
             Case{server.url("missing"), 404, "no", "Not Found"},
             Case{server.url("cut"), 200, "half", "closed"},
             Case{server.url("trap"), 302, "", "protocol"},
             Case{server.url("large"), 0, "", "larger than 1000 bytes"},
             Case{server.url("endless"), 0, "", "larger than 1000 bytes"},
             Case{server.url("nonsense"), 0, "", "closed"},
             Case{"http://127.0.0.1:1/", 0, "", "refused"},
             Case{"file:///etc/passwd", 0, "", "no web address"},
         }) {
        const HttpGet get(url, {.size = 1000});
        wait(get);
        EXPECT_EQ(get.status(), status) << url;
        EXPECT_EQ(get.body(), body) << url;
        EXPECT_EQ(get.error().empty(), error.empty()) << url << ": " << get.error();
        EXPECT_NE(get.error().find(error), std::string::npos) << url << ": " << get.error();
    }
}

TEST(Http, SeveralRunAtOnce) {
    WebServer server;
    server.answers["file"] = "HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\ngold";
    std::latch visitors(5);
    server.visitors = &visitors;
    std::vector<HttpGet> gets;
    for (int i = 0; i < 5; ++i) gets.emplace_back(server.url("file"));
    std::string seen;
    const auto read = [&]() -> Routine {
        for (const auto& get : gets) {
            co_yield get;
            seen += get.body();
        }
    };
    const auto id = MainLoop::instance().start("reading", read());
    while (seen.size() < 20) TestApp::instance().advance(0);
    MainLoop::instance().cancel(id);
}

TEST(Http, GivesUpOnASilentServer) {
    WebServer server;
    const HttpGet silent(server.url("nothing"));
    HttpGet unwanted(server.url("nothing"));
    const auto dropped = std::make_unique<HttpGet>(server.url("nothing"));
    unwanted.cancel();
    EXPECT_EQ(unwanted.error(), "cancelled");
    MainLoop::instance().frame(600);  // the game stood still, not the server
    TestApp::instance().advance(28);
    EXPECT_FALSE(silent.finished());
    TestApp::instance().advance(2);
    EXPECT_EQ(silent.error(), "no answer for 30 seconds");
}

// A certificate that nobody vouches for.
std::shared_ptr<SSL_CTX> selfSigned() {
    const std::shared_ptr<EVP_PKEY> key(EVP_EC_gen("P-256"), EVP_PKEY_free);
    const std::shared_ptr<X509> certificate(X509_new(), X509_free);
    X509_gmtime_adj(X509_getm_notBefore(certificate.get()), -60);
    X509_gmtime_adj(X509_getm_notAfter(certificate.get()), 3600);
    X509_set_pubkey(certificate.get(), key.get());
    X509_sign(certificate.get(), key.get(), EVP_sha256());
    std::shared_ptr<SSL_CTX> context(SSL_CTX_new(TLS_server_method()), SSL_CTX_free);
    SSL_CTX_use_certificate(context.get(), certificate.get());
    SSL_CTX_use_PrivateKey(context.get(), key.get());
    return context;
}

TEST(Http, ChecksTheCertificate) {
    const auto context = selfSigned();
    const WebServer server(context.get());
    const HttpGet get(fmt::format("https://127.0.0.1:{}/", server.port));
    wait(get);
    EXPECT_NE(get.error().find("certificate"), std::string::npos) << get.error();
}
}  // namespace

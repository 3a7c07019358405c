/*
 * Sends requests to a small server in the test, which gives raw answers by path, so broken and
 * misleading ones can be tried too. A request runs by itself while the app is advanced; finished()
 * tells when status, body and error can be read. The other tests cover host names, requests side
 * by side, the limit on silence and a certificate that must be refused.
 */
#include <openssl/ssl.h>

#include "TestApp.h"
#include "WebServer.h"
#include "engine/Http.h"
#include "engine/MainLoop.h"

namespace {
void wait(const HttpGet& get) {
    while (!get.finished()) TestApp::instance().advance(0);
}

TEST(Http, SaysWhatCameOrWhatWasWrong) {
    WebServer server;
    // A zero byte and a line end inside the body show that it is read by length and not as text.
    const std::string bytes("\0\r\n\xff", 4);
    server.answers = {
        {"file", "HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\n" + bytes},
        {"moved", "HTTP/1.1 302 Found\r\nLocation: /file\r\nContent-Length: 0\r\n\r\n"},
        {"missing", "HTTP/1.1 404 Not Found\r\nContent-Length: 2\r\n\r\nno"},
        {"cut", "HTTP/1.1 200 OK\r\nContent-Length: 400\r\n\r\nhalf"},
        {"trap", "HTTP/1.1 302 Found\r\nLocation: file:///etc/passwd\r\nContent-Length: 0\r\n\r\n"},
        {"large", "HTTP/1.1 200 OK\r\nContent-Length: 9000000\r\n\r\nhalf"},
        {"unannounced", "HTTP/1.1 200 OK\r\n\r\n" + bytes},
        {"endless", "HTTP/1.1 200 OK\r\n\r\n" + std::string(200, 'x')},
        {"nonsense", "good morning"},
        {"hotel", "HTTP/1.1 200 OK\r\nContent-Length: 8\r\n\r\n<html>hi"},
    };
    struct Case {
        std::string url;
        int status;
        std::string body, error;
    };
    for (const auto& [url, status, body, error] : {
             // The last field is a part of the expected message. A body may come along with an
             // error: "missing" and "hotel" keep theirs, "cut" keeps the half that came. The
             // redirect to a file isn't followed, so its 302 stays.
             Case{server.url("file"), 200, bytes, ""},
             Case{server.url("moved"), 200, bytes, ""},
             Case{server.url("missing"), 404, "no", "Not Found"},
             Case{server.url("cut"), 200, "half", "closed"},
             Case{server.url("trap"), 302, "", "protocol"},
             Case{server.url("large"), 0, "", "larger than 1000 bytes"},
             Case{server.url("unannounced"), 200, bytes, ""},
             Case{server.url("endless"), 0, "", "larger than 100 bytes"},
             Case{server.url("nonsense"), 0, "", "closed"},
             Case{server.url("hotel"), 200, "<html>hi", "web page"},
             Case{"http://127.0.0.1:1/", 0, "", "refused"},
             Case{"file:///etc/passwd", 0, "", "no web address"},
         }) {
        // An answer that gives its length may have 1000 bytes, one that doesn't may have 100. So
        // "large" fails by the 9000000 it announces, "endless" by its 200 bytes, and the 4 of
        // "unannounced" pass.
        const HttpGet get(url, {.size = 1000, .unannounced = 100});
        wait(get);
        EXPECT_EQ(get.status(), status) << url;
        EXPECT_EQ(get.body(), body) << url;
        // Needed beside the search below, because an empty text is found in any message.
        EXPECT_EQ(get.error().empty(), error.empty()) << url << ": " << get.error();
        EXPECT_NE(get.error().find(error), std::string::npos) << url << ": " << get.error();
    }
}

TEST(Http, AHostIsFoundByItsName) {
    Target player;
    for (const auto& [name, address] :
         {std::pair{"10.1.2.3", "10.1.2.3"}, {"localhost", "127.0.0.1"}, {"no host", ""}}) {
        // The mark for "not told yet". An empty string won't do, since that is the answer for a
        // host not found.
        std::string found = "?";
        findHost(name, {&player, [&](const std::string& told) { found = told; }});
        while (found == "?") TestApp::instance().advance(0);
        EXPECT_EQ(found, address) << name;
    }
}

TEST(Http, SeveralRunAtOnce) {
    WebServer server;
    server.answers["file"] = "HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\ngold";
    // A latch for five opens when five have arrived, which requests made one after another would
    // not bring about.
    std::latch visitors(5);
    server.visitors = &visitors;
    std::vector<HttpGet> gets;
    for (int i = 0; i < 5; ++i) gets.emplace_back(server.url("file"));
    std::string seen;
    // The routine reads its captures through the closure, so the closure is kept in a variable
    // that outlives it and not called as a temporary.
    const auto read = [&]() -> Routine {
        for (const auto& get : gets) {
            co_yield get;
            seen += get.body();
        }
    };
    const auto id = MainLoop::instance().start("reading", read());
    while (seen.size() < 20) TestApp::instance().advance(0);
    // All 20 letters are seen, but the routine may not have run to its end; it must not outlast
    // the locals it refers to.
    MainLoop::instance().cancel(id);
}

TEST(Http, GivesUpOnASilentServer) {
    WebServer server;
    const HttpGet silent(server.url("nothing"));
    HttpGet unwanted(server.url("nothing"));
    // Still under way when the test ends, so its destructor has to cope with an open request.
    const auto dropped = std::make_unique<HttpGet>(server.url("nothing"));
    unwanted.cancel();
    EXPECT_EQ(unwanted.error(), "cancelled");
    // A single frame of 600 s doesn't count as silence. The 28 s and 2 s advanced afterwards do,
    // and together they make the 30.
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
    // Valid from a minute ago for an hour ahead, so the dates give no reason to refuse it.
    X509_gmtime_adj(X509_getm_notBefore(certificate.get()), -60);
    X509_gmtime_adj(X509_getm_notAfter(certificate.get()), 3600);
    X509_set_pubkey(certificate.get(), key.get());
    // Signed with its own key, so no known authority stands behind it.
    X509_sign(certificate.get(), key.get(), EVP_sha256());
    std::shared_ptr<SSL_CTX> context(SSL_CTX_new(TLS_server_method()), SSL_CTX_free);
    SSL_CTX_use_certificate(context.get(), certificate.get());
    SSL_CTX_use_PrivateKey(context.get(), key.get());
    return context;
}

TEST(Http, ChecksTheCertificate) {
    WebServer server;
    // The lambda holds the context, which therefore lives as long as the greeting.
    server.greet = [context = selfSigned()](int visitor) {
        const std::unique_ptr<SSL, decltype(&SSL_free)> session(SSL_new(context.get()), SSL_free);
        SSL_set_fd(session.get(), visitor);
        // The result isn't looked at, because the client is expected to break off the handshake.
        SSL_accept(session.get());
        shutdown(visitor, SHUT_RDWR);
    };
    const HttpGet get(fmt::format("https://127.0.0.1:{}/", server.port));
    wait(get);
    EXPECT_NE(get.error().find("certificate"), std::string::npos) << get.error();
}
}  // namespace

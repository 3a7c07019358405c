/*
 * Downloads three prepared answers from a local web server and checks what the callback receives
 * and which line reaches the message listener. The fixture collects those lines and the test turns
 * the app's loop until the answer is there.
 */
#include "TestApp.h"
#include "WebServer.h"
#include "framework/unused/HttpLoader.h"
#include "framework/util/MessageBox.h"

namespace {
struct Loader : testing::Test, Target {
    std::string lines;
    Loader() {
        MessageBox::f_RegLogCall({this, [this](int, const std::string& line) { lines += line; }});
    }
    // The listener writes to a member of this fixture, so it has to go before the fixture does.
    ~Loader() override { MessageBox::f_RegLogCall(nullptr); }
};

TEST_F(Loader, HandsOverTheFileOrNothing) {
    WebServer server;
    server.answers = {{"file", "HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\ngold"},
                      {"short", "HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nno"},
                      {"missing", "HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\ngone"}};
    const std::pair<const char*, const char*> cases[] = {
        {"file", ""}, {"short", "网络错误2 ERO Data Format Ero"}, {"missing", "网络错误"}};
    for (const auto& [path, line] : cases) {
        // Empty means "not called yet". A failed load must call back too, with a value that holds
        // no string, or the loop below wouldn't end.
        std::optional<Value> answer;
        lines.clear();
        HttpLoader::f_HttpLoad(server.url(path), {this, [&](const Value& file) { answer = file; }});
        while (!answer) TestApp::instance().advance(0);
        EXPECT_EQ(answer->valueOr<std::string>("nothing"), *line ? "nothing" : "gold") << path;
        // An empty expected line compares zero characters, so the good case says nothing about the
        // log.
        EXPECT_EQ(lines.substr(0, std::strlen(line)), line) << path;
    }
}
}  // namespace

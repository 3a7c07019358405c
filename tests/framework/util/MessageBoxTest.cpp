/*
 * Follows debug lines to one registered listener and, while it is open, to the log. Both write to
 * the same string, so it shows who got a line and in which order.
 */
#include <gtest/gtest.h>

#include "engine/Log.h"
#include "framework/util/MessageBox.h"

namespace {
struct DebugLines : testing::Test, Target {
    std::string heard;
    zqMessageBoxCallback writes(std::string mark) {
        // The mark is copied, since the callback outlives this call.
        return {this, [=, this](int type, const std::string& line) {
                    heard += fmt::format("{}{}{} ", mark, type, line);
                }};
    }
    ~DebugLines() override {
        MessageBox::f_CloseLog();
        MessageBox::f_RegLogCall(nullptr);
    }
};

TEST_F(DebugLines, GoToTheLastListenerAndToTheOpenLog) {
    onLogLine({this, [this](LogLevel level, const std::string& line) {
                   heard += fmt::format("log{}{} ", static_cast<int>(level), line);
               }});
    MessageBox::DEBUG("lost");
    MessageBox::f_RegLogCall(writes("old"));
    MessageBox::f_RegLogCall(writes(""));
    MessageBox::DEBUG("gold {}", 5);
    MessageBox::ASSERT("no row");
    // The second registration replaced the first, and the line sent before either isn't delivered
    // later.
    EXPECT_EQ(heard, "0gold 5 1no row ");

    heard.clear();
    MessageBox::f_OpenLog();
    MessageBox::ASSERT("a");
    MessageBox::f_RegLogCall(nullptr);
    MessageBox::DEBUG("b");
    // The log comes before the listener. An assertion is type 1 for the listener but level 2 in
    // the log, and the log goes on without a listener.
    EXPECT_EQ(heard, "log2a 1a log0b ");
}
}  // namespace

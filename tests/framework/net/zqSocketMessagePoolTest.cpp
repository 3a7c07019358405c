/*
 * Checks the pool that hands the body of a network message to the listeners of its command. How a
 * body is read follows from the parameter types of the listener, so the fixture has one handler
 * for each supported form, and all of them write to one string. Further tests cover bodies that
 * are too short, listeners that end or disappear, and changes made while a message is being
 * delivered.
 */
#include <gtest/gtest.h>

#include "framework/net/Hex.h"
#include "framework/net/zqSocketMessagePool.h"

namespace {
struct PointMsg {
    i32 iX;
    i32 iY;
};

struct zqSocketMessagePoolTest : testing::Test, Target {
    zqSocketMessagePool pool;
    std::string heard;

    // Bodies are given as hex text. The other fields of the head keep their defaults, as only the
    // command matters here.
    bool route(int command, const std::string& body) {
        return pool.f_Router({.iPackType = command}, hex(body));
    }
    void onPoint(const PointMsg& point) { heard += fmt::format("{},{};", point.iX, point.iY); }
    void onText(const PointMsg& point, std::string_view text) {
        heard += fmt::format("{} {}", point.iY, text);
    }
    void onPoints(std::span<const PointMsg> points) {
        for (const auto& point : points) onPoint(point);
        heard += ".";
    }
    // The handlers with more numbers print their first one and pass the rest on, so three leading
    // numbers come out as "7:8:9:" before the points.
    void onPoints1(int a, std::span<const PointMsg> points) {
        heard += fmt::format("{}:", a), onPoints(points);
    }
    void onPoints2(int a, int b, std::span<const PointMsg> p) {
        heard += fmt::format("{}:", a), onPoints1(b, p);
    }
    void onPoints3(int a, int b, int c, std::span<const PointMsg> points) {
        heard += fmt::format("{}:", a), onPoints2(b, c, points);
    }
    // Takes a view with a length in front, like onText, but after a number instead of a record.
    void onBytes(int a, std::string_view bytes) { heard += fmt::format("{}:", a) += bytes; }
    void onBody(ReadBuf body) { heard += body.f_ReadBufToEnd(); }
    void onSignal() { heard += "!"; }
};

TEST_F(zqSocketMessagePoolTest, ReadsTheBodyByTheParametersOfItsListener) {
    // A list starts with the count of its entries, here 2, followed by points of 8 bytes each.
    const std::string two = "02 00 00 00  01 00 00 00 02 00 00 00  03 00 00 00 04 00 00 00";
    pool.f_AddListener(1, this, &zqSocketMessagePoolTest::onPoint);
    pool.f_AddListener(2, this, &zqSocketMessagePoolTest::onPoints);
    pool.f_AddListener(3, this, &zqSocketMessagePoolTest::onPoints1);
    pool.f_AddListener(4, this, &zqSocketMessagePoolTest::onPoints2);
    pool.f_AddListener(5, this, &zqSocketMessagePoolTest::onPoints3);
    pool.f_AddListener(6, this, &zqSocketMessagePoolTest::onText);
    pool.f_AddListener(7, this, &zqSocketMessagePoolTest::onBytes);
    pool.f_AddListener(8, this, &zqSocketMessagePoolTest::onBody);
    pool.f_AddListener(9, this, &zqSocketMessagePoolTest::onSignal);

    // Records and numbers are read as they lie, a span by its count, a string_view by its length,
    // a ReadBuf gets the whole body, and a handler without parameters needs none. Bytes beyond the
    // announced ones are ignored.
    const struct {
        int command;
        std::string body, heard;
    } cases[] = {
        {1, "01 00 00 00 FE FF FF FF", "1,-2;"},
        {2, two, "1,2;3,4;."},
        {2, two + " 63 64", "1,2;3,4;."},  // more than announced
        {2, "00 00 00 00", "."},
        {3, "07 00 00 00 " + two, "7:1,2;3,4;."},
        {4, "07 00 00 00 09 00 00 00 00 00 00 00", "7:9:."},
        {5, "07 00 00 00 08 00 00 00 09 00 00 00 " + two, "7:8:9:1,2;3,4;."},
        {6, "01 00 00 00 02 00 00 00  05 00 00 00  68 65 6C 6C 6F", "2 hello"},
        {7, "10 00 00 00 03 00 00 00 61 62 63", "16:abc"},
        {8, "61 62 63", "abc"},
        {9, "", "!"},
    };
    for (const auto& [command, body, expected] : cases) {
        heard.clear();
        EXPECT_TRUE(route(command, body));
        EXPECT_EQ(heard, expected) << command;
    }
    // False tells the caller that nobody is registered for the command.
    EXPECT_FALSE(route(10, two));
}

TEST_F(zqSocketMessagePoolTest, ABodyThatIsTooShortReachesNobody) {
    pool.f_AddListener(1, this, &zqSocketMessagePoolTest::onPoints);
    pool.f_AddListener(2, this, &zqSocketMessagePoolTest::onText, false);
    // Two points are announced but only one is there. The body is read before the handler runs, so
    // not even the first point is heard.
    EXPECT_THROW(route(1, "02 00 00 00  01 00 00 00 02 00 00 00"), std::out_of_range);
    EXPECT_THROW(route(2, "01 00 00 00 02 00 00 00  FF FF FF FF"), std::out_of_range);
    EXPECT_EQ(heard, "");
    // This listener was registered for one message only. The failed read above has not used it up.
    route(2, "01 00 00 00 02 00 00 00  01 00 00 00 61");
    EXPECT_EQ(heard, "2 a");
}

TEST_F(zqSocketMessagePoolTest, ListensOnceOrUntilItIsTakenOffOrGone) {
    const std::string point = "01 00 00 00 02 00 00 00";
    auto page = std::make_unique<Target>();
    pool.f_AddListener(1, this, &zqSocketMessagePoolTest::onPoint, false);
    pool.f_AddListener(1, page.get(), [this](const PointMsg&) { heard += "page;"; });
    // The first listener of a command settles how its body is read. This one wants an int instead
    // of a point, so it is not called.
    pool.f_AddListener(1, this, [this](int) { heard += "never"; });  // reads another body than the first
    route(1, point);
    EXPECT_EQ(heard, "1,2;page;");
    page.reset();
    // Still true although nobody hears it: the first listener was for one message, and the page is
    // gone. The command itself remains known.
    EXPECT_TRUE(route(1, point));
    EXPECT_EQ(heard, "1,2;page;");

    heard.clear();
    pool.f_AddListener(1, this, &zqSocketMessagePoolTest::onPoint);
    pool.f_AddListener(1, this, &zqSocketMessagePoolTest::onPoint);
    // As with equal registrations elsewhere, one call removes one of the two, so the point is
    // heard once.
    EXPECT_TRUE(pool.f_RemoveListener(1, this, &zqSocketMessagePoolTest::onPoint));
    route(1, point);
    EXPECT_EQ(heard, "1,2;");
    EXPECT_TRUE(pool.f_RemoveListener(1, this, &zqSocketMessagePoolTest::onPoint));
    EXPECT_FALSE(pool.f_RemoveListener(1, this, &zqSocketMessagePoolTest::onPoint));
    // Both handlers are off by now, but the command is still known until this call drops it. Only
    // then does routing answer false.
    EXPECT_TRUE(pool.f_RemoveListener(1));
    EXPECT_FALSE(pool.f_RemoveListener(1));
    EXPECT_FALSE(route(1, point));
}

TEST_F(zqSocketMessagePoolTest, WhatAListenerDoesCountsFromTheNextMessageOn) {
    // Adds a listener and then throws. Neither the addition nor the fault may disturb the
    // listeners that follow in the same message.
    pool.f_AddListener(1, this, [this] {
        pool.f_AddListener(1, this, &zqSocketMessagePoolTest::onSignal);
        throw std::runtime_error("no gold");
    });
    pool.f_AddListener(1, this, [this] {
        heard += "2";
        // After the first message the string is just "2" here, so nothing is cleared. In the
        // second it is "232", and the pool is cleared in the middle of the delivery.
        if (heard.size() > 1) pool.f_Clear();
    });
    pool.f_AddListener(1, this, [this] { heard += "3"; });
    route(1, "");
    EXPECT_EQ(heard, "23");
    route(1, "");
    // The second message still reaches everyone who was registered when it began, including the
    // signal handler added during the first. The one added during the second is not heard, hence a
    // single "!".
    EXPECT_EQ(heard, "2323!");
    EXPECT_FALSE(route(1, ""));
}
}  // namespace

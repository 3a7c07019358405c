/*
 * Checks a message pool that queues what f_Broadcast is given until f_Update delivers it, while
 * f_ForceBroadcast delivers at once. The listeners made by writes append their mark and the
 * payload to one string, so a single comparison shows who was called, with what and in which
 * order. The fixture is itself the Target that most callbacks are bound to, and update runs the
 * queue and empties the string for the next step.
 */
#include <gtest/gtest.h>

#include "framework/core/zqMessagePoolV2.h"

namespace {
struct MessagePool : testing::Test, Target {
    zqMessagePoolV2 pool;
    std::string heard;

    zqCallback writes(std::string mark) {
        return {this, [this, mark](const Value& data) { heard += mark + data.valueOr<std::string>(""); }};
    }
    std::string update() {
        pool.f_Update();
        return std::exchange(heard, "");
    }
};

TEST_F(MessagePool, DeliversInOrderWithWhatListenersAdd) {
    pool.f_AddListener("gold", writes("a"));
    // Works while a delivery is under way: on "1" it queues a message under another name and adds
    // a listener to the very name being delivered.
    pool.f_AddListener("gold", {this, [this](const Value& data) {
                                    if (data.valueOr<std::string>("") != "1") return;
                                    pool.f_Broadcast("exp", "3");
                                    pool.f_AddListener("gold", writes("c"));
                                }});
    pool.f_AddListener("exp", writes("b"));
    EXPECT_EQ(pool.f_Broadcast("nobody's"), 0);
    // The results 1 and 2 count the messages waiting under the name, not its listeners, of which
    // there are two both times. A name without listeners gives 0.
    EXPECT_EQ(pool.f_Broadcast("gold", "1"), 1);
    EXPECT_EQ(pool.f_Broadcast("gold", "2"), 2);
    EXPECT_EQ(heard, "");
    // The listener added during "1" already hears "1". The "exp" message queued at that moment
    // still goes out in the same update, but after "gold" 2.
    EXPECT_EQ(update(), "a1c1a2c2b3");
    // Here the result counts listeners: a, the one that reacts only to "1", and c.
    EXPECT_EQ(pool.f_ForceBroadcast("gold", "4"), 3);
    EXPECT_EQ(heard, "a4c4");
}

TEST_F(MessagePool, RemovesOneListenerOrAll) {
    const auto twice = writes("a");
    pool.f_AddListener("gold", twice);
    pool.f_AddListener("gold", twice);
    pool.f_AddListener("gold", writes("b"));
    // One call takes off one registration, so of a, a, b there remain a and b.
    EXPECT_TRUE(pool.f_RemoveListener("gold", twice));
    pool.f_ForceBroadcast("gold");
    EXPECT_EQ(heard, "ab");
    EXPECT_TRUE(pool.f_RemoveListener("gold", twice));
    EXPECT_FALSE(pool.f_RemoveListener("gold", twice));
    // A name that nobody listens to answers true, unlike "gold", which still has b and answered
    // false.
    EXPECT_TRUE(pool.f_RemoveListener("exp", twice));

    heard.clear();
    pool.f_Broadcast("gold", "1");
    pool.f_RemoveListener("gold");
    EXPECT_EQ(pool.f_Broadcast("gold", "2"), 0);
    pool.f_AddListener("gold", writes("c"));
    EXPECT_EQ(update(), "b1c1");  // the new listener brought the old one back
    // This time an update passes between the removal and the next listener, so b and c stay away
    // and "3" is lost.
    pool.f_Broadcast("gold", "3");
    pool.f_RemoveListener("gold");
    EXPECT_EQ(update(), "");
    pool.f_AddListener("gold", writes("d"));
    pool.f_ForceBroadcast("gold");
    EXPECT_EQ(heard, "d");
}

TEST_F(MessagePool, AFaultOrAClosedPageStopsNobodyElse) {
    auto page = std::make_unique<Target>();
    pool.f_AddListener("gold", {this, [](const Value&) { throw std::runtime_error("no label"); }});
    pool.f_AddListener("gold", {page.get(), [this](const Value&) { heard += "page"; }});
    pool.f_AddListener("gold", writes("a"));
    pool.f_Broadcast("gold", "1");
    pool.f_Broadcast("gold", "2");
    // The page goes after its messages were queued but before they are delivered, so its callback
    // must be skipped at delivery.
    page.reset();
    EXPECT_EQ(update(), "a1a2");
    // The listener that throws still counts; the one of the destroyed page does not.
    EXPECT_EQ(pool.f_ForceBroadcast("gold"), 2);
}

TEST_F(MessagePool, NobodyHearsOldNewsAfterNew) {
    pool.f_AddListener("gold", {this, [this](const Value& data) {
                                    if (data.valueOr<std::string>("") == "old")
                                        pool.f_ForceBroadcast("gold", "new");
                                }});
    pool.f_AddListener("gold", writes(""));
    // The first listener answers "old" with "new" before the second has heard anything. The inner
    // call reaches both, and the rest of the outer one is dropped.
    pool.f_ForceBroadcast("gold", "old");
    EXPECT_EQ(heard, "new");
}

TEST_F(MessagePool, ClearStillDeliversWhatIsQueued) {
    pool.f_AddListener("gold", writes("a"));
    pool.f_Broadcast("gold", "1");
    pool.f_Clear();
    EXPECT_EQ(pool.f_Broadcast("gold", "2"), 0);
    // Clearing refuses new messages at once, yet "1", queued before it, still finds its listener.
    EXPECT_EQ(update(), "a1");
}
}  // namespace

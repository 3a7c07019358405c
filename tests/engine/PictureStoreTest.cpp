/*
 * Checks how the store draws in the background, shares one drawing among those who order the same
 * name, and later forgets it. An order lasts as long as its holder keeps it. Results are handed
 * over in finish(), on the caller's thread, so the test counts them in a plain int while the
 * drawings need an atomic one.
 */
#include <gtest/gtest.h>

#include <atomic>
#include <semaphore>
#include <thread>

#include "engine/MainLoop.h"
#include "engine/qt/PictureStore.h"

namespace {
TEST(PictureStoreTest, DrawsOnceForAllWhoStillWantIt) {
    PictureStore store;
    // Both busy drawings wait here, so nothing ordered after them starts before "over" has been
    // withdrawn.
    std::counting_semaphore<2> gate(0);
    const auto busy = [&] {
        gate.acquire();
        return Layers();
    };
    std::atomic<int> drawn = 0;
    const auto draw = [&] {
        ++drawn;
        return Layers(1);
    };
    int taken = 0;
    // Busy drawings give no layers and add 0; the others add 1 each.
    const auto take = [&](const Pictures& pictures) { taken += static_cast<int>(pictures->size()); };
    const std::array before{store.order("a", busy, take), store.order("b", busy, take)};
    const std::array same{store.order("same", draw, take), store.order("same", draw, take)};
    auto over = store.order("over", draw, take);
    auto late = store.order("late", draw, take);
    over.reset();
    gate.release(2);
    while (drawn < 2) std::this_thread::yield();
    late.reset();  // it is drawn already, but nobody is left to take it
    EXPECT_EQ(taken, 0);
    EXPECT_TRUE(store.finish());
    // "same" once for both orders, and "late"; "over" was withdrawn in time.
    EXPECT_EQ(drawn, 2);
    // Both holders of "same" get it, and "late" has nobody left.
    EXPECT_EQ(taken, 2);
    EXPECT_TRUE(store.find("same"));
    EXPECT_FALSE(store.find("over"));
    EXPECT_FALSE(store.finish());
}

TEST(PictureStoreTest, KeepsWhatIsHeldAndTheRestForAWhile) {
    PictureStore store;
    const auto draw = [] { return Layers(1); };
    const std::array orders{store.order("held", draw, [](const Pictures&) {}),
                            store.order("seen lately", draw, [](const Pictures&) {})};
    store.finish();
    // Keeps the pictures in use, which is why forget() spares them even after 600 s.
    const auto held = store.find("held");
    store.forget();
    EXPECT_TRUE(store.find("seen lately"));
    MainLoop::instance().frame(600);
    store.forget();
    EXPECT_TRUE(store.find("held"));
    EXPECT_FALSE(store.find("seen lately"));
}
}  // namespace

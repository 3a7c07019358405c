/*
 * Tests what the rest of the engine stands on: references and callbacks that notice when their
 * target is gone, values that hold one type, and the main loop with its timers, steps and
 * routines. Callbacks given to the loop are bound to a Target, here often the test itself.
 * MainLoop is one instance for the whole program, so LoopTest undoes in its destructor what a test
 * has changed.
 */
#include <gtest/gtest.h>

#include "engine/Callback.h"
#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "engine/Value.h"

#pragma GCC diagnostic ignored \
    "-Warray-bounds"  // g++ 12 looks where Value doesn't, since the type is another

namespace {
struct Page : Target {
    int opened = 0;
    int last = 0;
    void open(int with) { ++opened, last = with; }
    void close(int) { --opened; }
};
struct ShopPage : Page {};

TEST(Ref, TurnsEmptyWithItsTarget) {
    auto page = std::make_unique<ShopPage>();
    const Ref<ShopPage> shop = page.get();
    const Ref<Page> base = shop;
    // A copy has a life of its own: it stays alive below after the original is gone.
    const Page copy = *page;
    EXPECT_EQ(base->opened, 0);
    page.reset();
    EXPECT_FALSE(shop);
    EXPECT_EQ(base.get(), nullptr);
    // Use of an empty Ref throws instead of reading freed memory.
    EXPECT_THROW((void)base->opened, std::logic_error);
    EXPECT_TRUE(copy.alive());
}

TEST(Callback, IsSkippedOnceItsTargetIsGone) {
    auto page = std::make_unique<Page>();
    int heard = 0;
    const Callback<int> method(page.get(), &Page::open);
    const Callback<int> closure(page.get(), [&](int with) { heard += with; });
    // A call tells whether there was still a target to receive it.
    EXPECT_TRUE(method(7) && closure(7));
    EXPECT_EQ(page->last, 7);
    page.reset();
    EXPECT_FALSE(method(1) || closure(1) || method || closure);
    EXPECT_EQ(heard, 7);
}

TEST(Callback, IsEqualForTheSameMethodOfTheSameTarget) {
    Page one, two;
    const auto closure = [](int) {};
    const Callback<int> held(&one, closure);
    EXPECT_EQ(Callback<int>(&one, &Page::open), Callback<int>(&one, &Page::open));
    EXPECT_NE(Callback<int>(&one, &Page::open), Callback<int>(&two, &Page::open));
    EXPECT_NE(Callback<int>(&one, &Page::open), Callback<int>(&one, &Page::close));
    // Closures can't be compared, so two callbacks made from the same one differ; a copy of a
    // callback equals it.
    EXPECT_NE(held, Callback<int>(&one, closure));
    EXPECT_EQ(held, Callback<int>(held));
    EXPECT_EQ(Callback<int>(), Callback<int>(nullptr));
}

TEST(Callback, MayDropItselfAndItsTargetWhileItRuns) {
    auto page = std::make_unique<Page>();
    Callback<int> drop;
    std::string seen;
    // The closure owns text, and clearing drop takes away the callback that holds it. The call has
    // to keep the closure alive until it returns, or text would be read after its end. 40
    // characters are too many for the string's inner buffer, so they lie on the heap.
    drop = Callback<int>(page.get(), [&, text = std::string(40, 'x')](int) {
        drop = nullptr;
        page.reset();
        seen = text;
    });
    drop(0);
    EXPECT_EQ(seen.size(), 40U);
}

TEST(Value, GivesNullForAnotherType) {
    const Value number = 5;
    const Value text = "năm";
    EXPECT_EQ(*number.get<int>(), 5);
    // The type must match exactly: an int isn't given out as a long.
    EXPECT_EQ(number.get<long>(), nullptr);
    EXPECT_EQ(number.valueOr<std::string>("x"), "x");
    EXPECT_EQ(*text.get<std::string>(), "năm");
    EXPECT_EQ(Value().get<int>(), nullptr);
    enum class Tab { Goods, Gifts };
    EXPECT_EQ(Value(1).valueOr(Tab::Goods), Tab::Gifts) << "tables know enumerators by their numbers";
    EXPECT_EQ(*Value(Tab::Gifts).get<int>(), 1);

    // A copy shares its content, so what is appended through it shows in the original too.
    const Value copy = text;
    *copy.get<std::string>() += "!";
    EXPECT_EQ(*text.get<std::string>(), "năm!");
    EXPECT_EQ(copy, text);
}

struct LoopTest : testing::Test, Target {
    MainLoop& loop = MainLoop::instance();
    std::vector<MainLoop::Id> ids;
    ~LoopTest() override {
        loop.setTimeScale(1);
        for (const auto id : ids) loop.cancel(id);
    }
};

TEST_F(LoopTest, RepeatsOnGameTime) {
    int calls = 0, once = 0;
    // Calls after 0.5 s and then every 0.1 s: by 1.0 s that makes 0.5, 0.6, 0.7, 0.8, 0.9 and 1.0,
    // six in all.
    ids = {loop.repeat("test", 0.5, 0.1, Callback<>(this, [&] { ++calls; })),
           loop.once("test", 0.3, Callback<>(this, [&] { ++once; }))};
    loop.advance(0.48);
    EXPECT_EQ(calls, 0);
    loop.advance(0.52);
    EXPECT_EQ(calls, 6);
    loop.setTimeScale(2);
    // At double speed one second is two of game time, which adds 20 calls to the 6.
    loop.advance(1);
    EXPECT_EQ(calls, 26);
    loop.setTimeScale(0);
    loop.advance(10);
    EXPECT_EQ(calls, 26);
    EXPECT_EQ(once, 1);
}

TEST_F(LoopTest, CatchesUpWithAFewStepsAfterAStall) {
    int steps = 0;
    double latest = 0;
    ids = {loop.everyStep("test", Callback<>(this, [&] {
                              ++steps;
                              latest = std::max(latest, loop.frameTime());
                          }))};
    const auto before = loop.realTime();
    // At 0.02 s a step, 30 s would be 1500 steps. Fewer than 20 may run, while real time still
    // moves on by the full 30.
    loop.frame(30);
    EXPECT_LT(steps, 20);
    EXPECT_DOUBLE_EQ(loop.realTime(), before + 30);
    EXPECT_GE(loop.frameTime(), latest) << "what moves never goes back";
    steps = 0;
    // The steps left out must not be made up in later frames.
    loop.frame(0.02);
    EXPECT_LE(steps, 2);
}

TEST_F(LoopTest, AFaultEndsOneHandlerAlone) {
    int calls = 0;
    std::string line;
    onLogLine(Callback<LogLevel, const std::string&>(
        this, [&](LogLevel, const std::string& text) { line = text; }));
    // Started first, so its fault comes before the other handler's turn. It ends after one
    // failure, while the other counts both steps of the 0.04 s.
    ids = {loop.everyStep("the faulty one", Callback<>(this, [] { throw std::runtime_error("no gold"); })),
           loop.everyStep("test", Callback<>(this, [&] { ++calls; }))};
    loop.advance(0.04);
    EXPECT_EQ(calls, 2);
    EXPECT_EQ(line, "the faulty one failed: no gold");
}

// The routine holds a reference, so story must outlive it.
Routine inner(std::string& story) {
    story += "b";
    co_yield seconds(0.1);
    story += "c";
}
Routine outer(std::string& story) {
    story += "a";
    co_yield nextFrame();
    co_yield inner(story);
    story += "d";
    // Ends this routine alone; the loop goes on and advance() returns as usual.
    throw std::runtime_error("the end");
}

TEST_F(LoopTest, RoutinesWaitForTimeAndForEachOther) {
    std::string story;
    loop.start("a story", outer(story));
    // "a" comes first, "b" a frame later, and then inner() waits 0.1 s. outer() can't say "d"
    // before inner() has said "c".
    loop.advance(0.06);
    EXPECT_EQ(story, "ab");
    loop.advance(0.2);
    EXPECT_EQ(story, "abcd");

    auto owner = std::make_unique<Page>();
    story.clear();
    // With an owner the routine ends when the owner does, so nothing follows "a" here.
    loop.start("a story cut short", outer(story), owner.get());
    loop.advance(0.02);
    owner.reset();
    loop.advance(1);
    EXPECT_EQ(story, "a");
}
}  // namespace

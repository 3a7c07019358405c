/*
 * Covers a set of independent helpers: behaviour and thing lists, messages between scene objects,
 * a worker thread, small tools, masked numbers, a cipher and a parallel state machine. Where order
 * matters, callbacks append to a string or count their calls, and the result is compared as a
 * whole. That way a step that is missing, repeated or out of place shows up.
 */
#include <gtest/gtest.h>

#include <atomic>

#include "TestApp.h"
#include "framework/unused/BehaviorPool.h"
#include "framework/unused/ConcurrentQueue.h"
#include "framework/unused/DesStringCipher.h"
#include "framework/unused/Masked.h"
#include "framework/unused/MonoPauseRun.h"
#include "framework/unused/MoreTools.h"
#include "framework/unused/zqMessage.h"
#include "framework/unused/zqParallelMachineManager.h"
#include "framework/unused/zqThingManager.h"
#include "framework/unused/zqThread.h"

namespace {
TEST(BehaviorPool, StopsAtAFailureThatMustNotBe) {
    for (const bool stops : {true, false}) {
        std::string story;
        const auto tells = [&](std::string what) { return [&story, what] { return story += what, true; }; };
        BehaviorPool pool("BehaviorDT");
        for (int id = 1; id <= 3; ++id) {
            const auto behavior = std::make_shared<BehaviorDT>(id);
            behavior->bConditionFailIsStop = stops;
            // The first behavior keeps no condition and counts as a success; the second fails. One
            // f_Proc runs the list, and the third is reached only if the failure doesn't stop it.
            if (id > 1) behavior->ConditionProc = [id] { return id != 2; };
            behavior->EndProc_Suc = tells("+" + std::to_string(id));
            behavior->EndProc_Fail = tells("-" + std::to_string(id));
            pool.f_AddBehavior(behavior);
        }
        pool.f_Proc();
        EXPECT_EQ(story, stops ? "+1-2" : "+1-2+3");
    }
}

struct Thing : zqThingBase {
    Thing(std::string& story, char name, int turns) : story(story), name(name), turns(turns) {}
    void f_Execute() override {
        story += name;
        // Thrown before the turn is counted, so this thing never becomes complete by itself.
        if (name == '!') throw std::runtime_error("no thing");
        --turns;
    }
    bool f_CheckIsComplete() const override { return turns == 0; }
    std::string& story;
    char name;
    int turns;
};

TEST(ThingManager, ExecutesThingsUntilTheyAreComplete) {
    std::string story;
    zqThingManager manager;
    manager.f_Reg(std::make_shared<Thing>(story, 'a', 3));
    manager.f_Reg(std::make_shared<Thing>(story, '!', 3));
    manager.f_Reg(std::make_shared<Thing>(story, 'b', 2));
    for (int i = 0; i < 4; ++i) manager.f_Update(), story += ' ';
    // In the first round a, ! and b run. The one that threw is dropped without holding up b, b is
    // complete after two rounds and a after three, and the fourth has nothing to do.
    EXPECT_EQ(story, "a!b ab a  ");

    manager.f_Clear();
    // Registered after f_Clear, this thing is not run by the next update.
    manager.f_Reg(std::make_shared<Thing>(story, 'c', 1));
    manager.f_Update();
    EXPECT_EQ(story, "a!b ab a  ");
}

using MessageTest = SceneFixture;

TEST_F(MessageTest, ReachesWhoHearsItOnAnObjectAndBelow) {
    const auto camp =
        make(R"(Item { objectName: "Camp"; Item { objectName: "Wall" } Item { objectName: "Lan" } })");
    std::string story;
    for (const auto& object : {camp, camp->find("Wall"), camp->find("Lan")}) {
        auto& unit = object->add<MonoPauseRun>();
        EXPECT_TRUE(unit.IsPaused());
        // Tied to the unit, which lives on the object. The test relies on that once Lan is
        // destroyed while the message is still on its way.
        const zqCallback hear(&unit, [&, object](const Value& target) {
            story += object->name() + (*target.get<Ref<SceneObject>>() == camp ? " " : "? ");
            // Lan comes after the wall and would be next, so delivery has to cope with a listener
            // that vanishes in the middle.
            if (object->name() == "Wall") camp->find("Lan")->destroyNow();
        });
        unit.AddEventListener("Retreat", hear);
    }
    // With false just the object itself hears the message; with true those below it do as well.
    EXPECT_TRUE(zqMessage::SendMessage(camp, "Retreat", false));
    EXPECT_EQ(story, "Camp ");
    EXPECT_TRUE(zqMessage::SendMessage(camp, "Retreat", true));
    EXPECT_EQ(story, "Camp Camp Wall ") << "the wall has fallen on Lan";
    EXPECT_TRUE(zqMessage::SendMessage(camp, "Dance", true)) << "nobody has to hear it";
    // An empty name or a missing object is a failure, while a message without listeners isn't.
    EXPECT_FALSE(zqMessage::SendMessage(camp, "", true));
    EXPECT_FALSE(zqMessage::SendMessage(nullptr, "Retreat", true));
}

TEST(Thread, WorksPausesAndEndsBetweenPieces) {
    ConcurrentQueue<int> done;
    std::atomic<bool> busy = false;
    const auto waitFor = [&](int count) {
        while (done.Count() < count) std::this_thread::yield();
    };
    {
        // The counter belongs to the closure, and the queue carries its values to the test's
        // thread. The flag is true just while a piece is being worked on.
        zqThread thread([&, next = 0]() mutable {
            busy = true;
            done.Enqueue(next++);
            busy = false;
            return true;
        });
        thread.f_Start();
        waitFor(100);
        thread.f_Suspend();
        thread.Resume();
        waitFor(done.Count() + 100);
        // The thread is paused when its destructor runs, which therefore has to end a sleeping
        // thread as well, and not in the middle of a piece.
        thread.f_Suspend();
    }
    EXPECT_FALSE(busy);
    // The numbers must run on from 0 without a gap, so pausing and resuming neither lost a piece
    // nor started the closure afresh.
    for (int expected = 0; const auto number = done.TryDequeue(); ++expected) ASSERT_EQ(*number, expected);
    EXPECT_EQ(done.TryDequeue(), std::nullopt);
}

TEST(MoreTools, Measures) {
    // Half a minute still shows as 1 minute, and 3 days and 5 seconds as 3 days: just the largest
    // unit is given.
    EXPECT_EQ(MoreTools::f_Time_2String(30), "1 phút");
    EXPECT_EQ(MoreTools::f_Time_2String(7200), "2 giờ");
    EXPECT_EQ(MoreTools::f_Time_2String(3 * 86400 + 5), "3 ngày");
    // Midnight in Vietnam, seven hours before midnight UTC: 1577836800 - 25200.
    EXPECT_EQ(MoreTools::f_Time_String2Int(2020, 1, 1, 0, 0, 0), 1577811600);
    EXPECT_TRUE(MoreTools::PointIsInEllipse(5, 19, 5, 10, 5, 2));
    EXPECT_FALSE(MoreTools::PointIsInEllipse(10, 19, 5, 10, 5, 2));
    EXPECT_EQ(MoreTools::f_CheckPointIsWay({1, 2, 0}, {3, 1, 0}), 0);
    EXPECT_EQ(MoreTools::f_CheckPointIsWay({3, 1, 0}, {3, 2, 0}), 7);
    // Angles are measured one way round, so swapping the vectors turns 90 into 270 instead of
    // giving 90 again.
    EXPECT_NEAR(MoreTools::f_Angle_360({1, 0, 0}, {0, 1, 0}), 90, .01);
    EXPECT_NEAR(MoreTools::f_Angle_360({0, 1, 0}, {1, 0, 0}), 270, .01);
    // The raw string holds backslashes and letters, not control characters; they become one real
    // newline.
    EXPECT_EQ(MoreTools::f_String_rn2n(R"(một\r\nhai)"), "một\nhai");
    // Bits are counted from 1, so 0x80000005 has bits 1, 3 and 32.
    EXPECT_EQ(MoreTools::GetIndexOfBit1(0x80000005), (std::vector{1, 3, 32}));
    // 0x1802 has bits 2, 12 and 13. The first gives 2 and the other two both give 512, which is
    // listed twice.
    EXPECT_EQ(MoreTools::f_GetTargetClasses(0x1802), (std::vector{2, 512, 512}));
    EXPECT_EQ(MoreTools::BitClear(7, 2), 5);
    // There is no bit 33 in an int, so the number stays as it is.
    EXPECT_EQ(MoreTools::BitClear(7, 33), 7);
    // Over zeros the key itself appears, low byte first, and starts again at the fifth byte.
    EXPECT_EQ(MoreTools::f_Encrypt(std::string(5, '\0'), 0x04030201), "\1\2\3\4\1");
    EXPECT_EQ(MoreTools::f_Decrypt(MoreTools::f_Encrypt("Ngô", -7), -7), "Ngô");
}

TEST(Masked, CountsLikeAnyOtherNumber) {
    zqInt gold = 5;
    const zqInt price = 5;
    EXPECT_TRUE(gold >= price && gold >= 5 && 5 >= gold && gold == price);
    EXPECT_EQ(gold - 3, 2);
    gold.f_Subtract(price);
    gold.f_Add(7);
    EXPECT_EQ(gold, 7);
    zqFloat speed = 0.1F;
    EXPECT_EQ(speed + 1, 1.1F);
    EXPECT_EQ(speed, 0.1F);
    speed.f_Reset();
    EXPECT_EQ(speed, 0);

    // The cast needs a zqInt to be exactly as big as two ints. Neither may hold the plain 5.
    const auto [offset, stored] = std::bit_cast<std::array<int, 2>>(price);
    EXPECT_TRUE(offset != 5 && stored != 5);
}

TEST(Cipher, GivesWhatDesGives) {
    EXPECT_EQ(DesStringCipher::f_Encrypt("", "1234567"), std::nullopt);
    // Four bytes of text fill one DES block of 8 bytes, written as 16 hex digits. The key may be
    // longer than the 8 bytes DES takes.
    EXPECT_EQ(DesStringCipher::f_Encrypt("gold", "12345678 and more"), "C3EFDFEDE8B6FE0C");
}

struct Work : zqParallelMachineBaseState {
    Work(int steps) : zqParallelMachineBaseState(steps), left(steps) {}
    void f_Execute() override {
        // Completes in the call that brings the count to 0; a further call would go below it and
        // not complete again.
        if (--left == 0) f_SetComplete();
    }
    int left;
};

TEST(ParallelMachine, CallsBackOnceAllAreComplete) {
    zqParallelMachineManager machine;
    int calls = 0;
    const zqCallback count([&](const Value&) { ++calls; });
    machine.f_Start(count);
    // With no states registered the machine is done at once, yet three updates call back just one
    // time.
    for (int i = 0; i < 3; ++i) machine.f_Update();
    EXPECT_EQ(calls, 1);

    machine.f_RegState(std::make_shared<Work>(1));
    machine.f_RegState(std::make_shared<Work>(3));
    machine.f_Start(count);
    for (int i = 0; i < 3; ++i) machine.f_Update();
    // The work of one step is long finished, but the callback waits for the one of three steps and
    // comes within the next three updates.
    EXPECT_EQ(calls, 1);
    for (int i = 0; i < 3; ++i) machine.f_Update();
    EXPECT_EQ(calls, 2);
}
}  // namespace

/*
 * Follows zqMachineManager through states that write what happens to them into one story: +3 for
 * entering state 3, 3 for running it, -3 for leaving it. f_ChangeState switches at once, while
 * f_SetComplete only leaves a wish that the next f_Update carries out.
 */
#include <gtest/gtest.h>

#include "framework/core/zqMachineManager.h"
#include "framework/util/MessageBox.h"

namespace {
struct State : zqMachineStateBase {
    State(int id, std::string& story) : zqMachineStateBase(id), story(story) {}
    void f_Enter(const Value& Obj) override {
        story += fmt::format("+{}{} ", iId(), Obj.valueOr<std::string>(""));
    }
    void f_Execute() override { story += fmt::format("{} ", iId()); }
    void f_Exit() override { story += fmt::format("-{} ", iId()); }
    std::string& story;
};

struct Machine : testing::Test, Target {
    // Declared before the states, which hold a reference to it.
    std::string story;
    std::shared_ptr<State> state(int id) { return std::make_shared<State>(id, story); }
    std::shared_ptr<State> connect = state(1), login = state(3);
    zqMachineManager machine{state(4), true};

    Machine() {
        machine.f_RegState(connect);
        machine.f_RegState(login);
    }
    std::string update() {
        machine.f_Update();
        return std::exchange(story, "");
    }
};

TEST_F(Machine, RunsOneStateAfterAnother) {
    EXPECT_EQ(update(), "");
    machine.f_ChangeState(state(9));
    EXPECT_EQ(update(), "+9 9 ");
    machine.f_ChangeState(1, "host");
    EXPECT_EQ(update(), "-9 +1host 1 ");
    connect->f_SetComplete(1, "a");
    connect->f_SetComplete(3, "b");
    // The last wish before the update wins, with its value. That update only switches; the new
    // state first runs in the next one.
    EXPECT_EQ(update(), "-1 +3b ");
    login->f_SetComplete(3, "again");
    EXPECT_EQ(update(), "-3 +3again ");
    EXPECT_EQ(update(), "3 ");
}

TEST_F(Machine, FallsBackToItsLoopState) {
    for (const int unknown : {-99, 0, 77}) {
        machine.f_ChangeState(login);
        story.clear();
        // An unknown number given on completion leads to the loop state 4, whereas
        // f_ChangeState(77) below changes nothing.
        login->f_SetComplete(unknown, "lost");
        EXPECT_EQ(update(), "-3 +4 ");
    }
    machine.f_ChangeState(77);
    EXPECT_EQ(update(), "4 ");
}

TEST_F(Machine, AStateThatIsOverEndsTheCurrentOne) {
    machine.f_ChangeState(login);
    // connect isn't the current state, yet its completion ends login, which is.
    connect->f_SetComplete(4);
    EXPECT_EQ(update(), "+3 -3 +4 ");
    login->f_SetComplete(1);
    // A direct change overrides the wish left just before, so state 1 is never entered.
    machine.f_ChangeState(login);
    EXPECT_EQ(update(), "-4 +3 3 ");
}

TEST_F(Machine, TellsOfSwitchesWhenAsked) {
    std::string told;
    MessageBox::f_RegLogCall({this, [&](int, const std::string& line) { told += line + "\n"; }});
    machine.f_ChangeState(connect);
    connect->f_SetComplete(3);
    machine.f_Update();
    machine.f_ChangeState(77);
    EXPECT_EQ(told,
              "切换新状态1\n结束状态自己进入新状态1>>3\n当前状态完成，切换下一状态1>>"
              "3\n切换新状态3\n状态数据非法\n");
    told.clear();
    // Without the second argument, true in the fixture, the machine logs nothing.
    zqMachineManager silent(state(4));
    silent.f_ChangeState(4);
    silent.f_ChangeState(77);
    EXPECT_EQ(told, "");
    // The callback refers to told, which ends with this test, so it must be taken out first.
    MessageBox::f_RegLogCall(nullptr);
}
}  // namespace

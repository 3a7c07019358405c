/*
 * Checks the pool of counts behind the red dots: buttons register for types and are told their
 * counts, and the pool remembers which types came last. The tests let one button write down what
 * it is told and compare the whole sequence. whatWasTold() also empties that record, so a second
 * call returns just what came since.
 */
#include "TestApp.h"
#include "core/data/ReddotMessagePool.h"

namespace {
constexpr Reddot FriendApply = "FriendApply", FriendVigor = "FriendVigor", UserSign = "UserSign",
                 GrandSign = "GrandSign", BanQuet = "BanQuet", WealthMan = "WealthMan";

struct ReddotMessagePoolTest : SceneFixture {
    ReddotMessagePool dots;
    std::string told;

    Ref<SceneObject> button = SceneObject::createGroup("Button", SceneObject::root());
    Callback<int> tells = {this, [this](int num) { told += fmt::format("{} ", num); }};
    std::string whatWasTold() { return std::exchange(told, {}); }
};

TEST_F(ReddotMessagePoolTest, AButtonIsToldTheCountForAsLongAsItExists) {
    dots.f_MsgAdd(FriendApply);
    // Registering tells the present count at once, hence the first 1. FriendVigor isn't this
    // button's type, and subtracting from 0 stays at 0.
    dots.f_Reg({FriendApply}, button, tells);
    dots.f_MsgAdd(FriendApply);
    dots.f_MsgAdd(FriendVigor);
    dots.f_MsgReset(FriendApply);
    dots.f_MsgSubtract(FriendApply);
    EXPECT_EQ(whatWasTold(), "1 2 0 0 ");
    button->destroyNow();
    dots.f_MsgAdd(FriendApply);
    EXPECT_EQ(whatWasTold(), "");
}

TEST_F(ReddotMessagePoolTest, AButtonForSeveralTypesIsToldWhetherThereIsAny) {
    // With several types the number is 0 or 99, not a sum, and it is told again even when it stays
    // the same.
    dots.f_Reg({UserSign, GrandSign}, button, tells);
    dots.f_MsgAdd(UserSign);
    dots.f_MsgAdd(GrandSign);
    dots.f_MsgReset(UserSign);
    dots.f_MsgReset(GrandSign);
    EXPECT_EQ(whatWasTold(), "0 99 99 99 0 ");
}

TEST_F(ReddotMessagePoolTest, WhatCameLastStandsFirstEvenWhenItIsOver) {
    for (const auto type : {UserSign, BanQuet, WealthMan, UserSign}) dots.f_MsgSet(type, 1);
    dots.f_MsgReset(BanQuet);
    EXPECT_EQ(dots.f_GetLatest(), (std::vector{UserSign, WealthMan, BanQuet}));
}

TEST_F(ReddotMessagePoolTest, WhatIsCountedAgainOnlyTellsWhatHasChanged) {
    bool isServed = false;
    dots.f_Follow(&dots, [&] { dots.f_MsgSet(BanQuet, isServed); });
    dots.f_Reg({BanQuet}, button, tells);
    isServed = true;
    app.advance(1);
    // BanQuet is set again after this, but to the same count and by the followed function, so it
    // doesn't move in front of UserSign.
    dots.f_MsgSet(UserSign, 1);
    app.advance(2);
    EXPECT_EQ(whatWasTold(), "0 1 ");
    EXPECT_EQ(dots.f_GetLatest(), (std::vector{UserSign, BanQuet}));
}
}  // namespace

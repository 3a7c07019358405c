/*
 * Checks how a new player is led by a hand from one widget to the next. Opening the main menu
 * starts the guidance, which picks a team of steps by the player's level and by the last step
 * saved; while it leads, only the widget of the step reacts. The saved step is kept on the device
 * and sent to the server. The tests let time pass in small portions, since greeting, hand and
 * release all wait for it.
 */
#include "core/PageFixture.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/util/LocalDataTools.h"
#include "dungeon/GuidancePool.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kOwnPage = 11, kBack = 12, kBag = 13;

// A new player at the main menu, who is led to his own page and back, and then to his bag.
struct GuidanceTest : PageFixture {
    GuidanceTest() {
        // Step 11 begins with dialog 7, the greeting. Steps 12 and 13 end their teams and save
        // their own numbers.
        use(tables::m_GuidanceSC,
            "11@,1@,MainMenu;BtnSprHead@,0,0@,1@,Đây là "
            "ngươi@,0@,1@,0@,1@,7|12@,1@,UserInfoPage;BtnClose@,0,0@,1@,"
            "Về@,0@,1@,12|13@,2@,MainMenu;Btn_Backpack@,0,0@,0@,Túi@,0@,1@,13");
        // The first team asks for level 1 and runs from step 11 to 12, the second asks for level 5
        // and has only step 13.
        use(tables::m_GuidanceTeamSC, "1@,2@,1@,11@,12|2@,2@,5@,13@,13");
        use(tables::m_GuidanceDialogSC, "1@,7@,Lan@,0@,2@,Chào!");
        // Row 80 gives the seconds after which a player who does nothing is set free.
        use(tables::m_GameParamSC, "36@,40|80@,20");
        tellLevel(1);
    }
    // A test may end while only one button is let through, so that hold is lifted here.
    ~GuidanceTest() override { pages.f_UnSetCurClickButton(); }

    GuidancePool& guidance() { return *DataPool::m_GuidancePool; }
    void tellLevel(int level) { DataPool::m_UserData->m_Level = level; }
    void arrive() {
        open("MainMenu");
        pass(.5);
    }
    void pass(double seconds) {
        layOut();
        app.advance(seconds);
    }
    // Whether the hand points at the widget of that step.
    bool leadsTo(int step) {
        // Asking also lets 0.2 seconds go by, so it moves the guidance on. The hand may not have
        // been made yet, hence the check for null below.
        pass(.2);
        const auto hand = widget("CommonUI/Guidance");
        return hand && hand->active() && guidance().iGuidanceID == step;
    }
    void hearGreeting() {
        pass(1.2);
        // A failure here leaves only this function; the test itself goes on.
        ASSERT_TRUE(isOpen("DialogPage"));
        touch("DialogPage/BtnSkip");
    }
};

TEST_F(GuidanceTest, OneStepLeadsToTheNextAndOnlyItsWidgetReacts) {
    arrive();
    EXPECT_TRUE(guidance().IsEnter);
    EXPECT_FALSE(leadsTo(kOwnPage)) << "he is greeted first";
    hearGreeting();
    ASSERT_TRUE(leadsTo(kOwnPage));
    // The hand points elsewhere, so this touch must do nothing.
    touch("MainMenu/Btn_Backpack");
    EXPECT_FALSE(widget("MainMenu/ObjBackpack")->active());

    open(PopupMenuParams{.mTitle = "Thông Báo", .mContent = "Mất kết nối", .mBtn1Label = "Được"});
    pass(.2);
    touch("PopupMenuPage/Btn1");
    EXPECT_FALSE(isOpen("PopupMenuPage")) << "a question can be answered at any time";

    ASSERT_TRUE(leadsTo(kOwnPage));
    touch("MainMenu/BtnSprHead");
    ASSERT_TRUE(leadsTo(kBack));
    touch("UserInfoPage/BtnClose");
    game.expect(CS_SetNewbieStep, 12);
    EXPECT_EQ(LocalDataTools::f_GetLocalData(EM_LocalDataType::FirstGuidance), 12);
    pass(.5);
    EXPECT_FALSE(guidance().IsEnter) << "the next team is for a higher level";

    // The request for step 12 was never answered and the server still says 0. The client has the
    // step on the device and sends it again after the login.
    game.hangUp();  // before the answer
    game.logIn();
    game.say(SC_NewbieStep, 0);  // for it has never come there
    game.expect(CS_SetNewbieStep, 12);

    tellLevel(5);
    // Writing the level into the user data starts nothing by itself; the guidance looks for a
    // fitting team when it is told of the new level.
    guidance().f_ChangeGuidanceType(eGuidance_UpLevel);
    EXPECT_TRUE(leadsTo(kBag));
}

TEST_F(GuidanceTest, WhoLeavesHalfWayIsFetchedAndThenLeftAlone) {
    arrive();
    hearGreeting();
    // The page is closed without the button of step 12, so he is led back to step 11. That happens
    // twice; after the third time the guidance gives up and all buttons react again.
    for (int time = 0; time < 3; ++time) {
        ASSERT_TRUE(leadsTo(kOwnPage)) << time;
        touch("MainMenu/BtnSprHead");
        ASSERT_TRUE(leadsTo(kBack));
        f_ClosePage("UserInfoPage");
        pass(.2);
        guidance().m_OtherSave = true;  // somewhere else, which doesn't count
        pass(1.3);
    }
    EXPECT_FALSE(guidance().IsEnter);
    touch("MainMenu/Btn_Backpack");
    EXPECT_TRUE(widget("MainMenu/ObjBackpack")->active());
}

// The way back is a request here, which only counts once the server has allowed it.
TEST_F(GuidanceTest, WhatIsRefusedIsNotDone) {
    arrive();
    hearGreeting();
    ASSERT_TRUE(leadsTo(kOwnPage));
    touch("MainMenu/BtnSprHead");
    ASSERT_TRUE(leadsTo(kBack));
    const auto back = widget("UserInfoPage/BtnClose");
    // This click only shows the sign for waiting, as a request to the server would, and the page
    // stays open.
    const VoidDelegateV2 ask(
        this, [](const Ref<SceneObject>&, const Value&, const Value&) { f_OpenOrCloseWaitTip(true); });
    zqUIEventListener::Get(*back).f_RegClick(ask, {}, {});
    // The first round ends the waiting without success: the hand comes back to the same button. In
    // the second m_OtherSave tells that it was done, and only then is step 12 saved.
    for (const bool isAllowed : {false, true}) {
        touch("UserInfoPage/BtnClose");
        EXPECT_FALSE(leadsTo(kBack)) << "while he waits";
        EXPECT_EQ(game.timesHeard(CS_SetNewbieStep), 0);
        f_OpenOrCloseWaitTip(false);
        guidance().m_OtherSave = isAllowed;
        EXPECT_EQ(leadsTo(kBack), !isAllowed);
    }
    game.expect(CS_SetNewbieStep, 12);
}

TEST_F(GuidanceTest, WhoDoesNothingIsFreeUntilTheMenuIsMadeAgain) {
    arrive();
    hearGreeting();
    ASSERT_TRUE(leadsTo(kOwnPage));
    // One second more than row 80 allows.
    app.advance(21);
    EXPECT_FALSE(guidance().IsEnter || widget("CommonUI/Guidance")->active());
    arrive();
    EXPECT_TRUE(guidance().IsEnter);

    hearGreeting();
    ASSERT_TRUE(leadsTo(kOwnPage));
    app.advance(21);
    // He is no longer led, but what he does himself still counts. Step 12 is saved, and at level 1
    // no further team fits when the menu opens again.
    touch("MainMenu/BtnSprHead");
    pass(.2);
    guidance().m_OtherSave = true;  // he has done it by himself
    pass(.2);
    game.expect(CS_SetNewbieStep, 12);
    arrive();
    EXPECT_FALSE(guidance().IsEnter);
}

TEST_F(GuidanceTest, HeIsLedForAWhileWhereNoRowSaysHowLong) {
    // Without row 80 there is no limit of 20 seconds, and a missing row must not count as 0 and
    // end the guidance at once.
    tables::m_GameParamSC.rows().clear();
    use(tables::m_GameParamSC, "36@,40");
    arrive();
    hearGreeting();
    app.advance(60);
    EXPECT_TRUE(leadsTo(kOwnPage));
}

TEST_F(GuidanceTest, WhatWasSavedIsNotShownAgain) {
    tellLevel(5);
    // Step 12 covers the whole first team, so at level 5 he starts with step 13, and no greeting
    // comes first.
    game.say(SC_NewbieStep, 12);
    arrive();
    EXPECT_TRUE(leadsTo(kBag));
    guidance().m_OtherSave = true;  // he has done it in another way
    pass(.2);
    game.expect(CS_SetNewbieStep, 13);
    EXPECT_FALSE(guidance().IsEnter);
}

// The arena, where nobody goes without vigor.
TEST_F(GuidanceTest, NobodyIsLedToWhatHeHasFoundByHimself) {
    use(tables::m_GuidanceSC, "21@,3@,ArenaPageNew;Btn_Back@,0,0@,1@,Về@,0@,1@,21");
    use(tables::m_GuidanceTeamSC, "3@,2@,1@,21@,21");
    // With step 13 saved, only the team added here is left.
    game.say(SC_NewbieStep, 13);
    const auto haveVigor = [this](int number) {
        game.say(SC_UserAttr, 1, UserAttrMsg{{eUserAttr_Vigor}, {number}});
    };
    haveVigor(20);
    open("MainMenu");
    EXPECT_EQ(guidance().iGuidanceID, 21);
    // The step was picked while he had vigor. It has to be checked again before the hand appears,
    // and is dropped, which leaves the number 0.
    haveVigor(0);  // before he has seen the hand
    pass(.5);
    EXPECT_EQ(guidance().iGuidanceID, 0);
}
}  // namespace

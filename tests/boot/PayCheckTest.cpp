/*
 * Plays the game server's part against the client's follow-up of payments. A test reports a
 * payment with pay, sees through asked which order the client has sent, answers with success or
 * kUnknownOrder, and reads the resulting notice with read. Waiting is done through pass, so a
 * minute of game time is one call. The pages live in a singleton, which is why the fixture builds
 * the common ones before each test and clears them afterwards.
 */
#include "boot/PayCheck.h"
#include "core/PoolFixture.h"
#include "core/data/MessageDef.h"
#include "core/net/SocketCommand.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIMessageDef.h"
#include "framework/ui/zqUIManage.h"
#include "shop/RechargePool.h"

namespace {
struct PayCheckTest : PoolFixture {
    static constexpr int kUnknownOrder = 7;

    PayCheck payments;
    zqUIManage& pages = zqUIManage::GetInstance();

    PayCheckTest() { f_CreateCommonUI(); }
    ~PayCheckTest() override { pages.f_Clear(); }

    // The extra tenth of a second lets work that is due exactly at the end still run, so pass(0)
    // is enough to deliver what was just broadcast.
    void pass(double seconds) { app.advance(seconds + 0.1); }
    void pay(const std::string& order, EM_PayResult result = EM_PayResult::Success) {
        gameMessages().f_Broadcast(MessageDef::SDK_PAY_RESULT, PayResultDT{result, 3, order});
        pass(0);
    }
    // Going through c_str ends the text at its first zero byte, so any padding behind the number
    // can't spoil a comparison.
    std::string asked() { return game.hear(CS_PaySDK).c_str(); }
    auto timesAsked() { return game.timesHeard(CS_PaySDK); }
    bool isOpen(std::string_view page) { return pages.f_CheckUIIsOpen(page); }
    // What a notice says, which is then closed.
    std::string read(const std::string& page) {
        pass(0);
        if (!isOpen(page)) return "nothing";
        // The text has to be taken before the click, since the click closes the page that holds
        // it.
        const auto text = SceneObject::root()->find(page + "/Content")->text();
        layOut();
        click(SceneObject::root()->find(page + "/Btn1"));
        return text;
    }
};

TEST_F(PayCheckTest, EachOfTwoPaymentsIsAskedAboutUntilTheServerKnowsIt) {
    pay("a");
    pay("b");
    EXPECT_EQ(asked(), "a");
    pass(1);
    EXPECT_EQ(timesAsked(), 1) << "an answer doesn't say which order it is for";
    game.answer(CS_PaySDK, kUnknownOrder);
    EXPECT_EQ(asked(), "b");
    game.answer(CS_PaySDK);
    EXPECT_NE(read("TopPopupMenuPage").find("thành công"), std::string::npos);
    pass(5);
    EXPECT_EQ(asked(), "a");
    game.answer(CS_PaySDK);
    EXPECT_NE(read("TopPopupMenuPage").find("thành công"), std::string::npos);

    pay("a");
    pass(60);
    // The three are a, b and a again from above. The repeated result for a, which is settled by
    // now, adds no question in a whole minute.
    EXPECT_EQ(timesAsked(), 3) << "told twice";
}

TEST_F(PayCheckTest, APaymentThatStaysUnconfirmedIsToldWithItsNumber) {
    game.answers[CS_PaySDK] = [this] { game.say(CONTROL_CTG_OperateResult, int{CS_PaySDK}, kUnknownOrder); };
    pay("GPA-77");
    pass(70);
    EXPECT_EQ(timesAsked(), 13);
    EXPECT_NE(read("TopPopupMenuPage").find("GPA-77"), std::string::npos);
}

TEST_F(PayCheckTest, NobodyWaitsForAnAnswerForEver) {
    pay("a", EM_PayResult::UnsettledPay);
    EXPECT_TRUE(isOpen("PayMaskPage"));
    EXPECT_EQ(asked(), "a");
    // The mask of an unsettled payment gives way after half a minute, but the order is still asked
    // about behind it.
    pass(31);
    EXPECT_FALSE(isOpen("PayMaskPage"));
    EXPECT_EQ(asked(), "a") << "it goes on";
    game.answer(CS_PaySDK);
    EXPECT_NE(read("PopupMenuPage").find("thành công"), std::string::npos);
}

TEST_F(PayCheckTest, ALostConnectionDoesNotEndTheCheck) {
    pay("a");
    EXPECT_EQ(asked(), "a");
    game.goAway();
    pass(300);
    game.comeBack();
    pass(10);
    EXPECT_EQ(asked(), "a");
    game.answer(CS_PaySDK);
    EXPECT_NE(read("TopPopupMenuPage").find("thành công"), std::string::npos);
}

TEST_F(PayCheckTest, AnotherPlayerHearsNothingOfIt) {
    pay("a");
    pay("b", EM_PayResult::UnsettledPay);
    pay("c", EM_PayResult::UnsettledPay);
    EXPECT_EQ(asked(), "a");
    payments.f_Clear();
    EXPECT_FALSE(isOpen("PayMaskPage"));
    // This answer belongs to a question from before f_Clear. It must neither open a notice nor set
    // off the questions about b and c, which were still waiting.
    game.answer(CS_PaySDK);
    pass(60);
    EXPECT_EQ(timesAsked(), 1);
    EXPECT_EQ(read("TopPopupMenuPage"), "nothing");
    pay("d");
    EXPECT_EQ(asked(), "d");
}

TEST_F(PayCheckTest, OldPaymentsAreCheckedOneByOne) {
    auto& pool = *DataPool::m_RechargePool;
    const auto invited = count(uiMessages(), UIMessageDef::UI_UnsettledPay_Tip);
    // The 2 is the number of records that follow. Both together raise one invitation.
    game.say(SC_UnsettledPay, 2, UnsettledPayMsg{{3}, "a"}, UnsettledPayMsg{{4}, "b"});
    EXPECT_EQ(*invited, 1);
    pool.f_StartProcessUnsettledPay();
    pass(0);
    EXPECT_EQ(asked(), "a");
    game.answer(CS_PaySDK);
    pass(10);
    EXPECT_EQ(timesAsked(), 1) << "the player reads of the first one first";
    read("PopupMenuPage");
    pass(0);
    // Four questions, 15.1 seconds apart, fill about a minute. Then b is given up: the mask goes,
    // the notice names the order and the list is empty.
    for (int i = 0; i < 4; ++i) {
        EXPECT_EQ(asked(), "b");
        game.answer(CS_PaySDK, kUnknownOrder);
        pass(15);
    }
    EXPECT_FALSE(isOpen("PayMaskPage"));
    EXPECT_NE(read("PopupMenuPage").find(" b"), std::string::npos);
    EXPECT_TRUE(pool.UnsettledPayList().empty());
}

TEST_F(PayCheckTest, WithoutAPublisherTheServerDecides) {
    pay("", EM_PayResult::Whitelist);
    EXPECT_TRUE(isOpen("PayMaskPage"));
    game.expect(CS_Recharge, 3);
    game.answer(CS_Recharge);
    pass(0);
    EXPECT_FALSE(isOpen("PayMaskPage"));
}

TEST_F(PayCheckTest, WhoTouchesAgainWhileTheConnectionIsAwayPaysOnce) {
    game.goAway();
    pay("", EM_PayResult::Whitelist);
    pass(40);
    EXPECT_FALSE(isOpen("PayMaskPage")) << "he can do something else meanwhile";
    pay("", EM_PayResult::Whitelist);
    game.comeBack();
    pass(10);
    game.expect(CS_Recharge, 3);
    game.answer(CS_Recharge);
    pass(1);
    // Two touches during the outage have led to one request. After its answer the same purchase
    // can be made again, as the last lines show.
    EXPECT_EQ(game.timesHeard(CS_Recharge), 1);
    pay("", EM_PayResult::Whitelist);
    game.expect(CS_Recharge, 3);
}
}  // namespace

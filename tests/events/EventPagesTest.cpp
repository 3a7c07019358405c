/*
 * Plays through the event pages as a user would, by touching widgets, letting time pass and
 * reading what is shown. A touch makes the client send a request, which waits until answer() lets
 * the simulated realm reply, or until hear() and game.answer() give a reply of the test's own
 * choosing. In between, a test can look at the page while it waits. The clocks of client and realm
 * have to agree, so whoever moves the realm's time calls follow() afterwards.
 */
#include "core/data/UserData.h"
#include "events/EventTimePool.h"
#include "events/GodDressPool.h"
#include "events/PageNames.h"
#include "events/RankingPowerAwardPool.h"
#include "events/SevenStarPool.h"
#include "events/TimeDiscountPool.h"
#include "events/TurntablePool.h"
#include "framework/util/BaseTools.h"
#include "shop/EventOfferParams.h"
#include "standin/PlayedFixture.h"
#include "tables/GeneralTables.h"

namespace {
struct EventPagesTest : PlayedFixture {
    EventPagesTest() { follow(); }

    // The clock of the game goes by that of the servers.
    void follow() {
        // Both steps are needed: the first sets the time that the test's server goes by, the
        // second tells the client.
        game.serverTime = realm->now();
        game.say(PING_Reps, game.serverTime);
    }
    void openTurntable() {
        open(UIPageName::TurntablePage);
        answer(CS_TurntableBoxInfo);
    }
    bool isTurning() const { return widget("TurntablePage/BtnBlackBg")->active(); }
    // The slot that the hand points to, by its number.
    int pointed() const {
        // The hand is measured in whole turns and the wheel has ten slots, so 2.3 turns are 23
        // slots, which leaves 3 and means number 4. Rounding comes before the remainder, so that
        // 0.97 turns end at number 1 and not at 11. The hand has to turn forwards, as a negative
        // remainder would give a number below 1.
        const double turns = widget("TurntablePage/Wheel")->number("hand");
        return 1 + static_cast<int>(std::lround(turns * 10)) % 10;
    }
    static int sycee() { return DataPool::m_UserData->f_GetProperty(eUserAttr_Sycee); }
};

TEST_F(EventPagesTest, AWheelTurnsUntilTheServerSaysWhereItStops) {
    openTurntable();
    // The last wait is longer than the 6 seconds that a turn takes to end after its answer, which
    // shows that the wheel stops because of the answer and not by a timer started at the touch.
    for (const double late : {0.0, 0.3, 7.0}) {
        touch("TurntablePage/BtnBuyOne");
        app.advance(late);
        EXPECT_TRUE(isTurning()) << late;
        ASSERT_EQ(answer(CS_TurntableLottery), OR_Succeed);
        // The prize is known by now but stays hidden until the hand has reached it.
        EXPECT_FALSE(isOpen("GainAwardShowPage")) << late;
        app.advance(6);
        EXPECT_FALSE(isTurning()) << late;
        EXPECT_TRUE(isOpen("GainAwardShowPage")) << late;
        // The slot comes from the server's answer, so the hand has to agree with the first number
        // that the pool took from it.
        EXPECT_EQ(pointed(), DataPool::m_TurntablePool->m_TempIdList.front()) << late;
        f_ClosePage("GainAwardShowPage");
    }
}

TEST_F(EventPagesTest, ATouchOrAClosedPageEndsTheTurnAtItsPrize) {
    openTurntable();
    touch("TurntablePage/BtnBuyTen");
    // The wheel is still turning without an answer, so this touch can neither end the turn nor buy
    // again; the count of requests at the end proves the latter.
    touch("TurntablePage/BtnBuyTen");  // nobody knows yet
    EXPECT_TRUE(isTurning());
    ASSERT_EQ(answer(CS_TurntableLottery), OR_Succeed);
    // While the wheel turns with its prize known, even the close button only ends the turn. That
    // is why the page is still open below.
    touch("TurntablePage/BtnClose");
    EXPECT_TRUE(isOpen("GainAwardShowPage"));
    EXPECT_TRUE(isOpen("TurntablePage"));
    EXPECT_EQ(DataPool::m_TurntablePool->m_TurntableAwardList.size(), 10U);
    f_ClosePage("GainAwardShowPage");

    touch("TurntablePage/BtnBuyOne");
    ASSERT_EQ(answer(CS_TurntableLottery), OR_Succeed);
    // This closes the page itself instead of touching a button, and the prize must be shown all
    // the same, as it has already been paid for and given.
    f_ClosePage("TurntablePage");
    EXPECT_TRUE(isOpen("GainAwardShowPage"));
    // Three touches of the buying buttons have led to two requests.
    EXPECT_EQ(game.timesHeard(CS_TurntableLottery), 2);
}

TEST_F(EventPagesTest, AWheelStopsWhenNoPrizeIsToCome) {
    openTurntable();
    touch("TurntablePage/BtnBuyOne");
    // The request is taken off here without asking the realm, so the refusal is the only answer
    // that comes.
    game.hear(CS_TurntableLottery);
    game.answer(CS_TurntableLottery, eOR_Sycee);
    EXPECT_FALSE(isTurning());
    EXPECT_FALSE(isOpen("GainAwardShowPage"));

    touch("TurntablePage/BtnBuyOne");
    game.hear(CS_TurntableLottery);
    // This time no answer comes at all, and the wheel must not go on turning for it.
    GameSocket::f_GiveUp();
    EXPECT_FALSE(isTurning());
}

TEST_F(EventPagesTest, WhoWinsAtTheSevenStarsFindsHimselfAmongTheWinners) {
    open(UIPageName::SevenStarPage);
    answer(CS_SevenStarLightInfo);
    answer(CS_SevenStarLightAwardList);
    const auto latest = [this] { return widget("AwardList/LabelParent/0/Label")->text(); };
    const auto before = latest();
    // Prizes are drawn by chance and not every draw need change the top line of the list, so it
    // goes on until that line differs. The limit of 100 keeps a broken list from hanging the test;
    // the check of the name then fails.
    for (int draws = 0; latest() == before && draws < 100; ++draws) {
        // A draw uses up one of these, so each round gives one and tells the client before the
        // touch.
        player->give(EM_ResourceType::Good, SevenStarPool::kFire, 1);
        tellGifts();
        touch("SevenStarPage/Lottery");
        ASSERT_EQ(answer(CS_SevenStarLightLottery), OR_Succeed);
        app.advance(6);
        // The page asks for the winners again after a draw, and the line read by latest() is old
        // until this is answered.
        answer(CS_SevenStarLightAwardList);
        f_ClosePage("GainAwardShowPage");
    }
    EXPECT_NE(latest().find(player->name()), std::string::npos) << latest();
}

TEST_F(EventPagesTest, ChestsOfTheWheelCallThePlayerUntilHeHasOpenedThem) {
    openTurntable();
    const auto calls = [this] {
        // The dot is brought up to date as time passes and not by the answer itself, so a moment
        // has to go by before it is read.
        app.advance(0.1);
        return widget("TurntablePage/btnOpenAwardBox")->isOn("dot");
    };
    EXPECT_FALSE(calls());
    // Ten turns at once are enough to fill the first chest.
    touch("TurntablePage/BtnBuyTen");
    ASSERT_EQ(answer(CS_TurntableLottery), OR_Succeed);
    app.advance(6);
    f_ClosePage("GainAwardShowPage");
    EXPECT_TRUE(calls());
    touch("TurntablePage/btnOpenAwardBox");
    touch("TurntablePage/OneKeyGet");
    ASSERT_EQ(answer(CS_TurntableBoxAll), OR_Succeed);
    EXPECT_FALSE(calls());
}

TEST_F(EventPagesTest, WhoseEventIsOverReadsSoAndLosesNothing) {
    const PageCall pages[]{UIPageName::TurntablePage,
                           UIPageName::LimitGodEquipActPage,
                           UIPageName::ValentinesDayPage,
                           UIPageName::TimeDiscountPage,
                           BattlePassParam{1},
                           RankingPowerParam{5}};
    const int before = sycee(), begun = realm->ahead;
    for (const auto& page : pages) {
        SCOPED_TRACE(page.name);
        // Each page starts from the same day, since the round before has left the realm 30 days
        // ahead.
        realm->ahead = begun;
        follow();
        open(page);
        ASSERT_TRUE(isOpen(page.name));
        app.advance(1.1);
        EXPECT_TRUE(isOpen(page.name));
        // Tips are counted before the clock jumps, so that only what the end of the event says can
        // raise the number.
        const auto told = tips().size();
        realm->ahead = begun + 30 * BaseTools::kDay;
        follow();
        // The page looks at the time about once a second, so a little more than that has to pass
        // before it notices.
        app.advance(1.1);
        f_ClosePage("WaitTipPage");  // all that the new day has asked is answered
        app.advance(1.1);
        EXPECT_FALSE(isOpen(page.name));
        EXPECT_GT(tips().size(), told);
        app.advance(5);
    }
    EXPECT_EQ(sycee(), before);
}

TEST_F(EventPagesTest, WhoIsRefusedARankingAsksAgain) {
    // An ASSERT leaves only the function it stands in, here the lambda, so a failure for the first
    // page still lets the second be tried.
    const auto refuse = [this](std::string_view page, int question) {
        game.hear(question);
        game.answer(question, eOR_LevelLimit);
        const auto tip = fmt::format("{}/Nobody", page), list = fmt::format("{}/RankList", page);
        ASSERT_TRUE(widget(tip)->active());
        // The notice that nobody is listed doubles as the button to ask again. The second request
        // goes to the realm, which fills the list and hides the notice.
        touch(tip);
        ASSERT_EQ(answer(question), OR_Succeed);
        EXPECT_FALSE(widget(tip)->active());
        EXPECT_FALSE(widget(list)->children().empty());
    };
    open(RankingPowerParam{5});
    refuse("RankingPowerPage", CS_RankingPowerList);
    open(BattlePassParam{1});
    answer(CS_GetBattlePassInfo);
    touch("BattlePassPage/Tab3");
    refuse("BattlePassPage", CS_RankingBattlePassList);
}

TEST_F(EventPagesTest, WhoBuysEnoughAtADiscountGetsBackPartOfWhatHePays) {
    // Each round buys all five goods, pays for one pack and collects what comes back. In the
    // second round the answer to the collecting is lost, to see that the reward is still paid
    // exactly once.
    const struct {
        int pack, back;
        bool isLost;
    } rounds[]{{4, 32, false}, {5, 120, true}};
    const auto ask = [this] {  // how much he has bought, and what comes back
        answer(CS_DiscountPropInfo);
        answer(CS_DiscountRechargeInfo);
    };
    open(UIPageName::TimeDiscountPage);
    for (const auto& [pack, back, isLost] : rounds) {
        touch("TimeDiscountPage/BtnDiscount");
        answer(CS_DiscountPropInfo);
        for (int goods = 0; goods < 5; ++goods) {
            touch(fmt::format("TimeDiscountPage/Items/{}/BtnBuy", goods));
            ASSERT_EQ(answer(CS_DiscountProp), OR_Succeed);
            f_ClosePage("GainAwardShowPage");
        }
        touch("TimeDiscountPage/BtnRecharge");
        ask();
        EXPECT_TRUE(widget("TimeDiscountPage/RechargeOpen")->active());
        EXPECT_FALSE(widget("TimeDiscountPage/BtnGetRecharge")->active());
        // Paying takes place outside this page, so the realm is told directly, and tellNews() then
        // brings the result to the client.
        ASSERT_EQ(realm->answer(*player, CS_RechargeCoin, ReadBuf(CreateSocketBuf(pack).f_GetBuf())),
                  OR_Succeed);
        tellNews();
        ask();  // by itself
        // Read after the pack has been paid for, so that the difference below is the part given
        // back and nothing else.
        const int before = sycee();
        touch("TimeDiscountPage/BtnGetRecharge");
        if (isLost) {
            // The realm has already paid when its answer gets lost. The client can learn of it
            // only from what it is told after coming back, and the page must then show the offer
            // as used.
            lose(CS_DsicountRecharge);
            comeBack();
            answer(CS_DiscountPropInfo);
        } else {
            ASSERT_EQ(answer(CS_DsicountRecharge), OR_Succeed);
            f_ClosePage("GainAwardShowPage");
        }
        EXPECT_EQ(sycee(), before + back);
        EXPECT_TRUE(widget("TimeDiscountPage/RechargeClose")->active());
    }
}

TEST_F(EventPagesTest, TheFirstDrawOfADayCostsATenth) {
    open(UIPageName::LimitGodEquipActPage);
    const int before = sycee();
    // The sums add up over the draws: 10 for the first, then the full 100, which makes 110. The
    // ten together cost 900, which makes the 1010 below.
    for (const int spent : {10, 110}) {
        touch("LimitGodEquipActPage/BtnBuyOne");
        ASSERT_EQ(answer(CS_GodDressBuy), OR_Succeed);
        EXPECT_TRUE(isOpen("GainAwardShowPage"));
        EXPECT_EQ(before - sycee(), spent);
        f_ClosePage("GainAwardShowPage");
    }
    touch("LimitGodEquipActPage/BtnBuyTen");
    ASSERT_EQ(answer(CS_GodDressBuy), OR_Succeed);
    EXPECT_EQ(before - sycee(), 1010);
    f_ClosePage("GainAwardShowPage");
    // The twelve draws so far are enough for the first box.
    touch("LimitGodEquipActPage/Box0");
    touch("BoxGetSubPage/GetBtn");
    ASSERT_EQ(answer(CS_GodDressBox), OR_Succeed);
    EXPECT_TRUE(isOpen("GainAwardShowPage"));
    EXPECT_EQ(DataPool::m_GodDressPool->f_GetBoxInfo(0).mBoxState, EM_AwardGetState::AlreadyGet);
}
}  // namespace

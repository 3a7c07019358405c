/*
 * Plays events in the running client, from login through the main menu to each event's page, by
 * touching widgets named by their path. The tests steer the servers by text: "lose=" names a
 * command at which the connection breaks, and "later=" moves time on by so many seconds, on top of
 * earlier moves. asked() tells how often a command has reached the servers. Answers take time, so
 * results that depend on them are awaited with until(), often together with the closing of
 * WaitTipPage.
 */
#include "boot/PlayFixture.h"
#include "core/Messages.h"
#include "core/data/CelebrationPool.h"
#include "core/net/SocketCommand.h"
#include "core/ui/MenuEntry.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "events/EventTimePool.h"
#include "events/GodDressPool.h"
#include "events/NewYearActivityPool.h"
#include "events/RankGiftPool.h"
#include "events/RankingPowerAwardPool.h"
#include "events/RedPacketExchangePool.h"
#include "events/RedPacketTaskPool.h"
#include "events/SevenStarPool.h"
#include "events/TimeDiscountPool.h"
#include "events/TotalConsumptionPool.h"
#include "events/TurntablePool.h"
#include "events/ValentinesDayPool.h"
#include "framework/util/BaseTools.h"
#include "tables/GeneralTables.h"

namespace {
// Each event by real touches, from its door on the main menu.
struct PlayedEventsTest : PlayFixture {
    void play() {
        servers->set("level=70");
        logIn("minh");
        ASSERT_TRUE(choosesRole());
        touch("CreateRolePage/BtnBeginGame");
        // Both are asked for, since an open menu alone doesn't tell that loading is over.
        ASSERT_TRUE(until([] { return isOpen("MainMenu") && !isOpen("LoadingPage"); }));
    }
    // Returns once the page is open and no longer waits for the servers, so that the next touch
    // isn't caught by WaitTipPage.
    void enter(std::string_view door, std::string_view page) {
        f_ClosePage("LevelGiftPage");  // which opens by itself
        touch(fmt::format("MainMenu/{}", door));
        ASSERT_TRUE(until([=] { return isOpen(page) && !isOpen("WaitTipPage"); }));
    }
};

TEST_F(PlayedEventsTest, ALostConnectionEndsADrawAndTheNextOneWorks) {
    play();
    // Each row names the button whose answer gets lost, the one touched after the connection is
    // back, and the way out to the menu. No two rows share a command, so asked() starts from zero
    // in each round.
    const struct {
        const char *door, *page, *button, *next, *back;
        int command;
    } events[] = {
        {"TurntableBtn", "TurntablePage", "BtnBuyOne", "BtnBuyTen", "BtnClose", CS_TurntableLottery},
        {"SevenStar", "SevenStarPage", "Lottery", "Lottery", "MaskBg", CS_SevenStarLightLottery},
        {"LimitGodBtn", "LimitGodEquipActPage", "BtnBuyOne", "BtnBuyTen", "BackBtn", CS_GodDressBuy},
        {"ValentinesDay", "ValentinesDayPage", "PresentOne", "PresentTen", "CloseBtn", CS_ValentineSendRose},
        {"BtnRankGift", "RankGiftPage", "GridContentParent/0/BtnBuy", "GridContentParent/0/BtnBuy",
         "BtnBlack", CS_RankGift},
        {"BtnTimeDiscount", "TimeDiscountPage", "Items/0/BtnBuy", "Items/1/BtnBuy", "BtnReturn",
         CS_DiscountProp},
    };
    for (const auto& [door, page, button, next, back, command] : events) {
        SCOPED_TRACE(page);
        enter(door, page);
        servers->set(fmt::format("lose={}", command));
        touch(fmt::format("{}/{}", page, button));
        EXPECT_TRUE(until([=, this] { return servers->asked(command) == 1; }));
        servers->set("lose=0");
        bool isBack = false;  // and the page has asked what is so now
        Target listener;
        // Registered before until() lets the client run again, so the signal that the game has
        // started anew can't be missed.
        uiMessages().f_AddListener(std::string(UIMessageDef::UI_STARTGAME),
                                   {&listener, [&](const Value&) { isBack = true; }});
        EXPECT_TRUE(until([&] { return isBack && !isOpen("WaitTipPage"); }));
        app.advance(0.1);
        // A celebration still waiting for the lost answer would stand in the way of the next draw.
        EXPECT_TRUE(until([] { return !DataPool::m_CelebrationPool->f_IsWaiting(); }));
        f_ClosePage("GainAwardShowPage");  // what it has brought, if anything
        touch(fmt::format("{}/{}", page, next));
        ASSERT_TRUE(until([] { return isOpen("GainAwardShowPage"); }));
        // One for the lost draw and one for the new one: the client must not have sent the lost
        // one again by itself.
        EXPECT_EQ(servers->asked(command), 2);
        f_ClosePage("GainAwardShowPage");
        touch(fmt::format("{}/{}", page, back));
        ASSERT_TRUE(isOpen("MainMenu"));
    }
}

// What he did is known once he is back, and isn't asked for twice.
TEST_F(PlayedEventsTest, TheFestivalKnowsWhatWasDoneUnheard) {
    play();
    // Tells whether some offer of the pool has been taken once. It is checked to be false before
    // the touch, so a later true can only come from that touch.
    const auto isTaken = [](const auto& pool) {
        return std::ranges::any_of(pool.f_GetAll(), [](const auto* offer) { return offer->times == 1; });
    };
    using enum EM_NewYearActType;
    // Each activity keeps its result in a place of its own, so each row brings its own check. The
    // button's path starts at the activity's tab, not at the page.
    const struct {
        EM_NewYearActType tab;
        const char* button;
        int command;
        std::function<bool()> isKnown;
    } activities[] = {
        {RedPacketExchange, "List/0/Btn", CS_RedPacketExchange,
         [=] { return isTaken(*DataPool::m_RedPacketExchangePool); }},
        {FestivalExchange, "List/1/Btn", CS_FestivalExchange,
         [=] { return isTaken(DataPool::m_NewYearActivityPool->m_FestivalExchange); }},
        {RedPacketTask, "List/0/BtnGet", CS_RedPacketTask,
         [=] { return isTaken(*DataPool::m_RedPacketTaskPool); }},
        {TotalConst, "List/0/BtnGet", CS_NewYearSyceeConsume,
         [=] { return isTaken(*DataPool::m_TotalConsumptionPool); }},
        {MammonSendGiftsNew, "GetGoodsBtn", CS_MammonGiftAward,
         [] { return DataPool::m_NewYearActivityPool->m_bMammonSendGiftIsGet; }},
    };
    for (const auto& [tab, button, command, isKnown] : activities) {
        SCOPED_TRACE(command);
        f_OpenPage(NewYearActParam{tab});
        EXPECT_TRUE(until([] { return !isOpen("WaitTipPage"); }));
        EXPECT_FALSE(isKnown());
        // Set only after the page has loaded, so that just the answer to the coming touch is lost.
        servers->set(fmt::format("lose={}", command));
        layOut();
        const auto tabs = widget("NewYearActPage/ItemRoot")->children();
        // The tabs lie side by side under ItemRoot and several have a button of the same path, so
        // the one on show must be found first.
        const auto open = std::ranges::find_if(tabs, [](const auto& each) { return each->shown(); });
        ASSERT_TRUE(open != tabs.end());
        click((*open)->find(button));
        EXPECT_TRUE(until([=, this] { return servers->asked(command) == 1; }));
        servers->set("lose=0");
        // The servers did carry out the command, and the client learns of it from the state it
        // gets on its return. No award page opens, and the count of 1 below shows that the command
        // wasn't repeated.
        EXPECT_TRUE(until([&] { return isKnown() && !isOpen("WaitTipPage"); }));
        EXPECT_FALSE(isOpen("GainAwardShowPage"));
        EXPECT_EQ(servers->asked(command), 1);
        f_ClosePage("NewYearActPage");
    }
}

TEST_F(PlayedEventsTest, ABattlePassIsPlayedToItsLastAward) {
    constexpr int kPass = 1;
    play();
    // Fetched anew at each check, so that it shows the present score; only the value at the start
    // is kept, in score below.
    const auto pass = [] { return DataPool::m_EventTimePool->f_GetBattlePass(kPass); };
    // Closes the award page again, or the next call would take the old page for its own.
    const auto gains = [this](std::string_view button) {
        touch(button);
        EXPECT_TRUE(until([] { return isOpen("GainAwardShowPage"); })) << button;
        f_ClosePage("GainAwardShowPage");
    };
    // Buying goes through a question, which Btn1 answers with yes. The lambda returns nothing, as
    // ASSERT_TRUE demands of the function it stands in.
    const auto buys = [this](std::string_view button) {
        touch(button);
        ASSERT_TRUE(isOpen("PopupMenuPage")) << button;
        touch("PopupMenuPage/Btn1");
        EXPECT_TRUE(until([] { return !isOpen("WaitTipPage"); }));
    };
    enter(fmt::format("{}/{}", MenuGrid::Events, kPass), "BattlePassPage");
    const int score = pass().score;
    touch("BattlePassPage/TaskPanel/Tasks/0/BtnGet");
    EXPECT_TRUE(until([&] { return pass().score == score + 30 && !isOpen("WaitTipPage"); }));
    touch("BattlePassPage/Tab2");
    gains("BattlePassPage/BtnGetAward");
    buys("BattlePassPage/BtnBuy");
    EXPECT_TRUE(pass().isBought);
    // The same button gives again, since buying the pass has opened further awards for the score
    // already reached.
    gains("BattlePassPage/BtnGetAward");
    touch("BattlePassPage/BtnGetAward");  // there is no more
    // Checked at once, without until(): a request to the servers would have opened the page with
    // the touch.
    EXPECT_FALSE(isOpen("WaitTipPage"));
    touch("BattlePassPage/Plus");
    touch("BattlePassPage/BtnAdd");
    buys("BattlePassPage/BtnConfirm");
    // 30 points came from the task and 100 were bought just now; they reach a further award, which
    // is taken next.
    EXPECT_EQ(pass().score, score + 130);
    gains("BattlePassPage/BtnGetAward");
    touch("BattlePassPage/Tab3");
    EXPECT_TRUE(until(
        [] { return !widget("BattlePassPage/RankList")->children().empty() && !isOpen("WaitTipPage"); }));
    touch("BattlePassPage/BtnClose");
    EXPECT_TRUE(isOpen("MainMenu"));
}

TEST_F(PlayedEventsTest, AVoteIsRewardedAndTheStrongestAreToldByName) {
    play();
    const auto vote = fmt::format("{}/3", MenuGrid::Events2), race = fmt::format("{}/5", MenuGrid::Events2);
    enter(vote, "OnlineVoteAppPage");
    touch("OnlineVoteAppPage/VoteBtn");
    touch("OnlineVoteAppPage/GetBtn");
    ASSERT_TRUE(until([] { return isOpen("GainAwardShowPage"); }));
    f_ClosePage("GainAwardShowPage");
    touch("OnlineVoteAppPage/BtnClose");
    // A vote whose award has been taken has nothing left to offer, so its door leaves the menu.
    EXPECT_TRUE(until([=] { return !widget("MainMenu/" + vote)->active(); }));

    // Here the answer lost is that to the page's own request for the list. Nothing is touched
    // after the connection is back, so the list must come by itself.
    servers->set(fmt::format("lose={}", CS_RankingPowerList));
    enter(race, "RankingPowerPage");
    EXPECT_TRUE(until([this] { return servers->asked(CS_RankingPowerList) == 1; }));
    servers->set("lose=0");
    EXPECT_TRUE(until([] { return !widget("RankingPowerPage/RankList")->children().empty(); }));
    servers->set(fmt::format("later={}", 6 * BaseTools::kDay));
    // The page isn't closed by a touch: it goes when the time is over, with a notice that the
    // event has ended, and its door goes too.
    EXPECT_TRUE(until([] { return !isOpen("RankingPowerPage"); }));
    EXPECT_TRUE(reads("Sự kiện đã kết thúc"));
    EXPECT_TRUE(until([=] { return !widget("MainMenu/" + race)->active(); }));
}

TEST_F(PlayedEventsTest, TheHotSaleStandsInFrontOfTheCarnival) {
    play();
    enter("Seven", "SevenDayActivityPage");
    touch("SevenDayActivityPage/Btn_EveryDayHot");
    ASSERT_TRUE(until([] { return isOpen("EveryDayHotSalePage") && !isOpen("WaitTipPage"); }));
    // The sale opens on top and closes nothing beneath it, so closing it leads back to the
    // carnival.
    EXPECT_TRUE(isOpen("SevenDayActivityPage"));
    EXPECT_TRUE(isOpen("MainMenu"));
    touch("EveryDayHotSalePage/BtnClose");
    EXPECT_FALSE(isOpen("EveryDayHotSalePage"));
}

TEST_F(PlayedEventsTest, AfterTheCarnivalNoFullBarStandsBesideWhatIsLocked) {
    // The test starts on the carnival's third day, and 3 + 5 = 8 is the first day after its seven.
    constexpr int kFromThirdToEighth = 5;
    play();
    enter("Seven", "SevenDayActivityPage");
    servers->set(fmt::format("later={}", kFromThirdToEighth * BaseTools::kDay));
    // Looks for the task of logging in on day 7 afresh each time, since the list may have been
    // rebuilt. The empty reference it gives when there is none lets until() go on waiting.
    const auto login = [] {
        const auto tasks = widget("SevenDayActivityPage/ItemParent1")->children();
        const auto task = std::ranges::find_if(
            tasks, [](const auto& each) { return each->find("Name")->text() == "Đăng nhập ngày 7"; });
        return task == tasks.end() ? Ref<SceneObject>() : *task;
    };
    ASSERT_TRUE(until([=] { return login() && !isOpen("WaitTipPage"); }));
    // A task that can no longer be done shows that it is locked; a progress bar beside that would
    // contradict it.
    EXPECT_TRUE(login()->find("Wait")->active());
    EXPECT_FALSE(login()->find("Progress")->active());

    // Counted from the eighth day, this is the eleventh, when the page itself closes.
    servers->set(fmt::format("later={}", 3 * BaseTools::kDay));
    EXPECT_TRUE(until([] { return !isOpen("SevenDayActivityPage"); }));
    EXPECT_TRUE(reads("Sự kiện đã kết thúc"));
}

TEST_F(PlayedEventsTest, AnEventEndsWithWhatItsPageAsks) {
    play();
    enter(fmt::format("{}/1", MenuGrid::Events), "BattlePassPage");
    // The question is left unanswered on purpose: it belongs to the page and must go with it, or
    // he could still buy in an event that is over.
    touch("BattlePassPage/BtnBuy");
    ASSERT_TRUE(isOpen("PopupMenuPage"));
    servers->set(fmt::format("later={}", 90 * BaseTools::kDay));
    EXPECT_TRUE(until([] { return !isOpen("BattlePassPage"); }));
    EXPECT_FALSE(isOpen("PopupMenuPage"));
    EXPECT_TRUE(reads("Sự kiện đã kết thúc"));
    // Recognizes the broadcast by its first words, which speak of a new round of events.
    const auto isTold = [](const auto& notice) { return notice->text().starts_with("Đợt sự kiện mới"); };
    EXPECT_TRUE(until([=] {
        return std::ranges::any_of(widget("MainMenu/News/BroadcastTextRoot")->children(), isTold);
    })) << "his tables don't know the next ones";
}

TEST_F(PlayedEventsTest, AnEventEndsWhileItsPageIsOpen) {
    play();
    const struct {
        // A string of its own, not a view, because the second door is put together by fmt::format
        // and a view of that temporary would dangle.
        std::string door;
        std::string_view page;
        int days;
    } events[] = {{"ValentinesDay", "ValentinesDayPage", 4},
                  {fmt::format("{}/4", MenuGrid::Events), "TripleMoneyPage", 5}};
    for (const auto& [door, page, days] : events) {
        SCOPED_TRACE(page);
        enter(door, page);
        // Time isn't turned back between the rounds: the second event is entered four days on and
        // must still be open then, to end by the ninth.
        servers->set(fmt::format("later={}", days * BaseTools::kDay));
        EXPECT_TRUE(until([&] { return !isOpen(page); }));
        EXPECT_TRUE(reads("Sự kiện đã kết thúc"));
        EXPECT_TRUE(until([&] { return !widget("MainMenu/" + door)->active(); }));
        EXPECT_TRUE(isOpen("MainMenu"));
    }
}

TEST_F(PlayedEventsTest, WhatIsTakenAtTheLastMomentIsShownBeforeTheEventIsOver) {
    constexpr int kPass = 1;
    play();
    enter(fmt::format("{}/{}", MenuGrid::Events, kPass), "BattlePassPage");
    touch("BattlePassPage/TaskPanel/Tasks/0/BtnGet");
    ASSERT_TRUE(until([] { return !isOpen("WaitTipPage"); }));
    touch("BattlePassPage/Tab2");
    // Seconds until the pass ends, worked out anew from its table row at each call.
    const auto left = [] {
        return GameTools::f_GetSecondsUntil(EventTimePool::f_GetEnd(*tables::m_EventTimeSC.f_GetSC(kPass)));
    };
    constexpr int kHour = 60 * 60;
    // Goes to one hour before the end. With 10 days left, or 864000 seconds, it would move on by
    // 860400.
    servers->set(fmt::format("later={}", left() - kHour));
    // The 10 seconds are a margin, so the wait doesn't hang on hitting the hour exactly.
    ASSERT_TRUE(until([=] { return left() <= kHour + 10 && !isOpen("WaitTipPage"); }));
    touch("BattlePassPage/BtnGetAward");
    ASSERT_TRUE(until([] { return isOpen("GainAwardShowPage"); }));
    servers->set(fmt::format("later={}", kHour));
    ASSERT_TRUE(until([=] { return !left(); }));
    // Gives the pass page time to close, which it must not do while the award is still on show.
    app.advance(3);
    EXPECT_TRUE(isOpen("GainAwardShowPage") && isOpen("BattlePassPage"));
    touch("GainAwardShowPage/BtnClose");
    // Closing the award lets the delayed end through: the notice comes and the page goes, both
    // without further waiting.
    EXPECT_TRUE(reads("Sự kiện đã kết thúc"));
    EXPECT_FALSE(isOpen("BattlePassPage"));
}
}  // namespace

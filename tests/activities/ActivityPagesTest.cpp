/*
 * Plays single moments of the activity and task pages on a client whose server speaks when the
 * test tells it to. A test opens a page, lets a request be answered or refused, or sends a message
 * unasked, and then reads the widgets, the tips and the red dots. A page has to be open before its
 * request can be answered, and `layOut` runs before the rows that an answer brought are clicked.
 * Time passes by `app.advance`.
 */
#include "activities/ActivityTab.h"
#include "activities/OnlineAwardPool.h"
#include "activities/OnlineVipAwardPool.h"
#include "activities/OpenServFundPool.h"
#include "activities/PageNames.h"
#include "activities/SevenActivityTaskPool.h"
#include "activities/SkyFortunePool.h"
#include "activities/TaskAchvPool.h"
#include "activities/TaskDailyPool.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UITexts.h"
#include "shop/VipGiftPool.h"
#include "standin/PlayedFixture.h"
#include "ui/PageNames.h"

namespace {
struct ActivityPagesTest : PlayedFixture {};

TEST_F(ActivityPagesTest, TheWelfareLeadsToTheFundBesideIt) {
    open(ActivityPageParam{EM_ActivityType::OpenWelfare});
    answer(CS_QBuyOpenServFund);
    answer(CS_QueryOpenServFund);
    // The tabs as they stand, and which one is open.
    const auto tabs = [this] {
        // The first string joins the texts of the tabs in order, such as "A|B|", so comparing it
        // also notices a tab that came, went or moved. The second stays empty if no tab is chosen.
        std::pair<std::string, std::string> names;
        for (const auto& tab : widget("ActivityPage/ActBtnItemParent")->children()) {
            names.first += tab->find("Act")->text() + "|";
            if (tab->find("Act")->isOn("chosen")) names.second = tab->find("Act")->text();
        }
        return names;
    };
    const auto before = tabs();
    EXPECT_EQ(before.second, tr(1286));
    const auto list = widget("ActivityPage/ActBtnItemParent");
    // The list starts at its top, so a position above 0 further down shows that choosing the other
    // tab has scrolled it.
    list->scrollTo(0);
    touch("ActivityPage/ItemRoot/BtnTop");
    layOut();
    EXPECT_EQ(tabs(), std::pair(before.first, tr(1285)));
    const auto seen = list->number("contentY");
    EXPECT_GT(seen, 0) << "it is in sight, too";
    open(ActivityPageParam{EM_ActivityType::OpenServFund});
    EXPECT_EQ(list->number("contentY"), seen);
}

TEST_F(ActivityPagesTest, ARefusalSaysWhetherTheTabOrItsAwardFailed) {
    // Both requests are refused with the same code, and the text around it tells them apart: 1365
    // for the data of the tab, 1364 for an award.
    constexpr int kNotTaken = 1364, kNotLoaded = 1365;
    open(ActivityPageParam{EM_ActivityType::OnlineAward});
    game.hear(CS_OpenServOnlineAwardInfo);
    game.answer(CS_OpenServOnlineAwardInfo, eOR_LevelLimit);
    EXPECT_EQ(tips().back(), f_GetFailure(eOR_LevelLimit, tr(kNotLoaded)));
    open(ActivityPageParam{EM_ActivityType::OnlineAward});
    answer(CS_OpenServOnlineAwardInfo);
    layOut();
    click(widget("ActivityPage/ItemRoot/List")->children().front()->find("BtnGet"));
    game.hear(CS_OpenServOnlineAward);
    game.answer(CS_OpenServOnlineAward, eOR_LevelLimit);
    EXPECT_EQ(tips().back(), f_GetFailure(eOR_LevelLimit, tr(kNotTaken)));
}

TEST_F(ActivityPagesTest, TheLuckOfOthersIsNotDeniedBeforeItIsTold) {
    open("SkyFortunePage");
    // While the request is unanswered, an empty list proves nothing, so the note stays hidden. The
    // refusal then shows it in its "refused" state.
    EXPECT_FALSE(widget("SkyFortunePage/NoRecord")->active());
    game.hear(CS_DescendForuneRecord);
    game.answer(CS_DescendForuneRecord, eOR_TimesLimit);
    app.advance(0.1);
    EXPECT_TRUE(widget("SkyFortunePage/NoRecord")->isOn("refused"));
}

TEST_F(ActivityPagesTest, ANewDayBringsDotsToTheTabsBesideTheOpenOne) {
    open(ActivityPageParam{EM_ActivityType::OnlineAward});
    answer(CS_OpenServOnlineAwardInfo);
    // Nothing has been asked about this gift yet, so the request heard below comes from the change
    // of day.
    EXPECT_EQ(game.timesHeard(CS_VipGiftInfo), 0);
    realm->ahead += BaseTools::kDay;
    at(BaseTools::time_t2DateTime(realm->now()));
    app.advance(10);
    game.hear(CS_VipGiftInfo);
}

TEST_F(ActivityPagesTest, TheMenuShowsWhenAGiftIsDue) {
    constexpr int kDue = 2, kUntilNext = 660;  // after the twenty minutes that he has been there
    const auto hasDot = [this] {
        app.advance(1.1);
        return widget("MainMenu/Icon_OnlineVipAward")->isOn("dot");
    };
    game.serverTime = realm->now();
    game.say(PING_Reps, game.serverTime);
    app.advance(1);  // the client knows which day it is
    open(UIPageName::MainMenu);
    answer(CS_OpenServOnlineAwardInfo);
    answer(CS_EventOnlineVipInfo);
    open(UIPageName::OnlineVipPage);
    answer(CS_OpenServOnlineAwardInfo);
    answer(CS_EventOnlineVipInfo);
    for (int gift = 0; gift < kDue; ++gift) {
        EXPECT_TRUE(hasDot());
        touch("OnlineVipPage/GetBtn");
        EXPECT_EQ(answer(CS_GetEventOnlineVipAward), OR_Succeed);
        touch("GainAwardShowPage/BtnClose");
    }
    EXPECT_FALSE(hasDot());
    realm->ahead += kUntilNext;
    // The ping carries the realm's new time to the client, so that both count the same 660
    // seconds.
    game.say(PING_Reps, game.serverTime = realm->now());
    EXPECT_TRUE(hasDot());
    // An info message with nothing filled in ends the offer: the page closes by itself and the tip
    // gives a time left of 0.
    game.say(SC_EventOnlineVipInfo, EventOnlineVipInfoMsg{});
    app.advance(1.1);
    EXPECT_FALSE(isOpen(UIPageName::OnlineVipPage));
    EXPECT_EQ(tips().back(), f_GetTimeLeft(0));
}

TEST_F(ActivityPagesTest, WhoLooksAtHisAchievementsHearsOfNewTasks) {
    open(UIPageName::TaskPage);
    touch("TaskPage/AchievementBtn");
    startNextDay();
    app.advance(0);
    EXPECT_EQ(tips().back(), tr(1266));
}

TEST_F(ActivityPagesTest, EachAwardThatWaitsTakesOneTouch) {
    open(UIPageName::TaskPage);
    answer(CS_TaskDaily);
    touch("TaskPage/AchievementBtn");
    answer(CS_TaskAchievement);
    const int waiting = reddot(EM_ReddotMsgType::TaskPage_Achievement);
    ASSERT_GT(waiting, 2);
    touch("TaskPage/AchievementTaskItemParent/0/BtnGet");
    // BtnGet has already asked for the first award, hence 1. Three waiting awards thus mean
    // BtnNext twice. A reward may open the next goal of its achievement, so `taken` can end above
    // `waiting`.
    int taken = 1;
    for (; answer(CS_TaskAchievementAward) == OR_Succeed; ++taken) {
        layOut();
        if (!widget("GainAwardShowPage/BtnNext")->shown()) break;
        touch("GainAwardShowPage/BtnNext");
    }
    EXPECT_GE(taken, waiting);
    EXPECT_EQ(reddot(EM_ReddotMsgType::TaskPage_Achievement), 0);
    touch("GainAwardShowPage/BtnClose");
    EXPECT_FALSE(isOpen("GainAwardShowPage"));
}

struct CarnivalTest : PlayedFixture {
    CarnivalTest() : PlayedFixture(5) {}
};

TEST_F(CarnivalTest, WhatItHasSentHimToDoIsFinishedWhenHeComesBack) {
    constexpr int kAsked = 10;
    // These requests are answered as soon as they arrive. Each handler captures its own copy of
    // `command`, because the loop variable is gone by the time the handler runs.
    for (const int command :
         std::initializer_list<int>{CS_SevenDayTaskInfo, CS_SevenDayTaskHalfDiscountInfo, CS_SevenDayAchieve})
        game.answers[command] = [=, this] { game.answer(command); };
    at(BaseTools::time_t2DateTime(realm->now()));
    app.advance(1.1);  // until it is that day
    open(UIPageName::MainMenu);
    answer(CS_OpenServTime);
    open(UIPageName::SevenDayActivityPage);
    touch("SevenDayActivityPage/DayNumSeleBtn1");
    touch("SevenDayActivityPage/Tab3");
    const auto button = [this](std::string_view name) {
        app.advance(1);
        layOut();
        const auto tasks = widget("SevenDayActivityPage/ItemParent1")->children();
        const auto isLevel = [](const auto& task) {
            // This is the row for reaching level 10, so its text has to agree with kAsked.
            return task->find("Name")->text() == "Chủ tướng đạt cấp 10";
        };
        return (*std::ranges::find_if(tasks, isLevel))->find(name);
    };
    EXPECT_FALSE(button("BtnGet")->active());
    click(button("BtnGo"));
    ASSERT_FALSE(isOpen(UIPageName::SevenDayActivityPage));
    player->hero().m_iLv = kAsked;
    tellGifts();
    // Without its handler the report of the finished task waits for the test, which can then check
    // the result. The handler has to go before the page comes back, since the report is made on
    // the return.
    game.answers.erase(CS_SevenDayAchieve);
    f_ClosePage(pages.f_GetInView().back()->m_strMonoName());
    EXPECT_EQ(answer(CS_SevenDayAchieve), OR_Succeed);
    EXPECT_TRUE(button("BtnGet")->active());
}
}  // namespace

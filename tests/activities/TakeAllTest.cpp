/*
 * Plays whole rounds against the servers and takes what the red dots point at, then checks that
 * the dots are out. `takeAll` works within one page and counts what it took; `followDots` wanders
 * from page to page until the main menu is on top again. Both look at the widgets afresh before
 * each touch, because an award may rebuild a list or open a dialog, and both give up after a fixed
 * number of touches. `play` comes first in each test, as it sets the time and the level, makes the
 * role and enters the game.
 */
#include <map>
#include <set>

#include "activities/ActivityTab.h"
#include "activities/SevenActivityTaskPool.h"
#include "activities/SignPool.h"
#include "activities/SkyFortunePool.h"
#include "activities/TaskAchvPool.h"
#include "activities/TaskDailyPool.h"
#include "boot/PlayFixture.h"
#include "challenge/RebelArmyPool.h"
#include "challenge/RunningManPool.h"
#include "core/ui/MenuEntry.h"
#include "core/ui/UIFramwork.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonPool.h"
#include "engine/WallClock.h"
#include "events/NewYearActivityPool.h"
#include "events/NewYearSellingPool.h"
#include "events/NewYearSignPool.h"
#include "events/RankGiftPool.h"
#include "events/RedPacketExchangePool.h"
#include "framework/util/BaseTools.h"
#include "shop/RechargeAwardPools.h"

namespace {
// Takes all that a red dot stands at, as a player does, with the small servers at the other end.
struct TakeAllTest : PlayFixture {
    static constexpr std::string_view kDialogs[]{"AwardGetSubPage", "BoxGetSubPage"};

    // At noon, when the banquet is served, so many days from now.
    void setNoon(int days) {
        const auto now = WallClock::time();
        // The servers take an offset in seconds, not a time. At 15:00, one day ahead gives 86400 -
        // 54000 + 43200 + 1800 = 77400, which is 21 and a half hours and ends at 12:30 tomorrow.
        const int later = days * BaseTools::kDay - BaseTools::f_GetSecondOfDayByTime(now) + 12 * 3600 + 1800;
        servers->set(fmt::format("later={}", later));
    }
    void play(int level = 42) {
        // Time and level are set before the login, so that the new role starts with them.
        setNoon(1);
        servers->set(fmt::format("level={}", level));
        logIn("minh");
        ASSERT_TRUE(choosesRole());
        touch("CreateRolePage/BtnBeginGame");
        ASSERT_TRUE(plays());
    }
    static void collect(const Ref<SceneObject>& object, std::vector<Ref<SceneObject>>& dotted) {
        // A hidden object hides all that is below it, so the search doesn't go on there. Otherwise
        // the parent is listed before its children.
        if (!object->shown()) return;
        if (object->has("dot") && object->isOn("dot")) dotted.push_back(object);
        for (const auto& child : object->children()) collect(child, dotted);
    }
    static std::vector<Ref<SceneObject>> dottedIn(std::string_view path) {
        std::vector<Ref<SceneObject>> dotted;
        // A path that leads to no widget gives an empty list, the same as a page without dots.
        if (const auto object = widget(path)) collect(object, dotted);
        return dotted;
    }
    static bool isDialogOpen() {
        return std::ranges::any_of(kDialogs, isOpen) || isOpen("GainAwardShowPage");
    }

    // Some dots only lead on to others, such as that of a day.
    int takeAll(
        std::string_view path,
        bool (*leadsOn)(const std::string& name) = [](const std::string&) { return false; }) {
        // Dots that give something come first. When all the dots lead on, `touches` goes round
        // among them: with three tabs, touch 7 opens the one at index 1. That way no tab whose dot
        // stays lit can hold up the others. Touches that lead on use up the 300 but aren't counted
        // as taken.
        int taken = 0;
        for (int touches = 0; touches < 300; ++touches) {
            EXPECT_TRUE(until([] { return !isOpen("WaitTipPage"); }));
            f_ClosePage("GainAwardShowPage");
            layOut();
            auto dotted = dottedIn(path);
            if (dotted.empty()) return taken;
            const auto here =
                std::ranges::find_if(dotted, [&](const auto& each) { return !leadsOn(each->name()); });
            if (here == dotted.end()) {
                click(dotted[static_cast<std::size_t>(touches) % dotted.size()]);
                app.advance(0.1);
                continue;
            }
            const auto button = *here;
            click(button);
            ++taken;
            // The touch has worked once a dialog opens or the button is gone, hidden or without
            // its dot. `!button` is asked before the button is used, as the list may have been
            // rebuilt meanwhile.
            if (!until(
                    [&] { return isDialogOpen() || !button || !button->shown() || !button->isOn("dot"); })) {
                ADD_FAILURE() << path << ": " << button->name() << " does nothing";
                return taken;
            }
            for (const auto dialog : kDialogs)
                if (isOpen(dialog)) {
                    // These two dialogs ask for one more touch before the gain page comes. That
                    // page is closed at the start of the next turn.
                    touch(fmt::format("{}/GetBtn", dialog));
                    EXPECT_TRUE(until([] { return isOpen("GainAwardShowPage"); })) << path;
                }
        }
        ADD_FAILURE() << path << " never ends";
        return taken;
    }

    static int waiting(Reddot type) { return DataPool::m_ReddotMessagePool->f_GetNum(type); }

    // Whether something waits there that takes neither a fight nor money.
    static bool isLit(const MenuEntry& door) {
        using namespace EM_ReddotMsgType;
        // Dots that may stay lit after all free awards are taken, because putting them out takes a
        // fight or money.
        static const std::set endless{RunningManEliteLeftTimes, RebelArmy,        DailyPve,
                                      LegendHavaTimes,          SkyFortune,       RankGiftBuy,
                                      NewYearSelling,           RedPacketExchange};
        const auto waits = [](auto type) { return waiting(type) > 0 && !endless.contains(type); };
        // The dot on the menu isn't enough: the door's own check or a type outside `endless` must
        // agree. A door that shines for SkyFortune alone counts as dark. `hasReddot` may be empty
        // and is tested before the call.
        return door.widget != "BtnClothArray" && widget("MainMenu/" + door.widget)->isOn("dot") &&
               ((door.hasReddot && door.hasReddot()) || std::ranges::any_of(door.reddots, waits));
    }
    // Also where the player would scroll to first.
    static void press(const Ref<SceneObject>& widget) {
        widget->tell({.kind = InputEvent::Click, .widget = widget});
    }
    static UIFramwork& topPage() {
        // The last page in view is the topmost one. The cast to a reference throws if that page is
        // no UIFramwork, and the list must not be empty.
        return dynamic_cast<UIFramwork&>(*zqUIManage::GetInstance().f_GetInView().back());
    }
    static bool isHome() { return topPage().m_strMonoName() == "MainMenu"; }

    // These take something, or turn it down, and have no dot of their own.
    static bool takes(const SceneObject& widget) {
        static const std::set<std::string_view> names{"OneKeyGetReward",
                                                      "OnekeyRecvVigorBtn",
                                                      "OnekeyAgreeBtn",
                                                      "DisacceptBtn",
                                                      "OneKeyGet",
                                                      "BtnGet",
                                                      "BtnGetAwardOnekey",
                                                      "BtnGetAward",
                                                      "BtnSynthesis",
                                                      "BtnBoxes",
                                                      "BtnMix",
                                                      "GetBtn"};
        return names.contains(widget.name());
    }
    using Ways = std::map<std::string, Ref<SceneObject>>;
    static void findWays(const SceneObject& above, const std::string& place, Ways& ways) {
        for (const auto& child : above.children()) {
            if (!child->shown()) continue;
            const auto here = place + '/' + child->name();
            const bool shines = child->has("dot") && child->isOn("dot");
            // A grey widget is no way itself, but its children are still searched. Ways are keyed
            // by path, so of two siblings with the same name the later one stays.
            if ((shines || takes(*child)) && !(child->has("grey") && child->isOn("grey"))) ways[here] = child;
            findWays(*child, here, ways);
        }
    }
    // Takes what there is, and follows the dots, until nothing new is found and he is back at the menu.
    void followDots() {
        constexpr int kPatience = 20;
        // The two memories keep him from going in circles. A dot may be followed 20 times without
        // a gain, since one dot can lead to several things; a button that takes is pressed once
        // until a dot is followed. A page whose name starts with "Gain" shows that something came
        // of it and clears both.
        std::map<std::string, int> followed;  // since he last got something
        std::set<std::string> taken;          // since he last followed a dot
        for (int touches = 0; touches < 2000; ++touches) {
            EXPECT_TRUE(until([] { return !isOpen("WaitTipPage"); }));
            app.advance(0.5);
            if (isHome()) return;
            auto& page = topPage();
            if (page.m_strMonoName().starts_with("Gain")) followed.clear(), taken.clear();
            Ways ways;
            findWays(page.object(), page.m_strMonoName(), ways);
            std::erase_if(ways, [&](const auto& way) {
                return takes(*way.second) ? taken.contains(way.first) : followed[way.first] == kPatience;
            });
            // The pair sorts false before true, so buttons that take go before dots, and of the
            // dots the one least followed wins. A dot followed 0 times thus goes before one
            // followed 3 times.
            const auto way = std::ranges::min_element(ways, {}, [&](const auto& each) {
                return std::pair(!takes(*each.second), followed[each.first]);
            });
            if (way == ways.end()) {
                // With nothing left here, the page beneath gets its turn. What was followed there
                // is still remembered, so spent ways stay spent.
                page.f_Close();
                continue;
            }
            if (takes(*way->second))
                taken.insert(way->first);
            else
                ++followed[way->first], taken.clear();
            // Following a dot has cleared `taken`, because the same path may now show other goods,
            // such as those of another tab.
            press(way->second);
        }
        ADD_FAILURE() << topPage().m_strMonoName() << " never ends";
    }
};

TEST_F(TakeAllTest, NoDotIsLeftOnceAllIsTaken) {
    // Dots at things for sale may stay lit, so these tabs are tried but not held to the checks at
    // the end.
    const std::set<ActivityType> forSale{EM_ActivityType::SkyFortune, EM_NewYearActType::NewYearSelling,
                                         EM_NewYearActType::RedPacketExchange};
    // Opening these tabs may be all that their dots ask for, so taking nothing there is no
    // failure.
    const std::set<ActivityType> toLookAt{EM_ActivityType::GrandSignIn, EM_NewYearActType::NewYearSign};
    play();
    for (const auto& tab : f_GetActivityTabs()) {
        // A tab's type is one of two enums. `get_if` gives null for the one that isn't held, and
        // that decides which of the two pages opens.
        const auto* festival = std::get_if<EM_NewYearActType>(&tab.type);
        const auto page = festival ? PageCall(NewYearActParam{*festival})
                                   : ActivityPageParam{std::get<EM_ActivityType>(tab.type)};
        f_OpenPage(page);
        ASSERT_TRUE(until([&] { return isOpen(page.name); }));
        const bool waits = waiting(tab.reddot) > 0;
        const int taken = takeAll(page.name + "/ItemRoot");
        if (tab.reddot.empty() || forSale.contains(tab.type)) continue;
        EXPECT_EQ(waiting(tab.reddot), 0) << tab.sprite;
        EXPECT_TRUE(!waits || taken > 0 || toLookAt.contains(tab.type)) << tab.sprite;
    }
}

TEST_F(TakeAllTest, TheMenuIsDarkOnceAllIsTaken) {
    constexpr int kMostRounds =
        8;  // what he takes may be new in a bag, or finish a task, and time brings more
    play(70);
    app.advance(5);  // until all news is there
    const auto doors = f_GetMenuEntries();
    // If few doors were lit at the start, finding them dark at the end would prove little.
    ASSERT_GT(std::ranges::count_if(doors, isLit), 10);
    for (int round = 0; round < kMostRounds && std::ranges::any_of(doors, isLit); ++round)
        for (const auto& door : doors) {
            // What was taken behind an earlier door may have put this one out, so it is asked
            // again.
            if (!isLit(door)) continue;
            press(widget("MainMenu/" + door.widget));
            EXPECT_TRUE(until([] { return !isHome(); })) << door.widget;
            followDots();
            app.advance(1);
        }
    for (const auto& door : doors) {
        EXPECT_FALSE(isLit(door)) << door.widget;
        for (const auto type : door.reddots)
            if (isLit(door) && waiting(type) > 0) ADD_FAILURE() << type;
    }

    constexpr auto kVote = "MainMenu/3";  // an EventTimeDT
    EXPECT_FALSE(widget(kVote)->isOn("dot"));
    setNoon(2);
    EXPECT_TRUE(until([=] { return widget(kVote)->isOn("dot"); }, 120)) << "each day it is new";
}

TEST_F(TakeAllTest, NoTaskIsLeftOnceAllAreRewarded) {
    play();
    f_OpenPage("TaskPage");
    // Tabs end in "Btn", as AchievementBtn does. BtnGet begins with it and so counts as an award.
    const auto isTab = [](const std::string& name) { return name.ends_with("Btn"); };
    EXPECT_GT(takeAll("TaskPage", isTab), 0);
    EXPECT_EQ(waiting(EM_ReddotMsgType::TaskPage_Daily) + waiting(EM_ReddotMsgType::TaskPage_Achievement), 0);
    f_ClosePage("TaskPage");

    f_OpenPage("SevenDayActivityPage");
    // The tasks come from the server after the page opens. Without the wait, `takeAll` could find
    // no dots and return 0.
    ASSERT_TRUE(until([] { return waiting(EM_ReddotMsgType::SevenDayTask) > 0; }));
    const auto isDayOrTab = [](const std::string& name) {
        return name.starts_with("Day") || name.starts_with("Tab");
    };
    EXPECT_GT(takeAll("SevenDayActivityPage", isDayOrTab), 0);
    EXPECT_EQ(waiting(EM_ReddotMsgType::SevenDayTask), 0);
}

TEST_F(TakeAllTest, WhatWasDoneUnheardIsKnownOnceTheConnectionIsBack) {
    play();
    f_OpenPage(ActivityPageParam{EM_ActivityType::DaySignIn});
    EXPECT_TRUE(until([] { return !isOpen("WaitTipPage"); }));
    // From here the answer to this command is lost. The dot must go out all the same, once the
    // client has learned from the server that he has signed. The same is done below with a step
    // and a draw.
    servers->set(fmt::format("lose={}", CS_UserSigned));
    touch("ActivityPage/ItemRoot/BtnSign");
    EXPECT_TRUE(until([] { return dottedIn("ActivityPage/ItemRoot").empty(); }));
    f_ClosePage("ActivityPage");

    f_OpenPage(NewYearActParam{EM_NewYearActType::DogStep});
    EXPECT_TRUE(until([] { return !isOpen("WaitTipPage"); }));
    servers->set(fmt::format("lose={}", CS_NewYearStep));
    touch("NewYearActPage/ItemRoot/StepBtn");
    EXPECT_TRUE(until([] { return DataPool::m_NewYearActivityPool->m_DogNewYearStepNum == 1; }));
    f_ClosePage("NewYearActPage");

    f_OpenPage("SkyFortunePage");
    EXPECT_TRUE(until([] { return !isOpen("WaitTipPage"); }));
    const int times = DataPool::m_SkyFortunePool->f_GetTimesLeft();
    servers->set(fmt::format("lose={}", CS_DescendFortune));
    touch("SkyFortunePage/BtnSkyFortune");
    // Exactly one less: the draw whose answer was lost has counted, and it hasn't been made twice.
    EXPECT_TRUE(until([=] { return DataPool::m_SkyFortunePool->f_GetTimesLeft() == times - 1; }));
}

TEST_F(TakeAllTest, WhatEndsWhileThePlayerLooksAtItIsGone) {
    play();
    f_OpenPage(NewYearActParam{EM_NewYearActType::SingleRecharge});
    EXPECT_TRUE(until([] { return !isOpen("WaitTipPage"); }));
    setNoon(2);
    // The end has to reach the client first; then the page must say that the event is over, and
    // stay open for its other tabs.
    EXPECT_TRUE(until([] { return !_CheckOpenTime(EM_NewYearActType::SingleRecharge); }, 120));
    EXPECT_TRUE(reads("Sự kiện đã kết thúc"));
    EXPECT_TRUE(isOpen("NewYearActPage")) << "there is more";
}

TEST_F(TakeAllTest, AnotherDayBringsAnotherChanceWhileThePageIsOpen) {
    play();
    f_OpenPage(ActivityPageParam{EM_ActivityType::DaySignIn});
    EXPECT_EQ(takeAll("ActivityPage/ItemRoot"), 1);
    setNoon(2);
    ASSERT_TRUE(until([] { return !dottedIn("ActivityPage/ItemRoot").empty(); }, 120));
    EXPECT_EQ(takeAll("ActivityPage/ItemRoot"), 1);
    EXPECT_EQ(DataPool::m_SignPool->f_GetSign(DaySign).signedCount, 2);
    f_ClosePage("ActivityPage");

    f_OpenPage("SkyFortunePage");
    EXPECT_TRUE(until([] { return !isOpen("WaitTipPage"); }));
    const int times = DataPool::m_SkyFortunePool->f_GetTimesLeft();
    touch("SkyFortunePage/BtnSkyFortune");
    // The second touch must not cost another draw, which is why one less is expected below, not
    // two.
    touch("SkyFortunePage/BtnSkyFortune");  // while the hand turns
    ASSERT_TRUE(until([] { return isOpen("GainAwardShowPage"); }));
    EXPECT_EQ(DataPool::m_SkyFortunePool->f_GetTimesLeft(), times - 1);
    touch("GainAwardShowPage/BtnClose");
    f_ClosePage("SkyFortunePage");

    f_OpenPage("SevenDayActivityPage");
    EXPECT_TRUE(until([] { return !isOpen("WaitTipPage"); }));
    touch("SevenDayActivityPage/Tab4");
    touch("SevenDayActivityPage/Item4Buy");
    ASSERT_TRUE(until([] { return isOpen("GainAwardShowPage"); }));
    EXPECT_FALSE(widget("SevenDayActivityPage/Item4Buy")->active());
}
}  // namespace

/*
 * Checks what a page's clicks, timers, messages and answers call, and which pages are in view when
 * one opens over another. The test pages append words to the global story, and a test compares the
 * whole sequence. ShopPage tries the tools of a single page, while the Place pages exist to be
 * stacked, covered and closed. f_OpenOver puts the covered page on hold and brings it back later;
 * f_OpenPage leaves what is below in view. The page manager, the hold pool and the message hub
 * outlive a test, so the fixture clears them at its end.
 */
#include "TestApp.h"
#include "core/data/DataPool.h"
#include "core/data/ReddotMessagePool.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "framework/ui/BaseUIMessageDef.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/ui/zqUIManage.h"

namespace {
using Def = BaseUIMessageDef;
std::string story;

struct Goods {
    std::string name;
    int price;
};

// A panel in a tab of ShopPage. Its clicks are registered in f_Init, its timer and its message in
// f_RegEvent. The timer ends with the page, and StockChanged has f_Show called again while the
// panel is in view.
struct StockPanel : SubPanelBase {
    using SubPanelBase::SubPanelBase;
    void f_Init() override {
        // Leave names a method of the page, not of the panel, so this button closes the page
        // around it.
        f_RegClickEvent({{"Count", &StockPanel::count}, {"Leave", &UIFramwork::f_Close}});
    }
    void f_RegEvent() override {
        f_Every(1, &StockPanel::count);
        f_ShowOn("StockChanged");
    }
    void f_Show() override { story += "stock "; }
    void count() { story += "count "; }
};

struct ShopPage : UIFramwork {
    // No widget of the fixture's page is called Missing or Nowhere. Both are reported in the log,
    // and the rest of the set-up works all the same.
    void f_CustomAwake() override {
        f_RegClickEvent({{"Back", &ShopPage::f_Close},
                         {"Plain", &ShopPage::say, "plain"},
                         {"Self", &ShopPage::sayName, "!"},
                         {"Missing", &ShopPage::f_Close}});
        f_AddTab<SubPanelBase>("TabOther", "Other");
        f_AddTab<StockPanel>("TabStock", "Stock");
        f_RegInputEvent("Plain", InputEvent::Press, &ShopPage::press);
        f_RegReddot("Plain", {"VipGift", "WeekFund"});
        f_SetText("Nowhere", 1);
    }
    // Runs again when an open page is opened once more. What the earlier opening began has ended
    // by then, or the ticks would double.
    void f_RegEvent() override {
        f_AddListener("GoldChanged", &ShopPage::say2);
        f_Every(1, &ShopPage::say, "tick");
        f_After(1, &ShopPage::say, "once");
        f_Fill("List", std::vector{std::make_shared<Goods>("Kiếm", 5), std::make_shared<Goods>("Đao", 7)},
               &ShopPage::showGoods);
    }
    void showGoods(UIPart& cell, Goods& goods, int index) {
        cell.f_SetText("Name", goods.name);
        cell.f_SetText("Number", index + 1);
        // The price is bound to the button here, so a click needn't find out which row it came
        // from.
        cell.f_RegClickEvent("Buy", &ShopPage::buy, goods.price);
    }
    void buy(int price) { story += fmt::format("buy{} ", price); }
    void press(const InputEvent& event) { story += event.on ? "down " : "up "; }
    void say(const char* what) { story += fmt::format("{} ", what); }
    void say2(const Value& gold) { story += fmt::format("gold{} ", gold.valueOr(0)); }
    void sayName(SceneObject& clicked, const char* what) { story += clicked.name() + what + " "; }

    // f_Answer ties the answer to the open page: when it comes after the closing, say() isn't
    // called.
    SocketCallbackDT ask() { return f_Answer(&ShopPage::say, "done"); }
    SocketCallbackDT askFirmly() { return f_Answer(&ShopPage::f_Close, &ShopPage::buy); }
};

// What it shows may be over, and the next event have begun.
struct EventPage : UIFramwork {
    inline static bool isOver = false;
    void f_Ask() override {
        const auto question = f_Told(&EventPage::f_Show);
        story += question.m_bIsDeed ? "acts " : "asks ";
    }
    void f_Show() override {
        // The flag is cleared before f_AskAgain leads back to f_Ask, so a further showing doesn't
        // ask again.
        if (std::exchange(isOver, false)) f_AskAgain();
        const auto deed = f_Answer(&EventPage::f_Show);
        // The expected story has no acts in it, so control doesn't get here: a page that is being
        // shown can't begin a deed.
        story += "acts ";
    }
};

auto endsWith(std::string end) {
    return [end = std::move(end)](const std::string& line) { return line.ends_with(end); };
}

struct UIFramworkTest : SceneFixture {
    zqUIManage& pages = zqUIManage::GetInstance();
    std::string shop = fmt::format("Shop{}", reinterpret_cast<std::uintptr_t>(this)), other = "Other" + shop;

    UIFramworkTest() {
        story.clear();
        DataPool::f_InitPool();
        f_CreateCommonUI();
        for (const auto& name : {shop, other}) {
            pages.f_RegPage<ShopPage>(name);
            pages.f_RegProfab(name, write(R"(
                Page {
                    Tabs {
                        PushButton { objectName: "Back" } PushButton { objectName: "Plain" }
                        PushButton { objectName: "Self" } Tab { objectName: "TabStock" } Tab { objectName: "TabOther" }
                    }
                    Item { objectName: "Stock"; y: 100; width: 300; height: 100; 
                        Column { PushButton { objectName: "Count" } PushButton { objectName: "Leave" } }
                    }
                    Item { objectName: "Other"; y: 100; width: 300; height: 100 }
                    ScrollList { objectName: "List"; y: 300; width: 900; height: 400; cellWidth: 900; cellHeight: 100
                        Item { width: 900; height: 100
                            Label { objectName: "Name" } Label { objectName: "Number" } PushButton { objectName: "Buy" }
                        }
                    }
                })"),
                              "CommonUI");
        }
        pages.f_SendMsg(shop, Def::UI_OPEN);
    }
    ~UIFramworkTest() override {
        pages.f_Clear();
        zqUIHoldPool::GetInstance().f_ClearHold();
        uiMessages().f_Clear();
    }
    ShopPage& page() { return page(shop); }
    ShopPage& page(std::string_view name) { return dynamic_cast<ShopPage&>(*pages.f_GetUIHandler(name)); }
    void clickOn(std::string_view widget) { click(page().f_GetObject(widget)); }
};

TEST_F(UIFramworkTest, AClickCallsItsMethodWithWhatStandsBehindIt) {
    clickOn("Plain");
    clickOn("Self");
    // The path leads to the first row's button, whose price is 5.
    clickOn("List/Buy");
    EXPECT_EQ(story, "down up plain Self! buy5 ");
    EXPECT_EQ(page().f_GetObject("List")->children()[1]->find("Name")->text(), "Đao");
    // The name of the other page ends with shop too, so its lines would be counted here as well.
    // It hasn't been opened, which leaves 1.
    EXPECT_EQ(std::ranges::count_if(lines, endsWith(shop + " has no Missing")), 1);
    EXPECT_EQ(std::ranges::count_if(lines, endsWith(shop + " has no Nowhere")), 1);
}

TEST_F(UIFramworkTest, WhatAPageBeginsEndsWhenItCloses) {
    uiMessages().f_ForceBroadcast("GoldChanged", 7);
    app.advance(1.2);
    EXPECT_EQ(story, "gold7 tick once ");
    const auto late = page().ask();
    // Timers of the first opening would tick 0.8 seconds from here, those of the second after a
    // full second. One tick within 1.2 seconds shows that the first have ended.
    pages.f_SendMsg(shop, Def::UI_OPEN);  // once more, without closing
    app.advance(1.2);
    EXPECT_EQ(story, "gold7 tick once tick once ");
    pages.f_SendMsg(shop, Def::UI_CLOSE);
    uiMessages().f_ForceBroadcast("GoldChanged", 8);
    late.m_zqCallbackSuc();
    app.advance(5);
    EXPECT_EQ(story, "gold7 tick once tick once ");
}

TEST_F(UIFramworkTest, AnotherPageTakesItsPlaceAndGivesItBack) {
    page().f_OpenOver(other);
    EXPECT_FALSE(page().f_IsOpen());
    EXPECT_TRUE(page(other).f_IsOpen());
    uiMessages().f_ForceBroadcast("GoldChanged", 7);
    EXPECT_EQ(story, "gold7 gold7 ") << "a covered page goes on listening";
    click(page(other).f_GetObject("Back"));
    EXPECT_TRUE(page().f_IsOpen());
    EXPECT_FALSE(page(other).f_IsOpen());
    // No page has this name, so the present one stays open and nothing is put on hold.
    page().f_OpenOver("Nowhere");
    EXPECT_TRUE(page().f_IsOpen());
    EXPECT_EQ(zqUIHoldPool::GetInstance().f_GetHoldNum(), 0);
}

TEST_F(UIFramworkTest, GoingAndComingBackLeavesNothingBehind) {
    for (int i = 0; i < 1000; ++i) {
        page().f_OpenOver(other);
        page(other).f_Close();
        app.advance(0.02);
    }
    uiMessages().f_Update();
    // The result is the number of listeners reached: the page's single one, though it has been
    // covered and brought back 1000 times.
    EXPECT_EQ(uiMessages().f_ForceBroadcast("GoldChanged"), 1);
    EXPECT_EQ(zqUIHoldPool::GetInstance().f_GetHoldNum(), 0);
    EXPECT_EQ(SceneObject::root()->find("CommonUI")->children().size(), 2U);
}

// Opened with what it shows, and with what it does at once.
struct Place {
    // f_OpenPage(Place{...}) goes to this page. The others take the same parameter and are reached
    // through f_ByName.
    static constexpr std::string_view page = "PlaceA";
    std::string shown;
    enum { Stay, Leave, GoOn } then = Stay;
};
struct PlacePage : PageWith<Place> {
    // Runs before f_Show, so a page that leaves at once writes nothing into the story.
    void f_RegEvent() override {
        if (f_Param().then == Place::Leave) f_Close();
        if (f_Param().then == Place::GoOn) f_GoOn(PageCall::f_ByName("PlaceC", Place{"on"}));
    }
    void f_Show() override { story += m_strMonoName().back() + f_Param().shown + ' '; }
    void ask(const std::string& dialog) { f_OpenPage(PageCall::f_ByName(dialog, Place{"dialog"})); }
    // Both orders of closing and asking must lead to the same view. With closesFirst, the last
    // f_Close finds the page closed already.
    void answer(const std::string& next, bool closesFirst) {
        if (closesFirst) f_Close();
        ask(next);
        f_Close();
    }
    // f_Later makes the call on the page's behalf, so the dialog that it opens belongs to this
    // page and closes with it.
    Callback<> asking(const std::string& dialog) { return f_Later<>(&PlacePage::ask, dialog); }
    Callback<> answering(const std::string& next, bool closesFirst) {
        return f_Later<>(&PlacePage::answer, next, closesFirst);
    }
};

struct WayBackTest : UIFramworkTest {
    WayBackTest() {
        for (const auto* name : {"PlaceA", "PlaceB", "PlaceC", "PlaceN"}) {
            pages.f_RegPage<PlacePage>(name);
            const bool isNews = name == std::string_view("PlaceN");
            pages.f_RegProfab(name, write(isNews ? "Page { lasting: true }" : "Page {}"), "CommonUI");
        }
        pages.f_SendMsg(shop, Def::UI_CLOSE);
        f_OpenPage(Place{"1"});
        story.clear();
    }
    PlacePage& place(std::string_view name) { return dynamic_cast<PlacePage&>(*pages.f_GetUIHandler(name)); }
    void over(std::string_view below, std::string_view above, const Place& what = {}) {
        place(below).f_OpenOver(PageCall::f_ByName(above, what));
    }
    std::string inView() const {
        std::string names;
        for (const auto* page : pages.f_GetInView()) names += page->m_strMonoName().back();
        return names;
    }
    // What the player sees when he goes back, step by step.
    std::string goBack() {
        // Views are written as last letters, from the bottom page to the top one, and the top one
        // is closed until none is left. "C A " means C, then A, then nothing.
        std::string way = inView();
        while (!pages.f_GetInView().empty()) {
            f_ClosePage(pages.f_GetInView().back()->m_strMonoName());
            way += ' ' + inView();
        }
        return way;
    }
};

TEST_F(WayBackTest, APageGivesBackWhatItCoversHoweverItCloses) {
    over("PlaceA", "PlaceB");
    over("PlaceB", "PlaceC");
    EXPECT_EQ(inView(), "C");
    // B is on hold under C. Closing it takes it out of the way, so C leads straight back to A.
    f_ClosePage("PlaceB");  // which nobody sees
    EXPECT_EQ(goBack(), "C A ");
    EXPECT_EQ(zqUIHoldPool::GetInstance().f_GetHoldNum(), 0);
}

TEST_F(WayBackTest, OnlyAPageThatHasOpenedCoversAnother) {
    over("PlaceA", "PlaceB", {"", Place::Leave});
    over("PlaceA", "PlaceB", {"", Place::Leave});
    EXPECT_EQ(story, "") << "it needn't be shown again";
    // B goes on to C before it is shown, and C takes its place over A.
    over("PlaceA", "PlaceB", {"", Place::GoOn});
    EXPECT_EQ(goBack(), "C A ") << "and one that goes on for good doesn't come back";
}

TEST_F(WayBackTest, WhatADialogStandsOnGoesAndComesWithIt) {
    f_OpenPage(PageCall::f_ByName("PlaceB", Place{"dialog"}));
    // C covers B together with the A on which it stands, so both come back at once.
    over("PlaceB", "PlaceC");
    EXPECT_EQ(goBack(), "C AB A ");
    f_OpenPage(Place{"1"});
    f_OpenPage(PageCall::f_ByName("PlaceB", Place{"dialog"}));
    over("PlaceB", "PlaceC");
    // A is on hold with 1 and opens here with 2. The two showings are kept apart, and the way back
    // passes both.
    over("PlaceC", "PlaceA", {"2"});
    EXPECT_EQ(goBack(), "A C AB A ");
    f_OpenPage(Place{"1"});
    f_OpenPage(PageCall::f_ByName("PlaceB", Place{"dialog"}));
    over("PlaceA", "PlaceC");
    over("PlaceC", "PlaceA", {"2"});
    EXPECT_EQ(goBack(), "A C AB A ") << "whoever leads on";
}

TEST_F(WayBackTest, APageTakesItsDialogsWithIt) {
    const auto stack = [&] {
        f_OpenPage(Place{"1"});
        // A owns B and B owns C, so closing one of them takes along what stands above it.
        place("PlaceA").asking("PlaceB")();
        place("PlaceB").asking("PlaceC")();
        EXPECT_EQ(inView(), "ABC");
    };
    stack();
    f_ClosePage("PlaceB");
    EXPECT_EQ(inView(), "A");
    stack();
    f_ClosePage("PlaceA");
    EXPECT_EQ(inView(), "");
    stack();
    f_OpenPage(Place{"2"});
    EXPECT_EQ(inView(), "A") << "what the old one has asked is forgotten";
    place("PlaceA").asking("PlaceB")();
    over("PlaceB", "PlaceC");
    // A is on hold with its dialog B. Closing it takes B along, and C has nothing left to give
    // back.
    f_ClosePage("PlaceA");  // which nobody sees
    EXPECT_EQ(goBack(), "C ");
    EXPECT_EQ(zqUIHoldPool::GetInstance().f_GetHoldNum(), 0);
}

TEST_F(WayBackTest, WhatFollowsADialogBelongsToItsPage) {
    for (const bool closesFirst : {true, false}) {
        f_OpenPage(Place{"1"});
        place("PlaceA").asking("PlaceB")();
        // C follows B but belongs to A, whose closing ends it below.
        place("PlaceB").answering("PlaceC", closesFirst)();
        EXPECT_EQ(inView(), "AC");
        f_ClosePage("PlaceA");
        EXPECT_EQ(inView(), "");
    }
}

TEST_F(WayBackTest, NewsStayUntilTheyAreRead) {
    EXPECT_TRUE(place("PlaceA").f_MayEnd());
    place("PlaceA").asking("PlaceB")();
    EXPECT_TRUE(place("PlaceA").f_MayEnd());
    place("PlaceB").asking("PlaceN")();
    EXPECT_FALSE(place("PlaceA").f_MayEnd());
    // B closes with A, but N is marked as lasting and stays, although B had asked for it.
    f_ClosePage("PlaceA");
    EXPECT_EQ(inView(), "N");
}

TEST_F(WayBackTest, APageMayLeadBackToTheOneThatItWouldCover) {
    over("PlaceA", "PlaceC");
    // B goes on to C and drops out, so the new C covers the old one and the way back shows C
    // twice.
    over("PlaceC", "PlaceB", {"", Place::GoOn});
    EXPECT_EQ(goBack(), "C C A ");
}

TEST_F(WayBackTest, ADialogThatGoesOnTakesNothingFromItsOwnWayBack) {
    over("PlaceA", "PlaceC");
    over("PlaceC", "PlaceA", {"2"});
    f_OpenPage(PageCall::f_ByName("PlaceC", Place{"dialog"}));
    const auto next = PageCall::f_ByName("PlaceB", Place{});
    // The dialog C ends, and B covers the A on which it stood. The C on hold further down is
    // another showing and stays.
    place("PlaceC").f_GoOn(next);
    EXPECT_EQ(goBack(), "B A C A ");
}

TEST_F(WayBackTest, APageThatIsOpenedOverItselfShowsBothInTurn) {
    over("PlaceA", "PlaceA", {"2"});
    over("PlaceA", "PlaceB");
    over("PlaceB", "PlaceA", {"3"});
    // From here the story holds just what coming back shows. The number after A tells the one
    // opened with 2 from the one opened with 1.
    story.clear();
    EXPECT_EQ(goBack(), "A B A A ");
    EXPECT_EQ(story, "B A2 A1 ");
    app.advance(600);
    f_OpenPage(Place{"1"});
    over("PlaceA", "PlaceB");
    over("PlaceB", "PlaceA", {"2"});
    f_ClosePage("PlaceA");
    app.advance(600);
    EXPECT_EQ(goBack(), "B A ") << "however long that takes";
}

TEST_F(UIFramworkTest, OneTabIsOpenAtATime) {
    const auto stock = page().f_GetObject("Stock");
    EXPECT_FALSE(stock->active());
    clickOn("TabStock");
    // The second click finds the tab open and doesn't show the panel again, so stock is written
    // once.
    clickOn("TabStock");
    EXPECT_TRUE(stock->active());
    clickOn("Count");
    EXPECT_EQ(story, "stock count ");
    clickOn("TabOther");
    EXPECT_FALSE(stock->active());
    clickOn("TabStock");
    pages.f_SendMsg(shop, Def::UI_CLOSE);
    app.advance(3);
    EXPECT_EQ(story, "stock count stock ");
}

TEST_F(UIFramworkTest, WhatIsInViewIsShownAnew) {
    const auto tellAndCount = [] {
        story.clear();
        uiMessages().f_ForceBroadcast("StockChanged");
        UIFramwork::f_FollowPools();
        return story;
    };
    EXPECT_EQ(tellAndCount(), "") << "behind a closed tab";
    clickOn("TabStock");
    EXPECT_EQ(tellAndCount(), "stock ");
    page().f_OpenOver(other);
    EXPECT_EQ(tellAndCount(), "") << "covered";
    page(other).f_Close();
    // No further broadcast is needed: uncovering the page shows the panel again.
    EXPECT_EQ(story, "stock ") << "and back in view";
    clickOn("Leave");
    EXPECT_FALSE(page().f_IsOpen()) << "a panel's button may call its page";
}

TEST_F(UIFramworkTest, ARedDotShowsWhatWaits) {
    const auto button = page().f_GetObject("Plain");
    EXPECT_FALSE(button->isOn("dot"));
    // The button is registered for VipGift and WeekFund together, and one of them is enough.
    DataPool::m_ReddotMessagePool->f_MsgAdd("WeekFund");
    EXPECT_TRUE(button->isOn("dot"));
    DataPool::m_ReddotMessagePool->f_MsgReset("WeekFund");
    EXPECT_FALSE(button->isOn("dot"));
}

TEST_F(UIFramworkTest, APageThatIsShownMayAskButNotAct) {
    const auto name = "Event" + shop;
    pages.f_RegPage<EventPage>(name);
    pages.f_RegProfab(name, write("Page {}"), "CommonUI");
    story.clear();
    EventPage::isOver = true;
    pages.f_SendMsg(name, Def::UI_OPEN);
    EXPECT_EQ(story, "asks asks ");
}

TEST_F(UIFramworkTest, ARefusalReachesThePageThatAskedForIt) {
    // The second method given to f_Answer takes the failure, so buy() receives the error code.
    page().askFirmly().m_zqCallbackFail(50032);
    EXPECT_EQ(story, "buy50032 ");
}
}  // namespace

/*
 * Checks the main menu against a simulated server: which doors are shown, grey, dotted or open by
 * themselves, when they ask for news, and how the hero ring and the main task react. The fixture
 * fills the tables, builds the scene, brings the role to level 9 and opens the menu. Tests then
 * change the level or let the server speak, give the menu a second to follow, and read its
 * widgets. The doors' callbacks report through the globals isOffered, isOver and asked, which
 * outlive a single test.
 */
#include "activities/TaskDailyPool.h"
#include "core/PoolFixture.h"
#include "core/data/MessageDef.h"
#include "core/data/ReddotMessagePool.h"
#include "core/ui/MenuEntry.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/ui/zqUIManage.h"
#include "heroes/CardPool.h"
#include "heroes/TeamPool.h"
#include "items/BaseGoodsPool.h"
#include "shop/RechargePool.h"
#include "shop/VipGiftPool.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "tables/TaskTables.h"
#include "ui/PageNames.h"

namespace {
// Keeps the value it was last opened with in a static member, so a test can read it without
// getting hold of the page.
struct FeaturePage : UIFramwork {
    void UI_OPEN(const Value& data) override {
        UIFramwork::UI_OPEN(data);
        param = data;
    }
    inline static Value param;
};

bool isOffered = false, isOver = false;
std::string asked;  // which doors have asked for news

// Three doors that differ in their conditions: the first has no level limit, the second is shown
// but locked below 20 and lies in the backpack, the third is hidden below 30. Each refresh adds
// its own letter to asked, so the string gives both order and number.
MenuEntries entries() {
    return {
        {.widget = "Arena",
         .grid = MenuGrid::Foot,
         .text = "Đấu Trường",
         .page = PageCall::f_ByName("FeaturePage", 3),
         .refresh = [] { asked += 'a'; }},
        {.widget = "Sword",
         .grid = MenuGrid::Backpack,
         .text = "Kiếm",
         .page = "FeaturePage",
         .isDialog = true,
         .isShown = [] { return !isOver; },
         .openFrom = 20,
         .reddots = {EM_ReddotMsgType::VipGift},
         .opensItself = [] { return std::exchange(isOffered, false); },
         .refresh = [] { asked += 's'; }},
        {.widget = "Guild",
         .grid = MenuGrid::Top,
         .text = "Bang",
         .page = "FeaturePage",
         .shownFrom = 30,
         .refresh = [] { asked += 'g'; }},
    };
}

// Built before main() runs, so the doors are known when the first test opens the menu.
const MenuDoors doors(MenuDoors::Boot, entries);

// A player of level 9, alone at the main menu.
struct MainMenuTest : PoolFixture {
    zqUIManage& pages = zqUIManage::GetInstance();

    MainMenuTest() {
        use(tables::m_CardSC, "1000@,Lan@,1");
        // The {0} is replaced by the level a door needs, which gives the "Cấp 20 mở" expected
        // below.
        use(tables::m_TranslateLanguageSC, "8@,menu@,Cấp {0} mở|912@,menu@,Chưa mở");
        use(tables::m_TaskDailySC,
            "1@,1|2@,2@,1@,99@,0@,Vượt 【x】 ải@,1@,1@,0@,500|3@,2@,12@,99@,0@,Rèn 【x】 lần@,6@,2@,0@,700");
        f_CreateCommonUI();
        SceneObject::create("scenes/GameMain", SceneObject::root());
        setLevel(9);
        f_OpenPage(UIPageName::MainMenu);
        app.advance(0.5);
    }
    // Pages can also be kept in the hold pool, so both are emptied for the next test.
    ~MainMenuTest() override {
        pages.f_Clear();
        zqUIHoldPool::GetInstance().f_ClearHold();
    }

    void setLevel(int level) {
        CardPoolDT role{};
        role.iId = 1;
        role.m_iTempleteId = 1000;
        role.m_iLv = level;
        // The first call finds no card and loads the role; later calls change the card with the
        // same id.
        game.say(SC_CardInit, DataPool::m_CardPool->f_Count() ? kChanged : kLoaded, 1, role);
        goOn();
    }
    void goOn() { app.advance(1); }
    // Until this has run the doors name a page that isn't registered, which is why they are grey
    // at first.
    void buildPage() {
        pages.f_RegPage<FeaturePage>("FeaturePage");
        pages.f_RegProfab("FeaturePage", write("Page {}"), "GameMain");
        app.advance(1);
    }
    Ref<SceneObject> widget(std::string_view name) {
        return SceneObject::root()->find("MainMenu")->find(name);
    }
    // The event goes straight to the widget, so neither its place nor what covers it matters.
    void touch(std::string_view name) {
        widget(name)->tell({.kind = InputEvent::Click, .widget = widget(name)});
    }
    // The last child is the newest tip; without tips the answer is an empty string.
    std::string tip() {
        const auto tips = SceneObject::root()->find("LabelTipPage/ItemParent")->children();
        return tips.empty() ? "" : tips.back()->text();
    }
};

TEST_F(MainMenuTest, ADoorOpensByItselfOnceItsPageIsBuilt) {
    EXPECT_TRUE(widget("Arena")->isOn("grey"));
    touch("Arena");
    EXPECT_EQ(tip(), "Chưa mở");

    buildPage();
    EXPECT_FALSE(widget("Arena")->isOn("grey"));
    touch("Arena");
    EXPECT_TRUE(pages.f_CheckUIIsOpen("FeaturePage"));
    EXPECT_FALSE(pages.f_CheckUIIsOpen("MainMenu"));
    EXPECT_EQ(FeaturePage::param.valueOr(0), 3);
}

TEST_F(MainMenuTest, DoorsFollowTheLevelAndShowWhatWaitsBehindThem) {
    buildPage();
    DataPool::m_ReddotMessagePool->f_MsgAdd(EM_ReddotMsgType::VipGift);
    touch("Btn_Backpack");
    touch("Sword");
    EXPECT_EQ(tip(), "Cấp 20 mở");
    EXPECT_FALSE(widget("Btn_Backpack")->isOn("dot")) << "nothing that he could do";

    setLevel(20);
    EXPECT_TRUE(widget("Sword")->isOn("dot"));
    EXPECT_TRUE(widget("Btn_Backpack")->isOn("dot"));
    EXPECT_FALSE(widget("Guild")->active());
    setLevel(30);
    EXPECT_TRUE(widget("Guild")->active());

    touch("Sword");
    EXPECT_TRUE(pages.f_CheckUIIsOpen("FeaturePage"));
    EXPECT_TRUE(pages.f_CheckUIIsOpen("MainMenu")) << "behind a dialog";
    EXPECT_FALSE(widget("ObjBackpack")->active());
}

TEST_F(MainMenuTest, AnOfferOpensItselfOnceThePlayerCanTakeIt) {
    buildPage();
    // The door's opensItself takes the offer back as it reports it. It may therefore be asked only
    // after level and isShown have been checked: at level 9, and later while isOver is set, the
    // offer has to survive unused. The last opening finds it spent.
    isOffered = true;
    f_OpenPage(UIPageName::MainMenu);
    EXPECT_FALSE(pages.f_CheckUIIsOpen("FeaturePage"));
    setLevel(20);
    isOver = true;
    f_OpenPage(UIPageName::MainMenu);
    EXPECT_FALSE(pages.f_CheckUIIsOpen("FeaturePage"));
    isOver = false;
    f_OpenPage(UIPageName::MainMenu);
    EXPECT_TRUE(pages.f_CheckUIIsOpen("FeaturePage"));
    f_ClosePage("FeaturePage");
    f_OpenPage(UIPageName::MainMenu);
    EXPECT_FALSE(pages.f_CheckUIIsOpen("FeaturePage"));
}

TEST_F(MainMenuTest, EachDoorAsksOnceThePlayerCanEnter) {
    const auto comesHome = [] {
        f_OpenPage(UIPageName::MainMenu);
        return std::exchange(asked, {});
    };
    // Throws away what was asked while the fixture opened the menu.
    comesHome();
    EXPECT_EQ(comesHome(), "");
    setLevel(20);
    EXPECT_EQ(comesHome(), "s");
    setLevel(30);
    EXPECT_EQ(comesHome(), "g");
    EXPECT_EQ(comesHome(), "");
    // After a new login nothing is asked until the role has entered the game. Then the three doors
    // ask again at once, in the order of entries() and without the menu being opened.
    game.hangUp();
    game.hear(CS_UserLogin);
    EXPECT_EQ(comesHome(), "");
    game.say(SC_RoleEnterGame, 1);
    EXPECT_EQ(std::exchange(asked, {}), "asg");
    EXPECT_EQ(comesHome(), "");
}

TEST_F(MainMenuTest, TheServerIsAskedAtLeisureOnANewDay) {
    setLevel(30);
    f_OpenPage(UIPageName::MainMenu);
    asked.clear();
    at({2036, 3, 4, 1});
    // The requests are spread out: the first has come after 10 seconds, the second after 25, and
    // the backpack's comes last although it is second in the list.
    gameMessages().f_Broadcast(MessageDef::TheNextDay);
    app.advance(10);
    EXPECT_EQ(asked, "a");
    app.advance(15);
    EXPECT_EQ(asked, "ag");
    app.advance(600);  // the doors of all features are there
    EXPECT_EQ(asked, "ags") << "what lies behind a button comes last";
}

TEST_F(MainMenuTest, TheNextMainTaskIsAskedForOnce) {
    game.hear(CS_TaskMainInit);
    for (int i = 0; i < 3; ++i) {
        game.say(SC_TaskMainInit, 0, 0, 0);
        goOn();
    }
    // Serves as a marker: once this later message is heard, a second request for the task sent
    // before it would have been counted.
    GameSocket::GetInstance().f_SendBuf(CS_ItemInfo);
    game.hear(CS_ItemInfo);
    EXPECT_EQ(game.timesHeard(CS_TaskMainInit), 1);
}

TEST_F(MainMenuTest, TheRingFollowsTheFingerAndGoesOnToTheNextPlace) {
    const auto pull = [&](double way) {
        widget("BtnSlide")->tell({.kind = InputEvent::Drag, .delta = {way, 0}});
    };
    const auto letGo = [&] {
        widget("BtnSlide")->tell({.kind = InputEvent::DragEnd});
        app.advance(1);
    };
    const auto first = widget("ModelPoint/Model0"), second = widget("ModelPoint/Model1");
    // A drag of 1000 is one place, so 500 brings the hero half of the 430 to his neighbour's
    // place.
    pull(500);
    EXPECT_NEAR(first->position().x, 215, 1e-6);
    EXPECT_NEAR(first->scale(), 0.94, 1e-6);
    letGo();
    EXPECT_NEAR(first->position().x, 430, 0.1);
    EXPECT_EQ(second->position().x, 0);

    pull(-300);
    pull(-1000);
    // The drag of -1300 is one place and three tenths of the next. He has reached -430 and is on
    // his way back to -215: -430 + 0.3 * 215 = -365.5.
    EXPECT_NEAR(second->position().x, -365.5, 1e-6) << "past his next place";
    // The sum is now -100. Its sign decides where the ring goes on, not the last movement, which
    // was to the right.
    pull(1200);
    letGo();
    EXPECT_EQ(first->position().x, 0) << "the finger has gone to the left in all";
}

TEST_F(MainMenuTest, TheMainTaskLeadsFromOneToTheNext) {
    game.expect(CS_TaskMainInit, 2);
    EXPECT_EQ(widget("LabelCurTaskText")->text(), "Vượt 1 ải [good](0/1)[-]");
    EXPECT_TRUE(widget("BtnTaskGoto")->active());

    game.say(SC_TaskMainInit, 2, 1, 0);
    goOn();
    EXPECT_FALSE(widget("BtnTaskGoto")->active());
    touch("BtnTaskGet");
    game.expect(CS_TaskMainAward);
    game.answer(CS_TaskMainAward);

    // The last number tells that the award has been taken. The next task needs level 12, so at
    // level 9 it is shown locked and not yet asked for.
    game.say(SC_TaskMainInit, 2, 1, 1);
    goOn();
    EXPECT_EQ(widget("LabelCurTaskText")->text(), "Rèn 2 lần") << "how far he is isn't known yet";
    EXPECT_EQ(widget("LabelMainTaskLockHint")->text(), "Cấp 12 mở");
    EXPECT_FALSE(widget("BtnTaskGet")->active());
    EXPECT_EQ(game.timesHeard(CS_TaskMainInit), 1);
    setLevel(12);
    game.expect(CS_TaskMainInit, 3);

    game.say(SC_TaskMainInit, 3, 2, 1);
    goOn();
    EXPECT_FALSE(widget("MainTaskContent")->active()) << "that was the last one";
}

TEST_F(MainMenuTest, AFightThatRanOutOfTimeIsToldOnce) {
    RuntimeValues::m_LastFightIsTimeOut = true;
    f_OpenPage(UIPageName::MainMenu);
    app.advance(1);
    EXPECT_TRUE(pages.f_CheckUIIsOpen("PopupMenuPage"));
    EXPECT_FALSE(RuntimeValues::m_LastFightIsTimeOut);
}

TEST_F(MainMenuTest, WhoseOldPaymentsAreBeingCheckedIsNotInvitedAgain) {
    game.say(SC_UnsettledPay, 1, UnsettledPayMsg{{3}, "a"});
    const auto isInvited = [&] {
        f_OpenPage(UIPageName::MainMenu);
        app.advance(1);
        const bool invited = pages.f_CheckUIIsOpen("PopupMenuPage");
        // Without this the second call would still find the dialog of the first.
        pages.f_Clear();
        return invited;
    };
    EXPECT_TRUE(isInvited());
    DataPool::m_RechargePool->f_StartProcessUnsettledPay();
    EXPECT_FALSE(isInvited());
}
}  // namespace

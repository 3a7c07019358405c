/*
 * Checks the life of pages that the manager creates when a message is first sent to them, as well
 * as the pool of held pages, the guard on clicks and widgets that send messages. A page is
 * registered as a class plus a template and the name of its parent object, and is then reached by
 * name alone. The pages log their steps in one string. Manager and hold pool are single instances,
 * so the fixture clears them after each test.
 */
#include "TestApp.h"
#include "framework/ui/BaseUIMessageDef.h"
#include "framework/ui/zqUIEventListener.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/ui/zqUIManage.h"

namespace {
using Def = BaseUIMessageDef;
// Outside the fixture because the manager creates the pages, which have no way to reach the test.
std::string story;

struct ShopPage : zqUIBase {
    void f_CustomAwake() override {
        story += "made ";
        // The two values are handed to buy with each click, so a click logs "3xkiếm".
        f_RegClickEvent("Buy", VoidDelegateV2(this, &ShopPage::buy), 3, std::string("kiếm"));
    }
    void buy(const Ref<SceneObject>&, const Value& count, const Value& what) {
        story += fmt::format("{}x{} ", count.valueOr(0), what.valueOr(std::string()));
    }
    // Without a payload the log has just "open", with "!" it has "open!", so the tests can tell
    // which message arrived.
    void UI_OPEN(const Value& data) override {
        zqUIBase::UI_OPEN(data);
        story += "open" + data.valueOr(std::string()) + " ";
    }
    void UI_UNHOLD(const Value& data) override {
        zqUIBase::UI_UNHOLD(data);
        story += "back" + data.valueOr(std::string()) + " ";
    }
    void On_Destory() override { story += "gone "; }
};
struct BrokenPage : zqUIBase {
    // Fails while the page is being made, before any message can be delivered.
    void f_CustomAwake() override { throw std::runtime_error("no such hero"); }
};

struct PageTest : SceneFixture {
    zqUIManage& manager = zqUIManage::GetInstance();
    Ref<SceneObject> stage = make("Item { objectName: \"GameMain\"; width: 1920; height: 1080 }");
    // Registrations outlast a test in the shared manager, so the name is made from the fixture's
    // address.
    std::string name = fmt::format("Shop{}", reinterpret_cast<std::uintptr_t>(this));

    PageTest() {
        story.clear();
        manager.f_RegPage<ShopPage>(name);
        manager.f_RegProfab(name, write("Page { PushButton { objectName: \"Buy\"; text: \"Mua\" } }"),
                            "GameMain");
    }
    ~PageTest() override {
        manager.f_Clear();
        zqUIHoldPool::GetInstance().f_ClearHold();
        // A guard left in place would make the clicks of the next test go unheard.
        manager.f_UnSetCurClickButton();
    }
    void clickBuy() { click(stage->find("Buy")); }
};

TEST_F(PageTest, APageLivesFromItsFirstMessageUntilTwoMinutesAfterItsLast) {
    EXPECT_TRUE(manager.f_SendMsg(name, Def::UI_OPEN, std::string("!")));
    EXPECT_TRUE(manager.f_CheckUIIsOpen(name));
    manager.f_SendMsg(name, Def::UI_CLOSE);
    // Reopened one second before the two minutes are over, the page stays the same one, and being
    // open for 600 seconds doesn't end it: "made" appears only once.
    app.advance(119);
    manager.f_SendMsg(name, Def::UI_OPEN);
    app.advance(600);
    EXPECT_EQ(story, "made open! open ");
    manager.f_SendMsg(name, Def::UI_CLOSE);
    app.advance(120);
    EXPECT_EQ(story, "made open! open ");
    // The page is still there at 120 seconds and gone by 127, so the test leaves some room for
    // when the check runs.
    app.advance(7);
    EXPECT_EQ(story, "made open! open gone ");
    EXPECT_EQ(stage->children().size(), 0U);
    // The next message simply makes a new page.
    manager.f_SendMsg(name, Def::UI_OPEN);
    EXPECT_EQ(story, "made open! open gone made open ");
}

TEST_F(PageTest, APageGoesEarlierWhenManyOthersHaveClosedSince) {
    const auto visit = [&](const std::string& page) {
        manager.f_SendMsg(page, Def::UI_OPEN);
        manager.f_SendMsg(page, Def::UI_CLOSE);
        app.advance(1);
    };
    visit(name);
    for (int other = 0; other < 8; ++other) {
        // Looked up before each further page: the first one survives seven others that closed
        // after it and goes with the eighth, only some 9 seconds after its own closing.
        EXPECT_TRUE(stage->find(name));
        const auto page = name + std::to_string(other);
        manager.f_RegPage<ShopPage>(page);
        manager.f_RegProfab(page, write("Page {}"), "GameMain");
        visit(page);
    }
    EXPECT_FALSE(stage->find(name));
    EXPECT_EQ(stage->children().size(), 8U);
}

TEST_F(PageTest, ManyScenesShareTheTemplates) {
    EXPECT_TRUE(manager.f_SendMsg(name, Def::UI_OPEN));
    // Drops the pages but keeps classes and templates, so the same name works again without being
    // registered anew.
    manager.f_Clear();
    EXPECT_FALSE(manager.f_CheckUIIsOpen(name));
    EXPECT_TRUE(manager.f_SendMsg(name, Def::UI_OPEN));
    EXPECT_EQ(story, "made open made open ");
}

TEST_F(PageTest, NoMessageReachesAPageThatCantBeMade) {
    EXPECT_FALSE(manager.f_SendMsg("NoSuchPage", Def::UI_OPEN));
    EXPECT_FALSE(manager.f_SendMsg(name, ""));
    manager.f_RegPage<BrokenPage>("BrokenPage");
    manager.f_RegProfab("BrokenPage", write("Page {}"), "GameMain");
    EXPECT_FALSE(manager.f_SendMsg("BrokenPage", Def::UI_OPEN));
    manager.f_RegPage<ShopPage>("BarePage");
    manager.f_RegProfab("BarePage", write("Item {}"), "GameMain");
    // The class is registered, but the root of the template is an Item and not a Page.
    EXPECT_FALSE(manager.f_SendMsg("BarePage", Def::UI_OPEN));
    // A moment of running time lets the remains of failed attempts disappear from the stage.
    app.advance(0.02);
    EXPECT_EQ(stage->children().size(), 0U);
    EXPECT_EQ(story, "");
}

TEST_F(PageTest, HeldPagesComeBackInOrderPastThoseThatAreGone) {
    auto& held = zqUIHoldPool::GetInstance();
    manager.f_SendMsg(name, Def::UI_OPEN);
    auto* page = manager.f_GetUIHandler(name);
    const auto gone = make("Page { PushButton { objectName: \"Buy\" } }");
    held.f_Hold(*page);
    // Held last, so it would be the first to come back.
    held.f_Hold(gone->add<ShopPage>());
    EXPECT_FALSE(page->f_IsOpen());
    gone->destroyNow();
    // The destroyed page is passed over and the one before it opens. The payload arrives with
    // UI_UNHOLD, which logs "back!".
    EXPECT_TRUE(held.f_UnHold(std::string("!")));
    EXPECT_TRUE(page->f_IsOpen());
    EXPECT_FALSE(held.f_UnHold());
    EXPECT_EQ(story, "made open made back! ");
}

TEST_F(PageTest, HeldPagesCanBeForgotten) {
    auto& held = zqUIHoldPool::GetInstance();
    std::vector<ShopPage*> pages;
    for (const char* id : {"A", "B", "A", "C"}) {
        const auto object = make("Page { PushButton { objectName: \"Buy\" } }");
        object->setName(id);
        held.f_Hold(*pages.emplace_back(&object->add<ShopPage>()));
    }
    held.f_DelLastHold();
    // After C is gone, A, B, A remain. Of the two with this name the earlier one is dropped, as
    // the later A is the first to come back below, followed by B. An unknown name changes nothing.
    held.f_DelHold("A");
    held.f_DelHold("D");
    EXPECT_EQ(held.f_GetHoldNum(), 2);
    held.f_UnHold();
    EXPECT_TRUE(pages[2]->f_IsOpen());
    held.f_UnHold();
    EXPECT_TRUE(pages[1]->f_IsOpen());
}

TEST_F(PageTest, TheGuardLetsOneWidgetReact) {
    manager.f_SendMsg(name, Def::UI_OPEN);
    clickBuy();
    // While another widget is named, clicks on "Buy" go unheard, so the log gains nothing here.
    manager.f_SetCurClickButton("Sell", nullptr);
    clickBuy();
    EXPECT_EQ(story, "made open 3xkiếm ");
    manager.f_SetCurClickButton(
        "Buy", Callback<const std::string&>(this, [](const std::string& button) { story += button; }));
    clickBuy();
    // The page's own handler runs first, then the guard's callback with the name of the widget.
    EXPECT_EQ(story, "made open 3xkiếm 3xkiếm Buy");
}

TEST_F(PageTest, AWidgetThatNobodyListensToHasAMessageOfItsOwn) {
    const auto button = make("PushButton {}");
    auto& relay = zqUIEventListener::Get(*button);
    // Nothing is set on the relay yet, so this click has no effect.
    click(button);
    relay.m_strRecvMonoName = name;
    relay.m_strMsgType = Def::UI_OPEN;
    relay.m_oData = std::string("!");
    click(button);
    // One click consists of three events, and each sends the message while nobody listens.
    EXPECT_EQ(story, "made open! open! open! ") << "pressed, released and clicked";
    relay.f_RegPress(VoidDelegateV2(this, [](const auto&, const Value&, const Value&) {}));
    relay.f_RegClick(VoidDelegateV2(this, [](const auto&, const Value&, const Value&) { story += "heard"; }));
    // Press and click now have listeners, which take the place of the message. The release has
    // none of its own, yet it sends nothing any more either.
    click(button);
    EXPECT_EQ(story, "made open! open! open! heard");
}
}  // namespace

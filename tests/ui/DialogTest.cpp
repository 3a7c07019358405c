/*
 * Plays the shared dialogs as a player would: a params object opens its page, the scene is laid
 * out, widgets are clicked by path or the screen is touched beside them, and then the open pages
 * and what the handlers left behind are checked. Handlers built by say() add their word to story,
 * so one string shows which of them ran and in what order. Delays and countdowns are driven by
 * app.advance() instead of real waiting. The page manager is a shared instance, so the fixture
 * clears it when a test ends.
 */
#include "TestApp.h"
#include "core/data/DataPool.h"
#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/util/WordFilter.h"
#include "framework/ui/zqUIManage.h"
#include "ui/LabelPopupMenuParams.h"
#include "ui/PopupMenuGoodsParams.h"

namespace {
struct DialogTest : SceneFixture {
    zqUIManage& pages = zqUIManage::GetInstance();
    std::string story;

    DialogTest() {
        DataPool::f_InitPool();
        f_CreateCommonUI();
    }
    ~DialogTest() override { pages.f_Clear(); }

    void open(const PageCall& page) {
        f_OpenPage(page);
        layOut();
    }
    bool isOpen(std::string_view page) { return pages.f_CheckUIIsOpen(page); }
    Ref<SceneObject> widget(std::string_view path) { return SceneObject::root()->find(path); }
    void touchBeside() {
        app.press({20, 20});
        app.release({20, 20});
    }
    // The word is copied into the handler, because the argument is gone by the time a button is
    // clicked.
    Callback<> say(std::string what) {
        return {this, [this, what] { story += what + " "; }};
    }
};

TEST_F(DialogTest, ANoticeMayBeWavedAwayAndAQuestionNot) {
    PopupMenuParams param{.mContent = "Hết lượt", .mBtn1Label = "Đồng ý", .mBtn1ClickHandle = say("ok")};
    open(param);
    EXPECT_FALSE(widget("PopupMenuPage/Title")->active());
    EXPECT_FALSE(widget("PopupMenuPage/Btn2")->active());
    click(widget("PopupMenuPage/Content"));
    EXPECT_TRUE(isOpen("PopupMenuPage"));
    // This touch is what puts "ok" into story: Btn1 is not clicked in this test, so waving a
    // notice away counts as pressing its one button.
    touchBeside();
    EXPECT_FALSE(isOpen("PopupMenuPage"));
    param.mBtn2Label = "Huỷ";
    param.mBtn2ClickHandle = say("no");
    open(param);
    touchBeside();
    EXPECT_TRUE(isOpen("PopupMenuPage"));
    click(widget("PopupMenuPage/Btn2"));
    EXPECT_FALSE(isOpen("PopupMenuPage"));
    EXPECT_EQ(story, "ok no ");
}

// The handler opens the very page whose button is being clicked. If the page closed itself after
// running the handler, the next question would vanish with it.
TEST_F(DialogTest, AnAnswerMayAskTheNextQuestion) {
    const PopupMenuParams next{.mContent = "Chắc chứ?", .mBtn1Label = "Chắc"};
    open(PopupMenuParams{
        .mContent = "Bán?", .mBtn1Label = "Bán", .mBtn1ClickHandle = {this, [&] { open(next); }}});
    click(widget("PopupMenuPage/Btn1"));
    EXPECT_TRUE(isOpen("PopupMenuPage"));
    EXPECT_EQ(widget("PopupMenuPage/Content")->text(), "Chắc chứ?");
}

TEST_F(DialogTest, AQuestionMayBeAboutAThing) {
    open(PopupMenuGoodsParams{{.mContent = "Quét?", .mBtn1Label = "Quét", .mBtn1ClickHandle = say("ok")},
                              {EM_ResourceType::Money, 7, 2'000'000}});
    EXPECT_EQ(widget("PopupMenuGoodsPage/AwardTipShowItem")->text("name"), "KNB");
    click(widget("PopupMenuGoodsPage/Btn1"));
    EXPECT_EQ(story, "ok ");
}

TEST_F(DialogTest, OnlyTheFirstButtonRemembersNotToAskAgain) {
    const auto& setting = EM_LocalDataType::AutoSky;
    const PopupMenuParams param{.mBtn1Label = "Đồng ý", .mBtn2Label = "Huỷ", .mSaveParam = &setting};
    // Both expectations read this one stored setting, so it starts from a known value.
    LocalDataTools::f_SetLocalData(setting, false);
    open(param);
    click(widget("PopupMenuPage/Toggle"));
    click(widget("PopupMenuPage/Btn2"));
    EXPECT_FALSE(LocalDataTools::f_GetLocalData(setting));
    // The toggle isn't touched this time, and still Btn1 has to store true.
    open(param);
    click(widget("PopupMenuPage/Btn1"));
    EXPECT_TRUE(LocalDataTools::f_GetLocalData(setting));
}

TEST_F(DialogTest, TheCountdownBelongsToItsNotice) {
    bool ended = false;
    app.onQuit(Callback<>(this, [&] { ended = true; }));
    TopPopupMenuParams param{.mTitle = "Thông báo", .mContent = "Mất kết nối", .mBtn1Label = "Thoát"};
    param.mForceQuitInterval = 3;
    open(param);
    // With an interval of 3 the label reads 3 after 1.5 seconds and 2 after 2.5, and after 3.5 the
    // game has quit.
    app.advance(1.5);
    EXPECT_EQ(widget("TopPopupMenuPage/Btn1")->text(), "Thoát(3)");
    click(widget("TopPopupMenuPage/Btn1"));
    // Longer than the whole interval: a countdown that outlived its closed notice would set ended
    // here, and the check further down would catch it.
    app.advance(5);
    open(param);
    app.advance(2.5);
    EXPECT_EQ(widget("TopPopupMenuPage/Btn1")->text(), "Thoát(2)");
    EXPECT_FALSE(ended);
    app.advance(1);
    EXPECT_TRUE(ended);
}

// The first notice shows at once and the others queue up. Three equal ones that wait become one,
// while "Hỏi thêm", opened by the handler of the first, comes before those that have waited
// longer.
TEST_F(DialogTest, ANoticeWaitsForTheOneThatIsOpen) {
    const auto notice = [](std::string content, Callback<> done = nullptr) {
        return TopPopupMenuParams{"", std::move(content), "Đóng", std::move(done)};
    };
    const auto read = [&] {
        const bool isShown = isOpen("TopPopupMenuPage");
        // Taken before the click, since closing this notice may put the next one's text into the
        // same widget.
        const auto content = isShown ? widget("TopPopupMenuPage/Content")->text() : "";
        if (isShown) click(widget("TopPopupMenuPage/Btn1"));
        return content;
    };
    open(notice("Mã đơn: 4711", {this, [&] { open(notice("Hỏi thêm")); }}));
    for (int times = 0; times < 3; ++times) open(notice("Mất mạng"));
    open(notice("Bị khoá"));
    for (const char* content : {"Mã đơn: 4711", "Hỏi thêm", "Mất mạng", "Bị khoá", ""})
        EXPECT_EQ(read(), content);

    // The second notice is still waiting when the pages are closed, so the queue has to be emptied
    // too, or it would come up now.
    for (const char* content : {"Mua xong", "Mất mạng"}) open(notice(content));
    pages.f_CloseAll("CommonUI");
    EXPECT_FALSE(isOpen("TopPopupMenuPage")) << "it was for the player before";
}

TEST_F(DialogTest, SensitiveWordsAreNotHandedOver) {
    std::string written;
    const LabelPopupMenuParams::Handle keep{this, [&](const std::string& text) { written = text; }};
    open(LabelPopupMenuParams{.AutoClose = true, .BtnLabel1 = "Lưu", .BtnHandle1 = keep});
    const auto input = widget("LabelPopupMenuPage/LabelInput");
    // A refused text neither reaches the handler nor closes the page, in spite of AutoClose. An
    // accepted one is handed over without the blanks around it.
    input->setText("  Địt ");
    click(widget("LabelPopupMenuPage/Btn1"));
    EXPECT_EQ(written, "");
    EXPECT_TRUE(isOpen("LabelPopupMenuPage"));
    EXPECT_EQ(input->text(), "  Địt ") << "he can mend it";
    input->setText("  abc ");
    click(widget("LabelPopupMenuPage/Btn1"));
    EXPECT_EQ(written, "abc");
    EXPECT_FALSE(isOpen("LabelPopupMenuPage"));
}

TEST_F(DialogTest, TheIndicatorShowsWhenItTakesLong) {
    f_OpenOrCloseWaitTip(true);
    // This reference is used again after the page was closed and reopened, so the test relies on
    // the page keeping its objects.
    const auto indicator = widget("WaitTipPage/DelayShowItem");
    app.advance(0.8);
    // Asking again starts the delay anew: 1.6 seconds after the first call the indicator is still
    // hidden, and it shows 1.2 seconds after the second.
    f_OpenOrCloseWaitTip(true);
    app.advance(0.8);
    EXPECT_FALSE(indicator->active());
    app.advance(0.4);
    EXPECT_TRUE(indicator->active());
    f_OpenOrCloseWaitTip(false);
    EXPECT_FALSE(isOpen("WaitTipPage"));
    f_OpenOrCloseWaitTip(true, true);
    EXPECT_TRUE(indicator->active());

    EXPECT_FALSE(widget("WaitTipPage/BtnCancel")->active());
    app.advance(8.1);
    bool isRefused = false;
    // A request without an answer, so that cancelling has something to refuse.
    GameSocket::GetInstance().f_Request(PING, {}, {{}, {this, [&](int) { isRefused = true; }}});
    click(widget("WaitTipPage/BtnCancel"));
    EXPECT_FALSE(isOpen("WaitTipPage"));
    EXPECT_TRUE(isRefused);
    f_OpenOrCloseWaitTip(true);
    app.advance(0.1);
    EXPECT_TRUE(widget("WaitTipPage/BtnCancel")->active()) << "who has to wait on may leave again";
}

// The second tip is dropped, neither queued nor allowed to prolong the first: one second after the
// first was opened the page is gone.
TEST_F(DialogTest, TheCentredTipIsNotInterrupted) {
    open(LabelCenterTipParam{"Một"});
    app.advance(0.5);
    open(LabelCenterTipParam{"Hai"});
    EXPECT_EQ(widget("LabelCenterTipPage/HintText")->text(), "Một");
    app.advance(0.5);
    EXPECT_FALSE(isOpen("LabelCenterTipPage"));
}
}  // namespace

/*
 * Pushes notices as the server would, lets time pass and checks which title shows, then checks how
 * NoticePanel divides a text into tabs. push takes times relative to the server's now, and after
 * moves the app on before it reads the open page. The fixture itself listens for UI_OpenGameNotice
 * and opens the page.
 */
#include "boot/GameNoticePool.h"
#include "boot/NoticePanelParam.h"
#include "core/PoolFixture.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "framework/ui/zqUIManage.h"

namespace {
struct NoticeTest : PoolFixture {
    NoticeTest() {
        f_CreateCommonUI();
        SceneObject::create("scenes/GameMain", SceneObject::root());
        // What the main menu does.
        uiMessages().f_AddListener(
            UIMessageDef::UI_OpenGameNotice,
            {this, [](const Value& notice) { f_OpenPage(PageCall::f_ByName("GameNoticePage", notice)); }});
    }
    // The page manager is a single instance, so open pages would stay for the next test.
    ~NoticeTest() override { zqUIManage::GetInstance().f_Clear(); }

    // Seconds from now.
    void push(int id, int start, int end, std::string_view title, bool locks = false) {
        const int now = GameSocket::GetInstance().f_GetServerTime();
        game.say(SC_GameNotice, GameNoticePoolDT{.iId = {id},
                                                 .m_iStarTime = {now + start},
                                                 .m_iEndTime = {now + end},
                                                 .m_iIsLockGame = {locks},
                                                 .m_iQuitGame = {},
                                                 .m_szTitle = title,
                                                 .m_szContext = "..."});
    }
    // The title of the notice that shows after so many seconds.
    std::string after(int seconds) {
        // One step more than the seconds need: after(2) makes 21 steps, or 2.1 seconds, and
        // after(0) still makes one.
        for (int i = 0; i < seconds * 10 + 1; ++i) app.advance(0.1);
        const bool open = zqUIManage::GetInstance().f_CheckUIIsOpen("GameNoticePage");
        return open ? widget("Title")->text() : "none";
    }
    static Ref<SceneObject> widget(std::string_view name) {
        return SceneObject::root()->find(fmt::format("GameNoticePage/{}", name));
    }
    void touchBeside() {
        app.press({20, 20});
        app.release({20, 20});
    }
};

TEST_F(NoticeTest, EachComesAtItsTimeAndOutOfBattle) {
    push(1, 3, 900, "A");
    push(2, 5, 900, "B");
    // The same id again: this replaces "A" instead of adding a third notice.
    push(1, 3, 900, "A2");
    EXPECT_EQ(after(2), "none");
    EXPECT_EQ(after(2), "A2");
    EXPECT_EQ(after(4), "A2") << "the next one waits until it is read";
    touchBeside();
    EXPECT_EQ(after(2), "B");
    // Unlike "B", which had to wait, a notice that is due when it arrives takes the place of the
    // open one.
    push(3, 0, 900, "now");
    EXPECT_EQ(after(0), "now");
    click(widget("BtnClose"));

    RuntimeValues::m_curScene = EM_Scene::BattleMain;
    push(4, 0, 900, "after the battle");
    push(5, 0, 3, "over by then");
    // Notice 5 ends after 3 seconds, still in battle, so only notice 4 is left to show afterwards.
    EXPECT_EQ(after(5), "none");
    RuntimeValues::m_curScene = EM_Scene::GameMain;
    EXPECT_EQ(after(3), "after the battle");
}

TEST_F(NoticeTest, ALockedGameOpensAtTheEnd) {
    push(1, 0, 10, "Bảo trì", true);
    EXPECT_EQ(after(1), "Bảo trì");
    // The button counts down to the end: 10 less the 1.1 seconds gone is about 9.
    EXPECT_NEAR(std::stoi(widget("BtnSuc")->text()), 9, 1);
    EXPECT_FALSE(widget("BtnClose")->active());
    // Neither touch may close a locked notice, and one that is already over may not replace it.
    touchBeside();
    click(widget("BtnSuc"));
    push(2, -90, -60, "over");
    EXPECT_EQ(after(0), "Bảo trì");
    EXPECT_EQ(after(10), "Bảo trì");
    EXPECT_EQ(widget("BtnSuc")->text(), "Xác nhận");
    click(widget("BtnSuc"));
    EXPECT_EQ(after(0), "none");
}

TEST_F(NoticeTest, TheBoardHasATabForEachSection) {
    // AAABBB parts the sections and # their fields, the third being the content. A blank section
    // takes no tab, one with empty content leaves its tab hidden ("-"), and a fourth is dropped.
    // For an empty text the panel mustn't open at all, or "---" would come out.
    const std::pair<std::string, std::string_view> boards[]{
        {"", ""},
        {"\nAAABBB\ntab#title#one#restAAABBB", "one--"},
        {"a#b#AAABBBa#b#two", "-two-"},
        {"a#b#1AAABBBa#b#2AAABBBa#b#3AAABBBa#b#4", "123"}};
    for (const auto& [text, tabs] : boards) {
        f_OpenPage(NoticePanelParam{text});
        std::string shown;
        if (zqUIManage::GetInstance().f_CheckUIIsOpen("NoticePanel")) {
            layOut();
            for (const auto* name : {"BtnTap0", "BtnTap1", "BtnTap2"}) {
                const auto panel = SceneObject::root()->find("NoticePanel");
                const auto tab = panel->find(name);
                if (tab->active()) click(tab);
                // The tabs share one label, so each must be clicked before it is read.
                shown += tab->active() ? panel->find("LabelContent")->text() : "-";
            }
        }
        EXPECT_EQ(shown, tabs) << text;
        f_ClosePage("NoticePanel");
    }
}
}  // namespace

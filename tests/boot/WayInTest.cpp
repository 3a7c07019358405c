/*
 * Most tests here run the client against local servers and play it as a player would: they touch
 * widgets by their paths and wait with until() for what should follow. The servers are steered by
 * short texts such as "down=game" or "queue=12", and asked() tells how often a message has reached
 * them, which shows what the client repeats. end() and start() close the game and open it again,
 * while the servers keep their accounts and roles. Pools, settings and the clock are global, so a
 * test that changes them may have to put them back.
 */
#include <algorithm>

#include "boot/PageNames.h"
#include "boot/PlayFixture.h"
#include "boot/ServerList.h"
#include "core/data/AwardPool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"
#include "core/net/LoginMessages.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/MenuEntry.h"
#include "core/ui/PageNames.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/DialogParam.h"
#include "dungeon/DungeonPool.h"
#include "engine/MainLoop.h"
#include "engine/WallClock.h"
#include "framework/net/zqSoket.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/ui/zqUIManage.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"
#include "standin/PlayedFixture.h"
#include "tables/DungeonTables.h"
#include "tables/GeneralTables.h"
#include "tools/Touch.h"

namespace {
// All that stands on the scene, and who hears of the player's news.
std::size_t living(const SceneObject& object) {
    // The object counts as one, its components are added, and the children are counted the same
    // way. An object with two components and one bare child makes 1 + 2 + 1 = 4.
    std::size_t count = 1 + object.all<Component>().size();
    for (const auto& child : object.children()) count += living(*child);
    return count;
}
// Both counts are only worth comparing when the scene is at rest. So time passes and waiting
// messages are delivered first, or a tip that is still fading would look like something left
// behind.
std::pair<std::size_t, int> living() {
    TestApp::instance().advance(5);  // what flies and fades is over
    uiMessages().f_Update();
    return {living(*SceneObject::root()), uiMessages().f_ForceBroadcast(UIMessageDef::UI_UPDATE_USERINFOR)};
}

// The way into the game, as players go it.
using WayInTest = PlayFixture;

// The servers live on through end() and start(), and so does their count. One CS_RoleDIY at the
// end means that the second visit found the role of the first and made no other.
TEST_F(WayInTest, WhoComesBackIsInWithOneTouch) {
    ASSERT_TRUE(isOpen("SwichAccountPage"));
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    const auto input = widget("CreateRolePage/InputRoleName");
    // Emptied first, so that a name found here afterwards has come with the change to the girl.
    input->setText("");
    touch("CreateRolePage/BtnRoleGirl");
    ASSERT_TRUE(choosesRole()) << "she has a name of her own";
    const auto name = input->text();
    touch("CreateRolePage/Dice");
    // Typed right after the dice is touched. The five seconds that follow give anything the dice
    // has set going time to overwrite it.
    input->setText("Lan");
    app.advance(5);
    EXPECT_EQ(input->text(), "Lan") << "what he types isn't taken from him";
    // The name she came with goes back in, since the role is checked against it below.
    input->setText(name);
    touch("CreateRolePage/BtnBeginGame");
    ASSERT_TRUE(plays());
    EXPECT_EQ(DataPool::m_UserData->m_szRoleName, name);
    EXPECT_STREQ(DataPool::m_UserData->m_szSexDesc(), "Nữ");

    end();
    start();
    EXPECT_FALSE(isOpen("SwichAccountPage"));
    touch("LoginPage/BtnLogin");
    EXPECT_TRUE(plays());
    EXPECT_EQ(servers->asked(CS_RoleDIY), 1);
}

TEST_F(WayInTest, AFightLeadsFromTheMenuAndBack) {
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    touch("CreateRolePage/BtnBeginGame");
    ASSERT_TRUE(plays());
    touch("MainMenu/Btn_Dungeon");
    touch("DungeonChapterPageNew/Chapters/0/Place");
    ASSERT_TRUE(until([] { return isOpen("DungeonTollgatePageNew"); }));
    // The second place is touched before the fight and again after it. Only the victory in between
    // may make the difference.
    touch("DungeonTollgatePageNew/Tollgates/1/Place");
    EXPECT_FALSE(isOpen("DungeonChallengePage")) << "the first one comes first";
    touch("DungeonTollgatePageNew/Tollgates/0/Place");
    touch("DungeonChallengePage/BtnFight");
    // The comma drops what hearsStory() returns: it is called at each check so that talk doesn't
    // hold up the fight, and only the finish page ends the wait.
    ASSERT_TRUE(until([&] { return hearsStory(), isOpen("BattleFinishPage"); }, 120));
    EXPECT_EQ(DataPool::m_DungeonPool->m_ChallengeFinishRet->starNum, 3);
    const auto title = widget("BattleFinishPage/WinTitleParent");
    const auto lights = title->children().size();
    // Tells the news again while the finish page is open. A page that celebrated on each piece of
    // news would hang more children under the title than were counted before.
    PoolPlace::f_TellAll();
    app.advance(0.1);
    EXPECT_EQ(title->children().size(), lights) << "a victory is celebrated once, whatever news come";
    touch("BattleFinishPage/BattleData");
    EXPECT_NE(widget("BattleDataPag/OwnList/0/Damage")->text(), "0");
    touch("BattleDataPag/BtnClose");
    app.advance(1.5);  // until he has seen all stars
    touch("BattleFinishPage/MaskClose");
    ASSERT_TRUE(until([] { return isOpen("DungeonTollgatePageNew"); }));
    touch("DungeonTollgatePageNew/Tollgates/1/Place");
    EXPECT_TRUE(isOpen("DungeonChallengePage")) << "he goes on where he was";
    touch("DungeonChallengePage/BtnClose");
    touch("DungeonTollgatePageNew/BtnBack");
    touch("DungeonChapterPageNew/BtnBack");
    EXPECT_TRUE(isOpen("MainMenu"));
}

TEST_F(WayInTest, ANewcomerBeginsWithADreamUntilHeHasHeardItsEnd) {
    // Has to be on before the role begins, as it makes the way lead into the story's fight and not
    // straight to the menu.
    GloConfig::glo_StarGuidance = true;
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    touch("CreateRolePage/BtnBeginGame");
    ASSERT_TRUE(until([] { return isOpen("DialogPage"); }));
    // Restarts the game, logs in with one touch and adds up the lines of story heard until the
    // menu is open. The sum is what tells a dream that is played again from one that is over.
    const auto comeBack = [&] {
        end();
        start();
        touch("LoginPage/BtnLogin");
        int lines = 0;
        EXPECT_TRUE(
            until([&] { return lines += hearsStory(), isOpen("MainMenu") && !isOpen("LoadingPage"); }, 200));
        return lines;
    };
    // The first visit was broken off at its first dialog, so this one has to go through the whole
    // dream. The next call finds it finished and hears nothing.
    EXPECT_GE(comeBack(), 6) << "of the start and of the finish";
    EXPECT_EQ(RuntimeValues::m_CurBattleConfig.m_iTollgateId, 65535);
    EXPECT_EQ(DataPool::m_DungeonPool->m_ChallengeFinishRet->starNum, 3);
    EXPECT_EQ(comeBack(), 0);
}

TEST_F(WayInTest, WhoIsSentAwayReadsWhy) {
    // The last row is a bare number among named results. It gets the general text about a lost
    // connection.
    const std::tuple<int, std::string_view, std::string_view> cases[]{
        {eOR_Account_Forbidden, "Tài khoản bạn đã bị khoá，hãy liên hệ hỗ trợ để biết chi tiết", "Thoát(5)"},
        {OR_Error_SeverMaintain, "Máy chủ đang bảo trì", "Thoát(10)"},
        {OR_Error_ElseWhereLogin, "Tài khoản này đang được đăng nhập ở nơi khác", "Thoát"},
        {12345, "Mất kết nối đến máy chủ", "Thoát"}};
    // Nobody logs in here, so the scene is set by hand to make the client believe it is in the
    // game.
    RuntimeValues::m_curScene = EM_Scene::GameMain;
    // The wait page is opened on purpose: the message has to come out above it and its button has
    // to stay within reach.
    f_OpenOrCloseWaitTip(true, true);
    for (const auto& [result, reason, button] : cases) {
        GameSocket::GetInstance().f_KickoutByServer(result);
        app.advance(1.5);
        app.pressBack();  // no way round it
        EXPECT_EQ(widget("TopPopupMenuPage/Content")->text(), reason);
        EXPECT_EQ(widget("TopPopupMenuPage/Btn1")->text(), button);
        EXPECT_TRUE(f_CanBeTouched(*widget("TopPopupMenuPage/Btn1"))) << "though he waits for an answer";
        // Closed before the next round, or the text of this case could be read as that of the
        // next.
        f_ClosePage(TopPopupMenuParams::page);
    }
}

TEST_F(WayInTest, AnotherLoginEndsTheFirst) {
    servers->set("level=20");
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    beginAs("Minh");
    ASSERT_TRUE(plays());
    // A bare socket plays the second device. It speaks to the server without the client's own
    // login, which would share its state with the first.
    zqSoket other;
    const SocketRecvCallback ignore(&other, [](int, const SockHead&, std::string_view) {});
    ASSERT_TRUE(other.Connect("127.0.0.1", GloConfig::glo_iSvrPort, ignore, {}, 5000));
    UserLoginMsg login{};
    // Only the account's name is filled in, as that is what makes the two logins collide. The
    // other fields keep their initial values.
    login.szName = "minh";
    other.f_SendBuf(CS_UserLogin, CreateSocketBuf(login).f_GetBuf(), 0, 0);
    EXPECT_TRUE(until([] { return isOpen(TopPopupMenuParams::page); }));
    EXPECT_EQ(widget("TopPopupMenuPage/Content")->text(), "Tài khoản này đang được đăng nhập ở nơi khác");
    // Long enough for the first client to try again. If it did, it would throw the second one out
    // in turn, so the second socket being alive is the proof.
    app.advance(20);
    EXPECT_TRUE(other.f_TestSocket()) << "the first doesn't come back by itself";
}

// Whichever answer is lost on the way into it.
TEST_F(WayInTest, ABadLineDoesNotEndTheDreamBeforeItBegins) {
    GloConfig::glo_StarGuidance = true;
    for (const int lost : {int{CS_RoleDIY}, int{CS_DungeonChallenge}}) {
        // Each round has an account of its own. The first one has a role after its round and would
        // no longer come to the page where one is made.
        logIn(fmt::format("minh{}", lost));
        ASSERT_TRUE(choosesRole());
        servers->set(fmt::format("lose={}", lost));
        touch("CreateRolePage/BtnBeginGame");
        EXPECT_TRUE(until([&] { return servers->asked(lost) > 0; }));
        servers->set("lose=0");
        EXPECT_TRUE(until([] { return RuntimeValues::m_curScene == EM_Scene::BattleMain; })) << lost;
        EXPECT_EQ(RuntimeValues::m_CurBattleConfig.m_iTollgateId, 65535);
        end();
        start();
        // After a restart the last account is remembered and this page stays shut, so it is opened
        // by hand for the next name.
        f_OpenPage("SwichAccountPage");
    }
}

TEST_F(WayInTest, ARefusalIsToldAndNotAskedForAgain) {
    // These answers are final for the account as it was entered, so the client has to tell the
    // reason and leave the next attempt to the player.
    const std::pair<int, std::string_view> refusals[]{{OR_Error_Password, "Sai mật khẩu！"},
                                                      {OR_Error_NoAccount, "Tài khoản không tồn tại！"},
                                                      {eOR_Account_Forbidden, "Bạn đã bị cấm！"}};
    for (int asked = 0; const auto& [code, reason] : refusals) {
        servers->set(fmt::format("login={}", code));
        logIn("minh");
        EXPECT_TRUE(reads(reason)) << code;
        app.advance(45);
        // The count goes up by one for each round: 1, 2 and 3. An attempt repeated within the 45
        // seconds would put it ahead.
        EXPECT_EQ(servers->asked(CS_UserLogin), ++asked) << code;
    }
    EXPECT_FALSE(isOpen("LoginQueuePage"));
    end();
    start();
    EXPECT_TRUE(isOpen("SwichAccountPage")) << "an account that was refused is not remembered";
    servers->set("login=0");
    logIn("minh");
    EXPECT_TRUE(choosesRole());
}

TEST_F(WayInTest, WhoTurnsToSomethingElseIsNotLoggedInAfterAll) {
    // Two ways to turn away: choosing a server, which takes two touches, and changing the account,
    // which takes one.
    const std::vector<std::string_view> ways[]{{"LoginPage/BtnSelectServer", "SelectServerPage/ItemGrid/0"},
                                               {"LoginPage/BtnSwitchAccount"}};
    for (const auto& way : ways) {
        servers->set("login=50005");
        f_OpenPage("SwichAccountPage");
        logIn("minh");
        ASSERT_TRUE(reads("Máy chủ đang bảo trì！"));
        // From here on the server would let him in, so an attempt left over from before would go
        // through and show in the count.
        servers->set("login=0");
        f_ClosePage("SwichAccountPage");
        const int asked = servers->asked(CS_UserLogin);
        // Within this loop widget is a path and hides the fixture's function of the same name.
        for (const auto widget : way) touch(widget);
        app.advance(15);
        EXPECT_EQ(servers->asked(CS_UserLogin), asked) << way.front();
    }
}

TEST_F(WayInTest, WithoutALineTheGameStartsWhenThePlayerTriesAgain) {
    const auto asks = [] { return isOpen("PopupMenuPage"); };
    end();
    // The content server has to be down before the game is built, so that its very first request
    // fails.
    servers->set("down=content");
    game.emplace();
    ASSERT_TRUE(until(asks));
    touch("PopupMenuPage/Btn1");
    // The sign that he is heard must come within a second, even though the attempt itself fails
    // and the question returns. The second touch finds the server up and leads on to the login.
    EXPECT_TRUE(until([] { return widget("ResLoadPage/TxtLoading")->text() == "Đang thử lại..."; }, 1));
    ASSERT_TRUE(until(asks, 5)) << "he has to wait longer each time";
    servers->set("up=content");
    touch("PopupMenuPage/Btn1");
    EXPECT_TRUE(until([] { return isOpen("LoginPage"); }, 5));
}

// False if the page isn't there, if the label is hidden or if its text ends otherwise. Callers put
// a space before the number, since "12" alone would also fit a place of 112.
bool readsInQueue(std::string_view label, std::string_view end) {
    const auto line = SceneObject::root()->find(fmt::format("LoginQueuePage/{}", label));
    return line && line->shown() && line->text().ends_with(end);
}

TEST_F(WayInTest, HisPlaceInTheQueueStandsUntilAnotherIsTold) {
    servers->set("queue=12");
    logIn("minh");
    ASSERT_TRUE(until([] { return readsInQueue("Label_Pos", " 12"); }));
    // Without a told place the page counts down by itself, one in ten seconds, as the next test
    // shows. Twenty seconds would make 10 of this 12, but a number that came from the server has
    // to stand.
    servers->set("down=game");
    app.advance(20);
    EXPECT_TRUE(readsInQueue("Label_Pos", " 12"));
    servers->set("queue=11");
    servers->set("up=game");
    EXPECT_TRUE(until([] { return readsInQueue("Label_Pos", " 11"); }));
    // Now the line is up but silent. Counting by itself, the page would get from 11 to 7 in the 45
    // seconds.
    servers->set("mute=next");
    app.advance(45);  // nothing is heard for half a minute
    EXPECT_TRUE(readsInQueue("Label_Pos", " 11"));
}

TEST_F(WayInTest, TheQueueCanBeLeft) {
    // Hides the fixture's reads() within this test, so the checks below look at the queue's labels
    // and not at messages.
    const auto reads = readsInQueue;
    servers->set("queue=37");
    logIn("minh");
    ASSERT_TRUE(until([] { return isOpen("LoginQueuePage"); }));
    // 185 seconds for 37 places are five for each.
    EXPECT_TRUE(reads("Label_Pos", " 37") && reads("Label_WaitTime", " 185 giây"));
    touch("LoginQueuePage/BtnCancel");
    // A minute in which a login that was only hidden, not given up, would open the page again or
    // ask a second time.
    app.advance(60);
    EXPECT_FALSE(isOpen("LoginQueuePage"));
    EXPECT_EQ(servers->asked(CS_UserLogin), 1);

    f_OpenPage(LoginQueueParam{});  // as when nobody answers
    EXPECT_TRUE(reads("Label_Pos", " 100") && reads("Label_WaitTime", " 17 phút"));
    // A place is taken off every ten seconds, and the extra tenth makes sure the first step is
    // past: 100 becomes 99.
    app.advance(10.1);
    EXPECT_TRUE(reads("Label_Pos", " 99") && reads("Label_WaitTime", " 16 phút"));
    f_ClosePage("LoginQueuePage");

    // With no queue the same account gets in, so leaving the queue hasn't barred it.
    servers->set("queue=0");
    logIn("minh");
    EXPECT_TRUE(choosesRole());
}

TEST_F(WayInTest, ARoleHasANameOfItsOwn) {
    servers->set("level=42");  // which is rich enough for another name
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    // Each name breaks one rule. Three letters are too few and 22 too many, while "MãVân" with
    // five and "TriệuVân" with eight are taken below. "Triệu Vân" fails for nothing but its space.
    const std::pair<std::string_view, std::string_view> refused[]{{"", "Hãy nhập tên nhân vật"},
                                                                  {"địt", "Tên có từ không phù hợp"},
                                                                  {"Triệu Vân", "Tên chỉ được có chữ và số"},
                                                                  {"QuáchGiaNgườiDĩnhXuyên", "Tên quá dài"},
                                                                  {"Gia", "Tên quá ngắn"}};
    for (const auto& [name, reason] : refused) {
        beginAs(name);
        EXPECT_TRUE(reads(reason)) << name;
    }
    // The client has turned all five down by itself, without troubling the server.
    EXPECT_EQ(servers->asked(CS_RoleDIY), 0);
    beginAs("TriệuVân");
    ASSERT_TRUE(plays());

    end();
    // Wipes the remembered account, so that the next start asks for one and lan can log in. The
    // servers still know minh and his role, which is why the name is taken.
    secrets().clear();
    start();
    logIn("lan");
    ASSERT_TRUE(choosesRole());
    beginAs("TriệuVân");
    EXPECT_TRUE(reads("Tên này đã có người dùng"));
    beginAs("MãVân");
    ASSERT_TRUE(plays());

    f_OpenPage("RenamePage");
    widget("RenamePage/InputRoleName")->setText("TriệuVân");
    touch("RenamePage/BtnConfirm");
    // Here the answer comes from the server, so the wait page has to go first. The hint is looked
    // for after that.
    EXPECT_TRUE(until([] { return !isOpen("WaitTipPage"); }) && reads("Tên này đã có người dùng"));
    widget("RenamePage/InputRoleName")->setText("TriệuMinh");
    touch("RenamePage/BtnConfirm");
    EXPECT_TRUE(reads("Đổi tên thành công"));
    EXPECT_EQ(DataPool::m_UserData->m_szRoleName, "TriệuMinh");
}

TEST_F(WayInTest, AnAccountCanBeMadeOnce) {
    // Opens the page and fills in all its fields on each call, so that no attempt leans on what
    // the one before has left there. The first password is the same each time, only the name and
    // the repetition vary.
    const auto registerAs = [this](std::string_view name, std::string_view confirmed) {
        f_OpenPage("RegisterPage");
        widget("RegisterPage/InputUserName")->setText(name);
        widget("RegisterPage/InputPsw")->setText("mật khẩu");
        widget("RegisterPage/InputPswConfirm")->setText(confirmed);
        touch("RegisterPage/BtnRegister");
    };
    const auto hints = [this](std::string_view text) {
        return until([&] { return widget("RegisterPage/LabelHint")->text() == text; });
    };
    registerAs("minh", "mật khẫu");
    // The two waits run in this order: the hint has to appear and then go away by itself. The
    // passwords differ in a single accent.
    EXPECT_TRUE(hints("Xác nhận mật khẩu sai！") && hints(""));
    registerAs("minh", "mật khẩu");
    ASSERT_TRUE(reads("Đăng ký thành công"));
    registerAs("minh", "mật khẩu");
    EXPECT_TRUE(hints("Tên tài khoản này đã có người đăng ký."));
    f_ClosePage("RegisterPage");
    // logIn() isn't needed: the account just made is already filled in at the login page.
    touch("LoginPage/BtnLogin");
    EXPECT_TRUE(choosesRole());
}

TEST_F(WayInTest, ALostAnswerKeepsNobodyOut) {
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    // The servers know a message by its number, so the enumerator is turned into an int before it
    // is formatted.
    servers->set(fmt::format("lose={}", int{CS_RoleDIY}));
    beginAs("MãVân");
    EXPECT_TRUE(plays());
    // The request arrived and only its answer was lost, so the role exists. The client has to find
    // that out without asking for a second one, which would come too late for the name.
    EXPECT_EQ(servers->asked(CS_RoleDIY), 1);
}

TEST_F(WayInTest, WhoStopsWaitingForHisRoleMakesItOnce) {
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    servers->set(fmt::format("mute={}", int{CS_RoleDIY}));
    beginAs("MãVân");
    // The button isn't there at once. It only shows after he has waited for a while.
    ASSERT_TRUE(until([] { return widget("WaitTipPage/BtnCancel")->shown(); }));
    touch("WaitTipPage/BtnCancel");
    EXPECT_FALSE(isOpen("WaitTipPage"));
    // The first request may still be answered. This touch brings the wait page back but must not
    // send another, as the count of one shows.
    touch("CreateRolePage/BtnBeginGame");
    app.advance(1);
    EXPECT_TRUE(isOpen("WaitTipPage"));
    EXPECT_EQ(servers->asked(CS_RoleDIY), 1);
}

TEST_F(WayInTest, ARoleIsOnlyMadeForWhoHasWantedIt) {
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    const auto online = [] {
        return GameSocket::GetInstance().f_GetSocketStatic() == EM_SocketStatic::OnLine;
    };
    widget("CreateRolePage/InputRoleName")->setText("MãVân");
    servers->set("drop=game");
    // Both waits are needed. The drop isn't noticed at once, and without the first wait the old
    // connection would pass for the new one.
    ASSERT_TRUE(until([&] { return !online(); }) && until(online));
    app.advance(2);
    EXPECT_EQ(widget("CreateRolePage/InputRoleName")->text(), "MãVân") << "he needn't write it again";

    // Now he asks for the role while there is no line, and then gives up. The wish has to die with
    // that, or it would be carried out for lan as soon as the server is back.
    servers->set("down=game");
    ASSERT_TRUE(until([&] { return !online(); }));
    touch("CreateRolePage/BtnBeginGame");
    ASSERT_TRUE(until([] { return isOpen("LoginQueuePage"); }));
    touch("LoginQueuePage/BtnCancel");
    servers->set("up=game");
    f_OpenPage("SwichAccountPage");
    logIn("lan");
    ASSERT_TRUE(choosesRole());
    app.advance(2);
    // Neither the reconnect of the first part nor the other account's login may have sent it.
    EXPECT_EQ(servers->asked(CS_RoleDIY), 0);
    EXPECT_NE(widget("CreateRolePage/InputRoleName")->text(), "MãVân");
}

TEST_F(WayInTest, TheServerMayGoAtEachStep) {
    const auto isLost = [] { return isOpen("LoginQueuePage"); };
    // The server is away before the first login, then while the role is made, and at last during
    // the game. Each stage goes on from where the one before has ended.
    servers->set("down=game");
    logIn("minh");
    EXPECT_TRUE(until(isLost));
    app.advance(25);  // and some attempts
    // Nobody has told a place, so the page began at 100 and has taken two steps of ten seconds in
    // these 25.
    EXPECT_TRUE(widget("LoginQueuePage/Label_Pos")->text().ends_with(" 98"));
    servers->set("up=game");
    ASSERT_TRUE(choosesRole());

    servers->set(fmt::format("mute={}", int{CS_RoleDIY}));
    beginAs("MãVân");
    // Long enough for the client to give up on the silent server. It has to say so and take the
    // wait page away, so that he can try again.
    app.advance(14);
    EXPECT_TRUE(reads("Máy chủ không trả lời. Hãy thử lại."));
    EXPECT_FALSE(isOpen("WaitTipPage"));
    servers->set("mute=0");
    servers->set("down=game");
    EXPECT_TRUE(until(isLost));
    servers->set("up=game");
    ASSERT_TRUE(until([] { return !isOpen("LoginQueuePage"); }) && choosesRole());
    beginAs("MãVân");
    ASSERT_TRUE(until([] { return isOpen("MainMenu") && !isOpen("LoadingPage"); }));

    // The game and the chat have a connection each. Both are cut, and each has to come back by
    // itself further down.
    servers->set("down=game");
    servers->set("down=relation");
    EXPECT_TRUE(reads("Mất kết nối đến máy chủ, đang kết nối lại..."));
    int refused = 0;
    // A request made without a line must still end, with a failure its caller can act on. The
    // lambda writes into a local of this test, so the result has to come before the test is over,
    // which the 60 seconds allow for.
    f_Request(CS_AwardCenter, {}, {{}, {this, [&](int result) { refused = result; }}});
    app.advance(60);
    EXPECT_EQ(refused, OR_Error_ConnectTimeOut);
    servers->set("up=game");
    servers->set("up=relation");
    EXPECT_TRUE(
        until([] { return GameSocket::GetInstance().f_GetSocketStatic() == EM_SocketStatic::OnLine; }));
    EXPECT_TRUE(
        until([] { return ChatSocket::GetInstance().f_GetSocketStatic() == EM_SocketStatic::OnLine; }));
    EXPECT_TRUE(isOpen("MainMenu"));
    // The way back must not leave a page in front of the menu, whichever of them was opened while
    // the line was down.
    EXPECT_FALSE(isOpen("WaitTipPage") || isOpen("LoginQueuePage") || isOpen("LoadingPage"));
}

TEST_F(WayInTest, WhoCannotComeBackReadsWhyAndTriesAtOnce) {
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    touch("CreateRolePage/BtnBeginGame");
    ASSERT_TRUE(until([] { return isOpen("MainMenu") && !isOpen("LoadingPage"); }));
    // Cuts the line, so that the client logs in again and meets the answer set just before, and
    // looks for the reason twice: as a message and on the wait page. It hides the fixture's
    // reads(), which is therefore called by its full name.
    const auto reads = [this](std::string_view reason) {
        servers->set("drop=game");
        EXPECT_TRUE(PlayFixture::reads(reason));
        f_OpenOrCloseWaitTip(true, true);
        app.advance(0.1);
        EXPECT_TRUE(widget("WaitTipPage/Sign")->text().starts_with(reason)) << "also while he waits";
    };
    app.advance(10);
    servers->set("login=50005");
    reads("Máy chủ đang bảo trì, hãy quay lại sau");
    servers->set("login=0");
    touch("WaitTipPage/Mask");
    // The limit of two seconds is the point: it's the touch that has to bring him back, not the
    // next attempt in turn.
    EXPECT_TRUE(
        until([] { return GameSocket::GetInstance().f_GetSocketStatic() == EM_SocketStatic::OnLine; }, 2));
    app.advance(10);
    // The number in the text is the place the server tells, so it has to be the 37 set here.
    servers->set("queue=37");
    reads("Máy chủ đang đông. Thứ tự chờ của bạn: 37");
}

TEST_F(WayInTest, WhoseRoleIsGoneComesToTheLoginAndLeavesNothingThere) {
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    touch("CreateRolePage/BtnBeginGame");
    ASSERT_TRUE(until([] { return isOpen("MainMenu") && !isOpen("LoadingPage"); }));
    // Set while he plays, so that only the login after the drop meets it.
    servers->set("login=50007");
    servers->set("drop=game");
    ASSERT_TRUE(until([] { return isOpen(TopPopupMenuParams::page); }));
    EXPECT_FALSE(isOpen("CreateRolePage"));
    touch("TopPopupMenuPage/Btn1");
    app.advance(0.1);
    // Both come in after he has confirmed but before the login is there. Whatever opens in this
    // gap has to be cleared away as well.
    f_OpenPage(DialogParam{{{}}, {}});  // of a fight that ends behind the curtain
    UI_ShowFailContent("Hết lượt");
    ASSERT_TRUE(until([] { return isOpen("LoginPage"); }));
    app.advance(1);
    // Goes through all pages in view, so that a leftover of any kind is found, and not just the
    // two opened above.
    for (const auto* page : zqUIManage::GetInstance().f_GetInView())
        EXPECT_EQ(page->m_strMonoName(), "LoginPage");
}

TEST_F(WayInTest, AGameThatDoesNotStartLeadsBackToTheLogin) {
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    beginAs("MãVân");
    ASSERT_TRUE(until([] { return isOpen("LoadingPage"); }));
    // The flag is put back to false at each check, so that the game never counts as started, until
    // the loading page gives up.
    EXPECT_TRUE(until([] {
        LoadingPage::isStartGame = false;
        return !isOpen("LoadingPage");
    }));
    // The failed start has to undo what the login has done: the pages, the player's data and the
    // chat's connection. The last lines show that the way in works again from there.
    EXPECT_TRUE(isOpen("LoginPage") && isOpen("PopupMenuPage"));
    EXPECT_FALSE(isOpen("CreateRolePage"));
    EXPECT_EQ(DataPool::m_UserData->m_szRoleName, "") << "the next one may be somebody else";
    EXPECT_NE(ChatSocket::GetInstance().f_GetSocketStatic(), EM_SocketStatic::OnLine);
    touch("PopupMenuPage/Btn1");
    touch("LoginPage/BtnLogin");
    EXPECT_TRUE(plays());
}

TEST_F(WayInTest, TheMainSceneWaitsForMissingFiles) {
    // No login has set it here, and without it the loading page would wait for the start of the
    // game instead of for the files.
    LoadingPage::isStartGame = true;
    f_OpenPage(UIPageName::ForceResLoadPage);
    f_OpenPage(LoadingParam{EM_Scene::GameMain});
    app.advance(10);
    // The message holds the files still missing and their total. With 3 of 10 missing, 7 are
    // there, so the page shows 7/10.
    uiMessages().f_Broadcast(UIMessageDef::UI_RESOURCELOADPROGRESS, std::string("3;10"));
    app.advance(.1);
    EXPECT_EQ(widget("ForceResLoadPage/TxtLoading")->text(), "Đang tải（7/10）");
    EXPECT_TRUE(isOpen("LoadingPage"));
    // The loading page has been kept waiting by this one alone, so closing it is enough to let the
    // scene go on.
    f_ClosePage(UIPageName::ForceResLoadPage);
    EXPECT_TRUE(until([] { return !isOpen("LoadingPage"); }));
}

TEST_F(WayInTest, ThePasswordCanBeReadNowhere) {
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    app.advance(61);
    // Checked first, since a search through files proves little before the log is written. That is
    // what the 61 seconds are for.
    ASSERT_TRUE(std::filesystem::exists(data / "log.txt"));
    for (const auto& file : std::filesystem::recursive_directory_iterator(data))
        EXPECT_EQ(readFile(file).value_or("").find("mật khẩu"), std::string::npos) << file.path();
}

TEST_F(WayInTest, ANewerPackageIsAllThatIsLeft) {
    end();
    // Set before the game is built, because the package is compared during its start.
    servers->set("package=100013");
    game.emplace();
    ASSERT_TRUE(until([] { return isOpen("DownLoadNewApk"); }));
    // Time for the usual pages of a start to come up after all, if anything still opened them.
    app.advance(3);
    EXPECT_FALSE(isOpen("ShowLogoPage") || isOpen("ResLoadPage") || isOpen("LoginPage"));
    // This setting is global and outlives the game. Left as it is, it would reach the tests that
    // follow.
    GloConfig::glo_iHaveNewApk = 0;
}

TEST_F(WayInTest, ThePlayersLogHoldsAllLines) {
    logWarning("no gold");
    MessageBox::ASSERT("no row");
    // The log is written from time to time and not line by line, so a minute has to pass before
    // the file can be read.
    app.advance(61);
    const auto log = readFile(data / "log.txt").value_or("");
    EXPECT_NE(log.find("! no gold\n"), std::string::npos);
    EXPECT_NE(log.find("! no row\n"), std::string::npos);
}

// Some servers have told the name before there was one.
TEST_F(PlayedFixture, ANewRoleIsCalledAsItsPlayerWanted) {
    // No login and no server of its own here: the test itself hears the client's message and gives
    // the answer, so the scene and the page are set up by hand.
    SceneObject::create("scenes/Login", SceneObject::root());
    open(UIPageName::CreateRolePage);
    widget("CreateRolePage/InputRoleName")->setText("TriệuVân");
    touch("CreateRolePage/BtnBeginGame");
    game.hear(CS_RoleDIY);
    // The answer holds nothing but the result. The name can therefore only come from what was
    // typed.
    game.say(SC_RoleDIY, int{OR_Succeed});
    EXPECT_EQ(DataPool::m_UserData->m_szRoleName, "TriệuVân");
}

TEST_F(WayInTest, ServersAreChosenFromGroupsOfTen) {
    const auto row = [](int id, int state, std::string_view rest = ",") {
        return fmt::format("{0},S{0},0,127.0.0.1,1,{0},{1},{2}1#QW", id, state, rest);
    };
    std::string list;
    for (int id = 1; id <= 11; ++id) list += row(id, 5);
    auto& table = tables::m_ServerInforSC.rows();
    table.clear();
    // Servers 12, 13 and 14 each differ from the first eleven in one thing, the state, the channel
    // or the time, and none of them is to be listed. 15 and 16 are, though 15 can't be entered
    // yet.
    table.f_LoadText(list + row(12, 3) + row(13, 5, "1;NoChannelSDK,") + row(14, 5, ",299901010000") +
                     row(15, 6) + row(16, 1));
    f_ClosePage("SwichAccountPage");
    touch("LoginPage/BtnSelectServer");
    const auto names = [] {
        std::string all;
        // Cells are counted up until there is none with that number. Those that are switched off
        // add nothing, so only the names a player can see are compared.
        for (int i = 0; const auto cell = widget(fmt::format("SelectServerPage/ItemGrid/{}", i)); ++i)
            all += cell->active() ? cell->find("LabelServerName")->text() + ' ' : "";
        return all;
    };
    // The page opens with the last group, which holds what is left after the first ten.
    EXPECT_EQ(names(), "S11 S15 S16 ");
    // Cells count from 0 and only listed servers have one, so cell 1 is S15, and further down cell
    // 6 of the first group is S7.
    touch("SelectServerPage/ItemGrid/1");
    EXPECT_TRUE(reads("Máy chủ sẽ sớm mở，hãy đợi"));
    touch("SelectServerPage/ItemRoot/0");
    EXPECT_EQ(names(), "S1 S2 S3 S4 S5 S6 S7 S8 S9 S10 ");
    touch("SelectServerPage/ItemGrid/6");
    app.advance(0.1);
    EXPECT_FALSE(isOpen("SelectServerPage"));
    EXPECT_EQ(widget("LoginPage/LabelServerName")->text(), "S7");

    ServerList::f_Remember();
    ServerList::f_Select(*tables::m_ServerInforSC.f_GetSC(5));
    // Remembered twice on purpose. The second call must not push 7 out and leave 5 in both places.
    ServerList::f_Remember();
    ServerList::f_Remember();
    EXPECT_EQ(ServerList::mNearSelectServer1()->iId, 5);
    EXPECT_EQ(ServerList::mNearSelectServer2()->iId, 7);
}

TEST(ServerList, AServerIsNewForTwoDays) {
    // The clock is fixed so that the limit can be hit exactly: opened at 12:00 two days before, a
    // server is still new, and opened a minute earlier it isn't.
    const auto now = BaseTools::DateTime2time_t({2026, 3, 3, 12, 0});
    MainLoop::instance().setNow(std::chrono::system_clock::from_time_t(now));
    const std::tuple<int, std::string_view, EM_ServerState> cases[]{
        {1, "202603011200", EM_ServerState::New},
        {2, "202603011159", EM_ServerState::Hot},
        {1, "", EM_ServerState::Hot},
        {4, "202603011200", EM_ServerState::Maintain},
        {5, "", EM_ServerState::Unhindered}};
    for (const auto& [state, opened, shown] : cases) {
        ServerInforDT server{};
        server.szIP = "s1.example.org";
        server.iPort = 7001;
        server.iServState = state;
        server.szAutoOpenTime = opened;
        EXPECT_EQ(ServerList::f_GetServerState(server), shown) << state << ' ' << opened;
        // Ports end at 65535, so this one can't be reached, and the state in the table no longer
        // matters.
        server.iPort = 70001;
        EXPECT_EQ(ServerList::f_GetServerState(server), EM_ServerState::Maintain) << "nobody can get there";
    }
    // The main loop is shared by all tests, so it gets the real time back.
    MainLoop::instance().setNow(WallClock::now());
}

// Through every door of the main menu that opens, and back.
TEST_F(WayInTest, VisitsLeaveNothingBehind) {
    servers->set("level=42");
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    touch("CreateRolePage/BtnBeginGame");
    ASSERT_TRUE(until([] { return isOpen("MainMenu") && !isOpen("LoadingPage"); }));

    MenuEntries doors = f_GetMenuEntries();
    doors.push_back({.widget = "BtnSprHead", .grid = {}, .page = "UserInfoPage"});
    // Keeps the entries that a touch can open now. Those without a page, those not shown and those
    // greyed out at this level go. isOn() is only asked where there is a grey state at all.
    std::erase_if(doors, [](const MenuEntry& door) {
        const auto shown = widget("MainMenu/" + door.widget);
        return !door.page || !shown->active() || (shown->has("grey") && shown->isOn("grey"));
    });
    // Also guards the division below, where the number of a visit is taken modulo the number of
    // doors.
    ASSERT_FALSE(doors.empty());
    const auto& pages = zqUIManage::GetInstance();
    const auto& covered = zqUIHoldPool::GetInstance();
    // One visit: open the page behind a door, close it, and find the menu as before. A failed
    // ASSERT only leaves this lambda, so the loop below has to ask for it.
    const auto goThrough = [&](std::size_t visit) {
        const auto& door = doors[visit % doors.size()];
        const auto touched = widget("MainMenu/" + door.widget);
        // The click is handed straight to the widget, without the fixture's touch().
        touched->tell({.kind = InputEvent::Click, .widget = touched});
        // Only visits 0, 20, 40 and so on are drawn, which makes 15 of the 300 in a round.
        visit % 20 ? MainLoop::instance().advance(0.02)
                   : app.advance(0.02);  // which draws it, and takes long
        // Some open with the server's answer.
        ASSERT_TRUE(isOpen(door.page.name) || until([&] { return isOpen(door.page.name); })) << door.widget;
        dynamic_cast<UIFramwork*>(pages.f_GetUIHandler(door.page.name))->f_Close();
        ASSERT_TRUE(isOpen("MainMenu")) << door.widget;
        // A page that was covered and never taken back would stay here, and the menu would look
        // right all the same.
        ASSERT_EQ(covered.f_GetHoldNum(), 0) << door.widget;
        // Up to 1200 visits are made, and what they tell isn't needed here.
        lines.clear();
    };
    // Pages come and go, and so does what the menu tells. But what a visit leaves behind grows each time.
    bool grows = true;
    // One round without growth is enough to pass, so things made once and kept may swell the first
    // round. Only what grows in all four is taken for a leak.
    for (int round = 0; round < 4 && grows && !HasFatalFailure(); ++round) {
        const auto [objects, hearers] = living();
        for (std::size_t visit = 0; visit < 300; ++visit) goThrough(visit);
        const auto [objectsNow, hearersNow] = living();
        // Either count is enough: a forgotten listener needn't leave an object on the scene, nor a
        // forgotten object a listener.
        grows = objectsNow > objects || hearersNow > hearers;
    }
    EXPECT_FALSE(grows);
}
}  // namespace

/*
 * Checks how the client deals with its publisher: signing in, changing accounts and paying.
 * PublisherTest uses the SDK component alone, with a player on server 12, and collects the pay
 * results that are broadcast. PublishedGameTest runs the whole game with the small servers and
 * looks at pages, requests and sound. Both open the Publisher before anything uses it and close it
 * last, because the bridge and the chosen helper are shared by the whole process.
 */
#include <set>

#include "boot/LoadingPage.h"
#include "boot/Publisher.h"
#include "boot/ResLoadPage.h"
#include "boot/StandInFixture.h"
#include "boot/glo_Main.h"
#include "core/PoolFixture.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/res/AudioManager.h"
#include "core/sdk/PayResultDT.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/LocalDataTools.h"
#include "framework/ui/zqUIManage.h"
#include "framework/util/MessageBox.h"
#include "tables/GeneralTables.h"

namespace {
bool isOpen(std::string_view page) { return zqUIManage::GetInstance().f_CheckUIIsOpen(page); }

struct PublisherTest : PoolFixture {
    // Opening it as the first member makes sure that the helper is chosen before the constructor
    // body gives the SDK a role.
    Publisher& publisher = Publisher::open();
    SDKComponent& sdk = SDKComponent::GetInstance();
    std::vector<PayResultDT> paid;

    PublisherTest() {
        // The log is opened so that a test can search its lines for the token.
        MessageBox::f_OpenLog();
        gameMessages().f_AddListener(MessageDef::SDK_PAY_RESULT, {this, [this](const Value& pay) {
                                                                      paid.push_back(*pay.get<PayResultDT>());
                                                                  }});
        DataPool::m_UserData->m_iServerId = 12;
        // This comes after the server's number is set, because the role that is handed over here
        // is what later purchases are made for.
        sdk.f_SetRoleInfo(EM_SetRoleInfoType::EnterGame);
    }
    ~PublisherTest() override {
        MessageBox::f_CloseLog();
        Publisher::close();
    }

    void buy() {
        sdk.f_Pccaccy({.goodsID = 3,
                       .goodsName = "100 Kim Phiếu",
                       .goodsDesc = "",
                       .extrasParams = "3",
                       .quantifier = "",
                       .count = 1,
                       .price = 5.99F,
                       .amount = 99});
    }
};

TEST_F(PublisherTest, OnlyAPurchaseThatWasPaidIsTold) {
    struct Case {
        Publisher::Answer answer;
        std::size_t told;
    };
    // An answer may fail, come after five minutes, come twice or have a callback without a name. A
    // success that comes twice is told twice at this level; PayCheck is the one that asks about an
    // order once.
    for (const auto& [answer, told] :
         {Case{{"onPaySuccess"}, 1}, Case{{"onPayFailed"}, 0}, Case{{"onPayCancel"}, 0},
          Case{{"onPaySuccess", 300}, 1}, Case{{"onPaySuccess", 0.1, 2}, 2}, Case{{}, 0}}) {
        paid.clear();
        publisher.answers["requestPay"] = answer;
        buy();
        // One second more than the longest delay of 300, so no answer is left over for the next
        // case.
        app.advance(301);
        EXPECT_EQ(paid.size(), told) << answer.callback << answer.after;
    }
    const auto& order = publisher.calls["requestPay"].front();
    ASSERT_EQ(order.size(), 19U);
    // Server 12, goods 3 and player 7, joined by "#". The price goes out as given, while the
    // amount of 99 becomes "0.99", that is, hundredths.
    EXPECT_EQ(order[6], "12#3#7");
    EXPECT_EQ(order[7], "5.99");
    EXPECT_EQ(order[8], "0.99");
}

TEST_F(PublisherTest, WhatWasBoughtComesBackWithTheResult) {
    // The goods are the second part between the "#" signs. "12#5" gives 5 although the player is
    // missing, and a part that is empty or no number gives 0, with the order still told.
    for (const auto& [extras, goods] :
         std::map<std::string, int>{{"12#3#7", 3}, {"12##7", 0}, {"12#x#7", 0}, {"12#5", 5}, {"", 0}}) {
        publisher.tell("onPaySuccess", {{"orderId", "a"}, {"extraParam", extras}});
        app.advance(0);
        ASSERT_FALSE(paid.empty()) << extras;
        EXPECT_EQ(paid.back().payTemplateId, goods) << extras;
        EXPECT_EQ(paid.back().orderId, "a");
        paid.clear();
    }
}

TEST_F(PublisherTest, NoTwoPurchasesHaveTheSameNumber) {
    // No game time passes between these purchases, so a number made from the game's clock alone
    // would repeat.
    for (int i = 0; i < 200; ++i) buy();
    std::set<std::string> numbers;
    for (const auto& order : publisher.calls["requestPay"]) numbers.insert(order[4]);
    EXPECT_EQ(numbers.size(), 200U);
}

TEST_F(PublisherTest, NobodyPaysForAnother) {
    publisher.answers["requestPay"].after = 5;
    buy();
    sdk.f_SwitchAccount();
    // After this second the change of account is through, but no new role has entered. There is
    // nobody to pay for, so both ways to buy throw.
    app.advance(1);
    EXPECT_ANY_THROW(buy());
    EXPECT_ANY_THROW(sdk.f_ShowSDKPay());

    // Player 8 enters before the five seconds are over. The result then arrives with "12#3#7" and
    // must not be taken for his.
    DataPool::m_UserData->m_iUserId = 8;
    sdk.f_SetRoleInfo(EM_SetRoleInfoType::EnterGame);
    app.advance(10);
    EXPECT_TRUE(paid.empty()) << "the server tells the one who has paid";
    buy();
    EXPECT_EQ(publisher.calls["requestPay"].back()[6], "12#3#8");
}

TEST_F(PublisherTest, AFailedSignInIsTriedLessAndLessOften) {
    const auto signedIn = count(gameMessages(), MessageDef::SDK_LOGIN_RESULT);
    publisher.answers["requestLogin"] = {"onLoginFailed"};
    EXPECT_TRUE(sdk.f_NeedsLogin());
    sdk.f_Login();
    app.advance(300);
    const auto tries = publisher.calls["requestLogin"].size();
    // Seven to twelve tries in 300 seconds leave room for pauses that grow, and exclude both a
    // fixed short pause and giving up early.
    EXPECT_GT(tries, 6U);
    EXPECT_LT(tries, 13U);
    publisher.answers["requestLogin"] = {"onLoginSuccess"};
    // The next try has to fall into these 61 seconds, so the pauses may not grow beyond about a
    // minute.
    app.advance(61);
    EXPECT_EQ(*signedIn, 1);
    EXPECT_FALSE(sdk.f_NeedsLogin());
    EXPECT_EQ(sdk.ChannelRoleInfo().Token, "topsecret");
    for (const auto& line : lines) EXPECT_EQ(line.find("topsecret"), line.npos) << line;
}

TEST_F(PublisherTest, ASecondAnswerToTheSignInCountsForNoOtherPlayer) {
    const auto changed = count(gameMessages(), MessageDef::SDK_CHANGE_ACCOUNT);
    publisher.tell("onLoginSuccess", {{"userId", "p-1"}});
    publisher.tell("onLoginFailed");
    // Long enough for a retry to show up, had the late failure started one.
    app.advance(61);
    EXPECT_TRUE(publisher.calls["requestLogin"].empty()) << "he has signed in";
    for (const auto* userId : {"p-1", "p-2"}) {
        // Looked at before each answer: on the second round it proves that p-1 signing in again
        // was no change of account.
        EXPECT_EQ(*changed, 0);
        publisher.tell("onLoginSuccess", {{"userId", userId}});
        app.advance(0);
    }
    EXPECT_EQ(*changed, 1) << "or p-2 would come back into the game of p-1";
}

TEST_F(PublisherTest, WhatIsNoAnswerDoesNoHarm) {
    for (const auto* text : {"", "nonsense", "[1]", R"({"userId":7,"orderId":null})"}) {
        publisher.tell("onNews", text);
        // Parsing without exceptions tells an object from the rest. Whatever is no object is sent
        // as a JSON string, so the client meets valid JSON of the wrong kind.
        publisher.tell("onLoginSuccess", nlohmann::json::parse(text, nullptr, false).is_object()
                                             ? nlohmann::json::parse(text)
                                             : nlohmann::json(text));
    }
    // The last text has a number where the client expects a string, and it is taken over as its
    // digits.
    EXPECT_EQ(sdk.ChannelRoleInfo().ChannelUserId, "7");
}

// The whole way, with the small servers.
struct PublishedGameTest : StandInFixture {
    Publisher& publisher = Publisher::open();
    std::optional<glo_Main> game;

    PublishedGameTest() {
        // The game picks its helper by this name when it starts, so the name is set before any
        // test creates the game.
        GloConfig::m_SDKHelperTypeName = "OrvikSDKHelper";
        tables::m_ServerInforSC.rows().clear();  // of other tests, whose servers are gone
    }
    ~PublishedGameTest() override {
        // The game ends before the sockets and pages that it uses, and the publisher is closed at
        // the very end.
        game.reset();
        GameSocket::Destroy();
        zqUIManage::GetInstance().f_Clear();
        LoadingPage::isStartGame = false;
        RuntimeValues::m_curScene = EM_Scene::Login;
        GloConfig::m_SDKHelperTypeName = "NoChannelSDKHelper";
        Publisher::close();
    }

    bool comes(std::string_view widget) {
        return until([&] {
            const auto found = SceneObject::root()->find(widget);
            return found && found->active();
        });
    }
    void logIn() {
        // A failed assertion leaves this helper only; the test that called it goes on.
        ASSERT_TRUE(comes("LoginPage/Panel/EnterGameParent"));
        layOut();
        click(SceneObject::root()->find("LoginPage/BtnLogin"));
    }
    // At the end of so many seconds.
    static bool isSilent(int seconds) {
        constexpr std::size_t kRate = 8000;
        std::vector<SoundFrame> heard(kRate * static_cast<std::size_t>(seconds));
        mixSound(heard, kRate);
        // All the seconds are mixed, but just the last 8000 frames, one second, are examined, and
        // of those the left side. A tune may therefore fade out first, and seconds must be at
        // least 1.
        return std::ranges::all_of(std::span(heard).last(kRate), [](auto frame) { return frame.left == 0; });
    }
};

TEST_F(PublishedGameTest, AnotherAccountBeginsAtTheLogin) {
    game.emplace();
    logIn();
    ASSERT_TRUE(comes("CreateRolePage/Panel"));
    EXPECT_EQ(servers->asked(CS_UserLoginChannel), 1);
    // Played without repeating, so the victory tune is over within 20 seconds and would leave the
    // login silent if the music weren't started again.
    AudioManager::GetInstance().f_PlayAudioMusic(EM_MusicType::BattleVictory, false);
    EXPECT_TRUE(isSilent(20));

    publisher.userId = "p-2";
    SDKComponent::GetInstance().f_SwitchAccount();
    ASSERT_TRUE(
        until([] { return RuntimeValues::m_curScene == EM_Scene::Login && !isOpen("CreateRolePage"); }));
    logIn();
    EXPECT_FALSE(isSilent(5)) << "the login has its music, whatever was heard last";
    ASSERT_TRUE(comes("CreateRolePage/Panel")) << "he has no role yet";
    EXPECT_EQ(servers->asked(CS_UserLoginChannel), 2);
    EXPECT_EQ(SDKComponent::GetInstance().ChannelRoleInfo().ChannelUserId, "p-2");
}

TEST_F(PublishedGameTest, TheFirstPagesWearWhatHeHasSent) {
    // The pictures must lie in the folder before the game starts, because it fetches them while
    // loading.
    for (const auto* name : {"374_Tex_LoginBg", "Tex_LoadingBg4"})
        std::ofstream(folder / fmt::format("resources/{}.png", name)) << "\x89PNG: a picture";
    game.emplace();
    ASSERT_TRUE(comes("LoginPage/Panel/EnterGameParent"));
    const auto behind = [](std::string_view widget) {
        return SceneObject::root()->find(widget)->text("sprite");
    };
    EXPECT_EQ(behind("LoginPage/bg"), "374_Tex_LoginBg");
    f_OpenPage(LoadingParam{EM_Scene::GameMain});
    EXPECT_EQ(behind("LoadingPage/Tex_Bg1"), "Tex_LoadingBg4");
}

TEST_F(PublishedGameTest, AnAccountThatChangesBeforeAllIsLoadedIsTheFirstOne) {
    ResLoadPage::isLoadResources = false;
    game.emplace();
    // No game time has passed yet, so the change arrives before loading is done. A requestLogin
    // would be answered with p-1; p-3 at the end shows that the early account has counted as the
    // sign-in.
    publisher.tell("onSwitchAccountSuccess", {{"userId", "p-3"}});
    logIn();
    ASSERT_TRUE(comes("CreateRolePage/Panel"));
    EXPECT_EQ(SDKComponent::GetInstance().ChannelRoleInfo().ChannelUserId, "p-3");
}

TEST_F(PublishedGameTest, ANewPlayerHearsWhatTheOneBeforeHadSwitchedOff) {
    game.emplace();
    ASSERT_TRUE(comes("LoginPage/Panel/EnterGameParent"));
    // The pages are closed and the start of a game is only announced, so the test can change
    // players without going through the login.
    zqUIManage::GetInstance().f_Clear();
    const auto enter = [&](int player) {
        DataPool::m_UserData->m_iUserId = player;
        uiMessages().f_Broadcast(UIMessageDef::UI_STARTGAME);
        app.advance(0.1);
    };
    enter(1);
    LocalDataTools::f_SetLocalData(EM_LocalDataType::Float_MusicVolumn, 0);
    AudioManager::GetInstance().f_PauseAudioMusic();
    // The same player comes back to his own setting. Player 2 has none, so the music has to start
    // again for him although it was paused.
    enter(1);
    EXPECT_TRUE(isSilent(5));
    enter(2);
    EXPECT_FALSE(isSilent(5));
}

TEST_F(PublishedGameTest, ASilentPublisherCanBeAskedAgain) {
    publisher.answers.erase("requestLogin");
    game.emplace();
    logIn();
    // The touch adds a second request to the one that went unanswered, and without an account
    // nothing reaches the login server.
    EXPECT_EQ(publisher.calls["requestLogin"].size(), 2U);
    EXPECT_EQ(servers->asked(CS_UserLoginChannel), 0);
}

TEST(SDKComponent, SaysWhatItCantFind) {
    EXPECT_THROW(OrvikSDKHelper::f_InitSDK("SomeHelper"), std::invalid_argument);
    EXPECT_THROW(OrvikSDKHelper::f_InitSDK("OrvikSDKHelper"), std::invalid_argument)
        << "there is no publisher here";
    EXPECT_FALSE(SDKComponent::GetInstance().IsChannel());
}
}  // namespace

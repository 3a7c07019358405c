/*
 * Drives the client's two sockets against scripted servers in one process and checks what its
 * callers are told, and when. A test sends through the client, lets the server hear, answer or
 * hang up, and then compares the text that the callbacks have written into one shared string. Time
 * is simulated, so a limit is checked by stepping to just before it and then just past it. The
 * codes in that text matter: 999 stands where a request had been sent or a purchase was refused as
 * unclear, 994 where it was given up unsent, 992 where a purchase was overtaken by a login.
 */
#include "TestApp.h"
#include "core/Messages.h"
#include "core/ScriptedServer.h"
#include "core/data/MessageDef.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "engine/Storage.h"
#include "framework/util/MessageBox.h"

namespace {
// Any numbers serve.
enum : int {
    // The rest count up from here, so CS_CrossBattle is 10208. They must differ from each other,
    // because answers are matched and messages counted by this number.
    CS_UseItem = 10203,
    CS_SellItem,
    CS_ShopGiftBuy,
    CS_ArenaList,
    CS_ArenaSweep,
    CS_CrossBattle,
};

// The order of the members counts. GameServer's constructor calls DataPool::f_InitPool, and user
// is bound to the pool's object after that. On the way out relation goes first and destroys
// ChatSocket, then game destroys both sockets.
struct SocketTest : SceneFixture {
    MainLoop& time = MainLoop::instance();
    GameServer game;
    RelationServer relation;
    UserData& user = *DataPool::m_UserData;
    // Each callback appends a word and a space, so the order of the calls can be compared as well
    // as their number.
    std::string story;

    SocketTest() {
        setDataFolder(folder);
        RuntimeValues::m_LoginName = "lan";
        RuntimeValues::m_LoginPwd = "bí mật";
        MessageBox::f_OpenLog();
    }
    static GameSocket& client() { return GameSocket::GetInstance(); }

    // The first callback is for success and writes "name ", the second for failure and writes
    // "name:code ". Both copy the name, since they run long after the argument is gone.
    SocketCallbackDT tells(const std::string& name) {
        return {{this, [=, this] { story += name + " "; }},
                {this, [=, this](int result) { story += fmt::format("{}:{} ", name, result); }}};
    }
    // The same for what the player decides by what he sees.
    SocketCallbackDT decides(const std::string& name) {
        auto callbacks = tells(name);
        // A deed isn't simply sent again while the outcome of an earlier one is unknown. Requests
        // without this mark are treated as questions, which may be repeated.
        callbacks.m_bIsDeed = true;
        return callbacks;
    }
    // The count is the whole body, so two purchases with the same count are equal to the client
    // and two with different counts are not.
    void buy(const std::string& name, int count = 1) {
        client().f_Request(CS_ShopGiftBuy, CreateSocketBuf(count), decides(name));
    }
    // Has one callback for both outcomes, so success shows as "0 ".
    Callback<int> tellsCode() {
        return {this, [this](int result) { story += fmt::format("{} ", result); }};
    }
    // Empties the story as well, so each check sees what was added since the one before. A call
    // made just to throw the text away is useful too.
    std::string told() { return std::exchange(story, {}); }
};

// The page's callback belongs to the login that the page asked for. When the line breaks later,
// the client logs in again from what it remembers, with iReLogin set, and the page hears nothing
// of it.
TEST_F(SocketTest, APageLogsInAndIsToldOnce) {
    user.m_iServerId = 12;
    game.logIn(tellsCode());
    game.hear(PING);
    EXPECT_EQ(told(), "0 ");
    EXPECT_EQ(user.m_iUserId, 7);
    time.advance(20.5);
    // The server's clock runs on in ScriptedServer::serve, by whole seconds with the rest carried
    // over. The client has to follow it from the last time it was told, less kOnTheWay.
    EXPECT_EQ(client().f_GetServerTime(), game.serverTime - BaseSocket::kOnTheWay);

    // The next login is the client's own, and says so.
    game.hangUp();
    const auto login = ReadBuf(game.hear(CS_UserLogin)).f_ReadObj<UserLoginMsg>();
    EXPECT_EQ(login.iReLogin, 1);
    EXPECT_EQ(login.iServerId, 12);
    EXPECT_EQ(login.szName, "lan");
    EXPECT_EQ(login.szPassword, "bí mật");
    // The scripted server answers a login in the same step in which it hears it, so a second call
    // of the page's callback would already show here.
    EXPECT_EQ(told(), "");
    EXPECT_EQ(secrets().get<std::string>("zqPwd"), "bí mật");
    for (const auto& line : lines) EXPECT_EQ(line.find("bí mật"), std::string::npos) << line;
}

TEST_F(SocketTest, OnlyARefusalThatMayChangeIsTriedAgain) {
    const struct {
        int result;
        bool again;
    } cases[] = {
        {OR_Error_NoAccount, false}, {OR_Error_Password, false},     {OR_Error_VersionNotMatch, false},
        {eOR_IP_Forbidden, false},   {eOR_Account_Forbidden, false}, {OR_Error_SeverMaintain, true},
        {eOR_Default, true},
    };
    for (const auto& [result, again] : cases) {
        game.login.m_result = result;
        const auto before = game.timesHeard(CS_UserLogin);
        game.logIn(tellsCode());
        // The pause before another try ends between 9 and 11 seconds. Up to here there is just the
        // login that logIn made itself.
        time.advance(9);
        EXPECT_EQ(told(), fmt::format("{} ", result));
        EXPECT_EQ(game.timesHeard(CS_UserLogin), before + 1);
        time.advance(2);
        // The bool counts as 0 or 1, so a refusal that may change gives two logins for this round
        // and a final one gives one.
        EXPECT_EQ(game.timesHeard(CS_UserLogin), before + 1 + again) << result;
        // Without this the tries of one case would go on and be counted in the next.
        client().f_Logout();
        told();
    }
}

// The pause after a refusal concerns the client's own tries. A login that the player starts
// himself goes out at once, so all four are answered within a tenth of a second each.
TEST_F(SocketTest, WhoTriesAnotherPasswordNeverWaits) {
    game.login.m_result = OR_Error_Password;
    for (int attempt = 0; attempt < 4; ++attempt) {
        game.logIn(tellsCode());
        time.advance(0.1);
        EXPECT_EQ(told(), "50003 ") << attempt;
    }
}

// While the result is eOR_LoginInDeque, m_iServerId carries the place in the queue. The listener
// gets -1 when there is no queue to show, 0 when the line is lost, and otherwise the place.
TEST_F(SocketTest, ALoginWaitsInTheQueueOfTheServerAndForItsAnswer) {
    gameMessages().f_AddListener(
        MessageDef::OnLoginQueueEvent,
        {this, [this](const Value& place) { story += fmt::format("queue{} ", place.valueOr(99)); }});
    game.login.m_result = eOR_LoginInDeque;
    game.login.m_iServerId = 37;
    game.logIn(tellsCode());
    // The limit is about 30 seconds after the last answer. These 29 are within it, and the single
    // frame of 600 that follows isn't counted as waiting.
    time.advance(29);
    EXPECT_EQ(told(), "queue-1 50058 queue37 ");
    time.frame(600);  // the phone sleeps
    EXPECT_EQ(told(), "");
    game.login.m_iServerId = 0;          // he is next
    game.say(SC_UserLogin, game.login);  // and so its time begins anew
    time.advance(29);
    // Place 0 is shown as 1, because 0 already tells the listener that the line is lost.
    EXPECT_EQ(told(), "50058 queue1 ");
    // Now 31 seconds have passed since the last answer, so the client drops the line. It tries
    // again by itself, and the page's callback still hears the 0 of the login that succeeds.
    time.advance(2);
    EXPECT_EQ(told(), "queue0 ");
    game.login.m_result = OR_Succeed;
    time.advance(10);
    EXPECT_EQ(told(), "queue-1 0 queue-1 ");
}

// Answers carry the command but no number of the request, so those of one command are matched in
// the order of sending. Different commands don't wait for each other.
TEST_F(SocketTest, EachRequestHasItsOwnAnswer) {
    game.logIn();
    client().f_SendBuf(CS_SellItem);  // nobody waits for its answer, but it comes
    client().f_Request(CS_SellItem, CreateSocketBuf(1), tells("first"));
    client().f_Request(CS_SellItem, CreateSocketBuf(2), tells("second"));
    client().f_Request(CS_UseItem, {}, tells("other"));
    game.hear(CS_UseItem);
    // This belongs to the plain f_SendBuf above. Though it has no callback it keeps its place in
    // the order; otherwise "first" would be told of this error.
    game.answer(CS_SellItem, eOR_ItemError);
    EXPECT_EQ(told(), "");
    game.answer(CS_SellItem);
    EXPECT_EQ(told(), "first ");
    game.answer(CS_UseItem, eOR_Money);
    EXPECT_EQ(told(), "other:50033 ");
    game.answer(CS_SellItem, eOR_TimesLimit);
    EXPECT_EQ(told(), "second:50031 ");
    game.answer(CS_SellItem);
    EXPECT_EQ(told(), "");
}

// An answer may arrive ahead of the data that it stands for. The callback is held back until what
// came with it has been handed out, so that a page reads the new values.
TEST_F(SocketTest, AnAnswerComesAfterWhatItBrings) {
    constexpr int SC_ItemInfo = 30200;
    game.logIn();
    client().f_AddListener(SC_ItemInfo, this, [this](int) { story += "item "; });
    client().f_Request(CS_UseItem, {}, tells("used"));
    game.hear(CS_UseItem);
    game.begin(CONTROL_CTG_OperateResult, CS_UseItem, 0);
    game.begin(SC_ItemInfo, 1);
    game.begin(SC_ItemInfo, 2);
    game.finish();
    EXPECT_EQ(told(), "item item used ");

    client().f_Request(CS_UseItem, {}, tells("used"));
    game.hear(CS_UseItem);
    game.begin(CONTROL_CTG_OperateResult, CS_UseItem, 0);
    // One more message comes every 0.02 seconds for a whole second, so there is no quiet moment to
    // wait for. The delay has to end by itself.
    for (int step = 0; step < 50; ++step) {
        game.begin(SC_ItemInfo, 1);
        time.advance(0.02);
        letOthersFinish();
    }
    EXPECT_NE(told().find("used"), std::string::npos) << "even if the server never falls silent";
}

// What was sent before the loss may have been done, so it fails with 999 and isn't repeated. What
// still waited in the client goes out after the new login, and its callers notice nothing.
TEST_F(SocketTest, OnARequestInTheMiddleOfALossNobodyWaitsAndNothingIsDoneTwice) {
    game.logIn();
    client().f_Request(CS_ShopGiftBuy, {}, tells("buy"));
    game.hear(CS_ShopGiftBuy);
    client().f_Request(CS_UseItem, {}, tells("use"));
    client().f_Request(CS_SellItem, {}, tells("sell"));
    game.hangUp();
    game.hear(CS_UserLogin);
    EXPECT_EQ(told(), "buy:999 ");
    game.hear(CS_UseItem);
    game.hear(CS_SellItem);
    game.answer(CS_UseItem);
    game.answer(CS_SellItem);
    EXPECT_EQ(told(), "use sell ");
    for (const int command : {CS_ShopGiftBuy, CS_UseItem, CS_SellItem})
        EXPECT_EQ(game.timesHeard(command), 1) << command;
}

TEST_F(SocketTest, AConnectionThatNeverLastsIsMadeWithPauses) {
    game.logIn();
    // The line has to last a while first, so that the login above doesn't count among the quick
    // losses.
    time.advance(60);
    gameMessages().f_AddListener(MessageDef::OnLoginQueueEvent, {this, [this](const Value& place) {
                                                                     if (place.valueOr(99) == 0)
                                                                         story += "lost ";
                                                                 }});
    const auto loginsAfter = [&](double seconds) {
        const auto before = game.timesHeard(CS_UserLogin);
        time.advance(seconds);
        return game.timesHeard(CS_UserLogin) - before;
    };
    // Two losses are each followed by a login within half a second. The third is left to the
    // caller, who checks the pause that it brings.
    const auto loseTwice = [&] {
        for (const int time : {1, 2}) {
            game.hangUp();
            EXPECT_EQ(loginsAfter(0.5), 1) << "at once, but not always: " << time;
        }
        EXPECT_EQ(told(), "");
        game.hangUp();
    };
    // The pause is about 5 seconds: nothing in the first 4.5, one login in the next second. Four
    // rounds show that it doesn't grow, and that the 6 seconds at the end of each give the two
    // quick tries back.
    for (int round = 0; round < 4; ++round) {
        loseTwice();
        EXPECT_EQ(loginsAfter(4.5), 0);
        EXPECT_EQ(told(), "lost ");
        EXPECT_EQ(loginsAfter(1), 1);
        time.advance(6);
    }
    loseTwice();
    EXPECT_EQ(loginsAfter(0.5), 0);
    // Cuts the pause short: only half a second of it has passed here.
    gameMessages().f_Broadcast(MessageDef::RETRYCONNECT);
    EXPECT_EQ(loginsAfter(0.5), 1) << "the player wants something";
}

// The last argument of f_Request names the socket on which the answer will come. The request
// itself goes to the game server, but is held until that other socket is ready.
TEST_F(SocketTest, ARequestWaitsForTheServerThatAnswersIt) {
    game.logIn();
    const auto ask = [&] {
        client().f_Request(CS_ArenaList, {}, tells("arena"), ChatSocket::GetInstance());
        // Asked for later and yet heard, which shows that the held request doesn't block the ones
        // behind it.
        client().f_SendBuf(CS_UseItem);
        game.hear(CS_UseItem);
    };
    ask();
    time.advance(5);
    EXPECT_EQ(told(), "");
    EXPECT_EQ(game.timesHeard(CS_ArenaList), 0);
    game.tellOf(relation);
    game.hear(CS_ArenaList);
    relation.answer(CS_ArenaList);
    EXPECT_EQ(told(), "arena ");

    relation.goAway();
    ask();
    time.advance(31);
    EXPECT_EQ(told(), "arena:994 ") << "the player can't wait for ever";
    EXPECT_EQ(game.timesHeard(CS_ArenaList), 1);
}

// Such a request depends on two lines, since one carries it and the other its answer. If either
// breaks, the first one fails with 999 and the second, asked after the loss, gets the next answer.
TEST_F(SocketTest, WhatOneServerAnswersForTheOtherIsLostWithEitherLine) {
    game.logIn();
    game.tellOf(relation);
    const auto ask = [&] {
        client().f_Request(CS_ArenaList, {}, tells("arena"), ChatSocket::GetInstance());
        game.hear(CS_ArenaList);
    };
    for (ScriptedServer* lost :
         {static_cast<ScriptedServer*>(&game), static_cast<ScriptedServer*>(&relation)}) {
        ask();
        lost->hangUp();
        ask();
        EXPECT_EQ(told(), "arena:999 ");
        relation.answer(CS_ArenaList);
        EXPECT_EQ(told(), "arena ");
    }
}

// With m_bAnsweredLater a success from the server means only that it accepts, and f_Finish brings
// the outcome. A refusal is told at once. So f_Finish must go to the oldest that wasn't refused:
// "first", then "third", as "second" is out.
TEST_F(SocketTest, OfTwoThatAreAnsweredLaterEachHearsWhatCameOfItsOwn) {
    game.logIn();
    for (const char* name : {"first", "second", "third"}) {
        auto callbacks = tells(name);
        callbacks.m_bAnsweredLater = true;
        client().f_Request(CS_ArenaSweep, {}, callbacks);
        game.hear(CS_ArenaSweep);
    }
    game.answer(CS_ArenaSweep);
    game.answer(CS_ArenaSweep, eOR_Energy);
    EXPECT_EQ(told(), "second:50034 ");
    const auto result = [&] {
        client().f_Finish(CS_ArenaSweep);
        // f_Finish doesn't call back at once; the callback is looked for after a short step of
        // time.
        time.advance(0.02);
        return told();
    };
    EXPECT_EQ(result(), "first ");
    EXPECT_EQ(result(), "third ") << "it may come before the server says that it accepts";
    game.answer(CS_ArenaSweep);
    EXPECT_EQ(told(), "");
}

// Being accepted doesn't free a request from the time limit or from the loss of the line: both end
// it with 999, as if no answer had come.
TEST_F(SocketTest, WhatIsOnlyAcceptedYetEndsWithTheConnection) {
    game.logIn();
    const auto fight = [&] {
        auto callbacks = tells("fight");
        callbacks.m_bAnsweredLater = true;
        client().f_Request(CS_CrossBattle, {}, callbacks);
        game.hear(CS_CrossBattle);
        game.answer(CS_CrossBattle);
        EXPECT_EQ(told(), "");
    };
    fight();
    client().f_Finish(CS_CrossBattle);
    time.advance(0.02);
    EXPECT_EQ(told(), "fight ");
    fight();
    time.advance(31);
    EXPECT_EQ(told(), "fight:999 ") << "the player can't wait for ever";
    fight();
    game.hangUp();
    game.hear(CS_UserLogin);
    EXPECT_EQ(told(), "fight:999 ");
}

TEST_F(SocketTest, NobodyWaitsForAnAnswerForEver) {
    game.logIn();
    client().f_Request(CS_UseItem, {}, tells("use"));
    game.hear(CS_UseItem);
    time.advance(20);
    EXPECT_EQ(told(), "");
    time.advance(15);
    EXPECT_EQ(told(), "use:999 ");
    game.answer(CS_UseItem);
    EXPECT_EQ(told(), "") << "it comes too late";
}

// Giving up tells every waiting caller at once: 999 for the one already sent, 994 for the one that
// wasn't. The late answer must still be recognised, or "again" would take it for its own.
TEST_F(SocketTest, WhatThePlayerGivesUpIsNeverSentAndItsAnswerNobodys) {
    game.logIn();
    const auto pong = game.answers[PING];
    for (const bool isAnswered : {true, false}) {
        client().f_Request(CS_ArenaList, {}, tells("list"));
        game.hear(CS_ArenaList);
        client().f_Request(CS_SellItem, {}, tells("sell"));
        client().f_SendBuf(CS_UseItem);
        // Without pongs the client has no sign that the server is past the old request.
        game.answers.erase(PING);
        client().f_GiveUp();
        EXPECT_EQ(told(), "list:999 sell:994 ");
        client().f_Request(CS_ArenaList, {}, tells("again"));
        game.hear(CS_UseItem);
        if (isAnswered) game.answer(CS_ArenaList);
        EXPECT_EQ(told(), "");
        game.answers[PING] = pong;
        game.say(PING_Reps, game.serverTime);  // so nothing comes to the first one any more
        game.hear(CS_ArenaList);
        game.answer(CS_ArenaList, eOR_Money);
        EXPECT_EQ(told(), "again:50033 ");
    }
    EXPECT_EQ(game.timesHeard(CS_SellItem), 0);
}

// A purchase equal to the one given up takes over its answer instead of being sent: "again" hears
// the success of "buy". A different one, "more", is refused with 999. "another" comes after the
// takeover, so it is sent as new, which makes two messages in all.
TEST_F(SocketTest, WhatWasGivenUpAndIsDecidedAgainIsDoneOnce) {
    game.logIn();
    buy("buy");
    game.hear(CS_ShopGiftBuy);
    client().f_GiveUp();
    time.advance(1);
    game.say(PING_Reps, game.serverTime);  // which may overtake what takes long
    buy("more", 2);
    time.advance(1);
    EXPECT_EQ(told(), "buy:999 more:999 ") << "it may cost more by now";
    buy("again");
    buy("another");
    game.hear(CS_ShopGiftBuy);
    game.answer(CS_ShopGiftBuy);
    game.answer(CS_ShopGiftBuy, eOR_Money);
    EXPECT_EQ(told(), "again another:50033 ");
    EXPECT_EQ(game.timesHeard(CS_ShopGiftBuy), 2);
}

// Taking over doesn't start the time anew: 20 and 11 seconds make 31 since the sending. The server
// works in order, so its answer to a later request proves that the old purchase won't be answered,
// and the next one may be sent.
TEST_F(SocketTest, WhatTheServerHasDroppedIsDoneWhenItIsDecidedOnceMore) {
    game.logIn();
    buy("buy");
    game.hear(CS_ShopGiftBuy);
    time.advance(20);
    client().f_GiveUp();
    buy("again");
    time.advance(11);
    EXPECT_EQ(told(), "buy:999 again:999 ") << "he has waited for it long enough";
    client().f_Request(CS_UseItem, {}, tells("question"));
    game.hear(CS_UseItem);
    game.answer(CS_UseItem);  // so it has come past that
    buy("at last");
    game.hear(CS_ShopGiftBuy);
    game.answer(CS_ShopGiftBuy);
    EXPECT_EQ(told(), "question at last ");
}

// Pongs don't prove that a purchase was dropped, because they may come from in front of what
// hangs. So even after 65 seconds "again" isn't sent, and it is the late answer, told to nobody,
// that opens the way for "another".
TEST_F(SocketTest, NobodyPaysTwiceWhileTheGameHangsBehindItsGate) {
    game.logIn();
    buy("buy");
    game.hear(CS_ShopGiftBuy);
    time.advance(65);  // all pings are answered
    buy("again");
    time.advance(1);
    EXPECT_EQ(told(), "buy:999 again:999 ");
    EXPECT_EQ(game.timesHeard(CS_ShopGiftBuy), 1);
    game.answer(CS_ShopGiftBuy);
    buy("another");
    game.hear(CS_ShopGiftBuy);
    game.answer(CS_ShopGiftBuy);
    EXPECT_EQ(told(), "another ");
}

// When somebody waits and pings stay unanswered, the line is given up after about 8 seconds: not
// at 7.5, but by 8.5. With pongs the same wait goes on, and the answer is still accepted after
// 28.5.
TEST_F(SocketTest, WhoWaitsOnADeadLineGetsANewOneAndASlowServerIsntLeft) {
    for (const bool isDead : {false, true}) {
        game.logIn();
        game.hear(PING);
        const auto logins = game.timesHeard(CS_UserLogin);
        const auto pong = game.answers[PING];
        if (isDead) game.answers.erase(PING);
        client().f_Request(CS_UseItem, {}, tells("use"));
        time.advance(7.5);
        EXPECT_EQ(game.timesHeard(CS_UserLogin), logins);
        // Given back before the line is changed, so that the new one isn't judged dead as well.
        game.answers[PING] = pong;
        time.advance(1);
        EXPECT_EQ(game.timesHeard(CS_UserLogin), logins + isDead);
        EXPECT_EQ(told(), isDead ? "use:999 " : "");
        time.advance(20);
        EXPECT_EQ(game.timesHeard(CS_UserLogin), logins + isDead);
        if (!isDead) game.answer(CS_UseItem);
        EXPECT_EQ(told(), isDead ? "" : "use ");
    }
}

// The old line is left at about 8 seconds, so at 10 the new one is some 2 seconds old. If the
// silence were carried over, it would be dropped at once and a second login counted.
TEST_F(SocketTest, ANewLineIsntLeftForTheSilenceOfTheOneBefore) {
    game.logIn();
    game.hear(PING);
    const auto pong = game.answers[PING];
    const auto logins = game.timesHeard(CS_UserLogin);
    game.answers.erase(PING);
    client().f_Request(CS_UseItem, {}, tells("use"));
    time.advance(5);
    client().f_Request(CS_SellItem, {}, tells("sell"));  // which waits for a sign
    time.advance(5);
    EXPECT_EQ(game.timesHeard(CS_UserLogin), logins + 1);
    game.answers[PING] = pong;
    game.say(PING_Reps, game.serverTime);
    game.hear(CS_SellItem);
    game.answer(CS_SellItem);
    EXPECT_EQ(told(), "use:999 sell ");
    EXPECT_EQ(game.timesHeard(CS_UserLogin), logins + 1);
}

// The game has passed the first one on before its line was cut.
TEST_F(SocketTest, ALateAnswerOfTheOtherServerIsNobodyElses) {
    game.logIn();
    game.tellOf(relation);
    relation.hear(PING);
    const auto ask = [&](const char* name) {
        client().f_Request(CS_ArenaList, {}, tells(name), ChatSocket::GetInstance());
    };
    ask("first");
    game.hear(CS_ArenaList);
    // Its pong would tell the client that no older answer is still on the way, and "second" would
    // be sent too early.
    relation.answers.erase(PING);  // it takes its time
    game.hangUp();
    game.hear(CS_UserLogin);
    ask("second");
    time.advance(1);
    relation.answer(CS_ArenaList);
    EXPECT_EQ(told(), "first:999 ");
    relation.say(PING_Reps, relation.serverTime);
    game.hear(CS_ArenaList);
    relation.answer(CS_ArenaList);
    EXPECT_EQ(told(), "second ");
}

// He may have got it, and doesn't know what the next one costs.
TEST_F(SocketTest, WhatIsDecidedAfterALossIsNotDoneUnseen) {
    // Tries the same purchase and a different one. While the line is away both are refused, unlike
    // after f_GiveUp, where the same one may take over the answer.
    for (const int count : {1, 2}) {
        game.logIn();
        buy("buy");
        client().f_Request(CS_UseItem, {}, tells("question"));
        game.hear(CS_UseItem);
        // The question was heard after the purchase, so both counts already include what was sent
        // before the loss.
        const auto bought = game.timesHeard(CS_ShopGiftBuy), asked = game.timesHeard(CS_UseItem);
        game.goAway();
        time.advance(1);
        EXPECT_EQ(told(), "buy:999 question:999 ");
        buy("again", count);
        client().f_Request(CS_UseItem, {}, tells("question"));
        time.advance(2);
        EXPECT_EQ(told(), "again:999 ");
        game.comeBack();
        time.advance(8);
        EXPECT_EQ(game.timesHeard(CS_ShopGiftBuy), bought);
        EXPECT_EQ(game.timesHeard(CS_UseItem), asked + 1) << "a question costs nothing";
        game.answer(CS_UseItem);
        buy("at last", count);
        game.hear(CS_ShopGiftBuy);
        game.answer(CS_ShopGiftBuy);
        EXPECT_EQ(told(), "question at last ");
    }
}

// The new price may have been lost with the line. The next login tells it.
TEST_F(SocketTest, WhatIsDecidedBeforeALoginIsNotSentAfterIt) {
    game.logIn();
    buy("first");
    game.hear(CS_ShopGiftBuy);
    game.answer(CS_ShopGiftBuy);
    // Marks that the role is in the game. After a later loss, purchases wait for this message
    // again and those decided before it fail with 992; a question goes out right after the login.
    game.say(SC_RoleEnterGame, 1);
    game.hangUp();
    buy("away");
    client().f_Request(CS_UseItem, {}, tells("question"));
    game.hear(CS_UserLogin);
    buy("early", 2);
    game.hear(CS_UseItem);
    game.answer(CS_UseItem);
    EXPECT_EQ(told(), "first question ");
    game.say(SC_RoleEnterGame, 1);
    EXPECT_EQ(told(), "away:992 early:992 ");
    buy("now");
    game.hear(CS_ShopGiftBuy);
    game.answer(CS_ShopGiftBuy);
    EXPECT_EQ(told(), "now ");
    EXPECT_EQ(game.timesHeard(CS_ShopGiftBuy), 2);
}

// The request is given up at about 30 seconds, with its answer still possible. Until a pong comes,
// "second" stays in the client, so the late answer can't be taken for its own.
TEST_F(SocketTest, AnAnswerThatComesTooLateIsNobodyElses) {
    game.logIn();
    client().f_Request(CS_UseItem, {}, tells("first"));
    game.hear(CS_UseItem);
    time.advance(29);
    game.answers.erase(PING);  // the server hangs
    time.advance(2);
    EXPECT_EQ(told(), "first:999 ");
    client().f_Request(CS_UseItem, {}, tells("second"));
    time.advance(1);
    game.answer(CS_UseItem);
    EXPECT_EQ(told(), "");
    game.say(PING_Reps, game.serverTime);
    game.hear(CS_UseItem);
    game.answer(CS_UseItem, eOR_ItemError);
    EXPECT_EQ(told(), "second:50040 ");
}

// Nobody waits for an answer here, so the slower rule holds: a ping after 30 seconds, three more
// at 6 second steps, and a new login 6 seconds after the last, at 54.
TEST_F(SocketTest, ASilentServerIsLeftAfterFourPings) {
    game.logIn();
    game.hear(PING);
    const double start = time.realTime();
    const auto notes = [&, start](const char* what) {
        return [=, this] { story += fmt::format("{}{:.0f} ", what, time.realTime() - start); };
    };
    // Replaces all the usual answers, so the server notes the time but keeps silent, to the login
    // too.
    game.answers = {{PING, notes("ping")}, {CS_UserLogin, notes("login")}, {CS_UseItem, notes("use")}};
    time.advance(31);
    // Asked for while the ping of second 30 is open, so it is held. It is heard at 55, after the
    // login is answered, and not before.
    client().f_Request(CS_UseItem, {}, {});
    time.advance(24);
    EXPECT_EQ(told(), "ping30 ping36 ping42 ping48 login54 ");
    game.say(SC_UserLogin, game.login);
    game.hear(CS_UseItem);
    EXPECT_EQ(told(), "ping55 use55 ");
}

// After a kickout the client must not log in by itself, or two devices would throw each other out
// in turn. The relation server's line goes down with it.
TEST_F(SocketTest, WhoIsSentAwayStaysAway) {
    game.logIn();
    game.tellOf(relation);
    relation.hear(PING);
    game.say(SC_Kickout, int{OR_Error_ElseWhereLogin});
    const auto logins = game.timesHeard(CS_UserLogin);
    game.hangUp();
    time.advance(60);
    EXPECT_EQ(game.timesHeard(CS_UserLogin), logins);
    EXPECT_EQ(ChatSocket::GetInstance().f_GetSocketStatic(), EM_SocketStatic::OffLine);
    EXPECT_EQ(relation.timesHeard(CR_Login), 1);
}

// A new address is only remembered while the old line works. SC_ChatOffLine makes the client leave
// and log in at the new place with the new ticket.
TEST_F(SocketTest, TheRelationServerMayMove) {
    game.logIn();
    game.tellOf(relation, 11);
    // The ticket must be written as 64 bits, as tellOf sends it, because expect compares the whole
    // body.
    relation.expect(CR_Login, user.m_iUserId, std::uint64_t{11});
    relation.hear(PING);

    RelationServer moved;
    game.tellOf(moved, 22);
    time.advance(100);
    EXPECT_EQ(relation.timesHeard(CR_Login), 1);
    EXPECT_EQ(moved.timesHeard(CR_Login), 0);
    game.say(SC_ChatOffLine);
    moved.expect(CR_Login, user.m_iUserId, std::uint64_t{22});
}

TEST_F(SocketTest, TheRelationServerMayStopAtAnyMoment) {
    game.logIn();
    // Leaves the login to the relation server open, so that the stop can meet each stage of it:
    // right after the address came, or up to seven frames later.
    relation.answers.erase(CR_Login);
    for (int frames = 0; frames < 8; ++frames) {
        game.tellOf(relation);
        for (int i = 0; i < frames; ++i) time.frame(0);
        game.say(SC_ChatOffLine);
        const auto logins = relation.timesHeard(CR_Login);
        time.advance(1);
        EXPECT_EQ(relation.timesHeard(CR_Login), logins + 1) << frames;
    }
}

TEST_F(SocketTest, BothServersMayBeGoneForAMinute) {
    game.logIn();
    game.tellOf(relation);
    relation.hear(PING);
    client().f_Request(CS_ArenaList, {}, tells("arena"), ChatSocket::GetInstance());
    game.hear(CS_ArenaList);
    relation.answer(CS_ArenaList);
    EXPECT_EQ(told(), "arena ");

    client().f_Request(CS_ArenaList, {}, tells("arena"), ChatSocket::GetInstance());
    game.hear(CS_ArenaList);
    game.goAway();
    relation.goAway();
    client().f_Request(CS_ShopGiftBuy, {}, tells("buy"));
    // A chat message has no caller to be told of a failure. It is kept through the whole absence
    // and heard when the relation server is back.
    ChatSocket::GetInstance().f_SendMessage(0, eChan_World, "xin chào", 0);
    time.advance(40);
    EXPECT_EQ(told(), "arena:999 buy:994 ");
    // Asked for 20 seconds before the servers return, and 28 have passed when it is looked for,
    // which is still within the limit. "buy" was asked for at the start and ran out of time.
    client().f_Request(CS_UseItem, {}, tells("use"));
    time.advance(20);
    game.comeBack();
    relation.comeBack();
    time.advance(8);
    game.hear(CS_UseItem);
    game.answer(CS_UseItem);
    EXPECT_EQ(told(), "use ");
    EXPECT_EQ(game.timesHeard(CS_ShopGiftBuy), 0) << "he has been told that it failed";
    // The text begins at byte 17 of the body. The string that hear returns lives until the end of
    // this statement, so the view into it must not be kept.
    EXPECT_EQ(ReadBuf(std::string_view(relation.hear(CR_Chat)).substr(17)).f_ReadEndString(), "xin chào");
}

TEST_F(SocketTest, WhoWaitsForAServerInMaintenanceReadsThatWhateverElseIsAway) {
    game.logIn();
    game.tellOf(relation);
    relation.hear(PING);
    RuntimeValues::m_curScene = EM_Scene::GameMain;
    game.login.m_result = OR_Error_SeverMaintain;
    relation.goAway();
    game.hangUp();
    game.hear(CS_UserLogin);
    const auto why = RuntimeValues::m_WhyOut;
    EXPECT_EQ(why.find(f_GetLoginFailure(OR_Error_SeverMaintain)), 0U) << why;
    time.advance(30);
    EXPECT_EQ(RuntimeValues::m_WhyOut, why);
    // These values are static and would last into the next test.
    RuntimeValues::f_ReInit();
    RuntimeValues::m_curScene = EM_Scene::Login;
}

TEST_F(SocketTest, ANewPlayerMakesAnAccountAndARole) {
    game.answers[CS_UserCreate] = [this] { game.say(SC_UserCreate, UserCreateRet{}); };
    client().f_CreateAccount("lan", "bí mật", tellsCode());
    EXPECT_EQ(ReadBuf(game.hear(CS_UserCreate)).f_ReadObj<UserCreateMsg>().szName, "lan");
    EXPECT_EQ(told(), "0 ");
    game.answers.erase(CS_UserCreate);
    client().f_CreateAccount("lan", "bí mật", tellsCode());
    game.hear(CS_UserCreate);
    time.advance(16);
    EXPECT_EQ(told(), "995 ");

    game.login.m_result = eOR_CreateAndLogin;
    // Succeeds as a login, but the player has no role yet. The line must survive a loss in this
    // state too, and keep sending pings after the role is made.
    game.logIn();
    user.f_RequestNewName(1, {this, [this](const std::string& name) { story += name; }});
    game.hear(CS_QueryRandRoleName);
    game.say(SC_ReturnRandRoleName, Text<28>("Lan Anh"));
    EXPECT_EQ(told(), "Lan Anh");
    EXPECT_FALSE(user.m_isHaveRole);
    game.hangUp();
    game.hear(CS_UserLogin);
    game.say(SC_RoleDIY, int{eOR_DuplicateRoleName});
    game.say(SC_RoleDIY, int{OR_Succeed});
    time.advance(31);
    EXPECT_GT(game.timesHeard(PING), 1);
}

// A name instead of a number has to be looked up first, and that goes on beside the frames. A
// result that arrives after f_Logout must not start a login, nor add a second one to the next.
TEST_F(SocketTest, WhoLeavesWhileTheServerIsLookedUpIsNotLoggedInAfterAll) {
    GloConfig::glo_strSvrIP = "localhost";
    const auto logins = [this] {
        for (int step = 0; step < 10; ++step) {
            letOthersFinish();
            app.advance(0.02);
        }
        return game.timesHeard(CS_UserLogin);
    };
    client().f_Login(tellsCode());
    time.advance(0.04);
    client().f_Logout();
    EXPECT_EQ(logins(), 0);
    client().f_Login(tellsCode());
    EXPECT_EQ(logins(), 1);
}
}  // namespace

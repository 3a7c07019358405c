/*
 * Feeds relation server messages to the client's friend, chat and player pools, then reads back
 * their lists, their red dots and the requests they sent. Here relation.say delivers a message,
 * expect and hear take a request that the client made, and answer completes one. Friends,
 * applicants and the blacklist influence each other in the friend pool, and the chat pool heeds
 * the blacklist too, so the order of the messages is part of each case. Much of what arrives names
 * a player by id alone, which is why views are often sent first.
 */
#include "core/OfferFixture.h"
#include "core/data/GameConst.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "core/ui/UIMessageDef.h"
#include "social/ChatPool.h"
#include "social/FriendPool.h"
#include "social/GeneralPlayerPool.h"

namespace {
using Type = EM_FriendListType;

struct SocialPoolsTest : RelationFixture {
    // Both references are bound while the fixture is built, so the base class must have put the
    // pools in place by then.
    GeneralPlayerPool& players = *DataPool::m_GeneralPlayerPool;
    FriendPool& friends = *DataPool::m_FriendPool;

    struct Friend {
        i64 id;
        UserViewMsg view;
        UserExtraMsg extra;
    };
    // The level is fixed at 9 and the name is made from the id; power and the time offline are
    // left to the caller because the order of friends depends on them.
    static Friend person(std::int64_t id, int power, int offline = 0) {
        return {{id}, {{0}, {}, {}, {}, fmt::format("P{}", id)}, {{9}, {power}, {offline}, {}, {}}};
    }
    // Ids in the order the pool gives them, each followed by a blank, so an expected text ends
    // with one and an empty list gives "".
    std::string list(Type type) const {
        std::string text;
        for (const auto* player : friends.f_GetDataListByType(type)) text += fmt::format("{} ", player->iId);
        return text;
    }
};

TEST_F(SocialPoolsTest, APlayerIsAskedForOnceAndToldToAllWhoWait) {
    std::string heard;
    const auto read = [&](std::int64_t id, EM_ReadPlayerStep step) {
        players.f_ReadInfor(id, step, {this, [&](const BasePlayerPoolDT& player) {
                                           heard += fmt::format("{}:{} ", player.m_UserView.m_szName,
                                                                player.m_UserExtra.iLv);
                                       }});
    };
    const auto lan = person(17, 500);
    read(17, eReadPlayer_Base);
    read(17, eReadPlayer_Extend1);
    // Player 8 gets no answer in this test, so his reader must never show up in what is heard.
    read(8, eReadPlayer_Base);
    relation.expect(CR_UserExtra, std::int64_t{17}, eReadPlayer_Base);
    relation.expect(CR_UserExtra, std::int64_t{17}, eReadPlayer_Extend1);
    relation.say(RC_UserView, PlayerViewMsg{{17}, lan.view});
    // The view alone serves the reader who asked for the base step, and the level is still 0 then.
    // Whoever asked for the extended step waits for the second message and reads 9.
    EXPECT_EQ(heard, "P17:0 ");
    relation.say(RC_UserExtra, PlayerExtraMsg{{17}, lan.extra});
    EXPECT_EQ(heard, "P17:0 P17:9 ");
    // No message comes between this call and the check, so the reader must be served from what the
    // pool holds.
    read(17, eReadPlayer_Extend1);
    EXPECT_EQ(heard, "P17:0 P17:9 P17:9 ") << "known by now";
    relation.say(RC_UserName, std::int64_t{17}, Text<28>("Mai"));
    EXPECT_EQ(players.f_GetName(17), "Mai");
    EXPECT_EQ(players.f_GetName(9), "") << "not yet";
}

TEST_F(SocialPoolsTest, FriendsWhoNeedSomethingComeFirst) {
    // Those who are online come first, by falling power: 90, 20, 10. Friend 2 has 50 but has been
    // offline for 99, so he is behind friend 1.
    relation.say(RC_InitFriend, kLoaded, 4, person(1, 10), person(2, 50, 99), person(3, 20), person(4, 90));
    relation.say(RC_InitFriend, kChanged, 1, person(6, 60));
    EXPECT_EQ(list(Type::Friend), "4 3 1 2 ") << "news of a stranger make no friend of him";
    // The entry starting with 0 records a gift made to 4, the one starting with 1 a gift waiting
    // from 3. So 3 moves to the front, and 4 falls behind even 2, who is offline.
    relation.say(RC_VigorHistory, kGained, 2, FriendVigorMsg{{0}, {4}, {5}}, FriendVigorMsg{{1}, {3}, {6}});
    EXPECT_EQ(list(Type::Friend), "3 1 2 4 ") << "4 has been given something";
    EXPECT_EQ(list(Type::Vigor), "3 ");
    EXPECT_EQ(reddot(EM_ReddotMsgType::FriendVigor), 1);
    relation.say(RC_RelationUser, GameConst::RecvVigorMaxNum);
    EXPECT_EQ(reddot(EM_ReddotMsgType::FriendVigor), 0) << "no more today";
    // The count goes back to zero so that the next checks depend on his own vigor alone.
    relation.say(RC_RelationUser, 0);
    const auto haveVigor = [this](int number) {
        game.say(SC_UserAttr, 1, UserAttrMsg{{eUserAttr_Vigor}, {number}});
    };
    haveVigor(GameConst::VigorEcoverLimit);
    EXPECT_EQ(reddot(EM_ReddotMsgType::FriendVigor), 0) << "he can't hold more";
    haveVigor(0);
    EXPECT_EQ(reddot(EM_ReddotMsgType::FriendVigor), 1);
    // 5 is not a friend yet. His gift is kept but not listed until the message that adds him
    // arrives.
    relation.say(RC_VigorHistory, kGained, 1, FriendVigorMsg{{1}, {5}, {6}});
    EXPECT_EQ(list(Type::Vigor), "3 ");
    relation.say(RC_InitFriend, kGained, 1, person(5, 60));
    EXPECT_EQ(list(Type::Vigor), "5 3 ") << "his gift came before him";
    // This takes the gift of 3 off the list, and removing 5 takes his along with him, so the red
    // dot has nothing left to show.
    relation.say(RC_VigorHistory, kChanged, 1, FriendVigorMsg{{3}, {3}, {7}});
    relation.say(RC_RemoveFriend, std::int64_t{5});
    EXPECT_EQ(list(Type::Vigor), "");
    EXPECT_EQ(reddot(EM_ReddotMsgType::FriendVigor), 0);

    startNextDay();
    // The new day forgets that 4 was given something, and the order is again the one from the
    // beginning.
    EXPECT_EQ(list(Type::Friend), "4 3 1 2 ");
}

TEST_F(SocialPoolsTest, WhoAppliedWhileTheRelationServerWasAwayIsFoundAfterwards) {
    const auto ask = [&] { friends.f_ExecuteAfterInit(Type::Apply, {}); };
    // The list of applicants carries ids only, so the view of 8 is made known beforehand.
    relation.say(RC_UserView, PlayerViewMsg{{8}, person(8, 1).view});
    ask();
    relation.hear(CR_InitFriendApply);
    relation.answer(CR_InitFriendApply);
    // This call needs no request, since the list was loaded a moment ago. Losing the connection
    // makes that loading void, so the next call asks again: one request before the break and one
    // after it make the 2 counted below.
    ask();
    relation.hangUp();
    relation.hear(CR_Login);
    ask();
    relation.hear(CR_InitFriendApply);
    relation.say(RC_InitFriendApply, kLoaded, 1, std::int64_t{8});
    EXPECT_EQ(list(Type::Apply), "8 ");
    EXPECT_EQ(relation.timesHeard(CR_InitFriendApply), 2);
}

TEST_F(SocialPoolsTest, NobodyIsRecommendedWhoIsKnown) {
    // The kind of change that takes entries off a list. 4 applies and is removed again, which
    // makes him a stranger who may be recommended.
    constexpr int kRemoved = 3;
    for (const int id : {1, 2, 3, 4}) relation.say(RC_UserView, PlayerViewMsg{{id}, person(id, 0).view});
    relation.say(RC_InitFriend, kLoaded, 1, person(1, 10));
    relation.say(RC_InitFriendApply, kLoaded, 2, std::int64_t{2}, std::int64_t{4});
    relation.say(RC_InitBlack, kLoaded, 1, std::int64_t{3});
    relation.say(RC_InitFriendApply, kRemoved, 1, std::int64_t{4});
    EXPECT_EQ(reddot(EM_ReddotMsgType::FriendApply), 1);
    EXPECT_TRUE(friends.f_CheckIsIn(Type::Blacklist, "P3"));

    int answers = 0;
    const auto ask = [&](bool force) {
        friends.f_RefreshRecommendData(force, {{this, [&] { ++answers; }}, nullptr});
    };
    ask(false);
    relation.hear(CR_RecomFriend);
    // 1 is a friend, 2 has applied, 3 is on the blacklist, and 0 is an empty place like the five
    // left out at the end. Only 4 remains.
    relation.say(RC_RecomFriend, std::array<i64, 10>{{{1}, {2}, {0}, {3}, {4}}});
    EXPECT_EQ(list(Type::Recommend), "4 ");
    relation.answer(CR_RecomFriend);
    ask(true);
    // The forced call is answered too, but without a new request; the count at the end stays at 1.
    EXPECT_EQ(answers, 2) << "again so soon";
    friends.f_ApplyFriend(4, {});
    relation.expect(CR_ApplyFriend, std::int64_t{4});
    // The server has not answered the application yet: 4 leaves the recommended as soon as the
    // request is sent.
    EXPECT_EQ(list(Type::Recommend), "");
    EXPECT_EQ(relation.timesHeard(CR_RecomFriend), 1);
}

TEST_F(SocialPoolsTest, TheLastFiftyLinesOfEachChannelAreKept) {
    const auto& chat = *DataPool::m_ChatPool;
    const auto say = [&](std::int64_t who, EM_ChatChan channel, std::string_view text) {
        CreateSocketBuf line;
        line.f_AddEndString(text);
        relation.say(CR_Chat, ChatNoticeMsg{{channel}, {who}, {0}}, line);
    };
    // The blacklist must be there before the first line, because a line from someone on it is
    // neither kept nor marked by a red dot.
    relation.say(RC_InitBlack, kLoaded, 1, std::int64_t{3});
    say(3, eChan_Private, "mua bán");
    EXPECT_TRUE(chat.f_GetAll().empty());
    EXPECT_EQ(reddot(EM_ReddotMsgType::ChatPrivateNewMsg), 0);
    for (const std::int64_t partner : {5, 6}) say(partner, eChan_Private, "chào");
    for (int line = 0; line < 51; ++line) say(4, eChan_Legion, "chào");
    // The limit counts for each channel alone: 2 private lines and the last 50 of 51 guild lines.
    EXPECT_EQ(chat.f_GetAll().size(), 52U);
    // Ids count from 0. The private lines have 0 and 1, the dropped guild line had 2, so the
    // oldest one left has 3. The refused line took no id.
    EXPECT_EQ(chat.f_GetAll()[2].iId, 3) << "the first line of the guild has gone";
    EXPECT_EQ(reddot(EM_ReddotMsgType::ChatLegionNewMsg), 1);
    for (const std::int64_t partner : {5, 6}) {
        EXPECT_EQ(reddot(EM_ReddotMsgType::ChatPrivateNewMsg), 1);
        // Blacklisting a partner removes his lines. The red dot stays while the other partner
        // still has one and goes out with the second.
        relation.say(RC_InitBlack, kGained, 1, partner);
    }
    EXPECT_EQ(reddot(EM_ReddotMsgType::ChatPrivateNewMsg), 0) << "nothing is left of them";
}
}  // namespace

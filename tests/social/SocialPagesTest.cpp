/*
 * Plays the friend, chat and player pages for one player while a second one, Lan, acts on the
 * server directly. Touches make the client send requests; a test then either lets the simulated
 * server answer them or takes the request with hear and gives its own answer, often a refusal.
 * That split makes the time between request and answer visible, and many checks look at the page
 * just then. Texts are read from the laid out widgets, so a layout has to come before reading or
 * touching. The server's clock can be moved ahead separately from the client's.
 */
#include "challenge/PageNames.h"
#include "challenge/RebelArmyPool.h"
#include "core/data/ReddotMessagePool.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "social/ChatPool.h"
#include "social/Emoji.h"
#include "social/FriendPool.h"
#include "social/GeneralPlayerPool.h"
#include "social/PageNames.h"
#include "social/PlayerCard.h"
#include "social/PlayerParams.h"
#include "social/ViewPlayerLineUpPool.h"
#include "standin/Guild.h"
#include "standin/Rivals.h"
#include "standin/TwoPlayersFixture.h"

namespace {
// The inherited constructors let a derived fixture start with another argument.
struct SocialPagesTest : TwoPlayersFixture {
    using TwoPlayersFixture::TwoPlayersFixture;

    // Goes straight to the server as Lan's request, past the client's own checks, and has to
    // succeed. The text follows the fixed head of the message; the player's id is the receiver.
    void lanSays(EM_ChatChan channel, std::string_view text) {
        CreateSocketBuf line(ChatNoticeMsg{{channel}, {player->id()}, {0}});
        line.f_AddEndString(text);
        EXPECT_EQ(asLan(CR_Chat, line), OR_Succeed);
    }
    // Takes the way of the page, so the client's checks of the text apply, unlike with lanSays.
    void say(std::string_view text) {
        widget("ChatManage/Input")->setText(std::string(text));
        touch("ChatManage/Send");
    }
    // All lines that are shown.
    std::string heard() {
        // No time passes, but the page gets its turn to take up new lines.
        app.advance(0);
        layOut();
        std::string lines;
        // Cells that are not in use stay among the children, so inactive ones must be left out.
        for (const auto& line : widget("ChatManage/Chat")->children())
            if (line->active()) lines += line->find("Chat_Label")->text() + "|";
        return lines;
    }
    std::size_t listed(std::string_view list) {
        layOut();
        return widget(fmt::format("FriendPage/{}", list))->children().size();
    }
};

TEST_F(SocialPagesTest, ThePlayerSeesWhomAnotherOneSendsIntoBattle) {
    open(LookPlayerInfoParam{lan->id()});
    EXPECT_EQ(answer(CR_UserExtra), OR_Succeed);
    EXPECT_EQ(widget("LookPlayerInfoPage/LevelLabel")->text(), "Cấp 70");
    touch("LookPlayerInfoPage/LookFormationBtn");
    // The page opens before the formation is known and has to hide its stage until the answer
    // comes.
    EXPECT_FALSE(widget("ViewPlayerLineUpPage/Stage")->active()) << "nobody knows yet";
    answer(CS_QueryOtherFormation);
    EXPECT_TRUE(widget("ViewPlayerLineUpPage/Stage")->active());
    EXPECT_NE(widget("ViewPlayerLineUpPage/LabelCardName")->text().find("Lan"), std::string::npos);
    // The first place bears the player's own name; the others show a card, so Lan's name must be
    // gone.
    touch("ViewPlayerLineUpPage/Places/1");
    EXPECT_EQ(widget("ViewPlayerLineUpPage/LabelCardName")->text().find("Lan"), std::string::npos);
    touch("ViewPlayerLineUpPage/BtnBack");

    touch("LookPlayerInfoPage/LookFormationBtn");
    game.hear(CS_QueryOtherFormation);
    // The second query fails, although an earlier lineup was loaded. The page has to close instead
    // of showing that one again.
    game.answer(CS_QueryOtherFormation, eOR_UserNotFound);
    app.advance(0.1);
    EXPECT_EQ(tips().back(), "Truy vấn thất bại！Không tìm thấy người chơi");
    EXPECT_FALSE(isOpen("ViewPlayerLineUpPage")) << "with the lineup of the one before";
}

TEST_F(SocialPagesTest, NobodyBlocksHimselfOrTalksToHimself) {
    // The same page is opened for both, and the two buttons may be there just for the other
    // player.
    for (auto* who : {player, lan}) {
        open(LookPlayerInfoParam{who->id()});
        for (const auto* button : {"BlacklistBtn", "PrivateChatBtn"})
            EXPECT_EQ(widget(fmt::format("LookPlayerInfoPage/{}", button))->active(), who == lan) << button;
    }
}

TEST_F(SocialPagesTest, WhoIsNoFriendCanBeInvitedAsSoonAsThatIsKnown) {
    open(LookPlayerInfoParam{lan->id()});
    const auto isOffered = [this] { return widget("LookPlayerInfoPage/AddFriendBtn")->active(); };
    relation.hear(CR_InitFriend);
    // An empty part of the list doesn't yet prove that Lan is no friend. The answer to the request
    // ends the list, and the button waits for that.
    relation.say(RC_InitFriend, 0, 0);
    app.advance(0.1);
    EXPECT_FALSE(isOffered()) << "there may be more of the list";
    relation.answer(CR_InitFriend);
    app.advance(0.1);
    EXPECT_TRUE(isOffered());
}

// Two quick invitations, of which the second is refused.
TEST_F(SocialPagesTest, EachInvitationHasItsOwnAnswer) {
    open(UIPageName::RecommendFriendPage);
    answer(CR_RecomFriend);
    const auto& friends = *DataPool::m_FriendPool;
    // Two people are needed for two invitations; with fewer, the touches below would prove
    // nothing.
    ASSERT_GE(friends.f_GetDataListByType(EM_FriendListType::Recommend).size(), 2U);
    for (int invited = 0; invited < 2; ++invited) touch("RecommendFriendPage/RecommendItemParent/0/ApplyBtn");
    const auto told = tips().size();
    // Both requests are taken before either is answered, so two are open at once and the refusal
    // must be matched to the second. Success brings no tip, hence one more than before.
    relation.hear(CR_ApplyFriend);
    relation.hear(CR_ApplyFriend);
    relation.answer(CR_ApplyFriend);
    relation.answer(CR_ApplyFriend, eOR_FriendListIsFull);
    app.advance(0.1);
    ASSERT_EQ(tips().size(), told + 1);
    EXPECT_EQ(tips().back(), f_GetFriendServerResultDesc("Đối phương ", eOR_FriendListIsFull));
}

TEST_F(SocialPagesTest, WhoseFriendsAreNotToldIsNotCalledFriendless) {
    open(UIPageName::FriendPage);
    relation.hear(CR_InitFriend);
    // The refused list is unknown, not empty: neither the hint for an empty list nor a number of
    // friends may appear. Touching the notice asks again.
    relation.answer(CR_InitFriend, eOR_TimesLimit);
    app.advance(0.1);
    EXPECT_FALSE(widget("FriendPage/NullDataSubPanel")->active() ||
                 widget("FriendPage/FriendNumLabel")->active());
    touch("FriendPage/NotTold");
    answer(CR_InitFriend);
    EXPECT_GT(listed("FriendItemParent"), 0U);
    EXPECT_TRUE(widget("FriendPage/FriendNumLabel")->active());
    touch("FriendPage/BlacklistBtn");
    // The blacklist has not been answered at this point, so the page can't call it empty either.
    EXPECT_FALSE(widget("FriendPage/NullDataSubPanel")->active()) << "that is another list";
}

TEST_F(SocialPagesTest, WhoInvitesFriendsAgainstRebelsStaysWithThem) {
    open(UIPageName::RebelArmy);
    touch("RebelArmy/Btn_Invite");
    // The invitation page opens on top, and the page it was called from must not be closed by
    // that.
    EXPECT_TRUE(isOpen(UIPageName::RecommendFriendPage) && isOpen(UIPageName::RebelArmy));
}

TEST_F(SocialPagesTest, WhatIsSaidIsShownAsItWasWritten) {
    // An "@" after a known emoji number is swallowed, while unknown numbers such as #0 and #41
    // stay as text. A word joiner after "[" keeps colour marks from taking effect. A run of line
    // breaks becomes one space, and one at the end vanishes.
    const std::pair<std::string_view, std::string_view> lines[]{
        {"a@b.vn", "a@b.vn"},
        {"#1#2@!", "😀😄!"},
        {"#0@ #41 #x #", "#0@ #41 #x #"},
        {"[ff0000]đỏ[-] <b>to</b>", "[\u2060ff0000]đỏ[\u2060-] <b>to</b>"},
        {"một\n\r\n\u2028\u2029hai\n", "một hai"},
    };
    for (const auto& [written, shown] : lines) EXPECT_EQ(f_GetChatText(written), shown);
}

TEST_F(SocialPagesTest, TwoPlayersTalkAloneUntilOneHasHeardEnough) {
    open(ChatManageParam{});
    lanSays(eChan_World, "Chào cả nhà");
    // Just the beginning is compared, since older lines may follow.
    EXPECT_TRUE(heard().starts_with("Chào cả nhà|"));
    touch("ChatManage/PrivateBtn");
    EXPECT_FALSE(widget("ChatManage/Silence")->shown()) << "over the list of partners";
    open(ChatManageParam{eChan_Private, lan->id()});
    say("Chào Lan");
    // The client shows its own line at once; the answer below must not add it a second time.
    EXPECT_EQ(heard(), "Chào Lan|") << "before the server knows";
    answer(CR_Chat);
    lanSays(eChan_Private, "Chào Minh");
    EXPECT_EQ(heard(), "Chào Lan|Chào Minh|");

    open(ChatManageParam{eChan_Private, lan->id()});
    // Opening the room again keeps the known lines until the server's list arrives, which is then
    // merged with them.
    EXPECT_EQ(heard(), "Chào Lan|Chào Minh|") << "until it is told anew";
    answer(CR_GetChatRooms);
    EXPECT_EQ(heard(), "Chào Lan|Chào Minh|") << "and nothing twice";

    open(LookPlayerInfoParam{lan->id()});
    touch("LookPlayerInfoPage/BlacklistBtn");
    // Blocking asks for confirmation first, and the request goes out after this touch.
    touch("PopupMenuPage/Btn1");
    answer(CR_Black);
    EXPECT_FALSE(isOpen("LookPlayerInfoPage"));
    lanSays(eChan_Private, "Sao im vậy?");
    EXPECT_EQ(heard(), "") << "and what she has said before is gone";
    // The block also holds on the server: Lan can't get around it with a friend request.
    EXPECT_EQ(asLan(CR_ApplyFriend, player->id()), eOR_InPeerBlack);
}

// While the player reads what one of them says, the other one's line still waits for him.
TEST_F(SocialPagesTest, EachPartnerIsReadByHimself) {
    const auto& news = *DataPool::m_ReddotMessagePool;
    // Hoa's room is the one being read, so a line from Lan has to count as news although the chat
    // is open.
    const auto hoa = rivalId(7);
    open(ChatManageParam{eChan_Private, hoa});
    say("Chào Hoa");
    answer(CR_Chat);
    EXPECT_EQ(news.f_GetNum(EM_ReddotMsgType::ChatPrivateNewMsg), 0);
    lanSays(eChan_Private, "Minh ơi");
    app.advance(0);
    EXPECT_EQ(news.f_GetNum(EM_ReddotMsgType::ChatPrivateNewMsg), 1);
    touch("ChatManage/BtnPrivateBack");
    // Seeing the list of partners clears the number, but the dot at Lan's room remains until that
    // room is opened. Lan's room is first, Hoa's second.
    EXPECT_EQ(news.f_GetNum(EM_ReddotMsgType::ChatPrivateNewMsg), 0);
    for (const int room : {0, 1})
        EXPECT_EQ(widget(fmt::format("ChatManage/ChatListParent/{}/goto", room))->isOn("dot"), room == 0);
    touch("ChatManage/ChatListParent/0/goto");
    answer(CR_GetChatRooms);
    EXPECT_EQ(heard(), "Minh ơi|");
    touch("ChatManage/BtnPrivateBack");
    const auto hasDot = [&] { return widget("ChatManage/ChatListParent/0/goto")->isOn("dot"); };
    EXPECT_FALSE(hasDot());

    // He enters and leaves before the server has answered. The late answer still knows the old
    // line and must not bring the dot back.
    touch("ChatManage/ChatListParent/0/goto");
    touch("ChatManage/BtnPrivateBack");
    answer(CR_GetChatRooms);
    EXPECT_FALSE(hasDot()) << "he has read it, and comes too late now";
    app.advance(2);
    lanSays(eChan_Private, "Còn đó không?");
    app.advance(0);
    // A line said after he has left sets the dot again, so reading a room doesn't silence it for
    // good.
    EXPECT_TRUE(hasDot());
}

TEST_F(SocialPagesTest, WhoReadsEarlierLinesIsLeftInPeace) {
    open(ChatManageParam{});
    const auto list = widget("ChatManage/Chat");
    // Lan says the numbers from the first up to, but not including, the second, which gives lines
    // that can be told apart.
    const auto hear = [&](int from, int to) {
        for (int line = from; line < to; ++line) lanSays(eChan_World, std::to_string(line));
        layOut();
    };
    const auto isAtEnd = [&] {
        // The end is reached when the scroll position plus the height of the view covers the whole
        // content.
        return list->number("contentY") + list->size().y >= list->number("contentHeight");
    };
    hear(0, 30);
    EXPECT_TRUE(isAtEnd());
    list->scrollTo(20);
    const auto top = [&] {  // the text at the upper edge
        Ref<SceneObject> first;
        // Children need not be in the order in which they are shown, so the smallest position that
        // isn't above the edge is searched for. A line cut by the upper edge is not taken.
        for (const auto& line : list->children())
            if (line->active() && line->position().y >= list->number("contentY") &&
                (!first || line->position().y < first->position().y))
                first = line;
        return first->find("Chat_Label")->text();
    };
    const auto read = top();
    hear(30, 36);  // and earlier ones are forgotten
    // New lines and dropped old ones both change the content; the scroll position has to be
    // corrected so that the same line stays on top.
    EXPECT_EQ(top(), read);
    say("Chào cả nhà");
    heard();
    EXPECT_TRUE(isAtEnd()) << "he sees what he has said";
}

TEST_F(SocialPagesTest, WhatWasRefusedHasNotBeenSaid) {
    open(ChatManageParam{});
    say("Alo");
    EXPECT_NE(heard().find("Alo|"), std::string::npos);
    relation.hear(CR_Chat);
    // The input is emptied on sending, before the outcome is known. A refusal takes the line out
    // of the list and puts the text back.
    EXPECT_EQ(widget("ChatManage/Input")->text(), "");
    relation.answer(CR_Chat, eOR_ParamErr);
    EXPECT_EQ(heard().find("Alo|"), std::string::npos);
    EXPECT_EQ(widget("ChatManage/Input")->text(), "Alo") << "he may try again";
}

TEST_F(SocialPagesTest, TheServerKeepsTheTalkWithEachPartner) {
    for (int line = 0; line < 50; ++line) {
        lanSays(eChan_Private, std::to_string(line));
        // Hoa's single line comes after Lan's first, so 49 newer lines follow it. If the server
        // kept one common list of limited length, it could be pushed out.
        if (line == 0) {
            CreateSocketBuf toRival(ChatNoticeMsg{{eChan_Private}, {rivalId(7)}, {0}});
            toRival.f_AddEndString("Chào Hoa");
            // Sent past the client, which therefore learns of this line from the server's list
            // alone.
            EXPECT_EQ(realm->answer(*player, CR_Chat, ReadBuf(toRival.f_GetBuf())), OR_Succeed);
        }
    }
    tellNews();
    open(ChatManageParam{eChan_Private, rivalId(7)});
    answer(CR_GetChatRooms);
    EXPECT_TRUE(heard().starts_with("Chào Hoa|"));
}

TEST_F(SocialPagesTest, WhoComesAndGoesIsSeen) {
    // What the page says for zero seconds ago; someone who is present must be described the same
    // way.
    const auto here = f_GetTimeDescFromNow(0);
    for (const bool isThere : {true, false, true}) {
        // Lan's ping marks her as present. Otherwise the server's clock moves on 200 seconds
        // without one, and the player's own ping lets the server notice. The casts give both
        // branches the same type.
        isThere ? void(asLan(PING)) : void(realm->ahead += 200);
        EXPECT_EQ(realm->answer(*player, PING, ReadBuf("")), OR_Succeed);
        tellNews();
        EXPECT_EQ(f_GetLastSeen(lan->id()) == here, isThere);
    }
}

TEST_F(SocialPagesTest, TheMembersOfAGuildHearEachOther) {
    open(ChatManageParam{eChan_Legion});
    lanSays(eChan_Legion, "Đánh phó bản nào!");
    EXPECT_TRUE(heard().starts_with("Đánh phó bản nào!|"));
    EXPECT_EQ(asLan(CS_LegionQuit), OR_Succeed);
    // Written out by hand because lanSays expects success, and this line must be refused.
    EXPECT_EQ(asLan(CR_Chat, ChatNoticeMsg{{eChan_Legion}, {0}, {0}}, 1, u8{'x'}), eOR_LegionNone);

    (*player)[kGuildPlace] = {};
    // The server has just taken him out of the guild, but the client doesn't know and still shows
    // the line as said.
    say("Còn ai không?");
    EXPECT_NE(heard().find("Còn ai không?"), std::string::npos);
    // He already types the next line while the last one is unanswered. When the chat moves to the
    // world channel, this text must not go along.
    widget("ChatManage/Input")->setText("Chuyện riêng của đoàn");
    tellGifts();
    EXPECT_EQ(answer(CR_Chat), eOR_LegionNone);
    heard();
    for (const auto* said : {"Không gửi được tin nhắn", "Bạn không còn trong Quân Đoàn"})
        EXPECT_TRUE(std::ranges::any_of(tips(), [=](const auto& tip) { return tip.starts_with(said); }))
            << said;
    EXPECT_TRUE(widget("ChatManage/WorldBtn")->isOn("checked"));
    EXPECT_EQ(widget("ChatManage/Input")->text(), "") << "not to everybody";
    // The lines of the guild leave the pool as well, so they can't turn up again in another view.
    EXPECT_TRUE(std::ranges::none_of(DataPool::m_ChatPool->f_GetAll(), [](const ChatMsgPoolDT& line) {
        return line.head.uChan == eChan_Legion;
    }));
}

// Cells are used again, and must not keep the name of the one before.
TEST_F(SocialPagesTest, WhoIsNotKnownYetHasNoNameUntilTheServerTellsIt) {
    open(UIPageName::RebelArmy);
    touch("RebelArmy/Btn_Ranking");
    const auto first = [&] {
        // Lets the page follow the changed pools before it is laid out and read.
        UIFramwork::f_FollowPools();
        layOut();
        const auto row = widget("RebelArmy/Rank/PlayerParent/0");
        return fmt::format("{} {}", row->find("Name")->text(), row->find("LevelLabel")->text());
    };
    // Both messages fill the same row: the player is known, Lan is not yet. Two empty labels
    // joined by a space give " ", so a name left over from the first would be seen.
    const std::pair<std::int64_t, std::string_view> rows[]{{player->id(), "Minh Cấp 70"}, {lan->id(), " "}};
    for (const auto& [id, shown] : rows) {
        relation.say(SC_CrusadeRebelExploitRank, CrusadeRebelRankMsg{{player->id()}, {{{{id}, {7}}}}});
        app.advance(0.1);
        EXPECT_EQ(first(), shown);
    }
    // The missing name was asked for in the meantime, and the answer fills the row without a new
    // ranking.
    answer(CR_UserExtra);
    EXPECT_EQ(first(), "Lan Cấp 70");
}

TEST_F(SocialPagesTest, WhatCannotBeSaidStaysInTheInput) {
    open(ChatManageParam{});
    // 79 characters but 80 bytes, as "Đ" takes two in UTF-8. It passes, so the limit counts
    // characters; one more "a" is too long.
    const std::string most = "Đ" + std::string(78, 'a');
    // A refused text must not reach the server and has to stay in the input. The tip that tells
    // the reason is returned.
    const auto refused = [&](const std::string& text) {
        say(text);
        EXPECT_EQ(relation.timesHeard(CR_Chat), 0) << text;
        EXPECT_EQ(widget("ChatManage/Input")->text(), text);
        return tips().back();
    };
    EXPECT_EQ(refused(""), tr(1148));
    EXPECT_EQ(refused("  "), tr(1148));
    EXPECT_EQ(refused(most + "a"), tr(1151, 79));
    EXPECT_EQ(refused("********"), tr(1150));
    say(most);
    relation.hear(CR_Chat);
    // The same text was fine a moment ago, so what is refused here is the haste: the tip names 10
    // seconds, and after 11 he may speak again.
    say(most);
    EXPECT_EQ(tips().back(), tr(1153, 10));
    app.advance(11);
    say("x");
    relation.hear(CR_Chat);
}

struct NewcomersTest : SocialPagesTest {
    NewcomersTest() : SocialPagesTest(1) {}
};
TEST_F(NewcomersTest, HaveNothingToSayYet) {
    open(ChatManageParam{});
    say("");
    // The text is empty too, yet the tip differs from the one for empty input (1148), so this
    // condition is checked before the text.
    EXPECT_EQ(tips().back(), tr(1147));
}

TEST_F(SocialPagesTest, FriendsGiveEachOtherVigorOnceADay) {
    const auto friends = [this] {
        return DataPool::m_FriendPool->f_GetDataListByType(EM_FriendListType::Friend);
    };
    // Lan applies before the page opens, so her request is among those told with the list.
    asLan(CR_ApplyFriend, player->id());
    open(UIPageName::FriendPage);
    for (const int list : {CR_VigorHistory, CR_InitBlack, CR_InitFriendApply, CR_InitFriend}) answer(list);
    const auto known = friends().size();
    touch("FriendPage/FriendApplyBtn");
    touch("FriendPage/OnekeyAgreeBtn");
    // Agreeing to all sends one request for each applicant. They are counted beforehand, because
    // the list may shrink with the answers.
    for (auto left = listed("FriendApplyItemParent"); left > 0; --left) answer(CR_ReplyFriend);
    EXPECT_EQ(tips().back(), tr(1180));
    // Four applicants are taken in, Lan among them, as the next check shows.
    EXPECT_EQ(friends().size(), known + 4);
    EXPECT_TRUE(DataPool::m_FriendPool->f_CheckIsIn(EM_FriendListType::Friend, lan->id()));

    EXPECT_EQ(asLan(CR_SendVigor, player->id()), OR_Succeed);
    // The second gift of the same day is refused by the server.
    EXPECT_EQ(asLan(CR_SendVigor, player->id()), eOR_TimesLimit);
    touch("FriendPage/VigorBtn");
    touch("FriendPage/OnekeyRecvVigorBtn");
    EXPECT_EQ(tips().back(), tr(1169)) << "he has enough";
    // With too much vigor nothing could be received, so ten are spent first. That leaves 20, and
    // each gift then adds one.
    player->pay(eUserAttr_Vigor, 10);
    tellGifts();
    const auto gifts = static_cast<int>(listed("VigorItemParent"));
    touch("FriendPage/OnekeyRecvVigorBtn");
    answer(CR_RecvVigor);
    EXPECT_EQ(tips().back(), tr(1170, gifts));
    EXPECT_EQ(player->money(eUserAttr_Vigor), 20 + gifts);
    // After everything is received the list is empty, and here the hint for an empty list is
    // right.
    EXPECT_TRUE(widget("FriendPage/NullDataSubPanel")->active());

    // A day in seconds on the server's clock, after which Lan may give again.
    realm->ahead += 86400;
    EXPECT_EQ(asLan(CR_SendVigor, player->id()), OR_Succeed);
}
}  // namespace

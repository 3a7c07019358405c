/*
 * Plays the guild pages as a member sees them, from the hall with its applicants and posts to red
 * packets, sacrifices and the loss of the guild. A test touches widgets, and reply lets the
 * simulated realm answer the request that follows and then passes on what changed for the player.
 * Where the order of messages matters, hear and answer are used apart, so that something can
 * happen in between. Changes to his place in the guild are written straight into the player's data
 * and reach the client with tellGifts.
 */
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionRedPacketPool.h"
#include "guild/PageNames.h"
#include "social/FriendPool.h"
#include "social/PageNames.h"
#include "social/PlayerCard.h"
#include "standin/Guild.h"
#include "standin/PlayedFixture.h"
#include "toolkit/GotoPage.h"
#include "ui/PageNames.h"

namespace {
struct GuildPagesTest : PlayedFixture {
    GuildPagesTest() {
        realm->ahead += game.serverTime - realm->now();  // both have the same clock
        answer(CR_LegionInfo);                           // asked at login
    }

    // Answers the command from the realm's state and then tells the client what that did to the
    // player, which the answer alone doesn't carry. Gives back the result the realm came to.
    int reply(int command) {
        const int result = answer(command);
        tellGifts();
        return result;
    }
    // A member of the list whose row has that button.
    std::string memberWith(std::string_view button,
                           std::string_view list = "LegionHallPage/LegionMemberParent") {
        // The rows are laid out first, so that the search sees the list as it stands after the
        // last answer.
        layOut();
        // The first row wins in which both the row and the button are active, since a button may
        // exist but be hidden from this player. The name of the row makes the path that touch
        // needs.
        for (const auto& row : widget(list)->children())
            if (const auto found = row->find(button); row->active() && found && found->active())
                return fmt::format("{}/{}/{}", list, row->name(), button);
        ADD_FAILURE() << "nobody has " << button;
        return {};
    }
    // Counted in the realm and not on the page, so that it shows what the server has done.
    int members() { return static_cast<int>(membersOf(*realm, guildOf(*player).iId).size()); }
};

TEST_F(GuildPagesTest, ADeputyTakesInSendsAwayAndBecomesTheChief) {
    const int before = members();
    open(UIPageName::LegionHallPage);
    reply(CR_LegionMemInit);
    // He begins as a deputy, who may not dissolve the guild: a tip is all he gets. The steps below
    // build on each other. He needs the applicant he takes in to bring the count up by one, the
    // one he sends away to bring it back, and the impeachment to become chief before he appoints
    // and deposes.
    touch("LegionHallPage/DissolveBtn");
    EXPECT_EQ(tips(), std::vector<std::string>{"Cần quyền Đoàn Trưởng để thực hiện"});
    touch("LegionHallPage/ApplicantListBtn");
    reply(CS_LegionApplicantList);
    touch(memberWith("AcceptBtn", "LegionApplicantPage/LegionApplicantParent"));
    EXPECT_EQ(reply(CS_LegionRespond), OR_Succeed);
    EXPECT_EQ(members(), before + 1);
    touch("LegionApplicantPage/CloseBtn");

    touch("LegionHallPage/MemberBtn");
    touch(memberWith("KickOutBtn"));
    touch("PopupMenuPage/Btn1");
    EXPECT_EQ(reply(CS_LegionKickout), OR_Succeed);
    EXPECT_EQ(members(), before);
    touch(memberWith("DelateBtn"));
    touch("PopupMenuPage/Btn1");
    EXPECT_EQ(reply(CS_LegionImpeach), OR_Succeed);
    EXPECT_EQ((*player)[kGuildPlace].pos, eLegionPos_Chief);
    touch(memberWith("AppointBtn"));
    touch(memberWith("DeposeBtn"));
    touch("PopupMenuPage/Btn1");
    EXPECT_EQ(reply(CS_LegionDismiss), OR_Succeed);
}

TEST_F(GuildPagesTest, ANoticeThatIsRefusedStaysWritten) {
    constexpr auto kNotice = "Tối nay đánh thành";
    open(UIPageName::LegionHallPage);
    reply(CR_LegionMemInit);
    touch("LegionHallPage/NoticeBtn");
    widget("LabelPopupMenuPage/LabelInput")->setText(kNotice);
    touch("LabelPopupMenuPage/Btn1");
    // The first attempt is answered by hand with a refusal. The page must stay open with its text,
    // because the second touch sends the notice without its being typed again.
    game.hear(CS_Notice);
    game.answer(CS_Notice, eOR_TimesLimit);
    app.advance(0.1);
    EXPECT_EQ(widget("LabelPopupMenuPage/LabelInput")->text(), kNotice);
    touch("LabelPopupMenuPage/Btn1");
    EXPECT_EQ(reply(CS_Notice), OR_Succeed);
    EXPECT_FALSE(isOpen("LabelPopupMenuPage"));
    EXPECT_EQ(widget("LegionHallPage/NoticeLabel")->text(), kNotice);
}

TEST_F(GuildPagesTest, AnotherOfficerMayBeFaster) {
    open(UIPageName::LegionApplicantPage);
    reply(CR_LegionMemInit);
    reply(CS_LegionApplicantList);
    touch(memberWith("AcceptBtn", "LegionApplicantPage/LegionApplicantParent"));
    // The request is caught before it is answered and carried out in the realm, as if another
    // officer had sent it. The client hears of the new member first and then gets a refusal for
    // its own request, which it must explain.
    const auto wish = game.hear(CS_LegionRespond);
    EXPECT_EQ(realm->answer(*player, CS_LegionRespond, ReadBuf(wish)), OR_Succeed);
    tellNews();
    game.answer(CS_LegionRespond, eOR_LegionAlreadyIn);
    EXPECT_EQ(tips().back(), "Người chơi đã vào Quân Đoàn này");
}

TEST_F(GuildPagesTest, WhoIsThrownOutReadsItWhereverHeIs) {
    // A page that has nothing to do with guilds: the message must come up over it, and the page
    // must stay.
    open(UIPageName::FriendPage);
    relation.hear(CR_InitFriend);
    relation.answer(CR_InitFriend);
    (*player)[kGuildPlace] = {};
    // His place was emptied on the server's side; the client knows nothing of it until it is told
    // here.
    tellGifts();
    app.advance(0.3);
    EXPECT_TRUE(widget("PopupMenuPage/Content")->text().starts_with("Bạn không còn thuộc Quân Đoàn"));
    EXPECT_TRUE(isOpen(UIPageName::FriendPage));
}

// Until then nobody could say what it is called, or who may dissolve it.
TEST_F(PlayedFixture, AGuildIsEnteredOnceItIsKnown) {
    // It uses PlayedFixture itself, because the constructor of GuildPagesTest would already have
    // answered the request for the guild.
    open(UIPageName::MainMenu);
    relation.hear(CR_LegionInfo);  // asked at login, and never answered
    EXPECT_EQ(f_GetPlayerTexts(player->id()).guild, "") << "he has one";
    const auto enter = [&] {
        f_GotoPage(*dynamic_cast<UIFramwork*>(pages.f_GetUIHandler(UIPageName::MainMenu)),
                   UIPageName::LegionMenuPage);
    };
    enter();
    // Two requests are now open, the one from login and the one from this touch, hence the two
    // refusals. After both, the page must still be closed.
    relation.hear(CR_LegionInfo);
    relation.answer(CR_LegionInfo, eOR_TimesLimit);
    relation.answer(CR_LegionInfo, eOR_TimesLimit);
    app.advance(0.1);
    EXPECT_FALSE(isOpen(UIPageName::LegionMenuPage));
    enter();
    relation.hear(CR_LegionInfo);
    // The connection breaks while the third request is on its way. The client has to remember what
    // he wanted and ask again by itself, and the answer then opens the page.
    relation.hangUp();
    answer(CR_LegionInfo);  // he needn't touch the door again
    EXPECT_TRUE(isOpen(UIPageName::LegionMenuPage));
    EXPECT_NE(widget("LegionMenuPage/LegionNameLabel")->text(), "");
}

TEST_F(GuildPagesTest, WhoIsThrownOutAsHeTakesARedPacketNeedNotWait) {
    tellGifts();
    open(UIPageName::LegionMenuPage);
    reply(CS_LegionRedPacketInfo);
    // The cast to a reference throws if the page isn't there as a UIFramwork, so the test ends
    // here and doesn't go on with a null pointer.
    dynamic_cast<UIFramwork&>(*pages.f_GetUIHandler(UIPageName::LegionMenuPage))
        .f_OpenOver(UIPageName::LegionRedPacketPage);
    reply(CS_LegionRedPacketInfo);
    touch(memberWith("BtnGet", "LegionRedPacketPage/ItemParent"));
    EXPECT_TRUE(isOpen(WaitTipParam::page));
    (*player)[kGuildPlace] = {};
    // He loses his guild between his request and its answer. The refusal that follows must still
    // take away the waiting sign, or he would be stuck behind it.
    tellGifts();
    EXPECT_EQ(reply(CS_LegionReceiveRedPacket), eOR_LegionNone);
    EXPECT_FALSE(isOpen(WaitTipParam::page));
    EXPECT_TRUE(isOpen(UIPageName::MainMenu));
}

TEST_F(GuildPagesTest, WhoIsThrownOutLosesWhatHisGuildHasAsked) {
    open(UIPageName::LegionMenuPage);
    dynamic_cast<UIFramwork&>(*pages.f_GetUIHandler(UIPageName::LegionMenuPage))
        .f_OpenOver(UIPageName::LegionSacrifice);
    reply(CS_UserLegionInit);
    reply(CR_LegionMemInit);
    // The page with the award lies over that of the guild. When he is thrown out, both have to go
    // and leave the main menu.
    touch("LegionSacrifice/Box0");
    ASSERT_TRUE(isOpen("AwardGetSubPage"));
    (*player)[kGuildPlace] = {};
    tellGifts();
    EXPECT_FALSE(isOpen("AwardGetSubPage"));
    EXPECT_TRUE(isOpen(UIPageName::MainMenu));
}

TEST_F(GuildPagesTest, WhoHasNoGuildLooksForOneOrFoundsIt) {
    // He leaves by way of the realm, without touching a button, so the client learns it from the
    // news.
    realm->answer(*player, CS_LegionQuit, ReadBuf(""));
    tellNews();
    (*player)[kGuildPlace].ioTime = 0;
    tellGifts();
    app.advance(0.2);
    touch("PopupMenuPage/Btn1");  // which tells him that he has left it
    open(UIPageName::LegionListPage);
    reply(CR_LegionInfo);
    touch(memberWith("ApplyBtn", "LegionListPage/LegionListParent"));
    EXPECT_EQ(reply(CS_LegionApply), OR_Succeed);
    touch(memberWith("CanelApplyBtn", "LegionListPage/LegionListParent"));
    EXPECT_EQ(reply(CS_LegionDisapply), OR_Succeed);

    touch("LegionListPage/LegionCreateBtn");
    // Types a name, presses the button and tells whether the question to confirm it came up, which
    // is how the page shows that it accepts a name.
    const auto found = [&](std::string_view name) {
        widget("LegionCreatePage/LegionNameInput")->setText(name);
        touch("LegionCreatePage/CreateBtn");
        return isOpen(PopupMenuParams::page);
    };
    // Refused are an empty name, one of two letters, one of nineteen characters, and one with '#',
    // the sign that parts the texts of a guild from each other.
    for (const auto* name : {"", "Mâ", "Một cái tên quá dài", "Mây#Gió"}) EXPECT_FALSE(found(name)) << name;
    EXPECT_TRUE(found("Mây Gió"));
    touch("PopupMenuPage/Btn1");
    EXPECT_EQ(reply(CS_LegionFound), OR_Succeed);
    tellGifts();
    EXPECT_TRUE(isOpen(UIPageName::LegionMenuPage));
    EXPECT_FALSE(isOpen(UIPageName::LegionCreatePage));
    EXPECT_EQ(reply(CS_LegionRedPacketInfo), OR_Succeed) << "what waits there for a new member";
}

TEST_F(GuildPagesTest, WhoIsTakenInWhileTheConnectionIsLostComesIn) {
    // `place` refers to the player's own data while `member` is a copy, so the guild he loses here
    // can be given back to him further down.
    auto& place = (*player)[kGuildPlace];
    const auto member = place;
    place = {};
    tellGifts();
    app.advance(0.2);
    touch("PopupMenuPage/Btn1");
    open(UIPageName::LegionListPage);
    reply(CR_LegionInfo);
    touch("LegionListPage/LegionCreateBtn");
    widget("LegionCreatePage/LegionNameInput")->setText("Mây Gió");
    touch("LegionCreatePage/CreateBtn");
    ASSERT_TRUE(isOpen(PopupMenuParams::page));
    // The question whether to found a guild is still open when the connection breaks. His old
    // place is put back after the login but before CS_UserLegionInit is answered, so it is this
    // answer that tells him he belongs to a guild.
    game.hangUp();
    app.advance(5);
    game.hear(CS_UserLogin);
    game.say(SC_RoleEnterGame, 1);
    place = member;
    reply(CS_UserLegionInit);
    EXPECT_TRUE(isOpen(UIPageName::LegionMenuPage));
    EXPECT_FALSE(isOpen(PopupMenuParams::page)) << "he needs no guild of his own";
}

TEST_F(GuildPagesTest, WhatIsGivenWhileTheConnectionIsLostHasItsDot) {
    open(UIPageName::LegionMenuPage);
    reply(CS_LegionRedPacketInfo);
    // Both requests below must be sent again after the connection is back, since what was given in
    // between was never told to this client.
    game.hangUp();
    comeBack();
    EXPECT_EQ(reply(CS_LegionRedPacketInfo), OR_Succeed);
    EXPECT_EQ(reply(CS_LegionDungeonInitFiniChapter), OR_Succeed);
}

TEST_F(GuildPagesTest, ASacrificeADayAndItsChests) {
    open(UIPageName::LegionSacrifice);
    reply(CS_UserLegionInit);
    reply(CR_LegionMemInit);
    reply(CS_LegionInit);
    const int money = player->money(eUserAttr_LegionContribution);
    touch("LegionSacrifice/SureBtn");
    game.hear(CS_LegionSacrifice);
    // After this refusal the client asks for the state of the guild again, and the button has to
    // work a second time.
    game.answer(CS_LegionSacrifice, eOR_ParamErr);
    reply(CS_LegionInit);  // the guild may stand otherwise than he has seen
    touch("LegionSacrifice/SureBtn");
    EXPECT_EQ(reply(CS_LegionSacrifice), OR_Succeed);
    EXPECT_GT(player->money(eUserAttr_LegionContribution), money);
    EXPECT_FALSE(widget("LegionSacrifice/SureBtn")->active());
    touch("LegionSacrifice/Box0");
    touch("AwardGetSubPage/GetBtn");
    EXPECT_EQ(reply(CS_LegionSacrificeAward), OR_Succeed);
    EXPECT_TRUE(isOpen(GainAwardParam::page));
    f_ClosePage(GainAwardParam::page);
    // His sacrifice for today is made, so this touch mustn't change the choice: tomorrow's request
    // carries 1, not 2.
    touch("LegionSacrifice/SacrificeTypes/2");

    // The realm and the client have clocks of their own, and both must move on by a day. The
    // client then notices the new date by itself and asks for his place and the members again.
    realm->ahead += BaseTools::kDay;
    at(BaseTools::time_t2DateTime(realm->now()));
    app.advance(2);
    tellNews();
    reply(CS_UserLegionInit);
    reply(CR_LegionMemInit);
    touch("LegionSacrifice/SureBtn");
    game.expect(CS_LegionSacrifice, std::uint8_t{1});  // not what he touched when he had none left
}
}  // namespace

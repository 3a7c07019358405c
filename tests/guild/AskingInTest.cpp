/*
 * Plays out how somebody without a guild asks to be let into one, is taken in or refused, or
 * founds his own. The fixture brings two players to the level at which guilds open, gives Lan what
 * founding costs and opens the list of guilds for the player. Lan then acts on the server directly
 * through asLan, while the player touches widgets and has his requests answered. What he reads in
 * the end is mostly checked through lastTip.
 */
#include "guild/LegionInfor.h"
#include "guild/PageNames.h"
#include "standin/Guild.h"
#include "standin/TwoPlayersFixture.h"

namespace {
// A player for whom the guilds have just opened.
struct AskingInTest : TwoPlayersFixture {
    static constexpr std::string_view kList = "LegionListPage/LegionListParent";

    AskingInTest() : TwoPlayersFixture(1) {
        for (auto* each : {player, lan}) each->hero().m_iLv = player->opensAt(EM_SysOpenLevel::LegionLevel);
        lan->give(thingsIn("1;6;5000#1;7;500"));
        lan->commit();
        tellGifts();
        RuntimeValues::mLevelUpPageParam.reset();  // nobody celebrates it
        open(UIPageName::LegionListPage);
        for (const int asked : {CS_UserLegionInit, CS_LegionApplyList, CR_LegionInfo}) answer(asked);
    }
    int apply(int row) {
        touch(fmt::format("{}/{}/ApplyBtn", kList, row));
        return answer(CS_LegionApply);
    }
    // Lan's new guild is searched by name, which puts it in row 0 whatever else the list holds.
    // The application is left open, so that the test decides how and when Lan responds.
    void askLanToLetHimIn() {
        EXPECT_EQ(asLan(CS_LegionFound, u8{201}, u8{0}, Text<20>("Mây")), OR_Succeed);
        widget("LegionListPage/SearchInput")->setText("Mây");
        touch("LegionListPage/SearchBtn");
        answer(CR_LegionSearchByName);
        EXPECT_EQ(apply(0), OR_Succeed);
    }
    // Time passes first, because a tip may come a little after the answer that causes it. No tip
    // at all gives an empty text.
    std::string lastTip() {
        app.advance(1.5);
        return tips().empty() ? "" : tips().back();
    }
};

TEST_F(AskingInTest, TheFirstGuildsOfTheListTakeANewcomer) {
    const auto asksForMore = [&](int row) {
        return widget(fmt::format("{}/{}/Manifesto", kList, row))->text().starts_with("Từ cấp");
    };
    int row = 0;
    while (!asksForMore(row)) ++row;
    EXPECT_GE(row, 5);
    widget(kList)->scrollTo(row);
    EXPECT_EQ(apply(row), eOR_LevelLimit);
    EXPECT_EQ(lastTip(), "Chưa đủ cấp");
    widget(kList)->scrollTo(0);
    EXPECT_EQ(apply(0), OR_Succeed);
    realm->ahead += 60;
    // What was asked before has to be forgotten, so that the next call sends CS_LegionApplyList
    // again and learns what has changed in these 60 seconds.
    DataPool::m_LegionInfor->f_ExecuteAfterApplyList.f_Forget();
    DataPool::m_LegionInfor->f_ExecuteAfterApplyList();
    answer(CS_LegionApplyList);
    EXPECT_TRUE((*player)[kGuildPlace].legionId);
}

TEST_F(AskingInTest, WhoIsRefusedReadsIt) {
    ASSERT_EQ(asLan(CS_LegionFound, u8{201}, u8{0}, Text<20>("Mây")), OR_Succeed);
    widget("LegionListPage/SearchInput")->setText("Mây");
    for (const bool isOwnWish : {true, false}) {
        behind = isOwnWish ? 0 : 0.5;
        touch("LegionListPage/SearchBtn");
        answer(CR_LegionSearchByName);
        ASSERT_EQ(apply(0), OR_Succeed);
        if (isOwnWish) {
            touch(fmt::format("{}/0/CanelApplyBtn", kList));
            answer(CS_LegionDisapply);
        } else {
            EXPECT_EQ(asLan(CS_LegionRespond, player->id(), u8{0}), OR_Succeed);
        }
        EXPECT_EQ(lastTip() == "Quân Đoàn Mây đã từ chối đơn của bạn", !isOwnWish);
    }
}

TEST_F(AskingInTest, WhoWasRefusedWhileHeWasAwayReadsIt) {
    askLanToLetHimIn();
    // Called for the time it lets pass; its text isn't needed.
    lastTip();
    game.login.m_PlayerId = player->id();
    game.hangUp();
    app.advance(0.5);
    EXPECT_EQ(realm->answer(*lan, CS_LegionRespond, ReadBuf(CreateSocketBuf(player->id(), u8{0}).f_GetBuf())),
              OR_Succeed);
    // The news is taken out and dropped. He can then learn of the refusal only from what he asks
    // for after he has come back.
    player->takeNews();
    comeBack();
    for (const int asked : {CS_UserLegionInit, CS_LegionApplyList}) answer(asked);
    EXPECT_EQ(lastTip(), "Quân Đoàn Mây đã từ chối đơn của bạn");
}

TEST_F(AskingInTest, AGuildIsCalledAsItsFounderWroteIt) {
    player->give(thingsIn("1;6;5000#1;7;500"));
    tellGifts();
    touch("LegionListPage/LegionCreateBtn");
    const auto input = widget("LegionCreatePage/LegionNameInput");
    // The button must leave both names in the field as they were typed. The popup that is open
    // afterwards asks about the second.
    for (const auto* name : {"Địt Mây", "Mây Trắng"}) {
        input->setText(name);
        touch("LegionCreatePage/CreateBtn");
        EXPECT_EQ(input->text(), name);
    }
    EXPECT_TRUE(widget("PopupMenuPage/Content")->text().find("Mây Trắng") != std::string::npos);
    touch("PopupMenuPage/Btn1");
    EXPECT_EQ(answer(CS_LegionFound), OR_Succeed);
    EXPECT_EQ(guildOf(*player).name, "Mây Trắng");
}

TEST_F(AskingInTest, WhoIsTakenInReadsItWhereverHeIs) {
    askLanToLetHimIn();
    // With the list closed, the tip can't depend on that page being open.
    f_ClosePage(UIPageName::LegionListPage);
    EXPECT_EQ(asLan(CS_LegionRespond, player->id(), u8{1}), OR_Succeed);
    answer(CR_LegionInfo);
    EXPECT_EQ(lastTip(), "Quân Đoàn Mây đã nhận bạn");
}
}  // namespace

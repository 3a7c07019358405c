/*
 * Plays the arena and the rankings, first by sending requests straight to the realm and then
 * through the client's pages. In the page tests a touch makes the client send a request, answer
 * lets the realm handle it, and the reply changes what the widgets show. Realm and client keep
 * separate states, so a change made directly to a player has to be told to the client before the
 * page can reflect it. The last fixture adds the guidance that leads a newcomer through his first
 * fight.
 */
#include "battle/BattleDataPool.h"
#include "core/data/GloConfig.h"
#include "dungeon/GuidancePool.h"
#include "pvp/ArenaPool.h"
#include "pvp/PageNames.h"
#include "pvp/RankListPool.h"
#include "standin/RealmFixture.h"
#include "standin/Rivals.h"
#include "standin/TwoPlayersFixture.h"
#include "toolkit/GotoPage.h"
#include "ui/PageNames.h"

namespace {
// A fight costs 2 vigor. The first role made at level 42 gets rank 150, and the next ones stand
// right behind it at 151 and 152.
constexpr int kVigor = 2, kSampleRank = 150;
// The byte that ends a challenge: 1 when a newcomer fights for the place meant for himself, 0 when
// he picks another.
constexpr u8 kOneself{1}, kAnother{}, kCard{1};

// With no card in any place the player cannot win, which fixes the outcome of a fight that would
// otherwise depend on both lineups.
void dismiss(Player& player) {
    for (auto& place : player[kLineup]) place.m_iCardId = 0;
    player.commit();
}

using ArenaTest = RealmFixture;

TEST_F(ArenaTest, WhoeverWinsTakesTheRankOfTheOther) {
    // The level has to be set before the roles are made, because it decides whether they begin
    // with a rank.
    realm->startLevel = 42;
    auto &minh = makeRole("minh"), &lan = makeRole("lan");  // one rank behind him
    dismiss(minh);
    // The refusals are tried before the victory, since winning moves both ranks and makes a card
    // available.
    EXPECT_EQ(ask(lan, CS_ArenaChallenge, kSampleRank + 1, kAnother), eOR_ParamErr) << "herself";
    EXPECT_EQ(ask(lan, CS_ArenaChallenge, 1, kAnother), eOR_ParamErr) << "too good for her";
    EXPECT_EQ(ask(lan, CS_ArenaChooseAward, kCard), eOR_ParamErr) << "nothing is won yet";
    const int fame = lan.money(eUserAttr_Fame);
    EXPECT_EQ(ask(lan, CS_ArenaChallenge, kSampleRank, kAnother), OR_Succeed);
    EXPECT_EQ(lan.money(eUserAttr_Fame), fame + 100);

    const auto result = told<ArenaRetMsg>(lan, SC_ArenaRet);
    EXPECT_TRUE(result.isWin);
    EXPECT_EQ(result.oldRank, kSampleRank + 1);
    EXPECT_EQ(result.curRank, kSampleRank);
    // From 151 to 150 she has bettered her rank by one place. He takes the place she left and is
    // told so without having asked.
    EXPECT_EQ(result.rankBreakNum, 1);
    EXPECT_EQ(std::string(result.szRivalName), "minh");
    EXPECT_EQ(told<ArenaMsg>(minh, SC_Arena).uRank, kSampleRank + 1);

    // The answer may have been lost: she sees the same card again, and gets it once.
    EXPECT_EQ(ask(lan, CS_ArenaChooseAward, kCard), OR_Succeed);
    const auto card = told<ArenaChooseAwardMsg>(lan, SC_ArenaChooseAward);
    // Taken after the first choice, so that the comparison shows the second one adding nothing.
    const auto sycee = lan.money(eUserAttr_Sycee), money = lan.money(eUserAttr_Money);
    const auto things = lan[kGoods].size();
    EXPECT_EQ(ask(lan, CS_ArenaChooseAward, kCard), OR_Succeed);
    EXPECT_EQ(told<ArenaChooseAwardMsg>(lan, SC_ArenaChooseAward).idx, card.idx);
    EXPECT_EQ(std::tuple(lan.money(eUserAttr_Sycee), lan.money(eUserAttr_Money), lan[kGoods].size()),
              std::tuple(sycee, money, things));
}

TEST_F(ArenaTest, NewcomersBeginBehindTheLastAndArePaidForIt) {
    auto& minh = makeRole("minh");
    // At his first level the arena is closed to him. The same request succeeds once he has level
    // 12.
    EXPECT_EQ(ask(minh, CS_ArenaChallenge, kRivals + 1, kOneself), eOR_LevelLimit);
    minh.hero().m_iLv = 12;
    const int sycee = minh.money(eUserAttr_Sycee);
    EXPECT_EQ(ask(minh, CS_ArenaChallenge, kRivals + 1, kOneself), OR_Succeed);
    const auto result = told<ArenaRetMsg>(minh, SC_ArenaRet);
    EXPECT_TRUE(result.isWin);
    // He fought for the place behind the last rival, so that is where he enters. Entering counts
    // as a better rank and is paid in sycee.
    EXPECT_EQ(result.curRank, kRivals + 1);
    EXPECT_GT(result.rankBreakNum, 0);
    EXPECT_GT(minh.money(eUserAttr_Sycee), sycee);
    const auto awards = minh[kAwards].size();
    realm->ahead += BaseTools::kDay;
    // Moving the clock does nothing by itself. The request gives the realm the occasion to settle
    // the night that has passed.
    EXPECT_EQ(ask(minh, PING), OR_Succeed);
    EXPECT_EQ(minh[kAwards].size(), awards + 1) << "for the rank of the day before";
}

TEST_F(ArenaTest, WhoDoesNotComeIsOvertakenAndShieldsNobody) {
    constexpr int kDays = 7, kForRank = 1;
    realm->startLevel = 42;
    auto &minh = makeRole("minh"), &lan = makeRole("lan"), &an = makeRole("an");  // behind each other
    // All three are emptied, so neither of those behind him can hold up the rivals who climb past.
    for (auto* player : {&minh, &lan, &an}) dismiss(*player);
    minh.takeNews();
    // The list may already hold awards of this kind, so only the growth is compared: one for each
    // of the 7 nights.
    const auto before = std::ranges::count(minh[kAwards], kForRank, &AwardPoolDT::m_CenterAwardType);
    realm->ahead += kDays * BaseTools::kDay;
    EXPECT_EQ(ask(minh, PING), OR_Succeed);
    // More than three places a day are lost: after 7 days he is behind 150 + 21 = 171.
    EXPECT_GT(told<ArenaMsg>(minh, SC_Arena).uRank, kSampleRank + 3 * kDays);
    EXPECT_EQ(std::ranges::count(minh[kAwards], kForRank, &AwardPoolDT::m_CenterAwardType), before + kDays)
        << "each night is paid";
}

TEST_F(ArenaTest, ManyFightsAtOnceTakePillsOnlyWhenTheyMay) {
    constexpr int kPill = 201;
    constexpr u8 kFights{20}, kPills{1};
    realm->startLevel = 42;
    auto& minh = makeRole("minh");
    // Pays away all but 6 vigor, enough for 3 of the 20 fights he asks for.
    minh.pay(eUserAttr_Vigor, minh.money(eUserAttr_Vigor) - 3 * kVigor);
    minh.commit();
    const int pills = count(minh, kPill);
    EXPECT_EQ(ask(minh, CS_ArenaSweep, kSampleRank - 1, kFights, kPills), eOR_ParamErr) << "who is better";
    // Without leave to take pills, 20 fights would need 40 vigor. The request is refused as a
    // whole and not cut down to the three he could pay for.
    EXPECT_NE(ask(minh, CS_ArenaSweep, kSampleRank + 1, kFights, u8{}), OR_Succeed);
    EXPECT_EQ(minh.money(eUserAttr_Vigor), 3 * kVigor) << "a refusal costs nothing";
    EXPECT_EQ(ask(minh, CS_ArenaSweep, kSampleRank + 1, kFights, kPills), OR_Succeed);
    EXPECT_LT(count(minh, kPill), pills);
    for (const auto& news : minh.takeNews()) {
        if (news.command != SC_ArenaSweepRet) continue;
        ReadBuf result(news.body.f_GetBuf());
        // The first number is skipped. After it come the pills used, which must match what is gone
        // from his goods, and the number of fights.
        result.f_ReadInt();
        EXPECT_EQ(result.f_ReadInt(), pills - count(minh, kPill));
        EXPECT_EQ(result.f_ReadInt(), kFights);
    }
}

// As the first base class it is built before the client and destroyed after it, so the guidance is
// off while the fixture is set up and is restored for later tests.
struct Unled {
    Unled() { GloConfig::glo_StarGuidance = false; }
    ~Unled() { GloConfig::glo_StarGuidance = true; }
};
// Leaves the arena page open with its list loaded. At level 1 the role is raised to 12, the client
// is told, and the guidance is switched on before the main menu opens, so that it can start from
// there.
struct ArenaPageTest : Unled, TwoPlayersFixture {
    explicit ArenaPageTest(int level = 42) : TwoPlayersFixture(level) {
        RuntimeValues::f_ReInit();
        if (level == 1) {  // he is led here next
            player->hero().m_iLv = 12;
            tellGifts();
            game.say(SC_NewbieStep, 1023);
            GloConfig::glo_StarGuidance = true;
        }
        open(UIPageName::MainMenu);
        f_GotoPage(*dynamic_cast<UIFramwork*>(pages.f_GetUIHandler(UIPageName::MainMenu)),
                   UIPageName::ArenaPageNew);
        // The rows are filled from this answer, so no entry can be touched before it.
        answer(CS_ArenaList);
        layOut();
    }
    // The server computes a fight that nobody watches here.
    void fight() {
        // The realm is asked directly and only its news is passed on, so the wait tip is closed by
        // hand afterwards.
        EXPECT_EQ(realm->answer(*player, CS_ArenaChallenge, ReadBuf(game.hear(CS_ArenaChallenge))),
                  OR_Succeed);
        tellNews();
        f_OpenOrCloseWaitTip(false);
    }
    // The number is the position in the grid: the player at rank 150 is in row 18, Lan at 151 in
    // row 19, and the rival ahead of him in row 17.
    Ref<SceneObject> entry(int number, std::string_view part) {
        return widget(fmt::format("ArenaPageNew/ArenaGrid/{}/{}", number, part));
    }
};

TEST_F(ArenaPageTest, TheLadderIsClimbedByTouches) {
    constexpr int kSelf = 18;
    EXPECT_TRUE(isOpen(UIPageName::ArenaPageNew));
    EXPECT_EQ(widget("ArenaPageNew/Label_MyRank")->text(), std::to_string(kSampleRank));
    // Nobody can challenge himself, and repeated fights are offered only against someone behind
    // him.
    EXPECT_FALSE(entry(kSelf, "mChallengeBtn")->active());
    EXPECT_FALSE(entry(kSelf - 1, "mSweepBtn")->active());
    EXPECT_TRUE(entry(kSelf + 1, "mSweepBtn")->active());
    EXPECT_EQ(entry(kSelf + 1, "mNameLabel")->text(), "Lan");

    click(entry(kSelf + 1, "mSweepBtn"));
    // The page begins with one fight, so ten more make the 11 shown in the result.
    touch("HandilyChallengePage/InputBuyCountBg/+10");
    touch("HandilyChallengePage/BtnConfirm");
    EXPECT_EQ(answer(CS_ArenaSweep), OR_Succeed);
    EXPECT_EQ(widget("HandilyChallengeResultPage/Label_SweetCount")->text(), "11");
    touch("HandilyChallengeResultPage/BtnConfirm");

    click(entry(kSelf - 1, "mChallengeBtn"));
    fight();
    EXPECT_TRUE(DataPool::m_ArenaPool->m_ArenaRet);
}

TEST_F(ArenaPageTest, WhoHasPillsNeedsNoVigorForQuickFights) {
    constexpr int kLan = 19;
    player->pay(eUserAttr_Vigor, player->money(eUserAttr_Vigor));
    tellGifts();
    app.advance(0.1);
    // Without vigor a single challenge is greyed out. Repeated fights stay open because pills can
    // pay for them.
    EXPECT_TRUE(entry(kLan - 2, "mChallengeBtn")->isOn("grey"));
    EXPECT_FALSE(entry(kLan, "mSweepBtn")->isOn("grey"));
    // The page is opened twice because the second opening must begin at 0 as well and not keep a
    // number from the first.
    for (const char* time : {"first", "next"}) {
        click(entry(kLan, "mSweepBtn"));
        layOut();
        EXPECT_EQ(widget("HandilyChallengePage/InputBuyCountBg")->number("value"), 0) << time;
        f_ClosePage("HandilyChallengePage");
    }
    click(entry(kLan, "mSweepBtn"));
    // The count is still 0 for want of vigor. This switch lets pills be used, and then the request
    // goes through.
    touch("HandilyChallengePage/ToggleAutoCost");
    touch("HandilyChallengePage/BtnConfirm");
    EXPECT_EQ(answer(CS_ArenaSweep), OR_Succeed);
}

TEST_F(ArenaPageTest, AVictoryThatNobodyHasSeenLeadsToItsCards) {
    constexpr int kLan = 19;
    dismiss(*lan);
    game.answers[CS_ArenaList] = [this] { relation.answer(CS_ArenaList); };
    click(entry(kLan, "mChallengeBtn"));
    // The fight has taken place in the realm but its result never reaches the client, which must
    // learn of the victory after connecting again.
    lose(CS_ArenaChallenge);
    comeBack();
    app.advance(2);
    EXPECT_EQ(answer(CS_ArenaChooseAward), OR_Succeed);
    ASSERT_TRUE(isOpen("GainAwardShowPage")) << "first he reads what it has brought";
    // The cards wait until this page is closed, so closing it has to come before the check.
    touch("GainAwardShowPage/BtnClose");
    app.advance(1);
    EXPECT_TRUE(isOpen("ChooseAwardPage"));
}

TEST_F(ArenaPageTest, ARankingIsReadToItsEnd) {
    using enum RankListType;
    constexpr std::size_t kAll = 50;
    open(PageCall::f_ByName(UIPageName::RankListPage, Power));
    answer(CS_RankerUserPower);
    // A reference to the list in the pool, so its size grows with each answer.
    const auto& rows = DataPool::m_RankListPool->f_GetRankList(Power);
    const auto list = widget("RankListPage/Grid");
    // Brings the last loaded row into view and reports the end of scrolling, which is what makes
    // the page ask for more.
    const auto readOn = [&] {
        list->scrollTo(static_cast<int>(rows.size()) - 1);
        layOut();
        SceneObject::tell(list->item(), {InputEvent::ScrollEnd});
    };
    // The end is reached twice for each answer, and the second time must not send another request.
    // With ten rows in an answer, 5 requests fill the 50 rows, and reaching the end of the full
    // list adds none.
    for (readOn(); rows.size() < kAll; readOn()) {
        readOn();
        answer(CS_RankerUserPower);
    }
    EXPECT_EQ(game.timesHeard(CS_RankerUserPower), 5);

    const int sycee = player->money(eUserAttr_Sycee), praises = rows[12].m_PraiseTimes;
    list->scrollTo(12);
    touch("RankListPage/Grid/12/Fabulous");
    answer(CS_UserPowerPraise);
    EXPECT_EQ(player->money(eUserAttr_Sycee), sycee + 5);
    EXPECT_EQ(rows[12].m_PraiseTimes, praises + 1);
    touch("RankListPage/Grid/13/Fabulous");
    EXPECT_EQ(game.timesHeard(CS_UserPowerPraise), 1) << "once a day";

    realm->ahead += BaseTools::kDay;
    // The client has its own idea of the time, so it is told about the new day as well. Otherwise
    // it would still hold back the praise.
    game.say(PING_Reps, game.serverTime = realm->now());
    app.advance(2);
    tellNews();
    answer(CS_ArenaList);  // for the page below
    answer(CS_RankerUserPower);
    touch("RankListPage/Grid/0/Fabulous");
    EXPECT_EQ(answer(CS_UserPowerPraise), OR_Succeed);
}

TEST_F(ArenaPageTest, ARankingComesBackWithTheConnection) {
    open(PageCall::f_ByName(UIPageName::RankListPage, RankListType::Level));
    // The request is taken but left unanswered, so the page has nothing to show when the
    // connection breaks.
    game.hear(CS_RankerUserLevel);
    game.hangUp();
    app.advance(0.1);
    EXPECT_TRUE(widget("RankListPage/Nobody")->text().starts_with("Chưa tải được"));
    comeBack();
    // Nothing was touched after the connection came back: the page has asked again by itself.
    answer(CS_RankerUserLevel);
    EXPECT_TRUE(widget("RankListPage/Grid/0"));
}

TEST_F(ArenaPageTest, APraiseWhoseAnswerWasLostCounts) {
    open(PageCall::f_ByName(UIPageName::RankListPage, RankListType::Power));
    answer(CS_RankerUserPower);
    touch("RankListPage/Grid/0/Fabulous");
    lose(CS_UserPowerPraise);
    comeBack();
    // The client never heard that the praise succeeded. It learns it from the ranking it reads
    // again, and the button turns grey.
    answer(CS_RankerUserPower);
    layOut();
    EXPECT_TRUE(widget("RankListPage/Grid/0/Fabulous")->isOn("grey"));
}

TEST_F(ArenaPageTest, WhoWasOvertakenMeetsOthers) {
    constexpr int kSelf = 18;
    dismiss(*player);
    EXPECT_EQ(asLan(CS_ArenaChallenge, kSampleRank, kAnother), OR_Succeed);
    // The page still shows the ranks from before her victory, so this challenge is refused. The
    // refusal makes the client fetch the list again, where he is at 151.
    click(entry(kSelf - 1, "mChallengeBtn"));
    EXPECT_EQ(answer(CS_ArenaChallenge), eOR_ParamErr);
    EXPECT_EQ(answer(CS_ArenaList), OR_Succeed);
    EXPECT_EQ(entry(kSelf, "mRankLabel")->text(), std::to_string(kSampleRank + 1));
}

TEST_F(ArenaPageTest, WhoWasOvertakenReadsIt) {
    constexpr int kSelf = 18;
    dismiss(*player);
    EXPECT_EQ(asLan(CS_ArenaChallenge, kSampleRank, kAnother), OR_Succeed);
    app.advance(0.3);
    EXPECT_EQ(tips(), std::vector<std::string>{"Đấu Trường: 1 người đã vượt bạn, bạn còn hạng 151"});
    app.advance(0.8);
    // The tip comes first. The list follows within about a second, without a touch, and then his
    // row and the label agree.
    EXPECT_EQ(answer(CS_ArenaList), OR_Succeed);
    EXPECT_EQ(entry(kSelf, "mRankLabel")->text(), widget("ArenaPageNew/Label_MyRank")->text());
}

TEST_F(ArenaPageTest, GuildsAreRankedByTheStrengthOfTheirMembers) {
    open(PageCall::f_ByName(UIPageName::RankListPage, RankListType::Legion));
    ASSERT_EQ(answer(CS_RankerLegionPower), OR_Succeed);
    const auto& pool = *DataPool::m_RankListPool;
    const auto& rows = DataPool::m_RankListPool->f_GetRankList(RankListType::Legion);
    ASSERT_EQ(rows.size(), 10U);
    const auto list = widget("RankListPage/Grid");
    // Row 9 is the last of the first ten. Reaching it fetches more, so the order is checked across
    // the border of two answers.
    list->scrollTo(9);
    layOut();
    SceneObject::tell(list->item(), {InputEvent::ScrollEnd});
    ASSERT_EQ(answer(CS_RankerLegionPower), OR_Succeed);
    EXPECT_GT(rows.size(), 10U);
    const auto powerOf = [&](const RankListPoolDT& row) {
        return std::int64_t{pool.f_GetLegionPowerInfo(row.iId)->legionPower};
    };
    // Falling order, where equal strengths may stand side by side.
    EXPECT_TRUE(std::ranges::is_sorted(rows, std::greater(), powerOf));
    EXPECT_EQ(widget("RankListPage/Own/Icon")->text("name"), "Đào Viên");
}

// Somebody whom the guidance leads to the arena for the first time.
struct ArenaNewcomerTest : ArenaPageTest {
    static constexpr int kSelf = 18;  // his place there

    // Level 1 makes the base class raise the role and switch on the guidance.
    ArenaNewcomerTest() : ArenaPageTest(1) {}
    // Assertions that end a test cannot be used in a constructor, so the first steps stand here.
    // The page about the new level is closed first, then the guidance must reach steps 2003 and
    // 2004.
    void SetUp() override {
        app.advance(1);
        f_ClosePage(LevelUpParam::page);
        ASSERT_TRUE(leadsTo(2003));
        touch("ArenaPageNew/SpriteHead");
        ASSERT_TRUE(leadsTo(2004));
    }
    // Whether the hand points there.
    bool leadsTo(int step) {
        // Looks up to 20 times, 0.2 seconds apart, so it waits about four seconds at most. The
        // hand must be visible and the step must match in the same look.
        for (int look = 0; look < 20; ++look) {
            layOut();
            app.advance(0.2);
            const auto hand = widget("CommonUI/Guidance");
            if (hand && hand->active() && DataPool::m_GuidancePool->iGuidanceID == step) return true;
        }
        return false;
    }
};

TEST_F(ArenaNewcomerTest, WhoChoosesAnotherReadsOfHim) {
    EXPECT_NE(LocalDataTools::f_GetLocalData(kArenaFakePlayerName), "");
    touch(fmt::format("ArenaPageNew/ArenaGrid/{}/mChallengeBtn", kSelf - 1));
    fight();
    // The kept name belongs to the opponent made up for his first fight. It is dropped once he has
    // fought someone else.
    EXPECT_EQ(LocalDataTools::f_GetLocalData(kArenaFakePlayerName), "");
}

TEST_F(ArenaNewcomerTest, TheFirstOpponentIsHimself) {
    // Read before the fight, to compare it afterwards with the name of the rival in the battle.
    const auto name = entry(kSelf, "mNameLabel")->text();
    EXPECT_NE(name, "Minh");
    touch(fmt::format("ArenaPageNew/ArenaGrid/{}/mChallengeBtn", kSelf));
    fight();
    EXPECT_TRUE(DataPool::m_ArenaPool->m_ArenaRet->isWin);
    EXPECT_EQ(std::string(DataPool::m_BattleDataPool->m_Fight()->head.szRivalName), name);

    // The guidance goes on only when he is back on the page. Closing the award leads to the next
    // step, and leaving the arena reports step 2006 to the server.
    open(UIPageName::ArenaPageNew);
    ASSERT_TRUE(leadsTo(2005));
    touch("ArenaBreakAwardPage/BtnClose");
    ASSERT_TRUE(leadsTo(2006));
    touch("ArenaPageNew/Btn_Back");
    game.expect(CS_SetNewbieStep, 2006);
}
}  // namespace

/*
 * Plays the card battle through a whole Tuesday on the client's page: heroes are lined up from
 * noon on, opponents appear shortly before six, fights begin at 18:00 and the page closes at
 * midnight. The fixture moves the clocks of client and realm together and turns drags into
 * presses, moves and releases on the screen. A lineup has to be confirmed in time, or the page
 * sends the player away. The last test leaves the page out and plays six weeks against the realm
 * alone to see whether the rules are balanced.
 */
#include "framework/util/BaseTools.h"
#include "pvp/CardBattlePool.h"
#include "pvp/PageNames.h"
#include "standin/PlayedFixture.h"
#include "standin/RealmFixture.h"
#include "tables/HeroTables.h"

namespace {
// Tuesdays have a card battle, when the server is some days old.
struct CardBattleTest : PlayedFixture {
    const CardBattlePool& pool = *DataPool::m_CardBattlePool;

    // Both sides agree on the time.
    void when(const DateTime& time) {
        at(time);
        // A later login would otherwise bring back the old time when a test connects again.
        game.login.m_iServerTime = game.serverTime;
        // Adds the distance from the realm's present time, so calls may follow each other in any
        // order.
        realm->ahead += static_cast<int>(BaseTools::DateTime2time_t(time)) - realm->now();
    }
    // The page is opened at noon, when lining up is allowed, and loaded before a test touches it.
    CardBattleTest() {
        when({2036, 3, 4, 12});
        open(UIPageName::CardBattlePage);
        answer(CS_CrossCardBattleInfor);
    }
    // The layout is brought up to date first because the start is read from it. Ten moves go along
    // a straight line; multiplying before dividing makes the tenth land exactly on the target. The
    // half second at the end lets the page settle.
    void drag(std::string_view what, Point inside, Point to) {
        layOut();
        const auto from = widget(what)->onScreen(inside);
        app.press(from);
        for (int step = 1; step <= 10; ++step)
            app.moveTo({from.x + (to.x - from.x) * step / 10, from.y + (to.y - from.y) * step / 10});
        app.release(to);
        app.advance(0.5);
    }
    void dragCard(int card, int spot) {
        drag(fmt::format("CardBattlePage/mTeamItemParent/{}/Icon", card), {60, 60}, spotAt(spot));
    }
    // A hero is grabbed above his origin, so the target is raised as well and he comes down near
    // the spot.
    void dragHero(int hero, Point to) {
        drag(fmt::format("CardBattlePage/Role{}/Model", hero), {0, -80}, {to.x, to.y - 60});
    }
    Point spotAt(int spot) const { return widget("CardBattlePage/Spot" + std::to_string(spot))->onScreen(); }
    // Moves on to 13:00 and lets the page notice it before confirming. What is returned is the
    // defence held by the pool after the server has accepted it.
    CardBattleCloth confirm() {
        when({2036, 3, 4, 13});
        app.advance(1.1);
        touch("CardBattlePage/mBtnSureCloth");
        EXPECT_EQ(answer(CS_CrossCardSaveFormation), OR_Succeed);
        return pool.DefClothList();
    }
};

TEST_F(CardBattleTest, CardsAreDraggedOntoTheFieldAndOffIt) {
    const auto& team = pool.m_Team();
    dragCard(0, 0);
    dragCard(1, 1);
    dragCard(1, 2);  // he is there already
    // 2 takes the spot and 1 leaves the field. Then 3 goes to spot 4, 0 moves from spot 0 to 3,
    // and 3 is dragged back to the cards. What remains is 2 at spot 1 and 0 at spot 3, with 0 for
    // the empty spots.
    dragCard(2, 1);  // in his place
    dragCard(3, 4);
    dragHero(0, spotAt(3));
    dragHero(4, widget("CardBattlePage/mTeamItemParent/0/Icon")->onScreen());
    EXPECT_EQ(confirm(), (CardBattleCloth{i32{0}, i32{team[2]}, i32{0}, i32{team[0]}, i32{0}, i32{0}}));
    touch("CardBattlePage/mBtnSureCloth");
    EXPECT_EQ(game.timesHeard(CS_CrossCardSaveFormation), 1) << "nothing has changed";
}

TEST_F(CardBattleTest, WhoHasLinedUpNobodyCannotStay) {
    // One minute after the time for lining up has ended. With an empty field he is told so and the
    // page closes.
    when({2036, 3, 4, 17, 56});
    app.advance(1.1);
    EXPECT_EQ(tips().back(), "Đã hết giờ xếp đội hình. Lần sau hãy xếp trước 17:55");
    EXPECT_FALSE(isOpen("CardBattlePage"));
}

TEST_F(CardBattleTest, ItEndsAtMidnight) {
    dragCard(0, 0);
    // Without a confirmed lineup the page would close for that reason long before midnight.
    confirm();
    when({2036, 3, 4, 23, 59, 57});
    app.advance(1.1);
    answer(CS_CrossCardRandUser);
    EXPECT_TRUE(isOpen("CardBattlePage"));
    when({2036, 3, 5});
    app.advance(1.1);
    EXPECT_EQ(tips().back(), "Tướng quân，hoạt động đã kết thúc");
    EXPECT_FALSE(isOpen("CardBattlePage"));
}

TEST_F(CardBattleTest, WhoHasLeftNeedNotReadWhyNobodyWasFound) {
    dragCard(0, 0);
    confirm();
    when({2036, 3, 4, 23, 59, 57});
    app.advance(1.1);
    // The request is taken and kept open until the page has closed at midnight. The refusal that
    // comes afterwards must not add a tip.
    game.hear(CS_CrossCardRandUser);
    when({2036, 3, 5});
    app.advance(1.1);
    ASSERT_FALSE(isOpen("CardBattlePage"));
    const auto read = tips();
    game.answer(CS_CrossCardRandUser, eOR_CrossCardBattleNoRegedit);
    app.advance(0.1);
    EXPECT_EQ(tips(), read);
}

TEST_F(CardBattleTest, ATeamThatCameUnheardIsShown) {
    dragCard(0, 0);
    when({2036, 3, 4, 13});
    app.advance(1.1);
    touch("CardBattlePage/mBtnRefresh");
    // The realm draws a new team, but the connection breaks before the client is told. After the
    // return it has to learn of it by asking for the whole state.
    realm->answer(*player, CS_CrossCardRandCard, ReadBuf(game.hear(CS_CrossCardRandCard)));
    game.hangUp();
    comeBack();
    answer(CS_CrossCardBattleInfor);
    // The number counts the draws that are left: one of five is used.
    EXPECT_EQ(pool.m_Info().iReflashTimes, 4);
    touch("CardBattlePage/mBtnSureCloth");
    EXPECT_EQ(tips().back(), "Không được để trống đội hình") << "he belonged to the old team";
}

TEST_F(CardBattleTest, InTheEveningTheyFight) {
    // Each card goes to the spot with its own number, so a later swap is easy to follow.
    for (int card = 0; card < 6; ++card) dragCard(card, card);
    const auto defence = confirm();
    // Lining up is over and the opponents are there, but the first touch comes two minutes early
    // and must send nothing.
    when({2036, 3, 4, 17, 58});
    app.advance(1.1);
    ASSERT_EQ(answer(CS_CrossCardRandUser), OR_Succeed);
    EXPECT_EQ(widget("CardBattlePage/mChallengeEndTime")->text(), "Thời gian kết thúc: [good]24:00:00[-]");
    touch("CardBattlePage/mEnemyItemParent/0/mBtnChallenge");
    EXPECT_EQ(game.timesHeard(CS_CrossCardBattle), 0) << "not yet";
    when({2036, 3, 4, 18});

    touch("CardBattlePage/mBtnClothArray");
    const auto spot = widget("CardBattleClothPage/Spot5")->onScreen();
    // Dropping hero 0 on the occupied spot 5 makes the two change places. Only the attack lineup
    // changes; the confirmed defence stays and nothing more is saved on the server.
    drag("CardBattleClothPage/Role0/Model", {0, -80}, {spot.x, spot.y - 80});
    touch("CardBattleClothPage/BtnClose");
    EXPECT_FALSE(isOpen("CardBattleClothPage"));
    EXPECT_EQ(pool.AtkClothList[5], defence[0]);
    EXPECT_EQ(pool.AtkClothList[0], defence[5]);
    EXPECT_EQ(pool.DefClothList(), defence);
    EXPECT_EQ(game.timesHeard(CS_CrossCardSaveFormation), 1);

    touch("CardBattlePage/mEnemyItemParent/0/mBtnChallenge");
    touch("CardBattlePage/mEnemyItemParent/0/mBtnChallenge");
    ASSERT_EQ(answer(CS_CrossCardBattle), OR_Succeed);
    EXPECT_TRUE(isOpen("LoadingPage"));
    EXPECT_EQ(RuntimeValues::m_CurBattleConfig.m_eBattleType, eFight_CardBattle);
    // Either side may win, so only the sum is checked, and two touches must count as one fight.
    EXPECT_EQ(pool.m_Info().iWinningTimes + pool.m_Info().iLostingTimes, 1);
}

using CardBattleRulesTest = RealmFixture;

// He draws as often as he may, lines up his best heroes and looks for the weakest opponent.
TEST_F(CardBattleRulesTest, WhoAlwaysPicksTheBestStillHasToFight) {
    // Six teams are seen each week: the one he starts with and five more that he asks for.
    constexpr int kWeeks = 6, kDraws = 6, kFights = 10;
    auto& minh = makeRole("minh");
    const auto quality = [this](int hero) {
        const auto row = tables::m_CardSC.f_GetSC(hero);
        // A number without a row counts as 0, which also covers an empty place.
        return row ? row->iImportant : 0;
    };
    const auto strength = [&](const CardBattleEnemyPoolDT& enemy) {
        int sum = 0;
        for (const auto hero : enemy.ClothPoolDtList) sum += quality(hero);
        return sum;
    };
    int wins = 0;
    for (int week = 0; week < kWeeks; ++week) {
        // Noon on the same weekday of each following week.
        const auto noon = BaseTools::DateTime2time_t({2027, 1, 5, 12}) + week * 7 * BaseTools::kDay;
        realm->ahead += static_cast<int>(noon) - realm->now();
        EXPECT_EQ(ask(minh, CS_CrossCardBattleInfor, 0), OR_Succeed);
        CardBattleCloth best{};
        for (int draw = 1; draw <= kDraws; ++draw) {
            const auto team = told<std::array<i32, 20>>(minh, SC_CrossCardBattleRandCard);
            std::set<int> heroes(team.begin(), team.end());
            // The best so far join the new team of 20, and the set drops doubles. In the first
            // round this adds a 0 from the empty lineup, which has quality 0 and so sorts behind
            // the heroes.
            heroes.insert(best.begin(), best.end());
            std::vector<int> all(heroes.begin(), heroes.end());
            std::ranges::sort(all, std::greater(), quality);
            std::copy_n(all.begin(), best.size(), best.begin());
            EXPECT_EQ(ask(minh, CS_CrossCardSaveFormation, best), OR_Succeed);
            // Leaves after the last lineup is saved but before asking for another team, so six
            // rounds make five requests.
            if (draw == kDraws) break;
            EXPECT_EQ(ask(minh, CS_CrossCardRandCard, 0), OR_Succeed);
        }
        // A quarter of a day turns noon into 18:00, when fighting is allowed.
        realm->ahead += BaseTools::kDay / 4;
        for (int fight = 0; fight < kFights; ++fight) {
            EXPECT_EQ(ask(minh, CS_CrossCardRandUser, 0), OR_Succeed);
            const auto enemies = told<std::array<CardBattleEnemyPoolDT, 4>>(minh, SC_CrossCardBattlePlayer);
            // The opponent whose heroes add up to the least quality; of equals the first is taken.
            const auto& weakest = *std::ranges::min_element(enemies, {}, strength);
            EXPECT_EQ(ask(minh, CS_CrossCardBattle, weakest.iId), OR_Succeed);
        }
        wins += told<CardBattleInfoMsg>(minh, SC_CrossCardBattleInfor).iWinningTimes;
    }
    // Of 60 fights more than 18 and fewer than 45 must be won: careful choice should pay, but not
    // decide everything.
    EXPECT_GT(wins, kWeeks * kFights * 3 / 10);
    EXPECT_LT(wins, kWeeks * kFights * 3 / 4);
}
}  // namespace

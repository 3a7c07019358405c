/*
 * Lets one player recruit heroes, raise stars and train, and compares his goods, money and heroes
 * before and after each request. enrich lifts him to level 60 and adds money and goods, since a
 * new player lacks the level or the means for much of this. What it adds comes on top of what he
 * has, so tests that need an exact stock pass the difference.
 */
#include "core/data/GameConst.h"
#include "heroes/BattleFormPool.h"
#include "heroes/ShopLotteryPool.h"
#include "heroes/TariningAndTacticalPool.h"
#include "standin/RealmFixture.h"
#include "tables/HeroTables.h"

namespace {
using enum EM_ResourceType;

struct HeroGroundsTest : RealmFixture {
    Player& player = makeRole("minh");

    // Gives the quality of the heroes from that index on. With the number of heroes before a draw
    // as the index, these are the new ones, as long as new heroes are added at the end.
    std::vector<int> qualities(std::size_t from) {
        std::vector<int> qualities;
        for (auto hero = from; hero < player[kHeroes].size(); ++hero)
            qualities.push_back(
                tables::m_CardSC.f_GetSC(player[kHeroes].begin()[hero].m_iTempleteId)->iImportant);
        return qualities;
    }
    int recruit(int lottery, int times) {
        return ask(player, CS_ShopLotteryBuy, static_cast<std::uint8_t>(lottery),
                   static_cast<std::uint8_t>(times));
    }
    // Whatever he needs, he has.
    void enrich(int goods, int number) {
        player.hero().m_iLv = 60;
        player.give(Good, goods, number);
        player.give(Money, eUserAttr_Money, 1'000'000);
        player.commit();
    }
};

TEST_F(HeroGroundsTest, EachTenthDrawBringsARareHeroOnTop) {
    const int tokens = count(player, eNorAd);
    ASSERT_EQ(recruit(1, 1), OR_Succeed);
    EXPECT_EQ(count(player, eNorAd), tokens) << "the first one is free";
    // Fills the tokens up to exactly 30, so that one draw leaves 29 and ten more leave 19.
    enrich(eNorAd, 30 - tokens);
    ASSERT_EQ(recruit(1, 1), OR_Succeed);
    EXPECT_EQ(count(player, eNorAd), 29);
    const auto before = player[kHeroes].size();
    ASSERT_EQ(recruit(1, 10), OR_Succeed);
    EXPECT_EQ(count(player, eNorAd), 19);
    // Ten draws bring eleven heroes, and the extra one of quality 4 stands last.
    EXPECT_EQ(qualities(before).size(), 11U);
    EXPECT_EQ(qualities(before).back(), 4);
}

TEST_F(HeroGroundsTest, GeneralsCostTokensOrElseSycee) {
    // He can pay neither way yet. Below, draws are refused for their number, as three at once
    // isn't offered, and for a lottery that doesn't exist.
    EXPECT_EQ(recruit(2, 10), eOR_Sycee);
    EXPECT_EQ(recruit(2, 3), eOR_ParamErr);
    EXPECT_EQ(recruit(9, 1), eOR_ParamErr);
    // Sycee is set to the exact price of ten draws and the tokens to nine, one too few. The whole
    // price is then paid in sycee and the nine tokens stay, so the two aren't mixed.
    player.give(Money, eUserAttr_Sycee, 2680 - player.money(eUserAttr_Sycee));
    enrich(eGenAd, 9 - count(player, eGenAd));
    ASSERT_EQ(recruit(2, 10), OR_Succeed);
    EXPECT_EQ(player.money(eUserAttr_Sycee), 0);
    EXPECT_EQ(count(player, eGenAd), 9);
}

TEST_F(HeroGroundsTest, TheTwelfthStarMakesThePlayersHeroBetter) {
    EXPECT_EQ(ask(player, CS_BattleFormation), eOR_LevelLimit);
    enrich(eBattleFormFragment, 100);
    // Gives the hero a known stage to start from, so that the twelfth star can be seen to turn
    // 100002 into 100202.
    player.hero().m_iEvolveId = 100002;
    player.commit();
    int cost = 0;
    for (int star = 1; star <= 12; ++star) {
        ASSERT_EQ(ask(player, CS_BattleFormation), OR_Succeed) << star;
        // The price of each star comes from the table, so the test follows changed prices as long
        // as the twelve cost no more than 100 together.
        cost += tables::m_BattleFormationsSC.f_GetSC(star)->iActivePorpCount;
    }
    EXPECT_EQ(count(player, eBattleFormFragment), 100 - cost);
    EXPECT_EQ(player.hero().m_iTempleteId, 1002);
    EXPECT_EQ(player.hero().m_iEvolveId, 100202);
}

TEST_F(HeroGroundsTest, TrainingTakesTimeOrSyceeAndBringsBooksForTactics) {
    const auto take = [&](int place) {
        return ask(player, CS_TacticalPickup, static_cast<std::uint8_t>(place));
    };
    // Adds no books, but the level and the silver that training needs.
    enrich(GameConst::TacticsBook, 0);
    const int silver = player.money(eUserAttr_Money);
    ASSERT_EQ(ask(player, CS_TacticalTrans), OR_Succeed);
    EXPECT_EQ(player.money(eUserAttr_Money), silver - 10000);
    EXPECT_EQ(take(0), eOR_ParamErr) << "it isn't ready";
    // This training is paid in sycee and ready at once. It lies at place 1, as the unfinished one
    // holds place 0.
    ASSERT_EQ(ask(player, CS_TacticalTransSycee), OR_Succeed);
    ASSERT_EQ(take(1), OR_Succeed);
    EXPECT_EQ(take(1), eOR_ParamErr) << "twice";
    ASSERT_EQ(ask(player, CS_TacticalTransOnekey), OR_Succeed);
    // One training was paid before and nineteen fill the free places, so twenty have cost 10000
    // silver each. No place is left for another.
    EXPECT_EQ(player.money(eUserAttr_Money), silver - 20 * 10000);
    EXPECT_EQ(ask(player, CS_TacticalTrans), eOR_TimesLimit);
    realm->ahead += 3600;
    ASSERT_EQ(ask(player, CS_TacticalPickupOneKey), OR_Succeed);
    const int books = count(player, GameConst::TacticsBook);
    // The twenty paid in silver and the one paid in sycee make 21, with at least two books from
    // each.
    EXPECT_GE(books, 21 * 2);

    const std::int64_t hero = player.hero().iId;
    EXPECT_EQ(ask(player, CS_TacticalUse, hero, 1), eOR_ParamErr) << "he hasn't learned it";
    ASSERT_EQ(ask(player, CS_TacticalStudy), OR_Succeed);
    EXPECT_EQ(count(player, GameConst::TacticsBook), books - 4);
    ASSERT_EQ(ask(player, CS_TacticalUse, hero, 1), OR_Succeed);
    EXPECT_EQ(player.hero().m_TacticalId, 1);
}
}  // namespace

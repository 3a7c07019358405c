/*
 * Feeds the hero pool with messages and two small tables, and checks what it derives from them:
 * the player's level, the next evolution step, the sorting and the limit for artifacts. The last
 * tests compare the commands it sends byte for byte.
 */
#include "core/PoolFixture.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "heroes/CardPool.h"
#include "tables/HeroTables.h"

namespace {
struct CardPoolTest : PoolFixture {
    CardPool& heroes = *DataPool::m_CardPool;

    CardPoolTest() {
        // Fills the columns that these tests do not look at, so that 100001 lands in the column
        // for the first evolution step.
        const std::string unread = "@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,";
        use(tables::m_CardSC, "1000@,Lan@,1@,2" + unread + "100001|1204@,Triệu Vân@,0@,5");
        // A chain of two steps: 100001 leads to 100002, which leads nowhere.
        use(tables::m_CardEvolveSC, "100001@,1@,0@,100002|100002@,2");
    }

    static CardPoolDT hero(std::int64_t id, int card, int level, int evolve = 0) {
        CardPoolDT hero;
        hero.iId = id;
        hero.m_iTempleteId = card;
        hero.m_iLv = level;
        hero.m_iEvolveId = evolve;
        return hero;
    }
};

TEST_F(CardPoolTest, ThePlayerIsOneOfTheHeroes) {
    EXPECT_EQ(DataPool::m_UserData->f_GetProperty(eUserAttr_Level), 0);
    const auto levels = count(gameMessages(), MessageDef::PlayerLvUpdate);
    // The player's level is that of hero 1000, so 9 counts here and not the 50 of the other hero.
    game.say(SC_CardInit, kLoaded, 2, hero(1, 1204, 50), hero(2, 1000, 9));
    EXPECT_EQ(DataPool::m_UserData->f_GetProperty(eUserAttr_Level), 9);
    EXPECT_EQ(heroes.f_GetRoleJob(), "Lan");

    RuntimeValues::m_curScene = EM_Scene::BattleMain;
    // Another hero's rise must not announce a level-up, even though the player's own hero is in
    // the same message.
    game.say(SC_CardInit, kChanged, 2, hero(1, 1204, 51), hero(2, 1000, 9));
    EXPECT_FALSE(RuntimeValues::mLevelUpPageParam);
    game.say(SC_CardInit, kChanged, 1, hero(2, 1000, 11));
    ASSERT_TRUE(RuntimeValues::mLevelUpPageParam) << "shown after the battle";
    EXPECT_EQ(RuntimeValues::mLevelUpPageParam->mOldLevel, 9);
    EXPECT_EQ(RuntimeValues::mLevelUpPageParam->mNewLevel, 11);
    // One for loading and one for the rise from 9 to 11; the message that repeated level 9 adds
    // none.
    EXPECT_EQ(*levels, 2);
}

TEST_F(CardPoolTest, AHeroTakesHisStepsInOrder) {
    const struct { int evolve, level, next; } cases[] = {{0, 0, 100001}, {100001, 1, 100002}, {100002, 2, 0}};
    for (const auto& [evolve, level, next] : cases) {
        const auto lan = hero(1, 1000, 1, evolve);
        EXPECT_EQ(lan.m_iEvolveLv(), level);
        EXPECT_EQ(lan.f_GetNextEvolve() ? lan.f_GetNextEvolve()->iId : 0, next);
    }
}

TEST_F(CardPoolTest, TheStrongestComeFirstAndThePlayerBeforeHisEquals) {
    // Level 12 leads. Among the three of level 9 the player's hero 2 comes first, and hero 4 comes
    // last, as his card 9999 is in no table.
    game.say(SC_CardInit, kLoaded, 4, hero(1, 1204, 9), hero(2, 1000, 9), hero(3, 1204, 12),
             hero(4, 9999, 9));
    heroes.f_SortList();
    std::string order;
    for (const auto* hero : heroes.f_GetAll()) order += std::to_string(hero->iId);
    EXPECT_EQ(order, "3214");
}

TEST_F(CardPoolTest, ThePlayersLevelLimitsArtifacts) {
    // A limit holds until the next threshold: 69 still has the 40 that begins at 65. A next level
    // of 0 means that there is no further step.
    const struct { int level, max, next; } cases[] = {{59, 0, 60}, {60, 30, 65}, {69, 40, 70}, {70, 50, 0}};
    for (const auto& [level, max, next] : cases) {
        game.say(SC_CardInit, kLoaded, 1, hero(2, 1000, level));
        EXPECT_EQ(heroes.m_ArtifactLvMax(), max) << level;
        EXPECT_EQ(heroes.f_GetArtifactUpgradeNeedRoleLv(), next) << level;
    }
}

TEST_F(CardPoolTest, TheOneWhoTriedTheSkyHearsWhatItBrought) {
    std::string heard;
    heroes.f_CardSky(7, 3,
                     {this,
                      [&](const CardPool::SkyResult& sky) {
                          heard = fmt::format("{} {} {}", sky.lCardid, sky.IsSkyUp, fmt::join(sky.bExp, "+"));
                      }},
                     {});
    EXPECT_EQ(game.hear(CS_CardSkyDestiny), CreateSocketBuf(std::int64_t{7}, 3).f_GetBuf());
    // 200 does not fit a signed byte and would be heard as -56 if the bonuses were read as such.
    game.say(SC_CardSkyDestiny, std::int64_t{7}, 1, 3, std::array<u8, 3>{u8{10}, u8{200}, u8{0}});
    EXPECT_EQ(heard, "7 true 10+200+0");
}

TEST_F(CardPoolTest, HeroesAreGivenBackOrMadeAnew) {
    heroes.f_Recycle({7, 8}, {});
    // The command carries five ids whatever the number of heroes, with 0 in the unused places.
    CreateSocketBuf five(std::uint8_t{4});
    for (const std::int64_t id : {7, 8, 0, 0, 0}) five.f_Add(id);
    EXPECT_EQ(game.hear(CS_Recycle), five.f_GetBuf());
    heroes.f_Rebirth(9, {});
    EXPECT_EQ(game.hear(CS_Rebirth), CreateSocketBuf(std::uint8_t{4}, std::int64_t{9}).f_GetBuf());
}
}  // namespace

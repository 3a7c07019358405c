/*
 * Checks how a fight records the way back to its menu, and how experience turns into levels.
 * f_UpdateInfo writes the way into the shared RuntimeValues, so the loop sets a known one before
 * each fight.
 */
#include "core/PoolFixture.h"
#include "tables/HeroTables.h"

namespace {
TEST_F(PoolFixture, AFightKnowsItsWayBack) {
    using enum EM_Battle2MenuType;
    using Way = Battle2MenuProcessParam;
    auto& way = RuntimeValues::m_Battle2MenuProcessParam;
    const struct {
        FightType fight;
        Way back;
    } cases[] = {{eFight_DungeonElite, {Dungeon, {eFight_DungeonElite, 3, 4}}},
                 {eFight_LegionBattle, {LegionBattle, {3}}},
                 {eFight_Patrol, {Patrol, {}}},
                 {eFight_TrialTower, {BattleLose, {1}}}};  // left as it was
    for (const auto& [fight, back] : cases) {
        way = {BattleLose, {1}};
        // The elite dungeon keeps its fight type, the 3 and the 4, the legion battle just the 3.
        // The 5 shows up in none of the ways.
        RuntimeValues::m_CurBattleConfig.f_UpdateInfo(fight, 3, 4, 5);
        EXPECT_EQ(way.m_emType, back.m_emType) << fight;
        EXPECT_EQ(way.m_Params, back.m_Params) << fight;
    }
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_Arena);  // no chapter lends it a place
    EXPECT_EQ(RuntimeValues::m_CurBattleConfig.m_eBattleType, eFight_Arena);
    EXPECT_EQ(way.m_emType, Arena);
}

TEST_F(PoolFixture, ExperienceRaisesLevelsUpToTheHighest) {
    use(tables::m_CarLvUpSC, "4@,100|5@,100|6@,100");
    LevelExpInfo info;
    info.f_UpdateInfo(3, 90);
    // A row holds the price of reaching its level. 90 + 115 = 205 pays for levels 4 and 5 and
    // leaves 5.
    info.f_AddExp(115);
    EXPECT_EQ(info.m_iAddLv, 5);
    EXPECT_EQ(info.m_iAddExp, 5);
    info.f_AddExp(100);
    info.f_AddExp(1000);
    EXPECT_EQ(info.m_iAddLv, 6);
    EXPECT_EQ(info.m_iAddExp, 0) << "what is left over is lost";
    EXPECT_EQ(info.m_iTotalAddExp, 1215);
}
}  // namespace

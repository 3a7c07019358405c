/*
 * Checks by worked numbers how a hero's properties are stored, turned into fighting power and
 * summed from his card and his training. The last test fills small tables, changes one kind of
 * training at a time on the same hero and compares the whole list that f_Disp returns.
 */
#include "core/PoolFixture.h"
#include "heroes/RolePropertyTools.h"
#include "tables/EquipTables.h"
#include "tables/HeroTables.h"

namespace {
using enum RoleProperty::EM_RoleProperty;

// Prints what is not zero as "id:value ", so a property that should not be there fails the
// comparison too.
std::string list(const RoleProperty& property) {
    std::string text;
    for (int id = 1; id < End; ++id)
        if (const auto value = property.f_GetProperty(id)) text += fmt::format("{}:{} ", id, value);
    return text;
}

TEST(RolePropertyTest, HitPointsNeverFallBelowZero) {
    RoleProperty hero, wound;
    hero.f_AddProperty(Hp, 5'000'000'000);
    wound.f_AddProperty(Atk, -7);
    hero += wound;
    // This would leave -1,000,000,000. It is cut to 0 at once, not on reading, so the 3 added next
    // remains 3; attack may stay at -7. The ids 0 and End are ignored.
    hero.f_AddProperty(Hp, -6'000'000'000);
    hero.f_AddProperty(Hp, 3);
    hero.f_AddProperty(0, 9);
    hero.f_AddProperty(End, 9);
    EXPECT_EQ(list(hero), "1:-7 2:3 ");
}

TEST(RolePropertyTest, RatesRaiseThePower) {
    RoleProperty hero;
    for (const auto& [id, value] : {std::pair{Hp, 1001}, {Atk, 100}, {Def, 10}, {MDef, 20}})
        hero.f_AddProperty(id, value);
    EXPECT_EQ(hero.f_GetBattlePower(), 700);  // 250.25 + 300 + 50 + 100
    // Rates count in ten-thousandths: 5000 makes attack 150, worth 450 instead of 300, and the two
    // rates of 1000 add 10% each.
    hero.f_AddProperty(AddAtk, 5000);
    hero.f_AddProperty(CritR, 1000);
    hero.f_AddProperty(DodgeR, 1000);
    EXPECT_EQ(hero.f_GetBattlePower(), 1020);  // 850.25 and a fifth
}

TEST_F(PoolFixture, AHeroIsAsStrongAsAllThatWentIntoHim) {
    use(tables::m_CardSC, "1204@,Triệu Vân@,0@,5@,1@,2@,100@,1000@,10@,20@,10@,100@,1@,2");
    use(tables::m_CardEvolveSC,
        "120401@,1@,0@,0@,0@,0@,0@,@,@,11|120402@,2@,0@,0@,0@,0@,0@,@,@,12|120403@,3@,0@,0@,0@,0@,0@,@,@,11");
    use(tables::m_CardTalentSC, "11@,a@,1@,5@,300@,6@,400|12@,b@,2@,5@,9999");
    use(tables::m_AwakenCardSC, "1@,0@,0@,0@,0@,71@,72@,0@,0@,1@,7|2@,0@,0@,0@,0@,71@,73@,73@,0@,1@,1000");
    use(tables::m_AwakenEquipSC,
        "71@,@,0@,0@,@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,3@,1|72@,@,0@,0@,@,0@,0@,0@,0@,0@,0@,0@,0@,0@,"
        "0@,0@,0@,0@,4@,1|73@,@,0@,0@,@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,9@,1");
    use(tables::m_ArtifactSC, "3@,1@,2@,3@,4");
    use(tables::m_SkyDesnitySC, "0@,1@,1|1@,1@,100|2@,1@,200|3@,1@,400");

    CardPoolDT hero;
    hero.m_iTempleteId = 1204;
    hero.m_iLv = 11;
    EXPECT_EQ(list(f_Disp(hero)), "1:200 2:2000 3:20 4:40 ");
    hero.m_iEvolveId = 120402;
    // Steps 1 and 2 are reached. Talent 11 counts once, as step 3 is still ahead, and talent 12
    // with its 9999 adds nothing.
    EXPECT_EQ(list(f_Disp(hero)), "1:264 2:2644 3:26 4:52 5:300 6:400 ");
    hero.m_iEvolveId = 0;
    hero.m_iLvAwaken = 1;
    hero.m_iFlagAwaken = 10;  // the third slot
    // The finished row 1 gives 7 attack and its pieces 71 and 72; of row 2 only the third piece,
    // 73, counts.
    EXPECT_EQ(list(f_Disp(hero)), "1:207 2:2000 3:21 4:41 9:1 ");
    hero.m_iLvAwaken = hero.m_iFlagAwaken = 0;
    hero.m_ArtifactLv = 3;
    hero.uSkyDestinyLv = 2;
    RoleProperty worn;
    worn.f_AddProperty(Atk, 1000);
    // Attack is 200 + 1000 worn + 2 from the artifact + 100 + 200 from sky levels 1 and 2 = 1502.
    EXPECT_EQ(list(f_Disp(hero, worn)), "1:1502 2:2001 3:23 4:44 ");
}
}  // namespace

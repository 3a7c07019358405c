/*
 * Tests how equipment, refining stones, treasures and fragments are priced, chosen and counted,
 * using small tables written as text, where "|" parts the rows and "@," the columns. What the
 * player owns reaches the pools as server messages through game.say, so the pools run the same
 * handlers as in play. The tests then ask a pool or a free function for its answer, or read the
 * red dots that the messages have set off. Most of them depend on the order of messages, since a
 * later one builds on the stock that earlier ones left.
 */
#include "core/PoolFixture.h"
#include "core/data/UserData.h"
#include "equipment/EquipFragmentPool.h"
#include "equipment/EquipTools.h"
#include "equipment/TransmigrationTreasure.h"
#include "equipment/TreasureFragmentPool.h"
#include "heroes/CardPool.h"
#include "items/BaseGoodsPool.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"

namespace {
struct EquipmentTest : PoolFixture {
    // setLevel sends a hero of kind 1000, so that row has to be in the table before a test can
    // give the player a level.
    EquipmentTest() { use(tables::m_CardSC, "1000@,Lan@,1"); }

    // The player's hero has this level.
    void setLevel(int level) {
        CardPoolDT player;
        player.iId = 1;
        player.m_iTempleteId = 1000;
        player.m_iLv = level;
        game.say(SC_CardInit, kLoaded, 1, player);
    }
    void setMoney(int money) { game.say(SC_UserAttr, 1, UserAttrMsg{u8{eUserAttr_Money}, {money}}); }

    // Number and level can be chosen because both decide whether a stack may serve as a copy for
    // refining.
    static TreasurePoolDT treasure(std::int64_t id, int kind, int num = 1, int level = 1) {
        return {{id}, {kind}, {num}, i16(level), {}, {}};
    }
};

TEST_F(EquipmentTest, StrengtheningCostsByQualityAndEndsWithTheTable) {
    use(tables::m_EquipSC, "3000@,Kiếm@,0@,3@,@,1|3001@,Gỗ@,0@,1@,@,1");
    // A row holds the price of the step up to its level. A sword of quality 3 pays from the last
    // column, so three steps from level 1 cost 10 + 20 + 40 = 70.
    use(tables::m_EquipIntensifyConsumeSC, "2@,1@,10|3@,2@,20|4@,4@,40");
    EquipPoolDT sword{};
    sword.m_iTempleteId = 3000;
    // A price is all or nothing. Four steps from level 1 would need a row for level 5, so the
    // result is 0 and not the 70 of the first three. A 0 thus means either that the steps can't be
    // taken or that none were asked for, and callers can't tell these apart.
    const struct {
        int level, times, money;
    } cases[] = {{1, 1, 10}, {1, 3, 70}, {1, 4, 0}, {4, 1, 0}, {1, 0, 0}};
    for (const auto& [level, times, money] : cases) {
        sword.m_lvIntensify = level;
        EXPECT_EQ(f_GetEquipIntenCon(sword, times), money) << level << " " << times;
    }
    // Quality 1 has no price, although the row for level 2 exists.
    sword.m_iTempleteId = 3001;
    sword.m_lvIntensify = 1;
    EXPECT_EQ(f_GetEquipIntenCon(sword, 1), 0);

    // The limit follows the player's level at first, giving 2 at level 1. At level 30 the table
    // holds it back, and its three rows give 3.
    setLevel(1);
    EXPECT_EQ(f_GetEquipIntenMax(), 2);
    setLevel(30);
    EXPECT_EQ(f_GetEquipIntenMax(), 3);
}

TEST_F(EquipmentTest, TheStrongestStonesGoFirstAndReachWhatIsWanted) {
    // The last column is the worth of a stone: 10, 50, 200 and 1000.
    use(tables::m_BaseGoodsSC,
        "101@,@,0@,0@,@,0@,0@,@,0@,7@,10|102@,@,0@,0@,@,0@,0@,@,0@,7@,50|"
        "103@,@,0@,0@,@,0@,0@,@,0@,7@,200|104@,@,0@,0@,@,0@,0@,@,0@,7@,1000");
    // Stones are taken from the strongest down, and going over the need is allowed. For 1105 that
    // is 1000, then two of 50, then one of 10 for the last 5. For 120 out of fifties alone, a
    // third one covers the 20 left after two. For 400 the single 1000 goes, although two of 200
    // would fit exactly. A need below zero takes nothing.
    const struct {
        std::array<int, 4> owned;
        int need;
        std::array<int, 4> chosen;
    } cases[] = {
        {{9, 9, 9, 9}, 1260, {1, 1, 1, 1}}, {{0, 0, 0, 3}, 2100, {0, 0, 0, 3}},
        {{2, 2, 2, 2}, 1180, {0, 0, 1, 1}}, {{1, 2, 0, 1}, 1105, {1, 2, 0, 1}},
        {{9, 1, 0, 0}, 57, {1, 1, 0, 0}},   {{0, 3, 0, 0}, 120, {0, 3, 0, 0}},
        {{0, 0, 2, 1}, 400, {0, 0, 0, 1}},  {{9, 9, 9, 9}, -5, {0, 0, 0, 0}},
    };
    for (const auto& [owned, need, chosen] : cases) {
        // Loading replaces the stock, so the numbers of one case don't add to those of the next.
        game.say(SC_ItemInfo, kLoaded, 4, BaseGoodsPoolDT{{1}, {101}, {owned[0]}},
                 BaseGoodsPoolDT{{2}, {102}, {owned[1]}}, BaseGoodsPoolDT{{3}, {103}, {owned[2]}},
                 BaseGoodsPoolDT{{4}, {104}, {owned[3]}});
        // The answer keeps an entry for each of the four kinds, weakest first, with 0 for a kind
        // that isn't used. If one were left out, at() would throw.
        const auto stones = f_ChooseRefineStones(need);
        for (std::size_t kind = 0; kind < chosen.size(); ++kind)
            EXPECT_EQ(stones.at(kind).iNum, chosen[kind]) << need << ", stone " << kind;
    }
}

TEST_F(EquipmentTest, StarsGrowAndShowTheirChances) {
    use(tables::m_EquipSC, "3030@,Thương@,0@,5@,@,1@,0@,0@,1@,100@,10@,1@,3@,5@,20");
    use(tables::m_EquipUpStarSC,
        "303001@,3030@,@,1@,200@,0@,0@,0@,3000@,0@,0@,0@,0@,1@,320@,160|"
        "303002@,3030@,@,2@,400@,0@,0@,0@,3001@,0@,0@,0@,0@,1@,640@,320|"
        "303003@,3030@,@,3@,600@,0@,0@,0@,9500@,0@,0@,0@,0@,1@,960@,480");
    use(tables::m_TranslateLanguageSC,
        "1901@,@,least|1902@,@,low|1903@,@,middling|1904@,@,high|1905@,@,highest");
    EquipPoolDT spear{};
    spear.m_iTempleteId = 3030;
    spear.m_lvIntensify = 3;
    spear.m_lvRefine = 2;
    // The 126 is 100 at level 1, 10 for each of two further levels and 3 for each of two
    // refinements. A finished star adds both its last columns, 320 + 160 = 480 for the first. An
    // unfinished one adds its share of the first of these only: 100 of 400 experience gives a
    // quarter of 640, which is 160. After the third star no row follows, so the 100 experience
    // adds nothing. Luck counts towards the chance: with 149 the 3000 still reads as least, with
    // 150 as low.
    const struct {
        int stars, exp, luck;
        std::int64_t attack;
        const char* chance;
    } cases[] = {
        {0, 0, 149, 126, "least"},
        {0, 0, 150, 126, "low"},
        {1, 100, 0, 126 + 480 + 160, "low"},
        {3, 100, 0, 126 + 480 + 960 + 1440, "highest"},
    };
    for (const auto& [stars, exp, luck, attack, chance] : cases) {
        spear.m_sstars = stars;
        spear.m_sexpStars = exp;
        spear.m_slucky = luck;
        EXPECT_EQ(f_DispEquip(spear).f_GetProperty(RoleProperty::Atk), attack) << stars;
        EXPECT_EQ(f_GetStarSucRate(spear), chance);
    }
    // Two refinements at 20 each; this bonus is a property of its own and isn't part of the attack
    // above.
    EXPECT_EQ(f_DispEquip(spear).f_GetProperty(RoleProperty::AddAtk), 40);
}

TEST_F(EquipmentTest, TreasuresGrowByOthersThatNobodyUses) {
    use(tables::m_TreasureSC,
        "5002@,Châu@,0@,5@,@,7@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,900@,9|5004@,Phù@,0@,3@,@,5@,0@,0@,0@,0@,0@,0@,"
        "0@,0@,0@,0@,50|5020@,Ngọc@,0@,5@,@,5@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,900");
    use(tables::m_TreasureUpConsumeSC, "5001@,5@,2@,100");
    use(tables::m_TreasureRefineConsumeSC, "502001@,5020@,1@,105@,0@,40@,2");
    const auto& pool = *DataPool::m_TreasurePool;
    // Treasure 1 is the one to grow. Of its kind only stack 3 counts as a copy: treasure 1 can't
    // use up itself, and treasure 2 has already been raised to level 2.
    game.say(SC_TreasureInfo, kLoaded, 4, treasure(1, 5020), treasure(2, 5020, 1, 2), treasure(3, 5020),
             treasure(4, 5004));
    // This refers to an entry inside the pool, so the later messages change or add treasures and
    // don't load the pool anew.
    const auto& own = *DataPool::m_TreasurePool->f_GetForId(1);
    setMoney(100);
    EXPECT_FALSE(pool.f_CheckTreasureUpLevel(own)) << "50 of 100, and better treasures aren't food";
    EXPECT_FALSE(pool.f_CheckTreasureRefin(own)) << "one copy of two";

    game.say(SC_TreasureInfo, kChanged, 2, treasure(3, 5020, 2), treasure(4, 5004, 2));
    // The bead is worth 900 experience, and feeding costs as much money as it gives experience.
    // With 100 in hand only the two of stack 4 can be fed, 2 * 50 = 100, which is just what level
    // 2 needs.
    game.say(SC_TreasureInfo, kGained, 1, treasure(5, 5002));
    EXPECT_TRUE(pool.f_CheckTreasureUpLevel(own));
    ASSERT_EQ(pool.f_ChooseFood(own, 100).size(), 1U) << "a bead that he can't pay for stays";
    EXPECT_EQ(pool.f_ChooseFood(own, 100).front().treasure->iId, 4);
    EXPECT_TRUE(pool.f_CheckTreasureRefin(own));
    // One short of the 40 that refining costs, and far below the 100 for feeding.
    setMoney(39);
    EXPECT_FALSE(pool.f_CheckTreasureUpLevel(own));
    EXPECT_FALSE(pool.f_CheckTreasureRefin(own));

    setMoney(100);
    // The fifth place of the hero's gear now holds treasure 4. That leaves the bead as the only
    // food, and 100 doesn't pay for it.
    game.say(SC_FormationInfo, kLoaded, 1, TeamPoolDT{{eFormationPos_Main}, {1}, {0, 0, 0, 0, {4}}});
    EXPECT_FALSE(pool.f_CheckTreasureUpLevel(own)) << "what a hero wears isn't fed";
    setMoney(900);
    EXPECT_TRUE(pool.f_CheckTreasureUpLevel(own)) << "he can pay for the bead";

    use(tables::m_TransmigrationTreasureSC, "50301@,@,3");
    // Only a table has changed and no message has come, so the dot has to be counted again by
    // hand.
    f_CheckTransTreasureRedPoint();
    EXPECT_EQ(reddot(EM_ReddotMsgType::TransmigrationTreasure), 0);
    use(tables::m_TransmigrationTreasureSC, "50302@,@,2");
    f_CheckTransTreasureRedPoint();
    EXPECT_EQ(reddot(EM_ReddotMsgType::TransmigrationTreasure), 1);
}

TEST_F(EquipmentTest, RedDotsCountTheFragmentsThatAreEnough) {
    use(tables::m_EquipFragmentsSC, "4000@,Kiếm@,0@,3@,@,0@,0@,10");
    const auto stack = [](std::int64_t id, int num) { return EquipFragmentPoolDT{{id}, {4000}, {num}}; };
    const auto expect = [&](int count) { EXPECT_EQ(reddot(EM_ReddotMsgType::EquipBag_Fragment), count); };
    // A dot counts stacks, not the pieces they could make: 30 fragments are enough for three
    // swords but add one. The next message lets one stack pass 10 while another falls below it, so
    // the count stays at 2 only if both are looked at again.
    game.say(SC_EquipFragmentInfo, kLoaded, 3, stack(1, 9), stack(2, 10), stack(3, 30));
    expect(2);
    game.say(SC_EquipFragmentInfo, kChanged, 2, stack(1, 11), stack(2, 9));
    expect(2);
    game.say(SC_EquipFragmentRemove, std::int64_t{1});
    expect(1);
}

TEST_F(EquipmentTest, OneFragmentOfEachKindMakesATreasure) {
    use(tables::m_TreasureSC, "5020@,Ngọc");
    // The last column names the treasure that a fragment belongs to, so 5020 needs both kinds.
    use(tables::m_TreasureFragmentsSC,
        "1@,@,0@,0@,@,0@,0@,0@,0@,0@,0@,0@,5020|2@,@,0@,0@,@,0@,0@,0@,0@,0@,0@,0@,5020");
    auto& fragments = *DataPool::m_TreasureFragmentPool;
    const auto stack = [](int kind, int num) { return TreasureFragmentPoolDT{{kind}, {kind}, {num}}; };
    game.say(SC_TreasureFragmentInfo, kLoaded, 1, stack(1, 4));
    EXPECT_EQ(fragments.f_CheckTreasureCanMixMaxCount(5020), 0);
    EXPECT_EQ(reddot(EM_ReddotMsgType::TreasureCanFix), 0);
    // The scarcer kind sets the limit, min(4, 3) = 3, while the dot counts the treasure once.
    game.say(SC_TreasureFragmentInfo, kGained, 1, stack(2, 3));
    EXPECT_EQ(fragments.f_CheckTreasureCanMixMaxCount(5020), 3);
    EXPECT_EQ(reddot(EM_ReddotMsgType::TreasureCanFix), 1);
}

TEST_F(EquipmentTest, TheOneWhoAskedHearsHowManyLevelsThatBrought) {
    int levels = 0;
    auto& pieces = *DataPool::m_EquipPool;
    // Fifteen levels are asked for but the server may grant fewer, so the callback has to report
    // the 6 from the answer and not the number in the request.
    pieces.f_LevelUp(7, 15, {this, [&](const EquipIntensifyMsg& gain) { levels = gain.realTimes; }}, {});
    game.expect(CS_EquipIntensifyOneKey, std::int64_t{7}, std::int16_t{15});
    game.say(SC_EquipIntensify, EquipIntensifyMsg{{7}, u8{6}, u8{1}});
    EXPECT_EQ(levels, 6);
}
}  // namespace

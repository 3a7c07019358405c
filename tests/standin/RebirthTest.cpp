/*
 * Feeds a treasure in several meals and checks that its rebirth returns the worth of the food and
 * the money spent, using the realm directly.
 */
#include "items/Returns.h"
#include "standin/RealmFixture.h"
#include "tables/EquipTables.h"
#include "tables/HeroTables.h"

namespace {
using enum EM_ResourceType;

struct RebirthTest : RealmFixture {
    Player& player = makeRole("minh");

    // The id of the first stack of that kind, or 0 if he has none.
    std::int64_t own(int treasure) {
        for (const auto& each : player[kTreasures])
            if (each.m_iTempleteId == treasure) return each.iId;
        return 0;
    }
    // What the treasures in his bag are worth as food.
    int foodLeft() {
        // Adds number times experience for each stack. Comparing this worth, not the pieces,
        // allows the food to come back as other treasures.
        int exp = 0;
        for (const auto& each : player[kTreasures])
            exp += each.m_iNum * tables::m_TreasureSC.f_GetSC(each.m_iTempleteId)->iExp;
        return exp;
    }
};

TEST_F(RebirthTest, ATreasureGivesBackWhatWasFedToIt) {
    constexpr int kTreasure = 5020, kFood = 5001, kMeals = 3, kPortions = 5;
    player.give(Treasure, kTreasure, 1);
    // 3 meals of 5 portions are 15, exactly what the loop feeds.
    player.give(Treasure, kFood, kMeals * kPortions);
    player.give(Money, eUserAttr_Money, 100'000);
    player.give(Money, eUserAttr_Sycee, 100);
    player.commit();
    const int before = foodLeft(), money = player.money(eUserAttr_Money);
    std::array<i64, kPortions> food;
    for (int meal = 0; meal < kMeals; ++meal) {
        // Five portions come from one stack, so its id is repeated five times. It is looked up
        // anew for each meal.
        food.fill({own(kFood)});
        ASSERT_EQ(ask(player, CS_TreasureIntensify, own(kTreasure), food), OR_Succeed);
    }
    EXPECT_LT(foodLeft(), before);
    ASSERT_EQ(ask(player, CS_Rebirth, u8{std::uint8_t{8}}, own(kTreasure)), OR_Succeed);
    // The reborn treasure counts in both sums, so they are equal when the food's worth has come
    // back in full.
    EXPECT_EQ(foodLeft(), before);
    EXPECT_EQ(player.money(eUserAttr_Money), money);
}
}  // namespace

/*
 * Checks random ranges, reading numbers from text and the step to higher levels.
 */
#include <gtest/gtest.h>

#include "framework/util/zqMath.h"

namespace {
TEST(Numbers, ChanceStaysWithinItsBounds) {
    std::array<int, 3> seen{};
    // The upper bound is left out, so -1 and 0 occur but 1 doesn't. Adding 1 turns them into
    // indexes.
    for (int i = 0; i < 1000; ++i) ++seen.at(zqMath::f_GetRand(-1, 1) + 1);
    EXPECT_TRUE(seen[0] && seen[1] && !seen[2]);
    EXPECT_EQ(zqMath::f_GetRand(5, 5), 5);
    for (int i = 0; i < 1000; ++i) {
        const float chance = zqMath::f_GetRand(0.5F, 0.6F);
        ASSERT_TRUE(chance >= 0.5F && chance < 0.6F);
    }
}

TEST(Numbers, TextsAreCutToWholeNumbers) {
    // Fractions are cut towards zero, so -3.5 gives -3. What doesn't fit an int gives 0, not the
    // largest int.
    const std::pair<const char*, int> cases[] = {{"", 0},     {"gold", 0},    {"7", 7},
                                                 {"7.99", 7}, {" -3.5 ", -3}, {"2147483647", 2147483647},
                                                 {"3e9", 0},  {"nan", 0}};
    for (const auto& [text, number] : cases) EXPECT_EQ(zqMath::atoi(text), number) << text;
}

TEST(Numbers, LevelsTakeMoreAndMore) {
    EXPECT_EQ(zqMath::GetNextLevelData(1, 10, 0), std::pair(11, 333));
    // With 0 the answer is the level right above, 10 to 11; 3000 carries it to 26, whose number,
    // 3287, is past 3000.
    EXPECT_EQ(zqMath::GetNextLevelData(1, 10, 3000), std::pair(26, 3287));
    EXPECT_EQ(zqMath::GetNextLevelData(5, 98, 0), std::pair(99, 300000));
}
}  // namespace

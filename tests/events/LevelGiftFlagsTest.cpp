/*
 * Checks that a level's gift flag, once false, isn't raised again by a later true, while a true
 * one can still be cleared.
 */
#include "core/PoolFixture.h"
#include "events/LevelGiftFlags.h"

namespace {
TEST_F(PoolFixture, ALevelGiftPopsUpOnce) {
    CreatLocalDataLevelGift(12, true);
    CreatLocalDataLevelGift(15, false);
    CreatLocalDataLevelGift(15, true);
    EXPECT_EQ(f_GetLevelGiftFlags(), (std::map<int, bool>{{12, true}, {15, false}}));
    CreatLocalDataLevelGift(12, false);
    EXPECT_FALSE(f_GetLevelGiftFlags()[12]);
}
}  // namespace

#include <gtest/gtest.h>

#include "tables/DungeonTables.h"
#include "tables/SCPool.h"

// The row of a level is the last one in the file that doesn't lie above it, even where the file isn't sorted.
TEST(IdleReward, LevelsWithoutARowOfTheirOwnTakeOneBelow) {
    struct Case {
        std::string rows;
        int level;
        int id;  // 0: none
    };
    const std::string rising = "AFKConfig1#QW1@,1@,5@,24|2@,10@,8@,60|3@,20@,12@,90";
    const std::string falling = "AFKConfig1#QW1@,20@,12@,90|2@,10@,8@,60|3@,1@,5@,24";
    for (Case c : {Case{rising, 0, 0}, {rising, 5, 1}, {rising, 10, 2}, {rising, 99, 3}, {falling, 15, 3}}) {
        SCPool pool;
        pool.m_AFKConfigSC.f_LoadSCForData(c.rows);
        const AFKConfigDT* row = pool.m_AFKConfigSC.f_GetSCByLevel(c.level);
        EXPECT_EQ(row ? row->iId : 0, c.id) << c.rows << " at level " << c.level;
    }
}

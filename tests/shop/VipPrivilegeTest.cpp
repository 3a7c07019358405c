/*
 * Checks that VIP texts and the points needed for the next level come from the privilege table.
 */
#include "core/PoolFixture.h"
#include "shop/VipPrivilege.h"
#include "tables/ShopTables.h"

namespace {
TEST_F(PoolFixture, VipLevelsSayWhatTheyAreGoodFor) {
    const std::string rest = "@,1000@,1001@,1002@,1003@,1004@,1005@,1006@,1007@,1008@,1009@,1010@,1011@,1012";
    use(tables::m_VipPrivilegeSC,
        "1@,@,0@,10@,100@,999" + rest + "|3@,Mua 【x】 lần@,0@,0@,5|11@,Tỉ lệ 【x】@,0@,0@,1500");
    // Having exactly 10 points reaches level 1, so the next goal is 100.
    EXPECT_EQ(f_GetVipNeedExp(9), 10);
    EXPECT_EQ(f_GetVipNeedExp(10), 100);
    // A rate of 1500 is shown as 15%; level 0 has zeros in both rows and therefore no lines.
    EXPECT_EQ(f_GetVipDesc(1), (std::vector<std::string>{"Mua 5 lần", "Tỉ lệ 15%"}));
    EXPECT_TRUE(f_GetVipDesc(0).empty());
}
}  // namespace

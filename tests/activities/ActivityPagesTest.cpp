#include "activities/ActivityTab.h"
#include "activities/OpenServFundPool.h"
#include "standin/PlayedFixture.h"

namespace {
struct ActivityPagesTest : PlayedFixture {};

TEST_F(ActivityPagesTest, TheWelfareLeadsToTheFundBesideIt) {
    open(ActivityPageParam{EM_ActivityType::OpenWelfare});
    answer(CS_QBuyOpenServFund);
    answer(CS_QueryOpenServFund);
    // The tabs as they stand, and which one is open.
    const auto tabs = [this] {
        std::pair<std::string, std::string> names;
        for (const auto& tab : widget("ActivityPage/ActBtnItemParent")->children()) {
            names.first += tab->find("Act")->text() + "|";
            if (tab->find("Act")->isOn("chosen")) names.second = tab->find("Act")->text();
        }
        return names;
    };
    const auto before = tabs();
    EXPECT_EQ(before.second, tr(1286));
    touch("ActivityPage/ItemRoot/BtnTop");
    layOut();
    EXPECT_EQ(tabs(), std::pair(before.first, tr(1285)));
}
}  // namespace

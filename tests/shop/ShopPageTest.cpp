#include "shop/ShopPageParam.h"
#include "shop/ShowVipParam.h"
#include "standin/PlayedFixture.h"

namespace {
TEST_F(PlayedFixture, TablesLeadToAnyTabOfTheShops) {
    struct Way {
        std::string_view page;
        int tab;
        std::string shown;
    };
    for (const auto& [page, tab, shown] :
         {Way{ShowVipParam::page, 0, "PreBodyBg"}, Way{ShowVipParam::page, 2, "Pay"},
          Way{ShowVipParam::page, 3, "PayCoin"}, Way{ShowVipParam::page, 9, "PreBodyBg"},
          Way{ShopPageParam::page, 3, "ObjPropsContent"}, Way{ShopPageParam::page, 9, "ObjCardContent"}}) {
        open(PageCall::f_ByName(page, tab));
        EXPECT_TRUE(widget(fmt::format("{}/{}", page, shown))->shown()) << page << ' ' << tab;
        f_ClosePage(page);
    }
}
}  // namespace

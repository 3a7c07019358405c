/*
 * Opens the shop pages by name and tab number, as table rows do, and checks which part is shown.
 * An unknown tab such as 9 must end at the page's first part.
 */
#include "core/ui/UIMessageDef.h"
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

// Pay coins count for nothing until they are spent.
TEST_F(PlayedFixture, WhoHasBoughtPayCoinsIsLedToWhereHeSpendsThem) {
    open(ShowVipParam{EM_ShowVipTab::RechargeCoin});
    // The run with 0 coins comes first, to show that the broadcast alone doesn't switch the tab;
    // with 16 coins the same broadcast does.
    for (const int coins : {0, 16}) {
        player->give(EM_ResourceType::Money, eUserAttr_Coin, coins);
        tellGifts();
        uiMessages().f_Broadcast(UIMessageDef::UI_PAY_UPDATE_VIEW);
        app.advance(0.1);
        EXPECT_EQ(widget("ShowVip/Pay")->shown(), coins > 0);
    }
}
}  // namespace

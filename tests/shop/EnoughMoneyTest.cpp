/*
 * Checks where a player is led who can't pay, and that a purchase goes by what holds when he
 * confirms it. `EnoughMoneyTest` brings its own few tables and an empty page to start from, and
 * asks the helpers directly. The tests on `PlayedFixture` touch the real dialogs instead, and
 * change the price or the rest of the day's offer behind them.
 */
#include "core/PageFixture.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "items/BaseGoodsPool.h"
#include "shop/BuyPageParam.h"
#include "standin/PlayedFixture.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"
#include "toolkit/EnoughMoney.h"

namespace {
constexpr int kVigorPill = 201;

struct AnyPage : UIFramwork {};

struct EnoughMoneyTest : PageFixture {
    EnoughMoneyTest() {
        use(tables::m_BaseGoodsSC, "201@,Thuốc Tinh Lực@,0@,0@,@,0@,0@,@,0@,2@,10");
        use(tables::m_ShopResourceSC,
            "1@,1@,8@,Bạc@,1@,0@,0@,0@,0@,0@,0@,5;8|3@,2@,201@,Thuốc@,1@,0@,0@,0@,0@,0@,0@,0");
        use(tables::m_GetWaySC, "201@,2@,Thuốc@,UserInfoPage@,0@,Thẻ");
        // Comes after the tables have their rows, for the pools are set up from there on.
        DataPool::f_InitPool();
        pages.f_RegPage<AnyPage>("AnyPage");
        pages.f_RegProfab("AnyPage", write("Page {}"), "GameMain");
        open("AnyPage");
    }

    void have(EM_UserAttrType money, int number) {
        game.say(SC_UserAttr, 1, UserAttrMsg{{static_cast<std::uint8_t>(money)}, {number}});
    }
    // Whether he has been led there, from where he comes back.
    bool wasLedTo(std::string_view page) const {
        // Read before closing. The page is closed in either case, so the next check can't be met
        // by one that is still open from before.
        const bool was = isOpen(page);
        f_ClosePage(page);
        return was;
    }
};

TEST_F(EnoughMoneyTest, WhoIsShortIsLedToWhereThereIsMore) {
    have(eUserAttr_Vigor, 5);
    have(eUserAttr_Money, 5);
    // Having exactly 5 is enough for 5. With `false` he is only told the result, with `true` he is
    // led on as well.
    EXPECT_TRUE(f_IsEnoughMoney(eUserAttr_Vigor, 5, true));
    EXPECT_FALSE(f_IsEnoughMoney(eUserAttr_Vigor, 6, false));
    EXPECT_FALSE(isOpen("GetWayPage"));
    EXPECT_FALSE(f_IsEnoughMoney(eUserAttr_Vigor, 6, true));
    EXPECT_TRUE(wasLedTo("GetWayPage"));
    f_GetMoreMoney(eUserAttr_Money);
    EXPECT_TRUE(wasLedTo("BuyGoodOnekeyPage"));
    EXPECT_TRUE(tips().empty());
    EXPECT_FALSE(f_IsEnoughMoney(eUserAttr_Money, 6, true));
    EXPECT_TRUE(wasLedTo("BuyGoodOnekeyPage"));
    EXPECT_FALSE(f_IsEnoughMoney(eUserAttr_Fame, 1, true));
    // Lacking vigour has led him on without a tip, and so has asking for more silver. These two
    // come from the checks for silver and fame.
    EXPECT_EQ(tips(), (std::vector<std::string>{"Bạc không đủ！", "Danh vọng không đủ！"}));
    f_GetMoreMoney(eUserAttr_Sycee);
    EXPECT_TRUE(wasLedTo("PayTipPage"));

    // With two pills in his bag, he is led to use them and no longer to where he could get some.
    game.say(SC_ItemInfo, kLoaded, 1, BaseGoodsPoolDT{{1}, {kVigorPill}, {2}});
    f_GetMoreMoney(eUserAttr_Vigor);
    EXPECT_TRUE(wasLedTo("UseGoodOnekeyPage"));
    have(eUserAttr_Vigor, 195);
    app.advance(5);
    f_GetMoreMoney(eUserAttr_Vigor);
    EXPECT_FALSE(isOpen("UseGoodOnekeyPage")) << "one more would be more than he can hold";
    EXPECT_EQ(tips().size(), 1U);
}

TEST_F(EnoughMoneyTest, WhoHasLeftTheShopIsLedNowhere) {
    auto& shop = dynamic_cast<UIFramwork&>(*pages.f_GetUIHandler("AnyPage"));
    // The shop is closed for good in the second round, so the one that leaves must come last.
    for (const bool leaves : {false, true}) {
        EXPECT_FALSE(f_CheckEnoughWaste(shop, {{EM_ResourceType::Good, kVigorPill, 5}}));
        // The page opens only with the next step of time, which leaves him a moment to go.
        if (leaves) shop.f_Close();
        app.advance(1);
        EXPECT_EQ(wasLedTo("GetWayPage"), !leaves);
    }
}

TEST_F(PlayedFixture, NobodyPaysAnotherPriceThanHeHasRead) {
    int price = 50, paid = 0;
    // Declared before it is filled, because the question gets `ask` itself to put again when the
    // price has changed. The lambda refers to these locals, so they must outlive the dialog.
    Callback<> ask;
    ask = {this, [&] {
               f_AskToPay({.mContent = fmt::format("{} KNB?", price),
                           .mBtn1Label = "Mua",
                           .mBtn1ClickHandle = {this, [&] { paid += price; }},
                           .mBtn2Label = "Huỷ"},
                          ask);
           }};
    ask();
    // The dialog still says 50, so the first touch takes nothing and shows 100. The second one
    // pays that.
    price = 100;
    touch("PopupMenuPage/Btn1");
    EXPECT_EQ(paid, 0);
    EXPECT_EQ(widget("PopupMenuPage/Content")->text(), "100 KNB?");
    touch("PopupMenuPage/Btn1");
    EXPECT_EQ(paid, 100);
    EXPECT_FALSE(isOpen("PopupMenuPage"));
    ask();
    EXPECT_EQ(paid, 100) << "and is asked each time";
}

TEST_F(PlayedFixture, NobodyOrdersWhatTheDayHasNoMoreOf) {
    int left = 0, bought = 0;
    const auto offer = [&] {
        return BuyOffer{.resource = {EM_ResourceType::Good, kVigorPill, 1},
                        .moneyType = eUserAttr_Sycee,
                        .price = {1},
                        .canBuyTimes = left};
    };
    // Runs with -1 and then 1. Without any left, the touch buys nothing and the page stays; with
    // one left, it buys and closes.
    for (left = -1; left <= 1; left += 2) {
        open(BuyPageParam{offer, {this, [&](int) { ++bought; }}});
        touch("BuyPage/BtnConfirmBuy");
        EXPECT_EQ(bought, left > 0);
        EXPECT_EQ(isOpen("BuyPage"), left < 0);
    }
}
}  // namespace

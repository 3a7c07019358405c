#include "core/PoolFixture.h"
#include "core/data/UserData.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "framework/ui/zqUIManage.h"
#include "items/BaseGoodsPool.h"
#include "standin/PlayedFixture.h"
#include "toolkit/EnoughMoney.h"

namespace {
constexpr int kVigorPill = 201;

struct AnyPage : UIFramwork {};

struct EnoughMoneyTest : PoolFixture {
    zqUIManage& pages = zqUIManage::GetInstance();
    std::string name = fmt::format("Any{}", reinterpret_cast<std::uintptr_t>(this));

    EnoughMoneyTest() {
        use(tables().m_BaseGoodsSC, "201@,Thuốc Tinh Lực@,0@,0@,@,0@,0@,@,0@,2@,10");
        use(tables().m_ShopResourceSC,
            "1@,1@,8@,Bạc@,1@,0@,0@,0@,0@,0@,0@,5;8|3@,2@,201@,Thuốc@,1@,0@,0@,0@,0@,0@,0@,0");
        DataPool::f_InitPool();
        f_CreateCommonUI();
        pages.f_RegPage<AnyPage>(name);
        pages.f_RegProfab(name, write("Page {}"), "CommonUI");
        f_OpenPage(name);
    }
    ~EnoughMoneyTest() override { pages.f_Clear(); }

    void have(EM_UserAttrType money, int number) {
        game.say(SC_UserAttr, 1, UserAttrMsg{{static_cast<std::uint8_t>(money)}, {number}});
    }
    UIFramwork& page() { return dynamic_cast<UIFramwork&>(*pages.f_GetUIHandler(name)); }
    // None of these pages is built here, so the log names the one that was asked for.
    std::string opened() {
        const std::string line = lines.empty() ? "" : lines.back();
        lines.clear();
        return line.substr(line.find_last_of("到") + 1);
    }
};

TEST_F(EnoughMoneyTest, WhoIsShortIsLedToWhereThereIsMore) {
    have(eUserAttr_Vigor, 5);
    have(eUserAttr_Money, 5);
    opened();
    EXPECT_TRUE(f_IsEnoughMoney(eUserAttr_Vigor, 5, true));
    EXPECT_FALSE(f_IsEnoughMoney(eUserAttr_Vigor, 6, false));
    EXPECT_EQ(opened(), "");
    EXPECT_FALSE(f_IsEnoughMoney(eUserAttr_Vigor, 6, true));
    EXPECT_EQ(opened(), "GetWayPage");
    f_GetMoreMoney(eUserAttr_Money);
    EXPECT_EQ(opened(), "BuyGoodOnekeyPage");
    f_GetMoreMoney(eUserAttr_Sycee);
    EXPECT_EQ(opened(), "PayTipPage");

    game.say(SC_ItemInfo, kLoaded, 1, BaseGoodsPoolDT{{1}, {kVigorPill}, {2}});
    opened();
    f_GetMoreMoney(eUserAttr_Vigor);
    EXPECT_EQ(opened(), "UseGoodOnekeyPage");
    have(eUserAttr_Vigor, 195);
    opened();
    f_GetMoreMoney(eUserAttr_Vigor);
    EXPECT_EQ(opened(), "LabelTipPage") << "one more would be more than he can hold";
}

TEST_F(PlayedFixture, NobodyPaysAnotherPriceThanHeHasRead) {
    int price = 50, paid = 0;
    Callback<> ask;
    ask = {this, [&] {
               f_AskToPay({.mContent = fmt::format("{} KNB?", price),
                           .mBtn1Label = "Mua",
                           .mBtn1ClickHandle = {this, [&] { paid += price; }},
                           .mBtn2Label = "Huỷ"},
                          ask);
           }};
    ask();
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
}  // namespace

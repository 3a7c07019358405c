#include <deque>

#include "core/ui/CommonParams.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "events/RankGiftPool.h"
#include "events/TimeDiscountPool.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionShopPools.h"
#include "pvp/CrossScores.h"
#include "shop/CurrencyShopPools.h"
#include "shop/EventOfferParams.h"
#include "shop/EveryDayHotSalePool.h"
#include "shop/ShopCommonParam.h"
#include "shop/ShopGiftPool.h"
#include "shop/ShopMutiParam.h"
#include "shop/ShopPageParam.h"
#include "shop/ShopResourcePool.h"
#include "shop/ShowVipParam.h"
#include "standin/Patience.h"
#include "standin/PlayedFixture.h"
#include "tools/Touch.h"

namespace {
// Where something is sold, and what is touched to buy it.
struct Counter {
    PageCall page;
    std::string goods;  // the list of them; the first that he can buy is bought
    int command;
    EM_UserAttrType money;
    std::string sure = {};  // the page that asks him how many, or whether he means it
    bool isRare = false;    // there are only two things, each for one day
};
const std::vector<Counter>& counters() {
    const auto currency = [](EM_ShopMutiType shop, int command, EM_UserAttrType money,
                             const std::string& sure = {}) {
        return Counter{ShopMutiParam{shop}, "ShopMutiCommonPage/UIGridParent", command, money, sure};
    };
    const auto drawn = [](EM_ShopCommonType shop, EM_UserAttrType money) {
        return Counter{ShopCommonParam{shop}, "ShopCommonPage/Goods", CS_ShopRandBuy, money};
    };
    static const std::vector<Counter> all{
        {ShopPageParam{eShop_Props}, "ShopPage/PropItemParent", CS_ShopResourceBuy, eUserAttr_Sycee,
         "BuyGoodOnekeyPage"},
        {ShopPageParam{eShop_Packs}, "ShopPage/PacksItemParent", CS_ShopGiftBuy, eUserAttr_Sycee},
        drawn(eShopCommon_Card, eUserAttr_GeneralSoul),
        drawn(eShopCommon_Awaken, eUserAttr_GodSoul),
        currency(eShopMuti_Reputation, CS_Reputation, eUserAttr_Fame),
        currency(eShopMuti_Reputation, CS_Reputation, eUserAttr_Money),
        currency(eShopMuti_Legion, CS_LegionShop, eUserAttr_LegionContribution),
        currency(eShopMuti_RunningMan, CS_RunningManShopBuy, eUserAttr_Prestige),
        currency(eShopMuti_BattleFeatShop, CS_BattleFeatBuy, eUserAttr_BattleFeat, "BuyPage"),
        currency(eShopMuti_CrossServerBattle, CS_ShopCrossServBuy, eUserAttr_CrossServerScore),
        currency(eShopMuti_ChaosBattle, CS_ShopChaosBuy, eUserAttr_ChaosScore),
        {"EveryDayHotSalePage", "EveryDayHotSalePage/ItemParent", CS_EveryDayHotSaleBuy, eUserAttr_Sycee},
        {ShowVipParam{EM_ShowVipTab::Recharge}, "ShowVip/Packs", CS_RechargeCoin, eUserAttr_Coin,
         "PopupMenuPage"},
        {TripleMoneyParam{4}, "TripleMoneyPage/Packs", CS_RechargeTripleMoney, eUserAttr_Coin,
         "PopupMenuPage", true},
        {UIPageName::RankGiftPage, "RankGiftPage/GridContentParent", CS_RankGift, eUserAttr_Sycee, "", true},
        {UIPageName::TimeDiscountPage, "TimeDiscountPage/Items", CS_DiscountProp, eUserAttr_Sycee},
    };
    return all;
}

struct PaidAsShownTest : PlayedFixture, testing::WithParamInterface<Counter> {
    const Counter* counter = &GetParam();

    std::deque<int> asked;  // and not answered yet

    PaidAsShownTest() {
        game.answers.erase(CS_AfterGame);
        constexpr int kFirst = 10'002, kOfRelation = 40'000, kLast = 46'000;
        for (int command = kFirst; command < kLast; ++command) {
            auto& server = command < kOfRelation ? static_cast<ScriptedServer&>(game) : relation;
            server.answers.try_emplace(command, [this, command] { asked.push_back(command); });
        }
        game.answers[CS_UserLogin] = [this, logIn = game.answers[CS_UserLogin]] {
            asked.clear();  // it was lost with the line
            logIn();
        };
        at(BaseTools::time_t2DateTime(realm->now()));
        GameTools::OpenSeverTime = player->serverOpened();
    }
    ~PaidAsShownTest() override { GameTools::OpenSeverTime = 0; }

    void answerNext() {
        if (asked.empty()) return;
        const int command = asked.front();
        asked.pop_front();
        answer(command);
    }
    void answerAsked() {
        while (!asked.empty()) answerNext();
    }
    // Answers whatever the client asks, until the player waits for nothing.
    void answerAll() {
        EXPECT_TRUE(comesTrue([this] {
            app.advance(0.1);
            answerAsked();
            return !isOpen("WaitTipPage");
        }));
    }
    void enter() {
        for (const int money : {eUserAttr_Sycee, eUserAttr_Coin, eUserAttr_GeneralSoul, eUserAttr_GodSoul,
                                eUserAttr_Fame, eUserAttr_LegionContribution, eUserAttr_Prestige,
                                eUserAttr_BattleFeat, eUserAttr_CrossServerScore, eUserAttr_ChaosScore})
            player->give(EM_ResourceType::Money, money, 100'000);
        tellGifts();
        open(counter->page);
        answerAll();
    }
    int money() const {  // what is drawn may cost sycee or silver, too
        const bool isDrawn = counter->command == CS_ShopRandBuy;
        return player->money(counter->money) +
               (isDrawn ? player->money(eUserAttr_Sycee) + player->money(eUserAttr_Money) : 0);
    }
    static int numberIn(const std::string& text) {
        std::string digits;
        std::ranges::copy_if(text, std::back_inserter(digits),
                             [](unsigned char c) { return std::isdigit(c); });
        return BaseTools::atoi(digits);
    }

    Point finger;  // where he has touched last
    void decide(const std::string& button) {
        layOut();
        finger = f_GetCentre(*widget(button));
        touch(button);
    }
    // Touches the first thing that he can buy. Gives the price that he has read at last, and its name.
    struct Read {
        int price;
        std::string name;
    };
    Read touchGoods() {
        layOut();
        for (int place = 0;; ++place) {
            const auto cell = fmt::format("{}/{}/", counter->goods, place);
            const bool isPaid = counter->page.name == UIPageName::TripleMoneyPage;
            const std::string button = isPaid ? "BtnPayType" : "BtnBuy";
            const auto buy = widget(cell + button);
            if (!buy) return ADD_FAILURE() << "nothing is on sale", Read{};
            if (!buy->active() || buy->isOn("grey")) continue;
            const auto coin = f_GetMoneySpriteName(eUserAttr_Money);  // few things cost silver
            if (counter->money == eUserAttr_Money && widget(cell + "Price1")->text("sprite") != coin)
                continue;
            Read read{numberIn(isPaid ? buy->text() : widget(cell + "Price1")->text()),
                      isPaid ? "" : widget(cell + "Icon")->text("name")};
            decide(cell + button);
            if (counter->sure.empty()) return read;
            const bool asksHowMany = counter->sure != PopupMenuParams::page;
            if (asksHowMany) read.price = numberIn(widget(counter->sure + "/LabelPrice")->text());
            decide(counter->sure + (asksHowMany ? "/BtnConfirmBuy" : "/Btn1"));
            return read;
        }
    }
    void buyAsShown() {
        app.advance(.3);
        if (isOpen("GainAwardShowPage")) touch("GainAwardShowPage/BtnClose");  // what a lost answer was about
        const int before = money();
        const auto [price, name] = touchGoods();
        answerAll();
        EXPECT_EQ(before - money(), price) << name;
        std::string gains;
        if (isOpen("GainAwardShowPage")) {
            for (const auto* list : {"GainAwardShowPage/RareItemGrid", "GainAwardShowPage/CommonItemGrid"})
                for (const auto& cell : widget(list)->children())
                    gains += cell->find("Icon")->text("name") + "; ";
            touch("GainAwardShowPage/BtnClose");
        }
        EXPECT_TRUE(counter->command != CS_ShopRandBuy || gains.find(name) != gains.npos) << name << gains;
    }
    // The server begins the day before the client, and sells something at once.
    void startNextDay() {
        constexpr int kOnTheWay = 5;
        realm->ahead += BaseTools::kDay - BaseTools::f_GetSecondOfDayByTime(realm->now()) + 1;
        at(BaseTools::time_t2DateTime(realm->now() - kOnTheWay));
        touchGoods();
        answerAll();
        if (isOpen("GainAwardShowPage")) touch("GainAwardShowPage/BtnClose");
        app.advance(10);
        tellGifts();
        answerAll();
    }
};

TEST_P(PaidAsShownTest, WhateverBecomesOfTheLine) {
    enter();
    touchGoods();
    lose(counter->command);
    comeBack();
    answerAll();
    buyAsShown();
    if (counter->isRare) return;

    const int before = money();
    const int price = touchGoods().price;
    app.advance(9);
    touch("WaitTipPage/BtnCancel");
    touchGoods();
    app.advance(31);  // the player is told that nobody knows what has become of it
    answerAll();
    EXPECT_EQ(before - money(), price) << "for it is the same";
    buyAsShown();

    startNextDay();
    buyAsShown();
}

// The answer to a purchase is lost, and he goes on touching until he is back, and for a moment more.
TEST_P(PaidAsShownTest, AThumbThatCannotWaitBuysOnce) {
    enter();
    const auto goOn = [this](int times) {
        for (; times > 0; --times) {
            app.advance(0.12);
            app.press(finger, true);
            app.release(finger);
        }
    };
    const int before = money();
    const int price = touchGoods().price;
    lose(counter->command);
    goOn(4);
    comeBack();
    goOn(6);  // the server takes its time
    for (int free = 0; free < 5; free = isOpen("WaitTipPage") ? 0 : free + 1) {
        answerNext();
        goOn(1);
    }
    answerAll();
    EXPECT_EQ(before - money(), price);
}

// The server is near, and what it gives him comes with its answer or 30 ms later.
TEST_P(PaidAsShownTest, ASecondQuickTouchBuysNothing) {
    enter();
    for (const double late : {0.03, 0.0}) {
        behind = late;
        const int before = money();
        const int price = touchGoods().price;
        EXPECT_TRUE(comesTrue([this] {
            app.advance(0.01);
            return !asked.empty();
        }));
        answerAsked();
        app.press(finger, true);
        app.release(finger);
        answerAll();
        EXPECT_EQ(before - money(), price) << late;
        if (counter->isRare) return;
        app.advance(.3);  // until he has seen what has come
        if (isOpen("GainAwardShowPage")) touch("GainAwardShowPage/BtnClose");
    }
}
INSTANTIATE_TEST_SUITE_P(Each, PaidAsShownTest, testing::ValuesIn(counters()), [](const auto& shop) {
    return fmt::format("{}{}", shop.param.page.name, shop.index);
});
}  // namespace

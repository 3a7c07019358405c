/*
 * Shows one of several shops, each with a currency of its own, on a page with up to four tabs.
 * f_RegEvent takes the shop's look from the parameter, f_Ask has the shop loaded, and f_Show fills
 * the grid with the goods behind the current tab. A click on a card runs through choose, which
 * checks the price and in one shop asks how many, to buy. look_ and tab_ decide what everything
 * else works on, so look_ must be set before shop() or goodsBehind() is called.
 */
#include <algorithm>

#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "guild/LegionInfor.h"
#include "pvp/CrossScores.h"
#include "shop/BuyPageParam.h"
#include "shop/CurrencyShop.h"
#include "shop/ShopMutiParam.h"
#include "toolkit/EnoughMoney.h"

namespace {
constexpr int kNotLoaded = 386, kNotBought = 387, kSoldOut = 390, kJoinGuild = 1214;

// A tab, and the shelf behind it in each shop; 0: that shop has none.
constexpr std::array kTabs{"BtnShop", "BtnPurpleEquip", "BtnRedEquip", "BtnAward"};
using Shelves = std::array<int, kTabs.size()>;

struct Look {
    EM_ShopMutiType type;
    std::string title, hint;
    std::vector<int> money;
    // A shop that names no shelves gets 1, 0, 0, 0, which leaves it the first tab alone. Goods
    // whose table has no shelves count as shelf 1 and so end up there.
    Shelves shelves = {1};
};
Look lookOf(EM_ShopMutiType type) {
    const std::vector<int> money{eUserAttr_Sycee, eUserAttr_Money};
    const auto with = [money](std::initializer_list<int> own) {
        auto all = money;
        all.insert(all.end(), own);
        return all;
    };
    switch (type) {
        case eShopMuti_Reputation:
            return {type, tr(1545), tr(388), with({eUserAttr_Fame, eRedBattleToken}), {1, 0, 0, 2}};
        case eShopMuti_Legion:
            return {type, tr(1548), tr(1552), with({eUserAttr_LegionContribution}), {1, 0, 0, 3}};
        case eShopMuti_RunningMan:
            return {type, tr(1547), tr(391), with({eUserAttr_Prestige, eRedEquipElite}), {1, 2, 3, 4}};
        case eShopMuti_BattleFeatShop:
            return {type, tr(1546), tr(392), with({eUserAttr_BattleFeat, eRedBattleToken})};
        case eShopMuti_CrossServerBattle:
            return {type, tr(1549), tr(393), with({eUserAttr_CrossServerScore})};
        case eShopMuti_ChaosBattle:
            return {type, "Tiệm Thí Luyện", "Chào mừng đến Tiệm Thí Luyện, hãy mua tùy thích",
                    with({eUserAttr_ChaosScore})};
    }
    // ShopMutiParam::f_From casts whatever number it is given, so a wrong one gets as far as this.
    throw std::out_of_range("there is no such shop");
}

// A shop for what the player wins in one part of the game.
class ShopMutiCommonPage : public PageWith<ShopMutiParam> {
    void f_CustomAwake() override {
        for (std::size_t tab = 0; tab < kTabs.size(); ++tab)
            f_RegClickEvent(kTabs[tab], &ShopMutiCommonPage::openShelf, tab);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void f_RegEvent() override {
        look_ = lookOf(f_Param().type);
        tab_ = 0;
        f_ShowMoney(look_.money);
        f_GetObject("UIGridParent")->scrollTo(0);
        // Comes last: seek needs look_ to find the goods, and it replaces the tab and the scroll
        // position set above.
        if (f_Param().goods) seek(f_Param().goods);
    }
    void f_Ask() override { shop().f_ShopInit(f_Told(&ShopMutiCommonPage::f_Show, Failed{tr(kNotLoaded)})); }
    // Compares the id of the thing sold, not that of the shop's row. The first tab that has it
    // wins; if none does, the page stays on the first tab.
    void seek(int wanted) {
        for (std::size_t tab = 0; tab < kTabs.size(); ++tab) {
            const auto goods = goodsBehind(tab);
            const auto found =
                std::ranges::find(goods, wanted, [](const ShopGoods& each) { return each.goods.iId; });
            if (found == goods.end()) continue;
            // Must come before the scrolling below, since openShelf itself goes back to the top.
            openShelf(tab);
            return f_GetObject("UIGridParent")->scrollTo(static_cast<int>(found - goods.begin()));
        }
    }
    void openShelf(std::size_t tab) {
        tab_ = tab;
        f_GetObject("UIGridParent")->scrollTo(0);
        f_Show();
    }
    void f_Show() override {
        if (look_.type == eShopMuti_Legion && !DataPool::m_LegionInfor->m_Self().legionId) {
            Ui_Trip(tr(kJoinGuild));
            return f_Close();
        }
        f_SetText("ShopTitle", look_.title);
        f_SetText("LabelHint", look_.hint);
        for (std::size_t tab = 0; tab < kTabs.size(); ++tab)
            f_SetActive(kTabs[tab], !goodsBehind(tab).empty());
        const auto goods = goodsBehind(tab_);
        // An award shelf of the guild runs empty once its last award is bought. The check for tab_
        // > 0 ends the recursion: openShelf(0) comes back here, and an empty first shelf is simply
        // shown empty.
        if (goods.empty() && tab_ > 0) {
            Ui_Trip(tr(kSoldOut));
            return openShelf(0);
        }
        f_GetObject(kTabs[tab_])->setChecked(true);
        f_Fill("UIGridParent", goods, &ShopMutiCommonPage::showGoods);
    }
    void showGoods(UIPart& card, const ShopGoods& goods) {
        f_ShowGoods(card, goods);
        card.f_RegClickEvent("BtnBuy", &ShopMutiCommonPage::choose, goods);
    }

    CurrencyShop& shop() const { return f_GetCurrencyShop(look_.type); }
    // The guild doesn't show awards that the player has had.
    std::vector<ShopGoods> goodsBehind(std::size_t tab) const {
        auto goods = shop().f_GetGoods();
        const bool hidesSoldOut = look_.type == eShopMuti_Legion && tab > 0;
        std::erase_if(goods, [&](const ShopGoods& each) {
            // In the arena shop, the tab BtnAward is number 3, and shelves[3] is 2, so it keeps
            // goods with iStoreTabNo 2. A shelf of 0 finds nothing as long as no row uses 0.
            return each.iStoreTabNo != look_.shelves[tab] || (hidesSoldOut && each.times >= each.limit);
        });
        return goods;
    }

    void choose(const ShopGoods& goods) {
        const auto price = goods.f_GetPrice();
        if (!f_CheckEnoughWaste(*this, price)) return;
        // Goods without a price must take this way in the battle feat shop too, because the offer
        // below reads price[0].
        if (look_.type != eShopMuti_BattleFeatShop || price.empty()) return buy(goods.iId, 1);
        // Captures goods and price by value, since the lambda is used after choose has returned.
        const auto offer = [=]() -> BuyOffer {
            const auto& [type, id, number] = goods.goods;
            return {.resource = {type, id, number},
                    .moneyType = price[0].mResourceId,
                    .price = {price[0].mResourceNum},
                    .besides = price.size() > 1 ? std::optional(price[1]) : std::nullopt};
        };
        f_OpenPage(BuyPageParam{offer, f_Later<int>(&ShopMutiCommonPage::buy, goods.iId)});
    }
    void buy(int id, int count) { shop().f_Buy(id, count, f_AnswerGains(Failed{tr(kNotBought)})); }

    Look look_;
    std::size_t tab_ = 0;
};

const PageOf<ShopMutiCommonPage> page(ShopMutiParam::page);
}  // namespace

/*
 * Shows a shop whose goods are drawn by the server, for heroes or for the other kind, and lets the
 * player buy them or have new ones drawn. The page asks ShopStorePool for the draw and shows an
 * empty tip until there is one. A tick each second renews the countdown to the next free draw and
 * asks again when it runs out. What the page draws or sends is read from the pool at that moment,
 * so it holds no copy that could grow old.
 */
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "heroes/CardPool.h"
#include "shop/RechargePool.h"
#include "shop/ShopCommonParam.h"
#include "shop/ShopGoods.h"
#include "tables/ShopTables.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kKeeper = 11071;
constexpr int kFree = 410, kFull = 411, kCosts = 415, kComesBack = 416, kPaid = 419, kBagFull = 420;
constexpr int kNotBought = 412, kNoneLeft = 413, kNotRefreshed = 414;

// Six goods, drawn by lot. The player buys what he likes, and has others drawn.
class ShopCommonPage : public WithList<PageWith<ShopCommonParam>> {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnFresh", &ShopCommonPage::refresh);
        f_SetRole("Role", {.model = kKeeper});
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void f_RegEvent() override {
        const bool isForHeroes = type() == eShopCommon_Card;
        f_SetText("ShopTitle", tr(isForHeroes ? 1543 : 1544));
        f_ShowMoney({eUserAttr_Sycee, eFreshToken, isForHeroes ? eUserAttr_GeneralSoul : eUserAttr_GodSoul});
        f_Every(1, &ShopCommonPage::countDown);
    }
    void f_Show() override {
        const auto* shop = drawn();
        f_SetActive("Goods", shop != nullptr);
        f_SetActive("Draws", shop != nullptr);
        f_ShowEmptyTip("NotDrawn", !shop);
        if (!shop) return;
        // Empty slots are skipped but the slot numbers are kept, because buying goes by slot: with
        // goods in 0, 2 and 5, the second card buys slot 2.
        std::vector<int> slots;
        for (int slot = 0; std::cmp_less(slot, shop->goodsId.size()); ++slot)
            if (shop->f_GetGoods(slot)) slots.push_back(slot);
        f_Fill("Goods", slots, &ShopCommonPage::showGoods);

        const auto& rules = *shop->m_ShopRandDT();
        const auto limit = type() == eShopCommon_Card ? eVip_ShopGodGeneralRefresh : eVip_AwakenShopRefresh;
        f_SetText("LabelHint", tr(kCosts) + fmt::format("{} ", rules.iCoinNum) +
                                   ResourceCommonDT(EM_ResourceType::Money, rules.iCoin, 1).mName +
                                   tr(kComesBack));
        f_SetText("LabelPropFreshTimesLeft",
                  fmt::format("{}{}/{}", tr(kPaid), int{shop->propFreshTimes},
                              DataPool::m_RechargePool->f_GetCurLvVipPriValue(limit)));
        // A token goes before coins. With enough tokens the price is shown in tokens, even if the
        // coins would do; without them, 80 coins against an iCoinNum of 50 show a price of 50
        // coins. If neither is enough, the token price is shown.
        const bool takesCoins = !hasToken(rules) && f_GetMoneyNum(rules.iCoin) >= rules.iCoinNum;
        // While a free draw is left, nothing is paid and the price is hidden.
        f_SetActive("Price", shop->freeTimes < 1);
        f_SetWhyNot("BtnFresh", "", shop->freeTimes > 0 || takesCoins || hasToken(rules));
        f_SetSprite("Price", f_GetMoneySpriteName(takesCoins ? rules.iCoin : eFreshToken));
        f_SetText("Price", takesCoins ? rules.iCoinNum : rules.iItemNum);
        showTime();
    }
    void showGoods(UIPart& card, int slot) {
        const auto& goods = *drawn()->f_GetGoods(slot);
        // Each slot sells once per draw, so the limit is 1 and the times tell whether it has been
        // bought.
        f_ShowGoods(card, {.iId = slot,
                           .goods = goods.goods,
                           .aPrice = {goods.cost},
                           .times = drawn()->CheckHasBuy(slot),
                           .limit = 1,
                           .iRefreshType = -1});
        card.f_RegClickEvent("BtnBuy", &ShopCommonPage::buy, slot);
    }
    void showTime() {
        f_SetText(
            "LabelTimesLeft",
            fmt::format("{}{}/{}{}", tr(kFree), int{drawn()->freeTimes}, drawn()->m_ShopRandDT()->iFreeTimes,
                        isFull()
                            ? tr(kFull)
                            : fmt::format(" [good]({})[-]", GameTools::f_GetStringBySecond(secondsLeft()))));
    }
    bool isFull() const { return drawn()->freeTimes >= drawn()->m_ShopRandDT()->iFreeTimes; }
    // A lastTime of 1000 and an iFreeCD of 600 end at 1600, which is 400 seconds away at 1200. The
    // sum is made in 64 bits, so it can't overflow a 32-bit time.
    int secondsLeft() const {  // until the next free one
        return GameTools::f_GetSecondsUntil(std::int64_t{drawn()->lastTime} +
                                            drawn()->m_ShopRandDT()->iFreeCD);
    }

    EM_ShopCommonType type() const { return f_Param().type; }
    // Gives null until the pool has the shop and its ShopRandDT row. The helpers below use the
    // result unchecked, so f_Show and countDown test it first.
    const ShopStorePoolDT* drawn() const {
        const auto* shop = DataPool::m_ShopStorePool->f_GetForId(type());
        return shop && shop->m_ShopRandDT() ? shop : nullptr;
    }
    bool hasToken(const ShopRandDT& rules) const {
        return f_GetGoodNum(EM_ResourceType::Good, rules.iItem) >= rules.iItemNum;
    }

    void f_Ask() override { DataPool::m_ShopStorePool->f_GetShopRandInfo(type(), f_AnswerList()); }
    void countDown() {
        if (!drawn()) return;
        showTime();
        // A full store of free draws has nothing to wait for. f_IsListTold holds back further
        // questions while the list is still being told, as this runs each second.
        if (!isFull() && !secondsLeft() && f_IsListTold()) f_AskAgain();
    }
    void buy(int slot) {
        const auto& goods = *drawn()->f_GetGoods(slot);
        // Heroes alone need room in the general bag. This and the price are checked before the
        // request, so a purchase that can't be made stops here with its own message.
        const bool isHero = static_cast<EM_ResourceType>(goods.goods.iType) == EM_ResourceType::Card;
        const int room = DataPool::m_RechargePool->f_GetCurLvVipPriValue(eVip_GeneralBag);
        if (isHero && DataPool::m_CardPool->f_Count() > room) return Ui_Trip(tr(kBagFull));
        if (!f_CheckEnoughWaste(*this, {{goods.cost.iType, goods.cost.iId, goods.cost.iNum}})) return;
        DataPool::m_ShopStorePool->f_ShopRandBuy(type(), slot, f_AnswerGains(Failed{tr(kNotBought)}));
    }
    // Goes ahead if a free draw, enough tokens or enough coins are there; otherwise it leads the
    // player to more tokens. The request names just the shop, so what is used up isn't chosen
    // here.
    void refresh() {
        const auto& rules = *drawn()->m_ShopRandDT();
        if (drawn()->freeTimes < 1 && !hasToken(rules) && f_GetMoneyNum(rules.iCoin) < rules.iCoinNum)
            return f_GetMoreMoney(eFreshToken);
        DataPool::m_ShopStorePool->f_ShopRandRefresh(
            type(),
            f_Answer(&ShopCommonPage::f_Show, Failed{tr(kNotRefreshed), {{eOR_TimesLimit, kNoneLeft}}}));
    }
};

const PageOf<ShopCommonPage> page(ShopCommonParam::page);
}  // namespace

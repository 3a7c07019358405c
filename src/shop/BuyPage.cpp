/*
 * Asks how many of a thing the player buys and shows what that costs. Each f_Show() fetches the
 * offer anew into offer_, from which the limits, the total and the texts are worked out; a changed
 * count leads back to f_Show(). confirm() passes the count to f_Buy(), which calls back whoever
 * opened BuyPage, while BuyGoodOnekeyPage sends the purchase to the shop itself. For the latter,
 * f_From() turns an id of the shop into the same kind of offer.
 */
#include <optional>

#include "core/data/Currency.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "shop/BuyGoodOnekeyParam.h"
#include "shop/BuyPageParam.h"
#include "shop/PayTipParam.h"
#include "shop/ShopResourcePool.h"
#include "toolkit/EnoughMoney.h"

namespace {
// Also ends the counting in mostPaid() when the price alone wouldn't.
constexpr int kMostAtOnce = 999;
constexpr int kHeld = 1661;     // "Có: "
constexpr int kLeft = 1098;     // "Hôm nay còn {0} lượt mua"
constexpr int kLacking = 1108;  // "Không đủ KNB, nạp thêm ngay?"
constexpr int kNoneLeft = 1109;

// Asks the player how many of a thing he buys, of as many as he can pay for.
class BuyPage : public PageWith<BuyPageParam> {
protected:
    void f_RegEvent() override {
        // Set before f_Show(), which multiplies by the count it finds in the input.
        f_Set("InputBuyCount", "value", 1);
        f_Show();
    }
    // Reads offer_, so it may be called only after f_Show() has filled it.
    bool f_CanPay() const { return mostPaid() > 0; }

private:
    void f_CustomAwake() override {
        f_RegClickEvent("BtnConfirmBuy", &BuyPage::confirm);
        f_RegInputEvent("InputBuyCount", InputEvent::Change, &BuyPage::countChanged);
    }
    void f_Show() override {
        offer_ = f_Param().offer();
        const auto& resource = offer_->resource;
        f_SetResource("SpriteIcon", resource);
        f_SetText("LabelName", f_GetImporentForName(resource.mImportant, resource.mName));
        f_SetText("LabelHasCount", tr(kHeld) + f_CountToChineseStr(f_GetGoodNum(resource.mResourceType,
                                                                                resource.mResourceId)));
        f_SetText("LabelHintTimesLeft", offer_->buyHint);
        f_SetWhyNot("BtnConfirmBuy", offer_->canBuyTimes < 0 ? tr(kNoneLeft) : "", f_CanPay());
        // At least 1, even if he can pay for none, so that the price of one is still shown. The
        // maximum is set before count() is read for the totals.
        const int most = std::max(1, std::min(mostAllowed(), mostPaid()));
        f_Set("InputBuyCount", "maximum", most);
        f_SetSprite("LabelPrice", f_GetMoneySpriteName(offer_->moneyType));
        const int total = ShopResourcePool::f_GetTotal(offer_->price, count());
        f_SetText("LabelPrice", f_GetEnoughText(f_GetMoneyNum(offer_->moneyType) >= total, dotted(total)));
        f_SetActive("Besides", offer_->besides.has_value());
        if (offer_->besides) showBesides(*offer_->besides);
    }
    // Unlike the main price, this one doesn't rise: 3 each makes 12 for a count of 4.
    void showBesides(const ResourceCommonDT& price) {
        const bool isMoney = price.mResourceType == EM_ResourceType::Money;
        f_SetSprite("Besides", isMoney ? std::string(f_GetMoneySpriteName(price.mResourceId))
                                       : std::to_string(price.mIcon));
        const int total = price.mResourceNum * count();
        const bool isEnough = f_GetGoodNum(price.mResourceType, price.mResourceId) >= total;
        f_SetText("Besides", f_GetEnoughText(isEnough, dotted(total)));
    }
    int count() const { return static_cast<int>(f_GetObject("InputBuyCount")->number("value")); }

    // 0 means no limit and gives 999, -1 gives 0, 5 stays 5 and 1200 is cut to 999.
    int mostAllowed() const {
        const int times = offer_->canBuyTimes;
        return times == 0 ? kMostAtOnce : std::clamp(times, 0, kMostAtOnce);
    }
    // Counts up one by one because each further piece may have a price of its own. With prices 10,
    // 20, 30 and 100 in hand the totals are 10, 30, 60, 90 and 120, so the answer is 4.
    int mostPaid() const {
        const int money = f_GetMoneyNum(offer_->moneyType);
        int count = 0, most = kMostAtOnce;
        // The second cost caps the count first: 7 held at 3 each allow 2. Its mResourceNum must
        // not be 0, as it is the divisor.
        if (const auto& price = offer_->besides)
            most = std::min<int>(
                most, f_GetGoodNum(price->mResourceType, price->mResourceId) / price->mResourceNum);
        while (count < most && ShopResourcePool::f_GetTotal(offer_->price, count + 1) <= money) ++count;
        return count;
    }
    void countChanged() {
        // Compares the number asked for, not the value that count() reads, to tell him when he
        // wants more than he can have.
        if (f_GetObject("InputBuyCount")->number("wanted") > std::min(mostAllowed(), mostPaid())) tellLimit();
        f_Show();
    }
    void tellLimit() const {
        const int times = offer_->canBuyTimes, paid = mostPaid();
        if (times < 0) return Ui_Trip("Số lượt mua hôm nay đã hết！");
        // Money is the tighter limit here: with 5 purchases left and money for 3, he is told 3.
        if (paid < mostAllowed())
            return Ui_Trip(fmt::format(
                "{}{}", times ? "Không đủ tiền，số lượng mua tối đa là " : "Số lượng mua tối đa là ", paid));
        Ui_Trip(times ? fmt::format("Số lượng tối đa có thể mua là {}", times)
                      : fmt::format("Mua tối đa {} 1 lần", kMostAtOnce));
    }
    void confirm() {
        // If he can't pay for even one, the costs of a single piece go to f_CheckEnoughWaste()
        // instead. That takes the first price, so the list must not be empty.
        if (f_CanPay()) return f_Buy(count());
        AwardList costs{{f_GetCurrencyType(offer_->moneyType), offer_->moneyType, offer_->price.front()}};
        if (offer_->besides) costs.push_back(*offer_->besides);
        f_CheckEnoughWaste(*this, costs);
    }
    // Only this step differs in BuyGoodOnekeyPage; the check in confirm() serves both.
    virtual void f_Buy(int count) {
        f_Close();
        f_Param().onConfirmBuyCallback(count);
    }

    std::optional<BuyOffer> offer_;  // as it was shown last
};

// The same for goods of the shop, which it buys by itself.
class BuyGoodOnekeyPage : public BuyPage {
    void f_RegEvent() override {
        // The base must run first, since it fills offer_, which f_CanPay() reads.
        BuyPage::f_RegEvent();
        if (f_CanPay()) return;
        f_Close();
        f_OpenPage(PayTipParam{tr(kLacking)});
    }
    void f_Buy(int count) override {
        constexpr int kNoMoreToday = 1105, kTooDear = 1106, kNotBought = 1107;
        f_Close();
        // Two refusals have texts of their own, a reached limit and too little sycee; other
        // failures get kNotBought.
        DataPool::m_ShopResourcePool->f_Buy(
            f_Param().iId, count,
            f_AnswerGains(Failed{tr(kNotBought), {{eOR_TimesLimit, kNoMoreToday}, {eOR_Sycee, kTooDear}}}));
    }
};

const PageOf<BuyPage> page(BuyPageParam::page, UIPlace::AboveAll);
const PageOf<BuyGoodOnekeyPage> goodsPage(BuyGoodOnekeyParam::page, UIPlace::AboveAll, "BuyPage");
}  // namespace

// Throws if it is given something other than a BuyGoodOnekeyParam or an id that the shop doesn't
// have.
BuyPageParam BuyPageParam::f_From(const Value& given) {
    const auto* goods = given.get<BuyGoodOnekeyParam>();
    const auto* sold = goods ? DataPool::m_ShopResourcePool->f_GetForId(goods->offer) : nullptr;
    if (!sold) throw std::invalid_argument("the shop doesn't sell that");
    // Keeps the pointer rather than a copy, so each call counts with the purchases made by then.
    // The pool's entry must therefore outlive this function.
    const auto offer = [sold]() -> BuyOffer {
        const auto& row = *sold->row;
        const int limit = DataPool::m_ShopResourcePool->f_GetLimit(row),
                  left = std::max<int>(0, limit - sold->times);
        // As 0 stands for unlimited in canBuyTimes, a used-up limit has to become -1. A limit of
        // 10 gives 6 after 4 purchases and -1 after 10.
        const bool isLimited = limit < ShopResourcePool::kNoLimit;
        return {.resource = {row.iType, row.iTempId, row.iNum},
                .moneyType = eUserAttr_Sycee,
                .price = ShopResourcePool::f_GetPrices(*sold),
                .canBuyTimes = isLimited && left == 0 ? -1
                               : isLimited            ? left
                                                      : 0,
                .buyHint = isLimited ? tr(kLeft, left) : ""};
    };
    return {.offer = offer, .iId = sold->iId};
}

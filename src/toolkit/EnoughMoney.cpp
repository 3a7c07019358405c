/*
 * Decides where the player is led when a currency runs short or when he asks for more of it. Both
 * entries meet in getMore, which first tries goods that he holds and then hands over to buy for
 * the shop. The flag isLacking tells them apart: true after a payment that he couldn't make, false
 * when he merely wants more, and it decides which texts he reads. Apart from that, a price can be
 * confirmed by asking the same question twice, and a list of costs can be checked with a delayed
 * lead to the ways.
 */
#include "toolkit/EnoughMoney.h"

#include "core/data/Currency.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/util/GameTools.h"
#include "engine/Log.h"
#include "framework/core/zqTimeEvent.h"
#include "framework/ui/zqUIManage.h"
#include "items/UseGoodOnekeyParam.h"
#include "shop/BuyGoodOnekeyParam.h"
#include "shop/PayTipParam.h"
#include "shop/ShopResourcePool.h"
#include "tables/GeneralTables.h"
#include "toolkit/GetWayPageParam.h"

namespace {
constexpr int kNoSycee = 1946;

// Where more of a currency comes from: from goods that the player uses, or from the shop, so often a day.
struct Refill {
    int costType;
    int goods;  // 0: none
    int most;   // that he can hold; 0: any
    EM_ResourceType soldAs;
    int soldId;
    // Read only where most isn't 0, so the rows without a limit leave it at 0.
    int fullText;
    int moreWithVipText;
    int lackingText;  // sold out, when he needs it
    int soldOutText;  // and when he doesn't
};
using enum EM_ResourceType;
constexpr Refill kRefills[]{
    {eUserAttr_Money, 0, 0, Money, eUserAttr_Money, 0, 1960, 1961, 1962},
    {eUserAttr_Vigor, GameConst::VigorGoodId, GameConst::VigorMax, Good, GameConst::VigorGoodId, 1947, 1948,
     1949, 1950},
    {eUserAttr_Energy, GameConst::EnergyGoodId, GameConst::EnergyMax, Good, GameConst::EnergyGoodId, 1951,
     1952, 1953, 1954},
    {eUserAttr_CrusadeToken, GameConst::CrusadeToken, 0, Good, GameConst::CrusadeToken, 0, 1955, 1956, 1957},
    {eFreshToken, 0, 0, Good, eFreshToken, 0, 1958, 1959, 1959},
};

void tellLacking(const ResourceCommonDT& cost) { Ui_Trip(cost.mName + " không đủ！"); }
void tellLacking(int costType) { tellLacking({f_GetCurrencyType(costType), costType, 0}); }

void buy(const Refill& refill, bool isLacking) {
    const auto* sold = DataPool::m_ShopResourcePool->f_GetShopPoolDtByTypeAndId(refill.soldAs, refill.soldId);
    // Without a shop row there is nothing to open. One who is lacking still has to read why his
    // step failed, while the other case stays silent.
    if (!sold) return isLacking ? tellLacking(refill.costType) : void();
    const GetWayPageParam ways{refill.soldAs, refill.soldId};
    const int vipLevel = DataPool::m_UserData->f_GetVipLv();
    const int limit = ShopResourcePool::f_GetLimit(*sold->row, vipLevel);
    const int nextLimit = ShopResourcePool::f_GetLimit(*sold->row, vipLevel + 1);
    // This message comes only when a page follows. If he has bought all and the next level brings
    // no more, the text for sold out further down tells him instead, so he doesn't read two
    // messages.
    if (isLacking && refill.soldAs == Money && (sold->times < limit || nextLimit != limit))
        tellLacking(refill.costType);  // the next page speaks of sycee
    if (sold->times < limit) {
        const bool isMoney = refill.soldAs == Money && DataPool::m_ShopResourcePool->f_IsOpen(*sold->row);
        return isMoney ? f_OpenPage(BuyGoodOnekeyParam{sold->iId}) : f_OpenPage(ways);
    }
    // With 3 bought, a limit of 3 and a next limit of 5, he is told of the next VIP level and the
    // 5. If the next limit is 3 as well, he goes on to the sold out text.
    if (nextLimit != limit)
        return f_OpenPage(PayTipParam{tr(refill.moreWithVipText, vipLevel + 1, nextLimit)});
    Ui_Trip(tr(isLacking ? refill.lackingText : refill.soldOutText));
    if (isLacking && refill.soldAs == Money) f_OpenPage(ways);
}

void getMore(int costType, bool isLacking) {
    // Sycee has no row in kRefills, so it has to be caught before the search, which would find
    // nothing.
    if (costType == eUserAttr_Sycee) return f_OpenPage(PayTipParam{tr(kNoSycee)});
    const auto refill = std::ranges::find(kRefills, costType, &Refill::costType);
    if (refill == std::end(kRefills)) return isLacking ? tellLacking(costType) : void();
    const auto goods = tables::m_BaseGoodsSC.f_GetSC(refill->goods);
    // With a most of 100 and goods that bring 25, a holding of 75 passes, since it gives exactly
    // 100, and 80 is refused. One who is lacking skips this test, for he needs the currency now.
    if (!isLacking && refill->most && goods && f_GetMoneyNum(costType) + goods->iEffectData > refill->most)
        return Ui_Trip(tr(refill->fullText));
    // Goods in his bag come before the shop. The second value is true only for a currency without
    // a limit.
    if (refill->goods && f_GetGoodNum(Good, refill->goods) > 0)
        return f_OpenPage(UseGoodOnekeyParam{refill->goods, !refill->most});
    buy(*refill, isLacking);
}
}  // namespace

// 0 stands both for a currency without a row and for a row without goods, as that of
// eUserAttr_Money.
int f_GetPotion(int costType) {
    const auto refill = std::ranges::find(kRefills, costType, &Refill::costType);
    return refill == std::end(kRefills) ? 0 : refill->goods;
}

bool f_IsEnoughMoney(int costType, int costNum, bool needTip) {
    const bool enough = f_GetMoneyNum(costType) >= costNum;
    if (!enough && needTip) getMore(costType, true);
    return enough;
}

bool f_CanPay(int costType, int costNum, std::string_view lacking) {
    const bool enough = f_IsEnoughMoney(costType, costNum, false);
    if (!enough) Ui_Trip(lacking);
    return enough;
}

void f_GetMoreMoney(int costType) { getMore(costType, false); }

void f_AskToPay(PopupMenuParams question, Callback<> again) {
    static std::string agreed;  // what he has said yes to
    // The exchange uses up the agreement whatever the comparison gives, so one yes serves one
    // question at most. He agrees to 100; if again then asks about 100, the handler of that new
    // question runs, but if it asks about 120, the question opens once more.
    if (std::exchange(agreed, {}) == question.mContent) return void(question.mBtn1ClickHandle());
    // The handler passed in is replaced and doesn't run from here. What pays is the handler of the
    // question that again builds, with the values of that moment.
    question.mBtn1ClickHandle = [again = std::move(again), content = question.mContent] {
        agreed = content;
        guarded("what is asked again", again);
        // If again hasn't asked anything during the call, the yes must not linger for a later
        // question with the same text. So again has to ask before it returns.
        agreed.clear();
    };
    f_OpenPage(std::move(question));
}

bool f_CheckEnoughWaste(UIFramwork& shop, const AwardList& costs) {
    constexpr float kReadingTime = 0.6F;
    const auto lacking = std::ranges::find_if(costs, [](const ResourceCommonDT& cost) {
        return f_GetGoodNum(cost.mResourceType, cost.mResourceId) < cost.mResourceNum;
    });
    if (lacking == costs.end()) return true;
    tellLacking(*lacking);
    const GetWayPageParam ways{lacking->mResourceType, lacking->mResourceId};
    // Everything is captured by value because the function has returned by the time this runs. The
    // shop may be gone or covered then, or the ways already open, and in each case nothing
    // happens.
    const auto lead = [=, shop = Ref(&shop)](const Value&) {
        const bool isThere = zqUIManage::GetInstance().f_CheckUIIsOpen(ways.page);
        if (shop && shop->f_IsInView() && !isThere) f_OpenPage(ways);
    };
    zqTimeEvent::GetInstance().f_RegEvent(kReadingTime, false, {}, lead);
    return false;
}

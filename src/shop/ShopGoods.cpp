/*
 * Turns an entry of a shop into what its card on the screen shows. f_Reduce works out old prices
 * while an entry is being built; f_ShowGoods later reads the finished entry together with the
 * player's holdings and team, and sets texts, prices and buttons. Nothing is remembered between
 * calls, so a caller has to show a card again once holdings or purchases change.
 */
#include "shop/ShopGoods.h"

#include <algorithm>

#include "core/ui/UIHoldings.h"
#include "core/ui/UIPart.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "heroes/TeamPool.h"
#include "shop/CurrencyShop.h"
#include "tables/EquipTables.h"
#include "tables/HeroTables.h"

namespace {
constexpr int kLeft = 398;  // "Còn {0} lượt mua", then the same for today and for this week
constexpr int kHeld = 401;  // "Có "

// How many pieces the player has, of how many he needs.
std::string describePieces(const ResourceTriple& goods) {
    // Stays 0 for goods that aren't fragments and for fragments without a row, and 0 gives an
    // empty text. The type has to decide, since the same id is looked up in both tables.
    int needed = 0;
    const auto type = static_cast<EM_ResourceType>(goods.iType);
    if (const auto hero = tables::m_CardFragmentSC.f_GetSC(goods.iId); type == EM_ResourceType::CardFragment)
        needed = hero ? hero->iNeedNum : 0;
    if (const auto equip = tables::m_EquipFragmentsSC.f_GetSC(goods.iId);
        type == EM_ResourceType::EquipFragment)
        needed = equip ? equip->iBondNum : 0;
    return needed ? fmt::format("{}{}/{}", tr(kHeld), f_GetGoodNum(type, goods.iId), needed) : "";
}

std::string describeLimit(const ShopGoods& goods) {
    const bool isLimited = goods.limit < ShopGoods::kNoLimit;
    if (!isLimited || goods.iRefreshType < 0 || goods.iRefreshType > 2) return describePieces(goods.goods);
    // With iRefreshType 1, a limit of 5 and 2 purchases, this takes text 399 and fills in 3.
    return tr(kLeft + goods.iRefreshType, goods.limit - goods.times);
}

std::string describePlace(const ResourceTriple& goods) {
    const auto type = static_cast<EM_ResourceType>(goods.iType);
    if (type != EM_ResourceType::Card && type != EM_ResourceType::CardFragment) return {};
    const auto& team = *DataPool::m_TeamPool;
    // The team goes before the reinforcements. A fragment's id is looked up just as a card's is.
    return team.f_CheckInTeamByKeyId(goods.iId)            ? "Ra Trận"
           : team.f_CheckReinforceCardForTempId(goods.iId) ? "Viện Quân"
                                                           : "";
}
}  // namespace

AwardList ShopGoods::f_GetPrice() const {
    AwardList price;
    // Slots without a type or a positive number are unused, so goods that cost nothing give an
    // empty list.
    for (const auto& [type, id, number] : aPrice)
        if (type && number > 0) price.emplace_back(type, id, number);
    return price;
}

ShopGoods& ShopGoods::f_Reduce(int iDiscount) {
    // 0 and 100 both mean the full price; returning early also keeps the division below from a
    // zero.
    if (iDiscount <= 0 || iDiscount >= 100) return *this;
    iReduction = 100 - iDiscount;
    // The table has the reduced price, so the old one is calculated back: 400 at 80 per cent was
    // 400 * 100 / 80 = 500, and iReduction is 20. The product is 64 bits wide so that a high price
    // doesn't overflow.
    std::ranges::transform(aPrice, aOldPrice.begin(), [=](const ResourceTriple& price) {
        return f_Nearest<int>(std::int64_t{price.iNum} * 100 / iDiscount);
    });
    return *this;
}

void f_ShowGoods(UIPart& card, const ShopGoods& goods) {
    const auto [isOpen, condition] = f_CheckOpen(goods.iOpenType, goods.iOpenValue);
    const bool isSoldOut = goods.times >= goods.limit;
    card.f_SetResource("Icon", {goods.goods.iType, goods.goods.iId, goods.goods.iNum});
    card.f_SetText("Place", describePlace(goods.goods));
    card.f_SetText("Discount", goods.iReduction ? fmt::format("−{}%", goods.iReduction) : "");
    card.f_SetText("Limit", isOpen ? describeLimit(goods) : condition);
    // Lock, SoldOut and BtnBuy exclude one another, and the lock wins: goods that are closed and
    // used up show only the lock.
    card.f_SetActive("SoldOut", isOpen && isSoldOut);
    card.f_SetActive("Lock", !isOpen);
    card.f_SetActive("BtnBuy", isOpen && !isSoldOut);

    const auto price = goods.f_GetPrice();
    bool canPay = true;
    // Runs over all slots, not just the used ones, so that the widget of an unused slot is hidden.
    for (std::size_t i = 0; i < goods.aPrice.size(); ++i) {
        const auto widget = fmt::format("Price{}", i + 1);
        card.f_SetActive(widget, i < price.size());
        if (i >= price.size()) continue;
        const auto& [type, id, number] =
            std::tie(price[i].mResourceType, price[i].mResourceId, price[i].mResourceNum);
        canPay = canPay && f_GetGoodNum(type, id) >= number;
        card.f_SetSprite(widget, type == EM_ResourceType::Money ? f_GetMoneySpriteName(id)
                                                                : std::to_string(price[i].mIcon));
        card.f_SetText(widget, number);
        card.f_Set(widget, "before", goods.aOldPrice[i] ? dotted(goods.aOldPrice[i]) : "");
    }
    card.f_SetWhyNot("BtnBuy", "", canPay);
}

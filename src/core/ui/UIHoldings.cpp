/*
 * Answers how much the player holds of anything, and builds on that the texts, prices and limits
 * that pages show. Money is read from the user's properties; other types go through counters that
 * have to be registered with f_RegCounter before anyone asks.
 */
#include "core/ui/UIHoldings.h"

#include <algorithm>
#include <limits>
#include <map>

#include "core/data/Currency.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/UIPart.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "framework/util/MessageBox.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"

namespace {
std::map<EM_ResourceType, ResourceCounter>& counters() {
    // A local static is made on first use, so a counter can be registered even while other files'
    // globals are still being set up.
    static std::map<EM_ResourceType, ResourceCounter> all;
    return all;
}
}  // namespace

void f_RegCounter(EM_ResourceType resourceType, ResourceCounter counter) {
    // A second counter for the same type replaces the first.
    counters()[resourceType] = std::move(counter);
}

i32 f_GetGoodNum(EM_ResourceType resourceType, int resourceID) {
    // Here the id is the number of a user property. This comes before the lookup, so a counter
    // registered for Money would never be asked.
    if (resourceType == EM_ResourceType::Money) return DataPool::m_UserData->f_GetProperty(resourceID);
    if (const auto counter = counters().find(resourceType); counter != counters().end())
        return counter->second(resourceID);
    MessageBox::ASSERT("Loại tài nguyên không xác định: {}", static_cast<int>(resourceType));
    return {};
}

std::string f_GetHeldText(const ResourceCommonDT& resource) {
    constexpr int kHeld = 1661;  // "Đang có: "
    const bool isHero = resource.mResourceType == EM_ResourceType::Card;
    const auto hero = isHero ? tables::m_CardSC.f_GetSC(resource.mResourceId) : nullptr;
    if (hero && hero->iCardType == 1) return {};  // whom a player chose to be
    return tr(kHeld) + f_CountToChineseStr(f_GetGoodNum(resource.mResourceType, resource.mResourceId));
}

i32 f_GetMoneyNum(int moneyType) { return f_GetGoodNum(f_GetCurrencyType(moneyType), moneyType); }

void f_SetPrice(UIPart& part, std::string_view widget, int moneyType, int price) {
    part.f_SetSprite(widget, f_GetMoneySpriteName(moneyType));
    // Holding exactly the price is enough.
    part.f_SetText(widget, f_GetEnoughText(f_GetMoneyNum(moneyType) >= price, f_CountToChineseStr(price)));
}

std::vector<int> f_GetGoodsForEffect(int EffectType) {
    std::vector<int> ids;
    for (const auto& goods : tables::m_BaseGoodsSC.f_GetAll())
        if (goods.iEffect == EffectType) ids.push_back(goods.iId);
    std::ranges::sort(ids);
    return ids;
}

int f_GetRoomFor(int goods) {
    constexpr int kEnergy = 1;
    // A row in this table decides alone: the number of keys held is the limit, whatever the goods
    // restore.
    if (const auto lock = tables::m_GoodsLockSC.f_GetSC(goods))
        return f_GetGoodNum(EM_ResourceType::Good, lock->iKey);
    const auto row = tables::m_BaseGoodsSC.f_GetSC(goods);
    const bool isVigor = goods == GameConst::VigorGoodId;
    // The largest int stands for no limit. Turning away amounts of 0 or less also keeps the
    // division below from dividing by zero.
    if (!row || row->iEffectData <= 0 ||
        !(isVigor || goods == GameConst::EnergyGoodId || row->iEffect == kEnergy))
        return std::numeric_limits<int>::max();
    const int room = isVigor ? GameConst::VigorMax - DataPool::m_UserData->f_GetProperty(eUserAttr_Vigor)
                             : GameConst::EnergyMax - DataPool::m_UserData->f_GetProperty(eUserAttr_Energy);
    // Only whole uses count: with room for 25 and 10 restored by each, the answer is 2. Someone
    // above the maximum has negative room, which becomes 0.
    return std::max<int>(0, room / row->iEffectData);
}

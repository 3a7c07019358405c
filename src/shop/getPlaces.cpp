/*
 * Tells where in the shops a wanted thing can be had. An entry in places joins a page and its tab
 * to a function that looks for the thing, and mostly to one that refreshes the goods as well. The
 * finders read the pools as they are at that moment, so goods that haven't been refreshed yet
 * can't be found.
 */
#include "core/util/GameTools.h"
#include "guild/LegionShopPools.h"
#include "shop/CurrencyShopPools.h"
#include "shop/ShopCommonParam.h"
#include "shop/ShopGiftPool.h"
#include "shop/ShopMutiParam.h"
#include "shop/ShopPageParam.h"
#include "shop/ShopResourcePool.h"
#include "toolkit/GetPlace.h"

namespace {
WaysToGet byRecruiting(WayToGet way, const Wanted& /*hero*/) {
    // The way is returned even while it is closed, with the reason why.
    if (!GameTools::f_GetGameParam(eParam_Menu).iParam4) way.whyNot = "Chưa mở";
    return {way};
}

WaysToGet forSycee(WayToGet way, const Wanted& thing) {
    const auto goods = [](const ShopResourceDT& row) {
        return ResourceTriple{row.iType, row.iTempId, row.iNum};
    };
    return f_FindOffer(
        std::move(way), thing, *DataPool::m_ShopResourcePool, goods,
        [](const auto& offer) -> Value { return ShopPageParam{.shopResourcePoolDT = &offer}; });
}

WaysToGet inPacks(WayToGet way, const Wanted& thing) {
    return f_FindOffer(std::move(way), thing, *DataPool::m_ShopGiftPool, &ShopGiftDT::goods);
}

// From goods that are drawn by lot.
WaysToGet byChance(WayToGet way, const Wanted& thing) {
    const int type = way.shown.valueOr(0);
    const auto rules = f_GetShopRand(type);
    const auto isIt = [&](const ShopRandGoodsDT& goods) { return thing.f_IsIn(goods.goods); };
    // Without rules for this shop, or with nothing fitting in its set, the thing can't turn up
    // here, so there is no way at all.
    if (!rules || std::ranges::none_of(tables::m_ShopRandGoodsSC.f_GetAll(), [&](const auto& goods) {
            return goods.iSetId == rules->iSetId && isIt(goods);
        }))
        return {};
    const auto* drawn = DataPool::m_ShopStorePool->f_GetForId(type);
    bool isThere = false;
    // With nothing drawn yet the loop is skipped, and the text says that the goods come by chance.
    for (int slot = 0; drawn && std::cmp_less(slot, drawn->goodsId.size()); ++slot) {
        const auto goods = drawn->f_GetGoods(slot);
        // A slot he has already bought from doesn't count, though the same goods in another slot
        // still do.
        isThere |= goods && isIt(*goods) && !drawn->CheckHasBuy(slot);
    }
    way.desc += isThere ? ". Đang bày bán" : ". Hàng bày ngẫu nhiên";
    return {way};
}
template <EM_ShopCommonType type>
void lookAtDrawn() {
    DataPool::m_ShopStorePool->f_GetShopRandInfo(type, {});
}

template <auto& pool>
GetPlace currencyShop(EM_ShopMutiType type) {
    // The pool is reached through the template argument when a way is looked for, not when the
    // table is built.
    const auto find = [type](WayToGet way, const Wanted& thing) {
        return f_FindOffer(
            std::move(way), thing, *pool, [](const auto& row) { return row.goods; },
            [type](const auto& offer) -> Value {
                return ShopMutiParam{type, offer.row->goods.iId};
            });
    };
    return {ShopMutiParam::page, type, find, [] { pool->f_ShopInit(); }};
}

using namespace DataPool;
const GetPlaces places{
    {ShopPageParam::page, eShop_Recruit, byRecruiting},
    {ShopPageParam::page, eShop_RecruitGen, byRecruiting},
    {ShopPageParam::page, eShop_Props, forSycee, [] { m_ShopResourcePool->f_GetNewShop(); }},
    {ShopPageParam::page, eShop_Packs, inPacks, [] { m_ShopGiftPool->f_GetNewShop(); }},
    {ShopCommonParam::page, eShopCommon_Card, byChance, lookAtDrawn<eShopCommon_Card>},
    {ShopCommonParam::page, eShopCommon_Awaken, byChance, lookAtDrawn<eShopCommon_Awaken>},
    currencyShop<m_shopReputationPool>(eShopMuti_Reputation),
    currencyShop<m_ShopLegionPool>(eShopMuti_Legion),
    currencyShop<m_RunningManShopPool>(eShopMuti_RunningMan),
    currencyShop<m_BattleFeatShopPool>(eShopMuti_BattleFeatShop),
    currencyShop<m_CrossServerBattleShopPool>(eShopMuti_CrossServerBattle),
    currencyShop<m_ChaosBattleShopPool>(eShopMuti_ChaosBattle)};
}  // namespace

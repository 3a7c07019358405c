/*
 * Keeps two guild shops: one where the player spends what he contributed, and one with goods for a
 * limited time. Each pool sends its requests and stores the counts of purchases that the server
 * reports.
 */
#include "guild/LegionShopPools.h"

#include "guild/LegionInfor.h"
#include "tables/GuildTables.h"

LegionShopPool::LegionShopPool() : CurrencyShopPool(tables::m_LegionShopSC.f_GetAll(), CS_LegionShopInfo) {
    f_HearTimes<i16, i32>(SC_LegionShop);
}
void LegionShopPool::f_Buy(int iId, int /*iNum*/, SocketCallbackDT callbacks) {
    // The request has no field for an amount, so iNum is left unused.
    f_Request(CS_LegionShop, CreateSocketBuf(static_cast<std::int16_t>(iId)), std::move(callbacks));
}
std::string LegionShopPool::f_GetWhyNot(const Offer<ReputationShopDT>& goods) const {
    // A legionId of 0 means no guild. This is tested first, so its reason comes before those of
    // the base class.
    const bool isMember = DataPool::m_LegionInfor->m_Self().legionId;
    return isMember ? CurrencyShopPool::f_GetWhyNot(goods) : "Cần Quân Đoàn";
}

RowRef<LegionShopTimeLimitDT> ShopTimeLimitPoolDT::m_LegionShopTimeLimitDT() const {
    return tables::m_LegionShopTimeLimitSC.f_GetSC(iId);
}

ShopTimeLimitPool::ShopTimeLimitPool() {
    GameSocket::GetInstance().f_AddListener(SC_LegionShopTimeLimit, this,
                                            [this](std::span<const ShopTimeLimitPoolDT> goods) {
                                                for (const auto& each : goods) f_Save(each);
                                            });
}
void ShopTimeLimitPool::f_GetShopBuyTimesInfo(SocketCallbackDT callbacks) {
    // Emptied before asking, so that goods which are no longer offered don't remain.
    f_Clear();
    f_Request(CS_LegionShopTimeLimitIDInfo, {}, std::move(callbacks));
}
void ShopTimeLimitPool::f_ShopBuy(const ShopTimeLimitPoolDT& goods, SocketCallbackDT callbacks) {
    // This id goes out as an int, whereas f_Buy above sends 16 bits; the two can't be swapped.
    f_Request(CS_LegionShopTimeLimit, CreateSocketBuf(int{goods.iId}), std::move(callbacks));
}

const PoolOf shopLegionPool(DataPool::m_ShopLegionPool);
const PoolOf shopTimeLimitPool(DataPool::m_ShopTimeLimitPool);

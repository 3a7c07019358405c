#pragma once
#include <array>

#include "core/data/BaseDataPool.h"
#include "tables/RowRef.h"

enum : int {
    CS_ShopRandInfo = 10310,
    CS_ShopRandBuy = 10311,
    CS_ShopRandRefresh = 10312,
    SC_ShopRandInfo = 30310,
};

struct ShopRandDT;
struct ShopRandGoodsDT;

// A shop with six goods at a time, drawn by lot. Each can be bought once, until the player has others drawn.
enum EM_ShopCommonType : std::uint8_t { eShopCommon_Card = 1, eShopCommon_Awaken };
RowRef<ShopRandDT> f_GetShopRand(int type);  // its rules
struct ShopStorePoolDT {
    u8 iId;              // an EM_ShopCommonType
    i16 propFreshTimes;  // draws that he has paid for
    i16 freeTimes;       // free ones that he has left
    i32 lastTime;        // from when on the next free one is counted, in Unix seconds
    i32 buyMask;
    std::array<i32, 6> goodsId;

    RowRef<ShopRandDT> m_ShopRandDT() const { return f_GetShopRand(iId); }
    // From 0; null for none.
    RowRef<ShopRandGoodsDT> f_GetGoods(int slot) const;
    bool CheckHasBuy(int slot) const;
};
static_assert(sizeof(ShopStorePoolDT) == 37);

// The shops for heroes and for awakening items. One is known as soon as somebody has asked for it.
class ShopStorePool : public BaseDataPool<ShopStorePoolDT> {
public:
    ShopStorePool();

    void f_GetShopRandInfo(EM_ShopCommonType type, SocketCallbackDT callbacks);
    void f_ShopRandBuy(EM_ShopCommonType type, int slot, SocketCallbackDT callbacks);
    void f_ShopRandRefresh(EM_ShopCommonType type, SocketCallbackDT callbacks);
};

namespace DataPool {
inline PoolRef<ShopStorePool> m_ShopStorePool;
}

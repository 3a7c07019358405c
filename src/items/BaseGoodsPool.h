#pragma once
#include "core/data/ResourcePool.h"
#include "tables/GeneralTables.h"

enum : int {
    CS_ItemInfo = 10200,
    CS_SellItem = 10201,
    CS_UseItem = 10203,
    SC_ItemInfo = 30200,
    SC_ItemRemove = 30201,
};

// A stack of goods. The same goods may lie in several stacks.
struct BaseGoodsPoolDT {
    i64 iId;
    i32 m_iTempleteId;
    i32 m_iNum;

    RowRef<BaseGoodsDT> m_BaseGoodsDT() const { return tables::m_BaseGoodsSC.f_GetSC(m_iTempleteId); }
};
static_assert(sizeof(BaseGoodsPoolDT) == 16);

// The player's goods: all that lies in the bag and can be used up.
class BaseGoodsPool : public ResourcePool<BaseGoodsPoolDT, EM_ResourceType::Good> {
public:
    BaseGoodsPool() { f_HearList(SC_ItemInfo, SC_ItemRemove); }

    // Uses so many of a stack. Where the player chooses one of several things, `choice` says which, from 1.
    // What comes of it is then in the award pool's m_GetLoginAward.
    void f_Use(std::int64_t iId, int iNum, int choice, SocketCallbackDT callbacks);

private:
    void f_Changed(const BaseGoodsPoolDT* was, const BaseGoodsPoolDT* is) override;
};

namespace DataPool {
inline PoolRef<BaseGoodsPool> m_BaseGoodsPool;
}

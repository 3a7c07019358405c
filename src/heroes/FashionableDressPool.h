#pragma once
#include "core/data/BaseDataPool.h"
#include "tables/HeroTables.h"

enum : int {
    CS_FashionEquip = 14002,
    CS_FashionUnequip = 14003,
    SC_FashionInfo = 34000,
    SC_FashionRemove = 34001,
};

// A dress that the player owns, and the hero who wears it, or 0.
struct FashionDressPoolDT {
    i64 iId;
    i32 m_iTempId;
    i32 m_iLimitTime;
    i64 m_iCaridId;

    RowRef<FashionableDressDT> m_FashionableDressDT() const {
        return tables::m_FashionableDressSC.f_GetSC(m_iTempId);
    }
};
static_assert(sizeof(FashionDressPoolDT) == 24);

// The dresses in which the player's own hero looks different, and is stronger.
class FashionableDressPool : public BaseDataPool<FashionDressPoolDT> {
public:
    FashionableDressPool();

    // What a hero wears, or null.
    const FashionDressPoolDT* f_GetWorn(std::int64_t heroId) const;

    void f_Equip(std::int64_t heroId, std::int64_t dressId, SocketCallbackDT callbacks);
    void f_UnEquip(std::int64_t dressId, SocketCallbackDT callbacks);

private:
    void f_Loaded() override;
    void f_Changed(const FashionDressPoolDT* was, const FashionDressPoolDT* is) override;
};

namespace DataPool {
inline PoolRef<FashionableDressPool> m_FanshionableDressPool;
}

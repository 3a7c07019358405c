#pragma once
#include <array>

#include "core/data/Reddot.h"
#include "core/data/ResourcePool.h"
#include "tables/EquipTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot TreasureCanFix = "TreasureCanFix";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_TreasureSynthesis = 10704,
    SC_TreasureFragmentInfo = 30702,
    SC_TreasureFragmentRemove = 30703,
};

struct TreasureFragmentPoolDT {
    i64 iId;
    i32 m_iTempleteId;
    i32 m_iNum;

    RowRef<TreasureFragmentsDT> m_TreasureFragmentsDT() const {
        return tables::m_TreasureFragmentsSC.f_GetSC(m_iTempleteId);
    }
    int m_iTreasureId() const { return m_TreasureFragmentsDT() ? m_TreasureFragmentsDT()->iTreasureId : 0; }
};
static_assert(sizeof(TreasureFragmentPoolDT) == 16);

// The player's fragments of treasures. One of each kind makes a treasure.
class TreasureFragmentPool : public ResourcePool<TreasureFragmentPoolDT, EM_ResourceType::TreasureFragment> {
public:
    TreasureFragmentPool();

    void f_SortList();

    // How many of a treasure they make.
    int f_CheckTreasureCanMixMaxCount(int treasureId) const;
    // The player collects these from the beginning.
    static constexpr std::array kFirstTreasures{5004, 5005, 5006, 5007};
    // The others from the first piece on, and only then can he raid for more.
    bool f_Collects(int treasureId) const;

private:
    // Whether they make any treasure. The red dot says so once grabbing is open.
    void f_CheckCanFixTreasure() const;
};

namespace DataPool {
inline PoolRef<TreasureFragmentPool> m_TreasureFragmentPool;
}

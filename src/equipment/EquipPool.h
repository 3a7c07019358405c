#pragma once
#include "equipment/WearablePool.h"
#include "tables/EquipTables.h"

enum : int {
    CS_EquipCostHistory = 10023,
    CS_EquipIntensify = 10503,
    CS_EquipRefine = 10504,
    CS_EquipStarsup = 10505,
    CS_EquipSell = 10507,
    CS_EquipIntensifyOneKey = 10509,
    CS_EquipRefineOnekey = 10510,
    SC_EquipCostHistory = 30023,
    SC_EquipInfo = 30500,
    SC_EquipRemove = 30501,
    SC_EquipIntensify = 30504,
};

// A piece of equipment.
struct EquipPoolDT {
    i64 iId;
    i32 m_iTempleteId;
    u8 m_sstars;
    i16 m_sexpStars;  // on the way to the next star
    i16 m_slucky;     // raises the odds of the next star
    i16 m_lvIntensify;
    i16 m_lvRefine;
    i32 m_iexpRefine;  // since this refine level

    RowRef<EquipDT> m_EquipDT() const { return tables::m_EquipSC.f_GetSC(m_iTempleteId); }
    int m_iSite() const { return m_EquipDT() ? m_EquipDT()->iSite : 0; }
    int m_iColour() const { return m_EquipDT() ? m_EquipDT()->iColour : 0; }
};
static_assert(sizeof(EquipPoolDT) == 25);

// How many levels a piece has gained, and how many more by luck.
struct EquipIntensifyMsg {
    i64 id;
    u8 realTimes;
    u8 critTimes;
};
static_assert(sizeof(EquipIntensifyMsg) == 10);

// What the player has spent on a piece.
struct EquipCostHistoryMsg {
    i64 totalMoney;
    i32 totalSycee;
    i32 totalFragment;
};
static_assert(sizeof(EquipCostHistoryMsg) == 16);

// The player's equipment.
class EquipPool : public WearablePool<EquipPoolDT, EM_ResourceType::Equip> {
public:
    EquipPool();

    // From this level on the player refines with one key, whatever his VIP level.
    static constexpr int m_OneKeyRefineLv = 80;

    // Those that heroes wear come first, then the best.
    void f_SortList();

    // Strengthens a piece up to a level. The last who asked hears how many levels that brought.
    void f_LevelUp(std::int64_t iId, int dstLv, Callback<const EquipIntensifyMsg&> result,
                   SocketCallbackDT callbacks);
    // Refines with so many stones of a kind, or of several kinds at once.
    struct Stones {
        i32 iGoods;
        i32 iNum;
    };
    void f_Refine(std::int64_t iId, const Stones& stones, SocketCallbackDT callbacks);
    void f_EquipOneKeyRefine(std::int64_t iId, std::span<const Stones> stones, SocketCallbackDT callbacks);
    enum StarCost : std::uint8_t { Money = 1, Sycee, Fragments };
    void f_EquipUpStar(std::int64_t iId, StarCost cost, SocketCallbackDT callbacks);
    // The last who asked hears it.
    void f_GetEquipCostHistory(std::int64_t iId, Callback<const EquipCostHistoryMsg&> history,
                               SocketCallbackDT callbacks);

private:
    Callback<const EquipIntensifyMsg&> intensified_;
    Callback<const EquipCostHistoryMsg&> costHistory_;
};

namespace DataPool {
inline PoolRef<EquipPool> m_EquipPool;
}

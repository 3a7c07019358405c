#pragma once
#include "equipment/WearablePool.h"
#include "tables/EquipTables.h"

enum : int {
    CS_TreasureIntensify = 10705,
    CS_TreasureRefine = 10706,
    SC_TreasureInfo = 30700,
    SC_TreasureRemove = 30701,
};

// A treasure, or several that are alike.
struct TreasurePoolDT {
    i64 iId;
    i32 m_iTempleteId;
    i32 m_iNum;
    i16 m_lvIntensify;  // a fresh one has 1
    i32 m_ExpIntensify;
    i16 m_lvRefine;

    RowRef<TreasureDT> m_TreasureDT() const { return tables::m_TreasureSC.f_GetSC(m_iTempleteId); }
    int m_iSite() const { return m_TreasureDT() ? m_TreasureDT()->iSite : 0; }
    int m_iImportant() const { return m_TreasureDT() ? m_TreasureDT()->iImportant : 0; }

    // Others are only there to be fed to these.
    bool f_CanWear() const { return m_iSite() <= eEquipPare_MagicRight; }
    // Whatever their quality, these are there to be fed to others.
    bool f_IsBead() const { return m_iTempleteId >= 5000 && m_iTempleteId <= 5003; }
    // The player has put nothing into it yet. Only such treasures are spent on others.
    bool f_CheckTreasureCanConsume() const { return m_lvIntensify == 1 && !m_ExpIntensify && !m_lvRefine; }
};
static_assert(sizeof(TreasurePoolDT) == 24);

// The player's treasures.
class TreasurePool : public WearablePool<TreasurePoolDT, EM_ResourceType::Treasure> {
public:
    TreasurePool() { f_HearList(SC_TreasureInfo, SC_TreasureRemove); }

    // Those that heroes wear come first, then the best.
    void f_SortList();
    // Those of a kind that the player could spend, and how many that makes.
    List f_GetSpare(int templateId) const;
    int f_GetTreasureNum(int templateId) const;

    // Feeds up to five others to a treasure; 0 is an empty place.
    void f_Intensify(std::int64_t iId, const std::array<i64, 5>& food, SocketCallbackDT callbacks);
    void f_Refine(std::int64_t iId, SocketCallbackDT callbacks);

    // What a treasure can be fed: beads, and others up to a quality. The most filling come first.
    List f_GetFood(const TreasurePoolDT& treasure, int bestQuality) const;
    // What it eats when nobody chooses, as far as the money goes: each point of experience costs a piece.
    struct Portion {
        const TreasurePoolDT* treasure;
        int num;
    };
    std::vector<Portion> f_ChooseFood(const TreasurePoolDT& treasure, int money) const;
    // Whether that is enough for the next level.
    bool f_CheckTreasureUpLevel(const TreasurePoolDT& treasure) const;
    bool f_CheckTreasureRefin(const TreasurePoolDT& treasure) const;
};

namespace DataPool {
inline PoolRef<TreasurePool> m_TreasurePool;
}

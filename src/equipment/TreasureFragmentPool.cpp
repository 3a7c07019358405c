/*
 * Keeps the player's treasure fragments and works out which treasures they complete. Counts come
 * from comparing the held stacks with the fragment table, and a check handed to the red dot pool
 * turns the result into a dot.
 */
#include "equipment/TreasureFragmentPool.h"

#include "core/data/ReddotMessagePool.h"
#include "core/ui/SystemOpen.h"
#include "tables/EquipTables.h"

TreasureFragmentPool::TreasureFragmentPool() {
    f_HearList(SC_TreasureFragmentInfo, SC_TreasureFragmentRemove);
    DataPool::m_ReddotMessagePool->f_Follow(this, &TreasureFragmentPool::f_CheckCanFixTreasure);
}

void TreasureFragmentPool::f_SortList() {
    // The importance is negated to put the highest first; a stack without a table row counts as 0.
    f_Sort([](const TreasureFragmentPoolDT* stack) {
        return stack->m_TreasureFragmentsDT() ? -stack->m_TreasureFragmentsDT()->iImportant : 0;
    });
}

// The scarcest kind sets the limit: owning 3, 1 and 2 of a treasure's three fragments gives 1. A
// treasure with no fragments in the table gives 0.
int TreasureFragmentPool::f_CheckTreasureCanMixMaxCount(int treasureId) const {
    std::optional<int> fewest;
    for (const auto& fragment : tables::m_TreasureFragmentsSC.f_GetAll()) {
        if (fragment.iTreasureId != treasureId) continue;
        const int own = f_GetHaveNumByTemplate(fragment.iId);
        fewest = std::min(fewest.value_or(own), own);
    }
    return fewest.value_or(0);
}

bool TreasureFragmentPool::f_Collects(int treasureId) const {
    return std::ranges::count(kFirstTreasures, treasureId) ||
           std::ranges::count(f_GetAll(), treasureId, &TreasureFragmentPoolDT::m_iTreasureId);
}

void TreasureFragmentPool::f_CheckCanFixTreasure() const {
    const bool canFix = std::ranges::any_of(f_GetAll(), [this](const TreasureFragmentPoolDT* stack) {
        const int treasure = stack->m_iTreasureId();
        return tables::m_TreasureSC.f_GetSC(treasure) && f_CheckTreasureCanMixMaxCount(treasure) > 0;
    });
    // The result is set even when it is false, so that the dot goes out again.
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::TreasureCanFix,
                                            canFix && f_GetIsOpensystem(EM_SysOpenLevel::GrabTreasureLevel));
}

const PoolOf treasureFragmentPool(DataPool::m_TreasureFragmentPool);

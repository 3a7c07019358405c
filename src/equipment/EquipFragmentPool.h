/*
 * Keeps the player's stacks of equipment fragments and tells whether a stack suffices to make a
 * whole piece. A stack looks its table row up by template id on each call; the row gives the
 * recipe, and the recipe decides both f_IsEnough and the sorting.
 */
#pragma once
#include "core/data/FragmentPool.h"
#include "core/data/Reddot.h"
#include "tables/EquipTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot EquipBag_Fragment = "EquipBag_Fragment";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_EquipFragmentInfo = 10502,
    CS_EquipSynthesis = 10506,
    CS_EquipFragmentSell = 10508,
    SC_EquipFragmentInfo = 30502,
    SC_EquipFragmentRemove = 30503,
};

struct EquipFragmentPoolDT {
    i64 iId;
    i32 m_iTempleteId;
    i32 m_iNum;

    RowRef<EquipFragmentsDT> m_EquipFragmentsDT() const {
        return tables::m_EquipFragmentsSC.f_GetSC(m_iTempleteId);
    }
    FragmentRecipe m_Recipe() const {
        const auto row = m_EquipFragmentsDT();
        return row ? FragmentRecipe{row->iBondNum, row->iDstEquipId} : FragmentRecipe{};
    }
    // A recipe that needs 0 is never enough, whatever the stack holds. With a need of 30, 30
    // fragments suffice and 29 don't.
    bool f_IsEnough() const { return m_Recipe().need > 0 && m_iNum >= m_Recipe().need; }
};
// Eight bytes of id and twice four for the numbers; another field stops the build here.
static_assert(sizeof(EquipFragmentPoolDT) == 16);

// The player's fragments of equipment.
class EquipFragmentPool : public FragmentPool<EquipFragmentPoolDT, EM_ResourceType::EquipFragment,
                                              EM_ReddotMsgType::EquipBag_Fragment, CS_EquipSynthesis> {
public:
    EquipFragmentPool() { f_HearList(SC_EquipFragmentInfo, SC_EquipFragmentRemove); }

    void f_SortList() {
        f_Sort([](const EquipFragmentPoolDT* stack) {
            const auto row = stack->m_EquipFragmentsDT();
            // False is less than true, so the negation gives stacks that suffice the smaller key;
            // iList decides among equals.
            return std::pair(!stack->f_IsEnough(), row ? row->iList : 0);
        });
    }
};

namespace DataPool {
inline PoolRef<EquipFragmentPool> m_EquipFragmentPool;
}

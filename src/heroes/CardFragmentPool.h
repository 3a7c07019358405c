/*
 * Keeps the player's stacks of hero fragments and tells which are big enough to make a hero. Each
 * stack finds its recipe in the fragment table by its template id; the FragmentPool base is given
 * the message codes and the red dot to work with.
 */
#pragma once
#include "core/data/FragmentPool.h"
#include "core/data/Reddot.h"
#include "tables/HeroTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot CardBag_Fragment = "CardBag_Fragment";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_CardFragmentInfo = 10101,
    CS_CardSynthesis = 10102,
    SC_CardFragmentInfo = 30102,
    SC_CardFragmentRemove = 30103,
};

struct CardFragmentPoolDT {
    i64 iId;
    i32 m_iTempleteId;
    i32 m_iNum;

    RowRef<CardFragmentDT> m_CardFragmentDT() const {
        return tables::m_CardFragmentSC.f_GetSC(m_iTempleteId);
    }
    FragmentRecipe m_Recipe() const {
        const auto row = m_CardFragmentDT();
        return row ? FragmentRecipe{row->iNeedNum, row->iNewCardId} : FragmentRecipe{};
    }
    // A stack without a table row has an empty recipe. The test for a need above 0 keeps it from
    // counting as enough.
    bool f_IsEnough() const { return m_Recipe().need > 0 && m_iNum >= m_Recipe().need; }
};
// 8 + 4 + 4 bytes without padding; a further field stops the build here.
static_assert(sizeof(CardFragmentPoolDT) == 16);

// The player's fragments of heroes.
class CardFragmentPool : public FragmentPool<CardFragmentPoolDT, EM_ResourceType::CardFragment,
                                             EM_ReddotMsgType::CardBag_Fragment, CS_CardSynthesis> {
public:
    CardFragmentPool() { f_HearList(SC_CardFragmentInfo, SC_CardFragmentRemove); }

    void f_SortList() {
        f_Sort([](const CardFragmentPoolDT* stack) {
            const auto row = stack->m_CardFragmentDT();
            // False sorts before true, so complete stacks come first, and the minus puts quality 5
            // before 3 among equals.
            return std::pair(!stack->f_IsEnough(), row ? -row->iImportant : 0);
        });
    }
};

namespace DataPool {
inline PoolRef<CardFragmentPool> m_CardFragmentPool;
}

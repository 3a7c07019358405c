/*
 * Answers questions about one hero from his own numbers and the hero tables, without changing him.
 */
#include "heroes/CardPoolDT.h"

#include "core/util/BitTools.h"
#include "tables/HeroTables.h"

bool CardPoolDT::f_IsRole() const {
    const auto card = m_CardDT();
    return card && card->iCardType == 1;
}

bool CardPoolDT::f_IsUntouched() const {
    return m_iLv == 1 && !m_iExp && !m_iEvolveId && !m_iLvAwaken && !m_iFlagAwaken && !uSkyDestinyLv &&
           !uSkyDestinyExp && !m_ArtifactLv;
}

// Follows the last step taken to the next one, and begins at the card's iEvolveId while
// m_iEvolveId is 0.
RowRef<CardEvolveDT> CardPoolDT::f_GetNextEvolve() const {
    const auto last = m_CardEvolveDT();
    const auto card = m_CardDT();
    return tables::m_CardEvolveSC.f_GetSC(last                   ? last->iNextLvId
                                          : card && !m_iEvolveId ? card->iEvolveId
                                                                 : 0);
}

int CardPoolDT::m_iEvolveLv() const {
    const auto last = m_CardEvolveDT();
    return last ? last->iEvoLv : 0;
}

bool CardPoolDT::f_WearsAwakenEquip(int slot) const {
    return BitTools::Digit(m_iFlagAwaken, slot + 1, 4) == 1;
}

std::vector<int> CardPoolDT::f_GetAwakenEquips() const {
    std::vector<int> items;
    // Step ids are compared with m_iLvAwaken: at 12, steps up to 12 give all their items and step
    // 13 only those already worn. An item used by several steps is listed once for each.
    for (const auto& step : tables::m_AwakenCardSC.f_GetAll()) {
        const bool isDone = step.iId <= m_iLvAwaken, isNext = step.iId - 1 == m_iLvAwaken;
        for (int slot = 0; slot < 4; ++slot)
            if (step.iEquipID[slot] && (isDone || (isNext && f_WearsAwakenEquip(slot))))
                items.push_back(step.iEquipID[slot]);
    }
    return items;
}

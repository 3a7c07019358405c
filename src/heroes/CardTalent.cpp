/*
 * Looks up twenty consecutive evolution rows from the hero's iEvolveId on and collects their
 * talents. A missing row or talent is skipped and doesn't end the search.
 */
#include "heroes/CardTalent.h"

#include "tables/HeroTables.h"

std::vector<RowRef<CardTalentDT>> f_GetCardTalent(const CardDT& card) {
    constexpr int kMostSteps = 20;
    std::vector<RowRef<CardTalentDT>> talents;
    for (int step = 0; step < kMostSteps; ++step) {
        const auto evolve = tables::m_CardEvolveSC.f_GetSC(card.iEvolveId + step);
        const auto talent = evolve ? tables::m_CardTalentSC.f_GetSC(evolve->iTalentId) : nullptr;
        if (talent) talents.push_back(talent);
    }
    return talents;
}

/*
 * Finds the hero on the place touched last; a reinforcement place of 0 or more goes before the
 * place in the lineup.
 */
#include "heroes/LineUpSelection.h"

#include "core/data/DataPool.h"
#include "heroes/CardPool.h"

const CardPoolDT* LineUpSelection::f_GetHero() {
    const auto& team = *DataPool::m_TeamPool;
    if (CurrentSelectReinforcePos < 0) return team.f_GetFormationPosCardPoolDT(CurrentSelectCardPos);
    return DataPool::m_CardPool->f_GetForId(
        team.m_ReinforceCardId().at(static_cast<std::size_t>(CurrentSelectReinforcePos)));
}

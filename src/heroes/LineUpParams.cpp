/*
 * Finds who stands on the place to be filled: standBy, if not negative, goes before position.
 */
#include "heroes/LineUpParams.h"

#include "heroes/CardPool.h"

const CardPoolDT* SelectCardParam::f_GetHero() const {
    const auto& team = *DataPool::m_TeamPool;
    if (standBy < 0) return team.f_GetFormationPosCardPoolDT(position);
    return DataPool::m_CardPool->f_GetForId(team.m_ReinforceCardId().at(static_cast<std::size_t>(standBy)));
}

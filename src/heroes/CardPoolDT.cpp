#include "heroes/CardPoolDT.h"

bool CardPoolDT::f_IsRole() const {
    const auto* card = m_CardDT();
    return card && card->iCardType == 1;
}

const CardEvolveDT* CardPoolDT::f_GetNextEvolve() const {
    const auto* last = m_CardEvolveDT();
    const auto* card = m_CardDT();
    return tables().m_CardEvolveSC.f_GetSC(last                   ? last->iNextLvId
                                           : card && !m_iEvolveId ? card->iEvolveId
                                                                  : 0);
}

int CardPoolDT::m_iEvolveLv() const {
    const auto* last = m_CardEvolveDT();
    return last ? last->iEvoLv : 0;
}

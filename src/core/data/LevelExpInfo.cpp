/*
 * Carries experience over level by level.
 */
#include "core/data/LevelExpInfo.h"

#include "core/data/UserData.h"
#include "tables/HeroTables.h"

void LevelExpInfo::f_UpdateInfo() {
    const auto& player = *DataPool::m_UserData;
    f_UpdateInfo(player.f_GetProperty(eUserAttr_Level), player.f_GetProperty(eUserAttr_Exp));
}

// What is left over at the highest level is lost.
void LevelExpInfo::f_AddExp(int exp) {
    m_iTotalAddExp += exp;
    while (exp > 0) {
        const auto next = tables::m_CarLvUpSC.f_GetSC(m_iAddLv + 1);
        if (!next) return;
        m_iAddExp += exp;
        // iCardType is what the next level takes. With 80 there, 50 added and 100 needed, 30 go
        // into the next round; exactly 100 ends at 0.
        exp = m_iAddExp - next->iCardType;
        if (exp < 0) return;
        m_iAddLv += 1;
        m_iAddExp = 0;
    }
}

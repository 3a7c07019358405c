#pragma once
#include <vector>

#include "framework/net/SockBaseDT.h"
#include "tables/HeroTables.h"

// A hero that the player owns.
struct CardPoolDT {
    i64 iId;
    i32 m_iTempleteId;
    i32 m_iEvolveId;  // the last step of CardEvolveDT that he has taken, or 0
    i32 m_iLv;
    i32 m_iExp;         // since this level
    i32 m_iLvAwaken;    // ten times the stars, and the steps to the next star
    i32 m_iFlagAwaken;  // a digit for each slot of the next step: 1 when he wears its item
    i16 uSkyDestinyLv;
    i32 uSkyDestinyExp;
    i32 m_ArtifactLv;
    i32 m_TacticalId;

    RowRef<CardDT> m_CardDT() const { return tables::m_CardSC.f_GetSC(m_iTempleteId); }
    bool f_IsRole() const;       // the player himself
    bool f_IsUntouched() const;  // nothing was put into him

    RowRef<CardEvolveDT> m_CardEvolveDT() const { return tables::m_CardEvolveSC.f_GetSC(m_iEvolveId); }
    RowRef<CardEvolveDT> f_GetNextEvolve() const;
    int m_iEvolveLv() const;

    bool f_WearsAwakenEquip(int slot) const;  // 0 to 3
    // All awakening items that went into him, of all steps.
    std::vector<int> f_GetAwakenEquips() const;
};
static_assert(sizeof(CardPoolDT) == 46);

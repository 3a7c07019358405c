#pragma once
#include <array>
#include <string_view>

#include "tables/Loaders.h"

// A skill. The server computes the battles: the client shows what stands before iUseLv.
struct MagicDT {
    struct Effect {
        int iExtRand;
        int iExtTarget;
        int iExtTargetPos;
        int iExtTargetNum;
        int iExtType;
        std::array<int, 2> iExtData;
    };
    struct Buf {
        int iBufId;  // BufDT
        int iBufRand;
        int iBufTarget;
        int iBufTargetPos;
        int iBufTargetNum;
        int iBufLive;
    };

    int iId;
    std::string_view szName;
    int iLv;
    std::string_view szReadme;
    int iClass;  // 3: joint skill
    int iMp;
    std::array<int, 3> iGroupHero;  // the heroes of a joint skill, 0: none
    int iUseLv;
    int iHit;
    int iCrit;
    int iTarget;
    int iTargetPos;
    int iTartgetNum;
    int iType;
    int iFp;
    int iFate;
    int iGod;
    int iHp;
    std::string_view szSpellDamage;
    std::array<Effect, 2> aExt;
    std::array<Buf, 2> aBuf;
};

struct BufDT {
    int iId;
    std::string_view strReadme;
    int iType;   // its icon
    int iPara;   // variant of the icon of type 1
    int iParaY;  // up or down, for types 1 and 7
    int iParaZ;
    int iSort;
    int iPlusState;
    int iReduceState;
    int iPoisoningAndFire;
    int iNotClear;
};

// How a hero or a monster looks.
struct RoleModelDT {
    int iId;
    std::string_view szName;
    int iModel;
    std::array<std::string_view, 4> szMagic;
    std::string_view szReadme;
    int iIcon;
    std::array<int, 4> iAttackPos;
    std::array<int, 4> iMagicHarm;
    std::array<int, 4> iMagicType;
    std::array<int, 4> iFitMagic;
};

struct MonsterDT {
    int iId;
    std::string_view szName;
    int iImportant;
    int iCardCamp;
    int iAnger;  // at the start
    int iAtk;
    int iHp;
    int iDef;
    int iMDef;
    int iHitR;
    int iDodgeR;
    int iCritR;
    int iAntiknockR;
    int iStatelId1;                 // RoleModelDT
    std::string_view szModelMagic;  // "101;102", MagicDT
};

namespace tables {
inline const MagicSC m_MagicSC{"Magic"};
inline const Table<BufDT> m_BufSC{"Buf"};
inline const Table<RoleModelDT> m_RoleModelSC{"RoleModel"};
inline const Table<MonsterDT> m_MonsterSC{"Monster"};
}  // namespace tables

#pragma once
#include <array>
#include <string_view>

#include "tables/Loaders.h"
#include "tables/PropertyBonus.h"

struct EquipDT {
    int iId;
    std::string_view szName;
    int iIcon;
    int iColour;
    std::string_view szDescribe;
    int iSite;  // slot, 1 to 4
    int iGoldId;
    int iGoldNum;
    int iIntenProId;                         // property that strengthening raises
    int iStartPro;                           // at level 1
    int iAddPro;                             // for each further level
    std::array<PropertyBonus, 2> aRefinPro;  // for each refine level
};

// What it costs to strengthen a piece to a level.
struct EquipIntensifyConsumeDT {
    int iId;                   // that level
    std::array<int, 5> iCost;  // by colour from green to red
};

struct EquipConsumeDT {
    int iId;  // colour * 1000 + refine level + 1
    int iLV;
    int iRefineExp;
};

// The stars of piece 3001 are 300101, 300102 ...
struct EquipUpStarDT {
    int iId;
    int iEquipId;
    std::string_view szEquipName;
    int iUpLv;
    int iUpExp;  // completes the star
    int iBasicExp;
    int iCriticalHitsOdds;
    int iCriticalHitsResult;
    int iInitial;
    int iSilverNum1;  // an attempt costs money,
    int iGoldNum2;    // or sycee,
    int iDebrisId;    // or fragments
    int iDebrisNum;
    PropertyBonus pro;  // grows with the star
    int iAddNum;        // comes on top when it is complete
};

struct EquipFragmentsDT {
    int iId;
    std::string_view szName;
    int iIcon;
    int iColour;
    std::string_view szDescribe;
    int iPileNum;
    int iList;     // sorts the bag
    int iBondNum;  // fragments that make the piece
    int iGoldType;
    int iGoldNum;
    int iDstEquipId;
};

struct SetEquipDT {
    int iId;
    std::string_view szName;
    std::array<int, 4> iEquipId;
    PropertyBonus twoPro;  // while two pieces of the set are worn
    PropertyBonus threePro;
    std::array<PropertyBonus, 2> aFourPro;
};

// A bonus once every piece that a hero wears has reached a level. The rows of a kind stand together, rising.
struct MasterDT {
    int iId;
    int iType;  // 1 strengthened equipment, 2 refined, 3 strengthened treasures, 4 refined
    int iLv;
    std::array<PropertyBonus, 5> aPro;
};

// An item that a hero needs to awaken, and the recipe to make it.
struct AwakenEquipDT {
    struct Ingredient {
        int iSynthesisId;  // AwakenEquipDT, 0: none
        int iSynthesisNum;
    };

    int iId;
    std::string_view szName;
    int iIcon;
    int iImportant;
    std::string_view szDesc;
    int iCount;
    int iResolveCount;  // god soul for a sold one
    int iList;
    int iType;
    std::array<Ingredient, 4> aSynthesis;
    int iMoenyNum;
    std::array<PropertyBonus, 4> aAddPro;
};

struct TreasureDT {
    // A property that strengthening raises.
    struct Intensify {
        int iIntenProId;
        int iStartPro;  // at level 1
        int iAddPro;    // for each further level
    };

    int iId;
    std::string_view szName;
    int iIcon;
    int iImportant;
    std::string_view szDescribe;
    int iSite;
    std::array<Intensify, 2> aInten;
    std::array<PropertyBonus, 2> aRefinPro;  // for each refine level
    int iExp;                                // that it gives when fed to another
    int iList;                               // sorts the bag
};

struct TreasureUpConsumeDT {
    int iId;
    int iImportant;
    int iLV;
    int iIntensifyExp;
};

struct TreasureRefineConsumeDT {
    int iId;  // treasure * 100 + refine level + 1
    int iTreasureid;
    int iLv;
    int iRefinePillId;
    int iRefineNum;
    int iGoldNum;
    int iTreasureNum;  // copies of the treasure
};

struct TreasureSkillDT {
    int iId;
    int iRefineLv;
    int iProId;
};

struct TreasureFragmentsDT {
    int iId;
    std::string_view szName;
    int iIcon;
    int iImportant;
    std::string_view szDescribe;
    int iPileNum;
    int iType;
    int iIsUse;
    std::array<int, 4> iPath;
    int iTreasureId;
};

struct TransmigrationTreasureDT {
    int iId;  // the TreasureFragmentsDT received
    std::string_view szTreasureTempId;
    int iCost;  // copies of one treasure
    std::string_view szCost;
    int iTreasureID;  // its name and icon stand for the row
};

// A run of the god-equipment event.
struct GodDressDT {
    int iId;
    int iBeginTime;  // yyyyMMdd, further digits don't count
    int iEndTime;
    std::string_view szAward;  // the piece shown large comes first
    int iBuyAward;             // what can be drawn
    int iBuyTimes;             // draws a day
    int iOnePrice;             // the first draw of a day costs a tenth
    int iTenPrice;
    int iRankAwardID;
    int iBoxAwardID;
    std::string_view szTheme;
};

struct GodDressBoxDT {
    struct Box {
        int iParam;  // points that open it
        int iAwardBox;
    };

    int iId;
    std::array<Box, 4> aBox;
};

struct GodDressRankAwardDT {
    struct Band {
        int iRankBeg;
        int iRankEnd;
        std::string_view szAward;
    };

    int iId;
    std::array<Band, 10> aBand;
};

namespace tables {
inline const Table<EquipDT> m_EquipSC{"Equip"};
inline const Table<EquipIntensifyConsumeDT> m_EquipIntensifyConsumeSC{"EquipIntensifyConsume"};
inline const Table<EquipConsumeDT> m_EquipConsumeSC{"EquipConsume"};
inline const Table<EquipUpStarDT> m_EquipUpStarSC{"EquipUpStar"};
inline const Table<EquipFragmentsDT> m_EquipFragmentsSC{"EquipFragments"};
inline const SetEquipSC m_SetEquipSC{"SetEquip"};
inline const Table<MasterDT> m_MasterSC{"Master"};
inline const Table<AwakenEquipDT> m_AwakenEquipSC{"AwakenEquip"};
inline const Table<TreasureDT> m_TreasureSC{"Treasure"};
inline const Table<TreasureUpConsumeDT> m_TreasureUpConsumeSC{"TreasureUpConsume"};
inline const Table<TreasureRefineConsumeDT> m_TreasureRefineConsumeSC{"TreasureRefineConsume"};
inline const Table<TreasureSkillDT> m_TreasureSkillSC{"TreasureSkill"};
inline const Table<TreasureFragmentsDT> m_TreasureFragmentsSC{"TreasureFragments"};
inline const Table<TransmigrationTreasureDT> m_TransmigrationTreasureSC{"TransmigrationTreasure"};
inline const Table<GodDressDT> m_GodDressSC{"GodDress"};
inline const Table<GodDressBoxDT> m_GodDressBoxSC{"GodDressBox"};
inline const Table<GodDressRankAwardDT> m_GodDressRankAwardSC{"GodDressRankAward"};
}  // namespace tables

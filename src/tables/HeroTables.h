#pragma once
#include <array>
#include <string_view>

#include "tables/PropertyBonus.h"
#include "tables/Table.h"

// Whose side a hero is on: his iCardCamp. The player's own role is on none.
enum EM_CardCamp { eCardMain, eCardWei, eCardShu, eCardWu, eCardGroupHero, eCardNo };

// A hero. At level L he has the start value and L - 1 times the gain, for each of the four.
struct CardDT {
    int iId;
    std::string_view szName;  // "Nhân vật chính 1" and "... 2" go by the player's name instead
    int iCardType;            // 1: the player's own role
    int iImportant;
    int iCardFightType;  // 1 physical, 2 magic, 3 support, 4 tank
    int iCardCamp;
    int iInitAtk;
    int iInitHP;
    int iInitPhyDef;
    int iInitMagDef;
    int iAddAtk;
    int iAddHP;
    int iAddDef;
    int iAddMagDef;
    int iCardSoundId;
    int iStatelId1;  // RoleModelDT
    int iStatelId2;  // in its place when it is 0
    std::string_view szCardDesc;
    int iSale;
    std::string_view szModelMagic1;  // "101;102", MagicDT, or "0"
    std::string_view szModelMagic2;  // in its place unless it is "0"
    int iEvolveId;                   // first step
};

// The steps of hero 1204 are 120401, 120402 ...
struct CardEvolveDT {
    int iId;
    int iEvoLv;
    int iNeedLv;
    int iNextLvId;
    int iMoney;
    int iEvolvePill;
    int iNeedCardNum;  // copies of the hero
    std::string_view szTalentName;
    std::string_view szTalentDescribe;
    int iTalentId;  // 0: none
    std::string_view szRemark;
    int iTypeId;
};

struct CardTalentDT {
    int iId;
    std::string_view szName;
    int iTarget;  // 1: the hero himself gets both, otherwise others get the first
    std::array<PropertyBonus, 2> aProperty;
    std::string_view szReadme;
};

struct CardFateDT {
    int iId;  // hero
    std::string_view szName;
    int iCardQualityLower;
    int iCardQualityUpper;
    std::string_view szFateId;  // "11;12", CardFateDataDT
};

// A bonus while certain partners are present.
struct CardFateDataDT {
    int iId;
    std::string_view szName;
    int iGoodsType;              // resource type of the partners: heroes, equipment or treasures
    std::string_view szGoodsId;  // "1204;1205": all of the heroes, or one of the pieces
    std::array<PropertyBonus, 4> aAttr;
    std::string_view szReadme;
};

struct CardFragmentDT {
    int iId;
    std::string_view szName;
    int iIcon;
    int iImportant;
    std::string_view szReadme;
    int iNeedNum;
    int iNewCardId;
    std::string_view szStage;  // "101;102;", the tollgates that drop it
};

// The way up to a sky-destiny level.
struct CardSkyDestinyDT {
    struct Band {
        int iNowExp;  // up to this experience
        int iProbability;
        std::string_view szProbabilityDesc;
    };

    int iId;  // that level
    int iNeedExp;
    int iGoodsNum;  // pills for an attempt
    int iOnceUp;    // experience from an attempt
    int iOnceDown;
    std::array<Band, 5> aBand;
};

// Bonuses of the levels up to a hero's own add up. Row 0 only names the four properties.
struct SkyDesnityDT {
    int iId;
    std::array<PropertyBonus, 4> aSkyDestinyPro;
};

// A hero has the bonuses of his awakening level alone.
struct AwakenCardDT {
    int iId;  // awakening level
    int iCardNeedLv;
    int iNeedMoeny;
    int iNeedGoods;               // awakening stones, twice as many for the player's role
    int iNeedCard;                // copies of the hero
    std::array<int, 4> iEquipID;  // AwakenEquipDT, 0 in the slots that this step lacks
    std::array<PropertyBonus, 4> aAddPro;
    std::string_view szDesc;
    std::array<PropertyBonus, 4> aStarPro;
};

struct TransmigrationCardDT {
    int iId;                        // the hero given up
    int iCost;                      // copies of him
    std::string_view szCardTempId;  // "1;2#3#4#5": heroes to choose from, of three camps and of all others
    std::string_view szCost;        // sycee, then general souls
};

// Experience needed to reach a level.
struct CarLvUpDT {
    int iId;        // that level
    int iCardType;  // for the player's role, despite its name
    int iAtk;
    int iAnergy;
    std::array<int, 7> iCard;  // for heroes, by quality from white to gold
};

struct ArtifactDT {
    int iId;  // level
    int iHp;
    int iAtk;
    int iDef;
    int iMagDef;
    int iItemId;  // what this level costs
    int iItemNum;
};

// The bonuses of a camp's levels add up.
struct AuraCampDT {
    int iId;
    int iCamp;
    int iLevel;
    std::string_view szParam;  // "1;500#2;800", property and value
};

struct FashionableDressDT {
    int iId;
    std::string_view szName;
    int iModel;
    int iIcon;
    int iImportant;
    std::array<std::string_view, 4> szMagic;
    std::array<PropertyBonus, 2> aProperty;
    int iTimeLimit;
};

struct RecommendTeamDT {
    int iId;
    int iCardCamp;
    std::string_view szName;
    std::array<int, 6> iPos;  // CardDT
    std::string_view szDesc;
};

// Tactics are learned in the order of their ids.
struct TacticalDT {
    int iId;
    int iSkillType;
    int iSkillLv;
    PropertyBonus property;
    int iNeedConsume;  // tactics books
    std::string_view szSkillName;
};

// A star of the destiny formation. They are lit in the order of their ids, and their bonuses add up.
struct BattleFormationsDT {
    int iId;
    int iType;  // its formation
    std::string_view szTypeName;
    int iPosition;  // from 1
    std::string_view szDescribe;
    int iActivePorpID;  // goods that light it
    int iActivePorpCount;
    PropertyBonus attr;
    int iPropID;  // goods that it brings
    int iPropCount;
    int iRoleQuality;  // or the player's role in this quality
    int iDropID;       // or this award
    std::string_view szTypeIcon;
    std::string_view szIconID;
};

namespace tables {
inline const Table<CardDT> m_CardSC{"Card", {.texts = {.badId = ""}}};
inline const Table<CardEvolveDT> m_CardEvolveSC{"CardEvolve"};
inline const Table<CardTalentDT> m_CardTalentSC{"CardTalent"};
inline const Table<CardFateDT> m_CardFateSC{"CardFate"};
inline const Table<CardFateDataDT> m_CardFateDataSC{"CardFateData"};
inline const Table<CardFragmentDT> m_CardFragmentSC{"CardFragment", {.texts = {.badId = ""}}};
inline const Table<CardSkyDestinyDT> m_CardSkyDestinySC{"CardSkyDestiny"};
inline const Table<SkyDesnityDT> m_SkyDesnitySC{"SkyDesnity"};
inline const Table<AwakenCardDT> m_AwakenCardSC{"AwakenCard"};
inline const Table<TransmigrationCardDT> m_TransmigrationCardSC{"TransmigrationCard"};
inline const Table<CarLvUpDT> m_CarLvUpSC{"CarLvUp", {.texts = {.badId = ""}}};
inline const Table<ArtifactDT> m_ArtifactSC{"Artifact"};
inline const Table<AuraCampDT> m_AuraCampSC{"AuraCamp"};
inline const Table<FashionableDressDT> m_FashionableDressSC{"FashionableDress"};
inline const Table<RecommendTeamDT> m_RecommendTeamSC{"RecommendTeam"};
inline const Table<TacticalDT> m_TacticalSC{"Tactical"};
inline const Table<BattleFormationsDT> m_BattleFormationsSC{"BattleFormations"};
}  // namespace tables

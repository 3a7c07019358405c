/*
 * Names the goods ids, prices, limits and text marks that the rules use, so that they are written
 * down once. The enum is unscoped, so its values pass as plain int ids; all are 100 or more, which
 * f_GetCurrencyType takes for goods. The constants are static constexpr and thus inline, so the
 * header needs no source file.
 */
#pragma once
#include <string_view>

// Goods that one pays with, by their ids.
enum EM_MoneyType {
    eCardRefineStone = 100,
    eTreasureRefinePill = 105,
    // Counts on from 105: this is 106, and eRedBattleToken is 111. A new name in between would
    // shift the ids after it.
    eCardAwakenStone,
    eCardArtifact,
    eCardSkyPill,
    eBattleFormFragment,
    eRedEquipElite,
    eRedBattleToken,
    eFreshToken = 203,
    eNorAd = 206,  // to recruit a hero
    // 207, one after eNorAd.
    eGenAd,        // to recruit a general
};

// The fixed numbers and marks of the rules.
struct GameConst {
    // Other goods, by their ids.
    static constexpr int UsualRefineStone = 103;
    static constexpr int TacticsBook = 132;
    static constexpr int EnergyGoodId = 200;
    static constexpr int VigorGoodId = 201;
    static constexpr int CrusadeToken = 202;

    // What these cost, in sycee.
    static constexpr int RenamePrice = 500;
    static constexpr int RebirthPrice = 50;

    // What comes back by itself does so up to here.
    static constexpr int EnergyEcoverLimit = 100;
    static constexpr int VigorEcoverLimit = 30;
    static constexpr int CrusadeTokenEcoverLimit = 10;

    static constexpr int RoleNameByteMinNum = 4;
    static constexpr int RoleNameByteMaxNum = 20;
    static constexpr int StarNumPreTollgate = 3;
    static constexpr int TollgateSweepMaxNum = 5;
    static constexpr int PlayerRoleId = 99999;
    // Neither mark is found inside the other, as the bracket closes right after the x here, so
    // replacing one leaves the other alone.
    static constexpr std::string_view ReplaceFlag = "【x】";
    static constexpr std::string_view ReplaceFlag2 = "【x1】";
    static constexpr int TaskBoxMaxNum = 5;
    static constexpr int TaskTeamCheckNum = 6;
    static constexpr int TaskEquipCheckNum = 4;
    static constexpr int TaskTreasureCheckNum = 2;
    static constexpr int VipLvMaxNuM = 15;
    static constexpr int RecommendRefreshInterval = 10;
    static constexpr int ManCardId = 1000;
    static constexpr int WomanCardId = 1001;
    static constexpr int ChatLevel = 20;
    static constexpr int ChatByteMaxNum = 80;
    static constexpr int FriendMaxNum = 100;
    static constexpr int RecvVigorMaxNum = 100;
    static constexpr int ArenaVigorCost = 2;
    static constexpr int ArenaWinFame = 100;
    static constexpr int ArenaLoseFame = 50;
    static constexpr int PLOT_TOLLGATEID = 65535;
    static constexpr int RMTollgateNumPreChap = 3;
    static constexpr int RMEliteTimesLimit = 3;
    // Not the bound of EnergyEcoverLimit, which is 100; VigorMax and VigorEcoverLimit differ
    // likewise, 200 against 30.
    static constexpr int EnergyMax = 500;
    static constexpr int VigorMax = 200;
    // The four patrol marks differ, so one text can hold them all.
    static constexpr std::string_view PatrolReplaceCardName = "【x】";
    static constexpr std::string_view PatrolReplaceAward = "【x1】";
    static constexpr std::string_view PatrolReplaceFriendName = "【x2】";
    static constexpr std::string_view PatrolReplacePatrolTime = "【x3】";
    static constexpr int PatrolEventPacify = 101;
    static constexpr int ArtifactLvPreStep = 10;
};

#pragma once
#include "tables/Loaders.h"

// All static tables of the game. This header only names their rows: a page that reads one includes the header
// that its struct stands in, as the headings say.
//
// A line here is all that a new table needs. What a table does differently from the others stands behind its
// key.
class SCPool {
    static constexpr TableOptions::Texts kShortTexts{"脚本存在空记录, ", "Id错误", "脚本记录存在错误, "};
    static constexpr TableOptions::Texts kLegionTexts{"Lệnh có record trống, ", "Id Lỗi",
                                                      "Có lỗi trong record lệnh, "};

    BaseTableSC::Registry _dicSC;

public:
    SCPool();

    // Reads the whole table file. Throws when it is damaged, and leaves the tables as they were.
    void f_LoadSC(std::string_view bData);
    bool f_CheckLoadSuc() const { return _bLoadSuc; }

    const BaseTableSC::Registry& registry() const { return _dicSC; }

    // GeneralTables.h
    Table<struct GameParamDT> m_GameParamSC{_dicSC, "GameParam"};
    Table<struct GameNameParamDT> m_GameNameParamSC{_dicSC, "GameNameParam"};
    Table<struct TranslateLanguageDT> m_TranslateLanguageSC{_dicSC, "TranslateLanguage", {.linesFrom = 2}};
    ServerInforSC m_ServerInforSC{_dicSC, "ServerInfo", {.name = "ServerInforDT", .isServerList = true}};
    Table<struct VERManageDT> m_VERManageSC{_dicSC, "VERManage"};
    Table<struct PngAtlasDT> m_PngAtlasSC{_dicSC, "PngAtlas", {.texts = {.badId = ""}}};
    Table<struct HelpDataDT> m_HelpDataSC{_dicSC, "HelpData"};
    Table<struct RandNameDT> m_RandNameSC{_dicSC, "RandName"};
    Table<struct GetWayDT> m_GetWaySC{_dicSC, "GetWay"};
    Table<struct AwardDT> m_AwardSC{_dicSC, "Award"};
    Table<struct AwardCentreDT> m_AwardCentreSC{
        _dicSC, "AwardCentre", {.texts = {.empty = "chuỗi có bản ghi trống, "}}};
    Table<struct BaseGoodsDT> m_BaseGoodsSC{_dicSC, "BaseGoods", {.texts = {.badId = ""}}};
    Table<struct EventTimeDT> m_EventTimeSC{_dicSC, "EventTime"};
    Table<struct GuidanceDT> m_GuidanceSC{_dicSC, "Guidance"};
    Table<struct GuidanceDialogDT> m_GuidanceDialogSC{_dicSC, "GuidanceDialog"};
    Table<struct GuidanceTeamDT> m_GuidanceTeamSC{_dicSC, "GuidanceTeam"};
    Table<struct PlotDT> m_PlotSC{_dicSC, "Plot"};

    // EventTables.h
    Table<struct BattlePassAwardDT> m_BattlePassAwardSC{_dicSC, "BattlePassAward", {.texts = kShortTexts}};
    BattlePassRankingSC m_BattlePassRankingSC{_dicSC, "BattlePassRanking", {.texts = kShortTexts}};
    Table<struct BattlePassTaskDT> m_BattlePassTaskSC{_dicSC, "BattlePassTask", {.texts = kShortTexts}};
    Table<struct FestivalExchangeDT> m_FestivalExchangeSC{_dicSC, "FestivalExchange"};
    Table<struct MammonSendGiftDT> m_MammonSendGiftSC{
        _dicSC, "MammonSendGift", {.texts = {.empty = "Chuỗi có bản ghi trống , "}}};
    Table<struct NewYearMultiRechargeAwardDT> m_NewYearMultiRechargeAwardSC{_dicSC,
                                                                            "NewYearMultiRechargeAward"};
    Table<struct NewYearSingleRechargeAwardDT> m_NewYearSingleRechargeAwardSC{_dicSC,
                                                                              "NewYearSingleRechargeAward"};
    Table<struct NewYearSyceeConsumeDT> m_NewYearSyceeConsumeSC{_dicSC, "NewYearSyceeConsume"};
    Table<struct NewYearSellingDT> m_NewYearSelling{
        _dicSC,
        "NewYearSelling",
        {.texts = {.empty = "Đoạn chuỗi có bản ghi trống, ", .failed = "Lỗi chuỗi bản ghi, "}}};
    Table<struct NewYearSignDT> m_NewYearSignSC{_dicSC, "NewYearSign"};
    Table<struct NewYearStepDT> m_NewYearStepSC{_dicSC, "NewYearStep"};
    RankingPowerAwardSC m_RankingPowerAwardSC{_dicSC, "RankingPowerAward", {.texts = kShortTexts}};
    Table<struct SevenStarBlessDT> m_SevenStarBlessSC{_dicSC, "SevenStarBless"};
    Table<struct SevenStarLotteryDT> m_SevenStarLotterySC{_dicSC, "SevenStarLottery"};
    Table<struct TurntableBoxDT> m_TurntableBoxSC{_dicSC, "TurntableBox"};
    Table<struct TurntableLotteryDT> m_TurntableLotterySC{_dicSC, "TurntableLottery"};
    Table<struct TurntableTimeDT> m_TurntableTimeSC{_dicSC, "TurntableTime"};
    Table<struct VoteAppDT> m_VoteAppSC{_dicSC, "VoteApp"};

    // HeroTables.h
    Table<struct CardDT> m_CardSC{_dicSC, "Card", {.texts = {.badId = ""}}};
    Table<struct CardEvolveDT> m_CardEvolveSC{_dicSC, "CardEvolve"};
    Table<struct CardTalentDT> m_CardTalentSC{_dicSC, "CardTalent"};
    Table<struct CardFateDT> m_CardFateSC{_dicSC, "CardFate"};
    Table<struct CardFateDataDT> m_CardFateDataSC{_dicSC, "CardFateData"};
    Table<struct CardFragmentDT> m_CardFragmentSC{_dicSC, "CardFragment", {.texts = {.badId = ""}}};
    Table<struct CardSkyDestinyDT> m_CardSkyDestinySC{_dicSC, "CardSkyDestiny"};
    Table<struct SkyDesnityDT> m_SkyDesnitySC{_dicSC, "SkyDesnity"};
    Table<struct AwakenCardDT> m_AwakenCardSC{_dicSC, "AwakenCard"};
    Table<struct TransmigrationCardDT> m_TransmigrationCardSC{_dicSC, "TransmigrationCard"};
    Table<struct CarLvUpDT> m_CarLvUpSC{_dicSC, "CarLvUp", {.texts = {.badId = ""}}};
    Table<struct ArtifactDT> m_ArtifactSC{_dicSC, "Artifact"};
    Table<struct AuraCampDT> m_AuraCampSC{_dicSC, "AuraCamp"};
    Table<struct FashionableDressDT> m_FashionableDressSC{_dicSC, "FashionableDress"};
    Table<struct RecommendTeamDT> m_RecommendTeamSC{_dicSC, "RecommendTeam"};
    Table<struct TacticalDT> m_TacticalSC{_dicSC, "Tactical"};
    Table<struct BattleFormationsDT> m_BattleFormationsSC{_dicSC, "BattleFormations"};

    // EquipTables.h
    Table<struct EquipDT> m_EquipSC{_dicSC, "Equip"};
    Table<struct EquipIntensifyConsumeDT> m_EquipIntensifyConsumeSC{_dicSC, "EquipIntensifyConsume"};
    Table<struct EquipConsumeDT> m_EquipConsumeSC{_dicSC, "EquipConsume"};
    Table<struct EquipUpStarDT> m_EquipUpStarSC{_dicSC, "EquipUpStar"};
    Table<struct EquipFragmentsDT> m_EquipFragmentsSC{_dicSC, "EquipFragments"};
    SetEquipSC m_SetEquipSC{_dicSC, "SetEquip"};
    Table<struct MasterDT> m_MasterSC{_dicSC, "Master"};
    Table<struct AwakenEquipDT> m_AwakenEquipSC{_dicSC, "AwakenEquip"};
    Table<struct TreasureDT> m_TreasureSC{_dicSC, "Treasure"};
    Table<struct TreasureUpConsumeDT> m_TreasureUpConsumeSC{_dicSC, "TreasureUpConsume"};
    Table<struct TreasureRefineConsumeDT> m_TreasureRefineConsumeSC{_dicSC, "TreasureRefineConsume"};
    Table<struct TreasureSkillDT> m_TreasureSkillSC{_dicSC, "TreasureSkill"};
    Table<struct TreasureFragmentsDT> m_TreasureFragmentsSC{_dicSC, "TreasureFragments"};
    Table<struct TransmigrationTreasureDT> m_TransmigrationTreasureSC{_dicSC, "TransmigrationTreasure"};
    Table<struct GodDressDT> m_GodDressSC{_dicSC, "GodDress"};
    Table<struct GodDressBoxDT> m_GodDressBoxSC{_dicSC, "GodDressBox"};
    Table<struct GodDressRankAwardDT> m_GodDressRankAwardSC{_dicSC, "GodDressRankAward"};

    // SkillTables.h
    MagicSC m_MagicSC{_dicSC, "Magic"};
    Table<struct BufDT> m_BufSC{_dicSC, "Buf"};
    Table<struct RoleModelDT> m_RoleModelSC{_dicSC, "RoleModel"};
    Table<struct MonsterDT> m_MonsterSC{_dicSC, "Monster"};

    // DungeonTables.h
    Table<struct DungeonChapterDT> m_DungeonChapterSC{_dicSC, "DungeonChapter"};
    Table<struct DungeonTollgateDT> m_DungeonTollgateSC{_dicSC, "DungeonTollgate"};
    Table<struct DungeonDialogDT> m_DungeonDialogSC{_dicSC, "DungeonDialog"};
    Table<struct DailyPveInfoDT> m_DailyPveInfoSC{_dicSC, "DailyPveInfo"};
    Table<struct DailyPveGateDT> m_DailyPveGateSC{_dicSC, "DailyPveGate"};
    AFKConfigSC m_AFKConfigSC{_dicSC, "AFKConfig"};
    Table<struct TurntableLotteryDT> m_AFKAwardSC{_dicSC, "AFKAward"};

    // PvpTables.h
    Table<struct ArenaMatchDT> m_ArenaMatchSC{_dicSC, "ArenaMatch"};
    Table<struct ArenaRankAwardDT> m_ArenaRankAwardSC{_dicSC, "ArenaRankAward"};
    Table<struct CrossServerBattleTitleDT> m_CrossServerBattleTitleSC{_dicSC, "CrossServerBattleTitle"};
    Table<struct CrossServerBattleZoneDT> m_CrossServerBattleZoneSC{_dicSC, "CrossServerBattleZone"};
    Table<struct CrossServerBattleAwardDT> m_CrossServerBattleAwardSC{_dicSC, "CrossServerBattleAward"};
    Table<struct CrossServerBattleShopDT> m_CrossServerBattleShopSC{_dicSC, "CrossServerBattleShop"};
    Table<struct CrossServerBattleTitleDT> m_ChaosBattleTitleSC{_dicSC, "ChaosBattleTitle"};
    Table<struct CrossServerBattleZoneDT> m_ChaosBattleZoneSC{_dicSC, "ChaosBattleZone"};
    Table<struct CrossServerBattleAwardDT> m_ChaosBattleAwardSC{_dicSC, "ChaosBattleAward"};
    Table<struct CrossServerBattleShopDT> m_ChaosBattleShopSC{_dicSC, "ChaosBattleShop"};
    Table<struct ChaosBattleRankAwardDT> m_ChaosBattleRankAwardSC{
        _dicSC, "ChaosBattleRankAward", {.texts = kShortTexts}};
    Table<struct ChaosBattleTaskDT> m_ChaosBattleTaskSC{_dicSC, "ChaosBattleTask", {.texts = kShortTexts}};
    Table<struct BattleFeatShopDT> m_BattleFeatShopSC{_dicSC, "BattleFeatShop"};

    // TaskTables.h
    Table<struct TaskDailyDT> m_TaskDailySC{_dicSC, "TaskDaily"};
    Table<struct TaskBoxDT> m_TaskBoxSC{_dicSC, "TaskBox"};
    Table<struct TaskAchievementDT> m_TaskAchievementSC{_dicSC, "TaskAchievement"};
    Table<struct SevenActivityTaskDT> m_SevenActivityTaskSC{_dicSC, "SevenActivityTask"};

    // ChallengeTables.h
    Table<struct PatrolLandDT> m_PatrolLandSC{_dicSC, "PatrolLand"};
    Table<struct PatrolTypeDT> m_PatrolTypeSC{_dicSC, "PatrolType"};
    Table<struct PatrolLandSkillDT> m_PatrolLandSkillSC{_dicSC, "PatrolLandSkill"};
    Table<struct PatrolEventDT> m_PatrolEventSC{_dicSC, "PatrolEvent"};
    Table<struct RebelArmyDT> m_RebelArmySC{_dicSC, "RebelArmy"};
    Table<struct RebelArmyDeployDT> m_RebelArmyDeploySC{_dicSC, "RebelArmyDeploy"};
    Table<struct RebelArmyRankAwardDT> m_RebelArmyRankAwardSC{_dicSC, "RebelArmyRankAward"};
    Table<struct ExploitLvDT> m_ExploitLvSC{_dicSC, "ExploitLv"};
    Table<struct ExploitAwardDT> m_ExploitAwardSC{_dicSC, "ExploitAward"};
    Table<struct RunningManChapterDT> m_RunningManChapterSC{_dicSC, "RunningManChapter"};
    Table<struct RunningManTollgateDT> m_RunningManTollgateSC{_dicSC, "RunningManTollgate"};
    Table<struct RunningManEliteDT> m_RunningManEliteSC{_dicSC, "RunningManElite"};
    Table<struct RunningManBuffDT> m_RunningManBuffSC{_dicSC, "RunningManBuff"};
    Table<struct RunningManShopDT> m_RunningManShopSC{_dicSC, "RunningManShop"};
    Table<struct TrialTowerDT> m_TrialTowerSC{_dicSC, "TrialTower", {.checksIdLast = true}};

    // ShopTables.h
    Table<struct ShopGiftDT> m_ShopGiftSC{_dicSC, "ShopGift"};
    Table<struct ShopLotteryDT> m_ShopLotterySC{_dicSC, "ShopLottery"};
    Table<struct ShopRandDT> m_ShopRandSC{_dicSC, "ShopRand"};
    Table<struct ShopRandGoodsDT> m_ShopRandGoodsSC{_dicSC, "ShopRandGoods"};
    Table<struct ShopResourceDT> m_ShopResourceSC{_dicSC, "ShopResource", {.texts = {.badId = ""}}};
    Table<struct ReputationShopDT> m_ReputationShopSC{_dicSC, "ReputationShop"};
    Table<struct VipGiftDT> m_VipGiftSC{_dicSC, "VipGift"};
    Table<struct VipPrivilegeDT> m_VipPrivilegeSC{_dicSC, "VipPrivilege"};
    Table<struct PayCoinDT> m_PayCoinSC{_dicSC, "PayCoin", {.texts = kShortTexts, .shownBy = 7}};
    Table<struct PccaccyDT> m_PaySC{_dicSC, "Pay", {.name = "PccaccyDT"}};
    Table<struct FirstRechargeDT> m_FirstRechargeSC{_dicSC, "FirstRecharge"};
    Table<struct LevelGiftDT> m_LevelGiftSC{_dicSC, "LevelGift", {.texts = kShortTexts}};
    Table<struct TripleMoneyDT> m_TripleMoneySC{_dicSC, "TripleMoney", {.texts = kShortTexts}};
    Table<struct RankGiftDT> m_RankGiftSC{_dicSC, "RankGift"};
    Table<struct EveryDayHotSaleDT> m_EveryDayHotSaleSC{
        _dicSC, "EveryDayHotSale", {.texts = {.failed = "Lỗi chuỗi bản ghi, "}}};
    Table<struct HalfDiscountDT> m_HalfDiscountSC{_dicSC, "HalfDiscount"};
    Table<struct DiscountAllServDT> m_DiscountAllServSC{_dicSC, "DiscountAllServ"};
    Table<struct DiscountPropDT> m_DiscountPropSC{_dicSC, "DiscountProp"};
    Table<struct DiscountRechargeDT> m_DiscountRechargeSC{_dicSC, "DiscountRecharge"};

    // ActivityTables.h
    Table<struct ActLoginGiftDT> m_ActLoginGiftSC{_dicSC, "ActLoginGift"};
    Table<struct ActLuckyLevelConfigDT> m_ActLuckyLevelConfigSC{_dicSC, "ActLuckyLevelConfig"};
    Table<struct ActLuckySymbolDT> m_ActLuckySymbolSC{
        _dicSC,
        "ActLuckySymbol",
        {.texts = {.empty = "đoạn mã có bản ghi trống, ", .failed = "đoạn mã bị lỗi, "}}};
    Table<struct OnlineAwardDT> m_OnlineAwardSC{_dicSC, "OnlineAward"};
    Table<struct OnlineVipAwardDT> m_OnlineVipAwardSC{_dicSC, "OnlineVipAward"};
    Table<struct OpenServFundDT> m_OpenServFundSC{_dicSC, "OpenServFund"};
    Table<struct OpenSkyFortuneTimeDT> m_OpenSkyFortuneTimeSC{
        _dicSC, "OpenSkyFortuneTime", {.texts = kShortTexts}};
    Table<struct DescendFortuneDT> m_DescendFortuneSC{_dicSC, "DescendFortune"};
    Table<struct SignedDT> m_SignedSC{_dicSC, "Signed"};
    Table<struct WealthManDT> m_WealthManSC{_dicSC, "WealthMan"};
    Table<struct WeekFundDT> m_WeekFundSC{_dicSC, "WeekFund"};
    Table<struct SyceeAwardDT> m_SyceeAwardSC{_dicSC, "SyceeAward"};

    // GuildTables.h
    Table<struct LegionLevelDT> m_LegionLevelSC{_dicSC, "LegionLevel"};
    Table<struct LegionAwardDT> m_LegionAwardSC{_dicSC, "LegionAward"};
    Table<struct LegionSacrificeDT> m_LegionSacrificeSC{
        _dicSC, "LegionSacrifice", {.texts = {.empty = "Chuỗi có bản ghi lỗi, "}}};
    Table<struct LegionSkillDT> m_LegionSkillSC{_dicSC, "LegionSkill"};
    Table<struct ReputationShopDT> m_LegionShopSC{_dicSC, "LegionShop"};
    Table<struct LegionShopTimeLimitDT> m_LegionShopTimeLimitSC{_dicSC, "LegionShopTimeLimit"};
    Table<struct LegionChapterDT> m_LegionChapterSC{_dicSC, "LegionChapter"};
    Table<struct LegionTollgateDT> m_LegionTollgateSC{_dicSC, "LegionTollgate", {.texts = kLegionTexts}};
    Table<struct LegionTollgateBoxDT> m_LegionTollgateBoxSC{
        _dicSC, "LegionTollgateBox", {.texts = kLegionTexts}};
    Table<struct RedPacketTaskDT> m_RedPacketTaskSC{_dicSC, "RedPacketTask"};
    Table<struct RedPacketExchangeDT> m_RedPacketExChangeSC{_dicSC, "RedPacketExchange"};

private:
    bool _bLoadSuc = false;
    std::deque<std::string> texts_;  // what the rows point into, those of earlier loads too
};

// The one that the game reads.
SCPool& tables();

/*
 * Goes through the sample tables and checks that nothing is given, sold or asked for at a level
 * where the player can't use or do it yet. Two maps tie things and tasks to the systems they need,
 * and the realm tells at which level a system opens. No player is made and no request sent. A
 * failed row is reported with its id and the loop goes on, so one run shows all rows that are too
 * early.
 */
#include "core/ui/SystemOpen.h"
#include "standin/RealmFixture.h"
#include "tables/DungeonTables.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"
#include "tables/TaskTables.h"

namespace {
using Open = EM_SysOpenLevel;

// Where a kind of money or of goods goes. All others are of use from the start.
const std::map<std::pair<int, int>, Open> kUsedIn{{{1, eUserAttr_GodSoul}, Open::AwakeShopLevel},
                                                  {{1, eUserAttr_Vigor}, Open::GrabTreasureLevel},
                                                  {{1, eUserAttr_CrusadeToken}, Open::RebelArmyLevel},
                                                  {{2, 101}, Open::EquipRefine},
                                                  {{2, 102}, Open::EquipRefine},
                                                  {{2, 103}, Open::EquipRefine},
                                                  {{2, 104}, Open::EquipRefine},
                                                  {{2, 105}, Open::OpenTreasureLevel},
                                                  {{2, 106}, Open::CardAwaken},
                                                  {{2, 108}, Open::CardSky},
                                                  {{2, 109}, Open::BattleFormLevel},
                                                  {{2, 132}, Open::TariningLevel},
                                                  {{2, 201}, Open::GrabTreasureLevel},
                                                  {{2, 202}, Open::RebelArmyLevel},
                                                  {{2, 209}, Open::TritalTowerOpenLV},
                                                  {{2, 210}, Open::SevenStarOpenLv},
                                                  {{2, 211}, Open::SevenStarOpenLv},
                                                  {{2, 212}, Open::TritalTowerOpenLV}};

// What the sample world offers at a level.
struct OpenLevelsTest : RealmFixture {
    // Takes the level from the realm's own data, so the checks follow when the sample world opens
    // a system earlier or later.
    int opensAt(Open system) { return realm->commons().opensAt(system); }
    // Gives the level from which a thing is of use. Treasures and their fragments are judged by
    // kind, whatever their id. For the rest kUsedIn decides, and what isn't listed there gives 0
    // and passes at any level, so new goods that need a system must be added to the map.
    int usefulFrom(int type, int id) {
        const auto kind = static_cast<EM_ResourceType>(type);
        if (kind == EM_ResourceType::Treasure || kind == EM_ResourceType::TreasureFragment)
            return opensAt(Open::OpenTreasureLevel);
        // The key is the type and then the id: {2, 105} leads to OpenTreasureLevel, while {2, 107}
        // isn't listed and gives 0.
        const auto use = kUsedIn.find({type, id});
        return use == kUsedIn.end() ? 0 : opensAt(use->second);
    }
    // One string can hold several things, and each must be of use at the level. The number of
    // pieces doesn't matter. where and row serve the message alone.
    void check(int level, std::string_view things, std::string_view where, int row) {
        for (const auto& [type, id, number] : thingsIn(things))
            EXPECT_GE(level, usefulFrom(type, id))
                << where << ' ' << row << ": " << int{type} << ';' << int{id};
    }
};

// The level to compare with differs by table. A daily task counts with the last level of each band
// of ten: one that opens at 25 begins with band 2, checked at 29, then band 3 at 39, and so on to
// the end of its list of awards. A band whose award has no row is passed over.
TEST_F(OpenLevelsTest, NothingIsGivenOrSoldBeforeItIsOfUse) {
    for (const auto& gate : tables::m_DailyPveGateSC.f_GetAll())
        check(gate.iLevelLimit1, gate.szAward, "dungeon of the day", gate.iId);
    // Ten levels share an award, so it may be for the last of them.
    for (const auto& task : tables::m_TaskDailySC.f_GetAll())
        for (int band = task.iOpenLv / 10; band < std::ssize(task.iAwardId); ++band)
            if (const auto award =
                    tables::m_AwardSC.f_GetSC(task.iAwardId.at(static_cast<std::size_t>(band))))
                check(band * 10 + 9, award->szAward, "daily task", task.iId);
    // Chests are checked at the last level before they close, so with an iCloseLv of 30 their
    // things must be of use by 29. Unlike the bands above, each box must have its row in the award
    // table.
    for (const auto& boxes : tables::m_TaskBoxSC.f_GetAll())
        for (const auto& box : boxes.aBox)
            check(boxes.iCloseLv - 1, tables::m_AwardSC.f_GetSC(box.iAwardId)->szAward, "chests", boxes.iId);
    for (const auto& gift : tables::m_RankGiftSC.f_GetAll())
        EXPECT_GE(gift.iOpenLevel, usefulFrom(gift.reward.iType, gift.reward.iId)) << "gift " << gift.iId;
    // Counts from the level at which the offer is shown.
    for (const auto& offer : tables::m_ShopResourceSC.f_GetAll())
        EXPECT_GE(offer.iShowLv, usefulFrom(offer.iType, offer.iTempId)) << "shop " << offer.iId;
    // The offers are behind the arena, so the later of the two levels counts: one that opens at
    // level 1 is still out of reach until the arena opens.
    for (const auto& offer : tables::m_ReputationShopSC.f_GetAll())
        EXPECT_GE(std::max(offer.iStoreOpenLevel, opensAt(Open::ArenaLevel)),
                  usefulFrom(offer.goods.iType, offer.goods.iId))
            << "arena shop " << offer.iId;
}

// Looks for the level from which a task can be done, in the map of systems or through the shop,
// and compares it with the level at which the task opens.
TEST_F(OpenLevelsTest, WhatATaskAsksForCanBeDoneWhenItOpens) {
    using enum EM_DailyTaskCondition;
    // Conditions missing here and in the map of pills count as possible from level 0, so a new
    // condition that depends on a system needs an entry.
    const std::map<EM_DailyTaskCondition, Open> doneIn{{EliteTollgate, Open::DungeonEliteLevel},
                                                       {LegendTollgate, Open::LegendLevel},
                                                       {DailyTollgate, Open::DailyPveLevel},
                                                       {Arena, Open::ArenaLevel},
                                                       {RunningMan, Open::RunningManLvel},
                                                       {TreasureSynthesis, Open::GrabTreasureLevel},
                                                       {SendVigor2Friend, Open::GrabTreasureLevel},
                                                       {TreasureIntensify, Open::OpenTreasureLevel},
                                                       {TreasureRefine, Open::OpenTreasureLevel},
                                                       {EquipRefine, Open::EquipRefine},
                                                       {EquipRefine2, Open::EquipRefine},
                                                       {CardUpStar, Open::EquipUpStar},
                                                       {Train, Open::TariningLevel},
                                                       {CrusadeRebel, Open::RebelArmyLevel},
                                                       {ShareCrusadeRebel, Open::RebelArmyLevel},
                                                       {Patrol, Open::PatrolLevel},
                                                       {HelpAgainstRiot, Open::PatrolLevel},
                                                       {CardSky, Open::CardSky},
                                                       {CardAwake, Open::CardAwaken},
                                                       {BattleForm, Open::BattleFormLevel},
                                                       {Reinforce, Open::OpenReinforceLevel}};
    // These two tasks ask for buying a pill, so they wait for the shop to show it, not for a
    // system. The numbers are the ids of the goods.
    const std::map<EM_DailyTaskCondition, int> bought{{ShopEnergyPill, 200}, {ShopVigorPill, 201}};
    for (const auto& task : tables::m_TaskDailySC.f_GetAll()) {
        // Set anew for each task, so that no level is carried over from the task before.
        int from = 0;
        if (const auto system = doneIn.find(task.iCondition); system != doneIn.end())
            from = opensAt(system->second);
        // Takes the level of the offer with that id. If several match, the last in the table
        // decides, and if none does, from keeps its value.
        if (const auto pill = bought.find(task.iCondition); pill != bought.end())
            for (const auto& offer : tables::m_ShopResourceSC.f_GetAll())
                if (offer.iTempId == pill->second) from = offer.iShowLv;
        EXPECT_GE(task.iOpenLv, from) << task.iId << ' ' << task.szDesc;
    }
}

// A victory may bring nothing to wear for a long time.
TEST_F(OpenLevelsTest, WhoeverIsAskedToStrengthenAPieceHasBeenGivenOne) {
    constexpr int kTollgatesBefore = 6;
    // Keeps the kinds alone, repeated as often as they occur, since it matters only whether
    // equipment is among them.
    std::vector<EM_ResourceType> given;
    // The ids run from 101 to 106. These tollgates must exist, while one whose box has no award
    // adds nothing.
    for (int number = 1; number <= kTollgatesBefore; ++number)
        if (const auto box =
                tables::m_AwardSC.f_GetSC(tables::m_DungeonTollgateSC.f_GetSC(100 + number)->iBoxId))
            for (const auto& thing : thingsIn(box->szAward))
                given.push_back(static_cast<EM_ResourceType>(int{thing.resourceType}));
    // The count is taken as a yes or no, so one piece in the six boxes is enough.
    EXPECT_TRUE(std::ranges::count(given, EM_ResourceType::Equip));
}
}  // namespace

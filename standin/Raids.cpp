#include <limits>

#include "core/util/FormulaTools.h"
#include "heroes/RolePropertyTools.h"
#include "pvp/GrabTreasurePool.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "tables/EquipTables.h"
#include "tables/HeroTables.h"

// Raids for pieces of treasures. Those who have them are made up.
namespace {
constexpr int kAward = 600;  // the cards after a victory
constexpr int kAtOnce = 5;   // fights that nobody watches

const KeptRecord<GrabTreasureInfoMsg> kRivals{"raidRivals", SC_GrabTreasureInfo};
const KeptRecord<i32> kRaids{"raids"};  // so far

int has(Player& player, int piece) {
    int sum = 0;
    for (const auto& stack : player[kTreasureFragments])
        if (stack.m_iTempleteId == piece) sum += stack.m_iNum;
    return sum;
}

std::vector<int> piecesOf(Player& player, int treasure) {
    std::vector<int> pieces;
    for (const auto& row : player.tables.m_TreasureFragmentsSC.f_GetAll())
        if (row.iTreasureId == treasure) pieces.push_back(row.iId);
    return pieces;
}

// Everybody can begin with the first treasures; of the others he needs a piece already.
const TreasureFragmentsDT& mayRaid(Player& player, int piece) {
    constexpr int kFirst = 5004, kLast = 5007;
    const auto* row = player.tables.m_TreasureFragmentsSC.f_GetSC(piece);
    if (!row) refuse(eOR_TreasureFragmentError);
    if (!player.isOpen(EM_SysOpenLevel::GrabTreasureLevel)) refuse(eOR_LevelLimit);
    const bool isCollected = std::ranges::any_of(piecesOf(player, row->iTreasureId),
                                                 [&](int each) { return has(player, each) > 0; });
    if (!isCollected && (row->iTreasureId < kFirst || row->iTreasureId > kLast))
        refuse(eOR_TreasureFragmentError);
    return *row;
}

// Heroes of all kinds but the player's own.
void findRivals(Player& player, i16 piece) {
    mayRaid(player, piece);
    std::vector<int> heroes;
    for (const auto& hero : player.tables.m_CardSC.f_GetAll())
        if (hero.iCardType != 1) heroes.push_back(hero.iId);
    GrabTreasureInfoMsg rivals{.treasureFragID = piece};
    for (std::uint8_t index = 0; auto& [number, team] : rivals.robots) {
        number = index++;
        for (auto& place : team) {
            const auto drawn = heroes.begin() + player.random(static_cast<int>(heroes.size()));
            place = static_cast<std::int16_t>(*drawn);
            heroes.erase(drawn);
        }
    }
    player[kRivals] = rivals;
}

const GrabTreasureRobotNode& rivalOf(Player& player, int piece, int index) {
    const auto& [soughtPiece, rivals] = player[kRivals];
    if (soughtPiece != piece || index >= std::ssize(rivals)) refuse(eOR_ParamErr);
    return rivals[static_cast<std::size_t>(index)];
}
Lineup lineupOf(Player& player, const GrabTreasureRobotNode& rival) {
    const UseServer own(player);
    Lineup lineup;
    for (int place = 0; const auto& id : rival.tempCardIDArray) {
        CardPoolDT hero{};
        hero.m_iTempleteId = int{id};
        hero.m_iLv = player.level();
        lineup.push_back(heroFighter(place++, id, f_GetOwnProperty(hero), player.tables));
    }
    return lineup;
}

// What a raid takes and brings, however it ends. The better the treasure, the rarer its pieces.
GrabTreasurePoolDT settle(Player& player, const TreasureFragmentsDT& piece, int stars) {
    constexpr std::array kChance{100, 100, 100, 60, 45, 30, 20, 15};  // in percent, by quality
    const UseTables own(player.tables);
    const int level = player.level();
    player.pay(eUserAttr_Vigor, GrabTreasurePool::kVigor);
    player.give(EM_ResourceType::Money, eUserAttr_Exp,
                FormulaTools::f_VigorCost2Exp(level, GrabTreasurePool::kVigor));
    player.give(EM_ResourceType::Money, eUserAttr_Money,
                FormulaTools::f_VigorCost2Money(level, GrabTreasurePool::kVigor));
    player[kRaids] = player[kRaids] + 1;
    GrabTreasurePoolDT result{.star = {static_cast<std::int16_t>(stars)}};
    if (!stars) return result;
    result.awardID = kAward;
    result.award = player.roll(kAward).front();
    player.give({result.award});
    if (player.random(100) >= kChance.at(static_cast<std::size_t>(piece.iImportant))) return result;
    result.treaFragID = static_cast<std::int16_t>(piece.iId);
    player.give(EM_ResourceType::TreasureFragment, piece.iId, 1);
    return result;
}

void raid(Player& player, i16 piece, u8 index) {
    const auto& row = mayRaid(player, piece);
    const auto& rival = rivalOf(player, piece, index);
    const int stars = fight(player, lineupOf(player, rival)).stars();
    player.tell(SC_GrabTreasure, settle(player, row, stars));
}

// Until he has the piece, or can't any more.
template <class Result>
std::vector<Result> raidOften(Player& player, const TreasureFragmentsDT& piece, const Lineup& rivals) {
    std::vector<Result> results;
    const auto own = lineupOf(player);
    do {
        const auto seed = static_cast<unsigned>(player.random(std::numeric_limits<int>::max()));
        const auto result = settle(player, piece, fight(own, rivals, seed, player.tables).stars());
        results.push_back(
            {result.treaFragID, result.awardID, result.award, {static_cast<std::uint8_t>(result.star)}});
    } while (results.size() < kAtOnce && !results.back().treaFragID &&
             player.money(eUserAttr_Vigor) >= GrabTreasurePool::kVigor);
    return results;
}

void sweep(Player& player, i16 piece, u8 index) {
    if (!player.isOpen(EM_SysOpenLevel::GrabTreasureFiveLevel) && !player.privilege(eVip_LootTreasure5Times))
        refuse(eOR_LevelLimit);
    const auto& row = mayRaid(player, piece);
    const auto rivals = lineupOf(player, rivalOf(player, piece, index));
    player.tell(SC_GrabTreasureSweep, listOf(raidOften<GrabTreasurePoolDT>(player, row, rivals)));
}

// For the first piece that he lacks.
void raidForAll(Player& player, int treasure) {
    constexpr int kLevel = 80;
    if (player.level() < kLevel && !player.privilege(eVip_LootTreasureOnkey)) refuse(eOR_LevelLimit);
    const auto pieces = piecesOf(player, treasure);
    const auto lacking = std::ranges::find_if(pieces, [&](int piece) { return !has(player, piece); });
    if (lacking == pieces.end()) refuse(eOR_ParamErr);
    const auto& row = mayRaid(player, *lacking);
    findRivals(player, {static_cast<std::int16_t>(*lacking)});
    const auto rivals = lineupOf(player, rivalOf(player, *lacking, 0));
    player.tell(SC_GrabTreasureOneKey, listOf(raidOften<GrabTreasureOneKeyMsg>(player, row, rivals)));
}

void compose(Player& player, int treasure, int count) {
    constexpr int kCounted = 5;  // by tasks
    const auto pieces = piecesOf(player, treasure);
    if (pieces.empty() || count < 1) refuse(eOR_ParamErr);
    for (const int piece : pieces) player.pay(EM_ResourceType::TreasureFragment, piece, count);
    player.give(EM_ResourceType::Treasure, treasure, count);
    player.did(kCounted, count);
}

const Progress progress{0, eSevenDay_Grab_X,
                        [](Player& player, const SevenActivityTaskDT&) { return int{player[kRaids]}; }};

const Feature raids{{CS_GrabTreasureInfo, findRivals},
                    {CS_GrabTreasure, raid},
                    {CS_GrabTreasureSweep, sweep},
                    {CS_GrabTreasureOneKey, raidForAll},
                    {CS_TreasureSynthesisOnKey, compose}};
}  // namespace

/*
 * Lets a player fight others for pieces of a treasure and put the pieces together. A search keeps
 * six rivals for one piece, and a single raid or a sweep then names one of them by index; the raid
 * for all makes its own search first. Each fight, whoever wins, ends in settle(), which takes the
 * vigor, counts the raid and gives what was won.
 */
#include "equipment/TreasureFragmentPool.h"
#include "pvp/GrabTreasurePool.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/EquipTables.h"
#include "tables/TaskTables.h"

// Raids for pieces of treasures.
namespace {
constexpr int kAward = 600;  // the cards after a victory
constexpr int kAtOnce = 5;   // fights that nobody watches

// Who may have the piece that he sought last.
struct Holders {
    i16 piece;
    std::array<i64, 6> ids;
};
const KeptRecord<Holders> kHolders{"pieceHolders"};
const KeptRecord<i32> kRaids{"raids"};  // so far

bool has(Player& player, int piece) { return player.has(kTreasureFragments, piece) > 0; }

// Empty for a treasure that has no pieces in the table, which compose() has to refuse.
std::vector<int> piecesOf(int treasure) {
    std::vector<int> pieces;
    for (const auto& row : tables::m_TreasureFragmentsSC.f_GetAll())
        if (row.iTreasureId == treasure) pieces.push_back(row.iId);
    return pieces;
}

// Of a treasure that isn't among the first ones he needs a piece already.
const TreasureFragmentsDT& mayRaid(Player& player, int piece) {
    const auto row = tables::m_TreasureFragmentsSC.f_GetSC(piece);
    if (!row) refuse(eOR_TreasureFragmentError);
    if (!player.isOpen(EM_SysOpenLevel::GrabTreasureLevel)) refuse(eOR_LevelLimit);
    // Any piece of the same treasure will do, also the one that he seeks.
    const bool isCollected =
        std::ranges::any_of(piecesOf(row->iTreasureId), [&](int each) { return has(player, each); });
    if (!isCollected && !std::ranges::count(TreasureFragmentPool::kFirstTreasures, row->iTreasureId))
        refuse(eOR_TreasureFragmentError);
    return *row;
}

// Some who aren't stronger than the player, the weakest first.
void findRivals(Player& player, i16 piece) {
    constexpr int kStep = 16;  // places from one to the next, at most
    mayRaid(player, piece);
    auto& [sought, ids] = player[kHolders];
    sought = piece;
    GrabTreasureInfoMsg told{.treasureFragID = piece};
    int place = firstRival(player.realm, player.level());
    // Filled from the last index down while the places rise, so index 0 gets the highest place.
    // From place 100, a random 4 leads to 105. At kRivals the places stop rising, and the same
    // rival can then stand there more than once.
    for (auto index = told.robots.size(); index-- > 0;) {
        auto& robot = told.robots[index];
        place = std::min(place + 1 + player.random(kStep), kRivals);
        ids[index] = rivalAt(player.realm, place);
        for (const auto& fighter : lineupOf(*player.realm.findById(ids[index])))
            robot.tempCardIDArray[static_cast<std::size_t>(fighter.place)] =
                static_cast<std::int16_t>(fighter.templateId);
        robot.index = static_cast<std::uint8_t>(index);
    }
    player.tell(SC_GrabTreasureInfo, told);
}

// The index comes from the client and counts from 0. It only means something for the piece of the
// latest search, so a raid for another piece is refused until that has been searched for.
Player& rivalOf(Player& player, int piece, std::size_t index) {
    const auto& [sought, rivals] = player[kHolders];
    if (sought != piece || index >= rivals.size()) refuse(eOR_ParamErr);
    return *player.realm.findById(rivals[index]);
}

// What a raid takes and brings, however it ends. The better the treasure, the rarer its pieces.
GrabTreasurePoolDT settle(Player& player, const TreasureFragmentsDT& piece, int stars) {
    constexpr std::array kChance{100, 100, 100, 60, 45, 30, 20, 15};  // in percent, by quality
    // Before the result is looked at, so a defeat costs vigor and counts as a raid as well.
    spendVigor(player, GrabTreasurePool::kVigor);
    player[kRaids] = player[kRaids] + 1;
    GrabTreasurePoolDT result{.star = {static_cast<std::int16_t>(stars)}};
    if (!stars) return result;
    result.awardID = kAward;
    result.award = player.roll(kAward).front();
    player.give({result.award});
    // The random number runs from 0 to 99. For an iImportant of 4 the chance is 45, so 0 to 44
    // bring the piece and 45 to 99 don't; with 100 it is certain.
    if (player.random(100) >= kChance.at(static_cast<std::size_t>(piece.iImportant))) return result;
    result.treaFragID = static_cast<std::int16_t>(piece.iId);
    player.give(EM_ResourceType::TreasureFragment, piece.iId, 1);
    return result;
}

void raid(Player& player, i16 piece, u8 index) {
    const auto& row = mayRaid(player, piece);
    const int stars = fight(player, rivalOf(player, piece, index)).stars();
    player.tell(SC_GrabTreasure, settle(player, row, stars));
}

// Until he has the piece, or can't any more.
template <class Result>
std::vector<Result> raidOften(Player& player, const TreasureFragmentsDT& piece, const Lineup& rivals) {
    std::vector<Result> results;
    // Both lineups stay the same for all the fights; only the random number differs from one to
    // the next.
    const auto own = lineupOf(player);
    // The first fight takes place without a look at the vigor here, since settle() has to spend it
    // anyway. After that it goes on only while fewer than five are done, the last brought no piece
    // and the vigor is enough for another.
    do {
        const auto result = settle(player, piece, fight(own, rivals, player.random()).stars());
        results.push_back(
            {result.treaFragID, result.awardID, result.award, {static_cast<std::uint8_t>(result.star)}});
    } while (results.size() < kAtOnce && !results.back().treaFragID &&
             player.money(eUserAttr_Vigor) >= GrabTreasurePool::kVigor);
    return results;
}

void sweep(Player& player, i16 piece, u8 index) {
    // Either the level or the VIP privilege is enough; only who has neither is refused.
    if (!player.isOpen(EM_SysOpenLevel::GrabTreasureFiveLevel) && !player.privilege(eVip_LootTreasure5Times))
        refuse(eOR_LevelLimit);
    const auto& row = mayRaid(player, piece);
    const auto rivals = lineupOf(rivalOf(player, piece, index));
    player.tell(SC_GrabTreasureSweep, listOf(raidOften<GrabTreasurePoolDT>(player, row, rivals)));
}

// For the first piece that he lacks.
void raidForAll(Player& player, int treasure) {
    constexpr int kLevel = 80;
    if (player.level() < kLevel && !player.privilege(eVip_LootTreasureOnkey)) refuse(eOR_LevelLimit);
    const auto pieces = piecesOf(treasure);
    const auto lacking = std::ranges::find_if(pieces, [&](int piece) { return !has(player, piece); });
    if (lacking == pieces.end()) refuse(eOR_ParamErr);
    const auto& row = mayRaid(player, *lacking);
    // This must come before rivalOf(), which accepts only the piece of the kept search. It
    // replaces the rivals that he had found before and tells the client the new ones; index 0 is
    // then the weakest of them.
    findRivals(player, {static_cast<std::int16_t>(*lacking)});
    const auto rivals = lineupOf(rivalOf(player, *lacking, 0));
    player.tell(SC_GrabTreasureOneKey, listOf(raidOften<GrabTreasureOneKeyMsg>(player, row, rivals)));
}

void compose(Player& player, int treasure, int count) {
    const auto pieces = piecesOf(treasure);
    // Without pieces there would be nothing to pay, and the treasure would be free.
    if (pieces.empty() || count < 1) refuse(eOR_ParamErr);
    // For a count of 2, each piece is paid twice and two treasures come out. Where he lacks a
    // later piece, the refusal ends the whole request, so the earlier ones aren't lost.
    for (const int piece : pieces) player.pay(EM_ResourceType::TreasureFragment, piece, count);
    player.give(EM_ResourceType::Treasure, treasure, count);
    player.did<EM_DailyTaskCondition::TreasureSynthesis>(count);
}

// Counts lost raids too, and each fight of a sweep by itself. No achievement asks for it, hence
// the 0.
const Progress progress{0, eSevenDay_Treasure_Grab_X,
                        [](Player& player, const SevenActivityTaskDT&) { return int{player[kRaids]}; }};

const Feature raids{{CS_GrabTreasureInfo, findRivals},
                    {CS_GrabTreasure, raid},
                    {CS_GrabTreasureSweep, sweep},
                    {CS_GrabTreasureOneKey, raidForAll},
                    {CS_TreasureSynthesisOnKey, compose}};
}  // namespace

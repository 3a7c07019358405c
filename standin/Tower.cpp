/*
 * Keeps each player's climb through the floors for the current round: he enters, fights floor by
 * floor until he loses, may sweep the floors below his highest one, and resets to enter again.
 * Requests reach the record through now, which starts a fresh climb when the round has changed,
 * and those that need him in the tower go through inside. Both refuse when they cannot go on, so
 * the handlers for the game's start and for passing time test openRound first.
 */
#include "challenge/TrialTowerPool.h"
#include "framework/util/BaseTools.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/ChallengeTables.h"
#include "tables/GeneralTables.h"

// The trial tower, which players climb anew in each of its rounds.
namespace {
struct Climb {
    i32 round;         // counted from 1
    u8 isIn, entries;  // the first one is free
    u8 passed;         // floors
    u8 hasLost;
    u8 highest;  // floor that he has ever come to
};
const KeptRecord<Climb> kClimb{"tower"};

std::optional<int> openRound(Player& player) {
    const auto& times = *tables::m_GameParamSC.f_GetSC(static_cast<int>(EM_SysOpenLevel::TritalTowerOpenLV));
    const auto round = f_GetTowerRound(times, player.realm.now());
    return round && player.level() >= times.iParam1 ? std::optional(*round + 1) : std::nullopt;
}

Climb& now(Player& player) {
    auto& climb = player[kClimb];
    const auto round = openRound(player);
    if (!round) refuse(eOR_LevelLimit);
    if (climb.round != *round) {
        constexpr int kInvitation = 14;  // an AwardCentreDT
        // Only the highest floor outlives a round, and it is at least 1 even for a player who has
        // never climbed.
        climb = {{*round}, {}, {}, {}, {}, {std::max<std::uint8_t>(climb.highest, 1)}};
        player.post(kInvitation, {}, thingsIn(fmt::format("2;{};1", TrialTowerPool::kEntryToken)));
        player.tell(SC_TowerInit, u8{}, u8{1});
    }
    return climb;
}
Climb& inside(Player& player) {
    auto& climb = now(player);
    if (!climb.isIn) refuse(eOR_NotAllowBuyCond);
    return climb;
}

void tell(Player& player, const Climb& climb) {
    // The floor where he lost counts too: 3 passed and a loss on the next give 4, without the loss
    // 3.
    const int floor = climb.passed + climb.hasLost;
    player.tell(SC_TowerEnter,
                TowerEnterMsg{{!climb.hasLost}, {1}, {static_cast<std::uint8_t>(floor)}, climb.highest});
}

void tellAtStart(Player& player) {
    if (!openRound(player)) return;
    const auto& climb = now(player);
    player.tell(SC_TowerInit, u8{climb.isIn}, u8{climb.entries == 0});
}

void beginRound(Player& player) {
    if (openRound(player)) now(player);
}

void enter(Player& player) {
    auto& climb = now(player);
    if (!climb.isIn) {
        // The first entry of a round is free and later ones cost a token. Who is already in pays
        // nothing and is just told where he stands.
        if (climb.entries) player.pay(EM_ResourceType::Good, TrialTowerPool::kEntryToken, 1);
        climb.entries = static_cast<std::uint8_t>(climb.entries + 1);
        climb.isIn = 1;
    }
    tell(player, climb);
}

// Floor passed + 1 must exist, for its row is used unchecked. challenge looks it up first, and
// sweep stays below the highest.
void pass(Player& player, Climb& climb) {
    const auto& floor = *tables::m_TrialTowerSC.f_GetSC(climb.passed + 1);
    const auto top = tables::m_TrialTowerSC.size();
    climb.passed = static_cast<std::uint8_t>(climb.passed + 1);
    // The next floor, but never below the old highest nor above the top. With 50 floors, passing
    // the 5th for the first time gives 6, and passing the 50th leaves 50.
    climb.highest = static_cast<std::uint8_t>(std::clamp<std::size_t>(climb.passed + 1U, climb.highest, top));
    player.give(player.roll(floor.iPond));
}

void challenge(Player& player) {
    auto& climb = inside(player);
    const auto floor = tables::m_TrialTowerSC.f_GetSC(climb.passed + 1);
    if (climb.hasLost || !floor) refuse(eOR_NotAllowBuyCond);
    const auto rivals = monsters(BaseTools::f_String2ArrayInt(floor->szMonsterId));
    const bool isWin = fight(player, rivals).isWin;
    climb.hasLost = !isWin;
    if (isWin) pass(player, climb);
    player.tell(SC_TowerChallengeRet, u8{isWin});
}

void sweep(Player& player) {
    auto& climb = inside(player);
    // The highest floor itself has to be fought: with none passed and a highest of 4, one token
    // sweeps three floors.
    if (climb.hasLost || climb.passed + 1 >= climb.highest) refuse(eOR_NotAllowBuyCond);
    player.pay(EM_ResourceType::Good, TrialTowerPool::kSweepToken, 1);
    while (climb.passed + 1 < climb.highest) pass(player, climb);
    tell(player, climb);
}

void reset(Player& player) {
    auto& climb = inside(player);
    // entries stays as it is, so the next entry in this round costs a token.
    climb.isIn = climb.passed = climb.hasLost = 0;
}

void beginFarAhead(Player& player) { player[kClimb].highest = 4; }

const Feature tower{{GameStarts, tellAtStart},  {CS_TowerEnter, enter}, {CS_TowerChallenge, challenge},
                    {CS_TowerSweep, sweep},     {CS_TowerReset, reset}, {TimePasses, beginRound},
                    {SampleMade, beginFarAhead}};
}  // namespace

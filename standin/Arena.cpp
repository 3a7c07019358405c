#include "core/data/GameConst.h"
#include "framework/util/BaseTools.h"
#include "pvp/ArenaPool.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "standin/Others.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/GeneralTables.h"
#include "tables/PvpTables.h"
#include "tables/TaskTables.h"

// The arena: whoever wins takes the other's rank. What no player holds belongs to the rivals, in the order of
// their strength.
namespace {
constexpr int kVigor = GameConst::ArenaVigorCost;
constexpr int kAward = 601, kCards = 3;

const KeptRecord<ArenaMsg> kStanding{"arena", SC_Arena};
const KeptRecord<i32> kVictories{"arenaVictories"};

// The three cards that he may turn after a victory.
struct Cards {
    u8 state;
    ArenaChooseAwardMsg drawn;
};
enum { NoCards, Hidden, Turned };
const KeptRecord<Cards> kTurn{"arenaCards"};

int lastRank(Realm& realm) {
    return kRivals + static_cast<int>(std::ranges::count_if(
                         realm.players, [](auto& each) { return each.second[kStanding].isOnRank != 0; }));
}

// Who has no rank yet stands behind the last one.
ArenaMsg& standingOf(Player& player) {
    auto& own = player[kStanding];
    if (!own.isOnRank) own.uRank = lastRank(player.realm) + 1;
    own.uTimes = player.timesDone(EM_DailyTaskCondition::Arena, kDeedsToday);
    return own;
}

std::int64_t holderOf(Realm& realm, int rank) {
    int before = 0;
    for (auto& [_, each] : realm.players) {
        const auto& standing = each[kStanding];
        if (!standing.isOnRank || standing.uRank > rank) continue;
        if (standing.uRank == rank) return each.id();
        ++before;
    }
    return rivalAt(realm, rank - before);
}

const ArenaMatchDT& bandOf(int rank) {
    const auto bands = tables::m_ArenaMatchSC.f_GetAll();
    const auto band = std::ranges::find_if(bands, [=](const auto& each) { return rank <= each.iMax; });
    return band == bands.end() ? bands.back() : *band;
}

// The best ten, those whom he can reach, himself and some behind him.
constexpr int kBest = 10;
std::set<int> ranksFor(Player& player) {
    constexpr int kAhead = 8, kBehind = 4;
    const int own = standingOf(player).uRank, last = lastRank(player.realm);
    std::set<int> ranks{own};
    for (int rank = 1; rank <= kBest; ++rank) ranks.insert(rank);
    for (int i = 0, rank = own; i < kAhead; ++i)
        ranks.insert(rank = std::max(1, rank - (i ? bandOf(rank).iJump : 1)));
    for (int rank = own + 1; rank <= std::min(own + kBehind, last); ++rank) ranks.insert(rank);
    return ranks;
}

void list(Player& player) {
    std::vector<ArenaPoolDT> shown;
    for (const int own = standingOf(player).uRank; const int rank : ranksFor(player)) {
        const auto id = rank == own ? player.id() : holderOf(player.realm, rank);
        introduce(player, *player.realm.findById(id));
        shown.push_back({{id}, {rank}});
    }
    player.tell(RC_ArenaList, 0, 0, listOf(shown));
}

void listBest(Player& player) {
    std::array<i64, 30> best;
    for (int rank = 0; auto& id : best) {
        id = holderOf(player.realm, ++rank);
        introduce(player, *player.realm.findById(id));
    }
    player.tell(RC_ArenaRankList, player.id(), best);
}

void settle(Player& player, bool isWin) {
    spendVigor(player, kVigor);
    player.give(EM_ResourceType::Money, eUserAttr_Fame,
                isWin ? GameConst::ArenaWinFame : GameConst::ArenaLoseFame);
    player.did<EM_DailyTaskCondition::Arena>();
    player[kVictories] = player[kVictories] + isWin;
}

// Whoever was better, and gives by how many ranks the player is better than ever.
int climb(Player& player, int rank) {
    auto& own = player[kStanding];
    if (rank < own.uRank)
        (*player.realm.findById(holderOf(player.realm, rank)))[kStanding].uRank = int{own.uRank};
    own.isOnRank = 1;
    own.uRank = rank;
    // Who had no rank before comes from the last one that is paid.
    const int before =
        own.uiHighstRank ? own.uiHighstRank : tables::m_ArenaRankAwardSC.f_GetAll().back().iMax;
    if (before <= rank) return 0;
    own.uiHighstRank = rank;
    player.give(EM_ResourceType::Money, eUserAttr_Sycee, f_GetRankBreakSycee(rank, before - rank));
    return before - rank;
}

// Newcomers are led to somebody who is as they are, and easily tired.
FightResult fightDouble(Player& player) {
    auto rivals = lineupOf(player);
    for (auto& fighter : rivals) fighter.hp = 1 + fighter.property.f_GetProperty(RoleProperty::Hp) / 5;
    return fight(player, rivals);
}

void challenge(Player& player, int rank, u8 isPlot) {
    constexpr int kNearBest = 20;
    if (!player.isOpen(EM_SysOpenLevel::ArenaLevel)) refuse(eOR_LevelLimit);
    const auto known = [&player](int rank) { return standingOf(player).isOnRank ? rank : 0; };
    const int before = standingOf(player).uRank, toldBefore = known(before);
    const bool isHimself = rank == before;
    if (!ranksFor(player).contains(rank) || isHimself != (isPlot != 0)) refuse(eOR_ParamErr);
    if (rank <= kBest && before > kNearBest) refuse(eOR_ParamErr);

    auto* rival = player.realm.findById(isHimself ? player.id() : holderOf(player.realm, rank));
    const bool isWin = (isHimself ? fightDouble(player) : fight(player, *rival)).isWin;
    const int power = Progress::of(*rival, eAchv_Power);
    settle(player, isWin);
    const int better = isWin && rank <= before ? climb(player, rank) : 0;
    player[kTurn] = {.state = {isWin ? Hidden : NoCards}, .drawn = {}};
    const auto& now = standingOf(player);
    player.tell(SC_Arena, now);  // the client counts from there what the new rank is worth
    player.tell(SC_ArenaRet,
                ArenaRetMsg{{isWin}, {toldBefore}, {known(now.uRank)}, {better}, {power}, rival->name()});
}

// Whichever card he touches. Who asks again, for the answer was lost, sees the same.
void turnCard(Player& player, u8 /*card*/) {
    auto& [state, drawn] = player[kTurn];
    if (state == NoCards) refuse(eOR_ParamErr);
    if (state == Hidden) {
        const auto won = player.roll(kAward).front();
        auto others = thingsIn(tables::m_AwardSC.f_GetSC(kAward)->szAward);
        std::erase_if(others, [&](const auto& other) {
            return other.resourceType == won.resourceType && other.resourceId == won.resourceId;
        });
        for (auto& award : drawn.awards) award = player.drawOut(others);
        drawn.idx = static_cast<std::uint8_t>(player.random(kCards));
        drawn.awards[drawn.idx] = won;
        player.give({won});
        state = Turned;
    }
    player.tell(SC_ArenaChooseAward, drawn);
}

// Several fights at once against somebody who is no match for him. Pills restore the vigor if he wants.
void sweep(Player& player, int rank, u8 times, u8 usesPills) {
    constexpr int kPill = GameConst::VigorGoodId, kMost = 99;
    constexpr int kWhole = 5;  // the first and the last part of the result
    const auto& own = standingOf(player);
    if (!own.isOnRank || rank <= own.uRank || rank > lastRank(player.realm) || times < 1 || times > kMost)
        refuse(eOR_ParamErr);
    const int strength = tables::m_BaseGoodsSC.f_GetSC(kPill)->iEffectData;
    int pills = 0;
    Things awards;
    for (int fights = 0; fights < times; ++fights) {
        if (usesPills && player.money(eUserAttr_Vigor) < kVigor) {
            player.pay(EM_ResourceType::Good, kPill, 1);
            player.give(EM_ResourceType::Money, eUserAttr_Vigor, strength);
            ++pills;
        }
        settle(player, true);
        awards.push_back(player.roll(kAward).front());
    }
    player.give(awards);
    player.tell(SC_ArenaSweepRet, kWhole, pills, int{times}, listOf(awards));
}

// In each night some of those behind him who are stronger by now take his place. Who is played doesn't stand
// in their way.
void defend(Player& player, int power) {
    constexpr int kChallengers = 4;
    auto& own = player[kStanding];
    const int last = lastRank(player.realm);
    for (int left = kChallengers; left > 0; --left) {
        int rank = own.uRank + 1;
        while (rank <= last && !isRival(holderOf(player.realm, rank))) ++rank;
        if (rank > last) return;
        if (Progress::of(*player.realm.findById(holderOf(player.realm, rank)), eAchv_Power) <= power) return;
        own.uRank = rank;
    }
}

// Every day begins with the award for the rank of the day before, also of those days on which he didn't come.
const KeptRecord<i32> kPaidOn{"arenaPaidOn"};
void payRank(Player& player) {
    constexpr int kReason = 1, kMostNights = 30;
    const auto& own = standingOf(player);
    const int today = player.realm.today(), before = std::exchange(player[kPaidOn], i32{today});
    if (before == today || !own.isOnRank) return;
    const int power = Progress::of(player, eAchv_Power);
    const auto dayBefore = [&](int nights) {
        return BaseTools::time_t2DateTime(player.realm.midnight(today - nights)).day;
    };
    for (int nights = before ? std::clamp(today - before, 1, kMostNights) : 1; nights > 0; --nights) {
        for (const auto& band : tables::m_ArenaRankAwardSC.f_GetAll())
            if (band.iMin <= own.uRank && own.uRank <= band.iMax)
                player.post(kReason, {own.uRank, dayBefore(nights)}, thingsIn(band.szAward));
        if (before) defend(player, power);
    }
}

void beginRich(Player& player) {
    int rank = 150;
    while (!isRival(holderOf(player.realm, rank))) ++rank;
    player[kStanding] = {.isOnRank = {1}, .uRank = {rank}, .uiHighstRank = {rank}, .uTimes = {}};
}

const Progress progress[]{
    {0, eSevenDay_Arena_Rank_X,
     [](Player& player, const SevenActivityTaskDT&) { return int{player[kStanding].uiHighstRank}; }},
    {0, eSevenDay_Arena_Win_X,
     [](Player& player, const SevenActivityTaskDT&) { return int{player[kVictories]}; }}};

const Feature arena{{SampleMade, beginRich},        {TimePasses, payRank},
                    {CS_ArenaList, list},           {CS_ArenaRankList, listBest},
                    {CS_ArenaChallenge, challenge}, {CS_ArenaChooseAward, turnCard},
                    {CS_ArenaSweep, sweep}};
}  // namespace

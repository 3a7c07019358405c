/*
 * Runs the guild battles: signing up, pairing, challenging single defenders and rewarding members.
 * The window of a battle is worked out from a time by battleAfter. When passTime sees that a new
 * one has begun, it settles the old one and rebuilds kArmies, the shared list that the views,
 * challenges and rewards read. An army stores only the stars that players have taken; what members
 * whom nobody plays achieve is worked out from the clock whenever it is needed. As passTime may
 * replace the armies, pointers to them are taken after it.
 */
#include "framework/util/BaseTools.h"
#include "guild/LegionBattlePool.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "standin/Guild.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/GeneralTables.h"

// On some days guilds storm each other's castles, two and two. Those that players lead sign up for it, the
// others always come.
namespace {
constexpr std::size_t kDefenders = LegionConst::LEGION_BATTLE_SIGNUP_MEMBERNUM_LIMIT;
constexpr int kAllStars = 3;
// Armies are formed only this long after the beginning; until then a guild that signed up is told
// that it is matching.
constexpr int kPairing = 15;  // seconds

struct SignUp {
    i64 iId;  // the guild
    // When it signed up, not when it fights: the battle meant is the first one after this.
    i32 time;
};
const KeptList<SignUp> kSignUps{"guildSignUps"};

// A guild in the last battle, or in the one that goes on.
struct Army {
    i64 iId;
    // Also the key to the window: battleAfter(begin) has to give this same battle again.
    i32 begin;
    i64 enemy;                        // 0: none was left
    std::array<u8, kDefenders> lost;  // the stars that players have taken from each defender
};
const KeptList<Army> kArmies{"guildArmies"};

const KeptRecord<u8> kFights{"guildBattles", 0, Kept::ForTheDay};
const KeptRecord<i32> kRewarded{"guildBattleReward"};  // for the battle that began then

// The first battle after a time.
LegionBattlePool::Window battleAfter(std::int64_t time) {
    return LegionBattlePool::f_GetBattleTime(time, static_cast<int>(time));
}
LegionBattlePool::Window lastBattle(int now) {
    // Probes 12 hours back, then 36, then 60, until the battle found there has begun and its
    // pairing time is over. One that began 13 hours ago is missed by the first probe and can be
    // found by the second.
    for (int day = 0;; ++day)
        if (const auto battle = battleAfter(now - kPairing - day * BaseTools::kDay - BaseTools::kDay / 2);
            battle.begin + kPairing <= now)
            return battle;
}

const SignUp* signUpOf(Realm& realm, std::int64_t guild) {
    const auto* known = realm.commons()[kSignUps].find(guild);
    // A sign-up counts until its battle ends. After that it stays in the list but is ignored, and
    // signUp replaces it.
    return known && realm.now() <= battleAfter(known->time).end ? known : nullptr;
}

// The highest posts defend the gates in front.
std::vector<std::int64_t> defendersOf(Realm& realm, std::int64_t guild) {
    std::vector<std::int64_t> ids;
    for (const auto& member : membersOf(realm, guild)) ids.push_back(member.iId);
    // Only ever shortens the list. A position in it is the defender's number for the gates and for
    // Army::lost, so both depend on the order of membersOf.
    ids.resize(std::min(ids.size(), kDefenders));
    return ids;
}
std::size_t firstAt(int gate) {
    static constexpr std::array<std::size_t, 4> kFirst{0, 1, 8, 15};
    // The callers rely on this check for the gate they were sent. The table below needs 1 to 4,
    // and refuse must not return.
    if (gate < eGate_Inside || gate > eGate_LeftGate) refuse(eOR_ParamErr);
    return kFirst[static_cast<std::size_t>(gate - 1)];
}
std::size_t endAt(int gate) {
    const auto first = firstAt(gate);
    return first + static_cast<std::size_t>(f_GetMemberMaxNum(static_cast<LegionBattleGateType>(gate)));
}

// Members whom nobody plays fight, too: one after the other, and not all of them well.
int starsLost(const Army& army, std::size_t defender, int now) {
    constexpr int kPause = 25 * 60;
    const auto [begin, end] = battleAfter(army.begin);
    // Defender n has fought once n + 1 pauses are over: after 60 minutes 3600 / 1500 gives 2, so
    // defenders 0 and 1 count. Stopping at the end keeps the result fixed after the battle.
    const auto fights = static_cast<std::size_t>(std::min<std::int64_t>(now, end) - begin) / kPause;
    // Nothing of this is stored, so the same guild, battle and defender must give the same luck at
    // each call.
    const int luck = luckOf(army.iId, begin + static_cast<int>(defender), kAllStars + 1);
    // The better of both results counts; they are not added up.
    return std::max<int>(army.lost.at(defender), fights > defender ? luck : 0);
}
int starsLost(const Army& army, int now) {
    int stars = 0;
    for (std::size_t defender = 0; defender < kDefenders; ++defender) stars += starsLost(army, defender, now);
    return stars;
}

// What the battle has brought the members of a guild is in their award centre when it is over.
void reward(Player& player) {
    // kWon and kLost go to f_GetAwardByStar as well, beyond the 0 to 3 stars that a single
    // challenge asks for.
    constexpr int kForBattle = 9, kWon = 4, kLost = 5;
    auto& realm = player.realm;
    const auto armies = realm.commons()[kArmies];
    const auto* army = armies.find(player[kGuildPlace].legionId);
    if (!army || realm.now() <= battleAfter(army->begin).end || player[kRewarded] == army->begin) return;
    // Marked before the next check, so whoever joined less than a day before the battle is passed
    // over for good, and nobody is paid twice.
    player[kRewarded] = army->begin;
    if (player[kGuildPlace].ioTime + BaseTools::kDay > army->begin) return;
    const auto* enemy = armies.find(army->enemy);
    const int stars = enemy ? starsLost(*enemy, realm.now()) : 0;
    // Without an enemy the battle is won, with 0 stars. A draw counts as lost for both sides.
    const bool hasWon = !enemy || stars > starsLost(*army, realm.now());
    player.post(kForBattle, {stars}, player.roll(LegionBattlePool::f_GetAwardByStar(hasWon ? kWon : kLost)));
}

bool isStrongEnough(Realm& realm, const Guild& guild) {
    return guild.level >= realm.commons().param(eParam_LegionBattleLevel) &&
           membersOf(realm, guild.iId).size() >= kDefenders;
}
bool comes(Realm& realm, const Guild& guild, int battle) {
    if (decidesByItself(realm, guild.iId)) return isStrongEnough(realm, guild);
    const auto* signUp = realm.commons()[kSignUps].find(guild.iId);
    // Strength was checked when the guild signed up and is not checked again here.
    return signUp && battleAfter(signUp->time).begin == battle;
}

void tellState(Player& player);

// Their members hear at once that guilds have found their enemies.
void passTime(Player& player) {
    auto& realm = player.realm;
    const int begin = static_cast<int>(lastBattle(realm.now()).begin);
    reward(player);
    auto armies = realm.commons()[kArmies];
    // All armies in the list belong to one battle, so the first one tells whether it has been set
    // up already.
    if (armies.size() && armies.begin()->begin == begin) return;

    // Rewards are worked out from the old armies, so everybody is paid before these are removed.
    for (auto& [_, each] : realm.players) reward(each);
    while (armies.size()) armies.remove(*armies.begin());
    std::vector<std::int64_t> guilds;
    for (const auto& guild : realm.commons()[kGuilds])
        if (comes(realm, guild, begin)) guilds.push_back(guild.iId);
    // Each time others meet, mostly of one level. Those of players come first.
    std::ranges::sort(guilds, {}, [&](std::int64_t guild) {
        constexpr int kLevel = 10;
        // Luck below 20 spans two levels: level 5 gets 50 to 69, level 6 gets 60 to 79 and level 7
        // starts at 70. So neighbouring levels mix, but guilds two levels apart keep their order.
        // As begin goes into the luck, the order changes from battle to battle.
        return kLevel * realm.commons()[kGuilds].find(guild)->level + luckOf(guild, begin, 2 * kLevel);
    });
    // Stable, so that the order by level survives within both groups.
    std::ranges::stable_partition(guilds,
                                  [&](std::int64_t guild) { return !playersOf(realm, guild).empty(); });
    for (std::size_t at = 0; at < guilds.size(); ++at) {
        // Pairs 0 with 1, 2 with 3 and so on. Of five guilds the last, at 4, would meet 5, which
        // does not exist, and gets 0 as its enemy.
        const std::size_t other = at ^ 1U;
        armies.add({{guilds[at]}, {begin}, {other < guilds.size() ? guilds[other] : 0}, {}});
    }
    // tellState calls passTime again. That returns early only because the new armies are already
    // in the list.
    for (const auto guild : guilds)
        for (auto* member : playersOf(realm, guild)) tellState(*member);
}

// All zeros without an army, as for the missing enemy of a guild that was left over.
std::array<LegionBattleGateInfoMsg, 4> gatesOf(Realm& realm, const Army* army) {
    std::array<LegionBattleGateInfoMsg, 4> gates{};
    if (!army) return gates;
    const auto defenders = defendersOf(realm, army->iId).size();
    for (int gate = eGate_Inside; gate <= eGate_LeftGate; ++gate) {
        auto& [members, stars] = gates[static_cast<std::size_t>(gate - 1)];
        for (auto at = firstAt(gate); at < std::min(endAt(gate), defenders); ++at) {
            members = static_cast<std::uint8_t>(members + 1);
            stars = static_cast<std::uint8_t>(stars + starsLost(*army, at, realm.now()));
        }
    }
    return gates;
}

// Null unless that guild is in a battle now.
Army* armyOf(Realm& realm, std::int64_t guild) {
    // Points into the shared list, so challenge can write the stars through it.
    auto* army = realm.commons()[kArmies].find(guild);
    return army && realm.now() <= battleAfter(army->begin).end ? army : nullptr;
}
Army* armyOf(Player& player) { return armyOf(player.realm, player[kGuildPlace].legionId); }

// Empty for nobody, and for a guild that was dissolved after the battle.
Text<20> nameOf(Realm& realm, std::int64_t guild) {
    const auto* known = realm.commons()[kGuilds].find(guild);
    return known ? known->name : Text<20>();
}

void tellState(Player& player) {
    auto& realm = player.realm;
    const auto& guild = guildOf(player);
    passTime(player);
    const auto* signUp = signUpOf(realm, guild.iId);
    const auto* army = armyOf(player);
    // The battle has begun, but passTime has not formed the armies yet.
    const bool isPairing = signUp && !army && realm.now() >= battleAfter(signUp->time).begin;
    const auto state = army        ? eLegionBattle_Fighting
                       : isPairing ? eLegionBattle_Matching
                                   : eLegionBattle_NONE;
    player.tell(SC_LegionBattleInit,
                LegionBattleInitMsg{{state}, {signUp ? int{signUp->time} : 0}, player[kFights]});
    if (!army) return;
    const auto* enemy = realm.commons()[kArmies].find(army->enemy);
    const bool isAhead = !enemy || starsLost(*enemy, realm.now()) > starsLost(*army, realm.now());
    player.tell(
        SC_LegionBattleView,
        LegionBattleViewMsg{
            army->enemy, nameOf(realm, army->enemy), {isAhead}, gatesOf(realm, army), gatesOf(realm, enemy)});
}

void signUp(Player& player) {
    auto& realm = player.realm;
    const auto& guild = guildOf(player, eLegionPos_Deputy);
    if (signUpOf(realm, guild.iId)) refuse(eOR_TimesLimit);
    if (!isStrongEnough(realm, guild)) refuse(eOR_LegionMenNotEnough);
    const auto signUps = realm.commons()[kSignUps];
    // What is still found here belongs to a battle that is over, as a valid sign-up was refused
    // above.
    if (const auto* before = signUps.find(guild.iId)) signUps.remove(*before);
    signUps.add({guild.iId, {realm.now()}});
    for (auto* member : playersOf(realm, guild.iId)) tellState(*member);
}

void tellDefenders(Player& player, int isEnemy, int gate) {
    auto& realm = player.realm;
    const auto* army = armyOf(player);
    // Becomes null if there is no enemy, which the next line refuses.
    if (army && isEnemy) army = realm.commons()[kArmies].find(army->enemy);
    if (!army) refuse(eOR_OutOfTimeRange);
    const auto ids = defendersOf(realm, army->iId);
    std::vector<LegionBattleDefenderMsg> defenders;
    // With fewer defenders than places a gate is partly or wholly empty: with 10 of them, the gate
    // that starts at 15 gives an empty list.
    for (auto at = firstAt(gate); at < std::min(endAt(gate), ids.size()); ++at) {
        introduce(player, *realm.findById(ids[at]));
        defenders.push_back({{ids[at]}, {static_cast<std::uint8_t>(starsLost(*army, at, realm.now()))}});
    }
    player.tell(SC_LegionBattleDefenceList, isEnemy, gate, listOf(defenders));
}

// Who wants fewer stars meets him weaker.
Lineup weakened(Lineup lineup, int stars) {
    constexpr int kStep = 3000;  // in ten-thousandths
    for (auto& fighter : lineup)
        for (const auto strength : {RoleProperty::Atk, RoleProperty::Hp}) {
            // Each star below three takes 30% of the full value. For one star, an attack of 1000
            // loses 1000 * 3000 * 2 / 10000 = 600 and keeps 400; for three stars nothing is lost.
            const auto lost = fighter.property.f_GetProperty(strength) * kStep * (kAllStars - stars) / 10'000;
            fighter.property.f_AddProperty(strength, -lost);
        }
    return lineup;
}

void challenge(Player& player, int gate, u8 place, u8 stars) {
    auto& realm = player.realm;
    const auto* army = armyOf(player);
    auto* enemy = army ? realm.commons()[kArmies].find(army->enemy) : nullptr;
    if (!enemy) refuse(eOR_OutOfTimeRange);
    // The same rule as in reward: only who joined at least a day before the battle takes part.
    if (player[kGuildPlace].ioTime + BaseTools::kDay > army->begin) refuse(eOR_LegionBattleInvalidMen);
    auto& fights = player[kFights];
    if (fights >= LegionBattlePool::m_iTimesLimit) refuse(eOR_TimesLimit);
    const auto ids = defendersOf(realm, enemy->iId);
    const auto defender = firstAt(gate) + int{place};
    if (defender >= std::min(endAt(gate), ids.size()) || stars < 1 || stars > kAllStars) refuse(eOR_ParamErr);
    // Only more stars than the defender has already lost are worth a fight: after 1, only 2 or 3
    // may be tried. This also keeps the stored stars from ever falling.
    if (starsLost(*enemy, defender, realm.now()) >= stars) refuse(eOR_LegionEnemyBusy);

    // Counted once all checks have passed and before the outcome is known, so a lost fight uses up
    // a try, too.
    fights = static_cast<std::uint8_t>(fights + 1);
    auto& rival = *realm.findById(ids[defender]);
    const bool isWin = fight(player, weakened(lineupOf(rival), stars), rival.name()).isWin;
    const int taken = isWin ? int{stars} : 0;
    // Replaces the earlier stars instead of adding to them, so a defender never loses more than
    // three.
    if (isWin) enemy->lost.at(defender) = stars;
    player.give(player.roll(LegionBattlePool::f_GetAwardByStar(taken)));
    player.tell(SC_LegionBattleChallengeRet, static_cast<std::uint8_t>(taken));
    for (auto* member : playersOf(realm, army->iId)) tellState(*member);
}

void tellTable(Player& player) {
    auto& realm = player.realm;
    const auto armies = realm.commons()[kArmies];
    std::vector<LegionBattleTablePoolDT> battles;
    std::int64_t begin = 0;
    for (const auto& army : armies) {
        const auto* enemy = armies.find(army.enemy);
        // Both armies of a pair are in the list. Comparing their addresses keeps the one that
        // comes first, so each battle gets one row.
        if (enemy && enemy < &army) continue;  // they stand there already
        const auto battle = battleAfter(army.begin);
        begin = battle.begin;
        const bool hasWon = !enemy || starsLost(*enemy, realm.now()) > starsLost(army, realm.now());
        // 0 while it goes on, 1 if the guild named first has won, otherwise 2, which includes a
        // draw.
        const int result = realm.now() <= battle.end ? 0 : hasWon ? 1 : 2;
        battles.push_back(
            {{static_cast<std::uint8_t>(result)}, nameOf(realm, army.iId), nameOf(realm, army.enemy)});
    }
    // Weeks since the server opened, counted from 1: a battle 10 days after that is in period 2.
    const int period = static_cast<int>((begin - player.serverOpened()) / (7 * BaseTools::kDay)) + 1;
    player.tell(SC_LegionBattleTable, period, static_cast<int>(begin), listOf(battles));
}

// Whoever comes to the sample world during a battle finds his guild in it.
void signSampleUp(Player& commons) {
    constexpr int kSampleGuild = 1;
    const auto [begin, end] = lastBattle(commons.realm.now());
    // One second before the beginning, so that battleAfter leads to the battle going on and not to
    // the next one.
    if (commons.realm.now() <= end) commons[kSignUps].add({{kSampleGuild}, {static_cast<int>(begin) - 1}});
}

const Feature guildBattle{{WorldBegins, signSampleUp},
                          {TimePasses, passTime},
                          {CS_LegionBattleInit, tellState},
                          {CS_LegionBattleApply, signUp},
                          {CS_LegionBattleDefenceList, tellDefenders},
                          {CS_LegionBattleChallenge, challenge},
                          {CS_LegionBattleTable, tellTable}};
}  // namespace

// True also for a guild that was left without an enemy, but not for one that has merely signed up.
bool isInBattle(Realm& realm, std::int64_t guild) { return armyOf(realm, guild) != nullptr; }

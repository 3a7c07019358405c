#include "core/util/FormulaTools.h"
#include "framework/util/BaseTools.h"
#include "pvp/ChaosBattlePool.h"
#include "pvp/CrossScores.h"
#include "pvp/CrossServerBattlePool.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "tables/PvpTables.h"

// Both battles between the servers: who meets whom, titles, scores and their rankings. All others there are
// rivals, each with the score that his place among them is worth.
namespace {
constexpr int kPerDay = 10, kPageRows = 10, kMostRows = 100, kMostRanks = 500;

struct Standing {
    u8 title;
    u8 stars;
};
struct Today {
    u8 fights, bought, wins;  // the last in a row
};

struct Mode {
    const Table<CrossServerBattleZoneDT>* zones;
    const Table<CrossServerBattleTitleDT>* titles;
    EM_SysOpenLevel system;
    EM_UserAttrType score;
    EM_VipPrivilege buyTimes;
    int noTimes, noMore;  // why the server refuses
    int SC_Infor, SC_Result, SC_Rank, SC_RankSelf;
    KeptRecord<Standing> standing;
    KeptRecord<Today> today;
    KeptRecord<i32> ranked;  // what his fights have brought. Shops take from the score, days add to it
};
const Mode kCross{&tables::m_CrossServerBattleZoneSC,
                  &tables::m_CrossServerBattleTitleSC,
                  EM_SysOpenLevel::CrossServerBattle,
                  eUserAttr_CrossServerScore,
                  eVip_CrossServerBattleBuyTimes,
                  eOR_CrossBattleTims,
                  eOR_CrossBattleBuy,
                  SC_CrossBattleInfor,
                  SC_CrossBattleResult,
                  SC_CrossRank,
                  SC_CrossRankSelf,
                  KeptRecord<Standing>{"crossStanding"},
                  KeptRecord<Today>{"crossToday", 0, Kept::ForTheDay},
                  KeptRecord<i32>{"crossRanked"}};
const Mode kChaos{&tables::m_ChaosBattleZoneSC,
                  &tables::m_ChaosBattleTitleSC,
                  EM_SysOpenLevel::ChaosBattle,
                  eUserAttr_ChaosScore,
                  eVip_ChaosBattleBuyTimes,
                  eOR_ChaosBattleTims,
                  eOR_ChaosBattleBuy,
                  SC_ChaosBattleInfor,
                  SC_ChaosBattleResult,
                  SC_ChaosRank,
                  SC_ChaosRankSelf,
                  KeptRecord<Standing>{"chaosStanding"},
                  KeptRecord<Today>{"chaosToday", 0, Kept::ForTheDay},
                  KeptRecord<i32>{"chaosRanked"}};

// The day up to which his title and his rank have been paid for, and what he did today for the tasks.
const KeptRecord<std::array<i32, 2>> kPaidOn{"crossPaidOn"};
const KeptRecord<u8> kChaosWins{"chaosWins", 0, Kept::ForTheDay};
const KeptList<Taken> kChaosTasks{"chaosTasks", 0, 0, Kept::ForTheDay};

// His last fights, the newest first. Those without a time haven't been.
const KeptRecord<std::array<BattleRecordPoolDT, 10>> kHistory{"chaosFights"};

int powerOf(Player& player) { return Progress::of(player, eAchv_Power); }

const CrossServerBattleZoneDT& zoneOf(Player& player, const Mode& mode) {
    const auto zones = mode.zones->f_GetAll();
    const int power = powerOf(player);
    const auto zone = std::ranges::find_if(
        zones, [=](const auto& each) { return !each.iEndPower || power <= each.iEndPower; });
    return zone == zones.end() ? zones.back() : *zone;
}

// Who begins there has the first title.
Standing& standingOf(Player& player, const Mode& mode) {
    auto& standing = player[mode.standing];
    if (!standing.title) standing.title = 1;
    return standing;
}

void tellStanding(Player& player, const Mode& mode) {
    const auto& [title, stars] = standingOf(player, mode);
    const auto& [fights, bought, wins] = player[mode.today];
    player.tell(mode.SC_Infor, CrossBattleInfoMsg{{static_cast<std::uint8_t>(zoneOf(player, mode).iId)},
                                                  title,
                                                  stars,
                                                  {static_cast<std::int16_t>(kPerDay + bought - fights)},
                                                  {std::int16_t{bought}},
                                                  wins});
}

// Stars make titles. Those that a defeat takes don't cost one, and the last title has no more than its own.
void count(Player& player, const Mode& mode, bool isWin) {
    constexpr int kMost = 10;
    const auto& zone = zoneOf(player, mode);
    auto& [fights, bought, wins] = player[mode.today];
    auto& [title, stars] = standingOf(player, mode);
    fights = static_cast<std::uint8_t>(fights + 1);
    wins = static_cast<std::uint8_t>(isWin ? std::min<int>(wins + 1, 255) : 0);
    const int score =
        isWin ? zone.iWinAward + zone.iWinSteakAward * std::clamp<int>(wins - 1, 0, kMost) : zone.iLoseAward;
    player.give(EM_ResourceType::Money, mode.score, score);
    player[mode.ranked] += score;
    const auto& titles = *mode.titles;
    const int most = titles.f_GetSC(title)->iStarNum;
    stars = static_cast<std::uint8_t>(std::clamp<int>(stars + (isWin ? 1 : -1), 0, most));
    if (stars < most || !titles.f_GetSC(title + 1)) return;
    title = static_cast<std::uint8_t>(title + 1);
    stars = 0;
}

// Somebody of another server and of his own zone, the stronger the higher the player's title is: from the
// fifth on about as strong as he.
Player& findRival(Player& player, const Mode& mode) {
    constexpr int kAround = 12, kEqual = 100, kStep = 10, kFifth = 5;  // in percent of his power
    if (!player.isOpen(mode.system)) refuse(eOR_LevelLimit);
    const auto& [fights, bought, _] = player[mode.today];
    if (fights >= kPerDay + bought) refuse(mode.noTimes);
    const int below = kStep * std::max<int>(kFifth - standingOf(player, mode).title, 0);
    const auto& zone = zoneOf(player, mode);
    const auto weakerThan = [&](int power) { return firstRival(player.realm, powerOf, power); };
    const int first = zone.iEndPower ? weakerThan(zone.iEndPower) : 1,
              last = std::max(first, weakerThan(zone.iBeginPower) - 1);
    const int place =
        weakerThan(powerOf(player) / kEqual * (kEqual - below)) + player.random(2 * kAround) - kAround;
    return *player.realm.findById(rivalAt(player.realm, std::clamp(place, first, last), Home::Abroad));
}
CrossPlayerMsg describe(Player& rival) {
    const int hero = rival.hero().m_iTempleteId;
    return {{hero},
            {static_cast<std::uint8_t>(tables::m_CardSC.f_GetSC(hero)->iImportant)},
            {},
            {static_cast<std::int16_t>(rival.level())},
            {powerOf(rival)},
            rival.name()};
}

bool fight(Player& player, const Mode& mode, Player& rival) {
    const bool isWin = fight(player, rival).isWin;
    count(player, mode, isWin);
    tellStanding(player, mode);
    player.tell(mode.SC_Result, int{OR_Succeed}, u8{isWin});
    return isWin;
}

void fightCross(Player& player) {
    auto& rival = findRival(player, kCross);
    player.tell(
        SC_CrossBattlePlayer,
        CrossBattlePlayerMsg{
            {rival.id()}, {player.realm.server}, {serverOf(player.realm, rival.id())}, describe(rival)});
    fight(player, kCross, rival);
}

void reward(Player& player, bool isWin) {
    enum { Fights = 1, Wins, InARow };
    constexpr int kReason = 13;  // an AwardCentreDT
    auto& won = player[kChaosWins];
    won = static_cast<std::uint8_t>(won + isWin);
    const auto& [fights, _, wins] = player[kChaos.today];
    for (const auto& task : tables::m_ChaosBattleTaskSC.f_GetAll()) {
        const int done = task.iTaskType == Fights ? fights : task.iTaskType == Wins ? won : wins;
        if (done < task.iCondition || player[kChaosTasks].find(task.iId)) continue;
        player[kChaosTasks].add({task.iId});
        player.post(kReason, {}, thingsIn(task.szAward));
    }
}

void fightChaos(Player& player) {
    const auto& hours = *tables::m_GameParamSC.f_GetSC(eParam_ChaosBattleHours);
    const int hour = BaseTools::time_t2DateTime(player.realm.now()).hour;
    if (hour < hours.iParam1 || hour > hours.iParam2) refuse(eOR_OutOfTimeRange);
    auto& rival = findRival(player, kChaos);
    player.tell(SC_ChaosBattlePlayer,
                ChaosBattlePlayerMsg{{rival.id()}, {serverOf(player.realm, rival.id())}, describe(rival)});
    const bool isWin = fight(player, kChaos, rival);
    reward(player, isWin);
    auto& fights = player[kHistory];
    std::shift_right(fights.begin(), fights.end(), 1);
    fights.front() = {{player.id()}, player.name(),        {player.realm.server},
                      {rival.id()},  rival.name(),         {serverOf(player.realm, rival.id())},
                      {isWin},       {player.realm.now()}, {}};
}
void tellHistory(Player& player) {
    std::vector<BattleRecordPoolDT> fights;
    for (const auto& fight : player[kHistory])
        if (fight.m_RecordTime) fights.push_back(fight);
    player.tell(SC_ChaosHistory, listOf(fights));
}

struct Row {
    int rank, title, server, power, score;
    std::string name;
};
// The list ends after the first hundred, the ranks don't.
int scoreAt(int row) { return row < kMostRows ? 3000 - 25 * row : kMostRanks - row; }
int rankOf(Player& player, const Mode& mode) {
    int rank = 1;
    while (rank <= kMostRanks && scoreAt(rank - 1) > player[mode.ranked]) ++rank;
    return rank > kMostRanks ? 0 : rank;
}
Row ownRow(Player& player, const Mode& mode) {
    return {rankOf(player, mode), std::max<int>(player[mode.standing].title, 1),
            player.realm.server,  powerOf(player),
            player[mode.ranked],  std::string(player.name())};
}
// The strongest of a zone come first, from each server in turn, and the player stands where his score puts
// him.
std::vector<Row> rowsOf(Player& player, const Mode& mode, int zoneId, int page) {
    const auto zone = mode.zones->f_GetSC(zoneId);
    if (!zone || page * kPageRows >= kMostRows) refuse(eOR_ParamErr);
    const int own = &zoneOf(player, mode) == zone ? rankOf(player, mode) : 0;
    const int first = zone->iEndPower ? firstRival(player.realm, powerOf, zone->iEndPower) : 1;
    const int titles = static_cast<int>(mode.titles->size());
    std::vector<Row> rows;
    for (int number = 0, others = 0; std::ssize(rows) < (page + 1) * kPageRows; ++number) {
        if (std::ssize(rows) + 1 == own) rows.push_back(ownRow(player, mode));
        const int place = first + number / Realm::kServers;
        if (place > kRivals) break;
        auto& rival =
            *player.realm.findById(rivalAt(player.realm, place, static_cast<Home>(number % Realm::kServers)));
        const int power = powerOf(rival);
        if (power < zone->iBeginPower) break;
        if (zone->iEndPower && power > zone->iEndPower) continue;  // clothes lift him above those before him
        rows.push_back({static_cast<int>(rows.size()) + 1, std::max(1, titles - others * titles / kMostRows),
                        serverOf(player.realm, rival.id()), power, scoreAt(others),
                        std::string(rival.name())});
        ++others;
    }
    const auto shown = std::min<std::ptrdiff_t>(page * kPageRows, std::ssize(rows));
    rows.erase(rows.begin(), rows.begin() + shown);
    if (rows.size() > kPageRows) rows.resize(kPageRows);
    return rows;
}

CrossRankMsg crossRow(const Row& row) {
    return {{static_cast<std::int16_t>(row.rank)},
            {static_cast<std::int16_t>(row.title)},
            {static_cast<std::int16_t>(row.server)},
            {row.power},
            row.name};
}
ChaosRankMsg chaosRow(const Row& row) {
    return {{static_cast<std::int16_t>(row.rank)},
            {static_cast<std::int16_t>(row.title)},
            {static_cast<std::int16_t>(row.server)},
            {row.power},
            {row.score},
            row.name};
}
template <const Mode& mode, auto& message>
void rank(Player& player, i16 zone, u8 page) {
    std::vector<decltype(message(Row{}))> rows;
    for (const auto& row : rowsOf(player, mode, zone, page)) rows.push_back(message(row));
    player.tell(mode.SC_Rank, int{zone}, listOf(rows));
}
template <const Mode& mode, auto& message>
void rankSelf(Player& player) {
    player.tell(mode.SC_RankSelf, message(ownRow(player, mode)));
}

// With each new day for the one before.
void pay(Player& player) {
    enum { ForTitle = 10, ForRank };  // AwardCentreDT
    auto& [title, rank] = player[kPaidOn];
    const auto isDue = [&](const Mode& mode, i32& paidOn) {
        const int before = std::exchange(paidOn, player.realm.today());
        return player[mode.standing].title && before && before < player.realm.today();
    };
    if (isDue(kCross, title))
        for (const auto& award : tables::m_CrossServerBattleAwardSC.f_GetAll())
            if (award.iTitleId == player[kCross.standing].title &&
                award.iZoneId == zoneOf(player, kCross).iId)
                player.post(
                    ForTitle, {},
                    {{{static_cast<std::uint8_t>(EM_ResourceType::Money)}, {kCross.score}, {award.iAward}}});
    if (!isDue(kChaos, rank)) return;
    const int own = rankOf(player, kChaos);
    for (const auto& award : tables::m_ChaosBattleRankAwardSC.f_GetAll())
        if (award.iRankBeg <= own && own <= award.iRankEnd)
            player.post(ForRank, {own}, thingsIn(award.szAward));
}

void beginFarAhead(Player& player) {
    constexpr int kScore = 800;
    player[kCross.ranked] = player[kChaos.ranked] = kScore;
}

template <const Mode& mode>
void ask(Player& player) {
    tellStanding(player, mode);
}
template <const Mode& mode>
void buy(Player& player, u8 times) {
    auto& bought = player[mode.today].bought;
    if (times < 1 || bought + times > player.privilege(mode.buyTimes)) refuse(mode.noMore);
    const int step = tables::m_GameParamSC.f_GetSC(static_cast<int>(mode.system))->iParam3;
    player.pay(eUserAttr_Sycee, FormulaTools::f_BattleBuyTimesCost(step, bought, times));
    bought = static_cast<std::uint8_t>(bought + times);
    tellStanding(player, mode);
}

const Feature crossBattles{{CS_CrossBattleInfor, ask<kCross>},
                           {CS_CrossBattle, fightCross},
                           {CS_CrossBattleBuyTims, buy<kCross>},
                           {CS_CrossRank, rank<kCross, crossRow>},
                           {CS_CrossRankSelf, rankSelf<kCross, crossRow>},
                           {CS_ChaosBattleInfor, ask<kChaos>},
                           {CS_ChaosBattle, fightChaos},
                           {CS_ChaosBattleBuyTims, buy<kChaos>},
                           {CS_ChaosRank, rank<kChaos, chaosRow>},
                           {CS_ChaosRankSelf, rankSelf<kChaos, chaosRow>},
                           {CS_ChaosHistory, tellHistory},
                           {TimePasses, pay},
                           {SampleMade, beginFarAhead}};
}  // namespace

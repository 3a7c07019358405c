/*
 * Serves two battle modes with one set of functions, each of which gets a Mode with its tables,
 * messages and records. A fight runs from findRival through the battle to count, which books stars
 * and score, and then to the messages for the client. The scores of rivals aren't stored: bestOf
 * works them out for the week so far at each request, and the player's own kept score is ranked
 * against them. The Feature at the end ties requests and events to the handlers.
 */
#include "core/util/FormulaTools.h"
#include "framework/util/BaseTools.h"
#include "pvp/ChaosBattlePool.h"
#include "pvp/CrossScores.h"
#include "pvp/CrossServerBattlePool.h"
#include "standin/Battle.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "tables/PvpTables.h"

// Both battles between the servers: who meets whom, titles, scores and their rankings, which begin anew with
// each week. All others there are rivals, who fight on from day to day.
namespace {
constexpr int kPerDay = 10, kPageRows = 10, kMostRows = 100, kMostRanks = 500;

struct Standing {
    u8 title;
    u8 stars;
};
struct Today {
    u8 fights, bought, wins;  // the last in a row
};

// What differs between the two battles. Its two objects have static storage because the handlers
// take them as template arguments by reference. The standing lasts, today's counts end with the
// day and the ranked score with the week.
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
    KeptRecord<i32>
        ranked;  // what his fights have brought this week. Shops take from the score, days add to it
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
                  KeptRecord<i32>{"crossRanked", 0, Kept::ForTheWeek}};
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
                  KeptRecord<i32>{"chaosRanked", 0, Kept::ForTheWeek}};

// What he did today for the tasks.
const KeptRecord<u8> kChaosWins{"chaosWins", 0, Kept::ForTheDay};
const KeptList<Taken> kChaosTasks{"chaosTasks", 0, 0, Kept::ForTheDay};

// His last fights, the newest first. Those without a time haven't been.
const KeptRecord<std::array<BattleRecordPoolDT, 10>> kHistory{"chaosFights"};

int powerOf(Player& player) { return Progress::of(player, eAchv_Power); }

// Takes the first zone whose upper bound reaches his power, so the table has to run from weak to
// strong. A bound of 0 is none, and should no zone fit, the last one is taken.
const CrossServerBattleZoneDT& zoneOf(Player& player, const Mode& mode) {
    const auto zones = mode.zones->f_GetAll();
    const int power = powerOf(player);
    const auto zone = std::ranges::find_if(
        zones, [=](const auto& each) { return !each.iEndPower || power <= each.iEndPower; });
    return zone == zones.end() ? zones.back() : *zone;
}

// The strongest and the weakest rival in it.
std::pair<int, int> placesIn(Realm& realm, const CrossServerBattleZoneDT& zone) {
    // Places count from 1, the strongest. Where a zone has no bound, the list of rivals itself
    // sets the end. The max keeps the last place from falling before the first when nobody is in
    // the zone, since std::clamp in findRival needs its bounds in order.
    const int first = zone.iEndPower ? firstRival(realm, powerOf, zone.iEndPower) : 1;
    return {first,
            zone.iBeginPower ? std::max(first, firstRival(realm, powerOf, zone.iBeginPower) - 1) : kRivals};
}

// Who begins there has the first title.
Standing& standingOf(Player& player, const Mode& mode) {
    // The 0 of a new record becomes 1 in the record itself, as this is a reference. count relies
    // on it when it looks up the row of the title.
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

// By how many he has won in a row; 0 after a defeat.
int scoreFor(const CrossServerBattleZoneDT& zone, int wins) {
    constexpr int kMost = 10;
    // The first win brings no extra. The fourth in a row brings iWinAward and three times
    // iWinSteakAward, and from the eleventh on the extra stays at ten times.
    return wins ? zone.iWinAward + zone.iWinSteakAward * std::min(wins - 1, kMost) : zone.iLoseAward;
}

// Stars make titles. Those that a defeat takes don't cost one, and the last title has no more than its own.
void count(Player& player, const Mode& mode, bool isWin) {
    auto& [fights, bought, wins] = player[mode.today];
    auto& [title, stars] = standingOf(player, mode);
    fights = static_cast<std::uint8_t>(fights + 1);
    // The new run is set before the score, so the win just fought counts in it. It stops at 255,
    // because one more would wrap to 0 and be scored as a defeat.
    wins = static_cast<std::uint8_t>(isWin ? std::min<int>(wins + 1, 255) : 0);
    const int score = scoreFor(zoneOf(player, mode), wins);
    player.give(EM_ResourceType::Money, mode.score, score);
    player[mode.ranked] += score;
    const auto& titles = *mode.titles;
    const int most = titles.f_GetSC(title)->iStarNum;
    // With iStarNum 3, a win at 2 stars fills the title, and the next one starts at 0 stars. A
    // defeat at 0 stays at 0.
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
    // Title 1 gives 40, so a rival of about 60 percent of his power; title 3 gives 20, and from
    // title 5 on it is 0.
    const int below = kStep * std::max<int>(kFifth - standingOf(player, mode).title, 0);
    const auto [first, last] = placesIn(player.realm, zoneOf(player, mode));
    // Dividing before multiplying keeps the product within an int: 12345 at title 3 becomes 123 *
    // 80 = 9840. The random shift of up to twelve places varies the rivals, and the clamp below
    // holds the place inside his zone.
    const int place = firstRival(player.realm, powerOf, powerOf(player) / kEqual * (kEqual - below)) +
                      player.random(2 * kAround) - kAround;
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

// count has to come before tellStanding, so that the client gets the stars and the fights left
// after this fight.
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

// Runs after the fight has been counted, for it reads the day's fights and the run from
// kChaos.today. That record holds only the current run, so all wins of the day are counted apart
// in kChaosWins.
void reward(Player& player, bool isWin) {
    enum { Fights = 1, Wins, InARow };
    constexpr int kReason = 13;  // an AwardCentreDT
    auto& won = player[kChaosWins];
    won = static_cast<std::uint8_t>(won + isWin);
    const auto& [fights, _, wins] = player[kChaos.today];
    for (const auto& task : tables::m_ChaosBattleTaskSC.f_GetAll()) {
        // A run is measured as it stands now: three in a row pay at the third win, and a defeat
        // afterwards takes nothing back.
        const int done = task.iTaskType == Fights ? fights : task.iTaskType == Wins ? won : wins;
        if (done < task.iCondition || player[kChaosTasks].find(task.iId)) continue;
        player[kChaosTasks].add({task.iId});
        player.post(kReason, {}, thingsIn(task.szAward));
    }
}

void fightChaos(Player& player) {
    const auto& hours = *tables::m_GameParamSC.f_GetSC(eParam_ChaosBattleHours);
    const int hour = BaseTools::time_t2DateTime(player.realm.now()).hour;
    // Both hours are included: 9 and 21 would let him in until 21:59. A range over midnight, such
    // as 22 to 2, would let nobody in.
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

// ---- The rankings

struct Row {
    int rank, title, server, power, score;
    std::string name;
};
struct Scored {
    int score;
    std::int64_t id;
};

// Some fight each day as often as they may, others now and then, and one week goes better than another.
int scoreOf(Realm& realm, const CrossServerBattleZoneDT& zone, std::int64_t rival) {
    constexpr int kAll = 100, kLeastWins = 40, kMostWins = 85;  // in percent
    // Counted from 1 January 1970, a Thursday, day -3 is a Monday and so is day 4.
    const int monday = realm.week() * 7 - 3;
    // Half of the zeal is a rival's own for good, from the fixed seed 0, and half is drawn for the
    // week. The skill takes -monday as its seed, so it isn't the same draw.
    const int zeal = (luckOf(rival, 0, kAll) + luckOf(rival, monday, kAll)) / 2;
    const int skill = kLeastWins + luckOf(rival, -monday, kMostWins - kLeastWins);
    int score = 0;
    for (int day = monday; day <= realm.today(); ++day) {
        // A zeal of 50 gives 666, to which the day's luck is added before the division: 6 fights,
        // or 7 with luck of 34 or more. From a zeal of 75 on it is all ten.
        const int fights = std::min((kPerDay * zeal * 4 / 3 + luckOf(rival, day, kAll)) / kAll, kPerDay);
        const int fought = soFar(realm, fights, realm.midnight(day), realm.midnight(day + 1));
        // The run starts at 0 each day, as the player's own does in Today.
        for (int fight = 0, wins = 0; fight < fought; ++fight) {
            const bool isWin = luckOf(rival, day * kPerDay + fight, kAll) < skill;
            wins = isWin ? wins + 1 : 0;
            score += scoreFor(zone, wins);
        }
    }
    return score;
}

// Of a zone, the best of this week first.
std::vector<Scored> bestOf(Realm& realm, const CrossServerBattleZoneDT& zone) {
    const auto [first, last] = placesIn(realm, zone);
    std::vector<Scored> best;
    for (int place = first; place <= last; ++place)
        for (const auto home : {Home::Here, Home::Abroad}) {
            const auto id = rivalAt(realm, place, home);
            // Who has no score yet isn't ranked at all, so the list may be empty.
            if (const int score = scoreOf(realm, zone, id)) best.push_back({score, id});
        }
    std::ranges::sort(best, std::greater(), &Scored::score);
    return best;
}

// From 1, and 0 for none. The list ends after the first hundred, the ranks don't.
int rankOf(Player& player, const Mode& mode, const std::vector<Scored>& best) {
    const int own = player[mode.ranked];
    // Behind all with an equal score: among 900, 800, 800, 500 a player with 800 stands after 3
    // and has rank 4. Without a score he has no rank, however short the list is.
    const auto place = std::ranges::upper_bound(best, own, std::greater(), &Scored::score) - best.begin();
    return own && place < kMostRanks ? static_cast<int>(place) + 1 : 0;
}
int rankOf(Player& player, const Mode& mode) {
    return rankOf(player, mode, bestOf(player.realm, zoneOf(player, mode)));
}
// A player who never opened this battle has title 0 in his record, as this doesn't go through
// standingOf; the client gets 1.
Row ownRow(Player& player, const Mode& mode, int rank) {
    return {rank,
            std::max<int>(player[mode.standing].title, 1),
            player.realm.server,
            powerOf(player),
            player[mode.ranked],
            std::string(player.name())};
}
std::vector<Row> rowsOf(Player& player, const Mode& mode, int zoneId, int page) {
    const auto zone = mode.zones->f_GetSC(zoneId);
    if (!zone || page * kPageRows >= kMostRows) refuse(eOR_ParamErr);
    const int titles = static_cast<int>(mode.titles->size());
    auto best = bestOf(player.realm, *zone);
    // Both pointers lead to rows of the same table, so the same address means his own zone. Only
    // there is he put in, at the rank found before, which keeps the list sorted.
    if (&zoneOf(player, mode) == zone)
        if (const int own = rankOf(player, mode, best))
            best.insert(best.begin() + own - 1, {player[mode.ranked], player.id()});
    std::vector<Row> rows;
    for (auto rank = page * kPageRows + 1; rank <= (page + 1) * kPageRows && rank <= std::ssize(best);
         ++rank) {
        const auto& [score, id] = best[static_cast<std::size_t>(rank - 1)];
        auto& each = *player.realm.findById(id);
        // A rival's title follows from his rank: with 10 titles, rank 1 gets 10, rank 25 gets 10 -
        // 2 = 8, and rank 100 would get 0 and is raised to 1.
        rows.push_back(&each == &player
                           ? ownRow(player, mode, rank)
                           : Row{rank, std::max(1, titles - rank * titles / kMostRows),
                                 serverOf(player.realm, id), powerOf(each), score, std::string(each.name())});
    }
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
    player.tell(mode.SC_RankSelf, message(ownRow(player, mode, rankOf(player, mode))));
}

// The first battle pays by title and zone, the second by the band of ranks that holds his place. A
// player without a rank has 0 there, below any band that begins at 1.
void payForTheDay(Player& player) {
    enum { ForTitle = 10, ForRank };  // AwardCentreDT
    const int day = BaseTools::time_t2DateTime(player.realm.now()).day;
    for (const auto& award : tables::m_CrossServerBattleAwardSC.f_GetAll())
        if (award.iTitleId == player[kCross.standing].title && award.iZoneId == zoneOf(player, kCross).iId)
            player.post(
                ForTitle, {day},
                {{{static_cast<std::uint8_t>(EM_ResourceType::Money)}, {kCross.score}, {award.iAward}}});
    const int own = rankOf(player, kChaos);
    for (const auto& award : tables::m_ChaosBattleRankAwardSC.f_GetAll())
        if (award.iRankBeg <= own && own <= award.iRankEnd)
            player.post(ForRank, {own, day}, thingsIn(award.szAward));
}

void beginFarAhead(Player& player) {
    constexpr int kScore = 800;
    // Only the ranked score is set, so he stands in the rankings without money for the shops.
    player[kCross.ranked] = player[kChaos.ranked] = kScore;
}

template <const Mode& mode>
void ask(Player& player) {
    tellStanding(player, mode);
}
template <const Mode& mode>
void buy(Player& player, u8 times) {
    // With 5 allowed and 2 bought, he may ask for 3 more, but not 4. The price is worked out from
    // the count before this purchase, so the count is raised only after paying.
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
                           {DayEnds, payForTheDay},
                           {SampleMade, beginFarAhead}};
}  // namespace

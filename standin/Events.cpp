/*
 * Runs the timed events: a battle pass with tasks, levels and a ranking, a ranking by power, and a
 * vote award. Event rows give the time and the page, and checkRuns holds requests to a running
 * event of the right page. Progress lies in the idata of infoOf, by event and a second id: a task
 * keeps its count and stage, while the kPass entry keeps points, last level taken, whether the
 * pass is bought, and last bought level taken. As time passes countTasks fills the counts;
 * requests turn them into points and points into awards. After the end, levels and reward settle
 * what is left.
 */
#include "standin/Events.h"

#include "events/PageNames.h"
#include "events/RankingPowerAwardPool.h"
#include "framework/util/BaseTools.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"

// Counts from 1: half a day after the opening is day 1, a full day after it is day 2.
int dayOf(Player& player) { return (player.realm.now() - player.serverOpened()) / BaseTools::kDay + 1; }

// Grows evenly from 0 at the beginning to atTheEnd at the end and stays there: 4610 is 2305
// halfway. The product is taken in 64 bits, and a span of no length divides by 1 rather than 0.
int soFar(const Realm& realm, int atTheEnd, std::int64_t begin, std::int64_t end) {
    const auto now = std::clamp<std::int64_t>(realm.now(), begin, end);
    return static_cast<int>(atTheEnd * (now - begin) / std::max<std::int64_t>(end - begin, 1));
}

// The battle pass, the race for strength, and the award for a vote.
namespace {
constexpr int kPass = EventTimePool::kBattlePass;

enum { DaysOfServer = 2, Dates };
// In Unix seconds; 0 when it always runs.
std::int64_t timeOf(Player& player, const EventTimeDT& event, int day) {
    if (event.iType == DaysOfServer) return player.serverOpened() + std::int64_t{day} * BaseTools::kDay;
    return event.iType == Dates ? BaseTools::f_Data2Int(day) : 0;
}
// Days of the server count from 1 and the closing day is included, so one is taken off the opening
// day: 1 to 7 runs from the opening for seven full days. Dates are used as they stand.
std::int64_t beginOf(Player& player, const EventTimeDT& event) {
    return timeOf(player, event, event.iOpenTime - (event.iType == DaysOfServer));
}
std::int64_t endOf(Player& player, const EventTimeDT& event) {
    return timeOf(player, event, event.iCloseTime);
}
// The end itself is already outside the event. An end of 0 means that it never closes.
bool isOver(Player& player, const EventTimeDT& event) {
    const auto end = endOf(player, event);
    return end && end <= player.realm.now();
}
bool isRunning(Player& player, const EventTimeDT& event) {
    return beginOf(player, event) <= player.realm.now() && !isOver(player, event);
}
}  // namespace

// Comparing the page keeps the id of one kind of event from being used in a request for another.
// Handlers call this first and can then count on the event's row being there.
void checkRuns(Player& player, int id, std::string_view page) {
    const auto event = tables::m_EventTimeSC.f_GetSC(id);
    if (!event || event->szNameConst != page) refuse(eOR_NotDT);
    if (!isRunning(player, *event)) refuse(eOR_OutOfTimeRange);
}

namespace {

// What he had done before the season began doesn't count in it. The first one begins with the server.
const KeptRecord<i32> kSeason{"battlePassSeason"};
// A copy of kDeeds from the moment a new season was first seen. It stays empty through the
// player's first season, so in that one everything counts.
const KeptList<Deed> kDeedsBefore{"battlePassDeedsBefore"};

// Sets the counts from totals rather than adding to them, so it can run any number of times: 40
// deeds, 25 of them before the season, give 15. Two passes running at once would swap kSeason back
// and forth and renew the copy each time, so this counts on one at a time.
void countTasks(Player& player) {
    for (const auto& event : tables::m_EventTimeSC.f_GetAll()) {
        if (event.szNameConst != UIPageName::BattlePassPage || !isRunning(player, event)) continue;
        if (const int before = std::exchange(player[kSeason], i32{event.iId});
            before && before != event.iId) {
            player[kDeedsBefore].removeIf([](const Deed&) { return true; });
            for (const auto& deed : player[kDeeds]) player[kDeedsBefore].add(deed);
        }
        for (const auto& task : tables::m_BattlePassTaskSC.f_GetAll())
            if (const int times =
                    player.timesDone(task.iCondition) - player.timesDone(task.iCondition, kDeedsBefore);
                times > 0)
                infoOf(player, event.iId, task.iId).idata[0] = times;
    }
}

// Gives why it can't.
int finishStage(Player& player, int event, const BattlePassTaskDT& task) {
    auto& [done, stage, _, __] = infoOf(player, event, task.iId).idata;
    if (std::cmp_greater_equal(int{stage}, task.aStage.size())) return eOR_TimesLimit;
    const auto& [target, score] = task.aStage[static_cast<std::size_t>(stage)];
    if (done < target) return eOR_NotAllowBuyCond;
    stage = stage + 1;
    // Points share the event's entries with the tasks, so no task may have the id kPass.
    auto& points = infoOf(player, event, kPass).idata[0];
    points = points + score;
    return OR_Succeed;
}
// The request names a condition and not a task; the first task with it is taken, one stage at a
// time.
void finishTask(Player& player, int event, int condition) {
    checkRuns(player, event, UIPageName::BattlePassPage);
    for (const auto& task : tables::m_BattlePassTaskSC.f_GetAll()) {
        if (task.iCondition != EM_DailyTaskCondition{condition}) continue;
        if (const int result = finishStage(player, event, task); result != OR_Succeed) refuse(result);
        return;
    }
    refuse(eOR_NotDT);
}

// Takes what his levels bring, and gives whether there was anything.
template <class Take>
bool takeLevels(Player& player, int event, Take takeThings) {
    auto& [points, taken, isBought, boughtTaken] = infoOf(player, event, kPass).idata;
    bool isAny = false;
    for (const auto& level : tables::m_BattlePassAwardSC.f_GetAll()) {
        const auto take = [&](i32& last, std::string_view award) {
            if (level.iLevel <= last) return;
            last = level.iLevel;
            takeThings(thingsIn(award));
            isAny = true;
        };
        if (points < level.iScore) break;
        take(taken, level.szAwardLow);
        if (isBought) take(boughtTaken, level.szAwardHight);
    }
    return isAny;
}
void giveLevels(Player& player, int event) {
    checkRuns(player, event, UIPageName::BattlePassPage);
    if (!takeLevels(player, event, [&](const Things& things) { player.give(things); }))
        refuse(eOR_NotAllowBuyCond);
}

// The row must be in the table, as it is used unchecked. iParam1 is the price of the pass, iParam2
// that of one point.
const GameParamDT& prices() { return *tables::m_GameParamSC.f_GetSC(eParam_BattlePass); }
void buyPass(Player& player, int event, int /*thing*/) {
    constexpr int kKind = 3, kWorth = 5;
    checkRuns(player, event, UIPageName::BattlePassPage);
    auto& isBought = infoOf(player, event, kPass).idata[2];
    if (isBought) refuse(eOR_TimesLimit);
    isBought = 1;
    player.pay(eUserAttr_Coin, prices().iParam1);
    remember(player, event, kKind, prices().iParam1 * kWorth);
}
void buyPoints(Player& player, int event, int count) {
    constexpr int kMost = 100'000;
    checkRuns(player, event, UIPageName::BattlePassPage);
    // With this limit the price below fits 32 bits as long as a point costs no more than 21474.
    if (count < 1 || count > kMost) refuse(eOR_ParamErr);
    player.pay(eUserAttr_Sycee, count * prices().iParam2);
    auto& points = infoOf(player, event, kPass).idata[0];
    points = points + count;
}

// The best fifty, of whom the client asks for some at a time. The player stands where he belongs among the
// rivals.
struct Ranked {
    std::string name;
    int score;
};
constexpr int kRanks = 50;
// Needs rivals sorted from the highest score down. The player comes before rivals with the same
// score: 80 among 100, 80, 80 and 60 is rank 2. Behind all fifty he has no rank.
int rankAmong(const std::vector<Ranked>& rivals, int own) {  // from 1; 0 for none
    const auto place = std::ranges::lower_bound(rivals, own, std::greater(), &Ranked::score);
    return place - rivals.begin() < kRanks ? static_cast<int>(place - rivals.begin()) + 1 : 0;
}
// Takes its own copy of the rivals, since the player is put in among them and the rest move down.
// It needs at least fifty, as both callers bring. After 10 come ranks 11 to 20; after 50 the list
// is empty.
List listRanks(Player& player, int after, int own, std::vector<Ranked> all) {
    constexpr int kAtOnce = 10;
    if (const int rank = rankAmong(all, own))
        all.insert(all.begin() + rank - 1, {std::string(player.name()), own});
    std::vector<EventRankingMsg> rows;
    for (int rank = std::max(after, 0) + 1; rank <= std::min(after + kAtOnce, kRanks); ++rank) {
        const auto& [name, score] = all[static_cast<std::size_t>(rank - 1)];
        rows.push_back({{rank}, Text<28>(name), {score}});
    }
    return listOf(rows);
}

std::vector<Ranked> rivalsWithPass(Player& player, const EventTimeDT& event) {
    const auto begin = beginOf(player, event), end = endOf(player, event);
    std::vector<Ranked> rivals;
    // Final scores fall from 4610 at place 1 to 200 at place 50. They grow by the same share of
    // time, so the order holds at any moment and needs no sorting.
    for (int place = 1; place <= kRanks; ++place)
        rivals.push_back({rivalName(rivalId(place)), soFar(player.realm, 4700 - 90 * place, begin, end)});
    return rivals;
}
void rankPasses(Player& player, int after, int event) {
    checkRuns(player, event, UIPageName::BattlePassPage);
    const auto rivals = rivalsWithPass(player, *tables::m_EventTimeSC.f_GetSC(event));
    const int own = infoOf(player, event, kPass).idata[0], rank = rankAmong(rivals, own);
    // This message says -1 for no rank, whereas the one for power says 0.
    player.tell(SC_RankingBattlePassMyRank, rank ? rank : -1, event);
    player.tell(SC_RankingBattlePassList, event, listRanks(player, after, own, rivals));
}

// He races with those who have begun when he did, so that he can win.
std::vector<Ranked> strongestRivals(Player& player) {
    constexpr int kFirstEvening = 25, kLevelsADay = 4;
    // On day 3 this is 33, or the player's own level if that is higher.
    const int furthest = std::max(kFirstEvening + kLevelsADay * (dayOf(player) - 1), player.level());
    const int first = firstRival(player.realm, furthest);
    std::vector<Ranked> strongest;
    for (int place = first; place < first + kRanks; ++place) {
        auto& rival = *player.realm.findById(rivalAt(player.realm, place));
        strongest.push_back({std::string(rival.name()), Progress::of(rival, eAchv_Power)});
    }
    // Rivals come by place, not by power, and rankAmong needs them sorted.
    std::ranges::sort(strongest, std::greater(), &Ranked::score);
    return strongest;
}
void rankPowers(Player& player, int after) {
    const auto rivals = strongestRivals(player);
    const int own = Progress::of(player, eAchv_Power);
    player.tell(SC_RankingPowerMyRank, u8{static_cast<std::uint8_t>(rankAmong(rivals, own))});
    player.tell(SC_RankingPowerList, listRanks(player, after, own, rivals));
}

// Claims each stage that the counts allow. It ends because a success moves the stage on and a task
// has a limited number of them.
void finishTasks(Player& player, int event) {
    for (const auto& task : tables::m_BattlePassTaskSC.f_GetAll())
        while (finishStage(player, event, task) == OR_Succeed) {
        }
}
// Adds what is still due from passes that are over. The tasks go first, since their points may
// reach further levels. The marks move on as the awards are taken, so a second run finds nothing.
const Untaken levels([](Player& player, bool, Things& left) {
    for (const auto& event : tables::m_EventTimeSC.f_GetAll()) {
        if (event.szNameConst != UIPageName::BattlePassPage || !isOver(player, event)) continue;
        finishTasks(player, event.iId);
        takeLevels(player, event.iId, [&](const Things& things) { add(left, things); });
    }
});

// When such an event is over, his place is rewarded in the award centre: the one that he had by then, before
// he does anything on the new day.
const KeptList<Taken> kRewarded{"eventsRewarded"};
void reward(Player& player) {
    constexpr int kForPass = 20, kForPower = 65;
    for (const auto& event : tables::m_EventTimeSC.f_GetAll()) {
        if (!isOver(player, event) || player[kRewarded].find(event.iId)) continue;
        // Noted before the rank is known, so an event is settled once even if it brings nothing.
        player[kRewarded].add({{event.iId}});
        if (event.szNameConst == UIPageName::BattlePassPage) {
            // Stages that he reached but didn't claim count towards his place too. The rivals need
            // no turning back of time, as soFar stops at the end.
            finishTasks(player, event.iId);
            const int rank =
                rankAmong(rivalsWithPass(player, event), infoOf(player, event.iId, kPass).idata[0]);
            if (const auto award = tables::m_BattlePassRankingSC.GetAwardDTByRank(rank))
                player.post(kForPass, {rank}, thingsIn(award->szAward));
        }
        if (event.szNameConst == UIPageName::RankingPowerPage) {
            // Asks for the last second inside the event, because the end itself no longer belongs
            // to it. Both the rivals and his own power are worked out within that call.
            const int rank = player.realm.asOf(static_cast<int>(endOf(player, event)) - 1, [&] {
                return rankAmong(strongestRivals(player), Progress::of(player, eAchv_Power));
            });
            if (const auto award = tables::m_RankingPowerAwardSC.GetAwardDTByRank(event.iId, rank))
                player.post(kForPower, {rank}, thingsIn(award->szAward));
        }
    }
}

void rewardVote(Player& player, int event, int vote) {
    checkRuns(player, event, UIPageName::OnlineVoteAppPage);
    const auto row = tables::m_VoteAppSC.f_GetSC(vote);
    // The vote must belong to the event just checked, or a running one would open the awards of
    // another.
    if (!row || row->iEventTime != event) refuse(eOR_NotDT);
    auto& isTaken = infoOf(player, event, vote).idata[0];
    if (isTaken) refuse(eOR_TimesLimit);
    isTaken = 1;
    player.give(thingsIn(row->szAward));
}

// His pass has come some way.
void beginRich(Player& player) {
    for (const auto& event : tables::m_EventTimeSC.f_GetAll())
        if (event.szNameConst == UIPageName::BattlePassPage && isRunning(player, event))
            infoOf(player, event.iId, kPass).idata[0] = 950;
}

void know(Player&, int) {}  // he has been told

// reward is tied to both the end of a day and the passing of time; kRewarded keeps the second call
// from paying again.
const Feature events{{CS_GetBattlePassInfo, know},
                     {CS_GetBattlePassTaskAward, finishTask},
                     {CS_GetBattlePassAward, giveLevels},
                     {CS_RechargeBattlePass, buyPass},
                     {CS_RechargeScoreBattlePass, buyPoints},
                     {CS_RankingBattlePassList, rankPasses},
                     {CS_RankingPowerList, rankPowers},
                     {CS_GetVoteAppAward, rewardVote},
                     {TimePasses, countTasks},
                     {DayEnds, reward},
                     {TimePasses, reward},
                     {SampleMade, beginRich}};
}  // namespace

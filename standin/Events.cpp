#include "standin/Events.h"

#include "core/ui/UIPageName.h"
#include "framework/util/BaseTools.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"

// The battle pass, the race for strength, and the award for a vote.
namespace {
constexpr int kPass = EventTimePool::kBattlePass;

bool isRunning(Player& player, const EventTimeDT& event) {
    enum { DaysOfServer = 2 };
    const int day = (player.realm.now() - player.serverOpened()) / BaseTools::kDay + 1;
    return event.iType != DaysOfServer || (event.iOpenTime <= day && day <= event.iCloseTime);
}
void checkRuns(Player& player, int id, std::string_view page) {
    const auto* event = player.tables.m_EventTimeSC.f_GetSC(id);
    if (!event || event->szNameConst != page) refuse(eOR_NotDT);
    if (!isRunning(player, *event)) refuse(eOR_OutOfTimeRange);
}

void countTasks(Player& player) {
    for (const auto& event : player.tables.m_EventTimeSC.f_GetAll())
        if (event.szNameConst == UIPageName::BattlePassPage && isRunning(player, event))
            for (const auto& task : player.tables.m_BattlePassTaskSC.f_GetAll())
                if (const int times = player.timesDone(task.iCondition); times > 0)
                    infoOf(player, event.iId, task.iId).idata[0] = times;
}

void finishStage(Player& player, int event, int condition) {
    checkRuns(player, event, UIPageName::BattlePassPage);
    for (const auto& task : player.tables.m_BattlePassTaskSC.f_GetAll()) {
        if (task.iCondition != condition) continue;
        auto& [done, stage, _, __] = infoOf(player, event, task.iId).idata;
        if (std::cmp_greater_equal(int{stage}, task.aStage.size())) refuse(eOR_TimesLimit);
        const auto& [target, score] = task.aStage[static_cast<std::size_t>(stage)];
        if (done < target) refuse(eOR_NotAllowBuyCond);
        stage = stage + 1;
        auto& points = infoOf(player, event, kPass).idata[0];
        points = points + score;
        return;
    }
    refuse(eOR_NotDT);
}

void takeLevels(Player& player, int event) {
    checkRuns(player, event, UIPageName::BattlePassPage);
    auto& [points, taken, isBought, boughtTaken] = infoOf(player, event, kPass).idata;
    bool isAny = false;
    for (const auto& level : player.tables.m_BattlePassAwardSC.f_GetAll()) {
        const auto take = [&](i32& last, std::string_view award) {
            if (level.iLevel <= last) return;
            last = level.iLevel;
            player.give(thingsIn(award));
            isAny = true;
        };
        if (points < level.iScore) break;
        take(taken, level.szAwardLow);
        if (isBought) take(boughtTaken, level.szAwardHight);
    }
    if (!isAny) refuse(eOR_NotAllowBuyCond);
}

const GameParamDT& prices(Player& player) {
    constexpr int kPrices = 116;
    return *player.tables.m_GameParamSC.f_GetSC(kPrices);
}
void buyPass(Player& player, int event, int /*thing*/) {
    constexpr int kKind = 3, kWorth = 5;
    checkRuns(player, event, UIPageName::BattlePassPage);
    auto& isBought = infoOf(player, event, kPass).idata[2];
    if (isBought) refuse(eOR_TimesLimit);
    isBought = 1;
    player.pay(eUserAttr_Coin, prices(player).iParam1);
    remember(player, event, kKind, prices(player).iParam1 * kWorth);
}
void buyPoints(Player& player, int event, int count) {
    constexpr int kMost = 100'000;
    checkRuns(player, event, UIPageName::BattlePassPage);
    if (count < 1 || count > kMost) refuse(eOR_ParamErr);
    player.pay(eUserAttr_Sycee, count * prices(player).iParam2);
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
std::pair<int, CreateSocketBuf> listRanks(Player& player, int after, int own, std::vector<Ranked> all) {
    constexpr int kAtOnce = 10;
    const auto place = std::ranges::lower_bound(all, own, std::greater(), &Ranked::score);
    const int ownRank = static_cast<int>(place - all.begin()) + 1;
    all.insert(place, {std::string(player.name()), own});
    std::vector<EventRankingMsg> rows;
    for (int rank = std::max(after, 0) + 1; rank <= std::min(after + kAtOnce, kRanks); ++rank) {
        const auto& [name, score] = all[static_cast<std::size_t>(rank - 1)];
        rows.push_back({{rank}, Text<28>(name), {score}});
    }
    return {ownRank > kRanks ? 0 : ownRank, listOf(rows)};
}

void rankPasses(Player& player, int after, int event) {
    std::vector<Ranked> rivals;
    for (int place = 1; place <= kRanks; ++place)
        rivals.push_back({rivalName(rivalId(place), player.tables), 4700 - 90 * place});
    const auto [rank, rows] =
        listRanks(player, after, infoOf(player, event, kPass).idata[0], std::move(rivals));
    player.tell(SC_RankingBattlePassMyRank, rank ? rank : -1, event);
    player.tell(SC_RankingBattlePassList, event, rows);
}

void rankPowers(Player& player, int after) {
    static const auto rivals = [&] {  // they never change
        std::vector<Ranked> strongest;
        for (int place = 1; place <= kRanks; ++place)
            strongest.push_back({rivalName(rivalId(place), player.tables),
                                 Progress::of(*player.realm.findById(rivalId(place)), eAchv_Power)});
        std::ranges::sort(strongest, std::greater(), &Ranked::score);
        return strongest;
    }();
    const auto [rank, rows] = listRanks(player, after, Progress::of(player, eAchv_Power), rivals);
    player.tell(SC_RankingPowerMyRank, u8{static_cast<std::uint8_t>(rank)});
    player.tell(SC_RankingPowerList, rows);
}

void reward(Player& player, int event, int vote) {
    checkRuns(player, event, UIPageName::OnlineVoteAppPage);
    const auto* row = player.tables.m_VoteAppSC.f_GetSC(vote);
    if (!row || row->iEventTime != event) refuse(eOR_NotDT);
    auto& isTaken = infoOf(player, event, vote).idata[0];
    if (isTaken) refuse(eOR_TimesLimit);
    isTaken = 1;
    player.give(thingsIn(row->szAward));
}

// His pass has come some way.
void beginRich(Player& player) {
    for (const auto& event : player.tables.m_EventTimeSC.f_GetAll())
        if (event.szNameConst == UIPageName::BattlePassPage) infoOf(player, event.iId, kPass).idata[0] = 950;
}

void know(Player&, int) {}  // he has been told

const Feature events{{CS_GetBattlePassInfo, know},
                     {CS_GetBattlePassTaskAward, finishStage},
                     {CS_GetBattlePassAward, takeLevels},
                     {CS_RechargeBattlePass, buyPass},
                     {CS_RechargeScoreBattlePass, buyPoints},
                     {CS_RankingBattlePassList, rankPasses},
                     {CS_RankingPowerList, rankPowers},
                     {CS_GetVoteAppAward, reward},
                     {TimePasses, countTasks},
                     {SampleMade, beginRich}};
}  // namespace

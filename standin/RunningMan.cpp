/*
 * Runs a climb through chapters of tollgates that begins anew each day, with fights against
 * generals and a ranking beside it. A challenge finds the open tollgate with where(), pass() books
 * a win, and the stars gained buy bonuses that help in later fights. Today's state lies in kClimb
 * and kChapters, the lasting records in kBest and kResets; sweep() and fightGeneral() read from
 * the records how far he may go. Chapters are passed in order, and their boxes must be opened
 * before the chapters are removed.
 */
#include "challenge/RunningManPool.h"
#include "core/data/GameConst.h"
#include "core/util/FormulaTools.h"
#include "standin/Battle.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "standin/Rebels.h"
#include "standin/Rivals.h"
#include "tables/ChallengeTables.h"
#include "tables/TaskTables.h"

// The daily climb, and the famous generals beside it.
namespace {
constexpr int kAllStars = 3;  // of a tollgate

// The best he has reached over all days. pass and fightGeneral only raise these numbers, so a
// reset closes nothing that was open.
struct Best {
    u16 stars, chapter;
    u16 masteredChapter;  // up to there with all stars
    u16 general;
};
const KeptRecord<Best> kBest{"climbedBest"};
// usedStars stays at or below stars: takeBonus checks the difference before it spends, and reset
// clears both together. The other counters outlast a reset.
struct Climb {
    u16 stars, usedStars;
    u8 resets;
    u8 fights, boughtFights;  // against generals
};
const KeptRecord<i32> kResets{"climbResets"};
const KeptRecord<Climb> kClimb{"climb", 0, Kept::ForTheDay};
using Chapter = RunningManChapterPoolDT;
// The ids run from 1 without a gap, and at most the last chapter is unfinished. where() relies on
// both: it looks at the last entry alone and takes the size plus 1 as the next id.
const KeptList<Chapter> kChapters{"climbedChapters", 0, 0, Kept::ForTheDay};

struct Rates {
    u16 money, prestige;  // in percent
};

void tell(Player& player) {
    const auto& best = player[kBest];
    const auto& climb = player[kClimb];
    player.tell(SC_RunningMan,
                RunningManMsg{best.stars, best.chapter, best.masteredChapter, best.general, climb.stars,
                              climb.usedStars, climb.resets, climb.fights, climb.boughtFights});
    player.tell(SC_RunningManChap, listOf(player[kChapters]));
}

bool isPassed(const Chapter& chapter) { return chapter.iRet.back() > 0; }
// Results are filled in order: the stars when passed, the tried stars negated when lost, 0 before
// a try. So the number of passed ones is the index of the next: 3, 2, -1 gives 2, the lost one.
// For a passed chapter the index would lie past the end.
int next(const Chapter& chapter) {  // tollgate, from 0
    return static_cast<int>(std::ranges::count_if(chapter.iRet, [](int result) { return result > 0; }));
}

// Where he goes on. Who has lost can't, and neither can who is at the top.
Chapter& where(Player& player) {
    const auto chapters = player[kChapters];
    if (chapters.size() && !isPassed(chapters.end()[-1])) {
        auto& last = chapters.end()[-1];
        // A negative result stays until the chapter is removed, so one loss ends the climb until a
        // reset or the next day.
        if (last.iRet.at(static_cast<std::size_t>(next(last))) < 0) refuse(eOR_NotAllowBuyCond);
        return last;
    }
    const int id = static_cast<int>(chapters.size()) + 1;
    if (!tables::m_RunningManChapterSC.f_GetSC(id)) refuse(eOR_TimesLimit);
    return chapters.add({.iId = {static_cast<std::uint16_t>(id)}});
}

Rates drawRates(Player& player) {
    // The weights add up to 100: 60 draws in 100 leave the award plain, 4 in 100 double it. Money
    // and prestige are drawn apart.
    static constexpr std::array<std::uint16_t, 5> kRates{100, 120, 140, 160, 200};
    const auto draw = [&] { return kRates.at(static_cast<std::size_t>(player.draw({60, 20, 10, 6, 4}))); };
    return {{draw()}, {draw()}};
}

void offerBonuses(Player& player, Chapter& chapter) {
    const auto rows = tables::m_RunningManBuffSC.f_GetAll();
    std::vector<int> weights;
    for (const auto& row : rows) weights.push_back(row.iWeight);
    // A drawn row gets the weight 0, so that the bonuses of one chapter differ.
    for (auto& buff : chapter.m_Buff) {
        const auto drawn = static_cast<std::size_t>(player.draw(weights));
        buff = static_cast<std::uint8_t>(rows[drawn].iId);
        weights[drawn] = 0;
    }
}

// Serves challenge after a won fight and sweep without one. The index is taken first, because
// writing the result moves next() on.
void pass(Player& player, Chapter& chapter, int star, const Rates& rates) {
    const auto number = static_cast<std::size_t>(next(chapter));
    const auto& row = *chapter.m_TollgatePoolDTs()[number].m_TollgateTemplate;
    player.give(EM_ResourceType::Money, eUserAttr_Money, f_GetTollgateAward(row.szMoneys, star, rates.money));
    player.give(EM_ResourceType::Money, eUserAttr_Prestige,
                f_GetTollgateAward(row.szPrests, star, rates.prestige));
    player.did<EM_DailyTaskCondition::RunningMan>();
    searchForRebel(player);

    chapter.iRet[number] = static_cast<std::int8_t>(star);
    auto& stars = player[kClimb].stars;
    stars = static_cast<std::uint16_t>(stars + star);
    auto& best = player[kBest];
    best.stars = std::max(best.stars, stars);
    if (!isPassed(chapter)) return;
    offerBonuses(player, chapter);
    best.chapter = std::max(best.chapter, chapter.iId);
    // stars counts the whole climb since the last reset, so equality needs all stars here and in
    // the chapters before. For chapter 2 that is 2 * RMTollgateNumPreChap * 3; one star missed in
    // chapter 1 keeps chapter 2 from counting as well.
    if (stars == chapter.iId * GameConst::RMTollgateNumPreChap * kAllStars)
        best.masteredChapter = std::max(best.masteredChapter, chapter.iId);
}

// What is asked depends on the star he tries for. Rounds and dead may equal it, but the health
// left must exceed it: with 50 asked, exactly 50 fails.
bool hasPassedAs(const RunningManTollgateDT& tollgate, int star, const FightResult& fight) {
    enum { BeatAll = 1, InRounds, WithHealth, WithFewDead };
    const int asked = f_GetForStar(tollgate.szPassParams, star);
    switch (tollgate.iPassType) {
        case InRounds:
            return fight.isWin && fight.rounds <= asked;
        case WithHealth:
            return fight.isWin && fight.hpLeft > asked;
        case WithFewDead:
            return fight.isWin && fight.dead <= asked;
        default:
            return fight.isWin;
    }
}

void challenge(Player& player, u16 chapterId, u8 tollgate, u8 star) {
    auto& chapter = where(player);
    const int number = next(chapter);
    if (star < 1 || star > kAllStars || chapter.iId != chapterId || tollgate != number + 1)
        refuse(eOR_ParamErr);
    RoleProperty help;
    for (const auto& each : player[kChapters]) help += each.f_GetBuff();
    const auto& row = *chapter.m_TollgatePoolDTs()[static_cast<std::size_t>(number)].m_TollgateTemplate;
    const auto result = fight(player, monsters(row.iMonster), {}, {}, help);
    const bool isWin = hasPassedAs(row, star, result);
    // Drawn here and not in pass, because the reply names the rates too; after a loss both are 0.
    const auto rates = isWin ? drawRates(player) : Rates{};
    if (isWin)
        pass(player, chapter, star, rates);
    else
        chapter.iRet[static_cast<std::size_t>(number)] = static_cast<std::int8_t>(-star);
    player.tell(SC_RunningManRet,
                RunningManRetMsg{chapterId, tollgate, chapter.iRet[static_cast<std::size_t>(number)],
                                 rates.money, rates.prestige});
    tell(player);
}

// An option costs its number times kBuffCost. m_iBuffIdx keeps the choice, and 0 there means none
// yet, so each chapter gives one bonus. All checks come before the first change.
void takeBonus(Player& player, Chapter& chapter, int option) {
    auto& climb = player[kClimb];
    const int cost = option * RunningManPool::kBuffCost;
    if (option < 1 || option > std::ssize(chapter.m_Buff) || !isPassed(chapter)) refuse(eOR_ParamErr);
    if (chapter.m_iBuffIdx) refuse(eOR_TimesLimit);
    if (climb.stars - climb.usedStars < cost) refuse(eOR_NotAllowBuyCond);
    climb.usedStars = static_cast<std::uint16_t>(climb.usedStars + cost);
    chapter.m_iBuffIdx = static_cast<std::uint8_t>(option);
}
void chooseBonus(Player& player, u16 chapter, u8 option) {
    takeBonus(player, player.get(kChapters, chapter, eOR_ParamErr), option);
    tell(player);
}

// Hands the things back instead of giving them, so that openAll can gather several boxes. The box
// counts as opened from then on, so the caller must pass the things on.
Things openBox(Player& player, Chapter& chapter) {
    if (!isPassed(chapter)) refuse(eOR_NotAllowBuyCond);
    if (chapter.m_iBoxTimes) refuse(eOR_TimesLimit);
    auto things = player.roll(chapter.f_GetBoxAward());
    chapter.m_iBoxTimes = 1;
    return things;
}
void takeBox(Player& player, u16 chapter) {
    player.give(openBox(player, player.get(kChapters, chapter, eOR_ParamErr)));
    tell(player);
}
Things openAll(Player& player) {
    Things things;
    for (auto& chapter : player[kChapters]) addEarned(things, [&] { return openBox(player, chapter); });
    return things;
}
const Untaken boxes(
    [](Player& player, bool isLast, Things& left) {
        // openAll marks the boxes as opened, so it waits for the last call; until then he can open
        // them himself.
        if (isLast) add(left, openAll(player));
    },
    Kept::ForTheDay);

void reset(Player& player) {
    auto& climb = player[kClimb];
    if (climb.resets >= player.privilege(eVip_RunningManResetTimes)) refuse(eOR_TimesLimit);
    climb.resets = static_cast<std::uint8_t>(climb.resets + 1);
    climb.stars = climb.usedStars = 0;
    // This comes before the chapters go, because the boxes are found through them. With the list
    // empty, where() begins again at chapter 1.
    player.give(openAll(player));
    player[kResets] = player[kResets] + 1;
    while (player[kChapters].size()) player[kChapters].remove(*player[kChapters].begin());
    tell(player);
}

// What he has left lying in the chapters is taken as well, so that nothing is lost.
void sweep(Player& player) {
    const int last = player[kBest].masteredChapter;
    // Refuses if no chapter is mastered or the last mastered one is already passed. With 3
    // mastered, he may sweep after two passed chapters or from the middle of the third. As the ids
    // have no gap, a list of that size contains the chapter looked for.
    if (player[kChapters].size() >= static_cast<std::size_t>(last) &&
        (!last || isPassed(*player[kChapters].find(last))))
        refuse(eOR_NotAllowBuyCond);
    // Refuses after a loss, as challenge does. The starting point goes into the message at once,
    // since the loop moves it on.
    const auto& first = where(player);
    const CreateSocketBuf from(int{first.iId}, next(first));
    std::vector<Rates> rates;
    for (bool isThere = false; !isThere;) {
        auto& chapter = where(player);
        rates.push_back(drawRates(player));
        pass(player, chapter, kAllStars, rates.back());
        isThere = chapter.iId == last && isPassed(chapter);
    }
    for (auto& chapter : player[kChapters]) {
        const auto& climb = player[kClimb];
        // Takes the dearest bonus that the free stars allow, earlier chapters first. Free stars
        // worth 7 times kBuffCost give option 3, then 3, then 1, then none, so the difference is
        // worked out anew for each chapter.
        const int option = std::min((climb.stars - climb.usedStars) / RunningManPool::kBuffCost, 3);
        if (!chapter.m_iBuffIdx && option) takeBonus(player, chapter, option);
    }
    player.give(openAll(player));
    tell(player);
    player.tell(CS_RunningManSweepRet, from, listOf(rates));
}

// ---- The generals

void fightGeneral(Player& player, u16 id) {
    auto& best = player[kBest];
    auto& climb = player[kClimb];
    const auto row = tables::m_RunningManEliteSC.f_GetSC(id);
    if (!row) refuse(eOR_ParamErr);
    // Generals are beaten in order, and each needs the chapter of the same number. With chapter 6
    // and general 2 reached, ids 1 to 3 are open; beaten ones can be fought again, without the
    // award for the first win.
    if (id > best.chapter || id > best.general + 1) refuse(eOR_LevelLimit);
    if (climb.fights >= GameConst::RMEliteTimesLimit + climb.boughtFights) refuse(eOR_TimesLimit);
    // Counted before the fight, so a lost one uses up a try as well.
    climb.fights = static_cast<std::uint8_t>(climb.fights + 1);
    const bool isWin = fight(player, monsters(row->iMonster)).isWin;
    const bool isFirst = isWin && id > best.general;
    if (isWin) player.give(thingsIn(row->szAward));
    if (isFirst) {
        player.give(EM_ResourceType::Money, eUserAttr_Prestige, row->iAwardFirst);
        best.general = id;
    }
    player.tell(SC_RunningManEliteRet, RunningManEliteRetMsg{id, {isWin}, {isFirst}});
    tell(player);
}

void buyFight(Player& player) {
    auto& bought = player[kClimb].boughtFights;
    if (bought >= player.privilege(eVip_RunningManEliteBuyTimes)) refuse(eOR_TimesLimit);
    player.pay(eUserAttr_Sycee, FormulaTools::f_RMEliteBuyTimesCost(bought));
    bought = static_cast<std::uint8_t>(bought + 1);
    tell(player);
}

// ---- The ranking

void rank(Player& player, int page) {
    constexpr int kRows = 10;
    // Stars are stored negated, so that the ascending sort puts the most stars first and, among
    // equals, the lower id.
    std::vector<std::pair<int, std::int64_t>> best;
    for (auto& [_, each] : player.realm.players)
        if (const int stars = each[kBest].stars) best.emplace_back(-stars, each.id());
    constexpr int kMostStars = 90;
    // Adds 45 rivals with even numbers of stars, from 90 at place 1 (2 - 92 = -90) down to 2 at
    // place 45 (90 - 92 = -2).
    for (int place = 1; place <= kMostStars / 2; ++place)
        best.emplace_back(2 * place - kMostStars - 2, rivalAt(player.realm, place));
    std::ranges::sort(best);
    const auto own = std::ranges::find(best, player.id(), &std::pair<int, std::int64_t>::second);
    // 0 tells that he isn't ranked, and 255 stands for each place from there on, as the number has
    // one byte.
    const auto place = own == best.end() ? 0 : std::min<std::ptrdiff_t>(own - best.begin() + 1, 255);
    player.tell(SC_RunningManRankMySelf, std::int16_t{0}, static_cast<std::uint8_t>(place));

    CreateSocketBuf rows(player.id(), page);
    // Pages count from 0. Rows past the end are sent as id 0 with 0 stars, so a page has ten rows
    // in any case.
    for (int i = page * kRows; i < (page + 1) * kRows; ++i) {
        const auto row = i >= 0 && i < std::ssize(best) ? best[static_cast<std::size_t>(i)]
                                                        : std::pair(0, std::int64_t{0});
        if (row.second) introduce(player, *player.realm.findById(row.second));
        rows.f_Add(row.second);
        rows.f_Add(static_cast<std::uint16_t>(-row.first));
    }
    player.tell(SC_RunningManRank, rows);
}

int mostStars(Player& player, const SevenActivityTaskDT&) { return player[kBest].stars; }
int resets(Player& player, const SevenActivityTaskDT&) { return player[kResets]; }
const Progress progress[]{{eAchv_RunningManStars, eSevenDay_Through_Star_X, mostStars},
                          {0, eSevenDay_Through_Reset_X, resets}};

// He has been up there, and may sweep the way.
void beginFarAhead(Player& player) { player[kBest] = {{48}, {6}, {3}, {2}}; }

const Feature runningMan{{CS_RunningManInit, tell},          {CS_RunningManChallenge, challenge},
                         {CS_RunningManBuff, chooseBonus},   {CS_RunningManChapBox, takeBox},
                         {CS_RunningManReset, reset},        {CS_RunningManSweep, sweep},
                         {CS_RunningManElite, fightGeneral}, {CS_RunningManEliteTimes, buyFight},
                         {CS_RunningManRank, rank},          {SampleMade, beginFarAhead}};
}  // namespace

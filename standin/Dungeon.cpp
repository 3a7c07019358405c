/*
 * Runs the fights at the tollgates and keeps what comes of them. challenge checks order, energy
 * and the day's limits, plays the fight, raises victory and chapter, and hands over to win, which
 * books the costs and awards; sweep calls win again and again without a fight. Victories and
 * chapters last, while the counts of fights and of generals end with the day. How many tollgates
 * of a chapter are passed decides what opens next, so it has to agree with the order of the
 * tables.
 */
#include "standin/Dungeon.h"

#include "battle/BattleDataPool.h"
#include "core/data/GameConst.h"
#include "dungeon/DungeonPool.h"
#include "framework/util/BaseTools.h"
#include "heroes/RolePropertyTools.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "standin/Rebels.h"
#include "tables/DungeonTables.h"
#include "tables/GeneralTables.h"
#include "tables/TaskTables.h"

// The chapters of the main line, of the elite and of the famous generals.
namespace {
using enum EM_DailyTaskCondition;
// By the type of chapter.
constexpr std::array kDid{&Player::did<MainTollgate>, &Player::did<EliteTollgate>,
                          &Player::did<LegendTollgate>};

// Keeps the records in the layout the client gets, DungeonPoolDT, and sends the whole list after a
// change, because tellChanges passes on the new state and ignores the old one.
struct Chapters final : Kept {
    Chapters() : Kept("chapters", sizeof(DungeonPoolDT), SC_DungeonChapter, ForGood) {}
    Records<DungeonPoolDT> in(Holdings& holdings) const {
        return Records<DungeonPoolDT>(holdings[std::string(name)]);
    }
    void tellAll(const std::string& records, const Tell& tell) const override {
        tell(SC_DungeonChapter, List{records, recordSize});
    }
    void tellChanges(const std::string&, const std::string& is, const Tell& tell) const override {
        tellAll(is, tell);
    }
};
const Chapters kChapters;

// An entry alone is no victory: challenge adds one with 0 stars after a defeat as well. So whoever
// reads this list has to look at the stars.
struct Victory {
    i32 iId;  // a DungeonTollgateDT
    u8 stars;
    u8 isBoxTaken;
};
const KeptList<Victory> kVictories{"tollgates"};
// resets is kept apart from times, since a reset sets times back to 0 while the price goes on
// rising with resets.
struct Fights {
    i32 iId;
    u8 times;
    u8 resets;
};
const KeptList<Fights> kFights{"tollgateFights", 0, 0, Kept::ForTheDay};
// Famous generals are met so often a day, whichever they are.
constexpr int kGenerals = 3;
struct Generals {
    u8 times;
    u8 bought;
};
const KeptRecord<Generals> kMet{"generals", 0, Kept::ForTheDay};

// The order of the ids is the order of play, on which the numbers in mayFight and challenge rest.
std::vector<int> tollgatesOf(const DungeonChapterDT& chapter) {
    return BaseTools::f_String2ArrayInt(chapter.szTollgateId);
}

// Chapters of a type open one after the other, and so do their tollgates.
void mayFight(Player& player, const DungeonChapterDT& chapter, int number) {
    const auto passed = [&](const DungeonChapterDT& each) {
        const auto* begun = player[kChapters].find(each.iId);
        return begun ? int{begun->mTollgatePassNum} : 0;
    };
    // number counts from 0 and passed from 1, so 3 passed open the numbers 0 to 3.
    if (number > passed(chapter)) refuse(eOR_LevelLimit);
    for (const auto& before : tables::m_DungeonChapterSC.f_GetAll()) {
        // Compares addresses, so chapter has to be the table's own row and not a copy. Only rows
        // before it are asked, so the table's order is the order of opening.
        if (&before == &chapter) return;
        if (before.iChapterType == chapter.iChapterType && passed(before) < std::ssize(tollgatesOf(before)))
            refuse(eOR_LevelLimit);
    }
}

void tell(Player& player, const DungeonChapterDT& chapter, const std::vector<int>& tollgates) {
    CreateSocketBuf news(chapter.iId, static_cast<int>(tollgates.size()));
    for (const int id : tollgates) {
        const auto* victory = player[kVictories].find(id);
        const auto* fights = player[kFights].find(id);
        news.f_Add(DungeonTollgatePoolDT{.iId = {id},
                                         .mStarNum = victory ? victory->stars : u8{},
                                         .mTimes = fights ? fights->times : u8{},
                                         .mResetTimes = fights ? fights->resets : u8{},
                                         .mIsBoxTaken = victory ? victory->isBoxTaken : u8{}});
    }
    player.tell(SC_DungeonTollgate, news);
}

void list(Player& player, int id) {
    const auto chapter = tables::m_DungeonChapterSC.f_GetSC(id);
    if (!chapter) refuse(eOR_ParamErr);
    tell(player, *chapter, tollgatesOf(*chapter));
}

// Whom the plots of a tollgate bring in until he has won there.
Lineup newcomers(Player& player, const DungeonTollgateDT& tollgate, std::string_view monsterIds) {
    enum { AtFirst, WithRound };
    constexpr int kReinforce = 2;
    Lineup all;
    if (const auto* won = player[kVictories].find(tollgate.iId); won && won->stars) return all;
    for (const auto& plot : tables::m_PlotSC.f_GetAll()) {
        if (plot.iCheckpointId != tollgate.iId || plot.iTriggerEffect != kReinforce) continue;
        for (auto& fighter : monsters(BaseTools::f_String2ArrayInt(monsterIds))) {
            // A plot of a round brings its fighters in with the round in its parameters, or round
            // 1 if that is no number; any other one has them there from the start.
            fighter.since = plot.iTriggerType == WithRound
                                ? BaseTools::f_ToNumber<int>(plot.szTriggerParams).value_or(1)
                                : 0;
            all.push_back(std::move(fighter));
        }
    }
    return all;
}

FightResult fightAt(Player& player, const DungeonTollgateDT& tollgate) {
    return fight(player, foesAt(player, tollgate), {}, friendsAt(player, tollgate));
}

// The dream that the story begins with. It brings nothing but the story, so it may come again.
void dream(Player& player) {
    const auto& tollgate = *tables::m_DungeonTollgateSC.f_GetSC(GameConst::PLOT_TOLLGATEID);
    // There he stands alone, and is as everybody on his first day.
    const UseServer own(player);
    const CardPoolDT newborn{.m_iTempleteId = player.hero().m_iTempleteId, .m_iLv = {1}};
    auto side = newcomers(player, tollgate, tollgate.szPlotMonsterId);
    // The hero goes in front of those whom the plot brings in, with the properties of a card of
    // level 1 instead of his own.
    side.insert(side.begin(), heroFighter(0, newborn.m_iTempleteId, f_GetOwnProperty(newborn)));
    const auto rivals = monsters(BaseTools::f_String2ArrayInt(tollgate.szMonsterId));
    const auto result = fight(side, rivals, player.random());
    player.tell(SC_FightRet, result.record);
    const auto stars = static_cast<std::uint8_t>(result.isWin ? 3 : 0);
    player.tell(SC_DungeonFinish, DungeonFinishMsg{{tollgate.iId}, {stars}, {}});
}

void tellGenerals(Player& player) {
    const auto& [times, bought] = player[kMet];
    player.tell(SC_DungeonLegend, kGenerals + bought - times, int{bought});
}

struct Place {
    const DungeonTollgateDT& tollgate;
    const DungeonChapterDT& chapter;
    bool isGeneral() const { return chapter.iChapterType == eFight_Legend; }
};
Place placeOf(int id) {
    const auto tollgate = tables::m_DungeonTollgateSC.f_GetSC(id);
    const auto chapter = tollgate ? tables::m_DungeonChapterSC.f_GetSC(tollgate->iDungeonChapter) : nullptr;
    // The chapter has to list the tollgate, too, else challenge would look for its number in vain
    // and take the one past the end.
    if (!chapter || !std::ranges::count(tollgatesOf(*chapter), id)) refuse(eOR_ParamErr);
    return {*tollgate, *chapter};
}

int fightsLeft(Player& player, const Place& place) {
    const auto* fights = player[kFights].find(place.tollgate.iId);
    const int left = place.tollgate.iCountLimit - (fights ? fights->times : 0);
    const auto& [met, bought] = player[kMet];
    // A general has two limits, his own and the day's for all of them. With 3 met and none bought,
    // nothing is left even for one not fought today.
    return place.isGeneral() ? std::min<int>(left, kGenerals + bought - met) : left;
}

// Checks all the fights of a sweep at once, so that it isn't stopped halfway: 5 sweeps at 6 energy
// need 30.
void mayFightToday(Player& player, const Place& place, int times) {
    if (player.money(eUserAttr_Energy) < times * place.tollgate.iEnergyCost) refuse(eOR_Energy);
    if (fightsLeft(player, place) < times) refuse(eOR_TimesLimit);
}

// Each rule gives the id that win rolls besides the tollgate's own, or 0 for nothing now.
std::vector<i32> alsoFound(Player& player) {
    std::vector<i32> awards;
    for (const auto rule : AlsoFound::all())
        if (const int award = rule(player)) awards.push_back({award});
    return awards;
}
const KeptList<Taken> kAlsoFound{"tollgatesBringToo"};  // as the client knows it
void tellAlsoFound(Player& player) {
    const auto awards = alsoFound(player);
    const auto told = player[kAlsoFound];
    // Called as time passes, too, so it speaks up only if the awards differ in number, value or
    // order from those told last.
    if (std::ranges::equal(told, awards, {}, &Taken::iId)) return;
    told.removeIf([](const Taken&) { return true; });
    for (const auto award : awards) told.add({award});
    player.tell(SC_DungeonAwardChanged, listOf(awards));
}
// A victory left there would also make newcomers leave out the helpers in the dream.
void begin(Player& player) {
    // Who began when the dream still counted as a victory has it among his own.
    player[kVictories].removeIf([](const Victory& won) { return won.iId == GameConst::PLOT_TOLLGATEID; });
    // When the game starts nothing counts as told, so awards that hold now are sent again.
    player[kAlsoFound].removeIf([](const Taken&) { return true; });
    tellAlsoFound(player);
}

// What each victory takes and brings.
void win(Player& player, const Place& place, EM_AwardSource source) {
    auto& fights = player[kFights].findOrAdd(place.tollgate.iId).times;
    fights = static_cast<std::uint8_t>(fights + 1);
    auto& met = player[kMet].times;
    if (place.isGeneral()) met = static_cast<std::uint8_t>(met + 1);
    spendEnergy(player, place.tollgate.iEnergyCost);
    auto found = player.roll(place.tollgate.iPond);
    for (const int award : alsoFound(player)) add(found, player.roll(award));
    player.award(source, found);
    (player.*kDid.at(static_cast<std::size_t>(place.chapter.iChapterType - 1)))(1);
    searchForRebel(player);
}

void tellToday(Player& player, const Place& place) {
    tell(player, place.chapter, {place.tollgate.iId});
    if (place.isGeneral()) tellGenerals(player);
}

// A defeat costs nothing.
void challenge(Player& player, int id) {
    // Has to come before placeOf and the limits, so the dream needs neither energy nor a fight
    // left.
    if (id == GameConst::PLOT_TOLLGATEID) return dream(player);
    const auto place = placeOf(id);
    const auto& [tollgate, chapter] = place;
    const auto inOrder = tollgatesOf(chapter);
    const auto number = static_cast<int>(std::ranges::find(inOrder, id) - inOrder.begin());
    mayFight(player, chapter, number);
    mayFightToday(player, place, 1);

    const int stars = fightAt(player, tollgate).stars();
    // best still holds the stars from before this fight. isFirst and the gain in stars below need
    // that, so it is raised only after them.
    auto& best = player[kVictories].findOrAdd(id).stars;
    const bool isFirst = stars > 0 && best == 0;
    player.tell(SC_DungeonFinish, DungeonFinishMsg{{id}, {static_cast<std::uint8_t>(stars)}, {isFirst}});
    if (stars == 0) return;

    auto& progress = player[kChapters].findOrAdd(chapter.iId);
    // Only the gain counts: 3 stars after 2 add 1, and 2 after 3 add nothing.
    progress.mStarNum = static_cast<std::uint8_t>(progress.mStarNum + std::max<int>(stars - best, 0));
    // Winning the third again, number 2, gives 3 and can't lower a count of 5.
    progress.mTollgatePassNum =
        static_cast<std::uint8_t>(std::max<int>(progress.mTollgatePassNum, number + 1));
    best = static_cast<std::uint8_t>(std::max<int>(best, stars));
    if (isFirst) player.give(EM_ResourceType::Money, eUserAttr_Sycee, tollgate.iFirstWinSycee);
    // As tollgates open in order, the first win at the last one means that the whole chapter is
    // passed.
    if (isFirst && number + 1 == std::ssize(inOrder)) player.give(thingsIn(chapter.szFirstAward));
    win(player, place, eAward_Dungeon);
    tellToday(player, place);
}

void sweep(Player& player, int id, int times) {
    const auto place = placeOf(id);
    if (times < 1 || times > GameConst::TollgateSweepMaxNum) refuse(eOR_ParamErr);
    if (!player.isOpen(EM_SysOpenLevel::SweepLevel) && !player.privilege(eVip_OpenSweep))
        refuse(eOR_LevelLimit);
    // No fight is played here. The stars won before stand for it, so neither victories nor
    // chapters change.
    if (player.get(kVictories, id, eOR_LevelLimit).stars < GameConst::StarNumPreTollgate)
        refuse(eOR_LevelLimit);
    mayFightToday(player, place, times);
    for (int fight = 0; fight < times; ++fight) win(player, place, eAward_Sweep);
    tellToday(player, place);
}

// The day's fights at a tollgate again, or one more general.
void reset(Player& player, int id) {
    const auto place = placeOf(id);
    if (fightsLeft(player, place) > 0) refuse(eOR_ParamErr);
    auto& [_, times, resets] = player[kFights].findOrAdd(id);
    // For a general it is the day's count shared by all of them, otherwise that of this tollgate.
    // The price grows with it: after 2 the next costs three times kResetPrice.
    auto& bought = place.isGeneral() ? player[kMet].bought : resets;
    if (bought >= player.privilege(place.isGeneral() ? eVip_FamousGeneral : eVip_TollgateReset))
        refuse(eOR_TimesLimit);
    player.pay(eUserAttr_Sycee, DungeonPool::kResetPrice * (bought + 1));
    bought = static_cast<std::uint8_t>(bought + 1);
    // Needed for a general as well, whose own limit would otherwise keep him shut.
    times = 0;
    tellToday(player, place);
}

bool takeBox(Player& player, const DungeonChapterDT& chapter, int number, Things& things) {
    const auto& [award, stars] = chapter.aBox.at(static_cast<std::size_t>(number));
    auto* progress = player[kChapters].find(chapter.iId);
    // Gives false instead of refusing, so that openAllBoxes can try every box and go on.
    if (!award || !progress || progress->mStarNum < stars || progress->mTakenBoxes >> number & 1)
        return false;
    // One bit for each box: with 0 and 1 taken the value is 3, and taking box 2 makes it 7.
    progress->mTakenBoxes = static_cast<std::uint8_t>(progress->mTakenBoxes | 1 << number);
    std::ranges::copy(player.roll(award), std::back_inserter(things));
    return true;
}
bool takeBox(Player& player, const DungeonTollgateDT& tollgate, Things& things) {
    auto* victory = player[kVictories].find(tollgate.iId);
    if (tollgate.iBoxId < 1 || !victory || !victory->stars || victory->isBoxTaken) return false;
    victory->isBoxTaken = 1;
    std::ranges::copy(player.roll(tollgate.iBoxId), std::back_inserter(things));
    return true;
}

void openChapterBox(Player& player, int id, int number) {
    const auto chapter = tables::m_DungeonChapterSC.f_GetSC(id);
    Things things;
    // takeBox reads the box with at, which would throw for a number out of range, so that is
    // refused first.
    if (!chapter || number < 0 || number >= std::ssize(chapter->aBox)) refuse(eOR_ParamErr);
    if (!takeBox(player, *chapter, number, things)) refuse(eOR_NotAllowBuyCond);
    player.give(things);
}
void openTollgateBox(Player& player, int id) {
    const auto place = placeOf(id);
    Things things;
    if (!takeBox(player, place.tollgate, things)) refuse(eOR_NotAllowBuyCond);
    player.give(things);
    tell(player, place.chapter, {id});
}
void openAllBoxes(Player& player, int type) {
    if (!player.isOpen(EM_SysOpenLevel::MainLineOneKeyGetRewardLimitLv)) refuse(eOR_LevelLimit);
    Things things;
    for (const auto& chapter : tables::m_DungeonChapterSC.f_GetAll()) {
        if (chapter.iChapterType != type || !player[kChapters].find(chapter.iId)) continue;
        for (int number = 0; number < std::ssize(chapter.aBox); ++number)
            takeBox(player, chapter, number, things);
        const auto tollgates = tollgatesOf(chapter);
        for (const int id : tollgates) takeBox(player, *tables::m_DungeonTollgateSC.f_GetSC(id), things);
        tell(player, chapter, tollgates);
    }
    if (things.empty()) refuse(eOR_NotAllowBuyCond);
    player.award(eAward_Dungeon, things);
}

template <FightType type>
int stars(Player& player, const SevenActivityTaskDT&) {
    int stars = 0;
    for (const auto& begun : player[kChapters])
        if (tables::m_DungeonChapterSC.f_GetSC(begun.iId)->iChapterType == type) stars += begun.mStarNum;
    return stars;
}
template <FightType type>
int chaptersPassed(Player& player, const SevenActivityTaskDT&) {
    return static_cast<int>(std::ranges::count_if(player[kChapters], [&](const DungeonPoolDT& begun) {
        const auto& chapter = *tables::m_DungeonChapterSC.f_GetSC(begun.iId);
        return chapter.iChapterType == type && begun.mTollgatePassNum >= std::ssize(tollgatesOf(chapter));
    }));
}
const Progress progress[]{
    {eAchv_MainTollgateStars, eSevenDay_MainPve_Star_X, stars<eFight_DungeonMain>},
    {eAchv_EliteTollgateStars, eSevenDay_ElitePve_Star_X, stars<eFight_DungeonElite>},
    {eAchv_EliteChapters, eSevenDay_ElitePve_Clearance_X, chaptersPassed<eFight_DungeonElite>},
    {0, eSevenDay_MainPve_X, chaptersPassed<eFight_DungeonMain>},
};

// So many chapters from the first one of a kind, and then less than half of the next.
void pass(Player& player, int first, int chapters) {
    // The bound is included: 3 chapters from 1 on pass 1 to 3 in full and begin 4.
    for (int id = first; id <= first + chapters; ++id) {
        const auto chapter = tables::m_DungeonChapterSC.f_GetSC(id);
        if (!chapter) return;
        auto tollgates = tollgatesOf(*chapter);
        // Of 10 tollgates the first 4 are kept, so those passed are still the first ones, as
        // mayFight assumes.
        if (id == first + chapters) tollgates.resize(tollgates.size() * 2 / 5);
        auto& progress = player[kChapters].findOrAdd(id);
        for (const int tollgate : tollgates) {
            // Some have only 2 stars: id 5 gives 3, 6 gives 2 and 7 gives 3.
            const int stars = tollgate % 4 == 2 ? 2 : 3;
            // Adds without looking for an entry, so the player must have no victories there yet.
            player[kVictories].add({{tollgate}, {static_cast<std::uint8_t>(stars)}, {}});
            progress.mStarNum = static_cast<std::uint8_t>(progress.mStarNum + stars);
            progress.mTollgatePassNum = static_cast<std::uint8_t>(progress.mTollgatePassNum + 1);
        }
    }
}
void beginFarAhead(Player& player) {
    for (const auto& [first, chapters] : {std::pair{1, 3}, {1001, 2}, {2001, 1}})
        pass(player, first, chapters);
}
void beginAsRival(Player& player) {
    constexpr int kLevels = 9;  // for a chapter
    // Level 30 gives 3 whole chapters and the start of the fourth.
    pass(player, 1, player.level() / kLevels);
}

const Feature dungeon{{CS_DungeonTollgate, list},
                      {CS_DungeonChallenge, challenge},
                      {CS_DungeonSweep, sweep},
                      {CS_DungeonTollgateBox, openTollgateBox},
                      {CS_DungeonChapterBox, openChapterBox},
                      {CS_DungeonLegend, tellGenerals},
                      {CS_DungeonReset, reset},
                      {CS_DungeonBoxOneKeyGet, openAllBoxes},
                      {GameStarts, begin},
                      {TimePasses, tellAlsoFound},
                      {SampleMade, beginFarAhead},
                      {RivalMade, beginAsRival}};
}  // namespace

// Looks up each victory's chapter, since the list mixes all types. Victories without a row in the
// tables aren't counted.
int tollgatesPassed(Player& player) {
    return static_cast<int>(std::ranges::count_if(player[kVictories], [&](const Victory& won) {
        const auto tollgate = tables::m_DungeonTollgateSC.f_GetSC(won.iId);
        const auto chapter =
            tollgate ? tables::m_DungeonChapterSC.f_GetSC(tollgate->iDungeonChapter) : nullptr;
        return won.stars && chapter && chapter->iChapterType == eFight_DungeonMain;
    }));
}

// The plot's enemies come after the regular ones, and only until he has won here.
Lineup foesAt(Player& player, const DungeonTollgateDT& tollgate) {
    auto foes = monsters(BaseTools::f_String2ArrayInt(tollgate.szMonsterId));
    const auto more = newcomers(player, tollgate, tollgate.szPlotEnemyMonsterId);
    foes.insert(foes.end(), more.begin(), more.end());
    return foes;
}

Lineup friendsAt(Player& player, const DungeonTollgateDT& tollgate) {
    return newcomers(player, tollgate, tollgate.szPlotMonsterId);
}

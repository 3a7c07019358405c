#include "core/data/GameConst.h"
#include "dungeon/DungeonPool.h"
#include "framework/util/BaseTools.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "tables/DungeonTables.h"
#include "tables/GeneralTables.h"

// The chapters of the main line, of the elite and of the famous generals.
// TODO(dungeon): sweeps, boxes, paid resets, and the limit of fights against famous generals
namespace {
constexpr std::array kCounted{1, 19, 2};  // what tasks count, by the type of chapter

struct Chapters final : Kept {
    Chapters() : Kept("chapters", sizeof(DungeonPoolDT), SC_DungeonChapter, ForGood) {}
    Records<DungeonPoolDT> in(Holdings& holdings) const {
        return Records<DungeonPoolDT>(holdings[std::string(name)]);
    }
    void tellAll(const std::string& records, const Tell& tell) const override {
        CreateSocketBuf body(static_cast<int>(records.size() / recordSize));
        body.f_Add(std::string_view(records));
        tell(SC_DungeonChapter, body);
    }
    void tellChanges(const std::string&, const std::string& is, const Tell& tell) const override {
        tellAll(is, tell);
    }
};
const Chapters kChapters;

struct Victory {
    i32 iId;  // a DungeonTollgateDT
    u8 stars;
};
const KeptList<Victory> kVictories{"tollgates"};
struct Fights {
    i32 iId;
    u8 times;
};
const KeptList<Fights> kFights{"tollgateFights", 0, 0, Kept::ForTheDay};

template <class Record>
Record& findOrAdd(Records<Record> records, int id) {
    auto* known = records.find(id);
    return known ? *known : records.add({.iId = {id}});
}

std::vector<int> tollgatesOf(const DungeonChapterDT& chapter) {
    return BaseTools::f_String2ArrayInt(chapter.szTollgateId);
}

// Chapters of a type open one after the other, and so do their tollgates.
void mayFight(Player& player, const DungeonChapterDT& chapter, int number) {
    const auto passed = [&](const DungeonChapterDT& each) {
        const auto* begun = player[kChapters].find(each.iId);
        return begun ? int{begun->mTollgatePassNum} : 0;
    };
    if (number > passed(chapter)) refuse(eOR_LevelLimit);
    for (const auto& before : player.tables.m_DungeonChapterSC.f_GetAll()) {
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
                                         .mTimes = fights ? fights->times : u8{}});
    }
    player.tell(SC_DungeonTollgate, news);
}

void list(Player& player, int id) {
    const auto* chapter = player.tables.m_DungeonChapterSC.f_GetSC(id);
    if (!chapter) refuse(eOR_ParamErr);
    tell(player, *chapter, tollgatesOf(*chapter));
}

// Whom the plots of a tollgate bring in until he has won there.
Lineup newcomers(Player& player, const DungeonTollgateDT& tollgate, std::string_view monsterIds) {
    enum { AtFirst, WithRound };
    constexpr int kReinforce = 2;
    Lineup all;
    if (const auto* won = player[kVictories].find(tollgate.iId); won && won->stars) return all;
    for (const auto& plot : player.tables.m_PlotSC.f_GetAll()) {
        if (plot.iCheckpointId != tollgate.iId || plot.iTriggerEffect != kReinforce) continue;
        for (auto& fighter : monsters(BaseTools::f_String2ArrayInt(monsterIds), player.tables)) {
            fighter.since = plot.iTriggerType == WithRound
                                ? BaseTools::f_ToNumber<int>(plot.szTriggerParams).value_or(1)
                                : 0;
            all.push_back(std::move(fighter));
        }
    }
    return all;
}

FightResult fightAt(Player& player, const DungeonTollgateDT& tollgate) {
    auto rivals = monsters(BaseTools::f_String2ArrayInt(tollgate.szMonsterId), player.tables);
    const auto more = newcomers(player, tollgate, tollgate.szPlotEnemyMonsterId);
    rivals.insert(rivals.end(), more.begin(), more.end());
    return fight(player, rivals, {}, newcomers(player, tollgate, tollgate.szPlotMonsterId));
}

// The dream that the story begins with. It brings nothing but the story.
void dream(Player& player, const DungeonTollgateDT& tollgate) {
    if (player[kVictories].find(tollgate.iId)) refuse(eOR_TimesLimit);
    const auto stars = static_cast<std::uint8_t>(fightAt(player, tollgate).isWin ? 3 : 0);
    player[kVictories].add({{tollgate.iId}, {stars}});
    player.tell(SC_DungeonFinish, DungeonFinishMsg{{tollgate.iId}, {stars}, {}});
}

// A defeat costs nothing.
void challenge(Player& player, int id) {
    const auto* tollgate = player.tables.m_DungeonTollgateSC.f_GetSC(id);
    const auto* chapter =
        tollgate ? player.tables.m_DungeonChapterSC.f_GetSC(tollgate->iDungeonChapter) : nullptr;
    if (!chapter) refuse(eOR_ParamErr);
    if (id == GameConst::PLOT_TOLLGATEID) return dream(player, *tollgate);
    const auto inOrder = tollgatesOf(*chapter);
    const auto number = static_cast<int>(std::ranges::find(inOrder, id) - inOrder.begin());
    mayFight(player, *chapter, number);
    if (player.money(eUserAttr_Energy) < tollgate->iEnergyCost) refuse(eOR_Energy);
    auto& fights = findOrAdd(player[kFights], id).times;
    if (fights >= tollgate->iCountLimit) refuse(eOR_TimesLimit);

    const int stars = fightAt(player, *tollgate).stars();
    auto& best = findOrAdd(player[kVictories], id).stars;
    const bool isFirst = stars > 0 && best == 0;
    player.tell(SC_DungeonFinish, DungeonFinishMsg{{id}, {static_cast<std::uint8_t>(stars)}, {isFirst}});
    if (stars == 0) return;

    auto& progress = findOrAdd(player[kChapters], chapter->iId);
    progress.mStarNum = static_cast<std::uint8_t>(progress.mStarNum + std::max(stars - best, 0));
    progress.mTollgatePassNum =
        static_cast<std::uint8_t>(std::max<int>(progress.mTollgatePassNum, number + 1));
    best = static_cast<std::uint8_t>(std::max<int>(best, stars));
    fights = static_cast<std::uint8_t>(fights + 1);
    spendEnergy(player, tollgate->iEnergyCost);
    if (isFirst) player.give(EM_ResourceType::Money, eUserAttr_Sycee, tollgate->iFirstWinSycee);
    player.award(eAward_Dungeon, player.roll(tollgate->iPond));
    player.did(kCounted.at(static_cast<std::size_t>(chapter->iChapterType - 1)));
    tell(player, *chapter, {id});
}

template <FightType type>
int stars(Player& player, const SevenActivityTaskDT&) {
    int stars = 0;
    for (const auto& begun : player[kChapters])
        if (player.tables.m_DungeonChapterSC.f_GetSC(begun.iId)->iChapterType == type)
            stars += begun.mStarNum;
    return stars;
}
template <FightType type>
int chaptersPassed(Player& player, const SevenActivityTaskDT&) {
    return static_cast<int>(std::ranges::count_if(player[kChapters], [&](const DungeonPoolDT& begun) {
        const auto& chapter = *player.tables.m_DungeonChapterSC.f_GetSC(begun.iId);
        return chapter.iChapterType == type && begun.mTollgatePassNum >= std::ssize(tollgatesOf(chapter));
    }));
}
const Progress progress[]{
    {eAchv_MainTollgateStars, eSevenDay_MainPve_Star_X, stars<eFight_DungeonMain>},
    {eAchv_EliteTollgateStars, eSevenDay_ElitePve_Star_X, stars<eFight_DungeonElite>},
    {eAchv_EliteChapters, eSevenDay_ElitePve_Clearance_X, chaptersPassed<eFight_DungeonElite>},
    {0, eSevenDay_MainPve_X, chaptersPassed<eFight_DungeonMain>},
};

// Of all kinds he has passed some chapters, and is in the middle of the next.
void beginFarAhead(Player& player) {
    constexpr std::array<std::pair<int, int>, 3> kPassed{{{1, 3}, {1001, 2}, {2001, 1}}};
    for (const auto& [first, chapters] : kPassed)
        for (int id = first; id <= first + chapters; ++id) {
            const auto* chapter = player.tables.m_DungeonChapterSC.f_GetSC(id);
            auto tollgates = tollgatesOf(*chapter);
            if (id == first + chapters) tollgates.resize(tollgates.size() * 2 / 3);
            auto& progress = findOrAdd(player[kChapters], id);
            for (const int tollgate : tollgates) {
                const int stars = tollgate % 4 == 2 ? 2 : 3;
                player[kVictories].add({{tollgate}, {static_cast<std::uint8_t>(stars)}});
                progress.mStarNum = static_cast<std::uint8_t>(progress.mStarNum + stars);
                progress.mTollgatePassNum = static_cast<std::uint8_t>(progress.mTollgatePassNum + 1);
            }
        }
}

const Feature dungeon{
    {CS_DungeonTollgate, list}, {CS_DungeonChallenge, challenge}, {SampleMade, beginFarAhead}};
}  // namespace

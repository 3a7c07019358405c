/*
 * Shows rankings of players and guilds under six tabs on one page. Rows from three pools are
 * brought into the common Line, so that filling the list, the own line and the chosen figure need
 * no knowledge of where a row came from. The type in the page's parameter decides which pool is
 * asked and read, and how a line is described. Choosing a tab changes that type and begins again,
 * while scrolling to the end asks for more of the same ranking.
 */
#include "challenge/RunningManPool.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "engine/Text.h"
#include "guild/LegionInfor.h"
#include "pvp/ArenaPool.h"
#include "pvp/PageNames.h"
#include "pvp/RankListPool.h"
#include "pvp/RankText.h"
#include "social/GeneralPlayerPool.h"
#include "social/PlayerCard.h"
#include "social/PlayerParams.h"
#include "tables/DungeonTables.h"
#include "toolkit/RoleLook.h"

namespace {
using enum RankListType;

constexpr int kChapter = 644, kNoRank = 1037, kPraised = 1225, kPraisedToday = 1230, kThanks = 1232,
              kNotPraised = 1233, kRank = 1506, kPraisesLeft = 2198;
// The index is cast to RankListType and back, so the order must be that of the enumerators.
constexpr std::array kTabs{"PowerTypeTab", "GuildTypeTab", "LvTypeTab",
                           "DupTypeTab",   "ArenaTypeTab", "RunningManTypeTab"};

struct RankListParam {
    static constexpr auto page = UIPageName::RankListPage;
    RankListType type;
    // Opened without a type, the page begins with the arena.
    static RankListParam f_From(const Value& given) { return {given.valueOr(Arena)}; }
};

// A line of any of the rankings.
struct Line {
    // A guild in the Legion ranking, else a player; 0 stands for no line at all.
    std::int64_t id;
    int rank;
    int number = 0;   // of praises, or of stars
    int chapter = 0;  // of the main line
};
// The overloads let linesOf work for any of the row types. What a ranking doesn't have keeps its
// 0.
Line lineOf(const ArenaPoolDT& row) { return {row.iId, row.m_iRank}; }
Line lineOf(const RunningManRankPoolDT& row) { return {row.m_iPlayerId, row.m_iRank, row.m_iStarNum}; }
Line lineOf(const RankListPoolDT& row) {
    return {row.iId, row.m_Rank, row.m_PraiseTimes, row.m_iCurChapterId};
}
template <class Rows>
std::vector<Line> linesOf(const Rows& rows) {
    std::vector<Line> lines;
    for (const auto& row : rows) lines.push_back(lineOf(row));
    return lines;
}

// Arena, level and guild rankings have no note. For Duplicate a chapter that isn't in the table
// leaves the second line empty, with the stars still above it.
std::string noteOf(const Line& line, RankListType type) {
    if (type == Power) return tr(kPraised, line.number);
    if (type == RunningMan) return f_GetStarsText(line.number);
    if (type != Duplicate) return "";
    const auto chapter = tables::m_DungeonChapterSC.f_GetSC(line.chapter);
    return fmt::format(
        "{}\n{}", f_GetPlayerTexts(line.id).stars,
        chapter ? fmt::format("{} {}", tr(kChapter, line.chapter), chapter->szChapterName) : "");
}

// The best players and guilds, by all that can be compared.
class RankListPage : public WithList<PageWith<RankListParam>> {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnLook", &RankListPage::look);
        for (std::size_t tab = 0; tab < kTabs.size(); ++tab)
            f_RegClickEvent(kTabs[tab], &RankListPage::choose, static_cast<RankListType>(tab));
        f_RegInputEvent("Grid", InputEvent::ScrollEnd, &RankListPage::readOn);
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
    }
    void f_RegEvent() override {
        f_PlayMusic(EM_MusicType::UI_Rank);
        // 0 means that nobody is chosen yet, and f_Show then takes the first line.
        chosen_ = 0;
        f_GetObject("Grid")->scrollTo(0);
    }
    void f_Ask() override { ask(true); }
    void f_Show() override {
        f_GetObject(kTabs.at(static_cast<std::size_t>(type())))->setChecked(true);
        const auto all = lines();
        f_ShowEmptyTip("Nobody", all.empty());
        // Must come before f_Fill, as showLine compares with chosen_ to mark the line.
        if (!chosen_ && !all.empty()) chosen_ = all.front().id;
        f_Fill("Grid", all, &RankListPage::showLine);
        showChosen();
        // Rows at hand count as told, too; showOwn needs this to tell "no rank" from "not known
        // yet".
        showOwn(!all.empty() || f_IsListTold());
    }

    RankListType type() const { return f_Param().type; }
    std::vector<Line> lines() const {
        if (type() == Arena) return linesOf(DataPool::m_ArenaPool->m_RankList.rows);
        if (type() == RunningMan) return linesOf(DataPool::m_RunningManPool->m_RankList.rows);
        return linesOf(pool_.f_GetRankList(type()));
    }
    Line own() const {
        if (type() == Arena) return lineOf(DataPool::m_ArenaPool->f_GetMyRankData());
        if (type() == RunningMan) return lineOf(DataPool::m_RunningManPool->f_GetMyRankData());
        // He may have no entry here, and the empty Line with id 0 then makes showOwn hide his
        // line.
        const auto& self = pool_.f_GetSelfPoolDt(type());
        return self ? lineOf(*self) : Line{};
    }

    void choose(RankListType type) {
        // Set before f_Begin, because asking and showing both read the type from the parameter.
        f_Param().type = type;
        f_Begin();
    }
    void ask(bool first) {
        constexpr int kNotRead = 746;
        // Moved in whichever branch runs, and just one does.
        auto answer = f_AnswerList(tr(kNotRead));
        if (type() == Arena)
            DataPool::m_ArenaPool->m_RankList(first, std::move(answer));
        else if (type() == RunningMan)
            DataPool::m_RunningManPool->m_RankList(first, std::move(answer));
        else
            pool_.f_ExecuteAfterRankList(type(), first, std::move(answer));
    }
    void readOn() {
        // Passes false to go on with the list, where f_Ask passes true to begin it.
        if (f_IsAtEnd("Grid")) ask(false);
    }

    void showLine(UIPart& cell, const Line& line) {
        describe(cell, line);
        cell.f_Set("", "checked", line.id == chosen_);
        cell.f_SetText("RankLabel", f_GetRankText(line.rank));
        // Praise belongs to the power ranking, and he can't praise himself.
        cell.f_SetActive("Fabulous", type() == Power && line.id != DataPool::m_UserData->m_iUserId);
        // An empty reason leaves the button usable.
        cell.f_SetWhyNot("Fabulous", pool_.AlreadyPraise() ? tr(kPraisedToday) : "");
        cell.f_RegClickEvent("Fabulous", &RankListPage::praise, line.id);
        cell.f_RegClickEvent(&RankListPage::select, line.id);
    }
    // A player, or a guild.
    void describe(UIPart& cell, const Line& line) {
        cell.f_SetText("NoteLabel", noteOf(line, type()));
        const auto* own = DataPool::m_LegionInfor->f_getUserLegion();
        const auto* guild = pool_.f_GetLegionPowerInfo(line.id);
        // His own guild is looked for first and shown from his own guild data, so it needs no
        // entry among the ranked ones. A guild found in neither place is shown as player 0.
        if (type() != Legion)
            f_ShowPlayer(cell, line.id);
        else if (own && own->iId == line.id)
            showGuild(cell, own->Icon, own->LegionName, own->Lv, pool_.m_SelfLegionPower(),
                      DataPool::m_GeneralPlayerPool->f_GetName(own->MasterUserId));
        else if (guild)
            showGuild(cell, guild->iconId, guild->szLegionName, guild->lv, guild->legionPower,
                      guild->chiefName);
        else
            f_ShowPlayer(cell, 0);  // nobody knows it
    }
    static void showGuild(UIPart& cell, int icon, const std::string& name, int level, std::int64_t power,
                          const std::string& chief) {
        cell.f_SetSprite("Icon", icon);
        cell.f_Set("Icon", "quality", 1);
        cell.f_Set("Icon", "name", name);
        cell.f_SetText("LevelLabel", fmt::format("Cấp {}", level));
        // The cell is laid out for players too, so what a guild doesn't have is blanked.
        cell.f_SetText("VipLabel", "");
        cell.f_SetText("PowerLabel", f_GetPowerText(power));
        cell.f_SetText("GuildLabel", "Đoàn trưởng: " + chief);
    }

    void showOwn(bool isTold) {
        const auto line = own();
        f_SetActive("Own", line.id != 0);
        // Stays blank while the ranking isn't told, so that nobody reads "no rank" before the
        // answer has come. Afterwards an empty own line means no guild, or no rank.
        f_SetText("NoOwn", line.id || !isTold ? ""
                           : type() == Legion ? "Bạn chưa gia nhập Quân Đoàn"
                                              : tr(kNoRank));
        if (!line.id) return;
        UIPart cell(*f_GetObject("Own"), *this);
        describe(cell, line);
        // Must follow describe, which writes the plain note to the same label. AlreadyPraise of 0
        // leaves 1 praise, 1 leaves 0.
        if (type() == Power)
            cell.f_SetText("NoteLabel", fmt::format("{}\n{} {}", noteOf(line, Power), tr(kPraisesLeft),
                                                    1 - pool_.AlreadyPraise()));
        // A rank of 0 or below is no rank, and is named so once the list is told.
        cell.f_SetText("RankLabel", line.rank > 0 ? tr(kRank, line.rank) : isTold ? tr(kNoRank) : "");
    }

    // Whoever stands out: of a guild its chief.
    std::int64_t shown() const {
        // Outside the Legion ranking chosen_ is a player already and nothing is looked up.
        const auto* guild = type() == Legion ? pool_.f_GetLegionPowerInfo(chosen_) : nullptr;
        return guild ? std::int64_t{guild->chiefId} : chosen_;
    }
    void showChosen() {
        const auto player = DataPool::m_GeneralPlayerPool->f_GetPlayer(shown());
        // The figure stays hidden until the player's data has been read at least to
        // eReadPlayer_Extend1.
        f_SetActive("Chosen", player.m_eReadPlayerStep >= eReadPlayer_Extend1);
        f_SetRole("RoleParent", f_GetLookByCardId(player.m_CardId()));
        const auto texts = f_GetPlayerTexts(shown());
        f_SetText("PlayerNameLabel", texts.name);
        f_SetText("LvLabel", texts.level);
        f_SetText("PowerLabel", texts.power);
        f_SetActive("BtnLook", shown() != DataPool::m_UserData->m_iUserId);
    }
    void select(std::int64_t id) {
        // exchange returns the former choice. With 7 chosen, a click on 9 chooses it and redraws;
        // a second click on 9 opens the player.
        if (std::exchange(chosen_, id) == id) return look();
        f_Show();
    }
    void look() {
        // Asked again here because select gets here without BtnLook, which showChosen hides for
        // himself.
        if (shown() != DataPool::m_UserData->m_iUserId) f_OpenPage(LookPlayerInfoParam{shown()});
    }

    void praise(std::int64_t id) {
        // The id is bound to the line's button in showLine, so praising doesn't depend on or
        // change chosen_.
        pool_.f_PowerPraise(id, f_Answer(&RankListPage::thank, Failed{tr(kNotPraised)}));
    }
    void thank() {
        Ui_Trip(tr(kThanks, pool_.PraiseAwardSyceeNum));
        // Redraws the list, so that the praise buttons and the praises left follow the new
        // AlreadyPraise.
        f_Show();
    }

    RankListPool& pool_ = *DataPool::m_RankListPool;
    std::int64_t chosen_ = 0;
};

const PageOf<RankListPage> page(UIPageName::RankListPage, UIPlace::Game, "RankListPageNew");
}  // namespace

/*
 * Draws the map of chapters, or the list of daily dungeons, for the kind whose tab is chosen, and
 * leads on to tollgates, difficulties and boxes. type_ decides what f_Show fills in, and choose
 * changes it. When the page is opened with a tollgate, goOn passes straight through the map to
 * that tollgate. Every way into a chapter runs through open, which waits for the chapter's records
 * before the next page appears.
 */
#include "core/data/AwardPool.h"
#include "core/data/GameConst.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "core/util/LocalDataTools.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "dungeon/PageNames.h"
#include "dungeon/Spoils.h"
#include "toolkit/GotoPage.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kPassFirst = 651;

// What a tab needs: its kind of fight, its label, the system that unlocks it and the text shown
// while it is closed.
struct Kind {
    FightType type;
    const char *tab, *name;
    EM_SysOpenLevel system;
    int closedText;
};
// The order matters: kindOf takes the entry at type minus 1, so the entry at index 2 has to be the
// one for type 3.
constexpr std::array kKinds{
    Kind{eFight_DungeonMain, "TabMain", "Ải Chính", EM_SysOpenLevel{}, 0},
    Kind{eFight_DungeonElite, "TabElite", "Tinh Anh", EM_SysOpenLevel::DungeonEliteLevel, 1934},
    Kind{eFight_Legend, "TabLegend", "Danh Tướng", EM_SysOpenLevel::LegendLevel, 1935},
    Kind{eFight_DailyPve, "TabDaily", "Phó Bản Ngày", EM_SysOpenLevel::DailyPveLevel, 1049}};

// A type outside the table makes at() throw.
const Kind& kindOf(FightType type) { return kKinds.at(static_cast<std::size_t>(type - 1)); }
// A closedText of 0 marks a kind that is never closed; its system is then not looked at.
bool isOpen(const Kind& kind) { return !kind.closedText || f_GetIsOpensystem(kind.system); }

// The map of all chapters, along which the player goes to fight.
class DungeonChapterPageNew : public PageWith<DungeonChapterParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnHelp", &DungeonChapterPageNew::help},
                         {"BtnBoxes", &DungeonChapterPageNew::openAllBoxes},
                         {"BtnBook", &DungeonChapterPageNew::f_OpenOver,
                          PageCall(UIPageName::MainLineTreasureBookPage)}});
        for (const auto& kind : kKinds) f_RegClickEvent(kind.tab, &DungeonChapterPageNew::choose, kind.type);
        f_RegReddot("TabLegend", {EM_ReddotMsgType::LegendHavaTimes});
        f_RegReddot("TabDaily", {EM_ReddotMsgType::DailyPve});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Energy});
        f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
        f_ShowOn(UIMessageDef::UI_THENEXTDAY_UIPROCESS);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void f_RegEvent() override {
        f_PlayMusic(EM_MusicType::Dungeon);
        type_ = f_Param().type;
        // The page's own parameter holds what it needs by now, so the shared note about the last
        // fight is emptied.
        RuntimeValues::m_Battle2MenuProcessParam = {};
        // Lets the first list that is drawn scroll to his place.
        goTo_ = true;
        if (type_ == eFight_DailyPve)
            f_ShowSpoilsOfFight();
        else if (f_Param().tollgate)
            f_After(0, &DungeonChapterPageNew::goOn);
    }

    void f_Ask() override {
        DataPool::m_DungeonPool->f_DungeonLegend();
        DataPool::m_DailyPveInfoPool->f_DailyPveInfo();
    }

    void f_Show() override {
        for (const auto& kind : kKinds)
            f_SetText(kind.tab, isOpen(kind) ? kind.name : fmt::format("🔒 {}", kind.name));
        f_GetObject(kindOf(type_).tab)->setChecked(true);
        // These two tabs get their dots here, from the boxes waiting to be opened. The other two
        // follow the messages registered in f_CustomAwake.
        for (const auto type : {eFight_DungeonMain, eFight_DungeonElite})
            f_SetReddot(kindOf(type).tab,
                        isOpen(kindOf(type)) && DataPool::m_DungeonPool->f_CheckBoxGetRedPoint(type));
        const bool isDaily = type_ == eFight_DailyPve;
        f_SetActive("Chapters", !isDaily);
        f_SetActive("Daily", isDaily);
        f_SetActive("BtnBoxes", (type_ == eFight_DungeonMain || type_ == eFight_DungeonElite) &&
                                    f_GetIsOpensystem(EM_SysOpenLevel::MainLineOneKeyGetRewardLimitLv));
        f_SetActive("BtnBook", type_ == eFight_DungeonMain &&
                                   f_GetIsOpensystem(EM_SysOpenLevel::MainLineTreasureBookLimitLv));
        if (isDaily)
            f_Fill("Dungeons", DataPool::m_DailyPveInfoPool->f_GetAll(), &DungeonChapterPageNew::showDungeon);
        else
            showChapters();
    }

    void showChapters() {
        const auto chapters = DataPool::m_DungeonPool->f_GetChapters(type_);
        f_Fill("Chapters", chapters, &DungeonChapterPageNew::showChapter);
        // Only the first drawing after the page opens or the tab changes scrolls. Later updates
        // leave the list where he has moved it.
        if (!std::exchange(goTo_, false)) return;
        // The chapter noted last may be of another kind and so not in this list. Then the number
        // of passed chapters takes its place, which is the index of the one he has come to.
        const auto last =
            std::ranges::find(chapters, whereHeWas(), [](const auto* chapter) { return int{chapter->iId}; });
        const auto number =
            last == chapters.end() ? DataPool::m_DungeonPool->f_GetPassNum(type_) : last - chapters.begin();
        // One row earlier than the target, so that the chapter before it is in view: index 4
        // scrolls to row 3.
        f_GetObject("Chapters")->scrollTo(static_cast<int>(number) - 1);
    }
    static int whereHeWas() {
        return LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::LastChapter, 0);
    }
    void showChapter(UIPart& cell, const DungeonPoolDT& chapter, int number) {
        const auto& pool = *DataPool::m_DungeonPool;
        const auto& row = *chapter.mChapterTemplate();
        const bool isLocked = pool.f_CheckChapterLockState(chapter);
        // Compares addresses, which works because both pointers lead to the pool's own entries.
        const bool isCurrent = &chapter == pool.f_GetFightChapter(type_);
        cell.f_Set("", "number", number);
        cell.f_Set("", "last", chapter.iId == pool.f_GetChapters(type_).back()->iId);
        cell.f_Set("", "walked", chapter.f_IsPassed());
        cell.f_Set("", "grey", isLocked);
        cell.f_Set("", "current", isCurrent);
        // The player's figure stands at the current chapter alone; the others get an empty look,
        // which also clears a cell that showed him before.
        cell.f_SetRole("Leader", isCurrent ? f_GetLookByCardId(GameConst::PlayerRoleId) : RoleLook{});
        cell.f_SetRole("General", {row.iRoleImage, row.iRoleImage});
        // A chapter shows either its general or its building, never both.
        cell.f_SetSprite("Building", row.iRoleImage ? "" : row.szChapterImage);
        cell.f_SetText("Name", row.szChapterName);
        // Each tollgate gives up to three stars, so 10 tollgates make a total of 30. A locked
        // chapter shows none.
        cell.f_SetText("Stars", isLocked ? ""
                                         : fmt::format("[star]★[-] {}/{}", chapter.mStarNum,
                                                       3 * chapter.mTollgateList().size()));
        cell.f_SetActive("Dot", std::ranges::count(chapter.f_GetBoxes(), EM_AwardGetState::CanGet,
                                                   &BoxInfo::mBoxState) > 0);
        cell.f_RegClickEvent("Place", &DungeonChapterPageNew::enter, &chapter);
    }
    void enter(const DungeonPoolDT* chapter) {
        if (DataPool::m_DungeonPool->f_CheckChapterLockState(*chapter)) {
            const auto chapters = DataPool::m_DungeonPool->f_GetChapters(type_);
            // Stepping back is valid here: a locked chapter's index is greater than the number of
            // passed ones, hence at least 1.
            const auto* before = *(std::ranges::find(chapters, chapter) - 1);
            return Ui_Trip(tr(kPassFirst, before->mChapterTemplate()->szChapterName));
        }
        // The -1 leaves the choice of tollgate to the next page.
        open(chapter, -1);
    }
    void open(const DungeonPoolDT* chapter, int tollgate) {
        DataPool::m_DungeonPool->f_ExecuteAfterInitDungeon(
            *chapter, f_Told(&DungeonChapterPageNew::f_OpenOver,
                             PageCall(DungeonTollgatePageParam{chapter, tollgate})));
    }
    // From a fight, or from whoever has led him here.
    void goOn() {
        // An unknown or locked chapter leaves him on the map without a word.
        const auto* chapter = DataPool::m_DungeonPool->f_GetForId(f_Param().chapter);
        if (!chapter || DataPool::m_DungeonPool->f_CheckChapterLockState(*chapter)) return;
        const auto tollgates = chapter->mTollgateList();
        const auto tollgate = std::ranges::find(tollgates, f_Param().tollgate);
        // The parameter names a tollgate by id, the next page wants its position: with 101, 102,
        // 103 in the chapter, 102 becomes 1. An id that isn't in the chapter becomes -1.
        open(chapter, tollgate == tollgates.end() ? -1 : static_cast<int>(tollgate - tollgates.begin()));
    }

    void showDungeon(UIPart& cell, const Offer<DailyPveInfoDT>& dungeon) {
        using enum EM_AwardGetState;
        const auto& pool = *DataPool::m_DailyPveInfoPool;
        const bool isOpen = pool.f_IsOpen(*dungeon.row), isPassed = pool.f_GetState(dungeon) == AlreadyGet;
        // Grey covers both a closed day and a dungeon passed today, but the cell can still be
        // clicked; enterDungeon turns him away only for the closed day.
        cell.f_Set("", "grey", !isOpen || isPassed);
        cell.f_SetSprite("Picture", dungeon.row->szIcon);
        cell.f_SetText("Name", DailyPveInfoPool::f_GetName(*dungeon.row));
        cell.f_SetText("Days", DataPool::m_DailyPveInfoPool->f_GetTime(*dungeon.row));
        cell.f_SetText("State", !isOpen ? "" : isPassed ? "Đã vượt hôm nay" : "[good]Đang mở[-]");
        cell.f_SetActive("Dot", isOpen && !isPassed);
        cell.f_RegClickEvent(&DungeonChapterPageNew::enterDungeon, &dungeon);
    }
    void enterDungeon(const Offer<DailyPveInfoDT>* dungeon) {
        if (!DataPool::m_DailyPveInfoPool->f_IsOpen(*dungeon->row))
            return Ui_Trip("Mở vào " + DataPool::m_DailyPveInfoPool->f_GetTime(*dungeon->row));
        f_OpenPage(SelectDifficultyParam{dungeon->row});
    }

    void choose(FightType type) {
        const auto& kind = kindOf(type);
        // The tap may already have moved the check mark to the closed tab. Drawing again with
        // type_ unchanged puts it back.
        if (kind.closedText && !f_CheckIsOpensystem(kind.system, kind.closedText)) return f_Show();
        // exchange returns the former type, so tapping the tab he is on doesn't scroll the list.
        if (std::exchange(type_, type) != type) goTo_ = true;
        f_Show();
    }
    void openAllBoxes() {
        DataPool::m_DungeonPool->f_OpenAllBoxes(
            type_, f_Answer(&DungeonChapterPageNew::showGains, &DungeonChapterPageNew::refuseBoxes));
    }
    void showGains() { DataPool::m_AwardPool->f_ShowGains(); }
    void refuseBoxes(int result) {
        // This one refusal means here that no box is ready, so it gets its own words instead of
        // the general error.
        Ui_Trip(result == eOR_NotAllowBuyCond ? "Chưa có rương nào để mở" : f_GetError(result));
    }
    void help() { f_OpenPage(CommonHelpParam{type_}); }

    FightType type_ = eFight_DungeonMain;
    bool goTo_ = false;  // the list has yet to show where he is
};

const PageOf<DungeonChapterPageNew> page(DungeonChapterParam::page);
// The elite chapters, for those tables whose ways have no parameter.
const struct EliteWay {
    // Runs when the program starts, as eliteWay is a global. The way passes the elite type as a
    // plain number, which DungeonChapterParam::f_From takes for the kind of chapters.
    EliteWay() {
        f_RegWay("DungeonChapterPageNew2", [](UIFramwork& from, const Value&) {
            return f_GotoPage(from, DungeonChapterParam::page, int{eFight_DungeonElite});
        });
    }
} eliteWay;
}  // namespace

/*
 * Draws the guild's dungeon as a road of chapters and opens the one that is tapped. The pool's
 * current chapter splits the road into those behind, the one being fought and those ahead, and
 * each cell is drawn from that comparison. A chapter update redraws the page, but the road scrolls
 * only when the current chapter has changed.
 */
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "guild/LegionDungeonPanel.h"
#include "guild/LegionDungeonParams.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionInfor.h"
#include "guild/PageNames.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kChapter = 644, kGuildTooLow = 650, kPassFirst = 651;

// The chapters of the guild's dungeon, along which it goes together.
class LegionChapterPage : public UIFramwork {
    void f_CustomAwake() override {
        f_AddPanel<LegionDungeonPanel>("Foot");
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_LegionContribution});
        f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
    }
    // No chapter matches 0, so the next drawing scrolls to the current one again.
    void f_RegEvent() override { shownAt_ = 0; }

    void f_Show() override {
        const int current = pool_.m_iCurDungeonChapId();
        const auto* chapter = pool_.f_GetForId(current);
        // Leaves before shownAt_ is touched, so the scrolling still happens once the chapter is
        // known.
        if (!chapter) return;  // the server has yet to tell
        f_SetText("Title", fmt::format("{} {}", tr(kChapter, current), chapter->mChapterTemplate()->szName));
        f_Fill("Chapters", pool_.f_GetAll(), &LegionChapterPage::showChapter);
        // Updates within the same chapter leave the road where the player has moved it. Chapter 5
        // scrolls to 3.
        if (std::exchange(shownAt_, current) != current) f_GetObject("Chapters")->scrollTo(current - 2);
    }
    void showChapter(UIPart& cell, const LegionChapterPoolDT& chapter, int number) {
        const auto& row = *chapter.mChapterTemplate();
        const int current = pool_.m_iCurDungeonChapId();
        // The current chapter can be passed as well, when it was finished today; it then loses its
        // health bar and opening hours and gets the mark instead.
        const bool isCurrent = row.iId == current,
                   isPassed = row.iId < current || pool_.f_IsFinisChapterToday(row.iId);
        cell.f_Set("", "number", number);
        // Cells count from 0, so of ten chapters the last has number 9.
        cell.f_Set("", "last", number + 1 == std::ssize(pool_.f_GetAll()));
        cell.f_Set("", "walked", row.iId < current);
        cell.f_Set("", "grey", row.iId > current);
        cell.f_SetRole("General", f_GetLookByModelId(row.iImage));
        cell.f_SetText("Name", fmt::format("C.{} {}", row.iId, row.szName));
        cell.f_SetActive("Hp", isCurrent && !isPassed);
        f_ShowHp(cell, "Hp", pool_.f_GetHp(row.iId), chapter.mTotalHpMax());
        // The first condition keeps the mark off chapters that still lie ahead.
        cell.f_SetActive("Passed", row.iId <= current && isPassed);
        cell.f_SetText("Tip", isCurrent && !isPassed ? fmt::format("Mở {}:00-{}:00 hằng ngày",
                                                                   LegionConst::LEGION_DUNGEON_BEGIN_TIME,
                                                                   LegionConst::LEGION_DUNGEON_END_TIME)
                                                     : "");
        cell.f_RegClickEvent("Place", &LegionChapterPage::enter, row.iId);
    }

    // If the guild's level allows 4 chapters and the current one is 3, tapping 5 says that the
    // level is too low, 4 names chapter 3 as the one to pass first, and 3 or an earlier one opens.
    // Without a guild or a row for its level, the answer is also that the level is too low.
    void enter(int chapter) {
        const auto* guild = DataPool::m_LegionInfor->f_getUserLegion();
        const auto level = guild ? guild->mLevelTemplate() : nullptr;
        if (!level || chapter > level->iDungeonChapter) return Ui_Trip(tr(kGuildTooLow));
        if (chapter > pool_.m_iCurDungeonChapId())
            return Ui_Trip(tr(kPassFirst, pool_.f_Get(chapter - 1).mChapterTemplate()->szName));
        f_OpenOver(LegionTollgateParam{chapter});
    }

    LegionDungeonPool& pool_ = *DataPool::m_LegionDungeonPool;
    int shownAt_ = 0;  // the chapter that the road shows
};

const PageOf<LegionChapterPage> page(UIPageName::LegionChapterPage);
}  // namespace

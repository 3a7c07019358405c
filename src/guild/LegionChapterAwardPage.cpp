/*
 * Lists the reward of each dungeon chapter and lets the member collect them in order. Two numbers
 * decide everything shown: how far the guild has passed, from the dungeon pool, and the last
 * chapter whose reward this member took, from the guild's data. A chapter update redraws the page.
 */
#include "core/data/AwardTexts.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionInfor.h"
#include "guild/PageNames.h"
#include "toolkit/AwardEntry.h"

namespace {
// What each chapter that the guild has passed brings its members, one after the other.
class LegionChapterAwardPage : public UIFramwork {
    void f_CustomAwake() override { f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE); }
    void f_RegEvent() override { f_GetObject("ChapterAwardParent")->scrollTo(0); }
    static int taken() { return DataPool::m_LegionInfor->m_Self().uDungeonAwardChaper; }

    void f_Show() override {
        // Null when no chapter with that id exists, as before the first one is passed; the label
        // then says that there is none.
        const auto* passed = pool_.f_GetForId(pool_.m_iDungeonPassChap());
        f_SetText("PassChapterLabel",
                  "[goldText]Tiến trình：[-]" +
                      (passed ? fmt::format("chương {} {}", passed->iId, passed->mChapterTemplate()->szName)
                              : "chưa có"));
        auto chapters = pool_.f_GetAll();
        // Moves the rewards already taken to the end and keeps the order within both groups: with
        // 2 taken out of 5, the list reads 3, 4, 5, 1, 2.
        std::ranges::stable_partition(chapters, [](const auto* chapter) { return chapter->iId > taken(); });
        f_Fill("ChapterAwardParent", chapters, &LegionChapterAwardPage::showChapter);
    }
    void showChapter(UIPart& cell, const LegionChapterPoolDT& chapter) {
        const auto& row = *chapter.mChapterTemplate();
        // With 4 passed and 2 taken, chapter 5 is locked, 3 and 4 can be collected, and 1 and 2
        // are done.
        f_ShowAwardEntry(cell, {.name = fmt::format("Vượt chương {}", row.szName),
                                .awards = f_GetAwardByString(row.szAward),
                                .state = pool_.m_iDungeonPassChap() < row.iId ? EM_AwardGetState::Lock
                                         : taken() < row.iId                  ? EM_AwardGetState::CanGet
                                                             : EM_AwardGetState::AlreadyGet});
        cell.f_RegClickEvent("BtnGet", &LegionChapterAwardPage::take, row.iId);
    }
    void take(int chapter) {
        // Only the last chapter taken is stored, so a skipped one could not be told from a
        // collected one. After 2, nothing but 3 is accepted.
        if (chapter != taken() + 1) return Ui_Trip("Nhận phần thưởng cũ trước");
        pool_.f_ChapterAward(chapter, f_AnswerGains());
    }

    LegionDungeonPool& pool_ = *DataPool::m_LegionDungeonPool;
};

const PageOf<LegionChapterAwardPage> page(UIPageName::LegionChapterAwardPage);
}  // namespace

/*
 * Lets the player pick one of two starting points for the guild's dungeon and keeps the pick on
 * the page until he leaves. f_RegEvent copies the pool's flag into chosen_, a click on either
 * button changes only chosen_ and redraws, and leave sends it when it differs from the pool's
 * flag. The page then stays open until the answer comes, and either answer closes it.
 */
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "guild/LegionDungeonPool.h"
#include "guild/PageNames.h"

namespace {
// Lets the chief choose where the guild's dungeon begins the next day. The server hears of it in the end.
class LegionChapterResetPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"ResetNormalBtn", &LegionChapterResetPage::choose, LegionDungeonPool::Normal},
                         {"ResetBackBtn", &LegionChapterResetPage::choose, LegionDungeonPool::Back},
                         {"CloseBtn", &LegionChapterResetPage::leave},
                         {"MaskClose", &LegionChapterResetPage::leave}});
        f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
    }
    void f_RegEvent() override { chosen_ = pool_.m_ResetFlag(); }
    void f_Show() override {
        const int passed = pool_.m_iDungeonPassChap();
        // True when some chapter is passed but not the last: with 12 passed of 30 the label shows
        // 13. Otherwise it shows the current chapter. f_Count() must come before back(), which
        // needs a list that isn't empty.
        const bool isBetween = passed > 0 && pool_.f_Count() && passed < pool_.f_GetAll().back()->iId;
        f_SetText("PassChapterLabel", fmt::format("Chương mới nhất：[goldText]{}[-]",
                                                  isBetween ? passed + 1 : pool_.m_iCurDungeonChapId()));
        const auto show = [&](std::string_view label, std::string_view button,
                              LegionDungeonPool::ResetFlag flag) {
            f_SetText(label, fmt::format("Cài lại đến chương {}", pool_.f_GetResetChapterId(flag)));
            f_Set(button, "checked", chosen_ == flag);
        };
        show("NormalLabel", "ResetNormalBtn", LegionDungeonPool::Normal);
        show("BackLabel", "ResetBackBtn", LegionDungeonPool::Back);
    }
    void choose(LegionDungeonPool::ResetFlag flag) {
        // Back repeats the last passed chapter, so at least one must have been passed. The old
        // choice stays.
        if (flag == LegionDungeonPool::Back && !pool_.m_iDungeonPassChap())
            return Ui_Trip("Hiện tại đã ở chương thấp nhất");
        chosen_ = flag;
        f_Show();
    }

    void leave() {
        // An unchanged choice costs no request.
        if (chosen_ == pool_.m_ResetFlag()) return f_Close();
        pool_.f_ResetForServer(chosen_,
                               f_Answer(&LegionChapterResetPage::set, &LegionChapterResetPage::notSet));
    }
    void set() {
        f_Close();
        Ui_Trip("Đặt thành công");
    }
    void notSet(int result) {
        f_Close();
        Ui_Trip(f_GetFailure(result, "Đặt thất bại: "));
    }

    LegionDungeonPool& pool_ = *DataPool::m_LegionDungeonPool;
    LegionDungeonPool::ResetFlag chosen_{};
};

const PageOf<LegionChapterResetPage> page(UIPageName::LegionChapterResetPage);
}  // namespace

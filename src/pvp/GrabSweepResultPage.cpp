/*
 * Shows the results of several raids and keeps the player on the page until they have ended.
 * Whether BtnSweepEnd is active is the only state: f_RegEvent sets it, end turns it on and leave
 * obeys it.
 */
#include "battle/SweepResults.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "pvp/GrabTreasureParams.h"
#include "pvp/GrabTreasurePool.h"
#include "pvp/PageNames.h"

namespace {
// How several raids on the same opponent went.
class GrabSweepResultPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnBlackBg", &GrabSweepResultPage::leave},
                         {"BtnClose", &GrabSweepResultPage::leave},
                         {"BtnSweepEnd", &GrabSweepResultPage::leave}});
        f_AddPanel<SweepResults>(
            "ItemParent", []() -> auto& { return DataPool::m_GrabTreasurePool->m_Results(); },
            f_Later<>(&GrabSweepResultPage::end));
    }
    void f_RegEvent() override {
        // With no results there is nothing to wait for, so he can leave at once.
        f_SetActive("BtnSweepEnd", DataPool::m_GrabTreasurePool->m_Results().empty());
    }
    void end() {
        f_SetActive("BtnSweepEnd", true);
        if (!DataPool::m_GrabTreasurePool->f_HasFragment()) return;
        Ui_Trip("Nhận mảnh pháp bảo");
        // The piece is won, so choosing another opponent for it has no more use.
        f_ClosePage(SelectOpponentParam::page);
    }
    void leave() {
        // All three buttons lead here and do nothing until the end.
        if (f_GetObject("BtnSweepEnd")->active()) f_Close();
    }
};

const PageOf<GrabSweepResultPage> page(UIPageName::GrabSweepResultPage);
}  // namespace

#include <cmath>

#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "engine/Application.h"
#include "engine/MainLoop.h"

namespace {
// A notice above everything else, such as that the connection is lost. It may end the game when the player
// does nothing.
class TopPopupMenuPage : public PageWith<TopPopupMenuParams> {
    void f_CustomAwake() override { f_RegClickEvent("Btn1", &TopPopupMenuPage::finish); }
    void f_RegEvent() override {
        f_SetText("Title", f_Param().mTitle);
        f_SetText("Content", f_Param().mContent);
        f_SetText("Btn1", f_Param().mBtn1Label);
        f_SetText("Btn2", f_Param().mBtn2Label);
        openedAt_ = MainLoop::instance().realTime();
    }
    // Counts the player's own seconds, as a fight below it may run three times as fast.
    void f_Update() override {
        const double passed = std::floor(MainLoop::instance().realTime() - openedAt_);
        if (f_Param().mForceQuitInterval <= -1 || passed < 1) return;
        const double left = f_Param().mForceQuitInterval + 1 - passed;
        f_SetText("Btn1", fmt::format("{}({})", f_Param().mBtn1Label, static_cast<int>(left)));
        if (left <= 1) Application::instance().quit();
    }
    void finish() {
        f_Close();
        f_Param().mBtn1ClickHandle();
    }

    double openedAt_ = 0;
};

const PageOf<TopPopupMenuPage> page(TopPopupMenuParams::page, UIPlace::AboveAll);
}  // namespace

#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "engine/Application.h"

namespace {
// A notice above everything else, such as that the connection is lost. It may end the game when the player
// does nothing.
class TopPopupMenuPage : public PageWith<TopPopupMenuParams> {
    void f_CustomAwake() override { f_RegClickEvent("Btn1", &TopPopupMenuPage::finish); }
    void f_RegEvent() override {
        f_SetText("Title", f_Param().mTitle);
        f_SetText("Content", f_Param().mContent);
        f_SetText("Btn1", f_Param().mBtn1Label);
        CurrentCountDown = f_Param().mForceQuitInterval;
        if (CurrentCountDown > -1) f_Every(1, &TopPopupMenuPage::countDown);
    }
    void countDown() {
        f_SetText("Btn1", fmt::format("{}({})", f_Param().mBtn1Label, static_cast<int>(CurrentCountDown)));
        CurrentCountDown -= 1;
        if (CurrentCountDown <= 0) Application::instance().quit();
    }
    void finish() {
        f_Close();
        f_Param().mBtn1ClickHandle();
    }

    float CurrentCountDown = 0;
};

const PageOf<TopPopupMenuPage> page(UIPageName::TopPopupMenuPage);
}  // namespace

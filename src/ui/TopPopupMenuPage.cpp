#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "engine/Application.h"

namespace {
// A notice above everything else, such as that the connection is lost. It may end the game when the player
// does nothing.
class TopPopupMenuPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override {
        mParam = f_Param<TopPopupMenuParams>(oData);
        UIFramwork::UI_OPEN(oData);
        // TODO(dungeon): tell the guidance that this page is open.
        f_SetText("Title", mParam.mTitle);
        f_SetText("Content", mParam.mContent);
        f_SetText("Btn1", mParam.mBtn1Label);
        CurrentCountDown = mParam.mForceQuitInterval;
        if (CurrentCountDown > -1) f_Every(1, &TopPopupMenuPage::countDown);
    }

private:
    void f_CustomAwake() override { f_RegClickEvent("Btn1", &TopPopupMenuPage::finish); }
    void countDown() {
        f_SetText("Btn1", fmt::format("{}({})", mParam.mBtn1Label, static_cast<int>(CurrentCountDown)));
        CurrentCountDown -= 1;
        if (CurrentCountDown <= 0) Application::instance().quit();
    }
    void finish() {
        f_Close();
        const auto answer = mParam.mBtn1ClickHandle;
        answer();
    }

    TopPopupMenuParams mParam;
    float CurrentCountDown = 0;
};

const PageOf<TopPopupMenuPage> page(UIPageName::TopPopupMenuPage);
}  // namespace

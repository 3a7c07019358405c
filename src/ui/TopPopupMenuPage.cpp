#include <algorithm>
#include <cmath>

#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "engine/Application.h"
#include "engine/MainLoop.h"

namespace {
// A notice above everything else, such as that the connection is lost. It may end the game when the player
// does nothing. Each waits for the one that is open, so that he can read and answer that.
class TopPopupMenuPage : public PageWith<TopPopupMenuParams> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"Btn1", &TopPopupMenuPage::agree}, {"Btn2", &TopPopupMenuPage::finish, nullptr}});
    }
    void UI_OPEN(const Value& oData) override {
        const auto* notice = oData.get<TopPopupMenuParams>();
        if (!notice || !f_IsOpen()) return PageWith::UI_OPEN(oData);
        const auto saysSo = [&](const auto& other) { return other.mContent == notice->mContent; };
        if (!saysSo(f_Param()) && std::ranges::none_of(waiting_, saysSo)) waiting_.push_back(*notice);
    }
    void UI_CLOSE(const Value& oData) override {
        PageWith::UI_CLOSE(oData);
        waiting_.clear();  // or they were for somebody else
    }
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
    void agree() { finish(f_Param().mBtn1ClickHandle); }
    void finish(const Callback<>& answer) {
        const auto waiting = std::exchange(waiting_, {});
        f_Close();
        answer();
        for (const auto& next : waiting) f_OpenPage(next);
    }

    std::vector<TopPopupMenuParams> waiting_;
    double openedAt_ = 0;
};

const PageOf<TopPopupMenuPage> page(TopPopupMenuParams::page, UIPlace::AboveAll);
}  // namespace

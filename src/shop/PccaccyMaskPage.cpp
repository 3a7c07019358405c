#include <limits>

#include "core/ui/UIFramwork.h"
#include "engine/MainLoop.h"
#include "shop/PccaccyMaskParam.h"

namespace {
// Keeps the player from touching anything while a payment is confirmed.
class PccaccyMaskPage : public PageWith<PccaccyMaskParam> {
    void f_CustomAwake() override {
        _NeedCloseSound = false;
        MainLoop::instance().everyFrame("the pay mask", {this, &PccaccyMaskPage::checkTime});
    }
    void f_RegEvent() override {
        const auto& [showTip, showTime] = f_Param();
        f_SetText("ShowTip", showTip);
        until_ =
            showTime > 0 ? MainLoop::instance().realTime() + showTime : std::numeric_limits<double>::max();
    }
    void checkTime() {
        if (f_IsOpen() && MainLoop::instance().realTime() >= until_) f_Close();
    }

    double until_ = 0;  // by the player's clock: the game may stand still
};

const PageOf<PccaccyMaskPage> page(PccaccyMaskParam::page, UIPlace::AboveAll);
}  // namespace

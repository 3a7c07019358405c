#include <limits>

#include "core/ui/UIFramwork.h"
#include "engine/MainLoop.h"
#include "shop/PccaccyMaskParam.h"

namespace {
// Keeps the player from touching anything while a payment is confirmed.
class PccaccyMaskPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override {
        UIFramwork::UI_OPEN(oData);
        const auto [showTip, showTime] = oData.valueOr(PccaccyMaskParam{});
        f_SetText("ShowTip", showTip);
        until_ =
            showTime > 0 ? MainLoop::instance().realTime() + showTime : std::numeric_limits<double>::max();
    }

private:
    void f_CustomAwake() override {
        _NeedCloseSound = false;
        MainLoop::instance().everyFrame("the pay mask", {this, &PccaccyMaskPage::checkTime});
    }
    void checkTime() {
        if (f_IsOpen() && MainLoop::instance().realTime() >= until_) f_Close();
    }

    double until_ = 0;  // by the player's clock: the game may stand still
};

const PageOf<PccaccyMaskPage> page(UIPageName::PayMaskPage);
}  // namespace

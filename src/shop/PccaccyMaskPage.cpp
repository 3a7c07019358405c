#include "shop/PccaccyMaskPage.h"

#include <limits>

#include "engine/MainLoop.h"
#include "shop/PccaccyMaskParam.h"

void PccaccyMaskPage::f_CustomAwake() {
    _NeedCloseSound = false;
    MainLoop::instance().everyFrame("the pay mask", {this, &PccaccyMaskPage::checkTime});
}

void PccaccyMaskPage::UI_OPEN(const Value& oData) {
    UIFramwork::UI_OPEN(oData);
    const auto [showTip, showTime] = oData.valueOr(PccaccyMaskParam{});
    f_SetText("ShowTip", showTip);
    until_ = showTime > 0 ? MainLoop::instance().realTime() + showTime : std::numeric_limits<double>::max();
}

void PccaccyMaskPage::checkTime() {
    if (f_IsOpen() && MainLoop::instance().realTime() >= until_) f_Close();
}

#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "engine/Movement.h"

namespace {
// A short text in the middle of the screen. Another one that comes meanwhile isn't shown.
class LabelCenterTipPage : public PageWith<LabelCenterTipParam> {
    void UI_OPEN(const Value& oData) override {
        if (!f_IsOpen()) PageWith::UI_OPEN(oData);
    }
    void f_RegEvent() override {
        f_SetText("HintText", f_Param().content);
        Movement::scale(*f_GetObject("Root"), 0.6, 1, {.seconds = 0.15, .curve = Curve::Overshoot});
        f_After(0.8F, &LabelCenterTipPage::f_Close);
    }
};

const PageOf<LabelCenterTipPage> page(LabelCenterTipParam::page, UIPlace::AboveAll);
}  // namespace

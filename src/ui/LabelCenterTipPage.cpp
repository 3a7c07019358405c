#include "core/ui/UIFramwork.h"
#include "engine/Movement.h"

namespace {
// A short text in the middle of the screen, one at a time.
class LabelCenterTipPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override {
        if (f_IsOpen()) return;
        UIFramwork::UI_OPEN(oData);
        f_SetText("HintText", oData.valueOr(std::string()));
        Movement::scale(*f_GetObject("Root"), 0.6, 1, {.seconds = 0.15, .curve = Curve::Overshoot});
        f_After(0.8F, &LabelCenterTipPage::f_Close);
    }
};

const PageOf<LabelCenterTipPage> page(UIPageName::LabelCenterTipPage);
}  // namespace

#include "ui/LabelCenterTipPage.h"

#include "engine/Movement.h"

void LabelCenterTipPage::UI_OPEN(const Value& oData) {
    if (f_IsOpen()) return;
    UIFramwork::UI_OPEN(oData);
    f_SetText("HintText", oData.valueOr(std::string()));
    Movement::scale(*f_GetObject("Root"), 0.6, 1, {.seconds = 0.15, .curve = Curve::Overshoot});
    f_After(0.8F, &LabelCenterTipPage::f_Close);
}

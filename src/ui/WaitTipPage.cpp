#include "ui/WaitTipPage.h"

#include "core/ui/CommonParams.h"

void WaitTipPage::f_CustomAwake() {
    _NeedCloseSound = false;
    f_SetActive("DelayShowItem", false);
}

// Most answers come so soon that the player needn't see it.
void WaitTipPage::UI_OPEN(const Value& oData) {
    UIFramwork::UI_OPEN(oData);
    if (f_Param<WaitTipParam>(oData).isForce)
        show();
    else
        f_After(1, &WaitTipPage::show);
}

void WaitTipPage::UI_CLOSE(const Value& oData) {
    UIFramwork::UI_CLOSE(oData);
    f_SetActive("DelayShowItem", false);
}

#include "shop/PccaccyTipPage.h"

#include "core/ui/UIPageName.h"

void PccaccyTipPage::f_CustomAwake() {
    constexpr int kRecharge = 2;  // the tab
    f_RegClickEvent({{"BtnClose", &PccaccyTipPage::f_Close},
                     {"BtnPay", &PccaccyTipPage::f_OpenOver, UIPageName::ShowVip, Value(kRecharge)}});
}

void PccaccyTipPage::UI_OPEN(const Value& oData) {
    UIFramwork::UI_OPEN(oData);
    f_SetText("Content", oData.valueOr(std::string()));
}

#include "core/ui/UIFramwork.h"
#include "shop/PayTipParam.h"
#include "shop/ShowVipParam.h"

namespace {
// Tells why something can't be had, and leads to where it could.
class PccaccyTipPage : public PageWith<PayTipParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnPay", &PccaccyTipPage::f_GoOn, ShowVipParam{EM_ShowVipTab::Recharge}}});
    }
    void f_Show() override { f_SetText("Content", f_Param().content); }
};
const PageOf<PccaccyTipPage> page(PayTipParam::page, UIPlace::AboveAll);
}  // namespace

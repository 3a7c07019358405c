#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"

namespace {
// Keeps the player from touching anything while the game waits for an answer. Who opens it closes it.
class WaitTipPage : public PageWith<WaitTipParam> {
    void f_CustomAwake() override {
        _NeedCloseSound = false;
        f_SetActive("DelayShowItem", false);
    }
    // Most answers come so soon that the player needn't see it.
    void f_RegEvent() override {
        if (f_Param().isForce)
            show();
        else
            f_After(1, &WaitTipPage::show);
    }
    void UI_CLOSE(const Value& oData) override {
        UIFramwork::UI_CLOSE(oData);
        f_SetActive("DelayShowItem", false);
    }
    void show() { f_SetActive("DelayShowItem", true); }
};

const PageOf<WaitTipPage> page(WaitTipParam::page);
}  // namespace

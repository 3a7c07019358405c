/*
 * Asks the player for a text and passes it to the handler of the button he touches. The input is
 * emptied on opening, and f_Show puts in the caller's title, hint and button labels.
 */
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/WordFilter.h"
#include "ui/LabelPopupMenuParams.h"

namespace {
// Lets the player write something, such as the notice of a guild, and hands it over without sensitive words.
class LabelPopupMenuPage : public PageWith<LabelPopupMenuParams> {
    void f_CustomAwake() override {
        // Both buttons share choose(); the pointer to member says which handler of the params to
        // call.
        f_RegClickEvent({{"Btn1", &LabelPopupMenuPage::choose, &LabelPopupMenuParams::BtnHandle1},
                         {"Btn2", &LabelPopupMenuPage::choose, &LabelPopupMenuParams::BtnHandle2}});
    }
    void f_RegEvent() override { f_SetText("LabelInput", ""); }
    void f_Show() override {
        f_SetText("LabelTitle", f_Param().LabelTitel);
        f_Set("LabelInput", "placeholder", f_Param().DefaultLabel);
        f_SetText("Btn1", f_Param().BtnLabel1);
        f_SetText("Btn2", f_Param().BtnLabel2);
    }
    void choose(LabelPopupMenuParams::Handle LabelPopupMenuParams::*handle) {
        const auto text = f_Trimmed(f_GetObject("LabelInput")->text());
        // Forbidden words stop either button: the page stays open with the text, and no handler
        // runs.
        if (!DataPool::m_BlockWordPool->f_CheckValidity(text))
            return Ui_Trip("Không được chứa ký tự nhạy cảm");
        // The page closes before the handler runs, so f_Param() must still hold after f_Close.
        if (f_Param().AutoClose) f_Close();
        (f_Param().*handle)(text);
    }
};

const PageOf<LabelPopupMenuPage> page(LabelPopupMenuParams::page, UIPlace::AboveAll);
}  // namespace

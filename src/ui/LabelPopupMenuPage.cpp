#include "ui/LabelPopupMenuPage.h"

#include "core/data/DataPool.h"
#include "core/ui/UIFeedback.h"
#include "core/util/WordFilter.h"

namespace {
std::string trimmed(const std::string& text) {
    const auto from = text.find_first_not_of(" \t\n");
    return from == text.npos ? "" : text.substr(from, text.find_last_not_of(" \t\n") - from + 1);
}
}  // namespace

void LabelPopupMenuPage::f_CustomAwake() {
    f_RegClickEvent({{"Btn1", &LabelPopupMenuPage::choose, &LabelPopupMenuParams::BtnHandle1},
                     {"Btn2", &LabelPopupMenuPage::choose, &LabelPopupMenuParams::BtnHandle2}});
}

void LabelPopupMenuPage::UI_OPEN(const Value& oData) {
    mParam = f_Param<LabelPopupMenuParams>(oData);
    UIFramwork::UI_OPEN(oData);
    f_SetText("LabelTitle", mParam.LabelTitel);
    f_SetText("LabelInput", "");
    f_Set("LabelInput", "placeholder", mParam.DefaultLabel);
    f_SetText("Btn1", mParam.BtnLabel1);
    f_SetText("Btn2", mParam.BtnLabel2);
}

void LabelPopupMenuPage::choose(LabelPopupMenuParams::Handle LabelPopupMenuParams::*handle) {
    auto text = trimmed(f_GetObject("LabelInput")->text());
    if (!DataPool::m_BlockWordPool->f_CheckValidity(text)) {
        Ui_Trip("Không được chứa ký tự nhạy cảm");
        return f_SetText("LabelInput", text);
    }
    const auto called = mParam.*handle;
    if (mParam.AutoClose) f_Close();
    called(text);
}

#include "ui/PopupMenuPage.h"

void PopupMenuPage::f_CustomAwake() {
    f_RegClickEvent({{"Btn1", &PopupMenuPage::chooseFirst},
                     {"Btn2", &PopupMenuPage::chooseSecond},
                     {"MaskClose", &PopupMenuPage::touchBeside}});
}

void PopupMenuPage::f_Ask(const PopupMenuParams& param) {
    mParam = param;
    UIFramwork::UI_OPEN({});
    // TODO(dungeon): tell the guidance that this page is open, and give it back its button afterwards.
    f_SetText("Title", mParam.mTitle);
    f_SetText("Content", mParam.mContent);
    f_SetText("Btn1", mParam.mBtn1Label);
    f_SetText("Btn2", mParam.mBtn2Label);
    f_SetActive("Toggle", mParam.mSaveParam);
}

void PopupMenuPage::chooseFirst() {
    if (mParam.mSaveParam)
        LocalDataTools::f_SetLocalData(*mParam.mSaveParam, f_GetObject("Toggle")->isOn("checked"));
    finish(mParam.mBtn1ClickHandle);
}

// A question has to be answered; a notice may be waved away.
void PopupMenuPage::touchBeside() {
    if (mParam.mBtn2Label.empty()) finish(mParam.mBtn1ClickHandle);
}

// It closes first, for the answer may open it again with the next question.
void PopupMenuPage::finish(Callback<> answer) {
    f_Close();
    answer();
}

static const PageOf<PopupMenuPage> page(UIPageName::PopupMenuPage);

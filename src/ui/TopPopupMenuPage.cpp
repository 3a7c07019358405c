#include "ui/TopPopupMenuPage.h"

#include "engine/Application.h"

void TopPopupMenuPage::f_CustomAwake() { f_RegClickEvent("Btn1", &TopPopupMenuPage::finish); }

void TopPopupMenuPage::UI_OPEN(const Value& oData) {
    mParam = f_Param<TopPopupMenuParams>(oData);
    UIFramwork::UI_OPEN(oData);
    // TODO(dungeon): tell the guidance that this page is open.
    f_SetText("Title", mParam.mTitle);
    f_SetText("Content", mParam.mContent);
    f_SetText("Btn1", mParam.mBtn1Label);
    CurrentCountDown = mParam.mForceQuitInterval;
    if (CurrentCountDown > -1) f_Every(1, &TopPopupMenuPage::countDown);
}

void TopPopupMenuPage::countDown() {
    f_SetText("Btn1", fmt::format("{}({})", mParam.mBtn1Label, static_cast<int>(CurrentCountDown)));
    CurrentCountDown -= 1;
    if (CurrentCountDown <= 0) Application::instance().quit();
}

void TopPopupMenuPage::finish() {
    f_Close();
    const auto answer = mParam.mBtn1ClickHandle;
    answer();
}

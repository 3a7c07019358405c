#include "ui/TopPopupMenuPage.h"

#include "engine/Application.h"
#include "framework/util/MessageBox.h"

void TopPopupMenuPage::f_CustomAwake() { f_RegClickEvent("Btn1", &TopPopupMenuPage::finish); }

void TopPopupMenuPage::UI_OPEN(const Value& oData) {
    UIFramwork::UI_OPEN(oData);
    const auto* param = oData.get<TopPopupMenuParams>();
    if (!param) return MessageBox::ASSERT("TopPopupMenuPage phải truyền vào thông số TopPopupMenuParams");
    // TODO(dungeon): tell the guidance that this page is open.
    mParam = *param;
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

#include "ui/UserInfoPage.h"

#include "ui/SystemInfoPanel.h"
#include "ui/UserInfoPanel.h"

void UserInfoPage::f_CustomAwake() {
    f_RegClickEvent({{"BtnBlackBg", &UserInfoPage::f_Close}, {"BtnClose", &UserInfoPage::f_Close}});
    f_AddTab<UserInfoPanel>("BtnUserInfo", "UserInfoObj");
    f_AddTab<SystemInfoPanel>("BtnSystemSet", "SystemInfoObj");
}

void UserInfoPage::UI_OPEN(const Value& oData) {
    UIFramwork::UI_OPEN(oData);
    f_OpenTab(0);
}

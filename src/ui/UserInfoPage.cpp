#include "core/ui/UIFramwork.h"
#include "ui/PageNames.h"
#include "ui/SystemInfoPanel.h"
#include "ui/UserInfoPanel.h"

namespace {
// The player's own card: who he is, what his hero wears, and behind the second tab the settings.
class UserInfoPage : public UIFramwork {
    void f_CustomAwake() override {
        f_AddTab<UserInfoPanel>("BtnUserInfo", "UserInfoObj");
        f_AddTab<SystemInfoPanel>("BtnSystemSet", "SystemInfoObj");
    }
};

const PageOf<UserInfoPage> page(UIPageName::UserInfoPage);
}  // namespace

#pragma once
#include "core/ui/UIFramwork.h"

// The player's own card: who he is, what his hero wears, and behind the second tab the settings.
class UserInfoPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
};

#pragma once
#include <string>

#include "core/ui/UIFramwork.h"

// The first thing that the player sees, for a second.
class ShowLogoPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void f_InuptShowLogPW(int digit);
    void goOn();

    std::string showLogPW;
};

#pragma once
#include "core/ui/UIFramwork.h"

// Takes what the player has to say to the makers of the game.
class BugReportPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void send();
};

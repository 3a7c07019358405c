#pragma once
#include "core/ui/SubPanelBase.h"

// Shows the player how much stronger or weaker his lineup has become. It lives with the main menu, and
// watches from there what he does on other pages.
class FightPowerWatch : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_RegEvent() override;
    void remember();
    void hear(const Value& isNews);
    void look();

    int timer_ = 0;
};

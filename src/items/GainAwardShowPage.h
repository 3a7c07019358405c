#pragma once
#include "core/ui/UIFramwork.h"

// Shows the player what he has just got.
class GainAwardShowPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;  // with an AwardList

private:
    void f_CustomAwake() override;
};

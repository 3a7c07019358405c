#pragma once
#include "core/ui/UIFramwork.h"

// Tells the player what he is short of, and leads to where it is sold.
class PccaccyTipPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;  // with the text

private:
    void f_CustomAwake() override;
};

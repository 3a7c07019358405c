#pragma once
#include "core/ui/UIFramwork.h"

// Keeps the player from touching anything while a payment is confirmed.
class PccaccyMaskPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void checkTime();

    double until_ = 0;  // by the player's clock: the game may stand still
};

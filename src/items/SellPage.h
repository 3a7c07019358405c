#pragma once
#include "core/ui/UIFramwork.h"
#include "items/SellParam.h"

// Asks the player how many of a thing he wants to sell.
class SellPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    int buyCount() const;
    void countChanged();
    void showPrice();
    void confirm();

    std::optional<SellParam> param_;
};

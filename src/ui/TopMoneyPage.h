#pragma once
#include "core/ui/UIFramwork.h"

// How much the player has of the currencies that count on the page below.
class TopMoneyPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;  // with their numbers, or again with those from before

private:
    void f_CustomAwake() override { _NeedCloseSound = false; }
    void refresh();
    void showMoney(UIPart& pill, int type);

    std::vector<int> listMoneyType;
};

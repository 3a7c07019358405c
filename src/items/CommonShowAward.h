#pragma once
#include "core/ui/UIFramwork.h"
#include "items/CommonShowAwardParam.h"

// A list of what can be won, and for what.
class CommonShowAward : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void showRow(UIPart& cell, const CommonShowAwardParam::Row& row);
};

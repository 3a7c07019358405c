#pragma once
#include "core/ui/UIFramwork.h"

// A list of things, with what each is good for.
class ItemsShowPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void showItem(UIPart& cell, const ResourceCommonDT& item);
};

#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"

// Opens boxes out of which the player takes one of several things.
class SelectAward : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;  // with the BaseGoodsPoolDT of the boxes

private:
    void f_CustomAwake() override;
    void showAward(UIPart& cell, const ResourceCommonDT& award, int index);
    void choose(int index) { chosen = index; }
    void confirm();
    void opened();

    static constexpr int kNone = -1;
    std::int64_t boxes = 0;
    int chosen = kNone;
};

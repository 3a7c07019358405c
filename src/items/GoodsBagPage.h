#pragma once
#include "core/ui/UIFramwork.h"

struct BaseGoodsPoolDT;

// What the player carries. He uses it up here, or goes where it is of use.
class GoodsBagPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;
    void UI_UNHOLD(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void showList();
    void showGoods(UIPart& cell, const BaseGoodsPoolDT& stack);
    void choose(std::int64_t stack);
    void use(std::int64_t stack, int count);
    void used();
};

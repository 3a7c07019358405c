#include "core/ui/UIFramwork.h"
#include "items/CommonShowAwardParam.h"

namespace {
// A list of what can be won, and for what.
class CommonShowAward : public PageWith<CommonShowAwardParam> {
    void f_RegEvent() override { f_GetObject("ItemParam")->scrollTo(0); }
    void f_Show() override { f_Fill("ItemParam", f_Param().rows, &CommonShowAward::showRow); }
    void showRow(UIPart& cell, const CommonShowAwardParam::Row& row) {
        cell.f_SetText("Index", row.title);
        cell.f_SetResources("Grid", row.awards);
    }
};

const PageOf<CommonShowAward> page(CommonShowAwardParam::page, UIPlace::AboveAll);
}  // namespace

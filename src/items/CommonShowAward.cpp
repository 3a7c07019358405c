#include "core/ui/UIFramwork.h"
#include "items/CommonShowAwardParam.h"

namespace {
// A list of what can be won, and for what.
class CommonShowAward : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override {
        const auto& param = f_Param<CommonShowAwardParam>(oData);
        UIFramwork::UI_OPEN(oData);
        f_Fill("ItemParam", param.rows, &CommonShowAward::showRow);
        f_GetObject("ItemParam")->scrollTo(0);
    }

private:
    void f_CustomAwake() override {
        f_RegClickEvent({{"MaskClose", &CommonShowAward::f_Close}, {"Close", &CommonShowAward::f_Close}});
    }
    void showRow(UIPart& cell, const CommonShowAwardParam::Row& row) {
        cell.f_SetText("Index", row.title);
        cell.f_SetResources("Grid", row.awards);
    }
};

const PageOf<CommonShowAward> page(UIPageName::CommonShowAward);
}  // namespace

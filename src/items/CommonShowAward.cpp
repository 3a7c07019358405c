#include "items/CommonShowAward.h"

void CommonShowAward::f_CustomAwake() {
    f_RegClickEvent({{"MaskClose", &CommonShowAward::f_Close}, {"Close", &CommonShowAward::f_Close}});
}

void CommonShowAward::UI_OPEN(const Value& oData) {
    const auto& param = f_Param<CommonShowAwardParam>(oData);
    UIFramwork::UI_OPEN(oData);
    f_Fill("ItemParam", param.rows, &CommonShowAward::showRow);
    f_GetObject("ItemParam")->scrollTo(0);
}

void CommonShowAward::showRow(UIPart& cell, const CommonShowAwardParam::Row& row) {
    cell.f_SetText("Index", row.title);
    cell.f_SetResources("Grid", row.awards);
}

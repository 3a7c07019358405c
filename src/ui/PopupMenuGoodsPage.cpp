#include "ui/PopupMenuGoodsPage.h"

#include "ui/PopupMenuGoodsParams.h"

void PopupMenuGoodsPage::UI_OPEN(const Value& oData) {
    const auto& param = f_Param<PopupMenuGoodsParams>(oData);
    f_Ask(param);
    f_SetResource("AwardTipShowItem", param.mResourceData);
    f_SetText("Content2", param.mContent2);
}

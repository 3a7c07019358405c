#include "items/ItemsShowPage.h"

#include "core/ui/UITexts.h"
#include "items/ItemsShowParam.h"

void ItemsShowPage::f_CustomAwake() {
    f_RegClickEvent({{"MaskClose", &ItemsShowPage::f_Close}, {"BtnClose", &ItemsShowPage::f_Close}});
}

void ItemsShowPage::UI_OPEN(const Value& oData) {
    const auto& param = f_Param<ItemsShowParam>(oData);
    UIFramwork::UI_OPEN(oData);
    f_SetText("Title", param.m_title);
    f_Fill("ItemParent", param.m_listItem, &ItemsShowPage::showItem);
    f_GetObject("ItemParent")->scrollTo(0);
}

void ItemsShowPage::showItem(UIPart& cell, const ResourceCommonDT& item) {
    cell.f_SetResource("SprHead", item);
    cell.f_SetText("GoodName", f_GetImporentForName(item.mImportant, item.mName));
    cell.f_SetText("GoodDes", item.mDesc);
}

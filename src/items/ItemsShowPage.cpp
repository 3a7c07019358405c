#include "core/ui/UIFramwork.h"
#include "items/ItemsShowParam.h"

namespace {
// A list of things, with what each is good for.
class ItemsShowPage : public PageWith<ItemsShowParam> {
    void f_RegEvent() override { f_GetObject("ItemParent")->scrollTo(0); }
    void f_Show() override {
        f_SetText("Title", f_Param().m_title);
        f_Fill("ItemParent", f_Param().m_listItem, &ItemsShowPage::showItem);
    }
    void showItem(UIPart& cell, const ResourceCommonDT& item) {
        cell.f_SetResource("SprHead", item);
        cell.f_SetText("GoodDes", item.mDesc);
    }
};

const PageOf<ItemsShowPage> page(ItemsShowParam::page, UIPlace::AboveAll);
}  // namespace

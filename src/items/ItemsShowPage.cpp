#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "items/ItemsShowParam.h"

namespace {
// A list of things, with what each is good for.
class ItemsShowPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override {
        const auto& param = f_Param<ItemsShowParam>(oData);
        UIFramwork::UI_OPEN(oData);
        f_SetText("Title", param.m_title);
        f_Fill("ItemParent", param.m_listItem, &ItemsShowPage::showItem);
        f_GetObject("ItemParent")->scrollTo(0);
    }

private:
    void f_CustomAwake() override {
        f_RegClickEvent({{"MaskClose", &ItemsShowPage::f_Close}, {"BtnClose", &ItemsShowPage::f_Close}});
    }
    void showItem(UIPart& cell, const ResourceCommonDT& item) {
        cell.f_SetResource("SprHead", item);
        cell.f_SetText("GoodName", f_GetImporentForName(item.mImportant, item.mName));
        cell.f_SetText("GoodDes", item.mDesc);
    }
};

const PageOf<ItemsShowPage> page(UIPageName::ItemsShowPage);
}  // namespace

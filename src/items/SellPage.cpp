/*
 * Asks for a number of things to sell and shows the price that it brings. Each change of the
 * number goes through countChanged, which tells of a number out of range and then runs f_Show
 * again to bring price and button up to date. The page sells nothing itself: confirm hands the
 * number to the caller's callback.
 */
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "items/SellParam.h"

namespace {
// Asks the player how many of a thing he wants to sell.
class SellPage : public PageWith<SellParam> {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnConfirmBuy", &SellPage::confirm);
        f_RegInputEvent("InputBuyCount", InputEvent::Change, &SellPage::countChanged);
    }
    void f_RegEvent() override { f_Set("InputBuyCount", "value", 1); }
    void f_Show() override {
        const auto& resource = f_Param().resource;
        f_SetResource("SpriteIcon", resource);
        f_SetText("LabelName", f_GetImporentForName(resource.mImportant, resource.mName));
        f_SetText("LabelHasCount", f_GetHeldText(resource));
        // The limit is asked for again at each showing, so it can follow what the player holds.
        f_Set("InputBuyCount", "maximum", f_Param().most());
        f_SetSprite("LabelPrice", f_GetMoneySpriteName(f_Param().moneyType));
        // Multiplied in 64 bits: 100,000 things at 50,000 each make 5,000,000,000, which an int
        // can't hold.
        f_SetText("LabelPrice", std::int64_t{count()} * f_Param().SellNum);
        f_SetWhyNot("BtnConfirmBuy", count() ? "" : "Hãy chọn số lượng muốn bán");
    }
    int count() const { return static_cast<int>(f_GetObject("InputBuyCount")->number("value")); }
    void countChanged() {
        // The messages go by "wanted", while price and sale go by "value", which count reads.
        const auto wanted = f_GetObject("InputBuyCount")->number("wanted");
        if (wanted <= 0) Ui_Trip("Số lượng bán không thể ít hơn 0");
        if (wanted > f_Param().most()) Ui_Trip("Không thể bán nhiều hơn số lượng có");
        f_Show();
    }
    void confirm() {
        f_Close();
        f_Param().onConfirmBuyCallback(count());
    }
};

const PageOf<SellPage> page(SellParam::page, UIPlace::AboveAll);
}  // namespace

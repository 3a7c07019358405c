#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "items/SellParam.h"

namespace {
// Asks the player how many of a thing he wants to sell.
class SellPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override {
        param_ = f_Param<SellParam>(oData);
        UIFramwork::UI_OPEN(oData);
        const auto& resource = param_->resource;
        f_SetResource("SpriteIcon", resource);
        f_SetText("LabelName", f_GetImporentForName(resource.mImportant, resource.mName));
        f_SetText("LabelHasCount",
                  fmt::format("{}{}", tr(1661), f_GetGoodNum(resource.mResourceType, resource.mResourceId)));
        f_SetSprite("LabelPrice", f_GetMoneySpriteName(param_->moneyType));
        f_Set("InputBuyCount", "maximum", resource.mResourceNum);
        f_Set("InputBuyCount", "value", 1);
        showPrice();
    }

private:
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnBlack", &SellPage::f_Close},
                         {"BtnCancelBuy", &SellPage::f_Close},
                         {"BtnConfirmBuy", &SellPage::confirm}});
        f_RegInputEvent("InputBuyCount", InputEvent::Change, &SellPage::countChanged);
    }
    int buyCount() const { return static_cast<int>(f_GetObject("InputBuyCount")->number("value")); }
    void countChanged() {
        const auto wanted = f_GetObject("InputBuyCount")->number("wanted");
        if (wanted <= 0) Ui_Trip("Số lượng bán không thể ít hơn 0");
        if (wanted > param_->resource.mResourceNum) Ui_Trip("Không thể bán nhiều hơn số lượng có");
        showPrice();
    }
    void showPrice() { f_SetText("LabelPrice", std::int64_t{buyCount()} * param_->SellNum); }
    void confirm() {
        const int count = buyCount();
        f_Close();
        param_->onConfirmBuyCallback(count);
    }

    std::optional<SellParam> param_;
};

const PageOf<SellPage> page(UIPageName::SellPage);
}  // namespace

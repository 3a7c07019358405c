#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"

namespace {
// How much the player has of the currencies that count on the page below.
class TopMoneyPage : public UIFramwork {
public:
    // with their numbers, or again with those from before
    void UI_OPEN(const Value& oData) override {
        constexpr std::size_t kRoom = 5;
        UIFramwork::UI_OPEN(oData);
        if (const auto* param = oData.get<TopMoneyParam>()) listMoneyType = param->types;
        if (listMoneyType.size() > kRoom) {
            logWarning("Chỉ có thể hiển thị tối đa 5 UI tiền tệ");
            listMoneyType.resize(kRoom);
        }
        f_AddListener(UIMessageDef::UI_UPDATE_USERINFOR, &TopMoneyPage::refresh);
        refresh();
    }

private:
    void f_CustomAwake() override { _NeedCloseSound = false; }
    void refresh() { f_Fill("MoneyGrid", listMoneyType, &TopMoneyPage::showMoney); }
    void showMoney(UIPart& pill, int type) {
        pill.f_SetSprite("", f_GetMoneySpriteName(type));
        pill.f_SetText("", f_CountToChineseStr(f_GetMoneyNum(type)));
    }

    std::vector<int> listMoneyType;
};

const PageOf<TopMoneyPage> page(UIPageName::TopMoneyPage);
}  // namespace

#include "ui/TopMoneyPage.h"

#include "core/ui/CommonParams.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"

void TopMoneyPage::UI_OPEN(const Value& oData) {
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

void TopMoneyPage::refresh() { f_Fill("MoneyGrid", listMoneyType, &TopMoneyPage::showMoney); }

void TopMoneyPage::showMoney(UIPart& pill, int type) {
    pill.f_SetSprite("", f_GetMoneySpriteName(type));
    pill.f_SetText("", f_CountToChineseStr(f_GetMoneyNum(type)));
}

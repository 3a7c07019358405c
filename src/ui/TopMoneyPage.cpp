/*
 * Fills a grid with a pill for each currency type in the page's parameter, showing its sprite and
 * the formatted amount. The page registers for UI_UPDATE_USERINFOR, and f_Show reads the amounts
 * afresh on each run.
 */
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"

namespace {
// How much the player has of the currencies that count on the page below.
class TopMoneyPage : public PageWith<TopMoneyParam> {
    void f_CustomAwake() override {
        _NeedCloseSound = false;
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void f_Show() override {
        constexpr std::size_t kRoom = 5;
        // A copy, so that cutting 7 types to 5 leaves the parameter whole.
        auto types = f_Param().types;
        if (types.size() > kRoom) {
            logWarning("Chỉ có thể hiển thị tối đa 5 UI tiền tệ");
            types.resize(kRoom);
        }
        f_Fill("MoneyGrid", std::move(types), &TopMoneyPage::showMoney);
    }
    void showMoney(UIPart& pill, int type) {
        pill.f_SetSprite("", f_GetMoneySpriteName(type));
        pill.f_SetText("", f_CountToChineseStr(f_GetMoneyNum(type)));
    }
};

const PageOf<TopMoneyPage> page(TopMoneyParam::page, UIPlace::AboveAll);
}  // namespace

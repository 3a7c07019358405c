#include "items/SelectAward.h"

#include "core/data/AwardTexts.h"
#include "core/data/DataPool.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "items/BaseGoodsPool.h"

void SelectAward::f_CustomAwake() {
    f_RegClickEvent({{"Sprite", &SelectAward::f_Close},
                     {"BtnClose", &SelectAward::f_Close},
                     {"SucBtn", &SelectAward::confirm}});
}

void SelectAward::UI_OPEN(const Value& oData) {
    const auto& stack = f_Param<BaseGoodsPoolDT>(oData);
    UIFramwork::UI_OPEN(oData);
    boxes = stack.iId;
    chosen = kNone;
    const auto* box = stack.m_BaseGoodsDT();
    f_SetText("BoxName", box->szName);
    f_SetText("OwnNum", fmt::format("Có: {}", int{stack.m_iNum}));
    f_Set("Num", "maximum", int{stack.m_iNum});
    f_Set("Num", "value", 1);
    f_Fill("GoodsItemParent", f_GetAwardPoolDTByAwardId(box->iEffectData), &SelectAward::showAward);
    f_GetObject("GoodsItemParent")->scrollTo(0);
}

void SelectAward::showAward(UIPart& cell, const ResourceCommonDT& award, int index) {
    cell.f_SetResource("Icon", award);
    cell.f_Set("Case", "checked", index == chosen);
    cell.f_RegInputEvent("Case", InputEvent::Change, &SelectAward::choose, index);
}

void SelectAward::confirm() {
    if (chosen == kNone) return Ui_Trip("Chưa chọn vật phẩm");
    const int count = static_cast<int>(f_GetObject("Num")->number("value"));
    DataPool::m_BaseGoodsPool->f_Use(boxes, count, chosen + 1, f_Answer(&SelectAward::opened));
}

void SelectAward::opened() {
    f_Close();
    uiMessages().f_Broadcast(UIMessageDef::UI_UpdateGoodsBag);
    DataPool::m_AwardPool->f_ShowGains();
}

/*
 * Lets the player tick one award out of a box's pool and open a number of such boxes for it. The
 * parameter holds the id of the stack, which is looked up anew whenever the page is shown. Ticking
 * an award stores its index in chosen, confirm sends that with the number of boxes, and opened
 * runs on the answer to close the page and show the gains.
 */
#include "core/data/AwardTexts.h"
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "equipment/EquipManageParam.h"
#include "equipment/TreasureManageParam.h"
#include "heroes/CardBox.h"
#include "items/BaseGoodsPool.h"
#include "items/SelectAwardParam.h"

namespace {
// Heroes, equipment and treasures have pages of their own.
PageCall pageOf(const ResourceCommonDT& thing) {
    switch (thing.mResourceType) {
        case EM_ResourceType::Card:
            return f_GetCardBox(thing.mResourceId, CardBoxOpenType::SelectAward);
        case EM_ResourceType::Equip:
            return EquipManageParam{EquipPool::f_GetFresh(thing.mResourceId)};
        case EM_ResourceType::Treasure:
            return TreasureManageParam{TreasurePool::f_GetFresh(thing.mResourceId)};
        default:
            // An empty call makes showAward leave the icon without a click handler.
            return {};
    }
}

// Opens boxes out of which the player takes one of several things.
class SelectAward : public PageWith<SelectAwardParam> {
    void f_CustomAwake() override { f_RegClickEvent("SucBtn", &SelectAward::confirm); }
    void f_RegEvent() override {
        // An index left from another box would tick, and could send, a choice that the player
        // didn't make here.
        chosen = kNone;
        f_Set("Num", "value", 1);
        f_GetObject("GoodsItemParent")->scrollTo(0);
    }
    void f_Show() override {
        // Without the stack or its table row there is nothing to choose from, so the page closes
        // before it fills anything.
        const auto* stack = DataPool::m_BaseGoodsPool->f_GetForId(f_Param().boxes);
        const auto box = stack ? stack->m_BaseGoodsDT() : nullptr;
        if (!box) return f_Close();
        f_SetText("BoxName", box->szName);
        f_SetText("OwnNum", fmt::format("Có: {}", dotted(stack->m_iNum)));
        f_Set("Num", "maximum", int{stack->m_iNum});
        f_SetWhyNot("SucBtn", chosen == kNone ? "Chưa chọn vật phẩm" : "");
        f_Fill("GoodsItemParent", f_GetAwardPoolDTByAwardId(box->iEffectData), &SelectAward::showAward);
    }
    void showAward(UIPart& cell, const ResourceCommonDT& award, int index) {
        cell.f_SetResource("Icon", award);
        if (const auto page = pageOf(award)) cell.f_RegClickEvent("Icon", &SelectAward::f_OpenOver, page);
        // The tick is set from chosen, so filling the list again keeps the player's choice.
        cell.f_Set("Case", "checked", index == chosen);
        cell.f_RegInputEvent("Case", InputEvent::Change, &SelectAward::choose, index);
    }
    void choose(int index) {
        chosen = index;
        f_SetWhyNot("SucBtn", "");
    }
    void confirm() {
        const int count = static_cast<int>(f_GetObject("Num")->number("value"));
        // The choice is sent counted from 1: the third award has index 2 and goes out as 3.
        // UseGoodOnekeyPage passes 0 there for goods without a choice.
        DataPool::m_BaseGoodsPool->f_Use(f_Param().boxes, count, chosen + 1, f_Answer(&SelectAward::opened));
    }
    void opened() {
        f_Close();
        uiMessages().f_Broadcast(UIMessageDef::UI_UpdateGoodsBag);
        DataPool::m_AwardPool->f_ShowGains();
    }

    static constexpr int kNone = -1;
    int chosen = kNone;
};

const PageOf<SelectAward> page(SelectAwardParam::page);
}  // namespace

#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "equipment/EquipFragmentPool.h"
#include "equipment/EquipManageParam.h"
#include "equipment/GearBagPanel.h"
#include "items/GainEquipShowParam.h"
#include "items/GetWayPageParam.h"
#include "ui/MutiOperateParam.h"

namespace {
using enum EM_ReddotMsgType;

using EquipBagPanel = GearBagPanel<DataPool::m_EquipPool, EquipManageParam, EquipBagNewGoods>;

// Fragments, which make pieces.
class EquipFragmentPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_RegEvent() override {
        f_GetObject("FragmentItemParent")->scrollTo(0);
        DataPool::m_ReddotMessagePool->f_MsgSet(EquipFragmentBagNewGoods, 0);
    }
    void f_Show() override {
        auto& pool = *DataPool::m_EquipFragmentPool;
        pool.f_SortList();
        f_Fill("FragmentItemParent", pool.f_GetAll(), &EquipFragmentPanel::showFragment);
        f_SetActive("NoHave", pool.f_Count() == 0);
    }
    void showFragment(UIPart& cell, const EquipFragmentPoolDT& stack) {
        const ResourceCommonDT fragment(EM_ResourceType::EquipFragment, stack.m_iTempleteId, 0);
        const int bond = stack.m_EquipFragmentsDT() ? stack.m_EquipFragmentsDT()->iBondNum : 0;
        cell.f_SetResource("Icon", fragment);
        cell.f_SetText("Num", fmt::format("{}/{}", stack.m_iNum, bond));
        cell.f_Set("Num", "value", bond ? double(stack.m_iNum) / bond : 0);
        cell.f_SetActive("BtnSynthesis", stack.f_IsEnough());
        cell.f_SetActive("BtnGet", !stack.f_IsEnough());
        cell.f_RegClickEvent("BtnSynthesis", &EquipFragmentPanel::choose, stack.iId);
        cell.f_RegClickEvent("BtnGet", &EquipFragmentPanel::find, int{stack.m_iTempleteId});
    }
    void choose(std::int64_t id) {
        const auto* stack = DataPool::m_EquipFragmentPool->f_GetForId(id);
        if (!stack || !stack->f_IsEnough()) return f_Show();
        const int fragment = stack->m_iTempleteId,
                  most = stack->m_iNum / stack->m_EquipFragmentsDT()->iBondNum;
        if (most == 1) return compose(fragment, 1);
        f_OpenPage(MutiOperateParam{
            .title = "Ghép trang bị",
            .mResourceData = {EM_ResourceType::EquipFragment, fragment, stack->m_iNum},
            .canUserTimes = most,
            .onConfirmOperateCallback = f_Later<int>(&EquipFragmentPanel::compose, fragment)});
    }
    void compose(int fragment, int count) {
        DataPool::m_EquipFragmentPool->f_Synthesis(fragment, count,
                                                   f_Answer(&EquipFragmentPanel::composed, fragment, count));
    }
    void composed(int fragment, int count) {
        const int piece = tables().m_EquipFragmentsSC.f_GetSC(fragment)->iDstEquipId;
        f_OpenOver(GainEquipShowParam{EM_ResourceType::Equip, {piece}, count});
    }
    void find(int fragment) {
        RuntimeValues::mGetWayToBattleParam = {EM_GetWayToBattle::EquipBag,
                                               static_cast<int>(EM_ResourceType::EquipFragment), fragment};
        f_OpenPage(GetWayPageParam{EM_ResourceType::EquipFragment, fragment, &f_GetPage()});
    }
};

class EquipBagPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent("BackBtn", &EquipBagPage::f_Back);
        f_AddTab<EquipBagPanel>("Btn_CardPage", "CardDragObj");
        f_AddTab<EquipFragmentPanel>("Btn_FragmentPage", "FragmentDragObj");
        f_RegReddot("Btn_CardPage", {EquipBagNewGoods});
        f_RegReddot("Btn_FragmentPage", {EquipFragmentBagNewGoods, EquipBag_Fragment});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
    }
};

const PageOf<EquipBagPage> page(UIPageName::EquipBagPage);
}  // namespace

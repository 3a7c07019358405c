#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "equipment/EquipFragmentPool.h"
#include "equipment/EquipManageParam.h"
#include "equipment/GearBagPanel.h"
#include "items/FragmentPanel.h"

namespace {
using enum EM_ReddotMsgType;

using EquipBagPanel = GearBagPanel<DataPool::m_EquipPool, EquipManageParam, EquipBagNewGoods>;

constexpr FragmentKind kFragmentKind{.fragment = EM_ResourceType::EquipFragment,
                                     .whole = EM_ResourceType::Equip,
                                     .news = EquipFragmentBagNewGoods,
                                     .bag = EM_GetWayToBattle::EquipBag,
                                     .title = "Ghép trang bị"};
using EquipFragmentPanel = FragmentPanel<DataPool::m_EquipFragmentPool, kFragmentKind>;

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

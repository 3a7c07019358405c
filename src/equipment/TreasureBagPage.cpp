/*
 * Builds the bag page for treasures, with one tab for whole treasures and one for fragments. The
 * first tab is the shared gear panel bound to the treasure pool; the second fills its list from
 * the fragment pool and passes a fragment's treasure id on to the grab page. The page parameter
 * picks the tab, and the tab buttons carry the new-goods red dots.
 */
#include "core/data/AwardPool.h"
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "equipment/GearBagPanel.h"
#include "equipment/TreasureBagParam.h"
#include "equipment/TreasureFragmentPool.h"
#include "equipment/TreasureManageParam.h"
#include "pvp/GrabTreasureParams.h"

namespace {
using namespace EM_ReddotMsgType;

using TreasureBagPanel = GearBagPanel<DataPool::m_TreasurePool, TreasureManageParam, TreasureBagNewGoods>;

// Fragments, which become treasures on the page where players grab them from each other.
class TreasureFragmentPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_RegEvent() override {
        f_GetObject("FragmentItemParent")->scrollTo(0);
        DataPool::m_ReddotMessagePool->f_MsgSet(TreasureFragmentBagNewGoods, 0);
    }
    // Sorting changes the pool itself, so it has to come before the list is read for the cells.
    void f_Show() override {
        auto& pool = *DataPool::m_TreasureFragmentPool;
        pool.f_SortList();
        f_Fill("FragmentItemParent", pool.f_GetAll(), &TreasureFragmentPanel::showFragment);
        f_SetActive("NoHave", pool.f_Count() == 0);
    }
    void showFragment(UIPart& cell, const TreasureFragmentPoolDT& stack) {
        cell.f_SetResource("Icon", {EM_ResourceType::TreasureFragment, stack.m_iTempleteId, 0});
        cell.f_SetText("Num", fmt::format("Đang có: {}", int{stack.m_iNum}));
        cell.f_RegClickEvent("BtnSynthesis", &TreasureFragmentPanel::compose, stack.m_iTreasureId());
    }
    void compose(int treasure) { f_OpenOver(PageCall::f_ByName(GrabTreasureParam::page, treasure)); }
};

class TreasureBagPage : public PageWith<TreasureBagParam> {
    void f_CustomAwake() override {
        f_AddTab<TreasureBagPanel>("Btn_CardPage", "CardDragObj");
        f_AddTab<TreasureFragmentPanel>("Btn_FragmentPage", "FragmentDragObj");
        f_RegReddot("Btn_CardPage", {TreasureBagNewGoods});
        f_RegReddot("Btn_FragmentPage", {TreasureFragmentBagNewGoods});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
    }
    // The comparison yields 1 for the fragments and 0 for every other value, so an unexpected
    // parameter still opens the first tab.
    void f_RegEvent() override { f_OpenTab(f_Param().tab == 1); }
};

const PageOf<TreasureBagPage> page(TreasureBagParam::page);
}  // namespace

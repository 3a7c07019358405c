/*
 * Lists the stacks of the awakening item pool, one cell each, and lets the player open the item's
 * page or sell from a stack. A cell hands on plain numbers, not pointers: the id of the stack for
 * selling, the template id for looking. A sale goes from sell through the dialog behind SellParam
 * to sellSome, which has the pool send the request; sold then draws the page again.
 */
#include "core/data/AwardPool.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "equipment/AwakenEquipParam.h"
#include "equipment/AwakenEquipPool.h"
#include "equipment/PageNames.h"
#include "items/SellParam.h"
#include "toolkit/BagCapacity.h"

namespace {
constexpr int kCapacity = 287, kSold = 292, kNotSold = 293;

// The awakening items that the player has, to look at and to sell.
class AwakenEquipBagPage : public UIFramwork {
    void f_CustomAwake() override {
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy, eUserAttr_GodSoul});
    }
    void f_RegEvent() override {
        // Kept out of f_Show, which runs again after each sale and would throw the list back to
        // its start every time.
        f_GetObject("CardItemParent")->scrollTo(0);
        DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::AwakenBagNewGoods, 0);
    }
    void f_Show() override {
        auto& pool = *DataPool::m_AwakenEquipPool;
        // A stack whose template has no row sorts with 0, so that no missing row is read.
        pool.f_Sort([](const AwakenEquipPoolDT* stack) {
            return stack->m_AwakenEquipDT() ? stack->m_AwakenEquipDT()->iList : 0;
        });
        f_Fill("CardItemParent", pool.f_GetAll(), &AwakenEquipBagPage::showItem);
        f_SetActive("NoHave", pool.f_Count() == 0);
        f_SetBagCapacity(*this, "BagCapacity", eVip_GeneralBag, pool.f_Count(), kCapacity);
    }
    void showItem(UIPart& cell, const AwakenEquipPoolDT& stack) {
        const auto row = stack.m_AwakenEquipDT();
        cell.f_SetResource("Icon", {EM_ResourceType::AwakenEquip, stack.m_iTempleteId, stack.m_iNum});
        cell.f_SetText("Pro", row ? f_GetAwakenEquipPro(*row) : "");
        cell.f_RegClickEvent("SellBtn", &AwakenEquipBagPage::sell, std::int64_t{stack.iId});
        cell.f_RegClickEvent(&AwakenEquipBagPage::tell, int{stack.m_iTempleteId});
    }
    void tell(int item) { f_OpenPage(AwakenEquipParam{item}); }
    void sell(std::int64_t id) {
        const auto* stack = DataPool::m_AwakenEquipPool->f_GetForId(id);
        // The cell may be older than the pool. When the stack has gone or has no row, the list is
        // drawn anew instead of opening a sale.
        if (!stack || !stack->m_AwakenEquipDT()) return f_Show();
        f_OpenPage(SellParam{{EM_ResourceType::AwakenEquip, stack->m_iTempleteId, 0},
                             [id] {
                                 // Looks the stack up by id whenever it is asked, because the
                                 // pointer found above may no longer hold by then. A stack that
                                 // has gone counts as 0.
                                 const auto* stack = DataPool::m_AwakenEquipPool->f_GetForId(id);
                                 return stack ? int{stack->m_iNum} : 0;
                             },
                             eUserAttr_GodSoul,
                             stack->m_AwakenEquipDT()->iResolveCount,
                             f_Later<int>(&AwakenEquipBagPage::sellSome, id)});
    }
    void sellSome(std::int64_t id, int count) {
        DataPool::m_AwakenEquipPool->f_Sell(id, count,
                                            f_Answer(&AwakenEquipBagPage::sold, Failed{tr(kNotSold)}));
    }
    void sold() {
        Ui_Trip(tr(kSold));
        f_Show();
    }
};

const PageOf<AwakenEquipBagPage> page(UIPageName::AwakenEquipBagPage);
}  // namespace

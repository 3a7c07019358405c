#include "core/data/AwardPool.h"
#include "core/data/GameConst.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "items/BaseGoodsPool.h"
#include "items/GoodsGoto.h"
#include "items/PageNames.h"
#include "items/SelectAwardParam.h"
#include "shop/RechargePool.h"
#include "toolkit/BagCapacity.h"
#include "ui/MutiOperateParam.h"

namespace {
constexpr int kGoods = 256, kNothingChosen = 280, kUsed = 282, kNotUsed = 283, kVigorFull = 1947,
              kEnergyFull = 1951;

enum GoodsUse { InBag = 2, InBagToo, Elsewhere };
constexpr int kBoxToChooseFrom = 5;

int priorityOf(const BaseGoodsPoolDT* stack) {
    const auto goods = stack->m_BaseGoodsDT();
    return goods ? goods->iPriority : 0;
}

// What the player carries. He uses it up here, or goes where it is of use.
class GoodsBagPage : public UIFramwork {
    void f_CustomAwake() override {
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
        f_ShowOn(UIMessageDef::UI_UpdateGoodsBag);
    }
    void f_RegEvent() override {
        f_GetObject("CardItemParent")->scrollTo(0);
        DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::GoodsBagNewGoods, 0);
    }
    void f_Show() override {
        auto& pool = *DataPool::m_BaseGoodsPool;
        pool.f_Sort(priorityOf);
        f_Fill("CardItemParent", pool.f_GetAll(), &GoodsBagPage::showGoods);
        f_SetActive("NoHave", pool.f_Count() == 0);
        f_SetBagCapacity(*this, "BagCapacity", eVip_GeneralBag, pool.f_Count(), kGoods);
    }
    void showGoods(UIPart& cell, const BaseGoodsPoolDT& stack) {
        const ResourceCommonDT resource(EM_ResourceType::Good, stack.m_iTempleteId, stack.m_iNum);
        cell.f_SetResource("Icon", resource);
        cell.f_SetText("Desc", resource.mDesc);

        const auto goods = stack.m_BaseGoodsDT();
        const int use = goods ? goods->iCanUse : 0;
        const auto way = use == Elsewhere ? f_GetGoodsGoto(goods->szURL) : nullptr;
        cell.f_SetActive("Use", use == InBag || use == InBagToo);
        cell.f_SetWhyNot("Use",
                         f_GetRoomFor(stack.m_iTempleteId) < 1 ? obstacleFor(stack.m_iTempleteId) : "");
        cell.f_SetActive("GoUrl", way != nullptr);
        cell.f_RegClickEvent("Use", &GoodsBagPage::choose, stack.iId);
        if (!way) return;
        cell.f_SetText("GoUrl", goods->szURL);
        cell.f_RegClickEvent("GoUrl", &GoodsBagPage::go, way);
    }
    void go(void (*way)(UIFramwork&)) { way(*this); }
    void choose(std::int64_t id) {
        const auto* stack = DataPool::m_BaseGoodsPool->f_GetForId(id);
        if (!stack || stack->m_iNum < 1) return Ui_Trip(tr(kNothingChosen));
        if (stack->m_BaseGoodsDT()->iEffect == kBoxToChooseFrom) return f_OpenPage(SelectAwardParam{id});
        const int goods = stack->m_iTempleteId;
        if (stack->m_iNum == 1) return use(id, 1);
        const auto most = [id] {
            const auto* stack = DataPool::m_BaseGoodsPool->f_GetForId(id);
            return stack ? int{stack->m_iNum} : 0;
        };
        f_OpenPage(MutiOperateParam{.mResourceData = {EM_ResourceType::Good, goods, 0},
                                    .most = most,
                                    .onConfirmOperateCallback = f_Later<int>(&GoodsBagPage::use, id)});
    }
    static std::string obstacleFor(int goods) {
        if (const auto lock = tables::m_GoodsLockSC.f_GetSC(goods))
            return fmt::format("Cần {} để mở", ResourceCommonDT(EM_ResourceType::Good, lock->iKey, 1).mName);
        return tr(goods == GameConst::VigorGoodId ? kVigorFull : kEnergyFull);
    }
    void use(std::int64_t id, int count) {
        DataPool::m_BaseGoodsPool->f_Use(id, count, 0, f_Answer(&GoodsBagPage::used, Failed{tr(kNotUsed)}));
    }
    void used() {
        f_Show();
        if (!DataPool::m_AwardPool->f_ShowGains()) Ui_Trip(tr(kUsed));
    }
};

const PageOf<GoodsBagPage> page(UIPageName::GoodsBagPage);
}  // namespace

#include "activities/SevenActivityTaskPool.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "shop/EveryDayHotSalePool.h"
#include "shop/PageNames.h"
#include "shop/ShopGoods.h"
#include "toolkit/EnoughMoney.h"

namespace {
// What is cheap on one day of a new server's carnival.
class EveryDayHotSalePage : public UIFramwork {
    void f_CustomAwake() override { f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR); }
    void f_RegEvent() override { f_Every(1, &EveryDayHotSalePage::passTime); }
    void f_Ask() override {
        DataPool::m_EveryDayHotSalePool->f_EveryDayInfo(f_Told(&EveryDayHotSalePage::f_Show));
    }
    void f_Show() override {
        constexpr int kLasts = 8 * BaseTools::kDay - 1;  // the midnight after seven days, or at their end
        f_SetText("EndTime", fmt::format("Chỉ bán hôm nay. Mỗi ngày có hàng mới đến [good]{} 0:00",
                                         f_GetDate(GameTools::OpenSeverTime + kLasts)));
        const auto sales = DataPool::m_EveryDayHotSalePool->f_GetOpen();
        f_SetActive("NoGoods", sales.empty());
        f_Fill("ItemParent", sales, &EveryDayHotSalePage::showGoods);
    }
    // A day of the carnival begins at the hour when the server opened.
    void passTime() {
        const int today = SevenActivityTaskPool::CreateDayNum();
        if (std::exchange(day_, today) != today) f_Show();
    }
    void showGoods(UIPart& card, const Offer<EveryDayHotSaleDT>& sale) {
        auto goods = f_GetShopGoods(*sale.row, sale.times);
        goods.iRefreshType = 1;  // tomorrow it isn't there any more
        f_ShowGoods(card, goods);
        card.f_RegClickEvent("BtnBuy", &EveryDayHotSalePage::buy, sale.row);
    }
    void buy(RowRef<EveryDayHotSaleDT> goods) {
        if (f_IsEnoughMoney(goods->iConsumeType, goods->iConsumeNum, true))
            DataPool::m_EveryDayHotSalePool->f_EveryDayBuy(*goods, f_AnswerGains(Failed{"Mua thất bại"}));
    }

    int day_ = 0;
};

const PageOf<EveryDayHotSalePage> page(UIPageName::EveryDayHotSalePage);
}  // namespace

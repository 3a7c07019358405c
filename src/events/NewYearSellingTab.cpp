/*
 * Shows the discounted festival goods as a tab and lets the player buy several of one kind. The
 * tab asks the pool for its data, fills the list with the open offers, and a click on one leads
 * through a money check to the buying page. The number chosen there comes back to buy, which sends
 * it to the server.
 */
#include "activities/ActivityTab.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "events/NewYearSellingPool.h"
#include "shop/BuyPageParam.h"
#include "shop/ShopGoods.h"
#include "tables/GeneralTables.h"
#include "toolkit/EnoughMoney.h"

namespace {
// What is cheaper during the festival.
class NewYearSellingTab : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Ask() override { pool_.f_NewYearSellingInfo(f_Told(&NewYearSellingTab::f_Show)); }
    void f_Show() override {
        f_SetText("Hint", f_GetFestivalEnd(pool_.f_GetEnd()));
        f_Fill("List", pool_.f_GetOpen(), &NewYearSellingTab::showGoods);
    }
    void showGoods(UIPart& cell, const Offer<NewYearSellingDT>& offer) {
        const auto& row = *offer.row;
        constexpr int kMoney = static_cast<int>(EM_ResourceType::Money);
        // The row's discount is scaled by ten for f_Reduce: an iDiscountPer of 8 is passed as 80.
        f_ShowGoods(cell, ShopGoods{.iId = row.iId,
                                    .goods = {row.iRescId, row.iSellId, row.iCount},
                                    .aPrice = {{{kMoney, eUserAttr_Sycee, row.iDiscountPrice}}},
                                    .times = offer.times,
                                    .limit = row.iBuyTime}
                              .f_Reduce(row.iDiscountPer * 10));
        // The click keeps the address of the offer and not a copy, so the offer has to live as
        // long as the cell can be pressed.
        cell.f_RegClickEvent("BtnBuy", &NewYearSellingTab::choose, &offer);
    }
    void choose(const Offer<NewYearSellingDT>* offer) {
        static constexpr int kLimited = 1483, kAtOnce = 99;
        const auto& row = *offer->row;
        // Only the price of one piece is checked, as the number is not chosen yet.
        if (!f_IsEnoughMoney(eUserAttr_Sycee, row.iDiscountPrice, true)) return;
        // Reads offer->times when it is called and not when it is made, so a later call can give a
        // new number left.
        const auto onSale = [offer]() -> BuyOffer {
            const auto& row = *offer->row;
            // With a limit of 200 and 30 bought, 170 are left and 99 are offered. With 5 of 5
            // bought nothing is left, and canBuyTimes becomes -1 instead of 0.
            const int left = std::min<int>(row.iBuyTime - offer->times, kAtOnce);
            return {.resource = {row.iRescId, row.iSellId, row.iCount},
                    .moneyType = eUserAttr_Sycee,
                    .price = {row.iDiscountPrice},
                    .canBuyTimes = left > 0 ? left : -1,
                    .buyHint = tr(kLimited)};
        };
        // The id is copied into the callback, which therefore does not need the offer any more
        // when the player confirms.
        f_OpenPage(BuyPageParam{onSale, f_Later<int>(&NewYearSellingTab::buy, int{row.iId})});
    }
    void buy(int id, int count) {
        constexpr int kNotBought = 1485;
        pool_.f_NewYearSellingBuy(id, count, f_AnswerGains(Failed{tr(kNotBought)}));
    }

    NewYearSellingPool& pool_ = *DataPool::m_NewYearSellingPool;
};

const ActivityTabOf<NewYearSellingTab> tab{{.type = EM_NewYearActType::NewYearSelling,
                                            .name = EM_GameNameParamType::NewYearSellingName,
                                            .sprite = "Act_NewYearSelling",
                                            .reddot = EM_ReddotMsgType::NewYearSelling,
                                            .content = "NewYearSellingTab"}};
}  // namespace

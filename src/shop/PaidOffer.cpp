#include "shop/PaidOffer.h"

#include "core/data/UserData.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "shop/ShowVipParam.h"
#include "toolkit/EnoughMoney.h"

void f_ShowOffer(UIPart& card, const PaidOffer& offer) {
    card.f_SetText("Name", offer.name);
    card.f_SetResources("Grid", offer.awards);
    card.f_SetText("PayNum",
                   fmt::format("Giới hạn: {}/{} lần", std::max(0, offer.limit - offer.times), offer.limit));
    card.f_SetText("BtnPayType", fmt::format("{} Kim Phiếu", dotted(offer.price)));
    card.f_SetWhyNot("BtnPayType", offer.times >= offer.limit ? "Đã đủ giới hạn mua!" : "",
                     f_IsEnoughMoney(eUserAttr_Coin, offer.price, false));
}

bool f_AskForCoins(int price, std::string_view what, Callback<> pay, Callback<> again) {
    if (const int lacking = f_GetLackingCoins(price)) {
        Ui_Trip(fmt::format("Không đủ Kim phiếu, vui lòng nạp thêm!\nCòn thiếu {}", dotted(lacking)));
        return false;
    }
    f_AskToPay({.mTitle = "Xác Nhận",
                .mContent = fmt::format("Sử dụng {} Kim Phiếu\nmua gói {}", dotted(price), what),
                .mBtn1Label = "Xác nhận",
                .mBtn1ClickHandle = std::move(pay),
                .mBtn2Label = "Huỷ"},
               std::move(again));
    return true;
}

void f_GetCoins(UIFramwork& from, int price) {
    auto& publisher = SDKComponent::GetInstance();
    if (publisher.IsChannel())
        publisher.f_ShowSDKPay();
    else
        from.f_OpenOver(ShowVipParam{EM_ShowVipTab::RechargeCoin, price});
}

int f_GetLackingCoins(int price) { return std::max<int>(0, price - f_GetMoneyNum(eUserAttr_Coin)); }

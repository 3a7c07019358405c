/*
 * Shows the VIP level on a page with three tabs: what the levels bring, packs for pay coins, and
 * pay coins for real money. ShowVip owns the PayGate and the price of what the player wants, and
 * its panels reach both through f_Owner. If coins are lacking for a pack, PayPanel::buy hands over
 * to f_OpenCoins; once CoinPanel sees the coins grow, f_SpendCoins leads back to the packs or
 * closes the page. The gate answers after the page has opened, so the page is then shown again.
 */
#include "activities/ActivityCommonData.h"
#include "core/data/AwardPool.h"
#include "core/data/GameConst.h"
#include "core/data/GloConfig.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/res/UrlTools.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "engine/Http.h"
#include "engine/MainLoop.h"
#include "framework/util/BaseTools.h"
#include "shop/PaidOffer.h"
#include "shop/RechargePool.h"
#include "shop/ShopGiftPool.h"
#include "shop/ShowVipParam.h"
#include "shop/VipPrivilege.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"
#include "toolkit/EnoughMoney.h"

namespace {
constexpr int kNeedsVip = 1091, kGiftNotBought = 1452, kNotNow = 1454;

const UserData& user() { return *DataPool::m_UserData; }

// Whether anybody can pay at the moment. The content host says so, and which packs aren't sold.
class PayGate : public Target {
public:
    // Until the new answer arrives, an earlier one and its list of hidden packs stay in force.
    void ask(Callback<> answered) {
        MainLoop::instance().start("the question whether players can pay", hear(std::move(answered)), this);
    }
    bool letsThrough() const {
        if (!isOpen_) Ui_Trip("Đang kiểm tra, hãy chạm lại sau giây lát");
        // Nothing yet, no and yes are three cases: an optional without a value equals neither
        // false nor true, so just one message appears, and the player is held back until there is
        // an answer.
        if (isOpen_ == false) Ui_Trip(tr(kNotNow));
        return isOpen_ == true;
    }
    // The place is the pack's position in the pay table, from 0, not its id. Before the first
    // answer nothing is hidden.
    bool sells(int place) const { return std::ranges::find(hidden_, place) == hidden_.end(); }

private:
    Routine hear(Callback<> answered) {
        const HttpGet file(UrlTools::f_Fresh(GloConfig::glo_strCheckPay));
        co_yield file;
        if (file.error().empty()) read(file.body());
        // Fills in only what is still unknown: after a failed request, an earlier no remains a no.
        isOpen_ = isOpen_.value_or(true);  // a host that can't be reached forbids nothing
        answered();
    }
    void read(std::string text) {
        // Makes "OK" as good as "ok". The unsigned char matters, as std::tolower is undefined for
        // negative values.
        std::ranges::transform(text, text.begin(), [](unsigned char c) { return std::tolower(c); });
        isOpen_ = text.empty() || text.starts_with("ok");
        // A refusal leaves the list of hidden packs as it was, since such a text needn't name any.
        if (!*isOpen_) return;
        hidden_.clear();
        // From "ok#2#5" come the parts "ok", "2" and "5". The first is no number and is skipped,
        // so the third and the sixth pack of the table are hidden.
        for (const auto& part : BaseTools::f_String2ArrayString(text, "#"))
            if (const auto place = BaseTools::f_ToNumber<int>(part)) hidden_.push_back(*place);
    }

    std::optional<bool> isOpen_;  // nothing until it has said so once
    std::vector<int> hidden_;
};

// What each VIP level brings, and its gift pack.
class PrivilegePanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override {
        f_RegClickEvent({{"Arr_Lift", &PrivilegePanel::turn, -1},
                         {"Arr_Right", &PrivilegePanel::turn, 1},
                         {"BuyBtn", &PrivilegePanel::buyGift}});
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    // Starts at the player's own level; from there turn moves it.
    void f_RegEvent() override { level_ = user().f_GetVipLv(); }
    void f_Ask() override {
        DataPool::m_ShopGiftPool->f_GetNewShop({f_Later<>(&PrivilegePanel::f_Show), {}});
    }
    void f_Show() override {
        f_SetText("DescName", fmt::format("{} VIP {}", tr(1441), level_));
        f_Fill("Desc", f_GetVipDesc(level_), &PrivilegePanel::showPrivilege);
        // Hiding the arrows at both ends is what keeps level_ between 0 and the highest level,
        // because turn doesn't check it.
        f_SetActive("Arr_Lift", level_ > 0);
        f_SetActive("Arr_Right", level_ < GameConst::VipLvMaxNuM);

        const auto* gift = offer();
        f_SetActive("Gift", gift != nullptr);
        if (!gift) return;
        f_SetText("GiftName", tr(1092, level_));
        f_SetResources("Goods", ShopGiftPool::f_GetContents(*gift->row));
        f_SetText("OldPrice", gift->row->iOldNum);
        f_SetText("Price", gift->row->iNewNum);
        const bool isBought = gift->times >= 1;
        f_SetText("BuyBtn", tr(isBought ? 1440 : 1439));
        f_Set("BuyBtn", "enabled", !isBought);
        // A level that is too low is explained in words; lacking sycee is passed on as a flag,
        // without a text.
        f_SetWhyNot("BuyBtn", user().f_GetVipLv() < level_ ? tr(kNeedsVip, level_) : "",
                    f_IsEnoughMoney(eUserAttr_Sycee, gift->row->iNewNum, false));
    }
    void showPrivilege(UIPart& line, const std::string& text) { line.f_SetText("", "· " + text); }
    void turn(int step) {
        level_ += step;
        f_GetObject("Desc")->scrollTo(0);
        f_Show();
    }
    const Offer<ShopGiftDT>* offer() const {
        const auto& gifts = DataPool::m_ShopGiftPool->f_GetAll();
        // Takes the level as an index, so the table needs one pack for each level, in order and
        // starting with VIP 0. A level past its end has no gift, and f_Show hides that part.
        return level_ < std::ssize(gifts) ? gifts[static_cast<std::size_t>(level_)] : nullptr;
    }
    void buyGift() {
        // When f_CanPay says no, nothing is sent.
        if (!f_CanPay(eUserAttr_Sycee, offer()->row->iNewNum, tr(1451))) return;
        DataPool::m_ShopGiftPool->f_Buy(offer()->iId, f_AnswerGains(Failed{tr(kGiftNotBought)}));
    }

    int level_ = 0;
};

// Sycee and month cards, for pay coins.
class PayPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override {
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
        f_ShowOn(UIMessageDef::UI_PAY_UPDATE_VIEW);
    }
    void f_Ask() override { DataPool::m_ActivityCommonData->f_QueryMonthCard(f_Told(&PayPanel::f_Show)); }
    void f_Show() override;
    void showPack(UIPart& card, const PccaccyDT& pack);
    void showMonthCard(UIPart& card, const PccaccyDT& pack);
    void buy(RowRef<PccaccyDT> pack);
    void pay(int pack) {
        DataPool::m_RechargePool->RechargeCoin(pack, f_Answer(&PayPanel::paid, Failed{kNotSold}));
    }
    void paid() {
        // Drawn again because the purchase counts: a pack bought for the first time now offers its
        // later bonus.
        f_Show();
        DataPool::m_AwardPool->f_ShowGains();
        Ui_Trip("Mua gói thành công");
    }
};

// Pay coins, for real money. Nothing counts them until he spends them, so who has some is led there. For what
// he wants to buy, the packs that are enough come first.
class CoinPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_RegEvent() override {
        // The mark that paid compares with, to tell coins that came in from coins that went out.
        coins_ = f_GetMoneyNum(eUserAttr_Coin);
        f_AddListener(UIMessageDef::UI_PAY_UPDATE_VIEW, &CoinPanel::paid);
    }
    void paid();
    void f_Show() override;
    void showPack(UIPart& card, const PayCoinDT& pack) {
        card.f_SetResource("Icon", {EM_ResourceType::Money, eUserAttr_Coin, pack.iPoint});
        card.f_Set("Icon", "name", std::string(pack.szName));
        card.f_SetText("BtnBuy", withComma(std::string(pack.szPrice)) + "$");
        card.f_RegClickEvent("BtnBuy", &CoinPanel::buy, &pack);
    }
    void buy(RowRef<PayCoinDT> pack);

    int coins_ = 0;
};

// The player's VIP level and what it brings, and where he pays.
class ShowVip : public PageWith<ShowVipParam> {
public:
    PayGate gate;
    int price;  // of what he wants to buy, in pay coins; 0 for none
    void f_OpenCoins(int itsPrice) {
        // Must be set before the tab opens, since CoinPanel::f_Show works out from it how much is
        // lacking.
        price = itsPrice;
        // He comes from the packs on this very page, so f_SpendCoins should take him back there
        // instead of closing it.
        isSoldElsewhere_ = false;
        f_OpenTab(2);
    }
    void f_SpendCoins() {
        // If one payment wasn't enough, he stays with the coins, and the page shows the smaller
        // amount still lacking.
        if (f_GetLackingCoins(price)) return f_ShowAll();
        isSoldElsewhere_ ? f_Close() : f_OpenTab(1);
    }

private:
    void f_CustomAwake() override {
        f_AddTab<PrivilegePanel>("PreBtn", "PreBodyBg");
        f_AddTab<PayPanel>("PayBtn2", "Pay");
        f_AddTab<CoinPanel>("PayBtnCoin", "PayCoin");
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Coin});
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void f_RegEvent() override {
        price = f_Param().price;
        // A price in the parameter means that another page sells what he wants. Once he has the
        // coins, this page closes and he is back there.
        isSoldElsewhere_ = price > 0;
        // The parameter counts tabs from 1, f_OpenTab from 0.
        f_OpenTab(static_cast<int>(f_Param().tab) - 1);
        // Doesn't wait: the tab is already visible, and f_ShowAll later takes away the packs that
        // the answer hides.
        gate.ask(f_Later<>(&ShowVip::f_ShowAll));
        f_PlayMusic(EM_MusicType::ChargeBg);
    }
    void f_Show() override {
        const auto points = user().f_GetProperty(eUserAttr_Vip);
        const int level = user().f_GetVipLv();
        const int needed = f_GetVipNeedExp(points);
        const bool isHighest = level >= GameConst::VipLvMaxNuM;
        f_SetText("Num", fmt::format("VIP {}", level));
        f_SetText("Rush", isHighest ? tr(1437)
                                    : fmt::format("{} {} [goldText]VIP {}[-]", tr(1435, needed - points),
                                                  tr(1436, ""), level + 1));
        // With 300 points of 500 needed, the bar stands at 0.6 and the text above names the 200 to
        // go. At the highest level, or where no points are needed, it is full, which also avoids
        // dividing by zero.
        f_Set("VipExp", "value", isHighest || needed < 1 ? 1.0 : double(points) / needed);
        f_SetText("VipExp", f_GetVipProgress());
    }

    bool isSoldElsewhere_;  // where he has come from
};

void PayPanel::f_Show() {
    std::vector<RowRef<PccaccyDT>> packs;
    int place = 0;
    for (const auto& pack : tables::m_PaySC.f_GetAll())
        if (f_Owner<ShowVip>().gate.sells(place++)) packs.push_back(&pack);
    f_Fill("Packs", packs, &PayPanel::showPack);
}

std::string nameOf(const PccaccyDT& pack) {
    return pack.iId == Card25 ? fmt::format("{} {} ngày", pack.szPccaccyDesc, kMonthCardDays)
                              : std::string(pack.szPccaccyDesc);
}

void PayPanel::showPack(UIPart& card, const PccaccyDT& pack) {
    constexpr int kFirst = 1448, kLater = 1449;
    // The first purchase of a pack has a bonus of its own; later ones get iPresentPccaccyNum,
    // which may be 0 and then leaves out both the badge and its line in the text.
    const bool isFirst = !DataPool::m_RechargePool->f_GetBuyTimes(pack.iId);
    const int bonus = isFirst ? pack.iFirstPccaccyNum : pack.iPresentPccaccyNum;
    // The picture goes by the price in coins, and prices not listed share the last one. Month
    // cards get theirs further down.
    const std::string_view icon = pack.iPccaccyNum == 16   ? "32"
                                  : pack.iPccaccyNum == 48 ? "33"
                                  : pack.iPccaccyNum == 93 ? "34"
                                                           : "35";
    card.f_SetSprite("Icon", icon);
    card.f_Set("Icon", "name", nameOf(pack));
    card.f_Set("Icon", "quality", 5);
    card.f_SetText("Discount", bonus ? "Quà" : "");
    card.f_SetText("Limit", isFirst
                                ? tr(kFirst, bonus)
                                : (bonus ? fmt::format("Tặng [goldText]{}[-] KNB\n", dotted(bonus)) : "") +
                                      tr(kLater, pack.iPayCount, pack.iPayCount));
    card.f_SetActive("SoldOut", false);
    card.f_SetActive("BtnBuy", true);
    card.f_SetActive("Price1", true);
    card.f_SetSprite("Price1", f_GetMoneySpriteName(eUserAttr_Coin));
    card.f_SetText("Price1", pack.iPccaccyNum);
    card.f_SetWhyNot("BtnBuy", "", f_IsEnoughMoney(eUserAttr_Coin, pack.iPccaccyNum, false));
    card.f_RegClickEvent("BtnBuy", &PayPanel::buy, &pack);
    // Ids up to Card50 are month cards. This must stay at the end, as showMonthCard replaces the
    // icon, the discount, the limit and the state of the button set above.
    if (pack.iId <= Card50) showMonthCard(card, pack);
}

void PayPanel::showMonthCard(UIPart& card, const PccaccyDT& pack) {
    constexpr int kEachDay = 1684;
    const auto more = tables::m_GameNameParamSC.f_GetSC(pack.iId);
    const auto type = static_cast<EM_MonthCardType>(pack.iId);
    auto eachDay = fmt::format("{} KNB", f_GetSyceeADay(type));
    // Adds a line for each further thing the card brings, below the sycee of the day.
    for (const auto& thing : GameTools::f_GetListCommonDT(more ? more->szParam1 : ""))
        eachDay += fmt::format("\nvà {} {}", dotted(thing.mResourceNum), thing.mName);
    const auto& data = *DataPool::m_ActivityCommonData;
    card.f_SetSprite("Icon", type == Card25 ? "30" : "31");
    card.f_SetText("Discount", "");
    card.f_SetText("Limit", tr(kEachDay, eachDay));
    card.f_SetText("SoldOut", "Đang dùng");
    // The mark says "in use" here, not sold out. It and the button follow separate questions, so a
    // running card may show both if it is on sale again.
    card.f_SetActive("SoldOut", data.f_GetMonthCard(type).f_IsBought());
    card.f_SetActive("BtnBuy", data.f_IsMonthCardOnSale(type));
}

void PayPanel::buy(RowRef<PccaccyDT> pack) {
    // Asked before anything else, so that nobody is sent to buy coins while paying is closed.
    if (!f_Owner<ShowVip>().gate.letsThrough()) return;
    const auto what = pack->iId > Card50 ? nameOf(*pack) : fmt::format("{}\n{}", nameOf(*pack), kDaysAway);
    // One callback pays at once, the other starts buy afresh, gate included. If f_AskForCoins
    // returns false, the player goes to the coins tab with this pack's price as his goal.
    if (!f_AskForCoins(pack->iPccaccyNum, what, f_Later<>(&PayPanel::pay, pack->iId),
                       f_Later<>(&PayPanel::buy, pack)))
        f_Owner<ShowVip>().f_OpenCoins(pack->iPccaccyNum);
}

void CoinPanel::paid() {
    const int coins = f_GetMoneyNum(eUserAttr_Coin);
    // std::exchange stores the new balance and returns the old. From 10 to 58 coins, 10 < 58 leads
    // him on to spend them; from 58 to 10 merely moves the mark, so that the next payment is
    // noticed.
    if (std::exchange(coins_, coins) < coins) f_Owner<ShowVip>().f_SpendCoins();
}

void CoinPanel::f_Show() {
    const int lacking = f_GetLackingCoins(f_Owner<ShowVip>().price);
    f_SetText("Lacking", lacking ? fmt::format("Còn thiếu {} Kim Phiếu", dotted(lacking)) : "");
    f_SetActive("PlayMoney", !SDKComponent::GetInstance().IsChannel());
    std::vector<RowRef<PayCoinDT>> packs;
    for (const auto& pack : tables::m_PayCoinSC.f_GetAll())
        if (pack.iShow) packs.push_back(&pack);
    // Packs that are enough move to the front, and both groups keep the table's order: with 30
    // lacking, packs of 10, 50, 20 and 100 become 50, 100, 10, 20. With nothing lacking, the order
    // stays as it is.
    std::ranges::stable_partition(packs, [=](const auto pack) { return pack->iPoint >= lacking; });
    f_Fill("Coins", packs, &CoinPanel::showPack);
}

void CoinPanel::buy(RowRef<PayCoinDT> pack) {
    if (!f_Owner<ShowVip>().gate.letsThrough()) return;
    // Doesn't wait for a result. The panel learns of new coins through UI_PAY_UPDATE_VIEW, which
    // calls paid.
    SDKComponent::GetInstance().f_Pccaccy({.goodsID = pack->iId,
                                           .goodsName = std::string(pack->szName),
                                           .goodsDesc = std::string(pack->szName),
                                           .extrasParams = std::string(pack->szPackageID),
                                           .quantifier = tr(1455),
                                           .count = 1,
                                           .price = static_cast<float>(BaseTools::atof(pack->szPrice)),
                                           .amount = pack->iPoint});
}

const PageOf<ShowVip> page(ShowVipParam::page);
}  // namespace

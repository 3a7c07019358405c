/*
 * Shows recruiting, goods for sycee, gift packs and the heroes on display as five tabs of one
 * page. ShopPage registers the panels, picks the first tab from its parameter and switches the
 * money bar along with the tab. PropsPanel and PacksPanel ask their pools for news and turn the
 * offers into cards by way of ShopGoods. Packs are bought from the card; goods go through the page
 * that BuyGoodOnekeyParam opens.
 */
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "heroes/CardShowPanel.h"
#include "heroes/RecruitPanel.h"
#include "heroes/ShopLotteryPool.h"
#include "items/ItemsShowParam.h"
#include "shop/BuyGoodOnekeyParam.h"
#include "shop/PayTipParam.h"
#include "shop/ShopGiftPool.h"
#include "shop/ShopGoods.h"
#include "shop/ShopPageParam.h"
#include "shop/ShopResourcePool.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kPackNotBought = 1101, kNoRecruiting = 1103, kNoGoods = 1104;

ResourceTriple sycee(int number) {
    return {static_cast<int>(EM_ResourceType::Money), eUserAttr_Sycee, number};
}

// Goods for sycee, which cost more with each purchase of a day.
class PropsPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override { f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR); }
    void f_RegEvent() override { f_GetObject("PropItemParent")->scrollTo(0); }
    void f_Ask() override {
        DataPool::m_ShopResourcePool->f_GetNewShop(f_Told(&PropsPanel::f_Show, Failed{tr(kNoGoods)}));
    }
    void f_Show() override {
        auto goods = DataPool::m_ShopResourcePool->f_GetOpen();
        // What has only one price is sold elsewhere.
        std::erase_if(goods, [](const auto* offer) {
            // Tells by the separator: "10;20" stays and "10" goes. Erasing touches this list
            // alone, not the pool.
            return offer->row->szNewNum.find(';') == std::string_view::npos;
        });
        f_Fill("PropItemParent", goods, &PropsPanel::showGoods);
    }
    void showGoods(UIPart& card, const Offer<ShopResourceDT>& offer) {
        const auto& row = *offer.row;
        const auto discounts = BaseTools::f_String2ArrayInt(row.szDIscount);
        // The discount moves along with the purchases and then stays at the last entry: with three
        // entries, the second purchase (times 1) takes entry 1, and the sixth (times 5) takes
        // entry 2. The list must have at least one entry.
        const auto step = std::min(static_cast<std::size_t>(offer.times), discounts.size() - 1);
        // The card names just the next price, which is the first that f_GetPrices leaves. f_Reduce
        // returns a reference to this temporary, which lives until f_ShowGoods is done.
        // iRefreshType 1 makes the card speak of purchases left today.
        f_ShowGoods(card, ShopGoods{.iId = offer.iId,
                                    .goods = {row.iType, row.iTempId, row.iNum},
                                    .aPrice = {sycee(ShopResourcePool::f_GetPrices(offer)[0])},
                                    .times = offer.times,
                                    .limit = DataPool::m_ShopResourcePool->f_GetLimit(row),
                                    .iRefreshType = 1}
                              .f_Reduce(discounts[step]));
        card.f_RegClickEvent({{"BtnBuy", BuyGoodOnekeyParam{offer.iId}}});
    }
};

// A gift pack for each VIP level, at a fraction of its price.
class PacksPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override { f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR); }
    void f_RegEvent() override { f_GetObject("PacksItemParent")->scrollTo(0); }
    void f_Ask() override { DataPool::m_ShopGiftPool->f_GetNewShop(f_Told(&PacksPanel::f_Show)); }
    void f_Show() override {
        auto packs = DataPool::m_ShopGiftPool->f_GetAll();
        std::erase_if(packs, [](const auto* pack) {
            // Leaves packs not bought yet, up to one level above the player's own: with VIP 3 he
            // sees those for 0 to 4, the last as something to look forward to.
            return pack->times > 0 || pack->row->iVipLimit > DataPool::m_UserData->f_GetVipLv() + 1;
        });
        f_SetActive("LabelNoGiftHint", packs.empty());
        f_Fill("PacksItemParent", packs, &PacksPanel::showPack);
    }
    void showPack(UIPart& card, const Offer<ShopGiftDT>& pack) {
        const auto& row = *pack.row;
        const bool isAllowed = DataPool::m_UserData->f_GetVipLv() >= row.iVipLimit;
        // Has to run before the lines below, which replace what it writes to "Limit" and, for a
        // pack still out of reach, its verdict on "BtnBuy". The old price comes straight from the
        // row, so f_Reduce isn't needed.
        f_ShowGoods(card, {.iId = pack.iId,
                           .goods = row.goods,
                           .aPrice = {sycee(row.iNewNum)},
                           .aOldPrice = {row.iOldNum}});
        card.f_Set("Icon", "name", tr(1092, row.iVipLimit));
        card.f_SetText("Limit", isAllowed ? "Chạm để xem quà" : tr(1091, row.iVipLimit));
        // Without this, the button would judge by sycee alone. For a pack he may buy, what
        // f_ShowGoods has set stays.
        if (!isAllowed) card.f_SetWhyNot("BtnBuy", tr(1091, row.iVipLimit));
        card.f_SetReddot("BtnBuy", DataPool::m_ShopGiftPool->f_GetState(pack) == EM_AwardGetState::CanGet);
        card.f_RegClickEvent("Icon", &PacksPanel::showContents, &row);
        card.f_RegClickEvent("BtnBuy", &PacksPanel::buy, &row);
    }
    void showContents(RowRef<ShopGiftDT> pack) {
        f_OpenPage(ItemsShowParam{tr(1093), ShopGiftPool::f_GetContents(*pack)});
    }
    void buy(RowRef<ShopGiftDT> pack) {
        // Too little sycee leads to the tip about paying, and nothing is sent to the server.
        if (DataPool::m_UserData->f_GetProperty(eUserAttr_Sycee) < pack->iNewNum)
            return f_OpenPage(PayTipParam{tr(1095)});
        DataPool::m_ShopGiftPool->f_Buy(pack->iId, f_AnswerGains(Failed{tr(kPackNotBought)}));
    }
};

// Where heroes are recruited, and the shop that takes sycee.
class ShopPage : public PageWith<ShopPageParam> {
    void f_CustomAwake() override {
        // The order of these calls numbers the tabs from 0 and must follow EM_ShopPageIndex, which
        // open relies on. Both recruiting tabs use the same panel class and differ in the last
        // argument.
        f_AddTab<RecruitPanel>("BtnRecruit", "ObjRecruitContent", 1);
        f_AddTab<RecruitPanel>("BtnRecruitGen", "ObjRecruitGenContent", 2);
        f_AddTab<PropsPanel>("BtnProps", "ObjPropsContent");
        f_AddTab<PacksPanel>("BtnPacks", "ObjPacksContent");
        f_AddTab<CardShowPanel>("BtnCardShow", "ObjCardContent");
        f_RegClickEvent({{"BtnRecruit", &ShopPage::open, eShop_Recruit},
                         {"BtnRecruitGen", &ShopPage::open, eShop_RecruitGen},
                         {"BtnProps", &ShopPage::open, eShop_Props},
                         {"BtnPacks", &ShopPage::open, eShop_Packs},
                         {"BtnCardShow", &ShopPage::open, eShop_CardShow}});
        f_RegReddot("BtnRecruit", {EM_ReddotMsgType::NorAdmiralFree});
        f_RegReddot("BtnRecruitGen", {EM_ReddotMsgType::GenAdmiralFree});
        f_RegReddot("BtnPacks", {EM_ReddotMsgType::ShopGiftBuy});
    }
    void f_RegEvent() override {
        // An iParam4 of 0 turns recruiting off and hides the tabs that belong to it, so the page
        // mustn't start on one of them.
        const bool isRecruiting = GameTools::f_GetGameParam(eParam_Menu).iParam4 != 0;
        for (const auto* tab : {"BtnRecruit", "BtnRecruitGen", "BtnCardShow"}) f_SetActive(tab, isRecruiting);
        const auto* goods = f_Param().shopResourcePoolDT;
        const auto shown = f_Param().emPageIndex;
        // Goods to offer always lead to their own tab. Without recruiting, a wish for
        // eShop_Recruit ends at eShop_Props too, while eShop_Packs is granted either way.
        open(goods || (!isRecruiting && shown != eShop_Packs) ? eShop_Props : shown);
        // Opened after the tab, so that the goods are behind it when the player closes it.
        if (goods) f_OpenPage(BuyGoodOnekeyParam{goods->iId});
        f_PlayMusic(EM_MusicType::ChargeBg);
    }
    void f_Ask() override {
        DataPool::m_ShopLotteryPool->f_GetLotteryShopInfo(
            f_Told(&ShopPage::f_ShowAll, Failed{tr(kNoRecruiting)}));
    }
    void open(EM_ShopPageIndex content) {
        // The enum starts at 1 and the tabs at 0: eShop_Props is 3 and opens tab 2.
        f_OpenTab(content - 1);
        if (content == eShop_Recruit || content == eShop_RecruitGen)
            f_ShowMoney({eUserAttr_Sycee, eNorAd, eGenAd});
        else
            f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
    }
};

const PageOf<ShopPage> page(ShopPageParam::page);
}  // namespace

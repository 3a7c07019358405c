/*
 * Gives the main menu its buttons for the shops, recruiting, VIP and recharging. A button is
 * described by its page and, where needed, by when it shows, which red dots it bears, whether it
 * opens by itself and what it refreshes; doors hands the list over under MenuDoors::Shop.
 */
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/MenuEntry.h"
#include "core/util/GameTools.h"
#include "heroes/ShopLotteryPool.h"
#include "shop/FirstRechargePool.h"
#include "shop/PageNames.h"
#include "shop/ShopGiftPool.h"
#include "shop/ShopPageParam.h"
#include "shop/ShopResourcePool.h"
#include "shop/ShowVipParam.h"
#include "tables/GeneralTables.h"

namespace {
using namespace EM_ReddotMsgType;

bool isRecruiting() { return GameTools::f_GetGameParam(eParam_Menu).iParam4 != 0; }

void askForGoods() {
    DataPool::m_ShopGiftPool->f_GetNewShop();
    DataPool::m_ShopResourcePool->f_GetNewShop();
}

// Once in a run, to who hasn't paid much yet.
bool offersFirstRecharge() {
    // The counter comes last, as && stops at the first false: the single offer of a run isn't used
    // up while another condition fails. The first time it is 0 and the offer opens; after that it
    // is above 0. With 9,999 points he still gets it, with 10,000 no longer.
    return GameTools::f_GetGameParam(eParam_Offers).iParam2 == 1 &&
           DataPool::m_UserData->f_GetProperty(eUserAttr_Vip) < 10'000 &&
           DataPool::m_FirstRechargePool->f_CheckIsOpen() && !RuntimeValues::countOpenPopupFirstRecharge++;
}

MenuEntries entries() {
    // BtnVip and BtnRecharge lead to one page and differ there only in the tab. BtnRecruitCard and
    // BtnCardShow share isRecruiting, so they come and go together.
    return {
        {.widget = "BtnRecruitCard",
         .grid = MenuGrid::Side,
         .text = "Chiêu Mộ",
         .page = ShopPageParam::page,
         .isShown = isRecruiting,
         .reddots = {NorAdmiralFree, GenAdmiralFree},
         .refresh = [] { DataPool::m_ShopLotteryPool->f_GetLotteryShopInfo(); }},
        {.widget = "BtnShop",
         .grid = MenuGrid::Foot,
         .text = "Khu Chợ",
         .page = UIPageName::ShopStorePage,
         .refresh = askForGoods},
        {.widget = "BtnFirstRecharge",
         .grid = MenuGrid::Top,
         .text = "Nạp Đầu",
         .page = UIPageName::FirstRechargePageNew,
         .isDialog = true,
         .isShown = [] { return DataPool::m_FirstRechargePool->f_CheckIsOpen(); },
         .reddots = {FirstRecharge},
         .opensItself = offersFirstRecharge,
         .refresh = [] { DataPool::m_FirstRechargePool->f_QueryInfo(); }},
        {.widget = "BtnVip", .grid = MenuGrid::Top, .text = "VIP", .page = ShowVipParam{EM_ShowVipTab::Vip}},
        {.widget = "BtnRecharge",
         .grid = MenuGrid::More,
         .text = "Nạp",
         .page = ShowVipParam{EM_ShowVipTab::Recharge}},
        {.widget = "BtnCardShow",
         .grid = MenuGrid::More,
         .text = "Thư Viện Tướng",
         .page = PageCall::f_ByName(ShopPageParam::page, 5),
         .sprite = "5020",
         .isShown = isRecruiting},
    };
}

const MenuDoors doors(MenuDoors::Shop, entries);
}  // namespace

/*
 * Registers the item pages by name with the UI manager and then the menu entries that lead to some
 * of them. Nothing happens until registerItemsPages is called, and pages can be opened by these
 * names only after that.
 */
#include "items/registerItemsPages.h"

#include "core/data/AwardPool.h"
#include "core/data/DataPool.h"
#include "core/ui/MenuEntry.h"
#include "framework/ui/zqUIManage.h"
#include "items/AwardCenterPage.h"
#include "items/AwardGetSubPage.h"
#include "items/AwardTipPage.h"
#include "items/BoxGetSubPage.h"
#include "items/CommonShowAward.h"
#include "items/GainAwardShowPage.h"
#include "items/GainEquipShowPage.h"
#include "items/GetWayPage.h"
#include "items/GoodsBagPage.h"
#include "items/ItemsShowPage.h"
#include "items/ResourceCommonItemDetailPage.h"
#include "items/SelectAward.h"
#include "items/SellPage.h"
#include "items/UseGoodOnekeyPage.h"

namespace {
using enum EM_ReddotMsgType;

// Serves the award button twice, for being shown and for its red dot, so the button disappears
// once no awards wait.
bool hasAwards() { return DataPool::m_AwardPool->f_Count() > 0; }

MenuEntries entries() {
    // Only the award button depends on a condition and brings a refresh of its own; the goods bag
    // names a red dot message instead.
    return {
        {.widget = "Btn_Recycling", .grid = MenuGrid::Foot, .text = "Phân Giải", .page = UIPageName::Recycle},
        {.widget = "BtnAwardCenter",
         .grid = MenuGrid::Top,
         .text = "Quà",
         .page = UIPageName::Award,
         .isDialog = true,
         .isShown = hasAwards,
         .hasReddot = hasAwards,
         .refresh = [] { DataPool::m_AwardPool->f_AwardCenter(nullptr); }},
        {.widget = "Btn_GoodsBag",
         .grid = MenuGrid::Backpack,
         .text = "Vật Phẩm",
         .page = UIPageName::GoodsBagPage,
         .reddots = {GoodsBagNewGoods}},
    };
}
}  // namespace

void registerItemsPages() {
    // The names are plain strings that have to match those used for opening a page; a name may
    // differ from its class, as "Award" does.
    auto& pages = zqUIManage::GetInstance();
    pages.f_RegPage<AwardCenterPage>("Award");
    pages.f_RegPage<AwardGetSubPage>("AwardGetSubPage");
    pages.f_RegPage<AwardTipPage>("AwardTipPage");
    pages.f_RegPage<BoxGetSubPage>("BoxGetSubPage");
    // A second name for AwardGetSubPage, not a class of its own.
    pages.f_RegPage<AwardGetSubPage>("CommonBoxPage");
    pages.f_RegPage<CommonShowAward>("CommonShowAward");
    pages.f_RegPage<GainAwardShowPage>("GainAwardShowPage");
    pages.f_RegPage<GainEquipShowPage>("GainEquipShowPage");
    pages.f_RegPage<GetWayPage>("GetWayPage");
    pages.f_RegPage<GoodsBagPage>("GoodsBagPage");
    pages.f_RegPage<ItemsShowPage>("ItemsShowPage");
    pages.f_RegPage<ResourceCommonItemDetailPage>("ResourceCommonItemDetailPage");
    // The same class as the line before, under the name used for a single thing out of a box.
    pages.f_RegPage<ResourceCommonItemDetailPage>("ResourceCommonItemDetail2Page");
    pages.f_RegPage<SelectAward>("SelectAward");
    pages.f_RegPage<SellPage>("SellPage");
    pages.f_RegPage<UseGoodOnekeyPage>("UseGoodOnekeyPage");
    // Passes the address of the function, so the list is built when it is called.
    f_RegMenuEntries(&entries);
}

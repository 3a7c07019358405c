#include "events/registerEventsPages.h"

#include "core/ui/MenuEntry.h"
#include "core/util/GameTools.h"
#include "tables/GeneralTables.h"

namespace {
using enum EM_ReddotMsgType;

bool isValentinesDay() {
    const auto& days = GameTools::f_GetGameParam(49);
    return GameTools::f_CheckTime(days.iParam1, days.iParam2);
}

MenuEntries entries() {
    const int festivalLevel = GameTools::f_GetGameParam(52).iParam1;
    // TODO(events): most of these only while they run
    return {
        {.widget = "BtnNewYear",
         .grid = MenuGrid::Top,
         .text = "Lễ Hội",
         .page = UIPageName::NewYearActPage,
         .shownFrom = festivalLevel,
         .isShown = [] { return GameTools::f_GetGameParam(91).iParam1 != 0; },
         .reddots = {SingleRecharge, MutiRecharge, RedPacketTask, RecruitGift, RedPacketExchange, TotalConst,
                     NewYearSelling, MammonSendGifts, NewYearSign}},
        {.widget = "ValentinesDay",
         .grid = MenuGrid::Top,
         .text = "Tình Nhân",
         .page = UIPageName::ValentinesDayPage,
         .isShown = isValentinesDay,
         .openFrom = festivalLevel,
         .closedText = 4},
        {.widget = "BtnRankGift",
         .grid = MenuGrid::Top,
         .text = "Quà Cấp",
         .page = UIPageName::RankGiftPage,
         .isDialog = true,
         .reddots = {RankGiftBuy}},
        {.widget = "LimitGodBtn",
         .grid = MenuGrid::Events,
         .text = "Thần Trang",
         .page = UIPageName::LimitGodEquipActPage},
        {.widget = "TurntableBtn",
         .grid = MenuGrid::Events,
         .text = "Vòng Quay",
         .page = UIPageName::TurntablePage,
         .isDialog = true,
         .shownFrom = GameTools::f_GetGameParam(81).iParam1,
         .isShown = [] { return GameTools::f_GetGameParam(79).iParam4 == 0; }},
        {.widget = "SevenStar",
         .grid = MenuGrid::Events,
         .text = "Thất Tinh",
         .page = UIPageName::SevenStarPage,
         .isDialog = true,
         .openFrom = f_GetSysOpenLevel(EM_SysOpenLevel::SevenStarOpenLv)},
        {.widget = "BtnTimeDiscount",
         .grid = MenuGrid::Events,
         .text = "Giảm Giá",
         .page = UIPageName::TimeDiscountPage,
         .isDialog = true},
    };
}
}  // namespace

void registerEventsPages() { f_RegMenuEntries(&entries); }

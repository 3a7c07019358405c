/*
 * Hands the main menu a list of three activity buttons with their pages and red dots. Nothing is
 * registered until registerActivitiesPages is called, unlike the static object in menuDoors.cpp,
 * which describes the same three widgets and gives them refresh functions as well.
 */
#include "activities/registerActivitiesPages.h"

#include "core/ui/MenuEntry.h"
#include "core/util/GameTools.h"
#include "tables/GeneralTables.h"

namespace {
using enum EM_ReddotMsgType;

// These entries have no refresh, so their dots rely on data requested elsewhere.
MenuEntries entries() {
    return {
        {.widget = "BtnActivity",
         .grid = MenuGrid::Top,
         .text = "Phúc Lợi",
         .page = UIPageName::ActivityPage,
         .reddots = {UserSign, GrandSign, BanQuet, LuckySymbolFree, WealthMan, LoginGift, LoginGiftNewServ,
                     MonthCardGet, ActOpenServFund, ActOpenWelfare, OnlineAward, SkyFortune, TenSycee,
                     VipGift, FirstRecharge}},
        // TODO(activities): for ten days after the server has opened
        {.widget = "Seven",
         .grid = MenuGrid::Top,
         .text = "Bảy Ngày",
         .page = UIPageName::SevenDayActivityPage,
         .isDialog = true,
         .isShown = [] { return GameTools::f_GetGameParam(90).iParam3 != 0; },
         .reddots = {SevenDayTask}},
        {.widget = "BtnTask",
         .grid = MenuGrid::Top,
         .text = "Nhiệm Vụ",
         .page = UIPageName::TaskPage,
         .shownFrom = 10,
         .reddots = {TaskPage_Daily, TaskPage_Achievement}},
    };
}
}  // namespace

// Passes the function itself, not a finished list.
void registerActivitiesPages() { f_RegMenuEntries(&entries); }

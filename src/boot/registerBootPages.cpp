/*
 * Makes the pages of the boot folder known to the page manager and adds two entries to the main
 * menu. It is called once from registerPages, after UIRegister::f_Init. Pages are registered by
 * type and name, so the manager can build one when somebody opens it by that name.
 */
#include "boot/registerBootPages.h"

#include "boot/BugReportPage.h"
#include "boot/ConnectGMPage.h"
#include "boot/CreateRolePage.h"
#include "boot/DownLoadNewApk.h"
#include "boot/GameNoticePage.h"
#include "boot/LoadingPage.h"
#include "boot/LoginPage.h"
#include "boot/LoginQueuePage.h"
#include "boot/NoticePanel.h"
#include "boot/RegisterPage.h"
#include "boot/RenamePage.h"
#include "boot/ResLoadPage.h"
#include "boot/SelectServerPage.h"
#include "boot/ShowLogoPage.h"
#include "boot/SwichAccountPage.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/MenuEntry.h"
#include "core/util/GameTools.h"
#include "framework/ui/zqUIManage.h"
#include "tables/GeneralTables.h"

namespace {
// What the publisher has for the players, where he wants it seen.
MenuEntries entries() {
    // The row must outlive this function, because both isShown lambdas keep referring to it.
    // iParam1 shows the community entry and iParam2 the dashboard, each on its own; 0 hides it.
    // The community texts are looked up only when a player enters.
    const auto& switches = GameTools::f_GetGameParam(108);
    return {
        {.widget = "GroupFb",
         .grid = MenuGrid::More,
         .text = "Cộng Đồng",
         .sprite = "GroupFb",
         .isShown = [&switches] { return switches.iParam1 != 0; },
         .entered = [] { SDKComponent::GetInstance().f_OpenFacebook(tr(2278), tr(2282)); }},
        {.widget = "BtnDashBoard",
         .grid = MenuGrid::More,
         .text = "Bảng Tin",
         .sprite = "BtnDashBoard",
         .isShown = [&switches] { return switches.iParam2 != 0; },
         .entered = [] { SDKComponent::GetInstance().f_ShowDashBoard(); }},
    };
}
}  // namespace

void registerBootPages() {
    // Hands over the function and not its result, so that the game parameters needn't be read at
    // this point.
    f_RegMenuEntries(&entries);
    auto& pages = zqUIManage::GetInstance();
    // A new page of this folder needs its header above and a line here. The name is plain text
    // that the compiler can't compare with the class.
    pages.f_RegPage<BugReportPage>("BugReportPage");
    pages.f_RegPage<ConnectGMPage>("ConnectGMPage");
    pages.f_RegPage<CreateRolePage>("CreateRolePage");
    pages.f_RegPage<DownLoadNewApk>("DownLoadNewApk");
    pages.f_RegPage<GameNoticePage>("GameNoticePage");
    pages.f_RegPage<LoadingPage>("LoadingPage");
    pages.f_RegPage<LoginPage>("LoginPage");
    pages.f_RegPage<LoginQueuePage>("LoginQueuePage");
    pages.f_RegPage<NoticePanel>("NoticePanel");
    pages.f_RegPage<RegisterPage>("RegisterPage");
    pages.f_RegPage<RenamePage>("RenamePage");
    pages.f_RegPage<ResLoadPage>("ResLoadPage");
    pages.f_RegPage<SelectServerPage>("SelectServerPage");
    pages.f_RegPage<ShowLogoPage>("ShowLogoPage");
    pages.f_RegPage<SwichAccountPage>("SwichAccountPage");
}

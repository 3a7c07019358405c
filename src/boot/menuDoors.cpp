/*
 * Offers two entries for the "More" grid of the main menu, a community page and a dashboard, both
 * opened through SDKComponent. A MenuDoors object at file scope hands the function over during
 * static initialisation, so nothing has to call it by name.
 */
#include "core/sdk/SDKComponent.h"
#include "core/ui/MenuEntry.h"
#include "core/util/GameTools.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kSwitches = 108;  // GameParamDT
constexpr int kCommunity = 2278, kCommunityTitle = 2282;

// What the publisher has for the players, where he wants it seen.
MenuEntries entries() {
    // The lambdas refer to the row itself, so isShown reads the switch anew whenever it is asked.
    const auto& switches = GameTools::f_GetGameParam(kSwitches);
    return {
        {.widget = "GroupFb",
         .grid = MenuGrid::More,
         .text = "Cộng Đồng",
         .sprite = "GroupFb",
         .isShown = [&switches] { return switches.iParam1 != 0; },
         .entered = [] { SDKComponent::GetInstance().f_OpenFacebook(tr(kCommunity), tr(kCommunityTitle)); }},
        {.widget = "BtnDashBoard",
         .grid = MenuGrid::More,
         .text = "Bảng Tin",
         .sprite = "BtnDashBoard",
         .isShown = [&switches] { return switches.iParam2 != 0; },
         .entered = [] { SDKComponent::GetInstance().f_ShowDashBoard(); }},
    };
}

const MenuDoors doors(MenuDoors::Boot, entries);
}  // namespace

#include "battle/registerBattlePages.h"

#include "core/ui/MenuEntry.h"
#include "core/util/GameTools.h"
#include "tables/GeneralTables.h"

namespace {
MenuEntries entries() {
    return {
        {.widget = "BtnAFK",
         .grid = MenuGrid::More,
         .text = "Treo Máy",
         .page = UIPageName::AFKInfoPage,
         .isDialog = true,
         .openFrom = GameTools::f_GetGameParam(102).iParam2},
    };
}
}  // namespace

void registerBattlePages() { f_RegMenuEntries(&entries); }

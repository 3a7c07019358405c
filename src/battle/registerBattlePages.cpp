#include "battle/registerBattlePages.h"

#include "battle/FitSkillPage.h"
#include "core/ui/MenuEntry.h"
#include "core/util/GameTools.h"
#include "framework/ui/zqUIManage.h"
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

void registerBattlePages() {
    zqUIManage::GetInstance().f_RegPage<FitSkillPage>(std::string(UIPageName::FitSkillPage));
    f_RegMenuEntries(&entries);
}

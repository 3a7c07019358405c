#include "items/GetWayContent.h"

#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "events/PageNames.h"
#include "toolkit/GetPlace.h"
#include "toolkit/GotoPage.h"

void GetWayContent::f_Init() { f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE); }

bool GetWayContent::ShowContent(const GetWayPageParam& param) {
    constexpr int kNowhere = 1653;
    getWayPageParam = param;
    const bool isKnown = !f_GetWays(param).empty();
    if (!isKnown) Ui_Trip(tr(kNowhere, ResourceCommonDT(param.resourceType, param.resourceId, 1).mName));
    f_Open();
    f_Show();
    f_GetObject("ItemParent")->scrollTo(0);
    return isKnown;
}

void GetWayContent::f_Ask() {
    if (getWayPageParam) f_RefreshWays(*getWayPageParam);
}

void GetWayContent::f_Show() {
    f_Fill("ItemParent", getWayPageParam ? f_GetWays(*getWayPageParam) : WaysToGet(),
           &GetWayContent::showWay);
}

void GetWayContent::showWay(UIPart& cell, const WayToGet& way) {
    const bool hasButton =
        way.page != UIPageName::TurntablePage && way.page != UIPageName::LimitGodEquipActPage;
    cell.f_SetSprite("Icon", way.icon);
    cell.f_SetText("Name", way.name);
    cell.f_SetText("Descri", way.desc);
    cell.f_SetActive("SprGoto", way.whyNot.empty() && hasButton);
    cell.f_SetText("LabelLock", "🔒 " + way.whyNot);
    cell.f_SetActive("LabelLock", !way.whyNot.empty());
    cell.f_RegClickEvent("SprGoto", &GetWayContent::goTo, way);
}

void GetWayContent::goTo(const WayToGet& way) { f_GotoPage(mParentUI, way.page, way.shown); }

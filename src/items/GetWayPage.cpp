#include "items/GetWayPage.h"

#include "core/data/RuntimeValues.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "items/GetWayContent.h"

void GetWayPage::f_CustomAwake() {
    content_ = &f_GetObject("GetWayList")->add<GetWayContent>(*this);
    f_RegClickEvent({{"MaskClose", &GetWayPage::f_Close}, {"BtnClose", &GetWayPage::f_Close}});
}

// TODO(dungeon): it stays closed while the guidance leads the player.
void GetWayPage::UI_OPEN(const Value& oData) {
    const auto& param = f_Param<GetWayPageParam>(oData);
    UIFramwork::UI_OPEN(oData);
    if (!content_->ShowContent(param)) return f_Close();
    const ResourceCommonDT resource(param.resourceType, param.resourceId, 1);
    f_SetResource("GoodTitle/Icon", resource);
    f_Set("GoodTitle/Icon", "count", "");
    f_SetText("GoodTitle/Name", f_GetImporentForName(resource.mImportant, resource.mName));
    f_SetText("GoodTitle/Descri", tr(1661) + f_CountToChineseStr(f_GetGoodNum(param.resourceType, param.resourceId)));
}

void GetWayPage::UI_UNHOLD(const Value& oData) {
    UIFramwork::UI_UNHOLD(oData);
    content_->UnHold();
}

void GetWayPage::UI_CLOSE(const Value& oData) {
    UIFramwork::UI_CLOSE(oData);
    RuntimeValues::mGetWayToBattleParam = {};
}

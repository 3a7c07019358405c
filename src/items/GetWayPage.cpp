#include "core/data/RuntimeValues.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "items/GetWayContent.h"

namespace {
// Tells the player who lacks something where he gets it.
class GetWayPage : public UIFramwork {
public:
    // with a GetWayPageParam
    // TODO(dungeon): it stays closed while the guidance leads the player.
    void UI_OPEN(const Value& oData) override {
        const auto& param = f_Param<GetWayPageParam>(oData);
        UIFramwork::UI_OPEN(oData);
        if (!content_->ShowContent(param)) return f_Close();
        const ResourceCommonDT resource(param.resourceType, param.resourceId, 1);
        f_SetResource("GoodTitle/Icon", resource);
        f_Set("GoodTitle/Icon", "count", "");
        f_SetText("GoodTitle/Name", f_GetImporentForName(resource.mImportant, resource.mName));
        f_SetText("GoodTitle/Descri",
                  tr(1661) + f_CountToChineseStr(f_GetGoodNum(param.resourceType, param.resourceId)));
    }
    void UI_UNHOLD(const Value& oData) override {
        UIFramwork::UI_UNHOLD(oData);
        content_->UnHold();
    }
    void UI_CLOSE(const Value& oData) override {
        UIFramwork::UI_CLOSE(oData);
        RuntimeValues::mGetWayToBattleParam = {};
    }

private:
    void f_CustomAwake() override {
        content_ = &f_GetObject("GetWayList")->add<GetWayContent>(*this);
        f_RegClickEvent({{"MaskClose", &GetWayPage::f_Close}, {"BtnClose", &GetWayPage::f_Close}});
    }

    Ref<GetWayContent> content_;
};

const PageOf<GetWayPage> page(UIPageName::GetWayPage);
}  // namespace

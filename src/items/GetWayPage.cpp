#include "core/data/RuntimeValues.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "dungeon/GuidancePool.h"
#include "items/GetWayContent.h"

namespace {
// Tells the player who lacks something where he gets it.
class GetWayPage : public PageWith<GetWayPageParam> {
    void f_CustomAwake() override { content_ = &f_GetObject("GetWayList")->add<GetWayContent>(*this); }
    void f_RegEvent() override {
        if (DataPool::m_GuidancePool->IsEnter || !content_->ShowContent(f_Param())) f_Close();
    }
    void f_Show() override {
        const auto& [type, id] = f_Param();
        const ResourceCommonDT resource(type, id, 0);
        f_SetResource("GoodTitle/Icon", resource);
        f_SetText("GoodTitle/Descri", f_GetHeldText(resource));
    }
    void UI_CLOSE(const Value& oData) override {
        UIFramwork::UI_CLOSE(oData);
        RuntimeValues::mGetWayToBattleParam = {};
    }

    Ref<GetWayContent> content_;
};

const PageOf<GetWayPage> page(GetWayPageParam::page, UIPlace::AboveAll);
}  // namespace

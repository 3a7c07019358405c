#include <algorithm>

#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "ui/MutiOperateParam.h"

namespace {
// Lets the player choose how many of his things go into something at once.
class MutiOperatePage : public PageWith<MutiOperateParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnBlack", &MutiOperatePage::f_Close},
                         {"BtnCancel", &MutiOperatePage::f_Close},
                         {"BtnConfirm", &MutiOperatePage::confirm}});
        f_RegInputEvent("InputUseCount", InputEvent::Change, &MutiOperatePage::tellLimit);
    }
    void f_RegEvent() override {
        const auto& param = f_Param();
        const auto& resource = param.mResourceData;
        const int held = f_GetGoodNum(resource.mResourceType, resource.mResourceId);
        most = param.canUserTimes > 0 ? param.canUserTimes : held;
        if (resource.mResourceType == EM_ResourceType::Good)
            most = std::min(most, f_GetRoomFor(resource.mResourceId));
        most = std::max(1, most);
        f_SetText("LabelTitle", param.title);
        f_SetResource("Icon", resource);
        f_SetText("LabelHasCount", f_GetHeldText(resource));
        f_SetText("LabelHint", param.userHint);
        f_Set("InputUseCount", "maximum", most);
        f_Set("InputUseCount", "value", most);
    }
    void tellLimit() {
        if (f_GetObject("InputUseCount")->number("wanted") > most)
            Ui_Trip(fmt::format("Số lượng mở tối đa là {}", most));
    }
    void confirm() {
        f_Close();
        f_Param().onConfirmOperateCallback(static_cast<int>(f_GetObject("InputUseCount")->number("value")));
    }

    int most = 1;
};

const PageOf<MutiOperatePage> page(MutiOperateParam::page);
}  // namespace

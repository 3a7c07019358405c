/*
 * Offers a number between one and a limit, and hands the chosen one to the callback. The limit is
 * worked out anew by most whenever it is needed, so the hint, the input and the warning follow
 * what the player holds at that time.
 */
#include <algorithm>

#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/util/GameTools.h"
#include "ui/MutiOperateParam.h"

namespace {
// Lets the player choose how many of his things go into something at once.
class MutiOperatePage : public PageWith<MutiOperateParam> {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnConfirm", &MutiOperatePage::confirm);
        f_RegInputEvent("InputUseCount", InputEvent::Change, &MutiOperatePage::tellLimit);
    }
    void f_RegEvent() override {
        // Sets the maximum first, so that the value below doesn't meet one from an earlier
        // opening.
        f_Show();
        f_Set("InputUseCount", "value", most());
    }
    int most() const {
        const auto& resource = f_Param().mResourceData;
        int most = f_Param().most();
        // Goods also need room: 50 to use with room for 20 gives 20. The result is never below 1.
        if (resource.mResourceType == EM_ResourceType::Good)
            most = std::min(most, f_GetRoomFor(resource.mResourceId));
        return std::max(1, most);
    }
    void f_Show() override {
        const auto& param = f_Param();
        f_SetText("LabelTitle", param.title);
        f_SetResource("Icon", param.mResourceData);
        f_SetText("LabelHasCount", f_GetHeldText(param.mResourceData));
        f_SetText("LabelHint", param.hint ? tr(param.hint, most()) : "");
        f_Set("InputUseCount", "maximum", most());
    }
    void tellLimit() {
        if (f_GetObject("InputUseCount")->number("wanted") > most())
            Ui_Trip(fmt::format("Số lượng mở tối đa là {}", most()));
    }
    void confirm() {
        // The parameter and the input are read after closing, so f_Close must leave both usable.
        f_Close();
        f_Param().onConfirmOperateCallback(static_cast<int>(f_GetObject("InputUseCount")->number("value")));
    }
};

const PageOf<MutiOperatePage> page(MutiOperateParam::page, UIPlace::AboveAll);
}  // namespace

#include "ui/MutiOperatePage.h"

#include <algorithm>
#include <limits>

#include "core/data/DataPool.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"
#include "ui/MutiOperateParam.h"

namespace {
// What restores energy or vigor can't bring more than the player is able to hold.
int roomFor(const ResourceCommonDT& resource) {
    struct Restorer {
        int goods, attribute, most;
    };
    constexpr Restorer kRestorers[]{{GameConst::EnergyGoodId, eUserAttr_Energy, GameConst::EnergyMax},
                                    {GameConst::VigorGoodId, eUserAttr_Vigor, GameConst::VigorMax}};
    const auto restorer = std::ranges::find(kRestorers, resource.mResourceId, &Restorer::goods);
    const auto* goods = tables().m_BaseGoodsSC.f_GetSC(resource.mResourceId);
    if (resource.mResourceType != EM_ResourceType::Good || restorer == std::end(kRestorers) || !goods ||
        goods->iEffectData <= 0)
        return std::numeric_limits<int>::max();
    return (restorer->most - DataPool::m_UserData->f_GetProperty(restorer->attribute)) / goods->iEffectData;
}
}  // namespace

void MutiOperatePage::f_CustomAwake() {
    f_RegClickEvent({{"BtnBlack", &MutiOperatePage::f_Close},
                     {"BtnCancel", &MutiOperatePage::f_Close},
                     {"BtnConfirm", &MutiOperatePage::confirm}});
    f_RegInputEvent("InputUseCount", InputEvent::Change, &MutiOperatePage::tellLimit);
}

void MutiOperatePage::UI_OPEN(const Value& oData) {
    const auto& param = f_Param<MutiOperateParam>(oData);
    UIFramwork::UI_OPEN(oData);
    const auto& resource = param.mResourceData;
    const int held = f_GetGoodNum(resource.mResourceType, resource.mResourceId);
    most = std::max(1, std::min(param.canUserTimes > 0 ? param.canUserTimes : held, roomFor(resource)));
    onConfirmOperateCallback = param.onConfirmOperateCallback;
    f_SetText("LabelTitle", param.title);
    f_SetResource("SpriteIcon", resource);
    f_SetText("LabelName", f_GetImporentForName(resource.mImportant, resource.mName));
    f_SetText("LabelHasCount", fmt::format("{}{}", tr(1661), held));
    f_SetText("LabelHint", param.userHint);
    f_Set("InputUseCount", "maximum", most);
    f_Set("InputUseCount", "value", most);
}

void MutiOperatePage::tellLimit() {
    if (f_GetObject("InputUseCount")->number("wanted") > most)
        Ui_Trip(fmt::format("Số lượng mở tối đa là {}", most));
}

void MutiOperatePage::confirm() {
    const int userCount = static_cast<int>(f_GetObject("InputUseCount")->number("value"));
    const auto answer = onConfirmOperateCallback;
    f_Close();
    answer(userCount);
}

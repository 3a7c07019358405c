#include "ui/AddProTripPage.h"

#include "core/ui/UITexts.h"
#include "ui/AddProTripParam.h"

void AddProTripPage::UI_OPEN(const Value& oData) {
    const auto& changes = f_Param<AddProTripParams>(oData);
    UIFramwork::UI_OPEN(oData);
    for (const auto& [id, value] : changes) {
        if (value == 0) continue;
        f_ShowLabel(fmt::format("{} [{}]{}{}[-]", f_GetProName(id), value > 0 ? "7ed957" : "ff6a55",
                                value > 0 ? "+" : "", f_GetPercentagePro(id, static_cast<int>(value))));
    }
}

#include "core/ui/UITexts.h"
#include "ui/AddProTripParam.h"
#include "ui/LabelTipPage.h"

namespace {
// The same floating texts at the side, one for each strength that has changed.
class AddProTripPage : public LabelTipPage {
public:
    void UI_OPEN(const Value& oData) override {
        const auto& changes = f_Param<AddProTripParams>(oData);
        UIFramwork::UI_OPEN(oData);
        for (const auto& [id, value] : changes) {
            if (value == 0) continue;
            f_ShowLabel(fmt::format("{} [{}]{}{}[-]", f_GetProName(id), value > 0 ? "7ed957" : "ff6a55",
                                    value > 0 ? "+" : "", f_GetPercentagePro(id, static_cast<int>(value))));
        }
    }
};

const PageOf<AddProTripPage> page(UIPageName::AddProTripPage);
}  // namespace

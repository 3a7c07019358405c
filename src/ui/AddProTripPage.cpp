#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "ui/AddProTripParam.h"
#include "ui/News.h"

namespace {
// Texts that float by at the side, one for each strength that has changed.
class AddProTripPage : public PageWith<AddProTripParam> {
    void f_RegEvent() override {
        for (const auto& [id, value] : f_Param().changes)
            if (value != 0)
                f_FloatText(*this, fmt::format("{} [{}]{}{}[-]", f_GetProName(id), value > 0 ? "good" : "bad",
                                               value > 0 ? "+" : "",
                                               f_GetPercentagePro(id, static_cast<int>(value))));
    }
};

const PageOf<AddProTripPage> page(AddProTripParam::page, UIPlace::AboveAll);
}  // namespace

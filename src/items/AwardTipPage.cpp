#include "core/data/AwardTexts.h"
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"
#include "items/AwardTipPageParam.h"
#include "ui/News.h"

namespace {
// Awards that float by, each under its title.
class AwardTipPage : public PageWith<AwardTipPageParam> {
    void f_RegEvent() override {
        const auto awards = f_GetAwardPoolDTByAwardId(f_Param().m_iAwardId);
        if (awards.empty()) return;
        f_Float(*this, "AwardTipItem", [title = f_Param().m_szTitle, awards](UIPart& line) {
            line.f_SetText("Title", title);
            line.f_SetResources("Grid", awards);
        });
    }
};

const PageOf<AwardTipPage> page(AwardTipPageParam::page, UIPlace::AboveAll);
}  // namespace

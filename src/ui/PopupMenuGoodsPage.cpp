#include "ui/PopupMenuGoodsParams.h"
#include "ui/PopupMenuPage.h"

namespace {
// The same question, with a picture of what it is about.
class PopupMenuGoodsPage : public PopupMenuPage {
public:
    void UI_OPEN(const Value& oData) override {
        const auto& param = f_Param<PopupMenuGoodsParams>(oData);
        f_Ask(param);
        f_SetResource("AwardTipShowItem", param.mResourceData);
        f_SetText("Content2", param.mContent2);
    }
};

const PageOf<PopupMenuGoodsPage> page(UIPageName::PopupMenuGoodsPage);
}  // namespace

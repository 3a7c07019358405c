#include "core/data/AwardTexts.h"
#include "items/AwardGetSubPage.h"
#include "items/BoxCommonItem.h"

namespace {
// What is in a chest, and what opens it.
class BoxGetSubPage : public AwardGetSubPage {
public:
    // with a BoxGetSubPageParam
    void UI_OPEN(const Value& oData) override {
        struct Texts {
            const char *title, *content;
        };
        static constexpr Texts kTexts[]{{"Thưởng phó bản", "Hoàn thành {} ⭐"},
                                        {"Thưởng ải", "Thưởng vượt ải {}"},
                                        {"Thưởng nhiệm vụ", "Hoàn thành {}"}};
        const auto& box = f_Param<BoxGetSubPageParam>(oData);
        const auto& [title, content] = kTexts[static_cast<int>(box.mBoxType)];
        AwardGetSubPage::UI_OPEN(AwardSubPageParam{box.mBoxState, title,
                                                   fmt::format(fmt::runtime(content), box.mExtradInfo),
                                                   f_GetAwardPoolDTByAwardId(box.mBoxId), box.mClickHandle});
    }
};

const PageOf<BoxGetSubPage> page(UIPageName::BoxGetSubPage);
}  // namespace

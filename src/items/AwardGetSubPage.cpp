#include "core/data/AwardTexts.h"
#include "core/ui/UIFramwork.h"
#include "items/AwardSubPageParam.h"
#include "toolkit/BoxCommonItem.h"

namespace {
// An award with what it is for. Whoever opens the page takes it for the player.
class AwardPage : public UIFramwork {
    virtual AwardSubPageParam f_GetAward() const = 0;

    void f_CustomAwake() override { f_RegClickEvent("GetBtn", &AwardPage::get); }
    void f_Show() override {
        const auto award = f_GetAward();
        f_SetText("Title", award.m_szTitle);
        f_SetText("Content", award.m_szContent);
        const auto state = award.m_eGetState();
        f_SetActive("LockBtn", state == EM_AwardGetState::Lock);
        f_SetActive("GetBtn", state == EM_AwardGetState::CanGet);
        f_SetActive("GetTip", state == EM_AwardGetState::AlreadyGet);
        f_SetResources("CommonItemGrid", award.m_AwardList);
    }
    void get() {
        f_Close();
        f_GetAward().m_Callback_Click();
    }
};

class AwardGetSubPage : public PageWith<AwardSubPageParam, AwardPage> {
    AwardSubPageParam f_GetAward() const override { return f_Param(); }
};

// What is in a chest, and what opens it.
class BoxGetSubPage : public PageWith<BoxGetSubPageParam, AwardPage> {
    AwardSubPageParam f_GetAward() const override {
        struct Texts {
            const char *title, *content;
        };
        static constexpr Texts kTexts[]{{"Thưởng phó bản", "Hoàn thành {} [star]★[-]"},
                                        {"Thưởng ải", "Thưởng vượt ải {}"},
                                        {"Thưởng nhiệm vụ", "Hoàn thành {}"},
                                        {"Thưởng sự kiện", "Đạt {}"}};
        const auto& box = f_Param();
        const auto& [title, content] = kTexts[static_cast<int>(box.mBoxType)];
        return {box.mBoxState, title, fmt::format(fmt::runtime(content), box.mExtradInfo),
                f_GetAwardPoolDTByAwardId(box.mBoxId), box.mClickHandle};
    }
};

const PageOf<AwardGetSubPage> page(AwardSubPageParam::page, UIPlace::AboveAll);
const PageOf<AwardGetSubPage> page2("CommonBoxPage", UIPlace::AboveAll);
const PageOf<BoxGetSubPage> chest(BoxGetSubPageParam::page, UIPlace::AboveAll);
}  // namespace

#include <algorithm>
#include <array>
#include <string>

#include "boot/NoticePanelParam.h"
#include "core/ui/UIFramwork.h"
#include "framework/util/BaseTools.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kHerald = 1201;  // whoever knows everything

std::string tab(std::size_t number) { return fmt::format("BtnTap{}", number); }

// The board with the news of the game, in up to three tabs.
class NoticePanel : public PageWith<NoticePanelParam> {
    void f_CustomAwake() override {
        _NeedCloseSound = false;
        for (std::size_t i = 0; i < listCount.size(); ++i)
            f_RegClickEvent(tab(i), &NoticePanel::selectTab, i);
    }
    // The template has names and titles of its own.
    void f_RegEvent() override {
        listCount = {};
        auto next = listCount.begin();
        for (const auto& section : BaseTools::f_String2ArrayString(f_Param().sections, "AAABBB")) {
            const auto parts = BaseTools::f_String2ArrayString(section, "#");
            if (parts.size() > 2 && next != listCount.end()) *next++ = parts[2];
        }
        const auto first = std::ranges::find_if_not(listCount, &std::string::empty);
        if (first == listCount.end()) return f_Close();
        for (std::size_t i = 0; i < listCount.size(); ++i) f_SetActive(tab(i), !listCount[i].empty());
        f_SetRole("Herald", f_GetLookByCardId(kHerald));
        selectTab(first - listCount.begin());
    }
    void selectTab(std::size_t number) {
        f_Set(tab(number), "checked", true);
        f_SetText("LabelContent", listCount[number]);
        f_GetObject("ScrollView")->set("contentY", 0);
    }

    std::array<std::string, 3> listCount;  // the content of each tab, or nothing
};

const PageOf<NoticePanel> page(NoticePanelParam::page, UIPlace::AboveAll);
}  // namespace

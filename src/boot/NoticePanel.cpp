#include "boot/NoticePanel.h"

#include <algorithm>

#include "framework/util/BaseTools.h"

namespace {
std::string tab(std::size_t number) { return fmt::format("BtnTap{}", number); }
}  // namespace

void NoticePanel::f_CustomAwake() {
    _NeedCloseSound = false;
    f_RegClickEvent({{"BtnKnow", &NoticePanel::f_Close}, {"BtnBlack", &NoticePanel::f_Close}});
    for (std::size_t i = 0; i < listCount.size(); ++i) f_RegClickEvent(tab(i), &NoticePanel::selectTab, i);
}

// Each section is the name of its tab, a title and the content. The template has names and titles of its own.
void NoticePanel::UI_OPEN(const Value& oData) {
    listCount = {};
    auto next = listCount.begin();
    for (const auto& section : BaseTools::f_String2ArrayString(oData.valueOr(std::string()), "AAABBB")) {
        const auto parts = BaseTools::f_String2ArrayString(section, "#");
        if (parts.size() > 2 && next != listCount.end()) *next++ = parts[2];
    }
    const auto first = std::ranges::find_if_not(listCount, &std::string::empty);
    if (first == listCount.end()) return;
    UIFramwork::UI_OPEN(oData);
    for (std::size_t i = 0; i < listCount.size(); ++i) f_SetActive(tab(i), !listCount[i].empty());
    selectTab(first - listCount.begin());
}

void NoticePanel::selectTab(std::size_t number) {
    f_Set(tab(number), "checked", true);
    f_SetText("LabelContent", listCount[number]);
    f_GetObject("ScrollView")->set("contentY", 0);
}

static const PageOf<NoticePanel> page(UIPageName::NoticePanel);

#pragma once
#include <array>
#include <string>

#include "core/ui/UIFramwork.h"

// The board with the news of the game, in up to three tabs.
class NoticePanel : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;  // with the text that the content host has for it

private:
    void f_CustomAwake() override;
    void selectTab(std::size_t number);

    std::array<std::string, 3> listCount;  // the content of each tab, or nothing
};

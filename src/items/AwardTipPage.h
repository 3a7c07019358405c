#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"

// Awards that float by, each under its title. Those that come close together wait for each other.
class AwardTipPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void show(const std::string& title, const AwardList& awards);

    double next_ = 0;  // when there is room for another one, in real time
};

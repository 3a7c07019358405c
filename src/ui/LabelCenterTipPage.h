#pragma once
#include "core/ui/UIFramwork.h"

// A short text in the middle of the screen, one at a time.
class LabelCenterTipPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;
};

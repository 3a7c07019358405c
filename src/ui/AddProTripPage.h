#pragma once
#include "ui/LabelTipPage.h"

// The same floating texts at the side, one for each strength that has changed.
class AddProTripPage : public LabelTipPage {
public:
    void UI_OPEN(const Value& oData) override;
};

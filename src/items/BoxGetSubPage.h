#pragma once
#include "items/AwardGetSubPage.h"

// What is in a chest, and what opens it.
class BoxGetSubPage : public AwardGetSubPage {
public:
    void UI_OPEN(const Value& oData) override;  // with a BoxGetSubPageParam
};

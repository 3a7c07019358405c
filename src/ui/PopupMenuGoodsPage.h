#pragma once
#include "ui/PopupMenuPage.h"

// The same question, with a picture of what it is about.
class PopupMenuGoodsPage : public PopupMenuPage {
public:
    void UI_OPEN(const Value& oData) override;
};

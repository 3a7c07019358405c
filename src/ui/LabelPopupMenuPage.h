#pragma once
#include "core/ui/UIFramwork.h"
#include "ui/LabelPopupMenuParams.h"

// Lets the player write something, such as the notice of a guild, and hands it over without sensitive words.
class LabelPopupMenuPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void choose(LabelPopupMenuParams::Handle LabelPopupMenuParams::*handle);

    LabelPopupMenuParams mParam;
};

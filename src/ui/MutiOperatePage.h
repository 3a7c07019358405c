#pragma once
#include "core/ui/UIFramwork.h"

// Lets the player choose how many of his things go into something at once.
class MutiOperatePage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void tellLimit();
    void confirm();

    int most = 1;
    Callback<int> onConfirmOperateCallback;
};

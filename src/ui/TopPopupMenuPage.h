#pragma once
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"

// A notice above everything else, such as that the connection is lost. It may end the game when the player
// does nothing.
class TopPopupMenuPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void countDown();
    void finish();

    TopPopupMenuParams mParam;
    float CurrentCountDown = 0;
};

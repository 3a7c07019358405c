#pragma once
#include "core/data/LevelUpParam.h"
#include "core/ui/UIFramwork.h"

// Celebrates a new level of the player: what he has more of, what has opened, and what comes next.
class LevelUpPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void showOpenSystems();
    void OnBtnGoToPage();

    LevelUpParam param{};
};

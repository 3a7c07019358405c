#pragma once
#include "core/ui/UIFramwork.h"

// What the player reads and does during a fight: the round, and how fast it goes. It stands in its scene.
class BattleMainPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void showRound(const Value& round);
    void speedUp();
    void setSpeed(int speed);
    void skip();

    int speed_ = 1;
};

#pragma once
#include "core/ui/UIFramwork.h"

// Where a defeated player gets stronger.
enum EM_BattleLoseProcess { GetMoreCard, CardIntensify, EquipIntensify, LineupChange };

// The base of the pages that show the result of a fight. Their templates are made of the part `FinishPage`.
class FinishPage : public UIFramwork {
protected:
    void f_CustomAwake() override;
    // With music and light, and the stars one after the other. Gives the seconds until all are there.
    float f_ShowResult(bool isWin, int stars = 0);

private:
    void leave();
    void f_ProcessBattleLose(EM_BattleLoseProcess way);
    void showStar(int number);
};

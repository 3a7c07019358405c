#pragma once
#include <optional>

#include "core/data/ResourceCommonDT.h"
#include "toolkit/GotoPage.h"

// The base of the pages that show the result of a fight. Their templates are made of the part `FinishPage`. A
// touch beside their widgets brings all stars and awards that are still to come, and the next one leaves.
class FinishPage : public UIFramwork {
protected:
    void f_CustomAwake() override;
    enum class DefeatMusic { Once, GoesRound, None };

    // With music and light, and the stars one after the other, but only once, however often news come. Gives
    // the seconds until all are there.
    float f_ShowResult(bool isWin, int stars = 0, DefeatMusic defeat = DefeatMusic::Once);
    // What the victory has brought, in its `FightGains`. The awards appear after so many seconds.
    void f_ShowGains(int exp, int money, AwardList awards, float after);
    virtual void f_Leave();  // once the player has seen it
    // In place of that he turns one of these cards first.
    void f_ShowCards(AwardList cards, int won);

private:
    void UI_OPEN(const Value& oData) override;
    void showWays();
    void celebrate(bool isWin, int stars, DefeatMusic defeat);
    void showAwards();
    void showAward(UIPart& cell, const ResourceCommonDT& award, int number);
    void getStronger(EM_BattleLoseProcess way);
    void showStar();
    void leadOn();
    void goOn();

    bool isCelebrated_ = false;
    int stars_ = 0, shownStars_ = 0;
    std::optional<AwardList> awards_;
    int lit_ = -1;  // so many awards have had their light, after the bar
};

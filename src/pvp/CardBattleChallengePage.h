#pragma once
#include "core/ui/SubPanelBase.h"
#include "pvp/CardBattlePool.h"

// The second part of a card battle: the player challenges others who have lined up as well.
class CardBattleChallengePage : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override;
    void f_RegEvent() override;
    void f_Ask() override;
    void f_Show() override;
    void showEnemy(UIPart& cell, const CardBattleEnemyPoolDT& enemy);
    void showWait();

    void refresh();
    void refreshed();
    void notRefreshed(int result);
    void challenge(const CardBattleEnemyPoolDT& enemy);
    void begin();
    void notBegun(int result);
    void arrange();
};

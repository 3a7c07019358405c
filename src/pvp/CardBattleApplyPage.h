#pragma once
#include "core/ui/SubPanelBase.h"
#include "heroes/HeroField.h"
#include "pvp/CardBattlePool.h"

// Shows which heroes stand on a field, each by his CardDT, or 0 for nobody.
void f_ShowCloth(HeroField& field, const CardBattleCloth& heroes);
// The same once more, as the player has moved them.
CardBattleCloth f_GetCloth(const HeroField& field, const CardBattleCloth& heroes);

// The first part of a card battle: twenty heroes have fallen to the player by chance, and he drags six of
// them onto the field.
class CardBattleApplyPage : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override;
    void f_RegEvent() override;
    void f_Show() override;
    void showCard(UIPart& cell, int card);
    void showWaits();

    void reset();
    bool isOutdated() const;
    void look(int card);
    void lift(int card, const InputEvent& event);
    void drag(const InputEvent& event);
    void drop();
    void remove(int place);
    void refresh();
    void refreshed();
    void confirm();
    void confirmed();

    HeroField* field_ = nullptr;
    CardBattleCloth heroes_{};  // not sent yet; where they stand, the field knows
    int held_ = 0;              // the card under the finger
};

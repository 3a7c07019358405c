#pragma once
#include "core/ui/SubPanelBase.h"

struct FashionDressPoolDT;

// The dresses of the player's hero. A touched one can be put on, or taken off.
class FashionPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override;
    void f_RegEvent() override;
    void f_Show() override;
    void OnFashionUpdate(UIPart& item, const FashionDressPoolDT& dress);
    void select(std::int64_t dress);

    void equip();
    void wear();
    void takeOff();
    void worn();
    void takenOff();

    std::int64_t selectFashionId = 0;
    std::int64_t grown_ = 0;  // that is to shine
};

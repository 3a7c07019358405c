#pragma once
#include "core/ui/SubPanelBase.h"
#include "tables/HeroTables.h"

// All heroes that there are, by camp. A panel of the shop, whose widget is a `CardShowContent`.
class CardShowPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override;
    void f_RegEvent() override;
    void f_Show() override;
    void choose(int camp);
    void showHero(UIPart& cell, const CardDT& card);
    void showProperty(int card);

    int camp_ = eCardWei;
};

#pragma once
#include "core/ui/SubPanelBase.h"

struct ShopLotteryPoolDT;

// Recruits heroes in one way, a ShopLotteryDT: 1 the ordinary one, 2 the one for generals. A panel of the
// shop, whose widget is a `RecruitContent`. The shop asks the server for the lotteries.
class RecruitPanel : public SubPanelBase {
public:
    RecruitPanel(UIView& parent, int lottery) : SubPanelBase(parent), lottery_(lottery) {}

private:
    void f_Init() override;
    void f_RegEvent() override;
    void f_Show() override;
    void showHero(UIPart& cell, int card);
    void showTimes();
    void showCost(const std::string& way, int times);
    void recruit(int times);
    void recruited(int times);
    void celebrate();
    const ShopLotteryPoolDT* lottery() const;

    int lottery_;
    int drawn_ = 0;  // heroes that the player has yet to see
};

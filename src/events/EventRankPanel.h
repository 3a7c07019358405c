#pragma once
#include "core/ui/SubPanelBase.h"
#include "core/ui/WithList.h"
#include "events/EventRanking.h"

// The best players in an event with what their places bring, and below them the player himself.
class EventRankPanel : public WithList<SubPanelBase> {
public:
    using WithList::WithList;

protected:
    void f_Init() override;
    void f_RegEvent() override;
    void f_Ask() override;
    void f_Show() override;

private:
    virtual void f_AskForMore(SocketCallbackDT callbacks) = 0;
    virtual const EventRanking& f_GetRanking() const = 0;
    virtual std::string_view f_GetAward(int rank) const = 0;
    virtual std::string f_GetMyRank() const = 0;
    virtual int f_GetMyScore() const = 0;

    void showRow(UIPart& row, const EventRankingMsg& player);
    void readOn();
};

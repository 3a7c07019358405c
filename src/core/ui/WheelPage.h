#pragma once
#include <optional>

#include "core/ui/UIFramwork.h"

// The base of a page with a wheel of fortune. It begins to turn when the player draws, turns on until the
// server has answered, and slows down to where that says. Until it has stopped he can touch nothing, and
// nothing tells him the end; but a touch anywhere takes him there at once.
class WheelPage : public UIFramwork {
protected:
    // For the request that draws. Who is refused reads that, with the reason behind it.
    SocketCallbackDT f_Turn(std::string_view refusal);
    bool f_IsTurning() const { return call_ != 0; }
    void f_ShowNews();  // for answers that may come while it turns

    void f_CustomAwake() override;
    void UI_CLOSE(const Value& oData) override;
    bool f_IsInView() const override { return UIFramwork::f_IsInView() && !f_IsTurning(); }

private:
    virtual int f_GetSector() = 0;  // that he has drawn, from 0
    virtual void f_ShowPrize() = 0;

    void f_OnAnswer();
    void f_OnRefused(int result);
    void f_Step();
    void f_Arrive();
    void f_Stop();

    std::string refusal_;
    int call_ = 0;
    double hand_ = 0, speed_ = 0;  // in turns, and turns a second
    std::optional<double> aim_;    // where it will stop
    double rolled_ = 0;            // the part of its way back from the last peg
    double last_ = 0;
};

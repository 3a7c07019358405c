#pragma once
#include "challenge/RunningManPool.h"
#include "core/ui/UIFramwork.h"

// The base of both sides of the climb. Their templates are made of `RunningManFrame`.
class RunningManFrame : public UIFramwork {
protected:
    void f_CustomAwake() override;
    void f_RegEvent() override;
    void f_Show() override;

    RunningManPool& pool_ = *DataPool::m_RunningManPool;

private:
    virtual void f_Arrive() {}  // the server has told how far the player is
    void f_Ask() override;
    void arrive();
    void onNextDay();
    void turnTo(std::string_view page);
};

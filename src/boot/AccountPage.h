#pragma once
#include "core/ui/UIFramwork.h"
#include "framework/core/zqTimeEvent.h"

// A page that takes an account to the chosen server. It keeps the player waiting for 8 seconds at most, and
// hears the answer all the same when it comes later. An account that the server takes is remembered.
class AccountPage : public UIFramwork {
protected:
    void f_LogIn(const std::string& name, const std::string& password);
    void f_Register(const std::string& name, const std::string& password);
    bool f_IsWaiting() const { return timeEventId != zqTimeEvent::kNone; }

    virtual void f_Accepted(int iResult);  // after a login, he goes into the game
    virtual void f_Refused(int iResult) = 0;
    virtual void f_NoAnswer();

    struct Account {
        std::string name, password;
    };
    static Account f_GetAccount();  // the one that is remembered, or an empty one

private:
    Callback<int> wait();
    void stopWaiting();
    void onAnswer(int iResult);

    Account asking_;
    int timeEventId = zqTimeEvent::kNone;
};

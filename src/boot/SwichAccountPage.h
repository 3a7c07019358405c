#pragma once
#include "boot/AccountPage.h"

// Where the player writes down the account that he logs in with.
class SwichAccountPage : public AccountPage {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void logIn();
    void f_Accepted(int iResult) override;
    void f_Refused(int iResult) override;
};

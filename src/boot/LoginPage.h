#pragma once
#include "boot/AccountPage.h"

// The door of the game: which server, and in. Who has no account on this device yet writes one down first.
class LoginPage : public AccountPage {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void showServer();
    void logIn();
    void signIn();
    void showControls() { f_SetActive("EnterGameParent", true); }
    void switchAccount();
    void f_Refused(int iResult) override;
    void f_NoAnswer() override;
    void startGame();
};

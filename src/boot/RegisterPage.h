/*
 * Declares a page that checks a typed name and password, registers them and shows failures as a
 * passing hint.
 */
#pragma once
#include "boot/AccountPage.h"

// Makes a new account at the chosen server.
class RegisterPage : public AccountPage {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void registerAccount();
    void f_Accepted(int iResult) override;
    void f_Refused(int iResult) override;
    void showHint(std::string_view text);
    void clearHint() { f_SetText("LabelHint", ""); }

    // Timer that clears the current hint; kNone before the first one.
    int hintEventId = zqTimeEvent::kNone;
};

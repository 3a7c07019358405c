#pragma once
#include "boot/RoleNamePage.h"

// Gives the player another name, for 500 sycee.
class RenamePage : public RoleNamePage {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void proposeName();
    void rename();
    void onRenamed();
    void onRefused(int iResult);
};

#pragma once
#include "core/ui/SubPanelBase.h"

// Who the player is, how far he has come, and when his energy, vigor and crusade tokens are back.
class UserInfoPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override;
    void f_RegEvent() override;
    void f_Show() override;
    void ChangeTimes();
    // The names of the two widgets begin alike.
    void showStamina(std::string_view widgets, int attribute, int most, int interval, i32 restoredAt);
    void getMore(int attribute);
    void copyId();
};

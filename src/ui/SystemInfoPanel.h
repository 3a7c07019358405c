#pragma once
#include "core/ui/SubPanelBase.h"

// The settings: music and sounds, news and help, and the way out.
class SystemInfoPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override;
    void f_RegEvent() override;
    void switchMusic();
    void switchSound();
    void showGM();
    void showNotice();
    void switchAccount();
    void quit();
};

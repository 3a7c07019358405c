#pragma once
#include "core/ui/UIFramwork.h"

// Sends the player to the newest package. The start ends here.
class DownLoadNewApk : public UIFramwork {
private:
    void f_CustomAwake() override { f_RegClickEvent("BtnOpenUrl", &DownLoadNewApk::openAddress); }
    void openAddress();
};

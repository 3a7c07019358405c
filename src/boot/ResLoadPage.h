#pragma once
#include "core/ui/UIFramwork.h"

// Shows how the client is brought up to date, and gives way to the login.
class ResLoadPage : public UIFramwork {
public:
    inline static bool isLoadResources = false;  // all is there

private:
    void f_CustomAwake() override { _NeedCloseSound = false; }
    void f_RegEvent() override;
    void f_Update() override;
    void On_ResProgressEvent(const Value& progress);
    void showTrouble(const Value& text);

    float bar = 0;
    float downloaded = 0;  // where the bar stands until all is there
    bool isShowNotice = false;
};

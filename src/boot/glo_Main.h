#pragma once
#include "boot/DebugLog.h"
#include "boot/PayCheck.h"
#include "boot/ResLoadManage.h"
#include "engine/Callback.h"
#include "engine/Value.h"

// Lives for the whole run: starts the services of the game in their order, steps them, and makes room for
// another player when the account changes.
class glo_Main : public Target {
public:
    // The application must run, and the data folder be set.
    glo_Main();

private:
    void f_Update();
    void Callback_LoadResSuc();
    void SwichAccountCheck();
    void f_Exit();
    void f_OnSDKChangeAccount();
    void f_OnLoadingLoginSceneSuc();

    DebugLog log_;
    ResLoadManage loading_;
    PayCheck payments_;
    double startLoadResourceTime = 0;
};

#pragma once
#include <string>

#include "core/util/LocalDataTools.h"
#include "engine/Callback.h"

// What "PopupMenuPage" asks the player. A button without a label isn't there.
struct PopupMenuParams {
    std::string mTitle = {};
    std::string mContent = {};
    std::string mBtn1Label = {};
    Callback<> mBtn1ClickHandle = nullptr;
    std::string mBtn2Label = {};
    Callback<> mBtn2ClickHandle = nullptr;
    const LocalSetting<bool>* mSaveParam = nullptr;  // where the player may ask not to be asked again
};

#pragma once
#include <string>

#include "engine/Callback.h"

// What "TopPopupMenuPage" shows above everything else: a notice with one button.
struct TopPopupMenuParams {
    std::string mTitle;
    std::string mContent;
    std::string mBtn1Label;
    Callback<> mBtn1ClickHandle = nullptr;
    float mForceQuitInterval = -1;  // seconds until the game ends by itself, or -1
};

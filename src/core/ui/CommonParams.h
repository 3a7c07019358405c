#pragma once
#include <string>
#include <vector>

#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"
#include "core/util/LocalDataTools.h"
#include "engine/Callback.h"

// What the pages are opened with that any part of the game may need.

// A few words that float by.
struct LabelTipParam {
    static constexpr std::string_view page = "LabelTipPage";
    std::string content;
};

// The same in the middle of the screen, one at a time.
struct LabelCenterTipParam {
    static constexpr std::string_view page = "LabelCenterTipPage";
    std::string content;
};

struct WaitTipParam {
    static constexpr std::string_view page = "WaitTipPage";
    bool isForce = false;  // seen at once
};

// The currencies to show, by their numbers.
struct TopMoneyParam {
    static constexpr std::string_view page = "TopMoneyPage";
    std::vector<int> types;
};

// A question. A button without a label isn't there.
struct PopupMenuParams {
    static constexpr std::string_view page = "PopupMenuPage";
    std::string mTitle = {};
    std::string mContent = {};
    std::string mBtn1Label = {};
    Callback<> mBtn1ClickHandle = nullptr;
    std::string mBtn2Label = {};
    Callback<> mBtn2ClickHandle = nullptr;
    const LocalSetting<bool>* mSaveParam = nullptr;  // where the player may ask not to be asked again
};

// A notice above everything else, or a question when the second button has a label.
struct TopPopupMenuParams {
    static constexpr std::string_view page = "TopPopupMenuPage";
    std::string mTitle;
    std::string mContent;
    std::string mBtn1Label;
    Callback<> mBtn1ClickHandle = nullptr;
    std::string mBtn2Label = {};
    float mForceQuitInterval = -1;  // seconds until the game ends by itself, or -1
};

// What a "?" explains: a HelpDataDT.
struct CommonHelpParam {
    static constexpr std::string_view page = "CommonHelpPage";
    int help;
};

// What the player has just got.
struct GainAwardParam {
    static constexpr std::string_view page = "GainAwardShowPage";
    AwardList awards;
    Callback<> takeNext = nullptr;  // when another award waits where this one was taken
};

// His place in the queue of the server, as far as that is known.
struct LoginQueueParam {
    static constexpr std::string_view page = "LoginQueuePage";
    int place = 0;
};

// More about a thing whose icon was touched.
struct ResourceDetailParam {
    static constexpr std::string_view page = "ResourceCommonItemDetailPage";
    ResourceCommonDT resource;
};

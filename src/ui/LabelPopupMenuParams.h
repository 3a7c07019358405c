#pragma once
#include <string>

#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// What "LabelPopupMenuPage" asks the player to write. Both buttons hand over the text.
struct LabelPopupMenuParams {
    static constexpr std::string_view page = "LabelPopupMenuPage";
    using Handle = Callback<const std::string&>;

    bool AutoClose = false;         // else the handler closes the page once it is content
    std::string LabelTitel = {};    // what is asked for
    std::string DefaultLabel = {};  // shown as long as nothing is written
    std::string BtnLabel1 = {};
    Handle BtnHandle1 = {};
    std::string BtnLabel2 = {};
    Handle BtnHandle2 = {};
};

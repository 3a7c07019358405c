#pragma once
#include <string>

#include "core/ui/PageCall.h"

// What the content host says about the game masters.
struct ConnectGMParam {
    static constexpr std::string_view page = "ConnectGMPage";
    std::string content;
};

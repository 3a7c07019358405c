#pragma once
#include <string>

#include "core/ui/PageCall.h"

// What the content host says about the game masters.
struct ConnectGMParam {
    static constexpr auto page = UIPageName::ConnectGMPage;
    std::string content;
};

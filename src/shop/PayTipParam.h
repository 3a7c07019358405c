#pragma once
#include <string>

#include "core/ui/PageCall.h"

struct PayTipParam {
    static constexpr auto page = UIPageName::PayTipPage;
    std::string content;
};

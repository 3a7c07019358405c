#pragma once
#include <cstdint>

#include "core/ui/PageCall.h"

// The stack of boxes that "SelectAward" opens, each for one of the things in it.
struct SelectAwardParam {
    static constexpr std::string_view page = "SelectAward";
    std::int64_t boxes;
};

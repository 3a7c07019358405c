/*
 * Carries the text shown by the page that leads to recharging.
 */
#pragma once
#include <string>

#include "core/ui/PageCall.h"

struct PayTipParam {
    static constexpr std::string_view page = "PayTipPage";
    std::string content;
};

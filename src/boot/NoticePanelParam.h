#pragma once
#include <string>

#include "core/ui/PageCall.h"

// The news as the content host has them. "AAABBB" stands between two sections, and "#" between the name of a
// tab, a title and the content.
struct NoticePanelParam {
    static constexpr std::string_view page = "NoticePanel";
    std::string sections;
};

#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"

// What "CommonShowAward" lists: what each rank brings, for one.
struct CommonShowAwardParam {
    static constexpr std::string_view page = "CommonShowAward";
    struct Row {
        std::string title;
        AwardList awards;
    };
    std::vector<Row> rows;
};

#pragma once
#include "core/data/ResourceCommonDT.h"

// What "CommonShowAward" lists: what each rank brings, for one.
struct CommonShowAwardParam {
    struct Row {
        std::string title;
        AwardList awards;
    };
    std::vector<Row> rows;
};

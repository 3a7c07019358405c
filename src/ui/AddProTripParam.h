#pragma once
#include <cstdint>
#include <vector>

#include "core/ui/PageCall.h"

// What "AddProTripPage" tells the player: strengths of his hero have grown, or shrunk.
struct AddProTripParam {
    static constexpr std::string_view page = "AddProTripPage";
    struct Change {
        int addProId;
        std::int64_t addProValue;
    };
    std::vector<Change> changes;
};

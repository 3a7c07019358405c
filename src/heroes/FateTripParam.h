#pragma once
#include <string>
#include <vector>

#include "core/ui/PageCall.h"

// Bonds that have begun to hold, and float by: whose, and what they bring.
struct FateTripParam {
    static constexpr std::string_view page = "FateTrip";
    std::vector<std::string> fates;
};

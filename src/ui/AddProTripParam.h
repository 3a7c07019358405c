#pragma once
#include <cstdint>
#include <vector>

// What "AddProTripPage" tells the player: a strength of his hero has grown, or shrunk.
struct AddProTripParam {
    int addProId;
    std::int64_t addProValue;
};
using AddProTripParams = std::vector<AddProTripParam>;

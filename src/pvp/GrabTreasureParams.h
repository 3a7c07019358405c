#pragma once
#include "core/data/RuntimeValues.h"
#include "core/ui/PageCall.h"
#include "tables/RowRef.h"

struct TreasureDT;
struct TreasureFragmentsDT;

// What the pages of the treasure raids are opened with.

struct GrabTreasureParam {
    static constexpr std::string_view page = "GrabTreasurePage";
    int treasure = 0;  // to begin with; 0: the first
    int fragment = 0;  // after a raid for it that has brought none: back to those who may have it

    static GrabTreasureParam f_From(const Value& given);  // a treasure, or the raid that he comes back from
};

struct SelectOpponentParam {
    static constexpr std::string_view page = "SelectOpponentPage";
    RowRef<TreasureFragmentsDT> fragment;
};

struct OneKeyGrabTreasureParam {
    static constexpr std::string_view page = "OneKeyGrabTreasurePage";
    RowRef<TreasureDT> treasure;
    bool usesPills;  // when his vigor is gone
};
// Raids for all that he lacks of it, one after the other.
void f_GrabAll(OneKeyGrabTreasureParam wanted);

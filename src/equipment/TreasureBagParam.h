/*
 * Names the treasure bag page and carries which tab it opens with.
 */
#pragma once
#include "core/ui/PageCall.h"

struct TreasureBagParam {
    static constexpr std::string_view page = "TreasureBagPage";
    int tab = 0;  // 1: the fragments

    static TreasureBagParam f_From(const Value& given) { return {given.valueOr(0)}; }
};

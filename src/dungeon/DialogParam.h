#pragma once
#include <vector>

#include "core/ui/PageCall.h"
#include "engine/Callback.h"
#include "tables/DialogLine.h"

// People who speak one after the other, and what follows when they have ended.
struct DialogParam {
    static constexpr std::string_view page = "DialogPage";
    std::vector<DialogLine> lines;
    Callback<> onEnd{};
};

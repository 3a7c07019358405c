#pragma once
#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// A hero who is presented on a stage of his own.
struct MallCardDisplayParam {
    static constexpr std::string_view page = "MallCardDisplayPage";
    int card;
    Callback<> onClose = nullptr;
};

#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// The cards of "ChooseAwardPage". The server has chosen already which one the player gets.
struct ChooseAwardParam {
    static constexpr std::string_view page = "ChooseAwardPage";
    AwardList mListData;  // three at least
    int mChooseIndex;
    Callback<> mOnReturnCallback = nullptr;  // when he has seen it
};

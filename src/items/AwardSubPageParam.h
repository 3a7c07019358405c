#pragma once
#include <functional>

#include "core/data/AwardState.h"
#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// What "AwardGetSubPage" and "CommonBoxPage" show: an award, what it is for, and how the player takes it.
struct AwardSubPageParam {
    static constexpr std::string_view page = "AwardGetSubPage";
    std::function<EM_AwardGetState()> m_eGetState;
    std::string m_szTitle;
    std::string m_szContent;
    AwardList m_AwardList;
    Callback<> m_Callback_Click;
};

#pragma once
#include <string>

#include "core/ui/PageCall.h"

// What "SkillInfoPage" shows: a skill of the guild.
struct SkillInfoParams {
    static constexpr std::string_view page = "SkillInfoPage";
    int iconId;
    std::string mSkillName;
    std::string mCurLevelName;
    std::string mContent;
};

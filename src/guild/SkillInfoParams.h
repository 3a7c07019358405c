#pragma once
#include <string>

#include "core/ui/PageCall.h"

// What "SkillInfoPage" shows: a skill of the guild.
struct SkillInfoParams {
    static constexpr auto page = UIPageName::SkillInfoPage;
    int iconId;
    std::string mSkillName;
    std::string mCurLevelName;
    std::string mContent;
};

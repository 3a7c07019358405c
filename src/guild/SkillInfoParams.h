#pragma once
#include "core/ui/PageCall.h"

// What "SkillInfoPage" shows: a skill of the guild.
struct SkillInfoParams {
    static constexpr std::string_view page = "SkillInfoPage";
    int skill;  // a LegionSkillLevelPoolDT
};

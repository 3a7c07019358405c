#pragma once
#include <string>
#include <vector>

#include "core/data/ModelLook.h"

// A joint skill, and who joins in it.
struct FitSkillParam {
    static constexpr std::string_view page = "FitSkillPage";
    std::string name;
    std::vector<RoleLook> heroes;
    bool isFoe;
};

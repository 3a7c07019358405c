#pragma once
#include <string>
#include <vector>

#include "core/data/ModelLook.h"
#include "core/ui/UIPageName.h"

// A joint skill, and who joins in it.
struct FitSkillParam {
    static constexpr auto page = UIPageName::FitSkillPage;
    std::string name;
    std::vector<RoleLook> heroes;
    bool isFoe;
};

#pragma once
#include <string>

#include "tables/RowRef.h"

struct MagicDT;

// The effects that a skill shows, and how it sounds.
struct SkillLook {
    std::string blow;    // on whom it reaches
    std::string flight;  // on the way there; empty when he strikes by hand
    std::string sound;
};

// Goes by what the skill does, and else by how its caster fights and where he comes from.
SkillLook f_GetSkillLook(RowRef<MagicDT> magic, int camp, const std::string& weapon);

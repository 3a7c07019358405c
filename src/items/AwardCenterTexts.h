#pragma once
#include <string>

struct AwardPoolDT;

// What an award of the award centre is for.
std::string f_GetAwardDesc(const AwardPoolDT& award);

#pragma once
#include <array>
#include <string>

#include "engine/Text.h"

// The place in a ranking: a medal for the first three.
inline std::string f_GetRankText(int rank) {
    constexpr std::array kMedals{"[star]❶[-]", "[silver]❷[-]", "[bronze]❸[-]"};
    return rank >= 1 && rank <= 3 ? kMedals[static_cast<std::size_t>(rank - 1)] : dotted(rank);
}

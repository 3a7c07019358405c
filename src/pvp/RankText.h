#pragma once
#include <array>
#include <string>

#include "engine/Text.h"

// The place in a ranking: a medal for the first three.
inline std::string f_GetRankText(int rank) {
    constexpr std::array kMedals{"[ffd23f]❶[-]", "[d5dde3]❷[-]", "[e8925a]❸[-]"};
    return rank >= 1 && rank <= 3 ? kMedals[static_cast<std::size_t>(rank - 1)] : dotted(rank);
}

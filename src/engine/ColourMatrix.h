#pragma once
#include <array>

// Gives a picture other colours. The rows are for red, green, blue and alpha: how much each takes of the four
// that were there.
using ColourMatrix = std::array<std::array<float, 4>, 4>;
constexpr ColourMatrix kTrueColours{{{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}, {0, 0, 0, 1}}};
constexpr ColourMatrix kGreyColours{
    {{.2F, .7F, .1F, 0}, {.2F, .7F, .1F, 0}, {.2F, .7F, .1F, 0}, {0, 0, 0, 1}}};

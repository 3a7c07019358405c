#pragma once
#include <array>

// Gives a picture other colours. The rows are for red, green, blue and alpha: how much each takes of the four
// that were there.
using ColourMatrix = std::array<std::array<float, 4>, 4>;

// What can befall a hero, or a picture.
namespace ColorMatrixTools {
inline constexpr std::array<float, 4> kAlpha{0, 0, 0, 1};
inline constexpr ColourMatrix gray{
    // as in mist
    {{.13F, .44F, .07F, .3F}, {.13F, .44F, .07F, .31F}, {.13F, .44F, .07F, .33F}, kAlpha}};
inline constexpr ColourMatrix stone{{{.2F, .2F, .2F, 0}, {.2F, .2F, .2F, 0}, {.2F, .2F, .2F, 0}, kAlpha}};
inline constexpr ColourMatrix banish{
    {{.27F, .27F, .27F, 0}, {.36F, .36F, .36F, 0}, {.3F, .3F, .3F, .1F}, kAlpha}};
inline constexpr ColourMatrix poison{{{.8F, 0, 0, .08F}, {0, .8F, 0, .2F}, {0, 0, .8F, 0}, kAlpha}};
inline constexpr ColourMatrix frozen{{{.8F, 0, 0, 0}, {0, .8F, 0, 0}, {0, 0, .8F, .2F}, kAlpha}};
inline constexpr ColourMatrix ice{{{.4F, .4F, .4F, 0}, {.6F, .6F, .6F, 0}, {.75F, .75F, .75F, 0}, kAlpha}};
inline constexpr ColourMatrix normal{{{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}, kAlpha}};
inline constexpr ColourMatrix white{{{1, 0, 0, .7F}, {0, 1, 0, .7F}, {0, 0, 1, .7F}, kAlpha}};
inline constexpr ColourMatrix gold{{{1, 0, 0, .9F}, {0, 1, 0, .5F}, {0, 0, 1, 0}, kAlpha}};
inline constexpr ColourMatrix black{{{}, {}, {}, kAlpha}};
inline constexpr ColourMatrix red{{{2, 2, 2, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}, kAlpha}};
inline constexpr ColourMatrix highBlue{{{.5F, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 10, 0}, kAlpha}};
}  // namespace ColorMatrixTools

/*
 * Names pages as constants, so that a misspelt one doesn't compile.
 */
#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view CreateRolePage = "CreateRolePage";
inline constexpr std::string_view Award = "Award";
}  // namespace UIPageName

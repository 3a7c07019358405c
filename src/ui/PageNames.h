/*
 * Holds page names as constants, so that callers share one spelling.
 */
#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view MainMenu = "MainMenu";
inline constexpr std::string_view UserInfoPage = "UserInfoPage";
}  // namespace UIPageName

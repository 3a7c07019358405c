/*
 * Holds the name under which the treasure book page is registered.
 */
#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view MainLineTreasureBookPage = "MainLineTreasureBookPage";
}  // namespace UIPageName

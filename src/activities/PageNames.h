/*
 * Names shared by the code that registers a page and the code that opens it.
 */
#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view TaskPage = "TaskPage";
inline constexpr std::string_view SevenDayActivityPage = "SevenDayActivityPage";
inline constexpr std::string_view OnlineVipPage = "OnlineVipPage";
}  // namespace UIPageName

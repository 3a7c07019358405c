#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view GoodsBagPage = "GoodsBagPage";
inline constexpr std::string_view Recycle = "Recycle";
}  // namespace UIPageName

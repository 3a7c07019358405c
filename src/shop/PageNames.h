#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view ShopStorePage = "ShopStorePage";
inline constexpr std::string_view FirstRechargePageNew = "FirstRechargePageNew";
inline constexpr std::string_view EveryDayHotSalePage = "EveryDayHotSalePage";
inline constexpr std::string_view TripleMoneyPage = "TripleMoneyPage";
inline constexpr std::string_view LevelGiftPage = "LevelGiftPage";
}  // namespace UIPageName

#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view AFKInfoPage = "AFKPInfoPage";
inline constexpr std::string_view BattleDataPag = "BattleDataPag";
inline constexpr std::string_view BattleMain = "BattleMainPage";
}  // namespace UIPageName

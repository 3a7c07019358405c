/*
 * Names of pages as constants, so that those who open a page and the page itself share one
 * spelling. Being inline, each is a single object throughout the program.
 */
#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view RecommendTeamPage = "RecommendTeamPage";
inline constexpr std::string_view BattleFormPage = "BattleFormPage";
inline constexpr std::string_view ClothArrayPage = "ClothArrayPage";
inline constexpr std::string_view AuraCampPage = "AuraCampPage";
inline constexpr std::string_view CardBagPage = "CardBagPage";
inline constexpr std::string_view TariningPage = "TariningPage";
inline constexpr std::string_view TacticalPage = "TacticalPage";
inline constexpr std::string_view CardChangePage = "CardChangePage";
}  // namespace UIPageName

/*
 * Names the event pages in one place, so that the code that registers a page and the code that
 * opens it share one string. Being inline, the constants can be included by many sources.
 */
#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view TimeDiscountPage = "TimeDiscountPage";
inline constexpr std::string_view LimitGodEquipActPage = "LimitGodEquipActPage";
inline constexpr std::string_view RankGiftPage = "RankGiftPage";
inline constexpr std::string_view ValentinesDayPage = "ValentinesDayPage";
inline constexpr std::string_view TurntablePage = "TurntablePage";
inline constexpr std::string_view SevenStarPage = "SevenStarPage";
inline constexpr std::string_view OnlineVoteAppPage = "OnlineVoteAppPage";
inline constexpr std::string_view RankingPowerPage = "RankingPowerPage";
inline constexpr std::string_view BattlePassPage = "BattlePassPage";
}  // namespace UIPageName

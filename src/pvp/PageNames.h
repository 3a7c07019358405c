/*
 * Gives names to pages of the pvp part, so that callers and registrations share one constant
 * instead of repeating a literal. Each constant has the same text as its identifier.
 * RankListPage.cpp uses its name both in the page's parameter and in its registration, and the two
 * must agree.
 */
#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view GrabSweepResultPage = "GrabSweepResultPage";
inline constexpr std::string_view ArenaPageNew = "ArenaPageNew";
inline constexpr std::string_view ArenaRankPage = "ArenaRankPage";
inline constexpr std::string_view ArenaSweepPage = "ArenaSweepPage";
inline constexpr std::string_view ArenaBreakAwardPage = "ArenaBreakAwardPage";
inline constexpr std::string_view CrossServerBattlePage = "CrossServerBattlePage";
inline constexpr std::string_view CrossServerBattleRankPage = "CrossServerBattleRankPage";
inline constexpr std::string_view ChaosBattlePage = "ChaosBattlePage";
inline constexpr std::string_view ChaosBattleRankPage = "ChaosBattleRankPage";
inline constexpr std::string_view CardBattlePage = "CardBattlePage";
inline constexpr std::string_view CardBattleClothPage = "CardBattleClothPage";
inline constexpr std::string_view RankListPage = "RankListPage";
}  // namespace UIPageName

/*
 * Holds the names of the guild's pages, so that the code that registers a page and the code that
 * opens it share one text.
 */
#pragma once
#include <string_view>

namespace UIPageName {
// The views point to string literals and stay valid for the whole run, so they may be kept without
// a copy.
inline constexpr std::string_view LegionSacrifice = "LegionSacrifice";
inline constexpr std::string_view LegionUpSuc = "LegionUpSuc";
inline constexpr std::string_view LegionCreatePage = "LegionCreatePage";
inline constexpr std::string_view LegionListPage = "LegionListPage";
// This page, LegionHallPage and LegionChapterPage are listed as rooms in LegionTools.cpp, which
// checks membership on the way in.
inline constexpr std::string_view LegionMenuPage = "LegionMenuPage";
inline constexpr std::string_view LegionHallPage = "LegionHallPage";
inline constexpr std::string_view LegionApplicantPage = "LegionApplicantPage";
inline constexpr std::string_view LegionSkillPage = "LegionSkillPage";
inline constexpr std::string_view LegionRedPacketPage = "LegionRedPacketPage";
inline constexpr std::string_view LegionRedRankPage = "LegionRedRankPage";
inline constexpr std::string_view LegionRankPage = "LegionRankPage";
inline constexpr std::string_view LegionChapterPage = "LegionChapterPage";
inline constexpr std::string_view LegionChapterAwardPage = "LegionChapterAwardPage";
inline constexpr std::string_view LegionChapterResetPage = "LegionChapterResetPage";
inline constexpr std::string_view LegionBattleAwardPage = "LegionBattleAwardPage";
inline constexpr std::string_view LegionBattleListPage = "LegionBattleListPage";
}  // namespace UIPageName

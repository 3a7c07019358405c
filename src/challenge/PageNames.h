/*
 * Gives UI pages compile-time string names, so that the code registering a page and the code
 * opening it can share one constant instead of repeating a literal.
 */
#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view ChallengeMenuPage = "ChallengeMenuPage";
inline constexpr std::string_view RebelArmy = "RebelArmy";
inline constexpr std::string_view RebelAymyTriggen = "RebelAymyTriggen";
inline constexpr std::string_view TrialTowerPage = "TrialTowerPage";
inline constexpr std::string_view TrialTowerRoomPage = "TrialTowerRoomPage";
inline constexpr std::string_view RunningManPage = "RunningManPage";
inline constexpr std::string_view RunningManRankPage = "RunningManRankPage";
inline constexpr std::string_view RunningManElitePage = "RunningManElitePage";
inline constexpr std::string_view RunningManSweepPage = "RunningManSweepPage";
inline constexpr std::string_view RunningManAttrPlusPage = "RunningManAttrPlusPage";
inline constexpr std::string_view PatrolSkillPage = "PatrolSkillPage";
// PatrolOnekeyPage.cpp registers its two pages under this name and the next one, so a changed
// value here also changes what they are opened by.
inline constexpr std::string_view PatrolOnekeyPage = "PatrolOnekeyPage";
inline constexpr std::string_view PatrolAwardOnekeyPage = "PatrolAwardOnekeyPage";
}  // namespace UIPageName

/*
 * Gives the pages of the start their names as texts. LoginPage is registered and opened through
 * the same constant, so the text can change here without the two sides drifting apart.
 */
#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view SwichAccountPage = "SwichAccountPage";
inline constexpr std::string_view ResLoadPage = "ResLoadPage";
inline constexpr std::string_view DownLoadNewApk = "DownLoadNewApk";
inline constexpr std::string_view LoginPage = "LoginPage";
inline constexpr std::string_view ShowLogoPage = "ShowLogoPage";
inline constexpr std::string_view SelectServerPage = "SelectServerPage";
inline constexpr std::string_view BugReportPage = "BugReportPage";
inline constexpr std::string_view RenamePage = "RenamePage";
inline constexpr std::string_view ForceResLoadPage = "ForceResLoadPage";
}  // namespace UIPageName

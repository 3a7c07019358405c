/*
 * Gives three page names as shared constants, so that registering and opening use one spelling.
 */
#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view EquipBagPage = "EquipBagPage";
inline constexpr std::string_view AwakenEquipBagPage = "AwakenEquipBagPage";
inline constexpr std::string_view TransmigrationTreasurePage = "TransmigrationTreasurePage";
}  // namespace UIPageName

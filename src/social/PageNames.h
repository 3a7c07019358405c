/*
 * Keeps the friend pages' names together, so that their users share one spelling.
 */
#pragma once
#include <string_view>

namespace UIPageName {
inline constexpr std::string_view FriendPage = "FriendPage";
inline constexpr std::string_view AddFriendPage = "AddFriendPage";
inline constexpr std::string_view RecommendFriendPage = "RecommendFriendPage";
}  // namespace UIPageName

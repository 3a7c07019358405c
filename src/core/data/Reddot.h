#pragma once
#include <string_view>

// Something that can wait for the player behind a button. Each is a line beside what it belongs to:
//
//     namespace EM_ReddotMsgType {
//     inline constexpr Reddot FriendApply = "FriendApply";
//     }
using Reddot = std::string_view;

#pragma once
#include <string_view>

// What somebody says in the story.
struct DialogLine {
    std::string_view szRoleName;
    int iModeId;  // RoleModelDT; 99999: the player
    int iAnchor;  // 1 right, 2 left
    std::string_view szDialog;
    std::string_view szMusic;  // "role" in it becomes "role0" or "role1", after the player's hero
};

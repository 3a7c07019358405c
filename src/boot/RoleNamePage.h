#pragma once
#include "core/ui/UIFramwork.h"

// A page where the player gives his role a name, or lets the server think of one.
class RoleNamePage : public UIFramwork {
protected:
    // For a man, 0, or a woman, 1.
    void f_RequestNewName(int iSex);
    // Empty for a name that no role can have. The player reads why: the reasons stand in the table from this
    // one on.
    std::string f_GetRoleName(int iFirstReason);
};

#pragma once
#include <string>
#include <vector>

// What VIP levels are good for.

// How much of a privilege, a VipPrivilegeDT, somebody of that level has.
int GetTimesByVip(int id, int vipLevel);
// The points that the next level takes, or the last one for who has them all.
int f_GetVipNeedExp(int exp);
// What the player reads about a level.
std::vector<std::string> f_GetVipDesc(int lv);

#pragma once
#include <string>
#include <vector>

// What VIP levels are good for.

// The points that the next level takes, or the last one for who has them all.
int f_GetVipNeedExp(int exp);
// How far the player is: "45/60", or that there is no further level.
std::string f_GetVipProgress();
// What the player reads about a level.
std::vector<std::string> f_GetVipDesc(int lv);

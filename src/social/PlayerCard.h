#pragma once
#include <cstdint>
#include <string>
#include <string_view>

class UIPart;

// What every list says about a player. All of it is empty until he is known.
struct PlayerTexts {
    std::string name, level, vip, power, stars, guild;
};
PlayerTexts f_GetPlayerTexts(std::int64_t player);
std::string f_GetStarsText(int stars);
std::string f_GetPowerText(std::int64_t power);

// Another player in a `PlayerEntry`, or wherever else there is an "Icon" and the labels of that: who he is,
// and how strong.
void f_ShowPlayer(UIPart& part, std::int64_t player);

// Only his face and name, in a `ResourceIcon`.
void f_ShowHead(UIPart& part, std::string_view icon, std::int64_t player);

// How long ago he was here, or that he is.
std::string f_GetLastSeen(std::int64_t player);

#pragma once
#include <string>

#include "tables/HeroTables.h"

// What a hero is called. The one that a player chose to be bears the name of that player.
inline std::string f_GetHeroName(const CardDT& card, std::string_view player) {
    if (card.iCardType != 1) return std::string(card.szName);
    return player.empty() ? "Chủ tướng" : std::string(player);
}

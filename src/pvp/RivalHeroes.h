#pragma once
#include "core/data/HeroName.h"
#include "core/data/ResourceCommonDT.h"
#include "tables/HeroTables.h"

// The heroes of another player, by their CardDT; 0 is nobody.
template <class Cards>
AwardList f_GetHeroesOf(std::string_view player, const Cards& cards) {
    AwardList heroes;
    for (const int id : cards)
        if (const auto card = tables::m_CardSC.f_GetSC(id))
            heroes.emplace_back(EM_ResourceType::Card, id, 0).mName = f_GetHeroName(*card, player);
    return heroes;
}

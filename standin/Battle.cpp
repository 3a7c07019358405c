/*
 * Turns what is kept of a player into fighters, lets them fight and books what a fight costs and
 * earns. lineupOf goes through the battle order and adds up the strength of each hero from his own
 * properties, his team, what he wears, his fates, his dress and the rules that features have put
 * into Strength::all(). fight joins friends to that lineup and sends the record to the client. It
 * takes no energy or vigor itself: for that there are spendEnergy and spendVigor.
 */
#include "standin/Battle.h"

#include <set>

#include "battle/BattleDataPool.h"
#include "core/util/FormulaTools.h"
#include "equipment/EquipTools.h"
#include "framework/util/BaseTools.h"
#include "heroes/RolePropertyTools.h"
#include "tables/HeroTables.h"

namespace {
// By their templates.
std::set<int> placedHeroes(Player& player) {
    std::set<int> heroes;
    for (const auto& hero : player[kHeroes])
        if (player.isPlaced(hero.iId)) heroes.insert(hero.m_iTempleteId);
    return heroes;
}

// Adds up the fates of a hero that hold now. An id without a row in the fate table is passed over,
// and a hero without a fate row gets nothing.
RoleProperty fates(const CardPoolDT& hero, const std::set<int>& heroes, const std::set<int>& worn) {
    RoleProperty sum;
    const auto row = tables::m_CardFateSC.f_GetSC(hero.m_iTempleteId);
    if (!row) return sum;
    for (const int id : BaseTools::f_String2ArrayInt(row->szFateId)) {
        const auto fate = tables::m_CardFateDataSC.f_GetSC(id);
        if (!fate) continue;
        const auto partners = BaseTools::f_String2ArrayInt(fate->szGoodsId);
        // Partners who are heroes must all be placed, while of things to wear one is enough. With
        // partners 5 and 6 and only 5 there, a fate of heroes fails and one of things holds.
        const bool needsAll = fate->iGoodsType == static_cast<int>(EM_ResourceType::Card);
        const auto isThere = [&](int partner) { return (needsAll ? heroes : worn).contains(partner); };
        if (needsAll ? std::ranges::all_of(partners, isThere) : std::ranges::any_of(partners, isThere))
            sum += fate->aAttr;
    }
    return sum;
}

using Earned = i32 (*)(int level, int cost);
void spend(Player& player, EM_UserAttrType what, int cost, Earned experience, Earned money) {
    // The level is read before anything is given, so experience that raises it does not change the
    // money for the same fight.
    const int level = player.level();
    player.pay(what, cost);
    player.give(EM_ResourceType::Money, eUserAttr_Exp, experience(level, cost));
    player.give(EM_ResourceType::Money, eUserAttr_Money, money(level, cost));
}
}  // namespace

UseServer::UseServer(Player& player)
    : things([equips = player[kEquips]](std::int64_t id) { return equips.find(id); },
             [treasures = player[kTreasures]](std::int64_t id) { return treasures.find(id); }) {}

TeamCount teamOf(Player& player) {
    // The team points at the kept places and heroes and copies none of them, so it is good only
    // while those lists stay unchanged. A place without a hero still counts among places.
    TeamCount team;
    for (const auto& place : player[kLineup]) {
        team.places.push_back(&place);
        if (const auto* hero = player[kHeroes].find(place.m_iCardId)) team.heroes.push_back(hero);
    }
    return team;
}

Lineup lineupOf(Player& player, const RoleProperty& help) {
    // Nothing below names it, but it has to stand while the properties are counted, because they
    // read equipment and treasures through it.
    const UseServer own(player);
    const auto heroes = placedHeroes(player);
    const auto team = teamOf(player).heroes;
    Lineup lineup;
    for (int at = 0; const int position : player[kOrder]) {
        // Counted before empty positions are skipped, so a fighter keeps his place in the order.
        // If the second of three positions is empty, the others fight at places 0 and 2.
        const int place = at++;
        const auto* slot = player[kLineup].find(position);
        const auto* hero = slot ? player[kHeroes].find(slot->m_iCardId) : nullptr;
        if (!hero) continue;
        auto strength = help;
        strength += f_GetOwnProperty(*hero);
        strength += f_GetTeamProperty(*hero, team);
        strength += f_DispWorn(*slot);
        // Equipment and treasures go into one set by their templates, because fates ask for
        // templates and not for the single piece. It is made anew for each hero: what another one
        // wears does not help his fates.
        std::set<int> worn;
        for (int part = eEquipPart_Weapon; part <= eEquipPart_Belt; ++part)
            if (const auto* piece = slot->f_GetEquipPoolDT(part)) worn.insert(piece->m_iTempleteId);
        for (int part = eEquipPare_MagicLeft; part <= eEquipPare_MagicRight; ++part)
            if (const auto* treasure = slot->f_GetTreasurePoolDT(part)) worn.insert(treasure->m_iTempleteId);
        strength += fates(*hero, heroes, worn);
        const FashionDressPoolDT* dress = nullptr;
        for (const auto& each : player[kDresses])
            if (each.m_iCaridId == hero->iId) dress = &each;
        if (dress) strength += dress->m_FashionableDressDT()->aProperty;
        for (const auto& add : Strength::all()) strength += add(player, *hero);
        lineup.push_back(heroFighter(place, hero->m_iTempleteId, strength));
        lineup.back().skillLevel = hero->uSkyDestinyLv;
        if (dress) lineup.back().dressId = dress->m_iTempId;
    }
    return lineup;
}

FightResult fight(Player& player, const Lineup& rivals, std::string_view rivalName, const Lineup& friends,
                  const RoleProperty& help) {
    // Friends come after the player's own fighters and bring their strength with them: help is
    // added only to his own.
    auto own = lineupOf(player, help);
    own.insert(own.end(), friends.begin(), friends.end());
    auto result = fight(own, rivals, player.random(), rivalName);
    player.tell(SC_FightRet, result.record);
    return result;
}

FightResult fight(Player& player, Player& rival) { return fight(player, lineupOf(rival), rival.name()); }

void spendEnergy(Player& player, int energy) {
    spend(player, eUserAttr_Energy, energy, FormulaTools::f_EnergyCost2Exp, FormulaTools::f_EnergyCost2Money);
}
void spendVigor(Player& player, int vigor) {
    spend(player, eUserAttr_Vigor, vigor, FormulaTools::f_VigorCost2Exp, FormulaTools::f_VigorCost2Money);
}

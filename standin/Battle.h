#pragma once
#include "standin/Fight.h"
#include "standin/Player.h"

// What else makes his heroes stronger: a feature says it beside its rules, with the tables of the server.
struct Strength {
    using Rule = RoleProperty (*)(Player& player, const CardPoolDT& hero);
    explicit Strength(Rule rule) { all().push_back(rule); }
    static std::vector<Rule>& all() {
        static std::vector<Rule> rules;
        return rules;
    }
};

// Whom the player sends into battle, as strong as they are by themselves, by what they wear and by their
// fates.
Lineup lineupOf(Player& player);
// Lets them fight, with friends who join them, and the client then sees it.
FightResult fight(Player& player, const Lineup& rivals, std::string_view rivalName = {},
                  const Lineup& friends = {});
// What a victory takes and brings for the energy that it costs.
void spendEnergy(Player& player, int energy);

#pragma once
#include "heroes/UseThings.h"
#include "standin/Fight.h"
#include "standin/Player.h"

// What else makes his heroes stronger: a feature says it beside its rules.
struct Strength {
    using Rule = RoleProperty (*)(Player& player, const CardPoolDT& hero);
    explicit Strength(Rule rule) { all().push_back(rule); }
    static std::vector<Rule>& all() {
        static std::vector<Rule> rules;
        return rules;
    }
};

// Lets the rules of the client read what the server knows of a player, as long as it stands.
struct UseServer {
    explicit UseServer(Player& player);
    UseThings things;
};
TeamCount teamOf(Player& player);

// Whom the player sends into battle, as strong as they are by themselves, by what they wear and by their
// fates. `help` is for this one fight.
Lineup lineupOf(Player& player, const RoleProperty& help = {});
// Lets them fight, with friends who join them, and the client then sees it.
FightResult fight(Player& player, const Lineup& rivals, std::string_view rivalName = {},
                  const Lineup& friends = {}, const RoleProperty& help = {});
FightResult fight(Player& player, Player& rival);
// What a victory takes and brings for the energy that it costs.
void spendEnergy(Player& player, int energy);
// And a fight against another player for the vigor.
void spendVigor(Player& player, int vigor);

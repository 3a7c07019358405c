#pragma once
#include "standin/Fight.h"
#include "standin/Player.h"

struct DungeonTollgateDT;

// What all victories bring besides their own for some time: a feature gives an AwardDT, or 0.
struct AlsoFound {
    using Rule = int (*)(Player& player);
    explicit AlsoFound(Rule rule) { all().push_back(rule); }
    static std::vector<Rule>& all() {
        static std::vector<Rule> rules;
        return rules;
    }
};

// Of the main line, each once.
int tollgatesPassed(Player& player);

// Whom a player meets at a tollgate, and who helps him there.
Lineup foesAt(Player& player, const DungeonTollgateDT& tollgate);
Lineup friendsAt(Player& player, const DungeonTollgateDT& tollgate);

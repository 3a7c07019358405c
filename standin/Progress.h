#pragma once
#include "activities/SevenActivityTaskPool.h"
#include "standin/Player.h"

// How far a player is in something that an achievement and a type of carnival tasks ask for, or only one of
// them: the other is 0. A feature says it beside its rules. In what none speaks of, nobody is anywhere.
struct Progress {
    using Rule = int (*)(Player& player, const SevenActivityTaskDT& task);  // an empty one in achievements
    Progress(int achievement, int carnivalType, Rule rule) {
        if (achievement) inAchievements()[achievement] = rule;
        if (carnivalType) inCarnival()[carnivalType] = rule;
    }

    static int of(Player& player, EM_AchvType achievement);
    static int of(Player& player, const SevenActivityTaskDT& task);
    static bool isCounted(EM_AchvType achievement);
    static bool isCounted(const SevenActivityTaskDT& task);

private:
    using Rules = std::map<int, Rule>;
    static Rules& inAchievements() {
        static Rules rules;
        return rules;
    }
    static Rules& inCarnival() {
        static Rules rules;
        return rules;
    }
};

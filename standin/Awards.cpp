/*
 * Hands the player the prizes that wait in kAwards, one at a time or all together, and posts to
 * him what other features still owe him. Both ways of taking go through takeOne, which empties the
 * entry and gives its goods. The events for passing time and for the end of a day, week or round
 * lead to postUntaken, which asks the rules in Untaken::all() what is left.
 */
#include "standin/Events.h"
#include "standin/Feature.h"

// The award centre, where prizes and compensations wait until the player takes them.
namespace {
void list(Player& player) {
    for (const auto& award : player[kAwards]) player.tell(SC_AwardCenter, award);
}

Things takeOne(Player& player, const AwardPoolDT& award) {
    // The goods are copied before the removal, since award may refer into the very list that is
    // shortened, as it does when takeAll calls.
    Things things(award.m_Goods.begin(), award.m_Goods.end());
    std::erase_if(things, [](const ResourceAwardMsg& thing) { return !thing.resourceType; });
    player[kAwards].remove(award);
    player.give(things);
    return things;
}

void take(Player& player, i64 award) { takeOne(player, player.get(kAwards, award, eOR_NotUserRecord)); }

void takeAll(Player& player) {
    Things taken;
    while (player[kAwards].size() > 0)
        for (const auto& thing : takeOne(player, *player[kAwards].begin())) taken.push_back(thing);
    player.tell(SC_AwardCenterRcvAll, listOf(merged(taken)));
}

template <Kept::Lasts ending>
void postAt(Player& player) {
    postUntaken(player, ending);
}

const Feature awards{{CS_AwardCenter, list},
                     {CS_AwardCenterRecv, take},
                     {CS_AwardCenterRecvAll, takeAll},
                     {TimePasses, postAt<Kept::ForGood>},
                     {DayEnds, postAt<Kept::ForTheDay>},
                     {WeekEnds, postAt<Kept::ForTheWeek>},
                     {RoundEnds, postAt<Kept::ForTheRound>}};
}  // namespace

void postUntaken(Player& player, Kept::Lasts ending) {
    // With ForGood each rule runs and isLast is false. When a day ends, only the rules kept
    // ForTheDay run, and isLast is true.
    const bool isLast = ending != Kept::ForGood;
    Things left;
    for (const auto& [rule, kept] : Untaken::all())
        if (!isLast || kept == ending) rule(player, isLast, left);
    player.post(kUntaken, {}, left);
}

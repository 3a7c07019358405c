#pragma once
#include "events/EventTimePool.h"
#include "standin/Player.h"

// Which day of the server it is, from 1.
int dayOf(Player& player);

// How far a player is with a thing in an event, an EventTimeDT.
EventTimeInfoMsg* findInfo(Player& player, int event, int thing);  // null for what he hasn't begun
EventTimeInfoMsg& infoOf(Player& player, int event, int thing);

// Refuses when the event isn't one of that page, or isn't open for him.
void checkRuns(Player& player, int event, std::string_view page);

// What he has earned somewhere and can't take there any more waits in the award centre, under this
// AwardCentreDT. A feature says what that is, and marks it as taken. For what has words of its own there, it
// posts that by itself.
constexpr int kUntaken = 21;
struct Untaken {
    // At last, when what is kept of it is about to be forgotten, that is all. Before, it is what has run out.
    using Rule = void (*)(Player& player, bool isLast, Things& left);
    explicit Untaken(Rule rule, Kept::Lasts kept = Kept::ForGood) { all().push_back({rule, kept}); }

    struct Entry {
        Rule rule;
        Kept::Lasts kept;
    };
    static std::vector<Entry>& all() {
        static std::vector<Entry> all;
        return all;
    }
};
// What he can still take there, if he isn't refused it.
template <class Take>
void addEarned(Things& left, Take take) {
    try {
        add(left, take());
    } catch (const Refusal&) {
    }
}
// It comes there by itself with time. Who lets something begin anew calls this first.
void postUntaken(Player& player, Kept::Lasts ending = Kept::ForGood);

// What a rival has by now who will have so much when it ends.
int soFar(const Realm& realm, int atTheEnd, std::int64_t begin, std::int64_t end);

// Notes that he has paid: for what, as RechargeRecordMsg numbers it, and what it is worth in events.
void remember(Player& player, int payId, int kind, int worth);

// Which of the cards that he has won from the seven stars has this code; 0: none.
int findShopCard(Player& player, std::string_view code);

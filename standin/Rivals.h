#pragma once
#include <cstdint>
#include <string>

#include "standin/Others.h"

// Players without a client: some hundreds on each server. All of one follows from his number and from the age
// of the world, and nothing is kept of him: the realm makes him anew for each request that needs him, lined
// up and dressed like everybody else. They overtake each other, so who stands at a place is another one after
// some days.
//
//     Player& rival = *player.realm.findById(rivalAt(player.realm, 17));  // the 17th strongest
//     introduce(player, rival);  // the client can show whom a list names by his id
//     if (fight(player, rival).isWin) ...
constexpr int kRivals = 400;

// What falls to somebody at some time, from 0 on: to each and each time something else, and the same however
// often and by whom it is asked. So what others say, win and buy follows from the clock, as they do.
int luckOf(std::int64_t who, std::int64_t when, int below);
enum class Home : std::uint8_t { Here, Abroad };  // on this server, or on the other one

std::int64_t rivalId(int number, Home home = Home::Here);
int rivalNumber(std::int64_t id);  // from 1, as strong as they were when the world began; 0: he is none
inline bool isRival(std::int64_t id) { return rivalNumber(id) != 0; }
bool hasLeft(std::int64_t id);                       // a rival who doesn't play any more
int rivalSeen(const Realm& realm, std::int64_t id);  // when he was here last, in Unix seconds
bool isHere(const Realm& realm, std::int64_t id);
Player& meetRival(Player& player);  // one of those who are here

// What they do again and again, each time somebody who is here then. Each player hears of each time once, and
// of those that he has missed only of the latest.
struct Again {
    int every;  // seconds
    int latest;
    KeptRecord<i32> heard;

    struct Time {
        int time;
        std::int64_t who;
    };
    std::vector<Time> newTo(Player& player) const;
};

std::int64_t rivalAt(const Realm& realm, int place, Home home = Home::Here);  // from 1, the strongest
int firstRival(const Realm& realm, int level);  // the place of the strongest who isn't above that level
// The place of the first, from there on, who isn't worth more than that; the last one if all are.
int firstRival(Realm& realm, int (*worth)(Player& player), int most, int from = 1);
int serverOf(const Realm& realm, std::int64_t id);  // where a rival or a player is at home
std::string rivalName(std::int64_t id);
std::string inventName(Realm& realm, bool isWoman);  // that nobody has yet
Player makeRival(Realm& realm, std::int64_t id);

// Trains his first heroes as far as his level allows, and dresses and places them.
void lineUp(Player& player);

#include <iostream>

#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/GeneralTables.h"

// What belongs to nobody but the player: his name, and the strength that comes back with time.
namespace {
void rename(Player& player, const Text<28>& name) {
    constexpr int kPrice = 500;
    if (player.realm.findByName(name)) refuse(eOR_DuplicateRoleName);
    player.pay(eUserAttr_Sycee, kPrice);
    player.rename(name);
}

void report(Player& player, const Text<256>& words) {
    std::clog << player.account() << " reports: " << std::string_view(words) << std::endl;
}

// A point comes back in so many minutes, until there are enough. The time is that of the last one.
struct Stamina {
    EM_UserAttrType kind;
    int most, minutes;  // a row of GameParamDT
    KeptRecord<i32> restored;
};
const Stamina kStaminas[]{
    {eUserAttr_Energy, 100, 1, KeptRecord<i32>{"energyTime", SC_EnergyTime}},
    {eUserAttr_Vigor, 30, 2, KeptRecord<i32>{"vigorTime", SC_VigorTime}},
    {eUserAttr_CrusadeToken, 10, 8, KeptRecord<i32>{"crusadeTime", SC_CrusadeTokenTime}}};

void restore(Player& player) {
    for (const auto& [kind, most, minutes, restored] : kStaminas) {
        auto& last = player[restored];
        const int has = player.money(kind);
        const int wait = player.param(minutes) * 60;
        if (has >= most) {
            last = 0;
            continue;
        }
        if (!last) last = player.realm.now();
        const int points = std::min((player.realm.now() - last) / wait, most - has);
        player.give(EM_ResourceType::Money, kind, points);
        last = last + points * wait;
    }
}

const Feature person{
    {CS_ChangeName, rename}, {CS_UserReport, report}, {TimePasses, restore}, {PING, +[](Player&) {}}};
}  // namespace

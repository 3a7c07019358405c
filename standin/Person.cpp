#include <iostream>

#include "core/data/GameConst.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/GeneralTables.h"

// What belongs to nobody but the player: his name, and the strength that comes back with time.
namespace {
void rename(Player& player, const Text<28>& name) {
    if (player.realm.findByName(name)) refuse(eOR_DuplicateRoleName);
    player.pay(eUserAttr_Sycee, GameConst::RenamePrice);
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
const Stamina kStaminas[]{{eUserAttr_Energy, GameConst::EnergyEcoverLimit, eParam_EnergyMinutes,
                           KeptRecord<i32>{"energyTime", SC_EnergyTime}},
                          {eUserAttr_Vigor, GameConst::VigorEcoverLimit, eParam_VigorMinutes,
                           KeptRecord<i32>{"vigorTime", SC_VigorTime}},
                          {eUserAttr_CrusadeToken, GameConst::CrusadeTokenEcoverLimit,
                           eParam_CrusadeTokenMinutes, KeptRecord<i32>{"crusadeTime", SC_CrusadeTokenTime}}};

void restore(Player& player) {
    for (const auto& [kind, most, minutes, restored] : kStaminas) {
        auto& last = player[restored];
        const int has = player.money(kind);
        const int wait = player.param(minutes) * 60;
        if (has >= most) {
            last = 0;
            continue;
        }
        if (!last || last > player.realm.now()) last = player.realm.now();  // its clock may be put back
        const int points = std::min((player.realm.now() - last) / wait, most - has);
        player.give(EM_ResourceType::Money, kind, points);
        last = last + points * wait;
    }
}

const Feature person{
    {CS_ChangeName, rename}, {CS_UserReport, report}, {TimePasses, restore}, {PING, +[](Player&) {}}};
}  // namespace

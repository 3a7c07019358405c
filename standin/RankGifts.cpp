#include "events/RankGiftPool.h"
#include "framework/util/BaseTools.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/ShopTables.h"

// Gifts that are cheap for a day after the player has reached their level.
namespace {
struct Reached {
    i32 iId;  // the level
    i32 time;
};
const KeptList<Reached> kReached{"giftLevels"};
struct Bought {
    i32 iId;
    u8 times;
};
const KeptList<Bought> kBought{"rankGifts"};

void tell(Player& player) {
    player.tell(SC_RankAllow, listOf(player[kReached]));
    player.tell(SC_GiftBuy, listOf(player[kBought]));
}

void buy(Player& player, int id) {
    const auto gift = tables::m_RankGiftSC.f_GetSC(id);
    if (!gift) refuse(eOR_NotDT);
    const auto& reached = player.get(kReached, gift->iOpenLevel, eOR_LevelLimit);
    if (player.realm.now() >= reached.time + BaseTools::kDay) refuse(eOR_OutOfTimeRange);
    auto& times = player[kBought].findOrAdd(id).times;
    if (times >= gift->iBuyTime) refuse(eOR_TimesLimit);
    times = static_cast<std::uint8_t>(times + 1);
    player.pay(eUserAttr_Sycee, gift->iBuyPrice);
    player.give(gift->reward);
    tell(player);
}

void offer(Player& player) {
    const auto before = player[kReached].size();
    for (const auto& gift : tables::m_RankGiftSC.f_GetAll())
        if (player.level() >= gift.iOpenLevel && !player[kReached].find(gift.iOpenLevel))
            player[kReached].add({{gift.iOpenLevel}, {player.realm.now()}});
    if (player[kReached].size() > before) tell(player);
}

// He came through the levels one by one: the latest gifts are new, and those before them about to end.
void lookBack(Player& player) {
    constexpr int kAlmostADay = BaseTools::kDay - 10 * 60;
    offer(player);
    const auto levels = player[kReached];
    int age = 0;
    for (auto level = levels.end(); level-- != levels.begin(); age += kAlmostADay)
        level->time = player.realm.now() - age;
}

const Feature gifts{
    {CS_QueryRankGfit, tell}, {CS_RankGift, buy}, {TimePasses, offer}, {SampleMade, lookBack}};
}  // namespace

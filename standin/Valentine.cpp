#include "events/ValentinesDayPool.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/GeneralTables.h"

// Roses for one of four heroes. They bring affection, which opens four chests.
namespace {
constexpr int kRose = 370, kAffection = 10;
constexpr int kGift = 45, kScores = 46, kAwards = 47, kDays = 49;  // GameParamDT

const KeptRecord<ValentineSendRoseInitMsg> kRoses{"roses", SC_ValentineSendRoseInit};

int paramOf(Player& player, int id, int box) {
    const auto& row = *player.tables.m_GameParamSC.f_GetSC(id);
    return std::array{row.iParam1, row.iParam2, row.iParam3, row.iParam4}.at(static_cast<std::size_t>(box));
}
void checkOpen(Player& player) {
    if (!player.realm.isBetween(paramOf(player, kDays, 0), paramOf(player, kDays, 1)))
        refuse(eOR_OutOfTimeRange);
}

void tell(Player& player) { player.tell(SC_ValentineSendRoseInit, player[kRoses]); }

void send(Player& player, u8 hero, int number) {
    checkOpen(player);
    auto& roses = player[kRoses];
    if (hero >= roses.uNum.size() || number < 1) refuse(eOR_ParamErr);
    player.pay(EM_ResourceType::Good, kRose, number);
    auto& given = roses.uNum[hero];
    given = given + number;
    roses.uScore = roses.uScore + number * kAffection;
    Things thanks;
    for (int rose = 0; rose < number; ++rose)
        std::ranges::copy(player.roll(player.param(kGift)), std::back_inserter(thanks));
    player.give(thanks);
    player.tell(SC_ValentineSendRoseRet, listOf(thanks));
}

// The flags are digits that begin with the first chest, and their zeros at the end may be missing. So the
// chests are opened in their order: who touches one opens those before it, too.
void open(Player& player, u8 number) {
    checkOpen(player);
    auto& roses = player[kRoses];
    if (number >= 4) refuse(eOR_ParamErr);
    if (roses.uScore < paramOf(player, kScores, number)) refuse(eOR_NotAllowBuyCond);
    const int opened = static_cast<int>(fmt::format("{}", int{roses.uBoxFlag}).size()) * (roses.uBoxFlag > 0);
    if (number < opened) refuse(eOR_TimesLimit);
    for (int box = opened; box <= number; ++box) {
        roses.uBoxFlag = roses.uBoxFlag * 10 + 1;
        player.give(player.roll(paramOf(player, kAwards, box)));
    }
}

void beginLoved(Player& player) { player[kRoses] = {.uScore = {140}, .uNum = {{{6}, {1}, {4}, {3}}}}; }

const Feature valentine{{CS_ValentineSendRoseInit, tell},
                        {CS_ValentineSendRose, send},
                        {CS_ValentineSendRoseBoxAward, open},
                        {SampleMade, beginLoved}};
}  // namespace

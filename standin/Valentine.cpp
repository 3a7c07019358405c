#include "events/ValentinesDayPool.h"
#include "framework/util/BaseTools.h"
#include "standin/Dungeon.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/GeneralTables.h"

// Roses for one of four heroes. They bring affection, which opens four chests.
namespace {
constexpr int kAffection = 10;  // for a rose

const KeptRecord<ValentineSendRoseInitMsg> kRoses{"roses", SC_ValentineSendRoseInit, Kept::ForTheRound};

int paramOf(int id, int box) {
    const auto& row = *tables::m_GameParamSC.f_GetSC(id);
    return std::array{row.iParam1, row.iParam2, row.iParam3, row.iParam4}.at(static_cast<std::size_t>(box));
}
bool isOpen(Player& player) {
    return player.realm.isBetween(paramOf(eParam_ValentineDays, 0), paramOf(eParam_ValentineDays, 1));
}
void checkOpen(Player& player) {
    if (!isOpen(player)) refuse(eOR_OutOfTimeRange);
}
const AlsoFound roses([](Player& player) { return isOpen(player) ? paramOf(eParam_RoseGift, 1) : 0; });

void tell(Player& player) { player.tell(SC_ValentineSendRoseInit, player[kRoses]); }

void send(Player& player, u8 hero, int number) {
    checkOpen(player);
    auto& roses = player[kRoses];
    if (hero >= roses.uNum.size() || number < 1) refuse(eOR_ParamErr);
    player.pay(EM_ResourceType::Good, ValentinesDayPool::kRose, number);
    auto& given = roses.uNum[hero];
    given = given + number;
    roses.uScore = roses.uScore + number * kAffection;
    Things thanks;
    for (int rose = 0; rose < number; ++rose)
        std::ranges::copy(player.roll(player.param(eParam_RoseGift)), std::back_inserter(thanks));
    player.give(thanks);
    player.tell(SC_ValentineSendRoseRet, listOf(thanks));
}

int boxesOpened(const ValentineSendRoseInitMsg& roses) {
    return roses.uBoxFlag > 0 ? static_cast<int>(std::to_string(int{roses.uBoxFlag}).size()) : 0;
}

// The flags are digits that begin with the first chest, and their zeros at the end may be missing. So the
// chests are opened in their order: who touches one opens those before it, too.
void open(Player& player, u8 number) {
    checkOpen(player);
    auto& roses = player[kRoses];
    if (number >= 4) refuse(eOR_ParamErr);
    if (roses.uScore < paramOf(eParam_RoseScores, number)) refuse(eOR_NotAllowBuyCond);
    const int opened = boxesOpened(roses);
    if (number < opened) refuse(eOR_TimesLimit);
    for (int box = opened; box <= number; ++box) {
        roses.uBoxFlag = roses.uBoxFlag * 10 + 1;
        player.give(player.roll(paramOf(eParam_RoseAwards, box)));
    }
}

// What he has left closed follows him with a word about the one he loved most.
const Untaken boxes(
    [](Player& player, bool isLast, Things&) {
        constexpr int kForRoses = 32;
        if (!isLast && player.realm.now() < BaseTools::f_Data2Int(paramOf(eParam_ValentineDays, 1))) return;
        auto& roses = player[kRoses];
        Things left;
        for (int box = boxesOpened(roses); box < 4 && roses.uScore >= paramOf(eParam_RoseScores, box);
             ++box) {
            roses.uBoxFlag = roses.uBoxFlag * 10 + 1;
            add(left, player.roll(paramOf(eParam_RoseAwards, box)));
        }
        const auto dearest = std::ranges::max_element(roses.uNum);
        player.post(kForRoses, {static_cast<int>(dearest - roses.uNum.begin()), *dearest}, left);
    },
    Kept::ForTheRound);

void beginLoved(Player& player) { player[kRoses] = {.uScore = {140}, .uNum = {{{6}, {1}, {4}, {3}}}}; }

const Feature valentine{{CS_ValentineSendRoseInit, tell},
                        {CS_ValentineSendRose, send},
                        {CS_ValentineSendRoseBoxAward, open},
                        {SampleMade, beginLoved}};
}  // namespace

/*
 * Answers the requests of both wheels through the handlers that the feature table at the end ties
 * to their message codes. A draw runs in a fixed order: check that the wheel is open, take the
 * price, pick a row by weight, give the prize, keep the win if its row is broadcast, then tell the
 * player. What is kept belongs to single players. The jackpot, the cards left and the lists of
 * winners are worked out anew from all players of the realm whenever they are needed, so no common
 * total has to be kept in step.
 */
#include "challenge/TrialTowerPool.h"
#include "events/SevenStarPool.h"
#include "framework/util/BaseTools.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"

// Two wheels of fortune: the one pays from a jackpot that all players fill, and the other shines for as long
// as the season of the trial tower lasts.
namespace {
// Limits both the wins kept for each player and the length of the list that is told.
constexpr int kRecords = 20;

// Who was lucky there.
struct Win {
    i32 iId;
    LotteryRecordMsg record;
};
using Wins = KeptList<Win>;
const Wins kTurntableWins{"turntableWins"}, kStarWins{"sevenStarWins"};

LotteryRecordMsg winOf(Player& player, const ResourceTriple& prize, int id, std::string_view who, int time) {
    return {.uType = {prize.iType},
            .uId = {prize.iId},
            .uNum = {prize.iNum},
            .iServerId = {player.realm.server},
            .iTime = {time},
            .tempId = {id},
            .szRoleName = Text<28>(who)};
}
// The new number follows the last one and not the size. After 20 wins the first is dropped and 19
// remain, so size + 1 would give 20 a second time, while the last number gives 21.
void remember(Player& player, const Wins& list, const ResourceTriple& prize, int id) {
    const auto wins = player[list];
    if (wins.size() == kRecords) wins.remove(*wins.begin());
    wins.add({{wins.size() ? wins.end()[-1].iId + 1 : 1},
              winOf(player, prize, id, player.name(), player.realm.now())});
}
// Others are lucky all day long, as long as it is open. The oldest first.
template <class Rows>
std::vector<LotteryRecordMsg> winsOf(Player& player, const Wins& list, const Rows& prizes, auto isOpen) {
    // Time is cut into slots of 5,820 seconds, and the slot's number alone decides prize, name and
    // time. Each call therefore invents the same winners again without storing them. At 582,100
    // the latest slot is 100, and its win is dated 582,000.
    constexpr int kEvery = 97 * 60;
    std::vector<LotteryRecordMsg> wins;
    const int latest = player.realm.now() / kEvery;
    for (int number = latest; number > latest - kRecords; --number) {
        const auto& prize = prizes.inTurn(static_cast<std::size_t>(number));
        const int time = number * kEvery;
        // Jackpot wins are not invented: the table holds a percentage for them, which would show
        // up as an amount.
        const bool isJackpot = static_cast<EM_ResourceType>(prize.award.iType) == EM_ResourceType::Money;
        if (prize.ibBoardcast && !isJackpot && isOpen(time))
            wins.push_back(
                winOf(player, prize.award, prize.iId, rivalName(rivalId(1 + number * 31 % kRivals)), time));
    }
    for (auto& [_, each] : player.realm.players)
        for (const auto& win : each[list])
            if (isOpen(win.record.iTime)) wins.push_back(win.record);
    // The invented wins were added newest first and the real ones player by player, so sorting has
    // to come before the cut, which keeps the 20 newest.
    std::ranges::stable_sort(wins, {}, &LotteryRecordMsg::iTime);
    if (std::ssize(wins) > kRecords) wins.erase(wins.begin(), wins.end() - kRecords);
    return wins;
}

// The weights stand in the order of the rows, so the drawn index is also the index of the row. The
// result refers to the row itself and is no copy.
template <class Rows, class Weight>
const auto& drawFrom(Player& player, const Rows& rows, Weight weight) {
    std::vector<int> weights;
    for (const auto& row : rows) weights.push_back(weight(row));
    return rows[static_cast<std::size_t>(player.draw(weights))];
}

// ---- The turntable

struct Turns {
    i32 draws;
    // Indexed by the position of the row in the chest table, which may have six rows at most, as
    // at() throws beyond that.
    std::array<u8, 6> boxes;  // whether he has opened them
};
const KeptRecord<Turns> kTurns{"turntable", 0, Kept::ForTheWeek};
const KeptRecord<i32> kJackpotShare{"jackpotShare"};  // what he has put into it, without what he has won

// Takes his chests that are ready, one by its number from 1 or all with 0, and gives whether there were any.
template <class Take>
bool takeBoxes(Player& player, int only, Take take) {
    bool isAny = false;
    auto& turns = player[kTurns];
    for (std::size_t box = 0; const auto& row : tables::m_TurntableBoxSC.f_GetAll()) {
        // The index moves on here, so that below box is already the number counted from 1 that
        // only is compared with.
        auto& isOpen = turns.boxes.at(box++);
        if ((only && std::cmp_not_equal(only, box)) || isOpen || turns.draws < row.iCount) continue;
        isOpen = 1;
        isAny = true;
        take(player.roll(row.iBoxId));
    }
    return isAny;
}

// Shares may be negative. If someone's share is 20 and he wins 10% of 20,020, he gets 2,002, his
// share becomes -1,982 and 18,018 remain for everyone.
int jackpot(Player& player) {
    int sycee = 20'000;
    for (auto& [_, each] : player.realm.players) sycee += each[kJackpotShare];
    return sycee;
}

bool isTurntableOpen(Player& player) {
    return std::ranges::any_of(tables::m_TurntableTimeSC.f_GetAll(), [&](const TurntableTimeDT& time) {
        return player.realm.isBetween(time.iBeginTime, time.iEndTime);
    });
}
void checkTurntable(Player& player) {
    if (!isTurntableOpen(player)) refuse(eOR_OutOfTimeRange);
}
const Untaken earned(
    [](Player& player, bool isLast, Things& left) {
        // Chests that were ready but not opened end up in left. They are marked as opened on the
        // way, so another call doesn't add them again.
        if (isLast || !isTurntableOpen(player))
            takeBoxes(player, 0, [&](const Things& things) { add(left, things); });
    },
    Kept::ForTheWeek);

void tellTurntable(Player& player) {
    checkTurntable(player);
    player.tell(SC_TurntableInfo, 0, jackpot(player),
                listOf(winsOf(player, kTurntableWins, tables::m_TurntableLotterySC.f_GetAll(),
                              [](int) { return true; })));
}

void tellTurns(Player& player) {
    enum { Locked, Opened, Ready };
    const auto& turns = player[kTurns];
    TurntableBoxInfoMsg told{turns.draws, {}};
    for (std::size_t box = 0; const auto& row : tables::m_TurntableBoxSC.f_GetAll()) {
        // Opened has to be asked first, because an opened chest still has enough draws to count as
        // ready.
        told.uState.at(box) = turns.boxes.at(box) ? Opened : turns.draws >= row.iCount ? Ready : Locked;
        ++box;
    }
    player.tell(SC_TurntableBoxInfo, told);
}

void turn(Player& player, u8 tenTimes) {
    constexpr int kShareOfPrice = 5;  // a fifth of it goes into the jackpot
    struct Won {
        i32 id;
        i32 sycee;
    };
    checkTurntable(player);
    const auto& prices = *tables::m_GameParamSC.f_GetSC(eParam_Turntable);
    const int price = tenTimes ? prices.iParam2 : prices.iParam1, times = tenTimes ? 10 : 1;
    player.pay(eUserAttr_Sycee, price);
    // The share goes in before the draw, so a player can win part of his own stake. The division
    // drops the remainder: a price of 12 adds 2.
    player[kJackpotShare] = player[kJackpotShare] + price / kShareOfPrice;
    auto& turns = player[kTurns];
    turns.draws = turns.draws + times;
    std::vector<Won> won;
    for (int time = 0; time < times; ++time) {
        const auto& row = drawFrom(player, tables::m_TurntableLotterySC.f_GetAll(),
                                   [](const TurntableLotteryDT& prize) { return prize.iWeight; });
        // A copy, since the number of a jackpot prize is replaced below and the table must keep
        // its percentage.
        auto prize = row.award;
        const bool isJackpot = static_cast<EM_ResourceType>(prize.iType) == EM_ResourceType::Money;
        if (isJackpot) {
            // Worked out for each turn, so a second jackpot among ten turns is taken from what the
            // first one left.
            prize.iNum = jackpot(player) * prize.iNum / 100;
            player[kJackpotShare] = player[kJackpotShare] - prize.iNum;
        }
        player.give(prize);
        won.push_back({{row.iId}, {isJackpot ? prize.iNum : 0}});
        if (row.ibBoardcast) remember(player, kTurntableWins, prize, row.iId);
    }
    player.tell(SC_TurntableLottery, listOf(won));
    tellTurntable(player);
    tellTurns(player);
}

void openBoxes(Player& player, int only) {
    if (!takeBoxes(player, only, [&](const Things& things) { player.give(things); }))
        refuse(eOR_NotAllowBuyCond);
    tellTurns(player);
}
void openBox(Player& player, int number) {
    // Without this, 0 would reach openBoxes, where it means all chests.
    if (number < 1) refuse(eOR_ParamErr);
    openBoxes(player, number);
}
void openAllBoxes(Player& player, int) { openBoxes(player, 0); }

// ---- The seven stars

const KeptRecord<i32> kBless{"sevenStarBless"};
struct Card {
    i32 iId;
    // When it was won. This decides the season it counts for and the digits of its code.
    i32 time;
};
const KeptList<Card> kCards{"shopCards"};

const GameParamDT& season() {
    return *tables::m_GameParamSC.f_GetSC(static_cast<int>(EM_SysOpenLevel::SevenStarOpenLv));
}

// There are some in each season.
int cardsLeft(Player& player) {
    const auto roundAt = [&](int time) { return f_GetTowerRound(season(), time); };
    const auto now = roundAt(player.realm.now());
    int left = 3;
    for (auto& [_, each] : player.realm.players)
        for (const auto& card : each[kCards]) left -= roundAt(card.time) == now;
    // lookBack adds cards without asking for the limit, so the difference could fall below zero.
    return std::max(left, 0);
}

void tellStars(Player& player) { player.tell(SC_SevenStarInfo, player[kBless], cardsLeft(player)); }

void checkSeason(Player& player) {
    if (player.level() < season().iParam1) refuse(eOR_LevelLimit);
    if (!f_GetTowerRound(season(), player.realm.now())) refuse(eOR_OutOfTimeRange);
}

void lightStars(Player& player) {
    checkSeason(player);
    player.pay(EM_ResourceType::Good, SevenStarPool::kFire, 1);
    // The blessing picks the column of weights. It rises by one with each bless and returns to 0
    // when a card is won.
    const auto luck = static_cast<std::size_t>(player[kBless]);
    const auto& prize = drawFrom(player, tables::m_SevenStarLotterySC.f_GetAll(), [&](const auto& row) {
        // Once the season's cards are gone, the card's row weighs nothing, while the other rows
        // keep their weights.
        return row.iId == SevenStarPool::kCard && !cardsLeft(player) ? 0 : row.iWeight.at(luck);
    });
    if (prize.iId == SevenStarPool::kCard) {
        const int number = static_cast<int>(player[kCards].size()) + 1;
        player[kCards].add({{number}, {player.realm.now()}});
        player[kBless] = 0;
    } else {
        player.give(prize.award);
    }
    if (prize.ibBoardcast) remember(player, kStarWins, prize.award, prize.iId);
    player.tell(SC_SevenStarLottery, prize.iId, cardsLeft(player));
}

void bless(Player& player) {
    checkSeason(player);
    auto& luck = player[kBless];
    // Checked before paying, so that nothing is spent at the highest level. With five rows the
    // levels run from 0 to 4, and a fifth step is refused.
    if (std::cmp_greater_equal(int{luck + 1}, tables::m_SevenStarBlessSC.size())) refuse(eOR_TimesLimit);
    player.pay(EM_ResourceType::Good, SevenStarPool::kOldFire, SevenStarPool::kBlessPrice);
    luck = luck + 1;
    player.tell(SC_SevenStarBlessLevelUp, luck);
}

void tellCards(Player& player) { player.tell(SC_SevenStarGiftAwardList, 0, listOf(player[kCards])); }
std::string codeOf(Player& player, const Card& card) {
    // The code is not stored but made from the player's number and the last six digits of the
    // time: player 7 and 1700123456 give THE-0007-123456.
    return fmt::format("THE-{:04}-{:06}", player.id(), card.time % 1'000'000);
}
void tellCode(Player& player, int id) {
    player.tell(SC_SevenStarGiftAwardKey, id,
                Text<64>(codeOf(player, player.get(kCards, id, eOR_NotUserRecord))));
}
void tellLucky(Player& player) {
    const auto now = f_GetTowerRound(season(), player.realm.now());
    // Between seasons the round is 0. Without the test of now, wins from any time outside a season
    // would match it.
    const auto isOpen = [&](int time) { return now && f_GetTowerRound(season(), time) == now; };
    player.tell(SC_SevenStarLotteryAwardList, 0,
                listOf(winsOf(player, kStarWins, tables::m_SevenStarLotterySC.f_GetAll(), isOpen)));
}

// He has been here before.
void lookBack(Player& player) {
    player[kTurns].draws = {4};
    player[kCards].add({{1}, {player.realm.now() - 3 * BaseTools::kDay}});
}

const Feature wheels{{CS_TurntableInfo, tellTurntable},
                     {CS_TurntableLottery, turn},
                     {CS_TurntableBox, openBox},
                     {CS_TurntableBoxInfo, tellTurns},
                     {CS_TurntableBoxAll, openAllBoxes},
                     {CS_SevenStarLightInfo, tellStars},
                     {CS_SevenStarLightLottery, lightStars},
                     {CS_SevenStarBlessLevelUp, bless},
                     {CS_SevenStarGiftAwardList, tellCards},
                     {CS_SevenStarGiftAwardKey, tellCode},
                     {CS_SevenStarLightAwardList, tellLucky},
                     {SampleMade, lookBack}};
}  // namespace

// Makes the code of each of this player's cards again and compares. The numbers of cards start at
// 1, so 0 can mean that none fits.
int findShopCard(Player& player, std::string_view code) {
    for (const auto& card : player[kCards])
        if (codeOf(player, card) == code) return card.iId;
    return 0;
}

/*
 * Draws heroes in two lotteries. recruit settles the price first, by a free draw, tokens or money,
 * then draws by the odds of the lottery's Urn and awards everything together. kLotteries keeps the
 * time of the last free draw and the running count that decides when an extra hero is due, so
 * begin must have made both records before anyone draws.
 */
#include "heroes/ShopLotteryPool.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/HeroTables.h"
#include "tables/ShopTables.h"
#include "tables/TaskTables.h"

// Recruiting, where heroes are drawn by lot.
namespace {
const KeptList<ShopLotteryPoolDT> kLotteries{"lotteries", SC_ShopLotteryInfo};

// What each lottery brings: the odds by quality from white on, and the quality of the hero that comes on top
// of each tenth draw.
struct Urn {
    // The index plus one is the quality. In each of the two urns the odds add up to 100, and
    // places not named are 0: the second draws qualities 3 to 6.
    std::array<int, 7> odds;
    int extra;
    void (Player::*did)(int times);
};
constexpr Urn kUrns[]{{{6, 56, 31, 7}, 4, &Player::did<EM_DailyTaskCondition::ShopBattleGeneral>},
                      {{0, 0, 56, 34, 9, 1}, 5, &Player::did<EM_DailyTaskCondition::ShopGodGeneral>}};

// Runs for a new role and again at each request for the info. The find keeps existing counts from
// being reset.
void begin(Player& player) {
    for (const std::uint8_t id : {1, 2})
        if (!player[kLotteries].find(id)) player[kLotteries].add({{id}, {}, {}});
}

// Nobody draws the player himself.
ResourceAwardMsg heroOf(Player& player, int quality) {
    std::vector<int> heroes;
    for (const auto& card : tables::m_CardSC.f_GetAll())
        if (card.iCardCamp != eCardMain && card.iImportant == quality) heroes.push_back(card.iId);
    return {{static_cast<std::uint8_t>(EM_ResourceType::Card)}, {player.drawOut(heroes)}, {1}};
}

ResourceAwardMsg draw(Player& player, const Urn& urn) {
    return heroOf(player, player.draw({urn.odds.begin(), urn.odds.end()}) + 1);
}

// True for an empty list, so a price without tokens counts as payable with tokens.
bool has(Player& player, const Things& goods) {
    return std::ranges::all_of(
        goods, [&](const auto& each) { return player.has(kGoods, each.resourceId) >= each.resourceNum; });
}

void recruit(Player& player, u8 id, u8 times) {
    auto& lottery = player.get(kLotteries, id, eOR_ParamErr);
    const auto& row = *tables::m_ShopLotterySC.f_GetSC(id);
    if (times != 1 && times != 10) refuse(eOR_ParamErr);
    // Only a single draw can be free. iFreeCD is in minutes, and the wait must be exceeded, not
    // just reached.
    if (times == 1 && player.realm.now() - lottery.lastFreeTime > row.iFreeCD * 60) {
        lottery.lastFreeTime = player.realm.now();
    } else {
        const auto tokens = thingsIn(times == 1 ? row.szOnceCost1 : row.szTenCost1);
        const auto money = thingsIn(times == 1 ? row.szOnceCost2 : row.szTenCost2);
        // Tokens go first. Money is taken only if the tokens fall short and the row has a money
        // price.
        player.pay(has(player, tokens) || money.empty() ? tokens : money);
    }
    const auto& urn = kUrns[id - 1];
    Things heroes, extra;
    for (int i = 0; i < times; ++i) {
        heroes.push_back(draw(player, urn));
        lottery.totalTimes = lottery.totalTimes + 1;
        // The count runs on across purchases. From 16, a ten draw passes 20 and brings one extra;
        // single draws bring it at the fourth.
        if (lottery.totalTimes % 10 == 0) extra.push_back(heroOf(player, urn.extra));
    }
    heroes.insert(heroes.end(), extra.begin(), extra.end());
    player.award(eAward_Lottery, heroes);
    (player.*urn.did)(times);
}

void beginRich(Player& player) {
    for (auto& lottery : player[kLotteries]) {
        // Lottery 1 starts at 16 and lottery 2 at 26, so both are four draws from an extra hero. A
        // last free time of 0 makes the first one free at once.
        lottery.totalTimes = 10 * lottery.iId + 6;
        lottery.lastFreeTime = lottery.iId == 1 ? 0 : player.realm.now() - 4000;
    }
}

const Feature recruiting{
    {SampleMade, beginRich}, {RoleMade, begin}, {CS_ShopLotteryInfo, begin}, {CS_ShopLotteryBuy, recruit}};
}  // namespace

/*
 * Sells discounted goods while their dates and the player's level allow, turns the progress that
 * purchases bring into a timed rebate on payments, and hands out shares by the number sold in the
 * whole realm. buy raises the progress; at 100 it starts the rebate's clock, which rebateOf moves
 * on and hasPaid reads, and takeRebate clears progress and purchases so that buying can begin
 * again. All of it works on the record kOffers and the lists kBought and kShares. What was earned
 * and not taken is collected by the Untaken handler once the offers have ended.
 */
#include "events/TimeDiscountPool.h"
#include "framework/util/BaseTools.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/ShopTables.h"

// Six things at a discount. Who buys enough of them gets back part of what he pays next, and everybody has a
// share in what the whole server buys.
namespace {
constexpr int kFull = 100;  // per cent
constexpr int kSyceeForCoin = 10;

struct Offers {
    i32 progress;
    i32 rebate;  // a DiscountRechargeDT; 0 for none yet
    // Start of the rebate's present period in Unix seconds. rebateOf moves it forward, so it need
    // not be the moment when the progress became full.
    i32 since;
    i32 paidBefore;  // the last of his payments by then
    i32 bought;      // in all
};
const KeptRecord<Offers> kOffers{"timeDiscount", 0, Kept::ForTheRound};
struct Times {
    i32 iId;
    i32 times;
};
const KeptList<Times> kBought{"discountGoods", 0, 0, Kept::ForTheRound},
    kShares{"discountShares", 0, 0, Kept::ForTheRound};

i32& timesOf(Player& player, const KeptList<Times>& list, int id) { return player[list].findOrAdd(id).times; }

bool isFor(Player& player, const DiscountPropDT& row) {
    return row.iRankDownLimit <= player.level() && player.level() <= row.iRankUpLimit;
}

// When there will be none for him any more, in Unix seconds.
std::int64_t offersEnd(Player& player) {
    // Stays 0 if no row fits his level, and callers have to expect that.
    std::int64_t end = 0;
    for (const auto& row : tables::m_DiscountPropSC.f_GetAll())
        if (isFor(player, row)) end = std::max(end, BaseTools::f_Data2Int(BaseTools::atoi(row.szEndTime)));
    return end;
}

// The result is never empty: with no offer open now it refuses, and takeShare calls it for that
// alone.
std::vector<RowRef<DiscountPropDT>> offersFor(Player& player) {
    std::vector<RowRef<DiscountPropDT>> offers;
    for (const auto& row : tables::m_DiscountPropSC.f_GetAll())
        if (isFor(player, row) &&
            player.realm.isBetween(BaseTools::atoi(row.szBeginTime), BaseTools::atoi(row.szEndTime)))
            offers.push_back(&row);
    if (offers.empty()) refuse(eOR_OutOfTimeRange);
    return offers;
}

void tellOffers(Player& player) {
    std::array<DiscountPropPoolDT, 6> goods;
    const auto offers = offersFor(player);
    for (std::size_t place = 0; place < std::min(goods.size(), offers.size()); ++place)
        goods[place] = {{offers[place]->iId}, timesOf(player, kBought, offers[place]->iId)};
    player.tell(SC_DiscountPropInfo, player[kOffers].progress, goods);
}

void buy(Player& player, int id) {
    const auto offers = offersFor(player);
    const auto offer = std::ranges::find(offers, id, &DiscountPropDT::iId);
    if (offer == offers.end()) refuse(eOR_NotDT);
    auto& times = timesOf(player, kBought, id);
    // Each of the goods can be bought once, until takeRebate sets the counts back to 0.
    if (times) refuse(eOR_TimesLimit);
    times = 1;
    const auto& row = **offer;
    player.pay(EM_ResourceType::Money, row.cost.iId, row.iDiscountPrice);
    player.give(row.goods);
    auto& own = player[kOffers];
    // True only for the purchase that crosses 100, so that later ones do not restart the clock.
    // From 90 with an iPrivProc of 20, the period starts now and the progress is cut to 100.
    if (own.progress < kFull && own.progress + row.iPrivProc >= kFull) {
        const auto payments = player[kPayments];
        own.since = player.realm.now();
        // hasPaid leaves out payments up to this id, even one made in the same second as this
        // purchase.
        own.paidBefore = payments.size() ? int{payments.end()[-1].iId} : 0;
    }
    own.progress = std::min<int>(own.progress + row.iPrivProc, kFull);
    own.bought = own.bought + 1;
    player.tell(SC_DiscountProp, id, own.progress);
}

// Adds up what he paid after paidBefore and within the period, whose first second counts and whose
// end does not. Payments worth 30 reach an iLevel of 300.
bool hasPaid(Player& player, const DiscountRechargeDT& rebate) {
    const int since = player[kOffers].since, before = player[kOffers].paidBefore;
    int paid = 0;
    for (const auto& payment : player[kPayments])
        if (payment.iId > before && since <= payment.time &&
            payment.time < since + rebate.iDiscountTime * 3600)
            paid += payment.worth;
    return paid * kSyceeForCoin >= rebate.iLevel;
}
// It runs for some hours from when he has earned it, and then again, until he has paid for it. The last time
// begins before the offers end. Each that he takes is followed by a larger one.
const DiscountRechargeDT& rebateOf(Player& player) {
    auto& own = player[kOffers];
    if (own.progress < kFull) refuse(eOR_NotAllowBuyCond);
    if (!own.rebate) own.rebate = 1;
    const auto& row = *tables::m_DiscountRechargeSC.f_GetSC(own.rebate);
    // At least an hour, since a step of 0 would keep the loop below from ending.
    const int seconds = std::max(row.iDiscountTime, 1) * 3600;
    // Periods of 2 hours begun at 0:00 and looked at by 5:00 move on to 4:00, unless an earlier
    // one was paid for: the loop stops there and keeps it. The cap at one second before the end
    // lets no new period begin once the offers are over.
    const auto last = std::min<std::int64_t>(player.realm.now(), offersEnd(player) - 1);
    while (last >= own.since + seconds && !hasPaid(player, row)) own.since = own.since + seconds;
    return row;
}
void tellRebate(Player& player) {
    // This comes first because it may move since, which the message then carries.
    const auto& rebate = rebateOf(player);
    player.tell(SC_DiscountRechargeInfo, rebate.iId, player[kOffers].since, int{!hasPaid(player, rebate)});
}

void takeRebate(Player& player) {
    const auto& rebate = rebateOf(player);
    if (!hasPaid(player, rebate)) refuse(eOR_NotAllowBuyCond);
    player.give(EM_ResourceType::Money, eUserAttr_Sycee, rebate.iReturn);
    auto& own = player[kOffers];
    own.progress = 0;
    own.since = 0;
    // After the last row the same rebate comes again.
    if (tables::m_DiscountRechargeSC.f_GetSC(own.rebate + 1)) own.rebate = own.rebate + 1;
    for (auto& goods : player[kBought]) goods.times = 0;
    tellOffers(player);
}

int soldToAll(Player& player) {
    constexpr int kToOthers = 1640;  // by the end
    auto& realm = player.realm;
    // Midnight of the first day of the present round, as the remainder is the number of days since
    // then.
    const int begin = realm.midnight(realm.today() - realm.age() % Realm::kRound);
    // offersEnd is 0 without a row for his level, so the end is kept from falling before the
    // beginning.
    int sold = soFar(realm, kToOthers, begin, std::max<std::int64_t>(begin, offersEnd(player)));
    // takeRebate leaves bought alone, so taking a rebate does not lower this sum.
    for (auto& [_, each] : player.realm.players) sold += each[kOffers].bought;
    return sold;
}

void tellShares(Player& player) {
    player.tell(SC_DiscountAllServInfo, soldToAll(player), listOf(player[kShares]));
}

void takeShare(Player& player, int id) {
    offersFor(player);
    const auto row = tables::m_DiscountAllServSC.f_GetSC(id);
    if (!row) refuse(eOR_NotDT);
    if (soldToAll(player) < row->iGetLimit) refuse(eOR_NotAllowBuyCond);
    auto& times = timesOf(player, kShares, id);
    if (times >= row->iAllowGetNum) refuse(eOR_TimesLimit);
    times = times + 1;
    player.give(row->award);
    player.tell(SC_DiscountAllServ, id);
}

// The page goes with its offers. What it has promised for a payment still holds until the time that he has
// read.
const Untaken earned(
    [](Player& player, bool isLast, Things& left) {
        const auto end = offersEnd(player);
        if (!end || (!isLast && player.realm.now() < end)) return;
        // With full progress rebateOf does not refuse.
        if (auto& own = player[kOffers]; own.progress >= kFull) {
            const auto& rebate = rebateOf(player);
            const bool isPaid = hasPaid(player, rebate);
            if (isPaid) add(left, thingsIn(fmt::format("1;7;{}", rebate.iReturn)));
            // Cleared once it is paid for or has run out, so that a later call does not add it
            // again. A period still open is left for a later call.
            if (isPaid || player.realm.now() >= own.since + rebate.iDiscountTime * 3600) own.progress = 0;
        }
        // times refers into kShares, so each share added is also counted as taken.
        for (const auto& row : tables::m_DiscountAllServSC.f_GetAll())
            if (soldToAll(player) >= row.iGetLimit)
                for (auto& times = timesOf(player, kShares, row.iId); times < row.iAllowGetNum;
                     times = times + 1)
                    add(left, {&row.award, 1});
    },
    Kept::ForTheRound);

const Feature discounts{{CS_DiscountPropInfo, tellOffers},     {CS_DiscountProp, buy},
                        {CS_DiscountRechargeInfo, tellRebate}, {CS_DsicountRecharge, takeRebate},
                        {CS_DiscountAllServInfo, tellShares},  {CS_DiscountAllServ, takeShare}};
}  // namespace

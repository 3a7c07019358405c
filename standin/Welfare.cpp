/*
 * Holds a set of separate rewards, among them signing in, meals, login gifts, month cards, funds,
 * online time and a wheel, each with its own kept record or list. A request is typically checked,
 * marked as taken and paid out, and the new state is often told back. Functions that return Things
 * instead of giving them are shared by the requests and the Untaken handlers, which collect what
 * was earned and left. signsOf, visitsOf, eventDays and countOnline bring their records up to date
 * when called, so they have to come before the records are read.
 */
#include "activities/ActivityCommonData.h"
#include "activities/OnlineAwardPool.h"
#include "activities/OnlineVipAwardPool.h"
#include "activities/OpenServFundPool.h"
#include "activities/SignPool.h"
#include "activities/SkyFortunePool.h"
#include "activities/TenSyceePool.h"
#include "activities/WeekFundPool.h"
#include "core/util/BitTools.h"
#include "events/SevenStarPool.h"
#include "framework/util/BaseTools.h"
#include "heroes/RolePropertyTools.h"
#include "shop/VipGiftPool.h"
#include "standin/Battle.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "tables/ActivityTables.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"

// What the welfare page gives: for coming back each day, for staying, for a wager.
namespace {
using enum EM_ResourceType;

std::uint8_t asByte(int number) { return static_cast<std::uint8_t>(number); }

// Signing in. There are two periods by turns.
struct Signs {
    // Counted from 0. signsOf compares it with the present period to see when both counts must
    // start again.
    i32 period;
    u8 daily, grand;  // days in it so far
};
const KeptRecord<Signs> kSigns{"signs"};
const KeptList<Taken> kSignedToday{"signedToday", 0, 0, Kept::ForTheDay};
constexpr int kPeriodDays = 30;

// Periods 0, 1 and 2 give the types 1, 2 and 1, which choose the rows of m_SignedSC.
std::uint8_t periodType(int period) { return asByte(1 + period % 2); }

Signs& signsOf(Player& player) {
    auto& signs = player[kSigns];
    // Days 1 to 30 fall in period 0, and day 31 opens period 1. A change of period sets both
    // counts to 0.
    const int period = (dayOf(player) - 1) / kPeriodDays;
    if (signs.period != period) signs = {.period = {period}};
    return signs;
}

void tellSigns(Player& player) {
    const auto& signs = signsOf(player);
    const auto has = [&](int sign) { return asByte(player[kSignedToday].find(sign) != nullptr); };
    // The end of the present period, reckoned from the opening of the server. The 64-bit factor
    // keeps the product from being worked out in int.
    const int end = BaseTools::f_GetDate(player.serverOpened() +
                                         std::int64_t{signs.period + 1} * kPeriodDays * BaseTools::kDay);
    player.tell(SC_IsUserSigned, IsUserSignedMsg{.iType = {periodType(signs.period)},
                                                 .Signed = {has(DaySign)},
                                                 .GrandSigned = {has(GrandSign)},
                                                 .SignedDayCount = signs.daily,
                                                 .GrandSignedDayCount = signs.grand,
                                                 .GrandSignResetTimeStamp = {end}});
}

// Signs for the next day of the period, and gives what it brings.
const SignedDT& signNext(Player& player, int type) {
    // Refuses a second sign of the same type today before any count has changed.
    player.takeOnce(kSignedToday, type);
    auto& signs = signsOf(player);
    auto& days = type == DaySign ? signs.daily : signs.grand;
    int before = days;
    days = asByte(days + 1);
    // before is counted down only on rows of the present type, since && stops early on the others.
    // With 2 days signed, two such rows are passed over and the third is returned. When the rows
    // run out, the sign is refused.
    for (const auto& day : tables::m_SignedSC.f_GetAll())
        if (day.iType == periodType(signs.period) && before-- == 0) return day;
    refuse(eOR_TimesLimit);
}
Things signGrandly(Player& player) {
    constexpr int kTooLittle = 5;
    // Exactly 5 paid today is not enough; it takes more.
    if (player.paidOn(player.realm.today()) <= kTooLittle) refuse(eOR_NotAllowBuyCond);
    Things things;
    add(things, signNext(player, GrandSign).aGrandAward);
    return things;
}

void sign(Player& player, int type) {
    if (type == GrandSign) {
        player.give(signGrandly(player));
    } else if (type == DaySign) {
        const auto& day = signNext(player, DaySign);
        // The last argument is a multiplier. An iVipRange of 0 stands for a day that no VIP level
        // doubles.
        player.give(day.award, day.iVipRange > 0 && player.vipLevel() >= day.iVipRange ? 2 : 1);
    } else {
        refuse(eOR_ParamErr);
    }
    const auto& signs = signsOf(player);
    player.tell(SC_UserSigned, u8{periodType(signs.period)}, type == DaySign ? signs.daily : signs.grand,
                u8{asByte(type)});
}

// The banquet, at noon and in the evening.
enum Meal { Noon = 1, Evening };
const KeptList<Taken> kMeals{"meals", 0, 0, Kept::ForTheDay};

void tellMeals(Player& player) {
    // These go out in the field where eat puts 0 or 1, and they start at 3, so the two answers of
    // SC_GetPower can be told apart.
    enum { OnlyNoon = 3, Both, OnlyEvening, None };
    const bool noon = player[kMeals].find(Noon), evening = player[kMeals].find(Evening);
    player.tell(SC_GetPower, 0,
                u8{asByte(noon && evening ? Both
                          : noon          ? OnlyNoon
                          : evening       ? OnlyEvening
                                          : None)});
}

void eat(Player& player) {
    const int hour = BaseTools::time_t2DateTime(player.realm.now()).hour;
    // Noon lasts from 12:00 to 13:59 and evening from 18:00 to 19:59. Each meal has its own mark
    // for the day, so eating at 12:00 rules out 13:00 but not 18:00.
    const bool isNoon = hour == 12 || hour == 13;
    if (!isNoon && hour != 18 && hour != 19) refuse(eOR_NotAllowBuyCond);
    player.takeOnce(kMeals, isNoon ? Noon : Evening);
    player.give(Money, eUserAttr_Energy, ActivityCommonData::kMeal);
    const bool isLucky = player.random(2);
    if (isLucky) player.give(Money, eUserAttr_Sycee, ActivityCommonData::kMeal);
    player.tell(SC_GetPower, player.realm.now(), u8{isLucky});
}

// Lucky symbols.
struct Symbols {
    i32 latest;
    i32 count;
    i32 boxes;  // a digit for each that he has taken
};
const KeptRecord<Symbols> kSymbols{"luckySymbols", SC_LuckySymbol, Kept::ForTheDay};

void tellSymbols(Player& player) { player.tell(SC_LuckySymbol, player[kSymbols]); }

void buySymbol(Player& player) {
    auto& symbols = player[kSymbols];
    if (symbols.count >= player.privilege(eVip_CallValuablesTimes)) refuse(eOR_TimesLimit);
    // The whole record is replaced, so boxes has to be carried over.
    symbols = {{player.realm.now()}, {symbols.count + 1}, symbols.boxes};
    const auto row = tables::m_ActLuckySymbolSC.f_GetSC(symbols.count);
    // The count already includes this symbol, so the first one is priced by row 1. Past the end of
    // the table the price of the last row goes on.
    player.pay(eUserAttr_Sycee, (row ? *row : tables::m_ActLuckySymbolSC.f_GetAll().back()).iBuyPrice);
    const auto level = tables::m_ActLuckyLevelConfigSC.f_GetSC(player.level());
    if (!level) refuse(eOR_NotDT);
    const int times = player.random(10) == 0 ? 2 : 1;
    player.give(Money, eUserAttr_Money, times * level->iCoinCost);
}

Things takeSymbolBox(Player& player, int box) {
    constexpr int kBoxes = ActivityCommonData::kLuckyBoxes;
    auto& symbols = player[kSymbols];
    // A box belongs to the row whose id is the number of symbols it needs, and that row holds its
    // award too.
    const int needed = ActivityCommonData::kSymbolsForABox * box;
    const auto row = tables::m_ActLuckySymbolSC.f_GetSC(needed);
    if (!row || symbols.count < needed) refuse(eOR_NotAllowBuyCond);
    // The digit is tested here and counted on the next line, so that neither the player's request
    // nor ofToday can bring the same box twice.
    if (BitTools::Digit(symbols.boxes, box, kBoxes)) refuse(eOR_TimesLimit);
    BitTools::CountDigit(symbols.boxes, box, kBoxes);
    Things things;
    add(things, row->aReward);
    return things;
}
void openSymbolBox(Player& player, u8 box) {
    if (box < 1 || box > ActivityCommonData::kLuckyBoxes) refuse(eOR_ParamErr);
    player.give(takeSymbolBox(player, box));
}

// The man of wealth.
struct Wealth {
    // The day for which the today counts in visits hold.
    i32 day;
    WealthManInfoMsg visits;
};
const KeptRecord<Wealth> kWealth{"wealth"};

WealthManInfoMsg& visitsOf(Player& player) {
    // These are references, so the assignments below change the kept record.
    auto& [day, visits] = player[kWealth];
    const int today = player.realm.today();
    if (day != today) {
        // Today's counts become yesterday's only if the record is from the day before; after a
        // longer gap they are 0. latestTime stays in both cases, so a visit at 23:55 still holds
        // off the next one until 0:10.
        const bool wasYesterday = day == today - 1;
        visits = {.yesterdayTimeCount = wasYesterday ? visits.todayTimeCount : u8{},
                  .yesterdayBoxCount = wasYesterday ? visits.todayBoxCount : u8{},
                  .latestTime = visits.latestTime};
        day = today;
    }
    return visits;
}

void tellWealth(Player& player) { player.tell(SC_WealthManInfo, visitsOf(player)); }

const WealthManDT& wealthRow(Player& player) {
    const auto row = tables::m_WealthManSC.f_GetSC(player.level());
    // A level without a row of its own gets the last row.
    return row ? *row : tables::m_WealthManSC.f_GetAll().back();
}

void visit(Player& player) {
    constexpr int kPause = 15 * 60;
    auto& visits = visitsOf(player);
    if (visits.todayTimeCount >= ActivityCommonData::maxWealthTimes) refuse(eOR_TimesLimit);
    if (player.realm.now() < visits.latestTime + kPause) refuse(eOR_NotAllowBuyCond);
    visits.todayTimeCount = asByte(visits.todayTimeCount + 1);
    visits.latestTime = player.realm.now();
    player.give(wealthRow(player).oneReward);
    tellWealth(player);
}

Things takeBowl(Player& player) {
    // Two full days of visits, which visit does not let him make in one day. Yesterday must have
    // been complete with its bowl unopened, and today must be complete as well.
    constexpr int kFull = 2 * ActivityCommonData::maxWealthTimes;
    auto& visits = visitsOf(player);
    const bool isCarried =
        !visits.yesterdayBoxCount && visits.yesterdayTimeCount >= ActivityCommonData::maxWealthTimes;
    const int total = visits.todayTimeCount + (isCarried ? visits.yesterdayTimeCount : 0);
    if (total < kFull) refuse(eOR_NotAllowBuyCond);
    if (visits.todayBoxCount) refuse(eOR_TimesLimit);
    // Tomorrow this becomes yesterdayBoxCount and keeps today's visits from being carried over, so
    // a bowl can be had every second day at best.
    visits.todayBoxCount = 1;
    const auto& [type, id, number] = wealthRow(player).totalReward;
    // The division comes first and drops the remainder: if kFull were 12 and the number 100, the
    // bowl would give 12 * 8 = 96.
    return {{{asByte(type)}, {id}, {total * (number / kFull)}}};
}
void openBowl(Player& player) {
    player.give(takeBowl(player));
    tellWealth(player);
}

// Gifts for logging in, on several days of an event and on the first days of a server.
const KeptList<Taken> kLoginGifts{"eventGifts", 0, 0, Kept::ForTheRound}, kNewServerGifts{"loginGifts"};
const KeptRecord<i32> kFirstDay{"eventLogin", 0, Kept::ForTheRound};  // of the event, among all his days here

// Rows of type 1 are found by iCondition, those of other types by iday. A day without a gift is
// refused, so callers get a valid row.
const ActLoginGiftDT& loginGift(int type, int day) {
    for (const auto& gift : tables::m_ActLoginGiftSC.f_GetAll())
        if (gift.itype == type && (type == 1 ? gift.iCondition : gift.iday) == day) return gift;
    refuse(eOR_ParamErr);
}

int eventDays(Player& player) {
    auto& first = player[kFirstDay];
    // 0 means that his first day in this round is not set yet. If he had 12 login days then and
    // has 14 now, this is his day 3.
    if (!first) first = player.loginDays();
    return player.loginDays() - first + 1;
}

// Called as time passes for its side effect: it fixes the first day of the event even for a player
// who never opens the page.
void countDay(Player& player) { eventDays(player); }

u8 loginFlag(Player& player) {
    int flag = 0;
    // The gift for day n is bit n - 1, so days 1 and 3 taken give 1 + 4 = 5. The byte has room for
    // eight days.
    for (const auto& gift : tables::m_ActLoginGiftSC.f_GetAll())
        if (gift.itype == 1 && player[kLoginGifts].find(gift.iId)) flag |= 1 << (gift.iCondition - 1);
    return {asByte(flag)};
}

void tellLoginGifts(Player& player) {
    player.tell(SC_ActLoginGiftInfo, u8{asByte(eventDays(player))}, loginFlag(player));
}

void takeLoginGift(Player& player, u8 days) {
    const auto& gift = loginGift(1, days);
    if (eventDays(player) < days) refuse(eOR_NotAllowBuyCond);
    player.takeOnce(kLoginGifts, gift.iId);
    player.give(gift.aAward);
    player.tell(SC_ActLoginGift, days, loginFlag(player));
}

const Untaken loginGifts(
    [](Player& player, bool isLast, Things& left) {
        // The first day is tested before eventDays is called, because that would set a missing
        // one.
        if (!isLast || !player[kFirstDay]) return;
        for (const auto& gift : tables::m_ActLoginGiftSC.f_GetAll())
            if (gift.itype == 1 && gift.iCondition <= eventDays(player) &&
                !player[kLoginGifts].find(gift.iId)) {
                // Marked in the same step as it is added, so that a further call finds nothing
                // left.
                player[kLoginGifts].add({{gift.iId}});
                add(left, gift.aAward);
            }
    },
    Kept::ForTheRound);

void tellNewServerGifts(Player& player) {
    int flag = 0;
    // One decimal digit for each day with the first on the left, 2 for taken and 1 for not. With
    // days 1 and 3 taken the flag is 2121111.
    for (int day = 1; day <= 7; ++day)
        flag = flag * 10 + (player[kNewServerGifts].find(loginGift(2, day).iId) ? 2 : 1);
    player.tell(SC_NewServGift, dayOf(player), flag);
}

void takeNewServerGift(Player& player, int day) {
    const auto& gift = loginGift(2, day);
    // This counts the days of the server and not his logins, so a day on which he stayed away
    // still opens its gift.
    if (dayOf(player) < day) refuse(eOR_NotAllowBuyCond);
    player.takeOnce(kNewServerGifts, gift.iId);
    player.give(gift.aAward);
    tellNewServerGifts(player);
}

const KeptRecord<i64> kSyceeAwards{"syceeAwards"};

void tellSyceeAwards(Player& player) { player.tell(SC_SyceeAwardInfo, 0, player[kSyceeAwards]); }

void takeSyceeAward(Player& player, i16 id) {
    const auto row = tables::m_SyceeAwardSC.f_GetSC(id);
    if (!row) refuse(eOR_ParamErr);
    if (player.loginDays() < row->iCondition) refuse(eOR_NotAllowBuyCond);
    auto& taken = player[kSyceeAwards];
    // Ids begin at 1 and take one bit each. The 1 has to be 64 bits wide, as an int would no
    // longer do from id 32 on.
    const std::int64_t flag = std::int64_t{1} << (id - 1);
    if (taken & flag) refuse(eOR_TimesLimit);
    taken = taken | flag;
    player.give(thingsIn(row->szAward));
    tellSyceeAwards(player);
}

// A gift each day for VIPs.
const KeptList<Taken> kVipGifts{"vipGifts", 0, 0, Kept::ForTheDay};

void tellVipGifts(Player& player) {
    int flag = 0;
    // The bits follow the order of the rows in the table, not the VIP levels.
    for (int place = 0; const auto& gift : tables::m_VipGiftSC.f_GetAll())
        flag |= (player[kVipGifts].find(gift.iId) != nullptr) << place++;
    player.tell(SC_VipGiftInfo, flag);
}

Things vipGift(Player& player, int level) {
    const auto gift = tables::m_VipGiftSC.f_GetSC(level);
    // Only the gift of his exact level is open to him, not those of the levels below.
    if (!gift || player.vipLevel() != level) refuse(eOR_NotAllowBuyCond);
    player.takeOnce(kVipGifts, level);
    return thingsIn(gift->szAward);
}
void takeVipGift(Player& player, u8 level) {
    player.give(vipGift(player, level));
    tellVipGifts(player);
}

const KeptList<Taken> kMonthCardSycee{"monthCardSycee", 0, 0, Kept::ForTheDay};

// kMonthCards holds the number of the day on which a card ends, and that day no longer counts: a
// card ending on day 112 has 12 days left on day 100 and 0 from day 112 on. Cards are numbered
// from 1, the list from 0.
int daysLeft(Player& player, int card) {
    return std::max<int>(0,
                         player[kMonthCards].at(static_cast<std::size_t>(card - 1)) - player.realm.today());
}

// They also make all of his heroes stronger.
const Strength monthCards([](Player& player, const CardPoolDT&) {
    RoleProperty sum;
    // When both cards are running, their properties add up.
    for (const int card : {Card25, Card50})
        if (daysLeft(player, card)) sum += f_GetMonthCardProperty(card);
    return sum;
});

void tellMonthCards(Player& player) {
    std::array<MonthCardMsg, 2> cards;
    for (const int card : {Card25, Card50})
        cards.at(static_cast<std::size_t>(card - 1)) = {{daysLeft(player, card)},
                                                        {player[kMonthCardSycee].find(card) != nullptr}};
    player.tell(SC_QueryMonthCard, cards);
}

Things monthCardSycee(Player& player, int card) {
    if (!daysLeft(player, card)) refuse(eOR_NotAllowBuyCond);
    player.takeOnce(kMonthCardSycee, card);
    // This row brings extra things beside the sycee and may be missing; then the sycee comes
    // alone.
    const auto more = tables::m_GameNameParamSC.f_GetSC(card);
    auto things = more ? thingsIn(more->szParam1) : Things();
    things.push_back({{static_cast<std::uint8_t>(Money)},
                      {eUserAttr_Sycee},
                      {f_GetSyceeADay(static_cast<EM_MonthCardType>(card))}});
    return things;
}
void takeMonthCardSycee(Player& player, u8 card) {
    // Has to come before daysLeft, which uses the card as an index.
    if (card != Card25 && card != Card50) refuse(eOR_ParamErr);
    player.give(monthCardSycee(player, card));
}

// The fund of the server's first days, and what everybody gets when many buy it.
const KeptRecord<u8> kHasFund{"openServerFund"};
const KeptList<Taken> kFundGifts{"fundGifts"};

int fundsSold(Player& player) {
    constexpr int kOthersADay = 42;
    // To the holders in the realm come 42 for each day so far: on day 3 with two holders the
    // number is 42 * 3 + 2 = 128.
    return kOthersADay * dayOf(player) +
           static_cast<int>(std::ranges::count_if(player.realm.players,
                                                  [](auto& each) { return each.second[kHasFund] != 0; }));
}

void tellFund(Player& player) { player.tell(SC_BuyOpenServFund, player[kHasFund], fundsSold(player)); }
void tellFundGifts(Player& player) { player.tell(SC_OpenServFund, listOf(player[kFundGifts])); }

void buyFund(Player& player) {
    if (player.vipLevel() < OpenServFundPool::kVip) refuse(eOR_NotAllowBuyCond);
    if (player[kHasFund]) refuse(eOR_TimesLimit);
    player.pay(eUserAttr_Sycee, OpenServFundPool::kPrice);
    player[kHasFund] = 1;
    tellFund(player);
}

void takeFundGift(Player& player, int id, bool isForAll) {
    const auto row = tables::m_OpenServFundSC.f_GetSC(id);
    // Both requests draw on one table, so an id that belongs to the other kind is refused.
    if (!row || (row->iActType == 2) != isForAll) refuse(eOR_ParamErr);
    // iCondiction is a number of funds sold for the gifts to all, and a player's level for those
    // to buyers.
    if (isForAll ? fundsSold(player) < row->iCondiction
                 : !player[kHasFund] || player.level() < row->iCondiction)
        refuse(eOR_NotAllowBuyCond);
    player.takeOnce(kFundGifts, id);
    player.give(row->gift);
    tellFundGifts(player);
}
void takeBuyersGift(Player& player, int id) { takeFundGift(player, id, false); }
void takeGiftForAll(Player& player, int id) { takeFundGift(player, id, true); }

const KeptRecord<WeekFundInfoMsg> kWeekFund{"weekFund"};

WeekFundInfoMsg& fundOf(Player& player) {
    auto& fund = player[kWeekFund];
    // A new record names no row yet and begins with the first.
    if (!fund.iId) fund.iId = 1;
    return fund;
}

void countForFund(Player& player) {
    auto& fund = fundOf(player);
    const auto row = tables::m_WeekFundSC.f_GetSC(fund.iId);
    // All that he has paid so far counts towards the sum, but it has to be reached within the
    // first seven days.
    if (row && dayOf(player) <= 7 && player.paid() >= row->iRechargeNum) fund.bFinish = 1;
}

void tellWeekFund(Player& player) { player.tell(SC_WeekFundInfo, fundOf(player)); }

void takeWeekFund(Player& player, u8 day) {
    if (day < 1 || day > 7) refuse(eOR_ParamErr);
    auto& fund = player[kWeekFund];
    if (!fund.bFinish || dayOf(player) < day) refuse(eOR_NotAllowBuyCond);
    // The bits are numbered by the day itself, from 1, while szAward below is indexed from 0.
    if (BitTools::BitTest(fund.awardFlag, day)) refuse(eOR_TimesLimit);
    fund.awardFlag = BitTools::BitSet(fund.awardFlag, day);
    player.give(thingsIn(tables::m_WeekFundSC.f_GetSC(fund.iId)->szAward.at(day - 1U)));
    player.tell(SC_WeekFundSign, day, fund.awardFlag);
}

const Untaken firstDays([](Player& player, bool, Things& left) {
    constexpr int kFundDays = 10;
    // Waits until the days of the gifts are over, then marks each one as it is added, so that a
    // later call finds none left.
    if (dayOf(player) > NewServGiftPool::kDays)
        for (int day = 1; day <= NewServGiftPool::kDays; ++day)
            if (const auto& gift = loginGift(2, day); !player[kNewServerGifts].find(gift.iId)) {
                player[kNewServerGifts].add({{gift.iId}});
                add(left, gift.aAward);
            }
    auto& fund = player[kWeekFund];
    // From day 11 on, the days of a finished fund that he has not signed for are added. Every bit
    // is set on the way, so this happens once.
    if (const auto row = tables::m_WeekFundSC.f_GetSC(fund.iId);
        row && fund.bFinish && dayOf(player) > kFundDays)
        for (int day = 1; const auto things : row->szAward) {
            if (!BitTools::BitTest(fund.awardFlag, day)) add(left, thingsIn(things));
            fund.awardFlag = BitTools::BitSet(fund.awardFlag, day++);
        }
});

// How long he has been online today.
const KeptRecord<i32> kOnline{"onlineToday", 0, Kept::ForTheDay};
// When online time was last counted, in Unix seconds. Unlike kOnline it is not kept for the day,
// so counting can go on over midnight.
const KeptRecord<i32> kSeen{"onlineUntil"};
const KeptList<Taken> kOnlineAwards{"onlineAwards", 0, 0, Kept::ForTheDay};

// Without this, the first count after his return would take in the time that he was away.
void startGame(Player& player) { player[kSeen] = player.realm.now(); }
void countOnline(Player& player) {
    const int now = player.realm.now();
    const int today = BaseTools::f_GetSecondOfDayByTime(now);
    // Capped by the seconds since midnight: between counts at 23:50 and 0:10, only 600 of the 1200
    // seconds belong to today. A clock that went back adds 0.
    player[kOnline] = player[kOnline] + std::clamp<int>(now - player[kSeen], 0, today);
    player[kSeen] = now;
}

void tellOnlineAwards(Player& player) {
    countOnline(player);
    // Rows are matched by iWeek % 7, which turns a 7 in the table into 0.
    const int week = BaseTools::f_GetDayOfWeekByTime(player.realm.now());
    std::vector<OnlineAwardInfoMsg> awards;
    for (const auto& row : tables::m_OnlineAwardSC.f_GetAll())
        if (row.iWeek % 7 == week)
            awards.push_back({{static_cast<std::int16_t>(row.iId)}, {!player[kOnlineAwards].find(row.iId)}});
    player.tell(SC_OpenServOnlineAwardInfo, week, player[kOnline], listOf(awards));
}

template <class Row>
Things forStaying(Player& player, const KeptList<Taken>& taken, const Row& row) {
    // iTime is in minutes and kOnline in seconds. The value is read as it was last counted, so the
    // requests call countOnline before they come here.
    if (player[kOnline] < row.iTime * 60) refuse(eOR_NotAllowBuyCond);
    player.takeOnce(taken, row.iId);
    return thingsIn(row.szAward);
}
void takeOnlineAward(Player& player, int id) {
    const auto row = tables::m_OnlineAwardSC.f_GetSC(id);
    if (!row || row->iWeek % 7 != BaseTools::f_GetDayOfWeekByTime(player.realm.now())) refuse(eOR_ParamErr);
    countOnline(player);
    player.give(forStaying(player, kOnlineAwards, *row));
    tellOnlineAwards(player);
}

const KeptList<Taken> kOnlineVip{"onlineVipAwards", 0, 0, Kept::ForTheDay};

void tellOnlineVip(Player& player) {
    EventOnlineVipInfoMsg info{.ievent = {1}};
    // The places in idata stand for the ids from 1 on, in order.
    for (int id = 1; i32 & taken : info.idata) taken = player[kOnlineVip].find(id++) != nullptr;
    player.tell(SC_EventOnlineVipInfo, info);
}

void takeOnlineVip(Player& player, int id) {
    const auto row = tables::m_OnlineVipAwardSC.f_GetSC(id);
    if (!row) refuse(eOR_ParamErr);
    countOnline(player);
    player.give(forStaying(player, kOnlineVip, *row));
    tellOnlineVip(player);
}

const Untaken ofToday(
    [](Player& player, bool isLast, Things& left) {
        // Does its work only on the last call. It goes through the same functions as the requests,
        // so the same conditions apply and the same marks are set.
        if (!isLast) return;
        for (int box = 1; box <= ActivityCommonData::kLuckyBoxes; ++box)
            addEarned(left, [&] { return takeSymbolBox(player, box); });
        addEarned(left, [&] { return takeBowl(player); });
        addEarned(left, [&] { return signGrandly(player); });
        for (const int card : {Card25, Card50}) addEarned(left, [&] { return monthCardSycee(player, card); });
        addEarned(left, [&] { return vipGift(player, player.vipLevel()); });
        const int week = BaseTools::f_GetDayOfWeekByTime(player.realm.now());
        for (const auto& row : tables::m_OnlineAwardSC.f_GetAll())
            if (row.iWeek % 7 == week)
                addEarned(left, [&] { return forStaying(player, kOnlineAwards, row); });
        for (const auto& row : tables::m_OnlineVipAwardSC.f_GetAll())
            addEarned(left, [&] { return forStaying(player, kOnlineVip, row); });
    },
    Kept::ForTheDay);

// The wheel of fortune.
struct Luck {
    // Also the index of the row for his next draw, so each draw has its own stake and VIP level,
    // and the length of the table is the limit.
    i32 draws;
    i16 times;  // of the latest one
};
const KeptRecord<Luck> kLuck{"skyFortune", 0, Kept::ForTheRound};

void tellLuck(Player& player) {
    player.tell(SC_DescendFortuneInfo, u8{asByte(player[kLuck].draws)}, dayOf(player));
}

void tellLucky(Player& player) {
    // Players whose times is 0, as it is before a first draw, are left out.
    std::vector<DescendForuneRecordMsg> lucky;
    for (auto& [_, each] : player.realm.players)
        if (const auto& luck = each[kLuck]; luck.times) lucky.push_back({Text<28>(each.name()), luck.times});
    player.tell(SC_DescendForuneRecord, listOf(lucky));
}

void draw(Player& player) {
    auto& luck = player[kLuck];
    const auto rows = tables::m_DescendFortuneSC.f_GetAll();
    if (std::cmp_greater_equal(int{luck.draws}, rows.size())) refuse(eOR_TimesLimit);
    const auto& row = rows[static_cast<std::size_t>(luck.draws)];
    if (player.vipLevel() < row.iVip) refuse(eOR_TimesLimit);
    player.pay(eUserAttr_Sycee, row.iParam);
    // The weights choose a place in szTimes, which therefore needs at least as many numbers as
    // szWeight; at() throws if it is too short.
    const int times =
        BaseTools::f_String2ArrayInt(row.szTimes)
            .at(static_cast<std::size_t>(player.draw(BaseTools::f_String2ArrayInt(row.szWeight))));
    luck = {{luck.draws + 1}, {static_cast<std::int16_t>(times)}};
    // times is a percentage: a stake of 200 with 150 brings back 300.
    player.give(Money, eUserAttr_Sycee, row.iParam * times / 100);
    player.tell(SC_DescendFortune, luck.times);
}

// Codes from outside the game, and those on cards from the seven stars. Each player can use one once.
struct Code {
    std::string_view code, things;
};
constexpr Code kCodes[]{{"DAOVIEN", "1;7;500#2;207;2"}, {"TAMQUOC", "1;8;100000#2;200;3"}};
const KeptList<Taken> kUsedCodes{"giftCodes"};

void useCode(Player& player, const Text<65>& code) {
    const auto isIt = [&](const Code& each) {
        // Only the typed letters are raised, so the codes in kCodes have to be in capitals. The
        // parameter is an unsigned char because toupper is undefined for negative values other
        // than EOF.
        return std::ranges::equal(each.code, std::string_view(code), {}, {},
                                  [](unsigned char letter) { return std::toupper(letter); });
    };
    const auto* known = std::ranges::find_if(kCodes, isIt);
    const int card = findShopCard(player, code);
    if (known == std::end(kCodes) && !card) refuse(eOR_CdkeyInvalid);
    // Places in kCodes count from 0 while card numbers are negated, so one list can hold both. If
    // a text matches both, the card wins.
    const int number = card ? -card : static_cast<int>(known - kCodes);
    // Tested before takeOnce, so that a used code is answered with eOR_CdkeyUserLimit.
    if (player[kUsedCodes].find(number)) refuse(eOR_CdkeyUserLimit);
    player.takeOnce(kUsedCodes, number);
    Things things = card ? Things() : thingsIn(known->things);
    if (card) add(things, {&tables::m_SevenStarLotterySC.f_GetSC(SevenStarPool::kCard)->award, 1});
    player.award(eAward_Cdkey, things);
}

int cardBought(Player& player, const SevenActivityTaskDT& task) {
    // The comparison turns the days left into 1 or 0, so the progress does not grow with the
    // length of the card.
    return daysLeft(player, task.iId == SevenActivityTaskPool::kLifelongCard ? Card50 : Card25) > 0;
}
const Progress progress[]{
    {0, eSevenDay_AllServ_Welfare_X,
     [](Player& player, const SevenActivityTaskDT&) { return fundsSold(player); }},
    {0, eSevenDay_MonthCard, cardBought},
};

// He has a month card and the fund of the week, and has been here for a while.
void beginRich(Player& player) {
    // daysLeft makes 12 days of this today.
    player[kMonthCards][0] = player.realm.today() + 12;
    remember(player, Card25, 0, tables::m_PaySC.f_GetSC(Card25)->iPayCount);
    player[kWeekFund] = {{1}, {1}, {1}};
    // 20 minutes, in seconds as countOnline adds them.
    player[kOnline] = 20 * 60;
}

// Two handlers are bound to TimePasses; neither relies on the other having run.
const Feature welfare{{CS_IsUserSigned, tellSigns},
                      {CS_UserSigned, sign},
                      {CS_QueryGetPower, tellMeals},
                      {CS_GetPower, eat},
                      {CS_QueryLuckySymbol, tellSymbols},
                      {CS_LuckySymbol, buySymbol},
                      {CS_GetTreasureBox, openSymbolBox},
                      {CS_QueryWealth, tellWealth},
                      {CS_GetWealth, visit},
                      {CS_GetWealthFortune, openBowl},
                      {CS_QueryActLoginGift, tellLoginGifts},
                      {CS_ActLoginGift, takeLoginGift},
                      {CS_QueryActLoginGiftNewServ, tellNewServerGifts},
                      {CS_ActLoginGiftNewServ, takeNewServerGift},
                      {CS_SyceeAwardInfo, tellSyceeAwards},
                      {CS_SyceeAward, takeSyceeAward},
                      {CS_VipGiftInfo, tellVipGifts},
                      {CS_VipGift, takeVipGift},
                      {CS_QueryMonthCard, tellMonthCards},
                      {CS_GetMonthCardSycee, takeMonthCardSycee},
                      {CS_QBuyOpenServFund, tellFund},
                      {CS_QueryOpenServFund, tellFundGifts},
                      {CS_BuyOpenServFund, buyFund},
                      {CS_GetOpenServFund, takeBuyersGift},
                      {CS_GetAllServFund, takeGiftForAll},
                      {CS_WeekFundInfo, tellWeekFund},
                      {CS_WeekFundSign, takeWeekFund},
                      {HasPaid, countForFund},
                      {GameStarts, startGame},
                      {TimePasses, countOnline},
                      {TimePasses, countDay},
                      {CS_OpenServOnlineAwardInfo, tellOnlineAwards},
                      {CS_OpenServOnlineAward, takeOnlineAward},
                      {CS_EventOnlineVipInfo, tellOnlineVip},
                      {CS_GetEventOnlineVipAward, takeOnlineVip},
                      {CS_DescendFortuneInfo, tellLuck},
                      {CS_DescendForuneRecord, tellLucky},
                      {CS_DescendFortune, draw},
                      {CS_CdkeyAward, useCode},
                      {SampleMade, beginRich}};
}  // namespace

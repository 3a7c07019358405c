/*
 * Sells pay coins for play money and takes those coins for packs, gifts and triple money.
 * payAtTill writes an order, and deliver hands out its coins at once or when checkOrder comes back
 * with the serial. The three buying functions take the coins, give the goods and end in remember,
 * which writes the payment down and follows HasPaid; that makes beginStages open the awards that
 * takeStage pays out day by day. Offers of events keep their counts and end times in kEventInfos,
 * which offerGifts fills as time passes.
 */
#include "activities/ActivityCommonData.h"
#include "framework/util/BaseTools.h"
#include "shop/FirstRechargePool.h"
#include "shop/PageNames.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"

// The till, which takes play money for pay coins, and all that costs such coins.
namespace {
constexpr int kSyceeForCoin = 10;
// Added to today for Card50, this puts the end about a hundred years off, so one check of the end
// day serves both cards.
constexpr int kForGood = 36'500;  // days

// Records of which the client hears in a way of their own. Some have no id.
template <SockBaseDT Record>
class Listed : public Kept {
public:
    Listed(std::string_view itsName, int command) : Kept(itsName, sizeof(Record), command, ForGood) {}
    Records<Record> in(Holdings& holdings) const { return Records<Record>(holdings[std::string(name)]); }
    // Sends the whole list again after a change, whatever was there before. Lists that can tell
    // less override this.
    void tellChanges(const std::string&, const std::string& is, const Tell& tell) const override {
        tellAll(is, tell);
    }

protected:
    // A view into the string's own bytes, not a copy, so the string must outlive it. The division
    // drops a tail shorter than one record.
    static std::span<const Record> read(const std::string& records) {
        return {reinterpret_cast<const Record*>(records.data()), records.size() / sizeof(Record)};
    }
};

// What he has paid for. There is only ever more of it.
struct PayRecords : Listed<RechargeRecordMsg> {
    PayRecords() : Listed("payRecords", SC_RechargeRecord) {}
    void tellAll(const std::string& records, const Tell& tell) const override {
        tell(SC_RechargeRecord, List{records, recordSize});
    }
    // Works only while records are appended and never removed or changed: the old bytes are then
    // the beginning of the new ones, and what follows them is news. With two records before and
    // three after, the third alone is sent.
    void tellChanges(const std::string& was, const std::string& is, const Tell& tell) const override {
        tellAll(is.substr(was.size()), tell);
    }
};
const PayRecords kPayRecords;
const KeptRecord<RechargeHistoryMsg> kPackTimes{"packTimes", SC_RechargeHistory};

// Orders that the till has taken the money for. Each is delivered once, however often the client asks.
struct Order {
    i32 iId;
    i32 pack;  // a PayCoinDT
    u8 isDelivered;

    // Made from the id each time and not stored, so checkOrder can compare it with what the client
    // sends. Order 3 has the serial TILL-3.
    Text<33> serial() const { return Text<33>(fmt::format("TILL-{}", int{iId})); }
};
struct Orders : Listed<Order> {
    Orders() : Listed("orders", SC_UnsettledPay) {}
    // Delivered orders are left out. If none is open an empty list still goes out, which tells the
    // client that nothing is left to settle.
    void tellAll(const std::string& records, const Tell& tell) const override {
        std::vector<UnsettledPayMsg> open;
        for (const auto& order : read(records))
            if (!order.isDelivered) open.push_back({order.pack, order.serial()});
        tell(SC_UnsettledPay, listOf(open));
    }
};
const Orders kOrders;

// The mark is set on the stored order before the coins are given, so a second call for the same
// order returns at the first line.
void deliver(Player& player, Order& order) {
    if (order.isDelivered) return;
    order.isDelivered = 1;
    if (const auto pack = tables::m_PayCoinSC.f_GetSC(order.pack))
        player.give(EM_ResourceType::Money, eUserAttr_Coin, pack->iPoint);
}

void payAtTill(Player& player, int id) {
    const auto pack = tables::m_PayCoinSC.f_GetSC(id);
    if (!pack || !pack->iShow) refuse(eOR_NotDT);
    const auto orders = player[kOrders];
    // Orders are not removed, so the size plus one is a free id: after two orders the next is 3.
    // The serial rests on this id and must stay unique.
    auto& order = orders.add({{static_cast<int>(orders.size()) + 1}, {id}, {0}});
    // When the till hangs the order stays undelivered. It is then among those told by
    // SC_UnsettledPay until checkOrder settles it.
    if (!player.realm.tillHangs) deliver(player, order);
}

void checkOrder(Player& player, const Text<33>& serial) {
    // The loop must go by reference, since deliver marks the order itself. Asking again for a
    // delivered order is no error and gives nothing; only a serial that matches no order is
    // refused.
    for (auto& order : player[kOrders])
        if (order.serial() == serial) return deliver(player, order);
    refuse(eOR_NotUserRecord);
}

// The awards for paying at all begin when he has paid enough.
const KeptList<FirstRechargePoolDT> kStages{"firstRecharge", SC_FirstRechargeInfo};
}  // namespace

// The kind tells where payId belongs: 0 for a pack, 1 for a level gift, 2 for triple money. The
// same worth goes to the Vip points and into the payments. HasPaid comes last, so whoever follows
// it runs when the payment is already written down.
void remember(Player& player, int payId, int kind, int worth) {
    player[kPayRecords].add({{payId}, {player.realm.now()}, {kind}});
    player.give(EM_ResourceType::Money, eUserAttr_Vip, worth);
    const auto payments = player[kPayments];
    payments.add({{static_cast<int>(payments.size()) + 1}, {player.realm.now()}, {worth}});
    Feature::follow(HasPaid, player);
}

namespace {
// The client has been told.
void know(Player&) {}
void knowEvent(Player&, int) {}

// Can run after each payment, because a stage that he has is not added again and keeps its first
// day. One large payment may open several stages at once.
void beginStages(Player& player) {
    for (const auto& row : tables::m_FirstRechargeSC.f_GetAll())
        if (player.paid() >= row.iCondition && !player[kStages].find(row.iId))
            player[kStages].add({.iId = {static_cast<std::uint8_t>(row.iId)}, .day = {player.realm.now()}});
}

// Here day counts from 0 and picks both the mark and the award; at() throws if it is out of range.
// The row needs no check, since beginStages makes stages only from rows of this table.
void takeStage(Player& player, int id, int day) {
    auto& stage = player.get(kStages, id, eOR_NotAllowBuyCond);
    const auto& row = *tables::m_FirstRechargeSC.f_GetSC(id);
    auto& received = stage.received.at(static_cast<std::size_t>(day));
    if (received) refuse(eOR_TimesLimit);
    // A stage begun on day 100 gives award 0 from day 100 on and award 2 from day 102 on. Later is
    // fine, and missed days can be fetched together.
    if (player.realm.today() < BaseTools::f_GetTotalDaysByTime(stage.day) + day) refuse(eOR_OutOfTimeRange);
    received = 1;
    player.give(
        thingsIn(std::array{row.szAward, row.szAward1, row.szAward2}.at(static_cast<std::size_t>(day))));
    const auto isDone = [](const FirstRechargePoolDT& each) {
        return std::ranges::count(each.received, 0) == 0;
    };
    // The time is set only once all three stages are open and none has an award left, and then in
    // every one of them.
    if (player[kStages].size() == 3 && std::ranges::all_of(player[kStages], isDone))
        for (auto& each : player[kStages]) each.timeAllReceived = player.realm.now();
}

void buyPack(Player& player, int id) {
    const auto pack = tables::m_PaySC.f_GetSC(id);
    if (!pack) refuse(eOR_NotDT);
    auto& nodes = player[kPackTimes].nodes;
    auto node = std::ranges::find(nodes, id, &RechargeTimesMsg::id);
    // The nodes are a fixed set of slots, and id 0 marks a free one. A pack bought for the first
    // time takes the first free slot; without one the purchase is refused.
    if (node == nodes.end()) node = std::ranges::find(nodes, 0, &RechargeTimesMsg::id);
    if (node == nodes.end()) refuse(eOR_ResLimit);
    player.pay(eUserAttr_Coin, pack->iPccaccyNum);
    // Must be read before the node is overwritten below: times is still 0 at the first purchase,
    // which earns the first bonus instead of the usual one.
    const int bonus = node->times ? pack->iPresentPccaccyNum : pack->iFirstPccaccyNum;
    *node = {{id}, {node->times + 1}};
    if (id == Card25 || id == Card50) {
        auto& end = player[kMonthCards].at(static_cast<std::size_t>(id - 1));
        // The end day itself no longer counts as running. A card that ends on day 130 is refused
        // on day 129 and can be bought again on day 130.
        if (end > player.realm.today()) refuse(eOR_TimesLimit);
        end = player.realm.today() + (id == Card25 ? kMonthCardDays : kForGood);
    } else {
        // A pack of 30 coins with a bonus of 50 brings 30 * 10 + 50 = 350 sycee.
        player.give(EM_ResourceType::Money, eUserAttr_Sycee, pack->iPccaccyNum * kSyceeForCoin + bonus);
    }
    remember(player, id, 0, pack->iPayCount);
}

// How far he is with the offers of events, as the client is told: one by one.
struct EventInfos : Listed<EventTimeInfoMsg> {
    EventInfos() : Listed("paidEvents", SC_EventTimeInfo) {}
    // Compared with nothing, every record is new, so each is sent.
    void tellAll(const std::string& records, const Tell& tell) const override {
        tellChanges({}, records, tell);
    }
    // Compares whole records: one that is new or differs in any field is sent in full, and an
    // unchanged one is passed over. A removed record would go untold.
    void tellChanges(const std::string& was, const std::string& is, const Tell& tell) const override {
        const auto known = read(was);
        for (const auto& info : read(is))
            if (std::ranges::find(known, info) == known.end()) tell(SC_EventTimeInfo, info);
    }
};
const EventInfos kEventInfos;
}  // namespace

EventTimeInfoMsg* findInfo(Player& player, int event, int thing) {
    for (auto& info : player[kEventInfos])
        if (info.ieventtime == event && info.ievent == thing) return &info;
    return nullptr;
}
// A new record has only its two keys set, so its counts start at 0.
EventTimeInfoMsg& infoOf(Player& player, int event, int thing) {
    auto* info = findInfo(player, event, thing);
    return info ? *info : player[kEventInfos].add({.ieventtime = {event}, .ievent = {thing}});
}

namespace {
// A gift is there for some hours from when he has reached its level. One more, and what is in it, depends on
// the player.
void offerGifts(Player& player) {
    // Gift 8 is for anyone with a VIP level above 0. From VIP level 5 on it has the contents of
    // gift 9.
    constexpr int kChosen = 8, kForVips = 9, kVip = 5;
    for (const auto& gift : tables::m_LevelGiftSC.f_GetAll()) {
        const bool isForHim = gift.iType == LevelGiftDT::ForLevel
                                  ? player.level() >= gift.iParam1
                                  : gift.iId == kChosen && player.vipLevel() > 0;
        // An info stays after its time is over, so an offer is made once and does not start anew.
        if (!isForHim || findInfo(player, gift.iEventTime, gift.iId)) continue;
        auto& info = infoOf(player, gift.iEventTime, gift.iId);
        // In idata, 1 is the last second of the offer, 2 how often it was bought, and 3 the gift
        // whose row replaces this one, or 0. Triple money counts its purchases in 0. Gift 9 is
        // chosen at the time of the offer; reaching VIP level 5 afterwards changes nothing.
        info.idata[1] = player.realm.now() + gift.iHour * 3600;
        if (gift.iId == kChosen && player.vipLevel() >= kVip) info.idata[3] = kForVips;
    }
}

void buyGift(Player& player, int event, int id) {
    auto gift = tables::m_LevelGiftSC.f_GetSC(id);
    auto* info = findInfo(player, event, id);
    if (!gift || !info) refuse(eOR_NotDT);
    if (info->idata[1] < player.realm.now()) refuse(eOR_OutOfTimeRange);
    if (info->idata[2] >= gift->iMaxNum) refuse(eOR_TimesLimit);
    info->idata[2] = info->idata[2] + 1;
    // From here on price, award and worth come from the replacing row. The limit above and the id
    // that is remembered remain those of the gift he asked for.
    if (info->idata[3]) gift = tables::m_LevelGiftSC.f_GetSC(info->idata[3]);
    player.pay(eUserAttr_Coin, gift->iPayNum);
    player.give(thingsIn(gift->szAward));
    remember(player, id, 1, gift->iPayCount);
}

void buyTriple(Player& player, int event, int id) {
    const auto pack = tables::m_TripleMoneySC.f_GetSC(id);
    // The event comes from the client, so it must be the one in the pack's row before checkRuns
    // looks at it; otherwise a running event could be named for a pack of another.
    if (!pack || pack->iEventTime != event) refuse(eOR_NotDT);
    checkRuns(player, event, UIPageName::TripleMoneyPage);
    auto& times = infoOf(player, event, id).idata[0];
    if (times >= pack->iMaxNum) refuse(eOR_TimesLimit);
    times = times + 1;
    player.pay(eUserAttr_Coin, pack->iPayNum);
    player.give(EM_ResourceType::Money, eUserAttr_Sycee,
                pack->iFirstPayNum + pack->iSecondPayNum + pack->iThirdPayNum);
    remember(player, id, 2, pack->iPayCount);
}

// Day 1 is the opening day itself, hence the minus one: with an opening on day 500, a task of day
// 3 looks at what was paid on day 502.
int paidOnItsDay(Player& player, const SevenActivityTaskDT& task) {
    return player.paidOn(BaseTools::f_GetTotalDaysByTime(player.serverOpened()) + task.iDayNum - 1);
}
const Progress progress[]{
    {0, eSevenDay_Recharge_X, paidOnItsDay},
    {0, eSevenDay_Days_Recharge_X, [](Player& player, const SevenActivityTaskDT&) { return player.paid(); }},
};

const Feature recharge{
    {CS_Recharge, payAtTill},       {CS_PaySDK, checkOrder},         {CS_RechargeCoin, buyPack},
    {CS_FirstRechargeInfo, know},   {CS_FirstRecharge, takeStage},   {CS_GetLevelGift, knowEvent},
    {CS_GetTripleMoney, knowEvent}, {CS_RechargeLevelGift, buyGift}, {CS_RechargeTripleMoney, buyTriple},
    {HasPaid, beginStages},         {TimePasses, offerGifts}};
}  // namespace

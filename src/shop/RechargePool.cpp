/*
 * Keeps the records of what the player has paid, answers questions about their sums, and sends his
 * purchases to the server. Server messages fill the buying counts, the records and the unsettled
 * payments. The sums aren't stored: each call goes through the records again, pairing a filter
 * with a way to value a record. Unsettled payments go round in a loop: the first is broadcast for
 * checking, its outcome is shown, and the player's click strikes it off and starts the next.
 */
#include "shop/RechargePool.h"

#include "activities/ActivityCommonData.h"
#include "core/Messages.h"
#include "core/data/GameConst.h"
#include "core/data/MessageDef.h"
#include "core/data/PoolOf.h"
#include "core/data/UserData.h"
#include "core/sdk/PayResultDT.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "events/EventTimePool.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"

namespace {
constexpr int kCoins = 2265;
// The width of the order field in the request, the same as that of szSerial in UnsettledPayMsg.
constexpr std::size_t kOrderIdLength = 33;

using Record = RechargeRecordMsg;

// What a record is worth, as a recharge pack,
int priceOf(const Record& record) {
    const auto pack = tables::m_PaySC.f_GetSC(record.payId);
    return pack ? pack->iPccaccyNum : 0;
}
// The product is cut down to a whole number, not rounded: a rate of 1.5 on 99 gives 148.5 and
// counts as 148. A payId without a row is worth 0.
int weightedPriceOf(const Record& record) {
    const auto pack = tables::m_PaySC.f_GetSC(record.payId);
    return pack ? static_cast<int>(pack->iRate * static_cast<float>(pack->iPccaccyNum)) : 0;
}
// and as what it is.
template <class Row>
int payCountIn(const Table<Row>& table, int id) {
    const auto row = table.f_GetSC(id);
    return row ? row->iPayCount : 0;
}
// The tables have their own ids, so the same payId can mean different things; ePayFromConfig must
// choose the table before the id is looked up. A level gift is valued by the offer that
// EventTimePool gives for it, not by its bare row.
int payCountOf(const Record& record) {
    switch (record.ePayFromConfig) {
        case 0:
            return payCountIn(tables::m_PaySC, record.payId);
        case 1: {
            const auto gift = tables::m_LevelGiftSC.f_GetSC(record.payId);
            return gift ? DataPool::m_EventTimePool->f_GetOffer(*gift).iPayCount : 0;
        }
        case 2:
            return payCountIn(tables::m_TripleMoneySC, record.payId);
        default:
            // A battle pass has one worth whatever its payId: an iParam1 of 20 counts as 100.
            // Source values other than 0, 1 and 2 end up here too.
            return GameTools::f_GetGameParam(eParam_BattlePass).iParam1 * 5;
    }
}

// Which records count.
bool all(const Record&) { return true; }
// The end is left out, so where one window ends as the next begins, a payment at that very second
// counts in the later one and not in both.
auto within(std::int64_t timeStart, std::int64_t timeEnd) {
    return [=](const Record& record) { return timeStart <= record.time && record.time < timeEnd; };
}
// Compares the calendar date alone, so the time of day in the given DateTime doesn't matter.
auto onDay(const DateTime& day) {
    return [=](const Record& record) {
        const auto date = BaseTools::time_t2DateTime(record.time);
        return date.day == day.day && date.month == day.month && date.year == day.year;
    };
}

template <class Counts, class Worth>
int sum(const std::vector<Record>& records, Counts counts, Worth worth) {
    int total = 0;
    for (const auto& record : records)
        if (counts(record)) total += worth(record);
    return total;
}
// The worth must equal the number; a larger purchase doesn't count. Callers thus have to ask with
// the same measure, price or pay count, that their number is in.
template <class Counts, class Worth>
bool isOneWorth(int number, const std::vector<Record>& records, Counts counts, Worth worth) {
    return std::ranges::any_of(
        records, [&](const Record& record) { return counts(record) && worth(record) == number; });
}

// The last of a server's first days, when that has come and lies in the window; else its start.
std::int64_t shiftedStart(std::int64_t timeStart, std::int64_t timeEnd) {
    const auto lastDay =
        GameTools::f_GetActTimeForOpenSeverTime_Zor(GameTools::f_GetGameParam(eParam_OpeningDays).iParam1);
    const auto now = GameSocket::GetInstance().f_GetServerTime();
    const bool hasCome = BaseTools::f_GetTotalDaysByTime(now) >= BaseTools::f_GetTotalDaysByTime(lastDay);
    // Take a window from day 1 to day 14 and a lastDay of 7. Until day 6 the start stays at day 1;
    // from day 7 on it is day 7, and what was paid before no longer counts. A window that starts
    // on lastDay or later, or ends by then, keeps its start.
    return hasCome && timeStart < lastDay && lastDay < timeEnd ? lastDay : timeStart;
}

}  // namespace

RechargePool::RechargePool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_RechargeHistory, this, [this](const RechargeHistoryMsg& history) {
        // The counts replace the old ones, so a repeated message doesn't add up. Packs that aren't
        // among the ten nodes keep what was known of them.
        for (const auto& [id, times] : history.nodes) buyTimes_[id] = times;
    });
    server.f_AddListener(SC_RechargeRecord, this, &RechargePool::f_OnRechargeRecord);
    server.f_AddListener(SC_UnsettledPay, this, &RechargePool::f_OnUnsettledPay);
}

int RechargePool::f_GetVipPriValue(EM_VipPrivilege vipPrivilegeType, int vipLv) const {
    const auto row = tables::m_VipPrivilegeSC.f_GetSC(vipPrivilegeType);
    // iLv is indexed by the VIP level itself, starting at 0. An unknown privilege or a level
    // outside the row gives 0, which callers read as not having it.
    return row && 0 <= vipLv && vipLv < std::ssize(row->iLv) ? row->iLv[static_cast<std::size_t>(vipLv)] : 0;
}

int RechargePool::f_GetCurLvVipPriValue(EM_VipPrivilege vipPrivilegeType) const {
    return f_GetVipPriValue(vipPrivilegeType, DataPool::m_UserData->f_GetVipLv());
}

// Walks up from level 0 and stops at the first value of at least 1: values of 0, 0, 1, 2 give
// level 2. The answer is also 0 when no level has the privilege, so it can't tell that from one
// that is there from the start.
int RechargePool::f_GetVipLvLimit(EM_VipPrivilege vipPrivilegeType) const {
    for (int level = 0; level <= GameConst::VipLvMaxNuM; ++level)
        if (f_GetVipPriValue(vipPrivilegeType, level) >= 1) return level;
    return 0;
}

int RechargePool::f_GetBuyTimes(int payId) const {
    const auto found = buyTimes_.find(payId);
    return found == buyTimes_.end() ? 0 : found->second;
}

int RechargePool::f_GetAllRechageMoney() const { return sum(payRecordList, all, priceOf); }
int RechargePool::f_GetAllRechageMoney(std::int64_t timeStart, std::int64_t timeEnd) const {
    // The window sums by the weighted price, while the sum over all records takes the plain one.
    // The two can differ even if the window spans each record.
    return sum(payRecordList, within(timeStart, timeEnd), weightedPriceOf);
}
int RechargePool::f_GetDayRechageMoneyMax(const DateTime& DayNum) const {
    return sum(payRecordList, onDay(DayNum), priceOf);
}
bool RechargePool::f_GetIsSingleRecharge(int RechargeNum, std::int64_t timeStart,
                                         std::int64_t timeEnd) const {
    return isOneWorth(RechargeNum, payRecordList, within(timeStart, timeEnd), weightedPriceOf);
}

int RechargePool::f_GetAllRechageMoney_ZorFunc() const { return sum(payRecordList, all, payCountOf); }
int RechargePool::f_GetAllRechageMoney_ZorFunc(std::int64_t timeStart, std::int64_t timeEnd) const {
    return sum(payRecordList, within(shiftedStart(timeStart, timeEnd), timeEnd), payCountOf);
}
int RechargePool::f_GetAllRechageMoneyToday() const {
    // The server's time is read once, so that all records are held against the same moment even if
    // midnight passes.
    const auto isToday = [now = GameSocket::GetInstance().f_GetServerTime()](const Record& record) {
        return GameTools::f_CheckSameDay(now, record.time);
    };
    return sum(payRecordList, isToday, payCountOf);
}
int RechargePool::f_GetDayRechageMoneyMax_ZorFunc(const DateTime& DayNum) const {
    return sum(payRecordList, onDay(DayNum), payCountOf);
}
bool RechargePool::f_GetIsSingleRecharge_ZorFunc(int RechargeNum, std::int64_t timeStart,
                                                 std::int64_t timeEnd) const {
    return isOneWorth(RechargeNum, payRecordList, within(shiftedStart(timeStart, timeEnd), timeEnd),
                      payCountOf);
}

// Tells that the card was bought at some time, not that it still runs. The source is compared as
// well, because a gift may bear the same id.
bool RechargePool::f_GetMonthCard(int MonthCardid) const {
    return std::ranges::any_of(payRecordList, [=](const Record& record) {
        return record.payId == MonthCardid && record.ePayFromConfig == 0;
    });
}

// For the two month cards, success is passed on late: the stored card times are forgotten, asked
// for again, and then the caller is told, so that he finds the new times in place. He is told of
// success even if that second query fails, since the purchase itself went through. Other ids keep
// their callbacks as given.
void RechargePool::RechargeCoin(int id, SocketCallbackDT callbacks) {
    auto& cards = DataPool::m_ActivityCommonData->f_QueryMonthCard;
    if (id == Card25 || id == Card50)  // how long he has it now, the server only tells who asks
        callbacks.m_zqCallbackSuc = {this, [&cards, told = std::move(callbacks.m_zqCallbackSuc)] {
                                         cards.f_Forget();
                                         cards({told, Callback<int>([told](int) { told(); })});
                                     }};
    f_Request(CS_RechargeCoin, CreateSocketBuf(id), std::move(callbacks));
}
void RechargePool::BuyCoinSDK(SocketCallbackDT callbacks) {
    f_Request(CS_BuyCoinSDK, {}, std::move(callbacks));
}
void RechargePool::RechargeTripleMoney(int iIdEventTime, int id, SocketCallbackDT callbacks) {
    f_Request(CS_RechargeTripleMoney, CreateSocketBuf(iIdEventTime, id), std::move(callbacks));
}
void RechargePool::RechargeLevelGift(int iIdEventTime, int id, SocketCallbackDT callbacks) {
    f_Request(CS_RechargeLevelGift, CreateSocketBuf(iIdEventTime, id), std::move(callbacks));
}
void RechargePool::RechargeBattlePass(int iIdEventTime, int idinfo, SocketCallbackDT callbacks) {
    f_Request(CS_RechargeBattlePass, CreateSocketBuf(iIdEventTime, idinfo), std::move(callbacks));
}
void RechargePool::RechargeScoreBattlePass(int iIdEventTime, int count, SocketCallbackDT callbacks) {
    f_Request(CS_RechargeScoreBattlePass, CreateSocketBuf(iIdEventTime, count), std::move(callbacks));
}
void RechargePool::RechargeWhitelist(int id, SocketCallbackDT callbacks) {
    callbacks.m_bIsDeed = true;
    f_Request(CS_Recharge, CreateSocketBuf(id), std::move(callbacks));
}

void RechargePool::RechargeSDK(std::string_view orderId, SocketCallbackDT callbacks) {
    if (orderId.size() > kOrderIdLength)
        MessageBox::ASSERT("Pay result orderId is over max len. OrderId content:{} len:{},maxLen:{}", orderId,
                           orderId.size(), kOrderIdLength);
    CreateSocketBuf body;
    body.f_Add(orderId, kOrderIdLength);
    f_Request(CS_PaySDK, body, std::move(callbacks));
}

// At each login the server tells all of them again, and later each new one. Two may be alike.
void RechargePool::f_OnRechargeRecord(std::span<const RechargeRecordMsg> records) {
    auto& server = GameSocket::GetInstance();
    const int login = server.f_GetLogins();
    // After a new login the known records wait in untold_, and each one told again strikes out a
    // single equal entry. With A, A known and A, A, B told, both A's are struck out and B alone is
    // added. A plain search in payRecordList would lose a second purchase that looks like the
    // first.
    if (std::exchange(login_, login) != login) untold_.assign(payRecordList.begin(), payRecordList.end());
    // The size shows whether something new came; a login that merely repeats known records doesn't
    // make the pages ask again.
    const auto before = payRecordList.size();
    for (const auto& record : records)
        if (const auto known = std::ranges::find(untold_, record); known != untold_.end())
            untold_.erase(known);
        else
            payRecordList.push_back(record);
    // Much of what he gets for it is only told to who asks: all pages do so as soon as he is back there.
    if (payRecordList.size() > before) server.f_AskAnew();
}

// The message brings the whole list and replaces the old one. The broadcast follows, so that
// listeners already see the new list.
void RechargePool::f_OnUnsettledPay(std::span<const UnsettledPayMsg> pays) {
    unsettledPayList.assign(pays.begin(), pays.end());
    uiMessages().f_Broadcast(UIMessageDef::UI_UnsettledPay_Tip);
}

// Broadcasts just the first payment and leaves it in the list; it goes when the player has read
// the outcome. With an empty list the flag drops, which is how the loop ends.
void RechargePool::f_StartProcessUnsettledPay() {
    unsettledPayProcessing = !unsettledPayList.empty();
    if (!unsettledPayProcessing) return;
    const auto& [payId, szSerial] = unsettledPayList.front();
    gameMessages().f_Broadcast(MessageDef::SDK_PAY_RESULT,
                               PayResultDT{EM_PayResult::UnsettledPay, payId, std::string(szSerial)});
}

// The next check waits for the click, so the popups come one at a time. The handler keeps its own
// copy of the order, because pay may be gone by then. A payment whose pack isn't in the table is
// named by its order.
void RechargePool::f_ProcessUnsettledPay(bool isConfirmed, const PayResultDT& pay) {
    const auto pack = tables::m_PaySC.f_GetSC(pay.payTemplateId);
    const auto bought = pack ? tr(kCoins, pack->iPccaccyNum) : "đơn mua " + pay.orderId;
    f_OpenPage(PopupMenuParams{
        .mTitle = "Xử lý nạp tiền",
        .mContent = isConfirmed ? "Xử lý thành công " + bought : f_GetUnconfirmed(pay.orderId),
        .mBtn1Label = "Xác nhận",
        .mBtn1ClickHandle = {this, [this, order = pay.orderId] { f_ProcessNextUnsettledPay(order); }}});
}

std::string RechargePool::f_GetUnconfirmed(std::string_view orderId) {
    return fmt::format(
        "Máy chủ chưa xác nhận đơn mua {}. Hãy ghi lại mã đơn này. Nếu vẫn chưa nhận được hàng, hãy gửi mã "
        "cho bộ phận hỗ trợ.",
        orderId);
}

// Strikes off by order and not by position, since a new list may have come while the popup was
// open. It is struck off whether confirmed or not; otherwise the loop would return to the same
// payment.
void RechargePool::f_ProcessNextUnsettledPay(std::string_view orderId) {
    std::erase_if(unsettledPayList, [=](const UnsettledPayMsg& pay) { return pay.szSerial == orderId; });
    f_StartProcessUnsettledPay();
}

const PoolOf rechargePool(DataPool::m_RechargePool);

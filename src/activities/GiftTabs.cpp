/*
 * Builds the tabs that hand out gifts for logging in, staying online, VIP level and signing in.
 * Each tab asks its pool for fresh state in f_Ask, then describes the rows as awards in
 * f_GetAwards, with a hint line from f_GetHint. The tabs keep no award state of their own: they
 * hold references to pools in DataPool, which must exist before a tab is constructed. Taking an
 * award goes back to the same pool through the request given along with the rows. The constants at
 * the end tie each tab to its activity type, title, sprite and red dot, and some add a condition
 * for being open.
 */
#include "activities/ActivityCommonData.h"
#include "activities/ActivityTab.h"
#include "activities/LoginGiftPool.h"
#include "activities/NewServGiftPool.h"
#include "activities/OnlineAwardPool.h"
#include "activities/SignPool.h"
#include "activities/TenSyceePool.h"
#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "framework/util/BaseTools.h"
#include "shop/ShowVipParam.h"
#include "shop/VipGiftPool.h"
#include "shop/VipPrivilege.h"

// The tabs of the welfare page that give something to whoever comes back, or stays.
namespace {
// Shared by the ten-sycee and VIP gift tabs, whose hints both show the VIP level and the progress
// towards the next.
std::string showVip() {
    return fmt::format("VIP {}  [softText]({})", DataPool::m_UserData->f_GetVipLv(), f_GetVipProgress());
}

class LoginGiftTab : public AwardTab {
public:
    explicit LoginGiftTab(UIView& parent) : AwardTab(parent, {.notTaken = 1338, .notLoaded = 1339}) {}

private:
    void f_Ask() override { pool_.f_QueryLoginGift(f_AnswerQuestion()); }
    std::string f_GetHint() const override {
        constexpr int kEnd = 1336;
        // The first open gift speaks for the whole tab, so gifts that are open together are
        // expected to end together. With none open there is no row to read an end from, and the
        // hint stays empty.
        const auto gifts = pool_.f_GetOpen();
        if (gifts.empty()) return {};
        const auto end = LoginGiftPool::f_GetEnd(*gifts.front()->row);
        return tr(kEnd, std::to_string(end.year), end.month, end.day, end.hour);
    }
    std::vector<Award> f_GetAwards() const override {
        // Passes the pool, the request that takes a gift and a function that describes a row. The
        // description needs this because the progress, LoginGiftDay out of iCondition, is read
        // from the pool.
        return f_GetOffers(pool_, &LoginGiftPool::f_GetLoginGift, [this](const ActLoginGiftDT& gift) {
            return AwardEntry{.name = std::string(gift.szName),
                              .awards = f_GetAwardByColumns(gift.aAward),
                              .current = pool_.LoginGiftDay,
                              .target = gift.iCondition};
        });
    }

    LoginGiftPool& pool_ = DataPool::m_ActivityCommonData->m_LoginGift;
};

class NewServGiftTab : public AwardTab {
public:
    explicit NewServGiftTab(UIView& parent) : AwardTab(parent, {.notTaken = 1342, .notLoaded = 1343}) {}

private:
    void f_Ask() override { pool_.f_QueryLoginGiftNewServ(f_AnswerQuestion()); }
    std::string f_GetHint() const override {
        constexpr int kEnd = 1340;
        // Counts today as a day left: on day 1 this is 7, on day 7 it is 1, and from day 8 on it
        // is 0 or less, which empties the hint. Added to the start of today, it gives the midnight
        // that closes day 7.
        const int daysLeft = pool_.kDays + 1 - pool_.LoginGiftOpenSevDayNewServ;
        const auto end = BaseTools::time_t2DateTime(
            GameTools::f_GetZeroTimestamp(GameSocket::GetInstance().f_GetServerTime()) +
            std::int64_t{daysLeft} * BaseTools::kDay);
        return daysLeft > 0 ? tr(kEnd, std::to_string(end.year), end.month, end.day, end.hour) : "";
    }
    std::vector<Award> f_GetAwards() const override {
        // No current or target is set here, because these gifts depend on the server's day and not
        // on something the player adds up.
        return f_GetOffers(pool_, &NewServGiftPool::f_GetLoginGiftNewServ, [](const ActLoginGiftDT& gift) {
            return AwardEntry{.name = fmt::format("Quà Ngày {}", gift.iday),
                              .awards = f_GetAwardByColumns(gift.aAward)};
        });
    }

    NewServGiftPool& pool_ = DataPool::m_ActivityCommonData->m_LoginGiftNewServ;
};

class TenSyceeTab : public AwardTab {
public:
    explicit TenSyceeTab(UIView& parent) : AwardTab(parent, {.notTaken = 1376, .notLoaded = 1375}) {}

private:
    void f_Ask() override { pool_.f_RequestSyceeInfo(f_AnswerQuestion()); }
    std::string f_GetHint() const override { return showVip(); }
    std::vector<Award> f_GetAwards() const override {
        return f_GetOffers(pool_, &TenSyceePool::f_GetSyceeAward, [](const SyceeAwardDT& award) {
            // The progress comes from the user data and not from the pool, so it is only as fresh
            // as m_LoginDays.
            return AwardEntry{.name = fmt::format("Đăng nhập {} ngày", award.iCondition),
                              .awards = f_GetAwardByString(award.szAward),
                              .current = DataPool::m_UserData->m_LoginDays,
                              .target = award.iCondition};
        });
    }

    TenSyceePool& pool_ = *DataPool::m_TenSyceePool;
};

// The gift of the player's own VIP level, and the next one, which he could have.
class VipGiftTab : public AwardTab {
public:
    explicit VipGiftTab(UIView& parent) : AwardTab(parent, {.notTaken = 1379, .notLoaded = 1378}) {}

private:
    void f_Ask() override { pool_.f_RequestInfo(f_AnswerQuestion()); }
    std::string f_GetHint() const override { return showVip(); }
    std::vector<Award> f_GetAwards() const override {
        // Returns a whole Award instead of an AwardEntry, because it also carries a way to the
        // recharge page, where the player can raise his VIP level.
        return f_GetOffers(pool_, &VipGiftPool::f_GetAward, [](const VipGiftDT& gift) {
            return Award{.entry = {fmt::format("VIP {}", gift.iId), f_GetAwardByString(gift.szAward)},
                         .way = ShowVipParam{EM_ShowVipTab::Recharge}};
        });
    }

    VipGiftPool& pool_ = *DataPool::m_VipGiftPool;
};

class OnlineAwardTab : public AwardTab {
public:
    explicit OnlineAwardTab(UIView& parent) : AwardTab(parent, {.notTaken = 1364, .notLoaded = 1365}) {}

private:
    // Time online grows without any message from the server, so the tab has to look at the clock
    // itself.
    void f_RegEvent() override { f_Every(1, &OnlineAwardTab::count); }
    void f_Ask() override { pool_.f_QueryInfo(f_AnswerQuestion()); }
    // Drops the started minute, which agrees with the pool's own test in seconds: for an award of
    // 10 minutes, 599 seconds show 9 of 10 and are not enough, 600 show 10 of 10 and are.
    int minutes() const { return pool_.m_timeSecondToday() / 60; }
    void count() {
        // Stores the new minute and compares the old one with it, so the page is redrawn when the
        // minute changes and not at every tick.
        if (std::exchange(shown_, minutes()) != minutes()) f_Show();
    }
    std::string f_GetHint() const override {
        constexpr int kOnline = 1363;
        return tr(kOnline, fmt::format("[bad]{}", minutes()));
    }
    std::vector<Award> f_GetAwards() const override {
        constexpr int kMinutes = 1395;
        return f_GetOffers(pool_, &OnlineAwardPool::f_GetAward, [this](const OnlineAwardDT& award) {
            return AwardEntry{.name = tr(kMinutes, award.iTime),
                              .awards = f_GetAwardByString(award.szAward),
                              .current = minutes(),
                              .target = award.iTime};
        });
    }

    OnlineAwardPool& pool_ = *DataPool::m_OnlineAwardPool;
    // The minute last drawn by count. It starts at -1, which differs from 0 minutes, so the first
    // tick redraws even when the player has just come online.
    int shown_ = -1;
};

// The sign-in for those who have paid something on that day.
class GrandSignTab : public AwardTab {
public:
    // Names no notLoaded text, and f_Ask passes f_Show as its own callback where the other tabs
    // use f_AnswerQuestion.
    explicit GrandSignTab(UIView& parent) : AwardTab(parent, {.notTaken = 1301}) {}

private:
    void f_RegEvent() override { pool_.f_SeeGrandSign(); }
    void f_Ask() override { pool_.f_RequestIsSignToday(f_Told(&GrandSignTab::f_Show)); }
    std::string f_GetHint() const override {
        constexpr int kAnySum = 2269, kToGet = 1303, kEnd = 1299;
        auto hint = fmt::format("{} {}", tr(kAnySum), tr(kToGet));
        // The date is packed into decimal digits: 20200131 gives 2020, then 202001 % 100 = 1 for
        // the month and 31 for the day. Zero means that no date is known, and the hint leaves it
        // out.
        if (const int date = pool_.GrandSignResetTimeStamp)
            hint += fmt::format("[softText]  ({})",
                                tr(kEnd, std::to_string(date / 10000), date / 100 % 100, date % 100));
        return hint;
    }
    // Builds the awards by hand instead of through f_GetOffers, because a day's state follows from
    // how many days are signed and not from a record for each row. The days are numbered by the
    // order of the rows, starting at 1.
    std::vector<Award> f_GetAwards() const override {
        using enum EM_AwardGetState;
        const auto& signs = pool_.f_GetSign(GrandSign);
        std::vector<Award> awards;
        for (int day = 0; const auto row : pool_.f_GetSignData(GrandSign)) {
            // At most one day is next. With 3 days signed and today still unsigned, days 1 to 3
            // are taken, day 4 is next and the later ones are locked. Once today is signed no day
            // is next, so day 4 stays locked until tomorrow.
            const bool isNext = ++day == signs.signedCount + 1 && !signs.isSignToday;
            const auto state = day <= signs.signedCount               ? AlreadyGet
                               : isNext && pool_.f_CanSign(GrandSign) ? CanGet
                                                                      : Lock;
            // The next day gets the way to the recharge page even while f_CanSign refuses it, so a
            // player who has yet to pay sees a locked award that leads to where he can.
            awards.push_back({{.name = fmt::format("Ngày {}", day),
                               .awards = f_GetAwardByColumns(row->aGrandAward),
                               .state = state},
                              [this](SocketCallbackDT answer) { pool_.f_Sign(GrandSign, std::move(answer)); },
                              isNext ? PageCall(ShowVipParam{EM_ShowVipTab::Recharge}) : PageCall()});
        }
        // Groups the awards by the order of the state values. The sort has to be stable to keep
        // the days ascending within each group.
        std::ranges::stable_sort(awards, {}, [](const Award& award) { return award.entry.state; });
        return awards;
    }

    SignPool& pool_ = *DataPool::m_SignPool;
};

using enum EM_ActivityType;
// The condition is a function, so it is answered from the pool's state at the time of asking. It
// uses the same f_GetOpen as the hint, so an open tab has a row to take the end from.
const ActivityTabOf<LoginGiftTab> loginGift{
    {.type = LoginGift,
     .name = 1283,
     .sprite = "Act_LoginGift",
     .reddot = EM_ReddotMsgType::LoginGift,
     .isOpen = [] { return !DataPool::m_ActivityCommonData->m_LoginGift.f_GetOpen().empty(); }}};
// Asks the pool's own flag rather than f_GetOpen, so the tab closes once no gift is left to take,
// even within the first seven days.
const ActivityTabOf<NewServGiftTab> newServGift{
    {.type = LoginGiftNewServ,
     .name = 1284,
     .sprite = "Act_NewServGift",
     .reddot = EM_ReddotMsgType::LoginGiftNewServ,
     .isOpen = [] { return DataPool::m_ActivityCommonData->m_LoginGiftNewServ.IsOpenNewSvrGift(); }}};
const ActivityTabOf<TenSyceeTab> tenSycee{{.type = TenSycee,
                                           .name = 1289,
                                           .sprite = "Act_TenSycee",
                                           .reddot = EM_ReddotMsgType::TenSycee,
                                           .isOpen = [] { return DataPool::m_TenSyceePool->f_CheckOpen(); }}};
const ActivityTabOf<VipGiftTab> vipGift{
    {.type = VipGift, .name = 1290, .sprite = "Act_VipGift", .reddot = EM_ReddotMsgType::VipGift}};
const ActivityTabOf<OnlineAwardTab> onlineAward{{.type = OnlineAward,
                                                 .name = 1278,
                                                 .sprite = "Act_OnlineAward",
                                                 .reddot = EM_ReddotMsgType::OnlineAward}};
const ActivityTabOf<GrandSignTab> grandSign{
    {.type = GrandSignIn, .name = 1277, .sprite = "Act_GrandSign", .reddot = EM_ReddotMsgType::GrandSign}};
}  // namespace

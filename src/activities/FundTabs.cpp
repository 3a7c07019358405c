/*
 * Three tabs that list the awards of funds, built on AwardTab, which draws the list and takes an
 * award. The first two share OpenServFundPool and divide its gifts by kind: those for buyers, and
 * those for everybody, which depend on how many have bought. The third shows the week fund, a list
 * of awards by day with two deadlines. Each asks its pool when told to and redraws when answered,
 * and what it shows is worked out anew from the pool each time.
 */
#include "activities/ActivityTab.h"
#include "activities/OpenServFundPool.h"
#include "activities/WeekFundPool.h"
#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "framework/util/BaseTools.h"
#include "shop/ShowVipParam.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/RoleLook.h"

// The tabs of the welfare page that pay back what the player has put into a fund.
namespace {
// Decides which of the two tabs a gift of the shared pool belongs to, so that each gift is listed
// in exactly one of them.
bool isForAll(const OpenServFundDT& gift) { return gift.iActType == OpenServFundPool::OpenWelfare; }

class OpenServFundTab : public AwardTab {
public:
    explicit OpenServFundTab(UIView& parent) : AwardTab(parent, {.notTaken = 1352, .notLoaded = 1353}) {}

private:
    static constexpr int kNeedsVip = 1349;

    void f_Show() override {
        // The base comes first, as it sets the text of the button and whether it is seen; the
        // reason why it can't be used is added to that.
        AwardTab::f_Show();
        f_SetWhyNot("BtnTop", DataPool::m_UserData->f_GetVipLv() < pool_.kVip ? tr(kNeedsVip) : "",
                    f_IsEnoughMoney(eUserAttr_Sycee, pool_.kPrice, false));
    }
    void f_Ask() override {
        // Two separate questions, and each answer redraws the tab, so it doesn't matter which
        // comes first.
        pool_.f_QueryBuyInfo(f_AnswerQuestion());
        pool_.f_QueryOpenServFundInfo(f_AnswerQuestion());
    }
    std::string f_GetHint() const override {
        constexpr int kBuyers = 1346, kTaken = 1347, kToCome = 1348;
        auto hint = tr(kBuyers, pool_.m_buyFundCount);
        // The sums below make sense only to a buyer. Others read the number of buyers, and those
        // whose VIP level is too low also what they need.
        if (!pool_.m_HasBuyOpenServFund)
            return DataPool::m_UserData->f_GetVipLv() < pool_.kVip ? hint + "\n" + tr(kNeedsVip) : hint;
        int taken = 0, toCome = 0;
        // Gifts of 100, 200 and 300 with just the first taken give 100 taken and 500 to come.
        // Those for everybody are left out, being no return on the fund.
        for (const auto* gift : pool_.f_GetAll())
            if (!isForAll(*gift->row)) (gift->times ? taken : toCome) += gift->row->gift.iNum;
        return fmt::format("{}\n{}   {}", hint, tr(kTaken, taken), tr(kToCome, toCome));
    }
    std::string f_GetButton() const override {
        // An empty text makes AwardTab::f_Show hide the button, so it goes away once the fund is
        // bought.
        return pool_.m_HasBuyOpenServFund ? "" : fmt::format("Mua Quỹ  {} KNB", dotted(pool_.kPrice));
    }
    void f_OnButton() override {
        constexpr int kNeedsSycee = 1350, kNotBought = 1351;
        // Without enough sycee nothing is sent.
        if (!f_CanPay(eUserAttr_Sycee, pool_.kPrice, tr(kNeedsSycee))) return;
        pool_.f_BuyServFund(f_Answer(&OpenServFundTab::f_Show, Failed{tr(kNotBought)}));
    }
    std::vector<Award> f_GetAwards() const override {
        const auto describe = [](const OpenServFundDT& gift) {
            return AwardEntry{.name = std::string(gift.szActContext),
                              .awards = f_GetAwardByColumns({&gift.gift, 1}),
                              .current = DataPool::m_UserData->f_GetProperty(eUserAttr_Level),
                              .target = gift.iCondiction};
        };
        // f_GetOffers writes the state that the pool gives, so the one for players without the
        // fund has to be set afterwards.
        auto gifts = f_GetOffers(pool_, &OpenServFundPool::f_Get, describe,
                                 [](const OpenServFundDT& gift) { return !isForAll(gift); });
        // The level alone opens nothing, so nothing is said of it.
        if (!pool_.m_HasBuyOpenServFund)
            for (auto& gift : gifts) gift.entry.state = EM_AwardGetState::Invalid;
        return gifts;
    }

    OpenServFundPool& pool_ = *DataPool::m_OpenServFundPool;
};

// What everybody gets when many buy the fund.
class OpenWelfareTab : public AwardTab {
public:
    explicit OpenWelfareTab(UIView& parent) : AwardTab(parent, {.notTaken = 1354, .notLoaded = 1355}) {}

private:
    void f_Ask() override {
        pool_.f_QueryBuyInfo(f_AnswerQuestion());
        pool_.f_QueryOpenServFundInfo(f_AnswerQuestion());
    }
    std::string f_GetHint() const override {
        constexpr int kBuyers = 1346;
        return tr(kBuyers, pool_.m_buyFundCount);
    }
    std::string f_GetButton() const override { return "Đến Quỹ"; }
    // Goes through the page, since tabs don't know each other. The page ignores the wish if that
    // tab isn't open.
    void f_OnButton() override { f_Owner<ActivityHost>().f_Choose(EM_ActivityType::OpenServFund); }
    std::vector<Award> f_GetAwards() const override {
        const auto describe = [this](const OpenServFundDT& gift) {
            constexpr int kNeeded = 1356;
            // Progress is counted in buyers, not in levels as in the fund's own tab: with 30
            // buyers and a condition of 50 it stands at 30 of 50.
            return AwardEntry{.name = tr(kNeeded, gift.iCondiction),
                              .awards = f_GetAwardByColumns({&gift.gift, 1}),
                              .current = pool_.m_buyFundCount,
                              .target = gift.iCondiction};
        };
        return f_GetOffers(pool_, &OpenServFundPool::f_Get, describe, isForAll);
    }

    OpenServFundPool& pool_ = *DataPool::m_OpenServFundPool;
};

// The fund of the moment may be missing, and each method that reads it allows for null.
class WeekFundTab : public AwardTab {
public:
    explicit WeekFundTab(UIView& parent) : AwardTab(parent, {.notTaken = 1394, .notLoaded = 1393}) {}

private:
    void f_RegEvent() override {
        constexpr int kCaoCao = 1100;
        f_SetRole("Hero", f_GetLookByCardId(kCaoCao));
        // Only the hint holds a countdown, so the list isn't built again each second.
        f_Every(1, &WeekFundTab::f_ShowHint);
    }
    void f_Ask() override { pool_.f_QueryWeekFundInfo(f_AnswerQuestion()); }
    static std::string showTime(int caption, std::int64_t end) {
        constexpr int kOver = 1389, kDays = 1390, kHours = 1391, kSeconds = 1392;
        const auto left = end - GameSocket::GetInstance().f_GetServerTime();
        // The very second of the end already counts as over.
        if (left < 1) return tr(caption) + " " + tr(kOver);
        // 93784 seconds are 1 day, 2 hours, 3 minutes and 4 seconds. Below a full day the shorter
        // text without days is used.
        const auto days = left / BaseTools::kDay, hours = left / 3600 % 24, minutes = left / 60 % 60;
        return fmt::format("{} {}{}{}", tr(caption),
                           days ? tr(kDays, days, hours, minutes) : tr(kHours, hours, minutes), left % 60,
                           tr(kSeconds));
    }
    std::string f_GetHint() const override {
        constexpr int kOfANewServer = 1;
        const auto fund = pool_.f_GetCurWeekFund();
        if (!fund) return {};
        // The fund with id 1 has captions of its own, 1385 and 1386; the others use 1387 and 1388.
        const bool isDated = fund->iId != kOfANewServer;
        const auto untilTaken = showTime(isDated ? 1387 : 1385, pool_.f_GetAwardEnd());
        // Once the fund is bought, the deadline for buying is dropped and just the one for taking
        // awards stays.
        return pool_.m_IsBought() ? untilTaken
                                  : showTime(isDated ? 1388 : 1386, pool_.f_GetBuyEnd()) + "\n" + untilTaken;
    }
    std::string f_GetButton() const override { return pool_.m_IsBought() ? "" : "Nạp Ngay"; }
    // No request to buy is sent from here; the button leads to the recharge page instead.
    void f_OnButton() override { f_OpenOver(ShowVipParam{EM_ShowVipTab::Recharge}); }
    void f_Show() override {
        // Runs even without a fund, when hint and list come back empty, so nothing of an earlier
        // fund stays in them.
        AwardTab::f_Show();
        const auto fund = pool_.f_GetCurWeekFund();
        if (!fund) return;
        f_SetText("RechargeText", fmt::format("Dùng {} Kim Phiếu", dotted(fund->iRechargeNum)));
        f_SetResources("AwardParent", f_GetAwardByString(fund->szNote));
    }
    std::vector<Award> f_GetAwards() const override {
        std::vector<Award> days;
        const auto fund = pool_.f_GetCurWeekFund();
        if (!fund) return days;
        for (int day = 0; const auto things : fund->szAward) {
            // Raised before use, so the first entry is day 1, and the pool is asked with the same
            // number. The lambda below copies the day and keeps its own when the loop moves on.
            ++day;
            days.push_back(
                {{.name = fmt::format("Ngày {}", day),
                  .awards = f_GetAwardByString(things),
                  .state = pool_.f_GetState(day)},
                 [this, day](SocketCallbackDT answer) { pool_.f_GetWeekFundAward(day, std::move(answer)); }});
        }
        return days;
    }

    WeekFundPool& pool_ = *DataPool::m_WeekFundPool;
};

using enum EM_ActivityType;
const ActivityTabOf<OpenServFundTab> openServFund{
    {.type = OpenServFund, .name = 1285, .sprite = "Act_Fund", .reddot = EM_ReddotMsgType::ActOpenServFund}};
const ActivityTabOf<OpenWelfareTab> openWelfare{
    {.type = OpenWelfare, .name = 1286, .sprite = "Act_Welfare", .reddot = EM_ReddotMsgType::ActOpenWelfare}};
// A negative day from the pool hides the tab. It names a template of its own, as it fills parts
// like Hero and RechargeText that the shared AwardTab code doesn't touch.
const ActivityTabOf<WeekFundTab> weekFund{
    {.type = WeekFund,
     .name = 1292,
     .sprite = "Act_WeekFund",
     .reddot = EM_ReddotMsgType::WeekFund,
     .isOpen = [] { return DataPool::m_WeekFundPool->f_GetCurDay() >= 0; },
     .content = "WeekFundExample"}};
}  // namespace

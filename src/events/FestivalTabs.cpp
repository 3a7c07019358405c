/*
 * Turns the festival's pools into lists of awards that the player can look through and take. Each
 * tab asks the server through f_Ask, and its f_GetHint and f_GetAwards read whatever its pool
 * holds at that moment. Apart from the sign tab, which walks its whole table, the tabs hand
 * f_GetOffers their pool, the pool method that takes an award, and a function that describes one
 * row. The constants at the end tie each tab to its activity type, name, sprite and red dot.
 */
#include "activities/ActivityTab.h"
#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/ui/UITexts.h"
#include "events/NewYearSignPool.h"
#include "events/RedPacketTaskPool.h"
#include "events/TotalConsumptionPool.h"
#include "shop/RechargeAwardPools.h"
#include "shop/ShowVipParam.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "toolkit/RoleLook.h"

// The tabs of the festival that list awards: for tasks, for what the player pays and spends.
namespace {
// Shared by the tabs whose awards are earned by paying, so that they send the player to the same
// recharge page.
const PageCall kToRecharge = ShowVipParam{EM_ShowVipTab::Recharge};

// Tasks that count the same thing come one after the other.
bool isCurrentTask(const RedPacketTaskDT& task) {
    // Recruit gifts are ruled out first because they have a tab of their own, and would otherwise
    // be listed in both.
    return !RedPacketTaskPool::f_IsRecruitGift(task) && DataPool::m_RedPacketTaskPool->f_IsCurrent(task);
}

// The kind of task is a template argument, so two tabs can share one class and one pool. The same
// predicate picks the rows to list and the end date to show, which keeps the hint in step with the
// list.
template <bool (*isOfKind)(const RedPacketTaskDT&)>
class TaskTab : public AwardTab {
public:
    // The predicate also picks the text for a failed load: 1479 for current tasks and 1477 for the
    // other kind.
    explicit TaskTab(UIView& parent)
        : AwardTab(parent, {.notTaken = 1480, .notLoaded = isOfKind == isCurrentTask ? 1479 : 1477}) {}

private:
    void f_Ask() override { pool_.f_QueryInfo(f_AnswerQuestion()); }
    std::string f_GetHint() const override { return f_GetFestivalEnd(pool_.f_GetEnd(isOfKind)); }
    std::vector<Award> f_GetAwards() const override {
        const auto describe = [this](const RedPacketTaskDT& task) {
            // Serves twice: dotted in place of the flag in the task's description, and as the
            // plain number that the progress is measured against. For 5000 both name the same
            // goal, so a change to one must reach the other.
            const int target = task.iConditonParam;
            return Award{.entry = {f_ReplaceName(task.szDesc, GameConst::ReplaceFlag, dotted(target)),
                                   f_GetAwardByString(fmt::format("{}", fmt::join(task.szAward, "#"))),
                                   {},
                                   pool_.f_GetProgress(task),
                                   target},
                         .way = PageCall::f_ByName(task.szUIName, task.iUIParam)};
        };
        return f_GetOffers(pool_, &RedPacketTaskPool::f_GetAward, describe, isOfKind);
    }

    // Bound once when the tab is built and used for its whole life, so the pool has to exist
    // before the tab and outlast it.
    RedPacketTaskPool& pool_ = *DataPool::m_RedPacketTaskPool;
};

class TotalConsumptionTab : public AwardTab {
public:
    explicit TotalConsumptionTab(UIView& parent) : AwardTab(parent, {.notTaken = 1478, .notLoaded = 1477}) {}

private:
    void f_RegEvent() override { f_SetRole("Hero", f_GetLookByCardId(1417)); }
    void f_Ask() override { pool_.f_TotalConsumpInfo(f_AnswerQuestion()); }
    std::string f_GetHint() const override {
        constexpr int kSpent = 1491;
        // The amount spent is asked for by row, so the first open award stands for the whole
        // activity. With nothing open the hint shows 0, because front() must not be called on an
        // empty list.
        const auto open = pool_.f_GetOpen();
        return fmt::format("{}\n{}", tr(kSpent, open.empty() ? 0 : pool_.f_GetSpent(*open.front()->row)),
                           f_GetFestivalEnd(pool_.f_GetEnd()));
    }
    std::vector<Award> f_GetAwards() const override {
        // Gives a bare AwardEntry and no page to go to, unlike the recharge tabs. The progress
        // runs from what has been spent to iCondition: with 300 spent and a condition of 500, the
        // entry holds 300 of 500.
        const auto describe = [this](const NewYearSyceeConsumeDT& award) {
            constexpr int kToSpend = 2057;
            return AwardEntry{.name = tr(kToSpend, award.iCondition),
                              .awards = f_GetAwardByString(award.szAward),
                              .current = pool_.f_GetSpent(award),
                              .target = award.iCondition};
        };
        return f_GetOffers(pool_, &TotalConsumptionPool::f_GetAward, describe);
    }

    TotalConsumptionPool& pool_ = *DataPool::m_TotalConsumptionPool;
};

constexpr int kCoins = 2058;

class SingleRechargeTab : public AwardTab {
public:
    explicit SingleRechargeTab(UIView& parent) : AwardTab(parent, {.notTaken = 1480, .notLoaded = 1477}) {}

private:
    void f_RegEvent() override { f_SetRole("Hero", f_GetLookByCardId(1200)); }
    void f_Ask() override { pool_.f_QueryInfo(f_AnswerQuestion()); }
    std::string f_GetHint() const override {
        return "Mua một gói có giá đúng bằng số Kim Phiếu này để nhận quà\n" +
               f_GetFestivalEnd(pool_.f_GetEnd());
    }
    std::vector<Award> f_GetAwards() const override {
        // The price has to match exactly, as the hint tells the player, so there is no partial
        // progress to report and the entry carries only its name and prizes.
        const auto describe = [](const NewYearSingleRechargeAwardDT& award) {
            return Award{.entry = {dotted(award.iCondition) + tr(kCoins), f_GetAwardByString(award.szAward)},
                         .way = kToRecharge};
        };
        return f_GetOffers(pool_, &SingleRechargePool::f_GetAward, describe);
    }

    SingleRechargePool& pool_ = *DataPool::m_SingleRechargePool;
};

class MutiRechargeTab : public AwardTab {
public:
    explicit MutiRechargeTab(UIView& parent) : AwardTab(parent, {.notTaken = 14780, .notLoaded = 1479}) {}

private:
    void f_RegEvent() override { f_SetRole("Hero", f_GetLookByCardId(1318)); }
    void f_Ask() override { pool_.f_QueryInfo(f_AnswerQuestion()); }
    std::string f_GetHint() const override {
        constexpr int kPaid = 1380;
        // As with spending, the first open row supplies the total for the hint, and an empty list
        // gives 0 instead of reading a row that isn't there.
        const auto open = pool_.f_GetOpen();
        return fmt::format("{}{}{}\n{}", tr(kPaid),
                           dotted(open.empty() ? 0 : MutiRechargePool::f_GetPaid(*open.front()->row)),
                           tr(kCoins), f_GetFestivalEnd(pool_.f_GetEnd()));
    }
    std::vector<Award> f_GetAwards() const override {
        // Payments add up here, so each entry carries the sum paid so far and its own target. One
        // payment can therefore move several rows forward at once.
        const auto describe = [](const NewYearMultiRechargeAwardDT& award) {
            return Award{.entry = {dotted(award.iCondition) + tr(kCoins),
                                   f_GetAwardByString(award.szAward),
                                   {},
                                   MutiRechargePool::f_GetPaid(award),
                                   award.iCondition},
                         .way = kToRecharge};
        };
        return f_GetOffers(pool_, &MutiRechargePool::f_GetAward, describe);
    }

    MutiRechargePool& pool_ = *DataPool::m_MutiRechargePool;
};

class NewYearSignTab : public AwardTab {
public:
    explicit NewYearSignTab(UIView& parent) : AwardTab(parent, {.notTaken = 1495, .notLoaded = 1494}) {}

private:
    void f_RegEvent() override { pool_.f_SeeSign(); }
    void f_Ask() override { pool_.f_RequestSignInfo(f_AnswerQuestion()); }
    std::string f_GetHint() const override {
        return "Mỗi ngày dùng đủ Kim Phiếu để điểm danh\n" + f_GetFestivalEnd(pool_.f_GetPeriodEnd());
    }
    std::vector<Award> f_GetAwards() const override {
        std::vector<Award> awards;
        // The day is the row's place in the table, counted from 1, and the pool is asked for the
        // state by that number. Reordering the rows would pair prizes with the wrong days.
        for (int day = 0; const auto& row : tables::m_NewYearSignSC.f_GetAll()) {
            ++day;
            // The request to sign carries no day, so it is the same for each row. Only today's row
            // leads to the recharge page; the others get an empty PageCall.
            awards.push_back(
                {{.name = fmt::format("Ngày {}: {}{}", day, dotted(row.iRechargeNum), tr(kCoins)),
                  .awards = f_GetAwardByColumns(row.aGrandAward),
                  .state = pool_.f_GetState(day)},
                 [this](SocketCallbackDT answer) { pool_.f_GetSign(std::move(answer)); },
                 pool_.f_IsToday(day) ? kToRecharge : PageCall()});
        }
        // Groups the days by state in the order of the state's values. The sort has to be stable
        // so that days in the same state stay in calendar order: days 2 and 5 with equal states
        // remain 2, then 5.
        std::ranges::stable_sort(awards, {}, [](const Award& award) { return award.entry.state; });
        return awards;
    }

    NewYearSignPool& pool_ = *DataPool::m_NewYearSignPool;
};

using enum EM_NewYearActType;
// Nothing here refers to these constants again; what they do happens when they are constructed at
// program start.
const ActivityTabOf<TaskTab<isCurrentTask>> tasks{{.type = RedPacketTask,
                                                   .name = EM_GameNameParamType::RedPacketTaskName,
                                                   .sprite = "Act_RedPacketTask",
                                                   .reddot = EM_ReddotMsgType::RedPacketTask}};
const ActivityTabOf<TaskTab<RedPacketTaskPool::f_IsRecruitGift>> recruits{
    {.type = RecruitGift,
     .name = EM_GameNameParamType::RecruitGiftName,
     .sprite = "Act_RecruitGift",
     .reddot = EM_ReddotMsgType::RecruitGift}};
// The tabs that name HeroAwardTab as their content are the ones that put a figure into "Hero" in
// f_RegEvent. The two have to change together.
const ActivityTabOf<SingleRechargeTab> single{{.type = SingleRecharge,
                                               .name = EM_GameNameParamType::SingleRechargeName,
                                               .sprite = "Act_SingleRecharge",
                                               .reddot = EM_ReddotMsgType::SingleRecharge,
                                               .content = "HeroAwardTab"}};
const ActivityTabOf<MutiRechargeTab> all{{.type = MutiRecharge,
                                          .name = EM_GameNameParamType::MutiRechargeName,
                                          .sprite = "Act_MutiRecharge",
                                          .reddot = EM_ReddotMsgType::MutiRecharge,
                                          .content = "HeroAwardTab"}};
const ActivityTabOf<TotalConsumptionTab> spending{{.type = TotalConst,
                                                   .name = EM_GameNameParamType::TotalConstName,
                                                   .sprite = "Act_TotalConst",
                                                   .reddot = EM_ReddotMsgType::TotalConst,
                                                   .content = "HeroAwardTab"}};
const ActivityTabOf<NewYearSignTab> sign{{.type = NewYearSign,
                                          .name = EM_GameNameParamType::NewYearSignName,
                                          .sprite = "Act_NewYearSign",
                                          .reddot = EM_ReddotMsgType::NewYearSign}};
}  // namespace

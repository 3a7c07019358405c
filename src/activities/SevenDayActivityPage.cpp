/*
 * Shows the opening week's tasks by day and tab, with a further tab for the day's offer, and
 * handles collecting and buying. The selection lives in day_ and tab_, while today_ is the day
 * last seen. f_Show draws from these and the pool, so a handler changes them first and then calls
 * it. A timer renews the countdowns, moves the selection on when a new day begins, and closes the
 * page when the time for collecting is over.
 */
#include "activities/PageNames.h"
#include "activities/SevenActivityTaskPool.h"
#include "core/data/AwardPool.h"
#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "events/LeaveEvent.h"
#include "items/ItemsShowParam.h"
#include "shop/PageNames.h"
#include "toolkit/AwardEntry.h"
#include "toolkit/GotoPage.h"

namespace {
// Tabs 1 to 3 are matched with the iPage of a task; tab 4 shows the offer instead of a task list.
constexpr int kDays = 7, kTaskTabs = 3, kHalfPrice = 4;

// The carnival of a new server: for each day some tasks, and goods at half the price.
class SevenDayActivityPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"Btn_EveryDayHot", &SevenDayActivityPage::openHotSale},
                         {"Item4Buy", &SevenDayActivityPage::buy}});
        for (int day = 1; day <= kDays; ++day) {
            const auto widget = fmt::format("DayNumSeleBtn{}", day);
            f_RegClickEvent(widget, &SevenDayActivityPage::selectDay, day);
            f_RegReddot(widget, {EM_ReddotMsgType::SevenDayNumPage.at(day - 1)});
        }
        for (int tab = 1; tab <= kHalfPrice; ++tab)
            f_RegClickEvent(fmt::format("Tab{}", tab), &SevenDayActivityPage::selectTab, tab);
    }
    void f_RegEvent() override {
        today_ = SevenActivityTaskPool::CreateDayNum();
        // After the week there are still days for collecting: on day 9 this selects day 7, the
        // last one with a button. today_ itself stays 9, so no day is shown as locked.
        day_ = std::clamp(today_, 1, kDays);
        tab_ = 1;
        f_GetObject("ItemParent1")->scrollTo(0);
        f_Every(1, &SevenDayActivityPage::passTime);
    }
    void f_Ask() override {
        pool_.m_HalfDiscountPool.f_HalfInfo(f_Told(&SevenDayActivityPage::f_Show));
        pool_.f_GetTaskInfo(f_Told(&SevenDayActivityPage::f_Show));
        pool_._LoadDate();
    }
    void passTime() {
        const i32 now = GameSocket::GetInstance().f_GetServerTime();
        if (now >= SevenActivityTaskPool::f_GetAwardEnd()) return f_LeaveEvent(*this);
        f_SetText("ActivityEndTime", f_GetTimeLeft("Lễ hội còn", SevenActivityTaskPool::f_GetEnd() - now));
        f_SetText("AcceptAwardTime",
                  f_GetTimeLeft("Nhận thưởng còn", SevenActivityTaskPool::f_GetAwardEnd() - now));
        f_SetActive("Btn_EveryDayHot", now <= SevenActivityTaskPool::f_GetEnd());
        const int today = SevenActivityTaskPool::CreateDayNum();
        // The new day is stored before the check. f_Show below calls passTime again, and that
        // inner call finds the day unchanged and returns here; otherwise the two would call each
        // other without end.
        if (std::exchange(today_, today) == today) return;
        day_ = std::clamp(today_, 1, kDays);
        tab_ = 1;
        f_AskAgain();
        f_Show();
    }

    void f_Show() override {
        for (int day = 1; day <= kDays; ++day) {
            const auto widget = fmt::format("DayNumSeleBtn{}", day);
            f_Set(widget, "chosen", day == day_);
            f_Set(widget, "locked", day > today_);
        }
        for (int tab = 1; tab <= kTaskTabs; ++tab) {
            const auto tasks = tasksOf(day_, tab);
            const auto widget = fmt::format("Tab{}", tab);
            // A tab takes its title from its first task, so all tasks of one day and iPage should
            // carry the same szPageName. Without tasks the title is blank.
            f_SetText(widget, tasks.empty() ? "" : tasks[0]->row->szPageName);
            f_SetReddot(widget, std::ranges::any_of(tasks, [this](const auto* task) {
                            return pool_.f_GetState(*task) == EM_AwardGetState::CanGet;
                        }));
        }
        constexpr int kHalfPriceText = 2118;
        f_SetText("Tab4", tr(kHalfPriceText));
        f_Set(fmt::format("Tab{}", tab_), "checked", true);
        f_SetActive("ItemParent", tab_ != kHalfPrice);
        f_SetActive("ItemParent4", tab_ == kHalfPrice);
        tab_ == kHalfPrice ? showOffer() : showTasks();
        passTime();
    }
    using Tasks = SevenActivityTaskPool::List;
    // Gives pointers to the pool's offers, in the pool's order; sorting the result doesn't disturb
    // the pool.
    Tasks tasksOf(int day, int tab) const {
        Tasks tasks;
        std::ranges::copy_if(pool_.f_GetAll(), std::back_inserter(tasks), [=](const auto* task) {
            return task->row->iDayNum == day && task->row->iPage == tab;
        });
        return tasks;
    }
    // What can be taken stands first, and what was taken last; of like ones, the later first.
    void showTasks() {
        auto tasks = tasksOf(day_, tab_);
        // Pairs compare by state first, so the order of the values in EM_AwardGetState decides
        // what stands on top. The negated id turns the rest around: of ids 3 and 8 in one state,
        // -8 is less than -3 and 8 comes first.
        std::ranges::stable_sort(
            tasks, {}, [this](const auto* task) { return std::pair(pool_.f_GetState(*task), -task->iId); });
        f_Fill("ItemParent1", tasks, &SevenDayActivityPage::showTask);
    }
    void showTask(UIPart& cell, const Offer<SevenActivityTaskDT>& task) {
        const auto& row = *task.row;
        const auto state = pool_.f_GetState(task);
        const auto [current, target] = pool_.f_GetProgress(row);
        const bool isCounted = state == EM_AwardGetState::Lock, isRank = SevenActivityTaskPool::f_IsRank(row);
        std::string name(row.szDonditionDesc);
        // A rank is better the lower it is, so it is written into the name, as in " (40/100)", and
        // the entry gets a target of 0. With no rank yet, current is 0 and nothing is added.
        if (isCounted && isRank && current) name += fmt::format(" ({}/{})", dotted(current), dotted(target));
        // The target is passed on only while a task that isn't a rank is locked. The last value
        // holds only if the row names a page to go to and playing on still counts for the task.
        f_ShowAwardEntry(
            cell, {name, f_GetAwardByColumns(row.aAward), state, current, isCounted && !isRank ? target : 0,
                   !row.szUIName.empty() && SevenActivityTaskPool::f_StillCounts(row)});
        // The buttons get the address of the table row, not of a local copy, so it still holds
        // when they are clicked.
        cell.f_RegClickEvent(
            {{"BtnGet", &SevenDayActivityPage::take, &row}, {"BtnGo", &SevenDayActivityPage::go, &row}});
    }
    void go(RowRef<SevenActivityTaskDT> task) { f_GotoPage(*this, task->szUIName, task->iParam); }
    void take(RowRef<SevenActivityTaskDT> task) {
        constexpr int kNotTaken = 2102;
        pool_.f_GetSevenAward(*task, f_Answer(&SevenDayActivityPage::taken, Failed{tr(kNotTaken)}));
    }
    void taken() {
        f_Show();
        const auto tasks = tasksOf(day_, tab_);
        // Looks for another award to collect on the same day and tab, in the pool's order and not
        // in the sorted one on screen. If there is one, f_ShowGains gets a callback that takes it,
        // so several awards can be collected in a row; if not, the callback is empty.
        const auto next = std::ranges::find(tasks, EM_AwardGetState::CanGet,
                                            [this](const auto* task) { return pool_.f_GetState(*task); });
        DataPool::m_AwardPool->f_ShowGains(
            next == tasks.end() ? Callback<>() : f_Later<>(&SevenDayActivityPage::take, (*next)->row));
    }

    // Offers are looked up with the day's number as id. The result can be null, which showOffer
    // and buy both check.
    const Offer<HalfDiscountDT>* offer() const { return pool_.m_HalfDiscountPool.f_GetForId(day_); }
    void showOffer() {
        const auto* goods = offer();
        f_SetActive("BuyGameObject", goods != nullptr);
        if (!goods) return;
        const auto& [type, id, number] = goods->row->goods;
        const ResourceCommonDT resource(type, id, number);
        // With iBuyNum 1, the offer is left at 0 times bought and sold out at 1.
        const bool isLeft = goods->times < goods->row->iBuyNum;
        f_SetResource("ResourceCommonItem", resource);
        f_SetText("OfferName", goods->row->szDesc);
        f_SetText("BeforeMoneyNum", goods->row->iCostNum);
        f_SetText("NowMoneyNum", HalfDiscountPool::f_GetPrice(*goods->row));
        constexpr int kNoSycee = 2099;
        // Having exactly the price is enough.
        const bool canPay = f_GetMoneyNum(eUserAttr_Sycee) >= HalfDiscountPool::f_GetPrice(*goods->row);
        f_SetActive("Item4Buy", isLeft);
        f_SetWhyNot("Item4Buy", canPay ? "" : tr(kNoSycee));
        f_SetActive("SoldOut", !isLeft);
    }
    void buy() {
        constexpr int kNotBought = 2101;
        if (const auto* goods = offer())
            pool_.m_HalfDiscountPool.f_GetHalfInfo(
                *goods->row, f_Answer(&SevenDayActivityPage::bought, Failed{tr(kNotBought)}));
    }
    void bought() {
        constexpr int kBought = 2100;
        Ui_Trip(tr(kBought));
        // Buying ends like collecting: redraw, then show the gains.
        taken();
    }

    void selectTab(int tab) {
        tab_ = tab;
        f_GetObject("ItemParent1")->scrollTo(0);
        f_Show();
    }
    void selectDay(int day) {
        // A day still to come doesn't become the selected one; day_ stays and only its rewards are
        // listed.
        if (day > today_) return preview(day);
        day_ = day;
        // Going through selectTab puts the list back to the top and redraws, with day_ already
        // set.
        selectTab(1);
    }
    // What a later day will bring, each thing once.
    void preview(int day) {
        // Stops adding at eight different things. Two are the same if type and id agree, whatever
        // the amount: tasks giving 50 and 100 of one item make a single entry, so it carries 0 and
        // not the amount of either.
        constexpr std::size_t kMost = 8;
        AwardList things;
        for (const auto* task : pool_.f_GetAll()) {
            if (task->row->iDayNum != day) continue;
            for (const auto& thing : f_GetAwardByColumns(task->row->aAward))
                if (things.size() < kMost &&
                    f_FindAward(things, thing.mResourceType, thing.mResourceId) == things.end())
                    things.emplace_back(thing.mResourceType, thing.mResourceId, 0);
        }
        f_OpenPage(ItemsShowParam{fmt::format("Ngày {}", day), things});
    }
    void openHotSale() { f_OpenPage(UIPageName::EveryDayHotSalePage); }

    SevenActivityTaskPool& pool_ = *DataPool::m_SevenActivityTaskPool;
    int today_ = 1, day_ = 1, tab_ = 1;
};

const PageOf<SevenDayActivityPage> page(UIPageName::SevenDayActivityPage);
}  // namespace

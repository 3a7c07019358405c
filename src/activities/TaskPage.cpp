/*
 * Builds the task page with its two tabs, daily tasks with their chests and lasting achievements.
 * Each panel asks its pool for news, fills a list from it and gives the cells buttons to take an
 * award or go to where the task is done. Taking one runs from take or takeBox through the pool's
 * request to taken, which redraws and opens the award page. If another award is waiting, that page
 * gets a callback that takes it, so the player can collect one after the other.
 */
#include "activities/PageNames.h"
#include "activities/TaskAchvPool.h"
#include "activities/TaskDailyPool.h"
#include "core/data/AwardPool.h"
#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "toolkit/AwardEntry.h"
#include "toolkit/BoxCommonItem.h"
#include "toolkit/GotoPage.h"

namespace {
// Puts the target into the task's description in place of the replace flag.
std::string nameOf(std::string_view text, int target) {
    return f_ReplaceName(text, GameConst::ReplaceFlag, dotted(target));
}

// The tasks of the day, and the chests that their score opens.
class DailyTaskPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_RegEvent() override {
        f_GetObject("DailyTaskItemParent")->scrollTo(0);
        f_ShowOn(UIMessageDef::UI_STARTGAME);  // after a lost connection
    }
    void f_Ask() override { pool_.f_TaskDailyInit(f_Told(&DailyTaskPanel::f_Show)); }
    void f_Show() override {
        f_Fill("DailyTaskItemParent", pool_.f_GetOpenByState(), &DailyTaskPanel::showTask);
        const int score = *DataPool::m_UserData->m_TaskScore;
        // Null when no chests are open at his level; the slider then gets a maximum of 0.
        const auto row = pool_.mCurTaskBoxDT();
        f_SetText("ScoreLabel", score);
        f_ShowBoxes(
            *this, "BoxSlider", EM_BoxType::Task, GameConst::TaskBoxMaxNum,
            [](int number) { return DataPool::m_TaskDailyPool->f_GetBoxInfo(number); }, score,
            row ? row->iScoreMax : 0, f_Later<int>(&DailyTaskPanel::takeBox));
    }
    // The score is put in front as if it were money, so that it is shown along with the awards
    // from the table.
    AwardList awardsOf(const TaskDailyDT& task) const {
        return f_GetAwardPoolDTByAwardId({EM_ResourceType::Money, eUserAttr_TaskScore, pool_.mCurScore(task)},
                                         pool_.mCurAwardId(task));
    }
    void showTask(UIPart& cell, const Offer<TaskDailyDT>& task) {
        const auto& row = *task.row;
        f_ShowAwardEntry(cell, {nameOf(row.szDesc, row.iConditionParam), awardsOf(row),
                                pool_.f_GetState(task), pool_.f_GetProgress(row), row.iConditionParam, true});
        // The buttons hold a pointer to the table's row, not to the offer or the cell.
        cell.f_RegClickEvent({{"BtnGet", &DailyTaskPanel::take, &row}, {"BtnGo", &DailyTaskPanel::go, &row}});
    }
    void go(RowRef<TaskDailyDT> task) { f_DailyGoto(f_GetPage(), task->iCondition); }
    void take(RowRef<TaskDailyDT> task) {
        constexpr int kNotTaken = 1268;
        // The awards are worked out before the request goes out, as they depend on the level. If
        // he asks at level 39 and is 40 when the answer comes, he is still shown those of column
        // 3.
        pool_.f_TaskDailyAwarded(*task,
                                 f_Answer(&DailyTaskPanel::taken, Failed{tr(kNotTaken)}, awardsOf(*task)));
    }
    // Serves both tasks and chests. It redraws first, then asks the pool afresh for the next task,
    // as the one just taken may have changed the order.
    void taken(const AwardList& awards) {
        f_Show();
        const auto tasks = pool_.f_GetOpenByState();
        // Looks at the first entry alone, which relies on the list having tasks that can be taken
        // in front. Chests that are waiting are not offered this way.
        const bool isMore = !tasks.empty() && pool_.f_GetState(*tasks[0]) == EM_AwardGetState::CanGet;
        f_OpenPage(
            GainAwardParam{awards, isMore ? f_Later<>(&DailyTaskPanel::take, tasks[0]->row) : Callback<>()});
    }

    void takeBox(int number) {
        constexpr int kNotOpened = 1269;
        // Read before the request, so that the award shown is that of the chest he clicked, even
        // if his level has brought another set by the time of the answer.
        const int award = pool_.f_GetBoxInfo(number).mBoxId;
        pool_.f_TaskBoxAwarded(number, f_Answer(&DailyTaskPanel::taken, Failed{tr(kNotOpened)},
                                                f_GetAwardPoolDTByAwardId(award)));
    }

    TaskDailyPool& pool_ = *DataPool::m_TaskDailyPool;
};

// What the player can reach for good, one goal after the other.
class AchievementPanel : public WithList<SubPanelBase> {
public:
    using WithList::WithList;

private:
    void f_RegEvent() override {
        f_GetObject("AchievementTaskItemParent")->scrollTo(0);
        f_ShowOn(UIMessageDef::UI_STARTGAME);
    }
    void f_Ask() override { pool_.f_TaskAchievementInit(f_AnswerList()); }
    void f_Show() override {
        // One copy of the list serves both the cells and the empty tip, so the two agree.
        const auto achievements = pool_.CurTaskPoolList();
        f_Fill("AchievementTaskItemParent", achievements, &AchievementPanel::showGoal);
        f_ShowEmptyTip("NoAchievement", achievements.empty());
    }
    void showGoal(UIPart& cell, const TaskAchvPoolDT& achievement) {
        const auto goal = achievement.mTemplate();
        // CurTaskPoolList leaves out kinds without a goal; this keeps the lines below from
        // following a null pointer should one be passed.
        if (!goal) return;
        f_ShowAwardEntry(
            cell, {nameOf(goal->szDesc, goal->iConditionParam), f_GetAwardPoolDTByAwardId(goal->iAwardId),
                   achievement.f_GetState(), achievement.mProgress, goal->iConditionParam, true});
        cell.f_RegClickEvent(
            {{"BtnGet", &AchievementPanel::take, goal}, {"BtnGo", &AchievementPanel::go, goal}});
    }
    void go(RowRef<TaskAchievementDT> goal) {
        // A goal's iCondition is the kind of achievement, the same number that TaskAchvPoolDT has
        // as iId.
        f_AchievementGoto(f_GetPage(), static_cast<EM_AchvType>(goal->iCondition));
    }
    void take(RowRef<TaskAchievementDT> goal) {
        constexpr int kNotTaken = 1270;
        // The request names the kind, not the goal. The award's id is handed on from here, because
        // after the answer mTemplate may already give the next goal.
        pool_.f_GetAchievementAward(
            static_cast<EM_AchvType>(goal->iCondition),
            f_Answer(&AchievementPanel::taken, Failed{tr(kNotTaken)}, goal->iAwardId));
    }
    void taken(int award) {
        f_Show();
        const auto all = pool_.CurTaskPoolList();
        // As with the daily tasks, only the first entry is looked at, so the sorting by state must
        // put CanGet in front. Its goal can't be null, as the list holds just kinds that have one.
        const bool isMore = !all.empty() && all[0]->f_GetState() == EM_AwardGetState::CanGet;
        f_OpenPage(
            GainAwardParam{f_GetAwardPoolDTByAwardId(award),
                           isMore ? f_Later<>(&AchievementPanel::take, all[0]->mTemplate()) : Callback<>()});
    }

    TaskAchvPool& pool_ = *DataPool::m_TaskAchvPool;
};

class TaskPage : public UIFramwork {
    void f_CustomAwake() override {
        f_AddTab<DailyTaskPanel>("DailyBtn", "DailyTaskPage");
        f_AddTab<AchievementPanel>("AchievementBtn", "AchievementTaskPage");
        // Each dot is set by the f_CheckRedPoint of the pool behind the tab, so it can light up
        // for the tab that is not shown.
        f_RegReddot("DailyBtn", {EM_ReddotMsgType::TaskPage_Daily});
        f_RegReddot("AchievementBtn", {EM_ReddotMsgType::TaskPage_Achievement});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
    }
    // Answers to the broadcast that TaskDailyPool sends under the same tag after it has reset its
    // counts.
    void f_RegEvent() override { f_OnNextDay(EM_LazyInitPool::TaskDailyPool, &TaskPage::tellNewDay); }
    void tellNewDay() {
        constexpr int kNewDay = 1266;
        Ui_Trip(tr(kNewDay));
    }
};

const PageOf<TaskPage> page(UIPageName::TaskPage);
}  // namespace

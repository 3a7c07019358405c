/*
 * Shows the running main task, or the one after it once the award is taken, and picks the button
 * that fits. f_Show reads the progress from the pool and keeps the chosen row in task_, on which
 * both buttons rely later. A following task is started on the server from f_Show as well, and
 * asked_ keeps repeated calls from doing so again.
 */
#include "ui/MainTaskPanel.h"

#include "activities/TaskDailyPool.h"
#include "core/data/ResourceCommonDT.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "tables/TaskTables.h"
#include "toolkit/GotoPage.h"

namespace {
constexpr int kNotTaken = 48, kNotLoaded = 49;
constexpr int kMainTask = 2;

// The first one when there is none of that id.
RowRef<TaskDailyDT> f_GetNextMainTaskId(int iCurId) {
    // An id below 1 counts as passed, which gives the first main task. Otherwise it is the next
    // main task in the order of the table: with 5, 7 and 9, the id 7 gives 9, and 9 gives none.
    bool passed = iCurId < 1;
    for (const TaskDailyDT& task : tables::m_TaskDailySC.f_GetAll()) {
        if (task.iTaskType != kMainTask) continue;
        if (passed) return &task;
        passed = task.iId == iCurId;
    }
    return nullptr;
}

std::string describe(const TaskDailyDT& task) {
    constexpr std::string_view kGoal = "【x】";
    std::string text(task.szDesc);
    // Only the first mark is replaced, and a text without one stays as it is.
    if (const auto at = text.find(kGoal); at != text.npos)
        text.replace(at, kGoal.size(), dotted(task.iConditionParam));
    return text;
}
std::string count(const TaskDailyDT& task, int value) {
    // The value is capped, so 12 of 10 reads (10/10).
    return fmt::format(" [good]({}/{})[-]", std::min(value, task.iConditionParam), task.iConditionParam);
}
}  // namespace

void MainTaskPanel::f_Init() {
    f_RegClickEvent(
        {{"BtnTaskGoto", &MainTaskPanel::UI_BtnTaskGoto}, {"BtnTaskGet", &MainTaskPanel::UI_BtnTaskGet}});
    f_ShowOn(UIMessageDef::UI_TASKMAINUPDATE);
}

// Lets the next f_Show start the same task on the server once more.
void MainTaskPanel::f_Ask() { asked_ = 0; }

// Whoever has taken the award goes on with the next task, as soon as his level allows it.
void MainTaskPanel::f_Show() {
    auto& tasks = *DataPool::m_TaskDailyPool;
    const auto current = tables::m_TaskDailySC.f_GetSC(tasks.mMainTaskId);
    const bool isOver = !current || tasks.mMainTaskAwardTimes > 0;
    task_ = isOver ? f_GetNextMainTaskId(tasks.mMainTaskId) : current;
    f_SetActive("MainTaskContent", task_ != nullptr);
    if (!task_) return;

    // The value in the pool still belongs to the finished task, so the following one begins at 0.
    const int value = isOver ? 0 : tasks.mMainTaskValue;
    const bool isLocked = DataPool::m_UserData->f_GetProperty(eUserAttr_Level) < task_->iOpenLv;
    const bool isDone = !isOver && !isLocked && value >= task_->iConditionParam;
    // How far he is with a locked one, nobody has told.
    f_SetText("LabelCurTaskText", describe(*task_) + (isLocked ? "" : count(*task_, value)));
    f_SetText("LabelMainTaskLockHint", tr(8, task_->iOpenLv));
    f_SetActive("LabelMainTaskLockHint", isLocked);
    f_SetActive("BtnTaskGoto", !isLocked && !isDone);
    f_SetActive("BtnTaskGet", isDone);
    f_SetResource("MainTaskAward", {EM_ResourceType::Money, eUserAttr_Money, task_->iAwardMoney});
    // The exchange comes last, so a locked task isn't noted and is started once the level allows
    // it. After a failure the note stays, and only f_Ask makes way for another try.
    if (isOver && !isLocked && std::exchange(asked_, task_->iId) != task_->iId)
        tasks.f_TaskMainInit(task_->iId, {{}, f_Later<int>(&MainTaskPanel::f_TaskMainInitFail)});
}

void MainTaskPanel::f_TaskMainInitFail() { Ui_Trip(tr(kNotLoaded)); }

void MainTaskPanel::UI_BtnTaskGoto() { f_DailyGoto(mParentUI, task_->iCondition); }

void MainTaskPanel::UI_BtnTaskGet() {
    // The money is passed along now, because task_ may be another task by the time the answer
    // comes.
    DataPool::m_TaskDailyPool->f_TaskTaskMainAward(
        f_Answer(&MainTaskPanel::showAward, Failed{tr(kNotTaken)}, task_->iAwardMoney));
}

void MainTaskPanel::showAward(int iMoney) {
    f_OpenPage(GainAwardParam{{{EM_ResourceType::Money, eUserAttr_Money, iMoney}}});
}

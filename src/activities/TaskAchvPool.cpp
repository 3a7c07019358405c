/*
 * Tracks for each kind of achievement how far the player has come and which goal was rewarded
 * last. Progress has two sources: the server for three kinds, and the game's own
 * TaskAchvUpdateProgress messages for the others. The current goal and its state are not stored
 * but worked out from the task table on demand, so CurTaskPoolList and the red dot follow from the
 * saved records.
 */
#include "activities/TaskAchvPool.h"

#include "core/Messages.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "tables/TaskTables.h"

namespace {
// The others are measured here, and told by TaskAchvUpdateProgress.
bool isMeasuredByServer(int type) {
    return type == eAchv_HelpAgainstRiot || type == eAchv_Patrol || type == eAchv_CrusadeRebel;
}
}  // namespace

RowRef<TaskAchievementDT> TaskAchvPoolDT::mTemplate() const {
    // Takes the first match in table order, so the goals of one kind must stand there by rising
    // iId. With goals 11, 12 and 13, a last finished 0 gives 11, 11 gives 12, and 13 gives null.
    for (const TaskAchievementDT& goal : tables::m_TaskAchievementSC.f_GetAll())
        if (goal.iCondition == iId && goal.iId > mLastFinishTaskId) return &goal;
    return nullptr;
}

EM_AwardGetState TaskAchvPoolDT::f_GetState() const {
    using enum EM_AwardGetState;
    const auto goal = mTemplate();
    // Having no further goal counts as AlreadyGet. Reaching the target exactly is enough for
    // CanGet.
    return !goal ? AlreadyGet : mProgress >= goal->iConditionParam ? CanGet : Lock;
}

TaskAchvPool::TaskAchvPool() {
    // Each kind gets an empty record first, because both ways of updating skip a kind that
    // f_GetForId does not find. The loop counts through the enum's values, so a kind outside these
    // two ends would get no record.
    for (std::uint8_t type = eAchv_Level; type <= eAchv_2TreasureFormationCards; ++type)
        f_Save({{type}, {}, {}});
    GameSocket::GetInstance().f_AddListener(SC_TaskAchievement, this,
                                            [this](int /*change*/, std::span<const TaskAchvPoolDT> told) {
                                                for (auto achievement : told) {
                                                    const auto* known = f_GetForId(achievement.iId);
                                                    if (!known) continue;
                                                    // For kinds measured here, the server's message
                                                    // brings the last finished goal, but its progress
                                                    // would overwrite the newer local one, so the known
                                                    // value is kept.
                                                    if (!isMeasuredByServer(achievement.iId))
                                                        achievement.mProgress = known->mProgress;
                                                    f_Save(achievement);
                                                }
                                            });
    gameMessages().f_AddListener(
        MessageDef::TaskAchvUpdateProgress,
        {this, [this](const Value& progress) { f_Update(*progress.get<TaskProgress>()); }});
    DataPool::m_ReddotMessagePool->f_Follow(this, &TaskAchvPool::f_CheckRedPoint);
}

void TaskAchvPool::f_Update(const TaskProgress& progress) {
    const auto* known = f_GetForId(progress.eType);
    // The opposite case: local progress is dropped for the kinds that the server measures.
    if (!known || isMeasuredByServer(progress.eType)) return;
    f_Save({known->iId, {progress.iValue}, known->mLastFinishTaskId});
}

void TaskAchvPool::f_GetAchievementAward(EM_AchvType type, SocketCallbackDT callbacks) {
    f_Request(CS_TaskAchievementAward, CreateSocketBuf(static_cast<std::uint8_t>(type)),
              std::move(callbacks));
}

TaskAchvPool::List TaskAchvPool::CurTaskPoolList() const {
    const int level = DataPool::m_UserData->f_GetProperty(eUserAttr_Level);
    List open;
    std::ranges::copy_if(f_GetAll(), std::back_inserter(open), [=](const TaskAchvPoolDT* achievement) {
        // Kinds whose last goal is done are left out, as are those whose current goal opens at a
        // higher level.
        const auto goal = achievement->mTemplate();
        return goal && goal->iOpenLv <= level;
    });
    // Sorts by the numeric order of the states; kinds in the same state keep the pool's order.
    std::ranges::stable_sort(open, {}, &TaskAchvPoolDT::f_GetState);
    return open;
}

void TaskAchvPool::f_CheckRedPoint() const {
    // Counts over the open list, so a reached goal that is above his level does not light the dot.
    const auto waiting =
        std::ranges::count(CurTaskPoolList(), EM_AwardGetState::CanGet, &TaskAchvPoolDT::f_GetState);
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::TaskPage_Achievement,
                                            static_cast<int>(waiting));
}

const PoolOf taskAchvPool(DataPool::m_TaskAchvPool);

/*
 * Wraps each added routine in drive, which the main loop runs and which steps the work at most
 * once a frame. Pausing only sets a flag in tasks_; the wrapper keeps waking and skips its turn. A
 * task leaves the map when its work ends or it is stopped.
 */
#include "framework/unused/zqTaskManager.h"

#include "engine/Log.h"

namespace {
constexpr int kLastId = 20000;
// After 20000 comes 1; f_Add then skips the ids still in use.
int idAfter(int id) { return id < kLastId ? id + 1 : 1; }
}  // namespace

zqTaskManager& zqTaskManager::GetInstance() {
    static zqTaskManager tasks;
    return tasks;
}

int zqTaskManager::f_Add(Routine Proc, bool bAutoStart) {
    while (tasks_.contains(nextId_)) nextId_ = idAfter(nextId_);
    const int id = std::exchange(nextId_, idAfter(nextId_));
    tasks_[id] = {MainLoop::instance().start("a task", drive(id, std::move(Proc)), this), !bAutoStart};
    return id;
}

Routine zqTaskManager::drive(int id, Routine work) {
    for (bool goesOn = true; goesOn;) {
        // Waits before the first look at tasks_, because f_Add stores the record only after start
        // has returned.
        co_yield nextFrame();
        if (tasks_.at(id).paused) continue;
        // Stays false if the step throws, so failed work counts as finished.
        goesOn = false;
        guarded("a task", [&] { goesOn = work.step(); });
    }
    f_Stop(id);
}

bool zqTaskManager::f_Start(int iTaskId) { return setPaused(iTaskId, false); }
bool zqTaskManager::f_Pause(int iTaskId) { return setPaused(iTaskId, true); }

bool zqTaskManager::setPaused(int id, bool paused) {
    const auto found = tasks_.find(id);
    if (found == tasks_.end()) return false;
    found->second.paused = paused;
    return true;
}

bool zqTaskManager::f_Stop(int iTaskId) {
    const auto found = tasks_.find(iTaskId);
    if (found == tasks_.end()) return false;
    MainLoop::instance().cancel(found->second.running);
    tasks_.erase(found);
    return true;
}

void zqTaskManager::f_PauseAll() {
    for (auto& [id, task] : tasks_) task.paused = true;
}

void zqTaskManager::f_ResumeAll() {
    for (auto& [id, task] : tasks_) task.paused = false;
}

void zqTaskManager::f_StopAll() {
    while (!tasks_.empty()) f_Stop(tasks_.begin()->first);
}

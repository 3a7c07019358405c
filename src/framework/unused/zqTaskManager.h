#pragma once
#include <map>

#include "engine/MainLoop.h"

// Runs routines as tasks: work over many frames that can be paused, resumed and stopped by its id.
class zqTaskManager : public Target {
public:
    static zqTaskManager& GetInstance();

    // Gives the task's id. Without bAutoStart it waits for f_Start.
    int f_Add(Routine Proc, bool bAutoStart = true);
    // Starts a task that waits or is paused. These three give false when there is no such task.
    bool f_Start(int iTaskId);
    bool f_Pause(int iTaskId);
    bool f_Stop(int iTaskId);

    void f_PauseAll();
    void f_ResumeAll();
    void f_StopAll();

    int m_iTaskNum() const { return static_cast<int>(tasks_.size()); }

private:
    struct TaskRecord {
        MainLoop::Id running;
        bool paused;
    };

    Routine drive(int id, Routine work);
    bool setPaused(int id, bool paused);

    std::map<int, TaskRecord> tasks_;
    int nextId_ = 1000;
};

#pragma once
#include <mutex>
#include <string>
#include <vector>

#include "engine/Callback.h"

// Collects what the log says and writes it, some lines at a time, to "log.txt" in the data folder. When that
// grows too large it becomes "log.old.txt" and a new one begins.
class DebugLog : public Target {
public:
    // Once on, it stays on for this run.
    void f_StartLog();
    void f_Update();
    void SaveLog();

private:
    bool _bUseLog = false;
    std::mutex lock_;  // guards the lines alone, which come from any thread
    std::vector<std::string> _aLogText;
    double _SleepLogTime = 0;
};

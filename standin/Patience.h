#pragma once
#include <dirent.h>
#include <fcntl.h>
#include <fmt/format.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <memory>
#include <string_view>
#include <thread>

#include "engine/MainLoop.h"

// Until every other thread of this program sleeps: what was sent to them is answered, and their answers are
// here.
inline void letOthersFinish() {
    const auto isBusy = [self = gettid()](const char* thread) {
        const int id = std::atoi(thread);
        if (id == 0 || id == self) return false;
        char line[64] = "";  // such as "17 (its name) R ..."
        const int file = open(fmt::format("/proc/self/task/{}/stat", id).c_str(), O_RDONLY | O_CLOEXEC);
        const auto size = read(file, line, sizeof line);
        close(file);
        const std::string_view read(line, static_cast<std::size_t>(std::max<ssize_t>(size, 0)));
        return read.find(") R") != read.npos || read.find(") D") != read.npos;
    };
    static const std::unique_ptr<DIR, int (*)(DIR*)> threads(opendir("/proc/self/task"), closedir);
    rewinddir(threads.get());
    while (const auto* thread = readdir(threads.get())) {
        if (!isBusy(thread->d_name)) continue;
        std::this_thread::yield();
        rewinddir(threads.get());  // it may wake one that slept
    }
}

// Whether it will be so when all have done what they can.
template <class Condition>
bool comesTrue(Condition isTrue) {
    constexpr int kRounds = 1000;
    for (int round = 0; round < kRounds; ++round) {
        if (isTrue()) return true;
        letOthersFinish();
    }
    return false;
}

// While this lives, the game's time only goes on when the others have finished. So nobody is late because the
// machine is busy.
struct Patience : Target {
    Patience() {
        MainLoop::instance().everyFrame("the other side of the line", Callback<>(this, letOthersFinish));
    }
};

#pragma once
#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <string_view>
#include <thread>
#include <vector>

#include "engine/MainLoop.h"

// The other threads of this program, as the kernel tells of them. It is asked at each frame, so its files
// stay open.
class OtherThreads {
public:
    bool areBusy() {
        struct stat folder {};
        stat(kFolder, &folder);
        if (folder.st_nlink != links_) find(folder.st_nlink);
        return std::ranges::any_of(files_, [this](int file) { return isBusy(file); });
    }

private:
    static constexpr auto* kFolder = "/proc/self/task";  // has a folder for each thread

    void find(nlink_t links) {
        links_ = links;
        std::ranges::for_each(files_, close);
        files_.clear();
        for (const auto& thread : std::filesystem::directory_iterator(kFolder))
            if (thread.path().filename() != std::to_string(gettid()))
                files_.push_back(open((thread.path() / "stat").c_str(), O_RDONLY | O_CLOEXEC));
    }
    bool isBusy(int file) {
        char line[64] = "";  // such as "17 (its name) R ..."
        const auto size = pread(file, line, sizeof line, 0);
        if (size <= 0) {  // it has ended, and another one may be in its place
            links_ = 0;
            return true;
        }
        const std::string_view read(line, static_cast<std::size_t>(size));
        return read.find(") R") != read.npos || read.find(") D") != read.npos;
    }

    std::vector<int> files_;
    nlink_t links_ = 0;
};

// Until every other thread of this program sleeps: what was sent to them is answered, and their answers are
// here.
inline void letOthersFinish() {
    static OtherThreads others;
    for (int round = 0; others.areBusy(); ++round) {
        constexpr int kQuick = 10;  // an answer takes so long, a picture longer
        if (round < kQuick)
            std::this_thread::yield();
        else
            std::this_thread::sleep_for(std::chrono::microseconds(100));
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

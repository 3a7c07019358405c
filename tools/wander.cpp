#include <fmt/format.h>
#include <sys/resource.h>

#include <array>
#include <chrono>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <utility>

#include "core/data/DataPool.h"
#include "engine/MainLoop.h"
#include "engine/WallClock.h"
#include "tables/SCPool.h"
#include "tools/PlayedGame.h"
#include "tools/Wanderer.h"

namespace {
using Clock = std::chrono::steady_clock;

volatile std::sig_atomic_t isStopped = 0;

// Of the thread that plays, without the servers.
double processorSeconds() {
    rusage used{};
    getrusage(RUSAGE_THREAD, &used);
    const auto seconds = [](const timeval& time) {
        return static_cast<double>(time.tv_sec) + 1e-6 * static_cast<double>(time.tv_usec);
    };
    return seconds(used.ru_utime) + seconds(used.ru_stime);
}
long megabytes() {
    long all = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> all >> resident;
    return resident * sysconf(_SC_PAGESIZE) >> 20;
}
}  // namespace

// wander [SECONDS] [SEED] plays the whole game at random for that long, or until it is stopped. Each minute
// it tells how the game bears it, and at the end what it has found. The same seed begins the same way, each
// of five in a row at another level. With "wander 10 1 30", one row in thirty is missing in the client's
// tables. It then only has to live on.
int main(int count, char** words) {
    const auto end = Clock::now() + std::chrono::seconds(count > 1 ? std::atoi(words[1]) : 60);
    const auto seed = static_cast<unsigned>(count > 2 ? std::atoi(words[2]) : 1);
    for (const int signal : {SIGINT, SIGTERM}) std::signal(signal, [](int) { isStopped = 1; });
    PlayedGame game;
    constexpr std::array kLevels{100, 70, 1, 12, 30};
    game.servers.set(fmt::format("level={}", kLevels[seed % kLevels.size()]));
    GloConfig::glo_StarGuidance = false;
    game.application.resize(640, 360);  // is drawn at once
    game.start();
    const int oneIn = count > 3 ? std::atoi(words[3]) : 0;
    while (oneIn && !SCPool::GetInstance().f_CheckLoadSuc()) game.application.advance(0.1);
    if (oneIn) {
        SCPool::GetInstance().f_LoadSC(tablesWithGaps(oneIn, seed));
        DataPool::f_InitPool();  // they know the rows that were there
    }
    // The game is faster than the clock of the machine, so that of the servers has to follow.
    const auto wait = [&, ahead = std::chrono::seconds(0)](double seconds) mutable {
        constexpr double kLong = 60, kFrame = .1;  // as on a slow phone, to be done sooner
        for (const bool isLong = seconds > kLong; isLong && seconds > kFrame; seconds -= kFrame) {
            MainLoop::instance().frame(kFrame - MainLoop::kStep);
            game.application.advance(MainLoop::kStep);
        }
        game.application.advance(seconds);
        const auto late =
            std::chrono::floor<std::chrono::seconds>(MainLoop::instance().now() - WallClock::now()) - ahead;
        ahead += late;
        game.servers.set(fmt::format("later={}", late.count()));
    };
    Wanderer wanderer(game.servers, wait, seed);
    std::size_t faults = 0;
    int touches = 0;
    auto minute = Clock::now();
    double played = 0, used = 0;
    while (!isStopped && Clock::now() < end) {
        wanderer.touch();
        ++touches;
        if (std::exchange(faults, wanderer.f_GetFaults().size()) != wanderer.f_GetFaults().size())
            game.application.shoot(fmt::format("seed{}-fault{}.png", seed, faults));
        if (Clock::now() < minute) continue;
        minute += std::chrono::minutes(1);
        const double time = MainLoop::instance().realTime(), processor = processorSeconds();
        std::printf(
            "%6d touches  %3zu faults  %4ld MB  %5.1f ms for a second of the game\n", touches, faults,
            megabytes(),
            1000 * (processor - std::exchange(used, processor)) / (time - std::exchange(played, time)));
        std::fflush(stdout);
    }
    std::printf("\nSeed %u: %d touches, %zu faults\n", seed, touches, faults);
    for (const auto& [fault, found] : wanderer.f_GetFaults())
        std::printf("\n%4d times: %s%s\n", found.times, fault.c_str(), found.first.c_str());
    return faults > 0 && !oneIn;
}

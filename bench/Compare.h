#pragma once
#include <benchmark/benchmark.h>

#include <ctime>

// What some work takes of this thread, whoever else is busy on the machine.
template <class Work>
double secondsOf(Work&& work) {
    const auto now = [] {
        timespec time{};
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
    };
    const double start = now();
    work();
    return now() - start;
}

// Times some work, and says how many times what it is built on that takes. The two take turns, so that they
// meet the same machine.
template <class Base, class Work>
void compare(benchmark::State& state, const char* timesBase, Base base, Work work) {
    double baseSeconds = 0, workSeconds = 0;
    for (auto _ : state) {
        baseSeconds += secondsOf(base);
        const double seconds = secondsOf(work);
        state.SetIterationTime(seconds);
        workSeconds += seconds;
    }
    state.counters[timesBase] = workSeconds / baseSeconds;
}

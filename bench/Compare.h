#pragma once
#include <benchmark/benchmark.h>

#include <chrono>

// Times some work, and says how many times what it is built on that takes. The two take turns, so that they
// meet the same machine.
template <class Base, class Work>
void compare(benchmark::State& state, const char* timesBase, Base base, Work work) {
    const auto secondsOf = [](auto& what) {
        const auto start = std::chrono::steady_clock::now();
        what();
        return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
    };
    double baseSeconds = 0, workSeconds = 0;
    for (auto _ : state) {
        baseSeconds += secondsOf(base);
        const double seconds = secondsOf(work);
        state.SetIterationTime(seconds);
        workSeconds += seconds;
    }
    state.counters[timesBase] = workSeconds / baseSeconds;
}

/*
 * Prints each line to stderr and then hands it to the registered listeners. Their list is shared
 * by all threads and touched only under its lock, which is free again while they are called.
 */
#include "engine/Log.h"

#include <cstdio>
#include <mutex>
#include <vector>

namespace {
struct Listeners {
    std::mutex lock;
    std::vector<Callback<LogLevel, const std::string&>> all;
};
Listeners& listeners() {
    static auto* const held = new Listeners;  // outlives whatever logs while the program ends
    return *held;
}
}  // namespace

void writeLog(LogLevel level, std::string_view line) {
    static constexpr const char* kMarks[] = {"", "warning: ", "error: "};
    const std::string text(line);
    std::fprintf(stderr, "%s%s\n", kMarks[static_cast<int>(level)], text.c_str());

    std::vector<Callback<LogLevel, const std::string&>> told;
    {
        const std::scoped_lock guard(listeners().lock);
        std::erase_if(listeners().all, [](const auto& listener) { return !listener; });
        told = listeners().all;
    }
    // Called from the copy: a listener that logs or registers another takes the same lock again.
    for (const auto& listener : told) listener(level, text);
}

void onLogLine(Callback<LogLevel, const std::string&> listener) {
    const std::scoped_lock guard(listeners().lock);
    listeners().all.push_back(std::move(listener));
}

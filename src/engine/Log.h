#pragma once
#include <fmt/format.h>

#include <exception>
#include <string>
#include <string_view>

#include "engine/Callback.h"

enum class LogLevel { Info, Warning, Error };

// One line to the engine's log, from any thread.
void writeLog(LogLevel level, std::string_view line);

// Hears every line, on the thread that wrote it.
void onLogLine(Callback<LogLevel, const std::string&> listener);

template <class... Args>
void logInfo(fmt::format_string<Args...> text, Args&&... args) {
    writeLog(LogLevel::Info, fmt::format(text, std::forward<Args>(args)...));
}
template <class... Args>
void logWarning(fmt::format_string<Args...> text, Args&&... args) {
    writeLog(LogLevel::Warning, fmt::format(text, std::forward<Args>(args)...));
}
template <class... Args>
void logError(fmt::format_string<Args...> text, Args&&... args) {
    writeLog(LogLevel::Error, fmt::format(text, std::forward<Args>(args)...));
}

// Runs one handler of the game. Whatever it throws ends here, in a line that names it, and the run goes on.
// Gives false for a handler that failed.
template <class F>
bool guarded(std::string_view what, F&& handler) {
    try {
        std::forward<F>(handler)();
        return true;
    } catch (const std::exception& fault) {
        logError("{} failed: {}", what, fault.what());
    } catch (...) {
        logError("{} failed", what);
    }
    return false;
}

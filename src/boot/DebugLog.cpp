#include "boot/DebugLog.h"

#include <fmt/chrono.h>

#include <filesystem>
#include <fstream>

#include "core/data/GloConfig.h"
#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "engine/Storage.h"

namespace {
constexpr std::uintmax_t kLargest = 4 << 20;
}

void DebugLog::f_StartLog() {
    if (GloConfig::glo_iAutoUpdateLog != 1 || std::exchange(_bUseLog, true)) return;
    _SleepLogTime = MainLoop::instance().realTime();
    onLogLine({this, [this](LogLevel level, const std::string& line) {
                   const std::scoped_lock guard(lock_);
                   _aLogText.push_back(level == LogLevel::Info ? line : "! " + line);
               }});
}

void DebugLog::f_Update() {
    const bool isOld = MainLoop::instance().realTime() - _SleepLogTime >= GloConfig::glo_iAutoUpdateLogTime;
    const auto held = [this] {
        const std::scoped_lock guard(lock_);
        return std::ssize(_aLogText);
    }();
    if (held >= (isOld ? 1 : GloConfig::glo_iMaxLogSize)) SaveLog();
}

// A log that can't be written is lost; the game goes on.
void DebugLog::SaveLog() {
    _SleepLogTime = MainLoop::instance().realTime();
    std::error_code none;
    const auto file = dataFolder() / "log.txt";
    std::filesystem::create_directories(dataFolder(), none);
    if (std::filesystem::file_size(file, none) > kLargest && !none)
        std::filesystem::rename(file, dataFolder() / "log.old.txt", none);
    const auto time = fmt::localtime(std::chrono::system_clock::to_time_t(MainLoop::instance().now()));
    std::ofstream log(file, std::ios::app);
    const std::scoped_lock guard(lock_);
    for (const auto& line : std::exchange(_aLogText, {}))
        log << fmt::format("{:%Y-%m-%d %H:%M:%S} {}\n", time, line);
}

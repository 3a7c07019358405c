/*
 * Sends log lines to the engine's log and copies that log into a file. write() drops levels that
 * are switched off, makes sure through file() that the copying is set up, and hands the line to
 * writeLog. The engine then passes it to copyEngineLine, which adds the time and writes it to the
 * file. Lines that start with " [" count as this class's own; others are marked SYS_ with the name
 * of their level.
 */
#include "framework/unused/zqLogger.h"

#include <fmt/chrono.h>

#include <bit>

#include "engine/Log.h"
#include "framework/unused/LogWriter.h"

namespace {
// What the engine's log says also goes into the file. Lines of ours pass through there too, and carry their
// level.
void copyEngineLine(LogWriter& file, LogLevel level, const std::string& line) {
    // Indexed by the engine's level, so the rows must stay in the order of that enum.
    static constexpr std::pair<int, const char*> kLevels[] = {
        {zqLogger::DEBUG, "DEBUG"}, {zqLogger::WARNING, "WARNING"}, {zqLogger::ERROR, "ERROR"}};
    const auto [bit, name] = kLevels[static_cast<int>(level)];
    const bool ours = line.starts_with(" [");
    // Lines of ours were already checked in write() against their exact level. Checked again by
    // the engine's coarser one, an EXCEPT line would be lost whenever ERROR is off.
    if (!ours && !(zqLogger::levels & bit)) return;

    using namespace std::chrono;
    // localtime works on whole seconds, so the milliseconds are taken separately, as the remainder
    // by 1000.
    const auto now = time_point_cast<milliseconds>(system_clock::now());
    const auto time = fmt::format("{:%Y-%m-%d %H:%M:%S},{:03}", fmt::localtime(system_clock::to_time_t(now)),
                                  now.time_since_epoch().count() % 1000);
    file.WriteLog(ours ? time + line : fmt::format("{} [SYS_{}]: {}", time, name, line));
}

LogWriter& file() {
    // Set up once, at the first call, so the listener is registered a single time and no line is
    // copied twice.
    static auto* const writer = [] {
        auto* const opened = new LogWriter;  // outlives whatever logs while the program ends
        onLogLine(
            [opened](LogLevel level, const std::string& line) { copyEngineLine(*opened, level, line); });
        return opened;
    }();
    return *writer;
}

}  // namespace

void zqLogger::write(LogLevel level, std::string_view message, bool isShowStack, const Caller& caller) {
    static constexpr const char* kNames[] = {"DEBUG", "INFO", "WARNING", "ERROR", "EXCEPT", "CRITICAL"};
    if (!(levels & level)) return;
    // Called for its effect: the listener must be there before writeLog, or the first line would
    // miss the file.
    file();
    // Six levels become the engine's three; the exact one survives only in the text of the line.
    const auto kind = level <= INFO      ? ::LogLevel::Info
                      : level == WARNING ? ::LogLevel::Warning
                                         : ::LogLevel::Error;
    const std::string_view path = caller.file_name();
    // Only the file's name is kept. Without a slash rfind gives npos, and adding 1 wraps to 0,
    // which keeps the whole path.
    const auto place =
        isShowStack ? fmt::format("{}:{}: ", path.substr(path.rfind('/') + 1), caller.line()) : "";
    // The level must be a single bit, as its place is the index: WARNING is 4, so place 2.
    // copyEngineLine knows the line by the " [" at its start; change both together.
    writeLog(kind, fmt::format(" [{}]: {}{}", kNames[std::countr_zero(unsigned{level})], place, message));
}

void zqLogger::Debug(std::string_view about, std::string_view message, bool isShowStack, Caller caller) {
    // A set filter lets through only an exact match with about, and levels still applies
    // afterwards.
    if (filter.empty() || filter == about) write(DEBUG, message, isShowStack, caller);
}
void zqLogger::Info(std::string_view message, bool isShowStack, Caller caller) {
    write(INFO, message, isShowStack, caller);
}
void zqLogger::Warning(std::string_view message, bool isShowStack, Caller caller) {
    write(WARNING, message, isShowStack, caller);
}
void zqLogger::Error(std::string_view message, bool isShowStack, Caller caller) {
    write(ERROR, message, isShowStack, caller);
}
void zqLogger::Critical(std::string_view message, bool isShowStack, Caller caller) {
    write(CRITICAL, message, isShowStack, caller);
}
void zqLogger::Except(const std::exception& error, std::string_view message, Caller caller) {
    write(EXCEPT, message.empty() ? error.what() : fmt::format("{}\n{}", message, error.what()), true,
          caller);
}

void zqLogger::Release() { file().Release(); }

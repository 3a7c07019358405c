#pragma once
#include <fmt/format.h>

#include <concepts>
#include <cstdint>
#include <exception>
#include <source_location>
#include <string>
#include <string_view>

// Writes lines of six levels to the log file and to the engine's log. From its first line on, the file also
// gets what others write to the engine's log.
class zqLogger {
public:
    enum LogLevel { NONE = 0, DEBUG = 1, INFO = 2, WARNING = 4, ERROR = 8, EXCEPT = 16, CRITICAL = 32 };
    using Caller = std::source_location;

    static inline int levels = DEBUG | INFO | WARNING | ERROR | EXCEPT | CRITICAL;  // those that are written
    static inline std::string filter;  // when set, the only debug lines are those about it

    // Each line says where it comes from, unless isShowStack is false. Those of the first kind are numbered.
    static void Debug(std::string_view message, std::same_as<bool> auto isShowStack,
                      Caller caller = Caller::current()) {
        if (filter.empty())
            write(DEBUG, fmt::format("{} Index = {}", message, lines_++), isShowStack, caller);
    }
    static void Debug(std::string_view message, Caller caller = Caller::current()) {
        Debug(message, true, caller);
    }
    static void Debug(std::string_view about, std::string_view message, bool isShowStack = true,
                      Caller caller = Caller::current());
    static void Info(std::string_view message, bool isShowStack = true, Caller caller = Caller::current());
    static void Warning(std::string_view message, bool isShowStack = true, Caller caller = Caller::current());
    static void Error(std::string_view message, bool isShowStack = true, Caller caller = Caller::current());
    static void Critical(std::string_view message, bool isShowStack = true,
                         Caller caller = Caller::current());
    static void Except(const std::exception& error, std::string_view message = {},
                       Caller caller = Caller::current());

    // Closes the file.
    static void Release();
    static void UploadLogFile() {}  // nobody takes it

private:
    static void write(LogLevel level, std::string_view message, bool isShowStack, const Caller& caller);
    static inline std::uint64_t lines_ = 0;
};

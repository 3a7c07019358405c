#pragma once
#include <cstdint>
#include <optional>
#include <string_view>

// Small things that all of the game code uses.
class BaseTools {
public:
    // Blanks around the number are fine, and an empty text is 0. So is a text that is no such number; the log
    // names it.
    static int atoi(std::string_view text);
    static std::int64_t atol(std::string_view text);
    static float atof(std::string_view text);

    // The same for int, std::int64_t and float, without a word in the log.
    template <class Number>
    static std::optional<Number> f_ToNumber(std::string_view text);
    static void f_LogBadNumber(std::string_view text, std::string_view where = {});
};

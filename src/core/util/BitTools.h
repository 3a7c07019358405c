#pragma once
#include <fmt/format.h>

#include <cstdint>

#include "framework/net/SockBaseDT.h"

// The server keeps many lists of yes and no, such as the days on which a gift was taken, as the bits of a
// number. The first is number 1.
class BitTools {
public:
    static constexpr bool BitTest(std::uint32_t num, int pos) { return num & bit(pos); }
    static constexpr std::uint32_t BitSet(std::uint32_t num, int pos) { return num | bit(pos); }

    // Other lists are the digits of a number, again from number 1 on: those that it is written with, or more
    // with zeros in front. Beyond the last one there is 0.
    static int Digit(std::int64_t num, int pos, int count = 0) {
        const auto digits = fmt::format("{:0{}}", num, count);
        return pos >= 1 && pos <= std::ssize(digits) ? digits[static_cast<std::size_t>(pos - 1)] - '0' : 0;
    }

    // Counts one of them up.
    template <class T>
    static constexpr void CountDigit(Number<T>& num, int pos, int count) {
        std::int64_t one = 1;
        for (; pos < count; ++pos) one *= 10;
        num = static_cast<T>(num + one);
    }

private:
    // Other positions have none.
    static constexpr std::uint32_t bit(int pos) { return pos >= 1 && pos <= 32 ? 1U << (pos - 1) : 0; }
};

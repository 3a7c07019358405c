#pragma once
#include <algorithm>
#include <cstdint>
#include <limits>

// Sums of what a server tells, which may be any number. One that no int can hold is the nearest that it can.

constexpr int f_Saturated(std::int64_t number) {
    using Int = std::numeric_limits<int>;
    return static_cast<int>(std::clamp<std::int64_t>(number, Int::min(), Int::max()));
}

template <class... Numbers>
constexpr int f_Sum(Numbers... numbers) {
    static_assert(((sizeof(Numbers) <= sizeof(int)) && ...), "the sum of longer ones may pass an int64_t");
    return f_Saturated((std::int64_t{numbers} + ...));
}
constexpr int f_Difference(int from, int take) { return f_Saturated(std::int64_t{from} - take); }

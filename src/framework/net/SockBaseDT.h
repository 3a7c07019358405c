#pragma once
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <bit>
#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/Value.h"

// Message records. The struct is the wire: its fields in their order, without gaps, so that reading one is no
// more than a bounds check.
//
//     struct CardMsg {
//         i64 iId;
//         u8 bLocked;
//         Text<28> szName;
//         std::array<i32, 6> aSkill;
//     };
//     static_assert(sizeof(CardMsg) == 61);
//
// A field is used like the plain number or text that it holds.

static_assert(std::endian::native == std::endian::little, "the servers speak little-endian");

// A number that may lie at any address, which a plain int must not.
template <class T>
struct [[gnu::packed]] Number {
    T value = 0;

    constexpr operator T() const { return value; }
    template <class E>
    requires std::is_enum_v<E>
    constexpr explicit operator E() const { return static_cast<E>(value); }
    constexpr Number& operator=(T other) {
        value = other;
        return *this;
    }
};
using i8 = Number<std::int8_t>;
using u8 = Number<std::uint8_t>;
using i16 = Number<std::int16_t>;
using u16 = Number<std::uint16_t>;
using i32 = Number<std::int32_t>;
using u32 = Number<std::uint32_t>;
using i64 = Number<std::int64_t>;
using u64 = Number<std::uint64_t>;
using f32 = Number<float>;

// A text in N bytes of UTF-8, filled up with zeros. One that is too long is cut where a character ends.
template <std::size_t N>
class Text {
public:
    Text() = default;
    template <std::convertible_to<std::string_view> T>
    Text(const T& from) {
        const std::string_view text = from;
        auto length = std::min(text.size(), N - 1);
        while (length > 0 && length < text.size() && (text[length] & 0xC0) == 0x80) --length;
        text.copy(bytes_.data(), length);
    }

    operator std::string_view() const {
        return {bytes_.data(), static_cast<std::size_t>(std::ranges::find(bytes_, '\0') - bytes_.begin())};
    }
    template <std::convertible_to<std::string_view> T>
    friend bool operator==(const Text& a, const T& b) {
        return std::string_view(a) == std::string_view(b);
    }

private:
    std::array<char, N> bytes_{};
};

// A plain `int` or `std::string` among the fields makes a struct no record: it has an alignment.
template <class T>
concept SockBaseDT = std::is_class_v<T> && std::is_trivially_copyable_v<T> && alignof(T) == 1 &&
                     !std::is_empty_v<T>;

template <class T>
struct fmt::formatter<Number<T>> : fmt::formatter<T> {};
template <std::size_t N>
struct fmt::formatter<Text<N>> : fmt::formatter<std::string_view> {};

template <class T>
struct KeptAs<Number<T>> {
    using type = T;
};
template <std::size_t N>
struct KeptAs<Text<N>> {
    using type = std::string;
};

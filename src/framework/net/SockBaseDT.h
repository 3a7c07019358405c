#pragma once
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <bit>
#include <concepts>
#include <cstdint>
#include <functional>
#include <limits>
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

template <class T>
struct KeptAs<Number<T>> {
    using type = T;
};

// The nearest number that a T can hold.
template <std::integral T, class Wide>
constexpr Number<T> f_Nearest(Wide number) {
    using Ends = std::numeric_limits<T>;
    return {static_cast<T>(std::clamp<typename KeptAs<Wide>::type>(number, Ends::min(), Ends::max()))};
}

// A server may say any number, so what is reckoned with one stops at the ends of an int, or of an int64_t
// where an int is too short for either of the two. The result is such a number again:
//
//     const i32 left = award.endTime - GameSocket::GetInstance().f_GetServerTime();
//
// Plain numbers overflow. With i32{level} + 1 they don't.
template <class T>
concept WholeNumber = std::integral<typename KeptAs<T>::type>;
template <class A, class B>
concept Reckonable = WholeNumber<A> && WholeNumber<B> &&(std::is_class_v<A> || std::is_class_v<B>);

template <class Operation, class A, class B>
constexpr auto f_Reckon(A a, B b) {
    constexpr auto isShort = []<class T>(T) { return sizeof(T) < sizeof(int) || std::same_as<T, int>; };
    if constexpr (isShort(typename KeptAs<A>::type()) && isShort(typename KeptAs<B>::type()))
        return f_Nearest<int>(Operation()(static_cast<std::int64_t>(a), static_cast<std::int64_t>(b)));
    else
        return f_Nearest<std::int64_t>(Operation()(static_cast<__int128>(a), static_cast<__int128>(b)));
}
template <class A, class B>
requires Reckonable<A, B>
constexpr auto operator+(A a, B b) { return f_Reckon<std::plus<>>(a, b); }
template <class A, class B>
requires Reckonable<A, B>
constexpr auto operator-(A a, B b) { return f_Reckon<std::minus<>>(a, b); }
template <class A, class B>
requires Reckonable<A, B>
constexpr auto operator*(A a, B b) { return f_Reckon<std::multiplies<>>(a, b); }
template <std::integral T>
constexpr auto operator-(Number<T> a) {
    return 0 - a;
}
template <class A, class B>
requires Reckonable<A, B>
constexpr A& operator+=(A& a, B b) { return a = a + b; }
template <class A, class B>
requires Reckonable<A, B>
constexpr A& operator-=(A& a, B b) { return a = a - b; }
template <class A, class B>
requires Reckonable<A, B>
constexpr A& operator*=(A& a, B b) { return a = a * b; }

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

template <std::size_t N>
struct KeptAs<Text<N>> {
    using type = std::string;
};

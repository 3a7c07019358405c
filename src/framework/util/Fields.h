#pragma once
#include <boost/pfr/core.hpp>
#include <string_view>
#include <utility>

// Gives the fields of a plain struct: their names, and where they lie.

namespace fields {

template <class T>
constexpr T sample{};

// Clang takes the address of a field as an argument only inside a struct.
template <class T>
struct Pointer {
    const T* to;
};
template <class T>
Pointer(const T*) -> Pointer<T>;

template <class T, std::size_t I>
consteval auto fieldOf() {
    return Pointer{&boost::pfr::get<I>(sample<T>)};
}

template <auto field>
consteval std::string_view nameOf() {
    std::string_view text =
        __PRETTY_FUNCTION__;  // "... field = Pointer<int>{(& sample<CardDT>.CardDT::iId)}; ..."
    text = text.substr(0, text.find_last_of('}'));
    text = text.substr(0, text.find_last_not_of(')') + 1);
    return text.substr(text.find_last_of(":.") + 1);
}

}  // namespace fields

// Calls `f.template operator()<Field>(name, offset)` for each field, in their order.
template <class T, class F>
void forEachField(F f) {
    const auto tell = [&]<class Field>(fields::Pointer<Field> field, std::string_view name) {
        const auto* start = reinterpret_cast<const char*>(&fields::sample<T>);
        f.template operator()<Field>(name, reinterpret_cast<const char*>(field.to) - start);
    };
    [&]<std::size_t... I>(std::index_sequence<I...>) {
        (tell(fields::fieldOf<T, I>(), fields::nameOf<fields::fieldOf<T, I>()>()), ...);
    }
    (std::make_index_sequence<boost::pfr::tuple_size_v<T>>());
}

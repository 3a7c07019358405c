#pragma once
#include <boost/pfr/core.hpp>
#include <utility>

#include "tables/Table.h"

// Reads the columns of a table off its row struct. An array or a struct inside the row, such as
// std::array<ResourceTriple, 3>, is a column for each value in it.

namespace row_layout {

template <class T>
extern const Column::Kind kindOf;  // of nothing else than these
template <>
constexpr Column::Kind kindOf<int> = Column::Int;
template <>
constexpr Column::Kind kindOf<std::int64_t> = Column::Int64;
template <>
constexpr Column::Kind kindOf<float> = Column::Float;
template <>
constexpr Column::Kind kindOf<std::string_view> = Column::Text;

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
    text.remove_prefix(text.find('{'));
    text = text.substr(0, text.find_first_of(")}"));
    return text.substr(text.find_last_of(":.") + 1);
}

template <class T>
void addColumns(std::vector<Column>& columns, const std::string& name, std::size_t offset);

template <class T, std::size_t... I>
void addFields(std::vector<Column>& columns, const std::string& prefix, std::size_t offset,
               std::index_sequence<I...>) {
    const auto add = [&]<class Field>(Pointer<Field> field, std::string_view name) {
        const auto at = reinterpret_cast<const char*>(field.to) - reinterpret_cast<const char*>(&sample<T>);
        addColumns<Field>(columns, prefix + std::string(name), offset + at);
    };
    (add(fieldOf<T, I>(), nameOf<fieldOf<T, I>()>()), ...);
}

template <class T>
void addColumns(std::vector<Column>& columns, const std::string& name, std::size_t offset) {
    if constexpr (requires { std::tuple_size<T>::value; }) {
        for (std::size_t i = 0; i < std::tuple_size_v<T>; ++i)
            addColumns<typename T::value_type>(columns, name + "[]",
                                               offset + i * sizeof(typename T::value_type));
    } else if constexpr (std::is_aggregate_v<T>) {
        addFields<T>(columns, name.empty() ? name : name + ".", offset,
                     std::make_index_sequence<boost::pfr::tuple_size_v<T>>());
    } else if constexpr (std::is_enum_v<T>) {
        columns.push_back({name, offset, kindOf<std::underlying_type_t<T>>});
    } else {
        columns.push_back({name, offset, kindOf<T>});
    }
}

}  // namespace row_layout

template <class Row>
RowLayout layoutOf() {
    static_assert(std::is_trivially_copyable_v<Row>);
    RowLayout layout{{}, sizeof(Row)};
    row_layout::addColumns<Row>(layout.columns, "", 0);
    return layout;
}

#pragma once
#include <array>
#include <boost/pfr/core.hpp>
#include <utility>

#include "tables/Table.h"

// Reads the columns of a table off its row struct. An array or a struct inside the row, such as
// std::array<ResourceTriple, 3>, is a column for each value in it.

namespace row_layout {

template <class T>
constexpr bool isArray = false;
template <class T, std::size_t N>
constexpr bool isArray<std::array<T, N>> = true;

template <class T>
constexpr T sample{};

template <const auto* field>
constexpr std::string_view nameOf() {
    std::string_view text =
        __PRETTY_FUNCTION__;  // "... [with const auto* field = (& sample<CardDT>.CardDT::szName); ..."
    text.remove_prefix(text.find("field = "));
    text = text.substr(0, text.find_first_of(")]"));
    return text.substr(text.find_last_of(":.") + 1);
}

template <class T>
void addColumns(std::vector<Column>& columns, std::string name, std::size_t offset) {
    if constexpr (std::is_same_v<T, int>) {
        columns.push_back({name, offset, Column::Int});
    } else if constexpr (std::is_same_v<T, std::int64_t>) {
        columns.push_back({name, offset, Column::Int64});
    } else if constexpr (std::is_same_v<T, float>) {
        columns.push_back({name, offset, Column::Float});
    } else if constexpr (std::is_same_v<T, std::string_view>) {
        columns.push_back({name, offset, Column::Text});
    } else if constexpr (isArray<T>) {
        for (std::size_t i = 0; i < std::tuple_size_v<T>; ++i)
            addColumns<typename T::value_type>(columns, name + "[]",
                                               offset + i * sizeof(typename T::value_type));
    } else {
        if (!name.empty()) name += '.';
        const auto add = [&]<class Field>(const Field& field, std::string_view fieldName) {
            const auto at = reinterpret_cast<const char*>(&field) - reinterpret_cast<const char*>(&sample<T>);
            addColumns<Field>(columns, name + std::string(fieldName), offset + at);
        };
        [&]<std::size_t... I>(std::index_sequence<I...>) {
            (add(boost::pfr::get<I>(sample<T>), nameOf<&boost::pfr::get<I>(sample<T>)>()), ...);
        }
        (std::make_index_sequence<boost::pfr::tuple_size_v<T>>());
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

#pragma once
#include "framework/util/Fields.h"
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
void addColumns(std::vector<Column>& columns, const std::string& name, std::size_t offset) {
    if constexpr (requires { std::tuple_size<T>::value; }) {
        for (std::size_t i = 0; i < std::tuple_size_v<T>; ++i)
            addColumns<typename T::value_type>(columns, name + "[]",
                                               offset + i * sizeof(typename T::value_type));
    } else if constexpr (std::is_aggregate_v<T>) {
        forEachField<T>([&]<class Field>(std::string_view field, std::size_t at) {
            addColumns<Field>(columns, (name.empty() ? name : name + ".") + std::string(field), offset + at);
        });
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

#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

// One column of a table: the place in the row that it fills.
struct Column {
    enum Kind { Int, Int64, Float, Text };
    std::string name;  // "iIcon", or "aAward.iNum" inside an array or a group
    std::size_t offset;
    Kind kind;
};

struct RowLayout {
    std::vector<Column> columns;
    std::size_t size;
};
// Read off the struct by tables/RowLayout.h, which the hub alone includes.
template <class Row>
RowLayout layoutOf();

// What a table does differently from the others.
struct TableOptions {
    // Debug texts, each followed by the number of the record. An empty one is not written.
    struct Texts {
        const char* empty = "Chuỗi có bản ghi trống, ";
        const char* badId = "Id lỗi";
        const char* failed = "Lỗi bản ghi chuỗi, ";
    };
    std::string_view name = {};  // in debug texts, where it isn't the key and "DT"
    Texts texts = {};
    bool checksIdLast = false;  // a record that is too short isn't blamed for its id as well
    std::size_t shownBy = 0;    // only rows with a 1 in this column are kept
    std::size_t linesFrom = 0;  // from this column on, "/n" in a text stands for a line feed
    bool hasKey = true;         // the piece begins with the key and "1#QW"
    std::string_view recordEnd = "|";
    std::string_view fieldEnd = "@,";
};

// Keeps the rows of one table, whatever their type.
class BaseTableSC {
public:
    using Registry = std::unordered_map<std::string_view, BaseTableSC*>;

    BaseTableSC(const BaseTableSC&) = delete;

    // Adds the records of one piece of the table file. The rows point into the text, which has to outlive
    // them.
    void f_LoadSCForData(std::span<char> piece);
    void clear();

    const std::string& name() const { return name_; }
    const std::vector<Column>& columns() const { return layout_.columns; }
    std::size_t size() const { return count_; }

    const std::byte* row(std::size_t number) const { return rows_ + number * layout_.size; }
    const std::byte* find(int id) const;

protected:
    BaseTableSC(Registry& registry, std::string_view key, RowLayout layout, const TableOptions& options);

private:
    using Fields = std::vector<std::span<char>>;

    void makeRoom(std::size_t textSize);
    bool addRow(const Fields& fields, int record);
    void fill(std::byte* row, std::size_t column, std::span<char> field, int record) const;
    template <class Number>
    Number toNumber(std::string_view field, std::size_t column, int record) const;
    std::size_t slotOf(int id) const;
    void growSlots();

    std::string name_;
    RowLayout layout_;
    TableOptions options_;
    // Readers keep rows, so none is ever moved or freed: the last block holds the table, the others what it
    // was.
    std::vector<std::unique_ptr<std::byte[]>> blocks_;
    std::byte* rows_ = nullptr;
    std::size_t count_ = 0;
    std::vector<std::uint32_t> slots_;  // hashed by id: number of the row + 1, or 0
};

// The rows of one table, found by id or walked in the order of the file.
template <class Row>
class Table : public BaseTableSC {
public:
    Table(Registry& registry, std::string_view key, const TableOptions& options = {})
        : BaseTableSC(registry, key, layoutOf<Row>(), options) {}

    // The row with this id, or null.
    const Row* f_GetSC(int id) const { return reinterpret_cast<const Row*>(find(id)); }
    std::span<const Row> f_GetAll() const { return {reinterpret_cast<const Row*>(row(0)), size()}; }

    // The rows of one timed event, in a table that has this column.
    std::vector<const Row*> f_GetSCByEventTimeId(int eventTime) const {
        std::vector<const Row*> found;
        for (const Row& row : f_GetAll())
            if (row.iEventTime == eventTime) found.push_back(&row);
        return found;
    }
};

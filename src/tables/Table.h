#pragma once
#include <algorithm>
#include <array>
#include <cstdint>
#include <deque>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "framework/util/BaseTools.h"
#include "tables/RowRef.h"

// One column of a table: the place in the row that it fills.
struct Column {
    enum Kind { Int, Int64, Float, Text };
    std::string name;  // "iIcon"; "iPos[]" in an array, "aAward[].iNum" in a group
    std::size_t offset;
    Kind kind;
};

struct RowLayout {
    std::vector<Column> columns;
    std::size_t size;
};
// Read off the struct by tables/RowLayout.h, for all tables in SCPool.cpp: doing so takes a compiler long.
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
    bool isServerList = false;  // no key, records end with "1#QW", fields with ","
};

namespace tables {
// As some tables word them.
inline constexpr TableOptions::Texts kShortTexts{"脚本存在空记录, ", "Id错误", "脚本记录存在错误, "};
}  // namespace tables

// Keeps the rows of one table, whatever their type. A piece of the table file is read when somebody first
// asks for a row: the game starts sooner, and what a player never opens costs nothing.
class BaseTableSC {
public:
    BaseTableSC(std::string_view key, RowLayout layout, const TableOptions& options);
    BaseTableSC(const BaseTableSC&) = delete;

    // Adds the records of a piece: key, "1#QW", records. The rows point into the text, which has to outlive
    // them.
    void f_LoadSCForData(std::string_view piece) { unread_.push_back(piece); }
    // The same for a text that lives nowhere else.
    void f_LoadText(std::string piece) { f_LoadSCForData(texts_.emplace_back(std::move(piece))); }
    void clear();

    const std::string& name() const { return name_; }
    const std::vector<Column>& columns() const { return layout_.columns; }
    const TableOptions& options() const { return options_; }

    std::size_t size() { return readAll(), count_; }
    const std::byte* row(std::size_t number) { return readAll(), rows_ + number * layout_.size; }
    const std::byte* find(int id) { return readAll(), slotOf(id).row; }

private:
    void readAll() {
        if (!unread_.empty()) readPieces();
    }
    void readPieces();
    void makeRoom();
    template <class Marks>
    class Cutter;
    template <class Marks>
    void readRecords(Cutter<Marks> text);
    template <class Marks>
    std::string addRow(Cutter<Marks>& text, int record);
    void fill(std::byte* row, std::size_t column, std::string_view field, int record);
    template <class Number>
    Number toNumber(std::string_view field, std::size_t column, int record);
    // A table that is all faults doesn't fill the log.
    bool mayReport() { return ++reports_ <= 1000; }
    void indexRows(std::size_t slots);

    struct Slot {
        int id;
        const std::byte* row;  // null when free
    };
    // The slot with the id, or the free one where it belongs.
    Slot& slotOf(int id) {
        // Ids close together fall far apart. Salted with an address, so that no file can be written whose ids
        // all fall on the same slots.
        const auto salt = reinterpret_cast<std::uintptr_t>(this);
        std::size_t at = (static_cast<std::uint32_t>(id) ^ salt) * 0x9E3779B97F4A7C15 >> shift_;
        while (true) {
            Slot& slot = slots_[at];
            if (!slot.row || slot.id == id) return slot;
            at = (at + 1) & (slots_.size() - 1);
        }
    }

    std::string name_;
    RowLayout layout_;
    TableOptions options_;
    std::vector<std::string_view> unread_;
    // Pages keep rows, so none is ever moved or freed: the last block holds the table, the others what it
    // was.
    std::vector<std::unique_ptr<std::byte[]>> blocks_;
    std::deque<std::string> texts_;
    std::byte* rows_ = nullptr;
    std::size_t count_ = 0;
    int reports_ = 0;
    std::vector<Slot> slots_{2};  // hashed by id, half of them free or more
    int shift_ = 63;
};

// Rows in the order of the file. Reaching for one that isn't there throws, as a RowRef does.
template <class Row>
class Rows : public std::span<const Row> {
public:
    using std::span<const Row>::span;

    const Row& operator[](std::size_t place) const {
        if (place >= this->size()) throwNoRow();
        return this->data()[place];
    }
    const Row& front() const { return (*this)[0]; }
    const Row& back() const { return (*this)[this->size() - 1]; }
    // After the last one comes the first again.
    const Row& inTurn(std::size_t number) const {
        return (*this)[number % std::max<std::size_t>(this->size(), 1)];
    }
};
template <class Row>
inline constexpr bool std::ranges::enable_borrowed_range<Rows<Row>> = true;

// The rows of all tables. Each thread reads one such set.
class TableSet {
protected:
    static TableSet& current() { return current_ ? *current_ : first(); }

private:
    friend class TableKind;
    friend class SCPool;
    friend class UseTables;

    static TableSet& first();
    inline static constinit thread_local TableSet* current_ = nullptr;

    std::vector<std::unique_ptr<BaseTableSC>> tables_;  // in the order of TableKind::all
};

// What a table is called and looks like. Each SCPool has rows for it.
class TableKind {
public:
    TableKind(std::string_view key, RowLayout (*layout)(), const TableOptions& options)
        : key(key), layout(layout), options(options), number_(all().size()) {
        all().push_back(this);
    }
    TableKind(const TableKind&) = delete;

    static std::vector<const TableKind*>& all() {
        static std::vector<const TableKind*> kinds;
        return kinds;
    }
    BaseTableSC& rows() const { return *TableSet::current().tables_[number_]; }  // that this thread reads

    const std::string_view key;
    RowLayout (*const layout)();
    const TableOptions options;

private:
    std::size_t number_;
};

// The rows of one table, found by id or walked in the order of the file.
template <class Row>
class Table : public TableKind {
public:
    explicit Table(std::string_view key, const TableOptions& options = {})
        : TableKind(key, &layoutOf<Row>, options) {}

    std::size_t size() const { return rows().size(); }
    // The row with this id, or none.
    RowRef<Row> f_GetSC(int id) const { return reinterpret_cast<const Row*>(rows().find(id)); }
    // Those that a cell lists by their ids, "1204;1205;", without any that isn't there.
    std::vector<RowRef<Row>> f_GetListed(std::string_view ids, std::string_view mark = ";") const {
        std::vector<RowRef<Row>> found;
        for (const int id : BaseTools::f_String2ArrayInt(ids, mark))
            if (const auto row = f_GetSC(id); row && id > 0) found.push_back(row);
        return found;
    }
    Rows<Row> f_GetAll() const {
        auto& all = rows();
        return {reinterpret_cast<const Row*>(all.row(0)), all.size()};
    }

    // The rows of one timed event, in a table that has this column.
    std::vector<RowRef<Row>> f_GetSCByEventTimeId(int eventTime) const {
        std::vector<RowRef<Row>> found;
        for (const Row& row : f_GetAll())
            if (row.iEventTime == eventTime) found.push_back(&row);
        return found;
    }
};

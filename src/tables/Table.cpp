/*
 * Turns the raw text of a table into packed rows of bytes and finds them by id. The first call for
 * a row or the count reaches readPieces, which makes room for the waiting pieces and cuts them
 * into records and fields. A field is converted as its column's kind says and written at the
 * column's offset. A record becomes a row only once addRow has entered it in the hash index and
 * raised count_. Records that are empty, too short or repeat an id are reported, up to a limit,
 * and left out.
 */
#include "tables/Table.h"

#include <bit>
#include <cstring>
#include <stdexcept>

#include "engine/Log.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"

namespace {
int readInt(const std::byte* at) {
    int value;
    std::memcpy(&value, at, sizeof value);
    return value;
}
// The id is the first field of every row.
int idOf(const std::byte* row) { return readInt(row); }

// What ends a field and a record.
struct TableMarks {
    static constexpr std::string_view kField = "@,", kRecord = "|";
};
struct ServerListMarks {
    static constexpr std::string_view kField = ",", kRecord = "1#QW";
};

std::string breakLines(std::string_view text) {
    std::string lines(BaseTools::f_NextPart(text, "/n"));
    while (text.data()) lines.append("\n").append(BaseTools::f_NextPart(text, "/n"));
    return lines;
}
}  // namespace

void throwNoRow() { throw std::logic_error("reached for a row that its table lacks"); }

// Walks through a text from field to field and from record to record.
template <class Marks>
class BaseTableSC::Cutter {
public:
    explicit Cutter(std::string_view text) : at_(text.data()), end_(at_ + text.size()) {}

    bool atRecordEnd() const { return at_ == end_ || at(Marks::kRecord); }
    std::string_view field() {
        const char* const begin = at_;
        while (!atRecordEnd() && !at(Marks::kField)) ++at_;
        return {begin, at_};
    }
    // Skips a mark without looking at it, so it may only follow field(), which stops at nothing
    // but a field mark or the record's end.
    bool nextField() { return !atRecordEnd() && (at_ += Marks::kField.size()); }
    bool nextRecord() {
        while (!atRecordEnd()) ++at_;
        return at_ != end_ && (at_ += Marks::kRecord.size());
    }

private:
    bool at(std::string_view mark) const {
        return *at_ == mark[0] && std::string_view(at_, end_).starts_with(mark);
    }

    const char* at_;
    const char* end_;
};

BaseTableSC::BaseTableSC(std::string_view key, RowLayout layout, const TableOptions& options)
    : name_(options.name.empty() ? fmt::format("{}DT", key) : options.name),
      layout_(std::move(layout)),
      options_(options) {}

// The blocks and texts stay, since rows handed out earlier point into them. count_ has to be 0
// before indexRows, which enters count_ rows again.
void BaseTableSC::clear() {
    unread_.clear();
    rows_ = nullptr;
    count_ = 0;
    reports_ = 0;
    indexRows(2);
}

void BaseTableSC::readPieces() {
    makeRoom();
    // Emptied before the reading, so the next call for a row doesn't read the same pieces again.
    for (std::string_view text : std::exchange(unread_, {})) {
        if (options_.isServerList) {
            readRecords(Cutter<ServerListMarks>(text));
        } else if (BaseTools::f_NextPart(text, "1#QW"); text.data()) {
            readRecords(Cutter<TableMarks>(BaseTools::f_NextPart(text, "1#QW")));
        }
    }
}

// For all that could come: a record has a byte or more for each column. Memory that no row fills costs
// nothing.
void BaseTableSC::makeRoom() {
    // With 20 rows kept and a new text of 100 bytes for 10 columns, this is 21 + 11, room for 32
    // rows.
    std::size_t most = count_ + 1;
    for (const std::string_view text : unread_) most += text.size() / layout_.columns.size() + 1;
    blocks_.push_back(std::make_unique_for_overwrite<std::byte[]>(most * layout_.size));
    if (count_) std::memcpy(blocks_.back().get(), rows_, count_ * layout_.size);
    rows_ = blocks_.back().get();
    // The slots still point into the block before, so they are entered anew for the copies.
    indexRows(slots_.size());
}

template <class Marks>
void BaseTableSC::readRecords(Cutter<Marks> text) {
    int record = 0;
    do {
        const bool isEmpty = text.atRecordEnd();
        const std::string fault = isEmpty ? "it is empty" : addRow(text, record);
        if (!fault.empty() && mayReport()) {
            MessageBox::DEBUG("{}{}{}", name_, isEmpty ? options_.texts.empty : options_.texts.failed,
                              record);
            logWarning("{} {}: {}", name_, record, fault);
        }
        ++record;
    } while (text.nextRecord());
}

// Gives the reason why a record makes no row.
template <class Marks>
std::string BaseTableSC::addRow(Cutter<Marks>& text, int record) {
    const std::vector<Column>& columns = layout_.columns;
    // The place after the last row. It isn't counted until the end, so the next record overwrites
    // one that is turned down.
    std::byte* const row = rows_ + count_ * layout_.size;
    std::size_t filled = 0;
    do fill(row, filled++, text.field(), record);
    while (filled < columns.size() && text.nextField());

    const int id = idOf(row);
    const bool isWhole = filled == columns.size();
    if (id < 1 && *options_.texts.badId && (isWhole || !options_.checksIdLast) && mayReport())
        MessageBox::ASSERT("{}", options_.texts.badId);
    if (!isWhole) return fmt::format("it has no {}", columns[filled].name);
    // Not a fault, so nothing is reported. A shownBy of 0 can mean none, because column 0 is the
    // id.
    if (options_.shownBy && readInt(row + columns[options_.shownBy].offset) != 1) return {};

    // Grows before slotOf gives a reference, which new slots would invalidate. The third row needs
    // 6 slots, so 4 become 8: a search for an unknown id ends only at a free slot.
    if (2 * (count_ + 1) > slots_.size()) indexRows(2 * slots_.size());
    Slot& slot = slotOf(id);
    if (slot.row) return fmt::format("the id {} is taken", id);
    slot = {id, row};
    ++count_;
    return {};
}

void BaseTableSC::fill(std::byte* row, std::size_t column, std::string_view field, int record) {
    const auto put = [&](auto value) {
        std::memcpy(row + layout_.columns[column].offset, &value, sizeof value);
    };
    switch (layout_.columns[column].kind) {
        case Column::Int:
            return put(toNumber<int>(field, column, record));
        case Column::Int64:
            return put(toNumber<std::int64_t>(field, column, record));
        case Column::Float:
            return put(toNumber<float>(field, column, record));
        case Column::Text:
            break;
    }
    const bool hasLines =
        options_.linesFrom && column >= options_.linesFrom && field.find("/n") != field.npos;
    // A changed text needs an owner: texts_ is a deque, which doesn't move its strings as it
    // grows. Other fields point into the piece itself.
    put(hasLines ? std::string_view(texts_.emplace_back(breakLines(field))) : field);
}

template <class Number>
Number BaseTableSC::toNumber(std::string_view field, std::size_t column, int record) {
    if (field.empty()) return 0;
    if (const auto number = BaseTools::f_ToNumber<Number>(field)) return *number;
    if (mayReport())
        BaseTools::f_LogBadNumber(field,
                                  fmt::format("{} {} {}", name_, record, layout_.columns[column].name));
    return 0;
}

void BaseTableSC::indexRows(std::size_t slots) {
    slots_.assign(slots, {});
    // The number of slots has to be a power of two: slotOf takes the top bits of a 64-bit product,
    // 3 of them for 8 slots, with a shift of 61.
    shift_ = 64 - std::countr_zero(slots);
    for (std::size_t i = 0; i < count_; ++i) {
        const std::byte* const row = rows_ + i * layout_.size;
        slotOf(idOf(row)) = {idOf(row), row};
    }
}

#include "tables/Table.h"

#include <cstring>

#include "engine/Log.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"

namespace {
constexpr std::string_view kKeyEnd = "1#QW";

bool stands(const char* at, const char* end, std::string_view mark) {
    return at != end && *at == mark[0] && std::string_view(at, end).starts_with(mark);
}

template <class Value>
Value read(const std::byte* at) {
    Value value;
    std::memcpy(&value, at, sizeof value);
    return value;
}

// What stands between the first and the second end of a key.
std::span<char> behindKey(std::span<char> piece) {
    const std::string_view text(piece.data(), piece.size());
    const std::size_t key = text.find(kKeyEnd);
    if (key == text.npos) return {};
    const std::string_view records = text.substr(key + kKeyEnd.size());
    return piece.subspan(key + kKeyEnd.size(), std::min(records.size(), records.find(kKeyEnd)));
}

// Writes a line feed for every "/n". The text only gets shorter, so it stays in its place.
std::string_view breakLines(std::span<char> text) {
    const char* const end = text.data() + text.size();
    char* out = text.data();
    for (const char* at = out; at != end; ++at) {
        const bool isBreak = stands(at, end, "/n");
        *out++ = isBreak ? '\n' : *at;
        at += isBreak;
    }
    return {text.data(), out};
}
}  // namespace

BaseTableSC::BaseTableSC(Registry& registry, std::string_view key, RowLayout layout,
                         const TableOptions& options)
    : name_(options.name.empty() ? fmt::format("{}DT", key) : options.name),
      layout_(std::move(layout)),
      options_(options) {
    registry.emplace(key, this);
}

void BaseTableSC::clear() {
    rows_ = nullptr;
    count_ = 0;
    slots_.clear();
}

void BaseTableSC::f_LoadSCForData(std::span<char> piece) {
    const std::span<char> records = options_.hasKey ? behindKey(piece) : piece;
    makeRoom(records.size());
    char* const end = records.data() + records.size();
    char* field = records.data();
    Fields fields;
    int record = 0;
    for (char* at = field;; ++at) {
        const bool endsRecord = at == end || stands(at, end, options_.recordEnd);
        if (!endsRecord && !stands(at, end, options_.fieldEnd)) continue;
        fields.emplace_back(field, at);
        field = at + (endsRecord ? options_.recordEnd : options_.fieldEnd).size();
        if (endsRecord) {
            if (fields.size() == 1 && fields[0].empty())
                MessageBox::DEBUG("{}{}{}", name_, options_.texts.empty, record);
            else if (!addRow(fields, record))
                MessageBox::DEBUG("{}{}{}", name_, options_.texts.failed, record);
            fields.clear();
            ++record;
        }
        if (at == end) return;
        at = field - 1;
    }
}

// A record takes two bytes or more for each column, and memory that no row fills costs nothing.
void BaseTableSC::makeRoom(std::size_t textSize) {
    const std::size_t most = count_ + textSize / (2 * layout_.columns.size()) + 1;
    blocks_.push_back(std::make_unique_for_overwrite<std::byte[]>(most * layout_.size));
    if (count_) std::memcpy(blocks_.back().get(), rows_, count_ * layout_.size);
    rows_ = blocks_.back().get();
}

// Gives false for a record that makes no row.
bool BaseTableSC::addRow(const Fields& fields, int record) {
    const std::vector<Column>& columns = layout_.columns;
    const std::size_t given = std::min(fields.size(), columns.size());
    const bool isShort = given < columns.size();
    std::byte* const row = rows_ + count_ * layout_.size;
    for (std::size_t i = 0; i < given; ++i) fill(row, i, fields[i], record);

    const int id = read<int>(row);
    if (id < 1 && *options_.texts.badId && !(isShort && options_.checksIdLast))
        MessageBox::ASSERT("{}", options_.texts.badId);
    if (isShort) {
        logWarning("{} record {} has no {}", name_, record, columns[given].name);
        return false;
    }
    if (options_.shownBy && read<int>(row + columns[options_.shownBy].offset) != 1) return true;

    if (2 * count_ >= slots_.size()) growSlots();
    std::uint32_t& slot = slots_[slotOf(id)];
    if (slot) {
        logWarning("{} record {} has the id {} again", name_, record, id);
        return false;
    }
    slot = ++count_;
    return true;
}

void BaseTableSC::fill(std::byte* row, std::size_t column, std::span<char> field, int record) const {
    const auto put = [at = row + layout_.columns[column].offset](auto value) {
        std::memcpy(at, &value, sizeof value);
    };
    const std::string_view text(field.data(), field.size());
    switch (layout_.columns[column].kind) {
        case Column::Int:
            return put(toNumber<int>(text, column, record));
        case Column::Int64:
            return put(toNumber<std::int64_t>(text, column, record));
        case Column::Float:
            return put(toNumber<float>(text, column, record));
        case Column::Text:
            return put(options_.linesFrom && column >= options_.linesFrom ? breakLines(field) : text);
    }
}

template <class Number>
Number BaseTableSC::toNumber(std::string_view field, std::size_t column, int record) const {
    if (field.empty()) return 0;
    if (const auto number = BaseTools::f_ToNumber<Number>(field)) return *number;
    BaseTools::f_LogBadNumber(field, fmt::format("{} {} {}", name_, record, layout_.columns[column].name));
    return 0;
}

const std::byte* BaseTableSC::find(int id) const {
    if (!count_) return nullptr;
    const std::uint32_t slot = slots_[slotOf(id)];
    return slot ? row(slot - 1) : nullptr;
}

// The slot that holds the id, or the free one where it belongs.
std::size_t BaseTableSC::slotOf(int id) const {
    std::size_t slot = static_cast<std::uint32_t>(id) * 0x9E3779B97F4A7C15 >> 32;
    while (true) {
        slot &= slots_.size() - 1;
        if (!slots_[slot] || read<int>(row(slots_[slot] - 1)) == id) return slot;
        ++slot;
    }
}

void BaseTableSC::growSlots() {
    slots_.assign(std::max<std::size_t>(16, 2 * slots_.size()), 0);
    for (std::uint32_t i = 0; i < count_; ++i) slots_[slotOf(read<int>(row(i)))] = i + 1;
}

#include "tools/TableSource.h"

#include <fmt/format.h>

#include <fstream>
#include <map>
#include <random>
#include <set>

#include "engine/WallClock.h"
#include "framework/net/ZipTools.h"
#include "framework/util/BaseTools.h"
#include "tables/SCPool.h"

namespace {
using Cells = std::vector<std::string>;

// The file of one table while it is read.
class Sheet {
public:
    Sheet(const std::filesystem::path& file, const std::vector<Column>& columns,
          std::vector<std::string>& faults, int today)
        : name_(file.filename().string()), in_(file), columns_(columns), faults_(faults), today_(today) {}

    // The records as they stand in the table file.
    std::string pack() {
        std::string text;
        if (nextLine()) checkNames(cells());
        while (nextLine()) {
            const Cells row = cells();
            if (!isSound(row)) continue;
            if (!text.empty()) text += '|';
            text += fmt::format("{}", fmt::join(row, "@,"));
        }
        return text;
    }

private:
    bool nextLine() {
        while (std::getline(in_, line_)) {
            ++number_;
            if (line_.ends_with('\r')) line_.pop_back();
            if (!line_.starts_with('#') && line_.find_first_not_of("\t ") != line_.npos) return true;
        }
        return false;
    }

    Cells cells() const {
        Cells cells;
        for (std::string_view rest = line_; rest.data();) {
            const auto cell = BaseTools::f_NextPart(rest, "\t");
            cells.push_back(dateIn(cell).value_or(std::string(cell)));
        }
        return cells;
    }
    std::optional<std::string> dateIn(std::string_view cell) const {
        constexpr std::string_view kToday = "today+";
        if (!cell.starts_with(kToday)) return {};
        cell.remove_prefix(kToday.size());
        const auto days = BaseTools::f_ToNumber<int>(BaseTools::f_NextPart(cell, ";"));
        if (!days) return {};
        const auto time = (std::int64_t{today_} + *days) * BaseTools::kDay;
        const auto date = BaseTools::time_t2DateTime(time);
        return cell.data() ? fmt::format("{};{};{};{}", date.year, date.month, date.day, cell)
                           : std::to_string(BaseTools::f_GetDate(time));
    }

    // Inside an array or a group, the struct has names of its own.
    void checkNames(const Cells& names) {
        if (!hasAllColumns(names)) return;
        for (std::size_t i = 0; i < names.size(); ++i) {
            const std::string& field = columns_[i].name;
            if (names[i] != field && field.find_first_of("[.") == field.npos)
                blame(i, fmt::format("{} stands where {} belongs", names[i], field));
        }
    }

    bool isSound(const Cells& row) {
        if (!hasAllColumns(row)) return false;
        const std::size_t faultsBefore = faults_.size();
        for (std::size_t i = 0; i < row.size(); ++i) {
            for (const std::string_view mark : {"@,", "|", "1#QW", "#1SD#"})
                if (row[i].find(mark) != row[i].npos) blame(i, fmt::format("{} can't stand in a cell", mark));
            if (!row[i].empty() && !isOf(columns_[i].kind, row[i]))
                blame(i, fmt::format("{} is no number", row[i]));
        }
        if (!ids_.emplace(row[0]).second) blame(0, fmt::format("{} is there already", row[0]));
        return faults_.size() == faultsBefore;
    }

    bool hasAllColumns(const Cells& cells) {
        if (cells.size() == columns_.size()) return true;
        blame(std::min(cells.size(), columns_.size()),
              fmt::format("{} cells for {} columns", cells.size(), columns_.size()));
        return false;
    }

    static bool isOf(Column::Kind kind, std::string_view cell) {
        switch (kind) {
            case Column::Int:
                return BaseTools::f_ToNumber<int>(cell).has_value();
            case Column::Int64:
                return BaseTools::f_ToNumber<std::int64_t>(cell).has_value();
            case Column::Float:
                return BaseTools::f_ToNumber<float>(cell).has_value();
            default:
                return true;
        }
    }

    void blame(std::size_t column, const std::string& why) {
        faults_.push_back(fmt::format("{}:{}:{}: {}", name_, number_, column + 1, why));
    }

    std::string name_;
    std::ifstream in_;
    const std::vector<Column>& columns_;
    std::vector<std::string>& faults_;
    int today_;
    std::string line_;
    int number_ = 0;
    std::set<std::string, std::less<>> ids_;
};
}  // namespace

std::string packTables(const std::filesystem::path& folder, std::vector<std::string>& faults,
                       std::optional<int> today) {
    const SCPool pool;
    const int from = today.value_or(BaseTools::f_GetTotalDaysByTime(WallClock::time()));
    std::string text;
    for (const std::filesystem::path& file :
         std::set<std::filesystem::path>(std::filesystem::directory_iterator(folder), {})) {
        const std::string key = file.stem().string();
        const auto table = pool.registry().find(key);
        if (table == pool.registry().end()) {
            faults.push_back(file.filename().string() + ": the game has no such table");
            continue;
        }
        if (!text.empty()) text += "#1SD#";
        text += key + "1#QW" + Sheet(file, table->second->columns(), faults, from).pack();
    }
    return ZipTools::zqCompress(text);
}

std::filesystem::path contentFolder() { return CONTENT_FOLDER; }

const std::string& sampleTables() {
    static const auto& packed = sampleTablesFrom(BaseTools::f_GetTotalDaysByTime(WallClock::time()));
    return packed;
}
const std::string& sampleTablesFrom(int firstDay) {
    static std::map<int, std::string> packed;
    auto& tables = packed[firstDay];
    std::vector<std::string> faults;
    if (tables.empty()) tables = packTables(contentFolder() / "tables", faults, firstDay);
    return tables;
}

std::string tablesWithGaps(int oneIn, unsigned seed) {
    std::mt19937 random(seed);
    const auto whole = ZipTools::zqUnCompress(sampleTables());
    std::string text;
    for (std::string_view rest = whole; rest.data();) {
        const auto record = BaseTools::f_NextPart(rest, "|");
        const bool isInside = record.find("1#QW") == record.npos;  // of a table
        if (!isInside || random() % static_cast<unsigned>(oneIn)) text.append(record).append("|");
    }
    return ZipTools::zqCompress(text);
}

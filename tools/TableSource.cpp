/*
 * Turns a folder of sheets into one compressed text and lists what had to be left out. packTables
 * gives each sheet that the pool knows to a Packer of its own, which checks the header once and
 * then takes row after row through dates, checks and joining. A fault in a row costs that row, one
 * in the header all rows of the table, but a text comes back regardless, so callers learn of
 * trouble from the fault list alone. The sample functions keep one packed text for each first day,
 * which tablesWithGaps thins out.
 */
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
#include "tools/Sheet.h"

namespace {
// Packs one table, and names what the game would misread.
class Packer {
public:
    Packer(const std::filesystem::path& file, const std::vector<Column>& columns,
           std::vector<std::string>& faults, int today)
        : sheet_(file), columns_(columns), faults_(faults), today_(today) {}

    // The records as they stand in the table file.
    std::string pack() {
        std::string text;
        if (!sheet_.fault().empty()) faults_.push_back(sheet_.fault());
        if (!sheet_.fault().empty() || !areColumnsRight()) return text;
        while (sheet_.next()) {
            auto row = sheet_.cells();
            // Dates come before the checks, so that what is checked is what gets packed. A
            // "today+x" stays as it is and then fails in a number column.
            for (auto& cell : row) cell = dateIn(cell).value_or(cell);
            if (!isSound(row)) continue;
            if (!text.empty()) text += '|';
            text += fmt::format("{}", fmt::join(row, "@,"));
        }
        return text;
    }

private:
    // With today_ at 100, "today+3;0;0;0" leaves "0;0;0" in cell once the 3 is taken, and gives
    // the date of day 103 with ";0;0;0" behind it. After a plain "today+3" cell has no data left,
    // and the date becomes a single number.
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
    bool areColumnsRight() {
        const auto& names = sheet_.columns();
        // The list is shared by all tables and may hold faults already, so only its growth tells
        // about this one.
        const std::size_t faultsBefore = faults_.size();
        if (!hasAllColumns(names)) return false;
        for (std::size_t i = 0; i < names.size(); ++i) {
            const std::string& field = columns_[i].name;
            if (names[i] != field && field.find_first_of("[.") == field.npos)
                blame(i, fmt::format("{} belongs here", field));
        }
        return faults_.size() == faultsBefore;
    }

    // The marks divide cells, rows and tables in the packed text, so one inside a cell would split
    // it. An empty cell passes for a number except in the first column, where it counts as 0 and
    // is refused.
    bool isSound(const std::vector<std::string>& row) {
        if (!hasAllColumns(row)) return false;
        const std::size_t faultsBefore = faults_.size();
        for (std::size_t i = 0; i < row.size(); ++i) {
            for (const std::string_view mark : {"@,", "|", "1#QW", "#1SD#"})
                if (row[i].find(mark) != row[i].npos) blame(i, fmt::format("{} can't stand in a cell", mark));
            if (!row[i].empty() && !isOf(columns_[i].kind, row[i]))
                blame(i, fmt::format("{} is no number", row[i]));
        }
        // A number is taken even if its row fails for another reason, so a later row with the same
        // one is refused too.
        if (const int id = BaseTools::f_ToNumber<int>(row[0]).value_or(0); id < 1)
            blame(0, "a row has a number of its own, from 1 on");
        else if (!ids_.insert(id).second)
            blame(0, fmt::format("{} is there already", id));
        return faults_.size() == faultsBefore;
    }

    // Must come before cells are paired with columns_ by index. With 5 cells for 7 columns the
    // blame falls on index 5, the first without a partner.
    bool hasAllColumns(const std::vector<std::string>& cells) {
        if (cells.size() == columns_.size()) return true;
        blame(std::min(cells.size(), columns_.size()),
              fmt::format("there are {} cells in place of {}, with tabs between them", cells.size(),
                          columns_.size()));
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

    void blame(std::size_t column, const std::string& why) { faults_.push_back(sheet_.place(column) + why); }

    Sheet sheet_;
    const std::vector<Column>& columns_;
    std::vector<std::string>& faults_;
    int today_;
    std::set<int> ids_;
};
}  // namespace

std::string packTables(const std::filesystem::path& folder, std::vector<std::string>& faults,
                       std::optional<int> today) {
    const SCPool pool;
    const int from = today.value_or(BaseTools::f_GetTotalDaysByTime(WallClock::time()));
    // Struck off as their files turn up; what remains is reported. Server lists are kept out, so a
    // file named like one counts as unknown.
    std::map<std::string_view, const BaseTableSC*> missing;
    for (const auto& [key, table] : pool.registry())
        if (!table->options().isServerList) missing.emplace(key, table);
    std::string text;
    // A directory yields its files in no fixed order; the set sorts them, which keeps the order of
    // the tables steady.
    for (const std::filesystem::path& file :
         std::set<std::filesystem::path>(std::filesystem::directory_iterator(folder), {})) {
        const std::string name = file.filename().string(), key = file.stem().string();
        if (name.starts_with('.')) continue;
        const auto table = missing.find(key);
        if (file.extension() != ".tsv") {
            faults.push_back(name + ": the tables here end with .tsv, and nothing else belongs to them");
        } else if (table == missing.end()) {
            faults.push_back(name + ": the game has no such table");
        } else {
            if (!text.empty()) text += "#1SD#";
            // Two tables give "A1#QW1@,x|2@,y#1SD#B1#QW1@,z". One whose sheet fails keeps its name
            // without rows and isn't reported as missing as well.
            text += key + "1#QW" + Packer(file, table->second->columns(), faults, from).pack();
            missing.erase(table);
        }
    }
    for (const auto& [key, _] : missing)
        faults.push_back(fmt::format("{}.tsv is missing. An empty table still has its first line", key));
    return ZipTools::zqCompress(text);
}

std::filesystem::path contentFolder() { return CONTENT_FOLDER; }

const std::string& sampleTables() {
    // The first call settles the day for the whole run, even past midnight. The reference stays
    // good because a std::map doesn't move its entries when others join.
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

// oneIn must be at least 1, as it divides; 1 drops every row that may go. The same seed and day
// give the same gaps.
std::string tablesWithGaps(int oneIn, unsigned seed) {
    std::mt19937 random(seed);
    const auto whole = ZipTools::zqUnCompress(sampleTables());
    std::string text;
    for (std::string_view rest = whole; rest.data();) {
        const auto record = BaseTools::f_NextPart(rest, "|");
        // Splitting at "|" alone leaves "3@,z#1SD#B1#QW1@,u" in one piece: the last row of a
        // table, the next one's name and its first row. Such a piece is kept, or a whole table
        // would lose its name.
        const bool isInside = record.find("1#QW") == record.npos;  // of a table
        if (!isInside || random() % static_cast<unsigned>(oneIn)) text.append(record).append("|");
    }
    return ZipTools::zqCompress(text);
}

/*
 * Reads a table from one file, which it holds in memory whole, and hands out its rows one at a
 * time. The constructor takes the first row that counts as the names of the columns, so next()
 * goes on with the data. A file that can't be read is treated as an empty one and leaves a fault.
 */
#include "tools/Sheet.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/Storage.h"
#include "engine/Text.h"
#include "framework/util/BaseTools.h"

namespace {
// Spreadsheets put quotes around a cell that has some or a comma, and write its own ones twice.
std::string unquoted(std::string_view cell) {
    if (cell.size() < 2 || !cell.starts_with('"') || !cell.ends_with('"')) return std::string(cell);
    std::string text;
    for (std::size_t at = 1; at + 1 < cell.size(); ++at) {
        text += cell[at];
        at += cell.substr(at, 2) == "\"\"";
    }
    return text;
}
}  // namespace

Sheet::Sheet(const std::filesystem::path& file) : name_(file.filename().string()) {
    const auto bytes = readFile(file).value_or("");
    if (const auto text = textIn(bytes))
        rest_ = text_ = *text;
    else
        fault_ = name_ + ": it isn't written in UTF-8, which spreadsheets offer as they save a text";
    if (next())
        columns_ = cells_;
    else if (fault_.empty())
        fault_ = name_ + ": it is empty, without even a first line that names the columns";
}

bool Sheet::next() {
    while (!rest_.empty()) {
        auto line = BaseTools::f_NextPart(rest_, "\n");
        // Lines that are skipped count too, so that place() gives the number an editor shows.
        ++line_;
        if (line.ends_with('\r')) line.remove_suffix(1);
        if (line.find_first_not_of("\t ") == line.npos || line.starts_with('#') || line.starts_with("\"#"))
            continue;
        // The loop stops at a null view and not at an empty one, so an empty cell keeps its place
        // in the row.
        cells_.clear();
        while (line.data()) cells_.push_back(unquoted(BaseTools::f_NextPart(line, "\t")));
        return true;
    }
    return false;
}

std::string Sheet::place(std::size_t column) const {
    const auto name = column < columns_.size() ? columns_[column] : fmt::format("cell {}", column + 1);
    return fmt::format("{}:{}: {}: ", name_, line_, name);
}

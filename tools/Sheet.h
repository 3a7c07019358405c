#pragma once
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

// One table as people write it: rows of cells with tabs between them, below a first line that names the
// columns. Blank lines and lines that begin with # don't count.
class Sheet {
public:
    explicit Sheet(const std::filesystem::path& file);
    Sheet(const Sheet&) = delete;

    // What keeps the whole file from being read, or nothing.
    const std::string& fault() const { return fault_; }
    const std::vector<std::string>& columns() const { return columns_; }

    bool next();  // goes on to the next row
    const std::vector<std::string>& cells() const { return cells_; }
    // "Card.tsv:12: iEvolveId: ", for what is to be said of a cell of this row.
    std::string place(std::size_t column) const;

private:
    std::string name_, text_, fault_;
    std::string_view rest_;
    int line_ = 0;
    std::vector<std::string> columns_, cells_;
};

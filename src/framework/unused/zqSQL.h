#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <variant>
#include <vector>

struct sqlite3;

// A small database in a file. Values go in as parameters, marked "?" in the statement, and never as part of
// its text. What the database refuses is thrown as std::runtime_error.
class zqSQL {
public:
    using Parameter = std::variant<std::nullptr_t, std::int64_t, double, std::string>;
    using Parameters = std::vector<Parameter>;
    using Row = std::vector<std::string>;

    // Opens the file, or makes it.
    explicit zqSQL(const std::string& file);

    void CreateTable(const std::string& name, const std::vector<std::string>& columns,
                     const std::vector<std::string>& colType);
    std::vector<Row> ExecuteQuery(const std::string& sqlQuery, const Parameters& values = {});
    // The first number of the last row, or 0 when there is none.
    int ExecuteSelectNum(const std::string& sqlQuery, const Parameters& values = {});
    // Gives how many rows it changed.
    int ExecuteSQL(const std::string& sqlQuery, const Parameters& values = {});

private:
    std::unique_ptr<sqlite3, int (*)(sqlite3*)> connection_;
};

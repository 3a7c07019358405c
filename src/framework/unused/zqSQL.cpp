/*
 * Wraps one SQLite connection that lives as long as the object. Tables, numbers and changes all go
 * through ExecuteQuery, which prepares exactly one statement, binds the values in their order,
 * steps to the end and gives the rows as text. When SQLite fails to prepare or to step, the
 * connection's last message is thrown.
 */
#include "framework/unused/zqSQL.h"

#include <fmt/format.h>
#include <sqlite3.h>

#include <stdexcept>

#include "framework/util/zqMath.h"

namespace {
using Statement = std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)>;

void bind(sqlite3_stmt* statement, int place, const zqSQL::Parameter& value) {
    // A null matches no branch, so its place stays unbound, which SQLite reads as NULL. Places
    // count from 1. SQLITE_TRANSIENT makes SQLite copy the text.
    if (const auto* number = std::get_if<std::int64_t>(&value))
        sqlite3_bind_int64(statement, place, *number);
    else if (const auto* fraction = std::get_if<double>(&value))
        sqlite3_bind_double(statement, place, *fraction);
    else if (const auto* text = std::get_if<std::string>(&value))
        sqlite3_bind_text(statement, place, text->data(), static_cast<int>(text->size()), SQLITE_TRANSIENT);
}

std::string quoted(std::string name) {
    // A quote inside a name is doubled: a"b becomes "a""b". The step of 2 passes the pair, or the
    // same quote would be found forever.
    for (std::size_t at = 0; (at = name.find('"', at)) != std::string::npos; at += 2) name.insert(at, 1, '"');
    return '"' + name + '"';
}
}  // namespace

zqSQL::zqSQL(const std::string& file) : connection_(nullptr, sqlite3_close) {
    sqlite3* opened = nullptr;
    const int result = sqlite3_open(file.c_str(), &opened);
    // SQLite may give a handle even when opening fails, so it is owned before the check and closed
    // when the constructor throws.
    connection_.reset(opened);
    if (result != SQLITE_OK) throw std::runtime_error(fmt::format("{}: {}", file, sqlite3_errstr(result)));
}

void zqSQL::CreateTable(const std::string& name, const std::vector<std::string>& columns,
                        const std::vector<std::string>& colType) {
    if (columns.size() != colType.size()) throw std::runtime_error("columns.Length != colType.Length");
    std::string list;
    for (std::size_t i = 0; i < columns.size(); ++i)
        list += fmt::format("{}{} {}", i ? ", " : "", quoted(columns[i]), colType[i]);
    ExecuteQuery(fmt::format("CREATE TABLE {} ({})", quoted(name), list));
}

std::vector<zqSQL::Row> zqSQL::ExecuteQuery(const std::string& sqlQuery, const Parameters& values) {
    const auto check = [this](bool done) {
        if (!done) throw std::runtime_error(sqlite3_errmsg(connection_.get()));
    };
    const char* rest = sqlQuery.c_str();
    const auto prepareNext = [&] {
        sqlite3_stmt* next = nullptr;
        // Moves `rest` behind the statement just compiled.
        check(sqlite3_prepare_v2(connection_.get(), rest, -1, &next, &rest) == SQLITE_OK);
        return Statement(next, sqlite3_finalize);
    };
    const auto statement = prepareNext();
    // Runs before the first step, so a text with two statements changes nothing.
    while (*rest)  // blanks and comments are none
        if (prepareNext()) throw std::runtime_error("more than one statement");
    auto* const prepared = statement.get();
    for (std::size_t i = 0; i < values.size(); ++i) bind(prepared, static_cast<int>(i) + 1, values[i]);

    std::vector<Row> rows;
    int result;
    while ((result = sqlite3_step(prepared)) == SQLITE_ROW) {
        auto& row = rows.emplace_back();
        for (int column = 0; column < sqlite3_column_count(prepared); ++column) {
            // The text is fetched before its length, so that the length is that of the UTF-8 form.
            // NULL becomes an empty text.
            const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(prepared, column));
            row.emplace_back(text ? text : "", sqlite3_column_bytes(prepared, column));
        }
    }
    check(result == SQLITE_DONE);
    return rows;
}

int zqSQL::ExecuteSelectNum(const std::string& sqlQuery, const Parameters& values) {
    const auto rows = ExecuteQuery(sqlQuery, values);
    return rows.empty() ? 0 : zqMath::atoi(rows.back().front());
}

int zqSQL::ExecuteSQL(const std::string& sqlQuery, const Parameters& values) {
    // The total counts from the opening of the connection, so the difference belongs to this call,
    // and a plain SELECT gives 0.
    const int before = sqlite3_total_changes(connection_.get());
    ExecuteQuery(sqlQuery, values);
    return sqlite3_total_changes(connection_.get()) - before;
}

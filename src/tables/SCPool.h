#pragma once
#include <deque>
#include <string>
#include <unordered_map>

#include "tables/Table.h"

// The rows of all static tables, as a table file fills them. Who reads a table includes the header that its
// rows stand in, and needs nothing of this.
class SCPool : public TableSet {
public:
    using Registry = std::unordered_map<std::string_view, BaseTableSC*>;

    SCPool();
    SCPool(const SCPool&) = delete;
    // The one that this thread reads.
    static SCPool& GetInstance() { return static_cast<SCPool&>(current()); }

    // Reads the whole table file. Throws when it is damaged, and leaves the tables as they were.
    void f_LoadSC(std::string_view bData);
    bool f_CheckLoadSuc() const { return _bLoadSuc; }

    const Registry& registry() const { return _dicSC; }

private:
    Registry _dicSC;
    bool _bLoadSuc = false;
    std::deque<std::string> texts_;  // what the rows point into, those of earlier loads too
};

// Lets this thread read other tables meanwhile: a server in the game's process has its own.
class UseTables {
public:
    explicit UseTables(SCPool& others);
    UseTables(const UseTables&) = delete;
    ~UseTables();

private:
    TableSet* before_;
};

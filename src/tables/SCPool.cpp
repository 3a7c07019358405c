/*
 * Builds a table for each registered kind, then fills them from one compressed file, cut into
 * pieces that each start with their table's key. The rows point into the unpacked text, so the
 * pool keeps it. UseTables swaps the pointer to the current set and puts it back.
 */
#include "tables/SCPool.h"

#include <utility>

#include "engine/Log.h"
#include "framework/net/ZipTools.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"
#include "tables/ActivityTables.h"
#include "tables/ChallengeTables.h"
#include "tables/DungeonTables.h"
#include "tables/EquipTables.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/GuildTables.h"
#include "tables/HeroTables.h"
#include "tables/PvpTables.h"
#include "tables/RowLayout.h"
#include "tables/ShopTables.h"
#include "tables/SkillTables.h"
#include "tables/TaskTables.h"

SCPool::SCPool() {
    for (const auto* kind : TableKind::all()) {
        tables_.push_back(std::make_unique<BaseTableSC>(kind->key, kind->layout(), kind->options));
        _dicSC.emplace(kind->key, tables_.back().get());
    }
}

void SCPool::f_LoadSC(std::string_view bData) {
    // Stays false if loading throws, even when the old rows are still there.
    _bLoadSuc = false;
    MessageBox::DEBUG("Chuyển đổi lệnh");
    std::string file = ZipTools::zqUnCompress(bData);
    if (file.empty() || file.ends_with('\0'))
        throw std::runtime_error("the table file holds less than it should");

    // Clearing waits until the check has passed, so a file rejected there costs no rows.
    for (const auto& table : tables_)
        if (!table->options().isServerList) table->clear();
    std::string_view text = texts_.emplace_back(std::move(file));
    int unknown = 0;
    while (text.data()) {
        const std::string_view piece = BaseTools::f_NextPart(text, "#1SD#");
        // Without the mark, find gives npos and the whole piece becomes the key.
        const std::string_view key = piece.substr(0, piece.find("1#QW"));
        if (const auto table = _dicSC.find(key); table != _dicSC.end())
            table->second->f_LoadSCForData(piece);
        else if (++unknown <= 100)
            logInfo("{} bảng dữ liệu không được sử dụng", key);
    }
    _bLoadSuc = true;
    MessageBox::DEBUG("Chuyển đổi lệnh thành công");
}

TableSet& TableSet::first() {
    static SCPool hub;
    return *(current_ = &hub);
}

// Nested uses must end in reverse order, since each restores the set it found.
UseTables::UseTables(SCPool& others) : before_(std::exchange(TableSet::current_, &others)) {}
UseTables::~UseTables() { TableSet::current_ = before_; }

#include "tables/SCPool.h"

#include "engine/Log.h"
#include "framework/net/ZipTools.h"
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

namespace {
constexpr std::string_view kTableEnd = "#1SD#", kKeyEnd = "1#QW";
}

SCPool::SCPool() = default;

void SCPool::f_LoadSC(std::string_view bData) {
    _bLoadSuc = false;
    MessageBox::DEBUG("Chuyển đổi lệnh");
    std::string file = ZipTools::zqUnCompress(bData);
    if (file.ends_with('\0')) throw std::runtime_error("the table file holds less than it announces");

    for (const auto& [key, table] : _dicSC)
        if (table != &m_ServerInforSC) table->clear();
    std::span<char> rest = texts_.emplace_back(std::move(file));
    while (true) {
        const std::string_view text(rest.data(), rest.size());
        const std::size_t end = std::min(text.size(), text.find(kTableEnd));
        loadTable(rest.first(end));
        if (end == text.size()) break;
        rest = rest.subspan(end + kTableEnd.size());
    }
    _bLoadSuc = true;
    MessageBox::DEBUG("Chuyển đổi lệnh thành công");
}

void SCPool::loadTable(std::span<char> piece) {
    const std::string_view text(piece.data(), piece.size());
    const std::string_view key = text.substr(0, text.find(kKeyEnd));
    const auto table = _dicSC.find(key);
    if (table == _dicSC.end()) return logInfo("{} bảng dữ liệu không được sử dụng", key);
    table->second->f_LoadSCForData(piece);
}

SCPool& tables() {
    static SCPool hub;
    return hub;
}

#pragma once
#include "tables/Table.h"

// The tables that can do more than give a row by its id.

// The game servers, as the version file lists them.
struct ServerInforSC : Table<struct ServerInforDT> {
    using Table::Table;
    void f_LoadSCForData(std::string text) { BaseTableSC::f_LoadSCForData(keep(std::move(text))); }
    // One of its texts, by the id that the records of players carry. Nobody's is empty.
    std::string_view f_GetText(int iServerId, std::string_view ServerInforDT::*text);
    // Adds a server under test to the list, once.
    void f_LoadDebugServerData(const std::string& address, int port);
};

struct AFKConfigSC : Table<struct AFKConfigDT> {
    using Table::Table;
    // The last row up to the level, or null below the first.
    RowRef<AFKConfigDT> f_GetSCByLevel(int level);
};

struct BattlePassRankingSC : Table<struct BattlePassRankingDT> {
    using Table::Table;
    RowRef<BattlePassRankingDT> GetAwardDTByRank(int rank);
};

struct RankingPowerAwardSC : Table<struct RankingPowerAwardDT> {
    using Table::Table;
    RowRef<RankingPowerAwardDT> GetAwardDTByRank(int eventTime, int rank);
};

struct MagicSC : Table<struct MagicDT> {
    using Table::Table;
    // The four skills of a hero, null where he has none.
    std::array<RowRef<MagicDT>, 4> m_aMagicDT(const struct CardDT& card);
};

struct SetEquipSC : Table<struct SetEquipDT> {
    using Table::Table;
    // The first set that the piece belongs to, or null.
    RowRef<SetEquipDT> f_GetSCByEquipId(int equipId);
};

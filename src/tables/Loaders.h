#pragma once
#include "tables/Table.h"

// The tables that can do more than give a row by its id.

// The game servers, as the version file lists them.
struct ServerInforSC : Table<struct ServerInforDT> {
    using Table::Table;
    // One of its texts, by the id that the records of players carry. Nobody's is empty.
    std::string_view f_GetText(int iServerId, std::string_view ServerInforDT::*text) const;
    // Adds a server under test to the list, once.
    void f_LoadDebugServerData(const std::string& address, int port) const;
};

struct AFKConfigSC : Table<struct AFKConfigDT> {
    using Table::Table;
    // The last row up to the level, or null below the first.
    RowRef<AFKConfigDT> f_GetSCByLevel(int level) const;
};

struct BattlePassRankingSC : Table<struct BattlePassRankingDT> {
    using Table::Table;
    RowRef<BattlePassRankingDT> GetAwardDTByRank(int rank) const;
};

struct RankingPowerAwardSC : Table<struct RankingPowerAwardDT> {
    using Table::Table;
    RowRef<RankingPowerAwardDT> GetAwardDTByRank(int eventTime, int rank) const;
};

struct MagicSC : Table<struct MagicDT> {
    using Table::Table;
    // The four skills of a hero, null where he has none.
    std::array<RowRef<MagicDT>, 4> m_aMagicDT(const struct CardDT& card) const;
};

struct SetEquipSC : Table<struct SetEquipDT> {
    using Table::Table;
    // The first set that the piece belongs to, or null.
    RowRef<SetEquipDT> f_GetSCByEquipId(int equipId) const;
};

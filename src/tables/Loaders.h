#pragma once
#include <deque>

#include "tables/Table.h"

// The tables that can do more than give a row by its id.

// The game servers, as the version file lists them.
class ServerInforSC : public Table<struct ServerInforDT> {
public:
    using Table::Table;
    void f_LoadSCForData(std::string text);
    // Adds a server under test to the list, once.
    void f_LoadDebugServerData(const std::string& address, int port);

private:
    std::deque<std::string> texts_;  // the rows point into them
};

struct AFKConfigSC : Table<struct AFKConfigDT> {
    using Table::Table;
    // The last row up to the level, or null below the first.
    const AFKConfigDT* f_GetSCByLevel(int level) const;
};

struct BattlePassRankingSC : Table<struct BattlePassRankingDT> {
    using Table::Table;
    const BattlePassRankingDT* GetAwardDTByRank(int rank) const;
};

struct RankingPowerAwardSC : Table<struct RankingPowerAwardDT> {
    using Table::Table;
    const RankingPowerAwardDT* GetAwardDTByRank(int eventTime, int rank) const;
};

struct SetEquipSC : Table<struct SetEquipDT> {
    using Table::Table;
    // The first set that the piece belongs to, or null.
    const SetEquipDT* f_GetSCByEquipId(int equipId) const;
};

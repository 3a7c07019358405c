/*
 * Finds rows by something other than their own id, such as a level, a rank or a piece of
 * equipment. The scans run from the front of a table, so row order decides when several rows fit.
 * One method adds a row instead.
 */
#include "tables/Loaders.h"

#include <fmt/format.h>

#include <algorithm>

#include "framework/util/BaseTools.h"
#include "tables/DungeonTables.h"
#include "tables/EquipTables.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "tables/SkillTables.h"

std::string_view ServerInforSC::f_GetText(int iServerId, std::string_view ServerInforDT::*text) const {
    const auto servers = f_GetAll();
    const auto found = std::ranges::find(servers, iServerId, &ServerInforDT::iServerId);
    return found == servers.end() ? "" : (*found).*text;
}

void ServerInforSC::f_LoadDebugServerData(const std::string& address, int port) const {
    constexpr int kId = 100;
    // Row 100 itself is the guard: once it exists, another call changes nothing, even with a
    // different address.
    if (!f_GetSC(kId))
        rows().f_LoadText(fmt::format("{0},Server test nội bộ,L1,{1},{2},{0},2,,", kId, address, port));
}

RowRef<AFKConfigDT> AFKConfigSC::f_GetSCByLevel(int level) const {
    RowRef<AFKConfigDT> found = nullptr;
    // The last fit wins, so this relies on ascending iLv: with rows for 1, 10 and 20, level 15
    // gives the row for 10.
    for (const AFKConfigDT& row : f_GetAll())
        if (row.iLv <= level) found = &row;
    return found;
}

RowRef<BattlePassRankingDT> BattlePassRankingSC::GetAwardDTByRank(int rank) const {
    // Both ends count: a row with iRankDown 4 and iRankUp 10 takes ranks 4 to 10.
    for (const BattlePassRankingDT& row : f_GetAll())
        if (row.iRankDown <= rank && rank <= row.iRankUp) return &row;
    return nullptr;
}

RowRef<RankingPowerAwardDT> RankingPowerAwardSC::GetAwardDTByRank(int eventTime, int rank) const {
    for (const RankingPowerAwardDT& row : f_GetAll())
        if (row.iEventTime == eventTime && row.iRankDown <= rank && rank <= row.iRankUp) return &row;
    return nullptr;
}

std::array<RowRef<MagicDT>, 4> MagicSC::m_aMagicDT(const CardDT& card) const {
    std::array<RowRef<MagicDT>, 4> magics{};
    std::string_view ids = card.szModelMagic2 != "0" ? card.szModelMagic2 : card.szModelMagic1;
    for (RowRef<MagicDT>& magic : magics) {
        const auto id = BaseTools::f_ToNumber<int>(BaseTools::f_NextPart(ids, ";"));
        // The first part that is no number ends the list and leaves the other slots null.
        if (!id) break;
        magic = f_GetSC(*id);
    }
    return magics;
}

RowRef<SetEquipDT> SetEquipSC::f_GetSCByEquipId(int equipId) const {
    for (const SetEquipDT& row : f_GetAll())
        if (std::ranges::find(row.iEquipId, equipId) != row.iEquipId.end()) return &row;
    return nullptr;
}

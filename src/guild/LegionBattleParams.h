#pragma once
#include "core/data/Battle2MenuProcessParam.h"
#include "core/ui/PageCall.h"
#include "guild/LegionBattlePool.h"

// What the pages of the battle between guilds are opened with.

struct LegionBattleParam {
    static constexpr std::string_view page = "LegionBattlePage";
    int gate = 0;  // before which the player has fought, if he has

    static LegionBattleParam f_From(const Value& given) {
        const auto fight = given.valueOr(Battle2MenuProcessParam{});
        return {fight.m_Params.empty() ? 0 : fight.m_Params[0]};
    }
};

struct LegionBattleGatePageParam {
    static constexpr std::string_view page = "LegionBattleGatePage";
    bool isEnemy;
    LegionBattleGateType gate;
};

struct LegionBattleChallengeParam {
    static constexpr std::string_view page = "LegionBattleChallengePage";
    LegionBattleGateType gate;
    int defender;  // his place there, from 0
};

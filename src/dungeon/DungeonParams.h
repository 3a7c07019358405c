#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/data/RuntimeValues.h"
#include "core/ui/PageCall.h"
#include "tables/RowRef.h"

class UIFramwork;
class UIPart;
struct DailyPveInfoDT;
struct DungeonPoolDT;
struct DungeonTollgateDT;

// What the pages of the dungeon are opened with.

// Which kind of chapters to show, and where in them the player has fought or is led to, if anywhere.
struct DungeonChapterParam {
    static constexpr std::string_view page = "DungeonChapterPageNew";
    FightType type = eFight_DungeonMain;
    int chapter = 0;
    int tollgate = 0;

    static DungeonChapterParam f_From(const Value& given) {
        if (const auto* fight = given.get<Battle2MenuProcessParam>())
            return {static_cast<FightType>(fight->m_Params.at(0)), fight->m_Params.at(1),
                    fight->m_Params.at(2)};
        return {given.valueOr(eFight_DungeonMain)};
    }
};

struct DungeonTollgatePageParam {
    static constexpr std::string_view page = "DungeonTollgatePageNew";
    const DungeonPoolDT* mDungeonPoolDT;
    int SelectIndex = -1;  // the tollgate to begin with; -1: where he has come to
};

struct DungeonChallengeParam {
    static constexpr std::string_view page = "DungeonChallengePage";
    RowRef<DungeonTollgateDT> tollgate;
};

struct DungeonSweepParam {
    static constexpr std::string_view page = "DungeonSweepPage";
    RowRef<DungeonTollgateDT> tollgate;
    int times;
    AwardList before = {};  // what he has gained there since he began
};
// The button that sweeps a tollgate.
void f_SetSweep(UIPart& part, std::string_view button, const DungeonTollgateDT& tollgate);
// Sweeps it so often, or as often as he can by now. Who lacks energy is led to where he gets more.
void f_Sweep(DungeonSweepParam sweep);

struct OneKeySweepParam {
    static constexpr std::string_view page = "MainLineOneKeySweepPage";
    ResourceCommonDT sought;
    RowRef<DungeonTollgateDT> tollgate;
};

struct SelectDifficultyParam {
    static constexpr std::string_view page = "SelectDifficultyPage";
    RowRef<DailyPveInfoDT> dungeon;
};

struct DungeonFirstWinParam {
    static constexpr std::string_view page = "DungeonFirstWinPage";
    std::string tollgate;
    AwardList awards;
};

struct BattleFormFragmentParam {
    static constexpr std::string_view page = "BattleFormFragmentPage";
    ResourceCommonDT fragments;
};

#pragma once
#include <vector>

#include "core/data/BattleConfig.h"
#include "core/data/PoolRef.h"
#include "core/util/LocalDataTools.h"
#include "engine/Callback.h"
#include "tables/DialogLine.h"
#include "tables/RowRef.h"

struct DungeonDialogDT;
struct PlotDT;

// The story that a fight tells, before its first round, in it and after a victory. The fight stands still
// meanwhile.
class DialogPool : public Pool {
public:
    DialogPool();

    // Chooses what is told in the fight that begins now. Who has won it has heard all of it, and who tries
    // again has heard how it begins.
    void f_UpdateCurDialogData(const BattleConfig& fight);

    // Whether he has seen a victory there to its end, what he would still hear, and notes that he knows it
    // now.
    static bool f_HasSeen(FightType type, int tollgate);
    static std::vector<DialogLine> f_GetUnheard(FightType type, int tollgate);
    static void f_Heard(FightType type, int tollgate);

    inline static bool DebugSwitch = false;  // all of it is told each time

private:
    enum Condition { BattleStart = 1, BattleFinish, RoleBeforDeath };
    enum Trigger { AtFirst, WithRound };
    using Lines = std::vector<DialogLine>;

    Lines take(Condition condition, int param = 0);
    Lines plotLines(Trigger trigger, int round = 0) const;
    void speak(Lines lines, const LocalSetting<int>* heard);

    std::vector<RowRef<DungeonDialogDT>> dialogs_;  // not told yet
    std::vector<RowRef<PlotDT>> plots_;
    FightType type_{};
    int tollgate_ = 0;  // whose story it is; 0: none
};

namespace DataPool {
inline PoolRef<DialogPool> m_DialogPool;
}

#pragma once
#include <vector>

#include "core/data/BattleConfig.h"
#include "core/data/PoolRef.h"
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

    inline static bool DebugSwitch = false;  // all of it is told each time

private:
    enum Condition { BattleStart = 1, BattleFinish, RoleBeforDeath };
    enum Trigger { AtFirst, WithRound };
    using Lines = std::vector<DialogLine>;

    Lines take(Condition condition, int param = 0);
    Lines plotLines(Trigger trigger, int round = 0) const;
    static void speak(Lines lines);

    std::vector<RowRef<DungeonDialogDT>> dialogs_;  // not told yet
    std::vector<RowRef<PlotDT>> plots_;
};

namespace DataPool {
inline PoolRef<DialogPool> m_DialogPool;
}

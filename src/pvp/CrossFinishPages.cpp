/*
 * Shows how a fight in either battle between servers has ended. For each fight type a BattleFinish
 * holds a function that names the page, and the page reads outcome, score and opponent from the
 * pool that its subclass returns. The drawing is shared, so the two pages differ in their pool
 * alone.
 */
#include "pvp/ChaosBattlePool.h"
#include "pvp/CrossFighter.h"
#include "pvp/CrossServerBattlePool.h"
#include "social/PlayerCard.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/FinishPage.h"

namespace {
constexpr int kNoResult = 2140;

// How a fight against a player of another server has ended.
class CrossFinishPage : public FinishPage {
protected:
    virtual const CrossBattlePool& f_Pool() const = 0;

private:
    void f_Show() override {
        const auto& pool = f_Pool();
        // A missing outcome would read as a defeat, the same choice that ResultScore makes, so the
        // result and the score shown agree.
        f_ShowResult(pool.m_Fight.m_IsWin.value_or(false));
        f_SetText("Score", fmt::format("Điểm: +{}", dotted(pool.ResultScore())));
        showFighter("My", f_GetOwnFighter());
        if (pool.EnemyInfo) showFighter("Enemy", f_GetFighter(*pool.EnemyInfo));
    }
    void showFighter(std::string_view side, const CrossFighter& fighter) {
        // Widget names are joined from kind and side: "Icon" and "My" give "Icon_My".
        const auto widget = [&](std::string_view kind) { return fmt::format("{}_{}", kind, side); };
        f_SetSprite(widget("Icon"), fighter.look.icon);
        f_Set(widget("Icon"), "quality", fighter.quality);
        f_SetText(widget("Name"), fighter.name);
        f_SetText(widget("Level"), fmt::format("{}  Cấp {}", fighter.server, fighter.level));
        f_SetText(widget("FightPower"), f_GetPowerText(fighter.power));
    }
};

class CrossServerBattleFinishPage : public CrossFinishPage {
    const CrossBattlePool& f_Pool() const override { return *DataPool::m_CrossServerBattlePool; }
};
class ChaosBattleFinishPage : public CrossFinishPage {
    const CrossBattlePool& f_Pool() const override { return *DataPool::m_ChaosBattlePool; }
};

PageCall pageFor(const CrossBattlePool& pool, std::string_view page) {
    // This tests whether there is an outcome, not whether it is a victory, so a lost fight gets
    // its page too.
    return pool.m_Fight.m_IsWin ? PageCall(page) : PageCall();
}

const PageOf<CrossServerBattleFinishPage> crossServer("CrossServerBattleFinishPage", UIPlace::Battle);
// The pool is read when the function is called, not while this constant is made, because the order
// in which globals of different source files are set up is not fixed.
const BattleFinish crossServerEnds({eFight_CrossServerBattle}, kNoResult, [] {
    return pageFor(*DataPool::m_CrossServerBattlePool, "CrossServerBattleFinishPage");
});
const PageOf<ChaosBattleFinishPage> chaos("ChaosBattleFinishPage", UIPlace::Battle);
const BattleFinish chaosEnds({eFight_ChaosBattle}, kNoResult,
                             [] { return pageFor(*DataPool::m_ChaosBattlePool, "ChaosBattleFinishPage"); });
}  // namespace

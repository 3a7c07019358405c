/*
 * Fills the page shown after a fight against a rebel, with damage, exploit and battle feats taken
 * from the pool's mRebelArmyFinish. The BattleFinish entry names that page only when a result is
 * stored, and gives an empty PageCall otherwise.
 */
#include "challenge/RebelArmyPool.h"
#include "core/ui/UITexts.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/FinishPage.h"

namespace {
constexpr int kNoResult = 2141;

// What an attack on a rebel has done, and brought.
class RebelArmyFinish : public FinishPage {
    void f_Show() override {
        // value() throws on an empty optional, so the page must not be opened before the result
        // has come.
        const auto& result = DataPool::m_RebelArmyPool->mRebelArmyFinish.value();
        const auto dealt = f_CountToChineseStr(static_cast<std::int64_t>(std::uint64_t{result.uDmg}));
        f_ShowResult(result.isWin, 0, DefeatMusic::GoesRound);
        f_SetText("DPSNum", dealt);
        f_SetText("ExploitNum", result.uExploit);
        f_SetText("BattleFeatNum", result.uBattleFeat);
        f_SetText("LoseDesc", fmt::format("Sát thương {} · Công trạng +{} · Chiến công +{}", dealt,
                                          dotted(result.uExploit), dotted(result.uBattleFeat)));
    }
};

const PageOf<RebelArmyFinish> page("RebelArmyFinish", UIPlace::Battle);
const BattleFinish finish({eFight_CrusadeRebel}, kNoResult, [] {
    return DataPool::m_RebelArmyPool->mRebelArmyFinish ? PageCall("RebelArmyFinish") : PageCall();
});
}  // namespace

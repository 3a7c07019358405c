#include "core/data/AwardPool.h"
#include "core/data/GameConst.h"
#include "core/util/FormulaTools.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonPool.h"
#include "tables/DungeonTables.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/FinishPage.h"

namespace {
constexpr int kNoResult = 2141;

struct Result {
    bool isWin;
    int stars;
    int energy;  // that the fight has cost
};

Result resultOf(const BattleConfig& fight) {
    if (fight.m_eBattleType == eFight_DailyPve) {
        const auto dungeon = tables::m_DailyPveInfoSC.f_GetSC(fight.m_iChapterId);
        return {DataPool::m_DailyPveInfoPool->m_FightRet.value().isWin != 0, 0, dungeon ? dungeon->iTiLi : 0};
    }
    const auto tollgate = tables::m_DungeonTollgateSC.f_GetSC(fight.m_iTollgateId);
    const int stars = DataPool::m_DungeonPool->m_ChallengeFinishRet.value().starNum;
    return {stars > 0, stars, tollgate ? tollgate->iEnergyCost : 0};
}

// What a fight in one of the dungeons has brought.
class BattleFinishPage : public FinishPage {
    void f_Show() override {
        const auto result = resultOf(RuntimeValues::m_CurBattleConfig);
        f_SetActive("Stars", result.stars > 0);
        f_SetActive("StarRule", result.stars > 0 && result.stars < GameConst::StarNumPreTollgate);
        const float shown = f_ShowResult(result.isWin, result.stars);
        if (!result.isWin) return;
        const int level = RuntimeValues::m_sLvInfo.m_iAddLv;
        f_ShowGains(FormulaTools::f_EnergyCost2Exp(level, result.energy),
                    FormulaTools::f_EnergyCost2Money(level, result.energy),
                    DataPool::m_AwardPool->f_GetAwardPoolDTByType(eAward_Dungeon), shown);
    }
};

const PageOf<BattleFinishPage> page("BattleFinishPage", UIPlace::Battle);
template <class Result>
PageCall pageFor(const std::optional<Result>& result) {
    return result ? PageCall("BattleFinishPage") : PageCall();
}
const BattleFinish dungeon({eFight_DungeonMain, eFight_DungeonElite, eFight_Legend}, kNoResult,
                           [] { return pageFor(DataPool::m_DungeonPool->m_ChallengeFinishRet); });
const BattleFinish dailyDungeon({eFight_DailyPve}, kNoResult,
                                [] { return pageFor(DataPool::m_DailyPveInfoPool->m_FightRet); });
}  // namespace

/*
 * Supplies the shared page with the pool, score, shop, ranking and help of one battle. The
 * behaviour stays in CrossBattlePage, which gets these values through f_Mode.
 */
#include "core/ui/UIMessageDef.h"
#include "pvp/CrossBattlePage.h"
#include "pvp/CrossScores.h"
#include "pvp/CrossServerBattlePool.h"
#include "pvp/PageNames.h"

namespace {
class CrossServerBattlePage : public CrossBattlePage {
    Mode f_Mode() const override {
        constexpr int kHelp = 5;
        // timesUpdate must be the message that CrossServerBattlePool puts into its rules, since
        // that is the one sent after each info.
        return {.pool = *DataPool::m_CrossServerBattlePool,
                .system = EM_SysOpenLevel::CrossServerBattle,
                .score = eUserAttr_CrossServerScore,
                .attempts = EM_BuyTimesType::CrossServerBattle,
                .shop = eShopMuti_CrossServerBattle,
                .rankPage = UIPageName::CrossServerBattleRankPage,
                .help = kHelp,
                .timesUpdate = UIMessageDef::UI_CrossServerBattle_TimesUpdate};
    }
};

const PageOf<CrossServerBattlePage> page(UIPageName::CrossServerBattlePage);
}  // namespace

/*
 * Shows the best of the ladder beside the player's own rank, his award and the next better one.
 * f_Ask has ArenaPool fetch the list, and f_Show draws from the pool alone, so it can run again
 * whenever the data has changed.
 */
#include "core/data/AwardTexts.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "pvp/ArenaPool.h"
#include "pvp/PageNames.h"
#include "pvp/RankText.h"
#include "social/GeneralPlayerPool.h"
#include "social/PlayerCard.h"
#include "social/PlayerParams.h"

namespace {
constexpr int kNoRank = 744, kNotRead = 746, kNoAward = 759;

// The best of the ladder, and what each rank brings.
class ArenaRankPage : public UIFramwork {
    void f_RegEvent() override { f_GetObject("ArenaRankItemParent")->scrollTo(0); }
    void f_Ask() override {
        if (f_AsksAgain())
            DataPool::m_ArenaPool->m_RankList(true, f_Told(&ArenaRankPage::f_Show, Failed{tr(kNotRead)}));
    }
    void f_Show() override {
        const auto& pool = *DataPool::m_ArenaPool;
        f_Fill("ArenaRankItemParent", pool.m_RankList.rows, &ArenaRankPage::showRow);
        const auto own = f_GetArenaRankAward(pool.m_iRank());
        f_SetText("SelfRankLabel", pool.m_iRank() ? f_GetRankText(pool.m_iRank()) : tr(kNoRank));
        f_SetResources("SelfAwardGrid", own);
        // Written in both cases, so that the text goes away when he has gained an award since the
        // last drawing.
        f_SetText("AwardNullLabel", own.empty() ? tr(kNoAward) : "");
        f_SetText("TargetRankLabel", f_GetRankText(pool.m_iTargetRank()));
        // A player without a rank is shown the award of the last band, since m_iTargetRank falls
        // through to it.
        f_SetResources("TargetAwardGrid", f_GetArenaRankAward(pool.m_iTargetRank()));
    }
    void showRow(UIPart& cell, const ArenaPoolDT& row) {
        f_ShowPlayer(cell, row.iId);
        cell.f_SetText("mRankLabel", f_GetRankText(row.m_iRank));
        cell.f_SetResources("mAwardGrid", f_GetArenaRankAward(row.m_iRank));
        cell.f_RegClickEvent({{"Icon", LookPlayerInfoParam{row.iId}}});
    }
};

const PageOf<ArenaRankPage> page(UIPageName::ArenaRankPage);
}  // namespace

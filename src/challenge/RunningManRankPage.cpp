/*
 * Shows the ranking of players by stars, filled from the pool's m_RankList: f_Ask requests the
 * first page, and readOn one more when the player has scrolled to the end. His own place stands
 * beside the list and comes from the pool as well, so the page keeps no data of its own.
 */
#include "challenge/PageNames.h"
#include "challenge/RunningManPool.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "pvp/RankText.h"
#include "social/GeneralPlayerPool.h"

namespace {
constexpr int kStars = 839;

// The players with the most stars. Who reads on to the end gets more of them.
class RunningManRankPage : public WithList<UIFramwork> {
    void f_CustomAwake() override {
        f_RegInputEvent("RankItemParent", InputEvent::ScrollEnd, &RunningManRankPage::readOn);
    }
    void f_RegEvent() override { f_GetObject("RankItemParent")->scrollTo(0); }
    void f_Ask() override { pool_.m_RankList(true, f_AnswerList()); }
    void f_Show() override {
        f_Fill("RankItemParent", pool_.m_RankList.rows, &RunningManRankPage::showRow);
        f_ShowEmptyTip("NullTip", pool_.m_RankList.rows.empty());
        const auto own = pool_.f_GetMyRankData();
        // A rank of 0 means that the player has none. The page says so only once the list has been
        // told; before that the line stays empty, as the 0 may just mean that no answer has come.
        f_SetText("Own", own.m_iRank      ? fmt::format("Hạng của bạn: {}", own.m_iRank)
                         : f_IsListTold() ? "Chưa xếp hạng"
                                          : "");
    }
    void showRow(UIPart& cell, const RunningManRankPoolDT& row) {
        cell.f_SetText("Rank", f_GetRankText(row.m_iRank));
        cell.f_SetText("Name", DataPool::m_GeneralPlayerPool->f_GetName(row.m_iPlayerId));
        cell.f_SetText("Stars", tr(kStars, row.m_iStarNum));
    }
    void readOn() {
        if (f_IsAtEnd("RankItemParent")) pool_.m_RankList(false, f_AnswerList());
    }

    RunningManPool& pool_ = *DataPool::m_RunningManPool;
};

const PageOf<RunningManRankPage> page(UIPageName::RunningManRankPage);
}  // namespace

/*
 * Shows who has given the most sycee in red packets, and the player's own sum and place. The page
 * asks the pool for the ranking on opening and then draws from the pool's list, which is already
 * sorted, so that a position in the list is a place in the ranking.
 */
#include "core/data/UserData.h"
#include "core/ui/WithList.h"
#include "guild/LegionRedPacketPool.h"
#include "guild/PageNames.h"
#include "pvp/RankText.h"
#include "social/GeneralPlayerPool.h"
#include "social/PlayerCard.h"
#include "social/PlayerParams.h"

namespace {
// Who has given the guild most in red packets.
class LegionRedRankPage : public WithList<UIFramwork> {
    void f_RegEvent() override { f_GetObject("ItemParent")->scrollTo(0); }
    void f_Ask() override { pool_.f_GetRankInfo(f_AnswerList("Không thể truy vấn thông tin BXH！")); }

    void f_Show() override {
        const auto& rank = pool_.listBlissRank();
        const auto own = std::ranges::find(rank, DataPool::m_UserData->m_iUserId, &RedPacketRankPoolDT::iId);
        f_SetText("LabelSycCount", own == rank.end() ? 0 : int{own->m_SyceeCount});
        // Places count from 1: an entry at index 2 is shown as 3. Whoever isn't in the list gets
        // the text for no place, and 0 as his sum above.
        f_SetText("LabelMyRank",
                  "[goldText]Bản thân：[good]" +
                      (own == rank.end() ? "Không xếp hạng" : std::to_string(own - rank.begin() + 1)));
        f_ShowEmptyTip("LabelNoDataHint", rank.empty());
        f_Fill("ItemParent", rank, &LegionRedRankPage::showGiver);
    }
    // The index is that of the sorted list, so it must be filled in the pool's order.
    void showGiver(UIPart& cell, const RedPacketRankPoolDT& giver, int index) {
        cell.f_SetText("Rank", f_GetRankText(index + 1));
        cell.f_SetText("Sycee", int{giver.m_SyceeCount});
        f_ShowPlayer(cell, giver.iId);
        cell.f_RegClickEvent({{"Icon", LookPlayerInfoParam{giver.iId}}});
    }

    LegionRedPacketPool& pool_ = *DataPool::m_LegionRedPacketPool;
};

const PageOf<LegionRedRankPage> page(UIPageName::LegionRedRankPage);
}  // namespace

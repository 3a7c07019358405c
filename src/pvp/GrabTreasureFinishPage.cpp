/*
 * Shows the outcome of a raid from the pool's m_GrabRet: the rating, the gains and the piece, if
 * one was won. Leaving after a victory first shows the cards, among them the one that matches the
 * server's award. The page is named to BattleFinish only when there is an outcome, and both
 * methods rely on this when they call value().
 */
#include "core/data/AwardTexts.h"
#include "core/data/RuntimeValues.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UITexts.h"
#include "core/util/FormulaTools.h"
#include "core/util/GameTools.h"
#include "pvp/GrabTreasurePool.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/FinishPage.h"

namespace {
constexpr int kNoResult = 2135, kNoPiece = 788;
// The number of stars is the index, from 0 to 3; at() throws on a higher one.
constexpr std::array kRatings{"Đánh giá： 0 sao（thất bại）", "Đánh giá： 1 sao（Nhiều tướng tử trận）",
                              "Đánh giá： 2 sao（Một tướng tử trận）",
                              "Đánh giá： 3 sao（Không tướng tử trận）"};

// How a raid has ended. After a victory the player turns a card.
class GrabTreasureFinishPage : public FinishPage {
    void f_Show() override {
        const auto& raid = DataPool::m_GrabTreasurePool->m_GrabRet.value();
        const float shown = f_ShowResult(raid.star > 0, raid.star);
        const auto rating = kRatings.at(static_cast<std::size_t>(int{raid.star}));
        const int level = RuntimeValues::m_sLvInfo.m_iAddLv;
        // Experience and silver are worked out here from the level and the vigor that one raid
        // costs, and a defeat brings them as well.
        const int exp = FormulaTools::f_VigorCost2Exp(level, GrabTreasurePool::kVigor);
        const int money = FormulaTools::f_VigorCost2Money(level, GrabTreasurePool::kVigor);
        if (raid.star < 1)
            return f_SetText("LoseDesc", fmt::format("{}\nEXP +{} · Bạc +{}", rating,
                                                     FormulaTools::f_GetExpText(exp), dotted(money)));
        f_SetText("StarDesc", rating);
        AwardList pieces;
        // An id of 0 means that no piece was won; the list then stays empty, and the text below
        // must not look at its first entry.
        if (raid.treaFragID > 0) pieces.emplace_back(EM_ResourceType::TreasureFragment, raid.treaFragID, 1);
        f_SetText("FrameHintLabel", pieces.empty()
                                        ? "Lần này không đoạt được mảnh"
                                        : "[goldText]Đoạt bảo thành công，nhận " +
                                              f_GetImporentForName(pieces[0].mImportant, pieces[0].mName));
        // Needs the value that f_ShowResult returned, so the result has to be shown before the
        // gains.
        f_ShowGains(exp, money, pieces, shown);
    }

    void f_Leave() override {
        const auto& raid = DataPool::m_GrabTreasurePool->m_GrabRet.value();
        // A defeat brings no card, so the page is left in the usual way.
        if (raid.star < 1) return FinishPage::f_Leave();
        const auto cards = f_GetAwardPoolDTByAwardId(raid.awardID);
        // Type, id and number must all agree, because the same thing may lie in the pool in
        // different amounts. If the third card is the one, the index is 2; if none agrees, it is
        // -1.
        const auto won = std::ranges::find_if(cards, [&](const ResourceCommonDT& card) {
            return card.mResourceType == static_cast<EM_ResourceType>(int{raid.award.resourceType}) &&
                   card.mResourceId == raid.award.resourceId && card.mResourceNum == raid.award.resourceNum;
        });
        f_ShowCards(cards, won == cards.end() ? -1 : static_cast<int>(won - cards.begin()));
    }
};

const PageOf<GrabTreasureFinishPage> page("GrabTreasureFinishPage", UIPlace::Battle);
const BattleFinish raid({eFight_GrabTreasure}, kNoResult, [] {
    return DataPool::m_GrabTreasurePool->m_GrabRet ? PageCall("GrabTreasureFinishPage") : PageCall();
});
}  // namespace
